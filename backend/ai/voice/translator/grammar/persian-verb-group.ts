import { readWords } from '../words/read-words.ts'
import { aims, befallings, beforeAnother } from '../words/verbs.ts'
import { isAlone, isSomebody } from './english-things.ts'
import type { Mode, Thing } from './meaning.ts'
import type { State } from './persian-state.ts'
import { persianThingsAt } from './persian-things.ts'
import { englishOf, verbFormOf, withoutObject } from './persian-verbs.ts'
import { adjectiveOf, nounOf } from './persian-words.ts'
import type { Token } from './tokens.ts'
import type { Person, VerbForm } from './verb-form.ts'

type Step = [next: number, change: Partial<State>]

const aimWords = readWords(aims, 'fa')
const befallingWords = readWords(befallings, 'fa')
const modals: Record<string, Mode> = { توانستن: 'can', خواستن: 'want' }

/** "نیازی ندارید" is no need at all. */
const deniedVerb = (noun: string, { isNegative, infinitive }: VerbForm) =>
  isNegative && noun.endsWith('ی') ? englishOf(`${noun.slice(0, -1)} ${infinitive}`) : undefined

/** "رفته بود" had gone, "می‌رفت" was going. */
const pastOf = (written: string, { tense }: VerbForm) =>
  tense !== 'past'
    ? undefined
    : /ه بود(م|ی|یم|ید|ین|ن|ند)?$/.test(written)
      ? 'earlier'
      : /^ن?می/.test(written)
        ? 'lasting'
        : undefined

const alone = /^(کردن|زدن|نمودن|توانستن)$/

/** Verbs with what they are about within them: "وارد حسابم شوم", "دنبال کار می‌گردد". */
const split: Record<string, string> = { وارد: 'شدن', سوار: 'شدن', متوجه: 'شدن', دنبال: 'گشتن' }

/** "دنبال معلم ریاضی": any of them. */
const isSought = ({ owner }: Thing) => owner !== undefined && isAlone(owner) && !isSomebody(owner.en)

const whom = (person: Person): Thing => ({
  fa: '',
  en: person === 2 ? 'it' : '',
  person: person === 2 ? undefined : person,
  isKept: true,
  qualities: [],
})

const isWishAhead = (tokens: readonly Token[], at: number) =>
  tokens.slice(at).some(({ plain }) => verbFormOf(plain)?.tense === 'wish')

/** A verb of one or more words: "بفرستید", "تماس بگیرید", "کمکم کنید". */
export function* verbsAt(tokens: readonly Token[], at: number, state: State): Generator<Step> {
  const plain = tokens[at]!.plain
  const condition = at === tokens.length - 1 && verbFormOf(plain)?.tense === 'perfect' ? adjectiveOf(plain) : undefined
  if (condition && !state.quality && !state.object) {
    // "صفحه شکسته": it is broken.
    const form: VerbForm = { infinitive: 'بودن', tense: 'present', person: 2, isNegative: false }
    yield [at + 1, { quality: condition, verb: { en: 'be', form, infinitive: 'بودن' } }]
    return
  }
  const helper = verbFormOf(plain)
  const last = verbFormOf(tokens.at(-1)!.plain)
  const isHelper = helper?.infinitive === 'داشتن' && at < tokens.length - 1 && last?.person === helper.person
  // "دارم می‌روم", "داشتم می‌رفتم"
  if (isHelper && !state.isOngoing && !helper.isNegative && last.tense === helper.tense) {
    if (helper.tense === 'present' || tokens.at(-1)!.plain.startsWith('می')) yield [at + 1, { isOngoing: true }]
  }
  if (!state.modal) yield* modalsAt(tokens, at)
  const inner = split[plain]
  if (inner && !state.object) {
    // "وارد حسابم شوم"
    for (const { thing, next } of persianThingsAt(tokens, at + 1)) {
      const form = verbFormOf(tokens[next]?.plain ?? '')
      // "دنبال کار جدیدم"
      const isLooking = plain === 'دنبال' && form?.infinitive === 'بودن'
      if (!form || (form.infinitive !== inner && !isLooking)) continue
      const infinitive = `${plain} ${inner}`
      yield [
        next + 1,
        {
          object:
            plain === 'دنبال' && isAlone({ ...thing, qualities: [], owner: isSought(thing) ? undefined : thing.owner })
              ? { ...thing, isOne: true }
              : { ...thing, isCertain: !thing.isOne },
          verb: { en: englishOf(infinitive) ?? 'look for', form, infinitive },
        },
      ]
    }
  }
  for (const before of [2, 1, 0]) {
    for (const length of [2, 1]) {
      const row = tokens.slice(at + before, at + before + length)
      if (row.length < length) continue
      const written = row.map(({ plain }) => plain).join(' ')
      const next = at + before + length
      const noun = tokens
        .slice(at, at + before)
        .map(({ plain }) => plain)
        .join(' ')
      const form = verbFormOf(written)
      if (!form) {
        if (!state.object && length === 1) yield* verbWithObject(written, noun, next)
        continue
      }
      // "بسته است" tells how it is, and not what was done.
      if (length === 2 && adjectiveOf(row[0]!.plain) && verbFormOf(row[1]!.plain)?.infinitive === 'بودن') continue
      const past = pastOf(written, form)
      if (before === 0) {
        const en = form.infinitive === 'بودن' ? 'be' : englishOf(form.infinitive)
        if (en && !alone.test(form.infinitive)) yield [next, { verb: { en, form, infinitive: form.infinitive, past } }]
        continue
      }
      // "چه کار کنم؟"
      const isDoing = state.question?.en === 'what' && noun === 'کار' && form.infinitive === 'کردن'
      const whole = isDoing ? 'do' : (englishOf(`${noun} ${form.infinitive}`) ?? deniedVerb(noun, form))
      if (whole) yield [next, { verb: { en: whole, form, infinitive: `${noun} ${form.infinitive}`, past } }]
      else yield* nounWithPerson(noun, form, next, state)
    }
  }
}

/** "بردیمش", "تمیز کردمش" */
function* verbWithObject(written: string, noun: string, next: number): Generator<Step> {
  if (nounOf(written) || adjectiveOf(written)) return
  for (const { stem, person } of withoutObject(written)) {
    const form = verbFormOf(stem)
    const infinitive = noun ? `${noun} ${form?.infinitive}` : (form?.infinitive ?? '')
    const en = form && !/^(گفتن|بودن|شدن)$/.test(form.infinitive) && englishOf(infinitive)
    if (!en || alone.test(infinitive)) continue
    yield [next, { object: whom(person), verb: { en, form, infinitive } }]
    return
  }
}

/** "کمکم کنید" is helping me; "خوابم می‌آید" says that I am sleepy. */
function* nounWithPerson(noun: string, form: VerbForm, next: number, state: State): Generator<Step> {
  for (const { stem, person } of withoutObject(noun)) {
    const infinitive = `${stem} ${form.infinitive}`
    const befalling = form.person === 2 ? befallingWords.get(infinitive.replaceAll(' ', ''))?.en : undefined
    if (befalling) {
      const verb = { en: befalling, form: { ...form, person }, infinitive }
      const isBefore = beforeAnother.test(befalling)
      yield [next, { verb }]
      if (isBefore) yield [next, { modal: { mode: 'want', aim: befalling, form: verb.form } }]
      return
    }
    const en = state.object ? undefined : englishOf(infinitive)
    if (!en) continue
    yield [next, { object: whom(person), verb: { en, form, infinitive } }]
    return
  }
}

/** What stands before another verb: "باید", "می‌توانم", "سعی می‌کنم", "قرار است". */
function* modalsAt(tokens: readonly Token[], at: number): Generator<Step> {
  const plain = tokens[at]!.plain
  if (plain === 'باید' || plain === 'نباید') {
    const form: VerbForm = { infinitive: '', tense: 'present', person: 2, isNegative: plain === 'نباید' }
    yield [at + 1, { modal: { mode: 'must', form } }]
  }
  if (plain === 'لازم' && tokens[at + 1]?.plain === 'نیست') yield [at + 2, { modal: { mode: 'needless' } }]
  if (!isWishAhead(tokens, at + 1)) return
  if (plain === 'شاید') yield [at + 1, { modal: { mode: 'might' } }]
  const form = verbFormOf(plain)
  // "نمی‌گذارد تنها بروم"
  if (form?.infinitive === 'گذاشتن') yield [at + 1, { modal: { mode: 'want', aim: 'let', form } }]
  if (form && (modals[form.infinitive] || (form.infinitive === 'شدن' && /^ن?می/.test(plain))))
    yield [at + 1, { modal: { mode: modals[form.infinitive] ?? 'may', form } }]
  const second = verbFormOf(tokens[at + 1]?.plain ?? '')
  if (!second) return
  const infinitive = `${plain} ${second.infinitive}`
  const aim = aimWords.get(infinitive.replaceAll(' ', ''))?.en ?? englishOf(infinitive)
  if (infinitive === 'ممکن بودن' && !second.isNegative) yield [at + 2, { modal: { mode: 'might' } }]
  // "قرار است بیایند": who comes only shows behind it.
  else if (aim && beforeAnother.test(aim))
    yield [at + 2, { modal: { mode: 'want', aim, form: second, isOpen: /^(قرار|لازم|بهتر) /.test(infinitive) } }]
}
