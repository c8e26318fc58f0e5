const blank: readonly unknown[] = [undefined, null, '', false]

/** The members of a request without those that were left blank or, as `false`, don't apply. */
export const onlyGiven = (members: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(members).filter(
      ([, value]) => !blank.includes(value) && !(Array.isArray(value) && value.length === 0),
    ),
  )
