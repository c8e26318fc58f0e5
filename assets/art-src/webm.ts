/** Writes encoded VP9 pictures as a WebM file: nested elements, each with its id and its size. */
export function webm(frames: EncodedVideoChunk[], { width, height, milliseconds }: WebmOptions): Blob {
  const blocks = frames.map((frame) => {
    const block = new Uint8Array(4 + frame.byteLength)
    const view = new DataView(block.buffer)
    view.setUint8(0, 0x81)
    view.setInt16(1, Math.round(frame.timestamp / 1000))
    view.setUint8(3, frame.type === 'key' ? 0x80 : 0)
    frame.copyTo(block.subarray(4))
    return element(0xa3, block)
  })
  const duration = new Uint8Array(8)
  new DataView(duration.buffer).setFloat64(0, milliseconds)
  return new Blob([
    element(
      0x1a45dfa3,
      element(0x4282, 'webm'), // document type, its version, and the oldest that can read it
      element(0x4287, 2),
      element(0x4285, 2),
    ),
    element(
      0x18538067,
      element(0x1549a966, element(0x2ad7b1, 1_000_000), element(0x4489, duration), element(0x4d80, 'varnelo')),
      element(
        0x1654ae6b,
        element(
          0xae,
          element(0xd7, 1),
          element(0x73c5, 1),
          element(0x83, 1),
          element(0x86, 'V_VP9'),
          element(0xe0, element(0xb0, width), element(0xba, height)),
        ),
      ),
      element(0x1f43b675, element(0xe7, 0), ...blocks),
    ),
  ])
}

interface WebmOptions {
  width: number
  height: number
  milliseconds: number
}

type Content = Uint8Array<ArrayBuffer> | string | number

function element(id: number, ...contents: Content[]): Uint8Array<ArrayBuffer> {
  const parts = contents.map((content) =>
    typeof content === 'string'
      ? new TextEncoder().encode(content)
      : typeof content === 'number'
        ? bytesOf(content)
        : content,
  )
  const size = parts.reduce((sum, part) => sum + part.length, 0)
  const head = [...bytesOf(id), 0x08, ...new Uint8Array(4)]
  const whole = new Uint8Array(head.length + size)
  whole.set(head)
  // Five bytes for the size, of which the first says so.
  new DataView(whole.buffer).setUint32(head.length - 4, size)
  let end = head.length
  for (const part of parts) {
    whole.set(part, end)
    end += part.length
  }
  return whole
}

function bytesOf(number: number): Uint8Array<ArrayBuffer> {
  const digits = number.toString(16)
  const even = digits.padStart(digits.length + (digits.length % 2), '0')
  return new Uint8Array(even.match(/../g)!.map((byte) => Number.parseInt(byte, 16)))
}
