import { wordPairs } from '#backend/ai/hub/words/word-table.ts'

/** Infinitives with their present stems, also the spoken ones. */
const stems = wordPairs(`
کردن=کن زدن=زن رفتن=رو/ر شدن=شو/ش خوردن=خور نوشیدن=نوش خواندن=خوان/خون نوشتن=نویس گرفتن=گیر دادن=ده/د کشیدن=کش دویدن=دو/دوئ بودن=باش ایستادن=ایست
رقصیدن=رقص خوابیدن=خواب خواباندن=خوابان خوابوندن=خوابون گردوندن=گردون پختن=پز نواختن=نواز بردن=بر آوردن=آور/ار اوردن=اور خریدن=خر فروختن=فروش چیدن=چین بافتن=باف ریختن=ریز انداختن=انداز/نداز تاختن=تاز
کاشتن=کار کندن=کن ساختن=ساز بوسیدن=بوس شستن=شور/شوی تپیدن=تپ دوختن=دوز پریدن=پر خندیدن=خند نشستن=نشین/شین دیدن=بین دزدیدن=دزد پوشیدن=پوش تابیدن=تاب لمیدن=لم
درخشیدن=درخش باریدن=بار وزیدن=وز چرخیدن=چرخ سوختن=سوز گذشتن=گذر آمدن=آی/ا اومدن=ا شکستن=شکن/شکون کشتن=کش بوییدن=بو پرسیدن=پرس ورزیدن=ورز شکفتن=شکف داشتن=دار
روییدن=روی وایستادن=وایست/وایس وایسادن=وایس تراشیدن=تراش کوبیدن=کوب بستن=بند جوشیدن=جوش دوشیدن=دوش شمردن=شمار/شمر پاشیدن=پاش افتادن=افت/فت/وفت
مالیدن=مال چراندن=چران چروندن=چرون پیچیدن=پیچ گشتن=گرد جنگیدن=جنگ نشاندن=نشان نشوندن=نشون ترسیدن=ترس غلتیدن=غلت لرزیدن=لرز ماندن=مان/مون گفتن=گوی/گ چریدن=چر گذاشتن=گذار/ذار رسیدن=رس گرداندن=گردان/گردون خزیدن=خز جویدن=جو چشیدن=چش گریستن=گری جهیدن=جه چکیدن=چک تکیدن=تک
`)
const endings = ['د', 'ه', 'ند', 'ن', 'م', 'یم']

/** «قدم زدن» is also «قدم می‌زند», «قدم می‌زنن» and «قدم زده»; other words are only themselves. */
export function finiteForms(words: string): string[] {
  const infinitive = /\p{L}+$/u.exec(words)?.[0] ?? ''
  const known = stems.get(infinitive)
  if (!known) return []
  const before = words.slice(0, -infinitive.length)
  const present = known.split('/').flatMap((stem) => endings.map((ending) => `${before}می‌${stem}${ending}`))
  // As one wishes for it: «رد بشه», «بپره», «بیفته»
  const wished = known.split('/').flatMap((stem) =>
    ['د', 'ه', 'ند', 'ن'].flatMap((ending) => {
      const form = `${stem}${ending}`
      const simple = /^ا./.test(stem) ? `بی${form.slice(1)}` : `ب${/^[اآ]/.test(stem) ? 'ی' : ''}${form}`
      return before ? [before + form, before + simple] : stem.startsWith('وا') ? [form] : [simple]
    }),
  )
  // Of simple verbs the past would be other words: «کرد».
  const past = before ? [before + infinitive.slice(0, -1), `${before}${infinitive.slice(0, -1)}ند`] : []
  const done = `${before}${infinitive.slice(0, -1)}ه`
  return [...present, ...wished, ...past, done, `${done}‌اند`, `${done}‌ان`, `${done}‌م`]
}

const forms = new Set(
  [...stems.keys()].flatMap((infinitive) => finiteForms(infinitive).map((form) => form.replaceAll('\u200c', ''))),
)

export const isInfinitive = (text: string): boolean => stems.has(text)

/** Also of verbs that nobody here knows: «می‌قاپد». */
export const isVerb = (text: string): boolean =>
  forms.has(text.split(' ').at(-1)!.replaceAll('\u200c', '')) || /^ن?می\u200c?\p{L}{2,}(?:[دهنم]|ید|یم)$/u.test(text)
