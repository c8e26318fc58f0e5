import { latinDigits } from '#backend/core/digits.ts'
import type { Words } from './read-words.ts'
import { wordList } from './word-table.ts'

const mourning = wordList(`
تسلیت درگذشت درگذشته خاک‌سپاری ترحیم مرحوم مرحومه شادروان سوگوار سوگ سوگواری عزادار به‌رحمت‌خدا از‌دست‌دادیم از‌دست‌دادن‌پدر از‌دست‌دادن‌مادر از‌دست‌دادن‌همکار از‌دست‌دادن‌عزیز
فاتحه تشییع چهلم چهلمش چهلمشه مراسم‌ختم مجلس‌ختم پیش‌خدا از‌دنیا‌رفت از‌پیش‌ما‌رفت آسمانی‌شد شهادت عاشورا تاسوعا اربعین رحلت روحش‌شاد یادش‌گرامی died funeral passed‌away
`)

/** Whether somebody is mourned; «فوت و فن» is a craft, and «یخچال ۱۲ فوت» a size. */
export const isSad = (words: Words): boolean =>
  words.has(...mourning) ||
  words.find('فوت').some(({ before = '', after }) => after !== 'و' && !/\d/.test(latinDigits(before)))
