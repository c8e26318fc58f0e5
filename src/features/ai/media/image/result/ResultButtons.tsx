/*
 * Puts saving and sharing side by side for a result. Both run as actions of the tool state, so the
 * two buttons follow one shared action and can't start over each other.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DownloadIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { AiImage } from '../ai-image.ts'
import type { ImageToolState } from '../image-tool-state.ts'
import { saveResultToGallery, shareResult } from './image-files.ts'

/** What most people come for: to have the picture. */
export function ResultButtons({ state, image }: { state: ImageToolState; image: AiImage }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // The key is the name under which the action is performed, so it has to match the one in
  // image-files.ts or the button would never show as loading. During an action of another name the
  // handler is taken away.
  const button = (key: 'save' | 'share', press: typeof shareResult) => ({
    loading: action === key,
    onPress: action === undefined || action === key ? () => void press(state, image) : undefined,
    'data-testid': `result-${key}`,
  })
  return (
    <Row gap={8}>
      <Column grow>
        <AppButton icon={DownloadIcon} label={copyText('ذخیره در گالری')} {...button('save', saveResultToGallery)} />
      </Column>
      <Column grow>
        <AppButton
          variant="secondary"
          icon={ShareIcon}
          label={copyText('اشتراک‌گذاری')}
          {...button('share', shareResult)}
        />
      </Column>
    </Row>
  )
}
