import type { Scene } from './being.ts'
import { type Light, lights } from './lights.ts'
import { everythingIn } from './place-of.ts'

/** Nobody sees fireworks by day. */
const nightly = new Set(['fireworks', 'comet', 'street-lamp'])

export function lightOf({ lights: named, beings, weather, sky }: Scene): Light {
  const expected = everythingIn(beings).some(({ icon }) => nightly.has(icon)) ? (['night'] as const) : []
  const all = [...named, ...expected]
  const name = (Object.keys(lights) as (keyof typeof lights)[]).find((one) => all.includes(one)) ?? 'day'
  const isFoggy = all.includes('fog')
  const isGray = (weather && weather !== 'leaves') || isFoggy || all.includes('cloudy')
  const light = { ...(isGray ? behindClouds(name) : lights[name]), isFoggy }
  return sky ? { ...light, sky: [sky, light.sky[1]] } : light
}

/** Only who asks for the sun or moon sees them while it rains. */
function behindClouds(name: keyof typeof lights): Light {
  if (name === 'moon' || name === 'sunny' || name === 'morning') return { ...lights[name], hasClouds: true }
  const { words, sky, ground } = lights[name]
  return name === 'night' || name === 'sunset' ? { words, sky, ground } : lights.cloudy
}
