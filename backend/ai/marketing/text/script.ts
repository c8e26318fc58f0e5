import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { linesOf, offering } from './beside.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, openingsFor, requestOf } from './caption.ts'
import { type Fact, factOf } from './facts.ts'
import { filmPlanFor, formOf, shotOf } from './film-plans.ts'
import { type Request, topicOf } from './read-request.ts'
import { wordCount } from './request-pieces.ts'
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

/** What a phone can film with each thing that is said; nobody but its user knows whether there is more to see. */
const anyPicture = 'همین در تصویر، یا رو به دوربین'
const factPictures: Record<Fact['about'], string> = {
  price: 'نمای نزدیک، قیمت کنارش',
  offer: 'نمای نزدیک، پیشنهاد کنارش',
  delivery: 'بسته‌ای که آماده می‌شود',
  time: 'تقویم یا ساعت از نزدیک',
  place: 'ورودی محل از بیرون',
  phone: 'گوشی در دست',
  other: anyPicture,
}
/** «فلکه رو ببندید», «نصفش کن» */
function isStep(text: string): boolean {
  const last = text.replace(/[.!]$/, '').split(' ').at(-1)!
  return /^(?!ن?می‌)\S+(?:ید|ین)$|^(?:کن|بزن|بذار|بریز)$/u.test(last) && (isVerb(last) || !isEntry(last))
}

const openingOf = (thing: string, { kind, subject }: Request): string => {
  if (isGoodsAlone(thing)) return `نمای نزدیک از ${thing} در نور روز`
  if (kind === 'greeting' || kind === 'sorrow' || kind === 'hiring') return 'رو به دوربین، ساده و بی‌مقدمه'
  return formOf(subject)?.opening ?? (kind === 'advice' ? 'رو به دوربین، از همان لحظهٔ اول' : anyPicture)
}

const shots: Partial<Record<Request['kind'], string[]>> = {
  goods: ['روی میز ساده، از روبه‌رو', 'دستی که آن را برمی‌دارد', 'جزئیات از نزدیک'],
  offer: ['کسی که کار را انجام می‌دهد', 'نتیجه از نزدیک'],
  class: ['کسی که کار را انجام می‌دهد', 'نتیجه از نزدیک'],
}
const bRoll: Partial<Record<Request['kind'], string[]>> = {
  goods: ['بسته‌بندی', 'قفسه یا میز کار شما'],
  offer: ['ابزار کار', 'ورودی محل از بیرون'],
  class: ['ابزار کار', 'ورودی محل از بیرون'],
  advice: ['وسایل لازم کنار هم'],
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

/** Whoever speaks needs a picture for each thing that is said: «اجرا ۵ تا ۲۰ دی، سالن هنر شیراز، بلیت ۱۵۰ تومن». */
function clausesOf(sentence: string): string[] {
  const clauses: string[] = []
  for (const piece of sentence.split(/[،؛]\s+/u)) {
    const isWhole = wordCount(piece) > 2 || /[\d۰-۹]/.test(piece)
    if (isWhole && (clauses.length !== 1 || wordCount(clauses[0]!) > 2)) clauses.push(piece)
    else clauses.push([clauses.pop(), piece].filter(Boolean).join('، '))
  }
  return clauses
}

function inClauses(request: Request): Request {
  if (!request.isTold || request.kind === 'sorrow') return request
  const [subject = '', ...others] = clausesOf(request.subject)
  return {
    ...request,
    subject,
    facts: [...others, ...request.facts.flatMap(({ text }) => clausesOf(text))].map(factOf),
  }
}

/** A scene for the beginning, one for each fact or thing to film, and one for the invitation. */
export function composeScript(brief: Brief, camera: CameraMode): WrittenScript {
  const read = requestOf(brief)
  const plan = filmPlanFor(brief, read)
  const request: Request = plan ? { ...read, subject: plan.subject, kind: plan.kind } : inClauses(read)
  const { subject } = request
  const hook = turn(openingsFor(brief, request), brief.attempt).text
  const cta = turn(invitationsFor(brief, request), brief.attempt)
  const thing = topicOf(request)
    .replace(offering, '')
    .replace(/^(?:فروش|سفارش) /, '')
  const facing = camera === 'voice_over' ? '' : 'رو به دوربین'
  const form = plan ?? formOf(subject)
  const opening = plan?.opening ?? openingOf(thing, request)
  const told = plan
    ? plan.shots.map(({ visual, spoken, written }) =>
        sceneOf(visual, spoken, written, spoken ? (spoken.includes('…') ? blankNote : '') : ownSound),
      )
    : [...shownInUse(brief, request), ...toldScenes(request)]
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
    shots: form ? [form.opening, ...form.shots.map(({ visual }) => visual)] : (shots[request.kind] ?? [opening]),
    bRoll: form?.bRoll ?? bRoll[request.kind] ?? ['نمایی آرام از همان‌جا'],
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

const toldScenes = ({ kind, facts }: Request): Scene[] =>
  facts.map(({ text, about, written, picture }, index) => {
    const fitting = isStep(text) ? 'همین کار در عمل، از نزدیک' : factPictures[about]
    return sceneOf(picture ?? fitting, text, written ?? (kind === 'advice' ? shortened(text, index) : text))
  })

const wordsASecond = 2.2
const shortestScene = 2
/** Nobody looks for half a minute at what is said in ten seconds. */
const longestStretch = 2

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get some of it. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const needed = scenes.map(({ spoken_text }) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond))
  const total = needed.reduce((sum, seconds) => sum + seconds, 0)
  const stretch = Math.min(longestStretch, Math.max(1, duration / total))
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += needed[index]! * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}
