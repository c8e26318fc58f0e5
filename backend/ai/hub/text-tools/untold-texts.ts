import { isPastStem } from '../words/verbs.ts'

const past =
  '(?:شد|کرد|رفت|بود|گفت|داشت|گرفت|زد|[او]ومد|آمد|داد|دید|رسید|خرید|م[او]ند|خواست|خورد|فهمید|سوخت|ساخت|گذاشت|افتاد|آورد|ن?شست|پرسید|دوید|خندید)'
/** «مدیر می‌گوید نمی‌خواستیم …» tells what somebody else did. */
const myDeed = new RegExp(`^(?!.*(?:گفت|می[ ‌]?گوی)).*${past}ی?م(?!\\p{L})`, 'u')
const deed = new RegExp(`${past}(?:ه است|ند|ن)?[.!]?$`, 'u')
const mine =
  /(?<!\p{L})(?:(?:پدر|مادر)(?:بزرگ)?م|(?:پسر|دختر|همسر|شوهر|خانم|خواهر|برادر|دوست)م|بابام|مامانم|(?:مدرسه|خانه|روستای|محله|کوچه|کافه) ما)(?!\p{L})/u
const once =
  /^(?:\S+ )?(?:(?:پیر)?(?:مرد|زن)|پسر|پسرک|دخترک|دختر|پادشاه|شاه|کشاورز|تاجر|چوپان|دهقان|درویش|شیر|روباه|گرگ|الاغ|خر|سگ|گربه|موش|خرگوش|کلاغ|گنجشک|کبوتر|مورچه|لاک‌پشت|مرغ|خروس|قورباغه|ماهی|شاهزاده)(?:‌?[یا]ی?| \S+ی) |^ملانصرالدین |^(?:دو|سه) (?:برادر|خواهر|دوست|ماهی|قورباغه|کلاغ|سگ|گربه|همسایه|مرد|زن|پسر)(?!\p{L})|(?<!\p{L})(?:روزی(?! (?:[\d۰-۹]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند|نیم))|روزگاری|یکی بود|ی[هک] (?:روز|شب)|(?:چند|فردای) (?:آن )?روز(?: بعد)?|ناگهان|پرسید|جواب داد|فریاد زد)(?!\p{L})/u
/** What somebody thinks of a thing is only fair as a whole. */
const verdict =
  /(?<!\p{L})(?:به نظرم|پیشنهاد می‌?کنم|راضی(?:‌?ا?م| (?:بود|هست)ی?م)|ن?می‌?ارز\S+|خوش(?:م|مان|مون) (?:آمد|[او]مد)|با (?:این|توجه به) قیمت\S*|سایزش|در کل|برای کس(?:ان|ای)ی که .*خوب\S*)(?!\p{L})/u
/** «… را نریخت.», «… زندگی می‌کردند.» */
export const isTold = (sentence: string) =>
  sentence
    .replaceAll('آ', 'ا')
    .split(/[^\p{L}]+/u)
    .some((word) => isPastStem(word.replace(/(?:ند|ی?م)$/, '')) || isPastStem(word.replace(/^ن|(?:ند|ی?م)$/g, '')))
/** What somebody has lived through or tells of his own follows from what was before, sentence by sentence. */
export function isStory(sentences: readonly string[]): boolean {
  const count = (sign: RegExp) => sentences.filter((sentence) => sign.test(sentence)).length / sentences.length
  // Who asks for advice tells all that it depends on.
  if (count(/به نظرت|چه ?کار کنم|چیکار کنم|نمی‌?د[او]نم|(?:ب\S+|کن)(?:م|یم) یا .*؟$|بد[او]نم می‌?ت/u) > 0) return true
  // «از دیروز تب داره …، بیارمش؟»
  if (count(/[؟?]$/u) > 0 && count(/استفراغ|ورم|بی[‌ ]?حس|سرگیجه|قرص|(?:تب|درد) (?:دار[هم]|کرده|می‌?کن)/u) > 0)
    return true
  if (/گزارش|صورت‌?جلسه|(?<!\p{L})جلسه(?!\p{L})/u.test(sentences[0]!)) return false
  if (
    count(
      /^(?!.*(?:پرسید|گفت)).*[؟?]$|لطفا|خواهش|درخواست|تقاضا|انتظار دار|^(?!.*گفت).*(?:کن|بفرست|بده|بیار)ید[.!]?$/u,
    ) > 0
  )
    return false
  if (count(verdict) > 0 || /^(?:از )?این .*[^ا]ی?م[.!]?$/u.test(sentences[0]!)) return true
  const deeds = count(myDeed) + count(deed)
  const told = sentences.filter(isTold).length / sentences.length
  return (
    count(myDeed) > 1 / 4 ||
    (count(mine) + count(myDeed) > 0 && Math.max(deeds, told) > 0.55) ||
    (count(once) > 0 && told > 0.6 && count(/[\d۰-۹]/) < 0.3)
  )
}

const step =
  /(?<!\p{L})(?:قاشق|پیمانه|حرارت|قابلمه|تابه|در فر|خمیر|تفت|سرخ|آبکش|خرد|رنده|ورز|قاطی|بپزید|بجوشانید|بزنید|بریزید|دم کنید|سرو کنید|دکمه|گزینه|کلیک|وارد کنید|وصل کنید|پیچ را|انتخاب کنید|وارد \S+ (?:\S+ )*شوید|ابتدا|سپس)(?!\p{L})/u
const article = /^(?:ماده|بند) ?[\d۰-۹]|^(?:این )?قرارداد .*(?:بین|میان) /u
/** «پوشال نو را بچینید و خیس کنید.», but «لطفاً تا شنبه پرداخت کنید.» is a wish. */
const order = /^(?!.*(?:لطفا|گرامی|محترم|عزیز|اگر)).*(?<!\p{L})(?:[بن]\p{L}{2,}|ن?کن)ید(?!\p{L})/u
/** A recipe, instructions for a device, a contract: with a part left out they are wrong. */
export const needsAll = (sentences: readonly string[]) =>
  sentences.filter((sentence) => order.test(sentence)).length > sentences.length * 0.6 ||
  sentences.filter((sentence) => step.test(sentence) && /ید(?!\p{L})/u.test(sentence)).length >
    Math.max(2, sentences.length / 4) ||
  sentences.slice(0, 3).some((sentence) => article.test(sentence))
