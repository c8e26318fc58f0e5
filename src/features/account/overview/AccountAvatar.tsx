import { lettersOf } from '#platform/letters.ts'
import { Icon, UserIcon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './account.module.css'

/** A letter that nothing can belong to but signs above or below it. */
const plainInitial = /^[A-Za-z\u0620-\u064a\u0671-\u06d3](?=[A-Za-z\u0620-\u064a\u0671-\u06d3 ]|$)/

const initialOf = (name: string): string | undefined =>
  plainInitial.exec(name)?.[0] ?? lettersOf(name)[Symbol.iterator]().next().value?.segment

/** The user's picture, or else the first letter of their name. */
export function AccountAvatar({ url, name }: { url: string | null; name: string }) {
  const initial = initialOf(name.trim())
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
