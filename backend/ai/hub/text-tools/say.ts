/** Joins what is there: a missing piece leaves no gap. */
export function say(texts: TemplateStringsArray, ...values: (string | false | undefined)[]): string {
  return String.raw({ raw: texts }, ...values.map((value) => value || ''))
    .replace(/ {2,}/g, ' ')
    .replace(/ ([.،؛؟,?])/g, '$1')
    .trim()
}
