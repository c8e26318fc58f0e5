/*
 * Lists the variants that come with the resume, each as a row that opens that variant's own page
 * by its id. The icon sets targeted ones apart from the rest, and the subtitle names the language:
 * `en` reads as English, and any other value as Persian.
 */
import { Target } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { resumeLocation } from '../../locations.ts'
import { resumeName } from '../../resume-name.ts'
import type { EditorViewProps } from './editor-view.ts'

/** The same resume in another language, or for a posting. */
export function Variants({ resume: { variants } }: EditorViewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Without variants the title goes too, so no heading is left above an empty card.
  if (variants.length === 0) return null
  return (
    <Column gap={10}>
      <SectionTitle title={copyText('نسخه‌های دیگر این رزومه')} padding={0} />
      <AppCard padding={0}>
        {variants.map((variant) => (
          <ActionRow
            key={variant.id}
            icon={variant.isTargeted ? Target : DocumentIcon}
            title={resumeName(variant)}
            subtitle={variant.language === 'en' ? 'English' : copyText('فارسی')}
            onPress={opening(navigator, resumeLocation(variant.id))}
            data-testid={`variant-${variant.id}`}
          />
        ))}
      </AppCard>
    </Column>
  )
}
