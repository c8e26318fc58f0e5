import { productOf } from './combine.ts'
import { type Half, halfOf } from './halves.ts'
import { isSame, isTime, keyOf, type Noun, stemOf } from './nouns.ts'
import type { Amount, Clause, Story } from './story.ts'
import { stemsOf, type Told, targetsOf, wordsOf } from './story-parts.ts'

/** Words of prices that take a share off, or put one on top. */
const less = ['پیش‌پرداخت', 'تخفیف', 'بیمه', 'کسورات']
const more = ['کمیسیون', 'مالیات', 'افزوده', 'انعام', 'سرویس', 'کارمزد', 'افزایش']
/** A price that changes; whatever else is done with a part of one's money leaves the rest as it is. */
const changing =
  /^(?:بالا|پایین|رفته? ?بالا|اومده? ?پایین|رشد|افت|کم|کسر|ارزان|ارزون|زیاد|گران|گرون|اضافه|افزایش|کاهش|بیشتر)/

const isOneOf = (names: readonly string[], word = '') => names.some((name) => word.startsWith(name))
const isAbout = (clause: Clause, names: readonly string[]) => wordsOf(clause).some((word) => isOneOf(names, word))

interface Share {
  part: Amount
  /** The clause that tells it, and the one that asks. */
  told: Clause
  question: Clause
  /** What it is a part of. */
  whole: { formula: string; noun: Noun }
  others: Amount[]
}

const product = ({ part, whole }: Share) =>
  `${part.value}*${whole.formula.includes(':') ? `(${whole.formula})` : whole.formula}`

const taken = (share: Share): Told => ({
  formula: product(share),
  reason: 'همین قسمت از کل را حساب می‌کنیم: قسمت × کل.',
  noun: share.whole.noun,
})
const reduced = (share: Share): Told => ({
  formula: `${share.whole.formula}-${product(share)}`,
  reason: 'اول آن قسمت را حساب می‌کنیم و بعد از کل کم می‌کنیم.',
  noun: share.whole.noun,
})
const raised = (share: Share): Told => ({
  formula: `${share.whole.formula}+${product(share)}`,
  reason: 'اول افزایش را حساب می‌کنیم و بعد به مقدار اول اضافه می‌کنیم.',
  noun: share.whole.noun,
})

const sumOf = (parts: readonly Amount[]): Amount => ({
  ...parts[0]!,
  value: `(${parts.map(({ value }) => value).join('+')})`,
})

const backToWhole = ({ part, whole }: Share): Told => ({
  formula: `${whole.formula}:(${part.value})`,
  reason: 'این مقدار فقط همان قسمت است؛ پس آن را بر کسر تقسیم می‌کنیم تا کل به دست آید.',
  noun: whole.noun,
})

/** «۱۰ درصد گران و بعد ۱۰ درصد ارزان شد»: the second is a part of what came out. */
const isInTurn = (clause: Clause) => wordsOf(clause).some((word) => changing.test(word))

/** «۱۰ درصد مالیات و ۷ درصد بیمه» are taken off together. */
function joined(shares: Amount[], clauses: readonly Clause[]): Amount[] {
  const [one, other] = shares
  const percents = [one, other].map((share) => /^(\d+)\/100$/.exec(share?.value ?? '')?.[1])
  if (shares.length !== 2 || !percents[0] || !percents[1] || one!.clause !== other!.clause) return shares
  if (isInTurn(clauses[one!.clause]!)) return shares
  return [{ ...one!, value: `(${percents.join('+')})/100` }]
}

/** «دو پنجم دانش‌آموزان غایب‌اند», «۷ درصد کم می‌شود», and the other half of a group. */
export function shared(story: Story): Told | false | undefined {
  const { clauses, amounts, asked } = story
  if (asked.part) return partOf(story)
  const question = clauses[asked.clause]!
  const wanted = halfOf([...wordsOf(question), ...asked.noun.words])
  const parts = amounts.filter(({ isShare }) => isShare)
  const [part, ...more] = joined(parts, clauses)
  if (!part) return otherHalf(story, wanted)
  // «یک چهارم غایب، چند نفر حاضر؟» in one breath: which of them is asked for isn't sure.
  if (!wanted && [...wordsOf(question), ...asked.noun.words].some((word) => halfOf([word]))) return false
  // «۳۰ درصد صرف اجاره و ۲۰ درصد صرف غذا می‌شود؛ اجاره چقدر است؟»
  const told = stemsOf(clauses[part.clause]!.names)
  if (parts.length > 1 && more.length === 0 && question.names.some((name) => told.has(stemOf(name)))) return false
  // «ماهی ۲۰ میلیون»: the part is so much a month, too.
  const others = amounts
    .filter(({ isShare }) => !isShare)
    .map((amount) => (amount.per && isTime(amount.per.noun) ? { ...amount, per: undefined } : amount))
  const found = targetsOf(story).flatMap((noun) => {
    const isHalf = others.length === 1 && wanted !== undefined && !noun.unit
    const formula = isHalf ? others[0]!.value : productOf(others, { noun })
    return formula ? [{ formula, noun }] : []
  })
  const [whole] = found
  const rest = clauses.find(({ isRest }) => isRest)
  // «یک چهارم آن را صبح و یک سوم آن را عصر خورد؛ چقدر ماند؟»
  const areGone =
    question.role === 'rests' &&
    part.clause < asked.clause &&
    !isInTurn(clauses[part.clause]!) &&
    more.every(({ clause }) => clause === part.clause)
  const isClear = found.length === 1 && (more.length === 0 || rest || areGone) && !question.isTogether
  // «سالی چقدر؟», where salaries are told by the month
  const isPerMonth = amounts.every(({ per }) => !per) && asked.per?.unit === 'ماه'
  const isSamePer = !asked.per || isPerMonth || amounts.some(({ per }) => per && keyOf(per.noun) === keyOf(asked.per!))
  if (!whole || !isClear || !isSamePer) return false
  const share: Share = { part, told: clauses[part.clause]!, question, whole, others }
  if (rest) return besideRest(story, share, rest, more)
  if (more.length > 0) return reduced({ ...share, part: sumOf([part, ...more]) })
  if (isAlreadyChanged(story, share)) return false
  const toWhole = wholeFrom(story, share)
  return toWhole === undefined ? askedFrom(story, share, wanted) : toWhole
}

/** «یک چهارم سیب و بقیه گلابی است»: either may be asked for. */
function besideRest({ asked }: Story, share: Share, rest: Clause, more: readonly Amount[]): Told | false {
  const { part, told, question, others } = share
  const isSame = (one: string, other: string) => one.startsWith(stemOf(other)) && one.length - other.length <= 3
  const names = [...asked.noun.words, ...(question === told || question === rest ? [] : question.names)]
  const restNames = rest.rest ?? []
  const partNames = [...told.names.filter((name) => !restNames.includes(name)), ...others.at(-1)!.noun.words.slice(1)]
  const isAbout = (known: readonly string[]) => names.some((name) => known.some((one) => isSame(one, name)))
  const isVerb = ({ verb }: Clause) => told !== rest && question.role !== 'has' && question.verb === verb
  const isRest = isAbout(restNames) || isVerb(rest) || question.role === 'rests'
  const isPart = isAbout(partNames) || isVerb(told)
  if (isRest === isPart || part.clause > asked.clause || (more.length > 0 && !isRest)) return false
  const all = { ...share, part: more.length > 0 ? sumOf([part, ...more]) : part }
  return {
    ...(isRest ? reduced(all) : taken(share)),
    noun: asked.noun.words.length > 0 ? asked.noun : share.whole.noun,
  }
}

/** «با ۲۰ درصد تخفیف ۴۰۰ هزار تومان شد», «به ۱۲۰ هزار تومان رسید»: that may be what came out. */
function isAlreadyChanged({ amounts, asked }: Story, { part, others }: Share): boolean {
  const [first] = others
  const isBehind = part.clause !== asked.clause && part.clause === first?.clause && amounts.indexOf(first) > 0
  if (isBehind && part.preposition && amounts[0] === part) return true
  return others.some(({ noun, preposition }) => preposition === 'به' && noun.unit)
}

/** Where the part is known and the whole is asked for. */
function wholeFrom({ clauses, amounts, asked }: Story, share: Share): Told | false | undefined {
  const { part, told, question, whole, others } = share
  const [only] = others
  // «سارا نصف مریم کتاب دارد؛ سارا ۲۰ کتاب دارد، مریم چند کتاب؟»
  const [owner, reference] = [stemsOf(clauses[only?.clause ?? 0]!.names), stemsOf(told.late)]
  const isOfOther =
    others.length === 1 &&
    only!.clause !== part.clause &&
    /^دا(?:ر|شت)/.test(question.verb ?? '') &&
    question.names.some((name) => reference.has(stemOf(name)))
  if (isOfOther && owner.size > 0 && ![...owner].some((name) => reference.has(name))) return backToWhole(share)
  // «نصف حقوقم ۹ میلیون است؛ کل حقوقم چقدر است؟»
  if (question.isAll) {
    const isPart = others.length === 1 && only!.clause === part.clause && part.clause !== asked.clause
    if (!isPart || amounts[0] !== part || told.role !== 'has') return false
    return backToWhole(share)
  }
  // «۶۰ درصد دانش‌آموزان ۳۰۰ نفرند؛ مدرسه چند دانش‌آموز دارد؟»
  const isPartItself = amounts[0] === part && only?.clause === part.clause && only.behind && !only.isKind
  if (isPartItself && part.clause !== asked.clause && told.role === 'has' && !told.isRest) {
    const isWhole =
      others.length === 1 && question.role === 'has' && !halfOf([...wordsOf(question), ...asked.noun.words])
    return isWhole && backToWhole(share)
  }
  // «نصفش را دادم، ۸ تا ماند؛ چند تا داشتم؟»
  const left = clauses.findIndex(({ role }, at) => role === 'rests' && at !== asked.clause)
  if (left < 0) return undefined
  if (others.length !== 1 || only!.clause !== left || question.role !== 'has') return false
  // «نصف پولش را کتاب خرید؛ کتاب چند بود؟»
  if (question.late.some((name) => reference.has(stemOf(name)))) return false
  // «نصف سیب‌ها خراب بود و ۱۲ تا ماند؛ چند تا خراب بود؟»
  if ([...wordsOf(question), ...asked.noun.words].some((word) => halfOf([word]))) return false
  return {
    formula: `${whole.formula}:(1-${part.value})`,
    reason: 'آنچه مانده، کل منهای آن قسمت است؛ پس آن را بر همین کسر باقی‌مانده تقسیم می‌کنیم.',
    noun: whole.noun,
  }
}

/** The part itself, what is left without it, or the whole with it on top: whichever the question means. */
function askedFrom({ clauses, amounts, asked }: Story, share: Share, wanted: Half | undefined): Told | false {
  const { part, told, question, others } = share
  const said = [...told.names, ...others.flatMap(({ noun }) => noun.words)]
  const own = halfOf([...wordsOf(told), ...said])
  const people = { words: asked.noun.words.slice(0, 1) }
  if (wanted && own) {
    if (wanted.group !== own.group) return false
    // «دو پنجم غایب‌اند؛ چند نفر غایب نیستند؟»
    const isTurned = question.isDenied !== told.isDenied
    return { ...((wanted.side === own.side) !== isTurned ? taken(share) : reduced(share)), noun: people }
  }
  if (question.role === 'rests') return isAbout(told, more) && told.role !== 'loses' ? false : reduced(share)
  // «۵ درصدش کج است؛ چند تا سالم است؟»
  if (wanted && !own) return false
  // «۲۰ درصد بیمه نیستند؛ چند نفر بیمه هستند؟»
  if (told.isDenied) return false
  // «چند نفر عینکی نیستند؟»
  if (question.isDenied) {
    const denied = [...question.names, ...asked.noun.words.slice(1)]
    const isOpposite = denied.length > 0 && denied.every((word) => stemsOf(said).has(stemOf(word)))
    return isOpposite && { ...reduced(share), noun: people }
  }
  // «چقدر ارزان‌تر شد؟»
  if (changing.test(question.verb ?? '') && !question.hasPronoun) return taken(share)
  const isOneClause = part.clause === asked.clause
  if (isOneClause) {
    // «انعام ۱۰ درصد صورتحساب چقدر می‌شود؟»
    const isNamedFirst = amounts[0]?.value === part.value && isOneOf([...less, ...more], told.names[0]) && part.behind
    if (isNamedFirst && !part.preposition) return taken(share)
    if (isAbout(told, more) && part.preposition !== 'با') return false
  }
  // «۳۵ درصدش را اجاره می‌دهم؛ اجاره‌ام چقدر است؟»
  const named = question.names.filter((name) => name.length > 1)
  if (!isOneClause && named.length > 0 && named.every((name) => stemsOf(told.late).has(stemOf(name))))
    return taken(share)
  // «چقدر تخفیف می‌گیرم؟»
  const repeated = [...(isOneClause ? [] : question.names), ...asked.noun.words]
  const isSameVerb = question.role !== 'has' && question.verb !== undefined && question.verb === told.verb
  if (isSameVerb || repeated.some((word) => isOneOf([...less, ...more], word))) return taken(share)
  const isLess = isAbout(told, less) || told.role === 'falls'
  const isMore = isAbout(told, more) || told.role === 'rises'
  const isPrice = isLess || isMore || changing.test(told.verb ?? '') || question.hasPronoun
  // «نصف آن را خرج کرد؛ حالا چقدر دارد؟» asks for all, «چند نفر عینکی‌اند؟» for the part.
  const partNames = stemsOf([...wordsOf(told), ...others.flatMap(({ noun }) => noun.words.slice(1))])
  for (const { noun, behind = '' } of others)
    for (const name of [noun.words[0] ?? '', behind]) partNames.delete(stemOf(name))
  const isOfPart = [...wordsOf(question), ...asked.noun.words].some((word) => partNames.has(stemOf(word)))
  if (!isPrice && !isOneClause && /^دا(?:ر|شت)/.test(question.verb ?? '') && !isOfPart) {
    // What somebody had is the whole.
    if (question.verb!.startsWith('داشت')) return false
    const isOwn = told.names.every((name) => clauses[0]!.names.includes(name))
    return isOwn && ['loses', 'sells'].includes(told.role ?? '') && reduced(share)
  }
  // «یک سوم کلاس ۳۰ نفره پسرند. کلاس چند نفر است؟»
  if (!isPrice && !isOneClause && others.some(({ behind }) => behind && question.names.includes(behind))) return false
  if (!isPrice) return (question.role === 'has' || question.role === told.role) && taken(share)
  if (isLess || told.role === 'loses') return reduced(share)
  return (isMore || told.role === 'gets') && raised(share)
}

/** «۲۸ نفریم، ۱۲ نفر پسر؛ چند دختر داریم؟» */
function otherHalf({ clauses, amounts, asked }: Story, named: Half | undefined): Told | false | undefined {
  const [one, other] = amounts
  if (!one || !other || amounts.length !== 2) return undefined
  // «۱۲۸ تا قرمز است و بقیه آبی؛ چند مهرهٔ آبی داریم؟»
  const rest = clauses.find(({ isRest }) => isRest)?.names.at(-1)
  if (
    rest &&
    !named &&
    isSame(one.noun, { ...other.noun, words: other.noun.words.slice(0, 1) }) &&
    asked.noun.words.at(-1) === rest
  )
    return { formula: `${one.value}-${other.value}`, reason: 'بقیه یعنی کل منهای آن قسمت.', noun: asked.noun }
  // «۴۰ گوسفند، ۱۵ تا سیاه؛ چند تا سیاه نیستند؟»
  const question = clauses[asked.clause]!
  if (question.isDenied) {
    const said = stemsOf([...other.noun.words.slice(1), ...clauses[other.clause]!.names])
    const denied = [...question.names, ...asked.noun.words.slice(1)]
    const isOther = denied.length > 0 && denied.every((word) => said.has(stemOf(word)))
    const isPart = isSame(one.noun, { ...other.noun, words: other.noun.words.slice(0, 1) }) && !one.per && !other.per
    if (!isOther || !isPart) return false
    return { formula: `${one.value}-${other.value}`, reason: 'آن قسمت را از کل کم می‌کنیم.', noun: one.noun }
  }
  const halves = [one, other].map(({ noun, clause }, at) => {
    const { verb = '', ...own } = clauses[clause]!
    // «۲۴ نفریم، ۵ نفر نیامدند»: the word belongs to the last one before it. «پر شده است» has it in its verb.
    const isLast = at === 1 || clause !== other.clause
    return halfOf(noun.words) ?? (isLast ? halfOf([...wordsOf(own), verb.split(' ')[0]!]) : undefined)
  })
  const isHere = clauses[asked.clause]!.role === 'has' && halves.some((half) => half?.group === halfOf(['غایب'])!.group)
  const wanted = named ?? (isHere ? halfOf(['حاضر']) : undefined)
  const half = halves[0] ?? halves[1]
  if (!wanted || !half || (halves[0] && halves[1])) return undefined
  if (half.group !== wanted.group || half.side === wanted.side) return undefined
  const [part, whole] = halves[0] ? [one, other] : [other, one]
  if (part.noun.unit || whole.noun.unit) return false
  // «۵ زن پیاده شدند»: others of them may still be there.
  const { role = '', verb = '' } = clauses[part.clause]!
  if (['loses', 'gets'].includes(role) && !halfOf([verb.split(' ')[0]!])) return false
  if (Number(whole.value) < Number(part.value)) return false
  return {
    formula: `${whole.value}-${part.value}`,
    reason: 'هر که از این گروه نیست، از گروه دیگر است؛ پس از کل کم می‌کنیم.',
    noun: { words: whole.noun.words.slice(0, 1) },
  }
}

/** «از ۴۰ نفر ۲۵ نفر قبول شدند؛ چند درصد مردود شدند؟» */
function partOf({ clauses, amounts, asked }: Story): Told | false {
  const [one, other] = amounts
  const question = clauses[asked.clause]!
  if (one?.isShare && !other && question.role === 'rests')
    return { formula: `1-${one.value}`, reason: 'کل را ۱ می‌گیریم و آن قسمت را از آن کم می‌کنیم.' }
  const isPlain = amounts.length === 2 && amounts.every(({ isShare, per }) => !isShare && !per)
  if (!one || !other || !isPlain) return false
  const [part, whole] = Number(one.value) < Number(other.value) ? [one, other] : [other, one]
  const wanted = halfOf(wordsOf(question))
  const own = halfOf([...wordsOf(clauses[part.clause]!), ...part.noun.words, ...whole.noun.words])
  if (wanted && own?.group !== wanted.group) return false
  const isRest = wanted ? wanted.side !== own!.side : question.role === 'rests'
  if (!wanted && !isRest && !whole.isWhole && whole.preposition !== 'از') return false
  const quotient = `${isRest ? `(${whole.value}-${part.value})` : part.value}/${whole.value}`
  if (asked.part === 'fraction') return { formula: quotient, reason: 'قسمت را بر کل تقسیم می‌کنیم.' }
  return {
    formula: `${quotient}*100`,
    reason: 'قسمت را بر کل تقسیم و در ۱۰۰ ضرب می‌کنیم.',
    noun: { unit: 'درصد', words: [] },
  }
}
