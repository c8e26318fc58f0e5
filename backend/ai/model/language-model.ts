import type { z } from 'zod'

/** A text that is wanted. The model knows nothing but what stands here. */
export interface Task<Answer> {
  /** In English, below the rules: what to write, and what each option means. */
  instructions: string
  /** Other rules than those for new texts. */
  rules?: string
  /** All that the user has said and chosen, under names that explain themselves. What is null or an empty list isn't told. */
  given: object
  /** Each member says with `describe()` what it is for. All are required; what may be missing is `nullable()`. */
  answer: z.ZodType<Answer>
  pictures?: readonly Picture[] | undefined
  /** What it has answered before, and what has to be mended in that. */
  firstTry?: { answer: Answer; faults: readonly string[] }
  /** What comes while no model is connected: the user's own words in their places, and nothing made up. */
  sample: () => Answer
  /** Ends once nobody wants the answer any more. */
  signal?: AbortSignal | undefined
}

export interface Picture {
  type: string
  content: Uint8Array
  /** What stands in it, for models that can't see. */
  read?: () => Promise<string>
}

export interface Message {
  role: 'user' | 'assistant'
  text: string
  pictures?: readonly Picture[] | undefined
}

export interface Talk {
  instructions: string
  /** From the first one on; the last is the user's. */
  messages: readonly Message[]
  sample: () => string
}

export interface Recording {
  name: string
  type: string
  content: Uint8Array
  signal?: AbortSignal | undefined
}

/** Whoever writes for the AI tools. What fails throws, and costs the user nothing. */
export interface LanguageModel {
  /** None while no model is connected. */
  name: string | undefined
  write: <Answer>(task: Task<Answer>) => Promise<Answer>
  /** The next message of a talk, bit by bit. */
  reply: (talk: Talk) => AsyncIterable<string>
  canHear: boolean
  hear: (recording: Recording) => Promise<string>
}

/** Stands in while no model is connected. */
export const sampleModel: LanguageModel = {
  name: undefined,
  write: async ({ sample }) => sample(),
  async *reply({ sample }) {
    yield sample()
  },
  canHear: false,
  hear: async () => '',
}
