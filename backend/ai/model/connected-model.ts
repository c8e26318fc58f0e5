import OpenAI, { APIError, toFile } from 'openai'
import type { ChatCompletionMessageParam } from 'openai/resources/chat/completions'
import type { ResponseFormatJSONSchema } from 'openai/resources/shared'
import { z } from 'zod'
import type { LanguageModel, Message, Recording, Talk, Task } from './language-model.ts'
import { BrokenOff, explained, isTooMuch, ModelFault } from './model-fault.ts'
import { forNewTexts } from './rules.ts'
import { sent } from './sent-message.ts'
import { withoutThoughts } from './without-thoughts.ts'

interface Connection {
  /** Of any server with the usual chat protocol, "/v1" included. */
  url: string
  model: string
  key?: string
  /** The server's model that turns speech into text. */
  hearing?: string
}

interface Wishes {
  format?: ResponseFormatJSONSchema
  signal?: AbortSignal | undefined
}

export class ConnectedModel implements LanguageModel {
  readonly name: string
  readonly #client: OpenAI
  readonly #hearing: string | undefined
  /** For whoever has connected it. */
  readonly #title: string
  /** Until it has refused pictures, or a shape that its answer is held to. */
  #takes = { pictures: true, shapes: true }

  constructor({ url, model, key = 'none', hearing }: Connection) {
    this.name = model
    this.#hearing = hearing
    this.#title = `The language model "${model}" at ${url}`
    // A server that is busy with something else is silent for longer than one request may be.
    this.#client = new OpenAI({ baseURL: url, apiKey: key, timeout: 300_000, maxRetries: 3, logLevel: 'off' })
  }

  async write<Answer>(task: Task<Answer>): Promise<Answer> {
    const { rules = forNewTexts, instructions, given, answer, pictures, firstTry, signal } = task
    const { $schema, ...schema } = z.toJSONSchema(answer)
    // Not every server shows its model the shape that it holds the answer to.
    const shape = `Answer with one JSON object of this shape, and nothing else:\n${JSON.stringify(schema)}`
    const system = [rules, instructions, shape].join('\n\n')
    const told = JSON.stringify(given, (_, value) => (isNothing(value) ? undefined : value), 1)
    // A second try goes on from the first: what a server has read before, it needn't read again.
    const asked: Message[] = [{ role: 'user', text: told, pictures }, ...(firstTry ? mending(firstTry) : [])]
    const format = { type: 'json_schema', json_schema: { name: 'answer', strict: true, schema } } as const

    const whole = answer.refine((said) => !isBlank(said, schema), 'it says nothing')
    const plain = (text: string) => (told.includes('**') ? text : text.replace(bold, '$1'))
    const say = (talk = asked) => joined(this.#say(system, talk, { format, signal }))
    const first = await say().catch((fault) => {
      if (fault instanceof BrokenOff && !signal?.aborted) return say()
      throw fault
    })
    const read = whole.safeParse(readJson(plain(first)))
    if (read.success) return read.data
    const fault = `That doesn't fit the shape:\n${z.prettifyError(read.error)}\nAnswer again, as a whole.`
    const again: Message[] = [...asked, { role: 'assistant', text: first }, { role: 'user', text: fault }]
    const second = whole.safeParse(readJson(plain(await say(again))))
    if (second.success) return second.data
    throw new ModelFault(
      `${this.#title} doesn't answer as asked: ${z.prettifyError(second.error).replace(/\s+/g, ' ')}`,
    )
  }

  /** What is wrong with the connection, as far as the server tells before it is asked for anything. */
  async fault(): Promise<string | undefined> {
    try {
      const { data } = await this.#client.models.list({ timeout: 10_000, maxRetries: 0 })
      const names = data.map(({ id }) => id)
      if (names.length === 0 || names.some((name) => [this.name, `${this.name}:latest`].includes(name)))
        return undefined
      return `${this.#title} isn't in the list there: ${names.slice(0, 20).join(', ')}`
    } catch (fault) {
      const told = explained(fault, this.#title)
      // Not every server has a list.
      const hasNoList = fault instanceof APIError && fault.status >= 400 && ![401, 403].includes(fault.status)
      return told instanceof ModelFault && !hasNoList ? told.reason : undefined
    }
  }

  reply({ instructions, messages }: Talk): AsyncIterable<string> {
    return this.#say(instructions, messages)
  }

  get canHear(): boolean {
    return this.#hearing !== undefined
  }

  async hear({ name, type, content, signal }: Recording): Promise<string> {
    if (!this.#hearing) throw new Error('no model that hears is connected')
    const file = await toFile(content, name, { type })
    try {
      return (await this.#client.audio.transcriptions.create({ model: this.#hearing, file }, { signal })).text
    } catch (fault) {
      throw explained(fault, this.#title)
    }
  }

  async *#say(system: string, talk: readonly Message[], options: Wishes = {}): AsyncGenerator<string> {
    try {
      yield* withoutThoughts(this.#stream(system, talk, options))
    } catch (fault) {
      throw explained(fault, this.#title)
    }
  }

  /** What it says next, bit by bit: a small computer takes minutes, and no line stays open in silence for so long. */
  async *#stream(system: string, talk: readonly Message[], { format, signal }: Wishes): AsyncGenerator<string> {
    const stream = await this.#asking(talk, format, (messages, response_format) =>
      this.#client.chat.completions.create(
        {
          model: this.name,
          messages: [{ role: 'system', content: system }, ...messages],
          stream: true,
          ...(response_format && { response_format }),
        },
        { signal },
      ),
    )
    let end: string | null | undefined
    for await (const { choices } of stream) {
      if (choices[0]?.delta.content) yield choices[0].delta.content
      end = choices[0]?.finish_reason ?? end
    }
    if (!end || end === 'length')
      throw new BrokenOff(
        `${this.#title} ends without a whole answer. Is AI_URL right, and has the model room for one?`,
      )
  }

  /**
   * Asks with all that there is, then without what the server or its model refuses: of pictures it gets what stands in
   * them, and the shape of its answer it has been told anyway.
   */
  async #asking<Result>(
    talk: readonly Message[],
    format: ResponseFormatJSONSchema | undefined,
    ask: (messages: ChatCompletionMessageParam[], format?: ResponseFormatJSONSchema) => Promise<Result>,
  ): Promise<Result> {
    const hasPictures = talk.some(({ pictures = [] }) => pictures.length > 0)
    const ways = eitherWay(format !== undefined && this.#takes.shapes).flatMap((shapes) =>
      eitherWay(hasPictures && this.#takes.pictures).map((pictures) => ({ shapes, pictures })),
    )
    let refusal: unknown
    for (const { shapes, pictures } of ways) {
      const messages = await Promise.all(talk.map((message) => sent(message, pictures)))
      try {
        const result = await ask(messages, shapes ? format : undefined)
        if (format) this.#takes.shapes = shapes
        if (hasPictures) this.#takes.pictures = pictures
        return result
      } catch (fault) {
        if (!isRefusal(fault)) throw fault
        refusal ??= fault
      }
    }
    throw refusal
  }
}

/** With it first, where there is a choice. */
const eitherWay = (isPossible: boolean) => (isPossible ? [true, false] : [false])

/** The request is at fault, or what it asks for: not the key, and not how much the server has to do. */
const isRefusal = (fault: unknown) =>
  fault instanceof APIError &&
  fault.status >= 400 &&
  fault.status < 500 &&
  ![401, 403, 429].includes(fault.status) &&
  !isTooMuch(fault)

const mending = ({ answer, faults }: { answer: unknown; faults: readonly string[] }): Message[] => [
  { role: 'assistant', text: JSON.stringify(answer) },
  {
    role: 'user',
    text: `Mend this, and speak of it nowhere:\n${faults.map((fault) => `- ${fault}`).join('\n')}\nAll else can stay. Answer again, as a whole.`,
  },
]

/** Small models can't do without. */
const bold = /(?<!\w)\*\*(?=\S)(.+?)(?<=\S)\*\*(?!\w)/g

const isNothing = (value: unknown) => value === null || (Array.isArray(value) && value.length === 0)

async function joined(pieces: AsyncIterable<string>): Promise<string> {
  let text = ''
  for await (const piece of pieces) text += piece
  return text
}

/** There are texts in it, all of them empty. What it only had to choose from stands in the schema. */
function isBlank(answer: unknown, schema: unknown): boolean {
  const choices = new Set(leavesOf(schema))
  const texts = leavesOf(answer).filter((leaf): leaf is string => typeof leaf === 'string' && !choices.has(leaf))
  return texts.length > 0 && texts.every((text) => text.trim() === '')
}

const leavesOf = (value: unknown): unknown[] =>
  typeof value === 'object' && value !== null ? Object.values(value).flatMap(leavesOf) : [value]

/** Some models put a fence around it, or a sentence before it, and write "null" for null. */
function readJson(text: string): unknown {
  try {
    return JSON.parse(text.slice(text.indexOf('{'), text.lastIndexOf('}') + 1), (_, value) =>
      value === 'null' ? null : value,
    )
  } catch {
    return undefined
  }
}
