/*
 * Draws one titled card with a text that can be copied or closed, and optional remarks beneath it.
 * On mounting it scrolls itself to the centre of the view; whether it stays is up to the caller,
 * through `onClose`.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { CloseIcon, CopyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface TranslationInfoPanelProps {
  title: string
  /**
   * Copied exactly as given. A blank body is shown as a dash, but the dash is never what gets
   * copied.
   */
  body: string
  direction?: 'rtl' | 'ltr'
  notice?: string | null
  /** What it is about, where that is not the whole translation. */
  phrase?: string | null
  onClose: () => void
  /** Remarks about the text. */
  children?: ReactNode
  'data-testid'?: string
}

/** What the user has asked about a translation. It comes into sight by itself. */
export function TranslationInfoPanel(props: TranslationInfoPanelProps) {
  const { title, body, direction, notice, phrase, onClose, 'data-testid': testId } = props
  const copyText = useCopyText()
  const panel = useRef<HTMLDivElement>(null)
  // The empty dependency list makes this run on mounting only, so a later change of text does not
  // move the page. To have it revealed again, the caller must give another `key`.
  useEffect(() => reveal(panel.current, 'center'), [])
  // The phrase is wrapped in the isolate marks U+2068 and U+2069, so that a phrase written in the
  // other direction cannot displace the quotation marks around it. `data-selectable` has no name
  // here, so it matches neither 'source' nor 'translation' and the selection bar offers nothing
  // for this text.
  return (
    <div ref={panel}>
      <AppCard padding={{ start: 16, end: 4, top: 4, bottom: 16 }} data-testid={testId}>
        <Row>
          <Text as="h3" type="heading-6" style={{ flex: 1 }}>
            {title}
          </Text>
          <IconButton
            icon={CopyIcon}
            size={18}
            color="text-secondary"
            label={copyText('کپی')}
            onPress={() => void ClipboardCopier.copy(body)}
          />
          <IconButton icon={CloseIcon} size={18} color="text-secondary" label={copyText('بستن')} onPress={onClose} />
        </Row>
        <Column gap={8} style={{ paddingInlineEnd: 12 }}>
          {notice && (
            <Text type="body-3" color="text-muted" lineHeight={1.7}>
              {notice}
            </Text>
          )}
          {phrase && <Text color="readable-accent">{`«\u2068${phrase}\u2069»`}</Text>}
          <Text lineHeight={1.8} dir={direction} style={{ whiteSpace: 'pre-wrap' }} data-selectable>
            {body.trim() ? body : '—'}
          </Text>
          {props.children}
        </Column>
      </AppCard>
    </div>
  )
}
