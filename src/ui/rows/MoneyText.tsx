import type { Money } from '#core/api/money.ts'
import { FitText } from '#ui/text/FitText.tsx'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import styles from './MoneyText.module.css'

export interface MoneyTextProps extends Pick<TextProps, 'type' | 'weight' | 'color' | 'align'> {
  money: Money | null | undefined
  /** Shown when there is no amount. */
  placeholder?: string
  /** Before the amount, such as "from". */
  prefix?: string
}

/** An amount with its unit to the left of it, smaller; on one line that shrinks to fit. */
export function MoneyText({ money, placeholder = '—', prefix, type = 'heading-5', ...look }: MoneyTextProps) {
  if (!money?.formatted) {
    return (
      <Text type={type} {...look}>
        {placeholder}
      </Text>
    )
  }
  return (
    <FitText type={type} {...look}>
      {prefix && <span className={styles.prefix}>{prefix} </span>}
      <span dir="rtl">
        <bdi dir="ltr">{money.formatted}</bdi> <span className={styles.unit}>{money.unit}</span>
      </span>
    </FitText>
  )
}
