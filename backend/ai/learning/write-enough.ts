interface Written<Draft> {
  drafts: Draft[]
  /** Why a topic gives nothing. */
  problem: string | null
  /** What a text gives to learn. */
  facts?: readonly string[]
}

/** Small models leave long lists short, so what is missing is asked for once more. `known` are those that don’t come again. */
export async function writeEnough<Draft, Answer extends Written<Draft>>(
  count: number,
  known: readonly Draft[],
  write: (count: number, known: readonly Draft[]) => Promise<Answer>,
): Promise<Answer> {
  const first = await write(count, known)
  const most = mostOf(first)
  if (most === 0) return { ...first, drafts: [] }
  const missing = Math.min(count, most) - first.drafts.length
  if (missing <= 0) return first
  const second = await write(missing, [...known, ...first.drafts])
  return { ...first, drafts: [...first.drafts, ...(mostOf(second) > 0 ? second.drafts : [])] }
}

/**
 * How many there can be. Some models write about a text that has nothing to learn, or tell a problem though there is none.
 */
function mostOf({ drafts, problem, facts }: Written<unknown>): number {
  if (facts) return facts.filter((fact) => fact.trim()).length
  return problem && drafts.length === 0 ? 0 : Number.POSITIVE_INFINITY
}
