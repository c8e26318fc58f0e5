import type { DeckDraft, SlideDraft } from '../slide-content.ts'
import { chanceOfAside } from './aside-chances.ts'
import { isAsOneTalks } from './asides.ts'
import { countIn, deckAsWished } from './deck-wishes.ts'
import { draftOf, pointsOf } from './outline.ts'
import { spread } from './reduced.ts'

// «برای جلسه مدیرا میخوام با نمودار»: what people ask for beside their text is done, or an open slide names it and the deck is free.

type Done = DeckDraft | boolean

/** The deck with it, whether it is so already, or that nobody here can do it. */
const wishes: [words: RegExp, (deck: DeckDraft, asked: string) => Done][] = [
  [/نمودار|چارت/, (deck) => inKind(deck, 'نمودار', ({ chart }) => chart !== undefined)],
  [/جدول/, (deck) => inKind(deck, 'جدول', ({ table }) => table !== undefined)],
  [/مرحله (?:ای|به مرحله)|قدم به قدم/, (deck) => inKind(deck, 'مرحله ای', ({ steps }) => steps !== undefined)],
  [/عکس|تصویر|انیمیشن|ویدیو|آهنگ|موسیقی|لوگو/, (_, asked) => /خود(?:م|مون|مان)/.test(asked)],
  [
    /کمترین متن|متن کم|نوشته\S* (?:کم|زیاد|نداشت)|نوشته نداشت|(?<!گفت.*)خلاصه (?:کن|باش|ش|تر|و ساده)|(?:خلاصه|کوتاه)$|کوتاه (?:کن|باش|ش|تر)|مختصر|جمع و جور|شلوغ نباش|خط بیشتر/,
    ({ slides }) => pointsIn(slides).every((point) => point.length <= mostInBriefPoint),
  ],
  [
    /ساده(?:[ \u200c]?تر)?(?:ش)? (?:باش|بنویس|کن|بگو)|و ساده(?: باشه)?$|به زبان ساده|کودکانه|بچه ها بفهم/,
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

/** Few more or less are the same to whoever says «حدودا ۷ تا صفحه». */
function hasCount({ slides }: DeckDraft, asked: string): boolean {
  const count = countIn(asked)
  const made = slides.length + 1
  return (
    !count || made === count || (made < count + 1 && (made > count - 3 || /حداکثر|بیشتر|بالای|کافی|بس/.test(asked)))
  )
}

/** What may be said to us of a text: of its first and last sentences those that stand on no slide. */
export function withWhatIsAsked(deck: DeckDraft, said: readonly string[]): DeckDraft {
  let made = deck
  const open = said.filter((asked) => {
    const isMet = wishes.every(([words, meet]) => {
      if (!words.test(asked)) return true
      const done = meet(made, asked)
      if (typeof done === 'object') made = done
      return done !== false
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

const lettersOf = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')

/** Sentences around a text that are said to us: they stand on none of its slides. */
export function saidBeside(sentences: readonly string[], { title, subtitle, slides }: DeckDraft): string[] {
  const shown = lettersOf([title, subtitle, ...slides.flatMap((slide) => [slide.title, slide.passage])].join(' '))
  return sentences.filter((one) => !shown.includes(lettersOf(one)) && chanceOfAside(one) > 0.5)
}
