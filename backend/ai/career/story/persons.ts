import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { isCraftsman } from '../text/crafts.ts'
import { isFamilyName } from '../text/latin-names.ts'
import { isFullName, isSurname, signatureIn } from '../text/read-name.ts'
import { isHome } from '../text/read-parts.ts'
import { titleAt } from './known-titles.ts'
import { kindOf } from './lexicon.ts'
import { isForeign } from './name-words.ts'
import type { Piece } from './piece.ts'
import { isBorne } from './signature.ts'
import { timeAt } from './times.ts'
import { isKnownTitle } from './titles.ts'
import { phraseAt, textOf, type Word, written } from './words.ts'

const introductions = /^(?:اسمم|نامم|اسم|نام)$/
const honorific =
  /^(?:سید|سیده|دکتر|مهندس|حاج|حاجی|استاد|اوستا|مش|مشهدی|کربلایی|سرهنگ|سرگرد|سروان|سرتیپ|خانم|آقای|اقای)$/
/** «دانیال صداگذار», «محمود کاشی‌کار» say what somebody does. */
const trade = /..(?:گذار|نورد|کار|ساز|فروش|نویس|پز|دوز|کش|بردار|باف)$/

/** Names beside words of other use: only where somebody says who they are. */
const rarer = wordSet(`
  صفیه حبیبه حلیمه رحیمه کریمه سمانه صنوبر گل‌بهار گل‌اندام ماه‌منیر ماه‌بانو نیره مهین مهوش ناهیده نسا نوشا نیوشا پوپک پرتو پروشات تارا تبسم ترمه توران جیران حنا خورشید دیبا رامش رخشان روناک ژوان سروناز سلما سوزان شهربانو شیده
  شیلان صبیحه عذرا عصمت عطیه فاطیما فراست فرنگیس فروزان فروغ قمر کژال گلاب گلاویژ گوهر لیان مارال ماریا مانلی ماهک مبینا مرسده مستوره ملیسا منور مهرنوش مهلا نازگل ناردانه نهال نورا هلن هما ویدا یاس یسنا ابوالقاسم ابوذر ابوطالب اتابک ارژنگ
  اسفندیار اشرف‌الدین اکبر الیار بختیار بلال بهمن‌یار پیمان تقی تورج جانعلی جهانبخش حبیب‌الله حشمت‌الله خدابخش خدامراد خیرالله دادمحمد ذبیح ذبیح‌الله رجب رجبعلی رحمت‌الله رمضان روزعلی زال ستار سعدالله سهیل شعبان شکور شمس شهباز شیرزاد شیرمحمد عابد عبدالرحیم عبدالله
  عبدالکریم عزت عزت‌الله عسگر عین‌الله فتح‌الله فرامرز فضل‌الله فیض‌الله قاسمعلی قدیر قربانعلی کرم کرم‌الله کیامرث گرشاسب گل‌احمد لطف‌الله ماشاالله محرم محرمعلی مرادعلی مقصود مهرعلی میرزا نادعلی نبی‌الله نجیب نصرالله نظرعلی نورمحمد ولی‌الله هدایت یارعلی یدالله یزدان
  شایسته آراسته سلیم زکریا نوح هود شعیب آرسام باربد برهان پاشا پیروز توحید حافظ خشایار دارا رسام زانا ژیار سام سهند شروین صفر عطا غفور فاضل فؤاد کسری گودرز مانی محراب مرزبان مظفر میکائیل وریا احد اسلام الهیار
  ارسطو حکمت سیف شمس‌الدین صفدر ضیا فتاح مسلم مشهود معراج نجف سمین سونیا شکوه شمیم طناز عارفه فخری گلی گیسو متینا مژده ملوک مهدیس الینا پرینوش خاتون رؤیا زیبا ساقی سایه نجیبه هایده پری مهرو صنم بلقیس ساحل ملاحت منظر دریا باران بهار گلنار گل‌محمد گل‌آقا نگار آوا ستایش آسمان شبنم ترنم نگین غزل آرام روشن رویا مرجان الماس نوروز عیدی جمعه شنبه خداداد
`)

const secondPart =
  /^(?:پور|نژاد|زاده|نیا|فر|راد|وند|تبار|اصل|مقدم|فرد|منش|خواه|نام|زارع|زهی|کلاه|پی|نسب|پناه|ای|آبادی|گوزلو|داغی|خانی)(?:م|ه|‌ام)?$/

interface Person {
  text: string
  length: number
  isBeing?: boolean
}

const isFamily = (given: string, word: string): boolean =>
  isFamilyName(word) || isSurname.test(word) || isFullName(`${given} ${word}`) || (!isWritten(word) && word.length > 2)

/** «مهدیس رضوی ۲۹ ساله»: alone between two full stops. */
function signedAt(words: readonly Word[], at: number): Person | undefined {
  // «۲۵ سال دریا»
  if (/\d/.test(words[at]!.key)) return undefined
  if (words[at]!.mark !== '.' || kindOf(words[at]!.key) || introductions.test(words[at]!.text)) return undefined
  const found = words.findIndex((word, place) => place > at && word.mark !== '')
  const end = found < 0 ? words.length : found
  const length = words
    .slice(at, end)
    .findIndex(
      (word, place) =>
        place > 0 && (/\d/.test(word.key) || isHome(word.text) || ['home', 'am'].includes(kindOf(word.key) ?? '')),
    )
  const name = words.slice(at, length < 0 ? end : at + length)
  // «رانندم ۲۰ سال …», «مهندس برق قدرت هستم»
  const title = titleAt(words, at)
  if (title && (title.isBeing || title.length > 1)) return undefined
  // «غزل گل آرا»
  if (name.some((_, place) => (titleAt(name, place)?.length ?? 0) > 1)) return undefined
  if (name.length > 4 || kindOf(name.map(({ key }) => key).join(''))) return undefined
  const isName = name.some((word, place) => givenNames.has(word.text) || (place > 0 && isFamilyName(word.text)))
  const text = isName ? signatureIn(textOf(name)) : undefined
  return text ? { text, length: name.length } : undefined
}

/** Who speaks: where stories begin, behind «من» or «اسمم», or alone between full stops. */
export function personAt(words: readonly Word[], at: number, before: readonly Piece[]): Person | undefined {
  if (before.some(({ kind, text }) => kind === 'person' && text.includes(' '))) return undefined
  const signed = signedAt(words, at)
  if (signed) return signed
  let next = at
  const isNamed = introductions.test(words[at]!.text)
  if (isNamed) next += words[next + 1]?.key === 'من' ? 2 : 1
  const last = before.at(-1)
  const isFirst = isNamed || !last || /^(?:self|greeting)$/.test(last.kind)
  const begin = next
  while (honorific.test(words[next]?.text ?? '') && !words[next + 1]?.mark) next += 1
  const given = words[next]
  if (!given || /\d/.test(given.key)) return undefined
  // «مهندس برق قدرت هستم»
  if (words[next - 1]?.text === 'مهندس' && isKnownTitle(`مهندس ${given.text}`)) return undefined
  const stem = (word: Word) => word.text.replace(/(?:‌ا)?م$/, '')
  // «اسمم ایلیاست», «اسمم حامده»
  const bare = given.text.replace(/(?:ست|ه)$/, '')
  const told = [bare, `${bare}ه`, bare.replace(/ا$/, 'ی')].find((text) => text !== given.text && givenNames.has(text))
  if (isNamed && told && !givenNames.has(given.text)) return { text: told, length: next - at + 1, isBeing: true }
  // «من سعیدم»
  if (
    isFirst &&
    !givenNames.has(given.text) &&
    stem(given) !== given.text &&
    givenNames.has(stem(given)) &&
    // «من بهیارم»
    (isNamed || !isKnownTitle(stem(given)))
  )
    return {
      text: textOf([...words.slice(begin, next), { ...given, text: stem(given) }]),
      length: next - at + 1,
      isBeing: true,
    }
  const behind = words[next + 1]
  // «من گل‌نسا کرمانی هستم», «من ساره میرزایی کارمند …»
  const isCalled =
    isFirst &&
    behind &&
    !behind.mark &&
    ((isBorne(behind.text) && behind.text.endsWith('ی')) || isSurname.test(behind.text)) &&
    (isNamed || everydayRank(given.text) === undefined || phraseAt(words, next + 2)?.kind === 'am') &&
    !kindOf(given.key) &&
    !isCraftsman(given.text)
  // «مانی صداقت هستم»
  const isIntroduced =
    isFirst &&
    behind !== undefined &&
    !behind.mark &&
    phraseAt(words, next + 2)?.kind === 'am' &&
    words[next + 2]!.mark === '' &&
    [given, behind].every(({ text, key }) => !kindOf(key) && !isKnownTitle(written(text)) && !isCraftsman(text)) &&
    !isKnownTitle(`${given.text} ${behind.text}`) &&
    !isAdjective(given.text) &&
    !isAdjective(behind.text) &&
    everydayRank(given.text) === undefined
  // «سلام گلی هستم گلفروشم»
  const isOnly =
    isFirst &&
    !given.mark &&
    phraseAt(words, next + 1)?.kind === 'am' &&
    words[next + 2] !== undefined &&
    isKnownTitle(written(stem(words[next + 2]!))) &&
    !kindOf(given.key) &&
    !isAdjective(given.text) &&
    !isKnownTitle(written(given.text)) &&
    !isCraftsman(given.text) &&
    !/^(?:مادر|پدر|زن|مرد|دختر|پسر|آقا|خانم)$/.test(given.text)
  const isGiven =
    (isFirst && rarer.has(given.text)) ||
    isIntroduced ||
    isOnly ||
    /^(?:ام (?:البنین|کلثوم|لیلا)|پانته آ|مه لقا|مه جبین)$/.test(`${given.text} ${behind?.text}`) ||
    givenNames.has(given.text) ||
    /^(?:الله|اله)$/.test(behind?.text ?? '') ||
    (isNamed && !isWritten(given.text)) ||
    isCalled
  if (!isGiven) return undefined
  next += 1
  const isFree = (place: number) => words[place] !== undefined && !words[place]!.mark
  while (isFree(next) && /^(?:البنین|کلثوم|آ|لقا|جبین|دخت|الدین|الله|اله|سادات|السادات)$/.test(words[next]!.text))
    next += 1
  // «علی یار جعفرزاده»
  const isJoined = isFree(next) && /^(?:یار|نقی|قلی|پسند|بیگم|بانو|ناز|بخش|خاتون)$/.test(words[next]!.text)
  if (isJoined && isFree(next + 1) && isFamily('', words[next + 1]!.text)) next += 1
  // «علی اصغر مرادی»
  if (
    isFree(next) &&
    givenNames.has(words[next]!.text) &&
    isFree(next + 1) &&
    (isFamily(given.text, words[next + 1]!.text) || isBorne(words[next + 1]!.text))
  )
    next += 1
  // «زهرا خانم»
  if (isFirst && isFree(next) && /^(?:خانمم?|آقا|خانوم)$/.test(words[next]!.text))
    return { text: textOf(words.slice(begin, next)), length: next + 1 - at }
  const family = isFree(next) && !timeAt(words, next) ? words[next]! : undefined
  // «رنجبرم» is «رنجبر», «مقدم» stays.
  const isWhole = family !== undefined && (isSurname.test(family.text) || isBorne(family.text))
  const spoken = isNamed && family && !isWhole ? family.text.replace(/ه$|ست$/, '') : undefined
  const own = family && stem(family) !== family.text && !isBorne(family.text) ? stem(family) : undefined
  const forms = [own, family?.text].filter((text) => text !== undefined)
  // «عالی‌پور»
  const isParted = isFree(next + 1) && secondPart.test(words[next + 1]!.text)
  // «سامان نیک روش»
  const isDouble = isFree(next + 1) && /^(?:نیک|خوش|پاک|حق|شاه|میر|آل|جان)$/.test(words[next]!.text)
  // «من آتنا کشاورز هستم، گریمورم»
  const isTitle = (place: number) => isFree(place) && isKnownTitle(written(stem(words[place]!)))
  const isTrade = !isTitle(phraseAt(words, next + 1)?.kind === 'am' ? next + 2 : next + 1)
  const isCraft =
    isFree(next + 1) && /^(?:کار|فروش|ساز|پز|دوز|کش|باف|آرا|بردار|بند|نویس)م?$/.test(words[next + 1]!.text)
  const isTold = (text: string) => (isCraft ? everydayRank(text) !== undefined : trade.test(text))
  const isKnown = (text: string) =>
    isParted ||
    isDouble ||
    // «اسم: ایوب چرمچی»
    (isNamed && !isFree(next + 1) && !isKnownTitle(written(text)) && !kindOf(family!.key)) ||
    // «اشکان پیروزی مسئول …»
    (isFirst &&
      isTitle(next + 1) &&
      text.length > 3 &&
      ![isAdjective, isCraftsman, isKnownTitle, isForeign, isHome].some((matches) => matches(written(text))) &&
      !kindOf(family!.key) &&
      !isTold(text)) ||
    (!isTold(text) &&
      (isFamily(given.text, text) ||
        (isFirst && text.length > 2 && (everydayRank(text) === undefined || isBorne(text)))) &&
      (isBorne(text) || !isVerb(text)) &&
      !(
        isTrade &&
        (isKnownTitle(written(text)) ||
          isKnownTitle(written(family!.text)) ||
          (isCraftsman(stem(family!)) && !isBorne(text)))
      ) &&
      (!kindOf(family!.key) || family!.text === 'آذری'))
  // «کاظمیه» is «کاظمی».
  const found =
    (spoken && spoken !== family!.text && (isFamily(given.text, spoken) || isBorne(spoken)) ? spoken : undefined) ??
    forms.find(isKnown)
  const names = words.slice(begin, next)
  if (!found) {
    const isSingle = !family || phraseAt(words, next)?.kind === 'am'
    // «اسم من ناصر هست»
    if (isNamed && /^(?:هست|است)$/.test(words[next]?.text ?? '')) next += 1
    return isFirst && (isSingle || last?.kind === 'self' || everydayRank(given.text) === undefined)
      ? { text: textOf(names), length: next - at }
      : undefined
  }
  next += 1
  let text = `${textOf(names)} ${found}`
  if (isDouble) {
    text += ` ${words[next]!.text}`
    next += 1
  }
  const more = words[next]
  if (more && !more.mark && found === family!.text && secondPart.test(more.text)) {
    text += ` ${more.text.replace(/(?:‌ا)?(?<!نا)م$|(?<=زاده|پور|نژاد|نیا|فر|راد|وند|تبار|اصل|مقدم|فرد|منش|خواه|نام)ه$/, '')}`
    next += 1
  }
  const isEnd =
    !words[next] ||
    Boolean(words[next]!.mark) ||
    /^(?:am|home|degree)$/.test(phraseAt(words, next)?.kind ?? '') ||
    timeAt(words, next) !== undefined
  // In the midst of a story it may be somebody else.
  if (
    !isFirst &&
    !(isEnd && (last!.kind !== 'word' || words[at]!.mark) && !/^(?:in|with|particle|as)$/.test(last!.kind))
  )
    return undefined
  // «اسم من بهروز تقوی هست»
  if (isNamed && /^(?:هست|است)$/.test(words[next]?.text ?? '')) next += 1
  return { text, length: next - at, isBeing: found !== family!.text }
}
