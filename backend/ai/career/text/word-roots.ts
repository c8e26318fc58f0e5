import { latinDigits } from '#backend/core/digits.ts'

/** They say nothing of what is wanted or done. */
const empty = new Set(
  `و یا با به از در بر برای تا را رو که هم تو توی روی این آن کار کارهای کردن انجام امور بخش دستگاه نرم افزار نرم‌افزار سیستم برنامه انواع
  خوب کافی کامل نسبی لازم مناسب بلد باشد باشه است داشتن دارای توانایی مهارت تجربه سابقه تسلط مسلط آشنا آشنایی قابلیت زبان شهر
  مسئول متصدی ما شما شماست ماست جهت حد صورت قادر کند کنه بکنه بتواند بتونه براش برایش خود خودش
  a an the and or of in to for with on at`.split(/\s+/),
)

/** Ways to say one thing, under the first of them. */
const alike = new Map(
  `پاسخ پاسخگویی پاسخگوی پاسخگو جواب جوابگویی / دادن دهی بده بدهد / گرفتن گیری بگیره بگیرد / فروش فروختن / شستن شستشو شستشوی شستوشو
  نظافت تمیز / کودک کودکان اطفال بچه / سالمند سالمندان سالخورده / نوشتن نویسی نگارش تهیه بنویسد بنویسه / زبان language / انگلیسی english / عربی arabic
  آلمانی german / ترکی turkish / فرانسه فرانسوی french / تلفن تلفنی تلفنها / مشتری مشتریان مشتریها / ساخت ساختن بسازد بسازه / کاشت کشت
  چیدن چیدمان چینی / خواندن خوانی / مدارک اسناد / گواهی گواهینامه پروانه کارت مدرک / 1 یک / 2 دو / 3 سه / 4 چهار / 5 پنج / پزشک دکتر`
    .split(/\s*\/\s*|\n\s*/)
    .flatMap((row) => row.split(' ').map((word, _, [first]) => [word, first!] as const)),
)

/** «جلسات», «جلسه‌های» and «جلسه» are one word, and so are «پختن» and «پخت». */
const rootOf = (typed: string): string => {
  const word = alike.get(typed) ?? typed
  return word.length < 4
    ? word
    : word
        .replace(/(?<=..[تد])ن$/, '')
        .replace(/(?<=...)(?:های?ی?|هایی|جات|(?<!ای)ات|ان)$/, '')
        .replace(/ایات$/, 'ایت')
        .replace(/(?<=...)[یه]$/, '')
        .replace(/(?<=...)(?<=[a-z])s$/, '')
}

const wordsOf = (text: string): string[] =>
  latinDigits(text)
    .toLowerCase()
    .replaceAll('ایزو', 'iso')
    .replace(/(?<!\p{L})([آا]ی|سی)[ ‌]?سی[ ‌]?یو(?!\p{L})/gu, (_, first: string) => (first === 'سی' ? 'ccu' : 'icu'))
    .replace(/[ٔ\u064B-\u0652]/g, '')
    .replace(/(?<![\p{L}‌]) ?‌?(?:ها|های|جات)(?![\p{L}‌])/gu, '')
    .replace(/انجام (?:بد?ه\S*|داد\S*|می‌?د\S+)/g, '')
    .replace(/آماده[ ‌]?سازی/g, 'آماده')
    .match(/[\p{L}\p{N}+#]+/gu) ?? []

/** Each word that says something, by itself and joined with its neighbours: «کاشی‌کار» is also «کاشیکار». */
const waysIn = (text: string): string[][] => {
  const words = wordsOf(text)
  return words.flatMap((word, at) =>
    empty.has(word) ? [] : [[word, word + (words[at + 1] ?? ''), (words[at - 1] ?? '') + word].map(rootOf)],
  )
}

/**
 * Whether a text names all that another one says, in whatever order and however its words are joined: «سم پاشی» stands in
 * «سمپاشی باغ», «کار با ونتیلاتور» in «ونتیلاتور و پمپ سرم».
 */
export function namesAll(wanted: string): (text: string) => boolean {
  const words = waysIn(wanted)
  return (text) => {
    const there = new Set(waysIn(text).flat())
    return words.length > 0 && words.every((ways) => ways.some((way) => there.has(way)))
  }
}
