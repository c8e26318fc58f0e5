/*
 * Draws a sent message as pictures, then cards for other files, then the text in a bubble. Files
 * come from two lists of the message, which are joined and then parted again by isImageFile, so
 * each file lands in exactly one of the two groups. The bubble is a button, which lets the
 * keyboard reach it for copying.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { isolateNumbers } from '#ui/text/isolate-numbers.ts'
import { readingDirection } from '#ui/text/text-direction.ts'
import type { ChatMessage } from '../records/chat-message.ts'
import { isImageFile } from '../records/message-records.ts'
import { AiFileImage } from './AiFileImage.tsx'
import { MessageFiles } from './MessageFiles.tsx'
import styles from './UserMessageBubble.module.css'

/** What the user has sent. A long press copies its text. */
export function UserMessageBubble({ message }: { message: ChatMessage }) {
  const copyText = useCopyText()
  const { text, attachments, uploadedFiles } = message
  const files = [...attachments, ...uploadedFiles]
  const images = files.filter(isImageFile)
  // Copies the text as it was sent, not the form that isolateNumbers prepares for the screen.
  const copy = () => void ClipboardCopier.copy(text, { message: copyText('متن پیام کپی شد') })
  // A single picture gets a width of 200, several get 110 each. A message whose text is only white
  // space has no bubble, so files can stand alone.
  return (
    <div className={styles.group}>
      {images.length > 0 && (
        <div className={styles.images}>
          {images.map(({ id }) => (
            <div key={id} style={{ inlineSize: images.length === 1 ? 200 : 110 }}>
              <AiFileImage fileId={id} maxHeight={200} />
            </div>
          ))}
        </div>
      )}
      <MessageFiles files={files.filter((file) => !isImageFile(file))} justify="end" />
      {text.trim() && (
        <button
          type="button"
          dir={readingDirection(text)}
          className={styles.bubble}
          onContextMenu={(event) => {
            // Keeps the browser's own context menu from opening on the long press that copies.
            event.preventDefault()
            copy()
          }}
          // A tap would copy by accident; keys and screen readers have no long press.
          onClick={({ detail }) => detail === 0 && copy()}
        >
          {isolateNumbers(text)}
        </button>
      )}
    </div>
  )
}
