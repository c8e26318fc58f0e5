/** What stands in a clause of finished English, and how people say it whatever the clause is about. */
export type Wording = readonly [RegExp, string | ((...parts: string[]) => string)]
