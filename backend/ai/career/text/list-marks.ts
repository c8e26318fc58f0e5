const mark = '[•▪◦●*–✔✓✅☑➤►▶🔹🔸🔻◾◽★☆👉📌➖-]\\uFE0F?'
const number = '[\\d۰-۹]{1,2} ?[-.)]'
const bullet = new RegExp(`^\\s*(?:${mark}|${number})\\s*(?=\\D)`, 'u')
const marked = new RegExp(`^(?:\\s*${mark}|#+|${number}(?=\\s*\\D))\\s*`, 'u')

/** «• …», «۲) …» */
export const isBullet = (line: string) => bullet.test(line)

export const withoutMark = (line: string) => line.replace(marked, '')

/** What stands apart in one line. */
export const parted = (text: string): string[] =>
  text
    .split(/(?:\t|\s[|·•–—/-]\s|، |, | ?: | at (?=[A-Z]))(?![^(]*\))/)
    .map((piece) => piece.replace(/^[\s،,:؛|–-]+|[\s،,:؛|–.-]+$/g, ''))
    .filter(Boolean)
