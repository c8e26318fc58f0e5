import { type ComponentProps, useEffect, useState } from 'react'
import { changeEventsProvider } from '#core/api/providers.ts'
import { useContainer } from '#core/state/react.ts'

/** A picture of the application's own. One that a bad network lost leaves its place empty until it can be had. */
export function OwnPicture({ alt = '', style, ...props }: ComponentProps<'img'>) {
  const container = useContainer()
  const [attempt, setAttempt] = useState(0)
  const [isLost, setLost] = useState(false)
  useEffect(() => {
    if (!isLost) return
    const tryAgain = () => {
      setAttempt((last) => last + 1)
      setLost(false)
    }
    return container.read(changeEventsProvider).follow(['all'], tryAgain)
  }, [container, isLost])
  return (
    <img
      {...props}
      key={attempt}
      alt={alt}
      draggable={false}
      style={isLost ? { ...style, visibility: 'hidden' } : style}
      // Another one may have taken its place.
      onLoad={() => setLost(false)}
      onError={() => setLost(true)}
    />
  )
}
