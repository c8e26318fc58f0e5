import { expect, test } from 'vitest'
import { FakeServer, testContainer } from '#core/api/fake-server.ts'
import { isPlayable, SpeechAudio } from './speech-audio.ts'
import { speechAudioFile } from './speech-audio-file.ts'

test('a speech that says little of itself is complete, but can be played only from a known address', () => {
  const bare = SpeechAudio.fromJson({ preview: 'true', voice: 'سارا', segments: ['x', { position: 2, end_ms: 900 }] })
  expect(bare).toMatchObject({ status: 'completed', isPreview: false, voiceName: null, fileUrl: null })
  expect(bare.segments).toEqual([{ position: 2, scene: null, startMs: 0, endMs: 900 }])
  expect([isPlayable(bare), isPlayable(SpeechAudio.fromJson({ urls: { api: '/a' } }))]).toEqual([false, true])
})

test('its file is downloaded once for all who want it; an empty one is no file and is asked for again', async () => {
  const server = new FakeServer().on('GET /ai/audio/s1/file', { status: 200, body: '' })
  const container = testContainer(server)
  const audio = SpeechAudio.fromJson({ id: 's1', format: 'wav' })
  await expect(speechAudioFile(container, audio)).rejects.toMatchObject({ kind: 'NETWORK' })
  server.on('GET /ai/audio/s1/file', { status: 200, body: 'RIFF' })
  const [played, shared] = await Promise.all([speechAudioFile(container, audio), speechAudioFile(container, audio)])
  expect([played === shared, played.name, played.type]).toEqual([true, 'varnelo-speech.wav', 'audio/wav'])
  expect(server.requests).toHaveLength(2)
})
