import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** A piece of a sentence with a verb of its own, and what stood before it there. */
export interface Clause {
  text: string
  /** «و», «،», «ولی»; nothing at a sentence's beginning. */
  joint: string
}

const rangeOfYears = /\d{2,4} ?(?:تا|الی|-|–) ?(?:\d{2,4}|الان|حالا|اکنون|کنون)|تاکنون/
const hasYears = (text: string) => rangeOfYears.test(latinDigits(text))

const sentenceEnd = /(?<=[.!؟?؛])\s+|\n+/
const joint = /^(?:[،,؛]?\s*(?:و|ولی|اما|and|but)|[،,؛])(?=\s|$)/
/** What they say comes behind them: «می‌خواهم … کار کنم», «دوست دارم …», «یازده سال است …». */
const goesOn = /(?:^| )(?:می‌?خوا\S*|باید|می‌?تو\S*|(?:دوست|قصد) دارم|(?:سال|ماه|ساله|ماهه) (?:است|هست))$/
/** Verbs that are none by their looks. */
const knowing = new Set(['مسلطم', 'آشنام', 'مشغولم', 'بیکارم', 'سالمه'])

/** Cuts a text where its sentences end, and where a verb has ended a clause and another one follows. */
export function clausesOf(text: string): Clause[][] {
  return text
    .split(sentenceEnd)
    .map((sentence) => sentence.trim().replace(/[.!؟?؛]+$/, ''))
    .filter(Boolean)
    .map(cut)
}

function cut(sentence: string): Clause[] {
  const words = [...sentence.matchAll(/\S+/g)]
  const clauses: Clause[] = []
  let [start, before] = [0, '']
  const end = (at: number) => {
    const text = sentence.slice(start, at).trim()
    if (text) clauses.push({ text, joint: before })
  }
  for (const [index, { 0: word, index: place }] of words.entries()) {
    const bare = plainText(word).replace(/[^\p{L}\p{N}‌]/gu, '')
    const behind = place + word.replace(/[،,؛]+$/, '').length
    const rest = sentence.slice(behind)
    // «فروشنده … ۹۸-۱۴۰۰، صندوقدار … ۱۴۰۰-۱۴۰۲»
    const endsJob = /[،,]$/.test(word) && hasYears(sentence.slice(start, behind)) && hasYears(rest)
    const endsClause =
      (isVerb(bare) || knowing.has(bare)) && !goesOn.test(`${words[index - 1]?.[0] ?? ''} ${bare}`) && hasVerb(rest)
    if (place < start || (!endsJob && !endsClause)) continue
    end(behind)
    const [between = ''] = joint.exec(rest.trimStart()) ?? []
    before = between.trim() || ' '
    start = sentence.indexOf(between, behind) + between.length
  }
  end(sentence.length)
  return clauses
}

const hasVerb = (text: string) => {
  const words = readWords(text)
  return words.hasVerb() || words.has(...knowing)
}

/** Says that something isn't so. */
export const isDenied = ({ list }: Words): boolean => list.some(({ text }) => isDenial(text))

const ownBusiness = [
  ...[
    'ازدواج',
    'مجرد',
    'مجردم',
    'متاهل',
    'متاهلم',
    'متأهل',
    'بچه‌دار',
    'بچه دار',
    'بچه بزرگ',
    'یه بچه',
    'همسرم',
    'شوهرم',
    'زنم',
  ],
  ...[
    'پسرم',
    'دخترم',
    'مادرم',
    'پدرم',
    'مادری',
    'طلاق',
    'خونه بودم',
    'خونه دارم',
    'خانه‌دار',
    'خونه‌دار',
    'بیکار',
    'بیکارم',
  ],
  ...[
    'ساله هستم',
    'سالمه',
    'سنم',
    'قدم',
    'وزنم',
    'سربازی',
    'بیماری',
    'مریض',
    'درد',
    'آسیب',
    'حادثه',
    'عمل جراحی',
    'سیگار',
  ],
  ...[
    'حقوقم',
    'حقوق درخواستی',
    'طلبم',
    'ورشکست',
    'اخراج',
    'تعدیل',
    'دعوا',
    'زندان',
    'بازنشسته',
    'دنبال کار',
    'دنبال کارآموزی',
    'دنبال',
  ],
  ...['میخوام', 'می‌خواهم', 'میخواهم', 'دوست دارم', 'خوشم', 'امیدوارم', 'متاسفانه', 'بدهی', 'وام', 'مهاجرت', 'زندگی'],
]
const ofWork = [
  ...[
    'کار می‌کنم',
    'کار کردم',
    'کار می‌کردم',
    'کار کرده‌ام',
    'انجام می‌دهم',
    'انجام میدم',
    'انجام می‌دادم',
    'سابقه',
    'سابقه کار',
  ],
  ...[
    'تجربه',
    'تسلط',
    'تخصص',
    'تخصصمه',
    'تخصصم',
    'مشتری',
    'تیم',
    'پروژه',
    'سفارش',
    'فروش',
    'تدریس',
    'درس می‌دهم',
    'درس میدم',
    'آموزش',
  ],
  ...[
    'طراحی',
    'تولید',
    'ساختم',
    'می‌سازم',
    'می‌ساختم',
    'نوشتم',
    'می‌نویسم',
    'می‌دوزم',
    'دوختم',
    'می‌پزم',
    'درست می‌کنم',
    'تعمیر',
  ],
  ...[
    'نصب',
    'استخدام',
    'اجرا',
    'مدیریت',
    'رهبری',
    'زیر دستم',
    'زیر دست',
    'نیرو',
    'نفر',
    'سایت',
    'مغازه',
    'کارگاه',
    'کلاس',
    'مسئول',
    'پوشش',
  ],
  ...[
    'رساندم',
    'می‌رساندم',
    'رسوندم',
    'افزایش',
    'کاهش',
    'بالا بردم',
    'کم کردم',
    'مرتب',
    'نوبت',
    'پرونده',
    'گزارش',
    'حسابداری',
  ],
  ...['پشتیبانی', 'بیمار', 'بیماران', 'می‌چینم', 'می‌چیدم', 'خدمات', 'تحویل', 'همکاری', 'هماهنگی', 'راه‌اندازی', 'شاگرد'],
  ...[
    'worked',
    'work',
    'experience',
    'built',
    'led',
    'managed',
    'designed',
    'developed',
    'team',
    'customers',
    'projects',
  ],
]

/** Tells of work, and of nothing that is nobody's business: such a sentence may stand in a resume as it is. */
export function isOfWork(text: string, namesWork: boolean): boolean {
  const words = readWords(text)
  const isAge = /سال(?:ه|مه)$/.test(text) && !words.hasVerb()
  const isTold = namesWork || (words.has(...ofWork) && !isAge)
  return words.list.length > 2 && isTold && !words.has(...ownBusiness) && !isDenied(words)
}
