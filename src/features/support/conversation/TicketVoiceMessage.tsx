import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { useWatch } from '#core/state/react.ts'
import { VoiceMessagePlayer } from '#ui/audio/VoiceMessagePlayer.tsx'
import type { TicketAttachment } from '../ticket-attachment.ts'

export function TicketVoiceMessage({ voice: { file, recording } }: { voice: TicketAttachment }) {
  const files = useWatch(attachmentFilesProvider)
  return (
    <VoiceMessagePlayer
      recording={recording}
      clip={file.id ?? file.path}
      loadAudio={(again) => files.cachedAttachmentFile(file, { again })}
    />
  )
}
