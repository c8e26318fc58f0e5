import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Brief } from './brief.ts'
import { type Fact, isPriced, matterOf } from './facts.ts'
import { scenesFor, stepsFor } from './known-films.ts'
import { ofPhoto, saidOf } from './moments.ts'
import { isOfOwnLife, isTrading } from './occasions.ts'
import { adviceTopic } from './openings.ts'
import { asksForAdvice, type Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'

// Whoever names something that many films explain or show, or announces something in one sentence, wants to know what to
// say and to film.

interface FilmPlan {
  /** The topic as it can be said. */
  subject: string
  /** What one sees first, with the hook. */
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
const announced = { opening: 'رو به دوربین، یا نمایی از محل', bRoll: ['چند ثانیه از همان‌جا، بدون حرف'] }

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

const teaching =
  /(?<!\p{L})(?:طرز تهیه|روتین|تمرین(?:ات|‌های)|حرکات|اشتباه(?:ات|ی)?|نکات|نکته|فرق|تفاوت|مقایسه|بهترین|راه‌های|فواید|مزایای|تأثیر|اهمیت|خطر)(?!\p{L})/u
const telling = /^(?:داستان|ماجرا|ماجرای|قصه|خاطره|خاطرات|تجربهٔ?|چی شد|روزی که)(?!\p{L})/u

/** What is missing where somebody names only what a film should teach or tell. */
export function missingFor(topic: string): string | undefined {
  const all = telling.test(topic)
    ? 'خود ماجرا را هم در دو سه جمله'
    : asksForAdvice(topic) || teaching.test(topic)
      ? 'خود نکته‌ها یا قدم‌ها را هم'
      : undefined
  return all && `${all} بنویسید؛ هر جمله یک صحنه می‌شود.`
}

/** «مغازه‌مون جابه‌جا شده», «۲۰ درصد تخفیف تا جمعه»: whole by itself; «وقتی مشتری تخفیف می‌خواد» is a scene to be acted. */
export const isAnnounced = (text: string): boolean =>
  !missingFor(text) && !/^وقتی /.test(text) && (isSaid(text) || matterOf(text) !== 'other')

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source} (?:از )?`)
/** «ریلز از خونه‌تکونی» and «معرفی ماست» show it, and explain nothing. */
const isFilmed = /^[^،]*(?:ریلز|ویدیو|فیلم|کلیپ)\S* (?:\S+ ){0,2}(?:از|معرفی) /u
const inShort = / (?:تو|توی|در) (?:[\d۰-۹]+|یک|یه|دو|سه) (?:ثانیه|دقیقه)$/u

/** What to film of a topic; `told` is what its user says besides. */
export function filmPlanFor(
  { request: asked, language }: Brief,
  { kind, subject: named }: Request,
  told: readonly Fact[],
): FilmPlan | undefined {
  if (language !== 'fa' || kind === 'sorrow' || kind === 'hiring' || readWords(asked).has(...ownThoughts)) return
  // «قبل و بعد آشپزخونه، ۴۰ میلیون» shows both, whatever it costs.
  const others = told.filter(({ text }) => text !== 'قبل و بعد')
  const facts = kind === 'moment' ? [] : others
  const isChange = /قبل و بعد/.test(named) || others.length < told.length
  if (isChange && !facts.some(({ text }) => /قبل|بعد/.test(text)))
    return { ...change, subject: named, kind: 'moment', facts: [...change.scenes, ...facts] }
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = toldIn(asked).text.replace(photoWords, '').replaceAll('\n', '، ')
  const steps = isFilmed.test(asked) ? [] : stepsFor(adviceTopic(topic).replace(inShort, ''))
  if (steps.length > 0) return { ...explained, subject: topic, kind: 'advice', facts: steps }
  if (isPriced(topic) || wordCount(topic) > 18) return
  // «کلاس زبان، ترمی ۹۰۰» is an offer.
  const isShown = !isSaid(topic) && facts.every(({ text }) => matterOf(text) === 'other')
  const scenes = isShown ? scenesFor(topic) : []
  if (scenes.length > 0 && !missingFor(topic)) return { ...shown, subject: topic, kind: 'moment', facts: scenes }
  // «تبریک قبولی خواهرم» asks for a greeting, and is none.
  if ((told.length > 0 && kind !== 'moment') || /^تبریک /.test(topic) || saidOf(asked)?.isDay) return
  const isOwn = (isOfOwnLife(topic) || /[^ی]م$/.test(topic)) && !isTrading(readWords(topic))
  if (isAnnounced(topic) && !isOwn)
    return { ...announced, subject: topic, kind, facts: [sceneOf('', 'همین نوشته، درشت روی تصویر', topic)] }
}
