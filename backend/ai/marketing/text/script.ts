import { asSentence, inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, turn } from './brief.ts'
import { invitationsFor } from './caption.ts'
import { type Film, filmOf, wordBudget, wordsASecond } from './film.ts'
import type { Request } from './read-request.ts'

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

const goalOf = ({ objective }: Brief, { kind }: Request) =>
  kind === 'advice' && objective === 'sales'
    ? 'بیننده پست را نگه دارد و برگردد'
    : kind === 'news' || kind === 'sorrow' || kind === 'greeting' || kind === 'moment'
      ? 'بیننده حرف شما را تا آخر بشنود'
      : goals[objective]

const silent = /بدون (?:حرف|صدا|کلام)|حرف نزن|فقط (?:با )?(?:صدا|آهنگ|موزیک|موسیقی|نوشته)/u

/** A scene for each thing that is said, and one for the invitation; what is only seen fills the time that is left. */
function scenesOf(film: Film, brief: Brief, camera: CameraMode, cta: string, duration: number): Scene[] {
  const facing = camera === 'voice_over' ? 'همان‌جا، نمای کلی' : 'رو به دوربین'
  const isSilent = film.notes.some((note) => silent.test(note))
  const say = (text: string) =>
    isSilent || !text ? '' : asSentence(brief.tone === 'formal' ? inTone(text, 'formal') : text)
  const scenes = film.lines.map(
    ({ spoken, written, picture = facing }, index): Scene => ({
      visual: index === 0 && camera === 'on_camera' ? facing : picture,
      spoken_text: say(spoken),
      on_screen_text: written.replace(/\.$/, ''),
      notes: index === 0 ? film.notes.join('، ') : '',
    }),
  )
  const invitation = { visual: facing, spoken_text: say(cta), on_screen_text: cta.replace(/\.$/, ''), notes: '' }
  const all = cta ? [...scenes, invitation] : scenes
  const seen = film.shots.filter((shot) => !scenes.some(({ visual }) => visual === shot))
  const isShort = secondsFor(all) * 1.5 < duration
  const others = (isShort || scenes.length < 3 ? seen : []).map(
    (visual): Scene => ({ visual, spoken_text: '', on_screen_text: '', notes: 'بگذارید صدای همان‌جا شنیده شود.' }),
  )
  return [...scenes, ...others, ...all.slice(scenes.length)]
}

export function composeScript(brief: Brief, camera: CameraMode, duration = 30): WrittenScript {
  const film = filmOf(brief, duration)
  const { request, lines } = film
  // Whoever wants people to write, or has said how to get it, needs no other invitation.
  const isInvited = lines.some(({ spoken }) =>
    /دایرکت|کامنت|تماس|پیامک|سایت|لینک|واتس|تلگرام|حضوری|زنگ بز|سر بزن|(?:ثبت‌نام|سفارش|خرید|رزرو) (?:با|از طریق|تو|در) /.test(
      spoken,
    ),
  )
  const invitation = isInvited && !brief.customCall ? '' : turn(invitationsFor(brief, request), brief.attempt)
  const words = [...lines.map(({ spoken }) => spoken), invitation].reduce((sum, text) => sum + countWords(text), 0)
  const cta = words > wordBudget(duration) && !brief.customCall ? '' : invitation
  const scenes = scenesOf(film, brief, camera, cta, duration)
  const [first = '', ...others] = lines.flatMap(({ spoken, written }) => (spoken ? written : []))
  return {
    title: request.subject || first,
    goal: goalOf(brief, request),
    hook: first,
    scenes,
    shots: [...new Set(scenes.map(({ visual }) => visual))],
    bRoll: film.shots.length > 0 ? [...film.shots] : ['چند ثانیه از همان‌جا، بدون حرف'],
    cta,
    caption: [first, others.join('\n'), cta].filter(Boolean).join('\n\n'),
  }
}

const shortestScene = 2

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

const neededFor = ({ spoken_text }: Scene) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond)
export const secondsFor = (scenes: readonly Scene[]): number =>
  Math.ceil(scenes.reduce((sum, scene) => sum + neededFor(scene), 0))

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get some of it. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const total = scenes.reduce((sum, scene) => sum + neededFor(scene), 0)
  const stretch = Math.max(1, duration / total)
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += neededFor(scenes[index]!) * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}
