import { cssColor } from './color.ts'
import { type DesignTokens, isDark, tokenNames } from './design-tokens.ts'

/** Draws an element, usually the document's root, and all below it in these colours. */
export function showTokens(element: HTMLElement, tokens: DesignTokens) {
  for (const name of tokenNames) {
    element.style.setProperty(`--color-${name.replaceAll('_', '-')}`, cssColor(tokens[name]))
  }
  element.dataset.theme = isDark(tokens) ? 'dark' : 'light'
}
