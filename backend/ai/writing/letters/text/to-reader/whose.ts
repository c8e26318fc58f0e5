import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { endsItself, isRelative, isTopic } from '../possessions.ts'
import { isLight } from './who-does-it.ts'
import { hasMark, isObject, isPreposition, type Token } from './words.ts'

/** What things have, too: «قبض گاز … مبلغش زیاد است». */
const ofThings = wordSet(`
قیمت مبلغ هزینه یکی فیش خلاصه مشابه ادامه نمونه قبض مدرک بقیه صفحه موتور باتری صدا بند درب لبه پایه کلید پارچه متن جزییات نتیجه دلیل علت دوز لیست مدل چراغ لاستیک اینه دکمه زیپ استین جلد ظرفیت برگ شاخه ریشه سقف کف مهلت تعمیر رنگ اندازه شماره تاریخ جنس کیفیت در بقیه اصل رسید عکس فایل لینک جا همه خود موعد وقت زمان قفل پول درست فیلم اسم نام سررسید اسکن نسخه کپی تصویر ارسال گارانتی قطعه اب شیر مصرف وزن سایز طعم مزه بو دوام ساخت نصب پشتیبانی حمل قسط
`)
/** Nobody but people has them. */
const ofOnesOwn = wordSet(`
چک لپتاپ لباس سابقه ضمانت امانتی امضا کارت حساب شماره خانه ماشین پول وسایل وسیله مدارک مدرک کلید سفارش قرارداد رزومه نوبت نظر کیف کتاب لباس دست پا سر حال وکیل کارگر راننده شاگرد ادرس ایمیل پیام پیشنهاد درخواست پرونده بسته خرید بدهی چک قسط اجاره کرایه شهریه حقوق مرخصی
سگ گربه مهمان میهمان تکلیف مشق نمره غیبت کلاس درس کفش موتور دوچرخه گوشی موبایل امانت سهم طلب زحمت لطف کمک محبت وقت نامه جواب پاسخ تصمیم اسم نام تولد ازدواج عروسی موفقیت استخدام دعوت معرفی سلامتی خودرو فیلم عکس دفتر میز پارچه
`)

const doneToPeople =
  /^(?:استخدام|دعوت|معرفی|ملاقات|خوشحال|ناراحت|کمک|اذیت|همراهی|صدا|معطل|راهنمایی|خبر|ناامید|بدرقه|مطلع|بیدار|انتخاب|تشویق|اخراج|بغل|دعا|دوست|ثبت\u200c?نام)$/
const alwaysPeoples =
  /^(?:خود|برای|همراه|کنار|پیش|منتظر|نگران|عاشق|دنبال|یاد|خوش|حواس|خواب|خیال|مبارک|دل|.{2,}[دت]ن)ش(?:ان)?$/
const belongsTogether = /^(?:این|ان|ماه|هفته|سال)$/

/** Whose the noun at this place is, which is said to be somebody's: «پولش», «قیمتش»; nothing where it is nobody's. */
export function ownerOf(words: readonly Token[], index: number): 'reader' | 'thing' | 'unsure' | undefined {
  const [{ text, clause }, next] = [words[index]!, words[index + 1]]
  const before = words.slice(0, index)
  const plain = text.replaceAll('\u200c', '')
  // «پسش بیاره»
  if (plain === 'پسش') return undefined
  if (alwaysPeoples.test(plain) || (/^(?:نام|اسم)ش$/.test(plain) && before.at(-1)?.text === 'به')) return 'reader'
  const [, owned = '', owner] = /^(.{2,}?)\u200c?ا?(ش|شان)$/.exec(text) ?? []
  // «چکش برگشت خورد» is no hammer.
  const isWhole =
    // «پشه‌کش»
    /^(?:قبل|بعد)ش$/.test(plain) ||
    endsItself.has(plain) ||
    /\u200c(?:کش|فروش|پوش|تراش)$/.test(text) ||
    (isEntry(plain) && plain !== 'چکش') ||
    isVerb(text)
  if (!owned || isWhole) return undefined
  const thing = owned.replaceAll('\u200c', '').replace(/ها?ی?$/, (ending) => (ending.startsWith('ها') ? '' : ending))

  // «اتاقمان شوفاژش خراب است»
  const topic = words[index - 1]
  const isTopics =
    topic?.clause === clause &&
    /.{3}(?:[^ا]م|مان)$/.test(topic.text) &&
    isTopic(topic) &&
    !isPreposition(words[index - 2]) &&
    words[index - 2]?.clause !== clause
  if (isTopics) return 'thing'
  // «عوضش کنید», but «دعوتش کردیم»
  const isDone = isLight(next) && !isPreposition(words[index - 1])
  if (isDone && !doneToPeople.test(thing))
    return ofOnesOwn.has(thing) && thing !== 'اجاره' && !before.some(isTopic) ? 'reader' : 'thing'
  // «ممنون بابت هدیه، خیلی دوستش داشتم»
  if (thing === 'دوست' && before.some(isTopic)) return 'unsure'
  // «سر جایشان»
  if (thing === 'جای' && topic?.text === 'سر') return 'thing'
  // Things are no «شان».
  const areMany = before.some((one) => /ها(?:ی.*)?$/.test(one.text))
  if (owner === 'شان' && !areMany) return 'reader'
  // «حقوق این ماهش» is altogether theirs; in «کابینت نصب شد، پولش را …» something else was spoken of.
  const start = before.findLastIndex(
    (one) => one.clause !== clause || !(isTopic(one) || belongsTogether.test(one.text)),
  )
  const others = before.slice(0, start + 1)
  const isSpokenOf = others.some((one, at) => isTopic(one) && !isVerb(others[at + 1]?.text ?? ''))
  // «پل عابر پیاده پله برقیش خراب است»
  if (index - start > 4 && !isObject(next) && !ofOnesOwn.has(thing)) return 'unsure'
  if (ofThings.has(thing) && (isSpokenOf || !ofOnesOwn.has(thing))) return 'thing'
  if (ofOnesOwn.has(thing) || isRelative(words[index]!) || !isSpokenOf) return 'reader'
  // «شوفاژ سرد است و رادیاتورش …»
  const isFirst =
    hasMark(words[index]!) ||
    /^(?:و|که|چون|ولی|اما|اگر)$/.test(words[index - 1]?.text ?? '') ||
    isVerb(words[index - 1]?.text ?? '')
  // «از لطفش ممنونم، کیکش …»
  const wasTheirs = others.some((one) => /^(?:لطف|زحمت|محبت|کمک)\S*ش$/.test(one.text))
  return isFirst && !isObject(next) && !wasTheirs ? 'thing' : 'unsure'
}
