import { type Factor, productOf } from './combine.ts'
import { isSame, isSameKind, isTime, keyOf, type Noun, nameOf } from './nouns.ts'
import type { Amount, Story } from './story.ts'
import { type Told, targetsOf } from './story-parts.ts'

/** The more of them, the sooner it is done. */
const workers = [
  'نفر',
  'کارگر',
  'نقاش',
  'بنا',
  'خیاط',
  'شیر',
  'لوله',
  'پمپ',
  'دستگاه',
  'تراکتور',
  'کامیون',
  'آشپز',
  'باغبان',
  'تایپیست',
]

const isWorker = (noun: Noun) => workers.some((name) => keyOf({ words: [name] }) === keyOf(noun))

/** "۳ کیلو ۹۰ هزار تومان": two amounts that go together, where a later one asks for the same at another size. */
function pairIn({ amounts, clauses }: Story): number | undefined {
  const pairs = amounts.flatMap((one, at) => {
    const next = amounts[at + 1]
    const areAlike = next && (isSameKind(one.noun, next.noun) || keyOf(one.noun) === keyOf(next.noun))
    if (!next || one.per || next.per || areAlike) return []
    // «۹ تا را فروخت و ۳ تا را خورد» are no pair.
    const isTold = [one, next].every(({ clause }) => ['has', 'buys', undefined].includes(clauses[clause]!.role))
    if (next.clause !== one.clause && (next.clause > one.clause + 1 || !isTold)) return []
    const others = amounts.filter((other) => other !== one && other !== next && !other.per)
    return others.some(({ noun }) => isSameKind(noun, one.noun) || isSameKind(noun, next.noun)) ? [at] : []
  })
  return pairs[0]
}

/** «تا عید ۴۵ روز مانده، چند هفته می‌شود؟» */
export function converted({ clauses, amounts, asked }: Story): Told | undefined {
  const [only] = amounts
  const question = clauses[asked.clause]!
  const isOther = only && isSameKind(only.noun, asked.noun) && only.noun.unit !== asked.noun.unit
  const isPlain =
    question.role === 'has' && asked.noun.words.length === 0 && !question.isExtra && !question.comparison && !asked.per
  if (!only || amounts.length > 1 || only.per || only.isShare || !isOther || !isPlain) return undefined
  const formula = productOf([only], { noun: asked.noun })
  return formula ? { formula, reason: 'فقط واحد عوض می‌شود؛ مقدار همان است.', noun: asked.noun } : undefined
}

/** Amounts of the same things, one of them asked for: a product, a quotient or both. */
export function multiplied(story: Story): Told | false | undefined {
  const { amounts, clauses } = story
  if (amounts.some(({ isShare }) => isShare) || clauses.some(({ comparison, isExtra }) => comparison || isExtra))
    return false
  // Shirts dry side by side.
  const isRate = amounts.some(({ per }) => per && isTime(per.noun))
  const isAtOnce = clauses.some(({ verb = '' }) => /^(?:خشک|پخت|می ?پز)/.test(verb))
  if (isAtOnce && !isRate && amounts.some(({ noun }) => isTime(noun))) return false
  const at = pairIn(story)
  const [one, other] = at === undefined ? [] : [amounts[at]!, amounts[at + 1]!]
  if (one && other && [one, other].some(({ noun }) => isTime(noun)) && [one, other].some(({ noun }) => isWorker(noun)))
    return sooner(story, one, other)
  const factors: Factor[] =
    one && other
      ? [{ value: other.value, noun: other.noun, per: one }, ...amounts.slice(0, at), ...amounts.slice(at! + 2)]
      : amounts
  if (
    factors.filter(({ value, noun, per }) => value !== '1' || noun.unit || per).length < (one ? 1 : 2) &&
    !factors.some(({ per }) => per)
  )
    return false
  const through = (per: Noun | undefined) =>
    targetsOf(story).flatMap((noun) => {
      const formula = productOf(factors, { noun, per })
      return formula && /\D/.test(formula) ? [{ formula, noun }] : []
    })
  // «روزی ۸ ساعت، ساعتی ۹۰ هزار تومان» is so much a day.
  const pers = story.asked.per ? [] : factors.flatMap(({ per }) => (per && isTime(per.noun) ? [per.noun] : []))
  const plain = through(story.asked.per)
  const found = plain.length > 0 ? plain : pers.flatMap((per) => through(per).map((one) => ({ ...one, per })))
  const [result] = found
  if (!result || found.length > 1) return false
  return { ...result, reason: reasonOf(result.formula, one, factors) }
}

function reasonOf(formula: string, one: Amount | undefined, factors: readonly Factor[]): string {
  if (one) return `اول برای یک ${nameOf(one.noun)} حساب می‌کنیم، بعد برای مقدار خواسته‌شده.`
  const per = factors.find((factor) => factor.per)?.per
  const each = per && `می‌دانیم هر ${nameOf(per.noun)} چقدر است`
  // Behind a division, «× ۱۰۰۰» only changes the unit.
  if (/^[^:]*\*/.test(formula)) return each ? `${each}؛ آن را در تعداد ضرب می‌کنیم.` : 'مقدارها را در هم ضرب می‌کنیم.'
  return each ? `${each}؛ مقدار کل را بر آن تقسیم می‌کنیم.` : 'مقدار کل را به قسمت‌های مساوی تقسیم می‌کنیم.'
}

/** «۵ کارگر ۸ روز»: twice as many need half the time. */
function sooner({ clauses, amounts, asked }: Story, one: Amount, other: Amount): Told | false {
  const rest = amounts.filter((amount) => amount !== one && amount !== other && amount.value !== '1')
  const [workers, time] = isWorker(one.noun) ? [one, other] : [other, one]
  const [now] = rest
  if (rest.length !== 1 || !now || !isSame(now.noun, workers.noun) || keyOf(asked.noun) !== keyOf(time.noun))
    return false
  // «۲ نفر رفتند» tells who is missing.
  if (['loses', 'gets'].includes(clauses[now.clause]!.role ?? '')) return false
  return {
    formula: `${workers.value}*${time.value}:${now.value}`,
    reason: 'هر چه تعداد بیشتر شود، زمان به همان نسبت کمتر می‌شود؛ اول حساب می‌کنیم یکی تنها چقدر وقت می‌خواهد.',
    noun: time.noun,
  }
}
