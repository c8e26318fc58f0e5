import { latinDigits } from '#backend/core/digits.ts'

/** They say nothing of what is wanted or done. */
const empty = new Set(
  `و یا با به از در بر برای تا را رو که هم تو توی روی این آن کار کارهای کردن انجام امور بخش دستگاه نرم افزار نرم‌افزار سیستم برنامه انواع
  خوب کافی کامل نسبی لازم مناسب بلد باشد باشه است داشتن دارای توانایی مهارت تجربه سابقه تسلط مسلط آشنا آشنایی قابلیت زبان شهر
  a an the and or of in to for with on at`.split(/\s+/),
)

/** «جلسات», «جلسه‌های» and «جلسه» are one word. */
const rootOf = (word: string): string =>
  word.length < 4
    ? word
    : word
        .replace(/(?<=...)(?:های?ی?|هایی|ات|ان)$/, '')
        .replace(/(?<=...)[یه]$/, '')
        .replace(/(?<=...)(?<=[a-z])s$/, '')

const wordsOf = (text: string): string[] =>
  latinDigits(text)
    .toLowerCase()
    .replaceAll('ایزو', 'iso')
    .replace(/[ٔ\u064B-\u0652]/g, '')
    .replace(/(?<![\p{L}‌]) ?‌?(?:ها|های)(?![\p{L}‌])/gu, '')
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
