import { isSafeLocation } from '#core/navigation/location.ts'

/** Where an action's call goes: always below the API's own address. Nothing for an endpoint that would lead elsewhere. */
export function actionPath(endpoint: string): string | null {
  const path = endpoint.replace(/^\/api\/v1/, '')
  return isSafeLocation(path) && !decodesToParent(path) ? path : null
}

const decodesToParent = (path: string) => /(^|\/)(\.|%2e){2}(\/|$|\?|#)/i.test(path)
