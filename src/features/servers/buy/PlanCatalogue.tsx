/*
 * Shows the plans on sale with three rows of filter chips above them. The chosen filters live in
 * this component's state; each row writes one field of them, and the list is worked out anew from
 * the catalogue on every render. What stands below the rows depends on two counts: cards if any
 * plan passes, a hint about the filters if plans exist but none passes, and a notice that nothing
 * is for sale if the catalogue is empty.
 */
import { useState } from 'react'
import { clamp } from '#core/clamp.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiIcon, FilterIcon, Icon, ServerIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { locationText } from '../server-location.ts'
import type { VpsPlanCatalogue } from '../vps-plan-catalogue.ts'
import { filterPlans, noFilters, type PlanFilters } from './plan-filters.ts'
import { VpsFacetChipRow } from './VpsFacetChipRow.tsx'
import { VpsPlanCard } from './VpsPlanCard.tsx'

/**
 * One column for each full 340 of width, held between 1 and 3. A width of 300 gives 0 and is
 * raised to 1, 700 gives 2, and 1400 gives 4 and is cut to 3.
 */
const columnsFor = (width: number) => clamp(Math.floor(width / 340), 1, 3)

export function PlanCatalogue({ catalogue }: { catalogue: VpsPlanCatalogue }) {
  const copyText = useCopyText()
  const [filters, setFilters] = useState(noFilters)
  // Lays the change over the current filters, so choosing a country keeps the chosen period and
  // operating system. A field set to null is no longer filtered by.
  const filter = (change: Partial<PlanFilters>) => setFilters({ ...filters, ...change })
  const { plans, countries, periods, osFamilies } = catalogue
  const shown = filterPlans(plans, filters)
  // Null is the mark of an unused filter, so this compares with null and not by truthiness. The
  // button that clears the filters appears only if at least one is set.
  const canClear = Object.values(filters).some((choice) => choice !== null)
  return (
    <Column gap={16}>
      <VpsAutoSetupNote />
      <VpsFacetChipRow
        title={copyText('موقعیت')}
        options={countries.map((country) => ({ label: locationText(country)!, value: country.countryCode }))}
        selected={filters.countryCode}
        onSelect={(countryCode) => filter({ countryCode })}
      />
      <VpsFacetChipRow
        title={copyText('دورهٔ پرداخت')}
        options={periods.map(({ label, days }) => ({ label, value: days }))}
        selected={filters.days}
        onSelect={(days) => filter({ days })}
      />
      <VpsFacetChipRow
        title={copyText('سیستم‌عامل')}
        options={osFamilies.map(({ label, key }) => ({ label, value: key }))}
        selected={filters.osFamily}
        onSelect={(osFamily) => filter({ osFamily })}
      />
      {shown.length > 0 ? (
        <EqualColumns columns={columnsFor}>
          {shown.map((plan) => (
            <VpsPlanCard key={plan.id} plan={plan} />
          ))}
        </EqualColumns>
      ) : plans.length > 0 ? (
        <EmptyState
          icon={FilterIcon}
          title={copyText('پلنی با این فیلترها نیست')}
          message={copyText('فیلترها را تغییر دهید تا پلن‌های دیگر را ببینید.')}
          {...(canClear && { actionLabel: copyText('حذف فیلترها'), onAction: () => setFilters(noFilters) })}
        />
      ) : (
        <EmptyState
          icon={ServerIcon}
          title={copyText('فعلاً پلنی برای فروش نیست')}
          message={copyText('به‌زودی پلن‌های تازه اضافه می‌شود. کمی بعد دوباره سر بزنید.')}
        />
      )}
    </Column>
  )
}

function VpsAutoSetupNote() {
  const copyText = useCopyText()
  return (
    <AppCard fill="accent-soft" edge="accent-soft">
      <Row gap={12} align="start">
        <Icon icon={AiIcon} color="readable-accent" />
        <Text>{copyText('سرور پس از پرداخت خودکار ساخته می‌شود و اطلاعات ورود در «سرورهای من» در دسترس است.')}</Text>
      </Row>
    </AppCard>
  )
}
