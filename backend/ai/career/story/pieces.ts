import { isHome } from '../text/read-parts.ts'
import { studyInEnglish } from '../text/skills-in-english.ts'
import { endsAsSpoken } from '../text/spoken-being.ts'
import { isSchool, kindOf } from './lexicon.ts'
import {
  craftKnownAt,
  type Found,
  hidesBeing,
  isBound,
  nameAt,
  placeAt,
  roleAt,
  spaced,
  stemOf,
  titleAt,
} from './names.ts'
import { personAt } from './persons.ts'
import type { Piece } from './piece.ts'
import { timeAt } from './times.ts'
import { isFiniteVerb, keyOf, phraseAt, textOf, type Word, wordsOf, written } from './words.ts'

function degreeAt(words: readonly Word[], at: number): Found | undefined {
  const first = phraseAt(words, at)
  if (first?.kind !== 'degree') return undefined
  // «دانشجوی ارشد نرم‌افزار»
  const other = words[at]!.key === 'دانشجوی' && words[at + 1] && phraseAt(words, at + 1)
  const phrase = { length: first.length + (other && other.kind === 'degree' ? other.length : 0) }
  const begin = at + phrase.length
  // «فارغ‌التحصیل لیسانس …»
  if (words[begin] && phraseAt(words, begin)?.kind === 'degree' && /التحصیل|اموخته/.test(words[begin - 1]!.key))
    return { kind: 'also', text: '', length: phrase.length }
  const degree = { kind: 'degree' as const, text: spaced(textOf(words.slice(at, begin))) }
  const all = nameAt(words, begin, 5, 'X')
  for (let length = 5; length > 0; length -= 1) {
    if (!words[begin] || words[begin].mark || !isBound(words, begin, begin + length)) continue
    const text = words
      .slice(begin, begin + length)
      .map((word) => written(word.text))
      .join(' ')
    // «حقوقم», «ساختمانه»
    const stem = text.replace(/(?:‌ا)?م$|ه$/, '')
    const isBeing = !studyInEnglish(text) && stem !== text && studyInEnglish(stem) !== undefined
    if (!isBeing && !studyInEnglish(text)) continue
    // «ریاضی محض»
    const next = phraseAt(words, begin + all.length)
    const isWhole =
      all.length > length &&
      !all.isOpen &&
      !isBeing &&
      (!words[begin + all.length] ||
        /^(?:have|studied|home|in|am)$/.test(next?.kind ?? '') ||
        words[begin + all.length]?.key === 'دانشگاه')
    return isWhole
      ? { ...all, ...degree, field: spaced(all.text), length: phrase.length + all.length }
      : { ...degree, field: spaced(isBeing ? stem : text), length: phrase.length + length, isBeing }
  }
  // «مدرکم لیسانس زبانه»
  const isTold = /^(?:مدرکم|تحصیلاتم)$/.test(words[at - 1]?.text ?? '') && all.text.endsWith('ه')
  return {
    ...all,
    ...degree,
    field: spaced(isTold ? all.text.slice(0, -1) : all.text),
    length: phrase.length + all.length,
  }
}

/** «دانشگاه آزاد قزوین»; «از علامه» behind a degree. */
function schoolAt(words: readonly Word[], at: number, before: readonly Piece[]): Found | undefined {
  const isNamed = words[at]!.key === 'دانشگاه'
  const begin = isNamed ? at + 1 : at
  const [previous, earlier] = [before.at(-1), before.at(-2)]
  const isBehind =
    previous?.kind === 'degree' ||
    (/^(?:از|در)$/.test(previous?.text ?? '') &&
      (/^(?:degree|have)$/.test(earlier?.kind ?? '') || /^(?:کارشناس|مهندس) /.test(earlier?.text ?? '')))
  if (!isNamed && !isBehind && !/^(?:پیام|علوم)$/.test(words[at]!.key)) return undefined
  const isFree = (length: number) =>
    words[begin + length - 1] !== undefined && isBound(words, isNamed ? at : begin, begin + length)
  const known = [5, 4, 3, 2, 1].find(
    (length) =>
      isFree(length) &&
      [keyOf(words.slice(begin, begin + length))].some((key) => isSchool(key) || isSchool(key.replace(/م$/, ''))),
  )
  if (!known && !(isNamed && isFree(1) && kindOf(words[begin]!.key) === 'city')) {
    if (!isNamed) return undefined
    const name = nameAt(words, begin, 3)
    return name.length > 0
      ? { kind: 'school', text: `دانشگاه ${name.text}`, length: 1 + name.length, isOpen: name.isOpen }
      : undefined
  }
  let end = begin + (known ?? 1)
  const isNext = (matches: (word: Word) => boolean) =>
    words[end] !== undefined && !words[end]!.mark && matches(words[end]!)
  if (isNext(({ key }) => key === 'واحد')) end += 1
  if (known && isNext(({ key }) => kindOf(key) === 'city')) end += 1
  // «آزاد تهران مرکز»
  if (isNext(({ key }) => /^(?:مرکز|مرکزی|شمال|جنوب|شرق|غرب)$/.test(key))) end += 1
  const text = textOf(words.slice(begin, end)).replace(/(?<=نور|آزاد)م$/, '')
  return { kind: 'school', text: text.startsWith('پیام نور') && !isNamed ? text : `دانشگاه ${text}`, length: end - at }
}

function pieceAt(words: readonly Word[], at: number, before: readonly Piece[]): Found {
  const first = words[at]!
  const person = personAt(words, at, before)
  if (person) return { kind: 'person', ...person }
  const time = timeAt(words, at)
  const phrase = phraseAt(words, at)
  if (time && !(phrase && phrase.length > time.length)) {
    const next = words[at + time.length]
    const [last, earlier] = before
      .filter(({ kind }) => kind !== 'and')
      .slice(-2)
      .reverse()
    const isIntroduced = last?.kind === 'role' && !last.isBeing && before.some(({ kind }) => kind === 'person')
    const isBehindName =
      isIntroduced ||
      !last ||
      /^(?:person|greeting|self)$/.test(last.kind) ||
      (last.kind === 'am' && earlier?.kind !== 'role' && !earlier?.isBeing)
    const isAge = time.kind === 'long' && time.isNow && (time.years ?? 0) > 17 && (isBehindName || next?.key === 'هستم')
    return {
      kind: isAge ? 'age' : time.kind,
      text: textOf(words.slice(at, at + time.length)),
      time,
      length: time.length,
    }
  }
  // «سالن‌دار», «مشاور املاک»
  const title = phrase?.kind === 'place' ? titleAt(words, at) : undefined
  const place = title && title.length > phrase!.length ? undefined : placeAt(words, at, before.at(-1))
  const role = place ? undefined : roleAt(words, at)
  const name = place ?? role
  if (name && (!phrase || name.length >= phrase.length)) return name
  const study = degreeAt(words, at) ?? schoolAt(words, at, before)
  if (study) return study
  // «بخش داخلی», «گروه حوادث»
  if (phrase?.kind === 'unit' && /^(?:بخش|قسمت|واحد|شعبه|گروه|سرویس|خط|کلاس|پایه)$/.test(first.text)) {
    const part = nameAt(words, at + phrase.length, 4, '')
    return { ...part, kind: 'unit', text: spaced(`${first.text} ${part.text}`), length: phrase.length + part.length }
  }
  if (phrase)
    return {
      kind: phrase.kind === 'place' ? 'word' : phrase.kind,
      text: textOf(words.slice(at, at + phrase.length)),
      length: phrase.length,
    }
  const city = [2, 1].find(
    (length) =>
      isBound(words, at, at + length) &&
      isHome(
        words
          .slice(at, at + length)
          .map(({ text }) => text)
          .join('‌'),
      ),
  )
  if (city) return { kind: 'city', text: spaced(textOf(words.slice(at, at + city))), length: city }
  // «انگلیسیم»
  const kind = stemOf(first.text) === first.text ? undefined : kindOf(first.key.replace(/م$/, ''))
  if (kind === 'language' || kind === 'skill') return { kind, text: stemOf(first.text), length: 1 }
  if (isFiniteVerb(first)) return { kind: 'verb', text: first.text, length: 1 }
  return (
    craftKnownAt(words, at) ?? {
      kind: 'word',
      text: first.text,
      length: 1,
      isBeing: hidesBeing(first) || endsAsSpoken(first.text),
    }
  )
}

/** A story in pieces that follow each other without a gap. */
export function piecesOf(story: string): Piece[] {
  const words = wordsOf(story)
  const pieces: Piece[] = []
  for (let at = 0; at < words.length; ) {
    const { length, ...piece } = pieceAt(words, at, pieces)
    const { from, mark } = words[at]!
    const { to } = words[at + length - 1]!
    pieces.push({ ...piece, told: story.slice(from, to), from, to, mark })
    at += length
  }
  return pieces
}
