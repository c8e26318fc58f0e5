import { halfOf } from './halves.ts'
import { isNamed, isPerson, keyOf, type Noun, stemOf } from './nouns.ts'
import type { Amount, Asked, Story } from './story.ts'
import { isCoin, stemsOf, wordsOf } from './story-parts.ts'

const none: Noun = { words: [] }

/** Without those that only name something: «یک کتاب ۲۴۰ صفحه دارد», «دو مدرسه روی هم». */
function withoutArticles({ clauses, amounts, asked }: Story): Amount[] {
  const isMentioned = (noun: Noun) =>
    [
      ...amounts.flatMap((other) => [other.noun, ...(other.per ? [other.per.noun] : [])]),
      asked.noun,
      asked.per ?? none,
    ].some((other) => other !== noun && isNamed(other) && keyOf(other) === keyOf(noun))
  // «یک بسته بیسکویت ۱۲ عدد دارد»: biscuits.
  const isHolder = ({ noun, clause }: Amount, next: Amount | undefined) =>
    noun.words.length > 1 && next?.clause === clause && !isNamed(next.noun) && Number(next.value) < 1000
  const isArticle = (amount: Amount, at: number) => {
    const { value, noun, per } = amount
    const isThing = value === '1' && !noun.unit && !per && noun.words.length > 0
    return isThing && !isMentioned(noun) && !isHolder(amount, amounts[at + 1])
  }
  const articles = amounts.filter(isArticle)
  for (const { clause, noun, preposition } of articles) {
    const { names, others } = clauses[clause]!
    // «یک کتاب ۳۵ هزار تومانی خرید»: the book buys nothing.
    const isObject = amounts.some((other) => other.isKind && other.per?.noun === noun)
    if (preposition || isObject) others.push({ preposition: preposition ?? 'را', words: [...noun.words] })
    else names.push(...noun.words)
  }
  const isBoth = ({ clause, value, noun, per }: Amount) =>
    clause === asked.clause &&
    clauses[clause]!.isTogether &&
    !per &&
    !noun.unit &&
    Number(value) === amounts.length - articles.length - 1 &&
    clauses.slice(0, clause).some((other) => stemsOf(wordsOf(other)).has(keyOf(noun)))
  return amounts.flatMap((amount, at): Amount[] => {
    if (articles.includes(amount) || isBoth(amount)) return []
    const before = amounts[at - 1]
    const name =
      before && articles.includes(before) && before.clause === amount.clause
        ? before.noun.words.at(amount.isKind ? 0 : -1)
        : undefined
    const isOfArticle = articles.some(({ noun }) => noun === amount.per?.noun)
    return [{ ...amount, behind: amount.behind ?? name, ...(isOfArticle && { per: undefined }) }]
  })
}

const qualities = 'قرمز آبی سبز زرد سفید سیاه مشکی نارنجی بنفش صورتی قهوه‌ای طلایی بزرگ کوچک'.split(' ')

interface Known {
  /** The thing that was counted last. */
  counted: Noun | undefined
  coin: Noun
  asked: Asked
}

/** What an amount counts, also where it doesn't say so itself. */
function nounOf(amounts: readonly Amount[], index: number, { counted, coin, asked }: Known): Noun {
  const { value, noun, isShare, per, clause } = amounts[index]!
  // «۴ میلیون اجاره»
  if (!noun.unit && !isPerson(noun) && Number(value) >= 100_000 && Number(value) % 1000 === 0) return coin
  // «۵ تیلهٔ قرمز و ۴ تا سبز»
  if (counted && !noun.unit && qualities.includes(noun.words[0] ?? ''))
    return { words: [counted.words[0]!, ...noun.words] }
  if (isNamed(noun) || isShare) return noun
  const [before, next] = [amounts[index - 1], amounts[index + 1]]
  // «۱۶۵ و ۱۷۲ سانت»
  const following = next?.clause === clause && next.noun.unit && !next.per ? next.noun : undefined
  // «یک بسته بیسکویت ۱۲ عدد دارد»
  const isInside = before?.value === '1' && before.clause === clause && before.noun.words.length > 1
  if (isInside && !following) return { words: before.noun.words.slice(1) }
  if (Number(value) >= 1000) return coin
  if (following) return following
  // «۸ بسته آدامس، هر بسته ۵ عدد»
  const isOfEach = per && counted && isNamed(per.noun) && keyOf(per.noun) === keyOf(counted)
  if (isOfEach) return counted.words.length > 1 ? { words: counted.words.slice(1) } : asked.noun
  return counted ?? noun
}

/** «دلار ۶۰ هزار تومان», «تکه‌های ۷۵ سانتی‌متری»: so much for each of what stands before it. */
function pricedThing({ behind, isKind }: Amount, noun: Noun, others: readonly Noun[], asked: Noun): Noun | undefined {
  if (!behind) return undefined
  const isBehind = (other: Noun) => isNamed(other) && keyOf(other) === stemOf(behind)
  return isCoin(noun) || isKind || (noun.unit && isBehind(asked)) ? [...others, asked].find(isBehind) : undefined
}

/** «چند تا», «چند تا سالم», «چقدر شیر»: what is asked takes its name from the amounts, too. */
function namedAsked(asked: Asked, amounts: readonly Amount[], last: Noun | undefined): Asked {
  const { noun, isCounted } = asked
  const things = amounts.map((amount) => amount.noun).filter((thing) => !thing.unit && isNamed(thing))
  const isOther = (thing: Noun) => !isPerson(thing) && !(asked.per && keyOf(asked.per) === keyOf(thing))
  const counted = things.findLast(isOther) ?? last
  // «بین ۹ بچه تقسیم کردم؛ به هر کدام چند تا رسید؟»
  const others =
    isCounted && !isNamed(noun) ? things.filter((thing) => !counted || keyOf(thing) !== keyOf(counted)) : []
  const per = asked.per && (isNamed(asked.per) ? asked.per : (others.at(-1) ?? counted))
  const withPer = { ...asked, ...(per && { per }) }
  const isState = noun.words.length === 1 && halfOf(noun.words) && !/^(?:پسر|دختر|مرد|زن|آقا|خانم)/.test(noun.words[0]!)
  if (isCounted && counted && isState) return { ...withPer, noun: { words: [...counted.words, ...noun.words] } }
  if (isCounted && !isNamed(noun)) return { ...withPer, noun: counted ?? noun }
  const measured = amounts.find((amount) => amount.noun.unit && amount.noun.words.includes(noun.words[0] ?? ''))
  return { ...withPer, noun: measured && !noun.unit ? measured.noun : noun }
}

/** A story in which each amount says what it counts. Nothing where two kinds of money are in it. */
export function withNouns(story: Story): Story | undefined {
  const { clauses, asked } = story
  const amounts = withoutArticles(story)
  const money = new Set([...amounts.map(({ noun }) => noun), asked.noun].filter(isCoin).map(({ unit }) => unit!))
  if (money.size > 1) return undefined
  const coin: Noun = { unit: [...money][0] ?? 'پول', words: [] }
  const isThing = (noun: Noun) => !noun.unit && noun.words.length > 0
  let counted = [...amounts.map(({ noun }) => noun), asked.noun].find(isThing)
  const named = amounts.map((amount, index): Amount => {
    const noun = nounOf(amounts, index, { counted, coin, asked })
    const last = counted
    if (isThing(noun)) counted = noun
    const others = amounts.filter((other) => other !== amount).map((other) => other.noun)
    const thing = pricedThing(amount, noun, others, asked.noun)
    const per = amount.per ?? (thing && { value: '1', noun: thing })
    // «هر کدام», «دانه‌ای»: one of what was counted last
    const each = per && (isNamed(per.noun) ? per : { ...per, noun: last ?? counted ?? per.noun })
    return { ...amount, noun, ...(each && { per: each }) }
  })
  return { clauses, amounts: named, asked: namedAsked(asked, named, counted) }
}
