/** "x = 4" */
export const givenValue = /^([a-z]) ?= ?(-? ?\d+(?:[./]\d+)?)$/

/** "a = 2" beside "3a + 1" makes it 3(2) + 1. */
export function withGivenValues(formulas: string[], notes: string[]): string[] {
  const given = new Map(
    formulas.flatMap((formula) => {
      const [, letter, value] = givenValue.exec(formula) ?? []
      return letter && value ? [[letter, value] as const] : []
    }),
  )
  const [formula, ...others] = formulas.filter((one) => !givenValue.test(one))
  if (!formula || others.length > 0 || given.size === 0 || given.size + 1 !== formulas.length) return formulas
  const inserted = formula.replace(/[a-z]/g, (letter) => (given.has(letter) ? `(${given.get(letter)})` : letter))
  // "2x = 8, x = 4" only asks whether that is right.
  if (inserted === formula || (inserted.includes('=') && !/[a-z]/.test(inserted))) return formulas
  const values = [...given].map(([letter, value]) => `$${letter} = ${value}$`)
  notes.push(`${values.join(' و ')} را در عبارت گذاشتیم.`)
  return [inserted]
}
