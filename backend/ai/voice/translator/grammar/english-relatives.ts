import { readEnglishClause } from './english-clause.ts'
import { pluralOf } from './english-endings.ts'
import { englishThingsAt, subjectPronouns } from './english-phrases.ts'
import { isSomebody, people } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import type { Thing } from './meaning.ts'
import { withUnknown } from './persian-endings.ts'
import { persianThing } from './persian-nouns.ts'
import { englishTokens, type Token } from './tokens.ts'
import { persianClause } from './write-persian.ts'

/** Stands for the thing that a relative clause tells more about, on either side of it. */
const place: Token = { plain: '⟦900⟧', written: '⟦900⟧' }

/** In words: what tells still more isn't surely understood. */
const longest = 14

type Read = (tokens: readonly Token[]) => string | undefined

/** "The link you sent me does not work", "Enter the code that we sent to your phone" */
export function relativeToPersian(tokens: readonly Token[], read: Read): string | undefined {
  for (let start = 0; start < tokens.length - 2; start++) {
    // It begins where its "the" or its adjective does.
    if (start > 0 && englishThingsAt(tokens, start - 1).some(({ next }) => next > start)) continue
    for (const { thing, next } of englishThingsAt(tokens, start)) {
      const aside = besides(tokens, start, thing, next, read)
      if (aside) return aside
      const word = tokens[next]?.plain ?? ''
      const isPronoun = subjectPronouns.test(word)
      // "the man sitting next to me"
      const isDoing = isSomebody(thing.en) && englishFormOf(word)?.form === 'ing'
      if (!(isPronoun || isDoing || /^(that|which|who|where)$/.test(word)) || !isHead(thing)) continue
      for (let end = Math.min(tokens.length, next + longest); end >= next + 2; end--) {
        const isWanted = tokens.slice(0, start).some(({ plain }) => /^(need|want|looking|look|would)$/.test(plain))
        const gap: Token = { ...place, written: tokens[next - 1]!.plain }
        const inner = more(
          [
            ...(isDoing ? englishTokens(beingThen(thing, tokens.slice(end))) : []),
            ...tokens.slice(isPronoun || isDoing ? next : next + 1, end),
          ],
          thing,
          word,
          isWanted && (!thing.isCertain || thing.isKept === true),
        )
        const rest = tokens.slice(tokens[end]?.plain === ',' ? end + 1 : end)
        const outer = inner && read([...tokens.slice(0, start), gap, ...rest])
        if (inner && outer?.includes(place.plain)) return joined(outer, thing, inner, rest.length === 0)
      }
    }
  }
  return undefined
}

/** "The man sitting next to me was sleeping" */
function beingThen({ isPlural }: Thing, rest: readonly Token[]): string {
  const wasSo = rest.some(({ plain }) => /^(was|were|had|did)$/.test(plain) || englishFormOf(plain)?.form === 'past')
  return wasSo ? (isPlural ? 'were' : 'was') : isPlural ? 'are' : 'is'
}

/** "My sister, who lives in London, is coming" */
function besides(tokens: readonly Token[], start: number, thing: Thing, next: number, read: Read): string | undefined {
  if (tokens[next]?.plain !== ',' || !/^(who|which)$/.test(tokens[next + 1]?.plain ?? '')) return undefined
  const end = tokens.findIndex(({ plain }, at) => at > next && plain === ',')
  const said = end > 0 ? more(tokens.slice(next + 2, end), thing, 'who', false) : undefined
  const outer = said && read([...tokens.slice(0, start), place, ...tokens.slice(end + 1)])
  return outer?.includes(place.plain) ? outer.replace(place.plain, `${persianThing(thing)} که ${said}،`) : undefined
}

const isHead = ({ person, isKept, also, fa, en, owner, before }: Thing) =>
  person === undefined &&
  !also &&
  // "This is the third time I have called"
  !/^(time|way|reason|day|night|moment|year|week|month)$/.test(en) &&
  !/^(کدام|چند)$/.test(before?.fa ?? '') &&
  owner?.person === undefined &&
  (!isKept || /^(کسی|چیزی)$/.test(fa))

/** What the clause says of its head: "که به من فرستادید", "که در آن به دنیا آمدم". */
function more(inner: readonly Token[], head: Thing, word: string, isWish: boolean): string | undefined {
  const isDoing = !/^(where)$/.test(word) && !subjectPronouns.test(inner[0]?.plain ?? '')
  const gap: Token = { ...place, written: head.isPlural ? pluralOf(head.en) : head.en }
  const row = isDoing ? [gap, ...inner] : [...inner, ...(word === 'where' ? englishTokens('in') : []), gap]
  const clause = readEnglishClause(row, false)
  const text = clause && !clause.isRequest ? persianClause(isWish ? { ...clause, tense: 'wish' } : clause) : undefined
  if (!text?.includes(place.plain)) return undefined
  const itself = people.test(head.en) ? 'او' : 'آن'
  return text
    .replace(/(?<=(?:^| )(?:در|به|از|با|برای|روی|کنار|دنبال|دربارهٔ) )⟦900⟧/, itself)
    .replace(/⟦900⟧( را)? ?/, '')
    .trim()
}

/** "هتلی که رزرو کردم گران بود", but "این هتلی است که رزرو کردم" */
function joined(outer: string, head: Thing, said: string, isLast: boolean): string | undefined {
  const isNew = !head.isCertain || head.isKept
  const isToldOf = /. ⟦900⟧ (است|نیست|بود|نبود)$/.test(outer)
  const name =
    head.en === 'people' && head.qualities.length === 0
      ? 'کسانی'
      : withUnknown(persianThing({ ...head, isOne: false, isCertain: true }))
  if ((!isNew && !isToldOf) || outer.startsWith(place.plain))
    return outer.replace(/⟦900⟧( را)?/, `${name}$1 که ${said}`)
  return isLast ? `${outer.replace(/⟦900⟧( را)?/, name)} که ${said}` : undefined
}
