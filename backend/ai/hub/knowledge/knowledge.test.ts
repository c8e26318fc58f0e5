import { expect, test } from 'vitest'
import { articles } from './articles.ts'
import { factAbout } from './facts.ts'
import { findArticle } from './find-article.ts'

test.each([
  ['سلام طرز تهیه قورمه سبزی رو بگو', 'قورمه‌سبزی', 'طرز تهیه'],
  ['برگ گلدونم زرد شده', 'گل و گیاه آپارتمانی', 'زرد شدن برگ'],
  ['باتری گوشیم زود خالی میشه', 'زود تمام شدن باتری', 'کم کردن مصرف'],
  ['حافظ کی بود؟', 'حافظ', undefined],
])('"%s" is answered from «%s»', (question, title, heading) => {
  const found = findArticle(question)
  expect([found?.article.title, found?.section?.heading]).toEqual([title, heading])
})

test.each([
  'قورمه سبزی بدون گوشت',
  'یخچال چند',
  'باتری ساعت مچی',
  'حافظه چیست',
  'مولوی خیابان تهران',
  'برای مصاحبه کاری چی بپوشم',
])('no article speaks of all that "%s" asks', (question) => {
  expect(findArticle(question)).toBeUndefined()
})

test('short facts answer their own questions alone', () => {
  expect(factAbout('پایتخت کشور ژاپن کدام شهر است؟')?.answer).toBe('توکیو')
  expect(factAbout('پایتخت ایران قبل از تهران')).toBeUndefined()
})

test('each article is found by its own title', () => {
  for (const { title } of articles()) expect(findArticle(title)?.article.title).toBe(title)
})
