import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

const timeWords = wordList(`
شنبه یکشنبه دوشنبه سه‌شنبه چهارشنبه پنجشنبه جمعه فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند بهار تابستان تابستون پاییز زمستان زمستون
روز هفته ماه سال ساعت صبح ظهر عصر شب غروب بامداد بعدازظهر بعد‌از‌ظهر نماز امروز فردا پس‌فردا امشب
نیم ربع یک دو سه چهار پنج شش هفت هشت نه ده دوازده اول دوم سوم آخر وسط اوایل اواخر پایان زوج فرد آینده بعدی دیگر دیگه
ها هر همه همین این کل تمام از تا الی و به مدت بعد پس قبل
`)

/** Whether a text names days and hours and nothing else: only that is sure to fit into a sentence of ours. */
export function isTime(text: string): boolean {
  const words = text.replace(/[\d۰-۹:./]+/g, ' ')
  return !/\p{L}/u.test(words) || readWords(words).isAllOf(timeWords)
}
