import { useState } from 'react'
import { Column } from '../layout/Column.tsx'
import { Row } from '../layout/Row.tsx'
import { Text } from '../text/Text.tsx'
import { Checkbox } from './Checkbox.tsx'
import { Radio } from './Radio.tsx'
import { Switch } from './Switch.tsx'

export const title = 'Check boxes, switches and radio buttons'

export default function TogglesDemo() {
  const [isOn, setOn] = useState(true)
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
    </Column>
  )
}
