/*
 * Shows a failed send as an alert with its message, a close button and the ways out. Each way out
 * ends in onAction: with the server's action where it sent one, with nothing for the built-in
 * buttons, and the parent decides what follows.
 */
import { Coins } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, DangerIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ChatFailureAction, ChatSendFailure } from '../records/chat-send.ts'
import styles from './ChatNoticeBanner.module.css'

interface ChatNoticeBannerProps {
  failure: ChatSendFailure
  onClose: () => void
  /** Without an action of the server's: the usual way out of this kind of failure. */
  onAction: (action?: ChatFailureAction) => void
}

/** Why a message could not be sent, and what to do about it. */
export function ChatNoticeBanner({ failure, onClose, onAction }: ChatNoticeBannerProps) {
  const copyText = useCopyText()
  // Type and label together make the key of an action's button, so the actions of one failure must
  // differ in at least one of them.
  const { kind, message, actions } = failure
  // Credits bring the purchase button in addition to the server's actions. The button for another
  // model only fills a gap: a model failure with two actions shows those two, one without any
  // shows the built-in one.
  const isCredits = kind === 'credits'
  const { foreground, background } = toneColors(isCredits ? 'warning' : 'danger')
  // Both colours are set as CSS variables, which the elements inside inherit.
  return (
    <div role="alert" className={styles.banner} style={{ '--tone': foreground, '--soft': background }}>
      <Row gap={8} align="start">
        <Row padding={{ top: 14 }} style={{ color: foreground }}>
          <Icon icon={isCredits ? Coins : DangerIcon} size={20} />
        </Row>
        <Text style={{ flex: 1, paddingBlock: 12 }}>{copyText(message)}</Text>
        <IconButton icon={CloseIcon} size={20} color="text-muted" label={copyText('بستن')} onPress={onClose} />
      </Row>
      <div className={styles.actions}>
        {isCredits && <NoticeAction label={copyText('خرید اعتبار یا اشتراک')} onPress={() => onAction()} />}
        {actions.map((action) => (
          <NoticeAction key={`${action.type} ${action.label}`} label={action.label} onPress={() => onAction(action)} />
        ))}
        {kind === 'model' && actions.length === 0 && (
          <NoticeAction label={copyText('انتخاب مدل دیگر')} onPress={() => onAction()} />
        )}
      </div>
    </div>
  )
}

const NoticeAction = (props: { label: string; onPress: () => void }) => (
  <AppButton variant="ghost" fullWidth={false} {...props} />
)
