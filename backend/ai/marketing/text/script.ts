import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { linesOf, offering } from './beside.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, openingsFor, requestOf } from './caption.ts'
import type { Fact } from './facts.ts'
import { filmPlanFor, shotOf } from './film-plans.ts'
import { type Request, topicOf } from './read-request.ts'
import { isGoodsAlone } from './things.ts'

export interface Scene {
  visual: string
  spoken_text: string
  on_screen_text: string
  notes: string
}

export interface WrittenScript {
  title: string
  goal: string
  hook: string
  scenes: Scene[]
  shots: string[]
  bRoll: string[]
  cta: string
  caption: string
}

export type CameraMode = 'auto' | 'on_camera' | 'voice_over'

const goals: Record<Brief['objective'], string> = {
  sales: 'بیننده پیام بدهد',
  awareness: 'بیننده شما را بشناسد و دنبال کند',
  engagement: 'بیننده کامنت بگذارد',
  visit: 'بیننده به شما سر بزند',
}

interface Pictures {
  /** Takes the name of the thing. */
  close: (thing: string) => string
  shots: string[]
  bRoll: string[]
}

/** What a phone can film. */
const ofGoods: Pictures = {
  close: (thing) => (isGoodsAlone(thing) ? `نمای نزدیک از ${thing} در نور روز` : 'چیزی که از آن حرف می‌زنید، از نزدیک'),
  shots: ['روی میز ساده، از روبه‌رو', 'دستی که آن را برمی‌دارد', 'جزئیات از نزدیک'],
  bRoll: ['بسته‌بندی', 'قفسه یا میز کار شما'],
}
const ofWork: Pictures = {
  close: () => 'چیزی که از آن حرف می‌زنید، از نزدیک',
  shots: ['کسی که کار را انجام می‌دهد', 'نتیجه از نزدیک'],
  bRoll: ['ابزار کار', 'ورودی محل از بیرون'],
}
const ofAdvice: Pictures = {
  close: (topic) =>
    /^(?:طرز|دستور|آشپزی|پخت|(?:درست|دم) کردن)/.test(topic) ? 'نتیجهٔ آماده از نزدیک' : 'رو به دوربین، از همان لحظهٔ اول',
  shots: ['هر نکته در عمل', 'رو به دوربین'],
  bRoll: ['وسایل لازم کنار هم'],
}
/** Whatever it is about, somebody can say it. */
const ofAnything: Pictures = {
  close: () => 'رو به دوربین، ساده و بی‌مقدمه',
  shots: ['گوینده از روبه‌رو'],
  bRoll: ['نمایی آرام از همان‌جا'],
}
const pictures: Partial<Record<Request['kind'], Pictures>> = {
  goods: ofGoods,
  offer: ofWork,
  class: ofWork,
  advice: ofAdvice,
}
const picturesOf = ({ kind }: Request) => pictures[kind] ?? ofAnything

const factPictures: Record<Fact['about'], string> = {
  price: 'نمای نزدیک، قیمت کنارش',
  offer: 'نمای نزدیک، پیشنهاد کنارش',
  delivery: 'بسته‌ای که آماده می‌شود',
  time: 'تقویم یا ساعت از نزدیک',
  place: 'ورودی محل از بیرون',
  phone: 'گوشی در دست',
  other: 'همین، از نزدیک',
}

const goalOf = ({ objective }: Brief, { kind }: Request) =>
  kind === 'advice' && objective === 'sales'
    ? 'بیننده پست را نگه دارد و برگردد'
    : kind === 'news' || kind === 'sorrow' || kind === 'greeting' || kind === 'moment'
      ? 'بیننده حرف شما را تا آخر بشنود'
      : goals[objective]

const sceneOf = (visual: string, spoken: string, written: string, notes = ''): Scene => ({
  visual,
  // A blank is no end of a sentence, and some scenes are only seen.
  spoken_text: /(?:^|…)$/.test(spoken) ? spoken : asSentence(spoken),
  on_screen_text: written,
  notes,
})

const blankNote = 'جای «…» حرف خودتان را بگویید.'
const ownSound = 'بگذارید صدای همان‌جا شنیده شود.'

/** «ریلز اسباب‌کشی», «از مراحل ساخت گلدون» */
export const forFilm = (brief: Brief): Brief => ({
  ...brief,
  request: brief.request.replace(
    /^(?:(?:(?:یه|یک) )?(?:ریلز|ویدیو|کلیپ) [\d۰-۹]+ ثانیه[ ‌]?ای (?:از|برای|درباره) |ریلز (?!برای|از|با|درباره|که)(?=\S)|از (?=مراحل|پشت))/u,
    '',
  ),
})

/** A scene for the beginning, one for each fact or thing to film, and one for the invitation. */
export function composeScript(asked: Brief, camera: CameraMode): WrittenScript {
  const brief = forFilm(asked)
  const read = requestOf(brief)
  const plan = filmPlanFor(brief, read)
  const request: Request = plan ? { ...read, subject: plan.subject, kind: plan.kind } : read
  const { subject } = request
  const hook = turn(openingsFor(brief, request), brief.attempt).text
  const cta = turn(invitationsFor(brief, request), brief.attempt)
  const { close, ...others } = picturesOf(request)
  const thing = topicOf(request)
    .replace(offering, '')
    .replace(/^(?:فروش|سفارش) /, '')
  const facing = camera === 'voice_over' ? '' : 'رو به دوربین'
  const opening = plan?.opening ?? close(thing)
  const told = plan
    ? plan.shots.map(({ visual, spoken, written }) =>
        sceneOf(visual, spoken, written, spoken ? (spoken.includes('…') ? blankNote : '') : ownSound),
      )
    : [...shownInUse(brief, request), ...toldScenes(request, facing || opening)]
  const caption = plan ? { hook, body: '', cta } : composeCaption({ ...brief, length: 'short' })
  return {
    title: subject || hook,
    goal: goalOf(brief, request),
    hook,
    scenes: [
      sceneOf(camera === 'on_camera' ? 'رو به دوربین، از همان لحظهٔ اول' : opening, hook, subject || hook),
      ...told,
      ...(cta
        ? [sceneOf(facing || opening, cta, cta.replace(/[.]$/, ''), 'دو ثانیه مکث کنید تا نوشته خوانده شود.')]
        : []),
    ],
    shots: plan ? [plan.opening, ...plan.shots.map(({ visual }) => visual)] : others.shots,
    bRoll: plan?.bRoll ?? others.bRoll,
    cta,
    caption: [caption.hook, caption.body, caption.cta].filter(Boolean).join('\n\n'),
  }
}

/** What everybody likes of such a thing. */
function shownInUse(brief: Brief, request: Request): Scene[] {
  const lines = brief.language === 'fa' ? linesOf(request) : []
  if (lines.length === 0) return []
  const visual = request.kind === 'goods' ? 'همان، از زاویه‌ای دیگر' : 'چند لحظه از همان‌جا، بدون عجله'
  const { spoken, written } = shotOf(visual, turn(lines, brief.attempt))
  return [sceneOf(visual, spoken, written)]
}

const ordinals = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم']

/** A few words can be read while somebody speaks, a long sentence can't. */
const shortened = (text: string, index: number): string => {
  const [beginning = ''] = text.split(/[؛:،.]/)
  return countWords(beginning) < 7 ? beginning : `نکتهٔ ${ordinals[index] ?? 'بعدی'}`
}

const toldScenes = ({ kind, facts }: Request, usual: string): Scene[] =>
  facts.map(({ text, about, written, picture }, index) => {
    const fitting = kind === 'advice' ? 'همین نکته در عمل، از نزدیک' : kind in pictures ? factPictures[about] : usual
    return sceneOf(picture ?? fitting, text, written ?? (kind === 'advice' ? shortened(text, index) : text))
  })

const wordsASecond = 2.2
const shortestScene = 2

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get their share. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const needed = scenes.map(({ spoken_text }) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond))
  const total = needed.reduce((sum, seconds) => sum + seconds, 0)
  const stretch = Math.max(1, duration / total)
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += needed[index]! * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}
