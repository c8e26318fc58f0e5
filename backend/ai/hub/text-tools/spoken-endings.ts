import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, names, spokenWords } from './spoken-words.ts'

export const owners = new Map(Object.entries({ مون: 'مان', تون: 'تان', شون: 'شان', م: 'م', ت: 'ت', ش: 'ش' }))
export const isQuality = (word: string): boolean => adjectives.has(word) || isAdjective(word)
const inPlural = (thing: string) => `${thing}${/[ادذرزژو]$/.test(thing) ? '' : '‌'}ها`

/** Endings that only spoken words have, and how such a word is written if the rest of it is one. */
const spokenEndings: [pattern: RegExp, write: (rest: string, ending: string) => string | false | undefined][] = [
  // «کفشاتون», «غذام», but «فردام»
  [
    /(?<=.{3})ا([متش](?:ون)?)$/,
    (rest, owner) =>
      !isWritten(`${rest}ا`) && (isNoun(rest) || isAdjective(rest)) && `${inPlural(rest)}ی${owners.get(owner)}`,
  ],
  [/ا([متش](?:ون)?)$/, (rest, owner) => isWritten(`${rest}ا`) && `${rest}ای${owners.get(owner)}`],
  [
    /‌?([متش]ون)$/,
    (rest, owner) => writtenForm(rest) && writtenForm(rest) + (/[^اوی]ه$/.test(rest) ? '‌' : '') + owners.get(owner),
  ],
  // «چمدونم»
  [/(?<=.)ون([متش])$/, (rest, owner) => isNoun(`${rest}ان`) && !isNoun(`${rest}ون`) && `${rest}ان${owner}`],
  // «کارمندا», «همکارای»; short ones are mostly names: «نیلا», «نورا».
  [
    /(?<=.{4})ا(ی?)$/,
    (rest, ending) => isNoun(writtenForm(rest) ?? '') && !isAdjective(rest) && inPlural(writtenForm(rest)!) + ending,
  ],
  // «پولتونو», «موهامو», «اجاره‌شو»
  [/(?<=ه)‌([متش])و$/, (rest, owner) => `${rest}‌ا${owner} را`],
  [/ها([متش])و$/, (rest, owner) => `${rest}های${owner} را`],
  [/(و)$/, (rest) => writtenForm(rest) && `${writtenForm(rest)} را`],
  // «عکسشم»
  [/(?<=[تش])(م)$/, (rest) => isWritten(rest) && `${rest} هم`],
  // Short ones may be names: «کاله».
  [/(?<=.{4})(ه)$/, (rest) => isAdjective(rest) && `${rest} است`],
  // «آمادس»
  [/(س)$/, (rest) => (isNoun(`${rest}ه`) || isAdjective(`${rest}ه`)) && `${rest}ه است`],
  [/(ن)$/, (rest) => isQuality(rest) && `${writtenForm(rest)} هستند`],
  // «نریختن»
  [/(?<=[تد])(ن)$/, (rest) => isVerb(rest) && `${rest}ند`],
]

/** The written form of a word, if there is one. */
export function writtenForm(word: string): string | undefined {
  const written = writtenWord(word)
  return written !== word || isWritten(word) ? written : undefined
}

/** A word as it is written, as far as that is sure without its neighbours. */
export function writtenWord(word: string): string {
  const written = knownWord(word) ?? fromKnownPart(word) ?? withWrittenAn(word)
  if (written) return written
  return word.length < 4 || names.has(word) || isWritten(word) || isVerb(word)
    ? word
    : (withWrittenEnding(word) ?? word)
}

const knownWord = (word: string) => spokenWords.get(word) ?? writtenVerb(word)

/** What is known but for a piece before or behind it. */
function fromKnownPart(word: string): string | undefined {
  // «دربیارن»
  const [, before = '', brought = ''] = /^(در|بر)(.{4,})$/.exec(word) ?? []
  if (spokenWords.has(brought)) return before + spokenWords.get(brought)
  // «بیارمش»
  const [, verb = '', object] = /^(.+[میدن])([تش])$/.exec(word) ?? []
  const written = verb && knownWord(verb)
  if (written) return written + object
  // «خونه‌ی»
  const [, home = '', ending = ''] = /^([^‌]+)(‌.+)$/.exec(word) ?? []
  return spokenWords.has(home) ? spokenWords.get(home)! + ending.replace(/(?<=^‌[متش])ون$/, 'ان') : undefined
}

/** «گلدون» */
function withWrittenAn(word: string): string | undefined {
  const written = word.replace(/ون(?=$|ی$)/, 'ان')
  return word.length > 3 && written !== word && !isNoun(word) && isNoun(written) ? written : undefined
}

function withWrittenEnding(word: string): string | undefined {
  for (const [pattern, write] of spokenEndings) {
    const [all, ending = ''] = pattern.exec(word) ?? []
    const written = all && write(word.slice(0, -all.length), ending)
    if (written) return written
  }
  return undefined
}
