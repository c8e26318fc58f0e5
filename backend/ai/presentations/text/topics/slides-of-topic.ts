import { persianDigits } from '#backend/core/digits.ts'
import type { DeckDraft, SlideDraft } from '../../slide-content.ts'
import { withWhatIsAsked } from '../asked-besides.ts'
import { countIn, fewestWished, focusIn } from '../deck-wishes.ts'
import { draftOf } from '../outline.ts'
import { languageOf } from '../passages.ts'
import { spread } from '../reduced.ts'
import { slidesOfText } from '../slides-of-text.ts'
import { askedTopic } from './asked-topic.ts'
import {
  type Audience,
  audienceParts,
  comparisonFrame,
  englishFrame,
  type FramePart,
  framePart,
  frames,
  type PresentationType,
} from './frames.ts'
import { isToldIn, knownOfBoth, knownText } from './known-texts.ts'
import { type KnownWithin, knownWithin } from './known-within.ts'
import { blanks, frameOfTopic } from './topic-frames.ts'

interface TopicOptions {
  most: number
  type?: PresentationType
  audience?: Audience
  focus?: string
}

const mostInSimplePoint = 70

/** What a request wishes besides and we can't do: an open slide names it. */
const leftOpen: [wish: RegExp, part: FramePart, isMet?: (deck: DeckDraft) => boolean][] = [
  [
    /خیلی (?:خیلی )?(?:ساده|راحت)|(?:بدون|بی) (?:کلمه|اصطلاح|واژه|لغت|حرف)\S* (?:\S+ )?(?:سخت|قلمبه|تخصصی|علمی|پزشکی)|بی ?سواد|سواد\S* (?:کم|ندار)|کودکانه|بچ(?:گ|ه ?گ)(?:و|ا)نه/,
    blanks(
      'به زبان شنونده‌های شما',
      'سخت‌ترین کلمه به زبان خودشان، یک مثال از زندگی آن‌ها',
      'این ارائه برای همه نوشته شده است؛ جمله‌هایش را برای شنونده‌های خود ساده‌تر کنید.',
    ),
  ],
  [
    /(?:درس|واحد|کلاس) (?:روان ?پزشکی|روان ?شناسی بالینی|پاتولوژی|فارماکولوژی|داخلی|جراحی|اطفال|زنان|قلب|اعصاب|فیزیولوژی|آناتومی|بیوشیمی|میکروب ?شناسی|ایمونولوژی)|کارشناسی ارشد|(?:^| )ارشد|دکتری|دکترا|دانشجو(?:ی|یان|های) (?:پزشکی|پرستاری|مامایی|داروسازی|دندان)|رزیدنت|اینترن/,
    blanks(
      'در سطح دانشگاه',
      'تعریف و معیارها از کتاب درسی، آخرین پژوهش',
      'این ارائه برای عموم نوشته شده است؛ آنچه درستان می‌خواهد را از کتابش بیفزایید.',
    ),
  ],
  [
    /ساده(?:[ ‌]?تر)? (?:و \S+ )?(?:باش|بنویس|بگو|توضیح)|سخت نباش/,
    blanks('به زبان ساده', 'در یک جملهٔ ساده، یک مثال از زندگی', 'ساده‌تر از این را خودتان بگویید.'),
    ({ slides }) => slides.every(({ bullets }) => bullets?.every((point) => point.length <= mostInSimplePoint)),
  ],
  [
    /(?<!\p{L})(?:منبع|منابع|رفرنس)(?!\p{L})/u,
    blanks('منابع', 'منبع اول، منبع دوم', 'کتاب‌ها و سایت‌هایی که خوانده‌اید را خودتان بنویسید.'),
  ],
  [
    /نتیجه[ ‌]?گیری|جمع[ ‌]?بندی/,
    blanks('نتیجه‌گیری', 'مهم‌ترین نکته، پیشنهاد شما', 'نتیجه را با حرف خودتان بنویسید.'),
    ({ slides }) => /نتیجه|جمع/.test(slides.at(-1)?.title ?? ''),
  ],
  [
    /س[ؤو]ال|پرسش|مسابقه|کوییز/,
    blanks('پرسش‌ها', 'پرسش اول، پرسش دوم', 'پرسش‌ها را خودتان بنویسید.'),
    ({ slides }) => slides.some(({ title }) => /پرسش|س[ؤو]ال|تمرین/.test(title)),
  ],
  [/(?:^|\s)(?:عکس|تصویر)/, blanks('عکس‌ها', 'عکس اول، عکس دوم', 'عکس را خودتان در فایل پاورپوینت بگذارید.')],
]

/** «تغذیه ورزشکاران درست کن» */
const ordered = /(?: رو| را)? (?:درست کن|بساز|آماده کن|تهیه کن|می ?خوام|لطفا)(?:ید|ین)?$/

/** «یک پاورپوینت ۸ اسلایدی درباره …»: a deck about the topic, and what else is asked for. */
export function slidesOfTopic(request: string, options: TopicOptions): DeckDraft {
  const topic = withWhomItIsFor(askedTopic(request), request)
    .replace(ordered, '')
    // «معرفی کشور ژاپن، جغرافی نداریم»
    .replace(/^([^،]{4,})، [^،]*(?:نداریم|داریم|دارم|ندارم|هستم|هستیم|میخوام|بلد نیستم|نمی ?دونم)$/, '$1')
    // «محصولات آرایشیمونو به نماینده‌ها معرفی کنم»
    .replace(/^(.+?)(?:مون|م)?(?:و| رو| را) (?:به .+ )?معرفی کن(?:م|یم)(?: .*)?$/, 'معرفی $1')
    .replace(/[\s–-]+$/, '')
  const besides = request.replace(topic, ' ')
  const most = countIn(besides) ?? options.most
  const isFrameWanted = options.type !== undefined && options.type !== 'general'
  const from = request.slice(request.indexOf(topic))
  // «آبیاری بارانی», where «و قطره‌ای» follows
  const isAll = knownText(topic) && !from.startsWith(`${topic} و `)
  const within = isFrameWanted || isAll ? undefined : knownWithin(from)
  const deck = within ? deckOf(within, { ...options, most }) : deckAbout(topic, { ...options, most })
  const asked = request.includes(deck.title) ? request.replace(deck.title, ' ') : besides
  const open = leftOpen.flatMap(([wish, part, isMet]) => (wish.test(asked) && !isMet?.(deck) ? [part] : []))
  const wanted = fewestWished(besides)
  const told = deck.isDraft ? deck.slides : spread(deck.slides, wanted - open.length)
  const made = told.length + 1 + open.length
  const missing = Math.min(wanted - made, mostMissing)
  if (missing > 1) {
    const labels = Array.from({ length: missing }, (_, index) => `اسلاید ${persianDigits(made + index + 1)}`)
    open.push(blanks('اسلایدهای دیگر', labels.join('، '), 'بیشتر از این را خودتان بنویسید.'))
  }
  const slides = [...told, ...open.map((part) => draftOf(part, part.notes))]
  if (open.length > 0 || deck.isDraft) return { ...deck, slides, isDraft: true }
  // «چرا خواب مهمه»
  const title = request.includes(`${deck.title}ه`) && /^چرا /.test(deck.title) ? `${deck.title} است؟` : deck.title
  return withWhatIsAsked({ ...deck, title, slides }, [besides.replace(slideCount, ' ')])
}

/** «ورزش برای سالمندان» isn't what holds for all. */
function withWhomItIsFor(topic: string, request: string): string {
  if (!/ورزش|تغذیه|رژیم|غذا|دارو|صبحانه|مکمل/.test(topic)) return topic
  const behind = request.slice(request.indexOf(topic) + topic.length)
  const [whom = ''] =
    /^ (?:برای|واسه) (?:سالمند|نوزاد|کودک|بچه|بیمار|دیابت|زنان? بار|مادر)\S*(?: ها\S*)?/.exec(behind) ?? []
  return topic + whom
}

const mostMissing = 6
const slideCount = /(?:[\d۰-۹]+|\S+) ?(?:تا )?(?:صفحه|اسلاید)\S*(?: (?:باش[هد]|بش[هو]\S*|کافیه|بسه))?/gu

/** A deck about something of which there is no text: what is known of it, else a frame for the user's own knowledge. */
function deckAbout(title: string, { most, type = 'general', audience = 'general', focus }: TopicOptions): DeckDraft {
  // «بارندگی: مهر ۸ میلی‌متر، آبان ۲۲ میلی‌متر، …» says it all already.
  if (partsIn(title).length > 2 && partsIn(title).every((part) => /[\d۰-۹]/.test(part)))
    return slidesOfText(title, { most })
  const { subject, subtitle = '', parts } = frameOf(title, type)
  const more = parts !== englishFrame && audienceParts[audience]
  const closing = parts.at(-1)?.layout === 'closing' ? parts.slice(-1) : []
  const all = [...parts.slice(0, parts.length - closing.length), ...(more ? [more] : []), ...closing]
  const frame = all.slice(0, Math.max(most - 1, 1)).map((part) => draftOf(part, part.notes))
  const wanted = focus && focusIn(focus)
  const focused = wanted ? `${title} و ${wanted}` : ''
  // «دیابت», and beside it «روی تغذیه تمرکز کن»
  if (focused && knownText(title) && knownText(focused) && bodyOf(focused) !== bodyOf(title))
    return deckAbout(focused, { most })
  const text = knownText(title)
  const inPart = text || type !== 'general' ? undefined : knownInPart(title)
  if (inPart) return deckOf(inPart, { most, focus })
  const both = text || type !== 'general' ? undefined : knownOfBoth(title)
  if (both) return { ...slidesOfText(both, { most }), title }
  if (!text) return { title: subject, subtitle, language: languageOf(title), slides: frame, isDraft: true }
  const deck = slidesOfText(text, { most, focus })
  if (wanted && !isToldIn(text, wanted, false)) {
    const open = openPart(wanted)
    return { ...deck, title, slides: [...deck.slides.map(withDoubt), draftOf(open, open.notes)], isDraft: true }
  }
  // «گرمایش زمین» stays so called, though its text says «گرم شدن زمین».
  return { ...deck, title, slides: deck.slides.map(withDoubt), isDraft: deck.slides.length < fewest }
}

/** What is known, and an open slide for what else was asked. */
function deckOf({ name, text, besides }: KnownWithin, { most, focus }: TopicOptions): DeckDraft {
  const deck = slidesOfText(text, { most: besides ? most - 1 : most, focus })
  const slides = deck.slides.map(withDoubt)
  if (!besides) return { ...deck, title: name, slides, isDraft: slides.length < fewest }
  const open = openPart(besides)
  return { ...deck, title: name, slides: [...slides, draftOf(open, open.notes)], isDraft: true }
}

/** Where another thing is meant, or what holds for all may do harm. */
const another =
  /بارد|نوزاد|کودک|بچه|بیمار|دیابت|سالمند|شیرده|زایمان|جراحی|حیوان|سگ|گربه|(?:در|بر) (?:ریاضی|فیزیک|شیمی|هنر|ادبیات|شعر|قرآن|اسلام|سینما)/

/** «تاریخچهٔ روز کارگر»: what is known of the day, and what is left for the user to say. */
function knownInPart(topic: string): KnownWithin | undefined {
  // «آموزش مسواک زدن به بچه‌ها»
  const [, taught = ''] = /^آموزش (\S*[دت]ن \S+|\S.* \S+[دت]ن) به (?:بچه|کودک|دانش)/.exec(topic) ?? []
  const lesson = taught && knownText(taught)
  if (lesson) return { name: topic, text: lesson, besides: '' }
  // «نفت ایران»
  const ofIran = topic.endsWith(' ایران') ? knownText(topic.slice(0, -' ایران'.length)) : undefined
  if (ofIran && /^#.* در ایران$/m.test(ofIran)) return { name: topic, text: ofIran, besides: '' }
  // Of «فرهنگ ژاپن» a text about all of it tells little.
  const [, besides = '', name = ''] = aspect.exec(topic) ?? []
  const text = another.test(name) ? undefined : knownText(name)
  return text ? { name, text, besides } : undefined
}

/** What may be asked of anything; the rest of the topic is the thing itself. */
const aspect =
  /^((?:کمبود|تربیت|سفر|معماری|زندگی|قوانین|مصرف|خرید|پرورش|تاریخچه|انواع|ایمنی|چالش|مشکل|مشکلات|شخصیت|اهمیت|نقش|تأثیر|تاثیر|علت|علل|پیامد|عوارض|فواید|فایده|خواص|مزایا|معایب|راه|راهکار|روش|اصول|آموزش|کاربرد|ویژگی|وظایف|درمان|پیشگیری|نشانه|مراحل|آداب|فرهنگ|آینده|وضعیت)[ٔه]?(?:[ \u200c]?های?)?)(?: (?:در|از|با|به|بر|برای))? (.{3,})$/

const openPart = (name: string) => blanks(name.replace(/^و /, ''), 'نکتهٔ اول، نکتهٔ دوم', 'این بخش را خودتان بنویسید.')
const bodyOf = (topic: string) => knownText(topic)?.replace(/^.*/, '')

/** Less is only a beginning. */
const fewest = 3

/** Nobody but the user can tell whether numbers hold that aren't theirs. */
const withDoubt = (slide: SlideDraft): SlideDraft =>
  /[\d۰-۹]/.test(slide.passage) ? { ...slide, flags: [...(slide.flags ?? []), 'unverified_numbers'] } : slide

const typeWords: [PresentationType, RegExp][] = [
  ['report', /^(?:ارا[ئی]ه )?(?:گزارش|عملکرد (?:واحد|بخش|شرکت|تیم|سه|شش|نه|سال|ماه|من|ما|مالی|اداره|فروش))/],
  [
    'how_to',
    /^(?:آموزش|طرز|روش|نحوهٔ?) (?:نصب|ساخت|دوخت|بافت|پخت|تهیهٔ?|درست|کار با|استفاده|تعمیر|تعویض|شستن|کاشت|رنگ|راه[ ‌]?اندازی|بستن|باز)(?!\p{L})/u,
  ],
  ['pitch', /^معرفی (?:طرح|استارتاپ)|جذب سرمایه|^.*(?:برای|به) سرمایه[ ‌]?گذار/],
  ['plan', /^(?:برنامهٔ?(?![ ‌]?(?:ریزی|نویس| کودک| هسته| فضایی| تلویزیون| غذایی))|نقشهٔ راه)/],
  ['research', /^(?:دفاع (?:از )?)?(?:پایان[ ‌]?نامه|پژوهش|رساله|پروپوزال)/],
]

/** The parts that the topic names, or what its words or the chosen type lead to. */
function frameOf(topic: string, type: PresentationType): { subject: string; subtitle?: string; parts: FramePart[] } {
  // «DNA» is Persian too.
  if (languageOf(topic) === 'en' && / /.test(topic)) return { subject: topic, parts: englishFrame }
  const [, subject = topic, list = ''] = /^([^:：]{2,60})[:：]\s*(.+)$/.exec(topic) ?? []
  const named = partsIn(list)
  if (named.length > 1) return { subject, subtitle: list, parts: named.map(framePart) }

  const [, one, other] =
    /^(?:مقایسهٔ?ی?|تفاوت‌?(?:های)?|فرق)\s+(.+?)\s+(?:و|با)\s+(.+?)$/.exec(topic) ??
    /^(.{2,30}?)\s+یا\s+(.{2,30}?)؟?$/.exec(topic) ??
    []
  // «خوبه یا بد؟» asks about one thing.
  const isJudged =
    /(?:^|\s)(?:خوب(?:ه)?|بد(?:ه)?|مفید|مضر|آره|بله|نه|خیر|نیست|درست|غلط|لازم|واقعیت|افسانه)(?:$|\s(?:است|هست)?)/.test(
      other ?? '',
    )
  // «وکیل پایه یک و دو», «تفاوت نسل‌ها و اثر آن»
  const isNone = /^(?:یک|دو|سه|چهار|پنج|[\d۰-۹]+)$|^(?:اثر|تأثیر|تاثیر|علت|نقش|راه|پیامد)/.test(other ?? '')
  // «چای بهتر است یا قهوه»
  const first = one?.replace(/ (?:بهتر|خوب|سالم|مفید)(?:[ ‌]?تر)?(?:ه| است)$/, '')
  if (first && other && !isJudged && !isNone)
    return { subject: topic, parts: comparisonFrame(first, other.replace(/ برای .+$/, '')) }
  const own = type === 'general' ? frameOfTopic(topic) : undefined
  if (own) return { subject: topic, parts: own }
  const meant = type === 'general' ? typeWords.find(([, words]) => words.test(topic))?.[0] : undefined
  return { subject: topic, parts: frames[meant ?? type] }
}

function partsIn(list: string): string[] {
  const parts = list.split(/\s*[،,؛]\s*/).filter(Boolean)
  const [last = ''] = parts.slice(-1)
  const [one, other, more] = last.split(/\s+و\s+/)
  const isTwo = one && other && !more && parts.length > 1 && one.split(' ').length <= 2 && other.split(' ').length <= 3
  return isTwo ? [...parts.slice(0, -1), one, other] : parts
}
