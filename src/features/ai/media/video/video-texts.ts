import { copyText } from '#core/theme/copy-text.ts'
import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'
import type { VideoEditorConfig } from './video-tool-config.ts'

const titles: Record<VideoToolKind['apiWord'], string> = {
  generator: 'ساخت ویدئو با هوش مصنوعی',
  face_swap: 'تعویض چهره در ویدئو',
  character_swap: 'تعویض شخصیت در ویدئو',
}

/** What a tool is called when the server gives it no name. */
export const videoToolTitle = ({ apiWord }: VideoToolKind): string => copyText(titles[apiWord])

export const expiredVideoText = (): string =>
  copyText('مهلت نگهداری این ویدئو تمام شده و دیگر قابل پخش یا دانلود نیست.')

/** The server's words about the clip's editor where it has some, else these. */
export const editorText = ({ texts }: Pick<VideoEditorConfig, 'texts'>, key: string, fallback: string): string =>
  texts.get(key) ?? copyText(fallback)

export const tooLongText = (editor: Pick<VideoEditorConfig, 'texts' | 'maxSourceSeconds'>): string =>
  editor.texts.get('too_long') ??
  copyText('حداکثر مدت ویدئوی قابل انتخاب {n} است.', { n: spokenDuration(editor.maxSourceSeconds) })

const formatNames = new Map([
  ['video/mp4', 'mp4'],
  ['video/quicktime', 'mov'],
  ['video/webm', 'webm'],
])

/** Short names of the accepted files, which are their endings too. */
export const videoFormatNames = ({ mimeTypes }: Pick<VideoEditorConfig, 'mimeTypes'>): string[] =>
  mimeTypes.map((type) => formatNames.get(type) ?? type.slice(type.lastIndexOf('/') + 1))

/** "2 دقیقه و 5 ثانیه" */
export function spokenDuration(seconds: number): string {
  const whole = Math.round(seconds)
  const [m, s] = [Math.floor(whole / 60), whole % 60]
  if (m === 0) return copyText('{n} ثانیه', { n: s })
  return s === 0 ? copyText('{n} دقیقه', { n: m }) : copyText('{m} دقیقه و {s} ثانیه', { m, s })
}
