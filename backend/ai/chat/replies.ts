import { withoutCourtesy } from '#backend/ai/hub/text-tools/courtesy.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import type { Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { aboutEarlierFiles, aboutFiles, aboutPastedText } from './answers/about-files.ts'
import {
  type Answer,
  type Answerer,
  bodyIn,
  free,
  inShort,
  onlyNear,
  type Question,
  titleLine,
} from './answers/answer.ts'
import { bodyMass, calculated, calculatedAgain } from './answers/calculations.ts'
import { checkedClaim } from './answers/claims.ts'
import { converted } from './answers/converted.ts'
import { countedDays, dateAndTime } from './answers/dates.ts'
import { givesAsked } from './answers/fits.ts'
import { anotherAnswer, oneOfOffered } from './answers/follow-ups.ts'
import { goingOn, subjectOf } from './answers/going-on.ts'
import { advice, bothFacts, knownArticle, nearArticle, partlyNear, readyText } from './answers/known-articles.ts'
import { knownFact, toldSimply } from './answers/known-facts.ts'
import { asksWhat, isPastTalk, isQuestion, leansOnLast, saidOfIt } from './answers/leaning.ts'
import { asSureAs, likely, ratherLikely } from './answers/likely.ts'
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
  partlyNear,
  noAdvice,
]

/** They take a message for a question of its own. */
const withoutContext = new Set([advice, bothFacts, readyText, knownArticle, knownFact, nearArticle, partlyNear])
const onFollowUp = onQuestion.filter((answerer) => !withoutContext.has(answerer))

/** They found a text by the question's words, which may say something else of the same thing. */
const fromKnowledge = new Set([advice, knownArticle, readyText, nearArticle])

const first = (answerers: readonly Answerer[], question: Question): Answer | undefined => {
  for (const answer of answerers) {
    const found = answer(question)
    if (found && (answer !== saidOfIt || givesAsked(question.text, found.text))) {
      return fromKnowledge.has(answer) ? asSure(question, found) : found
    }
  }
}

/** What was found by a question's words, but hardly answers it, costs nothing. */
function asSure(question: Question, answer: Answer): Answer {
  // «کدوم ورزش» isn't answered by a yes.
  const text = asksWhat.test(question.text) ? answer.text.replace(/(?<=^|: )بله[،؛] /, '') : answer.text
  const title = titleLine.exec(text)?.slice(1).find(Boolean) ?? answer.title
  return answer.isFree || !title ? { ...answer, text } : asSureAs(question, { ...answer, text }, title)
}

/** What was written for somebody, or was named as another tool's. */
const isText = /^(?:> |این کار را ابزار|متن را خودم|(?:\*\*.*\*\*:?|شاید .*:)\s+«)/u

function unknown(question: Question): Answer {
  const { text } = question
  if (isPersianInLatin(text)) return free(persianLettersWanted)
  if (!/\p{Script=Arabic}/u.test(text) && /[a-z]/i.test(text)) {
    return free(
      "I don't know this. If you have a text that says it, put it into a message or send its file, and I will answer from it. I can also translate, summarise and calculate.",
    )
  }
  if (sentencesOf(text).length > 3 && !isQuestion.test(text)) {
    return free('با این متن چه کنم؟ بنویسید خلاصه، ترجمه، رسمی یا کوتاه کن، یا دربارهٔ آن چیزی بپرسید.')
  }
  const isTold = question.earlierReplies.length > 0 && !isQuestion.test(text)
  if (isTold && isText.test(question.earlierReplies.at(-1) ?? '')) {
    return free('متن را خودم عوض نمی‌کنم. همین را با درخواست اولتان در ابزار **نامه‌نویس** بنویسید تا در متن بیاید.')
  }
  return free(
    isTold
      ? `«${inShort(text)}» را خواندم، ولی چیز تازه‌ای برای گفتن ندارم. اگر سؤالی دارید، کامل بنویسیدش.`
      : `جواب «${inShort(askedIn(text))}» را نمی‌دانم. اگر متنی دارید که جوابش در آن است، بفرستید تا از همان بگویم.`,
  )
}

/** Of a longer message the sentence that asks. */
const askedIn = (text: string): string => {
  const parts = text.split(/(?<=[؟?])|[.!]+(?=\s|$)|\n/).filter((part) => part.trim())
  return parts.find((part) => /[؟?]/.test(part)) ?? parts.findLast((part) => isQuestion.test(part)) ?? text
}

const helpLine = /(?<![۰-۹])(?:۱۱۰|۱۱۵|۱۲۳|۱۲۵|۱۴۸۰|۱۹۴)(?![۰-۹])/

function notSaid(question: Question): Answer {
  const subject = subjectOf(question)
  const last = asksWhat.test(question.text) ? '' : bodyIn(question.earlierReplies.at(-1) ?? '')
  const help = sentencesOf(last).findLast((sentence) => helpLine.test(sentence))
  const start = `این را${subject ? ` دربارهٔ «${subject}»` : ''} نمی‌دانم.`
  return free(
    help
      ? `${start} از جواب قبلی این مهم است:\n\n${help}`
      : `${start} اگر چیز دیگری می‌پرسید، سؤال را کامل بنویسید و بگویید دربارهٔ چیست.`,
  )
}

/** What is only near to «بودجم یک میلیونه» has to speak of the talk too. */
const ofTalk = (question: Question, answer: Answer): Answer =>
  answer.text.startsWith(onlyNear) && isPastTalk(question, subjectOf(question), answer.text)
    ? notSaid(question)
    : answer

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
      : ofTalk(asked, first(onQuestion, asked) ?? unknown(question)))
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
