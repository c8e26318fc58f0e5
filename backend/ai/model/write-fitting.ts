import type { LanguageModel, Task } from './language-model.ts'

/** Asks once more where something doesn't fit, such as a line that is too long. The better of both answers counts. */
export async function writeFitting<Answer>(
  model: LanguageModel,
  task: Task<Answer>,
  faultsIn: (answer: Answer) => string[],
): Promise<Answer> {
  const first = await model.write(task)
  const faults = faultsIn(first)
  if (faults.length === 0) return first
  const second = await model.write({ ...task, firstTry: { answer: first, faults }, sample: () => first })
  return faultsIn(second).length > faults.length ? first : second
}

/** The faults of several texts, each with the name of its text. */
export const faultsInEach = <Text>(
  texts: Record<string, Text>,
  faultsIn: (text: Text, name: string) => string[],
): string[] =>
  Object.entries(texts).flatMap(([name, text]) => faultsIn(text, name).map((fault) => `"${name}": ${fault}`))

/** Texts for which there is no room, by the most characters that each may have. */
export const tooLongIn = (texts: Record<string, unknown>, limits: Record<string, number>): string[] =>
  Object.entries(limits).flatMap(([name, limit]) => {
    const { length } = [...String(texts[name] ?? '')]
    return length > limit ? [`"${name}" has ${length} characters, and there is room for ${limit}`] : []
  })

/** The room for a text that is to become shorter: a word less is no difference. */
export const lessThan = (text: string): number => Math.ceil([...text].length * 0.9)
