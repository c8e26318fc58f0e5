import { isNamed, isSame, type Noun, stemOf } from './nouns.ts'
import type { Clause, Story } from './story.ts'
import { stemsOf, type Told, targetsOf } from './story-parts.ts'

const times: Noun = { unit: 'برابر', words: [] }
const has = (words: readonly string[], names: Set<string>) => words.some((word) => names.has(stemOf(word)))

/** «رضا چند سال بزرگ‌تر است؟» */
export function compared({ clauses, amounts, asked }: Story): Told | false | undefined {
  const question = clauses[asked.clause]!
  if (question.comparison === 'times') return timesAsMany({ clauses, amounts, asked })
  if (question.comparison !== 'more' && question.comparison !== 'less') return undefined
  const [one, other] = amounts
  if (!one || !other || amounts.length !== 2 || !isSame({ ...one.noun, words: [] }, { ...other.noun, words: [] }))
    return false
  if (
    one.per ||
    other.per ||
    one.isShare ||
    other.isShare ||
    clauses.some(({ comparison }) => comparison && comparison !== question.comparison)
  )
    return false
  const [large, small] = Number(one.value) > Number(other.value) ? [one, other] : [other, one]
  // Who is said to have more has to have more.
  const wanted = question.comparison === 'more' ? large : small
  const unwanted = wanted === large ? small : large
  const about = stemsOf(question.names)
  const namesOf = ({ clause, noun, behind = '' }: typeof one) =>
    one.clause === other.clause ? [behind, ...noun.words] : [...clauses[clause]!.names, ...noun.words]
  if (about.size > 0 && !has(namesOf(wanted), about) && has(namesOf(unwanted), about)) return false
  return {
    formula: `${large.value}-${small.value}`,
    reason: 'کوچک‌تر را از بزرگ‌تر کم می‌کنیم.',
    noun: asked.noun.unit || (!one.noun.unit && isSame(one.noun, other.noun)) ? asked.noun : wanted.noun,
  }
}

/** «جمعیت تهران چند برابر مشهد است؟» */
function timesAsMany({ clauses, amounts, asked }: Story): Told | undefined {
  const [one, other] = amounts
  const isPlain = amounts.every(({ per, isShare }) => !per && !isShare)
  if (!one || !other || amounts.length !== 2 || !isPlain || isNamed(asked.noun) || !isSame(one.noun, other.noun))
    return undefined
  const { names, others, hasPronoun, isOwn } = clauses[asked.clause]!
  const order = [...names, ...others.flatMap(({ words }) => words)].map(stemOf)
  const [first = -1, second = -1] = [one, other].map(({ behind = '', clause }) => {
    const [owner = behind] = one.clause === other.clause ? [] : clauses[clause]!.names
    return order.lastIndexOf(stemOf(owner))
  })
  // «بابام چند برابر من است؟» names only one of them.
  const isOneNamed = Math.min(first, second) < 0
  if (first === second || (isOneNamed && (order.length > 1 || !hasPronoun))) return undefined
  const [wanted, by] = first < second === (!isOneNamed || isOwn === true) ? [one, other] : [other, one]
  return { formula: `${wanted.value}:${by.value}`, reason: 'مقدار اولی را بر مقدار دومی تقسیم می‌کنیم.', noun: times }
}

/** "برادرش ۵ تا بیشتر از او دارد", "پدر ۳ برابر پسرش سن دارد": one is known by the other. */
export function related(story: Story): Told | false | undefined {
  const { clauses, amounts, asked } = story
  const at = clauses.findIndex(({ comparison }, index) => comparison && index !== asked.clause)
  if (at < 0) return undefined
  const another = timesAnother(story, at)
  if (another) return another
  const relation = { ...clauses[at]! }
  const own = amounts.filter(({ clause }) => clause === at)
  const known = amounts.filter(({ clause }) => clause !== at)
  const [by] = own
  const [state] = known
  const isPlain = amounts.every(({ per, isShare }) => !per && !isShare)
  if (
    !by ||
    !state ||
    own.length !== 1 ||
    known.length !== 1 ||
    clauses[state.clause]!.isTogether ||
    !isPlain ||
    clauses.filter(({ comparison }) => comparison).length !== 1
  )
    return false
  // «مریم ۳ برابر او سیب دارد»
  const things = stemsOf(state.noun.words)
  relation.names = relation.names.filter((name, index) => index === 0 || !things.has(stemOf(name)))
  relation.late = relation.late.filter((name) => relation.names.includes(name))
  const [named, reference] = partiesOf(relation)
  const { names, hasPronoun } = clauses[state.clause]!
  // «پدر علی» is the father.
  const owners = names.length > 1 ? names.filter((name) => !reference.has(stemOf(name))) : names
  const owner = stemsOf(names.length === 0 && hasPronoun ? ['من'] : owners)
  // «او از سینا بلندتر است»
  const isOwner = named.size === 0 && reference.size > 0 && at > state.clause
  const subject = isOwner ? owner : named
  const isOwnersOther =
    reference.size === 0 ? relation.hasPronoun || subject.size > 0 : [...reference].some((name) => owner.has(name))
  const isOwnersOwn = [...subject].some((name) => owner.has(name))
  if (isOwnersOther === isOwnersOwn || subject.size === 0) return false
  const sign = relation.comparison === 'times' ? '*' : relation.comparison === 'more' ? '+' : '-'
  const turned = { '*': ':', '+': '-', '-': '+' }[sign]
  const other = `${state.value}${isOwnersOther ? sign : turned}${by.value}`
  const question = clauses[asked.clause]!
  const about = stemsOf(question.names)
  const noun: Noun | undefined = state.noun.unit ? state.noun : (targetsOf(story)[0] ?? state.noun)
  if (question.isTogether) {
    return {
      formula: `${state.value}+${sign === '*' ? other : `(${other})`}`,
      reason: 'اول مقدار دیگری را پیدا می‌کنیم، بعد هر دو را جمع می‌کنیم.',
      noun,
    }
  }
  const wanted = isOwnersOther ? subject : reference
  // «خواهر کیان» is the sister.
  if (![...about].slice(0, 1).some((name) => wanted.has(name))) return false
  const reason = {
    '*': 'مقدار معلوم را در «چند برابر» ضرب می‌کنیم.',
    ':': 'مقدار معلوم را بر «چند برابر» تقسیم می‌کنیم.',
    '+': 'تفاوت را به مقدار معلوم اضافه می‌کنیم.',
    '-': 'تفاوت را از مقدار معلوم کم می‌کنیم.',
  }[isOwnersOther ? sign : turned]!
  return { formula: other, reason, noun }
}

/** «۲۴ گاو و ۳ برابر آن گوسفند»: other things, so many times the first. */
function timesAnother({ clauses, amounts, asked }: Story, at: number): Told | undefined {
  const [known, by] = amounts
  const { comparison, hasPronoun, names, late } = clauses[at]!
  const [thing] = late
  const isPlain = amounts.length === 2 && amounts.every(({ per, isShare }) => !per && !isShare)
  if (!isPlain || comparison !== 'times' || !hasPronoun || !thing || by!.clause !== at) return undefined
  // Whoever has them is named by then.
  if (names.length > late.length || known!.noun.unit || !known!.noun.words.length) return undefined
  const question = clauses[asked.clause]!
  if (question.comparison) return undefined
  const wanted = [...asked.noun.words, ...question.names].map(stemOf)
  const others = late.filter((word) => !known!.noun.words.includes(word)).map(stemOf)
  const other = `${by!.value}*${known!.value}`
  const noun = asked.noun.words.length > 0 ? asked.noun : { words: late }
  if (!question.isTogether)
    return wanted.some((word) => others.includes(word))
      ? { formula: other, reason: 'مقدار معلوم را در «چند برابر» ضرب می‌کنیم.', noun }
      : undefined
  const isOfBoth = wanted.length === 1 && [thing, known!.noun.words[0]!].every((word) => stemOf(word) === wanted[0])
  return isOfBoth || wanted.length === 0
    ? { formula: `${known!.value}+${other}`, reason: 'اول مقدار دیگری را پیدا می‌کنیم، بعد هر دو را جمع می‌کنیم.', noun }
    : undefined
}

/** Who is compared, and with whom. */
function partiesOf({ names, others, late, hasPronoun }: Clause): [subject: Set<string>, reference: Set<string>] {
  const behind = others.filter(({ preposition }) => preposition === 'از').flatMap(({ words }) => words)
  if (behind.length > 0) return [stemsOf(names), stemsOf(behind)]
  // «پدر ۴۰ سال دارد که ۴ برابر سن پسرش است»
  if (names.length === late.length && !hasPronoun) return [new Set(), stemsOf(names)]
  return [stemsOf(names.slice(0, 1)), stemsOf(names.slice(1))]
}
