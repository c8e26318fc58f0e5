import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { lessonTopics } from '#backend/ai/learning/texts/lessons.ts'
import { materialFromTopic } from './material.ts'

test.each([
  ['فتوسنتز در گیاهان', 'فتوسنتز'],
  ['درس علوم: سیاره‌های منظومهٔ شمسی', 'منظومهٔ شمسی'],
  ['زلزله', 'زمین‌لرزه'],
  ['استان گلستان', 'گلستان و گرگان'],
  ['اسم', 'اسم'],
  ['آسم', 'آسم'],
  ['گل لاله', undefined],
  ['انقلاب مشروطه، پایهٔ یازدهم', 'انقلاب مشروطه'],
  ['سلام، میشه از مبحث کسرها سوال بدین', 'کسرها'],
  ['جمع و تفریق', 'جمع و تفریق'],
  ['تقسیم کسرها، پایهٔ ششم', 'تقسیم کسرها'],
  ['لغات انگلیسی', 'Everyday English words'],
  ['حروف اضافهٔ انگلیسی', 'English words: prepositions'],
  ['تقسیم سلولی', 'تقسیم یاخته'],
  ['تقسیم اراضی', undefined],
  ['درس ۲ عربی هفتم', undefined],
  ['میوه ها به انگلیسی', 'English words: fruit'],
  ['جبر و اختیار', undefined],
  ['جمع مکسر', 'جمع مکسر'],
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
  ['فلسفه یازدهم سقراط', 'سقراط'],
  ['فیزیک دهم کار و انرژی و توان', 'انرژی و کار'],
  ['اطلاعات عمومی کشورها و پایتخت ها', 'پایتخت‌ها'],
  ['حقوق پرستاری', undefined],
  ['حسابداری', 'حسابداری'],
  ['کوروش کبیر', 'کوروش'],
])('a quiz on "%s" is about that or not made: %s', (topic, title) => {
  expect(materialFromTopic(topic)?.title).toBe(title)
})

test('what one lesson calls wrong, no other says', () => {
  const bare = (text: string) => text.replace(/[^\p{L}\p{N}]+/gu, ' ').trim()
  const drafts = lessonTopics.flatMap((topic) => materialFromTopic(topic)?.drafts ?? [])
  const claims = drafts.filter(({ type }) => type === 'true_false')
  const right = new Set(claims.flatMap(({ prompt, answer }) => (answer ? bare(prompt) : [])))
  const chosen = drafts.flatMap(({ prompt, options = [], answer }) => {
    const term = /^کدام توضیح برای «(.*)» درست است؟$/.exec(prompt)?.[1]
    return term
      ? options.filter((_, index) => !(answer as number[]).includes(index)).map((option) => `${term}: ${option}`)
      : []
  })
  const wrong = [...claims.flatMap(({ prompt, answer }) => (answer ? [] : prompt)), ...chosen]
  expect(wrong.length).toBeGreaterThan(5000)
  expect(wrong.filter((text) => right.has(bare(text)))).toEqual([])
})

test('no description names what it asks for', () => {
  const asked = Array.from({ length: 20 }, () => materialFromTopic('جوشکاری')!.drafts)
    .flat()
    .filter(({ prompt }) => prompt.startsWith('این توضیح'))
  expect(new Set(asked.map(({ type }) => type))).toContain('short_answer')
  expect(asked.filter(({ prompt }) => prompt.includes('«دستکش'))).toEqual([])
})

test('every topic of a course is known', () => {
  const courses = readFileSync(new URL('../texts/courses.txt', import.meta.url), 'utf8')
  const topics = new Set(courses.split('\n').flatMap((line) => (/^(?:#.*|-|)$/.test(line) ? [] : line.split('؛ '))))
  expect([...topics].filter((topic) => !materialFromTopic(topic))).toEqual([])
})
