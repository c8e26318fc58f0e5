import type { Context } from 'hono'
import { z } from 'zod'
import { ClientFault } from './answers.ts'
import type { NamedFile } from './files.ts'

/** The JSON body, exactly of the given shape. Wrong types and unknown members are the application's fault, not the user's. */
export async function readBody<Shape extends z.ZodRawShape>(c: Context, shape: Shape) {
  const text = await c.req.text()
  if (!c.req.header('Content-Type')?.startsWith('application/json')) throw new ClientFault('the body is not JSON')
  let body: unknown
  try {
    body = JSON.parse(text)
  } catch {
    throw new ClientFault('the body is not valid JSON')
  }
  return check(z.strictObject(shape), body)
}

class SentFile implements NamedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly content: Uint8Array<ArrayBuffer>,
  ) {}
}

/** A file in the shape of a form. */
export const sentFile = z.instanceof(SentFile)

/** A form with files, exactly of the given shape. Members whose names end in "[]" are lists, also when nothing was sent. */
export async function readForm<Shape extends z.ZodRawShape>(c: Context, shape: Shape) {
  const type = c.req.header('Content-Type') ?? ''
  if (!type.startsWith('multipart/form-data')) throw new ClientFault('the body is not a form')
  const isList = (name: string) => name.endsWith('[]')
  const members = new Map<string, unknown>(
    Object.keys(shape)
      .filter(isList)
      .map((name) => [name, []]),
  )
  for (const [name, part] of await readParts(
    new Response(await c.req.arrayBuffer(), { headers: { 'Content-Type': type } }),
  )) {
    const value = typeof part === 'string' ? part : new SentFile(part.name, part.type, await part.bytes())
    const earlier = members.get(name)
    if (earlier !== undefined && !isList(name)) throw new ClientFault(`the form has "${name}" twice`)
    members.set(name, isList(name) ? [...((earlier as unknown[]) ?? []), value] : value)
  }
  return check(z.strictObject(shape), Object.fromEntries(members))
}

async function readParts(body: Response): Promise<FormData> {
  try {
    return await body.formData()
  } catch {
    throw new ClientFault('the body is not a valid form')
  }
}

/** The query, exactly of the given shape; numbers with `z.coerce.number()`. */
export function readQuery<Shape extends z.ZodRawShape>(c: Context, shape: Shape) {
  return check(z.strictObject(shape), c.req.query())
}

function check<Schema extends z.ZodType>(schema: Schema, value: unknown): z.infer<Schema> {
  const result = schema.safeParse(value)
  if (!result.success) throw new ClientFault(z.prettifyError(result.error))
  return result.data
}
