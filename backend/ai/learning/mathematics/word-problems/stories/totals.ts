import { halfOf } from './halves.ts'
import { isSame, isTime, type Noun, stemOf } from './nouns.ts'
import type { Story } from './story.ts'
import { isCoin, stemsOf, type Told } from './story-parts.ts'
import { inTerms, roleAt } from './terms.ts'

const together = 'همه را با هم جمع می‌کنیم.'

/** «۱۴۰ صفحه خواند و ۶۵ صفحه مانده؛ کتاب چند صفحه دارد؟»: what went and what is left are the whole. */
export function restored(story: Story): Told | false | undefined {
  const { clauses, asked } = story
  const left = clauses.findIndex(({ role }, at) => role === 'rests' && at !== asked.clause)
  if (left < 0) return undefined
  const found = inTerms(story)
  const isGone = (at: number) => at === left || ['does', 'loses', 'sells'].includes(roleAt(clauses, at) ?? '')
  const isWhole = clauses[asked.clause]!.role === 'has' && !asked.per
  if (!found || !isWhole || !found.terms.every(({ clause }) => isGone(clause))) return false
  return {
    formula: found.terms.map(({ formula }) => formula).join('+'),
    reason: 'آنچه رفته و آنچه مانده، با هم همهٔ آن است.',
    noun: found.noun,
  }
}

/** «روی هم ۲۰ سیب دارند و علی ۸ سیب؛ رضا چند سیب دارد؟» */
export function otherPart({ clauses, amounts, asked }: Story): Told | false | undefined {
  const at = clauses.findIndex(({ isTogether }, clause) => isTogether && clause !== asked.clause)
  if (at < 0) return undefined
  const whole = amounts.find(({ clause }) => clause === at)
  const part = amounts.find(({ clause }) => clause !== at)
  const question = clauses[asked.clause]!
  const isPlain = amounts.length === 2 && amounts.every(({ per, isShare }) => !per && !isShare)
  if (!whole || !part || !isPlain || !isSame(whole.noun, part.noun)) return false
  const { names, role } = clauses[part.clause]!
  const both = stemsOf(clauses[at]!.names)
  const owner = stemsOf(names)
  const wanted = [...stemsOf(question.names)]
  const isOther = wanted.length > 0 && wanted.every((name) => both.has(name) && !owner.has(name))
  const areTwo = both.size === 2 && [...owner].every((name) => both.has(name))
  if (!isOther || !areTwo || role !== 'has' || question.isTogether || question.comparison) return false
  return { formula: `${whole.value}-${part.value}`, reason: 'سهم یکی را از مجموع کم می‌کنیم.', noun: whole.noun }
}

const stemOfVerb = (verb = '') => verb.replace(/^(?:می|ب) ?/, '').slice(0, 3)

/** «روز اول ۶۰ و روز دوم ۸۰ صفحه خواند؛ چند صفحه خوانده است؟» */
export function doneSoFar({ clauses, amounts, asked }: Story): Told | undefined {
  const question = clauses[asked.clause]!
  const isDoing = ['does', 'loses', 'buys', 'sells'].includes(question.role ?? '')
  const isSameVerb = (at: number) => stemOfVerb(clauses[at]!.verb) === stemOfVerb(question.verb)
  const done = amounts.filter(({ clause }) => clause < asked.clause && isSameVerb(clause))
  const others = amounts.filter((amount) => !done.includes(amount))
  const isPlain = amounts.every(({ per, isShare, noun }) => !per && !isShare && isSame(noun, amounts[0]!.noun))
  const areOthers = others.length < 2 && others.every(({ clause }) => clauses[clause]!.role === 'has')
  const names = stemsOf(clauses.filter((_, at) => done.some(({ clause }) => clause === at)).flatMap((one) => one.names))
  const isClear = names.size < 2 && !asked.per && !question.isExtra && !question.comparison && !question.isDenied
  // «از ۶۰ نفر ۲۴ نفر فوتبال و ۱۸ نفر والیبال بازی می‌کنند»: the first are all of them.
  const isAboutSame =
    question.others.length === 0 &&
    question.names.every((name) => names.has(stemOf(name))) &&
    !done.some(({ preposition }) => preposition === 'از')
  if (!isDoing || done.length < 2 || !isPlain || !areOthers || !isClear || !isAboutSame) return undefined
  return { formula: done.map(({ value }) => value).join('+'), reason: together, noun: done[0]!.noun }
}

/** «روی هم چند تا؟», «۱۵ پسر و ۱۲ دختر», and prices that are paid together. */
export function totalled(story: Story): Told | false | undefined {
  const { clauses, amounts, asked } = story
  const isAsked = clauses[asked.clause]!.isTogether
  const isDoubtful = clauses.some(
    ({ role = '', isTogether, comparison }, at) =>
      (isTogether && at !== asked.clause) || comparison || ['loses', 'sells', 'rests'].includes(role),
  )
  // «۵ نفر می‌رویم، نفری ۹۰ هزار تومان» is a product.
  if (isDoubtful || asked.per || isSharedWork(story))
    return isAsked && !amounts.some(({ per }) => per) ? false : undefined
  const total = summed(story, isAsked) ?? (isAsked ? wholePrices(story) : undefined) ?? paid(story, isAsked)
  // «پول گوجه چقدر شد؟»
  const wanted = stemsOf(clauses[asked.clause]!.late)
  const things = amounts.map(({ noun, behind }) => [...noun.words, ...(isCoin(noun) && behind ? [behind] : [])])
  const isWanted = (words: string[]) => words.some((word) => wanted.has(stemOf(word)))
  const isOfOne = things.some(isWanted) && !things.every((words) => words.length === 0 || isWanted(words))
  return total?.formula.includes('+') && isOfOne ? false : total
}

/** Whoever works together needs less time, not more. */
const isSharedWork = ({ clauses, amounts }: Story) =>
  amounts.some(({ noun }) => isTime(noun)) &&
  clauses.some(({ verb = '' }) => /پر|خالی|تمام|تموم|انجام|رنگ|ساخت|ساز|باف|حفر/.test(verb))

const birds = 'مرغ خروس اردک غاز بوقلمون کبوتر گنجشک کلاغ قناری طوطی جوجه'
const animals = `${birds} گاو گوسفند بز اسب گربه سگ خرگوش شتر بره گوساله ماهی فیل شیر ببر الاغ میمون پلنگ گرگ روباه خرس زرافه آهو گورخر تمساح مار لاک‌پشت موش`
/** What others are kinds of. */
const wholes: Record<string, string> = {
  حیوان: animals,
  جانور: animals,
  پرنده: birds,
  میوه: 'سیب پرتقال موز گلابی هلو انار نارنگی کیوی انگور لیمو آلو زردآلو خربزه هندوانه طالبی انبه گیلاس',
  گل: 'رز لاله میخک نرگس یاس سوسن زنبق داوودی سرخ',
  وسیله: 'ماشین خودرو دوچرخه موتور اتوبوس کامیون وانت مینی‌بوس تاکسی',
}
const isKindOf = (whole: string, { words }: Noun) =>
  words.some((word) => stemsOf((wholes[whole] ?? '').split(' ')).has(stemOf(word)))

/** Amounts as they stand, where the question asks for all of them. */
function summed({ clauses, amounts, asked }: Story, isAsked: boolean): Told | undefined {
  const [wanted = ''] = asked.noun.words
  const [first] = amounts
  const isPlain = amounts.length > 1 && amounts.every(({ per, isShare }) => !per && !isShare)
  const areAlike = new Set(amounts.map(({ noun }) => noun.unit ?? '')).size === 1
  const named = amounts.filter(({ noun }) => wanted && isSame({ words: noun.words.slice(0, 1) }, { words: [wanted] }))
  // «۵ اسب چند پا دارند؟» is no sum.
  const isMixed = named.length > 0 && named.length < amounts.length
  if (!first || !isPlain || !areAlike || isMixed) return undefined
  const sides = new Set(amounts.map(({ noun }) => halfOf(noun.words)?.side))
  const areHalves = amounts.length === 2 && sides.has(0) && sides.has(1) && !halfOf(asked.noun.words)
  // «۵ مداد قرمز و ۳ مداد آبی دارد؛ چند مداد دارد؟»
  const kinds = new Set(named.map(({ noun }) => noun.words.slice(1).join(' ')).filter(Boolean))
  const areKinds = named.length > 1 && kinds.size === named.length && asked.noun.words.length === 1
  const isOwned = clauses.every(({ role = 'has' }) => ['has', 'does', 'buys'].includes(role))
  const areOfKind = amounts.every(({ noun }) => isKindOf(wanted, noun))
  const isWhole = isOwned && (areOfKind || (areKinds && !asked.noun.unit))
  if (!isAsked && !areHalves && !isWhole) return undefined
  const shared: Noun | undefined = amounts.every(({ noun }) => isSame(noun, first.noun)) ? first.noun : undefined
  const noun = !areOfKind && (first.noun.unit || !wanted) ? shared : asked.noun
  return { formula: amounts.map(({ value }) => value).join('+'), reason: together, ...(noun && { noun }) }
}

/** «۳ کیلو سیب ۹۰ هزار تومان»: the whole price, not that of a kilo. */
function wholePrices({ amounts, asked }: Story): Told | undefined {
  const prices = amounts.filter(({ noun }) => isCoin(noun))
  const areWhole = amounts.every(({ per, noun }, at) => !per && isCoin(noun) === (at % 2 === 1))
  if (prices.length < 2 || !areWhole || asked.noun.words.length > 0) return undefined
  return { formula: prices.map(({ value }) => value).join('+'), reason: together, noun: prices[0]!.noun }
}

function paid(story: Story, isAsked: boolean): Told | undefined {
  const { clauses, amounts, asked } = story
  const found = inTerms(story)
  if (!found) return undefined
  const told = clauses.filter((_, at) => at !== asked.clause).map(({ role }) => role)
  const areBought = told.includes('buys') && told.every((role) => !role || role === 'buys')
  // «۲ کیلو گوشت کیلویی ۷۰۰ هزار تومان و یک مرغ ۲۵۰ هزار تومان»
  const areNamed =
    told.every((role) => !role || role === 'buys') &&
    amounts.every(({ noun, per, behind }) => !isCoin(noun) || per || behind)
  const arePrices =
    found.terms.every(({ isProduct }) => isProduct) || (areNamed && found.terms.some(({ isProduct }) => isProduct))
  const isPaid = isCoin(found.noun) && (areBought || arePrices)
  // «۳ بستهٔ ۱۲ تایی و یک بستهٔ ۲۴ تایی»
  const areGroups =
    found.terms.every(({ isGroup }) => isGroup) &&
    told.every((role = 'has') => role === 'has' || role === 'buys') &&
    stemsOf(clauses.flatMap(({ names }) => names)).size < 2
  if (!isAsked && !isPaid && !areGroups) return undefined
  return {
    formula: found.terms.map(({ formula }) => formula).join('+'),
    reason: isPaid ? 'قیمت هر کدام را حساب و با هم جمع می‌کنیم.' : together,
    noun: found.noun,
  }
}
