import { isWritten } from '../words/dictionary.ts'
import { givenNames } from '../words/given-names.ts'
import { isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { writtenWord } from './spoken-endings.ts'

/** Letters that sound the same. */
const alike = ['زذضظ', 'سصث', 'تط', 'هح', 'قغ']

/** Foreign ones, whose sounds are in other words too: «متلب» is no «مطلب». */
const foreign = wordSet('تبلت تبلتم پیلاتس متلب شاتر هیتر اتود الساقی')

const isKnown = (word: string) => isWritten(word) || isVerb(word)

function* otherSpellings(word: string): Generator<string> {
  for (const [index, letter] of [...word].entries()) {
    for (const other of alike.find((letters) => letters.includes(letter)) ?? []) {
      if (other !== letter) yield word.slice(0, index) + other + word.slice(index + 1)
    }
  }
  if (word.startsWith('ا')) yield `آ${word.slice(1)}`
  // «خاهر», «خاستگاری»
  if (word.includes('خا')) yield word.replace('خا', 'خوا')
}

/** A word that isn't known, as the only known one that sounds the same: «تعتیل» is «تعطیل». */
export function soundingAlike(word: string): string | undefined {
  if (word.length < 4 || isKnown(word) || givenNames.has(word) || foreign.has(word) || writtenWord(word) !== word)
    return undefined
  // «تعتیله» is «تعطیله», and «لغوه» «لغو است».
  if (word.endsWith('ه')) {
    const thing = word.slice(0, -1)
    if (isWritten(thing)) return undefined
    const written = soundingAlike(thing)
    if (written) return `${written}ه`
  }
  const known = [...otherSpellings(word)].filter(isKnown)
  return known.length === 1 ? known[0] : undefined
}
