import { plainText } from '#backend/core/plain-text.ts'
import { isVerb } from './verbs.ts'
import { wordSet } from './word-table.ts'

/** What the writer is told to do with what follows: to say it, to ask it, or to have the reader do it. */
export type Task = 'tell' | 'ask' | 'want' | Matter

/** What a letter can be about in a noun: «درخواست وام», «تشکر از …». */
export type Matter =
  | 'request'
  | 'complaint'
  | 'reminder'
  | 'thanks'
  | 'apology'
  | 'congratulation'
  | 'condolence'
  | 'invitation'
  | 'inquiry'
  | 'declaration'
  | 'refusal'
  | 'acceptance'
  | 'question'
  | 'notice'

export const matters = new Map<string, Matter>(
  Object.entries({
    request: 'درخواست تقاضا تقاضای مرخصی',
    complaint: 'شکایت انتقاد گلایه گله اعتراض شکایتنامه',
    reminder: 'یاداوری',
    thanks: 'تشکر قدردانی تقدیر سپاسگزاری سپاس',
    apology: 'عذرخواهی معذرتخواهی پوزش معذرت معذرتنامه',
    congratulation: 'تبریک تولد',
    condolence: 'تسلیت',
    invitation: 'دعوت دعوتنامه',
    inquiry: 'پیگیری',
    declaration: 'استعفا استعفانامه انصراف رضایتنامه',
    refusal: 'رد',
    question: 'سوال پرسش استعلام',
    notice: 'اعلام اطلاعرسانی',
  } satisfies Partial<Record<Matter, string>>).flatMap(([matter, words]) =>
    words.split(' ').map((word): [string, Matter] => [word, matter as Matter]),
  ),
)

const texts = wordSet('ایمیل ایمیلی نامه نامهای نامهی پیام پیامی پیامک متن متنی یادداشت')
const replies = wordSet('جواب جوابی پاسخ')
const manners = wordSet(
  'رسمی اداری دوستانه صمیمی صمیمانه کوتاه محترمانه مودبانه خوب قشنگ زیبا خیلی انگلیسی فارسی ای خداحافظی فوری کاری ساده معمولی جدی مختصر',
)
const openers = wordSet(`
لطفا لطفن خواهشا خواهشن خطاب چطور چجوری چگونه میشه میشود میتونی میتوانی میخوام میخواهم میخواستم خواستم کمک کمکم کن کنید کنین برام برایم واسم یه یک ی اینو رو را هم بعد بعدش ولی همین
`)
const politeWord = /^لطف[ان]/
const besideOrder = wordSet('لطفا لطفن برام برایم واسم اینو')
const towardsMe = /^(?:برا|واس)/
const towards = wordSet('به برای واسه از')
const somebody = wordSet('بهش ازش براش بهشون ازشون براشون')
const about = wordSet('بابت برای واسه بخاطر درباره راجع درمورد جهت')
const tells = wordSet('بگو بنویس بگم بگویم بنویسم بنویسی')
const asks = wordSet('بپرس بپرسم')
const wants = wordSet('بخواه بخوام')
/** So readers are asked for things too: an order to the writer only beside a reader's name. */
const politely = new Map<string, Task>([
  ...['بگید', 'بگین', 'بگویید', 'بنویسید', 'بنویسین'].map((word): [string, Task] => [word, 'tell']),
  ...['بپرسید', 'بپرسین'].map((word): [string, Task] => [word, 'ask']),
  ...['بخواهید', 'بخواین'].map((word): [string, Task] => [word, 'want']),
])
/** Make an order of the noun before them: «خبر بده», «تشکر کن», «نامه بزن». */
const doings = wordSet(
  'بده بدید بدین بدهید بدم بدی کن کنید کنین کنم کنی بزن بزنید بزنم بزنی بفرست بفرستید بفرستم بفرستی بخواه بخوام',
)
const news = wordSet('خبر اطلاع توضیح')
const answers = new Map<string, Matter>([
  ['قبول', 'acceptance'],
  ['موافقت', 'acceptance'],
])
/** They get the answer themselves, or are part of what the reader is asked for: «به من بگو», «به مدیرتان بگویید». */
const noReader = /^(?:من|ما|خودم|خودمون|خودمان|شما|تو|خودت|هم|هیچ|کسی)$|(?<!س)(?:تان|تون)$/
const nameEnds = wordSet('که یه یک تا بابت برای درباره راجع بخاطر درمورد لطفا در به از مبنی')

/** «به رئیس بانک ملی، …», but «به نظر من، …» */
const isAddressee = (name: string) =>
  !/^(?:نظر|هر|همین|این|علت|خاطر|دلیل|زودی|مناسبت|امید|جای|محض|جز|غیر|لطف|گفته|عنوان|مدت|صورت|واسطه|شدت|راستی|تازگی|نام|موجب|پیوست|احتمال|قول|طور|محل|تاریخ|شماره|آدرس|نشانی|مبلغ|قیمت|ترتیب|سلامتی|زبان|همراه|کمک|خدا|وقت|موقع|سرعت|مرور|ندرت|شرط|اندازه|اضافه|علاوه|تنهایی|حساب|کارت|[\d۰-۹])/.test(
    name,
  )

/** «پشتیبانی که …» is no «کسی که …». */
const offices = /(?:داری|بانی|یاری|رسانی|گزینی|زیستی|انسانی|پشتیبانی|نمایندگی|بازرسی|گارانتی|مشتری|مالی|فنی|اجتماعی)$/

/** «خدمات پس از فروش» */
const isAfterSale = (tokens: readonly Token[], index: number) =>
  tokens[index]!.word === 'از' && tokens[index - 1]?.word === 'پس' && tokens[index + 1]?.word === 'فروش'

const officeNames = wordSet('شرکت اداره بانک سازمان فروشگاه دفتر مرکز بیمه دانشگاه مدرسه موسسه صندوق')

/** «نامه به بیمه سابقه کارم از ۹۵ …»: at «از» no name ends. */
const namesTopic = wordSet('که بابت برای درباره راجع بخاطر درمورد مبنی')

const feelings = new Set<Matter | undefined>(['thanks', 'apology', 'congratulation', 'condolence', 'invitation'])

/** What readers are asked for: «نامه برای لغو عضویت» is to nobody called so. */
export const wishedFor = [
  'لغو تمدید حذف انتقال بازدید تعمیر نصب دریافت صدور تعویض تغییر رسیدگی بررسی ثبت معافیت اجازه استخدام وام مجوز نظافت انتقالی مرخصی افزایش',
  'بخشودگی بخشش بازپرداخت تقسیط تسریع هرس قطع وصل جابجایی اصلاح سرویس پرداخت ساخت احداث آسفالت اعزام استرداد تخفیف واگذاری ایجاد عضویت دفاع بازنشستگی تأیید لایروبی پروانه انشعاب اهدای اجاره روشنایی',
].flatMap((words) => words.split(' '))
const wished = wordSet([...wishedFor, 'گرفتن', 'اعتراض'].join(' '))

interface Token {
  text: string
  /** As plainText() writes it, in one piece. */
  word: string
  start: number
  end: number
}

const tokensOf = (text: string): Token[] =>
  [...text.matchAll(/[\p{L}\p{M}\p{N}‌]+|[^\s\p{L}\p{M}\p{N}‌]/gu)].map(({ 0: token, index }) => ({
    text: token,
    word: plainText(token).replaceAll('\u200c', ''),
    start: index,
    end: index + token.length,
  }))

const isMark = (token: Token | undefined) => !token || !/[\p{L}\p{N}]/u.test(token.text)

interface Found {
  task: Task
  /** How many words say so. */
  length: number
  /** «بگو» and «بپرس» are orders by themselves; «خبر بده» may be meant for the reader. */
  isSure?: boolean
}

function taskAt(tokens: readonly Token[], at: number): Found | undefined {
  const [word = '', next = '', third = ''] = tokens.slice(at, at + 3).map((token) => token.word)
  if (tells.has(word)) return { task: 'tell', length: 1, isSure: true }
  if (asks.has(word)) return { task: 'ask', length: 1, isSure: true }
  if (wants.has(word)) return { task: 'want', length: 1 }
  const polite = politely.get(word)
  if (polite) return { task: polite, length: 1 }
  if (word === 'خواهش' && /^کنم?$/.test(next)) return { task: 'want', length: 2, isSure: next === 'کن' }
  if (word === 'معذرت' && next === 'خواهی' && doings.has(third)) return { task: 'apology', length: 3 }
  // «رسیدش رو ایمیل کنید» asks the reader for an e-mail.
  if ((!doings.has(next) && !tells.has(next)) || (texts.has(word) && /^کن/.test(next))) return undefined
  // «می‌خوام از کارم استعفا بدم» is what the reader is told.
  if (matters.get(word) === 'declaration' && /^(?:بدم|کنم)$/.test(next)) return undefined
  if (news.has(word) || texts.has(word) || replies.has(word)) return { task: 'tell', length: 2 }
  const task = matters.get(word) ?? answers.get(word)
  return task && { task, length: 2, isSure: /^(?:بگو|کن|بخواه)$/.test(next) }
}

export interface Order {
  /** None for «نامه برای شهرداری: …». */
  task?: Task
  /** "" is somebody without a name: «بهش بگو». */
  reader?: string
  /** What the order itself names: «بابت کمک دیروز» in «از او بابت کمک دیروز تشکر کن». */
  about: string
  /** Where in the text it begins and ends. */
  start: number
  end: number
}

/** Reads an order to the writer that begins at this word; nothing where the words are meant for the reader. */
function orderAt(text: string, tokens: readonly Token[], first: number, isFurther: boolean): Order | undefined {
  const order: Order = { about: '', start: tokens[first]!.start, end: 0 }
  let at = first
  let hasText = false
  let isSure = false
  const isTask = (index: number) =>
    taskAt(tokens, index) !== undefined ||
    (hasText && doings.has(tokens[index]?.word ?? '')) ||
    (hasText && !order.task && /^میخوا(?:م|هم)$/.test(tokens[index]?.word ?? ''))
  const endsName = (index: number) =>
    isMark(tokens[index]) ||
    isTask(index) ||
    texts.has(tokens[index]!.word) ||
    (nameEnds.has(tokens[index]!.word) && !isAfterSale(tokens, index))
  const isToldOf = (index: number) => {
    const tell = tokens.findIndex((token, other) => other > index && (isMark(token) || tells.has(token.word)))
    return !order.task && tell > 0 && tell < index + 7 && !isMark(tokens[tell])
  }
  const isWish = (index: number) =>
    hasText && /^(?:برای|واسه|جهت)$/.test(tokens[index]?.word ?? '') && wished.has(tokens[index + 1]?.word ?? '')
  const isTelling = (index: number) => tells.has(tokens[index]?.word ?? '') && !isMark(tokens[index + 2])
  const isMatter = (index: number) => matters.has(tokens[index]?.word ?? '')
  // «برای خواهرم تبریک قبولی بنویس»
  const isFeeling = (index: number) => feelings.has(matters.get(tokens[index]?.word ?? ''))

  for (; at < tokens.length; ) {
    const { word } = tokens[at]!
    const found = taskAt(tokens, at) ?? (isTask(at) ? { task: 'tell' as const, length: 1 } : undefined)
    // «معذرت بخواه، بگو …»: what follows is told, and not what one apologises for.
    if (found?.task === 'tell' && order.task && !['tell', 'ask', 'want'].includes(order.task) && !hasText) break
    if (found) {
      order.task = found.task === 'tell' ? (order.task ?? 'tell') : found.task
      isSure ||= found.isSure ?? false
      hasText ||= found.length === 2 && texts.has(word)
      at += found.length
    } else if (texts.has(word) && !order.task) {
      hasText = true
      at += 1
    } else if (hasText && isMatter(at) && taskAt(tokens, at + 1)) {
      // «یه پیام تشکر بنویس»
      order.task = matters.get(word)!
      at += 1
    } else if ((hasText || order.reader) && !order.task && (isMatter(at) || (towards.has(word) && isMatter(at + 1)))) {
      // «یک نامه برای درخواست انتقالی بنویس»
      let end = at
      while (!isMark(tokens[end]) && !isTask(end)) end++
      if (!isTask(end) || !isMark(tokens[end + 1])) break
      order.about = text.slice(tokens[isMatter(at) ? at : at + 1]!.start, tokens[end - 1]!.end)
      at = end
    } else if (somebody.has(word) && order.reader === undefined) {
      order.reader = ''
      at += 1
    } else if (/^(?:برای|واسه)$/.test(word) && /^(?:من|ما|خودم)$/.test(tokens[at + 1]?.word ?? '')) {
      at += 2
    } else if (isWish(at)) break
    else if (towards.has(word) && order.reader === undefined && !isMatter(at + 1)) {
      let end = at + 1
      while (!endsName(end) && !(end > at + 1 && (isFeeling(end) || (hasText && isMatter(end))))) end++
      const someone = tokens[end - 1]!
      const isSomebody =
        /ی$/.test(someone.word) &&
        // «آقای نوری که» is one already.
        !/^(?:اقای|خانم|دکتر|مهندس|استاد|جناب|گروه|تیم|کلاس|باشگاه|انجمن)$/.test(tokens[end - 2]?.word ?? '') &&
        !offices.test(someone.word) &&
        !officeNames.has(tokens[at + 1]?.word ?? '')
      if (tokens[end]?.word === 'که' && (isSomebody || isToldOf(end))) {
        // «به کسایی که سفارش دادن بگو …», «به مشتری که چک داده بگو …»
        while (!isMark(tokens[end]) && !taskAt(tokens, end)) end++
        if (isMark(tokens[end])) break
        order.reader = isSomebody ? '' : text.slice(tokens[at + 1]!.start, someone.end)
        at = end
        continue
      }
      const names = tokens.slice(at + 1, end)
      const isName = names.length > 0 && names.length < 6 && !names.some(isNoName)
      // Behind the order only a mark or «که» tells where a name ends.
      if (!isName || (order.task && !isMark(tokens[end]) && !isTask(end) && tokens[end]!.word !== 'که')) break
      order.reader = text.slice(names[0]!.start, names.at(-1)!.end)
      at = end
    } else if (order.reader !== undefined && !order.task && about.has(word)) {
      let end = at + 1
      while (!isMark(tokens[end]) && !taskAt(tokens, end)) end++
      if (!taskAt(tokens, end)) break
      order.about = text.slice(tokens[at]!.start, tokens[end - 1]!.end)
      at = end
    } else if (
      // Behind «بگو» begins what is told: «بگو این هفته …», «بگو خیلی ممنون», «بگو لطفاً …».
      ((order.task ? besideOrder : openers).has(word) &&
        // «به علی بگو برام نون بخره»
        !(order.task && order.reader && towardsMe.test(word)) &&
        !(politeWord.test(word) && isTelling(at - 1))) ||
      (word === 'این' && /^ر[وا]$/.test(tokens[texts.has(tokens[at + 1]?.word ?? '') ? at + 2 : at + 1]?.word ?? '')) ||
      (!order.task && /^(?:ممنون|می?ش[مو]م?)$/.test(word)) ||
      ((!order.task || hasText) && manners.has(word)) ||
      (word === 'و' && order.task === 'tell' && taskAt(tokens, at + 1))
    )
      at += 1
    else break
  }

  const isNamed = order.reader !== undefined
  if (hasText && towards.has(tokens[at]?.word ?? '') && isMatter(at + 1)) at += 1
  const isOrder = order.task
    ? isNamed ||
      (hasText && (first === 0 || !politely.has(tokens[at - 1]!.word))) ||
      (isSure && (first === 0 || isFurther || (order.task !== 'tell' && at === tokens.length)))
    : (hasText &&
        (isMatter(at) || isWish(at) || (isNamed && (isMark(tokens[at]) || namesTopic.has(tokens[at]!.word))))) ||
      (isNamed &&
        (tokens[at]?.text === ':' ||
          (/[،.]/.test(tokens[at]?.text ?? '') &&
            first === 0 &&
            !/^(?:از|برای|واسه|ممنون)$/.test(tokens[0]!.word) &&
            isAddressee(order.reader!))))
  // «دخترم آلرژی دارد، لطفاً به آشپزخانه بگید» asks the reader.
  if (!isOrder || (isFurther && politely.has(tokens[at - 1]?.word ?? ''))) return undefined
  while (at < tokens.length && /^(?:که|[:،,.؛])$/.test(tokens[at]!.word)) at++
  return { ...order, end: tokens[at]?.start ?? text.length }
}

const isNoName = ({ text, word }: Token) =>
  noReader.test(word) || /^(?:رو|را|دلیل|علت|خاطر|زودی)$/.test(word) || isVerb(plainText(text))

/** «از شرکت می‌خوام فاکتورم رو بفرستن»; «از شرکت می‌خوام برم» is no wish of the company. */
function wishAtStart(text: string): Order | undefined {
  const [start = '', reader = ''] =
    /^(?:سلام[،,.]? )?از ((?:\S+ ){0,4}?\S+) می[\u200c ]?خوا(?:م|هم|ستم|هیم|یم)(?: که)? /u.exec(text) ?? []
  const [clause = ''] = text.slice(start.length).split(/[،,.!؟\n]|(?: (?:چون|تا|وقتی) )/u)
  const isTheirs = /(?:^| )(?!.*(?:م|یم)$)\S*(?:ه|ن|ند|د)$/u.test(clause.trim())
  return start && isTheirs ? { task: 'want', reader, about: '', start: 0, end: start.length } : undefined
}

/** All orders of a request: at its beginning, and behind a mark or «و». */
export function findOrders(text: string): Order[] {
  const wish = wishAtStart(text)
  if (wish) return [wish]
  const tokens = tokensOf(text)
  const orders: Order[] = []
  for (let at = 0; at < tokens.length; at++) {
    const { start, word } = tokens[at]!
    if (start < (orders.at(-1)?.end ?? 0) || isMark(tokens[at])) continue
    const before = tokens[at - 1]
    const mayBegin =
      isMark(before) || word === 'و' || orders.at(-1)?.end === start || (before && isVerb(plainText(before.text)))
    const order = orderAt(text, tokens, word === 'و' && tokens[at + 1] ? at + 1 : at, orders.length > 0)
    // «پدر همکارم فوت کرده یه پیام تسلیت بنویس»
    // But «به همین ایمیل بفرستید» and «رسیدش رو ایمیل کنید» ask the reader.
    const isWanted = texts.has(tokens[at + 1]?.word ?? '') && word !== 'همین' && !/^کن/.test(tokens[at + 2]?.word ?? '')
    const isLast = order?.end === text.length && (isWanted || matters.has(word))
    // «…، چیزی لازم داری بگو» asks the reader.
    const isSaidToReader = orders.length > 0 && order?.task === 'tell' && order.end === text.length && !order.about
    if (order && (order.task || at === 0) && (mayBegin || isLast) && !isSaidToReader) orders.push({ ...order, start })
  }
  return orders
}
