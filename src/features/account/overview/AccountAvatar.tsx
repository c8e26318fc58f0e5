import { Icon, UserIcon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './account.module.css'

const letters = new Intl.Segmenter('fa')

/** The user's picture, or else the first letter of their name. */
export function AccountAvatar({ url, name }: { url: string | null; name: string }) {
  const initial = letters.segment(name.trim())[Symbol.iterator]().next().value?.segment
  return (
    <span aria-hidden className={styles.avatar}>
      {url ? (
        <RemoteImage url={url} fallbackIcon={UserIcon} />
      ) : (
        <span>
          {initial ? (
            <Text type="heading-3" weight={800} color="readable-accent">
              {initial}
            </Text>
          ) : (
            <Icon icon={UserIcon} size={26} color="readable-accent" />
          )}
        </span>
      )}
    </span>
  )
}
