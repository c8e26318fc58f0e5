import { englishThingsAt } from '../grammar/english-phrases.ts'
import { isSeveral, isSomebody } from '../grammar/english-things.ts'
import { groupAt, saidBy } from '../grammar/english-verb-group.ts'
import { pastOf } from '../grammar/english-verbs.ts'
import type { Clause, Extra, Mode, Thing } from '../grammar/meaning.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { persianThingsAt } from '../grammar/persian-things.ts'
import { conjugate } from '../grammar/persian-verbs.ts'
import { nounOf } from '../grammar/persian-words.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import { englishClause } from '../grammar/write-english.ts'
import { type Language, plainPersian } from '../words/read-words.ts'
import { acts } from './acts.ts'
import { type Gap, PhraseBook } from './phrase-book.ts'
import { comparable, formOf } from './same-words.ts'
import { timeAt } from './when.ts'
import { asYours, ownOf, ownWords, withOwner } from './whose.ts'

/** "دیروز مسواک زدم", "I have not brushed my teeth": what people do, did or must do. */
export class ToldActs {
  readonly #book: PhraseBook

  constructor(
    private readonly from: Language,
    tokensOf: (text: string) => Token[],
    gaps: Record<string, Gap>,
  ) {
    this.#book = new PhraseBook(acts, from, (text) => asDone(tokensOf(text), from), gaps)
  }

  translate(words: readonly Token[], isQuestion: boolean | undefined): string | undefined {
    if (!this.#book.isAbout(asDone(words, this.from))) return undefined
    return this.from === 'fa'
      ? this.#toEnglish(words, isQuestion === true)
      : this.#toPersian(words, isQuestion === true)
  }

  #toEnglish(words: readonly Token[], isQuestion: boolean): string | undefined {
    const form = formOf(words.at(-1)?.plain ?? '')
    // "پیراهنت را شستم" is no shirt of mine.
    if (!form || (form.person !== 1 && form.person !== 4 && words.some(isYours))) return undefined
    const clause: Omit<Clause, 'verb'> = { ...form, isQuestion, extras: [] }
    for (let at = 0; at < words.length - 1; ) {
      const rest = words.slice(at).map((word) => asYours(word, form.person))
      const isWhole = form.tense !== 'wish' || clause.mode
      const en = isWhole ? this.#book.translate(asDone(comparable(rest, 'fa'), 'fa')) : undefined
      // "بچه‌دار نمی‌شود" can't have any.
      if (en?.startsWith('have a baby') && form.isNegative) return undefined
      if (en && (clause.subject || (form.person !== 2 && form.person !== 5))) {
        const own = clause.subject
          ? isSeveral(clause.subject)
            ? 'their'
            : ownOf(clause.subject.en)
          : ownWords[form.person]!
        const [verb = '', ...others] = en.replace(/\byour\b/g, own).split(' ')
        const tense = clause.mode ? (clause.tense === 'past' ? 'past' : 'present') : form.tense
        const extras: Extra[] = [{ kind: 'adverb', fa: '', en: others.join(' ') }, ...clause.extras]
        return englishClause({ ...clause, tense, verb: { fa: '', en: verb }, extras }, undefined, undefined)
      }
      const next = this.#stepInPersian(words, at, clause, form.person)
      if (!next) return undefined
      at = next
    }
    return undefined
  }

  /** What stands before an act: when, who, why, whether one must. */
  #stepInPersian(
    words: readonly Token[],
    at: number,
    clause: Omit<Clause, 'verb'>,
    person: Person,
  ): number | undefined {
    const { plain } = words[at]!
    const time = timeAt(words, at, 'fa')
    if (time) {
      clause.extras.push({ kind: 'time', fa: '', en: time.text })
      return time.next
    }
    const mode = modes[plain] ?? modes[formOf(plain)?.infinitive ?? '']
    if (mode && !clause.mode) {
      clause.mode = mode
      clause.isNegative = plain.startsWith('ن')
      // "نتوانستم برسم"
      if (formOf(plain)?.tense === 'past') clause.tense = 'past'
      return at + 1
    }
    const question = questions[plain]
    if (question && !clause.question) {
      clause.question = { fa: '', en: question }
      clause.isQuestion = true
      return at + 1
    }
    if (pronouns[plain] === person && person !== 2) return at + 1
    const who = clause.subject ? undefined : persianThingsAt(words, at).find(({ thing }) => isDoer(thing))
    if (!who || (person !== 2 && person !== 5)) return undefined
    clause.subject = who.thing
    return who.next
  }

  #toPersian(words: readonly Token[], isQuestion: boolean): string | undefined {
    const extras: Extra[] = []
    let at = 0
    for (let time = timeAt(words, 0, 'en'); time; time = timeAt(words, at, 'en')) {
      extras.push({ kind: 'time', fa: time.text, en: '' })
      at = time.next
    }
    const question = isQuestion ? Object.entries(questions).find(([, en]) => en === words[at]?.plain)?.[0] : undefined
    if (question) at += 1
    const helper = isQuestion ? words[at]?.plain : undefined
    if (isQuestion) at += 1
    for (const { thing, next } of englishThingsAt(words, at)) {
      if (!isDoer(thing)) continue
      const group = groupAt(words, next, helper ? [helper] : [])
      const said = group.verb && saidBy(group)
      if (!said || said.isPassive || said.isLasting || group.extras.length > 0) continue
      const person = thing.person ?? (isSeveral(thing) ? 5 : 2)
      // "He quit" is over; "I read" may be now or then.
      const isBare = group.helpers.length === 0 && group.verb!.form === 'base'
      if (isBare && person !== 2 && pastOf(said.verb) === said.verb) continue
      // "Both of my sons play" are several, whatever they look like.
      if (isBare && person === 2 && pastOf(said.verb) !== said.verb) continue
      const tense = isBare && person === 2 ? 'past' : said.tense
      const isHers = thing.person === 2 && words.some(({ plain }) => plain === 'her')
      const own = isHers
        ? 'her'
        : thing.person === undefined
          ? isSeveral(thing)
            ? 'their'
            : ownOf(thing.en)
          : ownWords[person]!
      if (own !== 'your' && words.some(({ plain }) => plain === 'your')) return undefined
      const act = [...said.verb.split(' ').map((word) => ({ plain: word, written: word })), ...words.slice(group.next)]
      for (let end = act.length; end > 0; end--) {
        const time = end < act.length ? timeAt(act, end, 'en') : undefined
        if (end < act.length && time?.next !== act.length) continue
        const yours = act.slice(0, end).map((word) => ({ ...word, plain: word.plain === own ? 'your' : word.plain }))
        const fa = this.#book.translate(comparable(yours, 'en'))
        if (!fa) continue
        const times = [...extras.map((extra) => extra.fa), time?.text]
        const who = thing.person === undefined || person === 2 || person === 5 ? persianThing(thing) : ''
        const told = persianAct(fa, { ...said, tense, person, isNegative: group.isNegative }, [
          isQuestion && !question ? 'آیا' : '',
          who,
          ...times,
          question,
        ])
        if (told) return told
      }
    }
    return undefined
  }
}

const questions: Record<string, string> = { چرا: 'why', کی: 'when', کجا: 'where', چطور: 'how' }
const pronouns: Record<string, Person> = { من: 0, تو: 1, ما: 3, شما: 4, آنها: 5 }
const modes: Record<string, Mode> = { باید: 'must', نباید: 'must', خواستن: 'want', توانستن: 'can' }

const isDoer = (thing: Thing) =>
  (thing.person !== undefined || (thing.isKept && /^[A-Z]/.test(thing.en)) || isSomebody(thing.en)) &&
  !/^(nobody|anyone|who|it)$/.test(thing.en) &&
  !/^(هیچ|کسی|چه|it$)/.test(thing.fa)

const isYours = ({ plain }: Token) => {
  const owner = nounOf(plain)?.owner
  return owner === 1 || owner === 4
}

/** An act is the same whoever does it, whenever. */
function asDone(words: readonly Token[], from: Language): Token[] {
  const last = words.at(-1)
  const form = from === 'fa' && last ? formOf(last.plain) : undefined
  return form ? [...words.slice(0, -1), { ...last!, same: form.infinitive }] : [...words]
}

function persianAct(
  act: string,
  { tense, mode, person, isNegative }: Pick<Clause, 'tense' | 'mode' | 'person' | 'isNegative'>,
  before: readonly (string | undefined)[],
): string | undefined {
  const words = act.replace(/[.!]$/, '').split(' ')
  const infinitive = formOf(plainPersian(words.pop()!))?.infinitive
  if (!infinitive) return undefined
  const what = withOwner(words.join(' '), person)
  // «کیف زنانه‌تان» of somebody else
  if (person !== 4 && /\u200cتان(?= |$)/.test(what)) return undefined
  const say = (verb: string, when: Clause['tense'], no: boolean) =>
    conjugate({ infinitive: verb, tense: when, person, isNegative: no })
  const helpers: Record<Mode, string> = {
    can: say('توانستن', tense === 'past' ? 'past' : 'present', isNegative),
    must: isNegative ? 'نباید' : 'باید',
    want: say('خواستن', 'present', isNegative),
    needless: 'لازم نیست',
    may: 'ممکن است',
    might: 'ممکن است',
    mightCan: 'ممکن است',
  }
  const done = `${what} ${infinitive}`.trim()
  return [...before, mode && helpers[mode], mode ? say(done, 'wish', false) : say(done, tense, isNegative)]
    .filter(Boolean)
    .join(' ')
}
