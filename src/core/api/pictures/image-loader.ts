import { type HttpTransport, TransportFailure } from '#core/api/http/http-transport.ts'
import { toHex } from '#core/hex.ts'
import { catalogAssetPictures } from './catalog-pictures.ts'
import type { PictureStore } from './picture-store.ts'
import { pictureSource, withPictureType } from './svg-picture.ts'

const mostInMemory = 80

/**
 * Gives remote pictures as addresses for `<img src>`: from memory, from the disk or from the network.
 * One download serves all views that wait for the same picture.
 */
export class AppImageLoader {
  /** Remote address to shown one, the last used at the end. */
  readonly #shown = new Map<string, string>()
  readonly #loading = new Map<string, Promise<string>>()
  /** Hosts that show their pictures but let no script read them. */
  readonly #closedHosts = new Set<string>()
  readonly #reported = new Set<string>()

  constructor(
    private readonly transport: HttpTransport,
    private readonly store: Pick<PictureStore, 'read' | 'write'>,
    private readonly report: (message: string) => void,
    private readonly canShow = canShowDirectly,
    private readonly shipped = catalogAssetPictures,
  ) {}

  /** The SHA-1 of an address, in hexadecimal digits. */
  static async cacheKey(address: string): Promise<string> {
    return toHex(new Uint8Array(await crypto.subtle.digest('SHA-1', new TextEncoder().encode(address))))
  }

  /** A picture that can be shown at once. */
  recall(address: string): string | null {
    const shown = this.#shown.get(address)
    if (shown === undefined) return null
    this.#shown.delete(address)
    this.#shown.set(address, shown)
    return shown
  }

  /** Fails when the picture can't be had. */
  fetch(address: string): Promise<string> {
    const shown = this.recall(address)
    if (shown !== null) return Promise.resolve(shown)
    let loading = this.#loading.get(address)
    if (!loading) {
      loading = this.#load(address).finally(() => this.#loading.delete(address))
      this.#loading.set(address, loading)
    }
    return loading
  }

  async #load(address: string): Promise<string> {
    const asset = this.shipped.size > 0 ? this.shipped.get(await AppImageLoader.cacheKey(address)) : undefined
    if (asset) return this.#remember(address, asset)
    const { protocol, host, pathname } = new URL(address, globalThis.location?.href)
    if (!protocol.startsWith('http') || this.#closedHosts.has(host)) return this.#remember(address, address)

    const stored = await this.store.read(address)
    if (stored?.isFresh) return this.#rememberContent(address, stored.content)
    try {
      const content = await this.#download(address)
      void this.store.write(address, content)
      return this.#rememberContent(address, content)
    } catch (failure) {
      if (stored) return this.#rememberContent(address, stored.content)
      if (failure instanceof TransportFailure && (await this.canShow(address))) {
        this.#closedHosts.add(host)
        return this.#remember(address, address)
      }
      this.#reportOnce(pathname, failure)
      throw failure
    }
  }

  async #download(address: string): Promise<Blob> {
    const { status, body, headers } = await this.transport.request({
      method: 'GET',
      url: address,
      headers: { Accept: 'image/*' },
      answer: 'bytes',
    })
    if (status < 200 || status > 299) throw new Error(`HTTP ${status}`)
    if (body.size === 0) throw new Error('empty response')
    // The sign-in page of a network would stand for the picture for days.
    if (headers.get('Content-Type')?.startsWith('text/html')) throw new Error('web page')
    return withPictureType(address, body)
  }

  async #rememberContent(address: string, content: Blob): Promise<string> {
    return this.#remember(address, await pictureSource(content))
  }

  #remember(address: string, shown: string): string {
    this.#shown.set(address, shown)
    if (this.#shown.size > mostInMemory) this.#forgetOldest()
    return shown
  }

  #forgetOldest() {
    for (const [address, shown] of this.#shown) {
      this.#shown.delete(address)
      // Views that show the picture have read it already.
      if (shown.startsWith('blob:')) URL.revokeObjectURL(shown)
      return
    }
  }

  /** Names the path only: the rest of an address may be a signature. */
  #reportOnce(path: string, failure: unknown) {
    if (this.#reported.has(path)) return
    this.#reported.add(path)
    const reason = failure instanceof Error ? failure.message : 'unknown'
    this.report(`image load failed ${path}: ${reason}`)
  }
}

function canShowDirectly(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    const image = new Image()
    image.onload = () => resolve(true)
    image.onerror = () => resolve(false)
    image.src = address
  })
}
