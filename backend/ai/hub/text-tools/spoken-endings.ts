import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isVerb, joined } from '../words/verbs.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, isName, spokenWords } from './spoken-words.ts'

export const owners = new Map(Object.entries({ مون: 'مان', تون: 'تان', شون: 'شان', م: 'م', ت: 'ت', ش: 'ش' }))
export const isQuality = (word: string): boolean => adjectives.has(word) || isAdjective(word)
const inPlural = (thing: string) => `${thing}${/[ادذرزژو]$/.test(thing) ? '' : '‌'}ها`

type SpokenEnding = [pattern: RegExp, write: (rest: string, ending: string) => string | false | undefined]

/** Endings that only spoken words have, and how such a word is written if the rest of it is one. */
const spokenEndings: SpokenEnding[] = [
  // «کفشاتون», «غذام», but «فردام»
  [
    /(?<=.{3})ا([متش](?:ون)?)$/,
    (rest, owner) =>
      !isWritten(`${rest}ا`) && (isNoun(rest) || isAdjective(rest)) && `${inPlural(rest)}ی${owners.get(owner)}`,
  ],
  [/ا([متش](?:ون)?)$/, (rest, owner) => isWritten(`${rest}ا`) && `${rest}ای${owners.get(owner)}`],
  // «شناسنامه‌شم»
  [/(?<=ه‌)(?:ا?)([تش])م$/, (rest, owner) => `${rest}ا${owner} هم`],
  // «زانوش»
  [/(?<=..و)([متش])$/, (rest, owner) => isNoun(rest) && `${rest}ی${owner}`],
  // «کتابایی»
  [/(?<=.{3})ا(یی)$/, (rest, ending) => isNoun(rest) && inPlural(rest) + ending],
  // «اضافه‌کاری‌هام», «قهوه‌تون»
  [/(?<=‌ها)([متش])$/, (rest, owner) => `${rest}ی${owner}`],
  [/(?<=ه)‌([متش]ون)$/, (rest, owner) => writtenForm(rest) && `${writtenForm(rest)}‌${owners.get(owner)}`],
  [
    /‌?([متش]ون)$/,
    (rest, owner) =>
      writtenForm(rest) &&
      writtenForm(rest)!.replace(/ها$/, 'های') + (/[^اوی]ه$/.test(rest) ? '‌' : '') + owners.get(owner),
  ],
  // «پولتونو», «موهامو», «اجاره‌شو»
  [/(?<=ه)‌([متش])و$/, (rest, owner) => `${rest}‌ا${owner} را`],
  [/ها([متش])و$/, (rest, owner) => `${rest}های${owner} را`],
  [/(?<=[متش](?:ون)?)(و)$/, (rest) => writtenForm(rest) && `${writtenForm(rest)} را`],
  // «عکسشم»
  [/(?<=[تش])(م)$/, (rest) => isWritten(rest) && !isNoun(rest) && isNoun(rest.slice(0, -1)) && `${rest} هم`],
  // Short ones may be names: «کاله».
  [/(?<=.{4})(ه)$/, (rest) => isAdjective(rest) && `${rest} است`],
  [/(ن)$/, (rest) => isQuality(rest) && `${writtenForm(rest)} هستند`],
]

/** Names and foreign words end so too («مانیلا», «بوریتو», «پیلاتس»): only among other spoken words these are sure. */
const doubtfulEndings: SpokenEnding[] = [
  // «کارمندا», «همکارای»; short ones are mostly names: «نیلا», «نورا».
  [
    /(?<=.{4})ا(ی?)$/,
    (rest, ending) =>
      isNoun(writtenForm(rest) ?? '') &&
      (!isAdjective(rest) || /(?:دار|کار|گر)$/.test(rest)) &&
      inPlural(writtenForm(rest)!) + ending,
  ],
  // «چرخای»
  [/(?<=.{3})ا(ی)$/, (rest, ending) => isNoun(rest) && !isAdjective(rest) && inPlural(rest) + ending],
  // «کلاسو»
  [/(و)$/, (rest) => writtenForm(rest) && `${writtenForm(rest)} را`],
  // «آمادس»
  [/(س)$/, (rest) => (isNoun(`${rest}ه`) || isAdjective(`${rest}ه`)) && `${rest}ه است`],
]

/** The written form of a word, if there is one. */
export function writtenForm(word: string): string | undefined {
  const written = writtenWord(word)
  return written !== word || isWritten(word) ? written : undefined
}

/** A word as it is written, as far as that is sure without its neighbours; more is sure in a text that is spoken. */
export function writtenWord(word: string, isSpoken = true): string {
  const written = knownWord(word) ?? fromKnownPart(word) ?? withWrittenAn(word)
  if (written) return written
  return word.length < 4 || isName(word) || isWritten(word) || isVerb(word)
    ? word
    : (withWrittenEnding(word, isSpoken ? [...spokenEndings, ...doubtfulEndings] : spokenEndings) ?? word)
}

const knownWord = (word: string) => spokenWords.get(word) ?? writtenVerb(word)

/** Whether a word is spoken for sure: «اگه», «نمیام», «کتابتون». */
export const isSpokenWord = (word: string): boolean => joined(writtenWord(word, false)) !== joined(word)

/** The first word of a written text that is still as one speaks: «پشت ویترینه». */
export const spokenWordIn = (text: string): string | undefined =>
  (text.match(/[\p{L}\p{M}‌]+/gu) ?? []).find(
    (word) => /.{4}ه$/.test(word) && isNoun(word.slice(0, -1)) && !isWritten(word) && !isVerb(word) && !isName(word),
  )

/** What is known but for a piece before or behind it. */
function fromKnownPart(word: string): string | undefined {
  // «دربیارن»
  const [, before = '', brought = ''] = /^(در|بر)(.{4,})$/.exec(word) ?? []
  if (spokenWords.has(brought)) return before + spokenWords.get(brought)
  // «بیارمش»
  const [, verb = '', object] = /^(.+[میدن])([تش])$/.exec(word) ?? []
  const written = verb && knownWord(verb)
  if (written) return written + object
  // «خونه‌ی», but «بهت‌زده»
  const [, home = '', ending = ''] = /^([^‌]+)(‌(?:ی|ای|ام|ات|اش|تر|ترین|ها.*|[متش]ون))$/.exec(word) ?? []
  return spokenWords.has(home) ? spokenWords.get(home)! + ending.replace(/(?<=^‌[متش])ون$/, 'ان') : undefined
}

/** «گلدون», «چمدونم», «چاپخونه» */
function withWrittenAn(word: string): string | undefined {
  const [, thing = '', ending] = /^(.{2,})ون([یمتش]?|(?<=خون)ه)$/.exec(word) ?? []
  const isSpoken = isNoun(`${thing}ان`) && !isNoun(`${thing}ون`) && !isWritten(word)
  return isSpoken ? `${thing}ان${ending}` : undefined
}

function withWrittenEnding(word: string, endings: readonly SpokenEnding[]): string | undefined {
  for (const [pattern, write] of endings) {
    const [all, ending = ''] = pattern.exec(word) ?? []
    const written = all && write(word.slice(0, -all.length), ending)
    if (written) return written
  }
  return undefined
}
