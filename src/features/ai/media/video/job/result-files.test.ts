/*
 * Checks how a video's file is named and that saving goes by the video's id. The gallery is
 * replaced by a spy that reads each file's content, because the names can't tell the videos apart
 * here.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { gallery } from '#platform/gallery.ts'
import { VideoGeneration } from '../video-generation.ts'
import { saveVideo, videoResultFileName } from './result-files.ts'

const letters = 'ش'.repeat(160)

test.each([
  ['قایق سفید', 'قایق-سفید.mp4'],
  ['boat.MP4', 'boat.MP4'],
  ['!?', '_.mp4'],
  ['.hidden', 'varnelo-video-v1.mp4'],
  [null, 'varnelo-video-v1.mp4'],
])('the file of a video that is shared as %j', (shareFileName, name) => {
  expect(videoResultFileName({ id: 'v1', shareFileName })).toBe(name)
})

test('videos of the same long name are each saved as themselves, downloaded once', async () => {
  // Each video has its own record and its own bytes on the server, but both are shared under the
  // same 160 letters.
  const server = new FakeServer()
  const videos = ['v1', 'v2'].map((id) => {
    const json = { id, status: 'completed', video: { url: `/${id}.mp4` }, share: { file_name: letters } }
    server.on(`GET /ai/video/generations/${id}`, answerWith({ generation: json }))
    server.on(`GET /${id}.mp4`, { status: 200, body: `film ${id}` })
    return VideoGeneration.fromJson(json)
  })
  const saved: string[] = []
  vi.spyOn(gallery, 'save').mockImplementation(async (file) => {
    saved.push(await file.text())
    return 'saved'
  })
  const container = testContainer(server)
  // Both are saved twice, in turn: v1, v2, v1, v2. The second round has to hand over the right
  // content without a second download of v1.
  for (const video of [...videos, ...videos]) await saveVideo(container, video)
  expect(saved).toEqual(['film v1', 'film v2', 'film v1', 'film v2'])
  expect(server.received('GET /v1.mp4')).toHaveLength(1)
})
