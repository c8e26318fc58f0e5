import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'

// «برای سفارش دایرکت بدن», «رو آلومینیوم نزنن»: of their customers people speak to the writer as of others. Readers are told
// «بدید» and «نزنید».

/** Of verbs that people are asked for. */
export const stems =
  'گیر|زن|خور|پرس|گ|ذار|گذار|بر|ر|یا|پوش|ریز|کار|شور|بین|خر|د|فرست|نویس|نداز|یار|خون|مون|مال|پز|بند|فروش|سپار|شنو|شین'
const wished = new RegExp(
  `(?<![\\p{L}‌])(?:[بن](?:${stems})|ن?کن|[بن]ش|ن?باش|ن?داشته باش|پاش|نگه(?: |‌)?دار)(?:ن|ند)(?![\\p{L}‌])`,
  'gu',
)
/** «درد بدن», «قدرت بیان»: words of their own. */
const nounBefore =
  /(?:^|(?<!\p{L})(?:کرم|لوسیون|شامپو|ژل|درد|کل|تمام|پوست|ماساژ|اسکراب|به|از|برای|روی|رو|وزن|مو|موی|لیزر|روغن|و|دمای|قدرت|فن|هنر|آزادی|زبان|لحن) )$/u

/** Who is spoken of: «خانم‌های باردار نخورن» is said of them, «عکسا رو ببینن» to readers. */
const somebody =
  /(?<!\p{L}|با |به )(?:کسایی|کسانی|اونایی|همه|مردم|خانواده|بچه|خیلیا|بعضیا|هر ?کی|زن|مرد|افراد|همسر|(?:زیر|بالای) [\d۰-۹]+ سال)(?!\p{L})|(?<!(?:شنبه|جمعه|شب|روز|صبح|عصر|وقت)‌?)‌?های?(?= (?!رو |را |و ))/u
/** «چند بار سفارش دادن نیومدن ببرن» */
const done =
  /(?<!\p{L})(?:ن?می‌\p{L}+ن|ن?(?:گفت|داد|خواست|رفت|کرد|شد|گرفت|پرسید|بود|دار|هست|نیست)ن|(?:نی?|ا)ومدن|آمدن)د?(?!\p{L})/u

/** «خانوما», «مشتریای قدیمی» */
const isSpokenPlural = (word: string) => {
  const [, thing = ''] = /^(\p{L}{3,})ای?$/u.exec(word) ?? []
  return thing !== '' && !isEntry(word) && isNoun(thing)
}

function clauseToReaders(clause: string): string {
  const words = clause.trim().split(' ')
  const isOfOthers = words.some(
    (word, at) =>
      isSpokenPlural(word) && !/^(?:رو|را|و)$/.test(words[at + 1] ?? '') && !/^(?:با|به)$/.test(words[at - 1] ?? ''),
  )
  if (isOfOthers || somebody.test(clause) || done.test(clause)) return clause
  const next = clause.replace(wished, (word, at: number) =>
    word === 'برند' || (/^(?:بدن|بیان)$/.test(word) && nounBefore.test(clause.slice(0, at).trimStart()))
      ? word
      : word.replace(/ند?$/, 'ید'),
  )
  return next === clause && !/یادشون نره/.test(clause)
    ? clause
    : next.replace(/(خود|یاد|دکتر|اسم|شماره|آدرس)شون(?!\p{L})/gu, '$1تون')
}

/** Each clause by itself: who is spoken of in one isn't in the next. */
export const toReaders = (text: string): string =>
  text
    .split(/(?<=[،,.؛:!؟?\n])/u)
    .map(clauseToReaders)
    .join('')
