/*
 * Shows a bottom sheet with one row for each source and gives back the one that was pressed. The
 * caller supplies a title and subtitle per source; icons and order are fixed here.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { CameraIcon, DocumentIcon, ImageIcon } from '#ui/icons.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'

export type AttachmentSource = 'camera' | 'gallery' | 'file'

/**
 * Rows appear in this order. `as const` keeps the names as literal types, so each can index
 * `texts` and be passed to `close`.
 */
const sources = [
  ['camera', CameraIcon],
  ['gallery', ImageIcon],
  ['file', DocumentIcon],
] as const

/** Asks where a file is to come from; nothing when the sheet is dismissed. */
export const chooseAttachmentSource = (texts: Record<AttachmentSource, readonly [title: string, subtitle: string]>) =>
  showAppBottomSheet<AttachmentSource>({
    title: copyText('پیوست'),
    // Closing with a source is what settles the sheet's result.
    build: (close) => (
      <WideRows>
        {sources.map(([source, icon]) => (
          <ActionRow
            key={source}
            icon={icon}
            title={copyText(texts[source][0])}
            subtitle={copyText(texts[source][1])}
            chevron={false}
            onPress={() => close(source)}
          />
        ))}
      </WideRows>
    ),
  })
