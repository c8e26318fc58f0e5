import type { Form } from '../forms/form.ts'
import { isSomebody } from '../readers.ts'
import { sentenceFor } from './facts.ts'

const back = 'خواهشمندم مبلغ پرداختی را به من بازگردانید.'

/** What people want in the end, said to the writer of the letter, and how it is said to the reader. */
const wishes: [RegExp, string][] = [
  [
    /^(?:می‌خوا(?:ه)?م )?(?:اون(?: ر[وا])? )?(?:پسش?|مرجوعش?) (?:بدم|بدهم|کنم)(?:(?: و)? پولم(?: ر[وا])?(?: پس)? بگیرم)?$/u,
    `قصد دارم آن را پس بدهم و ${back}`,
  ],
  [
    /^(?:می‌خوا(?:ه)?م |لطفاً )?پولم(?: ر[وا])? (?:(?:بهم )?(?:پس|برگشت) (?:بدن|بدین|بدید|بده|بگیرم|می‌خوا(?:ه)?م)|بگیرم|می‌خوا(?:ه)?م|برگردون(?:ن|ین|ید|ه))$/u,
    back,
  ],
  [
    /^(?:می‌خوا(?:ه)?م |لطفاً |باید )?(?:عوضش|تعویضش|عوض|تعویض) (?:کنم|کنن|کنین|کنید|کنه|بشه)$/u,
    'خواهشمندم آن را تعویض فرمایید.',
  ],
  [/^(?:لطفاً |باید )?(?:درستش|تعمیرش|تعمیر) (?:کنن|کنین|کنید|کنه|بشه)$/u, 'خواهشمندم برای تعمیر آن اقدام فرمایید.'],
  [/^(?:لطفاً )?(?:رسیدگی|پیگیری) (?:کنن|کنین|کنید|کنه|بشه)$/u, 'خواهشمندم به این موضوع رسیدگی فرمایید.'],
  [
    /^(?:(?:یه|یک) )?(?:نامهٔ? )?(شکایت|اعتراض)(?: (?:می‌خوا(?:ه)?م|دارم|بنویس))?$/u,
    'به همین دلیل $1 دارم و خواهشمندم به آن رسیدگی فرمایید.',
  ],
  [
    /^(?:(?:(?:یه|یک) )?(?:نامه|درخواست)(?:‌ای)? (?:برای|جهت) |می‌خوا(?:ه)?م )(صدور(?: مجدد)?(?=ش?$)|(?:تمدید|لغو|تعویض|اصلاح|بررسی|تعمیر|حذف|وصل|قطع)(?=ش?(?:$| (?:بشه|کنن|کنین|کنید)$)))ش?(?: (?:بشه|کنن|کنین|کنید))?$/u,
    'خواهشمندم برای $1 آن اقدام فرمایید.',
  ],
  [
    /^(?:می‌خوا(?:ه)?م )?(?:(?:در موردش|دربار[هۀ]‌?ش|راجع بهش|باهاش|با هم|حضوری) )+(?:صحبت|حرف) (?:کنیم|کنم|بزنیم|بزنم)$/u,
    'خواهشمندم زمانی را برای گفت‌وگو در این باره تعیین فرمایید.',
  ],
]

function wishSaid(clause: string): string | undefined {
  const [pattern, words = ''] = wishes.find(([pattern]) => pattern.test(clause)) ?? []
  return pattern && clause.replace(pattern, words)
}

const told =
  /^(?:(?:یه|یک) )?(?:(?:نامه|ایمیل|پیام)(?:‌ای)? )?(?:به|برای) ([^،]+?) (?:(?:یه |یک )?(?:نامه|ایمیل|پیام) )?(?:بنویس|بگو|بزن|بده|که)(?:ید)?(?: که)? (.+)$/su

/** «گوشی خریدم ۲۳ میلیون» */
const price =
  /^(.+) خریدم ((?:[\d۰-۹]+|یک|دو|سه|چهار|پنج) (?:هزار|میلیون|میلیارد)(?: و [\d۰-۹]+(?: هزار)?)?)(?: (?:تومن|تومان))?$/u

/** «از یه سایت گوشی خریدم ۲۳ میلیون» as it is written to that shop. */
const asBought = (clause: string) =>
  clause
    .replace(price, '$1 به قیمت $2 تومن خریدم')
    .replace(/^از (?:یه|یک) ((?:فروشگاه|سایت|مغازه).*?) (?=\S+ (?:به قیمت .* )?خریدم)/u, 'از $1 شما ')

/** The user's own sentences, with what is wanted in the words that letters have for it. */
export function wishIn(clauses: readonly string[]): Form | undefined {
  const [, reader, first] = told.exec(clauses[0]!) ?? []
  if (reader && !isSomebody(reader)) return undefined
  const all = first ? [first, ...clauses.slice(1)] : clauses
  // «… و می‌خوام در موردش صحبت کنیم»
  const pieces = all.flatMap((clause) =>
    clause
      .replace(/^(?:(?:یه|یک) )?(?:نامه|ایمیل|پیام) (?:بنویس|بزن|بده)(?: که)? /u, '')
      .split(/ و (?=می‌خوا(?:ه)?م )/u),
  )
  const wished = pieces.map((clause) => wishSaid(clause))
  const isBought = pieces.some((clause) => /خریدم|خریده بودم|سفارش دادم/.test(clause))
  const said = pieces.map((clause, index) =>
    wished[index]
      ? undefined
      : sentenceFor(isBought ? asBought(clause) : clause, reader, isBought && !/ن$/.test(clause)),
  )
  const isWhole = pieces.every((_, index) => wished[index] ?? said[index])
  const asked = [...new Set(wished.filter((one) => one !== undefined))]
  // «پس بدم، پولمو بگیرم» is one wish.
  const wish = asked.filter((one) => !asked.some((other) => other !== one && other.includes(one)))
  const news = said.filter((one) => one !== undefined)
  if (!isWhole || wish.length !== 1 || news.length === 0) return undefined
  return {
    reader,
    subject: isBought ? (wish[0]!.includes('تعویض') ? 'درخواست تعویض کالا' : 'درخواست بازگرداندن کالا') : 'یک درخواست',
    core: [...news, ...wish],
    more: isBought && !/[\d۰-۹]{4}/.test(news.join(' ')) ? '\nشمارهٔ سفارش: […]' : undefined,
    mood: 'request',
  }
}
