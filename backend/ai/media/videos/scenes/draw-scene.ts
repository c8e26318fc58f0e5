import { plainText } from '#backend/core/plain-text.ts'
import { arranged } from './arrange.ts'
import { isKnown, isNamed, isShownIn, isWhole } from './can-be-drawn.ts'
import { canBeWorn } from './draw-people.ts'
import { landmarks } from './landmarks.ts'
import { lightOf } from './light-of.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { deniedIn, readPrompt, wishOf } from './read-prompt.ts'
import { type Light, type PlaceName, places } from './scene-words.ts'
import { isBehind, sizeOf } from './sizes.ts'
import { subjectsOf } from './subjects.ts'
import { cuddly, flying, isAnimal, placeFor } from './thing-words.ts'
import type { Meaning, Of } from './vocabulary.ts'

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
      if (draw(rest, options).undrawn === undefined) return words.slice(at, at + length).join(' ')
    }
  }
  return undefined
}

function draw(wish: string, { unwanted = '', aspect = 16 / 9 }: SceneOptions): DrawnScene {
  const asked = readPrompt(wish)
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
  const standing = meanings.filter((meaning) => weather !== 'leaves' || !isLeaf(meaning))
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
  return {
    back: svg(`${sky}<rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>
      ${light.hasStars ? stars : ''}${sunOf(light, aspect)}${light.hasClouds ? clouds : ''}`),
    front: svg(`${sky}${dimmed(ground, back)}${lamps}${place === allPlaces.room ? inWindow(weather) : ''}
      ${dimmed(ground, weather === 'snow' && !isInside ? whitened(front) : front)}
      ${
        isDrawn
          ? arranged(subjects, {
              aspect,
              deck: place.deck,
              isCentral: placesIn(meanings).some((name) => allPlaces[name].isCentral),
              closest: placesIn(meanings).some(isTown) ? 1.1 : 2.2,
              shaded: (drawing) => dimmed(Math.sqrt(ground), drawing),
            })
          : ''
      }
      ${light.isFoggy && !isInside ? fog : ''}`),
    weather: isInside ? 'dust' : weather,
    leaf: leaf?.color,
    camera: meanings.find((meaning) => meaning.kind === 'move')?.move,
    undrawn: isDrawn ? undefined : unknownIn(meanings, wish) || wish || undefined,
  }
}

/** It falls, as others do. */
const isLeaf = (meaning: Meaning) =>
  (meaning.kind === 'thing' && meaning.icon === 'fallen-leaf') ||
  (meaning.kind === 'use' && meaning.sorts.startsWith('fallen-leaf'))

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

const allPlaces: Record<PlaceName, Place> = places

/** From far to near: a town may lie below a mountain and by the sea. */
const depths: PlaceName[] = [
  'space',
  'mountain',
  'desert',
  'meadow',
  'waterfall',
  'street',
  'milad',
  'azadi',
  'bazaar',
  'autumn',
  'forest',
  'river',
  'village',
  'sea',
  'shore',
  'pier',
  'road',
  'clouds',
  'moon',
  ...(Object.keys(landmarks) as PlaceName[]).filter((name) => name !== 'space'),
]

const ownPlaces: Partial<Record<string, PlaceName>> = {
  'flag-iran': 'meadow',
  'fishing-pole': 'river',
  camera: 'meadow',
  telescope: 'meadow',
  'spiral-shell': 'shore',
  crab: 'shore',
}

const expectedBy = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) =>
    meaning.kind === 'thing' && meaning.sort && !canBeWorn(meaning.icon)
      ? [ownPlaces[meaning.icon] ?? placeFor(meaning.sort)]
      : [],
  )

/** A teacher stands before a board, not on a hill. */
const indoorTrades = new Set<string>(
  'teacher cook health-worker office-worker technologist scientist judge artist'.split(' '),
)

const outdoorTrades = new Set<string>(['construction-worker', 'farmer', 'firefighter'])

/** No train comes into a room, and none crosses a bridge that is seen from its side. */
const isTooLargeFor = (place: PlaceName) => (meaning: Meaning) =>
  meaning.kind === 'thing' &&
  (place === 'courtyard'
    ? meaning.icon === 'house'
    : place === 'room'
      ? (isBehind(meaning.icon) || sizeOf(meaning.icon, meaning.sort) >= 390) && meaning.sort !== 'furniture'
      : isBehind(meaning.icon) && !/train|locomotive/.test(meaning.icon))

const isOnTable = (meaning: Meaning) =>
  meaning.kind === 'thing' && !meaning.isRole && ['food', 'drink', 'held', 'reading'].includes(meaning.sort ?? '')

/** Those that are named, else where one expects the things. */
function placesIn(meanings: Meaning[]): PlaceName[] {
  const all = meanings.filter((meaning): meaning is Of<'place'> => meaning.kind === 'place')
  const exact = all.filter(({ isAround }) => !isAround)
  const named = (exact.length > 0 ? exact : all).map(({ place }) => place)
  if (named.length > 0 || meanings.some(({ kind }) => kind === 'backdrop')) return named
  // Cut flowers are beside the cup, on its table.
  const isCut = (meaning: Meaning) =>
    meaning.kind === 'thing' && cuddly.has(meaning.icon) && !isAnimal(meaning) && meanings.some(isOnTable)
  const expected = expectedBy(meanings.filter((meaning) => !isCut(meaning)))
  const holder = expectedBy(meanings.filter(({ holdsOthers }) => holdsOthers))
  if (holder[0]) return [holder[0]]
  // A fire isn't lit in the room where one expects the guitar.
  const outside =
    expected.find((name) => name !== 'room') ??
    (meanings.some(({ kind }) => kind === 'thing') && meanings.filter(isNamed).every(isLeaf) ? 'autumn' : undefined)
  // Whoever is out in the weather isn't in a room, and no builder works there; tea is warm behind the window.
  const isInside = expected.length > 0 && !outside && !meanings.some(isSomebody)
  const isOutside = meanings.some(
    (meaning) =>
      (meaning.kind === 'weather' && !isInside) || (meaning.kind === 'trade' && outdoorTrades.has(meaning.trade)),
  )
  const isFurnished = meanings.some(
    (meaning) => meaning.kind === 'cloth' || (meaning.kind === 'thing' && meaning.sort === 'furniture'),
  )
  const isAsleep = meanings.some((meaning) => meaning.kind === 'mood' && meaning.mood === 'sleeping')
  if ((isFurnished || (isAsleep && !outside)) && !isOutside) return ['room']
  if (meanings.some((meaning) => meaning.kind === 'trade' && meaning.trade === 'singer')) return ['stage']
  if (meanings.some((meaning) => meaning.kind === 'trade' && meaning.trade === 'astronaut')) return ['moon']
  const isAtWork = meanings.some((meaning) => meaning.kind === 'trade' && indoorTrades.has(meaning.trade))
  return [outside ?? (isOutside ? undefined : (expected[0] ?? (isAtWork ? 'room' : undefined))) ?? 'meadow']
}

/** Where it all is; nothing for places that don't go together. */
function placeOf(meanings: Meaning[]): Place | undefined {
  const named = placesIn(meanings)
  const expected = expectedBy(meanings)
  const backdrop = meanings.find((meaning) => meaning.kind === 'backdrop')
  if (backdrop) return named.length === 0 ? studio(backdrop.color ?? '#f4f4f4') : undefined
  if (named.includes('room'))
    return named.every((name) => name === 'room' || name === 'street') && !expected.some(isOutdoors)
      ? allPlaces.room
      : undefined
  const isBare = named.every((name) => name === 'road')
  if (named.length > 1 && named.some((name) => isAlone.has(name))) return undefined
  // Nobody sees fish from the beach.
  if (named.includes('sea') && expected.includes('underwater')) return allPlaces.underwater
  const shown = depths.filter((name) => (isBare && name === 'meadow') || named.includes(name))
  const all: Place[] = shown.filter((name) => !isHidden(name, shown)).map((name) => allPlaces[name])
  // A car stands on the road by the sea, a boat lies in the sea by the road.
  const nearest =
    named.find((name) => name === 'bridge') ??
    (named.includes('road') && !expected.includes('sea') ? 'road' : undefined) ??
    named.find((name) => expected.includes(name === 'road' ? 'street' : name)) ??
    named.find((name) => isInFront.has(name)) ??
    named[0]!
  // Boats lie in the water, where nobody stands.
  const waterside = expected.includes('sea') || meanings.some(isInWater) ? 'sea' : 'shore'
  const isByWater = (nearest === 'sea' && meanings.some(isOnFeet)) || nearest === 'shore'
  return {
    ...allPlaces[isByWater ? waterside : nearest],
    back: all.map(({ back }) => back).join(''),
    // A bridge hides the town's windows.
    lamps: shown.includes('bridge') ? '' : all.map(({ lamps }) => lamps ?? '').join(''),
  }
}

/** There are trees beside a waterfall anyway. */
const isHidden = (name: PlaceName, shown: PlaceName[]) =>
  (name === 'forest' && shown.includes('autumn')) || (/forest|autumn/.test(name) && shown.includes('waterfall'))

const isSomebody = ({ kind }: Meaning) => ['person', 'trade', 'deed', 'character'].includes(kind)

const isOnFeet = (meaning: Meaning) => isSomebody(meaning) || (meaning.kind === 'thing' && !(meaning.icon in flying))

/** All that there is of them is near. */
const isInFront = new Set<PlaceName>([
  'waterfall',
  'river',
  'clouds',
  'flowers',
  'lavender',
  'sunflowers',
  'wheat',
  'rice',
  'pool',
  'pier',
  'courtyard',
])

const towns = new Set<PlaceName>([
  'street',
  'alley',
  'courtyard',
  'bazaar',
  'village',
  'milad',
  'azadi',
  'shrine',
  'isfahan',
  'hafez',
  'persepolis',
])
/** Among houses nothing is seen so near that it would be as tall as they are. */
const isTown = (place: PlaceName) => towns.has(place)

/** They hide whatever else there would be. */
const isAlone = new Set<PlaceName>(['moon', 'space', 'stage', 'underwater'])

const isInWater = (meaning: Meaning) =>
  (meaning.kind === 'deed' && /swim|surf|row/.test(meaning.deed)) ||
  (meaning.kind === 'character' && meaning.character === 'woman-merpeople')

const isOutdoors = (place: PlaceName) => ['street', 'forest', 'desert'].includes(place)

const studio = (color: string): Place => ({
  words: '',
  back: `<path d="M-1000-1000H2300V1700H-1000z" fill="${color}"/>`,
  front: '<ellipse cx="640" cy="625" rx="330" ry="30" opacity=".14"/>',
  isInside: true,
})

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

/** Rain and snow behind the panes of the room. */
function inWindow(weather: DrawnScene['weather']): string {
  if (weather !== 'rain' && weather !== 'snow') return ''
  const fall = weather === 'rain' ? 'l-8 34' : 'h.1'
  const drops = Array.from(
    { length: 90 },
    (_, index) => `M${345 + ((index * 197) % 590)} ${50 + ((index * 83) % 340)}${fall}`,
  )
  const move = weather === 'rain' ? moving('fall', 30, 4) : moving('fall', 60, 0.5)
  return `<g ${move}><path d="${drops.join('')}" stroke="#fff" stroke-opacity=".6" stroke-width="${weather === 'rain' ? 3 : 9}" stroke-linecap="round"/></g>`
}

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
