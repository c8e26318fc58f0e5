import { AiIcon, Icon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import styles from './ModelLogo.module.css'

interface ModelLogoProps {
  logo: string | null
  size: number
}

/** The round logo of an AI model; without one our own sign. */
export function ModelLogo({ logo, size }: ModelLogoProps) {
  const hasPicture = /^https?:\/\//.test(logo ?? '')
  return (
    <span
      data-testid={hasPicture ? 'ai-model-logo' : 'ai-model-logo-house'}
      className={styles.logo}
      style={{ inlineSize: size, blockSize: size }}
    >
      {hasPicture ? (
        <RemoteImage
          url={logo}
          width="100%"
          height="100%"
          fit="contain"
          radius="50%"
          background="white"
          fallbackIcon={AiIcon}
          fallbackSize={size * 0.58}
        />
      ) : (
        <Icon icon={AiIcon} size={size * 0.58} color="readable-accent" />
      )}
    </span>
  )
}
