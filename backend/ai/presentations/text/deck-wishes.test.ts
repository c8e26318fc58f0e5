import { expect, test } from 'vitest'
import { heldSlides } from './held-slides.ts'

const text = `اردوی پاییزی

برنامه
- حرکت ساعت ۷
- ناهار ساندویچ

وسایل
- کلاه
- یک بطری آب

هزینه
- هر نفر ۲۵۰ هزار تومان
- مهلت تا ۱۵ آبان`

const parts = ['برنامه', 'وسایل', 'هزینه']

test.each([
  ['قسمت وسایل رو نیار', 'اردوی پاییزی', ['برنامه', 'هزینه']],
  ['هزینه اول بیاد', 'اردوی پاییزی', ['هزینه', 'برنامه', 'وسایل']],
  ['بیشتر روی وسایل تمرکز کن', 'اردوی پاییزی', ['وسایل', 'برنامه', 'هزینه']],
  ['اسم ارائه رو بذار باغ گیاه‌شناسی', 'باغ گیاه‌شناسی', parts],
  ['عنوانش بشه سفر ما و قسمت وسایل رو نیار', 'سفر ما', ['برنامه', 'هزینه']],
  ['آخرش بنویس ممنون از توجه شما', 'اردوی پاییزی', [...parts, 'ممنون از توجه شما']],
])('«%s», wished beside a text, is done', (focus, title, titles) => {
  const deck = heldSlides(text, { most: 10, focus })
  expect(deck).toMatchObject({ title, slides: titles.map((title) => ({ title })) })
})

test('who made it stands below the title', () => {
  const focus = 'اسم من رو هم بنویس: نیلوفر رحیمی، کلاس ۴/۲'
  expect(heldSlides(text, { most: 10, focus })).toMatchObject({
    title: 'اردوی پاییزی',
    subtitle: 'نیلوفر رحیمی، کلاس ۴/۲',
  })
})

test('a value is said anew on the slide that gives it, and nowhere in old words', () => {
  const deck = JSON.stringify(heldSlides(text, { most: 10, focus: 'هزینه رو ۲۸۰ هزار تومان بنویس' }))
  expect([deck.includes('هر نفر ۲۸۰ هزار تومان'), deck.includes('۲۵۰')]).toEqual([true, false])
})

test.each(['با لحن طنز', 'روی ورزش تمرکز کن', 'عکس هم داشته باشه', '۹ تا اسلاید باشه'])(
  '«%s» can’t be done, and nobody pays for something else',
  (focus) => expect(heldSlides(text, { most: 10, focus })).toContain('اعتباری کم نشد'),
)
