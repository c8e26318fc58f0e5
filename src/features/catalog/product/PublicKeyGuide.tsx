import { useCopyText } from '#core/theme/copy-text.ts'
import { HelpIcon, Icon, SecurityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import { keyText } from '../quote/public-key.ts'
import styles from './PublicKeyGuide.module.css'

export function PublicKeyGuide() {
  const copyText = useCopyText()
  const steps = [
    'کیف پول خود را باز کنید.',
    'به پروفایل حساب (اطلاعات حساب خودتان) بروید؛ کلید عمومی یک رشتهٔ ۶۴ نویسه‌ای از عدد و حروف A-F است.',
    'آن را کامل کپی کنید و اینجا بچسبانید؛ فاصله‌ها خودکار حذف می‌شوند.',
  ]
  return (
    <div className={styles.frame}>
      <Expander
        data-testid="utopia-key-guide"
        title={
          <>
            <Icon icon={HelpIcon} size={20} color="readable-accent" />
            <Text type="label-2">{keyText(copyText, 'کلید عمومی (Public Key) حساب را از کجا پیدا کنم؟')}</Text>
          </>
        }
      >
        <Column gap={12} padding={{ top: 4, bottom: 14 }}>
          {steps.map((step, index) => (
            <Row key={step} gap={10} align="start">
              <Text type="label-3" weight={800} align="center" className={styles.number}>
                {index + 1}
              </Text>
              <Text>{keyText(copyText, step)}</Text>
            </Row>
          ))}
          <Row gap={10} align="start">
            <Icon icon={SecurityIcon} size={22} color="success" />
            <Text weight={600}>
              {copyText('وارنلو هرگز رمز عبور، کلید خصوصی یا عبارت بازیابی حساب شما را نمی‌خواهد.')}
            </Text>
          </Row>
        </Column>
      </Expander>
    </div>
  )
}
