import { verbFormOf } from '../grammar/persian-verbs.ts'

const past =
  /^ ?(?:لطفاً )?(?:دیروز|دیشب|پریروز|پارسال|(?:آخر )?(?:هفتهٔ|ماه|سال|\S+شنبه|جمعه|\S+ستان|بهار|پاییز) گذشته)(?= )/
const toCome = /^ ?(?:لطفاً )?(?:فردا|پس‌فردا|(?:آخر )?(?:هفتهٔ|ماه|سال|\S+شنبه|جمعه|\S+ستان|بهار|پاییز) آینده)(?= )/
const number = '(?:دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند|[۲-۹]|[۱-۹][۰-۹])'

/** No sentence of Persian has them, whatever it was made from. */
const impossible = [
  // A gap that nothing filled.
  /…(?!$)/,
  // «دو کتاب‌ها», «یک کتاب‌ها»
  new RegExp(`(?:^| )(?:${number}|یک) [^ ]+ها(?= |$)`),
  // «زیاد سریع‌تر»
  /(?:^| )زیاد \S+\u200cتر(?= |$)/,
  // «کتاب را او را»
  / را (?:\S+ )?را(?= |$)/,
  // «برای از», «به در خانه»
  /(?:^| )(?:برای|از|به|با) (?:از|با|برای|دربارهٔ)(?= )/,
  // «در فردا»
  /(?:^| )(?:در|روی|به) (?:فردا|امروز|دیروز|امشب|دیشب)(?= )/,
  // «خود خود», «را و», «از که»
  /(?:^| )(?:خود خود|هیچ هیچ|خیلی خیلی|یک یک)(?= )/,
]

/** Whether a finished sentence may stand in Persian: read by itself, and not by what made it. */
export function isSound(text: string): boolean {
  if (impossible.some((fault) => fault.test(text))) return false
  return text.split(/[،؛:]| (?:و|که|ولی|یا|تا|چون) /).every((clause) => {
    // «هفتهٔ گذشته از شما ممنونم»
    const last = clause.trim().replace(/[.!؟]+$/, '')
    const isThanks = /(ممنون|متشکر|سپاسگزار)(م|یم)$/.test(last)
    const words = last.split(' ')
    const tense = isThanks ? 'present' : verbFormOf(words.at(-1)!)?.tense
    // «کتابی که هفتهٔ گذشته خریدم خوب است»
    const isWithin = words.slice(2, -1).some((word) => verbFormOf(word)?.tense === 'past')
    if (tense === 'present') return !past.test(clause) || isWithin
    return tense !== 'past' || !toCome.test(clause) || /خواه\S+ \S+$/.test(last)
  })
}
