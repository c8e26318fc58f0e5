import { type Light, lights } from './scene-words.ts'
import type { Meaning } from './vocabulary.ts'

export const lightsOf = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) => (meaning.kind === 'light' ? [meaning.light] : []))

/** Nobody sees fireworks by day. */
const lightFor: Partial<Record<string, keyof typeof lights>> = {
  fireworks: 'night',
  comet: 'night',
  'cloud-with-lightning': 'cloudy',
}

export function lightOf(meanings: Meaning[], isWet: boolean): Light {
  const expected = meanings.flatMap((meaning) => (meaning.kind === 'thing' ? (lightFor[meaning.icon] ?? []) : []))
  const named = [...lightsOf(meanings), ...expected]
  const sky = meanings.find((meaning) => meaning.kind === 'sky')?.color
  const name = (Object.keys(lights) as (keyof typeof lights)[]).find((name) => named.includes(name)) ?? 'day'
  const isFoggy = named.includes('fog')
  const light = { ...(isWet || isFoggy || named.includes('cloudy') ? behindClouds(name) : lights[name]), isFoggy }
  return sky ? { ...light, sky: [sky, light.sky[1]] } : light
}

/** Only who asks for the sun or moon sees them while it rains. */
function behindClouds(name: keyof typeof lights): Light {
  if (name === 'moon' || name === 'sunny') return lights[name]
  const { words, sky, ground } = lights[name]
  return name === 'night' || name === 'sunset' ? { words, sky, ground } : lights.cloudy
}
