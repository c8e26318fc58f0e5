/*
 * Turns the clauses of a self-told story into career facts, one sentence at a time. A clause
 * passes through a fixed series of readers, and the first that understands it writes to the career
 * and gives back an empty string; what nobody understands comes back as text and is kept in left.
 * Several readers peel off or rewrite a piece and send the remainder through the same series
 * again. Sentences have to arrive in the order of the story, because dates, places and durations
 * are attached to the job told last, and a signature is looked for only in the last sentence.
 */
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { type Fact, noFacts, type ReadCareer, textIn } from '../career-facts.ts'
import {
  aside,
  asideBehind,
  beforeOrAfter,
  begun,
  certificate,
  experienceIn,
  isDuration,
  isFewYears,
  isGivenUp,
  isOfBefore,
  isOrder,
  stillThere,
  studiedAt,
  yearsWorked,
} from './clause-kinds.ts'
import type { Clause } from './clauses.ts'

import { withWholeYears } from './dates.ts'
import { isPlaceOf, isSameJob, placeOfTitle } from './job-places.ts'
import { jobsInSpans, jobWithNotes, laterJob } from './job-with-notes.ts'
import { isTied, type LeftClause } from './left-clauses.ts'
import { isOwnName } from './own-name.ts'
import { isDenied } from './own-sentences.ts'
import { readSpans } from './own-spans.ts'
import { inPlainOrder } from './plain-order.ts'
import { readJob } from './read-job.ts'
import { nameIn, signatureIn } from './read-name.ts'
import { cityIn, isHome, readFact, readRange, tidy, without } from './read-parts.ts'
import { readSkills } from './read-skills.ts'
import { readStudies } from './read-studies.ts'
import { titleIn } from './read-title.ts'
import { greeting } from './story-text.ts'
import { withVerbLast } from './verb-last.ts'

/** Takes up a story sentence by sentence. */
export class ProseReader {
  readonly career: ReadCareer = { ...noFacts(), about: [] }
  /** What no rule has read. */
  readonly left: LeftClause[] = []
  /** Their title is that of an earlier time. */
  isFormer = false
  /** The one that the sentence before was about. */
  #job: Fact | undefined
  /** Where people sign. */
  #isEnd = false
  /**
   * Raised before a sentence is read, so the first one is 1 and a #jobSentence of 0 matches none.
   */
  #sentence = 0
  /** In which the last job was told. */
  #jobSentence = 0
  /**
   * The first age told, 0 until then; a much lower one after it is taken for years of work.
   */
  #age = 0
  /** A sentence of its own. */
  #isAlone = false

  /** Somebody whose name is known signs with nothing else. */
  constructor(readonly isSigned = false) {}

  /**
   * A leftover may be joined to the one before only if the clause before it in the same sentence
   * was left too. Otherwise its joint is blanked, and it starts an entry of its own.
   */
  readSentence(clauses: readonly Clause[], isLast: boolean): void {
    let wasRead = true
    let last: Fact[] = []
    this.#sentence += 1
    for (const [at, { text, joint }] of clauses.entries()) {
      this.#isAlone = clauses.length === 1
      this.#isEnd = !this.isSigned && isLast && at === clauses.length - 1
      // The getter builds a new array, so this stays as it was while the clause adds facts. New
      // ones are told apart by identity: a clause that only completes an older job counts as
      // adding nothing.
      const known = this.#facts
      const rest = this.#readClause(tidy(text.replace(greeting, '').replace(/^(?:ولی|اما) (?!الله|\S+$)/, '')))
      if (rest) this.#keep(rest, wasRead ? '' : joint)
      // «حقوق خواندم ولی تمامش نکردم»
      if (rest && (isGivenUp.test(rest) || (/ولی|اما|but/.test(joint) && isOfBefore.test(rest))))
        for (const fact of last) fact.status = 'needs_review'
      // Set after the check above, so that «ولی تمامش نکردم» casts doubt on the facts of the
      // clause before it and not on its own.
      last = this.#facts.filter((fact) => !known.includes(fact))
      wasRead = rest === ''
    }
  }

  get #facts(): Fact[] {
    return Object.values(this.career.sections).flat()
  }

  /**
   * Without a joint the text is a remark that a reader has understood, such as an age or years of
   * work: it gets no sentence number and is never glued to another. With a joint, even an empty
   * one, it is a leftover of the current sentence.
   */
  #keep(text: string, joint?: string): void {
    // Of nobody's trade it would say nothing.
    const told = this.career.professional_title ? text.replace(yearsWorked, '$1 سابقه کار') : text
    const said = experienceIn(told)
      .replace(/^(?:من )?یک (?!سال |ماه )(?=.+ هستم$)/, '')
      .replace(/^(?:(?:من(?! و | را )|بنده|و|ولی(?! \S+$)|اما|آنجا|آن‌جا) )+/, '')
      .replaceAll('تا اکنون', 'تاکنون')
    // «ممنون می‌شوم یک چیز خوب بنویسید»
    if (isOrder(tidy(text))) return
    const last = this.left.at(-1)
    // Both wordings grow together: text, which had its verb moved last, and own, as it was told. A
    // comma is carried over, but «و» only before «تا ».
    if (last && joint && isTied(said))
      for (const order of ['text', 'own'] as const)
        last[order] += `${/^[،,]/.test(joint) ? '،' : joint === 'و' && said.startsWith('تا ') ? ' و' : ''} ${said}`
    else if (said)
      this.left.push({
        text: withVerbLast(said),
        own: said,
        joint: joint ?? '',
        sentence: joint === undefined ? undefined : this.#sentence,
        job: this.#job,
        isSigned: this.#isEnd && this.career.display_name === '',
      })
  }

  /** «رفتم نمایندگی سایپا، الانم همون‌جام»: the job of today, told by pointing at it. */
  #readPresent(said: string): boolean {
    // «منشی یه دفترم … ۴ ساله اینجام»
    const [, long] = /^(\S+ (?:سال|ماه)) است که (?:اینجا|همین ?‌?جا) \S/.exec(said) ?? []
    // Only a single current job can be meant by «۴ سال است که اینجا هستم». It gets «۴ سال سابقه»
    // as the first line of its description, unless a start or some «سابقه» is there already.
    const { sections } = this.career
    const [now, ...others] = sections.experiences.filter((job) => job.is_current)
    if (long && now && others.length === 0 && !now.start && !textIn(now, 'description_source').includes('سابقه')) {
      now.description_source = [`${long} سابقه`, now.description_source].filter(Boolean).join('\n')
      return true
    }
    // What stands before the pointing words tells of the job; if they open the clause, the last
    // leftover does. It is read again as a sentence about today, with «شدم» turned into «هستم».
    const { index } = stillThere.exec(said) ?? {}
    if (index === undefined) return false
    const job = sections.experiences.at(-1)
    const told = said.slice(0, index) || (this.left.at(-1)?.text ?? '')
    const [, gone, present = ''] = begun.exec(told) ?? []
    const became = present.endsWith(' شدم')
    if (gone || became) {
      const rest = this.#readClause(
        `اکنون ${gone ? 'در ' : ''}${became ? present.replace(/ شدم$/, ' هستم') : `${present} کار می‌کنم`}`,
      )
      // Only at index 0 did the words come from the last leftover, which would otherwise be told
      // twice.
      if (rest === '' && index === 0) this.left.pop()
      return rest === ''
    }
    // With nothing to reread, the last job becomes current, provided the clause opens by pointing,
    // the talk was still about that job, nothing was left over about it and it has no end.
    if (index > 0 || !job || job !== this.#job || this.left.at(-1)?.job === job || job.end) return false
    job.is_current = true
    return true
  }

  /** Gives back what isn't understood. */
  #readClause(said: string): string {
    // Denials leave before any reader sees them, or «راننده نیستم» could end up as a job.
    if (said === '' || isDenied(readWords(said))) return said
    const plain = inPlainOrder(said)
    // If the rewritten clause is read, this gives an empty string, and if not, the original
    // wording, so left holds what was told. inPlainOrder must return nothing for its own result,
    // or this would never end.
    if (plain) return this.#readClause(plain) && said
    // «۱۱ ساله کار می‌کنم», «الان ۱۴ ساله کارم همینه»
    const [, soLong] =
      /^(?:اکنون )?(\S+ (?:سال|ماه))(?: است که)? (?:(?:در )?(?:این|همین) کار(?: هستم| را می‌کنم| می‌کنم)?|در کارم?(?: هستم)?|کار می‌کنم|کارم (?:همین|این) است)$/.exec(
        said,
      ) ?? []
    // Years without a known trade would belong to nothing, so the clause then goes on to the
    // readers below.
    if (soLong && this.career.professional_title) {
      this.#keep(`${soLong} سابقه کار`)
      return ''
    }
    // «میوه‌فروش. ۲۰ سال نازی‌آباد», «برق‌کار ساختمان. ده سال کار آزاد»
    const [, years, there = ''] = /^(\S+ سال) (?:در )?(\S+|کار (?:آزاد|مستقل|شخصی))$/.exec(said) ?? []
    if (years && this.career.professional_title && (isHome(there) || there.startsWith('کار '))) {
      this.#keep(`${years} سابقه ${isHome(there) ? `کار در ${there}` : there}`)
      return ''
    }
    // «کاشی‌کارم. از سال ۸۵ کار می‌کنم.»
    const [, begin] = /^(از (?:سال )?[\d۰-۹]+) (?:در این کار(?: هستم|م)|کار می‌کنم|مشغول به کار هستم)$/.exec(said) ?? []
    const { professional_title: trade } = this.career
    if (begin && trade && this.career.sections.experiences.length === 0)
      return this.#readClause(`${begin} ${trade} هستم`) && said
    // «از سال ۸۸ آنجا هستم»
    const [, since] =
      /^(از (?:سال )?[\d۰-۹]+) (?:آن|همان|این|همین)[ ‌]?جا(?: هستم| کار می‌کنم| مشغول به کار هستم)?$/.exec(said) ?? []
    // Becomes a bare period, «از سال ۸۸ تا اکنون», for the step further down that dates the last
    // job.
    if (since && this.#job?.company) return this.#readClause(`${since} تا اکنون`) && said
    if (this.#readPresent(said)) return ''
    const { career } = this
    const { sections } = career
    // Two words, perhaps with a town behind them, pass for a signature only as the whole last
    // sentence and while no name is known.
    const [, signed = '', town] = /^(\S+ \S+?)،?(?: (?:از|اهل|ساکن))? (\S+)$/.exec(said) ?? []
    const isFrom = town !== undefined && (isHome(town) || / (?:از|اهل|ساکن) \S+$/.test(said))
    const isSignature = this.#isEnd && this.#isAlone && career.display_name === '' && !nameIn(said)
    const signature = isSignature ? signatureIn(isFrom ? signed : said) : undefined
    if (signature) {
      career.display_name = signature
      if (isFrom) career.contact.city = town
      return ''
    }
    const named = career.display_name === '' ? nameIn(said) : undefined
    // Further on a name stands alone: «… اکسل بلدم. الهام نوری».
    const where = {
      isFirst: career.professional_title === '' && this.#isAfterTitle,
      isAlone: this.#isAlone && this.#isAfterTitle,
      isEnd: this.#isEnd,
    }
    // A last word that is a town goes to the contact and not into the name. What follows the name
    // is read as a clause of its own.
    if (named && isOwnName(said, named, where)) {
      const [, name = named.name, city] = /^(.+) (\S+)$/.exec(named.name) ?? []
      const endsWithCity = city !== undefined && isHome(city)
      career.display_name = endsWithCity ? name : named.name
      const home = endsWithCity ? city : cityIn(named.rest)
      if (home && (endsWithCity || named.rest.startsWith(home))) career.contact.city = home
      return this.#readClause(named.rest)
    }
    // These jobs don't become #job, so the steps that ask for last === this.#job won't add to
    // them.
    const spans = jobsInSpans(said) ?? readSpans(said)
    if (spans) {
      sections.experiences.push(...spans)
      return ''
    }
    // «۴ ساله تو شهر کتاب نیاوران»
    if (/^\S+ (?:سال|ماه) است که در [^،]+$/.test(said) && !readWords(said.replace(' است', '')).hasVerb())
      return this.#readClause(`${said} کار می‌کنم`) && said
    const [when] = beforeOrAfter.exec(said) ?? []
    if (when) {
      this.#keep(tidy(when))
      return this.#readClause(tidy(said.slice(when.length)))
    }
    const personal = aside.exec(said)?.[0]
    // «۵۲ ساله، ۲۵ ساله راننده …»: one of them is no age.
    const age = Number(latinDigits(/^[\d۰-۹]+(?= ساله$)/.exec(personal ?? '')?.[0] ?? ''))
    // After «۵۲ ساله», «۲۵ ساله» can't be an age, since 52 is more than 25 + 12: it is kept as «۲۵
    // سال سابقه کار». A text without digits gives 0 and skips this.
    if (age && this.#age > age + 12) {
      this.#keep(`${personal!.replace(/ه$/, '')} سابقه کار`)
      return this.#readClause(tidy(said.slice(personal!.length)))
    }
    this.#age ||= age
    if (personal) {
      this.#keep(personal)
      return this.#readClause(tidy(said.slice(personal.length)))
    }
    const behind = asideBehind.exec(said)
    if (behind) {
      this.#keep(tidy(behind[0]))
      return this.#readClause(said.slice(0, behind.index))
    }
    const [fromHome, home] = /^(?:از|اهل|ساکن) (\S+)[،,] /.exec(said) ?? []
    if (fromHome && cityIn(home!) === home) {
      career.contact.city = home!
      return this.#readClause(said.slice(fromHome.length))
    }
    // The pattern has several groups, and the first that caught something names the paper. A bare
    // «مدرک» or «پروانه» names none and is passed on.
    const paper = certificate
      .exec(said)
      ?.slice(1)
      .find(Boolean)
      ?.replace(/ (?:هم|را)$/, '')
    // «گواهینامه هم دارم»: which? «گواهینامه را سال ۸۵ گرفتم» says more than its name.
    if (paper && !/^(?:گواهی\S*|مدرک|پروانه)$| (?:را|رو|سال) | یاد$/.test(paper)) {
      sections.certifications.push(readFact({ name: paper }))
      return ''
    }
    // Only some readers get this form; what isn't understood is given back as said.
    const clause = withWholeYears(said)
    const studies = readStudies(clause.replace(studiedAt, '$1 $2'))
    if (studies) {
      sections.education.push(studies)
      // A duration or place told after the studies must not be added to the job before them.
      this.#job = undefined
      return ''
    }
    const known = readSkills(said)
    if (known) {
      sections.languages.push(...known.languages)
      sections.skills.push(...known.skills)
      return ''
    }
    const last = sections.experiences.at(-1)
    const period = readRange(clause)
    // «کارگر نانوایی بودم و حالا خودم نانوایی دارم. از ۱۳۹۰»: which of them?
    const between = this.left.at(-1)
    const isOfLast = between?.job !== last
    // The clause must hold nothing but the period. «از ۱۳۹۶» is a single word after «از», so it
    // leaves the job current only if it already was; «از آبان ۹۶» can make it current by itself.
    if (last && !last.start && period && isOfLast && tidy(without(clause, period)) === '') {
      // «کتابدار کتابخانهٔ مرکزی. از آبان ۹۶»
      const { start, end } = period
      // «مسئول خرید بودم. از ۱۳۹۶»
      const is_current = period.is_current === true && (last.is_current === true || !/^از \S+$/.test(said))
      const uncertain = last.uncertain?.filter((field) => field !== 'start')
      Object.assign(last, { start, end, is_current, uncertain: uncertain?.length ? uncertain : undefined })
      // «مسئول خرید هستم، بیمارستان عرفان. از ۹۹»: until when, only a verb would tell.
      if (period.is_current && !is_current && !last.role) last.status = 'needs_review'
      return ''
    }
    // A bare «۵ ساله» after a job becomes «۵ سال سابقه» in its description, since it gives no
    // start date.
    if (
      last &&
      last === this.#job &&
      this.left.at(-1)?.job !== last &&
      !last.start &&
      !textIn(last, 'description_source').includes('سابقه') &&
      isDuration.test(said)
    ) {
      const years = `${said.replace(/ساله$/, 'سال')} سابقه`
      last.description_source = [years, last.description_source].filter(Boolean).join('\n')
      return ''
    }
    // The order decides: a later reader is asked only when those before it found nothing.
    const job =
      readJob(clause, last) ??
      jobWithNotes(clause) ??
      laterJob(clause, last) ??
      placeOfTitle(career, this.isFormer, said)
    // «صندوقدار همان شعبه»
    if (job?.role) job.role = textIn(job, 'role').replace(/ (?:همان|همین) .*$/, '')
    // «قبلش سرپرست بسته‌بندی همونجا از ۸۹»
    if (job && / همان[ ‌]?جا$/.test(textIn(job, 'role'))) {
      // The new job isn't in the list yet, so last is still the one that «همانجا» points back to.
      job.role = textIn(job, 'role').replace(/ همان[ ‌]?جا$/, '')
      job.company = last?.company
      job.status = 'confirmed'
    }
    if (job && /^(?:قبل|پیش) از (?:آن|این) /.test(said)) job.is_current = false
    // «در ایران خودرو، سالن رنگ»: a part of it.
    const isPart = job?.company && !(job.role || job.start || job.is_current || job.description_source)
    // A place alone, in the same sentence as its job, refines the company. A verb or an opening
    // «قبل» or «بعد» makes it another place.
    const isSame = last?.company && !last.start && last === this.#job && this.#jobSentence === this.#sentence
    if (isPart && isSame && !readWords(said).hasVerb() && !/^(?:قبل|بعد|پیش|پس|سپس) /.test(said)) {
      last.company = `${last.company}، ${job.company}`
      return ''
    }
    const isNext = this.left.at(-1)?.job !== last || this.left.length === 0
    // The role came first and its place now follows: the job found here is poured into last and
    // not added, or one job would be listed twice. The role and a known location stay.
    if (job && last && last === this.#job && isNext && isPlaceOf(last, job, said)) {
      const { company, location = last.location, start, end, is_current } = job
      Object.assign(last, { company, location, start, end, is_current, uncertain: start ? undefined : ['start'] })
      last.description_source =
        [last.description_source, job.description_source].filter(Boolean).join('\n') || undefined
      return ''
    }
    // Told twice: the first role wins, but the newer company does, and the dates of last are left
    // alone.
    if (job && last && isSameJob(last, job, this.#jobSentence === this.#sentence)) {
      const described = [last.description_source, job.description_source].filter(Boolean).join('\n')
      Object.assign(last, {
        role: last.role ?? job.role,
        company: job.company ?? last.company,
        ...(described && { description_source: described }),
      })
      return ''
    }
    if (job) {
      sections.experiences.push(job)
      this.#job = job
      this.#jobSentence = this.#sentence
      return ''
    }
    // «برقکار ساختمان. ۱۰ سال.»
    const long = said.replace(/ است$/, '')
    // With a title but no job, «۱۰ سال» is kept as years of work.
    if (
      career.professional_title &&
      sections.experiences.length === 0 &&
      (isFewYears.test(long) || / و \S+ ماه$/.test(long)) &&
      isDuration.test(long)
    ) {
      this.#keep(`${long} سابقه کار`)
      return ''
    }
    // Of their age they say «۲۰ ساله».
    const isLater = this.#isAlone && this.#sentence > 1 && career.display_name !== said
    // Covers 18 to 39, which might also be an age; «ساله» would have said so. «۴۵ سال» isn't taken
    // here.
    if (
      career.professional_title &&
      isLater &&
      /^(?:1[89]|[23]\d|[۲۳][۰-۹]|۱[۸۹]|(?:بیست|سی)(?: و \S+)?) سال$/.test(said)
    ) {
      this.#keep(`${said} سابقه کار`)
      return ''
    }
    const title = titleIn(clause)
    // Only the first title counts. A former one also gives back the whole clause, so that it stays
    // in left as something told of the past.
    if (title && !career.professional_title) {
      career.professional_title = title.title
      this.#job = undefined
      // «مهماندار بودم سه سال قشم‌ایر»: one sentence.
      this.isFormer = / بودم(?: |$)/.test(clause)
      // «معلم بازنشسته هستم که ۳۰ سال …»
      return this.isFormer ? said : this.#readClause(title.rest.replace(/^که /, ''))
    }
    // Without «ساکن» or the like the whole clause is tried as a city. The full word goes first:
    // «شیرازم» needs its «م» cut off, but «قم» would be lost by it.
    const [, place = said] = /^(?:من )?(?:ساکن|مقیم|اهل|از) (.+)$/u.exec(said) ?? []
    const city = [place, place.replace(/(?:م| هستم)$/, '')].find((text) => cityIn(text) === text)
    if (!city) return said
    career.contact.city = city
    return ''
  }

  /** Nothing else was told yet. */
  get #isAfterTitle(): boolean {
    // Asides count too, as they are kept in left; a name, title or city doesn't.
    return this.left.length === 0 && Object.values(this.career.sections).every(({ length }) => length === 0)
  }
}
