import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { monthNames } from '../text/dates.ts'
import { isFamilyName } from '../text/latin-names.ts'
import { isSurname } from '../text/read-name.ts'
import { isHome } from '../text/read-parts.ts'
import { roleInEnglish } from '../text/roles-in-english.ts'
import { skillInEnglish } from '../text/skills-in-english.ts'
import { isEmployer, kindOf } from './lexicon.ts'
import { timeAt } from './times.ts'
import { isKnownTitle } from './titles.ts'
import { keyOf, phraseAt, textOf, type Word, written } from './words.ts'

/** Everyday words that stand behind a company's own name: «آرین صنعت», «نوین چرم», «نگین غرب». */
const borne = wordSet(`
  صنعت صنایع سازه گستر پرداز پردازش تجارت تجهیز نوین نو نوآور تک وب نور مهر پارس پارسیان ایران ایرانیان آریا البرز خلیج فارس توس شرق غرب شمال جنوب مرکز مرکزی خاور
  سبز آبی سرخ سفید سیاه طلایی نقره‌ای زرین سیمین آباد جوان برتر برتران بزرگ ملی سیر سفر بار بر موتور خودرو یدک قطعه طب دارو درمان سلامت شیمی پلیمر پلاست پلاستیک لاستیک چرم چوب فلز فولاد
  آهن مس شیشه سنگ سرام باتری تابلو رایانه سیستم ارتباط ارتباطات الکترونیک الکتریک نیرو انرژی پویا پیشرو پیشگام هوشمند دکور استایل مد هنر فیلم گرافیک نشر کتاب شهر سرا سرای خانه کده
  گاز نفت آب خاک باد آسمان دریا کویر کوه دشت باغ گل گلستان لاله یاس رز نیلوفر ستاره ستارگان خورشید ماه آفتاب مهتاب سپهر کیهان جهان جهانی دنیا پی پک پارت پالاس سیتی پلاس مارکت شاپ
  سنتر گروپ گروه لند مال تاور استار گلد پرس پرینت لیفت جم دانش اندیشه خرد راه راهبرد راهکار افق آینده فردا امروز فن فناوری فناوران آوران سازان کاران گستران پردازان پوشش پوش پوشاک بافت نخ
  کالا بازار کیش ارم انقلاب آزادی جمهوری استقلال وحدت قدس ولیعصر بهشتی الزهرا توحید نمونه مجاز آقا خانم حاج خان بابا عمو دایی ننه پیوند آرا آسا افزار افزا رسان ترابر تهویه توربین پمپ لوله کابل سیم
  نان شیر لبن لبنیات زعفران خشکبار پسته گوشت مرغ ماهی میوه عسل غذا نوش چای قهوه کوروش داریوش مشار دانشوری مخزن سبزدشت جی ان دانا دیزل پور نژاد زاده نیا فر کیان نگار نما نمای تصویر صدا رسانه تبلیغ رنگ کاشی سیمان فوم بتن پلازا ونوس توسعه
`)
/** Nothing but names when they stand there, though the dictionary has them. */
const brands = wordSet(`
  پارس پارسیان آریا البرز توس نوین ایرانیان سپهر کیهان کوروش داریوش لاله یاس رز نیلوفر خورشید مهتاب ارم سیمرغ خزر زاگرس دماوند سهند سبلان الوند کارون پرنسس مهراد پاسارگاد پرسپولیس هخامنش آپادانا ققنوس هما شاهین عقاب
  البرز مغان پاکزاد میلاد ولیعصر زمزم کوثر رازی فارابی سینا سعدی حافظ فردوسی خیام مولوی نگین مروارید الماس زمرد یاقوت فیروزه مرجان صدف گوهر تابان درخشان رخشان خاور باختر نوید نوید سروش پیام امید آرمان اطلس اقیانوس آتلانتیک
  پاستور گلستان بوستان بهاران بهار نوروز یلدا مهرگان شاندیز ارس تیسفون نیکان نیاوران تجریش ونک کوروش آسیا پویش رهنما راهنما
`)
/** No employer is called so, wherever they stand. */
const foreign = wordSet(`
  هنوز هنوزم همیشه معمولا معمولاً گاهی اغلب همزمان همزمانم دوباره مجددا مجدداً واقعا واقعاً اصلا اصلاً مخصوصا مخصوصاً البته شاید خلاصه بالاخره آخر آخرش متاسفانه متأسفانه خوشبختانه یعنی مثلا مثلاً مثل حتی عملا عملاً رسما رسماً
  مستقیما موقت موقتا موقتی دائما جدیدا تازه اخیرا اخیراً قبل بعد وسط وسطش مال متعلق خودم خودمه خودمو خودمون خودش خودشون واسه بابت بخاطر بدون ضمن کنارش کنار همونجا اونجا اینجا آنجا هرروز هفته هفته‌ای ماهی ساعتی
  روبروی روبه‌روی نبش جنب نزدیک نزدیکی داوطلبانه ماهانه ماهیانه روزانه سالانه رایگان مجانی افتخاری شبا صبحا عصرا ظهرا روزا جمعه‌ها تعطیلات تابستونا زمستونا امریه سرباز سربازی سربازیم سربازیمم شیفت شیفتی اضافه‌کاری حقوقم حقوقش حقوقمو وظیفه وظیفم وظیفه‌ام وظایفم وظایف مسئولیت مسئولیتم مسئولیتش کارم کارمم کارش کاراش کارای کارهای
  لاین گذرنامه پشت پای خیلی دستم دستمه زیردست زیردستم باهام باهاشون ازم پیشش پیششون تقریبا حدودا کارآموزی کارورزی طرحم طرحمو سمت سمتم عنوان پاره‌وقت نیمه‌وقت تمام‌وقت دورکاری دورکار حضوری پروژه‌ای قراردادی پیمانی روزمزد ساعتی پورسانتی نفره نفری
  همکار همکارا همکارام مشتری مشتریا مشتریام مشتری‌ها رئیسم مدیرم صاحبش صاحبکار صاحبکارم داشتم داریم داره گرفتم شده بوده کل تمام چندین چندتا خیلیا همگی تعدیل اخراج استعفا ورشکست تعطیل منحل ورشکسته مدتی مدت درآمدم
`)
/** Behind a name they say what somebody did there or how. */
const ofWork = wordSet(`
  لاندری خشکشویی اتو ویزا بلیط رزرو رزرواسیون استوری کپشن ریلز پیمانکاری لیست پیج هماهنگی پیگیری زبان ریاضی قرآن عربی فیزیک ادبیات نقاشی یک دو سه چهار پنج شش هفت هشت نه ده کار حقوق بیمه قرارداد سابقه رسمی طرح دفتری میدانی سفارش سفارشات مشتریان پرسنل نیرو پرونده پرونده‌ها تلفن تلفن‌ها تلفنا فاکتور فاکتورها چک خرید فروش پخش تحویل ارسال ثبت نامه نامه‌ها جلسات جلسه استخدام آموزش کلاس شب روز صبح عصر ظهر
  ساعت اول دوم سوم پشت پای سر روی دم زیر بالا پایین جلو در داخلی عمومی ساده معمولی حرفه‌ای
`)
const directions = /^(?:شمال|جنوب|شرق|غرب|مرکز|مرکزی)$/
const titled = /^(?:شهید|شهدای|دکتر|استاد|مهندس|حاج|حاجی|آقای|خانم|سید|امام|حضرت|اوستا)$/
const numbered = /^(?:ایستگاه|کد|منطقه|ناحیه|شماره|شعبه|فاز|واحد|نمایندگی)$/
/** «آسانسورسازی», «گیاهپزشکی», «نمونه دولتی»: what an employer does or is, not what it is called. */
const branch =
  /^(?:غیر)?‌?(?:دولتی|انتفاعی|اسلامی|سنتی|المللی|التحریر|چینی|ایتالیایی|آلمانی)$|(?:سازی|گری|پزشکی|شناسی|کاری|فروشی|دوزی|شویی|بافی|پزی|درمانی|یابی|رسانی|گذاری|بندی|داری|مندان)$/

const stem = (text: string) => text.replace(/(?:‌ا)?م$/, '')
/** «مشهدم», «سعادت آباد» */
const isTown = (words: readonly Word[], at: number): boolean =>
  isHome(words[at]!.text) || isHome(stem(words[at]!.text)) || isHome(`${words[at]!.text}‌${words[at + 1]?.text}`)

export const isProper = ({ text, key }: Word): boolean =>
  !branch.test(text) &&
  (givenNames.has(text) ||
    isFamilyName(text) ||
    isSurname.test(text) ||
    // «حیدری»
    givenNames.has(text.replace(/ی$/, '')) ||
    // «رشتی»
    isHome(text.replace(/ی$/, '')) ||
    isEmployer(key) ||
    brands.has(text) ||
    !(kindOf(key) || isWorkWord(text) || isWritten(written(text))))

/** «استخدام»: what one is in charge of, or knows how to do. */
export const isWorkWord = (text: string): boolean =>
  ofWork.has(text) || skillInEnglish(text) !== undefined || roleInEnglish(`مسئول ${text}`) !== undefined
/** «نوبت دهی» */
const isWork = (words: readonly Word[], at: number): boolean =>
  [2, 1].some((length) => at + length <= words.length && isWorkWord(textOf(words.slice(at, at + length))))

export const isForeign = (text: string): boolean => foreign.has(text)

/** Nothing of a name begins there. */
const isBorder = (words: readonly Word[], at: number): boolean =>
  words[at]?.mark !== '' ||
  timeAt(words, at) !== undefined ||
  isKnownTitle(written(words[at].text)) ||
  !/^(?:undefined|place|unit|role|skill|and|verb|particle|also)$/.test(`${phraseAt(words, at)?.kind}`)

/** Whether the name that began at `from` goes on with the word at `at`, surely ends there, or nobody can say. */
export function goesOn(words: readonly Word[], from: number, at: number): 'on' | 'ended' | 'unsure' {
  const next = words[at]!
  if (isForeign(next.text)) return 'ended'
  const name = words.slice(from, at)
  const isTitled = titled.test(name.at(-1)?.text ?? '')
  // «دنیای اقتصاد»
  const isKnown = name.some((_, place) => isEmployer(keyOf(words.slice(from + place, at + 1))))
  if (isTitled || isKnown || isTown(words, at) || numbered.test(next.text)) return 'on'
  const isNamed = name.some((word, place) => isProper(word) || titled.test(name[place - 1]?.text ?? ''))
  // «کارخانه آرد جنوب رسمی بودم», but «دفتر اسناد رسمی …»
  if (!isNamed) return name.length > 1 && ofWork.has(next.text) && name.at(-1)!.text !== 'اسناد' ? 'ended' : 'on'
  // «مطب دکتر حسینی», «شرکت گلرنگ», «… فارس»: nothing but a town comes behind them.
  const person = name.slice(name.findIndex(({ text }) => titled.test(text)) + 1)
  const isPerson = person.length < name.length && !(person.length === 1 && givenNames.has(person[0]!.text))
  const isWhole =
    isPerson ||
    name.some((_, place) => isEmployer(keyOf(name.slice(place)))) ||
    (name.length > 1 && isHome(name.at(-1)!.text))
  // «سالن الهه ناز کرج رنگ و مش …»
  const isTold = isPerson || isHome(name.at(-1)!.text)
  if (isWhole && isTold && !(directions.test(next.text) || monthNames.includes(next.text) || isProper(next)))
    return 'ended'
  const isBorne = borne.has(next.text) || phraseAt(words, at)?.kind === 'place'
  if (isWork(words, at) && (isWhole || !isBorne)) return 'ended'
  const isFamily = person.length === 1 && person.length < name.length
  if (isBorne || isFamily || isProper(next) || titled.test(next.text)) return 'on'
  // «شرکت الکترو فراز بودم»
  return isBorder(words, at + 1) ? 'on' : 'unsure'
}

/** Whether the last word of a name surely belongs to it. */
export const isSurelyNamed = (name: readonly Word[]): boolean =>
  name.length > 0 && (isProper(name.at(-1)!) || borne.has(name.at(-1)!.text))
