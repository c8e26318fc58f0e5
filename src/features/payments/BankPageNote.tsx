import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, InfoIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './payments.module.css'

export function BankPageNote() {
  const copyText = useCopyText()
  return (
    <div className={styles.note}>
      <Icon icon={InfoIcon} size={20} color="info" />
      <Text lineHeight={1.7}>
        {copyText(
          'پیش از رفتن به درگاه، فیلترشکن را خاموش کنید. پس از پرداخت به اپ برگردید؛ نتیجه از سرور بررسی و نمایش داده می‌شود.',
        )}
      </Text>
    </div>
  )
}
