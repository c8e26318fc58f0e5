import { cloudsIn, fog, glitter, overhead, shades, skyOf, surf } from './air.ts'
import { arranged } from './arrange.ts'
import { type Being, isAloft, type Scene, thing } from './being.ts'
import { compose } from './compose.ts'
import { drawIcon } from './icons.ts'
import { leavingOut } from './leave-out.ts'
import { joined } from './lexicon.ts'
import { lightOf } from './light-of.ts'
import { type Light, type LightName, lights } from './lights.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { everythingIn, isTooLargeFor, isTown, placeNamed, placeOf, placesIn } from './place-of.ts'
import type { PlaceName } from './places.ts'
import { foundIn, readScene } from './read-scene.ts'
import { window } from './rooms.ts'
import type { Subject } from './seated.ts'
import { wishOf } from './wish.ts'
import type { Found } from './word-at.ts'

export interface DrawnScene {
  /** The sky, and all the scenery in which nothing moves. */
  back: string
  /** All that moves, before what doesn't. */
  front: string
  weather: 'snow' | 'rain' | 'dust' | 'leaves'
  /** How the prompt has the camera move. */
  camera?: string | undefined
  /** What of the prompt isn't in it. */
  undrawn?: string | undefined
  /** Without that nobody would want it. */
  isPointless?: boolean
}

interface SceneOptions {
  unwanted?: string
  /** Width by height of the clip, which shows a part of the scene. */
  aspect?: number | undefined
}

/** A scene of as much of what a prompt tells as can be drawn. */
export function drawScene(prompt: string, options: SceneOptions = {}): DrawnScene {
  const wish = wishOf(prompt)
  const { drawn, missing, isPointless } = leavingOut(foundIn(wish), (words) => drawWords(words, prompt, options))
  const undrawn =
    isPointless && missing.length === 0 ? wish : missing.map((part) => inOwnWords(part, prompt)).join('، ')
  return { ...drawn, ...(undrawn && { undrawn }), ...(isPointless && { isPointless }) }
}

function drawWords(words: Found[], prompt: string, { unwanted = '', aspect = 16 / 9 }: SceneOptions) {
  const wish = words.map(({ text }) => text).join(' ')
  const scene = readScene(prompt, words)
  if (!leaveOut(scene, unwanted)) scene.undrawn.push(wish)
  if (mourning.test(prompt)) {
    scene.occasion = 'gloom'
    // Whoever just says flowers gets white ones.
    for (const one of everythingIn(scene.beings)) {
      if (one.icon === 'framed-picture') {
        scene.beings = scene.beings.filter(({ icon }) => icon !== 'ribbon')
        if (one.load.every(({ icon }) => icon !== 'ribbon')) one.load.push(thing('ribbon'))
      }
      if (one.icon === 'hibiscus') Object.assign(one, { icon: 'rose', color: one.color ?? '#f4f4f4' })
    }
  }
  const names = placesIn(scene)
  const light = lightOf(scene)
  const place = placeOf(scene)
  const { front, lamps = '', isInside = false, back, decor = '', isLit } = place ?? placeNamed('meadow')
  // In a street stands another lamp than on a table.
  if (names.some((name) => /street|alley|road|park|village|meadow/.test(name)))
    scene.beings = scene.beings.map((one) => (one.icon === 'lantern' ? { ...one, ...thing('street-lamp') } : one))
  const above = scene.beings.flatMap(({ icon }) => overhead[icon] ?? [])
  const cloud = scene.beings.find(({ icon }) => icon === 'cloud')
  scene.beings = scene.beings.filter(
    ({ icon, kind, deeds }) =>
      !(icon in overhead) &&
      icon !== 'cloud' &&
      // A street has its lamps.
      !(icon === 'street-lamp' && names.includes('street')) &&
      !(kind === 'food' && deeds.length === 0 && names.includes('bazaar')) &&
      !(icon === 'airplane' && !deeds.includes('fly') && names.includes('airport')),
  )
  // «گل‌فروشی پر از گل»: none grow on its floor.
  if (isInside && scene.crop) {
    scene.beings.push({ ...thing(scene.crop.icon), color: scene.crop.color })
    delete scene.crop
  }
  // Below the surface nothing cuts swimmers in two.
  const isDeep = names.includes('underwater') || place === placeNamed('underwater')
  if (isDeep)
    for (const one of scene.beings) {
      one.deeds = one.deeds.filter((name) => name !== 'swim')
      if (one.kind === 'person') {
        Object.assign(one, { deeds: [], goes: undefined, pose: 'flat', left: undefined, right: undefined })
        one.wears.push(thing('goggles'))
      }
      if (one.count > 2 && one.icon === 'tropical-fish') one.count = 6
    }
  if (names.includes('autumn') || scene.weather === 'leaves')
    for (const one of everythingIn(scene.beings))
      if (/^(?:deciduous-tree|leaf)$/.test(one.icon)) one.color ??= '#d9822f'
  const subjects = compose(scene, isInside, seatOf(names))
  const large = place && scene.beings.find((one) => isTooLargeFor(place, one))
  const isEmpty =
    !scene.crop &&
    above.length === 0 &&
    !cloud &&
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
    place?.view !== undefined || (!!decor && (scene.needsWindow || !!scene.weather || scene.lights.length > 0))
  const wall = !decor
    ? ''
    : hasWindow && decor !== window && !place?.glass
      ? `<g transform="translate(-560 0)">${decor}</g>${window}`
      : decor
  // At home a lamp burns.
  const ground = !isInside ? light.ground : scene.occasion === 'gloom' ? 0.6 : Math.max(light.ground, 0.74) ** 0.6
  const rises = (way: Being['goes']) => !isInside && scene.beings.some((one) => isSloping(one, way))
  const slope = rises('up') ? 9 : rises('down') ? -9 : 0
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
  if (large) scene.undrawn.push(large.text)
  if (!place || isEmpty) scene.undrawn.push(scene.places.at(-1)?.text ?? wish)
  const far = dimmed(isLit && isDark ? 0.95 : ground, (isSnowy && !isInside ? whitened(view, 0.7, 0.28) : view) + wall)
  const outside =
    place && isInside && hasWindow
      ? throughGlass(
          place,
          dimmed(light.ground, viewOf(place)) +
            inWindow(
              isSnowy ? 'snow' : falling,
              scene.lights.length > 0 || isDark ? light : undefined,
              place.glass !== undefined,
            ),
        )
      : ''
  const near = dimmed(
    isSnowy ? ground ** 0.5 : ground,
    slope ? `<g transform="rotate(${slope} 640 622)">${soil}</g>` : soil + (scene.crop ? cropOf(scene.crop) : ''),
  )
  const clouds = cloud ? cloudsIn(cloud.color, true) : light.hasClouds && !isInside ? cloudsIn() : ''
  const isAtSea = !isInside && names.some((name) => /^(?:sea|shore|pier)$/.test(name))
  const scenery = `${clouds}${far}${isInside ? '' : haze}${isAtSea ? glitter(light, aspect, 424) : ''}${isDark && !isInside ? turned(lamps) : ''}${above.join('')}${outside}${near}${depth}`
  const drawn: DrawnScene = {
    back: svg(shades(light) + skyOf(light, aspect, scene.hasNewMoon === true)),
    front: svg(`${shades(light)}${scenery}
      ${arranged(subjects, {
        aspect,
        slope,
        deck: place?.deck,
        water: place?.water,
        isDeep,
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
        shaded: (drawing) => dimmed(isInside ? 1 : ground ** 0.3, isDark ? lampsOn(drawing) : drawing),
      })}
      ${scene.weather === 'storm' && place?.water ? surf : ''}${light.isFoggy && !isInside ? fog(light.dust) : ''}`),
    weather: isInside && !scene.backdrop ? 'dust' : falling === 'storm' ? 'rain' : falling,
    // It rests where something else moves.
    camera: scene.camera ?? (subjects.some(isMoving) ? 'static' : undefined),
  }
  return { drawn, failed: scene.undrawn }
}

/** As it stands there: «تو کاسه», where "in" has one spelling for all. */
function inOwnWords(part: string, prompt: string): string {
  const words = prompt.match(/[\p{L}\p{N}\u200c]+/gu) ?? []
  const wanted = joined(part.replace(/[^\p{L}\p{N}\u200c ]/gu, ''))
  for (const from of words.keys())
    for (let to = from + 1, text = ''; text.length < wanted.length && to <= words.length; to++) {
      text = words.slice(from, to).map(joined).join('')
      if (text === wanted) return words.slice(from, to).join(' ')
    }
  return part
}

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
      : names.some((name) => /hospital|office|library/.test(name))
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
const isSloping = ({ goes, at, icon, kind }: Being, way: Being['goes']) =>
  goes === way && !isAloft({ icon, kind }) && (!at || at.what.kind === 'animal' || at.what.kind === 'vehicle')

const isMoving = ({ goes, drawing }: Subject) => !!goes || /data-move="(?:hop|leap|swing)/.test(drawing)

/** Of trees, and what they turn into. */
const greenery = /#(?:3f7550|4a8259|6f9f7f|79a888|5f9a57|4f9150|66a659|589a5f|4f7f57)/g
const autumnal = ['#c9702c', '#d9962f', '#b9552b']

/** What is far away is paler, and what is near darker. */
const haze = '<path d="M-1000 240H2300V590H-1000z" fill="url(#haze)"/>'
const depth = '<path d="M-1000 560H2300V1700H-1000z" fill="url(#depth)"/>'

/** Leaves on the ground. */
const litter = `<g fill="#d9822f">${Array.from({ length: 60 }, (_, index) => `<ellipse cx="${(index * 397) % 1280}" cy="${590 + ((index * 53) % 125)}" rx="13" ry="5" fill="${['#d9822f', '#f2b82c', '#b9552b'][index % 3]}"/>`).join('')}</g>`

/** Snow as the wind has left it. */
const drifts = `<g fill="#fff">${[-60, 170, 420, 690, 930, 1180].map((x, i) => `<ellipse cx="${x}" cy="${590 + (i % 3) * 44}" rx="${170 + (i % 2) * 40}" ry="${20 + (i % 2) * 6}"/>`).join('')}</g>`

/** It stands in rows. */
const cropOf = ({ icon, color }: NonNullable<Scene['crop']>) =>
  [575, 640, 715]
    .flatMap((y, row) =>
      Array.from({ length: 15 - row * 3 }, (_, index) =>
        drawIcon(icon, { color, size: 44 + row * 18, x: index * (95 + row * 26) - 10 + (row % 2) * 40, y }),
      ),
    )
    .join('')

const viewOf = ({ view, glass }: Place) =>
  view
    ? `<svg x="338" y="48" width="604" height="384" viewBox="0 160 1280 814" preserveAspectRatio="xMidYMid slice">${view.back}${view.front}</svg>${glass ? '' : '<path d="M640 40v400M330 240h620" stroke="#f0e2cc" stroke-width="16"/>'}`
    : ''

/** From where the window of a room is to that of a car. */
const throughGlass = ({ glass, frame = '' }: Place, content: string) =>
  glass
    ? `<svg x="${glass.x}" y="${glass.y}" width="${glass.width}" height="${glass.height}" viewBox="338 48 604 384" preserveAspectRatio="xMidYMid slice">${content}</svg>${frame}`
    : content

/** Rain and snow, or the sun and moon that are named, behind the panes of the room. */
function inWindow(weather: DrawnScene['weather'] | 'storm', light: Light | undefined, isGlass: boolean): string {
  if (weather !== 'rain' && weather !== 'snow' && weather !== 'storm')
    return light?.sun
      ? `<circle cx="${isGlass ? 700 : 830}" cy="${!light.isLow ? 130 : isGlass ? 215 : 350}" r="44" fill="${light.sun}"/>`
      : ''
  const fall = weather === 'snow' ? 'h.1' : 'l-8 34'
  const drops = Array.from(
    { length: 90 },
    (_, index) => `M${345 + ((index * index * 131 + index * 61) % 590)} ${50 + ((index * index * 37) % 340)}${fall}`,
  )
  const move = weather === 'snow' ? moving('fall', 60, 0.5) : moving('fall', 30, 4)
  return `<g ${move}><path d="${drops.join('')}" stroke="#fff" stroke-opacity=".6" stroke-width="${weather === 'snow' ? 9 : 3}" stroke-linecap="round"/></g>`
}

/** Houses have light behind their windows. */
const lampsOn = (drawing: string) => drawing.replaceAll('fill="#83cbff" d="M18.500 19', 'fill="#ffe08a" d="M18.500 19')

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
