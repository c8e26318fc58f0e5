import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { languageOf } from '../career-facts.ts'
import { yearsUntilNow } from './clauses.ts'
import { inWriting, withNamesKept } from './in-writing.ts'
import { endsWithVerbs, withVerbLast } from './verb-last.ts'
import { readAddition } from './wish-additions.ts'
import { type Change, readEdit, type Section } from './wish-edits.ts'
import { withWrittenObject } from './wording.ts'

/** Many words for what one says as well. */
const wordy: [RegExp, string][] = [
  [
    /(?<!\p{L})(?:واقعاً|واقعا|در واقع|به نوعی|راستش|البته|به خوبی|به طور کلی|به‌طور کلی|همواره|همیشه|(?:خیلی|بسیار)(?! (?:وقت|زود|دیر|دور|مانده))|کاملاً|کاملا|به میزان|به تعداد|علاوه بر این،) /gu,
    '',
  ],
  [/(?<!\p{L})(?:به منظور|به‌منظور|در راستای|در جهت|جهت) /gu, 'برای '],
  [/(?<!\p{L})(?:با استفاده از|به وسیلهٔ|به وسیله|به کمک) /gu, 'با '],
  [/(?<!\p{L})(?:(?:در طول|در طی|طی|به) )مدت (?=\S+ (?:سال|ماه) )/gu, ''],
  [/(?<!\p{L})(?:در طول|در طی|طی) /gu, 'در '],
  [/(?<!\p{L})و همچنین /gu, 'و '],
  [/(?<!\p{L})به صورت (?=(?:روزانه|هفتگی|ماهانه|منظم|مستمر|مداوم) )/gu, ''],
  [/(?<!\p{L})می‌باش(?=م)/gu, 'هست'],
  [/(?<!\p{L})می‌باشد(?!\p{L})/gu, 'است'],
  [/(?<!\p{L})مورد (\S+) قرار (?:داد|می‌داد)(?=م)/gu, '$1 می‌کرد'],
  // The verb says who.
  [/(?<=^|[.!؟] )من (?=(?!و )\p{L})/gu, ''],
  [/\b(?:in order to|so as to) /gi, 'to '],
  [/\b(?:really|successfully|very|basically) /gi, ''],
]

const lettersOf = (lines: readonly string[]) => lines.join('').replace(/[\s‌]/g, '')

/** «… را خود هستم آموزش دادم»: where a sentence has got a verb in its midst, its words were taken for others. */
const brokenOff =
  / (?:هستم|هستیم) (?!(?:و|یا|ولی|اما|که|چون|زیرا|تا|با|در|از|به|برای) )[\p{L}\d۰-۹]|سال است که .* سال است که |م یا \S+$| روی کار (?:می‌)?ک| رو (?:در|به|از|با) /u

/** Each line as it is where another wording would say something else; new spaces alone are no other wording. */
const lineByLine =
  (change: (line: string) => string): Change =>
  (lines) => {
    const others = lines.map((line) => {
      const other = change(line)
      const isBroken = brokenOff.test(other) && !brokenOff.test(line)
      return whatIsWrong('same', line, other).length === 0 && !isBroken ? other : line
    })
    return lettersOf(others) === lettersOf(lines) ? lines : others
  }

/** The same in fewer words: no line and no fact goes. */
const concise = lineByLine((line) => wordy.reduce((text, [pattern, word]) => text.replace(pattern, word), line))

const asWritten = (line: string) =>
  withNamesKept(
    withWrittenObject(
      withVerbLast(inWriting(line).replace(yearsUntilNow, '$1 سال است که ').replaceAll('تا اکنون', 'تاکنون')),
    ),
  )

/** A text in which something stayed as people say it is none of the kind that was asked for. */
const wholly =
  (change: Change): Change =>
  (lines) => {
    const others = change(lines)
    return others.some((line) => spokenWordsIn(line).length > 0 || / رو (?!به )/.test(line) || !endsWithVerbs(line))
      ? lines
      : others
  }

const formal = wholly(
  lineByLine((line) =>
    languageOf(line) === 'fa' ? inWrittenPersian(withNamesKept(inTone(asWritten(line), 'formal'))) : line,
  ),
)

const simple = wholly(
  lineByLine((line) => (languageOf(line) === 'fa' ? inTone(inWrittenPersian(asWritten(line)), 'simple') : line)),
)

export const styles: Record<string, Change> = { professional: formal, concise, simple }

const corrected: Change = (lines) => lines.map((line) => correctPersian(line).output)

const wishes: [words: string, change: Change][] = [
  [
    'کوتاه کوتاه‌تر کوتاهتر کوتاه‌ترش کوتاهش خلاصه خلاصه‌تر خلاصه‌اش خلاصش مختصر مختصرتر مختصرش دراز درازه طولانی طولانیه طولانی‌است بلند بلنده جمع‌وجور جمع‌وجورش جمع‌وجورتر جمع‌وجورترش فشرده فشرده‌تر چکیده خلاصه‌وار کشدار کش‌دار حشو زواید پرحرفی کم کمش کمترش short shorter brief concise',
    concise,
  ],
  [
    'قوی قوی‌تر قویتر رسمی رسمیش رسمی‌اش رسمی‌تر رسمیتر رسمی‌ترش حرفه‌ای حرفه‌ای‌تر حرفه‌ای‌ترش کتابی کتابی‌تر کتابیش بهتر بهترش قشنگ قشنگ‌تر قشنگتر زیباتر شیک شیک‌تر جذاب جذاب‌تر جذابش جذاب‌ترش گیرا گیراتر باکلاس باکلاس‌تر بازنویسی بازنویسیش سنگین سنگین‌تر محترمانه محترمانه‌تر مودب مودب‌تر مؤدب استاندارد مرتب مرتب‌تر مرتبش تمیز تمیزتر شکیل منسجم چشمگیر خفن خفن‌تر مودبانه مودبانه‌تر مؤدبانه مؤدبانه‌تر اداری اداری‌تر formal professional better',
    formal,
  ],
  ['ساده ساده‌تر سادهتر ساده‌ترش روان روان‌تر روانتر روان‌ترش قابل‌فهم خشک خشکه خشک‌است simple simpler plain', simple],
  [
    'غلط غلط‌گیری غلط‌هاش غلط‌هایش غلطاش غلطاشو غلط‌هاشو غلطهاشو بگیر تایپی نقطه‌گذاری نقطه‌گذاریش نقطه نقطه‌ها ویرگولاش ویرگول‌هاش ویرگول‌ها فاصله‌ها فاصله‌هاش املا املایی املاییش املایی‌هاش املاییاش املاش املاشو نگارشی نگارش نگارشش نگارشیش نگارشیاش ویرایش ویرایشش نیم‌فاصله نیم‌فاصله‌ها نیم‌فاصله‌هاش علائم spelling typos grammar mistakes errors',
    corrected,
  ],
]
/** What isn't wanted any more asks for its opposite. */
const notSo: [RegExp, string][] = [
  [/(?:محاوره‌?ای|محاوره ای|خودمانی|خودمونی|عامیانه|گفتاری|کوچه‌بازاری)(?:‌?تر)? (?:نباشد|نباشه|ننویس|نیست)/g, 'رسمی'],
  [/(?:محاوره‌?ای|محاوره ای|عامیانه|گفتاری)(?:‌?ها)?(?:یش|ش)? را (?:کتابی|رسمی|درست) کن/g, 'رسمی'],
  [/(?:خیلی |زیادی )*رسمی(?:ه| است)/g, 'ساده'],
  [
    /(?:خیلی |زیادی )*(?:محاوره‌?ای|خودمانی|خودمونی|عامیانه|گفتاری|کوچه‌بازاری)(?:ه|ست|‌ست| است| نوشتم| نوشته شده| شده)/g,
    'رسمی',
  ],
  [
    /از (?:حالت |لحن |زبان )?(?:محاوره‌?ای|محاوره ای|خودمانی|خودمونی|عامیانه|گفتاری) (?:دربیا\S*|خارج \S+|بیرون \S+)/g,
    'رسمی',
  ],
  [/(?:غلط|اشتباه)(?:‌?ها)? ?(?:املایی|نگارشی|تایپی)? (?:نداشته باشد|نباشد|نماند|نداشته باشه)/g, 'غلط‌گیری'],
  [
    /از (?:کلمات|کلمه‌?های|واژه‌?های|جملات) (?:قلمبه|سخت|پیچیده|عجیب|ادبی|ثقیل)\S*(?: (?:سلمبه|و \S+))? استفاده (?:نکن|نشود)/g,
    'ساده',
  ],
  [/دستی به سر و رو\S* بکش\S*/g, 'بهتر'],
  [/(?:خیلی |زیاد )*رسمی نباشد/g, 'ساده'],
  [/^.+? (?:را )?(?:حذف نکن|دست نزن|نگه دار)،? (?:فقط|ولی) /, ''],
  [/(?:طولانی|بلند|سخت|پیچیده) (?:نباشد|نشود|ننویس)/g, 'کوتاه'],
]
const aroundWishes =
  'بماند چیز رعایت متنم لطفا لطفاً ممنون مرسی سلام این رو را بخش متن جمله جمله‌ها قسمت خیلی کمی یکم یه یک کم هم و تر ترش ترشون گیری لحن لحنش متنش کن کنید کنی بکن بنویس بنویسید بشه باشد باشه شود بشود به صورت طور شکل درست درستش تصحیح اصلاح علامت علامت‌های محاوره‌ای‌ها دارد داره است هست همه بفهمند بفهمن بفهمد شده معمولیه معمولی چک ولی فقط زبان مفید میشم می‌شم کل کلا کلاً همش همین خوبه عالیه خوب زیاد زیادی ذره لطف کنین کنی می‌تونی می‌شه ببین که تا خواننده کارفرما راحت بخونه بخونن بخواند بفهمه دقیق دقیق‌تر داشته افعال فعل‌های فعل با از حالت باکمی تمام واژه‌ها کلمات کلمه‌های جوری طوری زبونش باشن باشند جمله‌هاش جمله‌هایش فعل‌ها به‌نظرم نظرم تعریف کردی بنویسش رزومه رزومه‌ای زبان زبانش حالت بیشتر از نظر فارسی fix correct make it this please the text more and a bit too'.split(
    ' ',
  )

const written: [RegExp, string][] = [
  [/ي/g, 'ی'],
  [/ك/g, 'ک'],
  [/ (?=تر(?:ش|شون)?(?: |$|[،.]))/g, '‌'],
  [/(?<=\p{L}{2}‌?تر)(?:ش|شون|شان)(?= |$|[،.])/gu, ''],
  ...(
    [
      ['رو', 'را'],
      ['یه', 'یک'],
      ['اینم', 'این هم'],
      ['اینو', 'این را'],
      ['اون', 'آن'],
      ['اونی|اونجایی|اونجا', 'آن'],
      ['بشه|شه|بشود|بشن', 'شود'],
      ['باشه', 'باشد'],
      ['نباشه', 'نباشد'],
      ['بیاد', 'بیاید'],
      ['بره', 'برود'],
      // «فن بیان» is a skill.
      ['بیان(?= (?:اول|آخر|بالا|پایین))', 'بیاید'],
      ['با کلاس', 'باکلاس'],
      ['نیاد', 'نیاید'],
      ['بمونه', 'بماند'],
      ['بذار|بزار|بگذارید', 'بگذار'],
      ['تاکید', 'تأکید'],
      ['جملهٔ|جمله‌ی|جملۀ', 'جمله'],
      ['کلمهٔ|کلمه‌ی|کلمۀ', 'کلمه'],
    ] as const
  ).map(([said, word]): [RegExp, string] => [new RegExp(`(?<![\\p{L}‌])(?:${said})(?![\\p{L}‌])`, 'gu'), word]),
  // «جمله آخرو بردار»
  [/(?<=(?<!\p{L})(?:اول|دوم|سوم|چهارم|پنجم|آخر|سال|ماه|نفر|میلیون|هزار|درصد)ی?)و(?= )/gu, ' را'],
  [/ (?:کلا|کلاً|کامل|به کلی)$/, ''],
  [/[،.]? ?(?:و )?(?:بقیه|باقی)\S* (?:خوبه|خوب است|عالیه|بماند|درسته)$/, ''],
  [/^(?:(?:لطفاً?|میشه|می‌شه|می‌شود|اگه|اگر|بی‌?زحمت|می‌?خوام|می‌خواهم|میخوام|که|please) )+/i, ''],
  [/ (?:لطفاً?|please)(?= |$)/gi, ''],
]

/** What an instruction asks for; nothing where any of it isn't understood. */
export function readInstruction(instruction: string, section: Section = 'summary'): Change | undefined {
  const wish = written
    .reduce((text, [said, word]) => text.replace(said, word), withoutThanks(withoutGreeting(instruction.trim())))
    .replace(/[.!؟\s]+$/, '')
    .trim()
  const whole = readWish(wish, section)
  if (whole) return whole
  // «کوتاه‌تر کن و جملهٔ آخر را حذف کن»
  const parts = wish.split(/[،؛.] ?(?:و )?| (?:و|ولی|بعد) /).filter(Boolean)
  const steps = parts.length < 4 ? parts.map((part) => readWish(part, section)) : []
  if (steps.length < 2 || !steps.every((step) => step !== undefined)) return undefined
  return (lines, isLast) => steps.reduce((all, step) => step(all, isLast), lines)
}

const readWish = (wish: string, section: Section): Change | undefined =>
  readStyle(
    notSo.reduce((text, [said, word]) => text.replace(said, word), wish),
    section,
  ) ??
  readEdit(wish) ??
  readAddition(wish, section, (text) => formal([text])[0]!)

function readStyle(wish: string, section: Section): Change | undefined {
  if (
    section === 'skills' &&
    /^(?:مرتب(?:ش|شون)?|دسته‌?بندی(?:ش|شون)?|(?:به )?(?:ترتیب(?:ش)? )?(?:حروف )?الفبا(?:یی)?)(?: (?:مرتب )?(?:کن|باشد|شود|بچین))?$/.test(
      wish,
    )
  )
    return (items) => items.toSorted((a, b) => a.localeCompare(b, 'fa'))
  const words = readWords(wish)
  const asked = wishes.filter(([known]) => words.says(...known.split(' ')))
  const denied = wishes.filter(([known]) => !asked.some(([other]) => other === known) && words.has(...known.split(' ')))
  const isClear = words.isAllOf([
    ...aroundWishes,
    ...(denied.length > 0 ? ['نکن', 'نشود', 'نباشد'] : []),
    ...[...asked, ...denied].flatMap(([known]) => known.split(' ')),
  ])
  return isClear && asked.length > 0 ? (lines) => asked.reduce((all, [, change]) => change(all), lines) : undefined
}
