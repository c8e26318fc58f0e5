/*
 * Asks in a bottom sheet where the video should come from, with one button for each entry of a
 * fixed list. A press closes the sheet with the key of that entry.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon, DocumentIcon, FilmIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'

/**
 * `as const` keeps the keys as literals, from which the type of the answer is drawn. The order
 * counts: the first entry gets the main button.
 */
const sources = [
  { key: 'gallery', icon: FilmIcon, label: 'گالری' },
  { key: 'files', icon: DocumentIcon, label: 'فایل‌ها' },
  { key: 'camera', icon: CameraIcon, label: 'دوربین' },
] as const

export const askVideoSource = () =>
  showAppBottomSheet<(typeof sources)[number]['key']>({
    title: copyText('انتخاب ویدئو'),
    build: (close) => (
      <Column gap={8}>
        {sources.map(({ key, icon, label }, index) => (
          <AppButton
            key={key}
            variant={index === 0 ? 'primary' : 'secondary'}
            icon={icon}
            label={copyText(label)}
            onPress={() => close(key)}
            data-testid={`swap-pick-${key}`}
          />
        ))}
      </Column>
    ),
  })
