/*
 * Collects the ways to read a verb that starts at a token, with up to three words before the verb
 * form itself. For each length verbsAt asks formsAt for the forms at that place, joins the words
 * and the infinitive into a key, and looks up its frames, with madeSo as the fallback for a
 * quality and «کردن». Readings with more leading words come first, and shorter ones are still
 * added after them. isPartOfVerb is a separate test of whether a word and the verb after it make a
 * known compound.
 */
import { isInfinitive, verbFormOf, withoutObject } from '../grammar/persian-verbs.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import type { Person, VerbForm } from '../grammar/verb-form.ts'
import { type Frame, framesOf } from './frames.ts'
import { moreForms } from './more-words.ts'
import type { Verb } from './parts.ts'
import { prepositionWords } from './small-words.ts'
import { readingsAt, readingsOf } from './word-readings.ts'

/**
 * Here next is the index of the verb and must be at least 1, because the token before it is read
 * unchecked. «بودن» and «داشتن» don't count, even where the compound has frames.
 */
export const isPartOfVerb = (tokens: readonly Token[], next: number) => {
  const form = verbFormOf(tokens[next]?.plain ?? '')
  return (
    form !== undefined &&
    form.infinitive !== 'بودن' &&
    form.infinitive !== 'داشتن' &&
    framesOf(`${tokens[next - 1]!.plain} ${form.infinitive}`) !== undefined
  )
}

const timeOf = (written: string, { tense }: VerbForm): Verb['time'] => {
  if (tense !== 'past') return tense
  return /ه بود(م|ی|یم|ید|ین|ن|ند)?$/.test(written)
    ? 'earlier'
    : /^ن?می/.test(written.split(' ').at(-1)!)
      ? 'lasting'
      : 'past'
}

/** The verbs that begin here, with the words that belong to them: "تماس بگیرید", «کمکم کنید». */
export function verbsAt(tokens: readonly Token[], at: number): Verb[] {
  const found: Verb[] = []
  // The length counts the words before the verb, so 0 is a verb on its own. Near the end the slice
  // may come out short, but then formsAt has no token and gives nothing.
  for (let length = 3; length >= 0; length--) {
    const elements = tokens.slice(at, at + length)
    if (elements.some(isSign)) continue
    for (const { form, written, next, whom } of formsAt(tokens, at + length)) {
      // Adds a reading if the infinitive has frames, and tells whether it did. The fields in more
      // are spread last, so they override time, whom or frames.
      const add = (said: string, more: Partial<Verb> = {}) => {
        // "مشکلی وجود دارد": there is one.
        const isThere = said === 'وجود داشتن'
        const infinitive = isThere ? 'بودن' : said
        const frames = framesOf(infinitive) ?? madeSo(infinitive)
        if (frames)
          found.push({
            elements: length,
            frames,
            form,
            time: timeOf(written, form),
            whom,
            isBeing: infinitive === 'بودن',
            isExisting: isThere,
            written: isThere ? 'هست' : written,
            next,
            ...more,
          })
        return frames !== undefined
      }
      const words = elements.map(({ plain }) => plain)
      const before = words.join(' ')
      const last = words.at(-1) ?? ''
      // «نگه دارید» asks for it, without a «ب».
      const isKeeping = last === 'نگه' && form.tense === 'present' && !/^ن?می/.test(written)
      // «فکر کنم»
      const isThinking = before === 'فکر' && form.tense === 'wish' && form.person === 0
      // Once the plain compound is known, the object suffix and passive readings below are not
      // tried.
      if (
        add(`${before} ${form.infinitive}`.trim(), isKeeping ? { time: 'wish' } : isThinking ? { time: 'present' } : {})
      )
        continue
      // «دعوتش کردم»
      for (const { stem, person } of last ? withoutObject(last) : [])
        add(`${[...words.slice(0, -1), stem].join(' ')} ${form.infinitive}`, {
          whom: person,
          ...(stem === 'نگه' && form.tense === 'present' && !/^ن?می/.test(written) ? { time: 'wish' } : {}),
        })
      // A passive needs a word before «شدن»; alone it is just the verb itself.
      if (form.infinitive !== 'شدن' || length === 0) continue
      const done = verbFormOf(last)
      // A participle gives back its own infinitive, and any other word takes «کردن»: «لغو شد» is
      // looked up as «لغو کردن».
      const active =
        done?.tense === 'perfect' && !done.isNegative
          ? [...words.slice(0, -1), done.infinitive].join(' ')
          : `${before} کردن`
      // Only a frame with an object can be turned round, so the others are dropped and the rest
      // replace the full list in add.
      const frames = framesOf(active)?.filter(({ slots }) => slots.some(({ name }) => name === 'o'))
      if (frames?.length) add(active, { frames, isPassive: true })
    }
  }
  return found
}

/** «ناراحت کردن» makes somebody upset. */
function madeSo(infinitive: string): Frame[] | undefined {
  // Takes exactly one word before «کردن», and runs only when the compound has no frames of its
  // own.
  const [, how = ''] = /^(\S+) کردن$/.exec(infinitive) ?? []
  const quality = readingsOf(how).find(({ as, cost }) => as === 'quality' && cost === 0)
  if (quality && (quality.degree || /^(good|bad|more|less|first|last|new|old)$/.test(quality.en))) return undefined
  return quality && [{ text: `make {o} ${quality.en}`, slots: [{ name: 'o', isOptional: false }], aspect: 'h' }]
}

function formsAt(
  tokens: readonly Token[],
  at: number,
): { form: VerbForm; written: string; next: number; whom?: Person }[] {
  const token = tokens[at]
  // «بدون» runs nowhere.
  if (!token || isSign(token) || prepositionWords.has(token.plain)) return []
  // «ده دقیقه» gives nothing.
  if (
    token.plain === 'ده' &&
    /^(دقیقه|ساعت|روز|شب|هفته|ماه|سال|تا|نفر|هزار|میلیون|درصد|کیلو|متر|بار)/.test(tokens[at + 1]?.plain ?? '')
  )
    return []
  const behind = tokens[at + 1]
  // Stays empty at the end or before a sign, so no form is joined across punctuation.
  const two = behind && !isSign(behind) ? `${token.plain} ${behind.plain}` : ''
  // «شکسته بود» was broken.
  const isState =
    token.plain !== 'مانده' &&
    /^ن?بود/.test(behind?.plain ?? '') &&
    readingsAt(tokens, at).some(({ as, cost }) => as === 'quality' && cost === 0)
  const double = two && !isState ? verbFormOf(two) : undefined
  // A two-word form is the only reading returned; its first word is not also read alone.
  if (double) return [{ form: double, written: two, next: at + 2 }]
  // "عکس گرفتن ممنوع است": at the end it would be «گرفتند».
  const isNoun =
    behind &&
    isInfinitive(token.plain) &&
    (behind.plain === 'را' || readingsAt(tokens, at + 1).some(({ as }) => as === 'quality'))
  const single = isNoun ? undefined : (moreForms.get(token.plain) ?? verbFormOf(token.plain))
  const found: ReturnType<typeof formsAt> = single ? [{ form: single, written: token.plain, next: at + 1 }] : []
  // «برف می‌بارید»
  if (single?.infinitive === 'باریدن' && single.person === 4)
    found[0] = { form: { ...single, tense: 'past', person: 2 }, written: token.plain, next: at + 1 }
  // «می‌شویم» may be washing, too.
  const [, washes, whoWashes] = /^(ب|ن|می|نمی)شوی(م|د|ند)?$/.exec(token.plain) ?? []
  if (washes && (whoWashes || washes.length === 1)) {
    const person = ({ م: 0, د: 2, ند: 5 } as const)[whoWashes as 'م'] ?? 1
    const isNegative = washes.startsWith('ن')
    const tense = washes.length > 1 ? 'present' : 'wish'
    found.push({ form: { infinitive: 'شستن', tense, person, isNegative }, written: token.plain, next: at + 1 })
  }
  // «بیاید» is said to somebody, too.
  if (single && /^ن?بیاید$|^نیاید$/.test(token.plain))
    found.push({ form: { ...single, person: 4 }, written: token.plain, next: at + 1 })
  // Tries the spoken «میومد» as «میاومد», and only when the word as written gave no form.
  const past = single || isNoun ? undefined : verbFormOf(token.plain.replace(/^(ن?می)ومد/, '$1اومد'))
  if (past) found.push({ form: past, written: token.plain, next: at + 1 })
  // «دربیارید»
  const inner = !single && token.plain.startsWith('در') ? verbFormOf(token.plain.slice(2)) : undefined
  // «دربیارید» loses «در», is read as a form of «آوردن», and gets the infinitive «درآوردن».
  if (inner && /^(آوردن|آمدن)$/.test(inner.infinitive))
    found.push({ form: { ...inner, infinitive: `در${inner.infinitive}` }, written: token.plain, next: at + 1 })
  // An object suffix is looked for only when the whole word is no verb form. The stem then becomes
  // written, and the suffix is passed on as whom.
  if (!single && !isNoun)
    for (const { stem, person } of withoutObject(token.plain)) {
      const form = verbFormOf(stem)
      // «روش» is on it.
      if (form && form.infinitive !== 'بودن' && stem !== 'رو')
        found.push({ form, written: stem, next: at + 1, whom: person })
    }
  return found
}
