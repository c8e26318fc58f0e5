import { asSentence, inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, turn } from './brief.ts'
import { composeCaption, invitationsFor, requestOf } from './caption.ts'
import { filmed } from './film-notes.ts'
import { filmPlanFor } from './film-plans.ts'
import type { Request } from './read-request.ts'
import { toldIn } from './request-pieces.ts'
import { isOfferedIn, linesFor } from './script-lines.ts'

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

const facing = 'رو به دوربین'

const goalOf = ({ objective }: Brief, { kind }: Request) =>
  kind === 'advice' && objective === 'sales'
    ? 'بیننده پست را نگه دارد و برگردد'
    : kind === 'news' || kind === 'sorrow' || kind === 'greeting' || kind === 'moment'
      ? 'بیننده حرف شما را تا آخر بشنود'
      : goals[objective]

const sceneOf = (visual: string, spoken: string, written: string, notes = ''): Scene => ({
  visual,
  // Some scenes are only seen.
  spoken_text: spoken && asSentence(spoken),
  on_screen_text: written,
  notes,
})

const ownSound = 'بگذارید صدای همان‌جا شنیده شود.'

/** What a film is about and says, and what is to be filmed where its user has named nothing but a topic. */
export function filmOf(asked: Brief) {
  const { brief } = filmed(asked)
  const read = requestOf(brief)
  const plan = filmPlanFor(brief, read)
  const { subject = read.subject.replace(/\.$/, ''), kind = read.kind } = plan ?? {}
  // What is known of a lesson is its plan, or too little for a film.
  const told =
    read.kind === 'advice' ? read.facts.filter(({ text }) => toldIn(brief.request).text.includes(text)) : read.facts
  return { plan, request: { ...read, subject, kind, facts: plan ? [...plan.facts] : told } }
}

const asks = /^(?:چ(?:طور|را|ی|ه|گونه|جوری|طوری|قدر)|کی|کدوم|کدام)(?!\p{L})|(?:چیکار|چکار|چه کار) کن/u

const isCompared =
  /^(?:\S+ (?:تا )?(?:نکته|راه|روش)|فرق|تفاوت|مقایسه|تشخیص|انتخاب|خرید|علائم|نشانه|فواید|مزایا|مضرات|ضرر|خطر|عوارض|اشتباه|مراقبت|نگهداری|بعد|قبل|پیش)/u

/** As one begins to speak: «تا کردن تیشرت، قدم به قدم». */
function hookOf({ subject, kind }: Request): string {
  if (kind !== 'advice' || /[؟?]$/.test(subject)) return subject
  return asks.test(subject) ? `${subject}؟` : `${subject}${isCompared.test(subject) ? '' : '، قدم به قدم'}`
}

/** A scene for the beginning, one for each thing that is said or shown, and one for the invitation. */
function scenesOf(brief: Brief, camera: CameraMode): Scene[] {
  const { plan, request } = filmOf(brief)
  const speaker = camera === 'voice_over' ? 'همان‌جا، نمای کلی' : facing
  if (plan)
    return [
      sceneOf(
        camera === 'on_camera' ? speaker : plan.opening,
        plan.hook ?? hookOf(request),
        plan.hook ? '' : request.subject,
      ),
      ...plan.facts.map(({ text, written, picture }) =>
        sceneOf(picture ?? speaker, text, written ?? text.replace(/\.$/, ''), text || written ? '' : ownSound),
      ),
    ]
  const say = (text: string) => (brief.tone === 'formal' ? inTone(text, 'formal') : text)
  return linesFor(brief, request).map(({ spoken, written, picture }, index) =>
    sceneOf(
      index === 0 && camera === 'on_camera' ? speaker : (picture ?? speaker),
      say(spoken),
      written,
      spoken ? '' : ownSound,
    ),
  )
}

export function composeScript(asked: Brief, camera: CameraMode): WrittenScript {
  const { brief, notes } = filmed(asked)
  const { plan, request } = filmOf(brief)
  const { subject, facts, kind } = request
  const cta =
    kind === 'news' && brief.objective === 'sales' && !brief.call && !brief.customCall && !isOfferedIn(request)
      ? ''
      : turn(invitationsFor(brief, request), brief.attempt)
  const [first, ...others] = scenesOf(brief, camera)
  const told = first ? [{ ...first, notes: [first.notes, notes.join('، ')].filter(Boolean).join(' ') }, ...others] : []
  const scenes = [
    ...told,
    ...(cta ? [sceneOf(facing, cta, cta.replace(/\.$/, ''), 'دو ثانیه مکث کنید تا نوشته خوانده شود.')] : []),
  ]
  const lines =
    plan?.kind === 'advice'
      ? facts.map(({ text }, index) => `${(index + 1).toLocaleString('fa')}. ${text}`).join('\n')
      : ''
  const caption = plan ? { hook: subject, body: lines } : composeCaption({ ...brief, length: 'short' })
  return {
    title: subject,
    goal: goalOf(brief, request),
    hook: (told[0]?.spoken_text ?? subject).replace(/\.$/, ''),
    scenes,
    shots: [...new Set(scenes.map(({ visual }) => visual))],
    bRoll: plan?.bRoll ?? ['چند ثانیه از همان‌جا، بدون حرف'],
    cta,
    caption: [caption.hook, caption.body, cta].filter(Boolean).join('\n\n'),
  }
}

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
