import { useState } from 'react'
import { DarkIcon, GiftIcon, LightIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Checkbox } from './Checkbox.tsx'
import { Radio } from './Radio.tsx'
import { SegmentedChoice } from './SegmentedChoice.tsx'
import { Switch } from './Switch.tsx'

export const title = 'Check boxes, switches and choices'

const countries = ['🇺🇸 آمریکا', '🇬🇧 انگلستان', '🇩🇪 آلمان', '🇹🇷 ترکیه', '🇦🇪 امارات']

export default function ChoicesDemo() {
  const [isOn, setOn] = useState(true)
  const [theme, setTheme] = useState('dark')
  const [country, setCountry] = useState(countries[0])
  return (
    <Column gap={16}>
      <Row as="label" gap={12}>
        <Checkbox checked={isOn} onChange={() => setOn(!isOn)} />
        <Text>با قوانین موافقم.</Text>
      </Row>
      <Row as="label" gap={12}>
        <Switch checked={isOn} onChange={() => setOn(!isOn)} />
        <Text>پیشنهادها و کمپین‌ها</Text>
      </Row>
      {['کیف پول', 'درگاه بانکی'].map((method, index) => (
        <Row as="label" key={method} gap={12}>
          <Radio name="method" defaultChecked={index === 0} />
          <Text>{method}</Text>
        </Row>
      ))}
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
    </Column>
  )
}
