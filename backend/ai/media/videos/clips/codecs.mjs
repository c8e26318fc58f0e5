import * as codecs from '@napi-rs/webcodecs'

// `mediabunny` looks for what browsers have.
for (const [name, value] of Object.entries(codecs)) {
  if (/^(Video|Audio|Encoded)\w*(coder|Frame|Data|Chunk|ColorSpace)$/.test(name)) globalThis[name] ??= value
}

export const {
  ALL_FORMATS,
  AudioSample,
  AudioSampleSink,
  AudioSampleSource,
  BufferSource,
  BufferTarget,
  Input,
  Mp4OutputFormat,
  Output,
  VideoSample,
  VideoSampleSink,
  VideoSampleSource,
} = await import('mediabunny')
