/** Without the signs that no XML may hold. Presentation programs copy a line break within a paragraph as one of them. */
export const xmlText = (text: string): string =>
  text.replace(/[\v\f]/g, ' ').replace(/[^\t\n\r\u{20}-\u{d7ff}\u{e000}-\u{fffd}\u{10000}-\u{10ffff}]/gu, '')
