import { jointBetween } from '../words/compounds.ts'
import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isParticiple } from '../words/predicates.ts'
import { isVerb } from '../words/verbs.ts'
import { apart } from './joined-words.ts'
import type { Correction } from './spelling-rules.ts'
import { writtenWord } from './spoken-endings.ts'
import { isWordForm } from './word-forms.ts'

const isKnown = (word: string) =>
  everydayRank(word) !== undefined ||
  isWritten(word) ||
  isVerb(word) ||
  givenNames.has(word) ||
  writtenWord(word) !== word

/** By itself, and not only as a part of others: the dictionary has «گشایی» too. */
const isSaid = (word: string) =>
  word.length < 3 || isUsual(word) || isVerb(word) || givenNames.has(word) || writtenWord(word) !== word

/** They stand by themselves only in other places: «کار خانه» and «ساعت فروش» are two words each. */
const lastParts =
  'گاه|گو|گویی|کننده|کنندگان|آمیز|مند|مندی|ناک|ستان|خواهی|کش|کشی|گیری|ساز|سازی|بند|بندی|نویس|نویسی|گذاری|رسانی|شویی|دهی|یابی|پذیر(?!ش)|پذیری|شناس|شناسی|آموز|آموزان|آموزی|(?<=(?:دست|پیش|گران|ارزان|خرده|عمده|کهنه|میوه|سبزی|گل) )فروش|فروشی|افزار|افزاری|(?<!(?:پاسخ|قسمت|اعلام|اصلاح|ماه|کار|سفارش|بار|روز) )نامه|دوز|دوزی|باف|بافی|پیچی|آرا|آرایی|نگار|برداری|پزشک|پزشکی|التحصیلی?|التحصیلان|التحریر|العاده|مدیره|دبستانی|آوری|اندازی|لیسانس|دیپلم|سوزی|نشانی|(?<=(?:دارو|آشپز|کتاب|قهوه|دبیر|سفارت|تصفیه|صاحب|نمایش|رود) )خ(?:ا|و)نه|پله|جوش|ریزی|درمانی|(?<=(?:مقدمه|زمینه|میوه) )چینی|پزی|سنجی?|نوردی?|خواری?|گرد[او]ن|(?<=(?:نیکو|خلاف|خراب|دست|فریب) )کاری|انداز|فاکتور|پرداخت|گشایی|نشین'

/** The first of two parts, with what joins it to the other in one word that people know. */
function asOne(first: string, last: string): string | undefined {
  const whole = first + last
  const [stem] = withoutEnding(whole)
  // «آن گاهی می‌آید»
  // «یا بند می‌آید», «هم خانه و هم مدرسه», «رفت وآمد»
  if (/^(?:به|با|تا|در|از|بر|یا|یک)$/.test(first) || (first === 'هم' && everydayRank(last) !== undefined))
    return undefined
  if (last.startsWith('و') || stem.length <= first.length || whole === 'آنگاهی') return undefined
  // «دیجی کالا» writes itself with a joiner.
  if (first === 'دیجی') return `${first}‌`
  if (everydayRank(whole) !== undefined) return first
  if (isWritten(`${first}‌${last}`) || isWritten(`${first}‌${last.replace(/(?<=.{3})ان$/, '')}`)) return `${first}‌`
  // «شکست نهایی» are no «شکستن‌هایی».
  return isUsual(whole) && stem.length > first.length + 1 ? first : undefined
}

/** Two words that stand beside each other in other ways too: «نام شخص» is no «نامشخص», «زیر زمین» may be "under the ground". */
const besideEachOther =
  /^(?:در|بر|از|به|تا|با|که|و|را|هم|این|آن|هر|چه|نه|ما|من|تو|او|سه|دو|یک|هیچ|همه|بی|نا|ای|بود|شد|کرد|کن|شو|پیش|باز|مورد|نام|چند|نیم|ماه|سال|روز|خود|متر|یکی|قرار|بار|شاد|کولر|فشار|اتاق|بنی|تیک|استان|راه|زیر|رو|سر|نمی?|می|غیر|وارد|دل|بچه|پاک|خون|آب|دست|پا|کم|پر|هشت|هفت) |^(?:محمد|علی|امیر|شاه|شهر|بندر|نادر|باب|ولی|کار) | (?:کار|خ[او]نه|گیر|روز|نامه|شب|سال|جان)$/

/** «لیمو شیرین», «موتور سواری»: what most people write as one, though both parts are words. */
const isTorn = (first: string, last: string) =>
  first !== last &&
  first.length > 2 &&
  last.length > 2 &&
  !isVerb(last) &&
  !isParticiple(last) &&
  !besideEachOther.test(`${first} ${last}`) &&
  // «پیر مردا»
  [first + last, `${first}‌${last}`, first + last.replace(/ا$/, '')].some(
    (whole) => everydayRank(whole) !== undefined || isCommon(whole),
  )

/** «کار خانه», «نگه داری»: two words, or one that was torn? */
export const tornInDoubt = (text: string): string[] =>
  [...text.matchAll(/(?<![\p{L}‌«])(\p{L}{2,}) (?=(\p{L}{3,})(?![\p{L}‌]))/gu)].flatMap(([, first, last]) =>
    !/^(?:از|به|با|بر|در|تو|تا|ما|من|هر|هم|یک|دو|سه|چه|چند|نه|سر|مورد|این|آن|آب|دی|ولی|فشار|کولر)$/.test(first!) &&
    (last === 'داری' || (!isVerb(last!) && !isParticiple(last!))) &&
    (everydayRank(first! + last!) !== undefined ||
      isCommon(first! + last!) ||
      // «برق کار», «دفتر خونه»
      (/^(?:کار|خ[او]نه|گیر)$/.test(last!) && isNoun(first! + last!.replace('ون', 'ان'))))
      ? `${first} ${last}`
      : [],
  )

/** Words that were written as one, and single ones that were written as two. */
export const tornWords: Correction[] = [
  // «هیچوقت», «اینقدر»
  {
    pattern: /(?<![\p{L}‌])(هیچ|این|آن|همین|همان)(وقت|کس|کدام|یک|قدر|طور|گونه)(?![\p{L}‌])/gu,
    correct: (_, before, word) => `${before}‌${word}`,
  },
  { pattern: /(?<![\p{L}‌])هیچ (?=(?:وقت|کس|کدام|گاه|گونه|یک)(?![\p{L}‌]))/gu, correct: () => 'هیچ‌' },
  {
    pattern: /(?<![\p{L}‌])چه (?:گونه|قدر|طور)(?![\p{L}‌])/gu,
    correct: (words) => words.replace('ه ', ''),
  },
  {
    pattern: /(?<=(?<!\p{L})(?:از|تا|به|در) (?:این|آن|همین|همان)) جا(?![\p{L}‌]| (?:ن?می‌?ش|شد|ن?شو|بش|ن?می‌?گیر))/gu,
    correct: () => 'جا',
  },
  { pattern: /(?<!\p{L})خود داری(?= (?:ن?می|کن|کرد|فرما|نما|شود|گرد|ورز))/gu, correct: () => 'خودداری' },
  { pattern: /(?<!\p{L})ثبتنام/gu, correct: () => 'ثبت‌نام' },
  { pattern: /(?<![\p{L}‌])(مامان|بابا) (?=بزرگ(?:[متش](?:ون)?)?(?![\p{L}‌]))/gu, correct: (_, who) => `${who}‌` },
  { pattern: /(?<![\p{L}‌])آ?ب ?گرم ?کن(?=[متش]?(?:ون)?ه?(?![\p{L}‌]))/gu, correct: () => 'آبگرمکن' },
  { pattern: /(?<![\p{L}‌])(این|آن|همین|همان) (?=(?:طور|طوری|قدر|گونه)(?![\p{L}‌]))/gu, correct: (_, word) => `${word}‌` },
  // «چند در صده؟»
  {
    pattern: /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:چند|ده|بیست|سی|چهل|پنجاه|صد)) )در (?=صد(?:ه|ی)?(?!\p{L}))/gu,
    correct: () => 'در',
  },
  // «دوشب»
  {
    pattern: /(?<![\p{L}‌])(یک|دو|سه|چند)(شب|روز|ماه|سال|بار|نفر|هفته|ساعت|عدد|دقیقه|کیلو|متر)(ه?)(?![\p{L}‌])/gu,
    correct: (word, count, unit, ending) => (isWritten(word) ? word : `${count} ${unit}${ending}`),
  },
  // «پسر خاله‌ام», «مادر زنم»
  {
    pattern:
      /(?<![\p{L}‌])(?:(?:پسر|دختر) (?:خاله|عمو|عمه|دایی)|(?:برادر|خواهر) زاده|(?:پدر|مادر|خواهر|برادر) (?:زن|شوهر)(?=[متش](?!\p{L}))|دو باره(?!\p{L}| که)|(?<=(?:افزار|شرکت|دفتر|رشتهٔ?|واحد|امور|مدرک|لیسانس) )حساب داری(?!\p{L}))/gu,
    correct: (words) => words.replace(' ', ''),
  },
  // «سی صد نفر»
  {
    pattern:
      /(?<![\p{L}‌])(سی|پان|شش|هفت|هشت|چهار) (?=صد (?:هزار|میلیون|نفر|توم[او]ن|گرم|متر|کیلو|سال|عدد|تا|و)(?!\p{L}))/gu,
    correct: (_, hundreds) => hundreds!,
  },
  // «جابه جا»
  { pattern: /(?<![\p{L}‌])جا ?به جا(?=ی|م|ش|یی|\P{L}|$)/gu, correct: () => 'جابه‌جا' },
  // «نگه داری از سالمند», but «باید نگه داری»
  {
    pattern:
      /(?<=(?:^|(?<!\p{L})(?:برای|از|جهت|نحوه|نحوهٔ|هزینه|هزینهٔ|شرایط|محل|و|مراقبت) ))نگه (?=داری(?: از|[.،؛!؟\n]| و|$| کودک| سالمند| گل| حیوان))/gmu,
    correct: () => 'نگه‌',
  },
  { pattern: /(?<!\p{L})نگه داری(?= (?:ن?کن|ن?کرد|ن?می‌? ?(?:کن|ش)|شود|بش))/gu, correct: () => 'نگهداری' },
  // «سرسام اور»
  {
    pattern: /(?<![\p{L}‌])(\p{L}{3,}) [اآ]ور(?=(?:ه|ی|تر|ترین|ند)?(?![\p{L}‌]))/gu,
    correct: (all, first) => (isWritten(`${first}‌آور`) ? `${first}‌آور` : all),
  },
  // «از هم کاری شما», but «ما هم کاری نداریم»
  {
    pattern:
      /(?<=(?<!\p{L})(?:از|به|برای|این|حسن|جهت|سابقه|سابقهٔ|ادامه|ادامهٔ|پیشنهاد|قرارداد|درخواست|فرم|بابت|شرایط|آماده|آمادهٔ|خاطر) )هم (?=(?:کاری|دردی|یاری|فکری)(?!\p{L})(?! (?:ن?دار|ن?می|ن?کرد|بر)))/gu,
    correct: () => 'هم',
  },
  // «هم چنین باید …», but «من هم چنین فکری دارم»
  { pattern: /(?<=(?:^|[.،؛!؟\n]\s*| و ))هم (?=چنین(?!\p{L}))/gmu, correct: () => 'هم' },
  // «سردو تاریک»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{2,})و (?=(\p{L}{3,})(?![\p{L}‌]))/gu,
    correct: (all, one, other) =>
      (everydayRank(one!) ?? Infinity) < 1500 && isAdjective(one!) && isAdjective(other!) && !isWritten(`${one}و`)
        ? `${one} و `
        : all,
  },
  // «دارای پارکینگو انباری», but «پارکینگو تمیز کن»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})و (?=(\p{L}{3,})(?:\s*[.،!؟\n]|$))/gu,
    correct: (all, one, other) =>
      isNoun(one!) && isNoun(other!) && !isWritten(`${one}و`) && !isVerb(other!) ? `${one} و ` : all,
  },
  // «شرکت مادر زمینه …»
  { pattern: /(?<!\p{L})مادر(?= (?:زمینه|حال حاضر|نظر دار|خدمت شما))/gu, correct: () => 'ما در' },
  // «سه‌شنبه مو می‌شه», «قدر سلامتی شو بدونه», but «رنگ مو» and «آماده شو»
  {
    pattern: /(?<=(?<![\p{L}‌])(\p{L}*شنبه|جمعه|\p{L}{3,}[تد]ی)) (مو|شو|تو)(?= (?:ن?می|ب)\p{L})/gu,
    correct: (all, thing, owner) => (isNoun(thing!) || /شنبه$/.test(thing!) ? `‌${owner}` : all),
  },
  // «صدو بیست»
  {
    pattern:
      /(?<![\p{L}‌])(بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|صد|دویست|سیصد|چهارصد|پانصد|ششصد|هفتصد|هشتصد|نهصد|هزار)و (?=(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|\p{L}*صد)م?(?!\p{L}))/gu,
    correct: (_, number) => `${number} و `,
  },
  // «در صورتیکه», «کسیکه»
  {
    pattern: /(?<=(?<!\p{L})(?:صورت|وقت|زمان|حال|هنگام|موقع|طور|کس|چیز|جا|جای|روز|مورد|آن|آدم|کار)ی)(?=که(?!\p{L}))/gu,
    correct: () => ' ',
  },
  // «پیش بینی», but «با برق کار می‌کند»
  {
    pattern:
      /(?<![\p{L}‌]|(?<!\p{L})ی[هک] (?=کم ))(\p{L}{2,}) (?=(\p{L}{2,}))(?!(?:کار|درد|گیر) (?:ن?می|[بن]?ک[رن]|[بن]?گیر|گرفت|ن?دار|ن?داشت|آورد|ن?یاورد|بیار|افتاد))/gu,
    correct: (_, first, last) => first + (jointBetween(first!, last!) ?? ' '),
  },
  { pattern: /(?<![\p{L}‌])آب ?گرم کن(?![\p{L}‌])/gu, correct: () => 'آبگرمکن' },
  { pattern: /(?<=دوربین(?:‌?های?)? )مدار بسته/gu, correct: () => 'مداربسته' },
  // «قرار داد اجاره», but «در لیست قرار داد»
  {
    pattern:
      /(?<=(?:^|[.!؟،\n]\s*|(?<!\p{L})(?:این|یک|یه|متن|طبق|امضای|مفاد|تمدید|فسخ|نسخه|بند) ))قرار داد(?!\p{L})|(?<!\p{L})قرار داد(?= (?:اجاره|کار|کاری|خرید|فروش|بیمه|مشارکت|ر[وا]|جدید|قبلی|رسمی|یک ?ساله)(?!\p{L}))/gu,
    correct: () => 'قرارداد',
  },
  // «ومادرم»
  {
    pattern: /(?<![\p{L}\p{M}‌])و(\p{L}{2,})(?![\p{L}\p{M}‌])/gu,
    correct: (word, next) =>
      !isKnown(word) && !isUsual(word) && !isWordForm(word) && isWritten(next!) ? `و ${next}` : word,
  },
  // «پدرو مادرم»
  {
    pattern:
      /(?<![\p{L}‌])(پدر|مادر|خواهر|زن|دختر|مامان|بابا|عمو|خاله|سر|رفت|گل)و (?=(?:مادر|پدر|برادر|شوهر|پسر|بابا|مامان|عمه|دایی|صدا|آمد|گیاه))/gu,
    correct: (_, one) => `${one} و `,
  },
  // «دیر کردو من ماندم»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{2,}[دت])و(?= \p{L})/gu,
    correct: (word, verb) => (isVerb(verb!) && !isNoun(verb!) && !isWritten(word) ? `${verb} و` : word),
  },
  { pattern: /(?<![\p{L}\p{M}‌])\p{L}{5,}(?![\p{L}\p{M}‌])/gu, correct: (word) => apart(word) ?? word },
  // «ازعمل», «اینکار»
  {
    pattern:
      /(?<![\p{L}\p{M}‌])(از|در|با(?=سلام|تشکر|احترام|سپاس|درود|دقت)|این(?=کار|بار|صورت|ترتیب|مورد|شهر|هفته|ماه|مدت|موضوع|مسئله|شرکت|خانه)|هر(?=کار|روز|شب|چیز|کس))(\p{L}{3,})(?![\p{L}\p{M}‌])/gu,
    correct: (word, before, thing) =>
      isNoun(thing!) && !isKnown(word) && !isWordForm(word) ? `${before} ${thing}` : word,
  },
  {
    pattern: /(?<![\p{L}‌])(پدر|مادر|کتاب|دارو|آشپز|پی|پیش) (بزرگ|خانه|گیری|نهاد)(?=(?:[متش]?ه?|[متش]ون)(?!\p{L}))/gu,
    correct: (all, first, second) => (isNoun(first! + second!) ? first! + second! : all),
  },
  // «عذر خواهی», «دانش گاه», «اثاث کشی», «خطر ناکه»
  {
    pattern: new RegExp(
      `(?<![\\p{L}‌])(\\p{L}{2,}) (?=((?:${lastParts})(?:ه|ی|ان|تر|ترین|[متش]|[متش]ون|‌?ها\\p{L}*)?)(?![\\p{L}‌]))`,
      'gu',
    ),
    correct: (all, first, last) => asOne(first!, last!) ?? asOne(first!, last!.replace(/(?<=..)ه$/, '')) ?? all,
  },
  // «خواهر زادم»
  {
    pattern: /(?<![\p{L}‌])(خواهر|برادر) ?زاد(?=[متش](?:ون)?(?![\p{L}‌]))/gu,
    correct: (_, whose) => `${whose}زاده‌`,
  },
  // «خنده دار», but «بچه دارم»
  {
    pattern: /(?<![\p{L}‌])(?!نگه |دوست )(\p{L}{3,}) دار(?=(?:‌?تر(?:ین)?)?(?![\p{L}‌]))/gu,
    correct: (all, first) => (asOne(first!, 'دار') ? `${asOne(first!, 'دار')}دار` : all),
  },
  // «آش پزخانه», «باز گشایی», «لازم الاجرا»: one part is hardly ever said by itself.
  {
    pattern:
      /(?<![\p{L}‌]|(?<!\p{L})ی[هک] (?=کم ))(\p{L}{2,}) (?=(\p{L}{3,})(?![\p{L}‌]))(?!راه (?:افتاد|بیفت|می‌?افت|رفت|بر[وی]|انداخت|بنداز|داد))/gu,
    correct(all, first, last) {
      return isSaid(first!) && isSaid(last!) && !isTorn(first!, last!) ? all : (asOne(first!, last!) ?? all)
    },
  },
  // «نا امید», «بی ادب»
  {
    pattern: /(?<![\p{L}‌])نا (\p{L}{3,})(?![\p{L}‌])/gu,
    // «بوی نا میده»
    correct: (all, word) =>
      !isVerb(word!) && (isWritten(`نا${word}`) || isWritten(`نا${word!.replace(/ه$/, '')}`)) ? `نا${word}` : all,
  },
  {
    pattern: /(?<![\p{L}‌]|(?<!\p{L})اس )بی (\p{L}{3,})(?![\p{L}‌])/gu,
    correct: (all, word) =>
      everydayRank(`بی${word}`) !== undefined
        ? `بی${word}`
        : isWritten(`بی‌${word}`) || isWritten(`بی‌${word!.replace(/[هیم]$|[متش](?:ون)?و?$/, '')}`)
          ? `بی‌${word}`
          : all,
  },
]
