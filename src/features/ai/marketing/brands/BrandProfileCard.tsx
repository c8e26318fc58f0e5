/*
 * Shows one brand as a card: pressing it opens the form, and its menu offers to edit the brand,
 * make it the default or delete it. The card keeps nothing of its own. Both changes go through the
 * shared state, which reloads the list afterwards, and so the card gets its new values from its
 * parent.
 */
import { Store } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DeleteIcon, EditIcon, StarIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { BrandProfile } from '../brand-profiles.ts'
import type { BrandProfilesState } from './brand-profiles-state.ts'

interface BrandProfileCardProps {
  profile: BrandProfile
  state: BrandProfilesState
  onEdit: () => void
}

export function BrandProfileCard({ profile, state, onEdit }: BrandProfileCardProps) {
  const copyText = useCopyText()
  // One flag for the whole list: while one brand is being deleted or made the default, the menus
  // of all cards are disabled.
  const { changing } = useNotifierState(state)
  const { id, name, brandVoiceLabel, industry, isDefault } = profile
  // Missing parts are dropped before joining, so a brand with only an industry gets no stray
  // separator. With neither, the text is empty and its line is left out.
  const details = [brandVoiceLabel, industry].filter(Boolean).join(' · ')
  return (
    <AppCard
      padding={{ start: 16, end: 4, y: 12 }}
      label={copyText('ویرایش {x}', { x: name })}
      onPress={onEdit}
      data-testid={`brand-${id}`}
    >
      <Row gap={12}>
        <IconBadge icon={Store} size={44} />
        <Column grow gap={4} align="start">
          <Row gap={8} wrap>
            <Text type="heading-5">{wrapLtrRuns(name)}</Text>
            {isDefault && <TonePill label={copyText('پیش‌فرض')} tone="accent" />}
          </Row>
          {details && (
            <Text type="body-3" color="text-secondary">
              {wrapLtrRuns(details)}
            </Text>
          )}
        </Column>
        <ActionMenuButton
          label={copyText('گزینه‌ها')}
          disabled={changing}
          data-testid={`brand-menu-${id}`}
          actions={[
            { label: copyText('ویرایش'), icon: EditIcon, onPress: onEdit },
            !isDefault && {
              label: copyText('پیش‌فرض شود'),
              icon: StarIcon,
              // Sends the flag alone, not the profile as shown here, so it can't overwrite other
              // fields with old values.
              onPress: () => void state.makeDefaultBrandProfile(profile),
              'data-testid': 'brand-default',
            },
            {
              label: copyText('حذف'),
              icon: DeleteIcon,
              danger: true,
              // Asks for confirmation first; nothing is sent when the user declines.
              onPress: () => void state.deleteBrandProfile(profile),
              'data-testid': 'brand-delete',
            },
          ]}
        />
      </Row>
    </AppCard>
  )
}
