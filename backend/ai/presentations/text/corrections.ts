import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { about, type LineEdit, placesOf, written } from './line-changes.ts'
import { isAmount } from './line-replacements.ts'
import { endsInVerb } from './sentences.ts'

// «باغ پرندگان نه باغ وحش», «آدرس رو درست کن خیابان حافظ»: what is right, said beside what is wrong or what its line is
// about. It takes the place of just that, or of nothing.

const ordinal = /^(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم)$/
const person = /^(?:آقای?|خانم|دکتر|مهندس|استاد)$/
const areOfOneKind = (one = '', other = '') =>
  one !== '' &&
  (one === other ||
    (isAmount(one) && isAmount(other)) ||
    [person, ordinal].some((kind) => kind.test(one) && kind.test(other)))
const asIn = (line: string, said: string) => (/[۰-۹]/.test(line) || !/\d/.test(line) ? persianDigits(said) : said)
const copula = / (?:ا?ست|هست|بود|بوده|شد|شده|او?مده|آمده|هستن|هستند|می[ ‌]?شه|می[ ‌]?(?:اد|آد|آید)|باش[هد])$/

/** What of all that is told stands where the old words did: «چهار شب» of «چهار شب می‌مونیم», for «سه شب». */
function partLike(old: string, told: string): string | undefined {
  const [words, all] = [old.split(' '), told.split(' ')]
  if (all.length < words.length) return told
  const parts = all
    .slice(words.length - 1)
    .map((_, from) => all.slice(from, from + words.length))
    .map((part) => ({ part, alike: part.filter((word, at) => areOfOneKind(word, words[at])).length }))
    .sort((one, other) => other.alike - one.alike)
  const [best, next] = parts
  if (best && best.alike > 0 && best.alike > (next?.alike ?? 0)) return best.part.join(' ')
  const said = told.replace(copula, '')
  return said.split(' ').length <= words.length + 1 && !endsInVerb(said) ? said : undefined
}

/** The only place of all lines that says it says the other instead. */
const inPlaceOf =
  (all: string, told: string): LineEdit =>
  (lines) => {
    // «ساعت ۱۵ نه ۱۶» is about the hour alone.
    const old = isAmount(told.split(' ')[0]!) && told.length < all.length ? (partLike(told, all) ?? all) : all
    // «نقاش نه نقاش قلمدان»
    const said = told.startsWith(`${old} `) && !endsInVerb(told) ? told : partLike(old, told)
    const found = lines.flatMap((line, at) =>
      [...latinDigits(line).matchAll(placesOf(old))].map(({ index }) => [at, index]),
    )
    const [at, index] = found[0] ?? []
    if (at === undefined || index === undefined || !said || said === old) {
      // «شش تا» of what the line counts without «تا»
      return / تا$/.test(old) ? inPlaceOf(old.slice(0, -3), told)(lines) : undefined
    }
    const line = lines[at]!
    const made = line.slice(0, index) + asIn(line, said) + line.slice(index + old.length)
    // «بعد از یک ماه آزمایشیه نه از روز اول» says more than that.
    const left = told
      .replace(copula, '')
      .split(' ')
      .filter((word) => !latinDigits(`${made} ${line}`).includes(word))
    return found.length === 1 && (left.length === 0 || endsInVerb(told)) ? lines.with(at, made) : undefined
  }

const firstOf =
  (...edits: LineEdit[]): LineEdit =>
  (lines) =>
    edits.map((edit) => edit(lines)).find(Boolean)

/** «آبیاری شب نه، صبح زود», where the line says «آبیاری باغچه در شب» */
const lastWordOf =
  (all: string, told: string): LineEdit =>
  (lines) => {
    const at = all.includes(' ') ? about(all, lines) : -1
    const [made] = (at >= 0 && inPlaceOf(all.split(' ').at(-1)!, told)([lines[at]!])) || []
    return made ? lines.with(at, made) : undefined
  }

/** «متولد بروجرد» and «متولد خرم‌آباد» differ in their towns. */
function withoutCommon(old: string, told: string): [string, string] {
  const [words, others] = [old.split(' '), told.replace(copula, '').split(' ')]
  const from = words.findIndex((word, at) => word !== others[at])
  return from < 1 || from >= others.length ? [old, told] : [words.slice(from).join(' '), others.slice(from).join(' ')]
}

/** What the line says behind these words: «آدرس خیابان سعدی». */
const saidOf =
  (label: string, told: string): LineEdit =>
  (lines) => {
    const name = label.replace(/^(?:شماره|تلفن|اسم|نام)(?:ٔ|[ ‌]?ی)? (?=\S)/, '')
    const at = about(name, lines)
    const line = lines[at] ?? ''
    const said = told.replace(copula, '')
    // «داور: آقای نظری»
    const [head = ''] = /^[:：]? /.exec(latinDigits(line).startsWith(name) ? line.slice(name.length) : '') ?? []
    const old = head ? line.slice(name.length + head.length) : ''
    const [words, others] = [latinDigits(old).split(' '), told.split(' ')]
    // «قند رو درست کن ۱۱۸» is about the number alone.
    if (isAmount(told) && !/^[\d۰-۹]+$/.test(old)) return undefined
    const isOne = areOfOneKind(words[0], others[0]) || areOfOneKind(words.at(-1), others.at(-1))
    return old && isOne
      ? lines.with(at, `${line.slice(0, name.length)}${head}${written(others.at(-1) === words.at(-1) ? told : said)}`)
      : undefined
  }

/** «مبلغ رو از ۱۰۰ به ۱۵۰ میلیون تغییر بده», where the line says «۱۰۰ میلیون تومان» */
const fromTo =
  (label: string, old: string, said: string): LineEdit =>
  (lines) => {
    const at = label ? about(label, lines) : lines.findIndex((line) => placesOf(old).test(latinDigits(line)))
    const rest = latinDigits(lines[at] ?? '').split(placesOf(old))
    const [, behind = ''] = rest
    const unit = said.split(' ').slice(1).join(' ')
    const told = unit && behind.trim().startsWith(unit) ? said.slice(0, -unit.length - 1) : said
    return rest.length === 2 ? lines.with(at, lines[at]!.replace(placesOf(old), asIn(lines[at]!, told))) : undefined
  }

/** «به جای کاپشن بچگانه پالتو زنانه»: the longest beginning that a line says. */
const withoutVerb =
  (all: string): LineEdit =>
  (lines) => {
    const words = all.split(' ')
    const ends = words
      .map((_, at) => at)
      .slice(1)
      .reverse()
    const says = (text: string) => lines.some((line) => placesOf(text).test(latinDigits(line)))
    const end = ends.find((at) => says(words.slice(0, at).join(' ')))
    return end ? inPlaceOf(words.slice(0, end).join(' '), words.slice(end).join(' '))(lines) : undefined
  }

/** «پارک ملته» is «پارک ملت»; «قمه» is a word, too. */
function withoutSpokenCopula(told: string): string | undefined {
  const [, before = '', last = '', end = ''] = /^(.* )?(\S{2,}?)(ئه|ه)$/.exec(told) ?? []
  if (!end) return told
  return end === 'ه' && isEntry(`${last}ه`) ? (isEntry(last) ? undefined : told) : before + last
}

/** «شعبه مشهد نیست شعبه شیراز», «اسمش پشمک نیست پشمالوئه»: what the line is about stays. */
const notBut =
  (old = '', said = ''): LineEdit =>
  (lines) => {
    const told = withoutSpokenCopula(said)
    if (!told) return undefined
    const [other, own] = withoutCommon(old, told)
    const line = lines.find((one) => latinDigits(one).startsWith(old))
    if (other !== old || !line) return inPlaceOf(other, own)(lines)
    if (/\d/.test(told)) return undefined
    const [, rest = old] = line.length > old.length ? old.split(/ (.*)/) : []
    return inPlaceOf(rest, own)(lines)
  }

const ordering =
  /(?<!\p{L})(?:نیست|ندار(?:یم|[هد])|بی(?:اد|ار)|بره|ببر|بذار|بگو|لغو|بنویس|(?:حذف|پاک|بردار|نمی[ ‌]?خوا)\p{L}*|لازم|باید|اضافه|یعنی|نه|بشه|چی|کن)(?!\p{L})/u
const saysNew = /(?<!\p{L})(?:شده?|بوده?|هست|ا?ست|شروع|تمام|تموم|کافی|هم|تعطیل\S*|می[ ‌]?ا?فت\S*)(?!\p{L})/u
/** «درگذشت پاییز ۱۴۰۰», where a line says «درگذشت زمستان ۱۴۰۰»: the same but for a word or two. */
const saidAnew =
  (all: string): LineEdit =>
  (lines) => {
    const told = all.replace(/^بنویس(?:ید)? | (?:(?:رو |را )?بنویس(?:ید)?|باش[هد]?|بش(?:ه|ود)|هستند?)$/g, '')
    const words = told.split(' ')
    const found = lines.flatMap((line, at) => {
      const old = latinDigits(line).split(' ')
      const left = old.filter((word) => !words.includes(word))
      const more = words.filter((word) => !old.includes(word))
      const isBeside = old[0] === words[0] && more.length > 0 && more.length < (left.length > 0 ? 3 : 5)
      // «سر سفره و مهمانی ممنوع» for «سر سفره ممنوع»
      if (left.length === 0) return isBeside && old.length > 1 ? [at] : []
      const isOther = ordinal.test(left[0]!) || /^(?:\d+|\p{L}|باشد|است|شود|هستند)$/u.test(left[0]!)
      return isBeside && old.length > 2 && left.length === 1 && !isOther ? [at] : []
    })
    // «تولد ۲۵ و معرفی ۱۵» is about two lines.
    const isOne = found.length === 1 && !/\d.* و .*\d/.test(told)
    return isOne && !ordering.test(told) && !saysNew.test(told)
      ? lines.with(found[0]!, asIn(lines[found[0]!]!, written(told)))
      : undefined
  }

/** «روزی یک ساعت و نیم» of what lasts «دو ساعت» */
const andAHalf =
  (label = '', said = '', unit = '', part = ''): LineEdit =>
  (lines) => {
    const old = new RegExp(`(?<!\\S)(\\S+) ${unit}(?!\\p{L})`, 'u')
    const found = lines.flatMap((line, at) => (isAmount(old.exec(latinDigits(line))?.[1] ?? '') ? [at] : []))
    const at = found[0] ?? -1
    const isIt = found.length === 1 && isAmount(said) && label.split(' ').every((word) => lines[at]!.includes(word))
    return isIt ? lines.with(at, lines[at]!.replace(old, asIn(lines[at]!, `${said} ${unit} و ${part}`))) : undefined
  }

const corrections: [RegExp, (...found: string[]) => LineEdit][] = [
  [
    /^(?:بنویس )?(.+?)،? نه،? (?:اینکه )?(.+)$/,
    (told = '', old = '') => firstOf(inPlaceOf(old, told), inPlaceOf(told, old), lastWordOf(told, old)),
  ],
  [
    /^(.+?) دیگ[هر] (.+?) نیست،? (?:شده )?(.+)$/,
    (name = '', old = '', told = '') =>
      (lines) => {
        const at = about(name, lines)
        const made = at < 0 ? undefined : inPlaceOf(old, told)([lines[at]!])
        return made && lines.with(at, made[0]!)
      },
  ],
  [/^(.+?) (?:نیست|نبود)،? (.+)$/, notBut],
  [/^(.+?)(?: را| رو)? (?:درست|عوض|اصلاح) (?:کن(?:ید)?|شد|شده|بشه)،? (?:(?:بذار|بنویس|بکن|به)(?:ید)? )?(.+)$/, saidOf],
  [/^برای (.+?) بنویس(?:ید)? (.+)$/, saidOf],
  [
    /^(?:(.+?) (?:را|رو) )?از (.+?) به (.+?) (?:تغییر (?:بد(?:ه|ید|ین)|ده(?:ید)?|کرده?)|منتقل شده?|(?:عوض|تبدیل|اصلاح) کن(?:ید)?|برسون(?:ید)?)$/,
    fromTo,
  ],
  [/^به ?جای (.+)$/, withoutVerb],
  [/^(.+?) به ?جای (.+?)$/, (told = '', old = '') => inPlaceOf(old, told)],
  [/^(?:(.+) )?(\S+) (\p{L}+) و (نیم|ربع)(?: (?:شده?|بش(?:ه|ود)|باش[هد]?))?$/u, andAHalf],
  [/^([^«»:]+)$/, saidAnew],
  [
    /^(.+?) (?:را |رو )?(?:حذف|پاک)(?:ش)? کن(?:ید)?،? (?:و )?به ?جا(?:ش|یش) (?:بنویس(?:ید)? )?(.+?)(?: بنویس(?:ید)?| بذار(?:ید)?)?$/,
    (old = '', told = '') =>
      (lines) => {
        const at = about(old, lines)
        return at < 0 ? undefined : lines.with(at, written(told))
      },
  ],
]

/** All that a wish may put right; the first that finds its line is meant. */
export const correctionsIn = (wish: string): LineEdit[] =>
  corrections.flatMap(([pattern, edit]) => {
    const found = pattern.exec(wish)
    // What goes on behind a full stop is another wish.
    return found && !/[.!؟] \S/.test(wish)
      ? [edit(...found.slice(1).map((words = '') => words.replace(/^[«"]|[»"]$/g, '').trim()))]
      : []
  })
