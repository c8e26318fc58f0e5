import { readFileSync } from 'node:fs'
import { isAdjective, isNoun } from './dictionary.ts'
import { wordList } from './word-table.ts'

let joints: ReadonlyMap<string, string> | undefined

/** Of «پیش-بینی» a half-space, of «خوش+حال» nothing. */
function allJoints(): ReadonlyMap<string, string> {
  joints ??= new Map(
    wordList(readFileSync(new URL('./compounds.txt', import.meta.url), 'utf8')).map((compound) => {
      const [first, joint, last] = compound.split(/([+-])/)
      return [`${first} ${last}`, joint === '-' ? '\u200c' : '']
    }),
  )
  return joints
}

const endings = /^(?:ها\p{L}*|تر\p{L}*|[یا]?(?:[متش](?:[او]ن)?)?[هو]?)$/u

/** What stands between two words that are one, as in «پیش بینی‌اش», if they are. */
export function jointBetween(first: string, last: string): string | undefined {
  const whole = allJoints().get(`${first} ${last}`)
  // «زیر پوشش» has nothing to do with «زیرپوش».
  // And «سخت گیره» nothing with «گیره».
  if (whole !== undefined || (!last.endsWith('ه') && (isNoun(last) || isAdjective(last)))) return whole
  for (let at = last.length - 1; at > 1; at--) {
    const joint = allJoints().get(`${first} ${last.slice(0, at)}`)
    if (joint !== undefined && endings.test(last.slice(at))) return joint
  }
  return undefined
}
