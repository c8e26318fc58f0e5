import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { unsurePartsIn } from '#backend/ai/hub/text-tools/tone-doubts.ts'
import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isUsual } from '#backend/ai/hub/words/everyday-words.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import type { Tone } from './sentences.ts'
import { spokenOrderIn } from './spoken-order.ts'
import { outOfTone } from './telephone-wordings.ts'

/** «بیمارایی»: as one speaks, and in no list of ours. */
const unknownIn = (script: string): string[] =>
  (script.match(/[\p{L}\p{M}\u200c]+/gu) ?? []).filter(
    (word) =>
      /.(?:[هون]|ایی|ا[مش]?)$/.test(word) &&
      !isVerb(word) &&
      !isName(word) &&
      ![word, word.replace(/^ال|ان$/, ''), ...word.split('\u200c')].some((part) => isWritten(part) || isUsual(part)),
  )

/** What a shorter text may do without, as plainText() writes it. Whatever else is gone somebody misses. */
const unmissed = wordSet(`
را رو واسه جهت الی با از و به در که تا ما من شما خود این اینکه انجایی ایشان برای جهت منظور لطفا ضمن سایر دیگر کلیه تمامی همه همگی حداکثر مورد توسط
سلام درود ادب احترام احتراما عرض خدمت حضور وقت وقتتون وقتتان روز روزتون بخیر خیر مقدم خسته فراوان گرم واقعا راستش خیلی بسیار صمیمانه پیشاپیش کمال نهایت
گرامی محترم عزیز عزیزم عزیزان مشتری مشتریان مشترک مشترکین کاربر کاربران همراه همراهان هموطن همشهری شهروند مهمان گیرنده تماس‌گیرنده تماس‌گیرندگان دوست دوستان
داشته شرکت
تشکر سپاس متشکرم متشکریم خوشحالیم ممنون ممنونم مرسی شکیبایی صبر حوصله صبوری درک حسن توجه اطلاع اطلاعتون استحضار ذکر لازم شایان عنوان هیچ وجه
تماس ارتباط صحبت مهم ارزشمند بسیار غیر صدای کسب شنیدن توجه بیمار مسافر مسافران ساکنان ساکنین میهمان گفت‌وگو دریافت اگاهی واحد عدد وارد فشار انتخاب شماره گیری شماره‌گیری داخلی کلید دکمه گرفتن دریافت اگر اگه کار کاری حال حاضر حاصل خوش خواهشمند صورت صورتی امکان ممکن چنانچه وجود ماه تاریخ مبلغ زمان کوتاه‌ترین اسرع
پشت خط ازاد شدن اولین همکار منتظر نوبت وصل مجموعه اقدام نسبت
`)

/** A choice that its menu couldn't say: «ماشینتان آماده شده یا نه ۱ را وارد کنید». */
const unclearChoice = /(?<=^|[.،] )(?!برای|اگر|در صورت|لطفاً)[^.،\n]{5,} [\d۰-۹] را وارد کنید/gmu

const thanks =
  /(?:^|(?<=[.!؟] ))(?:از [^.!؟]{2,40} (?:سپاسگزار|ممنون|متشکر)یم|(?:ممنون|متشکریم|تشکر|با تشکر) (?:که|از) [^.!؟]+|حضور شما [^.!؟]+ ماست)/gmu

const lostIn = (script: string, text: string): string[] => {
  const left = new Set(readWords(script).list.flatMap(({ forms }) => forms))
  return readWords(correctPersian(text.replace(thanks, '')).output)
    .list.filter(
      ({ text: word, forms }) => !forms.some((form) => left.has(form)) && !unmissed.has(word) && !isVerb(word),
    )
    .map(({ text: word }) => word)
}

/** Choices that became no menu: «نوبت تعمیر ۱، آماده شده یا نه ۲». */
const bareKeys = /(?<!(?:تا|از|ساعت|طبقه|واحد|پلاک|شعبه|و)) [\d۰-۹](?=[،.]|$)/gmu

/**
 * «شنیدن دوباره ۳» is a choice, not what somebody did, «بده» is read as said to callers, and «تعطیلیم» says "we". What
 * stands before a key says how things are: «اینترنتتون قطعه ۱».
 */
const unsureIn = (text: string, script: string) =>
  unsurePartsIn(text, script).filter(
    (word) => !/^(?:بده|ستاره|\S+[تد]ن|\S+یم)$/.test(word) && !script.includes(` ${word.slice(0, -1)} است، عدد `),
  )

/** Why a new wording may be none that callers should hear, in words of either text: read by rules that have no part in writing it. */
export const doubtsAbout = (script: string, text: string, tone: Tone): string[] => [
  // Pauses of ours would part denials from what they deny.
  ...(tone === 'formal'
    ? whatIsWrong('same', text.replaceAll('،', ''), script.replaceAll('،', ''))
    : whatIsWrong('same', text, script)),
  ...(tone === 'formal' ? (script.match(unclearChoice) ?? []) : []),
  ...(tone === 'formal' && (script.match(bareKeys) ?? []).length > 1 ? [script] : []),
  ...(tone === 'formal'
    ? [...spokenWordsIn(script), ...unsureIn(text, script), ...unknownIn(script), ...spokenOrderIn(script)]
    : []),
  ...(tone === 'brief' ? lostIn(script, text) : []),
  ...(script.match(outOfTone[tone]) ?? []),
]
