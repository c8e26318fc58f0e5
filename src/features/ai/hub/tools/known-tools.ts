import { copyText } from '#core/theme/copy-text.ts'
import type { AiFeatureEntry } from './ai-feature-entry.ts'

interface Presentation {
  readonly title?: string
  readonly blurb?: string
  /** The name of its illustration. */
  readonly art?: string
  /** What people look for it by, where none of its texts says so. */
  readonly words?: string
}

/** What the application itself says and shows of the tools it knows. */
const known = new Map<string, Presentation>([
  ['chat', { blurb: 'سؤال بپرسید، ایده بگیرید و مشاوره دریافت کنید', art: 'tool_chat', words: 'چت، گفتگو' }],
  [
    'video_generator',
    {
      title: 'ساخت ویدیو با AI',
      blurb: 'با متن یا عکس‌هایتان ویدئو بسازید',
      art: 'tool_video',
      words: 'فیلم، کلیپ',
    },
  ],
  [
    'video_character_swap',
    {
      title: 'تغییر شخصیت در ویدیو',
      blurb: 'چهره و لباس شخصیت ویدئو را با یک عکس عوض کنید',
      art: 'tool_faceswap',
    },
  ],
  ['video_face_swap', { title: 'تعویض چهره در ویدیو', art: 'tool_faceswap' }],
  [
    'natural_translator',
    { title: 'ترجمه هوشمند', blurb: 'ترجمهٔ دقیق و طبیعی به چند زبان', art: 'tool_translate', words: 'مترجم' },
  ],
  ['persian_spell_checker', { title: 'اصلاح نگارش', blurb: 'متن بدون غلط و حرفه‌ای', art: 'tool_writing' }],
  ['persian_rewriter', { art: 'tool_writing' }],
  ['presentation_builder', { words: 'ارائه، اسلاید، پاورپوینت' }],
  ['ad_copy_generator', { words: 'آگهی، تبلیغ' }],
  ['resume_builder', { words: 'رزومه، سی‌وی' }],
  [
    'image_background_remover',
    { title: 'حذف پس‌زمینه', blurb: 'حذف خودکار پس‌زمینهٔ تصاویر با هوش مصنوعی', art: 'tool_bg_remove' },
  ],
  ['image_upscaler', { title: 'افزایش کیفیت عکس', blurb: 'بهبود وضوح، جزئیات و کیفیت تصاویر', art: 'tool_upscale' }],
  [
    'question_solver',
    {
      title: 'حل سؤال',
      blurb: 'پاسخ دقیق و مرحله‌به‌مرحله به سؤال‌های شما',
      art: 'tool_solver',
      words: 'ریاضی، مسئله، تمرین',
    },
  ],
  ['quiz_generator', { title: 'سؤال‌ساز و آزمون‌ساز', blurb: 'تولید سؤال، آزمون و تمرین‌های آموزشی', art: 'tool_quiz' }],
  [
    'flashcard_generator',
    { title: 'فلش‌کارت‌ساز', blurb: 'ساخت سریع فلش‌کارت برای یادگیری بهتر', art: 'tool_flashcards' },
  ],
])

export function aiFeatureShortTitle({ key, title }: AiFeatureEntry): string {
  const own = known.get(key)?.title
  return own ? copyText(own) : title
}

export function aiFeatureBlurb({ key, subtitle, description }: AiFeatureEntry): string {
  const own = known.get(key)?.blurb
  return own ? copyText(own) : subtitle || description
}

export const aiFeatureWords = ({ key }: AiFeatureEntry): string | undefined => known.get(key)?.words

export const aiFeatureArtKey = ({ key }: AiFeatureEntry): string | undefined => known.get(key)?.art
