import { expect, test } from 'vitest'
import { drawScene } from './draw-scene.ts'

const same = (one: string, other: string) =>
  drawScene(one).back === drawScene(other).back && drawScene(one).front === drawScene(other).front

test.each([
  ['a word counts with its endings', 'گربه‌ای در جنگل', 'گربه جنگل', true],
  ['a part of another word does not', 'روشن', 'شن', false],
  ['the light counts too', 'کوه در شب', 'کوه', false],
])('%s', (_, one, other, isSame) => {
  expect(same(one, other)).toBe(isSame)
})

test('what is unwanted stays away, and words that nobody can draw stand there', () => {
  expect(drawScene('برف در کوه', 'برف').weather).toBe('dust')
  expect([drawScene('زیبایی بی‌پایان').title, drawScene('کوه').title]).toEqual(['زیبایی بی‌پایان', undefined])
})
