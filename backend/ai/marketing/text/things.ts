import { readFileSync } from 'node:fs'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8').trim()

/** What shops sell, and what is done for others. Each name stands for all longer ones that begin with it. */
const goods = read('./goods.txt').split(/،\s+|\n/)
const services = read('./services.txt').split(/،\s+|\n/)

/** What is true of whatever has one of these names, and no more of a name than that. */
interface Row {
  names: readonly string[]
  /** Whether other words may follow: all «عسل …» is honey, but not all «کیف …» are bags to go out with. */
  isOpen: boolean
  texts: readonly string[]
}

const readRows = (file: string): Row[] =>
  read(file)
    .split(/\n+/)
    .map((row) => {
      const [names = '', texts = ''] = row.split(' = ')
      return { names: names.replace('، …', '').split('، '), isOpen: names.endsWith('…'), texts: texts.split(' | ') }
    })

const care = readRows('./care.txt')
const pictures = readRows('./films/pictures.txt')

/** Words before the thing itself. */
const before = wordList(
  'فروش بهترین انواع پک ست بسته جعبه دستگاه هدیه سفارش معرفی مرکز خدمات ویژه فوری اقساطی عمده آنلاین فروشگاه مغازه بوتیک گلچین کارگاه‌تولید کارگاه کارخانه تولیدی پک‌هدیه تولید تولید‌و‌فروش خرید‌و‌فروش پرورش‌و‌فروش پخش تولیدی پرورش مدل مدل‌های جدید تازه نمونه‌کار مجموعه کلکسیون',
)
/** Of these, what is said of the thing itself holds too. */
const selling = /^(?:فروش(?!گاه)|بهترین|انواع|سفارش|معرفی|ویژه|فوری|گلچین|مدل|جدید|تازه|ست|بسته)\S*$/

/** «پیتزا فروشی» is a shop. */
const trade = /^(?:فروش|ساز|پز|خور|شو|شور|دوز|کوب|سرا|خردکن|گیر|گردان)ی?‌?(?:م|مون|مان)?$/

interface Place {
  index: number
  length: number
}

/** The longest of the names with which a text begins, as in «فروش ویژه کیف چرم»; none in «عکس کیف». */
function beginningOf(words: Words, names: readonly string[]): Place | undefined {
  const taken = new Set(
    before.flatMap((word) =>
      words.find(word).flatMap(({ index, length }) => Array.from({ length }, (_, next) => index + next)),
    ),
  )
  const start = words.list.findIndex((_, index) => !taken.has(index))
  return names
    .flatMap((name) => (/[او]$/.test(name) ? [name, `${name}ی`] : [name]))
    .flatMap((name) => words.find(name))
    .filter(({ index, after = '' }) => !trade.test(after) && (index === 0 || index === start))
    .sort((one, other) => other.length - one.length)[0]
}

/** «کفشای مدرسه» */
const inFull = (name: string): string =>
  name.replace(/^(\p{L}{3,})ا(ی?)(?= |$)/u, (word, thing) =>
    isEntry(`${thing}ا`) || !isNoun(thing) ? word : `${thing}‌ها`,
  )

/** Whether it is the name of something that shops sell: «کیف چرم», «پک هدیهٔ قهوه»; not «عکس کیف». */
export const isGoods = (name: string): boolean => beginningOf(readWords(inFull(name)), goods) !== undefined

/** «بافت مو», «پکیج عکاسی»: the longer name says what it is. */
export function isService(name: string): boolean {
  const words = readWords(name)
  return (beginningOf(words, services)?.length ?? 0) > (beginningOf(words, goods)?.length ?? 0)
}

/** Words that leave a thing what it is. */
const qualities = wordList(`
زنانه زنونه مردانه مردونه دخترانه دخترونه پسرانه پسرونه بانوان خانم‌ها آقایان
چرم چرمی چرم‌طبیعی طبیعی چوب چوبی فلزی استیل چدن چدنی مسی شیشه‌ای سرامیک سرامیکی سفال سفالی چینی کریستال حصیری پارچه‌ای نخی نخ پنبه
پنبه‌ای کتان لینن ابریشم ابریشمی ساتن مخمل مخملی پشم پشمی جین لی کشمیر حریر کرپ نقره طلا مروارید مهره‌ای عقیق فیروزه رزین بافت بافتنی گلدوزی مکرومه
مشکی سیاه سفید قرمز آبی سبز زرد صورتی بنفش نارنجی قهوه‌ای کرم طوسی خاکستری سرمه‌ای زرشکی یاسی طلایی نقره‌ای رنگی رنگ
بزرگ کوچک کوچیک بلند کوتاه دونفره یک‌نفره تک‌نفره دو سه چهار شش هشت نفره متری خوابه سبک نازک گرم نرم راحت راحتی تاشو
ساده شیک زیبا قشنگ خوشگل عالی باکیفیت اصل اورجینال ایرانی ترک ایتالیایی لوکس خاص مدرن کلاسیک سنتی فانتزی طرح‌دار گلدار جدید تازه نو
دست‌ساز دست‌دوز دست‌باف دستباف دستبافت خانگی خونگی محلی ارگانیک ماشینی اسپرت داغ
تابستانی تابستونی زمستانی زمستونی بهاره پاییزه پاییزی خصوصی آنلاین حضوری ریاضی فیزیک شیمی زیست ابتدایی کنکور دبیرستان ما
`)

/** «ساندویچ برای جلسات», «پیتزا بدون پنیر» */
const narrowing =
  /(?<!\p{L})(?:برای|واسه|بدون|بی|با|از|در|به|مخصوص|ویژه|و|یا|مصنوعی|یکبار|ماشین|خودرو|سگ|گربه)(?!\p{L})/u

/** What is said of a thing is true only of the whole of its name: «کیف ابزار» is no «کیف». */
function isWhole(words: Words, names: readonly string[], isOpen: boolean): boolean {
  const place = beginningOf(words, names)
  if (!place) return false
  const textOf = (from: number, to?: number) => words.list.slice(from, to).map(({ text }) => text)
  // «۶ نفره», «سایز ۴۰»
  const rest = textOf(place.index + place.length)
    .join(' ')
    .replace(/(?:(?:سایز|مدل|کد) )?\S*\p{N}\S*(?: \S+)?/gu, '')
    .trim()
  const isNamed = !rest || (isOpen ? !narrowing.test(rest) : readWords(rest).isAllOf(qualities))
  return isNamed && textOf(0, place.index).every((word) => selling.test(word))
}

function textsOf(name: string, rows: readonly Row[]): readonly string[] {
  const words = readWords(name)
  return rows.find(({ names, isOpen }) => isWhole(words, names, isOpen))?.texts ?? []
}

/** «گردنبند نقره», and not «تخت جمشید» or «شیر دادن». */
export const isGoodsAlone = (name: string): boolean => isWhole(readWords(name), goods, false)

/** What to look at before one orders it, and how it is kept. */
export const careFor = (name: string): readonly string[] => textsOf(name, care)

/** Of the advice, what one should look at before one orders. */
export const isBeforeOrder = (advice: string): boolean => /^پیش از (?:سفارش|خرید)/.test(advice)

/** What there is to film of whatever is for sale. */
export const ofGoods = ['نمای کامل، در نور روز', 'جزئیاتش، از نزدیک']

/** What there is to film of it. */
export const picturesOf = (name: string): readonly string[] => textsOf(inFull(name), pictures)
