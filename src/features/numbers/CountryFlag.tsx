/*
 * Draws a country's flag in a box of the given width and height. The box is hidden from screen
 * readers, so the country has to be named in text next to it.
 */
import { Flag } from 'lucide-react'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './CountryFlag.module.css'
import { flagEmoji } from './flag-emoji.ts'
import type { NumberCountry } from './number-offer.ts'

interface CountryFlagProps {
  country: Pick<NumberCountry, 'iso2' | 'flagUrl'>
  width: number
  height: number
}

export const CountryFlag = ({ country, width, height }: CountryFlagProps) => (
  <span aria-hidden className={styles.flag} style={{ inlineSize: width, blockSize: height }}>
    <Drawing country={country} width={width} height={height} />
  </span>
)

/** The server's picture, else the phone's own drawing, else the country's letters. */
function Drawing({ country, width, height }: CountryFlagProps) {
  const { iso2, flagUrl } = country
  // An empty URL counts as missing, just like null, and falls through to the emoji.
  if (flagUrl) return <RemoteImage url={flagUrl} width={width} height={height} radius={0} fallbackIcon={Flag} />
  const emoji = flagEmoji(iso2)
  // At a height of 20 the emoji gets a font size of 14.4 pixels. With neither emoji nor iso2, a
  // dash is drawn.
  return emoji ? (
    <Text lineHeight={1} style={{ fontSize: height * 0.72 }}>
      {emoji}
    </Text>
  ) : (
    <Text type="label-3" mono dir="ltr">
      {iso2 ?? '—'}
    </Text>
  )
}
