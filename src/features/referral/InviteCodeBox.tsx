import { useCopyText } from '#core/theme/copy-text.ts'
import { CopyIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './referral.module.css'

/** The code large enough to read out; a press anywhere copies it. */
export function InviteCodeBox({ code, onCopy }: { code: string; onCopy: () => void }) {
  const copyText = useCopyText()
  return (
    <button
      type="button"
      className={styles.code}
      aria-label={copyText('کد دعوت ') + code + copyText('، برای کپی ضربه بزنید')}
      onClick={onCopy}
    >
      <Text
        type="heading-3"
        color="readable-accent"
        align="center"
        mono
        dir="ltr"
        style={{ flex: 1, letterSpacing: 3 }}
      >
        {code}
      </Text>
      <Icon icon={CopyIcon} size={20} color="text-muted" />
    </button>
  )
}
