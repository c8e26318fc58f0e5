import { z } from 'zod'

/** The key of one of the offered options, as the shape of an input. */
export const keysOf = <Key extends string>(options: readonly { key: Key }[]) =>
  z.enum(options.map(({ key }) => key) as [Key, ...Key[]])

export const labelOf = (options: readonly { key: string; label: string }[], key: string | undefined): string | null =>
  options.find((option) => option.key === key)?.label ?? null

/** `optionsOf({ fa: 'فارسی', en: 'انگلیسی' })`: by their keys what users read. */
export const optionsOf = <Key extends string>(labels: Record<Key, string>): { key: Key; label: string }[] =>
  Object.entries<string>(labels).map(([key, label]) => ({ key: key as Key, label }))
