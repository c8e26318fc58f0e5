import type { Customer } from './accounts.ts'
import type { Clock } from './clock.ts'
import type { Files, KeptFile, NamedFile } from './files.ts'
import { newId } from './ids.ts'
import type { Push, PushMessage } from './push.ts'

export interface Message {
  id: string
  /** "customer", "staff", "seller", "system". */
  author: string
  /** Nothing for the system and for pretend people. */
  from?: Customer
  body: string
  files: KeptFile[]
  at: string
}

interface MessageDraft extends Pick<Message, 'author' | 'from' | 'body'> {
  files?: readonly NamedFile[]
  /** ISO time, for messages of the past. */
  at?: string
}

interface ThreadOptions {
  /** Who may read it; the files in it are for them alone. */
  readers: readonly Customer[]
  /** What the phones of the other readers hear of a new message. */
  push?: (message: Message) => PushMessage
  /** What a pretend person writes back to a customer, asked when the time has come; nothing if they keep silent. */
  answer?: (message: Message) => MessageDraft | undefined
}

/** Until a pretend person writes back. */
const answerSeconds = 10

/** Tickets, disputes, conversations: messages of several people, and what each of them hasn't read. */
export class Threads {
  constructor(
    private readonly clock: Clock,
    private readonly files: Files,
    private readonly push: Push,
  ) {}

  open(options: ThreadOptions): Thread {
    return new Thread(this.clock, this.files, this.push, options)
  }
}

export class Thread {
  /** Oldest first. */
  readonly messages: Message[] = []
  /** How many of the messages each reader has seen. */
  readonly #seen = new Map<Customer, number>()

  constructor(
    private readonly clock: Clock,
    private readonly files: Files,
    private readonly push: Push,
    private readonly options: ThreadOptions,
  ) {}

  /** Takes up a message as it stands: nobody is told, nobody answers. */
  add({ files = [], at = this.clock.iso(), ...draft }: MessageDraft): Message {
    const isReader = (customer?: Customer) => customer !== undefined && this.options.readers.includes(customer)
    const kept = files.map((file) => this.files.keep(file, (visitor) => isReader(visitor.customer)))
    const message = { id: newId('msg'), ...draft, files: kept, at }
    this.messages.push(message)
    return message
  }

  write(draft: MessageDraft): Message {
    const { readers, push, answer } = this.options
    const message = this.add(draft)
    if (push) {
      for (const reader of readers) if (reader !== message.from) this.push.send(reader, push(message))
    }
    if (message.from && answer) {
      this.clock.after(answerSeconds, () => {
        const written = answer(message)
        if (written) this.write(written)
      })
    }
    return message
  }

  unread(reader: Customer): number {
    return this.messages.slice(this.#seen.get(reader)).filter(({ from }) => from !== reader).length
  }

  markRead(reader: Customer): void {
    this.#seen.set(reader, this.messages.length)
  }
}
