import { artAssetPath } from '#core/theme/art-pictures.ts'
import { serviceKeys } from './service-tiles.ts'

/** Kept, or the browser would forget them before they are shown. */
const fetched: HTMLImageElement[] = []

/** Has the illustrations of home's first screen come while its data is still on its way. */
export function fetchIllustrations() {
  for (const key of ['wallet', ...serviceKeys]) {
    const picture = new Image()
    picture.src = artAssetPath(key) ?? ''
    fetched.push(picture)
  }
}
