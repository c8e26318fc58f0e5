import { useState } from 'react'
import { DarkIcon, GiftIcon, LightIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Checkbox } from './Checkbox.tsx'
import { OptionSelect } from './OptionSelect.tsx'
import { Radio } from './Radio.tsx'
import { SegmentedChoice } from './SegmentedChoice.tsx'
import { LabelledSlider } from './Slider.tsx'
import { SwitchLine } from './SwitchLine.tsx'

export const title = 'Check boxes, switches and choices'

const countries = ['🇺🇸 آمریکا', '🇬🇧 انگلستان', '🇩🇪 آلمان', '🇹🇷 ترکیه', '🇦🇪 امارات']
const reasons = [
  { key: 'code', label: 'کد کار نمی‌کند' },
  { key: 'late', label: 'سفارش به موقع تحویل نشد' },
  { key: 'other', label: 'محصولی که گرفتم با توضیح‌های فروشنده و عکس‌های آن یکی نیست' },
]
const languages = ['فارسی', 'انگلیسی', 'عربی', 'ترکی', 'آلمانی', 'فرانسوی', 'اسپانیایی', 'ایتالیایی', 'روسی', 'چینی']
  .flatMap((name) => [name, `${name} (رسمی)`])
  .map((label, index) => ({ key: String(index), label }))

function Options() {
  const [reason, setReason] = useState<string>()
  const [language, setLanguage] = useState('14')
  return (
    <Column gap={20}>
      <OptionSelect label="علت" options={reasons} selected={reason} onSelect={setReason} data-testid="reason" />
      <OptionSelect
        label="زبان"
        options={languages}
        selected={language}
        onSelect={setLanguage}
        note="زبانی که متن به آن ترجمه می‌شود"
      />
      <OptionSelect
        label="نوع مدرک"
        options={reasons}
        selected="none"
        onSelect={() => {}}
        error="نوع مدرک را انتخاب کنید."
      />
      <OptionSelect label="زبان" options={languages} selected="0" onSelect={() => {}} disabled />
    </Column>
  )
}

function Speed({ disabled }: { disabled?: boolean }) {
  const [speed, setSpeed] = useState(1)
  return (
    <LabelledSlider
      label="سرعت گفتار"
      valueText={`${speed.toFixed(2)}×`}
      value={speed}
      min={0.75}
      max={1.25}
      step={0.05}
      disabled={disabled}
      onChange={setSpeed}
    />
  )
}

function Choices({ disabled }: { disabled?: boolean }) {
  const [isOn, setOn] = useState(true)
  const [theme, setTheme] = useState('dark')
  const [country, setCountry] = useState(countries[0])
  return (
    <Column gap={16}>
      <Row as="label" gap={12}>
        <Checkbox checked={isOn} disabled={disabled} onChange={() => setOn(!isOn)} />
        <Text>با قوانین موافقم.</Text>
      </Row>
      <SwitchLine
        title="پیشنهادها و کمپین‌ها"
        subtitle="چند بار در ماه"
        checked={isOn}
        disabled={disabled}
        onChange={setOn}
      />
      {['کیف پول', 'درگاه بانکی'].map((method, index) => (
        <Row as="label" key={method} gap={12}>
          <Radio name={`method-${disabled}`} defaultChecked={index === 0} disabled={disabled} />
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
        disabled={disabled}
      />
      <ScrollStrip>
        {countries.map((name) => (
          <SelectChip
            key={name}
            label={name}
            selected={name === country}
            disabled={disabled}
            onPress={() => setCountry(name)}
          />
        ))}
        <SelectChip label="همهٔ محصولات" icon={GiftIcon} selected={false} disabled={disabled} onPress={() => {}} />
      </ScrollStrip>
      <Speed disabled={disabled} />
    </Column>
  )
}

export default function ChoicesDemo() {
  return (
    <Column gap={24}>
      <Options />
      <Choices />
      <Choices disabled />
      <Row wrap gap={8}>
        <SelectChip
          label="جزئیات بیشتری دربارهٔ روش کار و نمونه‌هایی از نتیجه‌های واقعی به متن اضافه کن"
          selected
          onPress={() => {}}
        />
      </Row>
    </Column>
  )
}
