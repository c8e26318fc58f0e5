import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './VideoStepsIndicator.module.css'

const steps = ['انتخاب ویدئو', 'برش', 'شخصیت‌ها', 'ساخت']

/** Where one is on the way to a swap: the step that shows, from 1 to 4; beyond them all are done. */
export function VideoStepsIndicator({ current }: { current: number }) {
  const copyText = useCopyText()
  return (
    <ol className={styles.steps} data-testid="swap-steps">
      {steps.map((label, index) => {
        const step = index + 1
        const state = step < current ? 'done' : step === current ? 'current' : 'later'
        return (
          <li
            key={label}
            className={styles.step}
            data-state={state}
            aria-current={state === 'current' ? 'step' : undefined}
            data-testid={`swap-step-${step}`}
          >
            <span className={styles.mark}>{state === 'done' ? <Icon icon={CheckIcon} size={16} /> : step}</span>
            <Text
              type="label-3"
              weight={state === 'current' ? 700 : 500}
              color="inherit"
              onPage
              className={styles.label}
            >
              {copyText(label)}
            </Text>
          </li>
        )
      })}
    </ol>
  )
}
