import { useState } from 'react'
import { DarkIcon, GiftIcon, LightIcon } from '../icons.tsx'
import { Column } from '../layout/Column.tsx'
import { columnsFrom, EqualColumns } from '../layout/EqualColumns.tsx'
import { ScrollStrip } from '../layout/ScrollStrip.tsx'
import { Expander } from '../rows/Expander.tsx'
import { SelectChip } from '../rows/SelectChip.tsx'
import { AppCard } from '../surfaces/AppCard.tsx'
import { Text } from '../text/Text.tsx'
import { SearchBox } from './SearchBox.tsx'
import { SegmentedChoice } from './SegmentedChoice.tsx'

export const title = 'Search, choices and columns'

const countries = ['🇺🇸 آمریکا', '🇬🇧 انگلستان', '🇩🇪 آلمان', '🇹🇷 ترکیه', '🇦🇪 امارات']
const columns = columnsFrom([[600, 4]], 2)

export default function ChoicesDemo() {
  const [query, setQuery] = useState('')
  const [theme, setTheme] = useState('dark')
  const [country, setCountry] = useState(countries[0])
  return (
    <Column gap={16}>
      <SearchBox hint="نام بازی را جست‌وجو کنید…" onSearch={setQuery} />
      <SearchBox outlined initial="استیم" hint="جست‌وجو…" onSearch={setQuery} />
      <Text type="body-3">جست‌وجو: {query}</Text>
      <SegmentedChoice
        items={[
          { value: 'dark', label: 'تاریک', icon: DarkIcon },
          { value: 'light', label: 'روشن', icon: LightIcon },
        ]}
        selected={theme}
        onSelect={setTheme}
      />
      <ScrollStrip>
        {countries.map((name) => (
          <SelectChip key={name} label={name} selected={name === country} onPress={() => setCountry(name)} />
        ))}
        <SelectChip label="همهٔ محصولات" icon={GiftIcon} selected={false} onPress={() => {}} />
      </ScrollStrip>
      <EqualColumns columns={columns} maxRows={2}>
        {countries.map((name) => (
          <AppCard key={name}>{name}</AppCard>
        ))}
      </EqualColumns>
      <AppCard padding={{ x: 16 }}>
        <Expander title={<Text weight={700}>کد کی به دستم می‌رسد؟</Text>}>
          <Text color="text-secondary" style={{ paddingBlockEnd: 12 }}>
            بلافاصله پس از پرداخت، در صفحهٔ سفارش.
          </Text>
        </Expander>
      </AppCard>
    </Column>
  )
}
