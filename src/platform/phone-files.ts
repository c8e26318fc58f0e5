import { type PhonePlugins, phone } from './phone.ts'

/** The way from the page to the phone holds each piece several times over, in a cheap phone's memory. */
const pieceSize = 512 * 1024

/** Puts a file where the phone can give it to other applications; its path there. */
export async function handOver({ Files }: PhonePlugins, file: File): Promise<string> {
  const folder = crypto.randomUUID()
  let path = ''
  for (let start = 0; start === 0 || start < file.size; start += pieceSize) {
    const data = await base64Of(file.slice(start, start + pieceSize))
    path = (await Files.append({ folder, name: file.name, data })).path
  }
  return path
}

function base64Of(piece: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ''))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(piece)
  })
}

/** A name may hold "#", "%" and Persian letters. */
export const encodedPath = (path: string) => path.split('/').map(encodeURIComponent).join('/')

/** Deletes what other applications gave, what was handed to them, and photos taken from here. Browsers keep none. */
export const forgetFiles = async () => phone?.Files.forget()
