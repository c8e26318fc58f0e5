const verb = '(?:دارم|هستم|بودم|کردم|می ?‌?کنم|بلدم|گرفتم|دادم|شدم|می ?‌?دم|ام)'
const next =
  'بیکار|دنبال|می ?‌?خوام|می ?‌?خواهم|اسمم|اسم من|نامم|ساکن|متولد|دیپلم|لیسانس|فوق|کارشناسی|کاردانی|مدرک|گواهینامه|شمار[هم]|تازه|قبلا|قبلش|الان|مشتری|صبرم|نرم ?‌?افزار'

/** «… سابقه دارم تو عسلویه کار کردم»: a verb of its own follows. */
const told = /(?<=سابقه دارم) (?=[^.،\n]* (?:کردم|بودم|هستم|می ?‌?کنم)(?!\p{L}))/gu
const begins = new RegExp(`(?<=(?<!\\p{L})${verb}) (?=(?:${next})(?:م|ش|ه)?(?!\\p{L}))`, 'gu')
const introduced = /(?<=\p{L}) (?=(?:اسمم|اسم من|نامم) \p{L}+ \p{L}+)/gu

/** Many type a whole life without a full stop: here they stand where one thing surely ends and the next begins. */
export const withStops = (text: string): string =>
  text.replace(told, '. ').replace(begins, '. ').replace(introduced, '. ')
