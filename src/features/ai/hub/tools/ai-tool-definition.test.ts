import { expect, test } from 'vitest'
import { AiToolDefinition, needsAppUpdate } from './ai-tool-definition.ts'

test('an empty description is a tool for text that can be used', () => {
  expect(AiToolDefinition.fromJson({})).toMatchObject({
    submitLabel: 'انجام بده',
    resultKind: 'text',
    controls: [],
    availability: { available: true },
    audio: null,
    guestDailyLimit: null,
  })
})

test('controls of a kind that this version can’t draw are left out', () => {
  const json = {
    controls: [{ type: 'Textarea' }, { type: 'slider' }, { type: 'choice', key: 'tone', choices: ['x', {}] }],
  }
  expect(AiToolDefinition.fromJson(json).controls).toMatchObject([{ key: 'tone', choices: [{ key: '' }] }])
})

test.each([
  [
    { record: null, max_minutes: 2.5 },
    { recordAllowed: true, maxMinutes: 2.5, uploadPath: '/ai/audio' },
  ],
  [
    { record: false, upload_path: '/api/v1/ai/voice' },
    { recordAllowed: false, uploadPath: '/ai/voice' },
  ],
  [{ upload_path: 'https://evil.test/' }, { uploadPath: '/ai/audio' }],
  [{ upload_path: '/ai/../auth/logout' }, { uploadPath: '/ai/audio' }],
])('audio settings %j', (audio, read) => {
  expect(AiToolDefinition.fromJson({ audio }).audio).toMatchObject(read)
})

test.each([
  [{ available: false, reason: 'maintenance' }, false],
  [{ available: false, state: 'update_required' }, true],
  [{ available: true, state: 'update_required' }, false],
  [{ available: 'true', reason: 'update_required' }, true],
])('with the availability %j the application is too old: %s', (availability, isOld) => {
  expect(needsAppUpdate(AiToolDefinition.fromJson({ availability }))).toBe(isOld)
})
