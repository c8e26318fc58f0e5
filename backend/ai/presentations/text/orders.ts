import { subjectOf } from '#backend/ai/hub/text-tools/subject-of-request.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'

// What people say about the text that they send: which slides they want of it, and what for.

const word = (words: string) =>
  new RegExp(`(?<![\\p{L}\\u200c])(?:${words.replaceAll(' ', '[ \\u200c]?')})(?!\\p{L})`, 'iu')

const slides = word('(?:پاور ?پوینت|اسلاید|پرزنت(?:یشن)?)(?:ی|ش|م| هایی| های| بندی)?|power ?point|slides|presentation')
const talk = word('ارا[ئی]ه(?: ای| م| ام)?|کنفرانس|سمینار|سخنرانی')
const making = word(
  '(?:درست|آماده|حاضر|تهیه|تبدیل|مرتب|طراحی|خلاصه|اسلاید|اسلاید ?بندی|پاور ?پوینت)(?:ش)? (?:کن(?:م|ی|ید|ین|یم|ه)?|بکن(?:ید|ین)?|نمایید|بفرمایید|بش(?:ه|ود)|شود|گردد)|بساز(?:م|ی|ید|ین|یم)?|بنویس(?:م|ی|ید|ین)?|بکن(?:ید|ین)? (?:اسلاید|پاور ?پوینت)|در ?(?:بیار|بیاور|آور)(?:ید|ین|م)?|(?:بذار|بگذار|بزن|بچین|بریز|ببر|قرار بده|جا بده)(?:ید|ین)?|بیا(?:د|ید)|می خوا(?:م|ستم|هم|یم|هیم)|می ?خا(?:م|ستم)|(?:لازم|نیاز|احتیاج) دار(?:م|یم)|make|create|turn',
)
/** «باید کنفرانس بدم», «فردا ارائه دارم»; «ارائهٔ خدمات را آماده کردیم» is about something else. */
const toBeHeld = word(
  '(?:ارا[ئی]ه|کنفرانس|سمینار|سخنرانی) (?:بد(?:م|یم|هم|هیم)|بده(?:م|یم)|دار(?:م|یم)|کن(?:م|یم)|لازم دار(?:م|یم)|می خوا(?:م|هم)|(?:درست|آماده|تهیه) کن(?:م|یم|ید)?|بساز(?:م|یم|ید)?)',
)
const wanting = word('می خوا(?:م|ستم|هم|یم|هیم)|می ?خا(?:م|ستم)|باید|قرار(?:ه| است| شده)|قصد دار(?:م|یم)')
/** «میخوام … رو معرفی کنم»; «باید بگیم که …» tells something, and whoever has to talk with somebody tells of their work. */
const speaking =
  /^(?!.*(?<!\p{L})با \S+(?: \S+)? (?:صحبت|حرف)).*(?<!\p{L})(?:(?:صحبت|حرف|توضیح|سخنرانی|معرفی|دفاع|شرح|نش[او]ن|ارا[ئی]ه|کنفرانس|مطرح) (?:کن|بزن|بد|بده)(?:م|یم)|بگ(?:م|یم))(?:(?: (?!که )\S+){0,3}| (?:که )?(?:چرا|چطور|چگونه) .+)$/u
/** «امروز درباره کم‌خونی صحبت می‌کنم» */
const talking = /^(?:امروز|در این (?:ارا[ئی]ه|جلسه)) .*(?:صحبت|حرف) می[ ‌]?(?:کن|زن)(?:م|یم)$/u
const subjectOfMine = /^موضوع (?:من|ما|امروز) (\S.*?)(?:ه|ست| است)$/u
/** «لطفا برای درس کارآفرینی» */
const occasion =
  /^(?:لطفاً? )?(?:برای|واسه|جهت) (?:درس|کلاس|جلسه|مدرسه|دانشگاه|ارا[ئی]ه|کنفرانس|سمینار|همایش|فردا)(?: \S+){0,4}$/
const ours = word(
  'این (?:را|رو)|(?:اسلاید|پاور ?پوینت)ش|این(?:و|م|ا|ارو| ها)?|زیر|پایین|همین|فردا|برام|برایم|واسم|لطفاً?|یه|یک|چند ?تا|چند|this|below|a|me',
)
const about = word('درباره(?:ٔ| ی)?|در مورد|راجع به|راجب|با موضوع|در خصوص|about|on')

/** «لطفا مرتبش کنید», «اینو آماده کنید»: before anything else was spoken of, that is the text. */
const tidyIt =
  /(?:(?:^|[،,.] ?|لطفاً? )(?:مرتب|خوشگل|قشنگ|آماده|درست|خلاصه|تمیز)(?:ش|شون)|(?:^|\s)این(?:و|ا ?رو|ها? ?(?:را|رو)| متن (?:را|رو)| (?:را|رو)) (?:.* )?(?:مرتب|خوشگل|قشنگ|آماده|درست|خلاصه|تمیز|تنظیم)) (?:کن|بکن)(?:ید|ین)?(?!\p{L})/u

const isOrder = (sentence: string): boolean => {
  if (sentence.length > 160) return false
  if (tidyIt.test(sentence) || (occasion.test(sentence) && !readWords(sentence).hasVerb())) return true
  if (slides.test(sentence))
    return making.test(sentence) && (ours.test(sentence) || about.test(sentence) || /کن(?:ید)?$/.test(sentence))
  if (subjectOfMine.test(sentence)) return true
  if (talk.test(sentence) && toBeHeld.test(sentence)) return true
  if (talk.test(sentence) && making.test(sentence)) return ours.test(sentence)
  return (wanting.test(sentence) && speaking.test(sentence)) || (about.test(sentence) && talking.test(sentence))
}

const told = [
  // «فرق ویروس و باکتری رو می‌خوام کنفرانس بدم»
  /^(\S+ .*\S) (?:رو|را) (?:می[ ‌]?خوا(?:م|یم|هم)|باید|قراره) (?:کنفرانس|ارا[ئی]ه|سمینار|توضیح|درس) بد(?:م|یم|هم)$/u,
  subjectOfMine,
  // «… که بگم چرا دورکاری خوبه»
  /(?:^|\s)(?:(?:توضیح|نش[او]ن) (?:بد|ده)(?:م|یم|هم)|بگ(?:م|یم|ویم)) (?:که )?((?:چرا|چطور|چگونه) .+)$/u,
  /(?:^|\s)(?:که|تا) (?:بگ(?:م|یم|ویم)|(?:نشون|نشان) (?:بد|ده)(?:م|یم|هم)|توضیح (?:بد|ده)(?:م|یم|هم)) (?:که )?(\S.+)$/u,
  /(?:^|\s)(?:برای|واسه) (معرفی \S.{1,40})$/u,
  /(?:^|\s)از (\S.{3,40}?) (?:(?:صحبت|تعریف) کن|حرف بزن|بگ)(?:م|یم)$/u,
  /^(?:لطفاً? )?(?:برای|واسه) (جلسهٔ? (?!فردا|امروز|پس|بعد|شنبه)\S+(?: \S+)?) (?:می[ ‌]?خوا|باید|قراره)/u,
  /(?:^|\s)(?:برای|واسه|به مناسبت) ((?:روز|هفته(?:ٔ|‌ی)?|جشن|سالگرد) \S+)/u,
  /(?:درباره|در مورد|راجع به|راجب|با موضوع|در خصوص)(?:ٔ|[ ‌]?ی)? (\S.*?) (?:(?:یه|یک|برای|واسه|جلوی|تو|توی) .*)?(?:کنفرانس|ارا[ئی]ه|تحقیق|پاور ?پوینت|اسلاید|پرزنت|سخنرانی|صحبت|حرف|توضیح|سمینار|بگ(?:م|یم))(?!\p{L})/u,
]
const ofWhat =
  /^(?:(?:لطفاً?|من|ما|باید|قراره|فردا|می[ ‌]?خوا(?:م|ستم|هم|یم|هیم)) )*((?!.*(?:^|\s)(?:برای|واسه|جلوی|به|تو|توی|در|از|با) .* (?:را|رو) )\S.*?) (?:را|رو) (?:.* )?(?:اسلاید|پاور ?پوینت|ارا[ئی]ه|توضیح|معرفی)(?!\p{L})/u
/** The text itself, and what nobody would call a deck. */
const notASubject = /(?:^|\s)(?:این\S*|متن|مطالب|مطلب|زیر|همین|خلاصه|موضوع|ش|قراره?|باید|می[ ‌]?خوا\S*)(?:\s|$)/u

/** «درباره فشار خون با شما حرف بزنم» */
const withWhom = / (?:با|برای) (?:شما|هم|همه|بچه|دوستان|همکار)\S*(?: \S+)?$/

/** What is wanted of us, and what about where that is said. Nothing where a sentence wants no slides. */
export function readOrder(sentence: string): { subject: string } | undefined {
  const line = sentence
    .trim()
    .replace(/[.!؟?:：]+$/, '')
    .replace(/ با (?:این|همین) (?:اطلاعات|مشخصات|مطالب|نکته[ \u200c]?ها|نکات)$/, '')
  if (!isOrder(line)) return undefined
  const named = (
    told.map((pattern) => pattern.exec(line)?.[1]).find(Boolean) ??
    (about.test(line) ? subjectOf(line) : ofWhat.exec(line)?.[1]) ??
    ''
  ).replace(withWhom, '')
  const isShown = /معرفی (?:کن|بشه|شود)/.test(line) && ofWhat.exec(line)?.[1] === named
  const asks = /^(?:چرا|چطور|چگونه) /.test(named)
  const isName = named.length < line.length && named.length <= 60 && (asks || !notASubject.test(named))
  return { subject: isName && (asks || !readWords(named).hasVerb()) ? `${isShown ? 'معرفی ' : ''}${named}` : '' }
}

interface Opening {
  subject: string
  speaker?: string
  /** What else stands in the line. */
  rest: string
}

/** «من سمیرا احمدی هستم و امروز درباره … صحبت می‌کنم» */
const introduction =
  /^(?:من|بنده) (?!(?:عضو|دبیر|مربی|دانشجو|دانش|معلم|مدیر|کارمند|کارشناس|مادر|پدر|پزشک|پرستار|مسئول|نماینده|رئیس|صاحب))(\S+(?: \S+){1,4}?) (?:هستم|ام|م)( (?:از )?کلاس \S+?)?(?: و|[،,.])? /

/** «… را اسلاید کن: یه روز …», «میخوام درباره … صحبت کنم. …» */
export function openingOrder(line: string): Opening | undefined {
  const [own, speaker, grade = ''] = introduction.exec(line) ?? []
  const after = own && openingOrder(line.slice(own.length))
  if (after) return { ...after, speaker: speaker + grade }
  const [, sentence = line, rest = ''] = /^(.+?[.!؟?:：])\s+(\S.*)$/s.exec(line) ?? []
  const found = readOrder(sentence)
  if (!found) return undefined
  // «… با این اطلاعات: اسم کافه نارنج، هر روز ۹ تا ۲۴.» lists what is to be shown.
  const isList = /[:：]$/.test(sentence) && !/[.!؟?]\s/.test(rest)
  return { ...found, rest: isList ? rest.replace(/\.$/, '') : rest }
}

const detail =
  /(?:اسلاید|پاور ?پوینت|ارا[ئی]ه|پرزنت).*\sکه (?!بگ|بتو|نشون|نشان|توضیح|بد|برا|تو |توی |قشنگ|خوب|فقط)(\S.*)$/u

/** Whoever sends as many has said there what is to be shown. */
const fewestLines = 3

/** «یه پاورپوینت بساز برای کافه‌ام که اسمش نیمکته»: something to show stands in the wish itself. */
export const isMixedWithOrder = (text: string): boolean =>
  text.trim().split('\n').length < fewestLines &&
  text
    .split(/\n|(?<=[.!؟?:])\s/)
    .slice(0, 3)
    .some((sentence) => readOrder(sentence) && readWords(detail.exec(sentence)?.[1] ?? '').hasVerb())
