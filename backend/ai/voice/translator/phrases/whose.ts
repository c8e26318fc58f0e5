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
