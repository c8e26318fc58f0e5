import type { JsonMap } from '#core/api/json.ts'
import { newRequestId } from '#core/api/request-id.ts'

export type RequestBody = JsonMap | FormData | Blob | Uint8Array<ArrayBuffer>

export interface EncodedBody {
  readonly content: string | Blob
  readonly type: string
}

/** Encodes a body once, so that a request sent again carries the same one, a form's boundary included. */
export function encodeBody(body: RequestBody, contentType?: string): EncodedBody {
  if (body instanceof FormData) return encodeForm(body)
  if (body instanceof Blob) return { type: contentType ?? (body.type || 'application/octet-stream'), content: body }
  if (body instanceof Uint8Array) {
    return { type: contentType ?? 'application/octet-stream', content: new Blob([body]) }
  }
  return { type: contentType ?? 'application/json', content: JSON.stringify(body) }
}

/** A browser would make two characters of each line break, and a text that is just short enough would be too long. */
function encodeForm(form: FormData): EncodedBody {
  const boundary = `form-${newRequestId()}`
  const parts = [...form].flatMap(([name, value]) => {
    const start = `--${boundary}\r\nContent-Disposition: form-data; name="${quote(name)}"`
    if (typeof value === 'string') return [`${start}\r\n\r\n`, value, '\r\n']
    const type = value.type || 'application/octet-stream'
    return [`${start}; filename="${quote(value.name)}"\r\nContent-Type: ${type}\r\n\r\n`, value, '\r\n']
  })
  return { type: `multipart/form-data; boundary=${boundary}`, content: new Blob([...parts, `--${boundary}--\r\n`]) }
}

const quote = (name: string) => name.replace(/["\r\n]/g, encodeURIComponent)
