import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { question, sectionName } from './heading-names.ts'
import { isMarked, isShort, type Line } from './lines.ts'
import { readPair } from './numbers.ts'

// Headings that show by how the lines of a text stand to each other.

const mostInLone = 40
const mostInMereName = 30
const mostWordsInName = 4

const isPlain = ({ text }: Line) => isShort(text) && !isMarked(text) && !readPair(text)

/** With a verb that tells something: «خرد کردن» and «رفت و آمد» only name it. */
export const isSentence = (text: string): boolean =>
  / یعنی /.test(text) ||
  (!/\S[دت]ن(?:\s|$)|^(?:نبود|کمبود) /.test(text) &&
    readWords(text.replace(/رفت و (?:آمد|برگشت)|گفت و گو/g, '')).hasVerb())

export const namesByShape = (lines: readonly Line[]): Line[] => [
  ...kindsOfSubject(lines),
  ...namesAboveSentences(lines),
  ...namesInTurn(lines),
  ...namesAboveFigures(lines),
  ...namesOfOneBeginning(lines),
  ...namesOfOneEnd(lines),
  ...namesBesideBlanks(lines),
]

/** Short lines with a blank one above them, and often one below. */
function namesBesideBlanks(lines: readonly Line[]): Line[] {
  /** It heads what comes after it, and not that its own first line. */
  const isLone = (index: number) =>
    index > 0 &&
    Boolean((lines[index]?.isBelowBlank || index === 1) && lines[index + 1]?.isBelowBlank) &&
    isPlain(lines[index]!)
  const lone = lines.filter((line, index) => isLone(index) && !isLone(index + 1) && line.text.length <= mostInLone)
  const first = lines.filter(
    (line, index) => line.isBelowBlank && index > 0 && lines[index + 1]?.isBelowBlank === false && !isLone(index - 1),
  )
  const areNames = first.length > 1 && first.every((line) => isPlain(line) && !readWords(line.text).hasVerb())
  return [...(lone.length > 1 ? lone : []), ...(areNames ? first : [])]
}

/** «هنگام زلزله», «بعد از زلزله» below «زلزله چیست؟»: they repeat what the text is about, and the other lines belong to them. */
function kindsOfSubject([title, ...lines]: readonly Line[]): Line[] {
  const subject = title?.text.match(/\p{L}{4,}/gu) ?? []
  const isLoose = (line: Line) => isPlain(line) && !/[:：]/.test(line.text)
  const isKind = (line: Line) =>
    isLoose(line) &&
    line.text.split(' ').length < 5 &&
    !readWords(line.text).hasVerb() &&
    subject.some((word) => readWords(line.text).has(word) || line.text.startsWith(word))
  const kinds = lines.filter(isKind)
  const haveLines = kinds.every((kind) => {
    const below = lines.slice(lines.indexOf(kind) + 1).slice(0, 2)
    return below.length === 2 && !below.some(isKind)
  })
  // «شعبهٔ ونک» and its address, «شعبهٔ کرج» and its address
  const areInTurn =
    kinds.length > 2 && lines.length % 2 === 0 && lines.every((line, index) => isKind(line) === (index % 2 === 0))
  return kinds.length > 1 && (haveLines || areInTurn) && lines.find(isLoose) === kinds[0] ? kinds : []
}

/** «برای کودک», «برای نوجوان», «برای بزرگسال», with something else between them. */
function namesOfOneBeginning([, ...lines]: readonly Line[]): Line[] {
  const [beginning = ''] = lines[0]?.text.split(' ') ?? []
  const names = namesAmong(lines, (text) => text.startsWith(`${beginning} `))
  if (names.length > 0) return names
  // Two are enough where they have more in common: «از جبههٔ جنوبی», «از جبههٔ شمالی».
  const [longer = ''] = /^\S+ \S+ (?=\S+$)/.exec(lines[0]?.text ?? '') ?? []
  return longer ? namesAmong(lines, (text) => text.startsWith(longer), 2) : []
}

/** «قبل از زلزله», «هنگام زلزله», «بعد از زلزله» */
function namesOfOneEnd([, ...lines]: readonly Line[]): Line[] {
  const ends = lines.filter(isMere).flatMap(({ text }) => / (\p{L}{3,})$/u.exec(text)?.[1] ?? [])
  const end = ends.find((word, index) => ends.indexOf(word) !== index)
  return end ? namesAmong(lines, (text) => text.endsWith(` ${end}`)) : []
}

function namesAmong(lines: readonly Line[], isOne: (text: string) => boolean, fewest = 3): Line[] {
  const names = lines.filter((line) => isOne(line.text))
  const areNames = names.every((line) => isMere(line) && line.text.split(' ').length <= mostWordsInName)
  const areApart = lines.every(
    (line, index) => !names.includes(line) || (lines[index + 1] && !names.includes(lines[index + 1]!)),
  )
  return names.length >= fewest && areNames && areApart ? names : []
}

/** «بادگیر», «حوض», each above what is said of it: nothing but names and sentences, in turn. */
function namesAboveSentences([, second, ...others]: readonly Line[]): Line[] {
  if (!second) return []
  // A date or a number of the title may stand between.
  const lines = /[\d۰-۹]/.test(second.text) ? others : [second, ...others]
  if (lines.some(({ text }) => isMarked(text) || readPair(text))) return []
  const isName = ({ text }: Line) =>
    !isSentence(text) &&
    !question.test(text) &&
    /^[^\d۰-۹.،:؟!]+$/.test(text) &&
    text.split(' ').length <= mostWordsInName
  const names = lines.filter(isName)
  const said = lines.filter((line) => !names.includes(line))
  const areInTurn =
    names[0] === lines[0] &&
    said.at(-1) === lines.at(-1) &&
    lines.every((line, index) => index === 0 || !isName(line) || !isName(lines[index - 1]!))
  const areSaid = names.every((name, index) => {
    const end = names[index + 1]
    const below = lines.slice(lines.indexOf(name) + 1, end && lines.indexOf(end))
    return below.some(({ text }) => isSentence(text))
  })
  return names.length > 1 && areInTurn && areSaid ? names : []
}

const mostWordsInTurn = 3

/** «طلا», «نقدشونده است ولی نوسان دارد», «مسکن», …: each name has one longer line, and a remark may end them all. */
function namesInTurn([, ...lines]: readonly Line[]): Line[] {
  // What the whole is about may come first, and who made it.
  const told = lines.slice(lines.findIndex((line, index) => isMere(line) || (index > 0 && !readPair(line.text))))
  const names = told.filter((_, index) => index % 2 === 0 && index < told.length - 1)
  const said = told.filter((_, index) => index % 2 === 1)
  const isShort = ({ text }: Line) => text.split(' ').length <= mostWordsInTurn
  const isName = (line: Line) => isShort(line) && (isMere(line) || question.test(line.text))
  const isSaid = (line: Line) =>
    !isMarked(line.text) &&
    !readPair(line.text) &&
    (isSentence(line.text) || line.text.split(' ').length >= mostWordsInTurn)
  // «جاذبه‌ها», «درهٔ رنگین‌کمان», «ساحل سرخ», …: a section with several short items is none of them.
  const sections = names.filter(({ text }) => sectionName.test(text)).length
  const areItems =
    sections > 0 && sections < names.length && said.filter((line) => isShort(line) && isMere(line)).length > 1
  const areInTurn = names.length > 2 && names.every(isName) && said.every(isSaid) && !areItems
  return areInTurn && lengthOf(said) > 2 * lengthOf(names) ? names : []
}

const lengthOf = (lines: readonly Line[]) => lines.reduce((sum, { text }) => sum + text.length, 0)

/** «نوشیدنی گرم», «کیک», each above several prices: no line but these is without a number. */
function namesAboveFigures([, ...lines]: readonly Line[]): Line[] {
  const names = lines.filter(isMere)
  const areApart = names.every((name) => {
    const below = lines.slice(lines.indexOf(name) + 1).slice(0, 2)
    return below.length === 2 && !below.some(isMere)
  })
  const areFigures = lines.every((line) => names.includes(line) || /^[^\d۰-۹]+[\d۰-۹]/.test(line.text))
  return names.length > 1 && names[0] === lines[0] && areApart && areFigures ? names : []
}

/** Several things and then several sentences, or the other way round: a heading between them wasn't understood. */
export function isOfTwoKinds(section: readonly Line[]): boolean {
  const areSentences = section.map(({ text }) => isSentence(text))
  const from = areSentences.indexOf(true)
  const last = areSentences.lastIndexOf(true)
  return (from > 1 && areSentences[from + 1] === true) || (last > 0 && section.length - last > 3)
}

/** «میوه‌ها» or «ندارد» between things of which none is like that: it may head those below it. */
export function hasKindAmong(section: readonly Line[]): boolean {
  const isAlone = (kinds: readonly Line[]) =>
    kinds.length === 1 && section[0] !== kinds[0] && section.indexOf(kinds[0]!) < section.length - 2
  const sentences = section.filter(({ text }) => isSentence(text))
  return (
    isAlone(section.filter(({ text }) => /^\p{L}+[ \u200c]?ها$/u.test(text))) ||
    (isAlone(sentences) && sentences[0]!.text.split(' ').length < 3)
  )
}

export const isMere = ({ text, isBelowBlank }: Line): boolean =>
  text.length <= mostInMereName &&
  !isBelowBlank &&
  !isMarked(text) &&
  /^[^\d۰-۹:：؟!.،]+$/.test(text) &&
  !readWords(text).hasVerb()
