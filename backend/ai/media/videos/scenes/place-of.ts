import { type Being, isAfloat, isAlive, isFlying, isTall, type Scene, sizeOf } from './being.ts'
import { type Deed, deeds } from './deeds.ts'
import { facts } from './lexicon.ts'
import type { Place } from './place.ts'
import { type PlaceName, places } from './places.ts'

const allPlaces: Record<PlaceName, Place> = places
export const placeNamed = (name: PlaceName): Place => allPlaces[name]

/** All that stand, lie or are held in the scene. */
export const everythingIn = (beings: Being[]): Being[] =>
  beings.flatMap((one) => [
    one,
    ...everythingIn([
      ...one.holds,
      ...one.near,
      ...one.load,
      ...(one.at ? [one.at.what] : []),
      ...(one.joint?.whom ?? []),
    ]),
  ])

/** With what they wear and have in one hand. */
export const shownIn = (beings: Being[]): Being[] =>
  everythingIn(beings).flatMap((one) => [one, ...one.wears, ...[one.inLeft, one.inRight].flatMap((each) => each ?? [])])

const outdoorRoles = new Set(['farmer', 'firefighter', 'soldier', 'climber', 'player'])
const indoorRoles: Partial<Record<string, PlaceName>> = {
  teacher: 'classroom',
  pilot: 'airport',
  cook: 'kitchen',
  baker: 'bakery',
  doctor: 'hospital',
  clerk: 'office',
  astronaut: 'moon',
}
const ownPlaces: Partial<Record<string, PlaceName>> = {
  'flag-iran': 'meadow',
  camera: 'meadow',
  telescope: 'meadow',
  fireplace: 'room',
}

const homely =
  /^(?:mirror|television|desktop-computer|laptop|samovar|sewing-machine|mantelpiece-clock|framed-picture|radio)$/

/** What says most about where all the others are. */
const weightOf = (one: Being) =>
  one.kind === 'furniture'
    ? 5
    : isAfloat(one)
      ? 4
      : one.kind === 'vehicle' || one.kind === 'building'
        ? 3
        : one.kind === 'thing'
          ? 2
          : one.kind === 'animal'
            ? 1
            : 0

/** Those that are named, else where one expects what is there. */
export function placesIn({ places: named, beings, weather, backdrop, occasion }: Scene): PlaceName[] {
  const exact = named.filter(({ isAround }) => !isAround)
  // «چاقوی زنجان», «فرش قم»: no street is meant.
  const isStill = everythingIn(beings).every(
    (one) => !/^(?:person|animal|vehicle|building|plant|thing)$/.test(one.kind),
  )
  const isTownOnly = named.length > 0 && named.every(({ place, isAround }) => isAround && place === 'street')
  if (beings.length > 0 && isStill && isTownOnly) return ['room']
  const all = (exact.some(({ place }) => place !== 'autumn') ? exact : named).map(({ place }) => place)
  // «شهر یزد» isn't any town.
  const seenOnly = named.filter(({ isSeen, isAround }) => isSeen && isAround).map(({ place }) => place)
  if (exact.length > 0 && seenOnly.length > 0) return [...new Set([...all, ...seenOnly])]
  if (exact.length === 0 && all.some((name) => name !== 'street'))
    return [...new Set(all.filter((name) => name !== 'street'))]
  // «طلوع روی قله» is seen from below.
  const seen = beings.some((one) => !isFlying(one)) ? all : all.map((name) => (name === 'summit' ? 'mountain' : name))
  if (all.length > 0 || backdrop)
    return [...new Set(seen)].filter((name) => name !== 'mountain' || !seen.includes('summit'))
  const everything = everythingIn(beings).toSorted((one, other) => weightOf(other) - weightOf(one))
  const expected = everything.flatMap((one): PlaceName[] => {
    if (one.icon === 'tropical-fish' && one.deeds.includes('jump')) return ['sea']
    const place = ownPlaces[one.icon] ?? facts.get(one.icon)?.place
    return one.kind === 'person' || !place || place === 'sky' ? [] : [place]
  })
  const deed = beings
    .flatMap((one) => [...one.deeds, ...(one.deed ? [one.deed] : [])])
    .map((name) => (deeds[name] as Deed).where)
  const [where] = deed.filter((name) => name && !allPlaces[name].isInside)
  if (where) return [where]
  const isStillLife =
    everything.length > 0 &&
    everything.every((one) => !isAlive(one) && sizeOf(one) < 190) &&
    everything.some(({ kind }) => /^(?:reading|device|held|drink|food)$/.test(kind)) &&
    !expected.some((name) => name !== 'room' && name !== 'meadow')
  if (isStillLife && !everything.some(({ icon }) => /flag|telescope|kite/.test(icon))) return ['room']
  if (everything.some(({ icon }) => /^(?:framed-picture|birthday-cake|cake-\d+)$/.test(icon))) return ['room']
  if (
    beings.some(({ isWorker, load, kind, at }) => kind === 'person' && isWorker && load.length > 0 && at?.what.isUsual)
  )
    return ['stall']
  const isPicnic = everything.some(({ icon, load }) => icon === 'cloth' && load.some(({ icon }) => icon === 'basket'))
  if (isPicnic) return ['park']
  const [seat] = everything.filter((one) => one.kind === 'furniture' && !one.isUsual)
  if (seat && expected[0] === 'room' && !everything.some(({ kind }) => kind === 'building'))
    return [
      indoorRoles[beings.find((one) => one.role && one.role in indoorRoles)?.role ?? ''] ??
        deed.find(Boolean) ??
        'room',
    ]
  if (everything.some(({ icon }) => /^(?:yarn|goldfish-bowl)$/.test(icon))) return ['room']
  const outside = expected.find((name) => name !== 'room')
  const isSomebody = beings.some(isAlive)
  const role = beings.find((one) => one.role && one.role in indoorRoles)?.role
  const isOut = (weather && isSomebody) || beings.some(({ role }) => role && outdoorRoles.has(role))
  const isOutdoors = everything.some(
    ({ kind, icon }) =>
      ['building', 'plant', 'vehicle'].includes(kind) || (kind === 'animal' && facts.get(icon)!.size > 240),
  )
  // Flowers and candles for the dead.
  if (occasion === 'gloom' && !isSomebody && !everything.some(({ icon }) => icon === 'headstone')) return ['room']
  const hasPeople = beings.some(({ kind }) => kind === 'person')
  const isFarm = everything.some(({ icon }) =>
    /^(?:cow|ox|ewe|ram|goat|horse|donkey|chicken|rooster|barn|tractor)$/.test(icon),
  )
  const lawn: PlaceName = hasPeople && !isFarm ? 'park' : 'meadow'
  if (beings.some(({ role }) => role === 'climber')) return ['mountain']
  if (outside && (!role || isOutdoors)) return [outside === 'meadow' ? lawn : outside]
  const sells = beings.some(({ isWorker, load, kind }) => kind === 'person' && isWorker && load.length > 0)
  if (sells && !isOut) return ['stall']
  if (role && !isOut) return [indoorRoles[role]!]
  const [room] = deed.filter(Boolean)
  if (room && !outside && !isOut) return [room]
  const isHome =
    everything.some(({ pose, icon }) => pose === 'lying' || icon === 'baby') ||
    everything.some(
      ({ kind, icon, isUsual }) => (kind === 'furniture' && (!isUsual || isSomebody)) || homely.test(icon),
    ) ||
    (!isSomebody && expected.length > 0)
  if (weather === 'leaves') return ['autumn']
  return [isHome && !isOut ? 'room' : lawn]
}

/** From far to near: a town may lie below a mountain and by the sea. */
const depths: PlaceName[] =
  'space summit mountain damavand desert meadow waterfall street milad azadi bazaar autumn forest masuleh abyaneh village field park stadium airport station persepolis pasargadae yazd shrine isfahan hafez alley river lagoon sea shore pier pass road balcony viaduct clouds'.split(
    ' ',
  ) as PlaceName[]
/** All that there is of them is near. */
const isInFront = new Set<PlaceName>(
  'summit waterfall river lagoon clouds flowers lavender sunflowers wheat rice pool pier courtyard balcony viaduct bridge pass road'.split(
    ' ',
  ) as PlaceName[],
)
const landmarks = new Set<PlaceName>(['milad', 'azadi', 'mountain', 'damavand'])
/** They hide whatever else there would be. */
const isAlone = new Set<PlaceName>(['moon', 'mars', 'space', 'stage', 'underwater', 'wall', 'cabin', 'cinema'])
const towns = new Set<PlaceName>(
  'street alley courtyard bazaar village masuleh abyaneh yazd milad azadi shrine isfahan hafez persepolis pasargadae'.split(
    ' ',
  ) as PlaceName[],
)
/** Among houses nothing is seen so near that it would be as tall as they are. */
export const isTown = (place: PlaceName) => towns.has(place)

/** What one sees from where one looks out, unless something else is named. */
const outlooks: Partial<Record<PlaceName, PlaceName>> = { car: 'road', planeWindow: 'clouds' }

/** Where it all is; nothing for places that don't go together. */
export function placeOf(scene: Scene): Place | undefined {
  const told = placesIn(scene)
  // «تو اقیانوس، زیر آب»
  const named = told.includes('underwater') ? told.filter((name) => !/^(?:sea|river|shore|pool)$/.test(name)) : told
  if (scene.backdrop) return named.length === 0 ? studio(scene.backdrop) : undefined
  // «شهر زیر آب»
  if (named.some((name) => isAlone.has(name)) && scene.places.some(({ isAround }) => isAround)) return undefined
  const hasBoat = everythingIn(scene.beings).some((one) => one.kind === 'vehicle' && isAfloat(one))
  // «قایق تو جنگل»: it still needs water.
  if (hasBoat && named.every((name) => /^(?:forest|meadow|mountain|autumn|park|village)$/.test(name)))
    named.push('river')
  const all = named.map(placeNamed)
  const inside = named.filter((name) => allPlaces[name].isInside)
  if (inside.length > 0) {
    // «پنجره آشپزخانه»
    const [room] = inside.length > 1 ? inside.filter((name) => name !== 'room') : inside
    const others = named.filter((name) => !inside.includes(name) && name !== 'autumn')
    // «پنجره‌ای رو به دریا»
    const [seen] = others.filter(
      (name) =>
        !/street|village|alley/.test(name) || scene.places.some(({ place, isSeen }) => place === name && isSeen),
    )
    if (!seen) return { ...allPlaces[room!], ...(room! in outlooks && { view: allPlaces[outlooks[room!]!] }) }
    return isAlone.has(room!) ? undefined : { ...allPlaces[room!], view: allPlaces[seen] }
  }
  if (named.length > 1 && named.some((name) => isAlone.has(name))) return undefined
  const beings = everythingIn(scene.beings)
  // Nobody sees fish from the beach.
  const isOnFoot = scene.beings.some(
    (one) =>
      one.kind === 'animal' && !isAfloat(one) && /forest|meadow|ice|desert/.test(facts.get(one.icon)?.place ?? ''),
  )
  if (
    !hasBoat &&
    !isOnFoot &&
    beings.some(
      ({ icon, deeds }) =>
        (icon === 'tropical-fish' && !deeds.includes('jump')) ||
        /^(?:coral|jellyfish|octopus)$/.test(icon) ||
        (icon === 'turtle' && deeds.includes('swim')),
    ) &&
    named.some((name) => name === 'sea' || name === 'river')
  )
    return allPlaces.underwater
  const onLand = scene.beings.some(
    (one) =>
      !isAfloat(one) &&
      !isFlying(one) &&
      !(one.at && isAfloat(one.at.what)) &&
      !one.deeds.some((name) => /swim|surf|boat/.test(name)),
  )
  const nearest =
    named.find((name) => name === 'bridge') ??
    (named.includes('road') && !hasBoat ? 'road' : undefined) ??
    named.find((name) => isInFront.has(name)) ??
    named.find((name) => name === 'sea' || name === 'shore') ??
    // A tower stands in its town, a mountain behind everything.
    named.find((name) => !landmarks.has(name)) ??
    named[0]!
  const isByWater = nearest === 'sea' || nearest === 'shore'
  const shown = depths.filter(
    (name) => named.includes(name) && !(name === 'forest' && (named.includes('autumn') || named.includes('waterfall'))),
  )
  // Nobody drives on the pavement.
  const isDriven = nearest === 'street' && beings.some(({ kind, icon }) => kind === 'vehicle' && icon !== 'bicycle')
  const front = allPlaces[isByWater ? (onLand ? 'shore' : 'sea') : isDriven ? 'road' : nearest]
  return {
    ...front,
    isCentral: all.some(({ isCentral }) => isCentral) && named.length < 2,
    back: [...shown.map((name) => allPlaces[name].back), shown.includes(nearest) || isDriven ? '' : front.back].join(
      '',
    ),
    // A bridge hides the town's windows.
    lamps: named.includes('bridge') ? allPlaces.bridge.lamps! : all.map(({ lamps }) => lamps ?? '').join(''),
  }
}

/** No train comes into a room, and none crosses a bridge that is seen from its side. */
export const isTooLargeFor = (place: Place, one: Being): boolean =>
  place.isInside === true &&
  place !== allPlaces.stage &&
  (isTall(one) || (sizeOf(one) >= 390 && (one.kind === 'vehicle' || one.kind === 'thing')))

/** A spot of light on a wall without anything. */
const studio = (color: string): Place => ({
  words: '',
  back: `<path d="M-1000-1000H2300V1700H-1000z" fill="${color}"/><ellipse cx="640" cy="330" rx="760" ry="470" fill="url(#spot)"/>`,
  front: '',
  isInside: true,
})
