/*
 * Shows a picture from an address inside a box of the wanted size, or an icon when there is none
 * to show. RemoteImage chooses between the two by whether a url was given. LoadedPicture asks the
 * image loader for a source and passes from placeholder to picture, or to the icon once the fetch
 * or the img itself fails. While it is failed, it listens for change events and asks the loader
 * again.
 */
import { type CSSProperties, useEffect, useState } from 'react'
import { changeEventsProvider, imageLoaderProvider } from '#core/api/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { colorOf, type KitColor } from '#ui/colors.ts'
import { Icon, type IconDrawing, ImageIcon } from '#ui/icons.tsx'
import type { Length } from '#ui/layout/spacing.ts'
import styles from './RemoteImage.module.css'

interface RemoteImageProps {
  url: string | null | undefined
  /** Without a size the parent decides. */
  width?: Length
  height?: Length
  fit?: 'cover' | 'contain'
  radius?: Length
  /** Stands in for a picture that is missing or cannot be shown. */
  fallbackIcon?: IconDrawing
  fallbackSize?: number
  /** Spoken description; without it the picture is an ornament. */
  label?: string
  background?: KitColor
}

/** A picture from the network. */
export function RemoteImage(props: RemoteImageProps) {
  const { url, width, height, radius, background } = props
  const box: CSSProperties = {
    inlineSize: width,
    blockSize: height,
    borderRadius: radius,
    ...(background && { background: colorOf(background) }),
  }
  // The url is also the key: another address mounts a new LoadedPicture, so neither the source nor
  // the failure of the former one carries over. An empty url counts as missing.
  return (
    <span className={styles.box} style={box}>
      {url ? <LoadedPicture key={url} {...props} url={url} /> : <Fallback {...props} />}
    </span>
  )
}

function LoadedPicture({ url, fit = 'cover', ...props }: RemoteImageProps & { url: string }) {
  const loader = useWatch(imageLoaderProvider)
  const container = useContainer()
  // Read during the first render, so a source the loader already has is drawn at once, without the
  // placeholder.
  const [source, setSource] = useState(() => loader.recall(url))
  const [isFailed, setFailed] = useState(false)
  useEffect(() => {
    // Cleared by the cleanup, so that an answer arriving after unmounting or a change of loader
    // sets nothing.
    let isShown = true
    loader.fetch(url).then(
      (loaded) => isShown && setSource(loaded),
      () => isShown && setFailed(true),
    )
    return () => {
      isShown = false
    }
  }, [loader, url])
  // What failed on a bad network may be had when the user, or the network, is back.
  useEffect(() => {
    // Listens only while failed. A successful retry clears the flag, which reruns this effect and
    // ends the listening; a failed one is swallowed and the next event tries again.
    if (!isFailed) return
    const show = (loaded: string) => {
      setSource(loaded)
      setFailed(false)
    }
    return container.read(changeEventsProvider).follow(['all'], () => void loader.fetch(url).then(show, () => {}))
  }, [container, loader, url, isFailed])
  // Comes before the check of the source, because a picture that failed in the img still has one.
  if (isFailed) return <Fallback {...props} />
  if (!source) return <span data-awaited className={props.background ? undefined : styles.loading} />
  return (
    <img
      src={source}
      alt={props.label ?? ''}
      className={styles.picture}
      style={{ objectFit: fit }}
      decoding="async"
      draggable={false}
      onError={() => setFailed(true)}
    />
  )
}

type FallbackProps = Pick<RemoteImageProps, 'fallbackIcon' | 'fallbackSize' | 'label'>

function Fallback({ fallbackIcon = ImageIcon, fallbackSize = 22, label }: FallbackProps) {
  return (
    <span className={styles.fallback}>
      <Icon icon={fallbackIcon} size={fallbackSize} color="text-muted" {...(label && { label })} />
    </span>
  )
}
