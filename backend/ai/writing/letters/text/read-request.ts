import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isNounPhrase, isSaid } from '#backend/ai/hub/words/is-said.ts'
import { findOrders, type Matter, matters, type Task, wishedFor } from '#backend/ai/hub/words/orders.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { joined } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { errandIn } from './forms/errands.ts'
import type { Form } from './forms/form.ts'
import { paperIn } from './forms/papers.ts'
import { quotedIn } from './in-quotes.ts'
import { askForLabels, labelledLetter } from './known/labelled.ts'
import { knownLetterIn, requestIn } from './known/letters.ts'
import { marked } from './marked.ts'
import { nounRequest, readerFirst, withoutReader } from './noun-request.ts'
import { withoutPoliteness } from './politeness.ts'
import { childsDeed, isRelative, namesChild, namingChild, speaksOfChild, toldToReader } from './possessions.ts'
import { isForWriter } from './reader-phrases.ts'
import { readyTextIn, tellsOfReader } from './ready/ready-text.ts'
import { saidToReader } from './to-reader/said-to-reader.ts'
import { inUsualOrder } from './usual-order.ts'
import { withWish } from './with-wish.ts'
import { type Purpose, purposes } from './wording.ts'

/** One thing that a letter says. */
export interface Point {
  /** What a noun alone is about; the user's own sentences have none. */
  matter?: Matter
  text: string
  /** What the user calls it: «اعتراض», «قدردانی». */
  noun?: string
  reason?: string
  /** «از طرف بچه‌های حسابداری» */
  sender?: string
  /** Said word for word. */
  isQuoted?: boolean
  /** All that it says, where its kind has a form of its own. */
  form?: Form
}

export interface LetterRequest {
  /** As the writer calls them: «رئیسم», «خانم کریمی». */
  reader?: string
  points: readonly Point[]
  wantsEnglish: boolean
  /** How it should sound, where the request says so. */
  tones?: readonly string[]
  /** Why no letter can be made of it, and what would help. */
  problem?: string
}

export const problems = {
  reader: 'جمله را همان‌طور بنویسید که گیرنده باید بخواند؛ مثلاً: «لطفاً کتابم را بفرستید.»',
  loss: 'جمله را همان‌طور بنویسید که گیرنده باید بخواند؛ مثلاً: «درگذشت پدرتان را تسلیت می‌گویم.»',
  nothing: 'بنویسید چه می‌خواهید بگویید؛ متن از جمله‌های خودتان ساخته می‌شود.',
  orders:
    'این را نمی‌توانیم با اطمینان بنویسیم. همان را که گیرنده باید بخواند در گیومه بنویسید؛ مثلاً: به آقای رضایی بگو «…»',
  apart: 'کجا یک جمله تمام می‌شود و بعدی شروع؟ میانشان ویرگول بگذارید.',
  topic: (topic: string) =>
    `دربارهٔ «${topic}» چه می‌خواهید بگویید؟ همان را در یک جمله بنویسید؛ مثلاً: «جلسهٔ فردا برگزار نمی‌شود.»`,
}

interface Wishes {
  purpose?: Purpose
  /** To a question «آره، ولی دیر» says enough. */
  isAnswer?: boolean
  /** Letters with words of our own are Persian. */
  isEnglish?: boolean
}

/** Takes apart what users type: whom it is for, and what that one is to read. */
export function readRequest(request: string, wishes: Wishes = {}): LetterRequest {
  const read = readByRules(request, wishes)
  const { purpose, isAnswer, isEnglish } = wishes
  if (read.problem || purpose || isAnswer || isEnglish || read.wantsEnglish || quotedIn(request)) return read
  const problem = askForLabels(request, read.reader)
  return problem ? { ...read, points: [], problem } : read
}

function readByRules(request: string, { purpose, isAnswer, isEnglish }: Wishes): LetterRequest {
  const typed = request
    .replace(/(?<!\p{L})(?:ان|ای)[ ‌]شا ?ا?لله(?!\p{L})/gu, 'ان‌شاءالله')
    // «دختر خاله م»
    .replace(/(?<=(?:خاله|عمه|نوه|بچه|زاده)) م(?=[ ،.]|$)/gu, '‌ام')
    // «وام ۲۰۰ میلیون ۳۶ ماهه»
    .replace(/(?<=(?:میلیون|توما?ن)ی? )(?=[\d۰-۹]+ ماهه(?!\p{L}))/gu, 'با بازپرداخت ')
  const { text: polite, called, ...wishes } = withoutPoliteness(typed, isAnswer)
  const isOurs = !isAnswer && !purpose && !isEnglish && !wishes.wantsEnglish && !/[«"“]/.test(typed)
  const labelled = isOurs ? labelledLetter(typed) : undefined
  if (labelled) return { ...wishes, reader: called ?? labelled[0]!.reader, points: labelled }
  const ready = isOurs ? readyTextIn(polite) : undefined
  if (ready) {
    const reader = called ?? ready.reader
    return { ...wishes, reader, points: [{ text: ready.core.join(' '), form: ready }] }
  }
  if (tellsOfReader(polite)) return { ...wishes, points: [], problem: problems.orders }
  const text = readerFirst(inUsualOrder(polite))
  const known = isAnswer || purpose ? undefined : knownLetter(text, isEnglish)
  if (known) return { ...wishes, reader: called ?? known[0]!.reader, points: known }
  const noun = isAnswer || purpose ? undefined : nounRequest(text)
  const read = noun && pointsOf(noun.text, undefined, undefined, noun.reader)
  if (noun && read && typeof read !== 'string') return { ...wishes, reader: called ?? noun.reader, points: read }
  const orders = findOrders(text)
  const found = {
    ...wishes,
    reader: called ?? orders.find(({ reader }) => reader)?.reader?.replace(/ و$/, ''),
    points: [],
  }
  const points: FoundPoint[] = []
  const fail = (problem: string) => ({ ...found, problem })
  const isTold = orders.some(({ reader, task }) => reader !== undefined || (isAnswer && task))

  const before = text
    .slice(0, orders[0]?.start)
    .replace(/(?:(?:^| )و|[،,])\s*$/, '')
    .trim()
  const pieces = orders.map(({ task, about, end, reader }, index) => {
    const rest = text
      .slice(end, orders[index + 1]?.start)
      .replace(/[،,]\s*$/, '')
      .trim()
    // What follows «بگو» is a sentence, whatever it looks like.
    const typed = [about, rest].filter(Boolean).join(' ')
    const said = quotedIn(typed) ? typed : namingChild(typed, reader)
    // «نامه به شهرداری که …»
    const isClause = !task && / که[\s:،]*$/.test(text.slice(0, end))
    return { task: task === 'tell' && !rest ? undefined : isClause ? 'tell' : task, text: said }
  })
  if (before) pieces.unshift({ task: undefined, text: before })

  for (const [index, { task: ordered, text: asTyped }] of pieces.entries()) {
    const quoted = ordered && quotedIn(asTyped)
    if (quoted) {
      // «فردا نیاید مریضه» is said to «شما»; of others people say «نیاد».
      const said =
        inWrittenPersian(quoted) === quoted ? quoted : quoted.replace(/(?<!\p{L})([بن])یاید(?!\p{L})/gu, '$1یایید')
      // Whoever has set one comma has set all.
      points.push({ text: said.includes('،') ? said : withCommas(said).text, isQuoted: true })
      continue
    }
    const lost = ordered === 'condolence' && theirLoss.exec(asTyped)?.[1]
    if (lost) {
      points.push({ matter: 'condolence', text: `درگذشت ${lost} شما` })
      continue
    }
    const isSentence =
      /^(?:tell|ask|want)$/.test(ordered ?? '') ||
      (/^(?:reminder|notice|complaint)$/.test(ordered ?? '') && isSaid(headOf(asTyped)[0])) ||
      (!ordered &&
        !isAnswer &&
        !/^لطفاً /.test(asTyped) &&
        inWrittenPersian(asTyped) !== asTyped &&
        isSaid(headOf(asTyped)[0]))
    const typed = isSentence ? marked(asTyped) : asTyped
    if (typed === undefined) return fail(problems.apart)
    const isDeed = theirDeeds.some((matter) => matter === ordered)
    const isNamed = ordered !== undefined && ofTheirs.includes(ordered) && !isSaid(typed.replace(/^که /, ''))
    // «تقاضا کن موافقت کنه», «اعلام کن که فردا تعطیله»
    const isClause =
      isTold && /^(?:want|request|notice|reminder)$/.test(ordered ?? '') && isSaid(inWrittenPersian(typed, true))
    if (ordered === 'want' && !isClause) return fail(problems.reader)
    const task = isClause ? 'tell' : (ordered as Exclude<Task, 'want'> | undefined)
    // «تشکر از خانم نوری، بگو منتظر جوابشون هستم», but «… بابت عمل مادرم، بگو حالش خوبه»
    const isOfReader = ordered === 'tell' && !points.some((point) => readWords(point.text).list.some(isRelative))
    const thanked = isOfReader ? points.find(({ reader }) => reader)?.reader : undefined
    const text =
      (isTold || thanked) && !isNamed ? saidToReader(typed, { isDeed, reader: found.reader ?? thanked }) : typed
    if (text === undefined) return fail(problems.reader)
    const said = isNamed ? toldToReader(text) : text
    // «یه ایمیل بزن به سفارت وقتم …»: where the name ends, nobody knows.
    if (task === 'tell' && !isTold && /^(?:به|برای|واسه) /.test(said)) return fail(problems.orders)
    // «باشه», or an account's number
    if (said && isAnswer && !task && !said.includes(' ')) points.push({ text: said })
    else if (said) {
      const read = pointsOf(said, isAnswer && !task ? 'tell' : task, purpose)
      if (typeof read === 'string') return fail(read)
      const isToNamed = !isTold && read.some(({ reader }) => reader)
      const turned = read.map((point) => {
        // «یادآوری به مستاجر که قبض رو پرداخت کنه»
        const isClause = !point.matter || (point.matter === 'reminder' && point.text.startsWith('که '))
        const text = isToNamed && isClause ? saidToReader(point.text) : point.text
        return text === undefined ? undefined : { ...point, text }
      })
      if (!turned.every((point) => point !== undefined)) return fail(problems.reader)
      if (
        read.some(
          ({ matter, text, reader }) => ofTheirs.includes(matter) && !namesChild(text) && speaksOfChild(said, reader),
        )
      )
        return fail(problems.reader)
      // «تشکر از … که …»: who did it?
      const isTheirs = ({ matter, text, reader }: FoundPoint) =>
        !theirDeeds.some((one) => one === matter) ||
        !text.startsWith('که ') ||
        saidToReader(namingChild(text, reader), { isDeed: true }) !== undefined
      if (!read.every(isTheirs)) return fail(problems.reader)
      // «تسلیت … نازنین که مادربزرگش …»: of whom?
      if (
        read.some(
          ({ matter, text }) =>
            ofTheirs.slice(2).includes(matter) && (matter === 'condolence' ? /(?:^| )که / : /\S که /).test(text),
        )
      )
        return fail(problems.reader)
      points.push(...turned)
    } else if (task && task !== 'tell' && task !== 'ask') {
      const lost = task === 'condolence' && index > 0 ? lossIn(points.pop()!.text) : undefined
      if (index > 0 && !lost) return fail(problems.reader)
      points.push({ matter: task, text: '', ...lost })
    }
  }
  // «سؤال: پارکینگ دارید؟»
  const full = points.filter(({ matter, text }) => text || !matter || speaksForItself.includes(matter))
  if (full.length === 0) return fail(problems.nothing)
  return { ...found, reader: found.reader ?? full.find(({ reader }) => reader)?.reader, points: full }
}

/** A letter of a kind that many people ask for. */
function knownLetter(text: string, isEnglish?: boolean): FoundPoint[] | undefined {
  const request = requestIn(text)
  if (request) {
    const { told, ...wish } = request
    return [{ ...wish, matter: 'request' }, ...told.map((said) => ({ text: said }))]
  }
  const form = (isEnglish ? undefined : knownLetterIn(text)) ?? paperIn(text) ?? errandIn(text)
  return form && [{ text: form.core.join(' '), form, reader: form.reader }]
}

/** «پدر همکارم فوت کرده» says whom to write to; all else that is told before an order is about somebody. */
function lossIn(news: string) {
  const [, lost, reader] = /^(?:متأسفانه |متاسفانه )?(\S+) (\S+م(?:ون)?) (?:فوت|درگذشت)/u.exec(news) ?? []
  return reader ? { text: `درگذشت ${lost} شما`, reader } : undefined
}

/** «به همکارم تسلیت بگو، مادرشون فوت کردن» */
const theirLoss =
  /^(?:که )?(پدر(?:بزرگ)?|مادر(?:بزرگ)?|برادر|خواهر|همسر|شوهر|مامان|بابا|نوه|عمو|دایی|عمه|خاله|پسر|دختر)‌?(?:ش|شون|شان) (?:دیروز |دیشب |امروز |هفته پیش )?(?:فوت|درگذشت|به رحمت خدا|از دنیا)/u

/** Whoever is thanked or congratulated is so for something of their own. */
const ofTheirs: readonly (Task | undefined)[] = ['thanks', 'apology', 'congratulation', 'condolence']
const theirDeeds: readonly Matter[] = ['thanks', 'congratulation']

const speaksForItself: readonly Matter[] = [
  'thanks',
  'apology',
  'congratulation',
  'condolence',
  'declaration',
  'refusal',
  'acceptance',
]

type FoundPoint = Point & { reader?: string }

/** The points of a piece, or why there are none. */
function pointsOf(typed: string, task?: Task, purpose?: Purpose, known?: string): FoundPoint[] | string {
  const said = typed.replace(
    /[،,] ?(?:دلیلش|علتش)(?! (?:چی|ر[وا] |معلوم|مشخص|هنوز))(?: هم)?(?: (?:اینه|این است)(?: که)?)? /u,
    ' به دلیل ',
  )
  if (readWords(said).has('بگو', 'بنویس', 'بپرس', 'بگی', 'بنویسی') || isForWriter(said)) return problems.orders
  if (task === 'ask') {
    const asked = said.replace(/^(?:اگه|اگر) /, 'آیا ').replace(/[.؟?!]+$/, '')
    return [{ text: /[؟?]/.test(asked) ? said : `${asked}؟` }]
  }

  // What it is for, or what is said of somebody, wasn't clear.
  if (/^(?:معرفی|توصیه)‌نامه (?:برای|جهت) /.test(said)) return problems.orders
  if (/^\S{3,}‌نامه (?:برای|به) /.test(said) && isSaid(said) && !matters.has(joined(plainText(said.split(' ')[0]!))))
    return problems.orders

  // «درخواست بازپرداخت بلیت کنسرت لغو شده»: what was cancelled?
  if (!task && /^(?:درخواست|تقاضای?) (?!.* (?:چون|زیرا|که) )[^،.؛:؟\n]+ شده[.!]?$/u.test(said))
    return problems.topic(said)
  // To a friend one complains, and not of them.
  if (/^(?:گله|گلایه|شکایت|انتقاد) از (?:دوست|رفیق|همسر|شوهر|خواهر|برادر|مادر|پدر)(?:\u200cا)?م(?= |$)/u.test(said))
    return problems.reader
  // «دعوت به سخنرانی» is what gets refused where its user has chosen so.
  const isOffer = purpose === 'refusal' && /^(?:دعوت|پیشنهاد|درخواست|تقاضا)/.test(said)
  const named = namedPoints(
    isOffer
      ? `رد ${said}`
      : (task ? said : said.replace(wanted, 'درخواست ')).replace(/^درخواست (?:خواستن|گرفتن) /, 'درخواست '),
    known,
  )
  if (named) return named
  // «معرفی خودم به شرکت نوین، ۵ سال سابقه دارم»
  const [title = '', ...more] = said.split('، ')
  if (task !== 'tell' && more.length > 0 && titles.test(title) && !isSaid(title)) return problems.topic(title)
  // «برای ترکیدگی لوله که سه روزه آب می‌ره» names it, however much is said of it.
  const [topic = ''] = headOf(said)[0].split(' که ')
  if (!task && /^(?:برای|جهت|بابت|دربارهٔ?|در مورد|راجع به) [^؟?]+$/.test(said) && !isSaid(topic))
    return problems.topic(said.replace(/^(?:در مورد|راجع به|\S+) /, ''))
  const ordered = task === 'tell' || task === 'want' ? undefined : task
  if (isSaid(said) || (task === 'tell' && said.includes(' '))) {
    // «تسلیت به دوستم پدرش فوت کرد»
    if (!task && /^(?:تسلیت|تبریک|تشکر|عذرخواهی) (?:به|از) /.test(said)) return problems.orders
    // «تشکر کن برای هدیه خیلی قشنگ بود»
    if (ordered && /^(?:برای|بابت|به خاطر|بخاطر|از) /.test(said)) return problems.orders
    const isDeed = theirDeeds.some((matter) => matter === ordered)
    const told = isDeed ? saidToReader(said, { isDeed: true }) : said
    if (!told) return problems.reader
    // «تبریک می‌گویم که مدیر شده‌اید»
    if (ordered === 'thanks' || ordered === 'apology' || (isDeed && /(?:ید|تان)(?!\p{L})/u.test(told)))
      return [{ matter: ordered, text: `که ${told.replace(/^که /, '')}` }]
    // «درخواست کن قسطم عقب بیفتد»
    const isOfReader = ordered === 'congratulation' || ordered === 'condolence' || ordered === 'request'
    return isOfReader ? problems.reader : [{ text: task === 'tell' ? withWish(said) : said }]
  }
  if (ordered) return [aboutIn(said, ordered)]
  // «صندلی شکسته رسید»: a complaint needs no sentence of ours but the wish behind it.
  if (purpose === 'complaint' && said.includes(' ')) return [{ text: said }]
  if (purpose) {
    const { matter, noun } = purposes[purpose]
    // «بیعانهٔ سالن» is to be paid, «تمدید بیمه» isn't.
    const isNamed = readWords(said).has(noun) || (purpose === 'reminder' && !isOwed.test(said))
    return [{ matter, text: noun && !isNamed ? `${noun} ${said}` : said }]
  }
  return said.includes(' ') ? problems.topic(said.replace(/^(?:برای|درباره‌?ی?|دربارهٔ) /u, '')) : problems.nothing
}

const isOwed =
  /^(?:[\d۰-۹]|(?:فاکتور|صورت‌?حساب|قسط|اقساط|اجاره|کرایه|شهریه|بدهی|طلب|قبض|بیعانه|مبلغ|پول|چک|هزینه|شارژ|وام|حق|مالیات|دستمزد)(?!\p{L}))/u

/** «درخواست وام چون …»: what begins with a noun that letters are written for, and all that follows it. */
function namedPoints(said: string, known?: string): FoundPoint[] | undefined {
  const [head, rest] = headOf(said.replace(/^(?:عرض|یه|یک) /, ''))
  // «رد کردن دعوت»
  const [first = '', ...others] = head.replace(/^رد کردن /, 'رد ').split(' ')
  const isLeave = /^\S+ (?:روز|هفته|ساعت|ماه) مرخصی/u.test(head)
  const matter = matters.get(joined(plainText(first))) ?? (isLeave ? 'request' : undefined)
  // «رد کردن خواستگار», «اعلام جرم»: no sentence of ours fits.
  if ((matter === 'refusal' && !canBeRefused.test(others.join(' '))) || others[0] === 'جرم') return undefined
  // «شکایت به تعزیرات: …» names nobody one complains of.
  if (/^شکایت به \S+(?: \S+)?$/.test(head)) return undefined
  // «تولد مامان رو یادتون نره»
  if (/ ر[وا] /.test(head.split(/ (?:که|این‌?که) /)[0]!)) return undefined
  if (
    !matter ||
    !isNounPhrase(
      head.replace(ofSick, '').replace(broken, '').replace(called, '$1'),
      matter !== 'request' && matter !== 'declaration',
    )
  )
    return undefined

  const isWhole = matter === 'request' || plainText(first) === 'تولد'
  const about = isWhole ? head : others.join(' ').replace(manner, '')
  // «شکایت به شهرداری از سد معبر»
  const isComplaint = /^(?:شکایت|گله|اعتراض)/.test(first)
  const [to = '', office] = (isComplaint && /^به (\S+(?: \S+)?) (?=از |بابت )/u.exec(about)) || []
  // «شکایت از مدرسه به آموزش و پرورش»
  const [, of = about.slice(to.length), addressee = office] =
    (isComplaint && /^(از .+?) به (?!خاطر|دلیل|علت|جای)(.+)$/u.exec(about)) || []
  const { reader = addressee, ...point } = aboutIn(of, matter, known)
  const [because = '', reason] = reasonIn(rest)
  const further = rest.slice(because.length).trim()
  const noun = isWhole || matter === 'refusal' ? undefined : first.replace(/‌?نامه$|(?<=استعفا)ی$/, '')
  // «عذرخواهی از مشتری چون کیکش …»
  const theirReason = reason && ofTheirs.includes(matter) ? toldToReader(reason) : reason
  return [
    { ...point, reader, noun, reason: theirReason?.trim() || undefined },
    ...(further ? [{ text: marked(further) ?? further }] : []),
  ]
}

/** «سیم‌کارت سوخته» */
const broken = / (?:سوخته|شکسته|گم[ ‌]?شده|خراب[ ‌]?شده|فرسوده)$/u
/** «مادر بیمارم» says nothing of the writer. */
const ofSick = /(?<=(?:مادر|پدر|همسر|فرزند|پسر|دختر|برادر|خواهر)) (?:بیمار|مریض|پیر|معلول)م$/u

/** «تالار نگین» tells nobody not to say anything. */
const called = /(?<!\p{L})(تالار|رستوران|هتل|سالن|باغ|کافه|خیابان|خیابون|کوچه|میدان|میدون|پاساژ|مسجد|شرکت) [^،\s]+/gu

const canBeRefused =
  /(?<!\p{L})(?:دعوت|پیشنهاد|درخواست|عروسی|جشن|تولد|مهمانی|مهمونی|مراسم|جلسه|همایش|شام|ناهار|کلاس|سفر|همکاری|قرارداد|استخدام|کار)(?!\p{L})/u

/** «چون الان وقتم پره، شاید بهار»: with all commas that it needs to say something. */
function reasonIn(rest: string): readonly string[] {
  const [because = '', all = ''] = /^(?:چون|زیرا|چونکه|چون که) ([^.؟!\n]+)[.؟!\n]*/u.exec(rest) ?? []
  const comma = [...all.matchAll(/، /g)].find(({ index }) => isSaid(all.slice(0, index)))
  if (!comma || isSaid(all.slice(comma.index))) return [because, all]
  const reason = all.slice(0, comma.index)
  return [`${because.slice(0, because.indexOf(all))}${reason}، `, reason]
}

/** What a noun is about, apart from who writes and who is written to. */
function aboutIn(said: string, matter: Matter, known?: string): FoundPoint & { matter: Matter } {
  const [, about = said, sender, more = ''] =
    /^(.*?)[،\s]*(?<!\S)(از طرف (?!دیگر).+?)((?: (?:به مناسبت|بابت|برای|به خاطر) .+)?)$/u.exec(said) ?? []
  const named = `${about}${more}`.trim()
  const { text: rest, reader } = known ? { text: named, reader: known } : withoutReader(named, matter)
  const text = rest.replace(/^، /, '').replace(/^(درخواست|تقاضای?) (?:برای|جهت) /u, '$1 ')
  // «عذرخواهی از معلم پسرم که تو کلاس شلوغ کرده»
  const child = matter === 'apology' && childsDeed(text, reader)
  if (child) return { matter, text: child, reader, sender }
  const isClause = text.startsWith('که ') && theirDeeds.includes(matter)
  const told = (isClause && saidToReader(namingChild(text, reader), { isDeed: true })) || text
  return { matter, text: ofTheirs.includes(matter) && !isClause ? toldToReader(told) : told, reader, sender }
}

/** «نامه به بانک برای بستن حساب» asks for it. */
const wanted = new RegExp(
  `^(?:برای|جهت) (?=(?:\\S+ )?\\S{2,}[دت]ن |(?:مهمان|عضو|رسمی|منتقل) شدن |(?:${wishedFor.join('|')}|جمع[ ‌]?آوری|همکاری) )`,
  'u',
)

/** They say what a text is, and nothing in it. */
const titles =
  /^(?:(?:معرفی|پیشنهاد|پاسخ|جواب|لغو|کنسلی|تمدید|تعویض|خداحافظی|دلجویی|توضیح) |(?:\S+ )?\S+ ن?(?:کردن|دادن|گرفتن|زدن|رفتن) )/

/** «تشکر ویژه از …» */
const manner = /^(?:دوستانه|محترمانه|مؤدبانه|مودبانه|ویژه|صمیمانه|فراوان|رسمی|کتبی|فوری)ٔ? /

/** The noun with all that belongs to it; what else is said follows. */
function headOf(said: string): [string, string] {
  const end = [...said.matchAll(/(?:[،؛:\n]|[,.](?![\d۰-۹]))\s*|\s(?=(?:چون|زیرا|چونکه) )/gu)].find(
    ({ index, 0: mark }) => {
      const next = said.slice(index + mark.length)
      return (
        /^(?:چون|زیرا|من |ما |الان |\S+ ساله )/.test(next) ||
        // «…، شاخه‌هاش رفته تو سیم برق»
        (/^\S+(?:ش|شون|مون|م) /.test(next) && next.split(/[ .،]/).some(isParticiple)) ||
        /[.\n]/.test(mark) ||
        [next, inWrittenPersian(next, true)].some((said) => isSaid(said.split(/[،؛\n]|\.(?![\d۰-۹])/)[0]!))
      )
    },
  )
  return end
    ? [said.slice(0, end.index).trim(), said.slice(end.index + end[0].length).trim()]
    : [said.replace(/[.!؟\s]+$/u, ''), '']
}
