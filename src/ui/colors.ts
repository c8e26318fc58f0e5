import type { TokenName } from '#core/theme/design-tokens.ts'

type CssName<Name extends string> = Name extends `${infer Head}_${infer Rest}` ? `${Head}-${CssName<Rest>}` : Name

/** A colour of the theme by name, or `inherit` for the colour of what stands around. */
export type ColorName = CssName<TokenName> | 'readable-accent' | 'white' | 'transparent' | 'inherit'

/** What components take as a colour: a name, or one that was computed elsewhere (`toneColors`). */
export type KitColor = ColorName | `var(--${string})`

const tones = new Set<KitColor>(['accent', 'success', 'warning', 'danger', 'info'])

/** For letters, which need more contrast than drawings: tones in their readable shade. */
export const textColorOf = (color: KitColor) => (tones.has(color) ? `var(--color-readable-${color})` : colorOf(color))

export function colorOf(color: KitColor): string {
  return ['inherit', 'white', 'transparent'].includes(color) || color.startsWith('var(')
    ? color
    : `var(--color-${color})`
}
