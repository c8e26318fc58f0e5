const common = new Set(
  'از به در با که را این آن است هست برای یک هر تا بر هم و یا نیز خود چه شود شده می‌شود کند می‌کند دارد آنها آن‌ها the a an of to in is are and or that it for with on by'.split(
    ' ',
  ),
)

const endings = /(?:‌?(?:هایی|های|ها|ترین|تر|ای)|ات|s|ing|ed)$/

/** The words that carry a text's meaning, in their shortest form. */
export function meaningWords(text: string): Map<string, string> {
  const words =
    text
      .toLowerCase()
      .replace(/[يى]/g, 'ی')
      .replace(/ك/g, 'ک')
      .match(/[\p{L}\p{N}‌]+/gu) ?? []
  return new Map(
    words
      .filter((word) => (word.length > 1 || /[\d۰-۹b-z]/.test(word)) && !common.has(word))
      .map((word) => [word.length > 4 ? word.replace(endings, '') : word, word]),
  )
}

/** How much of a text another one also says, from 0 to 1. */
export function sharedMeaning(text: string, other: string): number {
  const wanted = [...meaningWords(text).keys()]
  const given = meaningWords(other)
  return wanted.length === 0 ? 0 : wanted.filter((stem) => given.has(stem)).length / wanted.length
}
