/*
 * Lets the user write during a voice call. The text lives in a PromptDraft; the Enter key and the
 * button share one way to send it, through the caller's onSend.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Icon, SendIcon } from '#ui/icons.tsx'
import { PromptDraft } from '../prompt-draft.ts'
import styles from './LiveTextComposer.module.css'

/** For who would rather write. */
export function LiveTextComposer({ onSend }: { onSend: (text: string) => Promise<boolean> }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The first part is the current value, the second the notifier through which the text is
  // changed.
  const [{ text }, message] = useNotifier(() => new PromptDraft(container, 'ai/live'))
  // Text of nothing but spaces is not sent. The field is cleared when onSend resolves to true;
  // after false the words stay, so the user can try again.
  const send = async () => {
    const prompt = text.trim()
    if (prompt && (await onSend(prompt))) message.write('')
  }
  return (
    <div className={styles.composer} data-composer>
      <div className={styles.box}>
        <div className={styles.field}>
          <AppTextField
            bare
            data-testid="live-voice-text"
            hint={copyText('پیام خود را بنویسید…')}
            value={text}
            onChange={(text) => message.write(text)}
            onSubmit={() => void send()}
            enterKeyHint="send"
            autoCapitalize="sentences"
            keepsDigits
          />
        </div>
        <button
          type="button"
          className={styles.send}
          data-testid="live-voice-text-send"
          aria-label={copyText('ارسال')}
          onClick={() => void send()}
        >
          <Icon icon={SendIcon} size={22} />
        </button>
      </div>
    </div>
  )
}
