import { allThings } from './dictionary.ts'
import { knownWords } from './everyday-words.ts'

/** Letters that sound the same, as the first of them. */
const alike = ['اآأإعئءؤ', 'زذضظ', 'سصث', 'تط', 'هح', 'قغ']
const firsts = new Map(alike.flatMap((letters) => [...letters].map((letter) => [letter, letters[0]!] as const)))

/** How a word sounds, as far as many write it by ear: «معزرت» and «معذرت» are one, so are «خاب» and «خواب». */
export const soundOf = (word: string): string =>
  [...word.replace(/[\u200cًٌٍَُِّْٔ]/g, '')]
    .map((letter) => firsts.get(letter) ?? letter)
    .join('')
    .replace('خوا', 'خا')
    .replace(/گ$/, 'ک')
    .replace('نب', 'مب')
    .replace(/(?!هه$)(.)\1+/g, '$1')
    // «شرو», «دانشگا»
    .replace(/(?<=..[او])[اه]$/, '')

/** Finds the words of a list by their sound. */
function soundIndex(list: () => Iterable<string>): (sound: string) => readonly string[] {
  let bySound: Map<string, string[]> | undefined
  return (sound) => {
    if (!bySound) {
      bySound = new Map()
      for (const word of list()) {
        const sound = soundOf(word)
        const others = bySound.get(sound)
        if (others) others.push(word)
        else bySound.set(sound, [word])
      }
    }
    return bySound.get(sound) ?? []
  }
}

/** The words that most people know and that sound so, the most usual ones first. */
export const wordsThatSound = soundIndex(knownWords)
/** The same among all that the dictionary has. */
export const rareWordsThatSound = soundIndex(allThings)
