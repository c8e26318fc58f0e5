/*
 * Lists the user's brands and lets them add, edit, delete or choose a default. The screen watches
 * the list's provider and creates one state object, which the cards and the form share. After a
 * change that state invalidates the provider, so the new list arrives here by the watch and nobody
 * edits it in place. The schema comes with the list and is handed on to the form.
 */
import { Store } from 'lucide-react'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type BrandProfileList, brandProfilesProvider } from '../brand-profiles.ts'
import { BrandProfileCard } from './BrandProfileCard.tsx'
import { openBrandProfileForm } from './BrandProfileForm.tsx'
import { BrandProfilesState } from './brand-profiles-state.ts'

/** The brands in whose manner AI tools can write. */
export function BrandProfilesScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  // Takes no values from the state, just the object itself; the cards and the form watch its flags
  // on their own.
  const [, state] = useNotifier(() => new BrandProfilesState(container))
  return (
    <PageFrame title={copyText('پروفایل‌های برند')}>
      <AsyncValueView
        value={useWatch(brandProfilesProvider)}
        onRetry={() => container.invalidate(brandProfilesProvider)}
      >
        {(list) => <Brands list={list} state={state} />}
      </AsyncValueView>
    </PageFrame>
  )
}

/**
 * Shown once a list is there, so the form can't be opened before the schema is known.
 */
function Brands({ list, state }: { list: BrandProfileList; state: BrandProfilesState }) {
  const copyText = useCopyText()
  const { profiles, schema } = list
  const { maxProfiles } = schema
  // A maximum of 0 means no limit. With a maximum of 3, the third profile makes it full, and a
  // list that is already longer counts as full too. The button then loses its action and a note
  // gives the number.
  const isFull = maxProfiles > 0 && profiles.length >= maxProfiles
  return (
    <Column gap={16}>
      <Text color="text-secondary" onPage>
        {copyText(
          'لحن، کلمه‌های دلخواه و ممنوع و سبک CTA و هشتگ برندتان را یک‌بار بنویسید؛ کپشن‌ها و سناریوها با آن ساخته می‌شوند.',
        )}
      </Text>
      {profiles.length === 0 && <EmptyState icon={Store} title={copyText('هنوز پروفایل برندی نساخته‌اید.')} />}
      {profiles.map((profile) => (
        <BrandProfileCard
          key={profile.id}
          profile={profile}
          state={state}
          onEdit={() => void openBrandProfileForm(state, schema, profile)}
        />
      ))}
      <AppButton
        icon={AddIcon}
        label={copyText('پروفایل برند تازه')}
        onPress={isFull ? undefined : () => void openBrandProfileForm(state, schema)}
        data-testid="brand-new"
      />
      {isFull && (
        <Text type="body-3" color="text-muted" onPage>
          {copyText('حداکثر {n} پروفایل برند می‌توانید داشته باشید.', { n: maxProfiles })}
        </Text>
      )}
    </Column>
  )
}
