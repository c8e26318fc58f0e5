import { learntWeights, wordsAround } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { wordsOf } from './part-chances.ts'

// «تولد رئیسمه یه پیام تبریک می‌خوام», «وام می‌خوام برای جهیزیه، به بانک ملی بنویس»: people name what they want, of whom, when and why in
// any order. Weights tell which word says what; `scripts/learning/labels.ts` has learnt them from requests whose words are labelled.

export const labels = {
  o: 'order',
  s: 'told',
  r: 'reader',
  k: 'what',
  t: 'when',
  d: 'duration',
  m: 'amount',
  p: 'place',
  y: 'why',
  f: 'sender',
  x: 'detail',
} as const
export type Letter = keyof typeof labels
export type Label = (typeof labels)[Letter]
const letters = Object.keys(labels) as Letter[]

type Word = ReturnType<typeof wordsOf>[number]

/** What a request is for, by the nouns that people ask for it by. */
const kinds = {
  reminder: /^یاداوری$/,
  resignation: /^استعفا/,
  leave: /^مرخصی/,
  loan: /^(?:وام|مساعده|تسهیلات)$/,
  condolence: /^(?:تسلیت|همدردی)$/,
  congratulation: /^تبریک$/,
  invitation: /^دعوت/,
  job: /^(?:استخدام|شغل|رزومه|کاراموزی|همکاری|کار|کارم)$/,
}
export type Kind = keyof typeof kinds
/** «تولد رئیسمه یه پیام می‌خوام»: so they are also asked for. */
const others: [Kind, RegExp][] = [
  ['congratulation', /^تولد/],
  ['condolence', /^(?:فوت|درگذشت|مرده)$/],
]

/** «رد محترمانهٔ دعوت», «پیگیری پرونده وام»: letters of other kinds. */
const another = /^(?:رد|پذیرش|لغو|پیگیری|پیگیر|عذرخواهی|معذرت|شکایت|اعتراض)$/

export const kindOf = (words: readonly Word[]): Kind | undefined =>
  words.some(({ word }) => another.test(word))
    ? undefined
    : [...(Object.entries(kinds) as [Kind, RegExp][]), ...others].find(([, sign]) =>
        words.some(({ word }) => sign.test(word)),
      )?.[0]

/** All that is said to the writer of such a letter. */
const said = wordSet(`
به برای میخوام بنویس یه نامه تبریک بگو درخواست از متن دعوت استعفا پیام تسلیت یاداوری که رو را کن کار ایمیل بابت دارم لازم در بدم استخدام بده کوتاه سلام چون تو محترمانه شغل
میخواستم اخرین میرم میدم کارم رسمی و هست قشنگ روز نمیام هستم دعوتنامه تا باشه بفرست ه روزم خاطر مناسبت مونده مودبانه لطفا دنبال عنوان بزن کنم بنویسم بگم بگیرم دیگه من با رزومه
بگید براش بهش چی پرداخت یک مو میفرستم معرفی وقت تشکر مبلغ دریافت برام کاریم استعفای همکاری بزنم توی همدردی باید عقب افتاده بخیر گرفتن جهت بخواه بگیر میمونم نمیتونم نیستم
استعفام بشم بریزه سررسیدشه موعدشه داره خسته نباشید بنویسید واسه بیام اینکه اخرم ش خودم شم است کارت بیان بدن واریز کنن کنه نره یادش فراموش نکنه خوبین ممنونم میشم مرسی دوستانه
ممنون سپاس خیلی پیامک خوب احساسی اداری صمیمانه میخواهم نیاز اخرمه بفرستم خبر میشه بنویسی کنید شو تقاضای بشه مزاحم شدم میگردم عاشقانه باحال بامزه اعلام بمونم بریزن بهم نمیدونم ای ام
بپردازند کارت رد نمیدونم کنین بگین دعوتش دعوتشون تقاضا رییس اقا خانم پس مهلتش
`)

const leads = /^(?:به|از|برای|واسه|بابت|بخاطر|خاطر|علت|دلیل|جهت|مناسبت|عنوان|در|تو|توی|که|چون|طرف|تا|رو|را|و)$/

/** What a word may name. */
const classes: [string, RegExp][] = [
  [
    'person',
    /^(?:دوست|رفیق|همکار|همسا|خواهر|برادر|داداش|پدر|مادر|مامان|بابا|پسر|دختر|خال|عم[هو]?م|عمو|دایی|زن|شوهر|همسر|خانم|اقا|جناب|دکتر|مهندس|استاد|اساتید|معلم|مربی|مدیر|رییس|سرپرست|معاون|مسئول|صاحب|مستاجر|مشتری|شریک|شاگرد|هنرجو|دانشجو|اولیا|والدین|فامیل|خانواده|نوه|عروس|داماد|نامزد|کارفرما|هم(?:کلاس|اتاق)|بچه)/,
  ],
  [
    'office',
    /^(?:بانک|صندوق|شرکت|اداره|کارخ|بیمه|شهرداری|دانشگاه|مدرسه|مهد|بیمارستان|کلینیک|رستوران|کافه|هتل|فروشگاه|آموزشگاه|اموزشگاه|دفتر|باشگاه|تالار|باغ|مسجد|سالن|خونه|خونمون|خانه|منزل|پارک|خیابان|کوچه)/,
  ],
  [
    'day',
    /^(?:(?:یک|دو|سه|چهار|پنج)?شنبه|جمعه|فردا\S*|امروز|امشب|دیروز|دیشب|صبح|عصر|شب|ظهر|ساعت|اول|اخر|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|ابان|اذر|دی|بهمن|اسفند)ه?$/,
  ],
  ['span', /^(?:روز|هفته|ماه|سال|ساعت|ترم)(?:ه|ی|ای|ست)?$/],
  ['money', /^(?:هزار|میلیون|میلیارد|تومن|تومان|ریال)ی?$/],
  ['number', /^(?:\d+|یه|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|بیست|سی|چهل|پنجاه|صد|چند|نصف)$/],
]
const classOf = (word: Word | undefined) =>
  (word && classes.find(([, sign]) => sign.test(word.word))?.[0]) ?? (word && isName(word.text) ? 'name' : '-')

/** What tells which label a word has, given those before it. */
export function signsAt(
  words: readonly Word[],
  at: number,
  before: readonly Letter[],
  kind: Kind | undefined,
): string[] {
  const one = (index: number) => words[index]?.word ?? (index < 0 ? '^' : '$')
  const shape = (index: number) =>
    words[index] ? (/^\d/.test(one(index)) ? '9' : signOf(words[index].text).slice(0, 2)) : '-'
  const label = (index: number) => before[index] ?? '^'
  const start = before.findLastIndex((letter, index) => letter !== before[index - 1])
  const lead = before.findLastIndex((_, index) => leads.test(one(index)))
  const verb = words.findIndex((_, index) => index >= at && shape(index).startsWith('V'))
  const next = words.findIndex((_, index) => index > at && leads.test(one(index)))
  const values: Record<string, string | number> = {
    ...wordsAround(at, one, shape),
    e: one(at).slice(-2),
    b: one(at).slice(0, 3),
    l: label(at - 1),
    h: label(at - 1) + label(at - 2),
    c: classOf(words[at]),
    cp: classOf(words[at - 1]),
    cn: classOf(words[at + 1]),
    cm: classOf(words[at + 2]),
    kind: kind ?? '-',
    mark: words[at]!.isFirst ? 1 : 0,
    nmark: words[at + 1]?.isFirst ? 1 : 0,
    lead: lead < 0 ? '-' : one(lead),
    near: lead < 0 ? 'n' : Math.min(4, at - lead),
    first: start < 0 ? '-' : one(start),
    len: Math.min(4, before.length - start),
    seen: [...new Set(before)].sort().join(''),
    rest: Math.min(4, words.length - at),
    verb: verb < 0 ? 'n' : Math.min(5, verb - at),
    next: next < 0 ? '-' : one(next),
    to: next < 0 ? 'n' : Math.min(4, next - at),
  }
  return views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`)
}
const views =
  'l,h,w,l w,kind w,p w,w n,l p,l n,n,q p,n m,s l,s sn l,sp s l,e l,b,b l,kind l,kind h,kind l s,mark l,mark w,mark l s,nmark l,nmark w l,lead near l,lead w,lead l kind,near l lead kind,first l,first w,first l len,len l s,seen,seen l,seen w,seen l kind,rest l,rest w,l lead n,mark kind n,l p w,h w,q p w,verb l,verb s l,verb lead l,next l,next to l,next w,to lead l,w m,kind p w,c l,c h,cp c l,c cn l,c cn cm l,c kind l,c lead l,c p,c mark l,cn s l'
    .split(',')
    .map((view) => view.split(' '))

const chanceOf = learntWeights(new URL('./labels.txt', import.meta.url))
const sumOf = (signs: readonly string[]) => {
  const chance = Math.min(1 - 1e-12, Math.max(1e-12, chanceOf(signs)))
  return Math.log(chance / (1 - chance))
}

export interface Labelled {
  label: Label
  /** As typed, from one change of labels to the next. */
  text: string
}

/** The request in its parts, and how sure the least sure word of them is. */
export function labelled(
  request: string,
): { kind: Kind; parts: Labelled[]; sureness: number; isAsked: boolean } | undefined {
  const words = wordsOf(request)
  const kind = kindOf(words)
  if (!kind) return undefined
  // What follows may show that the likeliest label was the wrong one.
  let ways: { before: Letter[]; odds: number }[] = [{ before: [], odds: 1 }]
  for (const at of words.keys())
    ways = ways
      .flatMap(({ before, odds }) => {
        const signs = signsAt(words, at, before, kind)
        const chances = letters.map((letter) => Math.exp(sumOf(signs.map((sign) => letter + sign))))
        const all = chances.reduce((sum, chance) => sum + chance, 0)
        return letters.map((letter, index) => ({ before: [...before, letter], odds: (odds * chances[index]!) / all }))
      })
      .sort((one, other) => other.odds - one.odds)
      .slice(0, 8)
  const { before, odds } = ways[0]!
  let sureness = odds
  // «از ۱۲ آبان» is another time than «۱۲ آبان».
  for (const at of words.keys())
    if (before[at] === 'o' && before[at + 1] === 't' && /^(?:از|تا)$/.test(words[at]!.word)) before[at] = 't'
  const parts: (Labelled & { start: number; end: number })[] = []
  for (const [at, { text, end, isFirst }] of words.entries()) {
    const label = labels[before[at]!]
    const last = parts.at(-1)
    const start = end - text.length
    // Behind a mark begins another thing told.
    if (last?.label === label && !(isFirst && label !== 'order')) last.end = end
    else parts.push({ label, text: '', start, end })
  }
  const isAsked = words.some(
    ({ word }, at) =>
      kinds[kind].test(word) && /[ok]/.test(before[at]!) && !/^(?:شد|کرد|داد)/.test(words[at + 1]?.word ?? ''),
  )
  // What was taken for an order and is none would be lost.
  if (words.some(({ word }, at) => before[at] === 'o' && !said.has(word))) sureness = 0
  return {
    kind,
    sureness,
    isAsked,
    parts: parts.map(({ label, start, end }) => ({ label, text: request.slice(start, end) })),
  }
}
