import { remembered } from '#backend/core/remembered.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { plainPersian, readEntries } from '../words/read-words.ts'
import { shortPasts, shortRequests, shortStems, verbs } from '../words/verbs.ts'
import { participleOf } from './english-verbs.ts'
import { adjectiveOf, nounOf } from './persian-words.ts'
import type { Person, Tense, VerbForm } from './verb-form.ts'

const persons: Person[] = [0, 1, 2, 3, 4, 5]
const presentEndings = ['م', 'ی', 'د', 'یم', 'ید', 'ند']
const pastEndings = ['م', 'ی', '', 'یم', 'ید', 'ند']
const perfectEndings = ['‌ام', '‌ای', ' است', '‌ایم', '‌اید', '‌اند']
const being: Record<Exclude<Tense, 'future' | 'lasting'>, [string[], string[]]> = {
  present: [
    ['هستم', 'هستی', 'است', 'هستیم', 'هستید', 'هستند'],
    ['نیستم', 'نیستی', 'نیست', 'نیستیم', 'نیستید', 'نیستند'],
  ],
  past: [pastEndings.map((ending) => `بود${ending}`), pastEndings.map((ending) => `نبود${ending}`)],
  perfect: [perfectEndings.map((ending) => `بوده${ending}`), perfectEndings.map((ending) => `نبوده${ending}`)],
  wish: [presentEndings.map((ending) => `باش${ending}`), presentEndings.map((ending) => `نباش${ending}`)],
}

/** The English of each Persian verb by its infinitive, and the present stems of those of one word. */
const meanings = new Map<string, string>()
const infinitives = new Map<string, string>()
const stems = new Map<string, string>()
for (const { fa, en } of readEntries(verbs)) {
  const written = fa.map((entry) => entry.split(' '))
  for (const words of written) {
    const [first = '', second] = words
    const isCompound = words.length > 1 && /[دت]ن$/.test(words.at(-1)!)
    if (!isCompound) stems.set(first, second ?? first.slice(0, -3))
    const infinitive = plainPersian(isCompound ? words.join(' ') : first)
    if (!meanings.has(infinitive)) meanings.set(infinitive, en[0]!)
  }
  const [words] = written
  const infinitive = /[دت]ن$/.test(words!.at(-1)!) ? words!.join(' ') : words![0]!
  for (const verb of en) if (!infinitives.has(verb)) infinitives.set(verb, infinitive)
}

/** Nothing for what is no verb, such as two words that only stand side by side. */
export function englishOf(infinitive: string): string | undefined {
  const plain = plainPersian(infinitive)
  const active = plain.endsWith(' شدن') && meanings.get(plain.replace(/شدن$/, 'کردن'))
  // "فرستاده شدن", "پس گرفته شدن"
  const [, before = '', participle = ''] = /^(.+ )?(\S+ه) شدن$/.exec(plain) ?? []
  const form = participle ? verbFormOf(participle) : undefined
  const isDone = form?.tense === 'perfect' && !form.isNegative
  const done = active || (isDone && meanings.get(before + plainPersian(form.infinitive)))
  return (
    meanings.get(plain) ??
    (done &&
    !/^((get|be|have|make|take|go|catch) |(argue|work|sleep|go|come|walk|cry|laugh|talk|wait|live|stay|shop|travel|rest|cough)\b)/.test(
      done,
    )
      ? `be ${participleOf(done)}`
      : undefined)
  )
}
for (const { fa, en } of readEntries(onlyEnglish.verbs)) {
  for (const verb of en) if (!infinitives.has(verb)) infinitives.set(verb, fa[0]!)
}
/** Written, but never read: «برید» is spoken for going, and no cut. */
const writtenStems = new Map(
  onlyEnglish.persianStems
    .trim()
    .split(' | ')
    .map((pair) => pair.split(' ') as [string, string]),
)
export const isInfinitive = (word: string): boolean => stems.has(word) || writtenStems.has(word)
export const infinitiveOf = (english: string): string | undefined => infinitives.get(english)

/** "ب" and "ن" before a vowel: "بیایید", "نینداخت". */
const prefixed = (prefix: string, stem: string) => {
  if (!prefix || !/^(آ|ا(?!ی))/.test(stem)) return prefix + stem
  return stem.startsWith('آ') ? `${prefix}یا${stem.slice(1)}` : `${prefix}ی${stem.slice(1)}`
}

export function conjugate({ infinitive, tense: wanted, person, isNegative }: VerbForm): string {
  const words = infinitive.split(' ')
  const simple = words.pop()!
  // Persian says what is to come in the present, and "بودم" of any time.
  const isState = wanted === 'lasting' && /^(بودن|داشتن)$/.test(simple) && words.at(-1) !== 'نگه'
  const tense = wanted === 'future' ? 'present' : isState ? 'past' : wanted
  const before = words.map((word) => `${word} `).join('')
  if (simple === 'بودن') return before + being[tense as keyof typeof being][isNegative ? 1 : 0][person]!
  const stem = stems.get(simple) ?? writtenStems.get(simple)!
  const past = simple.slice(0, -1)
  const no = isNegative ? 'ن' : ''

  // "برمی‌گردم": the beginning stands before everything else.
  const outer = /^بر(?=دار|گرد)/.exec(stem)?.[0] ?? ''
  const inner = stem.slice(outer.length)
  if (tense === 'lasting') return `${before}${outer}${no}می‌${past.slice(outer.length)}${pastEndings[person]}`
  if (tense === 'past') return before + outer + prefixed(no, past.slice(outer.length)) + pastEndings[person]
  if (tense === 'perfect') return `${before}${outer}${prefixed(no, past.slice(outer.length))}ه${perfectEndings[person]}`
  // «نگه می‌دارد», but «دوست دارد»
  if (simple === 'داشتن' && words.at(-1) !== 'نگه') {
    return tense === 'present'
      ? before + no + stem + presentEndings[person]
      : `${before}${no}داشته ${being.wish[0][person]}`
  }
  if (tense === 'present') return `${before}${outer}${no}می‌${inner}${presentEndings[person]}`
  const needsPrefix = !isNegative && !outer && !(before && /^(کن|شو|دار)$/.test(stem))
  return before + outer + prefixed(isNegative ? 'ن' : needsPrefix ? 'ب' : '', inner) + presentEndings[person]
}

/** Whether this is a denied form of a verb that only translations have: «نپوشانید». */
export const isWrittenDenial = (word: string): boolean =>
  [...writtenStems].some(([infinitive, stem]) =>
    new RegExp(`^ن(?:می\u200c)?ی?(?:${stem}(?:م|ی|د|یم|ید|ند)|${infinitive.slice(0, -1)}(?:م|ی|یم|ید|ند)?)$`).test(
      word,
    ),
  )

/** "لغو شد", "فرستاده شد". */
export const passiveOf = (infinitive: string): string =>
  happening[infinitive] ??
  (/ (کردن|شدن)$/.test(infinitive) ? infinitive.replace(/کردن$/, 'شدن') : `${infinitive.slice(0, -1)}ه شدن`)

/** What is done in their way happens by a verb of its own. */
const happening: Record<string, string> = {
  'انجام دادن': 'انجام شدن',
  'به تعویق انداختن': 'به تعویق افتادن',
  'یاد دادن': 'تدریس شدن',
  'از دست دادن': 'از دست رفتن',
}

function allForms(): Map<string, VerbForm> {
  const forms = new Map<string, VerbForm>()
  const add = (written: string, form: VerbForm) => {
    const key = plainPersian(written)
    if (!forms.has(key)) forms.set(key, form)
  }
  const tenses: Tense[] = ['present', 'past', 'perfect', 'wish']
  for (const infinitive of ['بودن', ...stems.keys()]) {
    for (const isNegative of [false, true]) {
      for (const tense of tenses) {
        for (const person of persons) {
          const form = { infinitive, tense, person, isNegative }
          // "نمیریم" is spoken for not going.
          if (infinitive !== 'مردن' || tense !== 'wish') add(conjugate(form), form)
        }
      }
    }
    const stem = stems.get(infinitive)
    if (!stem) continue
    const request: VerbForm = { infinitive, tense: 'wish', person: 1, isNegative: false }
    add(prefixed('ب', stem), request)
    add(prefixed('ن', stem), { ...request, isNegative: true })
    for (const person of persons) {
      // As parts of others they do without the "ب"; in the past they also go on for a while.
      // "برم" is going, and not taking.
      // "نشینید" is spoken for not sitting.
      if (!/^(بردن|مردن|نشستن)$/.test(infinitive)) add(stem + presentEndings[person], { ...request, person })
      add(`می‌${infinitive.slice(0, -1)}${pastEndings[person]}`, { ...request, tense: 'past', person })
      add(`نمی‌${infinitive.slice(0, -1)}${pastEndings[person]}`, {
        ...request,
        tense: 'past',
        person,
        isNegative: true,
      })
    }
    for (const isNegative of [false, true]) {
      const past = infinitive.slice(0, -1)
      const participle = conjugate({ infinitive, tense: 'perfect', person: 2, isNegative }).replace(' است', '')
      add(participle, { infinitive, tense: 'perfect', person: 2, isNegative })
      for (const person of persons) {
        const form: VerbForm = { infinitive, tense: 'future', person, isNegative }
        add(`${isNegative ? 'ن' : ''}خواه${presentEndings[person]} ${past}`, form)
        add(`${participle} بود${pastEndings[person]}`, { ...form, tense: 'past' })
      }
    }
  }
  // "کمک کن"
  for (const [infinitive, stem] of [
    ['کردن', 'کن'],
    ['دادن', 'ده'],
    ['رفتن', 'رو'],
    ['بودن', 'باش'],
  ] as const) {
    add(stem, { infinitive, tense: 'wish', person: 1, isNegative: false })
    if (stem === 'باش') add(`ن${stem}`, { infinitive, tense: 'wish', person: 1, isNegative: true })
  }
  // «می‌باشد» is official for «است».
  for (const person of persons)
    for (const isNegative of [false, true])
      add(`${isNegative ? 'ن' : ''}می‌باش${presentEndings[person]}`, {
        infinitive: 'بودن',
        tense: 'present',
        person,
        isNegative,
      })
  add('هست', { infinitive: 'بودن', tense: 'present', person: 2, isNegative: false })
  addSpoken(add)
  addRare(add)
  // "روی میز"
  forms.delete('روی')
  return forms
}

const spokenPastEndings = [['م'], ['ی'], [''], ['یم'], ['ید', 'ین'], ['ند', 'ن']]
const spokenEndings = [['م'], ['ی'], ['ه', 'د'], ['یم'], ['ین', 'ید'], ['ن', 'ند']]

/** "می‌خوام", "نمیام", "بگو": short stems, and endings such as "میشه". */
function addSpoken(add: (written: string, form: VerbForm) => void) {
  const short = readPairs(shortStems)
  // «جوشوندم», «می‌ترسونه»
  const causing = [...stems].filter(([infinitive]) => /....اندن$/.test(infinitive))
  const spoken = causing.map(([infinitive, stem]): [string, string] => [infinitive, stem.replace(/ان$/, 'ون')])
  for (const [infinitive, written] of [...stems, ...short, ...spoken]) {
    // "نداره" tells, and asks for nothing.
    // Nor is "نمیریم" about dying.
    if (infinitive === 'داشتن' || infinitive === 'مردن') continue
    const before = /^بر(?=دار|گرد)/.exec(written)?.[0] ?? ''
    const stem = written.slice(before.length)
    for (const person of persons) {
      for (const ending of spokenEndings[person]!) {
        const end = /[اآ]$/.test(stem) && ending === 'ه' ? 'د' : ending
        const form: VerbForm = { infinitive, tense: 'present', person, isNegative: false }
        add(`${before}می${stem}${end}`, form)
        add(`${before}نمی${stem}${end}`, { ...form, isNegative: true })
        // "بیام", "بیارم"
        const soft = stem.startsWith('ا') ? `ی${stem}` : stem
        add(`${before || 'ب'}${soft}${end}`, { ...form, tense: 'wish' })
        // "نداره" tells, and asks for nothing.
        if (infinitive !== 'داشتن') add(`${before}ن${soft}${end}`, { ...form, tense: 'wish', isNegative: true })
        if (stem === 'ش' || stem === 'کن') add(stem + end, { ...form, tense: 'wish' })
      }
    }
  }
  const pasts = new Map(readPairs(shortPasts))
  for (const infinitive of ['بودن', ...stems.keys()]) {
    const written = infinitive.slice(0, -1)
    for (const past of [written, pasts.get(infinitive) ?? written.replace(/(?<=...)اند$/, 'وند')]) {
      for (const person of persons) {
        for (const ending of spokenPastEndings[person]!) {
          for (const no of ['', 'ن']) {
            const form: VerbForm = { infinitive, tense: 'past', person, isNegative: no !== '' }
            const outer = /^بر(?=گر)/.exec(past)?.[0] ?? ''
            add(`${outer}${prefixed(no, past.slice(outer.length))}${ending}`, form)
            if (infinitive !== 'بودن') add(`${no}می${past}${ending}`, form)
          }
        }
      }
      for (const no of ['', 'ن'])
        add(`${prefixed(no, past)}ه`, { infinitive, tense: 'perfect', person: 2, isNegative: no !== '' })
    }
  }
  for (const [person, ending] of [
    [4, 'ین'],
    [5, 'ن'],
  ] as const) {
    const form: VerbForm = { infinitive: 'بودن', tense: 'present', person, isNegative: false }
    add(`هست${ending}`, form)
    add(`نیست${ending}`, { ...form, isNegative: true })
  }
  for (const [person, written] of [
    [2, 'باشه'],
    [4, 'باشین'],
    [5, 'باشن'],
  ] as const) {
    const form: VerbForm = { infinitive: 'بودن', tense: 'wish', person, isNegative: false }
    add(written, form)
    add(`ن${written}`, { ...form, isNegative: true })
  }
  for (const [person, ending] of ['', '', 'ه', '', 'ین', 'ن'].entries()) {
    const form: VerbForm = { infinitive: 'داشتن', tense: 'present', person: person as Person, isNegative: false }
    if (ending) add(`دار${ending}`, form)
    if (ending) add(`ندار${ending}`, { ...form, isNegative: true })
  }
  for (const [infinitive, written] of readPairs(shortRequests)) {
    const form: VerbForm = { infinitive, tense: 'wish', person: 1, isNegative: written.startsWith('ن') }
    add(written, form)
  }
}

/** «می‌چینم», «باختیم»: of rare verbs only what is no other word, as «چین» is China and «برید» is spoken for going. */
function addRare(add: (written: string, form: VerbForm) => void) {
  for (const [infinitive, stem] of writtenStems) {
    const past = infinitive.slice(0, -1)
    const spoken = (written: string) => written.replace(/ان(?=د?$)/, 'ون')
    for (const isNegative of [false, true]) {
      const no = isNegative ? 'ن' : ''
      const form = (tense: Tense, person: Person): VerbForm => ({ infinitive, tense, person, isNegative })
      const addNew = (written: string, one: VerbForm) => {
        if (!nounOf(written) && !adjectiveOf(written) && written !== 'برید') add(written, one)
      }
      for (const person of persons) {
        for (const one of new Set([stem, spoken(stem)]))
          for (const ending of [presentEndings[person]!, ...spokenEndings[person]!]) {
            addNew(`${no}می${one}${ending}`, form('present', person))
            addNew(`${no || 'ب'}${one}${ending}`, form('wish', person))
          }
        for (const one of new Set([past, spoken(past)])) {
          for (const ending of spokenPastEndings[person]!) {
            addNew(`${no}${one}${ending}`, form('past', person))
            addNew(`${no}می${one}${ending}`, form('past', person))
          }
          addNew(`${no}${one}ه${plainPersian(perfectEndings[person]!)}`, form('perfect', person))
          addNew(`${no}${one}ه بود${pastEndings[person]!}`, form('past', person))
        }
      }
      addNew(`${no}${past}ه`, form('perfect', 2))
      addNew(`${no}${spoken(past)}ه`, form('perfect', 2))
      addNew(`${no || 'ب'}${stem}`, form('wish', 1))
      addNew(`${no || 'ب'}${spoken(stem)}`, form('wish', 1))
    }
  }
}

const readPairs = (text: string) =>
  text
    .trim()
    .split(/ \| |\n/)
    .map((pair) => pair.split(' ') as [string, string])

let forms: Map<string, VerbForm> | undefined

/** What a written word is a form of; of several words, such as "رسیده است", with a space between them. */
export const verbFormOf = remembered((written): VerbForm | undefined => {
  forms ??= allForms()
  return forms.get(plainPersian(written))
})

const objects: [ending: string, person: Person][] = [
  ['هام', 0],
  ['هات', 1],
  ['هاش', 2],
  ['تان', 4],
  ['تون', 4],
  ['مان', 3],
  ['مون', 3],
  ['شان', 5],
  ['شون', 5],
  ['م', 0],
  ['ت', 1],
  ['ش', 2],
]

/** "بردیمش", "کمکم کنید": a verb, or the noun before it, with whom or what is done something to. */
export function withoutObject(written: string): { stem: string; person: Person }[] {
  return objects.flatMap(([ending, person]) =>
    written.length > ending.length + 1 && written.endsWith(ending)
      ? // "جریمه‌ام"
        [{ stem: written.slice(0, -ending.length) + (ending.startsWith('ها') ? 'ه' : ''), person }]
      : [],
  )
}

/** "شروع کردن" needs something that is begun, "شروع شدن" doesn't. */
export function fittingVerb(infinitive: string, hasObject: boolean): string {
  if (infinitive === 'برگشتن') return hasObject ? 'برگرداندن' : infinitive
  const passive = infinitive.replace(/کردن$/, 'شدن')
  const meaning = meanings.get(plainPersian(passive))
  return !hasObject && meaning && meaning === meanings.get(plainPersian(infinitive)) ? passive : infinitive
}
