import { isKnown, isNamed, readAsked, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { detailOf, isTopic } from '#backend/ai/hub/knowledge/details.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import { isPerson, related } from '#backend/ai/hub/knowledge/nearest.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { sentencesAbout } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { type Answerer, onlyNear, type Question, titleLine } from './answer.ts'
import { isRefusal, shortAnswer, subjectOf, turnBefore } from './going-on.ts'
import { answerFrom, asFreeAsItHelps, knownArticle } from './known-articles.ts'
import { asksWhat, leansOnLast, thingsIn } from './leaning.ts'

const places: readonly (readonly [said: string, place: number])[] = [
  ['اولی|اولیه|یکمی', 0],
  ['دومی', 1],
  ['سومی', 2],
  ['چهارمی', 3],
  ['آخری|اخری', -1],
]

/** What an answer has offered, one after the other: the lines of a list, else «آوا، باران، …». */
function offeredIn(reply: string): string[] {
  const text = reply.replace(/^(?:\*\*[^*\n]+\*\*:? ?|[^«\n]*دربارهٔ «[^»]+» این را می‌دانم:)\s*/, '')
  const lines = [...text.matchAll(/^(?:-|[\d۰-۹]+\.) (?:\*\*)?([^*:؛،\n]+)/gmu)].map(([, line]) => line!)
  return (lines.length > 1 ? lines : text.split(/[،؛:\n]/)).map((one) => one.trim()).filter(Boolean)
}

/** «دستور همون اولی رو بده»: names what an earlier answer has offered. */
export const oneOfOffered: Answerer = (question) => {
  const reply = question.earlierReplies.at(-1)
  if (!reply) return undefined
  for (const [said, place] of places) {
    const pointing = new RegExp(`(?<!\\p{L})(?:(?:همون|همان|اون|آن) )?(?:${said})(?:‌?ا?ش)?(?!\\p{L})`, 'u')
    const offered = pointing.test(question.text) && offeredIn(reply).at(place)
    if (offered) return knownArticle({ ...question, text: question.text.replace(pointing, offered) })
  }
}

/** The turns that say by themselves what they are about: after «کی بریم بهتره» it is still کویر لوت. */
function ownTurns(question: Question): Question {
  const { earlierMessages, earlierReplies } = question
  // What was answered without a title was only said of the same thing.
  const isOwn = (text: string, index: number) =>
    (index === 0 || titleLine.test(earlierReplies[index] ?? '')) &&
    (/چی[؟?\s]*$/.test(text) || !leansOnLast({ ...question, text, earlierReplies: earlierReplies.slice(0, index) }))
  const own = earlierMessages.map(isOwn)
  return {
    ...question,
    earlierMessages: earlierMessages.filter((_, index) => own[index]),
    earlierReplies: earlierReplies.filter((_, index) => own[index]),
  }
}

/** What «جمعیتش چقدره» may speak of after «پایتخت استرالیا»: کانبرا, the question, or استرالیا. */
function subjectsBefore(asking: Question): string[] {
  const question = ownTurns(asking)
  const told = shortAnswer(question)
  const asked = readAsked(turnBefore(question)?.asked ?? '')
    .words.filter(({ isLight }) => !isLight)
    .map(({ roots: [whole] }) => whole!)
  // «تو کدوم استانه» after «بلندترین کوه ایران» doesn't ask about ایران.
  const title = told ? undefined : subjectOf(question)
  // «زبانشون چیه» after «جمعیت استرالیا»
  const ofWhat = title?.split(' ').slice(1).join(' ')
  return [told, asked.join(' '), title, ...asked.reverse(), ofWhat].filter((one) => one && one !== 'ایران') as string[]
}

/** What the talk was about, the latest first, each as it was asked and as it was answered. */
function topicsBefore({ earlierMessages, earlierReplies }: Question): string[] {
  return earlierMessages
    .map((message, index) => {
      const reply = earlierReplies[index] ?? ''
      const isNear = reply.startsWith(onlyNear)
      const title = titleLine.exec(reply)?.slice(1).find(Boolean) ?? ''
      // «سبزیش خشک باشه میشه؟» begins nothing, and what was only near to it doesn't either.
      // Nobody talked on of «کیک رو خودم بپزم؟», to which there was no answer.
      const isTopicOfTalk = index === 0 || (title && !isNear) || (!isRefusal.test(reply) && isTopic(message))
      return isTopicOfTalk ? (isNear ? [message, title] : [title, message]) : []
    })
    .reverse()
    .flat()
    .filter(Boolean)
}

/** «فریزش کنم؟» after «قورمه سبزی»: what is known of the thing itself, else of all of its kind. */
export const detailOfSubject: Answerer = (question) => {
  if (!isFollowUp(question, 9)) return undefined
  const found = topicsBefore(question).flatMap((subject) => detailOf(subject, question.text) ?? [])
  const best = found.find(({ isKind }) => !isKind) ?? found[0]
  return best && asFreeAsItHelps({ text: best.answer })
}

/** «قورمه سبزی رو میشه فریز کرد؟» */
export const detail: Answerer = ({ text }) => {
  const said = detailOf(text, text)
  return said && asFreeAsItHelps({ text: said.answer })
}

/** «شکر نداشته باشم چی»: the recipe with sugar is no answer. */
const isDenial = /(?<!\p{L})(?:ن(?:دا|می|با)\p{L}+|بدون)(?!\p{L})/u

const isFollowUp = ({ text, earlierReplies }: Question, most = 7) =>
  earlierReplies.length > 0 && text.split(/\s+/).length <= most

/** «تب نداره» asks nothing of fever, and «استانبول نیست؟» after «پایتخت ترکیه» wants a yes or a no. */
const isAbsent = /(?:نیست|نداره|ندارد)[؟?.\s]*$/u

/** «چند» wants a figure. */
const isAnswer = (text: string, said: string) => !/چقدر|چند/.test(text) || /[۰-۹]/.test(said)

/** They say what was asked of a thing: «جمعیت استرالیا» is about استرالیا. */
const aspect =
  /^(?:پایتخت|جمعیت|مرکز|واهد|پول|زبان|مساهت|سوقات|قذا|دیدنی|نویسنده|شاعر|زادگاه|ارتفاع|فرمول|معنی|آثار|کتاب|خلاسه|سفر|هوا|موقع|فاسله|بهترین)/u

/** How much of what the last question was about is spoken of: «سفر با بچه» has nothing to do with «بچم کرمک داره». */
function shareOfQuestion(question: Question, said: ReadonlySet<string>): number {
  const asked = thingsIn(turnBefore(ownTurns(question))?.asked ?? '').filter(
    (thing) => !isPerson(thing) && !aspect.test(thing.roots[0]!),
  )
  return asked.length === 0 ? 1 : asked.filter((thing) => isKnown(thing, said)).length / asked.length
}

/** «چه زبانی حرف میزنن» after «پایتخت مصر»: a short answer that only the two together ask for. */
export const factOfSubject: Answerer = (question) => {
  const { text, earlierReplies } = question
  if (!isFollowUp(question) || isAbsent.test(text)) return undefined
  const told = shortAnswer(question)
  const alone = factAbout(text)
  // «یه پیام بنویس بهش» after «دوستم پولمو پس نمیده» wants no text on friendship.
  const isForText = /(?<!\p{L})(?:پیام|متن|بنویس)/u.test(text)
  for (const subject of isForText ? [turnBefore(question)?.asked ?? ''] : subjectsBefore(question)) {
    const fact = factAbout(`${subject} ${text}`)
    // «با شیر میشه» isn't asked of «کمبود ویتامین دی» only because milk has it.
    const before = readAsked(subject).roots
    const isAsked = thingsIn(`${subject} ${text}`).every(
      (thing) =>
        !fact?.asked ||
        isKnown(thing, before) ||
        isKnown(thing, fact.asked.roots) ||
        // «از تهران با ماشین چند ساعت راهه» after «شیراز»
        (/چند|چقدر/.test(text) && isKnown(thing, rootsIn(fact.answer))),
    )
    // «دعواش کنم» after «بچه شب ادراری داره» asks nothing of all children.
    const ofSubject = thingsIn(subject)
    const saidOf = ofSubject.filter((thing) => fact?.asked && isKnown(thing, fact.asked.roots))
    const isOfSubject = saidOf.length > 0 && saidOf.length * (isForText ? 2 : 1.3) >= ofSubject.length
    const isOfBoth =
      isAsked &&
      isOfSubject &&
      fact &&
      (subject === told || shareOfQuestion(question, rootsIn(`${fact.name} ${fact.answer}`)) > 0) &&
      fact.answer !== alone?.answer &&
      fact.answer !== factAbout(subject)?.answer
    if (isOfBoth && isAnswer(text, fact.answer) && !isToldIn(earlierReplies, fact.name)) {
      return { text: `**${fact.name}**: ${fact.answer}`, title: fact.name }
    }
  }
}

/** «سوغاتش چیه؟» after an answer about شیراز. */
export const moreOfSubject: Answerer = (question) => {
  const { text } = question
  if (!isFollowUp(question) || isAbsent.test(text)) return undefined
  const told = shortAnswer(question)
  const title = subjectOf(question)
  for (const subject of subjectsBefore(question)) {
    const found = findArticle(`${subject} ${text}`)
    const called = found && readAsked(found.article.names.join(' '))
    if (!called || !isNamed(readName(subject), called)) continue
    if (!found.article.isProper && subject !== told && shareOfQuestion(question, called.roots) <= 0.5) continue
    // «با شیر میشه» after «کمبود ویتامین دی» asks for more than what is said of all vitamins.
    const isSame = !title || isNamed(readName(title), called)
    if (isDenial.test(text)) continue
    if (found.section) {
      if (!isSame && !asksWhat.test(text)) continue
      if (isAnswer(text, found.section.text)) return answerFrom(found, text)
      continue
    }
    // «کجا باید بریم براش» names nothing that a sentence could speak of.
    if (!isSame || thingsIn(text).length === 0) continue
    const [said] = sentencesAbout(text, found.article.intro.replace(/^\|.*$/gm, '').replace(listMark, ''))
    if (said && isAnswer(text, said)) return { text: said, title: found.article.title }
  }
}

const listMark = /^(?:-|[\d۰-۹]+\.) /gm

const another =
  /^(?:(?:یه|یک|چند تا|چندتا|چند|سه تا|دو تا) ?(?:چیز|مورد|نمونه|پیشنهاد|متن|غذای?|اسم|جوک|تای?)? ?(?:دیگه|دیگر)(?:‌?ای)?|(?:یکی|چیز) (?:دیگه|دیگر)|بعدی|بازم?)(?: هم)?(?: بگو| بده| پیشنهاد بده| بنویس)?[؟?!.\s]*$/u

/** «یه چیز دیگه بگو»: the next best answer to what was asked before. */
export const anotherAnswer: Answerer = (question) => {
  const { text, earlierMessages, earlierReplies } = question
  const before = another.test(text.trim()) ? earlierMessages.findLast((one) => !another.test(one.trim())) : undefined
  // Some have a second one: «یه جوک دیگه».
  const second = before && knownArticle({ ...question, text: `یه ${subjectOf(question)} دیگه` })
  if (second && !isToldIn(earlierReplies, second.title ?? '')) return second
  const next = before && related(before).find(({ title, score }) => score > 0.62 && !isToldIn(earlierReplies, title))
  return next ? { text: `**${next.title}**\n\n${next.text}`, title: next.title, isFree: true } : undefined
}

const isToldIn = (replies: readonly string[], title: string) =>
  replies.some(
    (reply) => reply.includes(`**${title}**`) || reply.includes(`«${title}»`) || reply.includes(`# ${title}`),
  )
