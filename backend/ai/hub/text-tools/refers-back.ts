/** «بنابراین», «همچنین»: only joins a sentence to the one before it. */
export const joining =
  /^(?:اما|ولی|البته|از (?:سوی|طرف) دیگر|در مقابل|برعکس|با این (?:حال|همه|وجود)|بنابراین|پس(?! از)|در نتیجه|به همین (?:دلیل|خاطر|علت)|(?:برای|واسه) همین|از این رو|همچنین|ضمناً?|علاوه بر این|سپس|بعد(?! از)|ابتدا)(?![\p{L}‌])،? /u

/** «دلیل آن», «هر دو», «آنجا», «این کار»: says of what was said last. */
const leaning =
  /^(?:آخرش|بعدش|در غیر این|وگرنه|یعنی|زیرا|چون|هر (?:دو|سه)|دیگری|بقیه|یکی از (?:آن|اون)|برای این کار|(?:دلیل|علت|بیشترین|مهم‌ترین) \S+|(?:دلیل|علت)ش|مثلاً?|برای (?:مثال|نمونه)|به جاش|به جای (?:آن|این))(?![\p{L}‌])|(?<!\p{L})(?:(?:آن|اون|این)‌?جا|(?:این|همین) کار)(?!\p{L})/u

/** «او گفت …», «نیمی از آن‌ها …» */
const person = /^(?:[^،.؟!]{0,30} )?(?:او|وی|ایشان|(?:آن|اون|این)‌?(?:ها|ا))(?:ست|یی)?(?![\p{L}‌])/u

/** «این طرح», «همان روش», but not «این روزها» */
const pointed =
  /(?<![\p{L}‌])(?:این|آن|همین|همان|اون|همون) (?!که|را|رو|است|هم|و|به|از|در|با|قدر|طور|زمان|موقع|وقت|سال|ماه|هفته|روز|شب|مدت|صورت|باره)(\p{L}{2,})/gu

const contrary = /^(?:ولی|اما|با این حال)(?!\p{L})/u

/** The sentences without which one can't be understood, or would say the opposite. */
export function neededFor(sentences: readonly string[], one: number): number[] {
  const sentence = sentences[one]!
  const before = sentences.slice(0, one)
  return [
    ...(joining.test(sentence) || leaning.test(sentence) ? [one - 1] : []),
    ...(person.test(sentence)
      ? [
          Math.max(
            0,
            before.findLastIndex((other) => !person.test(other)),
          ),
        ]
      : []),
    // Where it was named, and not only spoken of again.
    ...[...sentence.matchAll(pointed)].map(([, thing]) =>
      before.findIndex(
        (other) =>
          new RegExp(`(?<!\\p{L})${thing}`, 'u').test(other) &&
          ![...other.matchAll(pointed)].some(([, again]) => again === thing),
      ),
    ),
    ...(contrary.test(sentences[one + 1] ?? '') ? [one + 1] : []),
  ].filter((other) => other >= 0)
}
