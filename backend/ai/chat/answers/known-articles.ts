import { textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { type AskedWord, isKnown, isVerb, readAsked, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { type Found, findArticle, isTitle } from '#backend/ai/hub/knowledge/find-article.ts'
import { isPerson, nearest } from '#backend/ai/hub/knowledge/nearest.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import type { Answer, Answerer } from './answer.ts'
import { fits, isDoubtful } from './fits.ts'

const asksWhat = /(?<!\p{L})(?:چیست|چیه|یعنی|کیست|کیه|کی بود|چرا|what|who)(?!\p{L})/u

/** «پایتخت آلمان و فرانسه», «جدول ضرب ۸ و ۹»: one question about two things. */
export const bothFacts: Answerer = ({ text }) => {
  const [, asked, one, other, rest = ''] = /^(.*\S) (\S+) و (\S+)( .*)?$/u.exec(text.replace(/[؟?.!\s]+$/, '')) ?? []
  if (!asked) return undefined
  const found = [one, other].map((thing) => factAbout(`${asked} ${thing}${rest}`))
  if (!found[0] || !found[1] || found[0].name === found[1].name) return undefined
  return { text: found.map((fact) => `**${fact!.name}**: ${fact!.answer}`).join('\n\n') }
}

/** They only ask what a thing is. */
const askingWhat = /^(?:چیست|کی|رو|توزیه|معنی|کلمه|لقت|خلاسه|~داد|~گفت|~کرد)$/

/** «دیابت» says what it is, and not whether it goes away: «دیابت نوع ۲ خوب میشه». */
const isOnlyNamed = (text: string, { asked, answer }: NonNullable<ReturnType<typeof factAbout>>): boolean =>
  asked?.words.length === 1 &&
  readAsked(text).words.some(
    (word) =>
      !isKnown(word, asked.roots) &&
      !word.roots.some((root) => askingWhat.test(root)) &&
      !isKnown(word, rootsIn(answer)),
  )

function shortAnswerTo(text: string): Answer | undefined {
  const fact = isTitle(text) ? undefined : factAbout(text)
  if (fact && isOnlyNamed(text, fact)) return undefined
  return fact && { text: `**${fact.name}**: ${fact.answer}`, title: fact.name }
}

/** «دوچرخه پسرم زنجیرش هی در میاد» isn't answered by all that is known of bicycles. */
const asksForPart = (text: string, { article, section }: Found): boolean => {
  const named = new Set(article.names.flatMap((name) => [...readName(name).roots]))
  const isBeside = (word: AskedWord) => !word.isLight && !isVerb(word) && !isPerson(word) && !isKnown(word, named)
  return !section && article.sections.length > 0 && readAsked(text).words.some(isBeside)
}

/** The short answer to a question, or what an article here says about the thing that it names. */
const known: Answerer = ({ text }) => {
  const fact = shortAnswerTo(text)
  if (fact) return fact
  const found = findArticle(text)
  return found && !asksForPart(text, found) ? answerFrom(found, text) : undefined
}

const callForHelp = /(?<![۰-۹٬٫])(?:۱۱۵|۱۴۸۰)(?![۰-۹٬٫])/
const ofThisApplication = /برگهٔ «(?:خانه|فروشگاه|هوش مصنوعی|سفارش‌ها|حساب)»/

/** Who may have to call for help pays nothing to learn it, nor does who is lost in this application. */
export const asFreeAsItHelps = (answer: Answer): Answer =>
  callForHelp.test(answer.text) || ofThisApplication.test(answer.text) ? { ...answer, isFree: true } : answer

const ifSure = (answer: Answer, question: string): Answer | undefined =>
  fits(question, answer.text) && !isDoubtful(question, answer.text) ? asFreeAsItHelps(answer) : undefined

export const knownArticle: Answerer = (question) => {
  const answer = known(question)
  return answer && ifSure(answer, question.text)
}

function answerFrom({ article, section }: Found, question: string): Answer {
  const whole =
    article.sections.length === 0
      ? `**${article.title}**\n\n${article.intro}`
      : textOf(article).replace(/^# /gm, '### ')
  return {
    text: section
      ? `**${article.title}: ${section.heading}**\n\n${section.text}`
      : article.intro && asksWhat.test(question)
        ? article.intro
        : whole,
    title: article.title,
    followUps: article.sections
      .filter((other) => other !== section)
      .slice(0, 3)
      .map(({ heading }) => `${article.title}: ${heading}`),
  }
}

/** «انشا درباره پاییز چی بنویسم» asks how, and not for the tool that does it. */
export const advice: Answerer = (question) =>
  /(?<!\p{L})(?:چطور|چطوری|چجوری|چگونه|چی|چه)(?!\p{L})/u.test(question.text) ? knownArticle(question) : undefined

const asksForText =
  /(?<!\p{L})(?:متن|پیام|پیامک|نامه|نامهٔ|درخواست|آگهی|تبریک|تسلیت|کپشن|بیو|شعار|بنویس|بنویسید)(?!\p{L})/u
const isReady = /^(?:متن|پیام|تبریک|تسلیت|کپشن|جمله|جملهٔ|آرزوی|دعوت|نامه|تشکر|شعر|موضوع انشا)/
/** «که امشب نمیام»: has to be said. «که تولدش یادم رفت» names the occasion, «که خوب باشه» neither. */
const toBeSaid = (text: string) => /(?<!\p{L})که (?!.*(?:باشه|باشد)(?!\p{L}))(.+)/u.exec(text)?.[1]
const namesOccasion = (said: string) => readAsked(said).words.some(({ isLight }) => !isLight)

/** «یه پیام تبریک تولد برای خواهرم بنویس»: such texts stand ready, where nothing else is to be said in them. */
export const readyText: Answerer = ({ text }) => {
  const said = toBeSaid(text)
  if (said && !namesOccasion(said)) return undefined
  const known = shortAnswerTo(text)
  if (known) return ifSure(known, text)
  const [near] = nearest(text)
  if (!near || near.score <= (said ? 0.85 : 0.6) || (said && near.hasMore)) return undefined
  const stands = isReady.test(near.title) || (near.text.startsWith('«') && asksForText.test(text))
  return stands ? { text: `**${near.title}**\n\n${near.text}`, title: near.title } : undefined
}
