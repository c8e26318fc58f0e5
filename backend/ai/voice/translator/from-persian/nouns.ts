import { isMass, usuallySeveral } from '../grammar/english-things.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Token } from '../grammar/tokens.ts'
import { behind } from './behind.ts'
import { measureWords } from './noun-words.ts'
import { closing, isClosed, kept, type Phrase, type Reader } from './phrase.ts'
import { type Reading, readingsAt } from './word-readings.ts'

export function nounsAt(tokens: readonly Token[], start: number, begun: Partial<Thing>, read: Reader): Phrase[] {
  const found: Phrase[] = []
  let at = start
  const qualities: Thing['qualities'] = []
  let isCertain = begun.isCertain
  // "بهترین هتل", "اولین بار"
  const most = readingsAt(tokens, at).find(
    ({ as, degree, fa }) => as === 'quality' && (degree === 'most' || /^(اولین|آخرین|نخستین|دومین|سومین)$/.test(fa)),
  )
  if (most && most.being === undefined) {
    qualities.push({ fa: most.fa, en: most.en })
    isCertain = true
    at = most.next
  }
  // «تنها فرزند»
  const isOnly = !most && tokens[at]?.plain === 'تنها' && readingsAt(tokens, at + 1).some(({ as }) => as === 'noun')
  if (isOnly && !begun.before) {
    qualities.push({ fa: '', en: 'only' })
    isCertain = true
    at += 1
  }
  for (const reading of readingsAt(tokens, at)) {
    if (reading.as === 'quality' || /^(چیزی|کسی)$/.test(tokens[at]!.plain)) continue
    if (reading.as === 'name') {
      if (begun.before || begun.count || qualities.length > 0) continue
      found.push(...namesFrom(tokens, reading))
      continue
    }
    const { fa, en, isPlural, isOne } = reading
    // «چند وقت» is how long.
    if (en === 'time' && /^(how many|several|a few|some)$/.test(begun.before?.en ?? begun.count?.en ?? '')) continue
    // "چند سالته" asks for one's age.
    if (reading.owner !== undefined && /^(year|month|week|day|hour|night)$/.test(en)) continue
    const isKind = usuallySeveral.test(en) && !isOne && !begun.isOne && !begun.count && !begun.before
    // "دو تا نان" are loaves; what isn't counted in English needs such a word.
    if (
      begun.count &&
      begun.count.en !== 'one' &&
      isMass(en) &&
      !/^(coffee|tea|pizza|kebab|fish|ice cream|fruit|juice|sandwich)$/.test(en)
    ) {
      if (en === 'bread')
        found.push(
          ...closing(
            tokens,
            reading,
            { ...begun, fa, en: 'loaf', label: { fa: '', en: 'of bread' }, qualities },
            reading.cost,
          ),
        )
      continue
    }
    // "این ساعت ضدآب است؟"
    if (en === 'hour' && begun.before?.en === 'this') {
      found.push(...behind(tokens, reading, { ...begun, fa, en: 'watch', qualities }, reading.cost, read))
      continue
    }
    // "یه طرفش", "یه دوستم" is one of them.
    if (begun.isOne && reading.owner !== undefined) {
      found.push(
        ...behind(
          tokens,
          reading,
          { fa, en, qualities, isPlural: true, before: { fa: '', en: 'one of' } },
          reading.cost,
          read,
        ),
      )
      continue
    }
    const isPair = begun.isOne && /(^| )(shoe|boot|sock|glove|slipper|sandal|earring)$/.test(en)
    const thing: Thing = {
      ...begun,
      fa,
      en: isPair ? 'pair' : en,
      label: isPair ? { fa: '', en: `of ${en}s` } : begun.label,
      qualities,
      isPlural: isPlural || begun.isPlural,
      isKind,
      isOne: isOne || begun.isOne,
      isCertain,
    }
    // "این دوستم"
    if (
      begun.before?.en === 'this' &&
      (reading.owner !== undefined || (reading.being !== undefined && reading.being !== 2))
    )
      continue
    const isMeasured = begun.count && measureWords.has(tokens[at]!.plain) ? 1 : 0
    found.push(...behind(tokens, reading, thing, reading.cost + isMeasured, read))
  }
  return found
}

/** "علی رضایی", "آقای رضایی" */
export function namesFrom(tokens: readonly Token[], reading: Reading & { next: number }): Phrase[] {
  const begun = closing(tokens, reading, kept(reading.fa, reading.en), reading.cost)
  if (isClosed(reading)) return begun
  const others = readingsAt(tokens, reading.next).filter(({ as }) => as === 'name')
  return [
    ...others.flatMap((other) =>
      closing(tokens, other, kept('', `${reading.en} ${other.en}`), reading.cost + other.cost),
    ),
    ...begun,
  ]
}
