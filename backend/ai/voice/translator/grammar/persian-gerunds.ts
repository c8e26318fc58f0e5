import { withIng } from './english-verbs.ts'
import { englishOf, isInfinitive, verbFormOf } from './persian-verbs.ts'
import { nounOf } from './persian-words.ts'
import type { Token } from './tokens.ts'

/** "عکس گرفتن ممنوع است", "شنا کردن را دوست دارم": what one does, as a thing. */
export function gerundAt(tokens: readonly Token[], at: number) {
  for (const length of [2, 1]) {
    const row = tokens.slice(at, at + length).map(({ plain }) => plain)
    const following = tokens[at + length]
    // At the end «رفتن» is how people say «رفتند».
    if (!following || row.length < length || !isInfinitive(row.at(-1)!)) continue
    const en = englishOf(row.join(' '))
    const isSaid = following.plain === 'را' || (!verbFormOf(following.plain) && !nounOf(following.plain))
    if (en && isSaid && !en.startsWith('be ')) return { text: withIng(en), next: at + length }
  }
  return undefined
}
