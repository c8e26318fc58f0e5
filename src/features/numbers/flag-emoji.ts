const fromLetter = 0x1f1e6 - 'A'.charCodeAt(0)

/** The flag of a country's two capitals, which the phone draws. */
export function flagEmoji(iso2: string | null): string | null {
  if (!iso2 || !/^[A-Z]{2}$/.test(iso2)) return null
  return String.fromCodePoint(...[...iso2].map((letter) => letter.charCodeAt(0) + fromLetter))
}
