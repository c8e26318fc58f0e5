import { useState } from 'react'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { StepBar } from '../input/StepBar.tsx'
import { OutlineRows } from './OutlineRows.tsx'
import { type OutlineRow, outlineRow } from './outline-row.ts'

export const title = 'AI tools: steps and outline'

const manySteps = ['نوع پیام', 'کسب‌وکار', 'متن', 'گوینده', 'موسیقی', 'خروجی']

const sections = [
  outlineRow({
    kind: '2',
    title: 'چرا فروشگاه‌های کوچک به محتوا نیاز دارند',
    points: ['هزینهٔ تبلیغ', 'اعتماد مشتری'],
  }),
  outlineRow({ kind: '3', title: 'از کجا شروع کنیم', points: ['پرسش‌های پرتکرار مشتری‌ها'] }),
]

export default function OutlineDemo() {
  const [step, setStep] = useState('outline')
  const [far, setFar] = useState('2')
  const [rows, setRows] = useState<readonly OutlineRow[]>(sections)
  return (
    <Column gap={16}>
      <StepBar
        steps={[
          { key: 'start', label: 'شروع', isReachable: true },
          { key: 'outline', label: 'ساختار', isReachable: true },
          { key: 'document', label: 'مقاله', isReachable: false },
        ]}
        current={step}
        onSelect={setStep}
        disabled={false}
      />
      <StepBar
        steps={manySteps.map((label, index) => ({ key: String(index), label, isReachable: index < 4 }))}
        current={far}
        onSelect={setFar}
        disabled={false}
      />
      <OutlineRows
        rows={rows}
        onChange={setRows}
        disabled={false}
        titleLabel="عنوان بخش"
        maxTitleLength={160}
        kindChoice={(row, choose) => (
          <SegmentedChoice
            name={row.key}
            items={[
              { value: '2', label: 'H2' },
              { value: '3', label: 'H3' },
            ]}
            selected={row.kind}
            onSelect={choose}
          />
        )}
        addLabel="افزودن بخش"
        newKind="2"
        maxRows={24}
      />
    </Column>
  )
}
