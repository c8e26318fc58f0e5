import { type Light, lights } from './scene-words.ts'
import type { Meaning } from './vocabulary.ts'

export const lightsOf = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) => (meaning.kind === 'light' ? [meaning.light] : []))

export function lightOf(meanings: Meaning[], isWet: boolean): Light {
  const named = lightsOf(meanings)
  const sky = meanings.find((meaning) => meaning.kind === 'sky')?.color
  const name = (Object.keys(lights) as (keyof typeof lights)[]).find((name) => named.includes(name)) ?? 'day'
  const light = isWet || named.includes('cloudy') ? behindClouds(name) : lights[name]
  return sky ? { ...light, sky: [sky, light.sky[1]] } : light
}

/** Only who asks for the sun or moon sees them while it rains. */
function behindClouds(name: keyof typeof lights): Light {
  if (name === 'moon' || name === 'sunny') return lights[name]
  const { words, sky, ground } = lights[name]
  return name === 'night' || name === 'sunset' ? { words, sky, ground } : lights.cloudy
}
