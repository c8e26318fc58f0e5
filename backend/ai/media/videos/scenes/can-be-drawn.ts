import { lightsOf } from './light-of.ts'
import { deniedIn, type Meaning, type PlaceName } from './read-prompt.ts'
import { type Light, lights, lightsTogether, type Place, places } from './scene-words.ts'

const placeNamed = (name: PlaceName): Place => places[name]

export const isKnown = ({ kind }: Meaning) => !['unknown', 'color', 'number'].includes(kind)

/** Words by themselves ask for nothing. */
const isNamed = (meaning: Meaning) =>
  isKnown(meaning) && !['plain', 'adjective', 'move', 'inside', 'flight', 'drive', 'without'].includes(meaning.kind)

/** Every word can be drawn, one of them asks for something, and none contradicts another. */
export const isWhole = (meanings: Meaning[]) =>
  meanings.every(isKnown) &&
  meanings.some(isNamed) &&
  deniedIn(meanings).every(isNamed) &&
  new Set(meanings.flatMap((meaning) => (meaning.kind === 'weather' ? [meaning.weather] : []))).size < 2 &&
  meanings.every(
    (meaning) => meaning.kind !== 'place' || !meaning.color || meaning.color === placeNamed(meaning.place).color,
  ) &&
  lightsOf(meanings).every((light, _, all) =>
    all.every((other) => light === other || lightsTogether[light].includes(other)),
  )

/** Whether what is unwanted shows nevertheless: a wood without trees, a night without its moon. */
export const isShownIn = (shown: PlaceName[], light: Light) => (unwanted: Meaning) => {
  if (unwanted.kind === 'light') return lights[unwanted.light].sky[1] === light.sky[1]
  if (unwanted.kind === 'place') return shown.includes(unwanted.place)
  const part = unwanted.kind === 'thing' ? unwanted.icon : unwanted.kind === 'weather' ? unwanted.weather : undefined
  return shown.some((place) => part !== undefined && placeNamed(place).parts === part)
}
