import { canWorkOnPictures } from '#backend/ai/media/pictures.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'
import { canWorkOnClips } from './clips/clip-thread.ts'
import { sampleClips } from './samples/sample-clips.ts'
import { videoModels } from './video-models.ts'
import type { VideoSettings } from './video-settings.ts'

export type VideoTool = keyof typeof videoModels

export const videoToolTexts: Record<VideoTool, { slug: string; name: string; description: string }> = {
  generator: {
    slug: 'video_generator',
    name: 'ساخت ویدئو',
    description:
      'از عکس‌های شما ویدئوی کوتاه با صدا می‌سازد. بدون عکس، فقط ویدئویی نمونه می‌گیرید که نوشتهٔ شما را نشان می‌دهد.',
  },
  face_swap: {
    slug: 'video_face_swap',
    name: 'تعویض چهره در ویدئو',
    description: 'چهرهٔ داخل ویدئو را با چهرهٔ عکس شما جایگزین می‌کند.',
  },
  character_swap: {
    slug: 'video_character_swap',
    name: 'تعویض شخصیت در ویدئو',
    description: 'شخصیت ویدئو را با کسی که در عکس شماست عوض می‌کند.',
  },
}

export const limits = {
  maxReferenceImages: 7,
  maxTrimSeconds: 15,
  minTrimSeconds: 2,
  maxReferenceVideos: 5,
  maxReferenceSeconds: 30,
  minReferenceSeconds: 2,
}

const creditGuide = [
  'هزینه به مدل، مدت و کیفیت ویدئو بستگی دارد.',
  'پیش از ساخت، هزینهٔ دقیق را می‌بینید.',
  'اگر ویدئو ساخته نشود، اعتباری کم نمی‌شود.',
]

const shared = {
  credit_guide: creditGuide,
  gallery_notice: 'ویدئوها 30 روز نگه داشته می‌شوند؛ پیش از آن ذخیره‌شان کنید.',
  upload_chunk_bytes: 1024 * 1024,
}

const generatorJson = (files: Files): Json => ({
  ...shared,
  model_choice: true,
  default_model: 'nama_2',
  max_prompt_chars: 1500,
  max_reference_images: limits.maxReferenceImages,
  reference_labels: [
    { key: 'character', label: 'شخصیت', default: true },
    { key: 'object', label: 'شیء' },
    { key: 'place', label: 'مکان' },
  ],
  prompt_improver: true,
  voice_prompt: true,
  limits: { max_image_mb: 20 },
  guide: [
    'بگویید چه کسی یا چیزی، کجا و در چه نوری دیده می‌شود.',
    'حرکت دوربین را هم بنویسید یا از تنظیمات پیشرفته انتخاب کنید.',
    'اگر عکس بگذارید، ویدئو از همان عکس ساخته می‌شود.',
  ],
  reference_videos: {
    max: limits.maxReferenceVideos,
    max_mb: 25,
    max_total_seconds: limits.maxReferenceSeconds,
    min_seconds: limits.minReferenceSeconds,
    hint: 'ویدئوی مرجع حال‌وهوای نتیجه را مشخص می‌کند.',
    models_note: 'همهٔ مدل‌ها ویدئوی مرجع نمی‌گیرند.',
  },
  samples: {
    title: 'نمونه ویدئوها',
    lead: 'هرکدام از یک جمله ساخته شده است.',
    items: sampleClips(files),
  },
})

const swapJson = (photo: Json): Json => ({
  ...shared,
  consent: {
    required: true,
    version: '1',
    text: 'تأیید می‌کنم که از صاحبان چهره‌ها برای ساخت ویدئو اجازه دارم.',
  },
  limits: { max_faces: 3, max_image_mb: 20 },
  styles: [
    { key: 'natural', label: 'طبیعی', default: true },
    { key: 'vivid', label: 'پررنگ' },
  ],
  editor: {
    enabled: true,
    max_source_seconds: 420,
    max_trim_seconds: limits.maxTrimSeconds,
    min_trim_seconds: limits.minTrimSeconds,
    max_source_mb: 200,
    client_trim_min_mb: 5,
  },
  guide: [
    'بخشی از ویدئو را انتخاب کنید که چهره‌ها در آن روشن و بزرگ دیده می‌شوند.',
    'عکس جایگزین را از روبه‌رو و در نور کافی بگیرید.',
  ],
  rights_notice: 'فقط از عکس و ویدئوی کسانی استفاده کنید که اجازه داده‌اند.',
  photo,
})

const videoJson: Record<VideoTool, (files: Files) => Json> = {
  generator: generatorJson,
  face_swap: () => swapJson({ hint: 'برای هر کسی که می‌خواهید عوض شود، عکسی از روبه‌رو انتخاب کنید.' }),
  character_swap: () => swapJson({ hint: 'عکسی انتخاب کنید که شخصیت تازه در آن کامل دیده شود.' }),
}

/** Whether this machine has what it takes. */
export const canMakeVideos = () => canWorkOnClips() && canWorkOnPictures()

/** Customers come to work; guests see first what comes of it. */
function presentationJson(files: Files): Json {
  const [clip] = sampleClips(files)
  return { cover: clip?.poster, preview: clip?.video }
}

/** A tool as "/ai/video/config" describes it. */
export function toolConfigJson(files: Files, tool: VideoTool, settings: VideoSettings, isGuest: boolean): Json {
  const usual = videoJson[tool](files)
  const video = { tool, available: canMakeVideos(), models: videoModels[tool].map(({ json }) => json), ...usual }
  const presentation = tool === 'generator' && isGuest ? presentationJson(files) : {}
  return { ...videoToolTexts[tool], presentation, video: withChanges(video, settings.tool) }
}

/** Objects within it keep their other members. */
function withChanges(json: Json, changes: Json): Json {
  const isObject = (value: unknown): value is Json =>
    typeof value === 'object' && value !== null && !Array.isArray(value)
  const changed = Object.entries(changes).map(([key, value]) => {
    const usual = json[key]
    return [key, isObject(value) && isObject(usual) ? withChanges(usual, value) : value]
  })
  return { ...json, ...Object.fromEntries(changed) }
}
