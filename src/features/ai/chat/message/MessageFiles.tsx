/*
 * Lays out a card for each file it is given, without retry or remove buttons; callers sort out the
 * pictures beforehand, as nothing is filtered here.
 */
import { Row } from '#ui/layout/Row.tsx'
import type { AiUploadedFile } from '../records/message-records.ts'
import { AttachmentCard } from './AttachmentCard.tsx'

/** The files of a message that are no pictures. */
export function MessageFiles({ files, justify }: { files: readonly AiUploadedFile[]; justify?: 'end' }) {
  // Avoids an empty row that would still count in the parent's layout.
  if (files.length === 0) return null
  return (
    <Row wrap gap={4} justify={justify}>
      {files.map(({ id, name, sizeBytes }) => (
        <AttachmentCard key={id} name={name} size={sizeBytes} />
      ))}
    </Row>
  )
}
