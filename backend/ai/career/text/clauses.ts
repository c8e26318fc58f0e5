import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { duration } from './read-job.ts'

/** A piece of a sentence with a verb of its own, and what stood before it there. */
export interface Clause {
  text: string
  /** «و», «،», «ولی»; nothing at a sentence's beginning. */
  joint: string
}

const rangeOfYears = /\d{2,4} ?(?:تا|الی|-|–) ?(?:\d{2,4}|الان|حالا|اکنون|کنون|امروز)|تاکنون/
const hasYears = (text: string) => rangeOfYears.test(latinDigits(text))

const sentenceEnd = /(?<=[.!؟?؛])\s+|\n+/
const joint = /^(?:[،,؛]?\s*(?:و|ولی|اما|and|but)|[،,؛])(?=\s|$)/
/** What they say comes behind them: «می‌خواهم … کار کنم», «دوست دارم …», «یازده سال است …». */
const goesOn = /(?:^| )(?:می‌?خوا\S*|باید|می‌?تو\S*|(?:دوست|قصد) دارم|(?:سال|ماه|ساله|ماهه) (?:است|هست))$/
/** «… بودم از سال ۹۷ تا ۱۴۰۱ و …»: when it was stands behind the verb. */
const whenBehind = new RegExp(`^ (?:از (?:سال )?[\\d۰-۹/]+(?: تا (?:سال )?\\S+)?|${duration})(?=[ ،,]|$)`, 'u')
/** «دو سال … بودم و یک سال هم …» */
const alsoLong = new RegExp(`^[،,]? و ${duration}`, 'u')
/** Verbs that are none by their looks. */
const knowing = new Set(['مسلطم', 'آشنام', 'مشغولم', 'بیکارم', 'سالمه'])

/** Cuts a text where its sentences end, and where a verb has ended a clause and another one follows. */
export function clausesOf(text: string): Clause[][] {
  return text
    .split(sentenceEnd)
    .map((sentence) => sentence.trim().replace(/[.!؟?؛]+$/, ''))
    .filter(Boolean)
    .map(cut)
}

function cut(sentence: string): Clause[] {
  const words = [...sentence.matchAll(/\S+/g)]
  const clauses: Clause[] = []
  let [start, before] = [0, '']
  const end = (at: number) => {
    const text = sentence.slice(start, at).trim()
    if (text) clauses.push({ text, joint: before })
  }
  for (const [index, { 0: word, index: place }] of words.entries()) {
    const bare = plainText(word).replace(/[^\p{L}\p{N}‌]/gu, '')
    const wordEnd = place + word.replace(/[،,؛]+$/, '').length
    const behind = wordEnd + (whenBehind.exec(sentence.slice(wordEnd))?.[0].length ?? 0)
    const rest = sentence.slice(behind)
    // «فروشنده … ۹۸-۱۴۰۰، صندوقدار … ۱۴۰۰-۱۴۰۲»
    const endsJob = /[،,]$/.test(word) && hasYears(sentence.slice(start, behind)) && hasYears(rest)
    const endsClause =
      (isVerb(bare) || knowing.has(bare)) &&
      !goesOn.test(`${words[index - 1]?.[0] ?? ''} ${bare}`) &&
      (/^[،,]/.test(rest) || hasVerb(rest) || alsoLong.test(rest))
    if (place < start || (!endsJob && !endsClause)) continue
    end(behind)
    const [between = ''] = joint.exec(rest.trimStart()) ?? []
    before = between.trim() || ' '
    start = sentence.indexOf(between, behind) + between.length
  }
  end(sentence.length)
  return clauses
}

const hasVerb = (text: string) => {
  const words = readWords(text)
  return words.hasVerb() || words.has(...knowing)
}
