import { asWord } from './reworded.ts'
import { day, months } from './times-and-amounts.ts'

const word = (pattern: string) => new RegExp(asWord(pattern), 'u')
const month = `(?:${months.join('|')})`
/** «خاموش کنید», «بیارید», but not «بازدید», «بهترین» */
const command =
  '(?:[بن](?!می|هتر|یشتر|زرگ|ازد|خست|ازنین)\\p{L}+|ن?کن|ن?ده|ن?شو|ن?باش|ن?دار|برگرد|بردار|نمای|فرمای)ی[دن]'

/** A sign that a reader would miss a sentence, or that he wouldn't, and how much it says. */
type Sign = readonly [points: number, sign: RegExp]

/**
 * What is asked, what has to be, and when: that counts anywhere in a text and in however few words. All points are fitted to
 * the 4400 sentences of 600 everyday texts in which somebody had marked what no summary may lack; a new sign wants them all
 * weighed anew.
 */
const binding: readonly Sign[] = [
  [1.55, /[؟?]$| یا نه\.?$/],
  [
    1.1,
    word(
      'لطفاً?|خواهش|درخواست(?: من|م)?|مهلت\\S*|می‌خوا(?:هم|م|هیم|یم)|نیاز داری?م|پیشنهاد (?:من|می‌کن(?:م|یم)|می‌د(?:م|یم))|ممنون می‌ش\\S+|(?:یادت\\S*|فراموش) ن\\S+',
    ),
  ],
  [0, new RegExp(`${asWord(command)}[.!]?$`, 'u')],
  [0.65, word('ن?کن|[بن](?:رو|ده|گو|گیر|گ?ذار|خور|خر|زن|نویس|بین|فرست|مون|بر|بند|پرس|شور)|[بن]یا(?:ر|ور)?')],
  [-0.4, /(?<!\p{L})از \p{L}+ (?:\p{L}+ )?خواست(?:ه|ند)?(?!\p{L})|(?<!\p{L})توصیه(?!\p{L})/u],
  [0.4, /^هر (?:کی|کس|کسی|نفر|خانواده|خانوار|واحد|عضو)(?!\p{L})/u],
  [0.15, word('باید|نباید|لازم(?:ه)?|الزامی|اجباریه?|ضروری')],
  [0.5, word('نباید|مناسب نیست(?:ند)?|سن مناسب|حداقل سن|ممنوعه?|خودداری|اجازه|مجاز')],
  [0.8, new RegExp(`(?<!\\p{L})تا (?:${day}|${month}|پایان|آخر|نیمه|هفته)(?!\\p{L})`, 'u')],
  [
    0.5,
    new RegExp(
      `(?<!\\p{L})(?:${day}|امشب|(?:جلسهٔ?|آزمون|نوبت) بعدی?|(?:اول|دهم|پانزدهم|بیستم) ${month})(?!\\p{L})`,
      'u',
    ),
  ],
  [0, /[\d۰-۹]{5,}|[a-z]\.[a-z]|(?:شماره|کد) (?:\S+ ){0,2}[\d۰-۹]|(?<!\p{L})(?:محل|آدرس|نشانی)(?!\p{L})/iu],
]

const others: readonly Sign[] = [
  [0.25, word(command)],
  [
    0.2,
    /(?<![\p{L}‌])(?:ن(?!می)\p{L}*[^دت\P{L}]ند|(?:کن|باش)(?:ند|ه|ن)|بش(?:ه|ن)|ب(?!لند|رند)\p{L}+[^دت\P{L}]ند|بیار(?:ه|ن)|بدن)[.!]?$/u,
  ],
  [0.5, /(?:نیست(?:ند|ن|یم)?|ندار\p{L}+|نمی‌\p{L}+|ن(?:گرفت|داد|کرد|رسید|[یآ]?[او]?مد)ه(?:‌ا\p{L}+|م|ن)?)[.!]?$/u],
  [0.95, word('ساعت (?:[\\d۰-۹]\\S*|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)')],
  [0.85, /توم[او]?ن|میلیون|میلیارد|رایگان|مجانی|دلار/],
  [0.4, word('شهریه|کرایه|ودیعه|رهن|اجاره|ورودی|ویزیت|هزینه(?:‌ش)?|قیمت(?:ش)?|حقوق|مبلغ|بلیت')],
  [0.5, /[\d۰-۹]/],
  [0.4, /درصد|برابر|نصف/],
  [0.45, word('فقط|تنها|حداکثر|حداقل|دست‌کم')],
  [0.55, word('(?:حذف|لغو|تعطیل|کنسل|قطع|بسته|خراب) (?:شد|است|می‌ش|کرد)\\S*|تعطیله|تعطیل‌اند|قطعه|خرابه|کنسله')],
  [1, word('تصمیم گرفت\\S*|(?:تصویب|مقرر|تعیین|انتخاب|قرار) شد|برنده|(?:اول|قهرمان) شد|شکست داد')],
  [0.9, word('الان|حالا|اکنون')],
  [0.8, word('در پایان|در کل|سرانجام|بالاخره|آخرش|نتیجه گرفت\\S*')],
  [0.8, /^(?:ولی|اما) /],
  [0.5, word('باعث|دلیل|علت|عامل|به خاطر|\\S+ اصلی|(?:مهم|شایع)‌ترین')],
  [
    1.15,
    word(
      'سکته|سمی|حساسیت|دیابت|تب|ورم|عفونت|درد\\S*|سرطان|کشته|جان باخت\\S*|فوت|مصدوم\\S*|زخمی|خطرناکه?|سوخته|شکسته?|خراب',
    ),
  ],
  [-0.85, word('وزیر|سخنگو\\S*|رئیس|فرماندار|استاندار|سرمربی|مدیرعامل|اتحادیه|نماینده|هواداران|مردم|شهردار|کارشناسان')],
  [-0.4, word('گفت|گفتند|می‌گوی(?:د|ند)|معتقدند|دانست|می‌گه|می‌گفت')],
  [-0.6, word('معمولاً?|بعضی\\S*|برخی|گاهی|بیشتر|بسیاری')],
  [-0.6, /^\S+(?: \S+){0,4} (?:هم|نیز)(?!\p{L})/u],
  [-0.45, /^(?:این|آن|او|همین|اون|به گفته) /],
  [-0.4, word('پیوست|ضمیمه|عکس\\S*|فیلم|قرن|دهه|کمک می‌کن\\S+')],
  [
    -0.65,
    word(
      'قشنگ\\S*|خوشحال\\S*|مهرب[او]ن\\S*|خوشبختانه|خدا رو شکر|خندیدیم|سرحال|مؤدب|مودب\\S*|عالی\\S*|خوشمزه|زیبا\\S*|خوش‌برخورد\\S*|زحمت|ممنون\\S*(?! می‌ش)|تشکر|سپاس\\S*|دلم\\S*',
    ),
  ],
  [-0.55, /(?:ستم|بودم|کردم|رفتم|گرفتم|دادم|خریدم|دیدم|شدم)(?!\p{L})/u],
  [-0.35, /ه‌ا(?:م|ند|یم)[.!]?$/],
]

const isIn = (sentence: string) => (sign: Sign) => sign[1].test(sentence)

export const isBinding = (sentence: string) => binding.some(isIn(sentence))

/**
 * What is lost when a summary leaves out each sentence: while small, the chance that its reader misses it. Losses of several
 * sentences add up.
 */
export function lossesOf(sentences: readonly string[]): number[] {
  const usual = sentences.join('').length / sentences.length
  return sentences.map((sentence, at) => {
    const points = [...binding, ...others].filter(isIn(sentence)).reduce((sum, [its]) => sum + its, 0)
    const length = Math.min(2, sentence.length / usual)
    const place = isBinding(sentence) ? 1.75 * Math.max(1, length) : 1.75 * length - 1.9 * (at / sentences.length)
    return Math.log1p(Math.exp(points + place + (at === 0 ? 2.05 : 0) - 2.6))
  })
}
