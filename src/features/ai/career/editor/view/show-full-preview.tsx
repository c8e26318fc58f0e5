/*
 * Opens a cover over the page with a bar for closing it and the resume's HTML in a zoomable view
 * below.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { ZoomableHtmlPage } from '#ui/html/ZoomableHtmlPage.tsx'
import { CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserCover } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'

/** The whole resume, large enough to be proofread. */
export const showFullPreview = (container: Container, html: string) =>
  showUserCover(container, {
    label: copyText('پیش‌نمایش'),
    // The cover's full height is shared by the bar and the preview. `minBlockSize: 0` lets the
    // preview's box shrink below the height of its content; without it a long resume could push
    // the box past the end of the cover.
    build: (close) => (
      <Column style={{ blockSize: '100%', background: 'black' }}>
        <Row gap={8} padding={8}>
          <IconButton icon={CloseIcon} color="white" label={copyText('بستن')} onPress={() => close()} />
          <Text type="heading-5" color="white">
            {copyText('پیش‌نمایش')}
          </Text>
        </Row>
        <div style={{ flex: 1, minBlockSize: 0 }}>
          <ZoomableHtmlPage html={html} />
        </div>
      </Column>
    ),
  })
