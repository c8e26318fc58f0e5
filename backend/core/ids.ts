import { randomInt, randomUUID } from 'node:crypto'

/** Letters and digits only, 10 to 32 long: the application's links accept no other ids. */
export function newId(prefix = ''): string {
  return `${prefix}${randomUUID().replaceAll('-', '').slice(-16)}`
}

/** A number that people read out to support, such as "VL-482913". */
export function newNumber(prefix: string): string {
  return `${prefix}-${randomInt(100_000, 999_999)}`
}

const signs = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

/** A gift code or key, such as "XK7M-42QD-9RTL-VB3N". */
export function newCode(groups = 4, length = 4): string {
  const group = () => Array.from({ length }, () => signs[randomInt(signs.length)]).join('')
  return Array.from({ length: groups }, group).join('-')
}
