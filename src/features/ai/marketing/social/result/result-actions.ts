import { Hash, MessageSquareQuote, MousePointerClick } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import type { IconDrawing } from '#ui/icons.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { openHooks } from './HookPickerSheet.tsx'

/** What the AI can write anew of a post. */
type SocialContentResultAction = 'moreHooks' | 'newCta' | 'newHashtags'

interface OfferedAction {
  readonly key: SocialContentResultAction
  /** The part of the post that it is about. */
  readonly part: 'hook' | 'cta' | 'hashtags'
  readonly icon: IconDrawing
  readonly label: string
  readonly onPress?: () => void
  readonly 'data-testid': string
}

export function resultActions(state: SocialContentScreenState, isLocked: boolean): readonly OfferedAction[] {
  const { config } = state.state
  const { features, hooksCount, isReel } = config
  const offer = (
    key: SocialContentResultAction,
    part: OfferedAction['part'],
    icon: IconDrawing,
    label: string,
    run: () => Promise<unknown>,
  ): OfferedAction => ({
    key,
    part,
    icon,
    label,
    onPress: isLocked ? undefined : () => void run(),
    'data-testid': `${isReel ? 'reel' : 'caption'}-${key}`,
  })
  return [
    features.hooks &&
      hasAction(config, 'hooks') &&
      offer('moreHooks', 'hook', MessageSquareQuote, copyText('{n} هوک دیگر', { n: hooksCount }), () =>
        openHooks(state),
      ),
    features.cta &&
      hasAction(config, 'cta') &&
      offer('newCta', 'cta', MousePointerClick, copyText('CTA تازه'), () => state.writeCta()),
    features.hashtags &&
      hasAction(config, 'hashtags') &&
      offer('newHashtags', 'hashtags', Hash, copyText('هشتگ تازه'), () => state.writeHashtags()),
  ].filter((action) => action !== false)
}
