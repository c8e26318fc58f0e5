import type { Context } from 'hono'
import { z } from 'zod'
import { ClientFault } from './answers.ts'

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

/** The query, exactly of the given shape; numbers with `z.coerce.number()`. */
export function readQuery<Shape extends z.ZodRawShape>(c: Context, shape: Shape) {
  return check(z.strictObject(shape), c.req.query())
}

function check<Schema extends z.ZodType>(schema: Schema, value: unknown): z.infer<Schema> {
  const result = schema.safeParse(value)
  if (!result.success) throw new ClientFault(z.prettifyError(result.error))
  return result.data
}
