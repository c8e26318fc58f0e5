import { expect, test } from 'vitest'
import { readWords } from './read-words.ts'
import { isDenial, isVerb } from './verbs.ts'

test.each([
  ['گلدان و گل‌فروش داریم', 'گل', false],
  ['گل‌های تازه', 'گل', true],
  ['گلهای تازه', 'گل', true],
  ['من یه مغازه گل فروشی دارم', 'گل‌فروشی', true],
  ['میخوام مرخصی بگیرم', 'می‌خوام', true],
  ['كيف و كفش', 'کیف', true],
  ['خرابی دستگاه', 'خراب', false],
  ['جابه‌جایی به خیابان نوروزی', 'نوروز', false],
])('"%s" has the word "%s": %s', (text, word, isThere) => {
  expect(readWords(text).has(word)).toBe(isThere)
})

test.each([
  ['مرخصی نمیخوام', 'مرخصی', false],
  ['خرما داریم و عسل نداریم', 'خرما', true],
  ['خرما داریم و عسل نداریم', 'عسل', false],
  ['کلاس ساعت نه شروع می‌شود', 'کلاس', true],
  ['بدون شکر، با عسل', 'عسل', true],
  ['بدون شکر، با عسل', 'شکر', false],
  ['رانندگی بلد نیستم ولی آشپزی بلدم', 'آشپزی', true],
  ["We don't sell honey, but we sell dates", 'honey', false],
  ["We don't sell honey, but we sell dates", 'dates', true],
])('"%s" says "%s": %s', (text, word, isSaid) => {
  expect(readWords(text).says(word)).toBe(isSaid)
})

test('a topic is known when all its words are', () => {
  const known = ['تقسیم', 'جمع و تفریق', 'کسر', 'درس']
  expect(readWords('درس تقسیم کسرها').isAllOf(known)).toBe(true)
  expect(readWords('جمع و تفریق').isAllOf(known)).toBe(true)
  expect(readWords('تقسیم سلولی').isAllOf(known)).toBe(false)
})

test.each([
  ['فردا تعطیلیم', true],
  ['آسانسور خرابه و سفارش آماده س', true],
  ['بهترین کیفیت', false],
  ['۱۲ قطعه عکس پرسنلی', false],
  ['شرکت در دوره', false],
  ['هاست و دامنه', false],
])('"%s" says something: %s', (text, isSaid) => {
  expect(readWords(text).hasVerb()).toBe(isSaid)
})

const verbs =
  'است داریم می‌خوام میخوام نمیشه شد رفته‌ام کردند نداریم نیومد بفرستید بگو بیایید خواهم شده گفتم می‌رسه ندید نکن برگشتیم درگذشت هستم باید'
const others =
  'مردم نزد نشان خرید پرداخت نشست مدیر کارت نامه نان میوه میز میدان میهمان بازار برنج بهار نوشابه نقد نرم نو نفر نقره روزانه سازمان درمان دوخته بلند بنده بیست کنار'

test('verbs are told from nouns', () => {
  expect(verbs.split(' ').filter((word) => !isVerb(word.replace('آ', 'ا')))).toEqual([])
  expect(others.split(' ').filter((word) => isVerb(word))).toEqual([])
  expect(['ندارم', 'نیست', 'نمی‌دونم', 'نیامد', 'نرو', 'بدون', 'dont'].filter((word) => !isDenial(word))).toEqual([])
  expect(['نان', 'نشست', 'نزد', 'نام', 'نوشت', 'نماز', 'نوبت', 'نفر', 'نصب', 'ناهار'].filter(isDenial)).toEqual([])
})
