import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { piecesOf } from '../story/pieces.ts'
import { findSkills, wordPattern } from './vocabulary.ts'
import { eitherInstead, inDigits, instead } from './wish-figures.ts'
import { byPart, type Change, isWork, speaksOf, without } from './wish-removals.ts'

export type Section = 'summary' | 'experience' | 'projects' | 'skills'

const places = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم']
const counts: Record<string, number> = { یک: 1, دو: 2, سه: 3, چهار: 4, پنج: 5 }
const place = `(${places.join('|')}|آخر)(?:ی|ین|ش|یش)?`
const one = '(?:جمله|سطر|خط|مورد|بند|قسمت|بخش|نکته)(?:ی|ٔ)?'
const single = new RegExp(`^(?:${one} )?${place}(?: ${one})?(?: و (?:${one} )?${place})?$`)
const numbered = new RegExp(`^${one} (?:شماره )?([1-9۱-۹])$`)
const cardinals = new RegExp(
  `^${one} (${['یک', 'دو', 'سه', 'چهار', 'پنج'].join('|')}|[1-9۱-۹]) و (?:${one} )?(${['یک', 'دو', 'سه', 'چهار', 'پنج'].join('|')}|[1-9۱-۹])$`,
)
const several = new RegExp(`^(${Object.keys(counts).join('|')}|[1-5۱-۵]) ?(?:تا|تای)? ?(?:${one})? (اول|آخر)(?:ی|ش)?$`)

/** Which of so many parts are meant: «جمله وسط», «جمله دوم», «مورد اول و آخر», «دو خط آخر». */
function placesIn(target: string, length: number): number[] | undefined {
  if (new RegExp(`^(?:${one} )?یکی مانده به آخر$`).test(target)) return [length - 2]
  const both = cardinals.exec(target)?.slice(1)
  if (both) return both.map((word) => (counts[word] ?? Number(latinDigits(word))) - 1)
  const [, number] = numbered.exec(target) ?? []
  if (number) return [Number(latinDigits(number)) - 1]
  const [, said = '', end] = several.exec(target) ?? []
  const count = counts[said] ?? Number(latinDigits(said))
  if (end) return Array.from({ length: count }, (_, at) => (end === 'آخر' ? length - count + at : at))
  if (new RegExp(`^${one} وسطی?$`).test(target)) return [(length - 1) / 2]
  const named = single.exec(target)?.slice(1).filter(Boolean)
  return named?.map((word) => (word === 'آخر' ? length - 1 : places.indexOf(word)))
}

/** «این قسمت که درباره فروش است» means «فروش». */
const about =
  /^(?:(?:این|آن) )?(?:که )?(?:(?:قسمت|بخش|جمله|موضوع|مورد|اونجا|آنجا|آن|چیزی|آنچه|کلمه|واژه|عبارت|اسم|نام)(?:ی|ه|‌ای)? (?:که )?)?(?:(?:مربوط به|درباره‌?ی?|دربارهٔ|راجع به|در مورد|گفته|نوشته|می‌گوید) )?/
/** «قسمت گمرک», «چیزی که درباره گمرک است» */
const isAbout = (target: string) =>
  /^(?:(?:این|آن) )?(?:قسمت|بخش|جمله|موضوع|مورد|آنجا|چیزی|آنچه)|^درباره|^راجع|^در مورد/.test(target)
const topicOf = (target: string) =>
  target
    .replace(about, '')
    .replace(/^[«"“]|[»"”]$/g, '')
    .trim()

/** Parts that are meant, by their places or by what they speak of; nothing where there are none. */
function meant(target: string, parts: readonly string[]): string[] {
  const at = placesIn(target, parts.length)
  return parts.filter((part, place) => (at ? at.includes(place) : speaksOf(topicOf(target))(part)))
}

/** «همچنین …» has no sense where nothing stands before it. */
const goesOn = /^(?:همچنین|و|این|آن|سپس|بعد|همین|در آنجا|also|then) /i

const kinds =
  'شرکت|آموزشگاه|بیمارستان|کارخانه|فروشگاه|رستوران|هتل|مدرسه|دبیرستان|دانشگاه|کلینیک|مؤسسه|موسسه|باشگاه|بانک|زبان|دستگاه|سامانه|پروژه|کافه|آژانس|دفتر|سالن|نرم‌افزار'
/** «سفیر» in «آموزشگاه سفیر»; «آلمانیم» in «زبان آلمانی» */
function withKind(topic: string, lines: readonly string[]): string {
  const isThere = (text: string) => lines.some((line) => wordPattern(text).test(line))
  const bare = isThere(topic) ? topic : topic.replace(/(?<=.{3})م$/, '')
  const kind = kinds.split('|').find((word) => !topic.includes(' ') && isThere(`${word} ${bare}`))
  return kind ? `${kind} ${bare}` : isThere(bare) ? bare : topic
}

const remove = (target: string): Change => {
  if (/^(?:این|کل|همه|تمام)(?:‌ی|ٔ)?(?: (?:کل|بخش|قسمت|متن|توضیح\S*|جمله‌?ها))*$/.test(target)) return () => []
  if (/^(?:موارد |جمله‌?های )?تکراری/.test(target)) return byPart((parts) => [...new Set(parts)])
  return (lines) => {
    const byPlace = byPart((parts) => {
      const gone = placesIn(target, parts.length)
      return gone?.every((at) => parts[at] !== undefined) ? parts.filter((_, at) => !gone.includes(at)) : parts
    })
    if (placesIn(target, 9)) return byPlace(lines)
    // «علاقه‌مند به ... را حذف کن»
    const begin = /^(.+?) ?(?:\.{2,}|…)$/.exec(target)?.[1]
    if (begin) return byPart((parts) => parts.filter((part) => part.search(wordPattern(begin)) !== 0))(lines)
    const topic = withKind(topicOf(target), lines)
    const left = without(topic, isAbout(target))(lines)
    // «VoIP و لینوکس»: where they don't stand side by side, each goes by itself.
    if (left.join() !== lines.join() || !topic.includes(' و ')) return left
    const steps = topic.split(' و ').map((word) => without(word.trim()))
    const each = steps.reduce((all, step) => step(all), lines)
    return steps.every((step) => step(lines).join() !== lines.join()) ? each : lines
  }
}

const keep = (target: string) => byPart((parts) => meant(target, parts))
const keepFrom = (target: string) => byPart((parts) => [...new Set([...meant(target, parts), ...parts])])
const first = (target: string): Change =>
  byPart((parts) => {
    if (meant(target, parts).some((part) => goesOn.test(part))) return parts
    const [top = '', ...others] = keepFrom(target)(parts)
    // «سرپرستی نیرو و کاهش ضایعات»: the half that is meant comes first.
    const [half = '', other = '', ...more] = top.replace(/\.$/, '').split(' و ')
    const isSecond = other && more.length === 0 && speaksOf(topicOf(target))(other) && !speaksOf(topicOf(target))(half)
    return isSecond && isWork(half.split(' ')[0]) && isWork(other.split(' ')[0])
      ? [`${other} و ${half}${top.endsWith('.') ? '.' : ''}`, ...others]
      : [top, ...others]
  })
const last = (target: string): Change =>
  byPart((parts) => {
    const moved = meant(target, parts)
    const others = parts.filter((part) => !moved.includes(part))
    return goesOn.test(others[0] ?? '') ? parts : [...others, ...moved]
  })
/** «تحلیل فروش را دوم بنویس», «سم‌پاشی را بعد از آبیاری بگذار» */
const moveTo = (target: string, placeOf: (others: string[]) => number): Change =>
  byPart((parts) => {
    const moved = meant(target, parts)
    const others = parts.filter((part) => !moved.includes(part))
    const at = placeOf(others)
    return moved.length !== 1 || at < 0 || at > others.length ? parts : others.toSpliced(at, 0, ...moved)
  })
const placeBeside = (target: string, behind: number) => (parts: string[]) => {
  const [beside, ...more] = meant(target, parts)
  return beside && more.length === 0 ? parts.indexOf(beside) + behind : -1
}
const swap = (target: string): Change =>
  byPart((parts) => {
    // «جای جمله‌ها», but «تلفن را عوض کن» says nothing of places.
    const areBoth = parts.length === 2 && /ترتیب|ها(?:ش|یش)?$|^(?:جای )?(?:این )?دو/.test(target)
    const [a, b] = placesIn(target.replace(/^جای /, ''), parts.length) ?? (areBoth ? [0, 1] : [])
    return parts[a!] && parts[b!] ? parts.with(a!, parts[b!]!).with(b!, parts[a!]!) : parts
  })

/** «خط اول را بنویس نظافت ۱۵ اتاق» */
const lineInstead = (target = '', line = ''): Change | undefined =>
  /^(?:خط|سطر|جمله|مورد|بند)/.test(target) &&
  placesIn(target, 9)?.length === 1 &&
  line.split(' ').length > 1 &&
  !/^(?:اول|آخر|رسمی|کوتاه|ساده)/.test(line)
    ? byPart((parts) =>
        parts[placesIn(target, parts.length)![0]!] ? parts.with(placesIn(target, parts.length)![0]!, line) : parts,
      )
    : undefined

/** «خمیرگیری را از تنظیم حرارت جدا کن», «خط دوم را دو تا کن» */
const part = (target = ''): Change =>
  byPart((parts) => {
    const each = target.split(/ (?:از|و) /)
    const found = placesIn(target, parts.length)
      ? meant(target, parts)
      : parts.filter((one) => each.every((topic) => speaksOf(topic)(one)))
    const both = found[0]?.split(' و ') ?? []
    return found.length === 1 && both.length === 2 && both.every((half) => isWork(half.split(' ')[0]))
      ? parts.flatMap((one) => (one === found[0] ? both : [one]))
      : parts
  })

/** «همه را در یک پاراگراف بنویس», «دو خطش کن», «جمله‌ها را به هم وصل کن» */
const joinInto = (count: number): Change =>
  byPart((parts) => {
    const bare = parts.map((part) => part.replace(/[.؛،]$/, ''))
    const size = Math.ceil(bare.length / count)
    if (size < 2 || bare.some((part) => goesOn.test(part))) return parts
    const groups = Array.from({ length: count }, (_, at) => bare.slice(at * size, (at + 1) * size))
    return groups.map((group) => [group.slice(0, -1).join('، '), ...group.slice(-1)].filter(Boolean).join(' و '))
  })
/** «من لوله‌کش هستم و پانزده سال کار کرده‌ام.» */
const joinPairs: Change = (lines) =>
  lines.length > 1
    ? joinInto(1)(lines)
    : byPart((parts) =>
        parts.every((part) => /(?:م|است|بود)\.?$/.test(part) && !goesOn.test(part))
          ? parts.flatMap((part, at) =>
              at % 2 === 0 ? [[part.replace(/\.$/, ''), parts[at + 1]].filter(Boolean).join(' و ')] : [],
            )
          : parts,
      )(lines)

/** «خط اول و دوم را یکی کن» */
const merge = (target: string): Change =>
  byPart((parts) => {
    const each = target.split(' و ').map((topic) => meant(topic, parts))
    const joined = placesIn(target, parts.length)
      ? meant(target, parts)
      : each.every(({ length }) => length === 1)
        ? each.flat()
        : []
    const [first = '', ...others] = joined
    if (others.length !== 1 || others[0] === first) return parts
    const both = `${first.replace(/[.؛،]$/, '')} و ${others[0]}`
    return parts.flatMap((part) => (part === first ? [both] : others.includes(part) ? [] : [part]))
  })

const gone =
  '(?:حذف(?:ش)?(?: کن(?:ید)?| شود)?|بردار(?:ید|ش)?|پاک (?:کن(?:ید)?|شود)|ننویس(?:ید)?|نیار(?:ید)?|نیاور(?:ید)?|نباشد|نیاید|نگذار|نگو|ذکر نکن|نمی‌?خوا(?:ه)?م(?: باشد)?|لازم نیست|لازم ندارم|اضافه است|اضافیه|خط بزن)'
const go = '(?:باید )?(?:بگو|بیار|ببر|بگذار|بیاید|برود|باشد|بشود|بنویس)'
const top =
  '(?:(?:خط|سطر|جمله|جای) )?(?:اولین (?:خط|جمله|مورد)|اول از همه|اول|اولش|بالا|بالاتر|جلو|جلوتر|سر)(?:ی)?(?: (?:لیست|فهرست|متن|بخش|همه|بقیه))?'
const end = '(?:(?:خط|سطر|جمله|جای) )?(?:آخر|آخرش|ته|تهش|پایین)(?:ی)?(?: (?:لیست|فهرست|متن|بخش))?'

/** «کتاب کودک را کتاب کودک و نوجوان کن»: what says the old words once more is meant to stand in their place. */
const longerInstead = (old = '', other = '') => (other.startsWith(`${old} `) ? instead(old, other) : undefined)

/** «در شرکت پارس خودرو مشغول به کارم» with «یک شرکت» */
const withoutEmployer: Change = (lines) => {
  const places = lines.flatMap((line, at) =>
    piecesOf(line).flatMap((piece, place, all) =>
      piece.kind === 'place' && piece.told.includes(' ') && all[place - 1]?.text === 'در' ? [{ ...piece, at }] : [],
    ),
  )
  const [place, ...others] = places
  if (!place || others.length > 0) return lines
  const line = lines[place.at]!
  return lines.with(place.at, `${line.slice(0, place.from)}یک ${place.told.split(' ')[0]}${line.slice(place.to)}`)
}

/** «فتوشاپ و ایلوستریتور» */
const inLatin = (target = ''): Change | undefined => {
  const names = target.split(' و ').map((name) => [name.trim(), findSkills(name)[0]?.entry[1]] as const)
  return names.every(([, english]) => /^[A-Za-z]/.test(english ?? ''))
    ? (lines) =>
        lines.map((line) => names.reduce((text, [name, english]) => text.replace(wordPattern(name), english!), line))
    : undefined
}

/** The first that fits counts: «به جز فروش همه را حذف کن» keeps what «همه را حذف کن» would take away. */
const edits: [pattern: string, edit: (...found: string[]) => Change | undefined][] = [
  [
    `(?:(?:همین|این|همه|خلاصه|خلاص)\\S* (?:کن )?)?(?:را )?(?:در |تو )?یک (?:پاراگراف|بند|خط|جمله)(?: (?:بنویس|کن|باشد|شود))?(?:،? نه .+)?`,
    () => joinInto(1),
  ],
  [
    `(?:زیاد\\S*،? |همه |این\\S* )?(?:را )?(دو|سه|[23۲۳]) (?:خط|جمله)\\S*(?: (?:ای|اش))? (?:کن|شود|باشد)`,
    (count = '') => joinInto(counts[count] ?? Number(latinDigits(count))),
  ],
  [`(?:.*جمله\\S* .*)?(?:به هم|بهم|ب هم) (?:وصل|متصل|پیوسته)(?:شون|شان|ش)? (?:کن|شود|باشد)`, () => joinPairs],
  [`(?:اسم|نام) (?:شرکت|محل کار|کارفرما|کارخانه|بیمارستان)\\S*(?: \\S+م)? (?:را )?${gone}`, () => withoutEmployer],
  [`(.+?)(?: را)? ${go} (?:بعد از|زیر) (.+)`, (what = '', other = '') => moveTo(what, placeBeside(other, 1))],
  [
    `(.+?)(?: را)? ${go} (?:قبل از|بالای (?!همه|بقیه|لیست|متن)) ?(.+)`,
    (what = '', other = '') => moveTo(what, placeBeside(other, 0)),
  ],
  [`(?:همه|بقیه)(?: را)? ${gone}،? (?:و )?(?:به ?جز|غیر از|جز) (.+)`, keep],
  [`(?:به ?جز|غیر از|جز) (.+?) (?:همه|بقیه)(?: را)? ${gone}`, keep],
  [`فقط (.+?)(?: را)? (?:بماند|نگه دار|باشد)(?:،? (?:و )?(?:بقیه|باقی)(?: را)? ${gone})?`, keep],
  [`(.+?)(?: را)? (?:بماند|نگه دار)،? (?:و )?(?:بقیه|باقی)(?: را)? ${gone}`, keep],
  [`(?!(?!جای ).* را (?:به|با) )(.+?) (?:را )?(?:جا ?‌?به ?‌?جا|جابجا|عوض) (?:کن|شود)`, swap],
  [`(.+?)(?: را)? (?:(?:با هم )?(?:یکی|ادغام|ترکیب)|(?:در |تو )?یک (?:خط|جمله)) (?:کن|شود)`, merge],
  [`(.+?)(?: را)? (?:دو ?تا|دو خط|جدا|نصف) کن`, part],
  [`(.+?) را جدا کن از (.+)`, (one = '', other = '') => part(`${one} از ${other}`)],
  [`(?:به جای )?(.+?)(?: را بنویس| بنویس|:| را بکن) (.+)`, lineInstead],
  [`(?:یکی|ادغام|ترکیب) کن (.+?)(?: را)?`, merge],
  [`(?:(?:ترتیب|بند|جمله|مورد|خط)\\S* )*(?:را )?برعکس (?:کن|شود|بچین)`, () => byPart((parts) => parts.toReversed())],
  [`(?!.* کن )(.+?)(?: را)? (?:(?:به|با) (?:عدد|رقم)|عددی|رقمی)(?: (?:بنویس|کن|باشد|شود|تبدیل کن))?`, inDigits],
  [`(.+?) را (دوم|سوم|چهارم)(?:ی)? ${go}`, (what = '', at = '') => moveTo(what, () => places.indexOf(at))],
  [
    `(.+?)(?: را)? ${go} (?:خط |جمله |در )?(دوم|سوم|چهارم)(?:ی)?`,
    (what = '', at = '') => moveTo(what, () => places.indexOf(at)),
  ],
  [
    `(.+?)(?: را (?:بعد|پس)(?: از)?| (?:بعد|پس) از) (.+?) ${go}`,
    (what = '', other = '') => moveTo(what, placeBeside(other, 1)),
  ],
  [
    `(.+?)(?: را (?:قبل|پیش)(?: از)?| (?:قبل|پیش) از) (.+?) ${go}`,
    (what = '', other = '') => moveTo(what, placeBeside(other, 0)),
  ],
  [
    `(?:عدد|رقم|اعداد)\\S*(?: را)? (?:انگلیسی|لاتین) (?:کن|شود|باشد|بنویس)(?: [0-9]+)?`,
    () => (lines) => lines.map(latinDigits),
  ],
  [`(?:عدد|رقم|اعداد)\\S*(?: را)? فارسی (?:کن|شود|باشد)`, () => (lines) => lines.map(persianDigits)],
  [`(.+?)(?: را)? ${go} (?:در |به )?${top}`, first],
  [`(.+?)(?: را)? ${top} ${go}`, first],
  [`اول(?: از همه)? (.+?)(?: را)? ${go}`, first],
  [`(?:از|با) (.+?) شروع (?:کن|شود)`, first],
  [`(?:روی |به |بر )?(.+?)(?: را)? (?:بیشتر )?(?:تأکید|تمرکز|پررنگ|برجسته)(?:‌?تر)? (?:کن|شود)`, first],
  [`(.+?)(?: را)? ${go} (?:در |به )?${end}`, last],
  [`(.+?)(?: را)? ${end} ${go}`, last],
  [`(?:به ?)?جای (.+?)،? (?:بنویس|بگذار|بگو|باشد|بزن) (.+)`, instead],
  // «مسکونی و اداری»
  [`(\\S+) و (\\S+)`, (old = '', other = '') => instead(old, `${old} و ${other}`)],
  [`نگو (.+?)،? (?:بگو|بنویس) (.+)`, instead],
  [`(.+?)(?: را)? (?:به )?(?:انگلیسی|لاتین) (?:بنویس|کن|باشد|شود)`, inLatin],
  [`(?:به )?جای (.+) (?:بنویس|بگذار|بگو|باشد|بیاید)`, (both = '') => insteadOfFirst(both)],
  [`(.+?)(?: را)? ${gone} (?:و )?به ?جا(?:ش|یش|ی آن) (.+?) (?:بنویس|بگذار|باشد|بیاید)`, instead],
  [`(.+?) را (?:عوض کن|تغییر بده|بردار|حذف کن)،? (?:و )?(?:بگذار|بنویس|بکن) (.+)`, instead],
  [`(.+?) را (?:به|با) (.+?) (?:تغییر (?:بده|دهید)|(?:تبدیل|عوض|جایگزین|اصلاح|درست) کن)`, instead],
  [`(.+?) را (?:(?:درست|اصلاح) کن(?: به)?|(?:عوض|تبدیل|جایگزین) کن،? (?:به|با)) (.+)`, instead],
  [`(?!.*اضافه)(.+?) (?:را (?:بکن|کن|بنویس)|شود) (.+)`, instead],
  [`(.+?) را (.+?) (?:کن|بکن|بنویس)`, longerInstead],
  [
    `(.+?) (?:اشتباه|غلط)(?:ه| است| بود)?،? (?:باید )?(.+?)(?: ?(?:درست(?:ه| است)|باشد|بود(?:ه)?|است|هست|ست|(?<=\\p{L})ه))?`,
    instead,
  ],
  [
    `(?:بنویس )?(?:(?:خط|جمله|مورد) \\S+ )?(.+?) (?:نه|نیست|نبود)،? (?:بلکه )?(.+?)(?: (?:درست(?:ه| است)|است))?`,
    eitherInstead,
  ],
  [`(?!به )(.+?) به ?جای (.+)`, (other = '', old = '') => instead(old, other)],
  [
    `(?:در مورد|درباره‌?ی?|دربارهٔ|راجع به|از(?!.* را )) (.+?) (?:چیزی|حرفی|حرف|صحبتی|صحبت)? ?(?:نگو|ننویس|نزن|نباشد|نکن)`,
    remove,
  ],
  [`(.+?)(?: را| از متن)* ${gone}`, remove],
  [`(?:این را )?(?:${gone}|بدون|لازم نیست بگ\\S+|نباید بگ\\S+):? (?:که )?(.+?)(?: را)?(?: باشد)?`, remove],
  [`(?:remove|delete|without) (?:the (?:word )?)?(.+)`, remove],
]
const patterns = edits.map(([pattern, edit]) => [new RegExp(`^${pattern}$`, 'iu'), edit] as const)

const english: [RegExp, string][] = [
  [/\bthe first (?:sentence|line|item|bullet|point)/i, 'جمله اول'],
  [/\bthe last (?:sentence|line|item|bullet|point)/i, 'جمله آخر'],
]

/** «جملهٔ آخر را حذف کن», «فروش را بیار اول»: a change of which words stand where. */
export function readEdit(wish: string): Change | undefined {
  const said = english.reduce((text, [pattern, words]) => text.replace(pattern, words), wish)
  for (const [pattern, edit] of patterns) {
    const found = pattern.exec(said)
    const change = found && edit(...found.slice(1).map((word = '') => word.trim()))
    if (change) return whole(change)
  }
  return undefined
}

/** «بازی‌درمانی را .», «و آشپزی» */
const torn =
  /(?:^|[\s،])(?:را|رو|به|از|با|در|و|که|برای|تا|یا|ولی|هم|حدود|دارای|مسلط|مبتلا|به (?:میزان|تعداد|مدت|مبلغ))[\s‌]*(?:[.،؛!؟]|$)|\s[.،؛!؟]|[.،؛] *[،؛]|(?:^|[.!؟] )(?:و|را|رو|ولی|یا|که|هم) /

/** Nothing is changed where a sentence would lose its sense. */
const whole =
  (change: Change): Change =>
  (lines, isLast) => {
    const others = change(lines, isLast).map((line) =>
      // «رشد فروش به میزان … در سال ۱۴۰۲»
      line.replace(/ به (?:میزان|تعداد|مدت|مبلغ)(?=[.،]|$| (?:در|از|به|با|و) )/g, (said, at: number) =>
        lines.some((other) => other.includes(line.slice(at, at + said.length + 4))) ? said : '',
      ),
    )
    return others.some((line) => torn.test(line) && !lines.some((other) => torn.test(other))) ? lines : others
  }

/** «جای اکسل گوگل شیت بنویس»: what stands in the text is the old one. */
const insteadOfFirst =
  (both: string): Change =>
  (lines) => {
    const words = both.split(' ')
    for (let length = words.length - 1; length > 0; length -= 1) {
      const old = words.slice(0, length).join(' ')
      if (lines.some((line) => wordPattern(old, 'iu').test(line)))
        return instead(old, words.slice(length).join(' '))(lines)
    }
    return lines
  }
