import { expect, test } from 'vitest'
import { buildAiFeatureEntries } from '../tools/ai-feature-entry.ts'
import { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { aiToolCategoryOf, findAiTools } from './tool-search.ts'

test.each([
  ['text_to_speech', 'audio'],
  ['video_face_swap', 'visual'],
  ['natural_translator', 'language'],
  ['flashcard_generator', 'learning'],
  ['persian_spell_checker', 'content'],
  ['letter_writer', 'other'],
  ['chat', 'other'],
])('%s is found under "%s"', (key, category) => {
  expect(aiToolCategoryOf({ key })).toBe(category)
})

test.each([
  ['خلاصه ساز', 'summarizer'],
  ['غلط گیری', 'persian_spell_checker'],
  ['ويرايش', 'persian_spell_checker'],
  ['اصلاح نگارش', 'persian_spell_checker'],
  ['ویدیو', 'video_generator'],
  ['چت', 'chat'],
  ['گفتگو', 'chat'],
  ['فیلم', 'video_generator'],
])('%s finds %s', (query, key) => {
  const entries = buildAiFeatureEntries(
    [
      { slug: 'video_generator', name: 'ساخت ویدئو' },
      { slug: 'persian_spell_checker', name: 'ویرایش و غلط‌گیری فارسی' },
      { slug: 'summarizer', name: 'خلاصه‌ساز' },
    ].map(AiToolDefinition.fromJson),
  )
  const { featured, rest } = findAiTools(entries, 'all', query)
  expect([...featured, ...rest].map((entry) => entry.key)).toEqual([key])
})

test('a search looks at names and summaries, and a third featured tool stands with the others', () => {
  const entries = buildAiFeatureEntries(
    [
      { slug: 'video_generator', name: 'ویدیوساز' },
      { slug: 'video_face_swap', name: 'تعویض چهره در ویدیو' },
      { slug: 'video_character_swap', name: 'شخصیت', summary: 'شخصیت ویدیو را عوض کنید' },
      { slug: 'summarizer', name: 'خلاصه', description: 'متن کوتاه. برای ویدیو هم.' },
      { slug: 'pdf_image', name: 'PDF' },
    ].map(AiToolDefinition.fromJson),
  )
  const find = (...search: [Parameters<typeof findAiTools>[1], string]) => {
    const { featured, rest } = findAiTools(entries, ...search)
    return [featured.map(({ key }) => key), rest.map(({ key }) => key)]
  }
  expect(find('all', ' ویدیو ')).toEqual([['video_generator', 'video_face_swap'], ['video_character_swap']])
  expect(find('visual', 'pdf')).toEqual([[], ['pdf_image']])
  expect(find('learning', '')).toEqual([[], []])
})
