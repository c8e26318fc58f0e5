/*
 * Gives the loader the slug and a title for it, then hands the definition that it passes back to
 * the screen. The remaining props are the screen's start values and go through unchanged.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { ImageToolScreen } from './ImageToolScreen.tsx'
import type { ImageToolStart } from './image-tool-state.ts'

interface ImageToolPageProps extends ImageToolStart {
  tool: 'image_background_remover' | 'image_upscaler'
}

/** One of the two image tools, at an address of its own. */
export function ImageToolPage({ tool: slug, ...start }: ImageToolPageProps) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText(slug === 'image_upscaler' ? 'افزایش کیفیت عکس' : 'حذف پس‌زمینه')}>
      {(tool) => <ImageToolScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
