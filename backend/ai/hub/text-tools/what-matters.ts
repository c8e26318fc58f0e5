import { chancesOfBeingMissed, isMessage } from './sentence-worth.ts'
import { isTold } from './untold-texts.ts'
import { soundsSpoken } from './written-persian.ts'

/** Hardly anybody misses what has so small a chance of it. */
export const idle = 0.18

/** «پس قبول هستید.», «این ثابت نمی‌کند …», «تو می‌تونی؟»: what a text comes to, its limit, and what it asks. */
const outcome =
  /^(?:پس(?! از)|بنابراین|در نتیجه|خلاصه|نتیجه|سرانجام|در نهایت|بالاخره|مهم این است)(?!\p{L})|(?:ثابت نمی‌کند|به معن\S* .* نیست)|[؟?]$/u

/** «لطفاً تا شنبه …», «از اون ژله‌ها درست کن», «شنبه ساعت ۸»: what somebody has to do, and when. */
const toDo =
  /(?<!\p{L})(?:لطفا|لطفاً|ترجیح می‌د\S+|راحت‌ترم|پیشنهادم|الزامی|(?:شنبه|جمعه|فردا|امشب) بیا(?:ید|ین)?|یاد(?:ت|تون) نره|بیعانه|پیش[ ‌]?پرداخت)(?!\p{L})|(?<!\p{L})(?:ب(?:یار|گیر|خر|ده|بر|فرست|زن|یا|گو|ذار)|کن)(?:ید|ین)?(?=[.!؟]?$| (?:که|تا|چون) )|(?:ب\p{L}{2,}|کن|بد)ی[.!؟]?$|(?<!\p{L})ن(?:ده|کن|ذار|بر|یا|گو)[.!؟]?$/u
/** Whoever misses it comes too late, or doesn't pay. */
const appointment =
  /(?:شنبه|جمعه|فردا|امشب) [^.،]{0,20}ساعت [\d۰-۹]|(?<!\p{L})(?:نفری|سهم)[^.]* (?:توما?ن|میلیون|هزار)|به کارت|(?<!\p{L})(?:آدرس|نشانی)[^.]*پلاک/u
/** «دو نفر جان باختند.», «مصرف آن خطرناک است.», «پیشنهاد می‌شود …»: what news is about, warnings, and what is to be done. */
const weighty =
  /(?<!\p{L})(?:(?:مهم|بزرگ)‌ترین (?:کار|اثر|کتاب|دستاورد|خدمت|علت|عامل)\S*|پیام اصلی|پیشنهاد می‌(?:شود|کنم|کنیم)|درخواست می‌(?:شود|کنم|کنیم)|باید [^.،]*(?:تا (?:فردا|پایان|آخر|[\d۰-۹])|فور|هر ?چه زودتر)|جان (?:باخت|سپرد|خود را از دست)|(?:دست|پا|سر|مچ|لگن)\S* (?:\S+ )?شکست|تلفات|زخمی|خطرناک|ممنوع|سمی(?!\p{L})|کشنده|مرگبار|خفگی|انتخاب شد|رئیس شد|نایب‌?رئیس|اورژانس|نابود|ویران|کشته|سقوط|خشک شد|منقرض)/u
/** «اسکندر آن را آتش زد.»: the turns of a history. */
const turn =
  /(?<!\p{L})(?:آتش زد|شکست|پیروز|فتح|امضا|تسلیم|درگذشت|ترور|استقلال|تأسیس|اختراع|کشف|ساخته شد(?!ه)|آغاز شد|پایان یافت|برکنار|تبعید|انقلاب)/u
/** A lesson or a tale ends with what came of it, news don't. */
const news = /(?<!\p{L})(?:گفت|افزود|اعلام|خبر داد|گزارش|به گفته|دیروز|امروز(?!ی)|بامداد|سخنگو|استاندار|مدیرعامل)/u

/** How much each sentence matters, and what kind of text they make. */
export function weigh(sentences: readonly string[], stays: (sentence: string) => boolean) {
  const isToSomebody = isMessage(sentences) || soundsSpoken(sentences.join(' '))
  const isLesson = !isToSomebody && !sentences.some((one) => news.test(one))
  const isHistory = isLesson && sentences.filter(isTold).length > sentences.length * 0.6
  const chances = chancesOfBeingMissed(sentences).map((chance, at) => {
    const sentence = sentences[at]!
    if (stays(sentence) || (chance > idle / 2 && outcome.test(sentence))) return 1
    if (isToSomebody) return appointment.test(sentence) ? 1 : toDo.test(sentence) ? Math.max(chance, 0.97) : chance
    const isTurn = isLesson && (turn.test(sentence) || (isHistory && at === sentences.length - 1))
    return isTurn || weighty.test(sentence) ? 1 : chance
  })
  return { chances, isToSomebody, isLesson }
}
