import { inflateRawSync } from 'node:zlib'

/** No file inside an archive may unpack to more: a small one could fill the memory. */
const largestFile = 64 * 1024 * 1024

/** The files of a zip archive whose paths are asked for; none where it is damaged or no archive at all. */
export function unzip(archive: Uint8Array, wanted: readonly string[]): Map<string, string> {
  try {
    return new Map(readEntries(Buffer.from(archive.buffer, archive.byteOffset, archive.byteLength), wanted))
  } catch {
    return new Map()
  }
}

/** From the directory, which stands at the end: what is written before each file may lack its size. */
function* readEntries(bytes: Buffer, wanted: readonly string[]): Generator<[string, string]> {
  const end = bytes.lastIndexOf('PK\x05\x06', undefined, 'latin1')
  let at = bytes.readUInt32LE(end + 16)
  for (let left = bytes.readUInt16LE(end + 10); left > 0; left -= 1) {
    const nameLength = bytes.readUInt16LE(at + 28)
    const path = bytes.toString('utf8', at + 46, at + 46 + nameLength)
    if (wanted.includes(path)) {
      const local = bytes.readUInt32LE(at + 42)
      const begin = local + 30 + bytes.readUInt16LE(local + 26) + bytes.readUInt16LE(local + 28)
      const packed = bytes.subarray(begin, begin + bytes.readUInt32LE(at + 20))
      const isPacked = bytes.readUInt16LE(at + 10) !== 0
      yield [path, (isPacked ? inflateRawSync(packed, { maxOutputLength: largestFile }) : packed).toString()]
    }
    at += 46 + nameLength + bytes.readUInt16LE(at + 30) + bytes.readUInt16LE(at + 32)
  }
}
