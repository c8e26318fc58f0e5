import {
  BlobSource,
  BufferTarget,
  CanvasSink,
  Conversion,
  type ConversionOptions,
  canEncodeAudio,
  EncodedPacketSink,
  Input,
  MATROSKA,
  MP4,
  Mp4OutputFormat,
  Output,
  QTFF,
  QUALITY_HIGH,
  WEBM,
  WebMOutputFormat,
} from 'mediabunny'
import type { ClipPart } from '../video-repository.ts'

// What the phone does with a clip. The library is large, so only `videoDevice` loads this file.

export interface PreparedClip {
  readonly file: File
  readonly seconds: number
}

/** The file is read piece by piece, never whole. */
async function withClip<Result>(file: Blob, work: (clip: Input) => Promise<Result>): Promise<Result> {
  const clip = new Input({ formats: [MP4, QTFF, WEBM, MATROSKA], source: new BlobSource(file) })
  try {
    return await work(clip)
  } finally {
    clip.dispose()
  }
}

/** In seconds; nothing for what has no picture. */
export const clipSeconds = (file: File): Promise<number | undefined> =>
  withClip(file, async (clip) => ((await clip.getPrimaryVideoTrack()) ? clip.computeDuration() : undefined))

/**
 * Takes a part out without loss. It begins at the picture before the start that stands for itself: cut at the start, the
 * file would only say that the first seconds don't count, and not every reader listens.
 */
export const cutClip = (file: File, { start, end }: ClipPart, signal: AbortSignal): Promise<PreparedClip> =>
  withClip(file, async (clip) => {
    const pictures = await clip.getPrimaryVideoTrack()
    const first = pictures && (await new EncodedPacketSink(pictures).getKeyPacket(start))
    const copy = { mode: 'forced', shiftTolerance: Number.POSITIVE_INFINITY } as const
    return convert(file, clip, { trim: { start: Math.max(0, first?.timestamp ?? 0), end }, copy }, signal)
  })

/** Makes a part of a clip smaller: its shorter side gets `shortSide` pixels, unless it has fewer. */
export const compressClip = (
  file: File,
  trim: ClipPart,
  shortSide: number,
  signal: AbortSignal,
): Promise<PreparedClip> =>
  withClip(file, async (clip) => {
    const pictures = await clip.getPrimaryVideoTrack()
    const [width = 0, height = 0] = pictures
      ? await Promise.all([pictures.getDisplayWidth(), pictures.getDisplayHeight()])
      : []
    const side = Math.min(shortSide, width, height)
    if (!(await canEncodeAudio('aac'))) (await import('@mediabunny/aac-encoder')).registerAacEncoder()
    const video = { codec: 'avc', quality: QUALITY_HIGH, allowTransformationMetadata: false } as const
    const options: Partial<ConversionOptions> = {
      trim,
      video: { ...video, ...(width < height ? { width: side } : { height: side }) },
      audio: { codec: 'aac' },
    }
    return convert(file, clip, options, signal)
  })

async function convert(
  file: File,
  input: Input,
  options: Partial<ConversionOptions>,
  signal: AbortSignal,
): Promise<PreparedClip> {
  const staysWebM = Boolean(options.copy) && [WEBM, MATROSKA].includes(await input.getFormat())
  const [format, type] = staysWebM
    ? [new WebMOutputFormat(), 'video/webm']
    : [new Mp4OutputFormat({ fastStart: 'in-memory' }), 'video/mp4']
  const target = new BufferTarget()
  const output = new Output({ format, target })
  const conversion = await Conversion.init({ input, output, tracks: 'primary', showWarnings: false, ...options })
  // It would drop pictures or sound that it can't read, and call that a success.
  const [lost] = conversion.discardedTracks
  if (lost || !conversion.isValid) throw new Error(`The clip lost its ${lost?.track.type}: ${lost?.reason}`)

  const cancel = () => void conversion.cancel()
  signal.addEventListener('abort', cancel)
  try {
    signal.throwIfAborted()
    await conversion.execute()
  } finally {
    signal.removeEventListener('abort', cancel)
  }
  const made = new File([target.buffer!], file.name, { type })
  return { file: made, seconds: await withClip(made, (clip) => clip.computeDuration()) }
}

/** One small picture for each time, as soon as it is there; nothing where there is none. */
export async function* clipPictures(
  file: File,
  times: readonly number[],
  width: number,
): AsyncGenerator<HTMLCanvasElement | undefined, void> {
  const clip = new Input({ formats: [MP4, QTFF, WEBM, MATROSKA], source: new BlobSource(file) })
  try {
    const pictures = await clip.getPrimaryVideoTrack()
    if (!pictures || !(await pictures.canDecode())) return
    for await (const picture of new CanvasSink(pictures, { width }).canvasesAtTimestamps(times)) {
      yield picture?.canvas as HTMLCanvasElement | undefined
    }
  } finally {
    clip.dispose()
  }
}
