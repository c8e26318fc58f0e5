export interface StreamCut {
  /** How many events still arrive. */
  events: number
  /** After them it goes on as far as the middle of the next Persian letter. */
  inLetter?: boolean
  /** The stream ends as if it were complete; otherwise the connection breaks. */
  isClosed?: boolean
}

const lineEnd = 0x0a
/** Stands before some line ends. */
const carriageReturn = 0x0d
/** From here on a byte begins a letter of several bytes. */
const longLetter = 0xc0

/** Passes on the beginning of an event stream; `onCut` runs once that has gone out. */
export function cutStream(
  body: ReadableStream<Uint8Array<ArrayBuffer>>,
  { events, inLetter = false }: StreamCut,
  onCut: () => void,
): ReadableStream<Uint8Array<ArrayBuffer>> {
  const reader = body.getReader()
  let left = events
  let previous = 0
  let isCut = left === 0 && !inLetter

  const lengthOfBeginning = (chunk: Uint8Array): number => {
    for (const [index, byte] of chunk.entries()) {
      if (left === 0 && byte >= longLetter) return index + 1
      if (left > 0 && byte === lineEnd && previous === lineEnd) {
        left -= 1
        if (left === 0 && !inLetter) return index + 1
      }
      if (byte !== carriageReturn) previous = byte
    }
    return -1
  }

  return new ReadableStream(
    {
      async pull(controller) {
        if (isCut) {
          // What was read last is only now being written to the connection.
          await new Promise((resolve) => setImmediate(resolve))
          onCut()
          controller.close()
          return reader.cancel()
        }
        const { done, value } = await reader.read()
        if (done) return controller.close()
        const length = lengthOfBeginning(value)
        isCut = length >= 0
        controller.enqueue(isCut ? value.slice(0, length) : value)
      },
      cancel: (reason) => reader.cancel(reason),
    },
    { highWaterMark: 0 },
  )
}
