import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { day, number } from '#backend/ai/hub/text-tools/times-and-amounts.ts'
import { unsureFormsIn } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { closings, courtesiesFor, greetings, turn } from './courtesies.ts'
import { english, englishDecision } from './english.ts'
import { sentenceInEnglish } from './english-matters.ts'
import { askForCommas, askForQuotes, inTypedWords, withLikelyCommas } from './in-quotes.ts'
import { runsOn } from './last-look.ts'
import { asksTooMuch, behindVerb, lostWords, onlyNames, saysNothing, strangeWordsIn } from './last-reading.ts'
import { moodOf } from './mood.ts'
import { persian, persianDecision } from './persian.ts'
import { politely } from './politely.ts'
import { readEnglish } from './read-english.ts'
import { type LetterRequest, type Point, readRequest, problems as requestProblems } from './read-request.ts'
import { addressed, isNobody, isSomebody, readSender, roles } from './readers.ts'
import { isNear as isNearReader } from './ready/ready-text.ts'
import { saysYou } from './says-you.ts'
import { speaksOfReader } from './to-reader/said-to-reader.ts'
import { isStillOrder, isStillSpoken, runsTogether, speaksPastReader } from './unfit.ts'
import { type Decision, type Language, type Manner, type Purpose, purposes, type Wording } from './wording.ts'

/** All that a text is made from. */
export interface Brief {
  /** What the user wants said. */
  request: string
  /** The e-mail that is answered. */
  incoming: string
  decision?: Decision
  purpose?: Purpose
  tones: readonly string[]
  length: 'short' | 'medium' | 'long'
  language: Language
  /** Who it goes to, where the request doesn't say so. */
  recipient?: keyof typeof roles
  mustInclude: readonly string[]
  mustAvoid: readonly string[]
  /** Each new attempt ends in other words. */
  attempt: number
}

interface ComposedText {
  subject: string
  alternatives: Record<string, string>
  greeting: string
  body: string
  closing: string
  /** Sentences that stand as the user typed them. */
  ownWords: readonly string[]
}

const problems = {
  sad: 'این ایمیل خبر غم‌انگیزی دارد؛ پاسخش را در یک جمله خودتان بنویسید.',
  persian: 'این متن را نمی‌توانیم به فارسی برگردانیم؛ فارسی‌اش را خودتان بنویسید.',
  sentence: (text: string) =>
    `این جمله را نمی‌توانیم به انگلیسی برگردانیم: «${text}». انگلیسی‌اش را خودتان بنویسید؛ قالب متن با ما.`,
  words: (text: string) => `انگلیسی این کلمه‌ها را نمی‌دانیم: «${text}». انگلیسی‌شان را کنارشان بنویسید.`,
  spoken: (words: readonly string[]) =>
    `${words.length > 0 ? `«${words.join('»، «')}»` : 'این جمله‌ها'} گفتاری است و نمی‌توانیم با اطمینان رسمی‌اش کنیم؛ آن را همان‌طور بنویسید که در نامه می‌آید.`,
  familiar: 'نامهٔ رسمی به «تو» نوشته نمی‌شود؛ همان را با «شما» بنویسید یا لحن دوستانه را انتخاب کنید.',
  lost: (words: readonly string[]) =>
    `«${words.join(' ')}» در نامه جایی پیدا نکرد. همان را در یک جملهٔ کامل بنویسید، جدا از اینکه نامه برای کیست.`,
  order: (words: string) =>
    `«${words}» را آن‌طور که گفته می‌شود نوشته‌اید. فعل را آخر جمله بیاورید، یا میان دو جمله ویرگول بگذارید.`,
  invitation: 'بنویسید دعوت به چیست، چه زمانی و کجا؛ مثلاً: «دعوت همکارها به جشن تولد دخترم، جمعه ساعت ۵، خانهٔ مادرم»',
  avoided: (word: string) => `خواسته‌اید «${word}» گفته نشود، ولی در خود درخواست هست. یکی از این دو را عوض کنید.`,
}

export const mannerOf = (tones: readonly string[]): Manner => (tones[0] === 'friendly' ? 'friendly' : 'formal')

/** What a request says and whom it is for. */
export const readAny = (request: string, wishes?: Parameters<typeof readRequest>[1]): LetterRequest =>
  isPersian(request) ? readRequest(request, wishes) : readEnglish(request)

interface Content {
  /** How the reader is called. */
  name?: string
  wordings: Wording[]
  ownWords: string[]
  /** Whoever reads it is called «تو», or may be. */
  isNear: boolean
}

/** What the text has to say, or why it can't be written. */
function contentOf(brief: Brief): Content | string {
  const { request, incoming, decision, language, purpose } = brief
  const manner = mannerOf(brief.tones)
  if (isPersianInLatin(request)) return persianLettersWanted
  const {
    reader,
    points = [],
    problem,
  } = request ? readAny(request, { purpose, isAnswer: incoming !== '', isEnglish: language === 'en' }) : {}
  if (problem) return problem
  if (language === 'fa' && points.length > 0 && !isPersian(request)) return problems.persian

  const isNear =
    language === 'fa' && (points.some(({ form }) => form?.isClose) || (incoming === '' && isNearReader(reader ?? '')))
  const wordings: Wording[] = []
  const answer = decision && decisionIn(brief, decision, manner)
  if (answer) wordings.push(answer)
  else if (points.length === 0) return problems.sad
  const isSadAltogether = [request, incoming].some((text) => moodOf(text) === 'sad')
  for (const point of points) {
    // Sad news is written, also to friends.
    const own = !point.matter && isSadAltogether ? 'formal' : manner
    const wording = language === 'fa' ? persian(point, own, isNear) : english(point, manner)
    if ('unknown' in wording) return point.matter ? problems.words(wording.unknown) : problems.sentence(wording.unknown)
    const ways = point.form?.ways
    const whole = ways && turn(ways, brief.attempt)
    const said = brief.length === 'short' ? whole?.match(/^(?:[^.!]+[.!]\s*){1,2}/u)?.[0].trim() : whole
    wordings.push(said ? { ...wording, core: [said] } : wording)
  }
  const wish = purpose && wishOf(purpose, points, request)
  if (wish) wordings.push({ ...wordings[0]!, core: [wish[language]], mood: 'request' })
  const said = wordings.flatMap(({ core }) => core).join(' ')
  const avoided = brief.mustAvoid.find((word) => readWords(said).has(word))
  if (avoided) return problems.avoided(avoided)
  const ownWords = wordings
    .slice(answer ? 1 : 0)
    .flatMap(({ core }, index) => (!points[index] || points[index].matter || points[index].form ? [] : core))
  const sender = readSender(incoming)
  return {
    name: reader
      ? (language === 'en' && /^(?:Mrs?|Ms|Dr|Prof)\. .+/.exec(sentenceInEnglish(reader) ?? '')?.[0]) ||
        addressed(reader)
      : sender && (language === 'en' ? sender : (addressed(sender) ?? `${sender} گرامی`)),
    wordings,
    ownWords,
    isNear,
  }
}

/** Whoever chooses «مرخصی» and only says why wants to be asked for it too. */
function wishOf(purpose: Purpose, points: readonly Point[], request: string): Record<Language, string> | undefined {
  const { wish, noun } = purposes[purpose]
  return points.some(({ matter }) => matter) || readWords(request).has(noun || 'رسیدگی') ? undefined : wish
}

/** «بهش ندید» is no «ندید»: whoever reads the one for the other does harm. */
const isTwoDeeds = /^ندی[دم]$/

const sumIn = /[\d۰-۹]+ ?(?:هزار|میلیون|میلیارد|توما?ن|درصد|(?:روز|هفته|ماه|سال)ه).*/u

/** Why nothing can be written from this, with what would help. */
export function problemOf(brief: Brief): string | undefined {
  const problem = problemIn(brief)
  if (problem === requestProblems.apart) {
    // Only what will do is suggested.
    const marked = withLikelyCommas(brief.request)
    return marked !== brief.request && !problemIn({ ...brief, request: marked })
      ? askForCommas(marked)
      : (askForQuotes(brief.request) ?? problem)
  }
  if (problem === requestProblems.reader)
    return askForQuotes(brief.request) ?? (moodOf(brief.request) === 'sad' ? requestProblems.loss : problem)
  return problem && inTypedWords(problem, brief.request)
}

function problemIn(brief: Brief): string | undefined {
  const content = contentOf(brief)
  if (typeof content === 'string') return content
  const text = content.wordings.flatMap(({ core }) => core).join('\n')
  if (brief.language === 'en') return undefined
  const { reader = '', points } = readAny(brief.request)
  // All of it is ours.
  if (points.some(({ form }) => form?.ways)) return undefined
  // «به دختر همسایه که کنکور قبول شده تبریک بگو»: on what?
  if (points.some(({ matter, text }) => matter === 'congratulation' && !text) && / که /.test(brief.request))
    return requestProblems.orders
  const isQuoted = points.every((point) => point.isQuoted)
  // «از بانک تجارت ۲۰۰ میلیون ۳۶ ماهه»
  const [sum] = sumIn.exec(reader) ?? []
  const isNoReader = reader !== '' && isNobody(reader) && points.some(({ matter }) => matter === 'request')
  if (sum || isNoReader) return problems.lost([sum ?? reader])
  const topic = onlyNames(text)
  if (topic) return requestProblems.topic(topic)
  // A form says what it has to in words of its own.
  const isOurs = brief.incoming !== '' || points.some(({ matter, form }) => form || matter === 'congratulation')
  const lost = isOurs ? [] : lostWords(brief.request, `${reader}\n${text}`)
  if (lost.length > 0) return problems.lost(lost)
  if (!isQuoted && speaksPastReader(text)) return requestProblems.reader
  // «سه روز قبلش باید سفارش بده» in an answer: who, if not its reader?
  if (brief.incoming && content.ownWords.some(speaksOfReader)) return requestProblems.reader
  if (!isQuoted && (runsTogether(text) || content.wordings.some(({ core: [first = ''] }) => isStillOrder(first))))
    return requestProblems.orders
  // «به پلیس راهور اعتراض جریمه من …»
  const isOrder = (said: string) =>
    /^(?:اعتراض|شکایت|درخواست) (?:به|از) (?!.*(?:دار|کرد|داد)م)/u.test(said) ||
    isSomebody(/^(?:به|از) (.+)/u.exec(said)?.[1] ?? '')
  // «پیام بدید به هنرجوها کلاس …»: where does the reader's name end?
  const [, to = ''] =
    /(?:پیام|نامه|ایمیل|خبر|اطلاع) (?:بده|بدید|بدین|بدهید|بزن|بزنید|بفرست|بفرستید) به (?!محض|م[نا] |موقع|شماره|آدرس|همین|این)(\p{L}+)/u.exec(
      brief.request,
    ) ?? []
  if (!isQuoted && !reader.includes(to)) return requestProblems.orders
  // «یه متن برای کارت عروسی دوستم که نمی‌تونم برم»
  if (!reader && !isQuoted && / که /.test(brief.request) && text.split(' ').length < 4) return requestProblems.orders
  if (!reader && content.ownWords.some(isOrder)) return requestProblems.orders
  if (!isQuoted && points.some(({ matter }) => matter === 'invitation')) return problems.invitation
  if (!isQuoted && content.ownWords.some((said) => runsOn(said) || asksTooMuch(said))) return requestProblems.apart
  const [unsaid] =
    isQuoted || brief.incoming || mannerOf(brief.tones) !== 'formal'
      ? []
      : content.ownWords.flatMap((said) => saysNothing(said) ?? [])
  if (unsaid) return requestProblems.topic(unsaid)
  if (mannerOf(brief.tones) !== 'formal') return undefined
  const isToYou = saysYou(text)
  if (isToYou && !content.isNear) return problems.familiar
  // To a sister «تو» is written, too.
  const polite = isToYou ? politely(text) : text
  const spoken = [
    ...spokenWordsIn(polite),
    ...(isQuoted ? [] : strangeWordsIn(polite)),
    ...unsureFormsIn(brief.request).filter((word) => isTwoDeeds.test(word)),
  ]
  if (spoken.length > 0 || isStillSpoken(polite)) return problems.spoken(spoken)
  const [asSaid] = isQuoted || brief.incoming ? [] : content.ownWords.flatMap((said) => behindVerb(said) ?? [])
  return asSaid && problems.order(asSaid)
}

/** Only for briefs without a problem. */
export function composeText(brief: Brief): ComposedText {
  const content = contentOf(brief)
  if (typeof content === 'string') throw new Error(content)
  const { language, tones, length, attempt, mustInclude, mustAvoid } = brief
  const { wordings, ownWords } = content
  const { subject, short, clear, mood: first } = wordings[0]!
  const mood = wordings.some((wording) => wording.mood === 'sad') ? 'sad' : first
  const manner = mood === 'sad' ? 'formal' : mannerOf(tones)
  // Nobody writes «پیشاپیش از توجه شما سپاسگزارم» to a sister.
  const isWarm = content.isNear && manner === 'formal'
  const style = { isFirm: tones.includes('assertive'), isPolite: tones.includes('polite') }
  const isAllowed = (sentence: string) => !readWords(sentence).has(...mustAvoid)
  const paragraphs = [
    length === 'short'
      ? wordings.flatMap(({ core }) => core)
      : [
          ...wordings.flatMap(({ opening, core }) => [opening ?? '', ...core]),
          ...wordings.flatMap(({ more = [] }) => more).filter(isAllowed),
        ].filter(Boolean),
    mustInclude.map((point) => (/[.!?؟]$/.test(point) ? point : `${point}.`)),
    content.isNear ? [] : courtesiesFor({ language, manner, mood, length, attempt, ...style }).filter(isAllowed),
  ]
  return {
    subject,
    alternatives: Object.fromEntries(Object.entries({ short, clear }).filter(([, text]) => text !== subject)),
    greeting: isWarm
      ? `${content.name ? `${content.name.replace(/ گرامی$/, ' عزیز')}،\n` : ''}سلام،`
      : greet(brief, manner, content.name),
    body: paragraphs
      .map((sentences) => sentences.join(' ').replaceAll(' \n', '\n'))
      .filter(Boolean)
      .join('\n\n'),
    closing: isWarm ? 'با مهر' : turn(closings[language][manner], attempt),
    ownWords,
  }
}

function greet({ language, attempt, recipient }: Brief, manner: Manner, called: string | undefined): string {
  const greeting = turn(greetings[language][manner], attempt)
  const name = called ?? (recipient && roles[recipient])
  if (!name) return greeting
  if (language === 'en') return /^[A-Z]/.test(name) ? `Dear ${name},` : greeting
  return manner === 'friendly'
    ? `سلام ${name.replace(/^(?:جناب|سرکار) /, '').replace(/ گرامی$/, ' عزیز')}، وقت به‌خیر،`
    : `${name}،\n${greeting}`
}

const offers: [string, string[]][] = [
  ['دعوت', ['دعوت', 'دعوتت', 'دعوتید', 'دعوتتون', 'invite', 'invitation']],
  ['پیشنهاد', ['پیشنهاد', 'offer']],
  ['درخواست', ['درخواست', 'request']],
]

/** An answer takes up what the e-mail has brought, and the day when it names only one. Of sad news it says nothing. */
function decisionIn({ incoming, request, language }: Brief, decision: Decision, manner: Manner): Wording | undefined {
  if (moodOf(incoming) === 'sad') return undefined
  const words = readWords(incoming)
  // «دعوت شما» is the user's own.
  const isBrought = (offer: string) => words.find(offer).some(({ after, isDenied }) => !isDenied && after !== 'شما')
  const offer = offers.find(([, names]) => names.some(isBrought))?.[0]
  const days = [
    ...incoming.matchAll(new RegExp(`(?<!تا )(${day}(?: آینده)?(?:،? ساعت ${number}(?::${number})?)?)`, 'gu')),
  ]
  const time = days.length === 1 && offer === 'دعوت' && !new RegExp(day, 'u').test(request) ? days[0]![1] : undefined
  return language === 'en'
    ? englishDecision(decision, offer ?? 'پیام', inEnglish(time))
    : persianDecision(decision, { offer: offer ?? 'پیام', time, isYesOrNo: words.has('یا خیر', 'یا نه') }, manner)
}
