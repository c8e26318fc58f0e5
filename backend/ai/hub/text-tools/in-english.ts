import { latinDigits } from '#backend/core/digits.ts'
import { wordPairs } from '../words/word-table.ts'

const words = wordPairs(`
یک=one دو=two سه=three چهار=four پنج=five شش=six هفت=seven ده=ten روز=days هفته=weeks شنبه=Saturday
یک‌شنبه=Sunday یکشنبه=Sunday دوشنبه=Monday سه‌شنبه=Tuesday سهشنبه=Tuesday چهارشنبه=Wednesday پنج‌شنبه=Thursday
پنجشنبه=Thursday جمعه=Friday فردا=tomorrow تا=to ساعت=at میلیون=million هزار=thousand تومان=tomans ریال=rials
`)

/** What of a Persian request can be said in English; nothing where a word is not known. */
export function inEnglish(text: string | undefined): string | undefined {
  const translated = latinDigits(text ?? '').replace(/[\p{Script=Arabic}‌]+/gu, (word) => words.get(word) ?? word)
  return translated && !/\p{Script=Arabic}/u.test(translated) ? translated : undefined
}
