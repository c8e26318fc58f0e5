/** Servers may know a text with or without its zero-width non-joiners. */
export const withoutJoiners = (text: string) => (text.includes('\u200c') ? text.replaceAll('\u200c', '') : text)
