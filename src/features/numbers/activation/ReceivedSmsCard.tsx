/*
 * Shows one received SMS with its time, its code and its text. Whether the code is visible is
 * decided outside, for all cards together, so the card keeps no state and just asks for the change
 * through reveal. While hidden, the code can still be copied, and a line of explanation replaces
 * the text.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { CopyIcon, Icon, ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ActivationSms } from '../number-activation.ts'
import styles from './activation.module.css'
import { CopyBox } from './CopyBox.tsx'

interface ReceivedSmsCardProps {
  sms: ActivationSms
  /** A hidden code is nowhere on the page, and neither is the message that holds it. */
  showsCode: boolean
  /** Shows all codes. */
  reveal: () => void
}

export function ReceivedSmsCard({ sms, showsCode, reveal }: ReceivedSmsCardProps) {
  const copyText = useCopyText()
  const { code, text, receivedAt, isLatest } = sms
  // Shared by both ways of copying, so the message is the same whether the code is visible or not.
  const copiedMessage = copyText('کد کپی شد')
  // The text is held back only when there is a code to hide: a message with a null or empty code
  // shows its text even while showsCode is false. The top row needs the latest mark or a time. The
  // time's automatic start margin pushes it to the far end even when no pill stands before it.
  // Copying a hidden code marks it as sensitive, just as CopyBox does for a code.
  return (
    <AppCard {...(isLatest && { fill: 'accent-soft', glow: 0.5 })}>
      <Column gap={12}>
        {(isLatest || receivedAt) && (
          <Row justify="between" gap={8}>
            {isLatest && <TonePill tone="accent" label={copyText('جدیدترین')} />}
            {receivedAt && (
              <Text type="body-3" color="text-muted" style={{ marginInlineStart: 'auto' }}>
                {formatJalaliLongDateTime(receivedAt)}
              </Text>
            )}
          </Row>
        )}
        {code && (
          <Column gap={6}>
            <Text type="label-2" color="text-secondary">
              {copyText('کد تأیید')}
            </Text>
            {showsCode ? (
              <CopyBox
                isCode
                data-testid="sms-code"
                value={code}
                label={`${copyText('کپی کد')} ${code}`}
                copiedMessage={copiedMessage}
              />
            ) : (
              <HiddenCode
                reveal={reveal}
                copy={() => void ClipboardCopier.copy(code, { isSensitive: true, message: copiedMessage })}
              />
            )}
          </Column>
        )}
        {showsCode || !code ? (
          <Text color="text-secondary" dir="auto" data-selectable>
            {text}
          </Text>
        ) : (
          <Text type="body-3" color="text-muted">
            {copyText('متن کامل پیامک پس از نمایش کد دیده می‌شود.')}
          </Text>
        )}
      </Column>
    </AppCard>
  )
}

/**
 * Gets two callbacks and not the code, so the code can't slip into the markup from here. The dots
 * are a fixed text and say nothing about the code's length. Revealing and copying are separate
 * buttons, so copying leaves the code hidden.
 */
function HiddenCode({ reveal, copy }: { reveal: () => void; copy: () => void }) {
  const copyText = useCopyText()
  return (
    <Row gap={4}>
      <button type="button" className={styles.hidden} aria-label={copyText('نمایش کد')} onClick={reveal}>
        <Icon icon={ShowIcon} size={18} color="readable-accent" />
        <Text type="label-2" color="readable-accent">
          {copyText('برای دیدن کد لمس کنید')}
        </Text>
        <Text color="text-muted">• • • • • •</Text>
      </button>
      <IconButton icon={CopyIcon} size={20} label={copyText('کپی کد')} onPress={copy} />
    </Row>
  )
}
