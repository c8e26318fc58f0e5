import { AudioSampleSource, BufferTarget, Mp4OutputFormat, Output, VideoSample, VideoSampleSource } from './codecs.mjs'

/** An MP4 of pictures as `framesOf` gives them, for so many seconds, with sound if there is some. */
export async function writeClip({ frames, seconds, sound }) {
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() })
  const pictures = new VideoSampleSource({ codec: 'avc', bitrate: 2_500_000 })
  output.addVideoTrack(pictures)
  const track = sound && new AudioSampleSource({ codec: 'aac', bitrate: 96_000 })
  if (track) output.addAudioTrack(track)
  await output.start()
  for await (const sample of sound ?? []) {
    await track.add(sample)
    sample.close()
  }

  const add = async ({ data, info, time }, until) => {
    const shape = { format: 'RGBA', codedWidth: info.width, codedHeight: info.height }
    const sample = new VideoSample(data, { ...shape, timestamp: time, duration: until - time })
    await pictures.add(sample)
    sample.close()
  }
  let last
  for await (const frame of frames) {
    if (last) await add(last, frame.time)
    last = frame
  }
  if (!last) throw new Error('the clip has no picture')
  await add(last, Math.max(seconds, last.time + 0.02))
  await output.finalize()
  const { width, height } = last.info
  return { content: new Uint8Array(output.target.buffer), type: 'video/mp4', width, height, seconds }
}
