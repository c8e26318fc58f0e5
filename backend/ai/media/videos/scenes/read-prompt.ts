import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isSmall } from './thing-words.ts'
import { isChild, joined, type Meaning, vocabulary } from './vocabulary.ts'

const plurals = ['هایش', 'هاش', 'هایشان', 'هایی', 'های', 'ها', 'es', 's']
const endings = ['ای', 'ی', 'ام', 'م', 'اش', 'ش', 'ات', 'ت', 'مان', 'مون', 'شان', 'شون', 'رو']
/** Of short words they would make others: «گلو» is no «گل». Written apart, «و» joins two. */
const endingsOfLong = ['و', 'ا']
/** «و نان» isn't «ون‌ها». */
const pluralsOfWords = [...plurals, 'ان']
/** «رنگی» isn't «رنگ», nor «سهم» «سه». */
const endless = new Set<Meaning['kind']>([
  'plain',
  'inside',
  'beneath',
  'without',
  'number',
  'move',
  'flight',
  'drive',
  'use',
])
const longestPhrase = 5

const film = '(?:(?:یه|یک) )?(?:ویدیو|ویدئو|فیلم|کلیپ|تیزر|انیمیشن)(?:ی|یی)?(?: (?:کوتاه|تبلیغاتی))?'
const wanted = '(?:می[ ‌]?خوا(?:م|هم|یم)|لازم دار(?:م|یم)|بساز(?:ید|ین)?|درست کن(?:ید|ین)?)'
const aroundWish = new RegExp(
  `^(?:لطفاً? )?(?:${wanted} )?${film} (?:از|درباره(?:ٔ|‌ی)?|با موضوع) | (?:(?:را|رو|برام|برایم) )*${wanted}(?: لطفاً?)?[.!؟?]*$`,
  'gu',
)

/** «سلام، یه ویدیو از … میخوام ممنون»: only what it shows. */
export const wishOf = (prompt: string): string => {
  const wish = withoutThanks(withoutGreeting(prompt.trim())).replace(aroundWish, '').trim()
  return wish || prompt.trim()
}

/** All that a prompt asks for, in its order; a word that nobody can draw is "unknown". */
export function readPrompt(prompt: string): Meaning[] {
  const sentences = plainText(prompt)
    .replace(/[،,.;؛:!?؟\n]+/g, ' . ')
    // «خوابیده رو کاناپه»
    .replace(/(?<=(?:خوابیده|نشسته|ایستاده|کشیده|داده) )رو(?= )/g, 'روی')
  const words = sentences.match(/[\p{L}\p{N}\u200c]+|\./gu) ?? []
  const meanings: Meaning[] = []
  for (let index = 0; index < words.length; ) {
    const { length, found } = phraseAt(words, index)
    index += length
    if (found[0]!.kind === 'without') {
      const { end, denied } = deniedAt(words, index)
      meanings.push({ kind: 'without', denied })
      index = end
    } else meanings.push(...beside(meanings, found))
  }
  return withColors(meanings)
}

export const deniedIn = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) => (meaning.kind === 'without' ? meaning.denied : []))

/** «بدون ماشین و آدم» denies both. */
function deniedAt(words: string[], start: number): { end: number; denied: Meaning[] } {
  const denied: Meaning[] = []
  let end = start
  for (;;) {
    const { length, found } = phraseAt(words, end)
    end += length
    if (['adjective', 'color', 'number'].includes(found[0]!.kind)) continue
    denied.push(...found)
    const isList = ['و', 'یا', 'and', 'or'].includes(words[end]!) && found.some(canBeMany)
    if (!isList || !phraseAt(words, end + 1).found.some(canBeMany)) return { end, denied }
    end++
  }
}

/** What is found next, as the words before it want it. */
function beside(before: Meaning[], found: Meaning[]): Meaning[] {
  const last = before.at(-1)
  if (!last || !found.some(canBeMany)) return found
  // A car called by its make is one car, but "baby elephant" is no baby and «گربه پرنده» no bird.
  if (isSame(last, found[0]!)) return []
  // «ماهیگیر پیر» is one man.
  const role = before.findLastIndex(({ kind, isRole }) => kind === 'person' && isRole)
  if (role >= 0 && isOld(found[0]!) && before.slice(role).every(({ isRole }) => isRole)) {
    before[role] = { ...before[role]!, ...found[0]! }
    return []
  }
  if (last.kind === 'person' && found[0]!.isRole) return found.filter(({ kind }) => kind !== 'person')
  if (isCompound(last, found[0]!)) return [{ kind: 'unknown' }, ...found]
  const at = before.findLastIndex(({ kind }) => kind !== 'adjective' && kind !== 'color')
  const asked = before[at]
  // «در رستوران» is where they are.
  if (found.some(({ kind }) => kind === 'place')) return found
  if (asked?.kind === 'inside' || asked?.kind === 'beneath') {
    const holdsOthers = asked.kind === 'inside' ? 'on' : 'under'
    return found.map((meaning) => (meaning.kind === 'thing' ? { ...meaning, holdsOthers } : meaning))
  }
  if (asked?.kind !== 'number') return found
  before[at] = { kind: 'adjective' }
  return counted(found, asked.count!)
}

const isSame = (one: Meaning, other: Meaning) =>
  one.kind === 'thing' && other.kind === 'thing' && one.icon === other.icon

const isOld = (meaning: Meaning) => meaning.kind === 'person' && meaning.who === 'old-man'

/** «کنار آتش گیتار می‌زند» */
const isMusic = (meaning: Meaning) => meaning.kind === 'thing' && meaning.sort === 'music'

const isCompound = (one: Meaning, other: Meaning) =>
  (one.kind === 'thing' && !one.isRole && !other.isRole && !isMusic(other) && canBeMany(other)) ||
  (one.kind === 'person' &&
    ((other.kind === 'person' && !isChild(other)) ||
      (other.kind === 'thing' && !isSmall(other) && other.icon !== 'snowman')))

function counted(found: Meaning[], count: number): Meaning[] {
  if (found.some((meaning) => meaning.count === 1)) return [{ kind: 'unknown' }]
  const people = found.filter(({ isRole, kind }) => !isRole || kind === 'person')
  const share = (index: number) => Math.ceil((count - index) / Math.max(people.length, 1))
  return found
    .map((meaning) =>
      people.includes(meaning) ? { ...meaning, count: share(people.indexOf(meaning)) } : { ...meaning, count: 1 },
    )
    .filter((meaning) => meaning.count > 0)
}

function phraseAt(words: string[], index: number): { length: number; found: Meaning[] } {
  for (let length = Math.min(longestPhrase, words.length - index); length > 0; length--) {
    const found = meaningOf(joined(words.slice(index, index + length).join('')), length === 1)
    if (found) return { length, found }
  }
  return { length: 1, found: [{ kind: 'unknown' }] }
}

function meaningOf(phrase: string, isOneWord: boolean): Meaning[] | undefined {
  const known = (some: string[]) =>
    some
      .filter((end) => phrase.endsWith(end))
      .map((end) => vocabulary.get(phrase.slice(0, -end.length)))
      .find((meanings) => meanings && !endless.has(meanings[0]!.kind))
  const one = vocabulary.get(phrase) ?? known(isOneWord && phrase.length > 4 ? [...endings, ...endingsOfLong] : endings)
  // «گل‌های لاله» are tulips.
  const many = known(isOneWord ? pluralsOfWords : plurals) ?? vocabulary.get(phrase.replace('های', ''))
  return (
    one ??
    many?.map((meaning) =>
      canBeMany(meaning) && !(meaning.isRole && meaning.kind === 'thing') ? { ...meaning, count: 3 } : meaning,
    )
  )
}

const canBeMany = ({ kind }: Meaning) => ['thing', 'person', 'trade', 'character'].includes(kind)

const hasColor = ({ kind }: Meaning) => ['thing', 'clothes', 'headscarf', 'sky', 'backdrop', 'place'].includes(kind)
const isNoun = ({ kind }: Meaning) => kind !== 'adjective'

/** Persian names a colour behind the thing, English before it. One that belongs to nothing stays by itself. */
function withColors(meanings: Meaning[]): Meaning[] {
  const colored = [...meanings]
  for (const [index, { kind, color }] of meanings.entries()) {
    if (kind !== 'color') continue
    const owners = [
      meanings.slice(0, index).findLastIndex(isNoun),
      meanings.findIndex((one, at) => at > index && isNoun(one)),
    ]
    const owner = owners.find((at) => at >= 0 && hasColor(meanings[at]!))
    if (owner === undefined) continue
    colored[owner] = { ...meanings[owner]!, color }
    colored[index] = { kind: 'plain' }
  }
  return colored
}
