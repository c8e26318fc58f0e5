import { expect, test } from 'vitest'
import { articlesIn } from '#backend/ai/hub/knowledge/articles.ts'
import { pointsOf } from '../outline.ts'
import { askedTopic } from './asked-topic.ts'
import { knownText } from './known-texts.ts'
import { slidesOfTopic } from './slides-of-topic.ts'

const decks = articlesIn(new URL('./decks/', import.meta.url))

test('what was written for slides stands on them as it was written', () => {
  const others = decks.filter(({ title, sections }) => {
    const written = sections.flatMap(({ heading, text }) => [heading, ...text.split('\n').map((line) => line.slice(2))])
    const shown = new Set(
      slidesOfTopic(title, { most: 10 })
        .slides.flatMap((slide) => [slide.title, ...pointsOf(slide)])
        .map((line) => line.replace(/ \(.\)$|:$/, '')),
    )
    return written.some((line) => !shown.has(line))
  })
  expect(others.map(({ title }) => title)).toEqual([])
})

test('each of its names leads to it, however it is asked for', () => {
  const others = decks.flatMap(({ names, intro }) =>
    names.filter((name) => !knownText(askedTopic(`یه پاورپوینت درباره ${name} میخوام`))?.includes(intro)),
  )
  expect(others).toEqual([])
})

test.each([
  ['هدف گذاری برای سال جدید', 'هدف گذاری', 'برای سال جدید'],
  ['مشکلات حمل و نقل عمومی', 'حمل و نقل عمومی', 'مشکلات'],
  ['بازیافت زباله تو مدرسه', 'بازیافت زباله تو مدرسه', 'نتیجه را ببینیم'],
  ['پیاده روی در بارداری', 'پیاده روی در بارداری', 'جمع‌بندی'],
])('what «%s» asks for besides what is known is met or left open', (topic, title, last) => {
  const deck = slidesOfTopic(topic, { most: 10 })
  expect([deck.title, deck.slides.at(-1)?.title]).toEqual([title, last])
})

test.each([
  ['یه ارائه میخوام برا درس بازاریابی، موضوع رفتار مصرف کننده', 'رفتار مصرف کننده'],
  ['اسلاید برای جلسه اولیا و مربیان درباره اضطراب بچه ها', 'اضطراب بچه ها'],
  ['ارائه درس زیست دهم گوارش', 'گوارش'],
])('«%s» is about «%s»', (request, topic) => {
  expect(slidesOfTopic(request, { most: 10 }).title).toBe(topic)
})

test.each([
  ['درباره یوزپلنگ ایرانی یک ارائه با متن کم', 'یوزپلنگ ایرانی', false],
  ['یوزپلنگ ایرانی برای عشایر، خیلی ساده', 'یوزپلنگ ایرانی', true],
  ['اسکیزوفرنی درس روانپزشکی', 'اسکیزوفرنی', true],
  ['میخوام درباره آبیاری بارانی و قطره ای به کشاورزا توضیح بدم', 'آبیاری بارانی و قطره ای', false],
  ['بهره وری در خط تولید با روش 5S', 'بهره وری', true],
  ['سرگذشت نیما یوشیج واسه کلاس ادبیات، شعرشم بذار', 'سرگذشت نیما یوشیج', true],
])('«%s» is finished only where all of it is told', (request, title, isDraft) => {
  expect(slidesOfTopic(request, { most: 10 })).toMatchObject({ title, isDraft })
})
