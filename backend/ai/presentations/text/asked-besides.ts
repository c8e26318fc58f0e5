import type { DeckDraft, SlideDraft } from '../slide-content.ts'
import { isAsOneTalks } from './asides.ts'
import { countIn, deckAsWished } from './deck-wishes.ts'
import { draftOf, pointsOf } from './outline.ts'
import { spread } from './reduced.ts'

// «برای جلسه مدیرا میخوام با نمودار»: what people ask for beside their text is done, or an open slide names it and the deck is free.

type Done = DeckDraft | boolean

/** The deck with it, whether it is so already, or that nobody here can do it. */
const wishes: [words: RegExp, (deck: DeckDraft, asked: string) => Done][] = [
  [/نمودار|چارت/, (deck) => inKind(deck, 'نمودار', ({ chart }) => chart !== undefined)],
  [/جدول/, (deck) => inKind(deck, 'جدول', ({ table }) => table !== undefined && table.headers[0] !== 'ردیف')],
  [/مرحله (?:ای|به مرحله)|قدم به قدم/, (deck) => inKind(deck, 'مرحله ای', ({ steps }) => steps !== undefined)],
  [
    /عکس|تصویر|انیمیشن|ویدیو|آهنگ|موسیقی|لوگو/,
    (_, asked) => /خود(?:م|مون|مان)|(?:می ?ذار|می ?گذار|می ?زن)(?:م|یم)/.test(asked),
  ],
  [
    /کمترین متن|متن کم|نوشته\S* (?:کم|زیاد|نداشت)|نوشته نداشت|(?<!گفت.*)خلاصه (?:کن|باش|ش|تر|و ساده)|(?:خلاصه|کوتاه)$|کوتاه (?:کن|باش|ش|تر)|مختصر|جمع و جور|شلوغ نباش|خط بیشتر/,
    ({ slides }) => pointsIn(slides).every((point) => point.length <= mostInBriefPoint),
  ],
  [
    /ساده(?:[ \u200c]?تر)?(?:ش)? (?:باش|بنویس|کن|بگو)|و ساده(?: باشه)?$|به زبان ساده|کودکانه|بفهم/,
    ({ slides }) => pointsIn(slides).every((point) => point.length <= mostInSimplePoint),
  ],
  [/رسمی|محترمانه|لحن علمی/, ({ slides }) => !isAsOneTalks(pointsIn(slides).join('\n'))],
  [/انگلیسی|فارسی (?:باش|کن|بنویس)|فارسیش|ترجمه (?!کرد|شده)|ترجمه(?:ش|$)|دو زبانه|غلط\S* .*درست/, () => false],
  [
    /حساب کن|محاسبه کن|(?:اضافه|کامل|پر)(?:ش|شون)? کن|خودت .*(?:بنویس|بذار|بزن|اضافه)|(?:سوال|سؤال|مقدمه|نتیجه ?گیری|مثال|شعر|آیه|حدیث|منبع|منابع|پرسش|داستان|طنز|یادداشت سخنران)\S* (?:\S+ ){0,3}(?:باش|بذار|بنویس|بیار|بزن|داشته|میخوام|شروع|از بچه)|سوال از بچه|بنویس چی بگم/,
    () => false,
  ],
  [
    /(?:فقط|قسمت\S*|بخش\S*) .*(?:مهم|نیار|حذف|تاکید|تأکید|پررنگ|بیشتر)|(?:نیار|ننویس)$|اسم\S* .*(?:بنویس|نباشه|نیار)|^(?:اسمم|اسم من) |(?:^| )(?:رنگ|فونت|تم)(?:ش|ش رو|ی)? (?:\S+ ){0,3}(?:باشه|آبی|سبز|قرمز|نازنین)|سوال و جواب/,
    () => false,
  ],
]
const mostInBriefPoint = 90
const mostInSimplePoint = 70

const pointsIn = (slides: readonly SlideDraft[]): string[] => slides.flatMap(pointsOf)

function inKind(deck: DeckDraft, kind: string, isSo: (slide: SlideDraft) => boolean): Done {
  if (deck.slides.some(isSo)) return true
  const made = deckAsWished(deck, kind)
  return typeof made === 'object' && made.slides.some(isSo) ? made : false
}

/** Fewer are as good for whoever says «حداکثر ۷ تا», one more or less for «حدودا ۷ تا». */
function hasCount({ slides }: DeckDraft, asked: string): boolean {
  const count = countIn(asked)
  const made = slides.length + 1
  return (
    !count ||
    made === count ||
    (made < count && atMost.test(asked)) ||
    (about.test(asked) && Math.abs(made - count) < 2)
  )
}
const atMost = /حداکثر|بیشتر|بالای|کافی|بس|نهایت|زیر|تا شه/
const about = /حدود|تقریب|یکی دو/

/** «قشنگ اسلایدش کن»: that is what is done anyway. */
const done =
  /(?:اسلاید|پاور ?پوینت|پاور|ارا[ئی]ه|پرزنت|تبدیل|آماده|درست|مرتب|تمیز|قشنگ|خوشگل|شیک|خوب|جذاب|حرفه ?ای|زیبا|ساختار|حاضر|تموم)\S*(?: (?:و )?(?:تمیز|قشنگ|خوشگل|شیک|مرتب|آموزشی|ساده|خوب|آماده|درست))* (?:ب?کن\S*|باش[هد]|ب?ش(?:ه|ود)|بساز\S*|بده|بدید|در ?بیا\S*|در ?آر\S*)/gu
/** Whatever else is asked for in such words, we can't do it unless `wishes` has it. */
const asks =
  /(?<!\p{L})(?:ن?باش[هدن]|ن?ش(?:ه|ود)|بش(?:ه|ود)|ب?گ?[ذز]ار(?:ید|ین)?|ن[ذز]ار(?:ید|ین)?|بزن(?:ید|ین)?|بیا(?:د|ر|رید|رین)|نیا(?:د|ر|رید|رین)|ب?ن?نویس(?:ید|ین)?|ب?کن(?:ید|ین)?|بساز(?:ید|ین)?|نگه ?دار\S*|بمون[هن]|حذف|بردار(?:ید|ین)?|داشته|مهم ?ترین|مهم ?ها\S*|مهماش\S*|چکیده|نیفت[هد]|رنگ\S*|فونت\S*|درشت|بزرگ|کم متن|متن کم|عکس\S*|لحن\S*)(?!\p{L})/u
const parts =
  /[،,.؛!؟\n]|\s(?=با (?:فونت|رنگ|عکس|نمودار|جدول|جمله|متن) )|\s(?:و|ولی|فقط)\s(?=.*(?:باش|بش|کن|[ذز]ار|داشته))/u

/** What may be said to us of a text: all its sentences that stand on no slide. */
export function withWhatIsAsked(deck: DeckDraft, said: readonly string[]): DeckDraft {
  let made = deck
  const open = said.filter((asked) => {
    const isMet = asked.split(parts).every((part = '') => {
      const known = wishes.filter(([words]) => words.test(part))
      if (known.length === 0) return countIn(part) !== undefined || !asks.test(part.replace(done, ' '))
      return known.every(([, meet]) => {
        const way = meet(made, part)
        if (typeof way === 'object') made = way
        return way !== false
      })
    })
    if (!hasCount(made, asked)) made = { ...made, slides: spread(made.slides, countIn(asked) ?? 0) }
    return !isMet || !hasCount(made, asked)
  })
  return open.length > 0 ? withOpenPlaces(made, open, 'این را خودتان انجام دهید و بعد این اسلاید را پاک کنید.') : made
}

const openTitle = 'پیش از ارائه روشن کنید'

/** A free draft, with a slide that names in the user's own words what is left to them. */
export function withOpenPlaces(deck: DeckDraft, places: readonly string[], notes: string): DeckDraft {
  const last = deck.slides.at(-1)
  const [told, slides] = last?.title === openTitle ? [last, deck.slides.slice(0, -1)] : [undefined, deck.slides]
  const points = [...(told?.bullets ?? []), ...places.map((place) => `«${place}»: ……`)]
  const passage = [told?.passage, notes].filter(Boolean).join('\n')
  return {
    ...deck,
    isDraft: true,
    slides: [...slides, draftOf({ layout: 'bullets', title: openTitle, points }, passage)],
  }
}

/** Numbers before lines may have gone. */
const lettersOf = (text: string) => text.replace(/^[\d۰-۹]{1,2}[.)–-]+\s*/, '').replace(/[^\p{L}\p{N}]|ـ/gu, '')

/** Sentences that stand on no slide: they are said to us. */
export function saidBeside(sentences: readonly string[], { title, subtitle, slides }: DeckDraft): string[] {
  const shown = lettersOf([title, subtitle, ...slides.flatMap((slide) => [slide.title, slide.passage])].join(' '))
  return sentences
    .filter((one) => !shown.includes(lettersOf(one)))
    .map((one) => (one.startsWith(title) ? one.slice(title.length).replace(/^[\s،,(–—-]+|\)$/g, '') : one))
}
