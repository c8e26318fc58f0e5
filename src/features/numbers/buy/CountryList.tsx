import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { CloseIcon, GlobeIcon, Icon, NothingFoundIcon, SearchIcon } from '#ui/icons.tsx'
import { AsReached } from '#ui/layout/AsReached.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import type { NumberCountry } from '../number-offer.ts'
import type { ServiceCountries } from '../service-countries.ts'
import { CountryRow } from './CountryRow.tsx'
import { countryMatchesQuery } from './country-matches-query.ts'
import { ServiceHeaderCard } from './ServiceHeaderCard.tsx'

/** So many can be looked through without a search. */
const fewCountries = 6

interface CountryListProps {
  shown: ServiceCountries
  onSelect: (country: NumberCountry) => void
}

export function CountryList({ shown, onSelect }: CountryListProps) {
  const copyText = useCopyText()
  const [query, setQuery] = useState('')
  const { service, countries, notice } = shown
  const found = countries.filter((country) => countryMatchesQuery(country, query))
  const header = (
    <ServiceHeaderCard service={service} availableCountries={countries.filter(({ available }) => available).length} />
  )
  if (countries.length === 0) {
    return (
      <>
        {header}
        <EmptyState
          icon={GlobeIcon}
          title={copyText('فعلاً شماره‌ای برای این سرویس نداریم')}
          message={copyText('موجودی کشورها مدام به‌روز می‌شود؛ کمی بعد دوباره سر بزنید.')}
        />
      </>
    )
  }
  return (
    <>
      {header}
      {countries.length > fewCountries && (
        <div style={{ marginBlockStart: 12 }}>
          <CountrySearch query={query} onChange={setQuery} />
        </div>
      )}
      <SectionTitle title={copyText('کشور شماره را انتخاب کنید')} />
      <Column gap={8}>
        <AsReached>
          {found.map((country) => (
            <CountryRow key={country.id} country={country} onSelect={() => onSelect(country)} />
          ))}
        </AsReached>
        {found.length === 0 && (
          <EmptyState
            icon={NothingFoundIcon}
            title={copyText('کشوری با این نام پیدا نشد')}
            message={copyText('نام فارسی، انگلیسی یا پیش‌شمارهٔ کشور را امتحان کنید.')}
          />
        )}
        {notice && <CalloutCard outlined tone="info" message={notice} />}
      </Column>
    </>
  )
}

function CountrySearch({ query, onChange }: { query: string; onChange: (query: string) => void }) {
  const copyText = useCopyText()
  return (
    <AppTextField
      data-testid="country-search"
      value={query}
      onChange={onChange}
      hint={copyText('جستجوی کشور یا پیش‌شماره')}
      enterKeyHint="search"
      start={<Icon icon={SearchIcon} size={20} color="text-muted" />}
      end={
        query !== '' && (
          <IconButton
            icon={CloseIcon}
            size={20}
            color="text-muted"
            label={copyText('پاک کردن جستجو')}
            onPress={() => onChange('')}
          />
        )
      }
    />
  )
}
