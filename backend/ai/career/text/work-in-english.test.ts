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
  ['دادن داروها سر ساعت', 'Give patients their medicine on time'],
  ['فروش عسل در نمایشگاه‌ها', 'Sell honey at exhibitions'],
  ['پخت روزانه ۱۵۰۰ نان', 'Bake 1,500 loaves of bread a day'],
  ['مدیریت تیم ۸ نفره', 'Manage an 8-person team'],
  ['کنترل حقوق و دستمزد ۸۵ نفر پرسنل', 'Check payroll for 85 staff'],
  ['سرعت لود صفحه رو از ۶ ثانیه رسوندم به ۲ ثانیه', 'Reduced page load time from 6 to 2 seconds'],
  ['کاهش زمان گزارش از ۳ ساعت به ۲۰ دقیقه', 'Reduced reporting time from 3 hours to 20 minutes'],
  ['هر روز کارکنان رو میبرم و میارم', 'Drive employees to and from work every day'],
  ['کمک به پرستار در تعویض پانسمان', 'Help nurses change dressings'],
  ['حمل بار به بندرعباس و ترکیه', 'Transport freight to Bandar Abbas and Turkey'],
  // Commas part works as well as things.
  [
    'ثبت اسناد، حقوق و دستمزد، اظهارنامه مالیاتی',
    'Record accounting entries, calculate payroll and prepare tax returns',
  ],
  ['فروش یخچال و لباسشویی', 'Sell refrigerators and washing machines'],
  // Nobody orders anything "to" somebody, and a technical team is coordinated with no drawing.
  ['سفارش کالا به شرکت‌ها', undefined],
  ['هماهنگی تیم فنی و طراحی', undefined],
])('"%s" is work that goes on: %s', (line, english) => {
  expect(workInEnglish(line, true)).toBe(english)
})

test('work that is over is told in the past', () => {
  expect(workInEnglish('بارگیری و چیدن کالا و ثبت حواله', false)).toBe(
    'Loaded and arranged goods and recorded delivery notes',
  )
  expect(workInEnglish('قصه‌گویی و شعرخوانی', false)).toBe('Told stories and recited poems')
  expect(workInEnglish('کنترل ورود و خروج کالا', false)).toBe('Controlled the entry and exit of goods')
})

test('the dictionary is English throughout, and each deed is done to something that it has', () => {
  const nouns = [...nounTable.values()].flat()
  const kinds = new Set([...nouns.map(({ kind }) => kind), ...Object.values(broader).flat(), 'alone'])
  expect(nouns.filter(({ one, many }) => !/^[\w ’'.&()-]+$/.test(one + many))).toEqual([])
  const odd = [...deedTable].filter(([, deed]) =>
    [...deed].some(([kind, verb]) => !kinds.has(kind) || !/^[a-z]/.test(verb)),
  )
  expect(odd.map(([name]) => name)).toEqual([])
})
