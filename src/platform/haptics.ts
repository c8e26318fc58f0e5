/** Short taps to be felt. */
interface Haptics {
  selectionClick(): void
  lightImpact(): void
  mediumImpact(): void
}

function vibrate(milliseconds: number) {
  // Browsers refuse, and complain, before the user has touched the page.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(milliseconds)
}

export const haptics: Haptics = {
  selectionClick: () => vibrate(8),
  lightImpact: () => vibrate(12),
  mediumImpact: () => vibrate(24),
}
