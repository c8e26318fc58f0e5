import { readMapList } from '#core/api/json.ts'
import { imageLoaderProvider, jsonCacheProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { screenSize } from '#platform/screen-size.ts'
import { HomeSlide, pictureFor } from './home-slide.ts'

/** Home mostly begins with the same picture as last time: it is read from the disk while the answers are on their way. */
export function fetchLastBanner(container: Container) {
  const [slide] = readMapList(container.read(jsonCacheProvider).read('me.home') ?? {}, 'slides')
  const picture = slide && pictureFor(HomeSlide.fromJson(slide), screenSize().width)
  if (picture)
    void container
      .read(imageLoaderProvider)
      .fetch(picture.src)
      .catch(() => {})
}
