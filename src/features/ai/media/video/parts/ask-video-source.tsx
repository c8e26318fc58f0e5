import { copyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon, DocumentIcon, FilmIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'

const sources = {
  gallery: { icon: FilmIcon, label: 'گالری' },
  files: { icon: DocumentIcon, label: 'فایل‌ها' },
  camera: { icon: CameraIcon, label: 'دوربین' },
}

/** Where a clip is to come from. */
export const askVideoSource = <Source extends keyof typeof sources>(
  title: string,
  name: string,
  offered: readonly Source[],
) =>
  showAppBottomSheet<Source>({
    title,
    build: (close) => (
      <Column gap={8}>
        {offered.map((source, index) => (
          <AppButton
            key={source}
            variant={index === 0 ? 'primary' : 'secondary'}
            icon={sources[source].icon}
            label={copyText(sources[source].label)}
            onPress={() => close(source)}
            data-testid={`${name}-pick-${source}`}
          />
        ))}
      </Column>
    ),
  })
