import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, languageOf, type ReadCareer } from '../career-facts.ts'
import { isListOfWork } from './own-lists.ts'
import { belongsTo, isOfWork, namesTrade } from './own-sentences.ts'
import { readFact, roleIn, waiting } from './read-parts.ts'
import { isPrivate } from './work-words.ts'

/** Part of a story that no rule has read. */
export interface LeftClause {
  text: string
  /** In the order in which it was said. */
  own: string
  /** What ties it to the one before; nothing where a sentence begins, or where what stood between was understood. */
  joint: string
  /** Which sentence it belongs to; none where it only says something by the way, like an age. */
  sentence: number | undefined
  /** The one that the sentence before was about. */
  job: Fact | undefined
  /** Stands where a name is still to come: «مهیار قربانی» may be one. */
  isSigned: boolean
}

/** «… کار کنم», «دارم», «یا …»: what stands before it belongs to it. */
const isRest = (text: string, before: unknown): boolean =>
  /^(?:یا |\S+$)|(?:^| )(?:کنم|شوم|باشم|ب(?!ود|لد|رد)\S{2,}م)(?=[،, ]|$)/.test(text) ||
  (/ دارم$/.test(String(before)) && / می‌\S+م$/.test(text))

/** Has no sense without what stands before it. */
export const isTied = (text: string): boolean =>
  /^(?:که|چون|زیرا|تا|اگر|وقتی|یعنی|because|that) /.test(text) ||
  (/^(?:در|با|از|به|برای|پیش|نزد) /.test(text) && !readWords(text).hasVerb())

/** «بعد کارگاه خودم را زدم»: after what? «بیست سال آن کلاس اول درس داده‌ام»: of which years? «گلخانه دارم، ده ساله»: what is? */
const needsBefore =
  /^(?:بعد|سپس|(?:قبل|پیش)(?! از)|(?:بعد|پس|قبل|پیش) (?:از )?(?:آن|این)|بیشترش|همان\S*|آنجا|آن‌جا|یکی از آن‌ها)(?=[ ،,]|$)|(?<!(?:در|از|بعد|قبل|پیش|پس)(?: از)?)(?: |^)(?:آن|این)(?= |$)|^(?:(?:خودم|هم|همه) )*[\p{L}‌]{2,}شان (?:را )?می‌|(?:^| )(?:پیشش|کنارش|همراهش|باهاش|با او|پیش او)(?= )|(?:^|م،? )\S+ ساله$/u

/** «بعد کارگاه خودم را زدم» is as true without its first word. */
export const thereupon =
  /^(?:از آن (?:موقع|زمان|وقت|به بعد)|(?:بعد|پس|قبل|پیش) از (?:آن|این)|بعد(?! از| \S+ (?:سال|ماه) .*شدم)|سپس)(?: هم)?[،,]? (?=.* .*م(?: |$))/

/** «…، سال ۱۴۰۲ تعدیل شدم», «… ولی ناخن کار نمی‌کنم»: says nothing about what stands beside it. */
const mayGo = ({ text, joint }: LeftClause, at: number, all: readonly LeftClause[]): boolean => {
  if (
    /(?:^| )(?:ول|رها|ترک|نصفه|نیمه‌?کاره|ناتمام|انصراف|تمام|کامل|آن|این|همان|آنجا|هنوز|دیگر)(?= |$)|ش(?: |$)/.test(text)
  )
    return false
  // «دکتر مهاجرت کرد مطب بسته شد»
  if (/(?:^| )(?:بسته|تعطیل|ورشکست|جمع|مهاجرت|فوت|تمام) (?:شد|کرد)$|خوابید$/.test(text)) return true
  if (/ولی|اما/.test(joint)) return / ن?می‌?\S+م$/.test(all[at - 1]?.text ?? '') && / نمی‌\S+م$/.test(text)
  const next = all[at + 1]
  // «سابقه رسمی ندارم ولی دو پروژه انجام دادم»
  const isBefore = next !== undefined && next.sentence === all[at]!.sentence && /ولی|اما/.test(next.joint)
  return isBefore ? / (?:ندارم|نداشتم|نبودم|نکردم|نکرده‌ام)$/.test(text) : isPrivate(readWords(text))
}

/** What no rule has read stays sentences: of the job before, or of their user. Those about work are ticked. */
export function tickSentences(career: ReadCareer, left: readonly LeftClause[]): void {
  const { about, sections, professional_title } = career
  const namesWork =
    professional_title !== '' ||
    sections.experiences.length > 0 ||
    sections.skills.length > 0 ||
    left.some(({ text }) => namesTrade(text) || isOfWork(text, false))
  const isWork = ({ text, isSigned }: LeftClause) =>
    !(isSigned && /^\S+(?: \S+){0,2}$/.test(text) && !readWords(text).hasVerb()) && isOfWork(text, namesWork)
  // «روان‌شناسی خواندم ولی ولش کردم»: half of it would say something else. What is only nobody's business may go.
  const unsure = new Set(
    left
      .filter(
        (clause, at) => !isWork({ ...clause, text: clause.text.replace(thereupon, '') }) && !mayGo(clause, at, left),
      )
      .map(({ sentence }) => sentence),
  )
  const sure = new Set<number | undefined>()
  // «تابستان در فست‌فود کار کردم، پشت صندوق بودم»: as a whole it is clear what is told.
  for (const sentence of [...unsure]) {
    const all = left.filter((clause) => clause.sentence === sentence)
    const whole = all.map(({ text, joint }, at) =>
      at === 0 ? text : `${/^[،,]/.test(joint) ? '' : ' '}${joint} ${text}`,
    )
    const isWhole = all.length > 1 && all.every(({ joint }, at) => at === 0 || /^(?:[،,]|و)$/.test(joint))
    if (sentence !== undefined && isWhole && isOfWork(whole.join(''), true)) sure.add(sentence)
  }
  // «… آشپز بودم. کباب و دیزی و خورشت.»: what the job was about, or what they do.
  const isAlone = ({ sentence }: LeftClause) => left.filter((other) => other.sentence === sentence).length === 1
  const lists = namesWork ? left.filter((clause) => isAlone(clause) && isListOfWork(clause.text)) : []
  let told: Fact | undefined
  /** The one that was ticked right before. */
  let last: LeftClause | undefined
  for (const clause of left) {
    const { joint, job, sentence } = clause
    if (lists.includes(clause)) {
      if (job?.status === 'confirmed')
        job.description_source = [job.description_source, clause.text].filter(Boolean).join('\n')
      else sections.skills.push(waiting(readFact({ name: clause.text })))
      told = last = undefined
      continue
    }
    const isNext = last !== undefined && (last.sentence === sentence || last.sentence === (sentence ?? 0) - 1)
    // What stood before it may have become an entry.
    const text = isNext ? clause.text : clause.text.replace(thereupon, '')
    const isSure =
      sure.has(sentence) || (isWork({ ...clause, text }) && !(sentence !== undefined && unsure.has(sentence)))
    last = undefined
    // «قبلش کار ساختمانی می‌کردم» tells of another one.
    const isOfJob = text === clause.text && !needsBefore.test(text)
    if (job?.status === 'confirmed' && isSure && isOfJob && belongsTo(job, text)) {
      job.description_source = [job.description_source, text].filter(Boolean).join('\n')
      continue
    }
    const status = isSure && (isNext || !needsBefore.test(text)) ? 'confirmed' : 'needs_review'
    // Cut where no clause ends: «پایتون را دارم یاد می‌گیرم»
    const isCut = status === 'needs_review' && joint !== '' && isRest(clause.text, told?.name)
    const name = status === 'confirmed' ? text : clause.own
    if (told?.status === status && (joint.trim() !== '' || isCut)) {
      const between = `${/^[،,]/.test(joint) ? '' : ' '}${joint.trim() && `${joint} `}`
      Object.assign(told, { name: `${told.name}${between}${name}`, own: `${told.own}${between}${clause.own}` })
    } else about.push((told = { ...readFact({ name, own: clause.own }), status }))
    if (status === 'confirmed') last = clause
  }
}

/** Where nothing else is sure, the title alone still says something. */
export function addBareTitle({ about, sections, professional_title: title }: ReadCareer): void {
  const isBare = ![...about, ...Object.values(sections).flat()].some(({ status }) => status === 'confirmed')
  // «مدیر تولید / ۱۳۹۶-۱۴۰۱» may be one no more.
  const isDated = about.some(({ name }) => /[\d۰-۹]{4}/.test(String(name)))
  if (isBare && !isDated && languageOf(title) === 'fa' && roleIn(title))
    about.unshift(readFact({ name: `${title} هستم` }))
}
