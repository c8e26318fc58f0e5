/*
 * Lays out one assistant reply, both while it grows and once it is stored, in the same element
 * tree. The text becomes blocks first; the status line is then worked out from the reply and those
 * blocks, since it can depend on what is already drawn. Attachments, notices, actions and
 * suggestions come from the stored message alone and stay away until it exists.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ModelLogo } from '../ModelLogo.tsx'
import { type ChatMessage, isInProgress } from '../records/chat-message.ts'
import { type ChatSuggestion, isImageFile } from '../records/message-records.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'
import type { MdBlock } from './blocks/md-block.ts'
import { MessageBody } from './body/MessageBody.tsx'
import { useMessageBlocks } from './body/use-message-blocks.ts'
import { GeneratedImages } from './GeneratedImages.tsx'
import { MessageFiles } from './MessageFiles.tsx'
import { ReplyActions } from './ReplyActions.tsx'
import { ReplyNotice } from './ReplyNotice.tsx'
import { ReplyStatusRow, StillWriting } from './ReplyStatusRow.tsx'
import styles from './reply.module.css'
import { replyStatusText } from './reply-status.ts'
import { SourcesList } from './SourcesList.tsx'
import { SuggestedActions } from './SuggestedActions.tsx'

interface AssistantMessageBubbleProps {
  /** While the reply grows, how far it has come. */
  reply: ChatMessage | ReplyProgress
  /** Of the question: the reply's first words go along with it. */
  questionDirection?: 'ltr' | 'rtl'
  /** The last reply of the chat. */
  isLatest?: boolean
  /** Something is being sent: nothing else can be. */
  busy?: boolean
  /**
   * This and onRetry are handed on only for the latest reply; older ones get undefined in their
   * place.
   */
  onRegenerate?: () => void
  onRetry?: () => void
  onSuggestion?: (suggestion: ChatSuggestion) => void
}

/**
 * A reply of the assistant. Keep it in place, under one key, from the first word to the row that the server stores:
 * then nothing of a long reply is drawn anew when it ends.
 */
export function AssistantMessageBubble(props: AssistantMessageBubbleProps) {
  const { reply, questionDirection, isLatest = false, busy = false, onRegenerate, onRetry, onSuggestion } = props
  // Only growing replies have a phase, so its presence tells the two types apart. Null here means
  // that the reply is still growing.
  const stored = 'phase' in reply ? null : reply
  const attachments = stored?.attachments ?? []
  const blocks = useMessageBlocks(reply.text, { streaming: !stored, directionBefore: questionDirection })
  // Serves as the key of StillWriting: when the drawn text grows, say from 120 to 134 characters,
  // React mounts a fresh one and its state starts over. While nothing new is drawn, the same one
  // stays.
  const drawnLength = blocks.reduce((sum, { text }) => sum + text.length, 0)
  // A growing reply without a status shows StillWriting instead, so the two never appear together.
  const status = useStatusText(reply, blocks)
  return (
    <article className={styles.reply}>
      <ReplyHeader name={reply.modelName} logo={reply.modelLogo} />
      {blocks.length > 0 && (
        <div data-selectable>
          <MessageBody blocks={blocks} />
        </div>
      )}
      <GeneratedImages images={reply.images} attachments={attachments} />
      <MessageFiles files={attachments.filter((file) => !isImageFile(file))} />
      {status && <ReplyStatusRow text={status} isTaken={!('phase' in reply) || reply.phase !== 'sending'} />}
      {!stored && !status && <StillWriting key={drawnLength} />}
      {stored && <ReplyNotice message={stored} busy={busy} onRetry={isLatest ? onRetry : undefined} />}
      <SourcesList citations={reply.citations} />
      {stored && <ReplyActions message={stored} busy={busy} onRegenerate={isLatest ? onRegenerate : undefined} />}
      {stored && isLatest && onSuggestion && (
        <SuggestedActions suggestions={stored.suggestions} busy={busy} onSelect={onSuggestion} />
      )}
    </article>
  )
}

/**
 * A growing reply takes its text from its progress and the drawn blocks. A stored one has a status
 * only while it is in progress and not stopped, as when a chat is opened before its answer is
 * complete.
 */
function useStatusText(reply: ChatMessage | ReplyProgress, drawn: readonly MdBlock[]): string | null {
  const copyText = useCopyText()
  if ('phase' in reply) return replyStatusText(reply, drawn)
  if (!isInProgress(reply) || reply.stopped) return null
  // Text of nothing but spaces or line breaks counts as none, so the reply is still said to be in
  // preparation.
  return copyText(reply.text.trim() ? 'پاسخ در حال تکمیل است…' : 'پاسخ در حال آماده شدن است…')
}

/**
 * The name falls back to a default when it is null, while a null logo is passed on for ModelLogo
 * to handle.
 */
function ReplyHeader({ name, logo }: { name: string | null; logo: string | null }) {
  const copyText = useCopyText()
  return (
    <Row gap={8}>
      <ModelLogo logo={logo} size={24} />
      <Text type="label-2" lines={1}>
        {name ?? copyText('وارنلو AI')}
      </Text>
    </Row>
  )
}
