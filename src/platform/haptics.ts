import { phone } from './phone.ts'

/** Short taps to be felt. */
interface Haptics {
  selectionClick(): void
  lightImpact(): void
  mediumImpact(): void
}

function tap(strength: 'selection' | 'light' | 'medium', milliseconds: number) {
  if (phone) void phone.Phone.tap({ strength })
  // Browsers refuse, and complain, before the user has touched the page.
  else if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(milliseconds)
}

export const haptics: Haptics = {
  selectionClick: () => tap('selection', 8),
  lightImpact: () => tap('light', 12),
  mediumImpact: () => tap('medium', 24),
}
