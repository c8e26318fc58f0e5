import { readingsOf } from './from-persian/word-readings.ts'
import { objectPronouns, subjectPronouns } from './grammar/english-phrases.ts'
import { helperWords } from './grammar/english-verb-group.ts'
import { englishFormOf } from './grammar/english-verbs.ts'
import { englishAdjectiveOf, englishNameOf, englishNounOf } from './grammar/english-words.ts'
import { verbFormOf } from './grammar/persian-verbs.ts'
import { isUnknown } from './grammar/persian-words.ts'
import type { Token } from './grammar/tokens.ts'
import { everyday, greetings } from './phrases/everyday.ts'
import { somebody } from './words/english-sentences.ts'
import { foreignPlaces } from './words/foreign-names.ts'
import * as onlyEnglish from './words/only-english.ts'
import { keyOf, type Language } from './words/read-words.ts'
import * as smallWords from './words/small-words.ts'
import { days, moments, months, times } from './words/times.ts'
import { verbs } from './words/verbs.ts'

const tables = [
  foreignPlaces,
  everyday,
  greetings,
  verbs,
  days,
  months,
  moments,
  times,
  ...Object.values(smallWords),
  ...Object.values(onlyEnglish),
].join('\n')

export const known = { fa: wordsOf(tables, 'fa'), en: wordsOf(tables, 'en') }

function wordsOf(text: string, language: Language): Set<string> {
  const found = text.match(language === 'fa' ? /[\p{Script=Arabic}\u200c]+/gu : /[a-z]+/gi) ?? []
  return new Set(found.map((word) => keyOf(word, language)))
}

/** What stands in no table of ours. */
export const unknownIn = (tokens: readonly Token[], from: Language): string[] =>
  tokens
    .filter((token) => {
      const { plain } = token
      if (
        !/^\p{L}/u.test(plain) ||
        known[from].has(plain) ||
        known[from].has(plain.replace(/(ها|s)$/, '')) ||
        /^(را|آیا|باید|نباید|جناب|سرکار|آقای|خانم|آقا|هزار|میلیون|میلیارد|تومان|ریال|دلار|یورو|درصد)$/.test(plain)
      )
        return false
      if (from === 'fa') return isUnknown(token) && !verbFormOf(plain) && readingsOf(plain).length === 0
      return !(
        subjectPronouns.test(plain) ||
        helperWords.test(plain) ||
        objectPronouns.test(plain) ||
        /^([ap]m|than|that|who|yours|mine|myself|yourself|mr|mrs|ms|dr|his|its|their|euros?|dollars?|tomans?)$/.test(
          plain,
        ) ||
        somebody[plain] !== undefined ||
        englishNounOf(plain) ||
        englishAdjectiveOf(plain) ||
        englishNameOf(plain) ||
        englishFormOf(plain)
      )
    })
    .map(({ written }) => written)
