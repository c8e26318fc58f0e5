import { chancesIn } from './heading-chances.ts'
import { areAlike, isToldIn, type Look, lookOf, looksOf } from './line-looks.ts'
import { head, isShort, type Line } from './lines.ts'
import { remark } from './remarks.ts'

/** «مشکل» above «راه حل» */
const isBareName = ({ isPart, text }: Look) => isPart && !/[\s\u200c]|^مقدمه$/.test(text)

const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some(
    (line) =>
      first!.isNamed &&
      line.isNamed &&
      line.mayBeHeading &&
      (areAlike(first!, line) || (isBareName(first!) && line.isPart)),
  )

/** «روز اول» above «روز دوم» is no title, so an empty one stands above it. */
export function withTitleAbove(lines: Line[]): Line[] {
  const [first, ...others] = lines
  return first && isOneOfSeveral(lines.map(lookOf))
    ? [{ text: '#', isApart: true }, { ...first, text: first.text.replace(/^#+ /, '') }, ...others]
    : lines
}

/** «مزایا و معایب خرید اینترنتی» names its sections, and has no others. */
function namedInTitle(looks: readonly Look[]): number[] | undefined {
  const [title] = looks
  const named = looks.flatMap((look, index) =>
    index > 0 && look.mayBeHeading && !look.isHeading && isToldIn(title!, look) ? [index] : [],
  )
  const haveLines = named.every((index) => index + 1 < looks.length && !named.includes(index + 1))
  return named.length > 1 && haveLines ? named : undefined
}

const endsAlike = ({ words }: Look, { words: others }: Look) =>
  words.length > 2 && words.length === others.length && words.at(-1) === others.at(-1)

const unsure = 0.15
const unsureOfNamed = 0.25
const unsureOfOthers = 0.2
const sure = 0.9
const mayBe = 0.2

/** What is said of the whole text is of another kind than the lines above it; a line alike is one more of them. */
const isApart = (line: Look, above: readonly Look[]) =>
  remark.test(line.text) ||
  (!above.some((one) => areAlike(one, line) || (one.isPair && line.isPair) || spokenVerb.test(one.text)) &&
    ((['tells', 'isPair'] as const).some((kind) => line[kind] && !above.some((one) => one[kind])) ||
      (line.hasNumber && !above.some(({ hasNumber, tells }) => hasNumber || tells))))
/** «بیمه الزامیه», «با ولی بیاد» */
const spokenVerb = / (?:\S+یه|[بن]\S+(?:اد|ن))$/

/** Blank lines part it, and what stands below each may head the rest: «معتدل و مرطوب», and a blank line further down «گرم و خشک». */
function headsOfBlocks(looks: readonly Look[], chances: readonly number[]): number[] | undefined {
  const isParagraph = ({ text, tells }: Look) => tells && !isShort(text) && /[.!؟?]$/.test(text)
  // «درس‌هایی که می‌گیریم» below what is told
  const isBelowParagraph = looks[2]?.isNamed === true && isParagraph(looks[1]!)
  const firsts = looks.flatMap((look, index) =>
    index > 0 &&
    index < looks.length - 1 &&
    !isParagraph(look) &&
    (look.isBelowBlank || (index === 2 && isBelowParagraph))
      ? [index]
      : [],
  )
  const isTitleApart = looks[1]?.isBelowBlank === true
  // «رنگ‌های اصلی» above «قرمز», and further down «رنگ‌های فرعی»: the title may be one of them.
  const mayHead = (at: number) =>
    looks[at]!.mayBeHeading &&
    !looks[at + 1]!.isBelowBlank &&
    (isTitleApart || isBelowParagraph || (chances[at]! > mayBe && !areAlike(looks[0]!, looks[at]!)))
  // «بزرگان نیشابور» and their names, below what was told
  const [first = 0] = firsts
  const [line, ...below] = looks.slice(first)
  const isAboveNames =
    first > 1 &&
    chances.every((chance, at) => at <= first || chance < 0.5) &&
    below.length > 1 &&
    !line!.hasNumber &&
    !below[0]!.isPair &&
    (line!.isNamed || !line!.tells || !below[0]!.tells)
  return (firsts.length > 1 || isAboveNames) && firsts.every(mayHead) ? firsts : undefined
}

const listed = /^(?:فهرست|لیست|چک[ ‌]?لیست|اسامی|نام|مواد|لوازم|وسایل|ابزار|مخلفات)(?!\p{L})/u
const mostInList = 8

/** «فهرست غذاهای نذری» and a few names of things. */
const isList = ([title, ...others]: readonly Look[], [, ...chances]: readonly number[]) =>
  listed.test(title?.text ?? '') &&
  others.length <= mostInList &&
  chances.every((chance) => chance < 1 - unsure) &&
  !others.some((look) =>
    (['isHeading', 'isNamed', 'isPart', 'isPlural', 'asks', 'tells', 'isBelowBlank'] as const).some(
      (sign) => look[sign],
    ),
  )

interface Reading {
  line: Line
  look: Look
  /** Worded like headings are. */
  isNamed: boolean
  /** How likely it heads others. */
  heads: number
  /** How likely it begins what is said of the whole text. */
  isRest: number
}

function readingOf(lines: readonly Line[]): Reading[] {
  const looks = looksOf(lines)
  const { heading, rest } = chancesIn(looks)
  const known = namedInTitle(looks) ?? headsOfBlocks(looks, heading) ?? (isList(looks, heading) ? [] : undefined)
  // «امگا ۳ دارد» below «ماهی», and «محل خوب» below «عوامل موفقیت …», where «اشتباه‌های رایج» stands further down
  const isPointOf = ([title, first]: readonly Look[]) => {
    const others = looks.filter((look, at) => at > 2 && (look.isHeading || heading[at]! > 0.3))
    const isOne = (first!.tells && !first!.isNamed) || (listsThings(title!) && !first!.isPart && !first!.asks)
    return isOne && others.length > 0 && others.every((look) => look.isNamed && !areAlike(first!, look))
  }
  return lines.map((line, index) => ({
    line,
    look: looks[index]!,
    isNamed: (['isNamed', 'isPart', 'isPlural', 'isHeading'] as const).some((sign) => looks[index]![sign]),
    heads: known
      ? Number(known.includes(index))
      : index === 0 || (index === 1 && isPointOf(looks))
        ? 0
        : heading[index]!,
    isRest: rest[index]!,
  }))
}

/** Something is marked as we have asked for it. */
const isAnswered = (lines: readonly Line[]) => lines.some(({ sign, isPoint }) => sign === '#' || isPoint)

/** Marks what is a heading rather than not, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
  const read = readingOf(lines)
  // Who has marked one of them would have marked others: those that may be none are none.
  const least = isAnswered(lines) ? 1 - unsure : 0.5
  const last = read.findLastIndex(({ heads }) => heads > least)
  const below = read.slice(last + 1).map(({ look }) => look)
  const end = read.findIndex(
    ({ isRest, look }, index) =>
      last > 0 && index > last + 1 && isRest > 0.5 && isApart(look, below.slice(0, index - last - 1)),
  )
  return read.map(({ line, heads }, index) => {
    if (index === end) return { ...line, isOfAll: true }
    return heads > least && !line.text.startsWith('#') ? { ...line, text: head(line.text) } : line
  })
}

/** «عوامل موفقیت …», «جاذبه‌های یاسوج»: what stands below it is one of them. */
const listsThings = ({ text }: Look) =>
  /^(?:عوامل|علل|علت|علائم|دلایل|فواید|مزایای?|معایب|مضرات|خواص|نکات|وظایف|حقوق|حیوانات|راه|روش|شرایط|اصول|اهداف|چالش|مشکلات|خدمات|درمان|وسایل|لوازم|مدارک|مواد|انواع|ابزار)(?!\p{L})|^\S+[ ‌]?های /u.test(
    text,
  )

/** The line that may as well be a heading as not. */
export function lineInDoubt(lines: readonly Line[]): string | undefined {
  const read = readingOf(lines)
  const [first, ...others] = read.filter(({ heads }) => heads > 0.5)
  const chances = read.map(({ heads }) => heads)
  if (
    isAnswered(lines) ||
    headsOfBlocks(
      read.map(({ look }) => look),
      chances,
    )
  )
    return undefined
  // «بلوط» above «بنه», and further down «تهدیدها»
  const isStray =
    first &&
    !first.isNamed &&
    !others.some(({ look }) => look.isBelowBlank) &&
    (first === read[1]
      ? first.heads < 0.97 && others.some(({ isNamed }) => isNamed)
      : others.length === 0 && !first.look.isBelowBlank)
  if (isStray) return first.line.text
  // «پارکینگ مهمان» in the list below «موضوعات:», «زهره داغ‌ترین سیاره» beside «عطارد نزدیک‌ترین سیاره»
  const hasColon = read.some(({ line }) => /^#.*[:：]$/.test(line.text))
  const points = read.slice(1).filter(({ heads }) => heads <= 0.5)
  const likePoint = [first, ...others].find(
    (one) =>
      one &&
      !one.look.isHeading &&
      (one.look.asks
        ? points.some(({ look }) => look.asks)
        : !one.isNamed && (hasColon || points.some(({ look }) => endsAlike(one.look, look)))),
  )
  if (likePoint) return likePoint.line.text
  // «پشتیبانی شبانه‌روزی» in the list below «چرا ما؟», of which it would leave one line
  const isWeak = ({ isPart, asks, isPlural, isHeading, isBelowBlank }: Look) =>
    !isPart && !asks && !isPlural && !isHeading && !isBelowBlank
  const torn = read.find(
    (one, at) =>
      one.heads > 0.5 &&
      isWeak(one.look) &&
      read[at - 2] !== undefined &&
      at > 2 &&
      read[at - 2]!.heads > 0.5 &&
      !isWeak(read[at - 2]!.look) &&
      !areAlike(read[at - 2]!.look, one.look),
  )
  if (torn) return torn.line.text
  // «جوانان» beside «گروه الف» and «گروه ب»
  const heads = read.filter((one) => one.heads > 0.5)
  const isLikeAnother = (one: Reading) => heads.some((other) => other !== one && areAlike(one.look, other.look))
  const odd = heads.some(isLikeAnother) && heads.find((one) => !one.isNamed && one.heads < sure && !isLikeAnother(one))
  if (odd) return odd.line.text
  // Headings of one kind bear each other out.
  const named = [first, ...others].filter((one) => one?.isNamed).length
  const least = named === others.length + 1 ? unsureOfNamed : named > 0 ? unsure : unsureOfOthers
  const [most] = read.sort((one, other) => Math.abs(one.heads - 0.5) - Math.abs(other.heads - 0.5))
  return most && Math.abs(most.heads - 0.5) < 0.5 - least ? most.line.text : undefined
}
