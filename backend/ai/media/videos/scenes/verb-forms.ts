import { wordPairs } from '#backend/ai/hub/words/word-table.ts'

/** Infinitives with their present stems, also the spoken ones. */
const stems = wordPairs(`
کردن=کن زدن=زن رفتن=رو/ر شدن=شو/ش خوردن=خور نوشیدن=نوش خواندن=خوان/خون نوشتن=نویس گرفتن=گیر دادن=ده/د کشیدن=کش دویدن=دو/دوئ
رقصیدن=رقص خوابیدن=خواب پختن=پز نواختن=نواز بریدن=بر بردن=بر آوردن=آور/ار خریدن=خر فروختن=فروش چیدن=چین بافتن=باف ریختن=ریز انداختن=انداز
کاشتن=کار کندن=کن ساختن=ساز بوسیدن=بوس شستن=شور/شوی دوختن=دوز پریدن=پر خندیدن=خند نشستن=نشین/شین ایستادن=ایست دیدن=بین پوشیدن=پوش تابیدن=تاب
درخشیدن=درخش باریدن=بار وزیدن=وز چرخیدن=چرخ سوختن=سوز گذشتن=گذر آمدن=آی/ا شکستن=شکن/شکون کشتن=کش بوییدن=بو پرسیدن=پرس ورزیدن=ورز شکفتن=شکف داشتن=دار پختن=پز برگشتن=برگرد روییدن=روی گذشتن=گذر وایستادن=وایست/وایس تراشیدن=تراش کوبیدن=کوب بستن=بند جوشیدن=جوش دوشیدن=دوش شمردن=شمار/شمر پاشیدن=پاش
مالیدن=مال چراندن=چران چروندن=چرون پیچیدن=پیچ گشتن=گرد غلتیدن=غلت لرزیدن=لرز ماندن=مان/مون گفتن=گوی/گ چریدن=چر گذاشتن=گذار/ذار رسیدن=رس
`)
const endings = ['د', 'ه', 'ند', 'ن']

/** «قدم زدن» is also «قدم می‌زند», «قدم می‌زنن» and «قدم زده»; other words are only themselves. */
export function formsOf(words: string): string[] {
  const infinitive = /\p{L}+$/u.exec(words)?.[0] ?? ''
  const known = stems.get(infinitive)
  if (!known) return [words]
  const before = words.slice(0, -infinitive.length)
  const present = known.split('/').flatMap((stem) => endings.map((ending) => `${before}می‌${stem}${ending}`))
  const done = `${before}${infinitive.slice(0, -1)}ه`
  return [words, ...present, done, `${done}‌اند`]
}
