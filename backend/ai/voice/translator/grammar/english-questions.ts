import { readEnglishClause } from './english-clause.ts'
import { englishThingsAt } from './english-phrases.ts'
import { withUnknown } from './persian-endings.ts'
import { persianThing } from './persian-nouns.ts'
import type { Token } from './tokens.ts'
import { persianClause } from './write-persian.ts'

/** "Which size do you need?", "which size you need": in Persian the thing stands where any other would. */
export function whichToPersian(tokens: readonly Token[], isQuestion: boolean): string | undefined {
  const [first, ...others] = tokens
  if (!first || !/^(which|what|how)$/.test(first.plain)) return undefined
  const which: Token = { plain: 'which', written: 'which' }
  const row = first.plain === 'what' ? [which, ...others] : tokens
  for (const { thing, next } of englishThingsAt(row, 0)) {
    if (!/^(کدام|چه|چند)$/.test(thing.before?.fa ?? '') || next === row.length) continue
    const gap: Token = { plain: '⟦902⟧', written: thing.en }
    const clause = readEnglishClause([...row.slice(next), gap], isQuestion)
    if (!clause || clause.isRequest || (!isQuestion && !clause.subject)) continue
    const text = persianClause({ ...clause, isQuestion: false })
    const isCounted = thing.before!.fa === 'چند' || clause.verb.en === 'have'
    if (text?.includes(gap.plain))
      return text.replace(
        isCounted ? /⟦902⟧( را)?/ : /⟦902⟧/,
        // «به چه مدارکی نیاز دارم؟»
        first.plain === 'what' && thing.before!.fa === 'کدام'
          ? withUnknown(persianThing({ ...thing, before: { fa: 'چه', en: 'what' } }))
          : persianThing({ ...thing, isPlural: false }),
      )
  }
  return undefined
}
