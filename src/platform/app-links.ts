import { phone } from './phone.ts'

/** Links that the phone hands to the application instead of opening them in a browser. */
export interface AppLinks {
  /** The link that started the application. */
  readInitial(): Promise<string | undefined>
  /** Calls back for every later link. */
  listen(listener: (link: string) => void): () => void
}

/** A browser opens every link by itself. The phone keeps the one that started the application until somebody listens. */
export const appLinks: AppLinks = {
  readInitial: async () => undefined,
  listen(listener) {
    const links = phone?.App.addListener('appUrlOpen', ({ url }) => listener(url))
    return () => links?.remove()
  },
}
