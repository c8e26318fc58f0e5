import { isOfKind } from './company.ts'
import { englishThing, isSeveral, people } from './english-things.ts'
import type { Thing } from './meaning.ts'
import { readPersianClause } from './persian-clause.ts'
import { persianThingsAt } from './persian-things.ts'
import { verbFormOf } from './persian-verbs.ts'
import { persianToken, type Token } from './tokens.ts'
import { englishClause } from './write-english.ts'

/** Stands for the thing that a relative clause tells more about, on either side of it. */
const place: Token = { plain: '⟦900⟧', written: '⟦900⟧' }
const object = persianToken('را')

type Translate = (tokens: readonly Token[]) => string | undefined

/** "بسته‌ای که فرستادید خراب بود": the package that you sent was broken. */
export function relativeToEnglish(tokens: readonly Token[], translate: Translate): string | undefined {
  const that = tokens.findIndex(({ plain }) => plain === 'که')
  const isObject = tokens[that - 1]?.plain === 'را'
  const head = headBefore(persianThingsAt(tokens, 0), isObject ? that - 1 : that)
  if (!head) return undefined
  // What is «خراب» is broken, but fruit is spoiled.
  const isEaten = ['food', 'drink'].some((kind) => isOfKind(head.en, kind))
  if (isEaten && tokens.some(({ plain }) => plain === 'خراب')) return undefined
  const said = englishThing({ ...head, isOne: false, isCertain: true }, 'subject')
  const outer = (rest: readonly Token[]) => {
    const text = translate(isObject ? [place, object, ...rest] : [place, ...rest])
    // "پیراهنی که خریدم دکمه‌اش افتاد"
    if (text?.includes(`${place.plain}’s`)) return undefined
    return text && isSeveral(head) ? inPlural(text) : text
  }
  return joined(tokens, that + 1, outer, (inner) => {
    const done = readPersianClause([place, object, ...inner], false)
    if (done && (done.subject ?? done.person !== 2))
      return `${said} that ${without(englishClause(done, undefined, undefined))}`
    const doing = readPersianClause([place, ...inner], false)
    const who = people.test(head.en) ? 'who' : 'that'
    return doing?.subject?.en === place.plain
      ? `${said} ${who} ${without(englishClause(doing, undefined, undefined))}`
      : undefined
  })
}

const severalVerbs: Record<string, string> = { is: 'are', was: 'were', has: 'have', does: 'do' }

/** "The shoes that I bought are small" */
const inPlural = (text: string) =>
  text
    .replace(/(⟦900⟧) (is|was|has|does)\b/, (_, found, verb) => `${found} ${severalVerbs[verb]}`)
    .replace(/^(is|was|has|does) (?=⟦900⟧)/, (verb) => `${severalVerbs[verb.trim()]} `)

const headBefore = (found: { thing: Thing; next: number }[], end: number): Thing | undefined => {
  const head = end > 0 ? found.find(({ next }) => next === end)?.thing : undefined
  return head && !head.count && !head.also && !head.isKept && head.person === undefined ? head : undefined
}

/** Both clauses with each other, where the first one ends so that both are understood. */
function joined(tokens: readonly Token[], start: number, outer: Translate, inner: Translate): string | undefined {
  for (let end = start + 1; end < tokens.length; end++) {
    // "کتابی که سفارش دادم اشتباهی فرستادند": what stands behind its verb isn't the first one's.
    const said = verbFormOf(tokens[end - 1]!.plain) && inner(tokens.slice(start, end))
    const whole = said && outer(tokens.slice(tokens[end]!.plain === ',' ? end + 1 : end))
    if (said && whole?.includes(place.plain)) return whole.replace(place.plain, said)
  }
  return undefined
}

const without = (text: string) => text.replace(/⟦900⟧( را)? ?/, '').trim()
