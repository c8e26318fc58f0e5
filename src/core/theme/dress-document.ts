import { appearanceProvider } from '#core/config/providers.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { systemBars } from '#platform/system-bars.ts'
import { cssColor } from './color.ts'
import { copyText } from './copy-text.ts'
import { showAppearance, tokensFor } from './show-appearance.ts'
import { brightnessProvider, highContrastProvider } from './theme-mode.ts'

const looksProvider = provider('looks', (ref) => ({
  appearance: ref.watch(appearanceProvider),
  brightness: ref.watch(brightnessProvider),
  isContrastRaised: ref.watch(highContrastProvider),
}))

/** Keeps the document and the phone's bars in the theme and the appearance in force. */
export function dressDocument(container: Container) {
  const dress = () => {
    const { appearance, brightness, isContrastRaised } = container.read(looksProvider)
    showAppearance(document.documentElement, appearance, brightness, isContrastRaised)
    systemBars.setStyle({ color: cssColor(tokensFor(appearance, brightness).surface), isDark: brightness === 'dark' })
    document.title = copyText('وارنلو')
  }
  container.listen(looksProvider, dress)
  dress()
}
