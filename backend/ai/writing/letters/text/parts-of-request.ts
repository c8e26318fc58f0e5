import { readFileSync } from 'node:fs'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { chancesOf, many, type Part, partNames, signsOf, stepSigns, type Word, wordsOf } from './part-chances.ts'

/** Learnt by `scripts/learning/parts-of-request.ts` from requests whose parts are known. */
let learnt: Map<string, number[]> | undefined
const weights = () =>
  (learnt ??= new Map(
    readFileSync(new URL('./parts-of-request.txt', import.meta.url), 'utf8')
      .trimEnd()
      .split('\n')
      .map((line): [string, number[]] => {
        const [sign = '', said = ''] = line.split('\t')
        return [sign, said.split(' ').map((weight) => Number(weight) / 100)]
      }),
  ))
const sumsOf = (signs: readonly string[], length: number) =>
  Array.from({ length }, (_, index) => signs.reduce((sum, sign) => sum + (weights().get(sign)?.[index] ?? 0), 0))

export interface PartedWord extends Word {
  part: Part
  /** How likely it is of this part. */
  chance: number
  /** How sure it is whether the reader reads it. */
  sure: number
}

/** Of each word for whom it is. */
export function partsOf(request: string): PartedWord[] {
  const words = wordsOf(request)
  if (words.length === 0) return []
  const own = signsOf(words).map((signs) => sumsOf(signs, many))
  const steps = words.map((_, at) => (at === 0 ? [] : sumsOf(stepSigns(words, at), many * many)))
  return chancesOf(own, steps).words.map((chances, at) => {
    const chance = Math.max(...chances)
    const [told = 0] = chances
    return { ...words[at]!, part: partNames[chances.indexOf(chance)]!, chance, sure: Math.max(told, 1 - told) }
  })
}

/** «استاد سابقم خانم نیکو» */
const titled = /^(?:اقای?|خانم|دکتر|مهندس|استاد) /

/** What the writer is asked for beside a letter: the reader is thanked for what is told, or asked to forgive it. */
const courtesies: [RegExp, string][] = [
  [/(?<!\p{L})(?:تشکر|قدردانی|سپاسگزاری)(?!\p{L})/u, 'ممنون که'],
  [/(?<!\p{L})(?:عذر ?خواهی|معذرت|عذر بخوا\p{L}+|پوزش)(?!\p{L})/u, 'ببخشید که'],
]

/** «دیر رسیدم به جلسه، از», «ها فردا جلسه است» */
const unfinished = /(?:^|[\s،])(?:از|به|برای|واسه|با|که|در|تو|و|ولی|باید)$|^(?:ها|های|ی|ای|م|ش|ست) /u
/** What is left out of a letter has to say why. */
const forWriter =
  /(?<!\p{L})(?:ب(?:گو|گم|گی|گید|گین|نویس|پرس|زن|ده|دم|دید|دین|فرست|ذار|خوا)\p{L}*|کن|کنم|کنید|کمک|ن?می[\s‌]?خوا\p{L}*|خواستم|باید|نامه|پیام\p{L}*|متن|ایمیل|یادداشت|دعوت\p{L}*|اخطار|اطلاع\p{L}*|یادآوری|تشکر|تبریک|تسلیت|عذر\p{L}*|معذرت|رسمی|جدی|کوتاه|مودب\p{L}*|مؤدب\p{L}*|محترم\p{L}*|دوستانه|احترام|(?:ناراحت|دلخور|دعوا|ادبی|احترامی|رسمی|کوتاه|صمیمی|بامزه|قشنگ|شوخی|گونه) (?:هم )?(?:داشته )?ن?(?:باشه|شه|بشه)|سلام|ممنون|مرسی|لطفا|خسته|اسمش|چی|چطور\p{L}*|چجوری)(?!\p{L})|^از طرف |^(?:به|از|برای|واسه|که|و|رو|هم|،|\s)+$/u
/** «وام [از صندوق] برای خانه»: what stands around a reader within a clause goes on behind them. */
const isBeside = /^(?:از|به|برای|واسه|با)?$/
/** «[درخواست] افزایش حقوق» asks for it, «[میخوام] کارتم رو ببندم» says less without its verb. */
const askedFor =
  /(?:^|\s)((?:درخواست|تقاضای?|اعتراض|شکایت|انصراف|استعفا)(?: (?:به|از))?|(?:(?:من|ما) )?ن?می[\s‌]?خوا(?:م|یم|هم|هیم))$/u

/** What people say to the writer of a letter; anything else that they leave out of it may be missed there. */
const writersWords = wordSet(`
بگو بگم بگی بگید بگین بنویس بنویسم بنویسی بنویسید بنویسین مینویسم بپرس بپرسم بزن بزنم بزنی بزنید بده بدم بدید بدین بدی بفرست بفرستم بفرستید بذار بذارم بخواه بخوام بکن کن کنم کنید کنین کنی میکنم
میخوام میخواهم میخواستم میخوایم میخام نمیخوام نمیخواهم خواستم لازم نیاز دارم داریم باید میشه میتونی نمیدونم ببینم کمک زحمت لطف لطفا خواهش ممنون مرسی سپاس خسته نباشید سلام درود وقت بخیر خوبی خدمت شما عرض ادب احترام
اگه اگر برا برای برام براش براشون واسه بهش بهشون ازش ازشون ازم بابت جهت خطاب طرف اسم اسمش فقط ولی اما خیلی چیزی چجوری چطور چطوری جوری طوری اینو این متنی متن نامه نامهای پیام پیامی پیامک پیغام ایمیل یادداشت اطلاعیه اگهی خبر اطلاع جواب پاسخ
درخواست درخواستی شکایت اعتراض یاداوری اخطار هشدار تذکر تشکر خداحافظی قدردانی سپاسگزاری عذرخواهی عذر خواهی معذرت پوزش توضیح اعلام ابلاغ
رسمی اداری کتبی محترمانه مودبانه مودب دوستانه صمیمی صمیمانه جدی محکم قاطع نرم کوتاه ساده قشنگ خوشگل مرتب مختصر بامزه شوخی احساسی فارسی درست خوب باشه باشد نباشه نباشد نشه بشه شده التماس دعوا ناراحت دلخور برنخوره بر نخوره بی‌ادبی بی‌احترامی ادبی احترامی حتما زود سریع فردا امروز
`)

export interface PartedRequest {
  /** As the writer calls them. */
  reader?: string
  told: string
  /** Who else it is from. */
  sender?: string
  /** How sure the least sure of its words is; nothing where what is told is torn or still to be found. */
  chance: number
  words: readonly PartedWord[]
  /** What is left out of the letter though it was hardly said to its writer. */
  missed?: string
}

const small = /^(?:که|از|به|برای|این|من|ما|و|یه|یک|هم|سلام|در|تو|با|رو)$/
/** For whom they are hardly matters. */
export const isSmall = ({ word }: Word): boolean => small.test(word)

interface Piece {
  part: Part
  text: string
  isFirst: boolean
  /** What stood before it. */
  mark: string
}

function piecesOf(request: string, words: readonly PartedWord[]): Piece[] {
  const pieces: Piece[] = []
  for (const [at, { text, part, isFirst, end }] of words.entries()) {
    const last = pieces.at(-1)
    const gap = request.slice(words[at - 1]?.end ?? 0, end - text.length)
    const mark = isFirst ? (/[.؟?!:\n]/.exec(gap)?.[0] ?? '،') : ''
    if (last?.part === part) last.text += mark && !/["(«]/.test(gap) ? `${mark} ${text}` : `${gap}${text}`
    else pieces.push({ part, text, isFirst, mark })
  }
  for (const [at, piece] of pieces.entries()) {
    const next = pieces[at + 1]
    const [, asked] =
      (piece.part === 'order' && next?.part === 'told' && !next.isFirst && askedFor.exec(piece.text)) || []
    // «یه ایمیل بامزه میخوام، …» wants only that.
    if (
      !asked ||
      (/خوا/.test(asked) &&
        /\S/.test(
          piece.text
            .slice(0, -asked.length)
            .split(/[،.؟!]/)
            .at(-1)!,
        ))
    )
      continue
    next!.text = `${asked} ${next!.text}`
    piece.text = piece.text.slice(0, -asked.length).trim()
  }
  return pieces.filter(({ text }) => text)
}

const sentBy = /از طرف ([^،.:]+?)(?= (?:به|برای|واسه|یه|یک|بنویس|پیام|نامه|متن)(?!\p{L})|[،.:]|$)/u

export function partedRequest(request: string): PartedRequest {
  const words = partsOf(request)
  const pieces = piecesOf(request, words)
  const textsOf = (part: Part) => pieces.filter((piece) => piece.part === part).map(({ text }) => text)
  const names = pieces.filter(({ part }) => part === 'reader')
  // «من راننده سرویسم، به مامان باباها بگو»
  const isTo = (name: Piece) => /(?:^|\s)(?:به|ب|برای?|واسه|از|با)$/.test(pieces[pieces.indexOf(name) - 1]?.text ?? '')
  const readers = [...names.filter(isTo), ...names.filter((name) => !isTo(name))].map(({ text }) => text)
  const orders = textsOf('order').join(' ')
  const [, courtesy] = courtesies.find(([asked]) => asked.test(orders)) ?? []
  let told = ''
  for (const [at, { part, text, mark }] of pieces.entries()) {
    if (part !== 'told') continue
    const from = pieces.findLastIndex((piece, index) => index < at && piece.part === 'told') + 1
    const between = pieces.slice(from, at)
    const isOneClause =
      !mark && between.every((piece) => piece.part === 'reader' || (isBeside.test(piece.text) && !piece.mark))
    const end = [...between.map((piece) => piece.mark), mark].find((one) => /[.؟?!\n]/.test(one)) ?? '،'
    told += `${told && (isOneClause ? ' ' : `${end} `)}${text.replace(/^که /, '')}`
  }
  const isTorn =
    textsOf('told').some((piece, _, all) => unfinished.test(piece) || (all.length > 1 && !piece.includes(' '))) ||
    // «یخچالم دست تعمیرکاره»
    pieces.some(({ part, isFirst }, at) => part === 'reader' && !isFirst && pieces[at - 1]?.part === 'told') ||
    // «میخوام اجازه ندم» says less without its first word.
    textsOf('order').some((piece) => !forWriter.test(piece) || /^ن?می[\s‌]?خوا(?:م|هم)$/u.test(piece)) ||
    /(?<!\p{L})چی (?:بهش(?:ون)? )?ب(?:گم|نویسم)(?!\p{L})/u.test(orders)
  const reader = readers.find((name) => titled.test(plainText(name))) ?? readers[0]
  const [sentence = '', sender] = sentBy.exec(orders) ?? []
  const missed = wordsOf(orders.replace(sentence, ' ')).find(
    ({ word, text }) => /\p{L}{3}/u.test(text) && !writersWords.has(word),
  )?.text
  return {
    reader: reader?.split(/\s*[،.؟!:]/)[0],
    // «ببخشید به خاطر سر و صدا»
    told:
      courtesy && told
        ? `${/^(?:ب(?:ه ?)?خاطر|بابت|برای|از) /.test(told) ? courtesy.replace(/ که$/, '') : courtesy} ${told}`
        : `${told}${/[؟?]\s*$/.test(request) ? '؟' : ''}`,
    sender,
    missed,
    chance: isTorn ? 0 : Math.min(1, ...words.filter((word) => !isSmall(word)).map(({ sure }) => sure)),
    words,
  }
}
