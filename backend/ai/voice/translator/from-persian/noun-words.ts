import type { Person } from '../grammar/verb-form.ts'
import { readWords } from '../words/read-words.ts'
import { measures } from '../words/small-words.ts'
export const pronouns: Record<string, Person> = {
  آن: 2,
  من: 0,
  اینجانب: 0,
  تو: 1,
  او: 2,
  اون: 2,
  ما: 3,
  شما: 4,
  آنها: 5,
  اونا: 5,
  ماها: 3,
}

export const alone: Record<string, string> = {
  این: 'this',
  همین: 'this',
  اینها: 'these',
  اینا: 'these',
  کسی: 'anyone',
  چیزی: 'anything',
  همهچیز: 'everything',
  همه: 'everyone',
  همهچی: 'everything',
  همهچه: 'everything',
  یکیش: 'one of them',
  بعضیاشون: 'some of them',
  بعضیهاشون: 'some of them',
  بیشترشون: 'most of them',
  همشون: 'all of them',
  همهشون: 'all of them',
  هیچکدومشون: 'none of them',
  هردوتاش: 'both of them',
  هردوتاشون: 'both of them',
  هردوشون: 'both of them',
  یکیشون: 'one of them',
  یکیشان: 'one of them',
  هیچکس: 'nobody',
  هیچچیز: 'nothing',
  هیچی: 'nothing',
  یکی: 'one',
  بقیه: 'the others',
  همدیگر: 'each other',
  خودشون: 'they',
  خودشان: 'they',
  یکدیگر: 'each other',
  همدیگه: 'each other',
}
export const askedAlone: Record<string, string> = {
  کی: 'who',
  چه: 'what',
  چی: 'what',
  کدام: 'which one',
  چهکسی: 'who',
  چهچیزی: 'what',
  چهکار: 'what',
}

export const determiners: Record<string, string> = {
  این: 'this',
  آن: 'that',
  اون: 'that',
  همین: 'this',
  همان: 'the same',
  همون: 'the same',
  هر: 'every',
  همه: 'all',
  تمام: 'all',
  کل: 'the whole',
  هیچ: 'no',
  بعضی: 'some',
  چندین: 'several',
  یک: 'a',
}
export const asked: Record<string, string> = { چه: 'what', کدام: 'which', چند: 'how many', چقدر: 'how much' }
export const counters = /^(تا|عدد|دانه|دونه|جلد|دستگاه|فقره|نسخه)$/
export const measureWords = readWords(
  `${measures} | تن ton | رول roll | مشت handful | سبد basket | سطل bucket | حلقه ring | گونی sack`,
  'fa',
)

/** "دو خوابه", "چهار نفره", "۷ ساله" */
export const sized: Record<string, string> = {
  خوابه: 'bedroom',
  نفره: 'person',
  تخته: 'bed',
  طبقه: 'story',
  ساله: 'year-old',
  ماهه: 'month-old',
  روزه: 'day',
  ساعته: 'hour',
}

export const titles: Record<string, string> = {
  آقای: 'Mr.',
  خانم: 'Ms.',
  دکتر: 'Dr.',
  استاد: 'Professor',
  مهندس: 'Engineer',
}

export const ownSelf: Record<string, string> = {
  م: 'myself',
  ت: 'yourself',
  ش: 'himself',
  مان: 'ourselves',
  مون: 'ourselves',
  تان: 'yourself',
  تون: 'yourself',
  شان: 'themselves',
  شون: 'themselves',
}
