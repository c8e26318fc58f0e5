import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isLeftSpoken } from './says-the-same.ts'
import { asWritten, isSpoken, styles } from './styles.ts'
import { readAddition } from './wish-additions.ts'
import { readEdit, type Section } from './wish-edits.ts'
import { readNumber } from './wish-figures.ts'
import { wishesIn } from './wish-reasons.ts'
import { byPart, type Change, speaksOf } from './wish-removals.ts'
import { wishInWriting, withoutCourtesies } from './wish-spellings.ts'

const corrected: Change = (lines) => lines.map((line) => correctPersian(line).output)

const wishes: [words: string, change: Change][] = [
  [
    'کوتاه کوتاه‌تر کوتاهتر کوتاه‌ترش کوتاهش خلاصه خلاصه‌تر خلاصه‌اش خلاصش مختصر مختصرتر مختصرش دراز درازه طولانی طولانیه طولانی‌است بلند بلنده جمع‌وجور جمع‌وجورش جمع‌وجورتر جمع‌وجورترش فشرده فشرده‌تر چکیده خلاصه‌وار کشدار کش‌دار حشو زواید پرحرفی کم کمش کمترش short shorter brief concise',
    styles.concise,
  ],
  [
    'قوی قوی‌تر قویتر رسمی رسمیش رسمی‌اش رسمی‌تر رسمیتر رسمی‌ترش حرفه‌ای حرفه‌ای‌تر حرفه‌ای‌ترش کتابی کتابی‌تر کتابیش بهتر بهترش قشنگ قشنگش قشنگ‌تر قشنگ‌ترش شیکش قشنگتر زیباتر شیک شیک‌تر جذاب جذاب‌تر جذابش جذاب‌ترش گیرا گیراتر باکلاس باکلاس‌تر بازنویسی بازنویسیش سنگین سنگین‌تر محترمانه محترمانه‌تر مودب مودب‌تر مؤدب استاندارد مرتب مرتب‌تر مرتبش تمیز تمیزتر شکیل منسجم چشمگیر خفن خفن‌تر مودبانه مودبانه‌تر مؤدبانه مؤدبانه‌تر اداری اداری‌تر formal professional better',
    styles.professional,
  ],
  ['ساده ساده‌تر سادهتر ساده‌ترش روان روان‌تر روانتر روان‌ترش قابل‌فهم خشک خشکه خشک‌است simple simpler plain', styles.simple],
  [
    'غلط غلط‌های غلطهای هاش هاشو هایش غلط‌گیری غلط‌هاش غلط‌هایش غلطاش غلطاشو غلط‌هاشو غلطهاشو بگیر تایپی نقطه‌گذاری نقطه‌گذاریش نقطه نقطه‌ها ویرگولاش ویرگول‌هاش ویرگول‌ها فاصله‌ها فاصله‌هاش املا املایی املاییش املایی‌هاش املاییاش املاش املاشو نگارشی نگارش نگارشش نگارشیش نگارشیاش ویرایش ویرایشش نیم‌فاصله نیم‌فاصله‌ها نیم‌فاصله‌هاش علائم spelling typos grammar mistakes errors',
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
  'اگه اگر دست نخوره نخورد بقیه بقیه‌اش بقیش باقی بماند چیز رعایت متنم لطفا لطفاً ممنون مرسی سلام این رو را بخش متن جمله جمله‌ها قسمت خیلی کمی یکم یه یک کم هم و تر ترش ترشون گیری لحن لحنش متنش کن کنید کنی بکن بنویس بنویسید بشه باشد باشه شود بشود به صورت طور شکل درست درستش تصحیح اصلاح علامت علامت‌های محاوره‌ای‌ها دارد داره است هست همه بفهمند بفهمن بفهمد شده معمولیه معمولی چک ولی فقط زبان مفید میشم می‌شم کل کلا کلاً همش همین خوبه عالیه خوب زیاد زیادی ذره لطف کنین کنی می‌تونی می‌شه ببین که تا خواننده کارفرما راحت بخونه بخونن بخواند بفهمه دقیق دقیق‌تر داشته افعال فعل‌های فعل با از حالت باکمی تمام واژه‌ها کلمات کلمه‌های جوری طوری زبونش باشن باشند جمله‌هاش جمله‌هایش فعل‌ها به‌نظرم نظرم تعریف کردی بنویسش رزومه رزومه‌ای زبان زبانش حالت بیشتر از نظر فارسی fix correct make it this please the text more and a bit too'.split(
    ' ',
  )

const asks =
  /(?:کن|نکن|بنویس|بیار|بردار|بگذار|شود|باشد|نباشد|ببر|برود|بیاید|ده|بگو|دارد|است|تر|[،؛.])(?: |$)|کوتاه|خلاصه|رسمی|ساده|مختصر|غلط|حذف|پاک|اضافه|[،؛]/

/** Said to whoever writes, and no part of a resume. */
const order =
  /(?<![\p{L}‌])(?:[بن]?کن(?:ید|ین)?|نباشد|نباشه|بنویس|بگو|بگید|بذار|بگذار|اضافه کن|حذف کن|پاک کن|بردار|اینکه|لطفاً?|(?:خط|جمله) (?:اول|دوم|سوم|چهارم|آخر))(?![\p{L}‌])/u

/** «معلم زبان معلم زبان» */
const doubled = /(?<![\p{L}‌])([\p{L}‌]{2,}(?: [\p{L}‌]+)*) \1(?![\p{L}‌])/u

/** «مربیگری ه»: of a word only one letter is left. */
const torn = /(?<![\p{L}\p{M}‌])(?!و)(?=\p{Script=Arabic})\p{L}(?![\p{L}\p{M}‌])/u

/** What an instruction asks for; nothing where any of it isn't understood. */
export function readInstruction(instruction: string, section: Section = 'summary'): Change | undefined {
  const changes = wishesIn(withoutCourtesies(instruction)).flatMap((wish) => readWhole(wish, section) ?? [])
  if (changes.length === 0) return undefined
  return (lines, isLast) => {
    const isNew = (fault: RegExp, others: string[]) => fault.test(others.join('\n')) && !fault.test(lines.join('\n'))
    const isDone = (others: string[]) =>
      others.join() !== lines.join() && ![order, doubled, torn].some((fault) => isNew(fault, others))
    return changes.map((change) => change(lines, isLast)).find(isDone) ?? lines
  }
}

function readWhole(instruction: string, section: Section): Change | undefined {
  const wish = wishInWriting(instruction)
  // «کوتاه‌تر کن و جملهٔ آخر را حذف کن»
  // «مسکونی را بکن مسکونی و اداری» is one wish.
  const isOne =
    / را (?:بکن|بنویس) [^،]+ و \S+$/.test(wish) ||
    // «بگو کیک تولد هم می‌زنم و کارت بهداشت دارم»
    (/^(?:بگو|بنویس|اضافه کن) /.test(wish) && !asks.test(wish.replace(/^\S+ (?:کن )?/, '').replace(/دارد|است|تر/g, '')))
  // «ثبت و ارسال سفارش را بیار آخر»: the first half asks for nothing.
  const parts =
    isOne || !asks.test(wish.split(' و ')[0]!)
      ? []
      : wish.split(/[،؛.] ?(?:و )?| (?:و|ولی|بعد) | (?=بقیه را )/).filter(Boolean)
  const steps = parts.length > 1 && parts.length < 4 ? parts.map((part) => readWish(part, section)) : []
  // «پنج تا نبود، هفت تا بود» is one wish, too.
  const isCorrected =
    /(?:نبود|نیست|(?:زیاد|کم|اشتباه|غلط)(?:ه| است| بود)?)،|[\d۰-۹].*(?:اشتباه|غلط)(?:ه| است| بود)?$/.test(wish)
  if (isCorrected || steps.length === 0 || !steps.every((step) => step !== undefined))
    return readWish(wish, section, withoutCourtesies(instruction).replace(/[.!؟\s]+$/, ''))
  return (lines, isLast) => {
    let all = lines
    for (const [at, step] of steps.entries()) {
      const others = step(all, isLast)
      // A wish is done whole, or not at all; only a text may be formal already.
      if (others.join() === all.join() && !asksForStyle(parts[at]!, section)) return lines
      all = others
    }
    const isLong = /کوتاه|خلاصه|مختصر/.test(wish) && all.join().length >= lines.join().length
    return isLong || (/رسمی|کتابی|حرفه|م[وؤ]دب/.test(wish) && all.some(isSpoken)) ? lines : all
  }
}

/** Whether it is the wording that is wished for, and not what it says. */
export const asksForWording = (instruction: string, section: Section = 'summary'): boolean =>
  wishesIn(withoutCourtesies(instruction)).some((wish) => asksForStyle(wishInWriting(wish), section))

const withStyleNamed = (wish: string) => notSo.reduce((text, [said, word]) => text.replace(said, word), wish)
const asksForStyle = (wish: string, section: Section) => readStyle(withStyleNamed(wish), section) !== undefined

const isAboutText = (topic: string) => topic !== '' && readWords(topic).isAllOf(aroundWishes)

/** «جمله دوم رو رسمی کن», «صبرم زیاده رو رسمی بنویس» */
function readStyleOfOne(wish: string, section: Section): Change | undefined {
  const [, place = '', rest = ''] =
    /^(?:جمله|خط|سطر|مورد|بند) (اول|دوم|سوم|چهارم|آخر)(?:ی)?(?: را)? (.+)$/.exec(wish) ?? []
  const [, topic = '', how = ''] = (!place && /^(.+) را (.+)$/.exec(wish)) || []
  // «گلخونه را درست بنویس»
  if (/^درست (?:بنویس|کن)$/.test(how) && !isAboutText(topic))
    return (lines) => lines.map((line) => line.replace(topic, inWrittenPersian(asWritten(topic))))
  const style = (rest || how) && readStyle(withStyleNamed(rest || how), section)
  if (!style || isAboutText(topic)) return undefined
  if (topic) return byPart((parts) => parts.map((part) => (speaksOf(topic)(part) ? style([part])[0]! : part)))
  const at = ['اول', 'دوم', 'سوم', 'چهارم'].indexOf(place)
  return byPart((parts) => (parts.at(at) === undefined ? parts : parts.with(at, style([parts.at(at)!])[0]!)))
}

/** What is added stands there as its user wrote it. */
const readWish = (wish: string, section: Section, own = wish): Change | undefined =>
  readStyle(withStyleNamed(wish), section) ??
  readStyleOfOne(wish, section) ??
  eitherOf(
    readNumber(wish),
    readEdit(wish) ??
      inItsTone(readAddition(own.replace(/ (?=های?(?: |$))/g, '‌'), section, (text) => styles.professional([text])[0]!)),
  )

/** The first that changes anything. */
const eitherOf = (...changes: (Change | undefined)[]): Change | undefined => {
  const known = changes.filter((change) => change !== undefined)
  return known.length < 2
    ? known[0]
    : (lines, isLast) =>
        known.map((change) => change(lines, isLast)).find((all) => all.join() !== lines.join()) ?? lines
}

/** «شیفت شب هم میتونم وایسم» has no place in a written text, unless it can be written, too. */
const inItsTone = (addition: Change | undefined): Change | undefined =>
  addition &&
  ((lines, isLast) => {
    const others = addition(lines, isLast)
    const isLeft = (line: string) => isSpoken(line) || isLeftSpoken(line)
    return others.some(isLeft) && !lines.some(isLeft) ? lines : others
  })

function readStyle(wish: string, section: Section): Change | undefined {
  if (
    section === 'skills' &&
    /^(?:مرتب(?:ش|شون)?|دسته‌?بندی(?:ش|شون)?|(?:به )?(?:ترتیب(?:ش)? )?(?:حروف )?الفبا(?:یی)?)(?: (?:مرتب )?(?:کن|باشد|شود|بچین))?$/.test(
      wish,
    )
  )
    return (items) => items.toSorted((a, b) => a.localeCompare(b, 'fa'))
  // «بلنده» is too long, «بلندترش کن» wants more.
  if (/(?:بلند|طولانی|دراز)‌?(?:تر)? (?:کن|بنویس|باشد|شود)/.test(wish)) return undefined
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
