import { randomUUID } from 'node:crypto'

/** What the application sends with every call: for tests and scripts that call the back end themselves. */
export function correctHeaders(): Record<string, string> {
  return {
    Accept: 'application/json',
    'Accept-Language': 'fa',
    'Content-Type': 'application/json',
    'X-Request-Id': randomUUID(),
    'X-Client-Platform': 'android',
    'X-App-Version': '1.0.0',
    'X-App-Build': '1',
    'X-Device-Id': '0123456789abcdef0123456789abcdef',
    'X-Device-Name': 'Test phone',
    'X-OS-Version': 'Android 14',
  }
}
