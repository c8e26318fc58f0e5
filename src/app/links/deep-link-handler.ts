import { Broadcast } from '#core/api/broadcast.ts'
import { appLinkPath } from '#core/navigation/app-link-path.ts'
import { suppliedProvider } from '#core/state/providers.ts'
import type { AppLinks } from '#platform/app-links.ts'

/** Turns the links that open the application into its own locations. */
export class DeepLinkHandler {
  /** The locations of links that arrive while the application runs. */
  readonly paths = new Broadcast<string>()
  #pending: Promise<string | undefined> = Promise.resolve(undefined)
  #isTaken = false

  constructor(
    private readonly links: AppLinks,
    private readonly siteUrl: string,
  ) {}

  start() {
    this.#pending = this.#readInitial()
    this.links.listen((link) => {
      const path = appLinkPath(link, this.siteUrl)
      if (!path) return
      // Until the pages can be seen nobody opens links: the latest then stands for the one that started all.
      if (this.#isTaken) this.paths.emit(path)
      else this.#pending = Promise.resolve(path)
    })
  }

  async #readInitial() {
    try {
      const link = await this.links.readInitial()
      return link && appLinkPath(link, this.siteUrl)
    } catch {
      return undefined
    }
  }

  /** The location of the link that started the application, once it is known; only the first caller gets it. */
  takePending(): Promise<string | undefined> {
    const pending = this.#isTaken ? Promise.resolve(undefined) : this.#pending
    this.#isTaken = true
    return pending
  }
}

export const deepLinkHandlerProvider = suppliedProvider<DeepLinkHandler>('deepLinkHandler')
