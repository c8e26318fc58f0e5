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

/**
 * A form with files, exactly of the given shape. Members whose names end in "[]" are lists, also when nothing was sent;
 * those named like "hours[sat][from]" make up an object.
 */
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
  return check(z.strictObject(shape), nested(members))
}

function nested(members: ReadonlyMap<string, unknown>): object {
  const whole: Record<string, unknown> = Object.create(null)
  for (const [name, value] of members) {
    const path = /^[^[\]]+(\[[^[\]]+\])+$/.test(name) ? name.split(/\]?\[|\]/).filter(Boolean) : [name]
    const last = path.pop()!
    let part = whole
    for (const key of path) part = (part[key] ??= Object.create(null)) as Record<string, unknown>
    part[last] = value
  }
  return whole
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
