import { isJsonMap, type JsonMap } from './json.ts'

export interface StreamedEvent {
  readonly name: string
  readonly data: JsonMap
}

const usualName = 'message'

/** Makes events of the bytes of an event stream, wherever these are cut. */
export class EventParser {
  readonly #decoder = new TextDecoder('utf-8', { fatal: true })
  #unfinishedLine = ''
  /** A line feed that comes now belongs to the line end before it. */
  #isAfterReturn = false
  #name = usualName
  #data = ''

  /** The events that these bytes complete. Fails on bytes that are no text. */
  read(bytes: Uint8Array): StreamedEvent[] {
    let text = this.#decoder.decode(bytes, { stream: true })
    if (text === '') return []
    if (this.#isAfterReturn && text.startsWith('\n')) text = text.slice(1)
    this.#isAfterReturn = text.endsWith('\r')
    const lines = (this.#unfinishedLine + text).split(/\r\n|\n|\r/)
    this.#unfinishedLine = lines.pop()!
    return lines.flatMap((line) => this.#readLine(line))
  }

  /** The last event may lack the empty line after it. */
  end(): StreamedEvent[] {
    return [...this.#readLine(this.#unfinishedLine), ...this.#finishEvent()]
  }

  #readLine(line: string): StreamedEvent[] {
    if (line === '') return this.#finishEvent()
    if (line.startsWith('event:')) this.#name = line.slice(6).trim()
    else if (line.startsWith('data:')) this.#data += (this.#data && '\n') + line.slice(5).trimStart()
    return []
  }

  #finishEvent(): StreamedEvent[] {
    const data = parseMap(this.#data)
    const events = data ? [{ name: this.#name, data }] : []
    this.#name = usualName
    this.#data = ''
    return events
  }
}

/** Nothing for anything but an object: such an event is left out. */
function parseMap(text: string): JsonMap | undefined {
  try {
    const value: unknown = JSON.parse(text)
    return isJsonMap(value) ? value : undefined
  } catch {
    return undefined
  }
}
