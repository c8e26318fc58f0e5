import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { addressed, isClose, roles } from './readers.ts'
import type { Wording } from './wording.ts'

/** What one also wishes, by what the letter is about. */
const wishes: Partial<Record<Matter, [RegExp, string][]>> = {
  congratulation: [
    [/آرزوی/, ''],
    [/بازنشستگی/, 'سال‌ها زحمت کشیدید؛ برایتان تندرستی و روزهایی آرام و شاد آرزو می‌کنم.'],
    [/تولد (?:فرزند|نوزاد|نوه|دختر|پسر)/, 'برای نورسیده و خانوادهٔ گرامی‌تان سلامتی و شادی آرزو می‌کنم.'],
    [/تولد/, 'برایتان سالی پر از سلامتی و شادی آرزو می‌کنم.'],
    [/سالگرد ازدواج/, 'برایتان سال‌های زیادی در کنار هم آرزو می‌کنم.'],
    [/ازدواج|عروسی|نامزدی|عقد/, 'برایتان زندگی سرشار از مهر و آرامش آرزو می‌کنم.'],
    [
      /قبول|دانشگاه|کنکور|دکترا|ارشد|التحصیل|مدرک|قهرمان|مدال/,
      'این نتیجهٔ تلاش شماست؛ برایتان موفقیت‌های بیشتر آرزو می‌کنم.',
    ],
    [/افتتاح|راه‌اندازی/, 'برایتان رونق و موفقیت آرزو می‌کنم.'],
    [/عید|نوروز|سال نو|یلدا/, 'برای شما و خانوادهٔ گرامی‌تان سلامتی و شادی آرزو می‌کنم.'],
    [/روز (?:دختر|پسر)/, 'برایتان سلامتی و شادی آرزو می‌کنم.'],
    [/روز /, 'قدردان زحمت‌های شما هستم و برایتان سلامتی و شادی آرزو می‌کنم.'],
    [/^/, 'برایتان سلامتی و موفقیت آرزو می‌کنم.'],
  ],
  condolence: [[/^/, 'برای شما و خانوادهٔ گرامی‌تان صبر و آرامش آرزو می‌کنم.']],
  thanks: [[/^/, 'لطف شما را همیشه به یاد خواهم داشت.']],
  apology: [[/^/, 'امیدوارم این عذرخواهی را بپذیرید.']],
  invitation: [[/^/, 'حضور شما مایهٔ دلگرمی ماست.']],
}

export const wishBehind = (matter: Matter, about: string): string | undefined =>
  wishes[matter]?.find(([sign]) => sign.test(about))?.[1] || undefined

/** Who is there to set right what is wrong. */
const isInCharge = (reader: string) =>
  addressed(reader)?.startsWith(roles.organisation) ||
  /^(?:صاحب ?‌?خ[او]نه|موجر|شهردار|فرماندار|استاندار|بخشدار|دهیار|نماینده|وزیر|پلیس|(?:رئیس|رییس) پلیس|تعمیر|فروشنده|پیمانکار|سازنده|شورا|هی[أئا]ت مدیره|(?:مدیر|رئیس) (?:ساختم|مجتمع|شعبه|بانک|اداره|دانشگاه|بیمارستان|فروشگاه|هتل))/u.test(
    reader,
  )

const isBoss = (reader: string) => /^(?:مدیر|رئیس|رییس|کارفرما|صاحب ?‌?کار|سرپرست)/.test(reader)
const isOfWork = /حقوق|بیمه|پاداش|اضافه‌?کار|فیش|عیدی|سنوات/

const isWrong =
  /خراب|کج شده|مسموم|بی‌کیفیت|آسیب می‌|ترک خورده|کثیف|باطل شده|قطع |قطع‌|شکست|نشت|چکه|ترکید|جرقه|(?:کار|سرد|گرم|روشن|باز|وصل|پرداخت|ثبت|صادر|واریز|رد) ن(?:می‌|شد|کرد)|گیر می‌کن|سوخت|خاموش است|بوی |کم (?:است|شده)|ضعیف|کند است|نرسید|کم کرد|جریمه کرد|نیامده|نداده‌|نداد(?:ند|ید)|اشتباه|دو ?بار|کمتر|برابر|سر ?و ?صدا|اشغال|زباله|آشغال|چاله|تاریک|خطرناک|گم شد|دزدید|نم داد|آب (?:گرم )?نداریم|صدا می‌ده|ایراد|جواب ن|بد (?:حرف|رفتار)/u
/** «ماشینم خراب شده و دیر می‌رسم», «خودم تعمیرش کردم»: nothing is left for the reader to do. */
const isOwnNews =
  /دیر(?:تر)? (?:می‌|به )|نمی‌آی(?:م|یم)|(?:پسر|دختر|بچه‌ا|فرزند)م .*نمی‌آید|نمی‌توانم .*(?:بیایم|برسم)|غیبت|مریض|بیمار(?!ستان)|بستری|حساسیت|سرما خورد/u
const isSettled = /خودم|بودجه‌\S* کم|مخالفم|(?<!شکایت )می‌(?:کنم|دهم|آورم|فرستم)/u
const asksAlready = /لطفاً|خواهش|می‌خواه|درخواست|[؟?]|(?<!(?:ه‌ا|ا?دا|کر|ست|بو|ز)د?)(?:کن|ده|فرست|ی|گذار|زن)ید(?=[.،]| )/u
const needs = /(?<! را .*)(?:لازم|نیاز|احتیاج) داریم(?! نه )/u
/** «اجاره نداده‌اید» */
const isOwed =
  /(?:اجاره|شارژ|بدهی|طلب|قسط|پول|مبلغ|شهریه|فاکتور|کرایه|صورتحساب)\S* (?:[^.]* )?(?:نداده‌اید|ندادید|پرداخت نکرد\S*ید|واریز نکرد\S*ید|تسویه نکرد\S*ید)/u
/** «سفارشتان», «نداده‌اید» */
const speaksToReader = /شما|\p{L}{2}(?<!اس|هس)تان(?!\p{L})|(?<!با|شا)ید(?!\p{L})/u

const isAddress = /(?:کوچه|خیابان|بلوار|میدان|پارک) (?!ما |مان|را |است)\p{L}+|پلاک|آدرس|نشانی/u
/** What an office has to know before it can do anything, and users forget to say: which office, what it is about. */
const numbers: [RegExp, RegExp, string][] = [
  [/بیمه/, /خسارت|هزینه|دفترچه/, 'شمارهٔ پرونده'],
  [/فروشگاه|سایت/, /سفارش|خرید|بسته|کالا|فرستاد|رسید/, 'شمارهٔ سفارش'],
  [/برق|گاز|آب|مخابرات|تلفن|اینترنت/, /قبض|کنتور|سرعت|تلفن|مودم/, 'شمارهٔ اشتراک'],
  [/شهردار|برق|گاز|اداره آب|شرکت آب/, /^(?!.*(?:قبض|کنتور))/, 'نشانی'],
  [/بانک/, /حساب|کارت/, 'شمارهٔ حساب'],
  [/دانشگاه|دانشکده/, /نمره|ثبت|کارت|شهریه/, 'شمارهٔ دانشجویی'],
  [/پست|باربری/, /بسته|نامه|مرسوله/, 'کد رهگیری'],
]

/** «نشانی: […]» for what isn't told. */
function blankFor(reader: string, core: string): string[] {
  const [, , name] = numbers.find(([office, about]) => office.test(reader) && about.test(core)) ?? []
  const isKnown = name === 'نشانی' ? isAddress.test(`${core} `) : /[\d۰-۹]{4}/.test(core)
  return name && !isKnown ? [`\n${name}: […]`] : []
}

/** The user's own sentences in the form that a letter to this reader has. */
export function inForm(wording: Wording, reader: string): Wording {
  const [core = ''] = wording.core
  if (wording.mood !== 'news' || core.includes('\n') || asksAlready.test(core) || isClose(reader)) return wording
  const isLeft = !isOwnNews.test(core) && !isSettled.test(core)
  if (needs.test(core) && isLeft && (isInCharge(reader) || isBoss(reader)))
    return { ...wording, more: ['خواهشمندم برای تأمین آن اقدام فرمایید.'], mood: 'request' }
  if (isOwed.test(core) && !isOfWork.test(core) && !/تحویل/.test(core))
    return { ...wording, more: ['خواهشمندم هرچه زودتر آن را پرداخت فرمایید.'], mood: 'request' }
  const isFault = isLeft && isWrong.test(core) && (isInCharge(reader) || (isBoss(reader) && isOfWork.test(core)))
  const isToMany = /(?:(?<!نگهب|باغب|مهم|قهرم)ان|اولیای) (?:گرامی|محترم|عزیز)$/.test(addressed(reader) ?? '')
  const isPlain = isSaid(core) && !speaksToReader.test(core) && !/^(?:چون|اگر|وقتی|بابت|از |بله|نه |متأسف)/.test(core)
  const isReport = isFault || isToMany || (isOwnNews.test(core) && (isBoss(reader) || /معلم|مدرسه|استاد/.test(reader)))
  const opening = isPlain && isReport ? 'به اطلاع می‌رساند که' : undefined
  if (!isFault) return { ...wording, opening }
  const more = ['خواهشمندم هرچه زودتر به این موضوع رسیدگی فرمایید.', ...blankFor(reader, core)]
  return { ...wording, opening, more, mood: 'request' }
}
