import type { Scene } from './being.ts'
import { type Light, type LightName, lights } from './lights.ts'
import { everythingIn } from './place-of.ts'

/** What somebody or something there tells of the light, unless a time of day is named. */
function expectedLight({ beings, occasion }: Scene): LightName | undefined {
  const all = everythingIn(beings)
  // Nobody sees fireworks by day.
  if (all.some(({ icon }) => /^(?:fireworks|comet|street-lamp|string-lights)$/.test(icon))) return 'night'
  if (all.some(({ icon }) => icon === 'cloud-with-lightning')) return 'thunder'
  if (occasion) return occasion
  if (all.some(({ icon, role, mood }) => icon === 'headstone' || role === 'mourner' || /crying|sad/.test(mood ?? '')))
    return 'gloom'
  const isCamp = all.some(({ icon }) => icon === 'fire') && beings.some(({ pose }) => pose === 'floor')
  return isCamp ? 'sunset' : undefined
}

export function lightOf(scene: Scene): Light {
  const { lights: named, weather, sky } = scene
  const hasTime = named.some((one) => !/^(?:cloudy|fog|season)$/.test(one))
  const expected = hasTime ? undefined : expectedLight(scene)
  const all = expected ? [...named, expected] : named
  const name = expected ?? (Object.keys(lights) as LightName[]).find((one) => all.includes(one)) ?? 'day'
  const isFoggy = all.includes('fog')
  const isGray = (weather && weather !== 'leaves') || scene.isSnowy || isFoggy || all.includes('cloudy')
  const light = { ...(isGray ? behindClouds(name) : lights[name]), isFoggy }
  // Snow is bright.
  const isWhite = scene.isSnowy || weather === 'snow'
  const shown: Light = !isWhite
    ? light
    : light.ground > 0.85
      ? { ...light, ground: 1, sky: ['#a9bccb', '#e9eff3'] }
      : { ...light, ground: 0.8 }
  return sky ? { ...shown, sky: [sky, shown.sky[1]] } : shown
}

/** Only who asks for the sun or moon sees them while it rains. */
function behindClouds(name: LightName): Light {
  if (/^(?:gloom|thunder)$/.test(name)) return lights[name]
  if (name === 'moon' || name === 'sunny' || name === 'morning') return { ...lights[name], hasClouds: true }
  const { words, sky, ground } = lights[name]
  return name === 'night' || name === 'sunset' ? { words, sky, ground } : lights.cloudy
}
