import { withoutCourtesy } from '#backend/ai/hub/text-tools/courtesy.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import type { Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { aboutEarlierFiles, aboutFiles, aboutPastedText } from './answers/about-files.ts'
import { type Answer, type Answerer, type Question, titleLine } from './answers/answer.ts'
import { bodyMass, calculated, calculatedAgain } from './answers/calculations.ts'
import { checkedClaim } from './answers/claims.ts'
import { converted } from './answers/converted.ts'
import { countedDays, dateAndTime } from './answers/dates.ts'
import { givesAsked } from './answers/fits.ts'
import { anotherAnswer, oneOfOffered } from './answers/follow-ups.ts'
import { goingOn } from './answers/going-on.ts'
import { advice, bothFacts, knownArticle, readyText } from './answers/known-articles.ts'
import { knownFact, toldSimply } from './answers/known-facts.ts'
import { asksWhat, leansOnLast, saidOfIt } from './answers/leaning.ts'
import { asSureAs, likely, nearArticle, ratherLikely } from './answers/likely.ts'
import { occasionText, occasionTextAgain } from './answers/occasion-texts.ts'
import { inOtherLanguage } from './answers/other-languages.ts'
import { drawnPicture } from './answers/pictures.ts'
import { sampleAnswer } from './answers/sample-replies.ts'
import { sharedSum } from './answers/sharing.ts'
import { meaningOfWord } from './answers/single-words.ts'
import {
  aboutItself,
  inDanger,
  inGrief,
  noAdvice,
  saidBefore,
  smallTalk,
  wholeSaying,
  withSympathy,
} from './answers/small-talk.ts'
import { askedTask, linkAlone } from './answers/tasks.ts'
import { moreOfMessage, namedTool, ownMessage } from './answers/tools.ts'
import { notSaid, toTheSad, unknown } from './answers/unknown.ts'
import { withUrgentHelp } from './answers/urgent-help.ts'
import { worldTime, worldTimeInSeason } from './answers/world-time.ts'
import { countedYears } from './answers/years.ts'

export interface WrittenReply extends Answer {
  title: string
  suggestions: Json[]
}

/** These work on the message as it stands: a greeting in it may be what is to be translated. */
const onWholeMessage: readonly Answerer[] = [
  aboutFiles,
  linkAlone,
  occasionTextAgain,
  moreOfMessage,
  goingOn,
  askedTask,
  meaningOfWord,
  aboutPastedText,
]
const onQuestion: readonly Answerer[] = [
  inDanger,
  inGrief,
  occasionText,
  sampleAnswer,
  oneOfOffered,
  anotherAnswer,
  bodyMass,
  countedDays,
  countedYears,
  converted,
  sharedSum,
  calculatedAgain,
  calculated,
  dateAndTime,
  worldTime,
  worldTimeInSeason,
  saidBefore,
  aboutItself,
  wholeSaying,
  drawnPicture,
  checkedClaim,
  inOtherLanguage,
  likely,
  toldSimply,
  bothFacts,
  advice,
  readyText,
  ownMessage,
  namedTool,
  aboutEarlierFiles,
  knownArticle,
  knownFact,
  smallTalk,
  ratherLikely,
  saidOfIt,
  nearArticle,
  toTheSad,
  noAdvice,
]

/** They take a message for a question of its own. */
const withoutContext = new Set([advice, bothFacts, readyText, knownArticle, knownFact, nearArticle])
const onFollowUp = onQuestion.filter((answerer) => !withoutContext.has(answerer))

/** They found a text by the question's words, which may say something else of the same thing. */
const fromKnowledge = new Set([advice, knownArticle, readyText])

const first = (answerers: readonly Answerer[], question: Question): Answer | undefined => {
  for (const answer of answerers) {
    const found = answer(question)
    if (!found || (answer === saidOfIt && !givesAsked(question.text, found.text))) continue
    const shown = fromKnowledge.has(answer) ? asSure(question, found) : found
    if (shown) return shown
  }
}

/** What was found by a question's words, but may not answer it, costs nothing, or isn't shown at all. */
function asSure(question: Question, answer: Answer): Answer | undefined {
  // «کدوم ورزش» isn't answered by a yes.
  const text = asksWhat.test(question.text) ? answer.text.replace(/(?<=^|: )بله[،؛] /, '') : answer.text
  const title = titleLine.exec(text)?.slice(1).find(Boolean) ?? answer.title
  return answer.isFree || !title ? { ...answer, text } : asSureAs(question, { ...answer, text }, title)
}

/** What people say around a question, about themselves or to be heard. */
const asides =
  /(?:تو ?رو ?خدا |لطفا |زود )*جواب بد(?:ید|ین|ی)(?!\p{L})|تو ?رو ?خدا|کسی تجربه (?:داره|دارد)|قبلا این(?:جور|طور)ی نبود|دارم (?:دیوونه|روانی|کلافه) میشم| (?:رو |را )?می[\u200c ]?خواستم(?=[؟?.\s]*$)|^(?:من )?(?:یه |یک )?(?:خانم|آقا|زن|مرد|دختر|پسر)ی? [\d۰-۹]+ ?ساله? ?هستم(?: و)?/gu

const asksForText = /(?:متن|پیام|تبریک|تسلیت|جمله|استعفا|دعوت).*(?:بنویس|بگو|بده|می‌?خوا)/u

/** «تولد خواهرم ساراست، ۳۰ سالش میشه»: nobody pays for a text that is for everybody's sister. */
function withOwnLeftOut(text: string, answer: Answer): Answer {
  const own = (text.match(/\p{L}+|[\d۰-۹]+/gu) ?? []).filter(
    (word) => /[\d۰-۹]/.test(word) || (word !== 'پیام' && givenNames.has(word.replace(/ست$/, ''))),
  )
  const isReady = !answer.isFree && !answer.text.startsWith('>')
  return asksForText.test(text) && isReady && own.some((word) => !answer.text.includes(word))
    ? { ...answer, isFree: true, text: `${answer.text}\n\nنام‌ها و عددهایی را که گفتید، خودتان در متن بگذارید.` }
    : answer
}

/** What surely answers a message, or says that nobody here knows. */
export function replyTo(question: Question): WrittenReply {
  const text = withoutCourtesy(question.text.replace(asides, ' ').trim()) || question.text
  const asked = { ...question, text }
  const found =
    first(onWholeMessage, question) ??
    (leansOnLast(asked)
      ? (first(onFollowUp, asked) ?? notSaid(asked))
      : (first(onQuestion, asked) ?? unknown(question)))
  // «صفحه آبی میده» after «ویندوزم بالا نمیاد»: nobody pays for the same twice.
  const isRepeated = !found.isFree && question.earlierReplies.includes(found.text)
  const answer = isRepeated ? (asksWhat.test(text) ? { ...found, isFree: true } : notSaid(asked)) : found
  const suggestion = (label: string, type: string) => ({ id: newId('next'), label, type, requires_confirmation: false })
  return {
    ...withUrgentHelp(text, withSympathy(text, withOwnLeftOut(text, answer))),
    title: answer.title ?? titleOf(question),
    suggestions: [
      ...(answer.insight ? [suggestion(answer.insight, 'insight')] : []),
      ...(answer.followUps ?? []).map((label) => suggestion(label, 'action')),
    ],
  }
}

const titleLength = 40

/** The question's first words, or its file. */
function titleOf({ text, files }: Question): string {
  const line = text.trim().split('\n')[0] || files[0]?.name || ''
  return line.length <= titleLength ? line : `${line.slice(0, line.lastIndexOf(' ', titleLength))}…`
}
