/*
 * Shows the entries of one profile section as cards, with a button below for adding another. The
 * running action comes from the state's shared actions, so a change under way elsewhere in the
 * profile disables the cards here too. Adding and editing open the same item form, while removal
 * asks for confirmation before it reaches the state.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type CareerFact, type CareerProfile, factsOf } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { factTitle, sectionLabel } from '../fact-texts.ts'
import { CareerFactCard } from './CareerFactCard.tsx'
import type { CareerProfileState } from './career-profile-state.ts'
import { showItemForm } from './show-item-form.tsx'
import { sectionLimit } from './wizard.ts'

interface ProfileSectionProps {
  section: string
  profile: CareerProfile
  config: CareerToolConfig
  state: CareerProfileState
}

/** The entries of one section, such as all jobs. */
export function ProfileSection({ section, profile, config, state }: ProfileSectionProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const facts = factsOf(profile, section)
  const label = sectionLabel(config, section)
  const limit = sectionLimit(config, section)
  // A section without a limit is never full. With a limit of 3, two entries give false and three
  // give true, which takes the handler away from the add button and shows the limit below it.
  const isFull = limit !== undefined && facts.length >= limit
  const isBusy = action !== undefined

  const remove = async (fact: CareerFact) => {
    const isWanted = await showConfirmSheet({
      title: copyText('حذف'),
      message: copyText('«{t}» حذف شود؟', { t: factTitle(section, fact) }),
      confirmLabel: copyText('حذف'),
      danger: true,
    })
    // The user may have left the profile while the sheet was waiting for an answer, so the state
    // is asked again whether it is still open. An entry without an id passes this check, but
    // removeItem then does nothing.
    if (isWanted && state.isOpen) await state.removeItem(section, fact)
  }

  return (
    <Column gap={10} data-testid={`section-${section}`}>
      <Text type="heading-5">{label}</Text>
      {facts.length === 0 && <Text color="text-muted">{copyText('هنوز چیزی اضافه نکرده‌اید.')}</Text>}
      {facts.map((fact, position) => (
        <CareerFactCard
          key={fact.id ?? position}
          {...{ section, fact, config }}
          disabled={isBusy}
          onEdit={() => void showItemForm(state, section, fact)}
          onRemove={() => void remove(fact)}
          onConfirm={() => void state.confirmItem(section, fact)}
        />
      ))}
      <AppButton
        variant="secondary"
        icon={AddIcon}
        label={copyText('افزودن به «{s}»', { s: label })}
        onPress={isFull || isBusy ? undefined : () => void showItemForm(state, section)}
        data-testid={`add-${section}`}
      />
      {isFull && (
        <Text type="body-3" color="text-muted">
          {copyText('حداکثر {n} مورد.', { n: limit })}
        </Text>
      )}
    </Column>
  )
}
