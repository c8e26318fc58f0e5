/** What stands in a sentence, and how people say it. */
export type Wording = readonly [RegExp, string | ((...parts: string[]) => string)]
