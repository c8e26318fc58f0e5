import { isKnown, isShownIn, isWhole } from './can-be-drawn.ts'
import { canBeWorn } from './draw-people.ts'
import { landmarks } from './landmarks.ts'
import { lightOf } from './light-of.ts'
import type { Place } from './place.ts'
import { deniedIn, readPrompt, wishOf } from './read-prompt.ts'
import { type Light, type PlaceName, places } from './scene-words.ts'
import { arranged, subjectsOf } from './subjects.ts'
import { largeThings, placeFor } from './thing-words.ts'
import type { Meaning } from './vocabulary.ts'

export interface DrawnScene {
  back: string
  /** See-through where the back shows. */
  front: string
  weather: 'snow' | 'rain' | 'dust'
  /** How the prompt has the camera move. */
  camera?: string | undefined
  /** The prompt, where not all of it could be drawn. */
  title?: string | undefined
}

interface SceneOptions {
  unwanted?: string
  /** Width by height of the clip, which shows a part of the scene. */
  aspect?: number | undefined
}

/** A scene of what a prompt names. Who asks for more than can be drawn sees their words, not half of it. */
export function drawScene(prompt: string, { unwanted = '', aspect = 16 / 9 }: SceneOptions = {}): DrawnScene {
  const wish = wishOf(prompt)
  const asked = readPrompt(wish)
  const away = [...deniedIn(asked), ...readPrompt(unwanted).flatMap((one) => [one, ...deniedIn([one])])]
  const keys = new Set(away.map(keyOf))
  const meanings = asked.filter((meaning) => !canBeLeftOut(meaning) || !keys.has(keyOf(meaning)))
  const isSnowy = meanings.some((meaning) => meaning.kind === 'thing' && meaning.icon === 'snowman')
  const weather =
    meanings.find((meaning) => meaning.kind === 'weather')?.weather ?? (isSnowy && !keys.has(snow) ? 'snow' : 'dust')
  const light = lightOf(meanings, weather !== 'dust')
  const place = placeOf(meanings)
  const isPossible =
    isWhole(meanings) &&
    !away.some(isShownIn(placesIn(meanings), light)) &&
    !(['room', 'bridge'] as const).some(
      (place) => placesIn(meanings).includes(place) && meanings.some(isTooLargeFor(place)),
    )
  const subjects = isPossible ? subjectsOf(meanings) : undefined
  const isDrawn = place !== undefined && subjects !== undefined
  const title = isDrawn ? undefined : wish || undefined
  const { back, front, lamps = '', isInside = false } = place ?? allPlaces.meadow
  const ground = isInside ? 1 : light.ground
  return {
    back: svg(`
      <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient>
      <rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>${light.hasStars ? stars : ''}${sunOf(light)}
      ${dimmed(ground, back)}${lamps}${place === allPlaces.room ? inWindow(weather) : ''}`),
    front: svg(`
      ${dimmed(ground, weather === 'snow' && !isInside ? whitened(front) : front)}
      ${isDrawn ? dimmed(Math.sqrt(ground), arranged(subjects, aspect)) : title ? shade : ''}`),
    weather: isInside ? 'dust' : weather,
    camera: meanings.find((meaning) => meaning.kind === 'move')?.move,
    title,
  }
}

/** Without it there is still a scene. */
const canBeLeftOut = (meaning: Meaning) => isKnown(meaning) && meaning.kind !== 'light' && meaning.kind !== 'place'

/** Whatever it was counted or coloured like. */
const keyOf = (meaning: Meaning) =>
  JSON.stringify({ ...meaning, count: undefined, color: undefined, holdsOthers: undefined })

const snow = keyOf({ kind: 'weather', weather: 'snow' })

const allPlaces: Record<PlaceName, Place> = places

/** From far to near: a town may lie below a mountain and by the sea. */
const depths: PlaceName[] = [
  'space',
  'mountain',
  'desert',
  'meadow',
  'village',
  'river',
  'waterfall',
  'street',
  'milad',
  'azadi',
  'bazaar',
  'autumn',
  'forest',
  'sea',
  'road',
  'clouds',
  'moon',
  ...(Object.keys(landmarks) as PlaceName[]).filter((name) => name !== 'space'),
]

const expectedBy = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) =>
    meaning.kind === 'thing' && meaning.sort && !canBeWorn(meaning.icon)
      ? [meaning.icon === 'flag-iran' ? 'meadow' : placeFor(meaning.sort)]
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
  (place === 'room'
    ? largeThings.has(meaning.icon) && meaning.sort !== 'furniture'
    : meaning.sort === 'street' || /train|locomotive/.test(meaning.icon))

/** Those that are named, else where one expects the things. */
function placesIn(meanings: Meaning[]): PlaceName[] {
  const named = meanings.flatMap((meaning) => (meaning.kind === 'place' ? [meaning.place] : []))
  if (named.length > 0 || meanings.some(({ kind }) => kind === 'backdrop')) return named
  const expected = expectedBy(meanings)
  const holder = expectedBy(meanings.filter(({ holdsOthers }) => holdsOthers))
  if (holder[0]) return [holder[0]]
  // A fire isn't lit in the room where one expects the guitar.
  const outside = expected.find((name) => name !== 'room')
  // Who names the weather isn't in a room, and no builder works there.
  const isOutside = meanings.some(
    (meaning) => meaning.kind === 'weather' || (meaning.kind === 'trade' && outdoorTrades.has(meaning.trade)),
  )
  const isFurnished = meanings.some((meaning) => meaning.kind === 'thing' && meaning.sort === 'furniture')
  if (isFurnished && !isOutside) return ['room']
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
  // Nobody sees fish from the beach.
  if (named.includes('sea') && expected.includes('underwater')) return allPlaces.underwater
  const shown = depths.filter((name) => (isBare && name === 'meadow') || named.includes(name))
  const all: Place[] = shown
    .filter((name) => name !== 'forest' || !shown.includes('autumn'))
    .map((name) => allPlaces[name])
  // A car stands on the road by the sea, a boat lies in the sea by the road.
  const nearest =
    named.find((name) => expected.includes(name === 'road' ? 'street' : name)) ??
    named.find((name) => name === 'river') ??
    named[0]!
  return {
    ...allPlaces[nearest],
    back: all.map(({ back }) => back).join(''),
    lamps: all.map(({ lamps }) => lamps ?? '').join(''),
  }
}

const isOutdoors = (place: PlaceName) => ['street', 'forest', 'desert'].includes(place)

const studio = (color: string): Place => ({
  words: '',
  back: `<path d="M-1000-1000H2300V1700H-1000z" fill="${color}"/>`,
  front: '<ellipse cx="640" cy="625" rx="330" ry="30" opacity=".14"/>',
  isInside: true,
})

/** So that white words can be read. */
const shade = '<path d="M-1000-1000H2300V1700H-1000z" opacity=".45"/>'

const sunOf = ({ sun }: Light) =>
  sun
    ? `<circle cx="980" cy="150" r="120" fill="${sun}" opacity=".25"/><circle cx="980" cy="150" r="62" fill="${sun}"/>`
    : ''

const stars = `<g fill="#fff">${Array.from({ length: 60 }, (_, index) => `<circle cx="${(index * 397) % 1280}" cy="${(index * 151) % 420}" r="${1.5 + (index % 3)}"/>`).join('')}</g>`

/** Rain and snow behind the panes of the room. */
function inWindow(weather: DrawnScene['weather']): string {
  if (weather === 'dust') return ''
  const fall = weather === 'rain' ? 'l-8 34' : 'h.1'
  const drops = Array.from(
    { length: 90 },
    (_, index) => `M${345 + ((index * 197) % 590)} ${50 + ((index * 83) % 340)}${fall}`,
  )
  return `<path d="${drops.join('')}" stroke="#fff" stroke-opacity=".6" stroke-width="${weather === 'rain' ? 3 : 9}" stroke-linecap="round"/>`
}

/** Less light on what `content` shows. */
const dimmed = (light: number, content: string) => lit(content, light, 0)

const whitened = (content: string) => lit(content, 0.3, 0.66)

function lit(content: string, slope: number, intercept: number): string {
  const id = `light${slope.toFixed(2)}`
  const channels = ['R', 'G', 'B']
    .map((channel) => `<feFunc${channel} type="linear" slope="${slope}" intercept="${intercept}"/>`)
    .join('')
  return `<filter id="${id}" color-interpolation-filters="sRGB"><feComponentTransfer>${channels}</feComponentTransfer></filter><g filter="url(#${id})">${content}</g>`
}

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1280 720" preserveAspectRatio="xMidYMid slice">${content}</svg>`
