import { expect, test } from 'vitest'
import { cssColor, parseAppearanceColor } from './color.ts'
import { darkDefaults, isDark, lightDefaults, withOverrides } from './design-tokens.ts'

test.each([
  ['#00e39b', 0xff00e39b],
  [' 00E39B ', 0xff00e39b],
  ['#8000E39B', 0x8000e39b],
  ['00E39', undefined],
  ['green', undefined],
  ['#00E39G', undefined],
])('reads the colour %s', (text, color) => {
  expect(parseAppearanceColor(text)).toBe(color)
})

test('writes the opacity last, as CSS wants it', () => {
  expect(cssColor(0x1a00e39b)).toBe('#00e39b1a')
  expect(cssColor(0xff060a0d)).toBe('#060a0dff')
})

test('lets hover and soft colours follow their base unless the server sends them', () => {
  const accent = new Map([['accent', 0xff00e39b]])
  expect(withOverrides(darkDefaults, accent)).toMatchObject({ accent_hover: 0xff1fe6a7, accent_soft: 0x1a00e39b })
  expect(withOverrides(lightDefaults, accent).accent_soft).toBe(0x1a00e39b)
  expect(withOverrides(darkDefaults, new Map([...accent, ['accent_soft', 0x33ffffff]])).accent_soft).toBe(0x33ffffff)
  expect(withOverrides(darkDefaults, new Map([['danger', 0xffff0000]]))).toMatchObject({
    danger_soft: 0x1fff0000,
    accent_hover: darkDefaults.accent_hover,
  })
  expect(withOverrides(lightDefaults, new Map())).toBe(lightDefaults)
})

test('is dark by its page background', () => {
  const withPage = (bg: number) => withOverrides(lightDefaults, new Map([['bg', bg]]))
  expect(isDark(withPage(0xff7a7a7a))).toBe(true)
  expect(isDark(withPage(0xff7c7c7c))).toBe(false)
})
