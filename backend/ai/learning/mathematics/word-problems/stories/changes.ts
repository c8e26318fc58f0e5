import { halfOf } from './halves.ts'
import { isTime, keyOf, type Noun, stemOf } from './nouns.ts'
import type { Story } from './story.ts'
import { isCoin, stemsOf, type Told, wordsOf } from './story-parts.ts'
import { inTerms, roleAt, type Term } from './terms.ts'

/** Products alone. */
const productOf = (formula: string) =>
  formula
    .split('*')
    .reduce(
      (all, part) => part.split(':').reduce((value, one, at) => (at ? value / Number(one) : value * Number(one)), all),
      1,
    )

/** «۵ تا از سیب‌های رضا را خورد» takes nothing from one's own. */
function isOthers({ clauses, amounts }: Story, at: number): boolean {
  const known = stemsOf([...clauses.slice(0, at).flatMap(wordsOf), ...amounts.flatMap(({ noun }) => noun.words)])
  const from = clauses[at]!.others.filter(({ preposition }) => preposition === 'از').flatMap(({ words }) => words)
  return from.length > 1 && from.some((word) => !known.has(stemOf(word)))
}

/** Whether it makes what somebody has more or less; nothing where that isn't sure. */
function signOf(story: Story, { clause: at, isProduct }: Term, noun: Noun, isLeft: boolean): '+' | '-' | undefined {
  const { clauses } = story
  const clause = clauses[at]!
  const first = stemsOf(clauses[0]!.names)
  // «مادر علی» isn't Ali.
  const isOther = clause.names.length > 0 && !first.has(stemOf(clause.names[0]!))
  // «۷ تا دارم، مامانم ۲ تا خرید»
  const isGift = clauses[0]!.names.length === 0 && /م$|^(?:مامان|بابا)$/.test(clause.names[0] ?? '')
  const isToOwner =
    clause.hasPronoun ||
    isGift ||
    clause.others.some(
      ({ preposition, words }) => preposition === 'به' && words.some((word) => first.has(stemOf(word))),
    )
  const isGiving = /^(?:(?:پس|هدیه|قرض) ?)?(?:می ?|ب)?د(?:اد|ه|م|ن)/.test(clause.verb ?? '')
  // «علی ۱۰ سیب داشت. رضا ۵ سیب خرید.»
  if (isOther && !isToOwner && !isLeft && /^دا(?:ر|شت)/.test(clauses[0]!.verb ?? '')) return undefined
  // «۲ نفر از آن‌ها برخاستند»: a verb that nobody here knows.
  if (!clause.role && clause.late.some((word) => /[دت](?:ند|یم|م|ن)$/.test(word))) return undefined
  switch (roleAt(clauses, at)) {
    case 'loses':
      if (isOther && isGiving) return isToOwner ? '+' : undefined
      if (isOthers(story, at)) return undefined
      return '-'
    case 'gets':
      if (isOther && /گرفت|گیر/.test(clause.verb ?? '')) return undefined
      // «۳ تا نان گرفتم» is bought.
      return isCoin(noun) && isProduct ? '-' : '+'
    case 'buys':
      // Whoever buys from a shop takes from what it has.
      if (isOther && !isToOwner && !isCoin(noun)) return isLeft ? '-' : undefined
      return isCoin(noun) ? '-' : '+'
    case 'sells':
      return isCoin(noun) ? '+' : '-'
    case 'does':
      return isLeft ? '-' : undefined
    case 'has':
      return isLeft && halfOf([...wordsOf(clause)]) ? '-' : undefined
    default:
      return undefined
  }
}

/** Nobody else's share is asked for: "مریم ۵ تا به زهرا داد. زهرا چند تا دارد؟" */
function isAboutOwner({ clauses, amounts, asked }: Story): boolean {
  const [first] = amounts
  const known = stemsOf([
    ...clauses.slice(0, first!.clause + 1).flatMap(wordsOf),
    ...amounts.flatMap(({ noun }) => noun.words),
    'سالم',
    'پول',
  ])
  const given = stemsOf(
    clauses
      .slice(0, asked.clause)
      .flatMap(({ others }) => others.flatMap(({ preposition, words }) => (preposition === 'به' ? words : []))),
  )
  return wordsOf(clauses[asked.clause]!).every((word) => known.has(stemOf(word)) && !given.has(stemOf(word)))
}

/** What was there at first, with all that came and went. */
export function changed(story: Story): Told | false | undefined {
  const { clauses, asked } = story
  const question = clauses[asked.clause]!
  const wanted = halfOf(asked.noun.words) ?? halfOf(question.names)
  const isHalf =
    wanted !== undefined &&
    clauses.slice(0, asked.clause).some((clause) => halfOf(clause.names)?.side === 1 - wanted.side)
  const isLeft = question.role === 'rests' || isHalf
  const hasChange = clauses
    .slice(0, asked.clause)
    .some(({ role = '' }) => ['loses', 'gets', 'buys', 'sells'].includes(role))
  if (!isLeft && !(question.role === 'has' && hasChange)) return undefined
  if (question.isExtra && /^(?:لازم|نیاز|کم)/.test(question.verb ?? '')) return undefined
  const found = inTerms(story)
  // «روزی ۲ کیلو مصرف کنیم چند روز می‌ماند؟» is a quotient.
  if (!found) return isLeft && !isTime(asked.noun) ? false : undefined
  const { terms, noun } = found
  const [first, ...others] = terms as [Term, ...Term[]]
  // «از ۵۰ لامپ ۸ تا سوخته است»
  const isOfAll = story.amounts[0]!.preposition === 'از'
  if (!isLeft && clauses[first.clause]?.role !== 'has' && !isOfAll) return undefined
  if (!isAboutOwner(story) || question.isTogether) return false
  // «۵۰۰ هزار تومان داشتم. ۲ کیلو سیب خریدم. چقدر شد؟» asks for the price.
  const isBought = clauses.some(({ role }) => role === 'buys')
  if (isCoin(noun) && isBought && /^(?:شد|می ?ش)/.test(question.verb ?? '')) return false
  // «آدامس‌ها چقدر شد؟» asks for no money of one's own.
  const things = stemsOf(story.amounts.flatMap((amount) => amount.noun.words))
  if (isCoin(noun) && question.names.some((name) => things.has(stemOf(name)))) return false
  // «۸ میلیون اجاره می‌دهم. سالی چقدر می‌ماند؟»
  if (asked.per && !story.amounts.some(({ per }) => per && keyOf(per.noun) === keyOf(asked.per!))) return undefined
  // «۱۲ تا داشت و ۳ تا داد. چند تا داشت؟» may ask for either.
  if (!isLeft && /^(?:داشت|بود)/.test(question.verb ?? '')) return false
  // What was paid is more than the price.
  const isChange = /^(?:پس|برمی)/.test(question.verb ?? '') && others.length === 1 && isCoin(noun)
  if (isChange) {
    const [large, small] =
      productOf(first.formula) > productOf(others[0]!.formula) ? [first, others[0]!] : [others[0]!, first]
    return { formula: `${large.formula}-${small.formula}`, reason: 'قیمت را از پولی که داده شد کم می‌کنیم.', noun }
  }
  const signs = others.map((term) => signOf(story, term, noun, isLeft))
  if (signs.includes(undefined) || (signs.includes('+') && wanted)) return false
  const formula = others.reduce((whole, term, index) => `${whole}${signs[index]}${term.formula}`, first.formula)
  const hasBoth = signs.includes('+') && signs.includes('-')
  const reason = hasBoth
    ? 'از مقدار اول هر چه رفت کم می‌کنیم و هر چه آمد به آن اضافه می‌کنیم.'
    : signs.includes('+')
      ? 'هر چه آمد، به مقدار اول اضافه می‌کنیم.'
      : 'هر چه رفت، از مقدار اول کم می‌کنیم.'
  return { formula, reason, noun }
}

/** «چقدر دیگر باید جمع کنم؟» */
export function missing(story: Story): Told | false | undefined {
  const { isExtra, verb = '' } = story.clauses[story.asked.clause]!
  const isGoal =
    /^(?:کم|اضافه|جمع|پس ?انداز) ?کن/.test(verb) &&
    story.clauses.every(({ role }, at) => at === story.asked.clause || role === 'has' || !role)
  if (!isExtra && !isGoal) return undefined
  const found = inTerms(story)
  if (found?.terms.length !== 2) return false
  const [one, other] = found.terms as [Term, Term]
  if (one.isProduct || other.isProduct) return false
  const [large, small] = Number(one.formula) > Number(other.formula) ? [one, other] : [other, one]
  // Whoever has more than that lacks nothing.
  const owned = [one, other].filter(({ clause }) => /^دا(?:ر|شت)/.test(story.clauses[clause]!.verb ?? ''))
  if (owned.length === 1 && owned[0] === large && isCoin(found.noun)) return false
  return {
    formula: `${large.formula}-${small.formula}`,
    reason: 'آنچه داریم از آنچه لازم است کم می‌کنیم.',
    noun: found.noun,
  }
}
