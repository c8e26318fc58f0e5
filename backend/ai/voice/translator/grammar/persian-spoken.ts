import { isSomebody } from './english-things.ts'
import { conjugate, verbFormOf, withoutObject } from './persian-verbs.ts'
import { adjectiveOf, nameOf, nounOf, timeWords } from './persian-words.ts'
import { persianToken, type Token } from './tokens.ts'

/** "تعطیله", "خوبم": what is said of somebody, with its "است". */
const being: [string, string][] = [
  ['ست', 'است'],
  ['ه', 'است'],
  ['ام', 'هستم'],
  ['م', 'هستم'],
  ['ای', 'هستی'],
  ['اید', 'هستید'],
  ['ید', 'هستید'],
  ['ین', 'هستید'],
  ['ند', 'هستند'],
  ['ن', 'هستند'],
  ['ایم', 'هستیم'],
  ['یم', 'هستیم'],
]

/** "خانه‌ست", "آدم خوبیه", "فرداست" */
const isSaid = (stem: string) =>
  nounOf(stem) !== undefined ||
  timeWords.has(stem) ||
  (stem.endsWith('ی') && adjectiveOf(stem.slice(0, -1)) !== undefined)

export function withBeing({ plain, written }: Token): Token[] | undefined {
  if (/^(اول|آخر)ین$/.test(plain)) return undefined
  for (const [ending, verb] of being) {
    const stem = plain.slice(0, -ending.length)
    if (stem && plain.endsWith(ending) && (adjectiveOf(stem) || (/^(ه|ست)$/.test(ending) && isSaid(stem))))
      return [{ plain: stem, written }, persianToken(verb)]
  }
  return undefined
}

export const isBeing = (plain: string): boolean => plain.endsWith('ه') && adjectiveOf(plain.slice(0, -1)) !== undefined

const pronouns: Record<string, string> = { م: 'من', ت: 'تو', ش: 'او', مون: 'ما', تون: 'شما', شون: 'آنها' }
const about = /^(منتظر|نگران|عاشق)(مون|تون|شون|م|ت|ش)(ه|م|یم|ن)$/

/** "ماشینو", "کلیدام", "همسایمون", "دندون": words as people say them, each in full; nothing for one that is none of ours. */
export function spokenInFull({ plain, written }: Token): Token[] | undefined {
  // "منتظرتم"
  const [, quality, whom, who] = about.exec(plain) ?? []
  if (quality) {
    const verb = being.find(([ending]) => ending === who)![1]
    return [quality, pronouns[whom!]!, verb].map(persianToken)
  }
  // "گرسنمه", "سردمه"
  const [, state, felt] = /^(گرسن|تشن|سرد|گرم)(م|ت|مون)ه$/.exec(plain) ?? []
  if (state) {
    const verb = { م: 'هستم', ت: 'هستی', مون: 'هستیم' }[felt!]!
    return [persianToken(state.endsWith('ن') ? `${state}ه` : state), persianToken(verb)]
  }
  // "پیشش", "کنارم"
  const [, where, beside] = /^(پیش|کنار|پشت|زیر|مثل|بدون|همراه|دنبال)(مون|تون|شون|م|ت|ش)$/.exec(plain) ?? []
  if (where) return [where, pronouns[beside!]!].map(persianToken)
  // "مردونه"
  const kind = plain.replace(/ونه$/, 'انه')
  if (kind !== plain && adjectiveOf(kind)) return [{ plain: kind, written }]
  const noun = nounInFull(plain)
  if (noun) return [{ plain: noun, written }]
  // "دخترخالمه"
  const said = plain.endsWith('ه') ? nounInFull(plain.slice(0, -1)) : undefined
  if (said) return [{ plain: said, written }, persianToken('است')]
  const isObject = plain.endsWith('و') && plain.length > 2
  const object = isObject ? plain.slice(0, -1) : ''
  const known = object && (nounOf(object) || nameOf(object) ? object : nounInFull(object))
  if (known) return [{ plain: known, written: written.slice(0, -1) }, persianToken('را')]
  const long = plain.replace(/و(?=[نم])/, 'ا')
  if (long !== plain && adjectiveOf(long)) return [{ plain: long, written }]
  return long === plain || verbFormOf(long) ? undefined : withBeing({ plain: long, written })
}

function nounInFull(plain: string): string | undefined {
  const long = plain.replace(/و(?=[نم])/, 'ا')
  // "نونوایی"
  for (const word of [plain, long, plain.replace(/و(?=ن)/g, 'ا')]) {
    if (word !== plain && nounOf(word)) return severalOf(word) ?? word
    // "کلیدام", "بچه‌هامو"
    const [, many = '', whose = ''] = /^(.+)ا(م|ت|ش|مون|تون|شون)?$/.exec(word) ?? []
    if (many && nounOf(many)?.owner === undefined && nounOf(`${many}ها${whose}`)) return `${many}ها${whose}`
    // "خالم", "همسایمون"
    const [, open = '', owner = ''] = /^(.+?)(مون|تون|شون|م|ت|ش)$/.exec(word) ?? []
    const near = open ? nounOf(`${open}ه`) : undefined
    if (near && near.owner === undefined && (near.en === 'house' || isSomebody(near.en)))
      return `${open}ه${owner.length > 1 ? '' : 'ا'}${owner}`
  }
  return undefined
}

/** "دوستام" are several friends: with one it is «دوستم». */
export function severalOf(plain: string): string | undefined {
  const [, noun = '', whose] = /^(.+[^اویه])ا([مش])$/.exec(plain) ?? []
  // "بادام" is a word of its own.
  const known = nounOf(plain)
  if ((known && known.owner === undefined) || adjectiveOf(plain) || nameOf(plain)) return undefined
  const one = nounOf(noun)
  return one && !one.isPlural && one.owner === undefined && !one.isOne && nounOf(`${noun}ا`)?.isPlural !== false
    ? `${noun}ها${whose}`
    : undefined
}

const hourIs = /^(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده)ه$/

/** As it is written, whatever was typed: "نیومدن" is "نیامدند". */
export const writtenInFull = (tokens: readonly Token[]): string =>
  tokens
    .map(({ plain, written }, at) => {
      const next = tokens[at + 1]?.plain ?? ''
      // «نگه دارید» says no "no", and «فرداست» is tomorrow.
      if (plain === 'نگه' && verbFormOf(next)?.infinitive === 'داشتن') return written
      if (next === 'است' && written === `${plain}ست`) return plain
      // «نمونه» is a sample.
      if (nounOf(plain)?.owner === undefined && nounOf(plain)) return written
      // «ساعت چهاره»
      if (tokens[at - 1]?.plain === 'ساعت' && hourIs.test(plain)) return plain.slice(0, -1)
      const form =
        verbFormOf(plain) ??
        withoutObject(plain)
          .map(({ stem }) => verbFormOf(stem))
          .find((one) => one?.isNegative && one.tense !== 'wish')
      // Said so that everybody sees the "no" in it: «نیفتی» as «نمی‌افتی».
      return form?.isNegative
        ? conjugate(form.tense === 'wish' && form.infinitive !== 'بودن' ? { ...form, tense: 'present' } : form)
        : written
    })
    .join(' ')
    .replace(/ یا نه$/, '')
