import { arranged } from './arrange.ts'
import { type Being, type Scene, thing } from './being.ts'
import { compose } from './compose.ts'
import { drawIcon } from './icons.ts'
import { lightOf } from './light-of.ts'
import { type Light, type LightName, lights } from './lights.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { everythingIn, isTooLargeFor, isTown, placeNamed, placeOf, placesIn } from './place-of.ts'
import type { PlaceName } from './places.ts'
import { readScene } from './read-scene.ts'
import { window } from './rooms.ts'
import type { Subject } from './seated.ts'
import { wishOf } from './wish.ts'

export interface DrawnScene {
  /** The sky, and all the scenery in which nothing moves. */
  back: string
  /** All that moves, before what doesn't. */
  front: string
  weather: 'snow' | 'rain' | 'dust' | 'leaves'
  /** How the prompt has the camera move. */
  camera?: string | undefined
  /** What of the prompt can't be drawn. */
  undrawn?: string | undefined
}

interface SceneOptions {
  unwanted?: string
  /** Width by height of the clip, which shows a part of the scene. */
  aspect?: number | undefined
}

/** A scene of what a prompt tells: all of it, or nothing that anybody should pay for. */
export function drawScene(prompt: string, { unwanted = '', aspect = 16 / 9 }: SceneOptions = {}): DrawnScene {
  const wish = wishOf(prompt)
  const scene = readScene(wish)
  if (!leaveOut(scene, unwanted)) scene.undrawn.push(wish)
  if (mourning.test(prompt)) {
    scene.occasion = 'gloom'
    // Whoever just says flowers gets white ones.
    for (const one of everythingIn(scene.beings)) {
      if (one.icon === 'framed-picture' && one.load.length === 0) one.load.push(thing('ribbon'))
      if (one.icon === 'hibiscus') Object.assign(one, { icon: 'rose', color: one.color ?? '#f4f4f4' })
    }
  }
  const names = placesIn(scene)
  const light = lightOf(scene)
  const place = placeOf(scene)
  const { front, lamps = '', isInside = false, back, decor = '', isLit } = place ?? placeNamed('meadow')
  const above = scene.beings.flatMap(({ icon }) => overhead[icon] ?? [])
  scene.beings = scene.beings.filter(
    ({ icon, kind, deeds }) =>
      !(icon in overhead) &&
      !(kind === 'food' && deeds.length === 0 && names.includes('bazaar')) &&
      !(icon === 'airplane' && !deeds.includes('fly') && names.includes('airport')),
  )
  // Below the surface nothing cuts swimmers in two.
  if (place === placeNamed('underwater'))
    for (const one of scene.beings) one.deeds = one.deeds.filter((name) => name !== 'swim')
  if (names.includes('autumn'))
    for (const one of everythingIn(scene.beings)) if (one.icon === 'deciduous-tree') one.color ??= '#d9822f'
  // In a street stands another lamp than on a table.
  if (names.some((name) => /street|alley|road|park|village|meadow/.test(name)))
    scene.beings = scene.beings.map((one) => (one.icon === 'lantern' ? { ...one, ...thing('street-lamp') } : one))
  const subjects = compose(scene, isInside, seatOf(names))
  const large = place && scene.beings.find((one) => isTooLargeFor(place, one))
  const isEmpty =
    !scene.crop &&
    above.length === 0 &&
    wish !== '' &&
    scene.beings.length + scene.places.length + scene.lights.length === 0 &&
    !scene.weather &&
    !scene.isSnowy &&
    !scene.backdrop &&
    !scene.sky
  const isAutumn = names.includes('autumn') || scene.weather === 'leaves'
  const isSnowy = scene.isSnowy || scene.weather === 'snow'
  const { weather: falling = isAutumn ? 'leaves' : isSnowy ? 'snow' : 'dust' } = scene
  const isDark = light.ground < 0.85
  const hasWindow =
    place?.view !== undefined || scene.needsWindow || scene.weather !== undefined || scene.lights.length > 0
  const wall = !decor
    ? ''
    : hasWindow && decor !== window
      ? `<g transform="translate(-560 0)">${decor}</g>${window}`
      : decor
  // At home a lamp burns.
  const ground = !isInside ? light.ground : scene.occasion === 'gloom' ? 0.6 : Math.max(light.ground, 0.74) ** 0.6
  const slope = scene.beings.some((one) => isSloping(one, 'up'))
    ? 9
    : scene.beings.some((one) => isSloping(one, 'down'))
      ? -9
      : 0
  const sky = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient>`
  const look = lookOf(scene)
  const turned = (drawing: string) =>
    isInside || isLit || place?.isCentral || look % 2 === 0 || !drawing
      ? drawing
      : `<g transform="translate(1280 0) scale(-1 1)">${drawing}</g>`
  const colored = isAutumn
    ? back.replaceAll(greenery, (green) => autumnal[greenery.source.indexOf(green.slice(1)) % 3]!)
    : back
  const leaves = scene.isFrozen ? colored.replaceAll('#2f7fa6', '#d3e8f0') : colored
  const view = turned(leaves).replace(walls[0]!, walls[look % walls.length]!)
  const soil = isSnowy && !isInside ? whitened(front) + drifts : isAutumn && !isInside ? front + litter : front
  const undrawn = withoutRepeats(scene.undrawn).join('، ') || large?.text || (place && !isEmpty ? '' : wish)
  const far = dimmed(isLit && isDark ? 0.95 : ground, (isSnowy && !isInside ? whitened(view, 0.7, 0.28) : view) + wall)
  const seen = isInside && hasWindow
  const outside = seen
    ? viewOf(place?.view) + inWindow(isSnowy ? 'snow' : falling, scene.lights.length > 0 || isDark ? light : undefined)
    : ''
  const near = dimmed(
    isSnowy ? ground ** 0.5 : ground,
    slope ? `<g transform="rotate(${slope} 640 622)">${soil}</g>` : soil + (scene.crop ? cropOf(scene.crop) : ''),
  )
  const scenery = far + (isDark && !isInside ? turned(lamps) : '') + above.join('') + outside + near
  // What never moves is drawn once.
  const isStill = !scenery.includes('data-move')
  return {
    back: svg(`${sky}<rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>
      ${light.hasStars ? stars : ''}${sunOf(light, aspect, scene.hasNewMoon)}${light.hasClouds ? clouds : ''}${isStill ? scenery : ''}`),
    front: svg(`${sky}${isStill ? '' : scenery}
      ${arranged(subjects, {
        aspect,
        slope,
        deck: place?.deck,
        water: place?.water,
        isCentral: place?.isCentral === true,
        isArriving: scene.isArriving === true,
        // Whoever is in a car shall be seen.
        closest: scene.beings.some(({ at }) => at?.what.kind === 'vehicle')
          ? 1.6
          : names.some(isTown)
            ? 1.1
            : everythingIn(scene.beings).some(({ kind }) => kind === 'person')
              ? 1.35
              : 2.2,
        shaded: (drawing) =>
          dimmed(
            isInside ? 1 : ground ** 0.3,
            isDark ? lampsOn(drawing) : names.includes('underwater') ? drawing.replaceAll('#2f7fa6', 'none') : drawing,
          ),
      })}
      ${scene.weather === 'storm' && place?.water ? surf : ''}${light.isFoggy && !isInside ? fog : ''}`),
    weather: isInside ? 'dust' : falling === 'storm' ? 'rain' : falling,
    // It rests where something else moves.
    camera: scene.camera ?? (subjects.some(isMoving) ? 'static' : undefined),
    undrawn: undrawn || undefined,
  }
}

/** «خروس می‌خونه، خروس»: each word once. */
const withoutRepeats = (texts: string[]) =>
  [...new Set(texts)].filter((one, _, all) => !all.some((other) => other !== one && ` ${other} `.includes(` ${one} `)))

const mourning =
  /تسلیت|فوت (?:کرد|شد)|(?:^|[ \u200c])ختم(?= |$|م )|ترحیم|مرحوم|درگذشت|سالگرد فوت|خدابیامرز|شادروان|یادبود|(?:روبان|نوار) (?:مشکی|سیاه)/u

/** Of rooms; the first is the one that they are drawn with. */
const walls = ['#b08a6a', '#9fae97', '#c4ad86', '#93a7b8']

/** The same scene always has the same one. */
const lookOf = ({ beings }: Scene) =>
  beings
    .flatMap(({ icon, deeds }) => [icon, ...deeds])
    .join('')
    .split('')
    .reduce((sum, letter) => sum + letter.charCodeAt(0), 0)

/** Where one sits that isn't the floor. */
const seatOf = (names: PlaceName[]) =>
  names.some((name) => /restaurant|classroom|stall/.test(name))
    ? 'table'
    : names.includes('cabin') || names.includes('station')
      ? 'bench'
      : names.some((name) => /hospital|office|salon|library/.test(name))
        ? 'chair'
        : undefined

/** Whether what shall not be there stays away: a wood isn't without trees, nor a night without its moon. */
function leaveOut(scene: Scene, unwanted: string): boolean {
  const away = readScene(unwanted)
  const names = new Set<string>([
    ...scene.denied,
    ...away.denied,
    ...away.beings.map(({ icon }) => icon),
    ...away.lights,
    ...away.places.map(({ place }) => place),
    ...(away.weather ? [away.weather] : []),
  ])
  if (names.size === 0) return true
  scene.beings = scene.beings.filter(({ icon }) => !names.has(icon))
  if (scene.weather && names.has(scene.weather)) delete scene.weather
  const shown = placesIn(scene)
  const parts = shown.map((name) => placeNamed(name).parts)
  const isShown =
    // «آدم نباشه»: nobody at all.
    everythingIn(scene.beings).some(({ icon, kind }) => names.has(icon) || names.has(kind)) ||
    shown.some((name) => names.has(name)) ||
    parts.some((part) => part && names.has(part))
  const light = lightOf(scene)
  return (
    !isShown &&
    !(Object.keys(lights) as LightName[]).some((name) => names.has(name) && lights[name].sky[1] === light.sky[1])
  )
}

/** On foot, or riding. */
const isSloping = ({ goes, at }: Being, way: Being['goes']) =>
  goes === way && (!at || at.what.kind === 'animal' || at.what.kind === 'vehicle')

const isMoving = ({ goes, drawing }: Subject) => !!goes || /data-move="(?:hop|leap|swing)/.test(drawing)

/** Where a clip of that shape shows it. */
function sunOf({ sun, isLow }: Light, aspect: number, isNew = false): string {
  if (sun && isNew)
    return `<path transform="translate(${640 + Math.min(340, 190 * aspect)} 150)" d="M20-60A62 62 0 1 0 20 60A50 50 0 1 1 20-60" fill="${sun}"/>`
  const at = `cx="${640 + Math.min(340, 190 * aspect)}" cy="${isLow ? 330 : 150}"`
  return sun ? `<circle ${at} r="120" fill="${sun}" opacity=".25"/><circle ${at} r="62" fill="${sun}"/>` : ''
}

/** What spans the whole picture. */
const overhead: Record<string, string> = {
  get 'cloud-with-lightning'() {
    return flashes
  },
  rainbow: ['#f8312f', '#ff822d', '#fcd53f', '#3a9a4b', '#2f7de1', '#8557c9']
    .map(
      (color, index) =>
        `<circle cx="560" cy="620" r="${520 - index * 20}" fill="none" stroke="${color}" stroke-width="20" opacity=".6"/>`,
    )
    .join(''),
  'string-lights': `<path d="M-20 60Q200 190 420 70T860 70T1300 60" fill="none" stroke="#33363d" stroke-width="5"/>${Array.from({ length: 15 }, (_, index) => `<circle cx="${30 + index * 88}" cy="${112 + Math.sin(index * 1.43) * 32}" r="15" fill="${['#f8312f', '#ffe08a', '#3ddc84', '#5fb8ff'][index % 4]}"/>`).join('')}`,
}

/** Across the sky, with the clouds that it comes from. */
const flashes = `<g fill="#1f2735">${[60, 330, 610, 900, 1200].map((x, i) => `<ellipse cx="${x}" cy="${50 + (i % 2) * 36}" rx="220" ry="86"/>`).join('')}</g><path d="M420 110L340 290H410L330 500L530 250H450L520 110zM930 100L880 220H930L870 370L1010 190H950L1000 100z" fill="#ffe45c"/>`

/** Of trees, and what they turn into. */
const greenery = /#(?:3f7550|4a8259|5f9a57|4f9150|66a659|589a5f|4f7f57)/g
const autumnal = ['#c9702c', '#d9962f', '#b9552b']

/** Leaves on the ground. */
const litter = `<g fill="#d9822f">${Array.from({ length: 60 }, (_, index) => `<ellipse cx="${(index * 397) % 1280}" cy="${590 + ((index * 53) % 125)}" rx="13" ry="5" fill="${['#d9822f', '#f2b82c', '#b9552b'][index % 3]}"/>`).join('')}</g>`

/** Snow as the wind has left it. */
const drifts = `<g fill="#fff">${[-60, 170, 420, 690, 930, 1180].map((x, i) => `<ellipse cx="${x}" cy="${590 + (i % 3) * 44}" rx="${170 + (i % 2) * 40}" ry="${20 + (i % 2) * 6}"/>`).join('')}</g>`

const clouds = `<g fill="#fff" opacity=".35">${[120, 560, 1010].map((x, i) => `<path transform="translate(${x} ${130 + (i % 2) * 70})" d="M0 60q-50 0-50-36t50-36q10-50 66-50t70 44q64-6 64 40t-56 38z"/>`).join('')}</g>`

const fog = `<path d="M-1000-1000H2300V1700H-1000z" fill="#e8ecef" opacity=".4"/><g ${moving('float', 60, 0.06)} stroke="#fff" stroke-linecap="round" opacity=".35"><path d="M-100 330H620M760 400H1500" stroke-width="46"/><path d="M300 480H1100M-100 560H420" stroke-width="60"/></g>`

const stars = `<g fill="#fff">${Array.from({ length: 60 }, (_, index) => `<circle cx="${(index * 397) % 1280}" cy="${(index * 151) % 420}" r="${1.5 + (index % 3)}"/>`).join('')}</g>`

/** It stands in rows. */
const cropOf = ({ icon, color }: NonNullable<Scene['crop']>) =>
  [575, 640, 715]
    .flatMap((y, row) =>
      Array.from({ length: 15 - row * 3 }, (_, index) =>
        drawIcon(icon, { color, size: 44 + row * 18, x: index * (95 + row * 26) - 10 + (row % 2) * 40, y }),
      ),
    )
    .join('')

/** High waves before whatever is in them. */
const surf = [0, 1]
  .map(
    (row) =>
      `<g ${moving('float', 40 + row * 20, 0.3, row / 3)}><path d="M-400 ${590 + row * 60}${'q70-130 150-40q20 30 50 40'.repeat(10)}V1100H-400z" fill="${row ? '#1f5f82' : '#2a7198'}"/><path d="M-400 ${590 + row * 60}${'q70-130 150-40q20 30 50 40'.repeat(10)}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="10"/></g>`,
  )
  .join('')

const viewOf = (view: Place | undefined) =>
  view
    ? `<svg x="338" y="48" width="604" height="384" viewBox="0 160 1280 814" preserveAspectRatio="xMidYMid slice">${view.back}${view.front}</svg><path d="M640 40v400M330 240h620" stroke="#f0e2cc" stroke-width="16"/>`
    : ''

/** Rain and snow, or the sun and moon that are named, behind the panes of the room. */
function inWindow(weather: DrawnScene['weather'] | 'storm', light: Light | undefined): string {
  if (weather !== 'rain' && weather !== 'snow' && weather !== 'storm')
    return light?.sun ? `<circle cx="830" cy="${light.isLow ? 350 : 130}" r="44" fill="${light.sun}"/>` : ''
  const fall = weather === 'snow' ? 'h.1' : 'l-8 34'
  const drops = Array.from(
    { length: 90 },
    (_, index) => `M${345 + ((index * 197) % 590)} ${50 + ((index * 83) % 340)}${fall}`,
  )
  const move = weather === 'snow' ? moving('fall', 60, 0.5) : moving('fall', 30, 4)
  return `<g ${move}><path d="${drops.join('')}" stroke="#fff" stroke-opacity=".6" stroke-width="${weather === 'snow' ? 9 : 3}" stroke-linecap="round"/></g>`
}

/** Houses have light behind their windows. */
const lampsOn = (drawing: string) => drawing.replaceAll('fill="#83cbff" d="M23.14', 'fill="#ffe08a" d="M23.14')

/** Less light on what `content` shows. */
const dimmed = (light: number, content: string) => lit(content, light, 0)

const whitened = (content: string, slope = 0.16, intercept = 0.78) => lit(content, slope, intercept)

function lit(content: string, slope: number, intercept: number): string {
  if (slope === 1) return content
  const id = `light${slope.toFixed(2)}`
  const channels = ['R', 'G', 'B']
    .map((channel) => `<feFunc${channel} type="linear" slope="${slope}" intercept="${intercept}"/>`)
    .join('')
  return `<filter id="${id}" color-interpolation-filters="sRGB"><feComponentTransfer>${channels}</feComponentTransfer></filter><g filter="url(#${id})">${content}</g>`
}

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1280 720" preserveAspectRatio="xMidYMid slice">${content}</svg>`
