import type { Person } from './verb-form.ts'

/** "خانه", "میوه" and "هدیه" end in a vowel, "راه", "گروه" and "شبیه" don't. */
const isSilent = (word: string) => /(?<!ا)ه$/.test(word) && !/(کوه|روه|بوه|بیه|جیه|^ده|^نه|^وجه|توجه)$/.test(word)

/** What is written of the sound between a noun and what belongs to it: "خانهٔ من", "هوای سرد". */
export function withLink(word: string): string {
  const end = word.split(/[ \u200c]/).at(-1)!
  if (isSilent(end)) return `${word}ٔ`
  return isVowel(end) ? `${word}ی` : word
}

/** "هوا" and "دارو", but no "رزرو". */
const isVowel = (word: string) =>
  /[^ی]?[او]$/.test(word) && !/^(رزرو|کیلو|لغو|محو|عضو|گاو|نو|سرو|جو|جلو|دیو)$|[یا]و$/.test(word)

/** Of them one writes "دوستان" rather than "دوست‌ها". */
const severalPeople = /^(دوست|مهمان|مشتری|دانشجو|دانش‌آموز|همکار|معلم|کاربر|مسافر|کارمند|کارگر|پزشک)$/

/** "کلیدها", "کارت‌های بانکی" */
export function withPlural(noun: string): string {
  const [first = '', ...others] = noun.split(' ')
  const plain = first.replace(/ٔ$/, '')
  const people = others.length === 0 && severalPeople.test(plain)
  if (people) return `${plain}${plain.endsWith('و') ? 'ی' : ''}ان`
  const many = `${plain}${/[ادذرزژو]$/.test(plain) ? '' : '‌'}ها`
  return others.length > 0 ? `${many}ی ${others.join(' ')}` : many
}

export const endings = ['م', 'ت', 'ش', 'مان', 'تان', 'شان']

/** "سفارشم", "خانواده‌ام", "کلیدهایتان" */
export function withOwner(noun: string, person: Person): string {
  const ending = endings[person]!
  if (isVowel(noun.split(/[ \u200c]/).at(-1)!)) return `${noun}ی${ending}`
  return isSilent(noun.split(/[ \u200c]/).at(-1)!) || noun.endsWith('ی')
    ? `${noun}‌${person < 3 ? 'ا' : ''}${ending}`
    : noun + ending
}

/** What an unknown thing ends with: "کتابی", "بسته‌ای", "جایی". */
export const withUnknown = (text: string): string =>
  text + (/(?<!ا)ه$/.test(text) ? '‌ای' : /[او]$/.test(text) ? 'یی' : text.endsWith('ی') ? '' : 'ی')
