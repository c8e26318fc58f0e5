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
  back: string
  /** All but the sky, with parts that move. */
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
  const names = placesIn(scene)
  const light = lightOf(scene)
  const place = placeOf(scene)
  const { front, lamps = '', isInside = false, back, decor = '' } = place ?? placeNamed('meadow')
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
  if (names.some((name) => /street|alley|road/.test(name)))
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
  const isAutumn = names.includes('autumn')
  const { weather: falling = isAutumn ? 'leaves' : 'dust' } = scene
  const isSnowy = scene.isSnowy || falling === 'snow'
  const hasWindow =
    place?.view !== undefined || scene.needsWindow || scene.weather !== undefined || scene.lights.length > 0
  const wall = !decor
    ? ''
    : hasWindow && decor !== window
      ? `<g transform="translate(-560 0)">${decor}</g>${window}`
      : decor
  const ground = isInside ? 1 : light.ground
  const slope = scene.beings.some((one) => isSloping(one, 'up'))
    ? 9
    : scene.beings.some((one) => isSloping(one, 'down'))
      ? -9
      : 0
  const sky = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient>`
  const view = isAutumn ? back.replaceAll(/#(3f7550|4a8259)/g, '#c9702c') : back
  const soil = isSnowy && !isInside ? whitened(front) : front
  const undrawn = [...new Set(scene.undrawn)].join('، ') || large?.text || (place && !isEmpty ? '' : wish)
  return {
    back: svg(`${sky}<rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>
      ${light.hasStars ? stars : ''}${sunOf(light, aspect)}${light.hasClouds ? clouds : ''}`),
    front:
      svg(`${sky}${dimmed(ground, (isSnowy && !isInside ? whitened(view, 0.7, 0.28) : view) + wall)}${lamps}${above.join('')}${isInside && hasWindow ? viewOf(place?.view) + inWindow(isSnowy ? 'snow' : falling, scene.lights.length > 0 ? light : undefined) : ''}
      ${dimmed(ground, slope ? `<g transform="rotate(${slope} 640 622)">${soil}</g>` : soil + (scene.crop ? cropOf(scene.crop) : ''))}
      ${arranged(subjects, {
        aspect,
        slope,
        deck: place?.deck,
        water: place?.water,
        isCentral: place?.isCentral === true,
        // Whoever is in a car shall be seen.
        closest: scene.beings.some(({ at }) => at?.what.kind === 'vehicle')
          ? 1.6
          : names.some(isTown)
            ? 1.1
            : everythingIn(scene.beings).some(({ kind }) => kind === 'person')
              ? 1.35
              : 2.2,
        shaded: (drawing) => dimmed(Math.sqrt(ground), ground > 0.8 ? drawing : lampsOn(drawing)),
      })}
      ${scene.weather === 'storm' && place?.water ? surf : ''}${light.isFoggy && !isInside ? fog : ''}`),
    weather: isInside ? 'dust' : falling === 'storm' ? 'rain' : falling,
    // It rests where something else moves.
    camera: scene.camera ?? (subjects.some(isMoving) ? 'static' : undefined),
    undrawn: undrawn || undefined,
  }
}

/** Where one sits that isn't the floor. */
const seatOf = (names: PlaceName[]) =>
  names.includes('restaurant') || names.includes('classroom')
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
    everythingIn(scene.beings).some(({ icon }) => names.has(icon)) ||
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
function sunOf({ sun, isLow }: Light, aspect: number): string {
  const at = `cx="${640 + Math.min(340, 190 * aspect)}" cy="${isLow ? 330 : 150}"`
  return sun ? `<circle ${at} r="120" fill="${sun}" opacity=".25"/><circle ${at} r="62" fill="${sun}"/>` : ''
}

/** What spans the whole picture. */
const overhead: Record<string, string> = {
  rainbow: ['#f8312f', '#ff822d', '#fcd53f', '#3a9a4b', '#2f7de1', '#8557c9']
    .map(
      (color, index) =>
        `<circle cx="560" cy="620" r="${520 - index * 20}" fill="none" stroke="${color}" stroke-width="20" opacity=".6"/>`,
    )
    .join(''),
  'string-lights': `<path d="M-20 60Q200 190 420 70T860 70T1300 60" fill="none" stroke="#33363d" stroke-width="5"/>${Array.from({ length: 15 }, (_, index) => `<circle cx="${30 + index * 88}" cy="${112 + Math.sin(index * 1.43) * 32}" r="15" fill="${['#f8312f', '#ffe08a', '#3ddc84', '#5fb8ff'][index % 4]}"/>`).join('')}`,
}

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

const whitened = (content: string, slope = 0.3, intercept = 0.66) => lit(content, slope, intercept)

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
