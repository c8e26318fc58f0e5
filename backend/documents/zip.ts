import { crc32, deflateRawSync } from 'node:zlib'

const version = 20
const utf8Names = 1 << 11
const deflated = 8
/** The first day that the format knows: the same files always give the same archive. */
const date = (1 << 5) | 1

/** A zip archive of the given files, by their paths inside it. */
export function zip(files: Record<string, string | Uint8Array>): Uint8Array<ArrayBuffer> {
  const contents: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0

  for (const [path, content] of Object.entries(files)) {
    const name = Buffer.from(path)
    const plain = Buffer.from(content)
    const packed = deflateRawSync(plain)
    const details = Buffer.concat([
      shorts(version, utf8Names, deflated, 0, date),
      longs(crc32(plain), packed.length, plain.length),
      shorts(name.length, 0),
    ])
    const entry = Buffer.concat([Buffer.from('PK\x03\x04'), details, name, packed])
    contents.push(entry)
    directory.push(Buffer.from('PK\x01\x02'), shorts(version), details, shorts(0, 0, 0), longs(0, offset), name)
    offset += entry.length
  }

  const index = Buffer.concat(directory)
  const count = contents.length
  const end = [Buffer.from('PK\x05\x06'), shorts(0, 0, count, count), longs(index.length, offset), shorts(0)]
  return new Uint8Array(Buffer.concat([...contents, index, ...end]))
}

const shorts = (...values: number[]) => Buffer.from(Uint16Array.from(values).buffer)
const longs = (...values: number[]) => Buffer.from(Uint32Array.from(values).buffer)
