import { textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import type { Answerer } from './answer.ts'

const asksWhat = /(?<!\p{L})(?:چیست|چیه|یعنی|کیست|کیه|کی بود|چرا|what|who)(?!\p{L})/u

/** The short answer to a question, or what an article here says about the thing that it names. */
export const knownArticle: Answerer = ({ text }) => {
  const fact = factAbout(text)
  if (fact) return { text: `**${fact.name}**: ${fact.answer}`, title: fact.name }
  const found = findArticle(text)
  if (!found) return undefined
  const { article, section } = found
  const whole =
    article.sections.length === 0
      ? `**${article.title}**\n\n${article.intro}`
      : textOf(article).replace(/^# /gm, '### ')
  return {
    text: section
      ? `**${article.title}: ${section.heading}**\n\n${section.text}`
      : article.intro && asksWhat.test(text)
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
