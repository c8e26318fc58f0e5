import { type Color, luminance, mixColors, withAlphaOf } from './color.ts'

/** Every colour of the application, for the dark and for the light theme. */
const palette = {
  bg: [0xff060a0d, 0xfff5f7f9],
  surface: [0xff0c1317, 0xffffffff],
  raised: [0xff111b20, 0xffffffff],
  sunken: [0xff090f12, 0xffeef2f5],
  input: [0xff0d151a, 0xfff2f5f8],
  border: [0xff18242b, 0xffe2e8ee],
  border_strong: [0xff22323b, 0xffcbd5df],
  text: [0xffe6eef4, 0xff0b1620],
  text_secondary: [0xff9aabb9, 0xff4a5b6b],
  text_muted: [0xff70849a, 0xff5e6f80],
  accent: [0xff00e39b, 0xff007f56],
  accent_hover: [0xff16f0ab, 0xff00c487],
  on_accent: [0xff04140f, 0xffffffff],
  accent_soft: [0x1a00e39b, 0x1a007f56],
  success: [0xff22c98a, 0xff0b7f55],
  warning: [0xfff0b032, 0xff9a6806],
  danger: [0xfff2635a, 0xffc9372e],
  info: [0xff3fa9f5, 0xff1f7fcc],
  success_soft: [0x1f22c98a, 0x1a0b7f55],
  warning_soft: [0x1ff0b032, 0x1a9a6806],
  danger_soft: [0x1ff2635a, 0x1ac9372e],
  info_soft: [0x1f3fa9f5, 0x1a1f7fcc],
  skeleton: [0xff121c21, 0xffe9eef2],
  skeleton_highlight: [0xff1a272e, 0xfff5f8fa],
  scrim: [0xb3000000, 0x80000000],
} as const satisfies Record<string, readonly [dark: Color, light: Color]>

export type TokenName = keyof typeof palette
export type DesignTokens = Readonly<Record<TokenName, Color>>

export const tokenNames = Object.keys(palette) as TokenName[]

const tokensFrom = (colorOf: (name: TokenName) => Color) =>
  Object.fromEntries(tokenNames.map((name) => [name, colorOf(name)])) as DesignTokens

export const darkDefaults = tokensFrom((name) => palette[name][0])
export const lightDefaults = tokensFrom((name) => palette[name][1])

const softBases = new Map<TokenName, TokenName>([
  ['accent_soft', 'accent'],
  ['success_soft', 'success'],
  ['warning_soft', 'warning'],
  ['danger_soft', 'danger'],
  ['info_soft', 'info'],
])

/** The defaults with the server's colours; a hover or soft colour that it left out follows its base. */
export function withOverrides(defaults: DesignTokens, colors: ReadonlyMap<string, Color>): DesignTokens {
  if (colors.size === 0) return defaults
  return tokensFrom((name) => {
    const own = colors.get(name)
    if (own !== undefined) return own
    const accent = colors.get('accent')
    if (name === 'accent_hover' && accent !== undefined) return mixColors(accent, 0xffffffff, 0.12)
    const base = colors.get(softBases.get(name) ?? '')
    return base === undefined ? defaults[name] : withAlphaOf(base, defaults[name])
  })
}

/** Dark or light drawing follows the page background, not the theme mode. */
export const isDark = (tokens: DesignTokens) => luminance(tokens.bg) < 0.2
