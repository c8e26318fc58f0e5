import { expect, test } from 'vitest'
import { materialFromTopic } from './material.ts'

test.each([
  ['فتوسنتز در گیاهان', 'فتوسنتز'],
  ['درس علوم: سیاره‌های منظومهٔ شمسی', 'منظومهٔ شمسی'],
  ['زلزله', 'زمین‌لرزه و آتشفشان'],
  ['انقلاب مشروطه، پایهٔ یازدهم', 'انقلاب مشروطه'],
  ['سلام، میشه از مبحث کسرها سوال بدین', 'کسرها'],
  ['جمع و تفریق', 'جمع و تفریق'],
  ['تقسیم کسرها، پایهٔ ششم', 'تقسیم کسرها'],
  ['لغات انگلیسی', 'Everyday English words'],
  ['حروف اضافهٔ انگلیسی', 'English words: prepositions'],
  ['تقسیم سلولی', 'تقسیم یاخته'],
  ['تقسیم اراضی', undefined],
  ['استعاره و کنایه', 'آرایه‌های ادبی'],
  ['میوه ها به انگلیسی', 'English words: fruit'],
  ['جبر و اختیار', undefined],
  ['جمع مکسر', undefined],
  ['تاریخ گلف', undefined],
  ['کار با اکسل', undefined],
  ['غذاهای فضایی', undefined],
  // Two things at once, a course, one of its chapters
  ['حافظ و سعدی', 'حافظ و سعدی'],
  ['کسر و اعشار', 'کسرها و عددهای اعشاری'],
  ['حافظ و گلف', undefined],
  ['علوم ششم دبستان', 'علوم، پایهٔ ششم'],
  ['علوم هفتم فصل ۳', 'اتم و مولکول'],
  ['علوم هفتم فصل ۳۰', undefined],
  ['حسابداری', 'حسابداری'],
  ['کوروش کبیر', 'کوروش'],
])('a quiz on "%s" is about that or not made: %s', (topic, title) => {
  expect(materialFromTopic(topic)?.title).toBe(title)
})
