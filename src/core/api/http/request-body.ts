import type { JsonMap } from '#core/api/json.ts'

export type RequestBody = JsonMap | FormData | Blob | Uint8Array<ArrayBuffer>

export interface EncodedBody {
  readonly content: string | Blob
  readonly type: string
}

/** Encodes a body once, so that a request sent again carries the same one, a form's boundary included. */
export async function encodeBody(body: RequestBody, contentType?: string): Promise<EncodedBody> {
  if (body instanceof FormData) {
    const form = new Response(body)
    // Not the blob's own type, which is in lower case: the boundary would differ.
    return { type: form.headers.get('Content-Type')!, content: await form.blob() }
  }
  if (body instanceof Blob) return { type: contentType ?? (body.type || 'application/octet-stream'), content: body }
  if (body instanceof Uint8Array) {
    return { type: contentType ?? 'application/octet-stream', content: new Blob([body]) }
  }
  return { type: contentType ?? 'application/json', content: JSON.stringify(body) }
}
