import { isMass } from './english-things.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { isThird } from './persian-being.ts'
import { whoseIn } from './persian-owned.ts'
import type { State } from './persian-state.ts'
import { person as personOf } from './persian-wholes.ts'
import type { VerbForm } from './verb-form.ts'

const persons = [0, 1, 2, 3, 4, 5].map(personOf)
const must = { mode: 'must' as const, form: undefined, aim: undefined, isOpen: undefined }

/** "چند بچه دارید؟" asks how many, and tells of none. */
const asMany = (thing: Thing): Thing =>
  thing.before?.fa === 'چند'
    ? { ...thing, isPlural: true, before: { fa: 'چند', en: isMass(thing.en) ? 'how much' : 'how many' } }
    : thing

/** "لطفاً سیگار نکشید" asks for it; without the first word it may tell who didn't smoke. */
const asAsked = (form: VerbForm, extras: readonly Extra[]): VerbForm =>
  form.tense === 'past' &&
  form.person === 2 &&
  form.isNegative &&
  /یدن$/.test(form.infinitive) &&
  extras.some(({ en }) => en === 'please')
    ? { ...form, tense: 'wish', person: 4 }
    : form

/** Who is told of, when, and whether it is a wish, a request or a question; with the things that still have no role. */
export function beginClause(
  state: State,
  isAsked: boolean,
  isWished: boolean,
): { clause: Clause; bare: Thing[] } | undefined {
  // "می‌شود فردا بیایم" asks even without its sign.
  const isPolite = state.modal?.mode === 'may' && state.modal.form?.tense === 'present' && !state.modal.form.isNegative
  const isQuestion = isAsked || state.question !== undefined || isPolite
  const bare = whoseIn(state.bare).map((thing) => (isAsked ? asMany(thing) : thing))
  const { extras, question } = state
  const { en, infinitive } = state.verb!
  const form = asAsked(state.verb!.form, extras)
  const isOurs = form.person === 0 || form.person === 3
  // "کجا بنشینم؟"
  const modal = state.modal ?? (form.tense === 'wish' && isQuestion && isOurs && !isWished ? must : undefined)
  // "نگه دارید" asks for it without the "ب".
  const isKeeping = infinitive === 'نگه داشتن' && form.tense === 'present' && !isThird(form.person) && !isQuestion
  const isWish = (form.tense === 'wish' || isKeeping) && !isWished
  // "باید زودتر می‌گفتی"
  const isMissed = modal?.mode === 'must' && form.tense === 'past' && (form.person === 1 || form.person === 4)
  // "بگیرید", "برویم"
  if (isWish !== Boolean(modal) && !isMissed && !(isWish && /[134]/.test(`${form.person}`))) return undefined
  const isSaidOnce = /^(must|may|might|needless)$/.test(modal?.mode ?? '') || modal?.isOpen || !modal?.form
  const person = isSaidOnce ? form.person : modal!.form!.person
  // "می‌خواهم بیایی": somebody else is to do it.
  const isOther = person !== form.person
  if (isOther && (modal?.mode !== 'want' || !/^(want|let)$/.test(modal.aim ?? 'want'))) return undefined
  // "نمی‌خواهم کسی بفهمد"
  const other = isOther ? (isThird(form.person) ? bare.shift() : persons[form.person]) : undefined
  if ((isOther || modal?.aim === 'let') && !other) return undefined
  // "گربه خوابیده است": it is sleeping.
  const isEarlier = state.verb!.past === 'earlier'
  const isResting =
    (form.tense === 'perfect' || isEarlier) &&
    !form.isNegative &&
    /^(sleep|sit|stand)$/.test(en) &&
    !extras.some(({ kind }) => kind === 'time')
  const clause: Clause = {
    // "چی درست می‌کنی؟" is mostly asked of a meal.
    verb:
      question?.en === 'what' && infinitive === 'درست کردن'
        ? { fa: '', en: 'make' }
        : { fa: infinitive, en: infinitive === 'شدن' ? 'become' : en },
    tense: isResting
      ? isEarlier
        ? 'past'
        : 'present'
      : modal?.mode === 'can' || modal?.mode === 'want'
        ? modal.form!.tense
        : form.tense === 'wish' && isWished
          ? ('present' as const)
          : form.tense,
    person,
    isNegative: form.isNegative || Boolean(modal?.form?.isNegative),
    mode: modal?.mode,
    isObliged: state.modal?.mode === 'must',
    aim: modal?.aim,
    other,
    // "یادت نرود بیایی", "سعی کن بیایی"
    isRequest: isWish && (!modal || (modal.form?.tense === 'wish' && !isThird(person))),
    isOngoing: state.isOngoing || isResting,
    isEarlier,
    isLasting: state.verb!.past === 'lasting',
    isQuestion,
    question,
    extras,
  }
  return { clause, bare }
}
