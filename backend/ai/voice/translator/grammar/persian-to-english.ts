import { readWords } from '../words/read-words.ts'
import { asking, conjunctions, opinions, thanks } from '../words/small-words.ts'
import { isOfKind } from './company.ts'
import { isSomebody } from './english-things.ts'
import { withIng } from './english-verbs.ts'
import type { Clause, Thing } from './meaning.ts'
import { mayBeClause, readPersianClause } from './persian-clause.ts'
import { persianThingsAt } from './persian-things.ts'
import { conjugate, isInfinitive, verbFormOf } from './persian-verbs.ts'
import { nounOf } from './persian-words.ts'
import { relativeToEnglish } from './relative-clauses.ts'
import { isSign, persianToken, type Token } from './tokens.ts'
import { englishClause } from './write-english.ts'

const joints = readWords(conjunctions, 'fa')
const opinionWords = readWords(opinions, 'fa')
const askingWords = readWords(asking, 'fa')
const thanksWords = readWords(thanks, 'fa')

/** Persian words in English order; nothing when a word has no sure place in the sentence. */
export function persianToEnglish(
  written: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  joint?: string,
): string | undefined {
  const tokens = withChoice(withRequests(written))
  // "چند ساله ازدواج کردید؟", "چند روزه می‌رسد؟"
  if (
    tokens.some(
      ({ plain }, at) =>
        plain === 'چند' &&
        (/^(سال|ماه|روز)ه$/.test(tokens[at + 1]?.plain ?? '') ||
          (/^(سال|ماه|روز|هفته)$/.test(tokens[at + 1]?.plain ?? '') && tokens[at + 2]?.plain === 'است')),
    )
  )
    return undefined
  // "هر وقت خواستید بیایید" is no time that somebody wants.
  if (tokens.some(({ plain }, at) => plain === 'هروقت' || (plain === 'هر' && tokens[at + 1]?.plain === 'وقت')))
    return undefined
  // "به حساب کی بریزم؟": whose.
  if (tokens.some(({ plain }, at) => plain === 'کی' && /^(حساب|اسم|نام|شماره|دست)$/.test(tokens[at - 1]?.plain ?? '')))
    return undefined
  const whole = readPersianClause(tokens, isQuestion, last)
  // "در این محله مدرسهٔ خوب هست؟" asks for one.
  if (whole?.quality && tokens[0]!.plain === 'در' && tokens.at(-1)!.plain === 'هست') return undefined
  // "کجایی" asks without its sign, too.
  if (whole) return englishClause(whole, last, joint) + (whole.isQuestion && !isQuestion ? '?' : '')
  if (mayBeClause(tokens, isQuestion, last)) return undefined
  const told = /^(من|احتراما)$/.test(tokens[0]?.plain ?? '') ? tokens.slice(1) : tokens
  const asked = startAt(told, askingWords)
  if (asked) return indirect(asked.en, asked.rest)
  const opinion = startAt(told, opinionWords)
  if (opinion) {
    const { en, rest } = opinion
    const wish = en.endsWith('hope') && readPersianClause(rest, false, undefined, true)
    const said = wish
      ? englishClause({ ...wish, isCondition: true }, undefined, undefined)
      : persianToEnglish(rest, isQuestion)
    return said && `${en} ${said}`
  }
  const thanked = startAt(tokens, thanksWords)
  if (thanked) return thanksFor(thanked.en, thanked.rest)
  for (const [index, { plain }] of tokens.entries()) {
    const word = joints.get(plain)?.en
    if (index === 0 && /^(if|when|because)$/.test(word ?? '')) {
      const condition = afterIf(tokens.slice(1), isQuestion, word === 'because')
      if (condition) return `${word} ${condition}`
    }
    const isSentence = !word && plain !== ',' && endsSentence(tokens, index)
    if (index === 0 || (!word && plain !== ',' && !isSentence)) continue
    const start = plain === ',' && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const next = joints.get(tokens[start]?.plain ?? '')?.en
    if (next === 'if') continue
    // "اتاق سرد است و نور ندارد، عوضش می‌کنید؟" only asks at its end.
    const isAsked = isQuestion && next !== undefined && !tokens.slice(start + 1).some(({ plain }) => plain === ',')
    const first = readPersianClause(tokens.slice(0, index), isAsked, last)
    // "پدرم پرسید کجا بودم"
    if (!first || /^(promise|ask)$/.test(first.verb.en) || (next === 'that' && !telling.test(first.verb.en))) continue
    // "وقت داری برویم بیرون؟" asks for both.
    if (isQuestion && isSentence && first.object?.en === 'time') continue
    // "گوش پسرم درد می‌کند و تب دارد": it isn't his ear that has it.
    const isPart = first.subject && isOfKind(first.subject.en, 'body') && first.subject.owner?.en
    if (isPart && verbFormOf(tokens.at(-1)!.plain)?.infinitive === 'داشتن') continue
    // "حال پدرم خوب نیست" is about him.
    const named = first.subject?.en === 'health' ? first.subject.owner : first.subject
    const doer = named ?? (first.sharesSubject ? last : undefined)
    // "یک یخچال خریدم و کار نمی‌کند": it is the fridge that does not work.
    const isOther = !doer || (doer.person !== undefined && doer.person !== 2 && doer.person !== 5)
    // "باهاش حرف زدم ولی قبول نکرد"
    const met = first.extras.find(({ thing }) => thing && (thing.person === 2 || isSomebody(thing.en)))?.thing
    const other = first.object ?? met
    const isGone = /^(run out|be sold out|have run out)/.test(first.verb.en)
    const subject = isOther ? other && { ...other, isTopic: true } : doer && { ...doer, isGone }
    // "نخورید و ننوشید" asks for both.
    const rest = tokens.slice(next || plain === ',' ? start + 1 : index)
    const isAlsoAsked = rest.some(({ plain }) => verbFormOf(plain)?.tense === 'wish')
    const asked = isAlsoAsked && first.object ? { ...first.object, isTopic: true } : undefined
    const topic = first.isRequest ? asked : subject
    const aim = next && next !== 'that' ? undefined : purposeOf(first, rest, doer)
    if (aim) return `${englishClause({ ...first, verb: { ...first.verb, fa: '' } }, last, joint)} ${aim}`
    const isTold = isTelling(first) && (!next || next === 'that')
    // "دکتر گفت چیزی نیست": it is nothing, whoever says so.
    const told = isTold ? persianToEnglish(rest, isQuestion) : undefined
    const second = told ?? persianToEnglish(rest, isQuestion, topic, next)
    // "استاد گفت هفتهٔ بعد تحویل بدهیم"
    if (!second || (isTold && (second.startsWith("let's") || second.endsWith('?')))) continue
    const request = next && next !== 'that' ? undefined : asRequest(first, rest, second)
    if (request) return request
    return joinedBy(first, englishClause(first, last, joint), next, plain === ',', second)
  }
  return relativeToEnglish(tokens, (rest) => persianToEnglish(rest, isQuestion))
}

/** "امضا کرده و بفرستید" asks for both. */
function withRequests(tokens: readonly Token[]): readonly Token[] {
  const last = verbFormOf(tokens.at(-1)?.plain ?? '')
  if (last?.tense !== 'wish') return tokens
  return tokens.map((token, at) => {
    const form = tokens[at + 1]?.plain === 'و' && token.plain.endsWith('ه') ? verbFormOf(token.plain) : undefined
    return form?.tense === 'perfect' ? persianToken(conjugate({ ...last, infinitive: form.infinitive })) : token
  })
}

/** "چای می‌خوری یا قهوه؟": the verb is for both. */
function withChoice(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(({ plain }) => plain === 'یا')
  const rest = tokens.slice(at + 1)
  const isLeftOut = at > 1 && rest.length > 0 && rest[0]!.plain !== 'نه' && !rest.some(({ plain }) => verbFormOf(plain))
  const verb = tokens[at - 1]
  return isLeftOut && verb && verbFormOf(verb.plain) ? [...tokens.slice(0, at - 1), tokens[at]!, ...rest, verb] : tokens
}

const telling = /^(say|tell|know|hear|think|inform|announce|write|see|believe|remember|forget)$/

/** "وقتم را فراموش کردم، …" has told all. */
const isTelling = ({ verb, isRequest, object }: Clause) => telling.test(verb.en) && !isRequest && !object

/** Two sentences as one writes them in English: "The lift is broken. Take the stairs." */
function joinedBy(first: Clause, text: string, joint: string | undefined, hasComma: boolean, second: string): string {
  if (joint) return `${text}${hasComma || joint === 'but' || joint === 'so' ? ',' : ''} ${joint} ${second}`
  if (first.isQuestion) return `${text}? ${capital(second)}`
  if (isTelling(first)) return `${text} ${second}`
  return hasComma ? `${text}, ${second}` : `${text}. ${capital(second)}`
}

/** "رفتم نان بخرم", "از شما دعوت می‌کنیم شرکت کنید": what for. */
function purposeOf(
  { verb, person, isRequest }: Clause,
  rest: readonly Token[],
  doer: Thing | undefined,
): string | undefined {
  const isAsking = verb.en === 'invite'
  if (
    (isRequest && person !== 3) ||
    !(isAsking || /^(go|come|return|come back|stay|wait|call|have|get|take)$/.test(verb.en))
  )
    return undefined
  const isFor = verbFormOf(rest.at(-1)?.plain ?? '')?.tense === 'wish'
  const clause = isFor ? readPersianClause(rest, false, doer, true) : undefined
  if (!clause || clause.subject || clause.mode || clause.isNegative || clause.question) return undefined
  if (isAsking ? clause.person !== 4 : clause.person !== person) return undefined
  return `to ${englishClause({ ...clause, isRequest: true, person: 1 }, undefined, undefined)}`
}

/** "رسیدی زنگ بزن" is for when one arrives; "بیا ببینیم" only begins to ask. */
function asRequest(first: Clause, rest: readonly Token[], second: string): string | undefined {
  const { person, tense, extras, verb } = first
  const isOther = readPersianClause(rest, false)?.isRequest
  // "مامان گفت زود بیایی"
  if (isOther && verb.en === 'say' && tense === 'past' && !second.startsWith("let's"))
    return `${englishClause(first, undefined, undefined)} ${second.startsWith('do not ') ? `not to ${second.slice(7)}` : `to ${second}`}`
  // "رسیدم زنگ می‌زنم"
  const isThen =
    verb.en === 'arrive' && tense === 'past' && !first.subject && readPersianClause(rest, false)?.tense === 'present'
  if (!(isOther || isThen) || (!isThen && person !== 1 && person !== 4)) return undefined
  if (tense === 'past')
    return `when ${englishClause({ ...first, tense: 'present', isCondition: true }, undefined, undefined)}, ${second}`
  const isStart = first.isRequest && !first.isNegative && extras.length === 0 && /^(come|go)$/.test(verb.en)
  return isStart ? (second.startsWith("let's") ? second : `${verb.en} and ${second}`) : undefined
}

export const capital = (text: string) => text.replace(/^\p{Ll}/u, (letter) => letter.toUpperCase())

const leading = /^(رفتن|آمدن|رسیدن|بردن|آوردن|دادن|رساندن|برگشتن)$/

/** Whether a new sentence may begin here without a word that joins them: behind a verb and where it leads to. */
export function endsSentence(tokens: readonly Token[], at: number): boolean {
  const isVerb = (place: number) => {
    const form = verbFormOf(tokens[place]?.plain ?? '')
    const following = tokens[place + 1]?.plain ?? ''
    // "هزینهٔ برگشت کالا", "بسته در پست است" have no verb there.
    // "کار پیدا کردن سخت است": it may be what one does, and no «کردند».
    if (form && isInfinitive(tokens[place]!.plain)) return false
    const isNoun = form && /^(past|perfect)$/.test(form.tense) && form.person === 2 && nounOf(tokens[place]!.plain)
    return (
      form &&
      !isNoun &&
      !/^(خواستن|توانستن)$/.test(form.infinitive) &&
      !verbFormOf(`${tokens[place]!.plain} ${following}`)
    )
  }
  if (at < 1 || !tokens[at] || isSign(tokens[at])) return false
  // "گوشی‌ام افتاد توی آب، روشن نمی‌شود": what stands before the comma belongs to the verb.
  const comma = tokens.findIndex(({ plain }, place) => place > at && plain === ',')
  if (comma > 0 && !tokens.slice(at, comma).some(({ plain }) => verbFormOf(plain))) return false
  if (isVerb(at - 1)) {
    const isLeading = leading.test(verbFormOf(tokens[at - 1]!.plain)!.infinitive)
    return !isLeading || !goalAt(tokens, at)
  }
  return [1, 2, 3].some(
    (length) =>
      isVerb(at - length - 1) &&
      leading.test(verbFormOf(tokens[at - length - 1]!.plain)!.infinitive) &&
      goalAt(tokens, at - length) === at,
  )
}

/** Where the place ends that begins here: "رفتیم بازار". */
const goalAt = (tokens: readonly Token[], at: number) =>
  /^(بالا|پایین|بیرون|اینجا|آنجا|داخل|خرید)$/.test(tokens[at]?.plain ?? '')
    ? at + 1
    : persianThingsAt(tokens, at).find(
        ({ thing }) => thing.person === undefined && (thing.isKept || isOfKind(thing.en, 'place')),
      )?.next

/** What a sentence begins with: "فکر می‌کنم که …" */
function startAt(
  tokens: readonly Token[],
  words: ReadonlyMap<string, { en: string }>,
): { en: string; rest: readonly Token[] } | undefined {
  for (const length of [3, 2, 1]) {
    const row = tokens.slice(0, length)
    const en = words.get(row.map(({ plain }) => plain).join(''))?.en
    if (en && row.length === length)
      return { en, rest: tokens.slice(tokens[length]?.plain === 'که' ? length + 1 : length) }
  }
  return undefined
}

/** "نمی‌دانم کجاست", "می‌خواستم ببینم باز هستید یا نه" */
function indirect(en: string, tokens: readonly Token[]): string | undefined {
  const isOpen = tokens.at(-2)?.plain === 'یا' && tokens.at(-1)?.plain === 'نه'
  const clause = readPersianClause(isOpen ? tokens.slice(0, -2) : tokens, false)
  if (!clause || clause.isRequest || (clause.question && isOpen)) return undefined
  const sign = en.startsWith('do you') ? '?' : ''
  const said = englishClause({ ...clause, isQuestion: false, isIndirect: true }, undefined, undefined)
  return `${en} ${clause.question ? '' : 'if '}${said}${sign}`
}

/** "ممنون که کمکم کردی" */
function thanksFor(en: string, tokens: readonly Token[]): string | undefined {
  const clause = readPersianClause(tokens, false)
  if (!clause || clause.isNegative || clause.isRequest || clause.mode || !/[14]/.test(`${clause.person}`))
    return undefined
  return `${en} ${withIng(englishClause({ ...clause, isRequest: true, person: 1 }, undefined, undefined))}`
}

function afterIf(tokens: readonly Token[], isQuestion: boolean, isReason: boolean): string | undefined {
  const comma = tokens.findIndex(({ plain }) => plain === ',')
  // "وقتی رسیدید خانه زنگ بزنید": without a comma it ends behind the first verb and where that leads to.
  const verb = tokens.findIndex(({ plain }) => verbFormOf(plain)) + 1
  const end = comma < 0 ? (verb > 0 && endsSentence(tokens, verb) ? verb : (goalAt(tokens, verb) ?? verb)) : comma
  const rest = tokens.slice(comma < 0 ? end : end + 1)
  const condition = readPersianClause(tokens.slice(0, end), false, undefined, !isReason)
  const result = rest.length > 0 && persianToEnglish(rest, isQuestion)
  if (!condition || !result || condition.isRequest) return undefined
  if (isReason) return `${englishClause(condition, undefined, undefined)}, ${result}`
  // "اگر مشکل داشت، می‌توانید …" is yet to come.
  const isOver = /^(past|perfect)$/.test(readPersianClause(rest, isQuestion)?.tense ?? 'past')
  const tense = condition.tense === 'past' && !isOver ? 'present' : condition.tense
  return `${englishClause({ ...condition, tense, isCondition: true }, undefined, undefined)}, ${result}`
}
