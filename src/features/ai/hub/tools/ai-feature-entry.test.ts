import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiFeatureEntry, aiToolSummary, buildAiFeatureEntries } from './ai-feature-entry.ts'
import { AiToolDefinition } from './ai-tool-definition.ts'

const keysOf = (...tools: JsonMap[]) =>
  buildAiFeatureEntries(tools.map(AiToolDefinition.fromJson)).map(({ key }) => key)

test('featured tools stand first as the server orders them, then the chat and the best known ones', () => {
  const featured = { featured: true }
  const tools = [
    { slug: 'natural_translator' },
    { slug: 'a', presentation: featured },
    { slug: 'x', presentation: { featured: 'true' } },
    { slug: 'question_solver' },
    { slug: 'b', result_kind: 'video_face_swap' },
    { slug: 'y' },
  ]
  expect(keysOf(...tools)).toEqual(['a', 'b', 'chat', 'question_solver', 'natural_translator', 'x', 'y'])
  expect(keysOf()).toEqual([])
})

test.each([
  [{ slug: 'video_generator', path: '/elsewhere' }, '/ai/tools/video-generator'],
  [{ slug: 'face_swap' }, '/ai/tools/video-face-swap'],
  [{ slug: 'new_tool', result_kind: 'Video_face_swap' }, '/ai/tools/new_tool'],
  [{ slug: 'natural_translator', path: '/ai/tools/translator' }, '/ai/tools/translator'],
])('%j opens %s', (tool, route) => {
  expect(AiFeatureEntry.fromTool(AiToolDefinition.fromJson(tool)).route).toBe(route)
})

test.each([
  [{ summary: ' کوتاه ', description: 'بلند' }, 'کوتاه'],
  [{ summary: '  ', description: ' جملهٔ یک. جملهٔ دو.' }, 'جملهٔ یک'],
  [{ description: 'متن، صدا و ۱،۲' }, 'متن'],
  [{ description: '.همه' }, '.همه'],
])('%j is in short "%s"', (tool, summary) => {
  expect(aiToolSummary(AiToolDefinition.fromJson(tool))).toBe(summary)
})
