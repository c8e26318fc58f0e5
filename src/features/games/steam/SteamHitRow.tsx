import { useState } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { RoundedPicture } from '../RoundedPicture.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import { openSteamHit } from './open-steam-hit.ts'
import styles from './SteamHitRow.module.css'
import type { SteamSearchHit } from './steam-search-hit.ts'

interface SteamHitRowProps {
  hit: SteamSearchHit
  /** The game opens on its gifts. */
  isGift?: boolean
}

export function SteamHitRow({ hit, isGift = false }: SteamHitRowProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [busy, setBusy] = useState(false)
  const { name, slug, appId, sub, image, from } = hit
  const open = () => {
    if (busy) return
    setBusy(true)
    void openSteamHit(container, navigator, hit, isGift).finally(() => setBusy(false))
  }
  return (
    <GlowCard data-testid={`steam-hit-${slug ?? appId}`} padding={10} onPress={open}>
      <Row gap={12}>
        <div className={styles.picture}>
          <RoundedPicture url={image} ratio={231 / 87} radius={10} />
        </div>
        <Column grow>
          <Text type="heading-6" weight={800} lineHeight={1.4} lines={2}>
            {name}
          </Text>
          {sub && (
            <Text type="body-3" color="text-muted" lines={1}>
              {sub}
            </Text>
          )}
          {from !== null && (
            <TomanPriceText amount={from} prefix={copyText('از')} type="label-2" color="readable-accent" />
          )}
        </Column>
        {busy ? <Spinner size={18} stroke={2} /> : <Icon icon={ForwardIcon} size={18} color="text-muted" />}
      </Row>
    </GlowCard>
  )
}
