type Fits = (company: readonly string[], beside: readonly string[]) => boolean

/** "by bus" and "at bus" in two. */
const inRole = (word: string) => /^((?:by|at) )?(.*)$/.exec(word)!.slice(1) as [string | undefined, string]

/** "by <vehicle>" tells who does it and "at bus" where, "rain & -" what must stand there together. */
export const byRole =
  (fits: Fits): Fits =>
  (company, beside) =>
    company.some((one) =>
      one.split(' & ').every((part) => {
        const [role, word] = inRole(part)
        const words = beside.map(inRole).flatMap(([its, itself]) => (its === role ? [itself] : []))
        return fits([word], words)
      }),
    )
