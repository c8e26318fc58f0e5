import { announcedSubject } from './announced.ts'
import { chanceOfAside } from './aside-chances.ts'
import { isInAnotherVoice } from './asides.ts'
import { withoutCourtesies } from './courtesies.ts'
import { namesAll, question } from './heading-names.ts'
import { headingInDoubt, marksHeadings, withHeadings } from './headings.ts'
import { type Look, lookOf } from './line-looks.ts'
import { isMarked, isPlain, linesOf } from './lines.ts'
import { saysNothing } from './opening.ts'
import { isAsideAmong, isText, mayBeToUs, withoutWordsToUs } from './said-to-us.ts'
import { isSentence, sentencesOf, withoutStop } from './sentences.ts'

const saidToUs = (opening: string) =>
  `روشن نیست «${opening}» باید روی اسلایدها بیاید یا فقط به ما گفته‌اید. اگر باید دیده شود، آن را در «» بگذارید، وگرنه از متن برش دارید.`
const titleOrPoint = (line: string) =>
  `روشن نیست «${line}» عنوان ارائه است یا یکی از نکته‌های آن. عنوان را در خط اول این‌طور بنویسید: «عنوان: …».`

const headingOrPoint = (line: string) =>
  `روشن نیست «${line}» عنوان یک بخش است یا یکی از نکته‌ها. پیش از عنوان هر بخش «#» بگذارید، مثلاً «# علائم». اگر متن بخشی ندارد، خط اول را همان‌طور بگذارید و پیش از هر خط دیگر «-» بنویسید.`

/** «برای مراسم ختم مادربزرگم», «از طرف انجمن اولیا» */
const whatFor = /^(?:برای|واسه|از طرف|جهت) (?:\S+ ?){1,5}$/

const asks = (line: string) => question.test(withoutStop(line)) || / چیه$/.test(line)

/** «فردا جلسه اولیا داریم» behind a greeting and above what the text is called. */
function aboveTitle([line = '', next = '', third = '', ...others]: readonly string[]): string | undefined {
  const isApart = () => isInAnotherVoice(line, [next, third, ...others].join('\n'))
  const isTitle =
    isPlain(next) &&
    !isSentence(next) &&
    (namesAll.test(next) || next.startsWith('تحقیق ') || third.startsWith(next) || isApart())
  return third && isTitle && isPlain(line) && isSentence(line) && !asks(line) ? line : undefined
}

/** «خیلی سخته نمیفهمم ولی اینو معلم داده» above what is written as in a book. */
const aboveInAnotherVoice = (line: string, below: readonly string[]): string | undefined =>
  below.length > 1 && isSentence(line) && !asks(line) && isInAnotherVoice(line, below.join('\n')) ? line : undefined

const longestAside = 170
const mayBeAside = 0.4
/** Two ways of weighing it must agree. */
const leastChance = 0.1

/** Why nobody can tell what a text's first line or one of its headings is; nothing where that is clear. */
export function doubtOfText(text: string): string | undefined {
  const lines = linesOf(text)
  const [first, ...others] = withoutCourtesies([...lines])
  if (!first) return undefined
  const below = others.map((line) => line.text)
  const [opening = '', ...rest] = sentencesOf(first.text)
  const isAnnounced = announcedSubject(opening.split(/\s*[:：]/)[0]!) !== undefined
  const mayBeOurs = !isAnnounced && mayBeToUs(opening, [...rest, ...below]) && chanceOfAside(opening) > leastChance
  if (mayBeOurs || whatFor.test(opening)) return saidToUs(opening)
  const isOurs = first.text.startsWith('# ') && !lines.some((line) => line.text === first.text)
  const apart = isOurs
    ? aboveTitle(below)
    : rest.length === 0 && (aboveTitle([opening, ...below]) ?? aboveInAnotherVoice(opening, below))
  if (apart) return saidToUs(apart)
  const [written = '', ...all] = lines.map((line) => line.text)
  const hasToldUs = withoutWordsToUs(written, all) !== written
  const isFlat = !withHeadings([first, ...others], marksHeadings(text)).some(
    (line, index) => index > 0 && line.text.startsWith('#'),
  )
  if (hasToldUs && isFlat && mayBePoint(lookOf(first), others.map(lookOf))) return titleOrPoint(first.text)
  const last = sentencesOf(others.at(-1)?.text ?? '').at(-1) ?? ''
  const above = [first.text, ...below].join('\n').slice(0, -last.length)
  const isLabelled = /[:：«"]/.test(last) || isMarked(others.at(-1)?.text ?? '')
  const isAside = !isLabelled && last.length <= longestAside
  if (
    isText([first.text, ...below]) &&
    isAside &&
    (isInAnotherVoice(last, above) || isAsideAmong(last, [first.text, ...below], mayBeAside))
  )
    return saidToUs(last)
  const heading = headingInDoubt([first, ...others], marksHeadings(text))
  return heading && !saysNothing.test(heading) ? headingOrPoint(heading) : undefined
}

/** «روشن کردن گوشی» above «ذخیره شماره» and «فرستادن پیام»: whoever has told us what it is for may have left the title out. */
function mayBePoint(first: Look, others: readonly Look[]): boolean {
  const isName = (line: Look) => !line.tells && !line.isPair && !line.isMarked && !line.isHeading
  const areNames = others.length > 2 && isName(first) && others.filter(isName).length * 2 > others.length
  const isOfAll =
    first.isPart ||
    first.asks ||
    /(?:ها|های|ات)(?:\s|$)/.test(first.text.replaceAll('\u200c', ' ')) ||
    namesAll.test(first.text) ||
    first.words.some(
      (word) => word.length > 3 && !/^(?:کردن|دادن|شدن)$/.test(word) && others.some(({ text }) => text.includes(word)),
    )
  // «سلول گیاهی», and further down «سلول جانوری»
  const twins = others
    .slice(1)
    .filter(({ words, tells }) => !tells && words.length === first.words.length && words[0] === first.words[0])
  return isName(first) && (twins.length === 1 || (areNames && !isOfAll))
}
