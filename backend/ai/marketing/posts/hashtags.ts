export const maxHashtags = 5

export const asHashtag = (text: string): string =>
  `#${text
    .replace(/[\u064b-\u0652\u0654]/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, '_')
    .replace(/^_+|_+$/g, '')}`

export const hashtagsIn = (text: string): string[] => [
  ...new Set(
    text
      .split(/[\s,،]+/)
      .filter((tag) => /[\p{L}\p{N}]/u.test(tag))
      .map(asHashtag),
  ),
]
