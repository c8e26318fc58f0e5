import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { findSkills, wordPattern } from './vocabulary.ts'
import {
  byPart,
  type Change,
  speaksOf,
  withoutPartAbout,
  withoutTopic,
  withoutWord,
  withoutWordOrLine,
} from './wish-removals.ts'

export type Section = 'summary' | 'experience' | 'projects' | 'skills'

const remove =
  '(?:حذف(?:ش)?(?: کن(?:ید)?| شود)?|بردار(?:ید|ش)?|پاک (?:کن(?:ید)?|شود)|ننویس(?:ید)?|نیار(?:ید)?|نیاور(?:ید)?|نباشد|نیاید|نگذار|نگو|ذکر نکن|نمی‌?خوا(?:ه)?م|لازم نیست|اضافه است|اضافیه)'
const one = '(?:جمل(?:ه|هٔ|ه‌ی)|سطر|خط|مورد|بند)'
const places = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم']
const place = `(${places.join('|')}|آخر)(?:ی|ش)?`
const counts: Record<string, number> = { یک: 1, دو: 2, سه: 3, چهار: 4, پنج: 5 }
const count = `(${Object.keys(counts).join('|')}|[1-5۱-۵])`
const about =
  '(?:آن )?(?:قسمت|بخش|جمله|موضوع|مورد|آن|چیزی|آنچه)(?:ی|ه|‌ای)?(?: که)?(?: (?:مربوط به|درباره‌?ی?|دربارهٔ|راجع به|در مورد|از|گفته|نوشته|می‌گوید))?'

type Edit = [pattern: string, edit: (...found: string[]) => Change | undefined]

const edits: Edit[] = [
  [`${one} ${place}(?: را)? ${remove}`, (at = '') => withoutPart(at)],
  [
    `${one} ${place} و (?:${one} )?${place}(?: را)? ${remove}`,
    (first = '', second = '') =>
      byPart((parts) => {
        const gone = [first, second].map((at) => (at === 'آخر' ? parts.length - 1 : indexOf(at)))
        return parts.filter((_, at) => !gone.includes(at))
      }),
  ],
  [
    `فقط ${one} ${place}(?: را)? (?:بماند|نگه دار|باشد)`,
    (at = '') => byPart((parts) => parts.slice(indexOf(at)).slice(0, 1)),
  ],
  [`${place}ن? ${one}(?: را)? ${remove}`, (at = '') => withoutPart(at)],
  [`(${places.join('|')}|آخر)(?:ش|یش|ی)(?:و| را)? ${remove}`, (at = '') => withoutPart(at)],
  [
    `${count} ?(?:تا|تای)?(?: ?${one})? (اول|آخر)(?:ی|ش)?(?: را)? ${remove}`,
    (said = '', at = '') =>
      byPart((parts) => (at === 'آخر' ? parts.slice(0, -countOf(said)) : parts.slice(countOf(said)))),
  ],
  [
    `${one} ${place} و (?:${one} )?${place}(?: را)? (?:جا ?‌?به ?‌?جا|جابجا|عوض) (?:کن|شود)`,
    (first = '', second = '') =>
      byPart((parts) => {
        const [a, b] = [first, second].map((at) => (at === 'آخر' ? parts.length - 1 : indexOf(at))) as [number, number]
        return parts[a] && parts[b] ? parts.with(a, parts[b]).with(b, parts[a]) : parts
      }),
  ],
  [
    `(?:${one} )?${place}(?: را)? (?:(?:بیار|ببر|بگذار|بیاید|برود) )?${place}(?: (?:بیار|ببر|بگذار|بیاید|برود))?`,
    (from = '', to = '') =>
      byPart((parts) => {
        const [moved] = parts.splice(indexOf(from), 1)
        const at = indexOf(to)
        return moved ? parts.toSpliced(at < 0 ? parts.length : at, 0, moved) : parts
      }),
  ],
  [
    `(?:فقط )?${count} ?(?:تا|تای)?(?: ?${one})? (اول|آخر)(?:ی|ش)?(?: را)? (?:نگه دار|بماند)(?:،? (?:و )?(?:بقیه|باقی)(?: را)? ${remove})?`,
    (said = '', at = '') =>
      byPart((parts) => (at === 'آخر' ? parts.slice(-countOf(said)) : parts.slice(0, countOf(said)))),
  ],
  [
    `(?:فقط |کلاً? |کل متن )?(?:(?:خلاصه|کوتاه)(?:ش)? کن |بنویس |بشود )?(?:در |به |تو |توی |همان )?${count}(?: تا)?(?: ${one})?(?: اول)?(?: (?:بماند|باشد|شود|بنویس|خلاصه کن|نگه دار|بیشتر نباشد|بیشتر نشود|کافی است|کافیه|بسه))*(?: فقط)?`,
    (said = '') => byPart((parts) => parts.slice(0, countOf(said))),
  ],
  [`${about} (.+?)(?: (?:هست|است|بود|می‌گوید))?(?: را)? ${remove}`, (topic = '') => withoutPartAbout(topic)],
  [`(?:همه|بقیه)(?: را)? ${remove}،? (?:و )?(?:به ?جز|غیر از|جز) (.+)`, (topic = '') => onlyTopic(topic)],
  [`(?:به ?جز|غیر از|جز) (.+?) (?:همه|بقیه)(?: را)? ${remove}`, (topic = '') => onlyTopic(topic)],
  [`(?:لازم نیست بگ\\S+|نباید بگ\\S+|دیگر نگو) (?:که )?(.+)`, (topic = '') => withoutTopic(topic)],
  [
    `از (اول|آخر)ش? ${count} ?(?:تا )?(?:${one} )?(?:کم کن|${remove})`,
    (at = '', said = '') =>
      byPart((parts) => (at === 'آخر' ? parts.slice(0, -countOf(said)) : parts.slice(countOf(said)))),
  ],
  [`فقط (?:درباره‌?ی?|راجع به|در مورد) (.+?) (?:بماند|باشد|بنویس)`, (topic = '') => onlyTopic(topic)],
  [`(?:فقط )?${about} (.+?)(?: (?:هست|است))? (?:بماند|نگه دار)`, (topic = '') => onlyTopic(topic)],
  [`(?:روی |به |بر )?(.+?) (?:بیشتر )?(?:تأکید|تمرکز) (?:کن|شود|بیشتری کن)`, (topic = '') => topicFirst(topic)],
  [`(?:تأکید|تمرکز) (?:روی |به |بر )?(.+?)(?: (?:باشد|بیشتر شود))?`, (topic = '') => topicFirst(topic)],
  [`(?:از|با) (.+?) شروع (?:کن|شود)`, (topic = '') => topicFirst(topic)],
  [`(.+?) (?:بیاید|برود|باشد) (?:اول|بالا|سر|جلو)(?:ی)?(?: (?:لیست|فهرست|متن))?`, (topic = '') => topicFirst(topic)],
  [
    `(?:در مورد|درباره‌?ی?|دربارهٔ|راجع به|از(?!.*استفاده| .* را )) (.+?) (?:چیزی|حرفی|حرف|صحبتی|صحبت)? ?(?:نگو|ننویس|نزن|نباشد|نکن)`,
    (topic = '') => withoutTopic(topic),
  ],
  [`(.+?) را از (?:اول|آخر|سر) ?(?:جمله|متن|خط)\\S* ${remove}`, (word = '') => withoutWord(word)],
  [
    `(.+?) (?:نه|نیست)،? (?:بلکه )?(.+?)(?: (?:درست(?:ه| است)|است))?`,
    (old = '', other = '') => (hasDigit(old) && hasDigit(other) ? instead(old, other) : undefined),
  ],
  [`(?:${about} )?(.+?) را (?:بیار|بگذار|ببر) (?:اول|بالا|جلو)`, (topic = '') => topicFirst(topic)],
  [`(.+?)(?: را)? (?:پررنگ|برجسته)(?:‌?تر)? (?:کن|شود)`, (topic = '') => topicFirst(topic)],
  [`اول (.+?)(?: را)? (?:بیاید|باشد|بنویس|بیار|بگذار)`, (topic = '') => topicFirst(topic)],
  [
    `(.+?)(?: را)? (?:اول|بالا|بالاتر|اولش|جلوتر) (?:بیاید|باشد|بنویس|بیار|بگذار|ببر)`,
    (topic = '') => topicFirst(topic),
  ],
  [
    `(?:این ?که |${about} )?(.+?)(?: را)? (?:(?:آخر|ته|پایین) (?:بیاید|باشد|بنویس|بیار|بگذار|برود|ببر)|(?:بیار|بگذار|ببر) (?:آخر|ته|پایین))`,
    (topic = '') => topicLast(topic),
  ],
  [`(?:عدد|رقم)\\S*(?: را)? فارسی (?:کن|شود|باشد)`, () => (lines) => lines.map(persianDigits)],
  [
    `ترتیب\\S*(?: را)? (?:عوض|جابه‌?جا|جابجا) کن`,
    () => byPart((parts) => (parts.length === 2 ? parts.toReversed() : parts)),
  ],
  [`تکراری\\S*(?: را)? ${remove}`, () => byPart((parts) => [...new Set(parts)])],
  [`(?:(?:ترتیب|بند|جمله|مورد|خط)\\S* )*(?:را )?برعکس (?:کن|شود|بچین)`, () => byPart((parts) => parts.toReversed())],
  [
    `(.+?)(?: را)? ${remove} (?:و )?به ?جا(?:ش|یش|ی آن) (.+?) (?:بنویس|بگذار|باشد|بیاید)`,
    (old = '', other = '') => instead(old, other),
  ],
  [`([\\d۰-۹][^،]*?)(?: را)? (?:بکن|شود|کن) ([\\d۰-۹].*)`, (old = '', other = '') => instead(old, other)],
  [`([\\d۰-۹][^،]*?) را ([\\d۰-۹].*?) (?:کن|بکن|بنویس)`, (old = '', other = '') => instead(old, other)],
  [
    `(.+?) (?:اشتباه|غلط)(?:ه| است| بود)?،? (?:باید )?(.+?) (?:درست(?:ه| است)|باشد|بود)`,
    (old = '', other = '') => instead(old, other),
  ],
  [`(?:به ?)?جای (.+?)،? (?:بنویس|بگذار|بگو|باشد) (.+)`, (old = '', other = '') => instead(old, other)],
  [`(?:به )?جای (.+) (?:بنویس|بگذار|بگو|باشد|بیاید)`, (both = '') => insteadOfFirst(both)],
  [`(.+?) شود (.+)`, (old = '', other = '') => instead(old, other)],
  [
    `(?:عدد |کلمه )?(.+?) را (?:به|با) (.+?) (?:تغییر بده|تبدیل کن|عوض کن|جایگزین کن)`,
    (old = '', other = '') => instead(old, other),
  ],
  [
    `(?:(?:آن )?(?:عدد|کلمه|قسمت) )?(.+?) را (?:بکن|کن|بنویس|بکنید) (.+)`,
    (old = '', other = '') => instead(old, other),
  ],
  [
    `(.+?) را (.+?) کن`,
    (old = '', other = '') =>
      (isTool(old) && isTool(other)) || (hasDigit(old) && hasDigit(other)) ? instead(old, other) : undefined,
  ],
  // «ماهی ۸۰ میلیون اشتباهه ۱۲۰ میلیونه»
  [
    `(?:[^\\d۰-۹]+ )?([\\d۰-۹].*?) (?:اشتباه|غلط)(?:ه| است)?،? (?:باید )?([\\d۰-۹].*?)(?:ه| است| باشد)?`,
    (old = '', other = '') => instead(old, other),
  ],
  // «عصبانی رو عوض کن بذار ناراضی»
  [
    `(.+?) را (?:عوض کن|تغییر بده|بردار|حذف کن)،? (?:و )?(?:بگذار|بنویس|بکن) (.+)`,
    (old = '', other = '') => instead(old, other),
  ],
  [`(.+?) را (?:درست|اصلاح) کن(?: به)? (.+)`, (old = '', other = '') => instead(old, other)],
  [`(?!به )(.+?) به ?جای (.+)`, (other = '', old = '') => instead(old, other)],
  [`(?:این|کل|همه|همه‌ی)(?: (?:کل|بخش|قسمت|متن|توضیح\\S*|جمله‌?ها))*(?: را)? (?:خالی کن|${remove})`, () => () => []],
  [`(?:بدون|حذف) (?:کلمه‌?ی? |واژه |عبارت |اسم |نام )?(.+?)(?: (?:باشد|بنویس))?`, (word = '') => withoutWord(word)],
  [
    `(کلمه‌?ی? |واژه |عبارت |اسم |نام )?(.+?)(?: (?:اولش|آخرش))?(?: را| از متن)* ${remove}`,
    (isWord = '', word = '') => (isWord ? withoutWord : withoutWordOrLine)(word),
  ],
  [`(?:کلمه |واژه )?(.+?) (?:تکراریه|تکراری است|زیاده|زیاد است)،? ${remove}`, (word = '') => withoutWord(word)],
  [`(?:از )?(?:ضمیر |کلمه )?(.+?) استفاده (?:نکن|نشود)`, (word = '') => withoutWord(word)],
  [`(?:نگو|ننویس|نیار) (?:که )?(.+)`, (word = '') => withoutWordOrLine(word)],
  [
    `(?:remove|delete) the (first|last) (?:sentence|line|item|bullet|point)`,
    (at = '') => withoutPart(at === 'last' ? 'آخر' : 'اول'),
  ],
  ['without (?:the word )?(.+)', (word = '') => withoutWord(word)],
  ['(?:remove|delete) (?:the word )?(.+)', (word = '') => withoutWord(word)],
]

const patterns = edits.map(([pattern, edit]) => [new RegExp(`^${pattern}$`, 'iu'), edit] as const)

/** «جملهٔ آخر را حذف کن», «روی فروش تأکید کن»: a change of which words stand where. */
export function readEdit(wish: string): Change | undefined {
  for (const [pattern, edit] of patterns) {
    const found = pattern.exec(wish)
    const change = found && edit(...found.slice(1).map((word = '') => word.replace(/^[«"“]|[»"”]$/g, '').trim()))
    if (change) return whole(change)
  }
  return undefined
}

/** «بازی‌درمانی را .», «و آشپزی» */
const torn =
  /(?:^|[\s،])(?:را|رو|به|از|با|در|و|که|برای|تا|یا|ولی|هم)[\s‌]*(?:[.،؛!؟]|$)|\s[.،؛!؟]|[.،؛] *[،؛]|(?:^|[.!؟] )(?:و|را|رو|ولی|یا|که|هم) /

/** Nothing is changed where a sentence would lose its sense. */
const whole =
  (change: Change): Change =>
  (lines, isLast) => {
    const others = change(lines, isLast)
    return others.some((line) => torn.test(line) && !lines.some((other) => torn.test(other))) ? lines : others
  }

/** The last one for -1. */
const indexOf = (said: string) => places.indexOf(said)
const countOf = (said: string) => counts[said] ?? Number(latinDigits(said))
const withoutPart = (at: string) => byPart((parts) => parts.toSpliced(indexOf(at), 1))

const onlyTopic = (topic: string): Change => byPart((parts) => parts.filter(speaksOf(topic)))

/** «همچنین …» has no sense where nothing stands before it. */
const goesOn = /^(?:همچنین|و|این|آن|سپس|بعد|همین|در آنجا|also|then) /i

const topicLast = (topic: string): Change =>
  byPart((parts) => {
    const meant = parts.filter(speaksOf(topic))
    const others = parts.filter((part) => !meant.includes(part))
    return others[0] && goesOn.test(others[0]) ? parts : [...others, ...meant]
  })

const topicFirst = (topic: string): Change =>
  byPart((parts) => {
    const meant = parts.filter((part) => speaksOf(topic)(part) && !goesOn.test(part))
    return [...meant, ...parts.filter((part) => !meant.includes(part))]
  })

const isTool = (text: string) => findSkills(text)[0]?.text === text

/** In digits or in words. */
export const hasDigit = (text: string) =>
  /[\d۰-۹]|(?:^| )(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|پانزده|بیست|سی|چهل|پنجاه|صد|هزار)(?: |$)/.test(
    text,
  )

/** «سابقه را بکن ۱۲ سال» puts no number in the place of a word. */
function instead(from: string, said: string): Change | undefined {
  // «هر ترم ۵ کلاس رو بکن ۶ کلاس»
  const isSameKind = /^[\d۰-۹]+$/.test(said) || said.split(' ')[1] === from.split(/[\d۰-۹]+ /)[1]?.split(' ')[0]
  const old = /^[\d۰-۹]/.test(said) && isSameKind ? from.replace(/^[^\d۰-۹]+(?=[\d۰-۹])/, '') : from
  // «۲۰۰۰ قطعه اشتباهه، ۳۰۰۰ قطعه بوده»
  const other = said.replace(/ (?:بود(?:ه)?|است|درسته?|باشد)$/, '')
  if (hasDigit(old) !== hasDigit(other) || /^(?:این|آن|متن|همه)/.test(old)) return undefined
  const either = (digit: string) => `[${digit}${persianDigits(digit)}]`
  // «دو ثانیه» may stand there as «۲ ثانیه».
  const digits = (text: string) =>
    text
      .replace(/[\d۰-۹]/g, (digit) => either(latinDigits(digit)))
      .replace(/^\S+(?= )/, (word) => (counts[word] ? `(?:${word}|${either(`${counts[word]}`)})` : word))
  const pattern = hasDigit(old) ? new RegExp(`(?<![\\d۰-۹])${digits(old)}(?![\\d۰-۹])`, 'gu') : wordPattern(old, 'giu')
  // «۳۰۰۰ رو بکن ۴۰۰۰ کلمه» in «۳۰۰۰ کلمه»
  const last = other.split(' ').at(-1)!
  return (lines) => lines.map((line) => line.replace(pattern, () => other).replace(`${other} ${last} `, `${other} `))
}

/** «جای اکسل گوگل شیت بنویس»: what stands in the text is the old one. */
const insteadOfFirst =
  (both: string): Change =>
  (lines) => {
    const words = both.split(' ')
    for (let length = words.length - 1; length > 0; length -= 1) {
      const old = words.slice(0, length).join(' ')
      if (lines.some((line) => wordPattern(old, 'iu').test(line)))
        return instead(old, words.slice(length).join(' '))?.(lines) ?? lines
    }
    return lines
  }
