import OpenAI, { APIError, toFile } from 'openai'
import type { ChatCompletionContentPart, ChatCompletionMessageParam } from 'openai/resources/chat/completions'
import type { ResponseFormatJSONSchema } from 'openai/resources/shared'
import { z } from 'zod'
import { BrokenOff } from './broken-off.ts'
import type { LanguageModel, Message, Picture, Recording, Talk, Task } from './language-model.ts'
import { forNewTexts } from './rules.ts'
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
  /** Until it has refused a picture. */
  #canSee = true

  constructor({ url, model, key = 'none', hearing }: Connection) {
    this.name = model
    this.#hearing = hearing
    // A server that is busy with something else is silent for longer than one request may be.
    this.#client = new OpenAI({ baseURL: url, apiKey: key, timeout: 300_000, maxRetries: 3 })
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
    return whole.parse(readJson(plain(await say(again))))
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
    const { text } = await this.#client.audio.transcriptions.create({ model: this.#hearing, file }, { signal })
    return text
  }

  #say(system: string, talk: readonly Message[], options: Wishes = {}): AsyncGenerator<string> {
    return withoutThoughts(this.#stream(system, talk, options))
  }

  /** What it says next, bit by bit: a small computer takes minutes, and no line stays open in silence for so long. */
  async *#stream(system: string, talk: readonly Message[], { format, signal }: Wishes): AsyncGenerator<string> {
    const stream = await this.#showing(talk, (messages) =>
      this.#client.chat.completions.create(
        {
          model: this.name,
          messages: [{ role: 'system', content: system }, ...messages],
          stream: true,
          ...(format && { response_format: format }),
        },
        { signal },
      ),
    )
    let end: string | null | undefined
    for await (const { choices } of stream) {
      if (choices[0]?.delta.content) yield choices[0].delta.content
      end = choices[0]?.finish_reason ?? end
    }
    if (!end || end === 'length') throw new BrokenOff('the answer broke off')
  }

  /** Calls with the pictures of a talk; once the model has turned out to see none, with what stands in them. */
  async #showing<Result>(
    talk: readonly Message[],
    call: (messages: ChatCompletionMessageParam[]) => Promise<Result>,
  ): Promise<Result> {
    const messages = () => Promise.all(talk.map((message) => this.#sent(message)))
    try {
      return await call(await messages())
    } catch (fault) {
      const wasRefused = fault instanceof APIError && fault.status >= 400 && fault.status < 500
      if (!this.#canSee || !wasRefused || !talk.some(({ pictures }) => pictures?.length)) throw fault
      this.#canSee = false
      return call(await messages())
    }
  }

  async #sent({ role, text, pictures = [] }: Message): Promise<ChatCompletionMessageParam> {
    if (role === 'assistant' || pictures.length === 0) return { role, content: text }
    const seen = pictures.map((picture) => (this.#canSee ? shown(picture) : told(picture)))
    return { role, content: [{ type: 'text', text }, ...(await Promise.all(seen))] }
  }
}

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

const shown = ({ type, content }: Picture): ChatCompletionContentPart => ({
  type: 'image_url',
  image_url: { url: `data:${type};base64,${Buffer.from(content).toString('base64')}` },
})

const told = async ({ read }: Picture): Promise<ChatCompletionContentPart> => ({
  type: 'text',
  text: `A picture that you can't see. The text in it: ${(await read?.()) || '(none could be read)'}`,
})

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
