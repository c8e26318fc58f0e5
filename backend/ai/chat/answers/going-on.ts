import { isKnown, readAsked, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import { nearest } from '#backend/ai/hub/knowledge/nearest.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Answer, type Answerer, bodyIn, free, knowsNothing, type Question, titleLine } from './answer.ts'
import { translated } from './text-work.ts'

// Wishes about the answer that was given last: «بیشتر توضیح بده», «ساده‌تر بگو», «مثال بزن».

const around =
  '(?:(?:(?:خیلی|زیادی) )?(?:طولانی|زیاد|پیچیده|سخت) (?:شد|بود|است|نوشتی|گفتی) )?(?:(?:خب|خوب|حالا|میشه|می شه|لطفا|یه|یک|یکم|کمی|یه کم|چند تا|چندتا|برام|برایم|هم|رو|را|این|اینو|اینا|همین|همینو|یکیشون|یکی|اولی|متن|جمله|پیام|باز|بازم|دوباره|اگه|بیا|با) )*'
const doing =
  '(?: (?:رو|را|باشه|برام|برایم|هم|توضیح|بگو|بگید|بگین|بگی|بده|بدید|بدی|بذار|بذاری|بزن|بزنید|بزنی|بیار|کن|کنید|کنی|بنویس|بنویسید|بنویسی|میشه|می شه|می خوام|میخوام|لطفا|ممنون|چی|چیه|است|از این|درباره اش|دربارش|برای (?:یه |یک )?(?:بچه|کودک|بچه ام|بچم|پسرم|دخترم)(?: \\S+ ساله)?|در موردش|راجبش|راجع بهش))*'
const wish = (words: string) => new RegExp(`^${around}(?:${words})${doing}$`, 'u')

const wishes = {
  more: wish(
    'بیشتر|بیشتر توضیح|کامل تر|کاملتر|مفصل تر|مفصل|دقیق تر|دقیقتر|با جزئیات|جزئیات|جزییات|کامل|توضیح|توضیح بیشتر|ادامه|ادامه اش|ادامش|بعدش|بعدش چی|دیگه چی|دیگه چیا',
  ),
  simpler: wish(
    'ساده|ساده تر|سادتر|ساده ترش|به زبان ساده|به زبون ساده|روان تر|نفهمیدم|متوجه نشدم|نمی فهمم|نمیفهمم|گیج شدم|یعنی چی|یعنی چه|منظورت چیه',
  ),
  example: wish('مثال|مثالی|مثالش|نمونه|نمونه ای|مثلا'),
  shorter: wish(
    'کوتاه|کوتاه تر|کوتاهتر|کوتاه ترش|کوتاهترش|کوتاهش|خلاصه|خلاصه تر|خلاصه اش|خلاصش|خلاصه ترش|تو یک جمله|در یک جمله',
  ),
  formal: wish('رسمی|رسمی تر|رسمیتر|رسمیش|رسمی ترش|مودبانه تر|محترمانه تر'),
  closer: wish(
    'صمیمی|صمیمی تر|خودمونی تر|خودمونیش|صمیمانه تر|دوستانه تر|عاشقانه تر|قشنگ تر|خیلی رسمی نباشه|رسمی نباشه',
  ),
  english: wish('انگلیسیش|انگلیسی اش|به انگلیسی|انگلیسی|به انگلیسیش|ترجمه|ترجمه اش|ترجمش|به انگلیسی ترجمه'),
  emoji: wish('ایموجی|اموجی|شکلک|ایموجی هم|ایموجی دار'),
  meaning: wish('معنی|معنیش|معنیشو|معنی اش|معنی شو|معنیش رو|معنای|معناش'),
  answers: wish('جواب|جوابش|جوابشون|جوابا|جواب ها|جوابش رو|جوابشو|پاسخش'),
}
type Wish = keyof typeof wishes

const simply = (text: string) =>
  plainText(text)
    .replace(/[\u200c\s]+/g, ' ')
    .replace(/[؟?!.،]/g, '')
    .trim()

export const wishIn = (text: string): Wish | undefined => {
  const said = simply(text)
  return (Object.keys(wishes) as Wish[]).find((name) => wishes[name].test(said))
}

const isRefusal = /^«[^»]*» را (?:به \S+ )?(?:نمی‌توانم|بلد)|^متن را هم|^در این جواب|چیزی از خودم نمی‌سازم/

/** «چند نفره است», which nobody knew: what comes after it still goes on from the recipe. */
const isLost = (text: string, reply = '') => text.split(' ').length < 6 && knowsNothing.test(reply)

interface Turn {
  asked: string
  reply: string
}

/** The last message that says by itself what it is about, and what was answered to it: «بیشتر بگو» doesn't. */
function turnBefore({ earlierMessages, earlierReplies }: Question): Turn | undefined {
  const last = earlierMessages.findLastIndex((text, index) => !wishIn(text) && !isLost(text, earlierReplies[index]))
  const [asked, reply] = [earlierMessages[last], earlierReplies[last]]
  return asked && reply && !knowsNothing.test(reply) && !isRefusal.test(reply) ? { asked, reply } : undefined
}

/** What an answer from the knowledge here was about. */
export const subjectOf = (question: Question): string | undefined =>
  titleLine
    .exec(turnBefore(question)?.reply ?? '')
    ?.slice(1)
    .find(Boolean)
    ?.trim()

/** The answer given last, without its title; nothing where it was worked out from the user's own text. */
function bodyOf(question: Question): string | undefined {
  const reply = turnBefore(question)?.reply ?? '>'
  return reply.startsWith('>') ? undefined : bodyIn(reply)
}

/** «بلندترین کوه ایران»: دماوند */
export const shortAnswer = (question: Question): string | undefined => {
  const body = bodyOf(question) ?? ''
  return /^[^،؛.:\n]{2,25}$/.test(body) ? body : undefined
}

const isTold = ({ earlierReplies }: Question, text: string) =>
  earlierReplies.some((reply) => reply.includes(text.slice(0, 60)))

/** ««سال نو مبارک! …»»: a text that stands ready, and not an explanation. */
const readyText = (body: string) => /^«([^»]+)»/.exec(body)?.[1]

const listed = /^\s*(?:-|[\d۰-۹]+\.) (.+)$/gmu

const sentences = (body: string) =>
  sentencesOf(
    body
      .replace(/^(?:#+ .*|\|.*|\*\*[^*]+\*\*)$/gm, '')
      .replace(listed, '$1')
      .replace(/\*\*/g, ''),
  ).flatMap((one) => one.split('؛ '))

const numbered = (lines: readonly string[]) =>
  lines.map((line, index) => `${persianDigits(index + 1)}. ${line}`).join('\n')

function more(question: Question, asked: string): Answer | undefined {
  const found = findArticle(asked) ?? findArticle(subjectOf(question) ?? '')
  const rest = found?.article.sections.filter(({ text }) => !isTold(question, text)).slice(0, 3) ?? []
  if (found && rest.length > 0) {
    return {
      text: rest.map(({ heading, text }) => `**${found.article.title}: ${heading}**\n\n${text}`).join('\n\n'),
      title: found.article.title,
    }
  }
  const intro = found?.article.intro
  if (found && intro && !isTold(question, intro)) return { text: `**${found.article.title}**\n\n${intro}` }
  const next = nearest(asked).find(({ text, score }) => score > 0.6 && !isTold(question, text))
  return next && { text: `**${next.title}**\n\n${next.text}`, title: next.title, isFree: true }
}

/** «تبریک تولد خواهر رسمی», else «تبریک تولد رسمی» */
function keptAbout(question: Question, kind: string): Answer | undefined {
  const words = (subjectOf(question) ?? turnBefore(question)!.asked).split(' ')
  for (let left = words.length; left > 0 && (left > 1 || left === words.length); left -= 1) {
    const thing = words.slice(0, left).join(' ')
    const fact = factAbout(`${thing} ${kind}`)
    // «متن تشکر صمیمی» isn't «معنی صمیمیت».
    const isOfThing = fact && readAsked(thing).words.some((word) => isKnown(word, readName(fact.name).roots))
    if (isOfThing && fact.answer !== factAbout(thing)?.answer) return { text: fact.answer, title: fact.name }
  }
}

const moods: readonly (readonly [said: RegExp, sign: string])[] = [
  [/تسلیت|درگذشت|فوت|غم آخر/u, '🖤'],
  [/تولد|مبارک|تبریک/u, '🎉'],
  [/عاشق|عشق|همسر|دوستت دارم/u, '❤️'],
  [/(?:)/u, '🌹'],
]

const work: Record<Wish, (question: Question, asked: string, body: string) => Answer | undefined> = {
  more: (question, asked) =>
    more(question, asked) ??
    free('بیش از این دربارهٔ آن نمی‌دانم. بنویسید کدام بخشش را می‌خواهید تا ببینم چیزی هست یا نه.'),
  simpler: (question, asked, body) => {
    const known = keptAbout(question, 'به زبان ساده')
    if (known) return known
    const said = sentences(body)
    const steps = (said.length > 1 ? said : sentences(findArticle(asked)?.article.intro ?? '')).slice(0, 4)
    return steps.length > 1 ? { text: `قدم‌به‌قدم:\n\n${numbered(steps)}` } : undefined
  },
  example: (question, asked, body) => {
    const known = keptAbout(question, 'مثال')
    if (known) return known
    const article = (findArticle(asked) ?? findArticle(subjectOf(question) ?? ''))?.article
    const section = article?.sections.find(({ heading }) => /نمونه|مثال/.test(heading))
    if (section) return { text: `**${article!.title}: ${section.heading}**\n\n${section.text}` }
    const said = sentences([body, article?.intro, ...(article?.sections.map(({ text }) => text) ?? [])].join('\n'))
    const example = said.find((one) => /(?<!\p{L})(?:مثلاً|مانند|مثل|نمونه|مثال)(?!\p{L})|: «/u.test(one))
    return example ? { text: example } : undefined
  },
  shorter: (question, asked, body) => {
    // The tool that writes it was named, and no text.
    if (body.startsWith('این کار را ابزار')) return undefined
    const lines = [...body.matchAll(listed)].map(([, line]) => line!.replaceAll('**', ''))
    // Of texts that stand ready the shortest, and not a piece of each.
    const ready = lines.flatMap((line) => /«([^»]+)»/.exec(line)?.[1] ?? []).sort((one, two) => one.length - two.length)
    if (ready.length > 1) return { text: `«${ready[0]}»` }
    if (/^(?:متن|جمله|کپشن)/.test(subjectOf(question) ?? '') && lines.length > 1) {
      return { text: lines.sort((one, two) => one.length - two.length)[0]! }
    }
    // «- پدر: کوه اگر دیدی …» after «شعر برای روز پدر»
    const wanted = lines.find((line) => /^[^:]+: /.test(line) && asked.includes(line.split(':')[0]!))
    if (wanted) return { text: wanted.replace(/^[^:]+: /, '') }
    const points = lines.map((line) => line.replace(/[:؛.(].*$/, ''))
    if (points.length > 2) return { text: numbered(points) }
    const [first, second] = sentences(readyText(body) ?? body)
    return second ? { text: readyText(body) ? `«${first}»` : first! } : undefined
  },
  formal: (question) =>
    keptAbout(question, 'رسمی') ?? free('متن رسمی را ابزار **نامه‌نویس** می‌نویسد؛ بنویسید به چه کسی و برای چه.'),
  closer: (question) => keptAbout(question, 'صمیمی'),
  english: (question, _, body) => {
    const answer = keptAbout(question, 'به انگلیسی') ?? translated(readyText(body) ?? sentences(body)[0] ?? '', '')
    return answer.text.includes('واژه‌به‌واژه') ? undefined : answer
  },
  emoji: ({ earlierReplies }, asked, body) => {
    const [, sign] = moods.find(([said]) => said.test(`${asked} ${body}`))!
    const text = /«([^»]+)»/.exec(earlierReplies.at(-1) ?? '')?.[1]
    return text ? { text: `«${text} ${sign}»` } : undefined
  },
  // A proverb or a verse that was told.
  meaning: (_, __, body) => {
    const known = sentences(body)
      .map((one) => factAbout(`معنی ${one}`) ?? factAbout(one))
      .find(Boolean)
    return known ? { text: `**${known.name}**: ${known.answer}`, title: known.name } : undefined
  },
  answers: (_, __, body) => {
    const answers = [...body.matchAll(/_([^_\n]+)_/g)].map(([, answer]) => answer!)
    return answers.length > 0 ? free(numbered(answers)) : undefined
  },
}

/** Does with the last answer what a message wishes that names nothing else. */
export const goingOn: Answerer = (question) => {
  const wish = wishIn(question.text)
  const asked = wish && turnBefore(question)?.asked
  const body = asked && asked.length < 120 && bodyOf(question)
  if (!body) return undefined
  // «یعنی چی» after a verse.
  const wanted = wish === 'simpler' && body.includes(' / ') ? 'meaning' : wish
  return (
    work[wanted](question, asked, body) ??
    free('در این جواب چیزی برای آن پیدا نکردم. بنویسید کدام بخشش را می‌خواهید، یا سؤال را کامل بپرسید.')
  )
}
