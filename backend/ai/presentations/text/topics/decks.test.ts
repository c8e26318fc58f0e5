import { expect, test } from 'vitest'
import { articlesIn } from '#backend/ai/hub/knowledge/articles.ts'
import { pointsOf } from '../outline.ts'
import { slidesOfTopic } from './slides-of-topic.ts'

test('what was written for slides stands on them as it was written, under each of its names', () => {
  const others = articlesIn(new URL('./decks/', import.meta.url)).flatMap(({ names, sections }) => {
    const written = sections.flatMap(({ heading, text }) => [heading, ...text.split('\n').map((line) => line.slice(2))])
    return names.filter((name) => {
      const { slides } = slidesOfTopic(name, { most: 10 })
      const shown = slides.flatMap((slide) => [slide.title.replace(/ \(.\)$/, ''), ...pointsOf(slide)])
      return [...new Set(shown)].join('\n') !== [...new Set(written)].join('\n')
    })
  })
  expect(others).toEqual([])
})

test.each([
  ['مدیریت زمان برای دانشجوها', 'مدیریت زمان', 'برای دانشجوها'],
  ['بازیافت زباله تو مدرسه', 'بازیافت زباله تو مدرسه', 'نتیجه را ببینیم'],
  ['پیاده روی در بارداری', 'پیاده روی در بارداری', 'جمع‌بندی'],
])('what «%s» asks for besides what is known is met or left open', (topic, title, last) => {
  const deck = slidesOfTopic(topic, { most: 10 })
  expect([deck.title, deck.slides.at(-1)?.title]).toEqual([title, last])
})

test.each([
  ['یه ارائه میخوام برا درس بازاریابی، موضوع رفتار مصرف کننده', 'رفتار مصرف کننده'],
  ['اسلاید برای جلسه اولیا و مربیان درباره اضطراب بچه ها', 'اضطراب بچه ها'],
])('«%s» is about «%s»', (request, topic) => {
  expect(slidesOfTopic(request, { most: 10 }).title).toBe(topic)
})
