/*
 * Shows one picture over the full height of its parent, with a button to close it and one to open
 * it in the browser. The picture on the page is drawn from the source it is given, while the
 * browser gets an address that is fetched by file id on each press.
 */
import { apiClientProvider } from '#core/api/providers.ts'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openExternalUrl, withPageAhead } from '#platform/external-browser.ts'
import { ZoomablePicture } from '#ui/attachments/ZoomablePicture.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, OpenOutsideIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { fetchFileUrl } from './ai-file-picture.ts'

interface ImageViewerPageProps {
  /**
   * Only drawn here; it is not what the browser opens.
   */
  source: string
  fileId: string
  onClose: () => void
}

/** A picture in full size, to zoom into. */
export function ImageViewerPage({ source, fileId, onClose }: ImageViewerPageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The address is asked for at the press and not earlier, since it is good only for a while.
  // Fetching and opening both run inside NoticeWrapper.run, within the page that withPageAhead is
  // given a text for.
  const openOutside = () =>
    withPageAhead(copyText('در حال باز کردن تصویر…'), () =>
      NoticeWrapper.run(async () => openExternalUrl(await fetchFileUrl(container.read(apiClientProvider), fileId))),
    )
  // The picture takes the height that the button row leaves; its minimum of 0 lets it shrink below
  // its content instead of pushing the column beyond the parent.
  return (
    <Column style={{ blockSize: '100%' }}>
      <Row justify="between" padding={{ x: 8, y: 8 }}>
        <IconButton icon={CloseIcon} label={copyText('بستن')} color="white" onPress={onClose} />
        <IconButton
          icon={OpenOutsideIcon}
          label={copyText('باز کردن در مرورگر')}
          color="white"
          onPress={() => void openOutside()}
        />
      </Row>
      <div style={{ flex: 1, minBlockSize: 0 }}>
        <ZoomablePicture source={source} onZoomedChange={() => {}} />
      </div>
    </Column>
  )
}
