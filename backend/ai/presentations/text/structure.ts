import { chancesIn } from './heading-chances.ts'
import { sectionName } from './heading-names.ts'
import { areAlike, isToldIn, type Look, lookOf } from './line-looks.ts'
import { head, type Line } from './lines.ts'
import { remark } from './remarks.ts'

const isOneOfSeveral = ([first, , ...others]: readonly Look[]) =>
  others.some((line) => first!.isNamed && line.isNamed && line.mayBeHeading && areAlike(first!, line))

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
const mayBe = 0.2

/** What is said of the whole text is of another kind than the lines above it; a line alike is one more of them. */
const isApart = (line: Look, above: readonly Look[]) =>
  remark.test(line.text) ||
  (['tells', 'isPair'] as const).some((kind) => line[kind] && !above.some((one) => one[kind])) ||
  (line.hasNumber && !above.some(({ hasNumber, tells }) => hasNumber || tells))

/** Blank lines part it, and what stands below each may head the rest: «معتدل و مرطوب», and a blank line further down «گرم و خشک». */
function headsOfBlocks(looks: readonly Look[], chances: readonly number[]): number[] | undefined {
  const firsts = looks.flatMap((look, index) =>
    index > 0 && index < looks.length - 1 && look.isBelowBlank ? [index] : [],
  )
  // «رنگ‌های اصلی» above «قرمز», and further down «رنگ‌های فرعی»: the title may be one of them.
  const mayHead = (at: number) =>
    looks[at]!.mayBeHeading && !looks[at + 1]!.isBelowBlank && chances[at]! > mayBe && !areAlike(looks[0]!, looks[at]!)
  return firsts.length > 1 && firsts.every(mayHead) ? firsts : undefined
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
  const looks = lines.map(lookOf)
  const { heading, rest } = chancesIn(looks)
  const sure = namedInTitle(looks) ?? headsOfBlocks(looks, heading) ?? (isList(looks, heading) ? [] : undefined)
  // «امگا ۳ دارد» below the title, and further down «چه ماهی بخریم؟»
  const isTold = (index: number) =>
    index === 1 && looks[1]!.tells && !looks[1]!.isNamed && looks.some((look, at) => look.isNamed && heading[at]! > 0.5)
  return lines.map((line, index) => ({
    line,
    look: looks[index]!,
    isNamed: (['isNamed', 'isPart', 'isPlural', 'isHeading'] as const).some((sign) => looks[index]![sign]),
    heads: sure ? Number(sure.includes(index)) : index === 0 || isTold(index) ? 0 : heading[index]!,
    isRest: rest[index]!,
  }))
}

/** Marks what is a heading rather than not, and where what is said of the whole text begins. */
export function withUnmarkedHeadings(lines: Line[]): Line[] {
  const read = readingOf(lines)
  // Asked about one of them, the writer has called it no heading: others that may be none are none either.
  const least = lines.some(({ isPoint }) => isPoint) ? 1 - unsure : 0.5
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

const fewestAbove = 3
/** «عوامل موفقیت …»: what stands below it is one of them. */
const ofPoints =
  /^(?:عوامل|علل|علت|علائم|دلایل|فواید|مزایا|معایب|خواص|نکات|وظایف|نشانه|راه|روش|شرایط|اصول|اهداف|چالش|مشکلات|خدمات|مراحل)(?!\p{L})/u

/** The line that may as well be a heading as not. */
export function lineInDoubt(lines: readonly Line[]): string | undefined {
  const read = readingOf(lines)
  const [first, ...others] = read.filter(({ heads }) => heads > 0.5)
  // «نقاط قوت سایت ما» below «نقاط ضعف سایت ما»
  const [title] = read
  const isTwin = ({ look: { words, tells, mayBeHeading } }: Reading) =>
    mayBeHeading &&
    !tells &&
    words.length > 2 &&
    words[0] === title!.look.words[0] &&
    words.at(-1) === title!.look.words.at(-1)
  const twin = first ? undefined : read.slice(2, -1).find(isTwin)
  if (twin) return twin.line.text
  // Marked or parted as we have asked for it.
  if (lines.some(({ sign, isPoint }) => sign === '#' || isPoint)) return undefined
  if (
    headsOfBlocks(
      read.map(({ look }) => look),
      read.map(({ heads }) => heads),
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
      one && !one.isNamed && !one.look.isHeading && (hasColon || points.some(({ look }) => endsAlike(one.look, look))),
  )
  if (likePoint) return likePoint.line.text
  // «هزینه بستری» below «مزایای بیمه تکمیلی», and further down «شرایط»
  const isBelowPart = first && first === read[1] && sectionName.test(title!.look.text) && !first.look.isPart
  if (isBelowPart && others.length > 0 && others.every(({ look }) => look.isPart)) return first.line.text
  // «محل خوب» below «عوامل موفقیت …», and further down «اشتباه‌های رایج»
  const isOneOfThem =
    first &&
    first === read[1] &&
    ofPoints.test(title!.look.text) &&
    sectionName.test(first.look.text) &&
    !first.look.isPart
  if (isOneOfThem && others.some(({ isNamed }) => isNamed)) return first.line.text
  // «برنامه سال آینده» below four things that were done
  const named = read
    .slice(fewestAbove, -1)
    .find(({ look }) => sectionName.test(look.text) && !look.tells && !look.isMarked)
  if (!first && named) return named.line.text
  // «بزرگان نیشابور» and their names, a blank line below what was told
  const block = read.slice(2, -2).find(({ look }, index) => {
    const isName = look.isBelowBlank && look.mayBeHeading && !look.tells && !look.hasNumber
    return isName && read.slice(index + 3, index + 5).every((next) => !next.look.isBelowBlank && !next.look.isPair)
  })
  if (!first && block) return block.line.text
  // Where blank lines part a text, nothing between them heads the rest.
  const within = [first, ...others].find((head) => head && !head.look.isBelowBlank)
  if (within && read.slice(2).filter(({ look }) => look.isBelowBlank).length > 1) return within.line.text
  const [most] = read.sort((one, other) => Math.abs(one.heads - 0.5) - Math.abs(other.heads - 0.5))
  return most && Math.abs(most.heads - 0.5) < 0.5 - unsure ? most.line.text : undefined
}
