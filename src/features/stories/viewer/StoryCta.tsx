import { ContinueIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './StoryViewer.module.css'

/** Leads from the story to what it tells of. */
export const StoryCta = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <footer className={styles.footer}>
    <button type="button" data-testid="story-cta" className={styles.cta} onClick={onPress}>
      <Text type="label-1" weight={700} color="inherit" lines={2}>
        {label}
      </Text>
      <Icon icon={ContinueIcon} size={20} />
    </button>
  </footer>
)
