import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'

export interface VideoModel {
  key: string
  /** Credits for each second. */
  price: number
  json: Json
}

const model = (key: string, price: number, texts: Json, capabilities: Json): VideoModel => ({
  key,
  price,
  json: { key, ...texts, capabilities },
})

const cameraMotions = optionsOf({
  zoom_in: 'نزدیک‌شدن',
  zoom_out: 'دورشدن',
  pan_right: 'حرکت به راست',
  pan_left: 'حرکت به چپ',
  tilt_up: 'حرکت به بالا',
  static: 'ثابت',
})

const generatorModels = [
  model(
    'nama_2',
    4,
    {
      name: 'نما 2',
      badge: 'با صدا',
      recommended: true,
      summary: 'برای بیشتر ویدئوها؛ صدا و حرکت دوربین را هم می‌سازد.',
      details: ['تا 8 ثانیه', 'تا 4 عکس'],
    },
    {
      durations: ['3', '5', '8'],
      resolutions: ['480p', '720p'],
      aspect_ratios: ['16:9', '9:16', '1:1'],
      aspect_from_image: true,
      max_reference_images: 4,
      native_audio: true,
      negative_prompt: true,
      seed: true,
      camera_motion: cameraMotions,
      max_reference_videos: 2,
      max_reference_video_seconds: 15,
    },
  ),
  model(
    'nama_fast',
    2,
    { name: 'نما سریع', summary: 'ارزان‌تر و سریع‌تر، برای امتحان کردن ایده.', details: ['تا 5 ثانیه', 'بدون صدا'] },
    {
      durations: ['3', '5'],
      resolutions: ['480p'],
      aspect_ratios: ['16:9', '9:16'],
      aspect_from_image: true,
      max_reference_images: 1,
      camera_motion: cameraMotions.slice(0, 2),
    },
  ),
  model(
    'nama_pro',
    7,
    { name: 'نما حرفه‌ای', summary: 'بیشترین جزئیات و کنترل.', details: ['تا 10 ثانیه', 'تا 7 عکس'] },
    {
      durations: ['5', '10'],
      resolutions: ['720p'],
      aspect_ratios: ['16:9', '9:16', '1:1', '4:3'],
      aspect_from_image: true,
      max_reference_images: 7,
      native_audio: true,
      negative_prompt: true,
      seed: true,
      cfg_scale: { min: 1, max: 10, default: 6 },
      camera_motion: cameraMotions,
      max_reference_videos: 5,
      max_reference_video_seconds: 30,
    },
  ),
]

const swapModel = (key: string, name: string, summary: string, capabilities: Json) =>
  model(
    key,
    3,
    { name, recommended: true, summary },
    { max_faces: 4, keeps_audio: true, prompt: false, ...capabilities },
  )

export const videoModels = {
  generator: generatorModels,
  face_swap: [swapModel('chehre_1', 'چهره 1', 'چهره را با نور و رنگ ویدئو هماهنگ می‌کند.', { enhance: true })],
  character_swap: [swapModel('naghsh_1', 'نقش 1', 'شخصیت عکس جای شخصیت ویدئو را می‌گیرد.', {})],
}

/** Left to us, it is the first one. */
export const findModel = (tool: keyof typeof videoModels, key: string): VideoModel | undefined =>
  videoModels[tool].find((known) => known.key === key) ?? (key === 'auto' ? videoModels[tool][0] : undefined)
