import { createContext, useContext } from 'react'
import { type AppearanceConfig, currentAppearance } from './appearance.ts'
import { withoutJoiners } from './without-joiners.ts'

export type CopyText = (text: string, values?: Readonly<Record<string, string | number>>) => string

let shown = new Map<string, string>()
let shownFor: AppearanceConfig | undefined

/**
 * The text as the user reads it: the server's replacement, if any.
 * Placeholders such as "{n}" are filled afterwards, with the values as they are.
 */
export const copyText: CopyText = (text, values) => {
  const appearance = currentAppearance()
  if (appearance !== shownFor) {
    shown = new Map()
    shownFor = appearance
  }
  let copy = shown.get(text)
  if (copy === undefined) {
    copy = appearance.copy.get(withoutJoiners(text)) ?? text
    shown.set(text, copy)
  }
  if (!values) return copy
  return copy.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(values, name) ? String(values[name]) : placeholder,
  )
}

/** Holds another function for each version of the appearance, so that views that use it are drawn again. */
export const CopyTextContext = createContext<CopyText>(copyText)

/** `copyText` for views: they follow a new appearance. */
export const useCopyText = (): CopyText => useContext(CopyTextContext)
