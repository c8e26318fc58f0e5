import { useWatch } from '#core/state/react.ts'
import { brandProfilesProvider } from '#features/ai/marketing/brand-profiles.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'

interface BrandSelectProps {
  label: string
  /** What it is called that no brand is chosen. */
  noneLabel: string
  selected: string | undefined
  onSelect: (id: string | undefined) => void
  'data-testid'?: string
}

/** One of the user's brands, or none; nothing for who has no brands. */
export function BrandSelect({ label, noneLabel, selected = '', onSelect, 'data-testid': testId }: BrandSelectProps) {
  const profiles = useWatch(brandProfilesProvider).value?.profiles ?? []
  if (profiles.length === 0) return null
  return (
    <OptionSelect
      label={label}
      options={[{ key: '', label: noneLabel }, ...profiles.map(({ id, name }) => ({ key: id, label: name }))]}
      selected={selected}
      onSelect={(id) => onSelect(id || undefined)}
      data-testid={testId}
    />
  )
}
