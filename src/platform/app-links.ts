/** Links that the phone hands to the application instead of opening them in a browser. */
export interface AppLinks {
  /** The link that started the application. */
  readInitial(): Promise<string | undefined>
  /** Calls back for every later link. */
  listen(listener: (link: string) => void): () => void
}

/** A browser opens every link by itself. */
export const appLinks: AppLinks = {
  readInitial: async () => undefined,
  listen: () => () => {},
}
