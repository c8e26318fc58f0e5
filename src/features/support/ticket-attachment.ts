import type { Attachment } from '#core/api/attachment-files.ts'
import { type JsonMap, readIntField, readLtrStringField, readStringField, readStringOrNull } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { VoiceRecording } from '#ui/audio/voice-levels.ts'

/** A file in a message, by how it is shown. */
export interface TicketAttachment {
  readonly kind: 'voice' | 'image' | 'file'
  readonly file: Attachment
  /** What is known of a voice message before it is played. */
  readonly recording: VoiceRecording
}

export const TicketAttachment = {
  fromJson: (json: JsonMap): TicketAttachment => {
    const mimeType = readStringField(json, 'mime_type')
    return {
      kind: kindOf(readStringOrNull(json, 'kind'), mimeType),
      file: {
        path: apiPath`/support/attachments/${readIntField(json, 'id')}`,
        name: readLtrStringField(json, 'name', copyText('پیوست')),
        size: readIntField(json, 'size'),
        mimeType,
      },
      recording: {
        durationMs: readIntField(json, 'duration_ms') || null,
        levels: decodeLevels(readStringField(json, 'levels')),
        levelsRate: readIntField(json, 'levels_rate', 20),
      },
    }
  },
}

/** The MIME type counts only where the server names no kind. */
function kindOf(kind: string | null, mimeType: string): TicketAttachment['kind'] {
  if (kind === 'voice' || kind === 'image') return kind
  if (kind !== null) return 'file'
  if (mimeType.startsWith('audio/')) return 'voice'
  return mimeType.startsWith('image/') ? 'image' : 'file'
}

function decodeLevels(base64: string): Uint8Array {
  try {
    return Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0))
  } catch {
    return new Uint8Array()
  }
}
