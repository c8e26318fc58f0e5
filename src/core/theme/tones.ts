const tones = new Set(['success', 'warning', 'danger', 'info', 'accent'])

type CssVariable = `var(--${string})`

/** Text and background of a tone, as CSS colours; any unknown tone is neutral. */
export function toneColors(tone: string): { foreground: CssVariable; background: CssVariable } {
  if (!tones.has(tone)) return { foreground: 'var(--color-text-secondary)', background: 'var(--color-sunken)' }
  return { foreground: `var(--color-readable-${tone})`, background: `var(--color-${tone}-soft)` }
}
