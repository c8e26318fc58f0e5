import { sharedDataProvider } from '#core/api/shared-data.ts'
import { afterFirstScreen } from '#core/load-after-start.ts'
import { useWatch } from '#core/state/react.ts'
import { BrandMark } from './BrandMark.tsx'

const doorProvider = sharedDataProvider('storiesDoor', () => afterFirstScreen(() => import('./StoriesDoor.tsx')), {
  keep: true,
})

/** The brand's mark at the head of home. Once home has had the network to itself, it becomes the door to the stories. */
export function StoriesEntryButton() {
  const { value: door } = useWatch(doorProvider)
  return door ? <door.StoriesDoor /> : <BrandMark />
}
