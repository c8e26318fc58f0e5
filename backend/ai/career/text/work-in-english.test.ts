import { expect, test } from 'vitest'
import { broader, deedTable, nounTable } from './work-dictionary.ts'
import { workInEnglish } from './work-in-english.ts'

test.each([
  ['پاسخ به تماس مشتریان', 'Answer customer calls'],
  ['تلفن‌ها رو جواب میدم و نوبت میدم', 'Answer phone calls and schedule appointments'],
  ['نصب و مونتاژ سازه فلزی', 'Install and assemble metal structures'],
  ['نظارت بر اجرای دو برج ۱۲ طبقه', 'Supervise the construction of two 12-storey tower blocks'],
  ['رفع مشکلات کامپیوتر کارکنان', 'Fix employees’ computer problems'],
  ['فروش رو ۴۰ درصد بالا بردم', 'Increased sales by 40%'],
  [
    'زمان بارگذاری صفحهٔ محصول را از ۶ به ۲ ثانیه کاهش دادم',
    'Reduced the load time of the product page from 6 to 2 seconds',
  ],
  ['مشاوره دارویی به بیماران', 'Give patients advice on medicines'],
  ['پخت نان سنگک', 'Bake sangak bread'],
  ['دادن داروها سر ساعت', 'Administer medicines on time'],
  ['فروش عسل در نمایشگاه‌ها', 'Sell honey at exhibitions'],
  ['پخت روزانه ۱۵۰۰ نان', 'Bake 1,500 loaves of bread every day'],
  ['مدیریت تیم ۸ نفره', 'Manage an 8-person team'],
  // Nobody orders anything "to" somebody, and a technical team is coordinated with no drawing.
  ['سفارش کالا به شرکت‌ها', undefined],
  ['هماهنگی تیم فنی و طراحی', undefined],
  ['هر روز کارکنان رو میبرم و میارم', undefined],
])('"%s" is work that goes on: %s', (line, english) => {
  expect(workInEnglish(line, true)).toBe(english)
})

test('work that is over is told in the past', () => {
  expect(workInEnglish('بارگیری و چیدن کالا و ثبت حواله', false)).toBe(
    'Loaded and arranged goods and recorded delivery notes',
  )
  expect(workInEnglish('قصه‌گویی و شعرخوانی', false)).toBe('Told stories and recited poems')
  expect(workInEnglish('کنترل ورود و خروج کالا', false)).toBe('Controlled incoming and outgoing goods')
})

test('the dictionary is English throughout, and each deed is done to something that it has', () => {
  const nouns = [...nounTable.values()].flat()
  const kinds = new Set([...nouns.map(({ kind }) => kind), ...Object.values(broader).flat(), 'alone', 'thing'])
  expect(nouns.filter(({ one, many }) => !/^[\w ’'.&()-]+$/.test(one + many))).toEqual([])
  const odd = [...deedTable].filter(([, deed]) =>
    [...deed].some(([kind, verb]) => !kinds.has(kind) || !/^[a-z]/.test(verb)),
  )
  expect(odd.map(([name]) => name)).toEqual([])
})
