/** Takes tokens, credentials, e-mail addresses and long numbers out of a text that leaves the phone. */
export function redactLogText(text: string, tokenPrefixes: readonly string[]): string {
  const prefixes = tokenPrefixes.filter(Boolean).map((prefix) => prefix.replace(/\W/g, '\\$&'))
  const tokens = new RegExp(`\\b(?:${prefixes.join('|')})[A-Za-z0-9]+`, 'g')
  return (prefixes.length > 0 ? text.replace(tokens, '[token]') : text)
    .replace(/Bearer\s+\S+/gi, 'Bearer [token]')
    .replace(/(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.]+/g, '[email]')
    .replace(/\d{5,}/g, '[n]')
}
