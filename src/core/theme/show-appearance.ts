import { type AppearanceConfig, knobNumber, knobSwitch } from './appearance.ts'
import { darkDefaults, lightDefaults, withOverrides } from './design-tokens.ts'
import { showTokens } from './show-tokens.ts'

export const tokensFor = (appearance: AppearanceConfig, brightness: 'dark' | 'light') =>
  brightness === 'dark' ? withOverrides(darkDefaults, appearance.dark) : withOverrides(lightDefaults, appearance.light)

/** Dresses the document in the dark or the light theme with the server's colours, radii and measures. */
export function showAppearance(
  root: HTMLElement,
  appearance: AppearanceConfig,
  brightness: 'dark' | 'light',
  isContrastRaised = false,
) {
  showTokens(root, tokensFor(appearance, brightness))

  const radii = ['sm', 'md', 'lg', 'xl', 'sheet', 'card', 'input', 'icon', 'image', 'tile']
  for (const name of radii) {
    const radius = appearance.radii.get(name)
    // Removed, the property falls back to the style sheet's.
    root.style.setProperty(`--radius-${name}`, radius === undefined ? null : `${Math.min(radius, 48)}px`)
  }

  root.style.setProperty('--button-height', `${knobNumber(appearance, 'button.height', 52, 40, 64)}px`)
  root.style.setProperty('--card-border-width', knobSwitch(appearance, 'card.border') ? '1px' : '0px')
  root.style.setProperty('--text-scale', String(knobNumber(appearance, 'text.scale', 1, 0.85, 1.3)))

  root.dataset.glass = String(knobSwitch(appearance, 'glass') && !isContrastRaised)
}
