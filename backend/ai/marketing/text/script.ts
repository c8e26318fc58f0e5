import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, openingsFor, requestOf } from './caption.ts'
import type { Fact } from './facts.ts'
import { filmPlanFor } from './film-plans.ts'
import { type Request, topicOf } from './read-request.ts'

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
  sales: 'بیننده برای سفارش پیام بدهد',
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
  close: (thing) => `نمای نزدیک از ${thing} در نور روز`,
  shots: ['روی میز ساده، از روبه‌رو', 'دستی که آن را برمی‌دارد', 'جزئیات از نزدیک'],
  bRoll: ['بسته‌بندی', 'قفسه یا میز کار شما'],
}
const ofAdvice: Pictures = {
  close: () => 'نتیجهٔ آماده از نزدیک',
  shots: ['هر قدم از بالا', 'نتیجه از نزدیک'],
  bRoll: ['وسایل لازم کنار هم'],
}
/** Whatever it is about, somebody can say it. */
const ofAnything: Pictures = {
  close: () => 'رو به دوربین، ساده و بی‌مقدمه',
  shots: ['گوینده از روبه‌رو'],
  bRoll: ['نمایی آرام از همان‌جا'],
}
const picturesOf = ({ kind }: Request) => (kind === 'goods' ? ofGoods : kind === 'advice' ? ofAdvice : ofAnything)

const factPictures: Record<Fact['about'], string> = {
  price: 'نمای نزدیک، قیمت کنارش',
  offer: 'نمای نزدیک، پیشنهاد کنارش',
  delivery: 'بسته‌ای که آماده می‌شود',
  time: 'تقویم یا ساعت از نزدیک',
  place: 'ورودی محل از بیرون',
  phone: 'گوشی در دست',
  other: 'همین ویژگی از نزدیک',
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

/** A scene for the beginning, one for each fact or thing to film, and one for the invitation. */
export function composeScript(brief: Brief, camera: CameraMode): WrittenScript {
  const read = requestOf(brief)
  const plan = filmPlanFor(brief, read)
  const request = plan ? { ...read, subject: plan.subject } : read
  const { subject } = request
  const hook = turn(openingsFor(brief, request), brief.attempt).text
  const cta = turn(invitationsFor(brief, request), brief.attempt)
  const pictures = picturesOf(request)
  const topic = topicOf(request)
  const thing = request.isStatement && topic === subject ? 'محصول' : topic
  const facing = camera === 'voice_over' ? '' : 'رو به دوربین'
  const opening = plan?.opening ?? pictures.close(thing)
  const told = plan
    ? plan.shots.map(({ visual, spoken, written }) =>
        sceneOf(visual, spoken, written, spoken ? (spoken.includes('…') ? blankNote : '') : ownSound),
      )
    : toldScenes(request, facing || opening)
  const caption = composeCaption({ ...brief, length: 'short' })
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
    shots: plan ? [plan.opening, ...plan.shots.map(({ visual }) => visual)] : pictures.shots,
    bRoll: plan?.bRoll ?? pictures.bRoll,
    cta,
    caption: [caption.hook, caption.body, caption.cta].filter(Boolean).join('\n\n'),
  }
}

const toldScenes = ({ kind, facts }: Request, usual: string): Scene[] =>
  facts.map(({ text, about, written = text, picture }) => {
    const fitting = kind === 'advice' ? 'همین قدم، از بالا' : kind === 'goods' ? factPictures[about] : usual
    return sceneOf(picture ?? fitting, text, written)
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
