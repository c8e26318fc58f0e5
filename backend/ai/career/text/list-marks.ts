/** «• …», «۲) …» */
export const isBullet = (line: string) => /^\s*(?:[•▪◦●*–-]|[\d۰-۹]{1,2} ?[-.)])\s*(?=\D)/.test(line)

export const withoutMark = (line: string) => line.replace(/^(?:\s*[•▪◦●*–-]|#+|[\d۰-۹]{1,2} ?[-.)](?=\s*\D))\s*/, '')

/** What stands apart in one line. */
export const parted = (text: string): string[] =>
  text
    .split(/(?:\t|\s[|·•–—/-]\s|، |, | ?: | at (?=[A-Z]))(?![^(]*\))/)
    .map((piece) => piece.replace(/^[\s،,:؛|–-]+|[\s،,:؛|–.-]+$/g, ''))
    .filter(Boolean)
