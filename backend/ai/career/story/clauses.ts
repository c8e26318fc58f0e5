import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { studyInEnglish } from '../text/skills-in-english.ts'
import { isEmployer, type Kind, kindOf, squeezed } from './lexicon.ts'
import { isAddress, isKin } from './names.ts'
import type { Piece } from './piece.ts'
import { thisYear } from './times.ts'
import { written } from './words.ts'

export interface Job {
  role?: string
  company?: string
  location?: string
  start?: string
  end?: string
  isNow: boolean
  /** «پنج سال» */
  long?: string
  /** «بخش داخلی» */
  notes: string[]
  /** «همون‌جا» */
  isThere: boolean
  /** «قبلش …» */
  isEarlier: boolean
}

export type Told =
  | { kind: 'job'; job: Job }
  | { kind: 'title'; role: string; long?: string; isNow: boolean; isDeed: boolean }
  | { kind: 'experience'; long: string; isLone: boolean }
  | { kind: 'study'; degree: string; field?: string; institution?: string; end?: string }
  | { kind: 'skills'; skills: string[]; languages: { language: string; level: string }[] }
  | { kind: 'paper'; from: number; to: number }
  | { kind: 'person'; name: string }
  | { kind: 'home'; city: string }
  | { kind: 'greeting' }
  /** Understood, yet nothing for a resume: it waits. */
  | { kind: 'aside' }

/** One way to read some pieces, and how much it leaves open. */
export interface Clause {
  from: number
  to: number
  told: Told
  cost: number
}

const is = (piece: Piece | undefined, ...kinds: Kind[]): boolean => piece !== undefined && kinds.includes(piece.kind)
const endings: Kind[] = ['was', 'worked', 'became', 'am', 'works', 'have', 'studied', 'know', 'verb']
const dated: Kind[] = ['range', 'since', 'until', 'year', 'long']

/** What they say needs to know where. */
export const needsPlace = /^(?:کارمند|کارگر|رئیس|مدیر|مسئول|سرپرست|کارشناس|معاون|نماینده|مشاور|تکنسین)$/

/** «شرکت», «هنرستان» say nothing by themselves, «شهرداری» does. */
const isKindOnly = (text: string): boolean =>
  kindOf(squeezed(text)) === 'place' &&
  !/^(?:شهرداری|گمرک|مترو|رادیو|تلویزیون|دادگستری|راه آهن|بخشداری|دهیاری)$/.test(text)
/** «پنج ساله که», «یه سالم» */
const lengthOf = ({ text }: Piece): string =>
  text
    .replace(/(?<=سال|ماه)(?:ه|یه|م)?(?: (?:که|است که|است|هست|میشه|می‌شود))?(?= |$)/, '')
    .replace(/^(?:به )?(?:مدت )?/, '')
    .replace(/(?<=نیم)[هم]$/, '')
    .replace(/^یه /, 'یک ')
    .replace(/^شیش /, 'شش ')
    .replace(/^پونزده /, 'پانزده ')

function readJob(span: readonly Piece[], next: Piece | undefined): { told: Told; cost: number } | undefined {
  const found = new Map<Kind, Piece>()
  const verbs: Kind[] = []
  const notes: string[] = []
  let opener: Kind | undefined
  let isThere = false
  let cost = 0.5
  for (const [at, piece] of span.entries()) {
    const { kind } = piece
    const behind = span[at + 1]
    const isBegun = span.slice(0, at).some((one) => !is(one, 'now', 'next', 'before', 'self', 'and', 'also'))
    if (piece.isOpen) return undefined
    // «بازنشسته بیمارستان مهر هستم ۲۸ سال بهیار بودم»
    if (piece.text === 'بازنشسته' && !isBegun && is(behind, 'place')) continue
    if (kind === 'am' && is(span[at - 1], 'place') && span[at - 2]?.text === 'بازنشسته') continue
    if (is(piece, 'now', 'next', 'before', 'self')) {
      if (isBegun) return undefined
      if (kind !== 'self') opener = kind
    } else if (kind === 'and') {
      if (at > 0) return undefined
    } else if (kind === 'in') {
      if (!is(behind, 'place', 'school', 'city', 'unit', 'same', 'also', 'word')) return undefined
    } else if (piece.text === 'با') {
      // «با نشر چشمه همکاری داشتم»
      if (!is(behind, 'place') || !is(span.at(-1), 'worked', 'works')) return undefined
    } else if (kind === 'as') {
      if (!is(behind, 'role')) return undefined
    } else if (kind === 'same') isThere = true
    // «بودم تو پالادیوم»
    else if (kind === 'word') {
      if (!is(span[at - 1], 'in') || !found.has('place') || piece.isBeing || isWritten(written(piece.text)))
        return undefined
      found.set('city', piece)
      cost += 0.3
    } else if (kind === 'unit') {
      // «شرکت بلند پایه»
      if (!isBegun || /^(?:بخش|قسمت|واحد|شعبه|گروه|سرویس|خط|کلاس|پایه)$/.test(piece.text)) return undefined
      notes.push(piece.text)
    } else if (kind === 'school') {
      if (found.has('place')) return undefined
      found.set('place', piece)
      cost += 0.2
    } else if (kind === 'place' && found.has('place') && is(span[at - 1], 'in') && piece.text.startsWith('پروژه ')) {
      notes.push(piece.text)
    } else if (
      kind === 'place' &&
      found.has('place') &&
      !found.has('city') &&
      is(span[at - 1], 'in') &&
      !piece.text.includes(' ') &&
      !piece.isBeing &&
      !isEmployer(squeezed(piece.text)) &&
      !kindOf(squeezed(piece.text))
    ) {
      // «کارگاه جلیلوند تو قیدار»
      found.set('city', piece)
    } else if (kind === 'place' && found.get(kind)?.text === 'آموزش و پرورش') {
      notes.push('آموزش و پرورش')
      found.set(kind, piece)
    } else if (
      kind === 'place' &&
      found.has('place') &&
      is(span[at - 1], 'in') &&
      isKindOnly(found.get('place')!.text)
    ) {
      // «تو یه بوتیک تو پاساژ میلاد نور»
      found.set(kind, { ...piece, text: `${found.get(kind)!.text} ${piece.text}` })
    } else if (
      kind === 'place' &&
      piece.done &&
      found.has('place') &&
      is(span[at - 1], 'place') &&
      is(span[at - 2], 'in') &&
      !found.has('city')
    ) {
      // «تو پاساژ علاءالدین مغازه دارم»
      found.set('city', found.get('place')!).set(kind, piece)
      verbs.push(piece.done)
    } else if (is(piece, 'role', 'place', 'city', 'range', 'since', 'until', 'year', 'long')) {
      // «۱۵ سال تهران کار کردم»
      const isSomewhere =
        found.has('place') ||
        is(span[at - 1], 'in') ||
        (!behind?.mark && is(behind, 'worked', 'place', 'long', 'range'))
      if (found.has(kind) || (kind === 'city' && !isSomewhere)) return undefined
      // «بودم آشپز»
      if (kind === 'role' && verbs.some((verb) => /^(?:was|am|worked|works)$/.test(verb))) cost += 1
      found.set(kind, piece)
      if (piece.isBeing) verbs.push(piece.done ?? 'am')
    } else if (is(piece, 'was', 'worked', 'became', 'moved', 'am', 'works')) {
      verbs.push(kind)
      // «از ۱۳۹۲ آزاد کار میکنم»
      if (/^(?:آزاد|مستقل) /.test(piece.text)) notes.push(`کار ${piece.text.split(' ')[0]}`)
    } else if (kind === 'experience') {
      // «۱۶ سال سابقه شرکت …»: in all, or there?
      const isTold = found.has('role') && found.has('place') && is(next, 'word', 'degree') && next!.text !== 'کیفری'
      if (!found.has('long') || (behind ? !is(behind, 'in', 'have', 'am', 'also') : next && !next.mark && !isTold))
        return undefined
    } else if (kind === 'have') {
      // «کلینیک مهر رو دارم»
      const place = found.get('place')
      // «مطب شخصی در سعادت‌آباد دارم»
      const isThere = place && is(span[at - 1], 'city') && is(span[at - 2], 'in') && /شخصی$/.test(place.text)
      if (piece.text === 'دارم' && (is(span[at - 1], 'place') || isThere)) verbs.push('works')
      else if (!span.some((other) => other.kind === 'experience')) return undefined
    } else if (kind !== 'also') return undefined
  }
  const [role, place, range, since, until, long, year] = (
    ['role', 'place', 'range', 'since', 'until', 'long', 'year'] as const
  ).map((kind) => found.get(kind))
  // «اپراتور هستم دو سال …»
  const isLongBehind =
    long &&
    !long.time?.isNow &&
    !long.mark &&
    next?.mark === '' &&
    span.slice(0, span.indexOf(long)).some((piece) => is(piece, 'am', 'works') || (piece.isBeing && !piece.done))
  const isPast = verbs.some((verb) => verb === 'was' || verb === 'worked')
  // «دارای ده سال سابقه کار در … هستم»: it may be over.
  const isHad = span.some(({ kind }) => kind === 'experience')
  const isRetired = role?.text.endsWith(' بازنشسته') === true
  const isPresent =
    !isRetired && ((!isHad && verbs.some((verb) => verb === 'am' || verb === 'works')) || opener === 'now')
  const end = range?.time?.end ?? until?.time?.end ?? year?.time?.end
  const isUntilNow = range?.time?.isNow === true || until?.time?.isNow === true
  const isDated = Boolean(range || since || long || year || isUntilNow)
  if (role && /^عضو(?! هی)/.test(role.text) && (!isDated || role.text !== 'عضو')) return undefined
  // «تو تولیدی نگین بودم راسته‌دوز بودم», but «مشاور مدرسه بودم مرکز مهر هم بودم» tells two.
  const [held, again] = span.flatMap((piece, at) => (is(piece, 'was', 'worked') ? at : []))
  if (again !== undefined && !(is(span[held! + 1], 'role', 'long') && again === held! + 2)) return undefined
  // «صندوق و فروش با من بود», «پشتیبانی شبکه»
  if (is(span.at(-1), 'unit') && next?.mark === '' && is(next, 'and', 'word', 'skill')) return undefined
  if (!role && place?.text.startsWith('بندر ')) return undefined
  // They pay the pension.
  if (place?.text === 'تامین اجتماعی' && span.some(({ text }) => text.includes('بازنشسته'))) return undefined
  const isBare = place !== undefined && isKindOnly(place.text)
  if (
    verbs.length > 3 ||
    !(role
      ? place || isDated
      : place && (isDated || (!isBare && verbs.some((verb) => verb !== 'moved' && verb !== 'became'))))
  )
    return undefined
  if (
    (isPresent && (isPast || end)) ||
    (isUntilNow && verbs.includes('was')) ||
    (range && (since || until)) ||
    (year && (range || since || until || long || !isPast)) ||
    (long?.time?.isNow && isPast) ||
    isLongBehind
  )
    return undefined
  // «بعدش تا ۱۴۰۲ …»: since when?
  if (until && !since && !until.time?.isNow && opener !== 'next' && !long) return undefined
  // «از ۹۵ شرکت … بودم»: until when?
  if (since && !end && !isUntilNow && (isPast || verbs.includes('became') || opener === 'before')) return undefined
  // «خیاطم، ۱۲ ساله» says no more than what somebody is.
  if (role && isPresent && !place && !range && !since) return undefined
  const last = end ?? (range || since ? String(thisYear()) : undefined)
  const [first, final] = [range?.time?.start ?? since?.time?.start, last].map((date) => Number(date?.slice(0, 4)))
  if (long && first && final && Math.abs(final - first - long.time!.years!) > 1.6) return undefined
  if (!isDated) cost += isPresent ? 0.3 : 0.9
  if (!role) cost += 0.6
  if (!place) cost += isThere ? 0.1 : 0.7
  if (verbs.length === 0) cost += 0.3
  // «استخر قدس ۹ سال نجات‌غریق»: or is that the next job?
  if (verbs.length === 0 && span.at(-1) === role && is(span.at(-2), ...dated)) cost += 0.6
  if (isRetired) notes.push('بازنشسته')
  return {
    cost,
    told: {
      kind: 'job',
      job: {
        role: isRetired ? role.text.replace(/(?<=ا)ی بازنشسته$| بازنشسته$/, '') : role?.text,
        company: place?.text,
        location: found.get('city')?.text,
        start: range?.time?.start ?? since?.time?.start ?? year?.time?.end,
        end,
        isNow:
          isUntilNow || isPresent || (long?.time?.isNow === true && !isHad && !end) || (since !== undefined && !end),
        long: long && lengthOf(long),
        notes,
        isThere,
        isEarlier: opener === 'before',
      },
    },
  }
}

function readTitle(
  span: readonly Piece[],
  previous: Piece | undefined,
  [next, ...later]: readonly Piece[],
): { told: Told; cost: number } | undefined {
  const said = span.filter(({ kind }) => !/^(?:self|also|now)$/.test(kind))
  const roles = said.filter(({ kind }) => kind === 'role')
  const longs = said.filter(({ kind }) => kind === 'long')
  const isBeing = roles[0]?.isBeing || said.some(({ kind }) => kind === 'am')
  const isAll = said.every((piece) => is(piece, 'role', 'long', 'am') && !piece.isOpen)
  if (!isAll || roles.length !== 1 || longs.length > 1 || roles[0]!.done === 'worked') return undefined
  if (longs[0] && !(isBeing && longs[0].time?.isNow)) return undefined
  // «کمک خلبان نه، مهماندار بودم»; «مدیر یه پیج …»: of what?
  if (next?.text === 'نه' || needsPlace.test(roles[0]!.text)) return undefined
  // «مهندس پلیمر شرکت ارس ۵ سال مدیر کیفیت بودم» is held there as the second.
  const isHeldThere = is(later[0], 'long') && is(later[1], 'role') && is(later[2], 'was')
  if (!isBeing && next?.mark === '' && is(next, 'place') && !isHeldThere) return undefined
  // «من فاطمه هستم، خیاط»
  const isBehindName = !previous || span[0]!.mark !== '' || is(previous, 'person', 'am', 'age', 'greeting', 'city')
  if (!isBeing && !isBehindName) return undefined
  return {
    cost: isBeing ? 0.4 : 0.9,
    told: {
      kind: 'title',
      role: roles[0]!.text,
      long: longs[0] && lengthOf(longs[0]),
      isNow: span.some(({ kind }) => kind === 'now'),
      isDeed: roles[0]!.done !== undefined,
    },
  }
}

const making = /^می‌?(?:کارم|سازم|دوزم|بافم|پزم|زنم|فروشم|رونم|رانم|کشم|تراشم)$/

function readExperience(
  span: readonly Piece[],
  isApart: boolean,
  previous: Piece | undefined,
): { told: Told; cost: number } | undefined {
  const inner = span.slice(1, -1)
  const isTrade = is(previous, 'role') && !previous!.done
  // «تو کارگاه‌های یافت‌آباد»
  const isWide =
    inner.filter((piece) => is(piece, 'city')).length >
    (inner.some(({ text }) => /^(?:ها|های|محله|روستای)$/.test(text)) ? 0 : 1)
  // «۲۰ سال رو تریلی کار کردم»: its words wait besides.
  const isSpent =
    is(span[0], 'long') &&
    is(span.at(-1), 'worked', 'works') &&
    // «۱۹ سال شیشه‌بری شیرزاد مال خودمه»
    /کار/.test(span.at(-1)!.text) &&
    span.length > 2 &&
    // «۲۲ سال رنگ روغن و پلاستیک کار می‌کنم», «نقاشم ۲۲ سال رنگ روغن …», «۱۰ سال مشهد و نیشابور …»
    (is(span.at(-1), 'works') || isTrade || /^(?:رو|روی|با|تو|توی|در)$/.test(span[1]!.text) || isWide) &&
    inner.every(
      (piece, at) =>
        is(piece, 'word', 'also', 'skill', 'and') ||
        (isWide && is(piece, 'city')) ||
        is(piece, 'in') ||
        (at === 0 && is(piece, 'with', 'particle')),
    ) &&
    // «۲۰ سال هپکو کار کردم»: in another trade?
    (!isTrade || isWide || inner.length > 2 || inner.every(({ text }) => isWritten(written(text)))) &&
    inner.every(({ isBeing, text }) => !isBeing || /^(?:خونه|خانه|اوستام|استادم)$/.test(text) || isKin(text))
  if (isSpent) return { cost: 0.6, told: { kind: 'experience', long: lengthOf(span[0]!), isLone: true } }
  const said = span.filter(({ kind }) => !/^(?:self|also|with)$/.test(kind))
  const [long, other] = said.filter(({ kind }) => kind === 'long')
  const isAll = said.every((piece) => is(piece, 'long', 'experience', 'have', 'works'))
  const tells = said.some((piece) => is(piece, 'experience', 'works'))
  // «نجار هستم. سی سال.»
  // «گندم می‌کارم ۳۰ ساله»
  const isMade = long?.time?.isNow === true && making.test(previous?.text ?? '')
  const isLone = said.length === 1 && (isApart || isMade)
  return long && !other && isAll && (tells || isLone) && said.length < 5
    ? {
        cost: 0.4,
        told: { kind: 'experience', long: lengthOf(long), isLone: !said.some((piece) => is(piece, 'experience')) },
      }
    : undefined
}

function readStudy(span: readonly Piece[], next: Piece | undefined): { told: Told; cost: number } | undefined {
  // «مهندس عمران از دانشگاه …»
  const graduate = span[1]?.text === 'از' ? span[0]!.text.match(/^(کارشناس ارشد|کارشناس|مهندس) (.+)$/) : null
  if (graduate && is(span[0], 'role') && studyInEnglish(graduate[2]!))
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
  // «لیسانس گرفتم تابستون ۱۴۰۱ کارآموز بودم»: what was in that year?
  if (
    is(span.at(-1), 'year') &&
    is(span.at(-2), 'have', 'studied') &&
    next?.mark === '' &&
    is(next, 'role', 'place', 'in')
  )
    return undefined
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

function readSkills(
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
    if (span[at - 1]?.text === 'در حد' && !is(piece, 'level')) return undefined
    if (piece.kind === 'skill') {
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
        : !(is(piece, 'also', 'am') || (piece.kind === 'self' && at === 0) || piece === last)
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

function readPaper(span: readonly Piece[], isEnd: boolean): { told: Told; cost: number } | undefined {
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

const leaving = /^(?:رسمی|بازنشست|بازخرید|تعدیل|استعفا|ورشکست|متاهل|مجرد|بیکار|راحت|آماده|ن?می ?‌?(?:خوا|تون))/

function readOthers(
  span: readonly Piece[],
  previous: Piece | undefined,
  isEnd: boolean,
): { told: Told; cost: number } | undefined {
  const said = span.filter(({ kind }) => !/^(?:self|am|also)$/.test(kind))
  const [first, second] = said
  if (said.length === 1 && is(first, 'greeting')) return { cost: 0, told: { kind: 'greeting' } }
  // «سال ۹۸ بازنشسته شدم», «۱۴۰۰ استعفا دادم»
  // «بازنشسته آموزش و پرورش هستم»
  if (first?.text === 'بازنشسته' && is(second, 'place') && said.length === 2)
    return { cost: 0.2, told: { kind: 'aside' } }
  const isLeaving = second?.kind === 'verb' && leaving.test(second.text) && said.length === 2
  if (isLeaving && is(first, 'year', 'until')) return { cost: 0.2, told: { kind: 'aside' } }
  if (said.length === 1 && is(first, 'person')) return { cost: 0.1, told: { kind: 'person', name: first!.text } }
  // «ماهک رضوی، شیراز»
  if (
    said.length === 1 &&
    is(first, 'city') &&
    !isAddress(first!.text) &&
    (first!.mark || is(previous, 'person')) &&
    isEnd
  )
    return { cost: 0.1, told: { kind: 'home', city: first!.text } }
  const isHome = is(first, 'home') && is(second, 'city') && said.length === 2
  return isHome && (first!.text !== 'از' || is(previous, 'person', 'am', 'age'))
    ? { cost: 0.1, told: { kind: 'home', city: second!.text } }
    : undefined
}

/** Whether what stands before and behind belongs to others. */
function isFree(pieces: readonly Piece[], from: number, to: number): boolean {
  const [first, last, previous, next] = [pieces[from]!, pieces[to - 1]!, pieces[from - 1], pieces[to]]
  // A verb belongs to what stands before it.
  if (is(first, ...endings)) return false
  const isEnded = is(last, ...endings) || last.isBeing === true
  const isClosed =
    isEnded ||
    last.isEnded ||
    is(
      last,
      ...dated,
      'school',
      'degree',
      'skill',
      'language',
      'level',
      'person',
      'city',
      'same',
      'greeting',
      'unit',
      'experience',
    )
  if (next && !next.mark) {
    // «درجه‌دار ۱۲ سال بازخرید شدم»
    const isLeaving = leaving.test(next.text)
    if ((is(next, ...endings) && !isLeaving) || /^(?:را|رو)$/.test(next.text)) return false
    if (next.text === 'که' && !is(first, 'person') && !is(last, ...dated)) return false
    if (next.text === 'تا' && !isEnded && !is(first, 'person', 'self')) return false
    if (is(next, 'word') && !isClosed) return false
    const isTitle = is(first, 'role') && first === last && first.mark !== ''
    // «قصابی گوشت تازه تو بازار تجریش بودم»
    if (is(last, 'place') && is(next, 'in') && is(pieces[to + 1], 'place')) return false
    if (
      is(next, 'in', 'with') &&
      !isEnded &&
      !isTitle &&
      !is(last, 'person', 'greeting', 'school', 'degree', 'place', ...dated)
    )
      return false
  }
  if (!previous || first.mark || is(first, 'now', 'next', 'before', 'self', 'greeting')) return true
  // «می‌خواهم در شرکتی …»
  if (!is(first, 'person') && previous.kind === 'verb' && /خوا|تون|توان/.test(previous.text)) return false
  // «دنبال شیفت در بیمارستان …», «احیا و تریاژ بلدم»
  let at = from - 1
  while (is(pieces[at], 'also', 'and', 'unit') && !pieces[at]!.mark) at -= 1
  const before = pieces[at]
  const isApart = !before || before.isBeing || pieces.slice(at + 1, from).some(({ mark }) => mark)
  if (isApart) return true
  // «من گوهر پرستارم»
  if (is(before, 'word') && is(pieces[at - 1], 'self') && at === from - 1) return true
  const isTied = is(before, 'word', 'particle', 'in', 'with', 'as', 'home', 'paper')
  return !isTied || (at === from - 1 && is(first, 'home', ...dated))
}

const longest = 14

/** All that may be meant from one piece on. */
export function clausesAt(pieces: readonly Piece[], from: number): Clause[] {
  const clauses: Clause[] = []
  for (let to = from + 1; to <= Math.min(pieces.length, from + longest); to += 1) {
    if (to > from + 1 && pieces[to - 1]!.mark === '.') break
    if (!isFree(pieces, from, to)) continue
    const span = pieces.slice(from, to)
    const isEnd = pieces[to]?.mark !== ''
    const isApart = isEnd && span[0]!.mark !== ''
    // What goes on behind a comma ends at one.
    if (!isEnd && span.slice(1).some(({ mark }) => mark !== '')) continue
    for (const read of [
      readJob(span, pieces[to]),
      readTitle(span, pieces[from - 1], pieces.slice(to, to + 4)),
      readExperience(span, isApart, pieces[from - 1]),
      readStudy(span, pieces[to]),
      readSkills(span, isApart, pieces[to]),
      readPaper(span, isEnd),
      readOthers(span, pieces[from - 1], isEnd),
    ])
      if (read) clauses.push({ from, to, ...read })
  }
  return clauses
}
