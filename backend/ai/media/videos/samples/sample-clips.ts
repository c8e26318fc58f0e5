import { onClips } from '#backend/ai/media/videos/clips/clip-thread.ts'
import { landscape, sampleFilm } from '#backend/ai/media/videos/sample-film.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'

interface SampleClip {
  prompt: string
  seconds: number
  /** Width by height. */
  aspect?: number | undefined
  camera?: string
  /** A drawing to show in place of the prompt. */
  picture?: string | undefined
}

const encode = (text: string) => new TextEncoder().encode(text)

/** A clip that nobody has made yet, and its still picture: each is made when somebody wants to see it. */
export function lendClip(files: Files, { prompt, seconds, aspect = 16 / 9, camera, picture }: SampleClip) {
  const look = { aspect, seed: prompt.length }
  const film = picture ? { pictures: [encode(picture)], aspect } : sampleFilm(prompt, look)
  const details = { ...film, seconds, shortSide: 480, camera, hasSound: true, seed: look.seed }
  return {
    address: files.lend(() => onClips('makeFilm', details)),
    poster: files.lend(async () => ({ type: 'image/svg+xml', content: encode(picture ?? landscape(look)) })),
    ...(aspect > 1 ? { width: 854, height: 480 } : { width: 480, height: 854 }),
  }
}

const samples = [
  { key: 'coffee', title: 'فنجان قهوه در نور صبح', camera: 'zoom_in' },
  { key: 'boat', title: 'قایق در دریا، هنگام غروب', camera: 'pan_right' },
  { key: 'city', title: 'ماشین در خیابان شهر، شب', camera: 'zoom_out', aspect: 9 / 16 },
]

const made = new WeakMap<Files, Json[]>()

/** What the generator shows of itself. */
export function sampleClips(files: Files): Json[] {
  const items =
    made.get(files) ??
    samples.map(({ key, title, camera, aspect }) => {
      const { address, ...clip } = lendClip(files, { prompt: title, seconds: 4, aspect, camera })
      return { key, title, video: address, duration: '0:04', ...clip }
    })
  made.set(files, items)
  return items
}
