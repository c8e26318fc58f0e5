import { createMiddleware } from 'hono/factory'

interface LoggedRequest {
  method: string
  /** Below "/api/v1". */
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  /** The JSON body, if there was one. */
  body: unknown
  /** Nothing while the answer is under way or when the connection was dropped. */
  status: number | undefined
}

export class RequestLog {
  readonly requests: LoggedRequest[] = []

  readonly middleware = createMiddleware(async (c, next) => {
    const entry: LoggedRequest = {
      method: c.req.method,
      path: c.req.path.replace('/api/v1', ''),
      query: c.req.query(),
      headers: c.req.header(),
      body: await readJson(c.req.header('Content-Type'), () => c.req.text()),
      status: undefined,
    }
    this.requests.push(entry)
    await next()
    entry.status = c.res.status
  })
}

async function readJson(type: string | undefined, read: () => Promise<string>): Promise<unknown> {
  if (!type?.startsWith('application/json')) return undefined
  const text = await read()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
