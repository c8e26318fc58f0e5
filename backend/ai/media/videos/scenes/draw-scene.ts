import { plainText } from '#backend/core/plain-text.ts'
import { arranged } from './arrange.ts'
import { isKnown, isNamed, isShownIn, isWhole } from './can-be-drawn.ts'
import { lightOf, lightsOf } from './light-of.ts'
import { moving } from './moving.ts'
import { allPlaces, isLeaf, isSomebody, isTooLargeFor, isTown, placeOf, placesIn } from './place-of.ts'
import { deniedIn, readPrompt, wishOf } from './read-prompt.ts'
import type { Light } from './scene-words.ts'
import type { Subject } from './seated.ts'
import { settled } from './settled.ts'
import { subjectsOf } from './subjects.ts'
import { type Meaning, ofKind } from './vocabulary.ts'

export interface DrawnScene {
  back: string
  /** All but the sky, with parts that move. */
  front: string
  weather: 'snow' | 'rain' | 'dust' | 'leaves'
  /** The colour of falling leaves, if it is told. */
  leaf?: string | undefined
  /** How the prompt has the camera move. */
  camera?: string | undefined
  /** What of the prompt can't be drawn: the words that nobody knows, else all of it. */
  undrawn?: string | undefined
}

interface SceneOptions {
  unwanted?: string
  /** Width by height of the clip, which shows a part of the scene. */
  aspect?: number | undefined
}

/** A scene of what a prompt names: all of it, or nothing that anybody should pay for. */
export function drawScene(prompt: string, options: SceneOptions = {}): DrawnScene {
  const wish = wishOf(prompt)
  const scene = draw(wish, options)
  return scene.undrawn === wish ? { ...scene, undrawn: hindranceIn(wish, options) ?? wish } : scene
}

/** The fewest words without which the rest could be drawn; whom a prompt is about is named first. */
function hindranceIn(wish: string, options: SceneOptions): string | undefined {
  const words = wish.split(/\s+/)
  for (const length of [1, 2, 3]) {
    for (let at = Math.min(words.length, 20) - length; at > 0; at--) {
      const rest = words.toSpliced(at, length).join(' ')
      // «باد می‌زند»: a verb says little without its noun.
      const start = length === 1 && words[at]!.startsWith('می') ? at - 1 : at
      if (draw(rest, options).undrawn === undefined) return words.slice(start, at + length).join(' ')
    }
  }
  return undefined
}

function draw(wish: string, { unwanted = '', aspect = 16 / 9 }: SceneOptions): DrawnScene {
  const asked = settled(readPrompt(wish))
  const away = [...deniedIn(asked), ...readPrompt(unwanted).flatMap((one) => [one, ...deniedIn([one])])]
  const keys = new Set(away.map(keyOf))
  const meanings = asked.filter((meaning) => !canBeLeftOut(meaning) || !keys.has(keyOf(meaning)))
  const isSnowy = meanings.some((meaning) => meaning.kind === 'thing' && meaning.icon === 'snowman')
  const isAutumn = placesIn(meanings).includes('autumn')
  const isSomewhere =
    meanings.every((meaning) => isLeaf(meaning) || !isNamed(meaning) || meaning.kind === 'weather') ||
    meanings.some(({ kind }) => kind === 'place')
  const leaf = meanings.find((meaning) => isSomewhere && meaning.kind === 'thing' && isLeaf(meaning))
  const weather =
    meanings.find((meaning) => meaning.kind === 'weather')?.weather ??
    (isSnowy && !keys.has(snow) ? 'snow' : isAutumn || leaf ? 'leaves' : 'dust')
  const light = lightOf(meanings, weather === 'rain' || weather === 'snow')
  const place = placeOf(meanings)
  const isPossible =
    isWhole(meanings) &&
    !away.some(isShownIn(placesIn(meanings), light)) &&
    !(['room', 'bridge', 'courtyard'] as const).some(
      (place) => placesIn(meanings).includes(place) && meanings.some(isTooLargeFor(place)),
    )
  const standing = meanings
    .filter((meaning) => weather !== 'leaves' || !isLeaf(meaning))
    .map((meaning) => (isAutumn && isGreenTree(meaning) ? { ...meaning, color: '#d9822f' } : meaning))
  const subjects = isPossible ? subjectsOf(standing, place === allPlaces.room) : undefined
  // An empty room is no barber's, an empty stage no concert.
  const isBare =
    (place === allPlaces.room || place === allPlaces.stage) && subjects?.length === 0 && !meanings.some(isInWindow)
  const isDrawn = place !== undefined && subjects !== undefined && !isBare
  const { front, lamps = '', isInside = false } = place ?? allPlaces.meadow
  // The trees have the leaves that fall.
  const back = (place ?? allPlaces.meadow).back
    .replaceAll(/#(3f7550|4a8259)/g, (own) => (isAutumn ? '#c9702c' : own))
    .replaceAll(/#(c9702c|b9552b)/g, (own) => leaf?.color ?? own)
  const ground = isInside ? 1 : light.ground
  const sky = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient>`
  const inRoom = place === allPlaces.room ? inWindow(weather, lightsOf(meanings).length > 0 ? light : undefined) : ''
  return {
    back: svg(`${sky}<rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>
      ${light.hasStars ? stars : ''}${sunOf(light, aspect)}${light.hasClouds ? clouds : ''}`),
    front: svg(`${sky}${dimmed(ground, back)}${lamps}${inRoom}
      ${dimmed(ground, weather === 'snow' && !isInside ? whitened(front) : front)}
      ${
        isDrawn
          ? arranged(subjects, {
              aspect,
              deck: place.deck,
              water: place.water,
              isCentral: placesIn(meanings).some((name) => allPlaces[name].isCentral),
              closest: placesIn(meanings).some(isTown) ? 1.1 : meanings.some(isSomebody) ? 1.35 : 2.2,
              shaded: (drawing) => dimmed(Math.sqrt(ground), ground > 0.8 ? drawing : lampsOn(drawing)),
            })
          : ''
      }
      ${light.isFoggy && !isInside ? fog : ''}`),
    weather: isInside ? 'dust' : weather,
    leaf: leaf?.color,
    // It rests where something else moves.
    camera: ofKind(meanings, 'move')[0]?.move ?? (subjects?.some(isMoving) ? 'static' : undefined),
    undrawn: isDrawn ? undefined : unknownIn(meanings, wish) || wish || undefined,
  }
}

const isGreenTree = (meaning: Meaning) =>
  meaning.kind === 'thing' && meaning.icon === 'deciduous-tree' && !meaning.color

const isMoving = ({ goes, drawing }: Subject) => !!goes || /data-move="(?:hop|leap|swing)/.test(drawing)

/** Without it there is still a scene. */
const canBeLeftOut = (meaning: Meaning) => isKnown(meaning) && meaning.kind !== 'light' && meaning.kind !== 'place'

/** Whatever it was counted or coloured like. */
const keyOf = (meaning: Meaning) =>
  JSON.stringify({
    ...meaning,
    count: undefined,
    isSeveral: undefined,
    words: undefined,
    color: undefined,
    holdsOthers: undefined,
  })

const snow = keyOf({ kind: 'weather', weather: 'snow' })

const isInWindow = ({ kind }: Meaning) => kind === 'weather' || kind === 'light'

/** As they were typed: «آب», though it is looked up as «اب». */
function unknownIn(meanings: Meaning[], wish: string): string {
  const typed = wish.split(/[^\p{L}\p{M}\p{N}\u200c]+/u)
  const words = meanings.flatMap((meaning) => (meaning.kind === 'unknown' ? (meaning.words?.split(' ') ?? []) : []))
  return words.map((word) => typed.find((one) => plainText(one) === word) ?? word).join('، ')
}

/** Where a clip of that shape shows it. */
function sunOf({ sun, isLow }: Light, aspect: number): string {
  const at = `cx="${640 + Math.min(340, 190 * aspect)}" cy="${isLow ? 400 : 150}"`
  return sun ? `<circle ${at} r="120" fill="${sun}" opacity=".25"/><circle ${at} r="62" fill="${sun}"/>` : ''
}

const clouds = `<g fill="#fff" opacity=".35">${[120, 560, 1010].map((x, i) => `<path transform="translate(${x} ${130 + (i % 2) * 70})" d="M0 60q-50 0-50-36t50-36q10-50 66-50t70 44q64-6 64 40t-56 38z"/>`).join('')}</g>`

const fog = `<path d="M-1000-1000H2300V1700H-1000z" fill="#e8ecef" opacity=".4"/><g ${moving('float', 60, 0.06)} stroke="#fff" stroke-linecap="round" opacity=".35"><path d="M-100 330H620M760 400H1500" stroke-width="46"/><path d="M300 480H1100M-100 560H420" stroke-width="60"/></g>`

const stars = `<g fill="#fff">${Array.from({ length: 60 }, (_, index) => `<circle cx="${(index * 397) % 1280}" cy="${(index * 151) % 420}" r="${1.5 + (index % 3)}"/>`).join('')}</g>`

/** Rain and snow, or the sun and moon that are named, behind the panes of the room. */
function inWindow(weather: DrawnScene['weather'], light: Light | undefined): string {
  if (weather !== 'rain' && weather !== 'snow')
    return light?.sun ? `<circle cx="830" cy="${light.isLow ? 350 : 130}" r="44" fill="${light.sun}"/>` : ''
  const fall = weather === 'rain' ? 'l-8 34' : 'h.1'
  const drops = Array.from(
    { length: 90 },
    (_, index) => `M${345 + ((index * 197) % 590)} ${50 + ((index * 83) % 340)}${fall}`,
  )
  const move = weather === 'rain' ? moving('fall', 30, 4) : moving('fall', 60, 0.5)
  return `<g ${move}><path d="${drops.join('')}" stroke="#fff" stroke-opacity=".6" stroke-width="${weather === 'rain' ? 3 : 9}" stroke-linecap="round"/></g>`
}

/** Houses have light behind their windows. */
const lampsOn = (drawing: string) => drawing.replaceAll('fill="#83cbff" d="M23.14', 'fill="#ffe08a" d="M23.14')

/** Less light on what `content` shows. */
const dimmed = (light: number, content: string) => lit(content, light, 0)

const whitened = (content: string) => lit(content, 0.3, 0.66)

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
