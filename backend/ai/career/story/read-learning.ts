import { studyInEnglish } from '../text/skills-in-english.ts'
import type { Piece } from './piece.ts'
import { dated, endings, is, type Told } from './told.ts'

export function readStudy(span: readonly Piece[]): { told: Told; cost: number } | undefined {
  // «مهندس عمران از دانشگاه …»
  const graduate = span[1]?.text === 'از' ? span[0]!.text.match(/^(کارشناس ارشد|کارشناس|مهندس) (.+)$/) : null
  if (graduate && studyInEnglish(graduate[2]!))
    span = [
      {
        ...span[0]!,
        kind: 'degree',
        text: graduate[1]!.replace('کارشناس', 'کارشناسی').replace('مهندس', 'مهندسی'),
        field: graduate[2],
      },
      ...span.slice(1),
    ]
  const degrees = span.filter(({ kind }) => kind === 'degree')
  const institutions = span.filter(({ kind }) => kind === 'school' || kind === 'place')
  const years = span.filter(({ kind }) => kind === 'year')
  const [degree] = degrees
  const isAll = span.every(
    (piece, at) =>
      !piece.isOpen &&
      (is(piece, 'degree', 'school', 'year', 'have', 'studied', 'am', 'also', 'self') ||
        (/^(?:از|در)$/.test(piece.text) && is(span[at + 1], 'school', 'place')) ||
        (piece.kind === 'place' && span[at - 1]?.text === 'از') ||
        /^(?:مدرک|مدرکم|تحصیلات|تحصیلاتم|رشته|رشته ام)$/.test(piece.text)),
  )
  if (!isAll || degrees.length !== 1 || institutions.length > 1 || years.length > 1 || !degree) return undefined
  const isField = degree.text === 'مهندسی'
  if (isField && !(degree.field && institutions.length > 0)) return undefined
  const isStudent = degree.text.startsWith('دانشجو')
  return {
    cost: 0.4 + (institutions.length > 0 ? 0 : 0.2) + (degree.field ? 0 : 0.3),
    told: {
      kind: 'study',
      degree: isField || isStudent ? `${degree.text} ${degree.field}`.trim() : degree.text,
      field: isField || isStudent ? undefined : degree.field,
      institution: institutions[0]?.text,
      end: years[0]?.time?.end,
    },
  }
}

const count = (span: readonly Piece[], at: number): number =>
  span.slice(0, at).filter(({ kind }) => !/^(?:and|also|self)$/.test(kind)).length

export function readSkills(
  span: readonly Piece[],
  isApart: boolean,
  next: Piece | undefined,
): { told: Told; cost: number } | undefined {
  const skills: string[] = []
  const languages: { language: string; level: string }[] = []
  const last = span.at(-1)!
  const isKnown =
    is(last, 'know') ||
    (is(last, 'worked', 'works') &&
      is(
        span.find(({ kind }) => !/^(?:and|also|self)$/.test(kind)),
        'with',
      ))
  let [item, cost, level] = [[] as string[], isKnown ? 0.3 : 0.6, '']
  const close = () => {
    if (item.length > 0) skills.push(item.join(' '))
    item = []
  }
  for (const [at, piece] of span.entries()) {
    if (piece.mark && at > 0) close()
    // «چینی در حد مذاکره»
    if (span[at - 1]?.text === 'در حد') return undefined
    // «Spring و Oracle بلدم»
    const isTool = isKnown && piece.kind === 'word' && /^[a-z]/i.test(piece.text) && item.length === 0
    if (piece.kind === 'skill' || isTool) {
      if (piece.isCraft && !isKnown) return undefined
      close()
      item = [piece.text.replace(/^نرم ?‌?افزار /, '')]
    } else if (piece.kind === 'language') {
      languages.push({ language: piece.text.replace(/^زبان /, ''), level })
      level = ''
      // «انگلیسی و کمی روسی»
    } else if (/^(?:کم|کمی|یه کم)$/.test(piece.text) && is(span[at + 1], 'language')) level = 'کمی'
    else if (
      piece.kind === 'level' ||
      (piece.kind === 'know' && languages.length > 0 && skills.length + item.length === 0)
    ) {
      if (languages.length > 0) languages.at(-1)!.level ||= piece.text.replace(/کم$/, 'کمی')
      if (piece.kind === 'know' && piece !== last) return undefined
    } else if (piece.kind === 'and') close()
    // «پی‌ال‌سی زیمنس»
    else if (piece.kind === 'word' && isKnown && !piece.isBeing && item.length === 1) {
      item.push(piece.text)
      cost += 0.5
    } else if (/^(?:را|رو)$/.test(piece.text)) continue
    else if (
      piece.kind === 'with'
        ? count(span, at) > 0
        : !(is(piece, 'also', 'am') || piece.kind === 'self' || piece === last)
    )
      return undefined
  }
  if (!isKnown && is(next, 'and')) return undefined
  close()
  const known = skills.length + languages.length
  if (
    known === 0 ||
    skills.some((name) => name.split(' ').length > 3) ||
    (!isKnown && !isApart && known < 2 && !is(last, 'level'))
  )
    return undefined
  if (!is(last, 'know', 'worked', 'works', 'skill', 'language', 'level', 'word', 'am')) return undefined
  return { cost, told: { kind: 'skills', skills, languages } }
}

export function readPaper(span: readonly Piece[], isEnd: boolean): { told: Told; cost: number } | undefined {
  const inner = span.slice(1)
  const hasVerb = is(span.at(-1), 'have')
  const name = inner.slice(0, hasVerb ? -1 : undefined).filter(({ kind, text }) => kind !== 'also' || text === 'یک')
  const isName =
    is(span[0], 'paper') &&
    name.length > 0 &&
    // «کارت آمایش»
    !(span[0]!.text === 'کارت' && /^(?:آمایش|ملی|اقامت|بانکی|عابر)$/.test(name[0]!.text)) &&
    name.every(
      (piece) =>
        !is(piece, ...endings, ...dated, 'now', 'next', 'before', 'greeting', 'age') &&
        (piece.kind !== 'degree' || piece.text === 'مهندسی') &&
        !piece.isBeing &&
        !piece.mark,
    )
  return isName && (hasVerb || isEnd)
    ? { cost: 0.4, told: { kind: 'paper', from: span[0]!.from, to: name.at(-1)!.to } }
    : undefined
}
