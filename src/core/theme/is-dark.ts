import { appearanceProvider } from '#core/config/providers.ts'
import { provider } from '#core/state/providers.ts'
import { isDark } from './design-tokens.ts'
import { tokensFor } from './show-appearance.ts'
import { brightnessProvider } from './theme-mode.ts'

/** For what styles cannot choose themselves, such as a picture made for dark surfaces. */
export const isDarkProvider = provider('isDark', (ref) =>
  isDark(tokensFor(ref.watch(appearanceProvider), ref.watch(brightnessProvider))),
)
