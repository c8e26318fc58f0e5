import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isDenial } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** They change nothing of what is said; «از», «به» and «بدون» do. */
const small = new Set(
  'را رو که و یک یه این آن همان است هست هستند می‌باشد باشد با در توی تو دارای دارد دارند یعنی شدن کردن'.split(' '),
)
/** «تولید می‌کند» says what «تولید» says, but not what «تولید می‌شود» does. */
const lightVerb = /^(?:می‌?)?(?:(کن(?:د|ند|یم|ه|ن))|(شو(?:د|ند)|شه|شن))$/

/** «چیزی», «چیزها» and «چیز» are one. */
const stemOf = (word: string) => word.replace(/(?<=.{2})(?:‌?های?|‌ای)$|(?<=.{3})ی$/, '').replaceAll('\u200c', '')

interface Meaning {
  words: string
  /** Whether something does it or it happens. */
  voice: 'does' | 'happens' | undefined
}

/** What a short answer says, whether as a sentence or as a noun: «انرژی را تولید می‌کند», «تولید انرژی». */
function meaningOf(text: string): Meaning {
  const words = inWrittenPersian(plainText(text), true)
    .replace(/[.،,؛:!«»"()]/g, ' ')
    .replace(/ (?=(?:های?|ای)(?: |$))/g, '\u200c')
    .replace(/(?<= ن?می) (?=\p{L})/gu, '\u200c')
    .split(/\s+/)
    .filter(Boolean)
  const [, does, happens] = lightVerb.exec(words.at(-1) ?? '') ?? []
  const isSentence = Boolean(does ?? happens)
  const content = (isSentence ? words.slice(0, -1) : words).filter((word) => !small.has(word)).map(stemOf)
  const ordered = isSentence && content.length > 1 ? [content.at(-1)!, ...content.slice(0, -1)] : content
  return { words: ordered.join(' '), voice: does ? 'does' : happens ? 'happens' : undefined }
}

/** Whether two answers say the same in the same order, whatever their grammar is. */
export function meansSame(one: string, other: string): boolean {
  const [first, second] = [meaningOf(one), meaningOf(other)]
  const isSameVoice = !first.voice || !second.voice || first.voice === second.voice
  return first.words !== '' && first.words === second.words && isSameVoice
}

const itemsOf = (text: string) =>
  plainText(text)
    .split(/\s*[،,؛/+-]\s*|\s+و\s+|\n/)
    .map((item) => meaningOf(item).words)
    .filter(Boolean)

/** Of a model that only lists things, how many somebody has named; nothing where they named others, too. */
export function namedItems(model: string, given: string): { named: number; all: number } | undefined {
  const items = [...new Set(itemsOf(model))]
  const isList = /[،,]/.test(model)
    ? items.length > 2
    : items.length === 2 && items.every((item) => !item.includes(' '))
  if (!isList || items.some((item) => item.split(' ').length > 2)) return undefined
  let rest = ` ${itemsOf(given).join(' ')} `
  let named = 0
  for (const item of [...items].sort((one, other) => other.length - one.length)) {
    if (!rest.includes(` ${item} `)) continue
    named += 1
    rest = rest.replace(` ${item} `, ' ')
  }
  return named > 0 && rest.trim() === '' ? { named, all: items.length } : undefined
}

const titles = new Set('ابوالقاسم حکیم دکتر مهندس استاد شیخ امام حضرت آقای خانم شاعر شاه سلطان میرزا ملا'.split(' '))

/** «حکیم ابوالقاسم فردوسی» is «فردوسی». */
export function hasFullName(name: string, given: string): boolean {
  const [words, wanted] = [given, name].map((text) => plainText(text).trim().split(/\s+/))
  const before = words!.slice(0, -wanted!.length)
  return (
    before.length > 0 &&
    words!.slice(-wanted!.length).join(' ') === wanted!.join(' ') &&
    before.every((word) => titles.has(word) || givenNames.has(word)) &&
    !before.some(isDenial)
  )
}
