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

export const isPersian = (text: string): boolean => /\p{Script=Arabic}/u.test(text)

/** Nobody waits for a video without what it is about. */
export function refusePointless({ undrawn = '', isPointless }: DrawnScene): void {
  if (isPointless)
    refuse(
      'text',
      isPersian(undrawn)
        ? `«${undrawn}» را نمی‌توانیم به تصویر بکشیم؛ اعتباری کم نشد. آن را ساده‌تر بنویسید، یا عکسی اضافه کنید.`
        : `We can’t draw “${undrawn}”; no credits were used. Put it more simply, or add a photo.`,
    )
}

/** The user's own words, with what they left open, in their language. */
export function improvePrompt(text: string): string {
  refusePointless(drawScene(text))
  const scene = readScene(text)
  const inPersian = isPersian(text)
  const missing = additions.filter(({ isNamed, words }) => !words.test(text.toLowerCase()) && !isNamed(scene))
  const parts = [
    text.trim().replace(/[.،,\s]+$/, ''),
    ...missing.map(({ persian, english }) => (inPersian ? persian : english)),
  ]
  return parts.join(inPersian ? '، ' : ', ')
}
