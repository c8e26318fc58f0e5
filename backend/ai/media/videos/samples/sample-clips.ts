import { onClips } from '#backend/ai/media/videos/clips/clip-thread.ts'
import { drawScene } from '#backend/ai/media/videos/scenes/draw-scene.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'

interface SampleClip {
  prompt: string
  seconds: number
  /** Width by height. */
  aspect?: number
  camera?: string
}

/** Clips that nobody has made yet: each is drawn when somebody wants to see it. */
export const lendScene = (files: Files, { prompt, seconds, aspect = 16 / 9, camera }: SampleClip): string =>
  files.lend(() => {
    const scene = drawScene(prompt, { aspect })
    return onClips('makeScene', {
      scene,
      photos: [],
      seconds,
      shortSide: 480,
      aspect,
      camera: camera ?? scene.camera,
      hasSound: true,
      seed: prompt.length,
    })
  })

/** Its first moment as a drawing. */
export const scenePicture = (files: Files, prompt: string, aspect = 16 / 9): string =>
  files.lend(async () => {
    const { back, front } = drawScene(prompt, { aspect })
    const [width, height] = aspect > 1 ? [480 * aspect, 480] : [480, 480 / aspect]
    const size = `width="${width.toFixed()}" height="${height.toFixed()}"`
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${back}${front}</svg>`
    return { type: 'image/svg+xml', content: new TextEncoder().encode(picture) }
  })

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
    samples.map(({ key, title, camera, aspect = 16 / 9 }) => ({
      key,
      title,
      video: lendScene(files, { prompt: title, seconds: 4, aspect, camera }),
      poster: scenePicture(files, title, aspect),
      duration: '0:04',
      ...(aspect > 1 ? { width: 854, height: 480 } : { width: 480, height: 854 }),
    }))
  made.set(files, items)
  return items
}
