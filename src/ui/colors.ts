import type { TokenName } from '#core/theme/design-tokens.ts'

type CssName<Name extends string> = Name extends `${infer Head}_${infer Rest}` ? `${Head}-${CssName<Rest>}` : Name

/** A colour of the theme by name, or `inherit` for the colour of what stands around. */
export type ColorName = CssName<TokenName> | 'readable-accent' | 'white' | 'transparent' | 'inherit'

/** What components take as a colour: a name, or one that was computed elsewhere (`toneColors`). */
export type KitColor = ColorName | `var(--${string})`

export function colorOf(color: KitColor): string {
  return ['inherit', 'white', 'transparent'].includes(color) || color.startsWith('var(')
    ? color
    : `var(--color-${color})`
}
