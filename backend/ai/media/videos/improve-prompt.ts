import { refuse } from '#backend/core/answers.ts'
import type { Scene } from './scenes/being.ts'
import { type DrawnScene, drawScene } from './scenes/draw-scene.ts'
import { readScene } from './scenes/read-scene.ts'

interface Addition {
  /** Who names it, or uses one of the words, has decided already. */
  isNamed: (scene: Scene) => boolean
  words: RegExp
  persian: string
  english: string
}

const additions: Addition[] = [
  {
    isNamed: ({ lights, weather, sky }) => lights.length > 0 || !!weather || !!sky,
    words: /نور|روشن|light/,
    persian: 'نور نرم و طبیعی',
    english: 'soft light',
  },
  {
    isNamed: ({ camera }) => camera !== undefined,
    words: /دوربین|نما|پهپاد|هوایی|camera|shot|view/,
    persian: 'دوربین آهسته نزدیک می‌شود',
    english: 'the camera slowly zooms in',
  },
]

/** Nobody waits or pays for a video that would lack what they asked for. */
export function refuseUndrawn({ undrawn }: DrawnScene): void {
  if (!undrawn) return
  const named = undrawn.length > 60 ? 'این توصیف' : `«${undrawn}»`
  refuse(
    'text',
    `${named} را نمی‌توانیم به تصویر بکشیم؛ اعتباری کم نشد. آن را ساده‌تر یا بدون آن بخش بنویسید، یا عکسی اضافه کنید.`,
  )
}

/** The user's own words, with what they left open, in their language. */
export function improvePrompt(text: string): string {
  refuseUndrawn(drawScene(text))
  const scene = readScene(text)
  const isPersian = /\p{Script=Arabic}/u.test(text)
  const missing = additions.filter(({ isNamed, words }) => !words.test(text.toLowerCase()) && !isNamed(scene))
  const parts = [
    text.trim().replace(/[.،,\s]+$/, ''),
    ...missing.map(({ persian, english }) => (isPersian ? persian : english)),
  ]
  return parts.join(isPersian ? '، ' : ', ')
}
