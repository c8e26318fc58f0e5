import { isNoun } from '../words/dictionary.ts'

/** «بنابراین», «همچنین»: only joins a sentence to the one before it. */
export const joining =
  /^(?:اما|ولی|البته|از (?:سوی|طرف) دیگر|در مقابل|برعکس|با این (?:حال|همه|وجود)|بنابراین|پس(?! از)|در نتیجه|به همین (?:دلیل|خاطر|علت)|(?:برای|واسه) همین|از این رو|همچنین|ضمناً?|علاوه بر این|سپس|بعد(?! از)|ابتدا)(?![\p{L}‌])،? /u

/** «دلیل آن», «هر دو», «آنجا», «این کار»: says of what was said last. */
const leaning =
  /^(?:آخرش|بعدش|گفت(?:ن|ند)?|می‌?گ(?:ه|ن)|(?:هفته|ماه)‌?ای \S+ بار|روزی \S+ بار کافی|این (?:است|در حالی|یعنی|به معن)|در غیر این|وگرنه|یعنی|زیرا|چون(?! [^،]+، ?\S)|هر (?:دو|سه)|دیگری|بقیه|یکی از (?:آن|اون)|برای این کار|(?:دلیل|علت|بیشترین|مهم‌ترین) \S+|(?:دلیل|علت)ش|مثلاً?|برای (?:مثال|نمونه)|به جاش|به جای (?:آن|این))(?![\p{L}‌])|(?<!\p{L})(?:اون(?:و| رو)|هر ?دو(?:تا)?ش(?:ون)?(?:و| رو)?|(?:عوض|درست|پس|پیدا|تمام|تموم|جدا|حذف|جمع|پاک|خاموش|روشن|باز)ش|(?:آن|اون|این)‌?جا|(?:این|همین) کار|(?:آن|اون) (?:روز|شب|هفته|ماه|سال|زمان|موقع|تاریخ|مدت)(?:ها)?|موضوع را|گروه (?:اول|دوم|نخست)|(?:شماره|آدرس|رزومه|لینک|عکس)[ ‌]?(?:اش|ش[وم]?|شون[وم]?)(?= (?:رو |را |هم )?(?:برات\S* )?(?:می‌?|ب)(?:فرست|ده|د|ذار)\S*))(?!\p{L})/u

/** «اسمشو نمی‌گه», «قیمتش …», but «ورزش …» */
function beginsWithItsOwn(sentence: string): boolean {
  const [word = '', thing = ''] = /^([\p{L}‌]{2,}?)‌?(?:ا?ش|شان|شون)و?(?= )/u.exec(sentence) ?? []
  return isNoun(thing) && !isNoun(word)
}

/** «او گفت …», «نیمی از آن‌ها …» */
const person = /^(?:[^،.؟!]{0,30} )?(?:او|وی|ایشان|خودش|(?:آن|اون|این)‌?(?:ها|ا))(?:ست|یی)?(?![\p{L}‌])/u

/** «این طرح», «همان روش», but not «این روزها» */
const pointed =
  /(?<![\p{L}‌])(?:این|آن|همین|همان|اون|همون) (?!(?:که|را|رو|است|هم|و|به|از|در|با|قدر|طور|باره)(?!\p{L})|(?:زمان|موقع|وقت|سال|ماه|هفته|روز|شب|مدت|لحظه|بار|صورت)(?:ها)?(?!\p{L}))(\p{L}{2,}|[\d۰-۹]+)/gu

/** «ساعت کار آن …» speaks of what the sentence before it speaks of. */
const itsOwn =
  /(?<![\p{L}‌]| و \S+ )آن(?= (?:را|رو|است|هم|و|به|از|در|با|تا|می‌\S+|[\d۰-۹]\S*|\S+ (?:است|دارد|شد))(?!\p{L})|[،.]|$)/u

/** «کمتر از یک ماه بعد …» counts from what was said last. */
const later =
  /^(?:(?:کمتر|بیشتر|بیش) از )?(?:یک|دو|سه|چهار|پنج|چند|[\d۰-۹]+) (?:ساعت|روز|شب|هفته|ماه|سال) (?:بعد|پس از آن|پیش از آن)(?!\p{L})|^(?:(?:پس|بعد|قبل|پیش) از (?:آن|اون|این)|(?:روز|شب|هفته|ماه|سال) بعد|همان|همون|فردای آن)(?!\p{L})/u

/** «دیابت نوع دو», «علت دیگر»: one of several, in their order. */
const another =
  /(?<!\p{L})(?:نوع|گروه|دسته|مرحله|قانون|روش|راه) (?:دو|سه|دوم|سوم)(?!\p{L})|^(?:\S+ دیگر|اولی|دومی?ن?|سومین?|(?:در )?\S+ (?:دوم|سوم)|در \S+ اول)(?!\p{L})/u

/** «عمق غار …»: what a sentence speaks of. */
const subjectOf = (sentence: string) =>
  (sentence.match(/[\p{L}\p{M}]+(?=[ ‌])/gu) ?? [])
    .filter((word) => word.length > 2 && !/^(?:این|همین|یک|های|ترین|بود|شد|است|هست|دارد|کرد)$/.test(word))
    .slice(0, 2)

const opening = /^(?:در|از|با|به|برای|بر|تا|اگر|اگه|وقتی|این|آن|همه|هر|یک|یه|چند|من|ما|لطفا|لطفاً)(?!\p{L})|^[\d۰-۹]/u

/** Its own words, without its verb. */
const added = (sentence: string) =>
  sentence
    .split(' ')
    .slice(0, -1)
    .filter((word) => /^\p{L}{4,}$/u.test(word))

/** Whether a sentence says of a new thing what it says. */
const isOfAnother = (sentence: string, topic: string) =>
  !opening.test(sentence) &&
  !itsOwn.test(sentence) &&
  !/(?:این|آن)‌?جا/.test(sentence) &&
  !subjectOf(sentence).some((word) => topic.includes(word))

const contrary = /^(?:ولی|اما|با این حال)(?!\p{L})|(?<!\p{L})(?:دوباره|بار دیگر) (?:بر|به|آغاز|شروع|باز)/u

/** «موضوع رو عوض کنم»: which one was told before. */
const known = /(?<![\p{L}‌])(?<!(?:این|آن|همین|همان|یک|یه|هر|چند) )(\p{L}{4,})(?:‌ها)? (?:را|رو) (?=\p{L})/gu

/** «سه ایراد دارد», «یه فکری کردم» */
const counted =
  /(?<!\p{L})(ی[هک](?= (?:فکر|پیشنهاد|خبر|خواهش|سوال|سؤال)ی? )|دو|سه|چهار|پنج) ?(?:تا )?(?:فکر|پیشنهاد|ایراد|اشکال|سوال|سؤال|نکته|مورد|مشکل|کار|شرط|خبر|خواهش|درخواست|تغییر|مرحله|بخش|دسته|گروه)ی?(?!\p{L})(?!.*:)/u
const howMany = (sentence: string) =>
  ['', 'یک', 'دو', 'سه', 'چهار', 'پنج'].indexOf(counted.exec(sentence)?.[1]?.replace('یه', 'یک') ?? '')

/** The sentences without which one can't be understood, or would say the opposite. */
export function neededFor(sentences: readonly string[], one: number): number[] {
  const sentence = sentences[one]!
  const before = sentences.slice(0, one)
  return [
    ...(joining.test(sentence) ||
    leaning.test(sentence) ||
    beginsWithItsOwn(sentence) ||
    another.test(sentence) ||
    later.test(sentence)
      ? [one - 1]
      : []),
    ...(itsOwn.test(sentence) && one > 0 && isOfAnother(before.at(-1)!, sentences[0]!) ? [one - 1] : []),
    ...(person.test(sentence)
      ? [
          Math.max(
            0,
            before.findLastIndex((other) => !person.test(other)),
          ),
        ]
      : []),
    // «لوح‌ها …» were told of before.
    ...(opening.test(sentence)
      ? []
      : subjectOf(sentence).map((word) =>
          before.findIndex((other) => new RegExp(`(?<!\\p{L})${word}`, 'u').test(other)),
        )),
    // Where it was named, and not only spoken of again.
    ...[...sentence.matchAll(pointed)].map(([, thing]) => {
      const named = before.findLastIndex(
        (other) =>
          new RegExp(`(?<!\\p{L})${thing}`, 'u').test(other) &&
          ![...other.matchAll(pointed)].some(([, again]) => again === thing),
      )
      if (named >= 0) return named
      // «این تصمیم» is what the text tells, «این عدد» was named otherwise, and just now.
      return /^(?:تصمیم|نتیجه|یافته|پژوهش|مطالعه|بررسی|طرح|حادثه|اتفاق|خبر|اقدام|کاهش|افزایش|آزمایش|تغییر|کار|مصوبه|قانون)/.test(
        thing!,
      )
        ? 0
        : one - 1
    }),
    ...[...sentence.matchAll(known)].flatMap(([, thing]) => {
      const naming = [...before.keys()].filter((other) =>
        new RegExp(`(?<!\\p{L})${thing}(?!\\p{L})`, 'u').test(before[other]!),
      )
      return naming.length === 1 ? naming : []
    }),
    // «مادران باردار هم می‌توانند واکسن بزنند»
    ...(one > 0 &&
    / هم /.test(sentence) &&
    added(sentence).some((word) => before.at(-1)!.includes(word) && !before[0]!.includes(word))
      ? [one - 1]
      : []),
    ...(contrary.test(sentences[one + 1] ?? '') ? [one + 1] : []),
    ...[...sentences.keys()].slice(one + 1, one + 1 + howMany(sentence)),
  ].filter((other) => other >= 0 && other < sentences.length)
}
