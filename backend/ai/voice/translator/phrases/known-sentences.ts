import { spelledOut } from '../grammar/english-words.ts'
import { type Language, plainPersian } from '../words/read-words.ts'
import { everyday } from './everyday.ts'
import { sampleSentences } from './sample-texts.ts'

interface Slotted {
  pattern: RegExp
  /** What stands in the pattern's groups: "n" or "x". */
  slots: string[]
  translation: string
}

const pairs = (everyday + sampleSentences)
  .split('\n')
  .filter(Boolean)
  .map((line) => line.split(' = ') as [fa: string, en: string])

/** "صبح بخیر" is written in three ways. */
const oneGreeting = (sentence: string) => sentence.replace(/ به ?خیر/g, ' بخیر')

/** Without what makes no difference: signs, half-spaces, capitals, "don't" for "do not". */
const plain = (sentence: string, language: Language) =>
  (language === 'fa' ? oneGreeting(plainPersian(sentence)) : spelledOut(sentence).toLowerCase())
    .replace(/[^\p{L}\p{N}{}\s]/gu, '')
    .replace(/\s+/g, ' ')
    .trim()

const marks = '[\\u064b-\\u0652\\u0654\\u200c]*'
const slot = /\{([nx])\}/g

function toPattern(sentence: string, language: Language): RegExp {
  const parts = sentence.replace(/[.!?؟]+$/, '').split(slot)
  const source = parts.map((part, index) => {
    if (index % 2) return part === 'n' ? '([\\d۰-۹][\\d۰-۹:.,٬]*)' : '([^.!?؟،,]{1,40}?)'
    const letters = language === 'fa' ? [...plainPersian(part)].join(marks) + marks : part
    return letters.replace(/ /g, '\\s+').replace(/[?.]/g, '\\$&')
  })
  return new RegExp(`^${source.join('')}\\s*[.!?؟]*$`, 'iu')
}

function sentencesFrom(language: Language) {
  const whole = new Map<string, string>()
  const slotted: Slotted[] = []
  for (const [fa, en] of pairs) {
    const [source, translation] = language === 'fa' ? [fa, en] : [en, fa]
    const slots = [...source.matchAll(slot)].map(([, name]) => name!)
    if (slots.length > 0) slotted.push({ pattern: toPattern(source, language), slots, translation })
    else if (!whole.has(plain(source, language))) whole.set(plain(source, language), translation)
  }
  // "I am 35 years old" before "I am Sara".
  slotted.sort((a, b) => b.pattern.source.length - a.pattern.source.length)
  return { whole, slotted }
}

const known: Partial<Record<Language, ReturnType<typeof sentencesFrom>>> = {}

const asLoud = (translation: string, sentence: string) =>
  sentence.trim().endsWith('!') ? translation.replace(/\.$/, '!') : translation

/** The translation of a sentence that somebody has translated before. `translatePart` is for the names in it. */
export function knownSentence(
  sentence: string,
  from: Language,
  translatePart: (part: string) => string,
): string | undefined {
  known[from] ??= sentencesFrom(from)
  const { whole, slotted } = known[from]
  const found = whole.get(plain(sentence, from))
  if (found) return asLoud(found, sentence)
  for (const { pattern, slots, translation } of slotted) {
    const parts = pattern.exec(from === 'en' ? spelledOut(sentence.trim()) : sentence.trim())?.slice(1)
    if (!parts) continue
    return asLoud(
      translation.replace(slot, (_, name) => translatePart(parts[slots.indexOf(name)]!)),
      sentence,
    )
  }
  return undefined
}
