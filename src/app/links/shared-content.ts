import type { HandOff } from '#core/navigation/hand-off.ts'
import type { SharedItem } from '#platform/shared-items.ts'

/** One thing to do with what was shared. */
export interface ShareAction {
  readonly route: string
  readonly label: string
  readonly icon: string
  /** Goes to the tool beside what was shared. */
  readonly extra?: HandOff
}

/** What to open for shared content, and what else could be done with it. */
export interface SharedContentIntent {
  readonly route: string
  readonly handOff: HandOff
  readonly actions: readonly ShareAction[]
}

const summarize: ShareAction = { route: '/ai/tools/summarizer', label: 'خلاصه کن', icon: 'summary' }
const makeFlashcards: ShareAction = { route: '/ai/tools/flashcard-generator', label: 'ساخت فلش‌کارت', icon: 'cards' }
const fitResume: ShareAction = {
  route: '/ai/tools/resume-builder/job',
  label: 'رزومه برای این فرصت شغلی',
  icon: 'resume',
  extra: { share: true },
}

const linkActions = [summarize, fitResume]

const textActions: ShareAction[] = [
  summarize,
  { route: '/ai/tools/translator', label: 'ترجمه کن', icon: 'translate', extra: { autorun: true } },
  { route: '/ai/tools/text-to-speech', label: 'تبدیل به صدا', icon: 'speaker' },
  { route: '/ai/tools/email-writer', label: 'پاسخ به این ایمیل', icon: 'reply', extra: { reply: true } },
  { route: '/ai/tools/email-writer', label: 'تبدیل به ایمیل', icon: 'email' },
  { route: '/ai/tools/question-solver', label: 'حل این سؤال', icon: 'solve' },
  { route: '/ai/tools/quiz-generator', label: 'ساخت آزمون از این متن', icon: 'quiz' },
  makeFlashcards,
  fitResume,
  { route: '/ai/tools/instagram-caption', label: 'کپشن اینستاگرام بساز', icon: 'caption' },
  { route: '/ai/tools/reels-script', label: 'سناریوی ریلز بنویس', icon: 'reel' },
  { route: '/ai/tools/ad-copy-generator', label: 'متن تبلیغاتی', icon: 'megaphone' },
  { route: '/ai/tools/product-description-generator', label: 'توضیحات محصول', icon: 'product' },
]

const pictureActions: ShareAction[] = [
  { route: '/ai/tools/question-solver', label: 'حل سؤال از روی عکس', icon: 'solve' },
  { route: '/ai/tools/background-remover', label: 'حذف پس‌زمینه', icon: 'image-cutout' },
  { route: '/ai/tools/image-upscaler', label: 'افزایش کیفیت عکس', icon: 'image-up' },
]

const documentActions = [summarize, makeFlashcards]

/** What to do with the first shared item; nothing for kinds that no tool takes. */
export function sharedContentIntentOf([item]: readonly SharedItem[]): SharedContentIntent | undefined {
  if (!item) return undefined
  const value = item.value.trim()
  const mediaType = item.mediaType ?? ''
  if (item.kind === 'url' || (item.kind === 'text' && /^https?:\/\/\S+$/.test(value))) {
    return { route: summarize.route, handOff: { sharedUrl: value }, actions: linkActions }
  }
  if (item.kind === 'text') return { route: summarize.route, handOff: { prefill: value }, actions: textActions }

  const name = value.slice(value.lastIndexOf('/') + 1)
  const file = { name, path: value }
  if (mediaType.startsWith('audio/') || /\.(mp3|m4a|wav|ogg|opus|aac|webm)$/i.test(name)) {
    return { route: '/ai/tools/speech-to-text', handOff: { sharedFile: file }, actions: [] }
  }
  if (item.kind === 'image' || mediaType.startsWith('image/') || /\.(jpe?g|png|webp|heic)$/i.test(name)) {
    return { route: '/ai/tools/question-solver', handOff: { sharedImage: file }, actions: pictureActions }
  }
  if (/\.(pdf|docx|txt|md)$/i.test(name)) {
    return { route: summarize.route, handOff: { sharedFile: file }, actions: documentActions }
  }
  return undefined
}
