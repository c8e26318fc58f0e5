import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CopyIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import styles from './referral.module.css'

interface InviteLinkBoxProps {
  link: string
  copyLabel: string
  onCopy: () => void
}

export function InviteLinkBox({ link, copyLabel, onCopy }: InviteLinkBoxProps) {
  return (
    <Row className={styles.link}>
      <Row grow>
        <MonoCopyText text={link} lines={1} />
      </Row>
      <IconButton icon={CopyIcon} size={20} color="text-secondary" label={copyLabel} onPress={onCopy} />
    </Row>
  )
}
