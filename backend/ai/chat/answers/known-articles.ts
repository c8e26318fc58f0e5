import { textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { type Found, findArticle, isTitle } from '#backend/ai/hub/knowledge/find-article.ts'
import { nearest } from '#backend/ai/hub/knowledge/nearest.ts'
import type { Answer, Answerer } from './answer.ts'

const asksWhat = /(?<!\p{L})(?:چیست|چیه|یعنی|کیست|کیه|کی بود|چرا|what|who)(?!\p{L})/u

/** «پایتخت آلمان و فرانسه», «جدول ضرب ۸ و ۹»: one question about two things. */
function twoFacts(text: string): Answer | undefined {
  const [, asked, one, other, rest = ''] = /^(.*\S) (\S+) و (\S+)( .*)?$/u.exec(text.replace(/[؟?.!\s]+$/, '')) ?? []
  if (!asked) return undefined
  const found = [one, other].map((thing) => factAbout(`${asked} ${thing}${rest}`))
  if (!found[0] || !found[1] || found[0] === found[1]) return undefined
  return { text: found.map((fact) => `**${fact!.name}**: ${fact!.answer}`).join('\n\n') }
}

/** The short answer to a question, or what an article here says about the thing that it names. */
const known: Answerer = ({ text }) => {
  const both = twoFacts(text)
  if (both) return both
  const fact = isTitle(text) ? undefined : factAbout(text)
  if (fact) return { text: `**${fact.name}**: ${fact.answer}`, title: fact.name }
  const found = findArticle(text)
  return found && answerFrom(found, text)
}

const callAnAmbulance = /(?<![۰-۹٬٫])۱۱۵(?![۰-۹٬٫])/

/** Who may have to call an ambulance pays nothing to learn it. */
export const knownArticle: Answerer = (question) => {
  const answer = known(question)
  return answer && callAnAmbulance.test(answer.text) ? { ...answer, isFree: true } : answer
}

export function answerFrom({ article, section }: Found, question: string): Answer {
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

const isReady = /^(?:متن|پیام|تبریک|تسلیت|کپشن|جمله|جملهٔ|آرزوی|دعوت|نامه|تشکر|شعر|موضوع انشا)/

/** «یه پیام تبریک تولد برای خواهرم بنویس»: such texts stand ready, where nothing else is to be said in them. */
export const readyText: Answerer = ({ text }) => {
  if (/(?<!\p{L})که (?!.*(?:باشه|باشد)(?!\p{L}))/u.test(text)) return undefined
  const [near] = nearest(text)
  return near && near.score > 0.6 && isReady.test(near.title)
    ? { text: `**${near.title}**\n\n${near.text}`, title: near.title }
    : undefined
}

/** It may not be quite what was asked for, so it says what it is about, and costs nothing. */
const near =
  (least: number): Answerer =>
  ({ text }) => {
    const [found] = nearest(text)
    if (!found || found.score < least) return undefined
    const isSure = found.score >= surely && !found.hasMore
    const start = isSure ? 'دربارهٔ' : 'جواب دقیق این را نمی‌دانم، ولی دربارهٔ'
    return { text: `${start} «${found.title}» این را می‌دانم:\n\n${found.text}`, title: found.title, isFree: true }
  }

const surely = 0.7
export const nearArticle = near(surely)
/** What helps more often than «نمی‌دانم» would. */
export const partlyNear = near(0.45)
