import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { isEntry, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isUsual } from '#backend/ai/hub/words/everyday-words.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { wishedFor } from '#backend/ai/hub/words/orders.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isLike } from './in-quotes.ts'
import { runsOn } from './last-look.ts'
import { saysNothing, strangeWordsIn } from './last-reading.ts'
import { tasks } from './part-chances.ts'
import { isSmall, type PartedWord, partedRequest } from './parts-of-request.ts'
import { politely } from './politely.ts'
import { namingChild } from './possessions.ts'
import { addressed, isOfficial, isSomebody } from './readers.ts'
import { saysYou } from './says-you.ts'
import { likelySaidToReader, speaksOfSomebody } from './to-reader/said-to-reader.ts'
import { isStillOrder, isStillSpoken, speaksPastReader } from './unfit.ts'

// What its writer told, in their own words and their order: most letters want no more than a greeting above them.

export interface OwnWords {
  /** Nobody whom a letter couldn't address. */
  reader?: string
  said: string
  /** Who else it is from. */
  sender?: string
  /** How sure it is what of the request is to be read; nothing where that is torn. */
  chance: number
  isSure: boolean
  /** What may be wrong, where that is clear. */
  doubt?: string
  /** Something in it is said to nobody. */
  isOdd: boolean
}

const doubtOf = {
  order: (words: string) => `مطمئن نیستیم «${words}» را گیرنده باید بخواند یا برای ما نوشته‌اید.`,
  meant: (words: readonly string[]) => `مطمئن نیستیم «${words.join('»، «')}» دربارهٔ گیرنده است یا کس دیگری.`,
}

/** Only of words like these one may ask whether they were for the writer. */
const mayBeOrder = /(?<!\p{L})(?:ب(?:گم|گو|گید|نویس)\p{L}*|نامه|پیام|متن|ایمیل|یادداشت)(?!\p{L})/u

/** Seldom wrong from here on. */
const sure = 0.65

const asksFor = /^(?:درخواست|تقاضای?|اعتراض|شکایت|گلایه|انتقاد) /
const hasVerb = /(?<![\p{L}‌])(?:دار|ن?می‌|کرد|داد|خواه)\S*(?:م|یم)(?![\p{L}‌])/u
const deeds = new RegExp(`^(?:${[...wishedFor, 'پس گرفتن'].join('|')}) `)

/** «درخواست افزایش حقوق» names what a sentence has to say. */
function inSentence(text: string, reader: string): string {
  const [, head = '', rest = ''] = /^([^،.؟!:\n]+)(.*)$/su.exec(text) ?? []
  if (hasVerb.test(head) || (isSaid(head) && !saysNothing(head))) return text
  if (asksFor.test(head)) return `${head} دارم${rest}`
  if (/^انصراف از /.test(head)) return `${head.replace('انصراف', 'انصراف خود را')} اعلام می‌کنم${rest}`
  if (!deeds.test(head) || !reader) return text
  return isOfficial(reader) ? `درخواست ${head} دارم${rest}` : `به اطلاع می‌رساند: ${head}${rest}`
}

/** Commas where sentences end, and none that part what belongs together. */
const marked = (told: string): string =>
  withCommas(told)
    .text // «نمیتونم سر امتحان، بیام تب دارم»
    .replace(
      /((?<!\p{L})ن?می[\s‌]?(?:تون|توان|خوا)\p{L}*(?: [^\s،.]+){1,3})، (ب\p{L}+م)(?= )/gu,
      (_, wish, deed) => `${wish} ${deed}،`,
    )
    // «بازی میکنن، تو خونه»
    .replace(/، ((?:تو|توی|در) [\p{L}‌]+(?: (?:ما|من))?)(?=[.،؟!]|$)/gu, ' $1')
    // «رفتم شرکت، رایان صنعت»
    .replace(
      /(?<=(?:رفتم|رفتیم|اومدم|میرم|میام) )((?:شرکت|بیمارستان|دانشگاه|بانک|اداره|رستوران|هتل|مدرسه|فروشگاه)),? ?،?(?= [^،.\s])/gu,
      'به $1',
    )
    // «علتش نرسیدن، بارکدخوان ها بوده»
    .replace(/(?<=\p{L}ش ن?\p{L}+[دت]ن)،(?= )/gu, '')

const isWord = (word: string) =>
  [word, plainText(word)].some((one) => isEntry(one) || isWritten(one) || isUsual(one) || isVerb(one))

/** «نسی است» was «نسیه», «از محدود است» «محدوده», and «شهری است ۲۰ درصد» «شهریه». */
const tornIs = (said: string, request: string): string[] =>
  [...said.matchAll(/(?<!\p{L})((?:از|به|در|با|برای) )?([\p{L}‌]+) است(?!\p{L})/gu)].flatMap(
    ({ 0: found, 1: leading, 2: word = '', index }) => {
      const goesOn = /^ (?!(?:و|که|ولی|چون|تا) )/.test(said.slice(index + found.length))
      const isTorn = !isWord(word) || (isWord(`${word}ه`) && (leading !== undefined || goesOn))
      return isTorn && request.includes(`${word}ه`) ? [`${word}ه`] : []
    },
  )

/** The words of one part around this one. */
function pieceAt(words: readonly PartedWord[], at: number): readonly PartedWord[] {
  const isOther = ({ part }: PartedWord) => part !== words[at]!.part
  const from = words.findLastIndex((word, index) => index < at && isOther(word)) + 1
  const next = words.findIndex((word, index) => index > at && isOther(word))
  return words.slice(from, next < 0 ? undefined : next)
}

/** The word of which it is least sure for whom it is. */
function leastSure(words: readonly PartedWord[]): string {
  const chances = words.map((word) => (isSmall(word) || !/\p{L}{2}/u.test(word.text) ? 1 : word.sure))
  return words[chances.indexOf(Math.min(...chances))]!.text
}

function clauseWith(text: string, words: readonly PartedWord[], request: string): string {
  const at = words.findIndex((word) => word.text === text)
  const piece = pieceAt(words, at)
  const place = piece.indexOf(words[at]!)
  const from = Math.max(
    piece.findLastIndex((word, index) => index <= place && word.isFirst),
    place - 4,
    0,
  )
  const next = piece.findIndex((word, index) => index > place && word.isFirst)
  const clause = piece.slice(from, Math.min(next < 0 ? piece.length : next, place + 5))
  return request.slice(clause[0]!.end - clause[0]!.text.length, clause.at(-1)!.end)
}

/** «تخفیف هم بخواید» */
const orders = /(?<!\p{L})ب(?:خوا(?:ید|ین|ه)|نویس\p{L}*|چسب\p{L}*م|پرس(?:ید|ین)?)(?!\p{L})/u

/** «دکتر گفته شب‌کاری نکن» */
const isQuotedToMe = (said: string) => /گفت|می‌گوی/.test(said) && saysYou(said)

/** «درخواست مرخصی از ۱۲ آبان عروسی برادرم است»: two sentences, and where the first ends nobody knows. */
const isRunTogether = (said: string) => {
  const [head = ''] = said.split(/[،.؟!:\n]/)
  return asksFor.test(head) && !hasVerb.test(head)
}

/** «به همسایه بگو …», but «همسایه ماشینش را …» */
export const isWrittenTo = (request: string, name: string): boolean =>
  name !== '' && ['به', 'ب', 'از', 'برا', 'برای', 'واسه', 'با'].some((to) => request.includes(`${to} ${name}`))

/** Nothing for a request that tells nothing. */
export function ownWords(request: string): OwnWords | undefined {
  const { reader: named = '', told, sender, chance, words, missed } = partedRequest(request)
  if (!told) return undefined
  const { text, unsure } = likelySaidToReader(marked(namingChild(told, named)), named)
  const asked = text.replace(/(?<=[\p{L}\p{N}])(?<!(?<!\p{L})(?:و|که|یا|پس|ولی)) لطفاً /gu, '، لطفاً ')
  const said = inSentence(asked, named)
  const isTold = isWrittenTo(request, named)
  // «به آتلیه بگو»
  const [next = ''] = request
    .slice(request.indexOf(named) + named.length)
    .trim()
    .split(/\s/)
  const isNamed = isSomebody(named) || (isTold && tasks.test(plainText(next)))
  const reader = isNamed && addressed(named) ? named : undefined
  const polite = saysYou(said) ? politely(said) : said
  const isForWriter =
    speaksPastReader(polite) ||
    isStillOrder(polite) ||
    /[A-Za-z]:|لطفاً (?:هم اینکه|نه|یا|ولی) /.test(said) ||
    orders.test(told)
  const odd =
    [...spokenWordsIn(polite), ...strangeWordsIn(polite), ...tornIs(said, request)][0] ??
    runsOn(polite) ??
    saysNothing(polite) ??
    (isStillSpoken(polite) || isRunTogether(said) || isQuotedToMe(said) ? said : undefined)
  const typed = unsure.flatMap((one) => words.find(({ text }) => isLike(text, one))?.text ?? [])
  // «همسایه روبرویی ماشینش را جای ما می‌گذارد»: to them, or to somebody else?
  const isOfNobody = !isTold && !/^[\p{L} ‌]+[،:]|^(?:سلام|درود)/u.test(request) && speaksOfSomebody(told)
  const isTorn = isForWriter || chance < sure || (named !== '' && !reader)
  const clause = clauseWith(leastSure(words), words, request)
  const verbs = typed.filter((word) => isVerb(plainText(word)))
  return {
    reader,
    said: isOfficial(named) ? polite : said,
    sender,
    chance,
    isSure: !isTorn && !missed && unsure.length === 0 && !isOfNobody && !odd,
    doubt:
      isTorn && mayBeOrder.test(clause)
        ? doubtOf.order(clause)
        : verbs.length > 0
          ? doubtOf.meant([...new Set(verbs)])
          : undefined,
    isOdd: isForWriter || missed !== undefined || odd !== undefined,
  }
}
