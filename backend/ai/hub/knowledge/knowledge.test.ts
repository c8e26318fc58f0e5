import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { articles } from './articles.ts'
import { factAbout } from './facts.ts'
import { findArticle } from './find-article.ts'
import { likelyAnswers } from './likely-answers.ts'
import { nearest } from './nearest.ts'

test.each([
  ['سلام طرز تهیه قورمه سبزی رو بگو', 'قورمه‌سبزی', 'طرز تهیه'],
  ['برگ گلدونم زرد شده', 'گل و گیاه آپارتمانی', 'زرد شدن برگ'],
  ['باتری گوشیم زود خالی میشه', 'زود تمام شدن باتری', 'کم کردن مصرف'],
  ['حافظ کی بود؟', 'حافظ', undefined],
  ['خوابم نمیاد', 'خواب بهتر', undefined],
  ['خوابم میاد', 'خستگی', undefined],
  ['ارائه دادن', 'سخنرانی', undefined],
  ['میخوام برم کیش کی برم بهتره', 'کیش', 'زمان سفر'],
  ['چاه حموم گرفته', 'لولهٔ گرفته', undefined],
  ['پاسپورتم تموم شده چطور تمدیدش کنم', 'گذرنامه', undefined],
  ['شیراز چی با خودم ببرم', 'چمدان سفر', 'شهرهای تاریخی و زیارتی'],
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
  'سرکه سفید گران شده',
  'چطور فیلم رو کوتاه کنم',
  'این چیه',
])('no article speaks of all that "%s" asks', (question) => {
  expect(findArticle(question)).toBeUndefined()
})

test.each([
  ['برای ۲۰ نفر مهمون چقدر برنج بخرم', 'برنج برای چند نفر'],
  ['از دیشب کمرم گرفته، نمی‌تونم تکون بخورم', 'کمردرد'],
  ['بچه ام زردی داره', 'زردی کودک'],
])('what "%s" tells is nearest to «%s»', (question, title) => {
  const [best] = nearest(question)
  expect([best?.title, best!.score > 0.7]).toEqual([title, true])
})

test.each(['پیتزا بدون پنیر پیتزا', 'رئیس جمهور آمریکا کیه', 'قیمت گوشی سامسونگ'])(
  'nothing is near to "%s"',
  (question) => {
    expect(nearest(question)[0]?.score ?? 0).toBeLessThan(0.45)
  },
)

test.each([
  ['قورمه سبزی', 'فریزش کنم؟', 'دو تا سه ماه'],
  ['کیک ساده خونگی', 'بدون بیکینگ پودر', 'جوش‌شیرین'],
  ['شله زرد', 'برای ۳۰ نفر', 'سه تا چهار پیمانه'],
  ['مادرم آرتروز داره', 'عمل کنه؟', 'متخصص پس از معاینه'],
  ['تخم مرغ آب پز', 'چیکار کنم نترکه', 'هم‌دما'],
  // The dog that bit somebody isn't to be vaccinated.
  ['سگ گازم گرفت', 'واکسن زده بود', 'مرکز بهداشت'],
  ['برنج شفته شد', 'روشن نمیشه', undefined],
  ['فرش', 'ماشینم روشن نمیشه', undefined],
])('after "%s", "%s" is answered', (subject, question, said) => {
  const [best] = likelyAnswers(question, [{ title: '', message: subject }])
  if (said) expect(best?.entry.answer).toContain(said)
  else expect(best?.chance ?? 0).toBeLessThan(0.7)
})

test('short facts answer their own questions alone', () => {
  expect(factAbout('پایتخت کشور ژاپن کدام شهر است؟')?.answer).toBe('توکیو')
  expect(factAbout('بوستان رو کی نوشته')?.answer).toBe('سعدی')
  expect(factAbout('نماز صبح چند رکعته')?.answer).toBe('دو رکعت')
  expect(factAbout('پایتخت ژاپن قبل از توکیو')).toBeUndefined()
  // «دوستم نداره» is another matter.
  expect(factAbout('دوستت دارم')).toBeUndefined()
})

test('each short fact is found in every way of asking that it names', () => {
  const folder = new URL('./facts/', import.meta.url)
  const lines = readdirSync(folder).flatMap((name) => readFileSync(new URL(name, folder), 'utf8').trim().split('\n'))
  for (const line of lines) {
    const [ways = '', answer] = line.split(/ = (.+)/)
    for (const way of ways.split('، ')) expect(factAbout(way)?.answer, way).toBe(answer)
  }
})

test('each article is found by its own title', () => {
  // Heaps of small answers have none to a name alone.
  const named = articles().filter(({ sections }) => sections.length <= 6)
  for (const { title } of named) expect(findArticle(title)?.article.title).toBe(title)
})
