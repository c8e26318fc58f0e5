const longest = 1000

/** As much of a card as is read aloud. A sign of two units, such as an emoji, is never cut in half. */
export const spokenPart = (text: string): string => text.slice(0, longest).replace(/[\ud800-\udbff]$/, '')
