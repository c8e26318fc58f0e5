import { AttachmentCardList } from '#ui/attachments/AttachmentCard.tsx'
import { AttachmentImageGrid } from '#ui/attachments/AttachmentImageGrid.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { InfoIcon, SupportIcon, UserIcon } from '#ui/icons.tsx'
import { LinkifiedText } from '#ui/links/LinkifiedText.tsx'
import { MessageBubble } from '#ui/messages/MessageBubble.tsx'
import { IconLine } from '#ui/text/IconLine.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TicketMessage } from '../ticket.ts'
import type { TicketAttachment } from '../ticket-attachment.ts'
import styles from './TicketMessageBubble.module.css'
import { TicketVoiceMessage } from './TicketVoiceMessage.tsx'

const filesOf = (attachments: readonly TicketAttachment[], kind: TicketAttachment['kind']) =>
  attachments.filter((attachment) => attachment.kind === kind).map(({ file }) => file)

export function TicketMessageBubble({ message }: { message: TicketMessage }) {
  const { author, mine: isOwn, authorName, body, createdAt, attachments } = message
  if (author === 'system') return <SystemNote message={message} />
  const images = filesOf(attachments, 'image')
  const files = filesOf(attachments, 'file')
  const voices = attachments.filter(({ kind }) => kind === 'voice')
  const isBroad = images.length > 0 || voices.length > 0
  return (
    <MessageBubble
      data-testid={`message-${author}`}
      isOwn={isOwn}
      isBroad={isBroad}
      className={isOwn ? styles.own : styles.support}
    >
      <IconLine
        icon={isOwn ? UserIcon : SupportIcon}
        iconSize={16}
        iconColor={isOwn ? 'text-secondary' : 'readable-accent'}
        type="label-2"
        color={isOwn ? 'text-secondary' : 'readable-accent'}
      >
        {authorName}
      </IconLine>
      {body.trim() && <LinkifiedText text={body} />}
      {voices.map((voice) => (
        <TicketVoiceMessage key={voice.file.path} voice={voice} />
      ))}
      {images.length > 0 && <AttachmentImageGrid attachments={images} />}
      {files.length > 0 && <AttachmentCardList attachments={files} />}
      <Text type="label-3">{formatJalaliLongDateTime(createdAt)}</Text>
    </MessageBubble>
  )
}

/** What happened to the ticket, between the messages of people. */
function SystemNote({ message: { body, createdAt, attachments } }: { message: TicketMessage }) {
  return (
    <div className={styles.note} data-testid="message-system">
      <Text type="body-3" align="center">
        <InfoIcon size={16} className={styles.noteIcon} aria-hidden />
        {body}
      </Text>
      <Text type="label-3" color="text-muted" align="center">
        {formatJalaliLongDateTime(createdAt)}
      </Text>
      {attachments.length > 0 && <AttachmentCardList attachments={attachments.map(({ file }) => file)} />}
    </div>
  )
}
