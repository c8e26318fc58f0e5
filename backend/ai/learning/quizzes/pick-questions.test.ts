import { expect, test } from 'vitest'
import { materialFromText, materialFromTopic } from './material.ts'
import { pickQuestions } from './pick-questions.ts'

const text =
  'زلزله بم صبح روز ۵ دی ۱۳۸۲ اتفاق افتاد. بزرگی این زلزله ۶٫۶ ریشتر بود. ارگ بم ویران شد. بعد از زلزله بم روز ۵ دی روز ایمنی نام گرفت. هر سال در این روز مانور برگزار می‌شود.'

test('no question is about what another one tells, and true and false take turns', () => {
  for (let tries = 0; tries < 20; tries += 1) {
    const questions = pickQuestions(materialFromText([text]).drafts, {
      count: 10,
      types: ['true_false', 'single_select'],
    })
    expect(new Set(questions.map(({ about }) => about)).size).toBe(questions.length)
    const verdicts = questions.flatMap(({ answer }) => (typeof answer === 'boolean' ? [answer] : []))
    const right = verdicts.filter(Boolean).length
    expect(Math.abs(2 * right - verdicts.length)).toBeLessThan(2)
  }
})

test('the times table ends at ten', () => {
  const numbers = materialFromTopic('جدول ضرب')!.drafts.flatMap(({ about }) => about.match(/\d+/g)!.map(Number))
  expect(Math.max(...numbers)).toBeLessThan(11)
})
