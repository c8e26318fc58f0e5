import { isKnown, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { pointsAbout } from './advice.ts'
import type { Brief } from './brief.ts'
import { requestOf } from './caption.ts'
import { type Fact, factOf, isPriced, matterOf } from './facts.ts'
import { type FilmRequest, readFilmRequest } from './film-request.ts'
import { closingsOf } from './invitations.ts'
import { scenesFor, stepsFor } from './known-films.ts'
import { adviceTopic } from './openings.ts'
import { stripForbidden } from './own-words.ts'
import { asksForAdvice, type Request } from './read-request.ts'
import { wordCount } from './request-pieces.ts'
import { withBorders } from './stretches.ts'
import { isGoods, isService, ofGoods, picturesOf } from './things.ts'
import { wishOf } from './wishes.ts'

// A film says its user's own facts, one to a scene, or a lesson that is known step by step. Where neither is enough for a film,
// its user gets the scenes as far as they go, with open places for what is missing.

export interface Line {
  spoken: string
  written: string
  /** None: whoever speaks. */
  picture?: string
}

export interface Film {
  /** All that its user has given to be said. */
  said: readonly string[]
  request: Request
  lines: Line[]
  /** What there is to see without a word. */
  shots: readonly string[]
  notes: readonly string[]
  /** What its user has yet to fill in, line by line. */
  open?: string[]
  /** What may be meant for the viewer, or for whoever writes. */
  unclear?: string
  isWish?: boolean
}

const lineOf = (text: string, picture?: string, written = text): Line => ({ spoken: text, written, picture })

const pictures: Partial<Record<Fact['about'], string>> = {
  price: 'همین قیمت، درشت روی تصویر',
  offer: 'همین نوشته، درشت روی تصویر',
  delivery: 'بستهٔ آماده یا پیک',
  place: 'ورودی یا تابلوی آنجا',
  time: 'همین نوشته، درشت روی تصویر',
  phone: 'همین شماره، درشت روی تصویر',
}

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)
export const wordsASecond = 2.5

const counted =
  /(?<![\p{L}\d۰-۹])([\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|ده) (?:تا )?(?:(نکته|اشتباه|راه|روش|ترفند|دلیل|نشونه|نشانه|حرکت|تمرین|چیز|ورزش|بازی|ایده|خوراکی|لغت|جمله|حقه|کلک|توصیه|تکنیک|پیشنهاد|قانون|علت)|مرحله|قدم)/u
const figures = ['', 'یک', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت', '', '', 'ده']

const lesson =
  /^(?:آموزش|طرز|نحوهٔ?|روش|روش‌های|روتین|تمرین|حرکات|اشتباه(?:ات)?|نکات|فرق|تفاوت|مقایسه|بهترین (?:زمان|وقت|راه|روش)|راه‌های|فایدهٔ?|فواید|مزایای|خواص|خاصیت|کاربرد\S*|تأثیر|اثرات?|نقش|علت|دلایل?|اهمیت|خطر|علائم|نگهداری|مراقبت|انتخاب|راهنمای|استفاده)(?!\p{L})/u
const asking =
  /(?<!\p{L})چ(?:را|طور|جور|گونه|ی?کار|ه کار)|^(?:چه|چی|کدوم|کدام)(?!\p{L})| یا .*[؟?]$|(?<!\p{L})(?:چیه|چیست|یعنی چی|یعنی چه)[؟?]?$/u
const isLesson = (piece: string) =>
  asking.test(piece) || counted.test(piece) || ((lesson.test(piece) || asksForAdvice(piece)) && !isSaid(piece))

/** «بستن کراوات» is shown step by step, «کراتین مو» and «ماسک مو» are had. */
const isDone = (piece: string) => /(?<!\p{L})\p{L}+[دت]ن(?!\p{L})/u.test(piece) || !(isGoods(piece) || isService(piece))

/** «من خیاطم», «معلم علوم هستم» */
const ofSpeaker =
  /^(?:من |ما |خودم )?(?:\S+ ){0,4}(?:هستم|هستیم|\S+‌ام|\S*(?:فروش|ساز|کار|پز|دوز|دار|معلم|مربی|مدرس|استاد|پزشک|پرستار|آرایشگر|راننده|خیاط|باغبون)م)(?: برای .*| [\d۰-۹]+ سال\S*)?$/u
/** What follows a lesson without being part of it. */
const ofOwn =
  /(?<!\p{L})(?:دارم|داریم|می‌فروش(?:م|یم)|(?:درست|قبول|تعمیر|ارسال|نصب) می‌کن(?:م|یم)|انجام می‌د(?:م|یم)|\S*(?:فروشی|شویی|سازی|دوزی)|مطب|کلینیک|فروشگاه|مغازه|آموزشگاه|تماس|دایرکت|بیاین|میایم)(?!\p{L})/u

function knownSteps(piece: string, brief: Brief): readonly Fact[] {
  const steps = stepsFor(adviceTopic(piece))
  if (steps.length > 0) return steps
  const points = pointsAbout({ ...brief, request: piece })
  const isSaidAloud = points.every(({ text }) => wordCount(text) < 22 && !/[|÷؟]|^[^:]{2,20}: /.test(text))
  // How yoghurt is made doesn't tell how it is strained.
  const spokenOf = rootsIn(points.map(({ text }) => text).join(' '))
  const isAnswer = readAsked(adviceTopic(piece)).words.every((word) => word.isLight || isKnown(word, spokenOf))
  return points.length > 2 && isSaidAloud && isAnswer ? points : []
}

const asks = /^(?:چ(?:طور|را|ی|ه|گونه|جوری)|کی|کدوم|کدام)(?!\p{L})|چ(?:ی?کار|ه کار|طور\S*|جوری) /u

/** «آب رو داغ نکنید», «نکتهٔ اول: …»: what somebody teaches, unlike one more topic. */
const ofLesson =
  /^(?:نکتهٔ?|قدم) \S+: |(?:(?<!(?<!\p{L})(?:خر|جد|سف|ع|مف|کل|تول|بع|ام))[یی]د|[یی]ن|کن|بزن|بذار|بریز|نکن|نزن|نذار|بده)$|(?<!\p{L})(?:باید|نباید|بهتره|بهتر است|می‌ش[هو])/u

function lessonFilm(
  read: FilmRequest,
  topic: string,
  brief: Brief,
): Pick<Film, 'lines' | 'open'> & { isNews?: boolean } {
  const others = read.said.filter((piece) => piece !== topic)
  const speakers = others.filter(
    (piece) => (ofSpeaker.test(piece) && matterOf(piece) !== 'phone') || /^(?:برای|واسه) \S+(?: \S+)?$/u.test(piece),
  )
  const closing = others.filter(
    (piece) =>
      !speakers.includes(piece) &&
      (ofOwn.test(piece) || !['other', ...(ofLesson.test(piece) ? ['time'] : [])].includes(matterOf(piece))),
  )
  const own = others.filter((piece) => !speakers.includes(piece) && !closing.includes(piece))
  const [, number = '', tips] = counted.exec([topic, ...read.notes].join('\n')) ?? []
  const count = Math.max(figures.indexOf(number), 0) || Number(latinDigits(number))
  const known = own.length > 0 ? [] : knownSteps(topic, brief)
  const steps = count > 0 && count < known.length && tips ? known.slice(0, count) : known
  // «چرا قیمت‌ها رفت بالا؟ مواد اولیه گرون شده»
  const isAnswered = /^چرا /.test(topic) && !count && own.some((piece) => isSaid(piece) && wordCount(piece) > 4)
  const isOwn =
    isAnswered ||
    (own.length >= Math.max(count, 2) && (own.every((piece) => ofLesson.test(piece)) || own.length === count)) ||
    // «نحوهٔ استفاده از ماسک مو: بعد از حمام بزنید، ده دقیقه بمونه، آبکشی کنید»
    (!count && own.some((piece) => ofLesson.test(piece) && wordCount(piece) > 6))
  const isWhole = own.length > 0 ? isOwn : steps.length > 0 && (!count || steps.length === count)
  const hook = asks.test(topic) && !/[؟?]$/.test(topic) ? `${topic}؟` : topic
  const around = (middle: Line[]) => [
    lineOf(hook, 'رو به دوربین، یا نتیجهٔ کار از نزدیک'),
    ...speakers.map((piece) => lineOf(piece)),
    ...middle,
    ...closing.map((piece) => lineOf(piece, pictures[matterOf(piece)])),
  ]
  if (isWhole)
    return {
      isNews: isAnswered,
      lines: around(
        own.length > 0 ? own.map((piece) => lineOf(piece)) : steps.map(({ text, picture }) => lineOf(text, picture)),
      ),
    }
  const points = own.filter((piece) => ofLesson.test(piece))
  const way = tips || !/^(?:آموزش|طرز|نحوه|روش)|چ(?:طور|جور|گونه)/u.test(topic) ? 'نکتهٔ' : 'قدم'
  const places = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم'].slice(0, count || 3)
  return {
    lines: [],
    open: [
      hook,
      ...speakers,
      ...own.filter((piece) => !points.includes(piece)),
      ...places.map((place, index) => `${way} ${place}: ${points[index]?.replace(/^\S+ \S+: /u, '') ?? '…'}`),
      ...closing,
    ],
  }
}

/** What people type in one go is several things to say: «دفتر ۳۵ هزار تومن مدادرنگی ۹۰ تومن», «می‌ریم به … و تا اون موقع …» */
function parted(piece: string): string[] {
  // «نحوهٔ استفاده از ماسک مو: بعد از حمام بزنید»
  const [, named = '', list = ''] = /^([^:]{5,}): (.+)$/su.exec(piece) ?? []
  if (named && isLesson(named)) return [named, list]
  if (isLesson(piece)) return [piece]
  // «نقاش ساختمونم قبل و بعد یه اتاق»
  const [, who = '', change = ''] = /^(.+م) (قبل و بعد .+)$/su.exec(piece) ?? []
  if (who) return [change, who]
  if (!isSaid(piece)) return wordCount(piece) > 6 ? withBorders(piece).split(/، /) : [piece]
  const joint = [...piece.matchAll(/ و (?=\S+ \S)/gu)].find(
    ({ index }) =>
      isSaid(piece.slice(0, index)) && isSaid(piece.slice(index + 3)) && wordCount(piece.slice(0, index)) > 3,
  )
  return joint && wordCount(piece) > 12
    ? [piece.slice(0, joint.index), ...parted(piece.slice(joint.index + 3))]
    : [piece]
}

/** What happens there can be seen, whatever is said of it. */
const work =
  /^(?:(?:\S+ ){0,3}(?:پختن|ساختن|دوختن|بافتن|چیدن|کاشتن|شستن|(?:رنگ|درست|آماده) کردن|تزیین)|بسته‌?[ ]?بندی|چیدمان|انبارگردانی|انبارگردونی|خانه‌تکانی|خونه‌تکونی|از \S+(?: \S+)? تا )(?!\p{L})/u
const ofWork = ['وسایل و مواد، پیش از شروع', 'دست‌ها هنگام کار، از نزدیک', 'نتیجه، آرام و در نور روز']

const anywhere = ['نمای کلی از همان‌جا', 'یک چیز از آنجا، از نزدیک']

function shotsOf(said: readonly string[]): readonly string[] {
  const [first = ''] = said
  if (work.test(first)) return ofWork
  const own = picturesOf(first)
  return own.length > 0 ? own : isGoods(first) ? ofGoods : anywhere
}

const change = [
  lineOf('', 'قبل: از زاویه‌ای که بعد هم از همان‌جا می‌گیرید', 'قبل'),
  lineOf('', 'بعد: همان زاویه و همان نور', 'بعد'),
]

/** How much of a film somebody has to speak: nobody looks for half a minute at five words. */
const leastSpoken = 1 / 10

/** «از فایل تا لیوان آماده», «از ۵ صبح تو میدون تا ۹ شب» */
const fromTo = /^از .+ تا |(?<=\p{L} )از (?!.*[\d۰-۹])\p{L}+(?: \p{L}+){0,2} تا /u
const isWork = (piece: string) => work.test(piece) || (fromTo.test(piece) && !isPriced(piece))

function ownFilm(
  { said, notes }: Pick<FilmRequest, 'said' | 'notes'>,
  request: Request,
  seconds: number,
): Pick<Film, 'lines' | 'open' | 'shots'> {
  // «باغ تالار نگین، ۱۰ درصد تخفیف» is no garden to look at.
  const [first = ''] = said
  const moment = !['price', 'offer', 'phone'].includes(matterOf(first)) && !isSaid(first) ? scenesFor(first) : []
  const seen = moment.flatMap(({ picture }) => picture ?? [])
  const shots = seen.length > 0 ? seen : shotsOf(said)
  const lines = said.map((piece, index) => lineOf(piece, index > 0 ? pictures[matterOf(piece)] : shots[0]))
  if ([...said, ...notes].some((piece) => piece.includes('قبل و بعد')))
    return { lines: [...lines, ...change], shots: [] }
  const own = said.slice(1).filter((piece) => !ofSpeaker.test(piece))
  // What there is to see of a day or a work is a film, whatever is said of it.
  if (own.length === 0 && moment.some(({ text }) => text))
    return {
      lines: [...lines, ...moment.slice(1).map(({ text, picture }) => lineOf(text, picture))],
      shots: [],
    }
  if (moment.length === 0 && isWork(first) && own.filter((piece) => matterOf(piece) === 'other').length < 2)
    return { lines, shots, open: [first, 'قدم اول: …', 'قدم دوم: …', 'قدم سوم: …', ...said.slice(1)] }
  // A name alone says nothing, however long it is.
  const isTold =
    isSaid(first) ||
    (own.length > 1 && (isGoods(first) || isService(first))) ||
    own.some((piece) => wordCount(piece) > 2 || !['other', 'time'].includes(matterOf(piece)))
  if (isTold && (moment.length > 0 || isWork(first))) return { lines, shots }
  const closings = closingsOf(request).slice(0, 1)
  const words = [...said, ...closings].reduce(
    (sum, piece) => sum + wordCount(piece) + (matterOf(piece) === 'phone' ? 5 : 0),
    0,
  )
  // One sentence is read out in a moment, and leaves nothing to look at.
  if (
    isTold &&
    said.length + closings.length > 1 &&
    words > wordBudget(seconds) * leastSpoken &&
    !/[؟?]$/.test(said.at(-1)!)
  )
    return { lines: [...lines, ...closings.map((text) => lineOf(text))], shots }
  const has = (...matters: Fact['about'][]) => said.some((piece) => matters.includes(matterOf(piece)))
  const isSold = said.some((piece) => isGoods(piece) || isService(piece) || isPriced(piece) || ofOwn.test(piece))
  const open = isSold
    ? [
        ...(has('price', 'offer') ? [] : ['قیمت: …']),
        'چیزی که مشتری باید بداند: …',
        ...(has('place', 'phone', 'delivery') ? [] : ['نشانی یا راه سفارش: …']),
      ]
    : ['اولین حرف: …', 'دومین حرف: …', 'حرف آخر: …']
  return { lines, shots, open: [...said, ...open] }
}

/** To whom, what is wished, and from whom. */
function wishFilm({ request }: Brief): Line[] | undefined {
  const wish = wishOf(request)
  if (!wish) return
  const isSad = wish.wish.includes('تسلیت')
  const hello = isSad ? (wish.to ?? 'سلام') : wish.to ? `${wish.to}، سلام` : 'سلام به همهٔ شما'
  return [
    lineOf(hello),
    lineOf(wish.wish, isSad ? 'شمع یا گل سفید' : 'گل، شیرینی یا سفره، از نزدیک'),
    ...wish.lines.map((text) => lineOf(text.replace(/\.$/, ''))),
    ...(wish.by ? [lineOf(wish.by)] : []),
  ]
}

/** What a film is about, says and shows. */
export function filmOf(brief: Brief, duration = 30): Film {
  if (brief.language !== 'fa') {
    const request = requestOf(brief)
    const said = [request.subject, ...request.facts.map(({ text }) => text)]
    return { said, request, lines: said.map((text) => lineOf(text)), shots: [], notes: [] }
  }
  const read = readFilmRequest(brief.request)
  const said = read.said
    .flatMap(parted)
    .map((piece) => stripForbidden(piece, brief.voice?.forbiddenWords))
    .filter(Boolean)
  // Nobody orders what has no price and is brought to nobody.
  const isOffered = said.some((piece) => ['price', 'offer', 'delivery', 'phone'].includes(matterOf(piece)))
  const requestFor = (known?: Request['kind']): Request => {
    const { kind } = requestOf({ ...brief, request: said.join('\n') })
    const isSold = ['goods', 'offer', 'advice'].includes(kind)
    const [subject = '', ...facts] = said
    return {
      kind: known ?? (isSold && !isOffered ? 'news' : kind === 'advice' ? 'offer' : kind),
      subject,
      isStatement: true,
      isTold: true,
      facts: facts.map(factOf),
    }
  }
  const { notes, unclear } = read
  const wish = wishFilm(brief)
  if (wish) return { said, request: requestFor('greeting'), lines: wish, shots: [], notes, isWish: true }
  const isClass = said.some(isPriced)
  const things = said.filter((piece) => !ofSpeaker.test(piece))
  const only = things.length === 1 ? things[0] : undefined
  const topic =
    said.find((piece) => isLesson(piece) && !(isClass && /^آموزش/.test(piece))) ??
    (isClass ? undefined : said.find((piece) => read.isTaught && !ofSpeaker.test(piece) && !ofOwn.test(piece))) ??
    (isDone(only ?? '') && stepsFor(adviceTopic(only ?? '')).length > 0 ? only : undefined)
  if (topic !== undefined) {
    const film = lessonFilm({ ...read, said }, topic, brief)
    // Nobody keeps a post that says why prices rise.
    const request = { ...requestFor(film.isNews ? 'news' : 'advice'), subject: topic }
    return { said, request, ...film, shots: film.isNews ? anywhere : [], notes, unclear }
  }
  const request = requestFor()
  return { said, request, ...ownFilm({ said, notes }, request, duration), notes, unclear }
}
