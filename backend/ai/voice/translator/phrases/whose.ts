import { nounOf } from '../grammar/persian-words.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import { plainPersian } from '../words/read-words.ts'

/** Whose it is that belongs to "my sister". */
export const ownOf = (who: string): string =>
  /\b(mother|sister|daughter|wife|grandmother|aunt|girl|woman|Mom|Grandma|Ms)\b/.test(who)
    ? 'her'
    : /\b(father|brother|son|husband|grandfather|uncle|boy|man|Dad|Grandpa|Mr|he)\b/.test(who)
      ? 'his'
      : 'their'

export const ownWords = ['my', 'your', 'his', 'our', 'your', 'their']
const endings = ['م', 'ت', 'ش', 'مان', 'تان', 'شان']

/** "اتاقم" of somebody who speaks of himself is "اتاقتان" where he is spoken to. */
export function asYours({ plain, written }: Token, person: Person): Token {
  const noun = person === 4 ? undefined : nounOf(plain)
  if (noun?.owner !== person) return { plain, written }
  const yours = `${plainPersian(noun.fa)}${noun.isPlural ? 'های' : ''}تان`
  return { plain: yours, written: yours }
}

/** And back again, in a text: "اتاقتان را تمیز" becomes "اتاقم را تمیز". */
export const withOwner = (text: string, person: Person): string =>
  text.replace(/(\S+?)(\u200c?)تان(?= |$)/g, (word, stem, space) =>
    stem === 'خود' || nounOf(plainPersian(word))?.owner === 4
      ? `${stem}${space}${space && person < 3 ? 'ا' : ''}${endings[person]}`
      : word,
  )

const named =
  /\b(mother|father|brother|sister|son|daughter|husband|wife|grandfather|grandmother|uncle|aunt|boy|girl|man|woman|Mom|Dad)\b/
const several: Record<string, string> = { is: 'are', was: 'were', has: 'have', does: 'do' }

/** Persian doesn't say whether somebody is "he" or "she". */
export const asThey = (text: string): string =>
  named.test(text)
    ? text
    : text
        .replace(/\b(is|was|has|does) (he|she)\b/gi, (_, verb: string) => `${asSeveral(verb)} they`)
        .replace(
          /\b(he|she)( really)? (is|was|has|does|\w+s)\b/gi,
          (_, who: string, how = '', verb: string) =>
            `${who.startsWith('h') || who.startsWith('s') ? 'they' : 'They'}${how} ${asSeveral(verb)}`,
        )
        .replace(/\b(he|she)\b/g, 'they')
        .replace(/\b(He|She)\b/g, 'They')
        .replace(/\bhis\b|\bher\b(?= \w)/g, 'their')
        .replace(/\bhim\b|\bher\b/g, 'them')

const asSeveral = (verb: string) => {
  const plural = several[verb.toLowerCase()] ?? verb.replace(/s$/, '')
  return /^\p{Lu}/u.test(verb) ? plural.replace(/^./, (letter) => letter.toUpperCase()) : plural
}
