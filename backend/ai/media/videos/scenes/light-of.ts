import type { Scene } from './being.ts'
import { type Light, type LightName, lights } from './lights.ts'
import { everythingIn } from './place-of.ts'

/** What somebody or something there tells of the light, unless a time of day is named. */
function expectedLight({ beings, occasion }: Scene): LightName | undefined {
  const all = everythingIn(beings)
  // Nobody sees fireworks by day.
  if (all.some(({ icon }) => /^(?:fireworks|comet|aurora|sky-lantern|street-lamp|string-lights|telescope)$/.test(icon)))
    return 'night'
  if (all.some(({ icon }) => icon === 'cloud-with-lightning')) return 'thunder'
  if (occasion) return occasion
  if (all.some(({ icon, role, mood }) => icon === 'headstone' || role === 'mourner' || /crying|sad/.test(mood ?? '')))
    return 'gloom'
  const isCamp = all.some(({ icon }) => icon === 'fire') && beings.some(({ pose }) => pose === 'floor')
  return isCamp ? 'sunset' : undefined
}

export function lightOf(scene: Scene): Light {
  const { beings, lights: named, weather, sky } = scene
  const hasTime = named.some((one) => !/^(?:cloudy|fog|season)$/.test(one))
  const expected = hasTime ? undefined : expectedLight(scene)
  const all = expected ? [...named, expected] : named
  const name = expected ?? (Object.keys(lights) as LightName[]).find((one) => all.includes(one)) ?? 'day'
  const isFoggy = all.includes('fog') || name === 'sand'
  const isGray = (weather && weather !== 'leaves') || scene.isSnowy || isFoggy || all.includes('cloudy')
  const light = { ...(isGray ? behindClouds(name) : lights[name]), isFoggy }
  // Snow is bright.
  const isWhite = scene.isSnowy || weather === 'snow'
  const shown: Light = !isWhite
    ? light
    : light.ground > 0.85
      ? { ...light, ground: 1, sky: ['#9db1c2', '#c9d6df', '#eef3f6'] }
      : { ...light, ground: 0.8 }
  // Behind clouds of thunder nobody sees the moon.
  if (beings.some(({ icon }) => icon === 'cloud-with-lightning'))
    return { sky: shown.sky, ground: shown.ground, words: '' }
  // «آسمان آبی» is that of the day.
  return sky && sky !== '#2f7de1' ? { ...shown, sky: [sky, sky, '#f4f4f4'] } : shown
}

/** Only who asks for the sun or moon sees them while it rains. */
function behindClouds(name: LightName): Light {
  if (/^(?:gloom|thunder|sand)$/.test(name)) return lights[name]
  if (name === 'moon' || name === 'sunny' || name === 'morning') return { ...lights[name], hasClouds: true }
  const { words, sky, ground } = lights[name]
  return name === 'night' || name === 'sunset' ? { words, sky, ground } : lights.cloudy
}
