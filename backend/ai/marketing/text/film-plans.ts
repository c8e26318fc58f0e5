import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { pointsAbout } from './advice.ts'
import type { Brief } from './brief.ts'
import { type Fact, isPriced, matterOf } from './facts.ts'
import { scenesFor, stepsFor } from './known-films.ts'
import { ofPhoto } from './moments.ts'
import { adviceTopic } from './openings.ts'
import { asksForAdvice, type Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'
import { isGoods, ofGoods, picturesOf } from './things.ts'
import { wishOf } from './wishes.ts'

// Whoever names something that many films explain or show, or announces something in one sentence, wants to know what to
// say and to film.

interface FilmPlan {
  /** The topic as it can be said. */
  subject: string
  /** What is said first, where it isn't the topic. */
  hook?: string
  /** What one sees first. */
  opening: string
  bRoll: string[]
  kind: Request['kind']
  /** Its other scenes. */
  facts: readonly Fact[]
}

const sceneOf = (text: string, picture: string, written?: string): Fact => ({ text, picture, written, about: 'other' })

const change = {
  opening: 'قبل: نمای کامل، از زاویه‌ای که بعد هم از همان‌جا می‌گیرید',
  scenes: [sceneOf('این‌طور بود.', 'قبل، از نزدیک', 'قبل'), sceneOf('و حالا.', 'بعد: همان زاویه و همان نور', 'بعد')],
  bRoll: ['جزئیات قبل و بعد کنار هم'],
}
const explained = { opening: 'رو به دوربین، یا نتیجهٔ کار از نزدیک', bRoll: ['جایی که معمولاً اشتباه می‌شود، آهسته'] }
const shown = { opening: 'نمای کلی، همان اول', bRoll: ['چند لحظهٔ کوتاه از همان‌جا', 'دست‌ها و چیزهای کوچک'] }
const wished = { opening: 'رو به دوربین', bRoll: ['چند ثانیه بدون حرف'] }

const thankful = (whom: string) => ({
  opening: 'رو به دوربین',
  hook: 'بعضی زحمت‌ها را نمی‌شود بی‌تشکر گذاشت.',
  facts: [
    sceneOf(`از ${whom} ممنونیم.`, 'عکس یا نمایی از آن‌ها، با اجازه'),
    sceneOf('قدر زحمتتان را می‌دانیم.', 'گل یا یادداشت تشکر'),
  ],
  bRoll: ['چند ثانیه از همان‌جا، بدون حرف'],
})

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

const teaching =
  /(?<!\p{L})(?:طرز تهیه|روتین|تمرین(?:ات|‌های)|حرکات|اشتباه(?:ات|ی)?|نکات|نکته|فرق|تفاوت|مقایسه|بهترین|راه‌های|فواید|مزایای|تأثیر|اهمیت|خطر)(?!\p{L})/u
const telling = /^(?:داستان|ماجرا|ماجرای|قصه|خاطره|خاطرات|تجربهٔ?|چی شد|روزی که)(?!\p{L})/u

const cut = (text: string) => text.split(' ').slice(0, 9).join(' ')

/** Why there is no film yet, with what is to be written by the example of this very request. */
export function filmWanted(topic: string, isSold: boolean): string {
  const [first = ''] = topic.split(/[،,:.؟?\n]/)
  const open = telling.test(topic)
    ? ': اول … ، بعد … ، آخرش …'
    : asksForAdvice(topic) || teaching.test(topic)
      ? ': نکتهٔ اول … ، نکتهٔ دوم … ، نکتهٔ سوم …'
      : isSold
        ? '، قیمت … ، ویژگی‌اش … ، نشانی یا راه سفارش …'
        : ': چه شد … ، چه کسی آنجا بود … ، چه می‌خواهید بگویید …'
  return `فیلم‌نامه از حرف‌های خودتان ساخته می‌شود و اینجا هنوز کم است. جاهای خالی را هم بنویسید: «${cut(first.trim())}${open}»`
}

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source} (?:از )?`)
/** «ریلز از خونه‌تکونی» and «معرفی ماست» show it, and explain nothing. */
const isFilmed = /^[^،]*(?:ریلز|ویدیو|فیلم|کلیپ)\S* (?:\S+ ){0,2}(?:از|معرفی) /u
const inShort = / (?:تو|توی|در) (?:[\d۰-۹]+|یک|یه|دو|سه) (?:ثانیه|دقیقه)$/u

/** «می‌خوام کار بابام رو نشون بدم» */
const shows =
  /([^،\n]+?) ر[وا] می‌خوا(?:م|یم) نشو?ا?ن بد(?:م|یم)|(?:من [^،\n]* )?می‌خوا(?:م|یم) ([^،\n]+?)(?: ر[وا]|(?<=م)و)? نشو?ا?ن بد(?:م|یم)/gu
/** «من عسل‌فروشم», «معلم علوم هستم»: who asks is no part of what is explained or shown. */
const ofSpeaker =
  /^(?:من |ما |خودم )?(?:\S+ ){0,3}(?:هستم|هستیم|دارم|داریم|\S*(?:فروش|ساز|کار|پز|دوز|معلم|مربی|مدرس|استاد|پزشک|پرستار|آرایشگر|راننده)(?:ش?[وا]ن)?م)$/u
/** Whoever wants to learn it isn't served with a look at it. */
const isTaught = /(?<!\p{L})(?:خودت[او]ن|مبتدی|ساده|آسان|آسون|آموزش|یاد |با کمترین|کم‌هزینه)/u
/** What there is to see of these holds whatever is said of them. */
const occasion =
  /^(?:(?:یک|یه) روز(?! با (?:مادر|پدر|بابا|مامان))|پشت صحنه|مراحل|تولد|عروسی|عقد|نامزدی|خداحافظی|سفر|مسافرت|اردو|دورهمی|مهم[او]نی|گربه|سگ|تور (?:مغازه|فروشگاه|کافه|کارگاه|گلخ\S+نه|سالن))/u

/** Whoever does something shows it, whatever it is. */
const isWork =
  /^(?:(?:مراحل|پشت صحنه) )?(?:(?:\S+ ){0,2}(?:پختن|ساختن|دوختن|بافتن|چیدن|کاشتن|شستن|رنگ کردن|درست کردن|آماده کردن|تزیین)|بسته‌?[ ]?بندی|چیدمان|انبارگردانی|انبارگردونی|خانه‌تکانی|خونه‌تکونی|تبدیل|از \S+ تا \S+$)(?!\p{L})/u
const work = [
  sceneOf('', 'وسایل و مواد، پیش از شروع', ''),
  sceneOf('', 'دست‌ها هنگام کار، از نزدیک', ''),
  sceneOf('', 'یک لحظهٔ کوتاه از میانهٔ کار، از بالا', ''),
  sceneOf('', 'نتیجه، آرام و در نور روز', ''),
]

/** Sentences that tell of such a day. */
const themes: [RegExp, string][] = [
  // Who shows somebody else’s day doesn’t say «کار من».
  [/^(?:یک|یه) روز کاری (?:پدر|مادر|بابا|مامان|همسر|شوهر|برادر|داداش|خواهر|پدربزرگ)/u, 'یک روز با'],
  [/(?:کنکور|رتبه|دانشگاه).* شد$/u, 'قهرمانی'],
  [/بازنشسته (?:می‌ش|شد)/u, 'بازنشستگی'],
  [
    /(?:تیم|بچه‌ها|مسابق|المپیاد).*(?:(?:قهرمان|اول|دوم|سوم) شد|رفت فینال|فینالیست|برد(?:یم|ن|ند)?(?!\p{L}))/u,
    'قهرمانی',
  ],
  [/(?:خونه|خانه|محله)\S* .*(?:اسباب‌?[ ]?کشی|می‌ریم$|رفتیم$)/u, 'اسباب‌کشی'],
]

/** What a sentence names is what one sees meanwhile. */
function withPicture(point: Fact): Fact {
  const thing = point.text.split(/[\s،؛:.]+/).find((word) => word.length > 2 && isGoods(word))
  return { ...point, picture: thing ? `${thing.replace(/ٔ/g, '')}، از نزدیک` : 'دست‌ها هنگام کار، از نزدیک' }
}

/** What to film of a topic that many films explain or show. */
export function filmPlanFor(brief: Brief, { kind, subject: named, facts: told }: Request): FilmPlan | undefined {
  const { request: asked, language } = brief
  if (language !== 'fa' || kind === 'sorrow' || kind === 'hiring' || readWords(asked).has(...ownThoughts)) return
  // «قبل و بعد آشپزخونه، ۴۰ میلیون» shows both, whatever it costs.
  const others = told.filter(({ text }) => text !== 'قبل و بعد')
  const facts = kind === 'moment' ? [] : others
  const isChange = /قبل و بعد/.test(named) || others.length < told.length
  if (isChange && !facts.some(({ text }) => /قبل|بعد/.test(text)))
    return {
      ...change,
      subject: named,
      kind: 'moment',
      facts: [...change.scenes, ...facts.filter(({ text }) => !ofSpeaker.test(text))],
    }
  const wish = wishOf(asked)
  if (wish) {
    const isSad = wish.wish.includes('تسلیت')
    return {
      ...wished,
      subject: wish.wish,
      hook: isSad ? (wish.to ?? 'سلام') : wish.to ? `${wish.to}، سلام` : 'سلام به همهٔ شما',
      kind: 'greeting',
      facts: [
        sceneOf(wish.wish, isSad ? 'شمع یا گل سفید' : 'گل، شیرینی یا سفره، از نزدیک'),
        ...wish.lines.map((text) => sceneOf(text, isSad ? 'رو به دوربین' : 'لبخند، از نزدیک')),
        ...(wish.by ? [sceneOf('', 'همین نوشته، درشت روی تصویر', wish.by)] : []),
      ],
    }
  }
  // A photo's caption needn't name what one sees; a film's plan does.
  const pieces = toldIn(asked)
    .text.replace(photoWords, '')
    .replace(shows, '$1$2')
    .replace(/^(?:(?:یه |یک )?(?:ویدیو|ریلز|کلیپ|فیلم)\S* (?:کوتاه )?)?از (?!.*(?:تشکر|قدردانی))/u, '')
    .split(/\n|، /)
  const about = pieces.filter((piece) => !ofSpeaker.test(piece))
  const topic = (about.length > 0 ? about : pieces).join('، ')
  // «مشاور املاک، سه نکته قبل از خرید خونه»
  const lesson = about.length === 2 ? about.find((piece) => asksForAdvice(piece) || teaching.test(piece)) : undefined
  const known = isFilmed.test(asked)
    ? undefined
    : [topic, lesson ?? topic]
        .map((of) => ({ of, steps: stepsFor(adviceTopic(of).replace(inShort, '')) }))
        .find(({ steps }) => steps.length > 0)
  const points = known?.steps ?? pointsAbout(brief).map(withPicture)
  if (points.length > 2 && points.every(({ text }) => wordCount(text) < 22))
    return { ...explained, subject: known?.of ?? topic, kind: 'advice', facts: points }
  const [first = '', ...rest] = about
  if ((isPriced(topic) && !isWork.test(first)) || wordCount(topic) > 18 || isTaught.test(topic)) return
  // «کلاس زبان، ترمی ۹۰۰» is an offer.
  const isShown =
    (!isSaid(topic) &&
      matterOf(topic) !== 'offer' &&
      !/[\d۰-۹]/.test(rest.join(' ')) &&
      !/[\d۰-۹]/.test(rest.join(' ')) &&
      facts.every(({ text }) => matterOf(text) === 'other')) ||
    occasion.test(first) ||
    isWork.test(first) ||
    themes.some(([of]) => of.test(first))
  const seenBefore = isShown ? scenesFor(themes.find(([of]) => of.test(first))?.[1] ?? first) : []
  const isThing = about.length === 1 && isGoods(first) && !isSaid(first) && !isPriced(first)
  const shots = isThing ? (picturesOf(first) ?? ofGoods).map((picture) => sceneOf('', picture, '')) : []
  const scenes = seenBefore.length > 0 ? seenBefore : isWork.test(first) ? work : shots
  const [, thanked] =
    /^(?:(?:ممنون|تشکر) )?از ([^،.]+?)(?: (?:تشکر|قدردانی) می‌کن(?:م|یم))?$/u.exec(
      /ممنون|تشکر|قدردانی/.test(topic) ? topic : '',
    ) ?? []
  if (thanked) return { ...thankful(thanked), subject: topic, kind: 'greeting' }
  if (scenes.length === 0 || asksForAdvice(topic) || teaching.test(topic) || telling.test(topic)) return
  // «عروسی پسرداییم بود، رقص و شام»: what is no sentence is to be seen.
  const seen = rest.map((text) =>
    isSaid(text) ? sceneOf(text, 'رو به دوربین') : sceneOf('', text.replace(/^از /, ''), ''),
  )
  return { ...shown, subject: first, kind: 'moment', facts: [...seen, ...scenes] }
}
