/*
 * Lets the user pick the brand profile that a post is written for, or none, and leads to the
 * screen where profiles are managed. The choice goes into the shared form as an id or `noBrand`.
 * What is marked comes from `shownBrand`: the chosen profile, else the default one, else no brand.
 * That fallback is only shown and never written to the form, so an untouched form still has no
 * brand of its own.
 */
import { Store } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { type BrandProfile, brandProfilesProvider } from '../../brand-profiles.ts'
import { brandProfilesLocation } from '../../locations.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { noBrand } from './social-form.ts'

interface BrandChoiceProps {
  state: SocialContentScreenState
  disabled: boolean
}

/** In whose name the post speaks. Until the user chooses, the server takes the default one, which shows here. */
export function BrandChoice({ state, disabled }: BrandChoiceProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { brand } = useNotifierState(state).form
  const profiles = useWatch(brandProfilesProvider).value?.profiles
  // Covers profiles that are not loaded. An empty list passes, and then shows only the "no brand"
  // option and a button that offers to create a profile.
  if (!profiles) return null
  const detailsOf = ({ name, brandVoiceLabel, isDefault }: BrandProfile) =>
    [name, brandVoiceLabel, isDefault && copyText('پیش‌فرض')].filter(Boolean).join(' — ')
  return (
    <Column gap={4} align="start">
      <OptionSelect
        label={copyText('پروفایل برند')}
        options={[
          { key: noBrand, label: copyText('بدون برند') },
          ...profiles.map((profile) => ({ key: profile.id, label: detailsOf(profile) })),
        ]}
        selected={shownBrand(profiles, brand)?.id ?? noBrand}
        onSelect={(chosen) => state.fill({ brand: chosen })}
        disabled={disabled}
        data-testid="social-brand"
      />
      <Row flush="start">
        <AppButton
          variant="ghost"
          fullWidth={false}
          icon={Store}
          label={copyText(profiles.length > 0 ? 'مدیریت پروفایل‌های برند' : 'ساخت پروفایل برند')}
          onPress={disabled ? undefined : () => void navigator.push(brandProfilesLocation)}
          data-testid="social-brands"
        />
      </Row>
    </Column>
  )
}

/** The one that the next post is written for. */
export const shownBrand = (profiles: readonly BrandProfile[], chosen: string | undefined): BrandProfile | undefined =>
  chosen === noBrand
    ? undefined
    : (profiles.find(({ id }) => id === chosen) ?? profiles.find(({ isDefault }) => isDefault))
