import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { isHome } from '../text/read-parts.ts'
import { studyInEnglish } from '../text/skills-in-english.ts'
import { endsAsSpoken } from '../text/spoken-being.ts'
import { titleAt } from './known-titles.ts'
import { isSchool, kindOf } from './lexicon.ts'
import { craftKnownAt, nameAt } from './names.ts'
import { personAt } from './persons.ts'
import type { Found, Piece } from './piece.ts'
import { placeAt } from './places.ts'
import { roleAt } from './roles.ts'
import { signatureAt } from './signature.ts'
import { timeAt } from './times.ts'
import {
  hidesBeing,
  isBound,
  isFiniteVerb,
  keyOf,
  phraseAt,
  spaced,
  stemOf,
  textOf,
  type Word,
  wordsOf,
  written,
} from './words.ts'
import { addressAt } from './workplaces.ts'

function degreeAt(words: readonly Word[], at: number): Found | undefined {
  const first = phraseAt(words, at)
  if (first?.kind !== 'degree') return undefined
  // «دانشجوی ارشد نرم‌افزار»
  const other = words[at]!.key === 'دانشجوی' && words[at + 1] && phraseAt(words, at + 1)
  const phrase = { length: first.length + (other && other.kind === 'degree' ? other.length : 0) }
  // «دانشجوی ترم ۶ مهندسی کامپیوتر»
  if (words[at]!.key === 'دانشجوی' && /^(?:ترم|سال)$/.test(words[at + 1]?.text ?? '') && words[at + 2]) {
    phrase.length = 3
    const next = words[at + 3] && phraseAt(words, at + 3)
    if (next && next.kind === 'degree') phrase.length += next.length
  }
  const begin = at + phrase.length
  // «فارغ‌التحصیل لیسانس …»
  if (words[begin] && phraseAt(words, begin)?.kind === 'degree' && /التحصیل|اموخته/.test(words[begin - 1]!.key))
    return { kind: 'also', text: '', length: phrase.length }
  const degree = { kind: 'degree' as const, text: spaced(textOf(words.slice(at, begin))) }
  // «لیسانس علم و صنعت»
  const isSchoolNext = [5, 4, 3].some(
    (length) => isBound(words, begin - 1, begin + length) && isSchool(keyOf(words.slice(begin, begin + length))),
  )
  if (isSchoolNext) return { ...degree, length: phrase.length }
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
    // «مدیریت پروژه»
    if (text === 'مدیریت' && /^(?:پروژه|کارخانه|بیمارستان)$/.test(words[begin + length]?.text ?? ''))
      return { ...degree, field: `${text} ${words[begin + length]!.text}`, length: phrase.length + length + 1 }
    // «آمار زیستی تربیت مدرس»
    const rest = words.slice(begin + length, begin + all.length)
    const schoolFrom = isBeing ? -1 : rest.findIndex((_, place) => place > 0 && isSchool(keyOf(rest.slice(place))))
    if (schoolFrom > 0 && isAdjective(rest[0]!.text))
      return { ...degree, field: `${spaced(text)} ${rest[0]!.text}`, length: phrase.length + length + 1 }
    // «ریاضی محض»
    const next = phraseAt(words, begin + all.length)
    const isWhole =
      all.length > length &&
      all.length < length + 3 &&
      !words
        .slice(begin + length, begin + all.length)
        .some(({ text }) => /^(?:غیرانتفاعی|تابستون|تابستان|ماشین|سال|هنرستان|ایران)$/.test(text)) &&
      // «تربیت بدنی محقق اردبیلی»
      !isSchool(keyOf(words.slice(begin + length, begin + all.length))) &&
      !isHome(words[begin + all.length - 1]!.text) &&
      !all.isOpen &&
      !isBeing &&
      (!words[begin + all.length] ||
        /^(?:have|studied|home|in|am)$/.test(next?.kind ?? '') ||
        words[begin + all.length]?.key === 'دانشگاه')
    return isWhole
      ? { ...all, ...degree, field: spaced(all.text), length: phrase.length + all.length }
      : { ...degree, field: spaced(isBeing ? stem : text), length: phrase.length + length, isBeing }
  }
  // «دانشجوی ارشد هوش شریف»
  const said = words.slice(begin, begin + all.length)
  const school = said.findIndex((_, at) => at > 0 && isSchool(keyOf(said.slice(at))))
  if (school > 0) return { ...degree, field: textOf(said.slice(0, school)), length: phrase.length + school }
  // «ام بی ای شریف»
  if (said.length > 0 && isSchool(keyOf(said))) return { ...degree, length: phrase.length }
  if (/^(?:ناقص|ردی|نیمه)$/.test(said[0]?.text ?? '')) return { kind: 'word', text: degree.text, length: phrase.length }
  return {
    ...all,
    ...degree,
    field: spaced(all.text.replace(/ ه$/, '')),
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
  const said = words.slice(begin, end)
  const last = said.at(-1)!.text
  const isBeing = !isHome(last) && (isHome(stemOf(last)) || /^(?:نور|آزاد)م$/.test(last))
  const text = isBeing ? stemOf(textOf(said)) : textOf(said)
  return { kind: 'school', text: text.startsWith('پیام نور') && !isNamed ? text : `دانشگاه ${text}`, length: end - at }
}

function pieceAt(words: readonly Word[], at: number, before: readonly Piece[]): Found {
  const first = words[at]!
  const person = personAt(words, at, before)
  if (person) return { kind: 'person', ...person }
  const time = timeAt(words, at)
  const phrase = phraseAt(words, at)
  if (time) {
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
      (last.kind === 'am' && earlier?.kind !== 'role')
    const isAge =
      time.kind === 'long' &&
      time.isNow &&
      (time.years ?? 0) > 17 &&
      // Nobody has worked for so long.
      (isBehindName || next?.key === 'هستم' || ((time.years ?? 0) > 40 && last?.kind === 'word'))
    return {
      kind: isAge ? 'age' : time.kind,
      text: textOf(words.slice(at, at + time.length)),
      time,
      length: time.length,
    }
  }
  const address = addressAt(words, at)
  if (address) return address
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
    const text = spaced(`${textOf(words.slice(at, at + phrase.length))} ${part.text}`)
    return { ...part, kind: 'unit', text, length: phrase.length + part.length }
  }
  if (phrase)
    return {
      kind: phrase.kind === 'place' ? 'word' : phrase.kind,
      text: textOf(words.slice(at, at + phrase.length)),
      length: phrase.length,
    }
  // «تازه فارغ‌التحصیل»
  if (first.text === 'تازه' && words[at + 1] && phraseAt(words, at + 1)?.kind === 'degree')
    return { kind: 'also', text: first.text, length: 1 }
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
  const all = wordsOf(story)
  const signature = signatureAt(all)
  const pieces: Piece[] = []
  const read = (words: readonly Word[]) => {
    for (let at = 0; at < words.length; ) {
      const { length, ...piece } = pieceAt(words, at, pieces)
      const { from, mark } = words[at]!
      const { to } = words[at + length - 1]!
      pieces.push({ ...piece, told: story.slice(from, to), from, to, mark })
      at += length
    }
  }
  read(all.slice(0, signature?.from))
  if (signature) {
    const [{ from }, { to }] = [all[signature.from]!, all[signature.to - 1]!]
    pieces.push({ kind: 'person', text: signature.text, told: story.slice(from, to), from, to, mark: '.' })
    read(all.slice(signature.to))
  }
  return pieces
}
