import { sharedDataProvider } from '#core/api/shared-data.ts'
import { afterFirstScreen } from '#core/load-after-start.ts'
import { useWatch } from '#core/state/react.ts'
import { useArrived } from '#ui/status/use-arrived.ts'
import type { HomeData } from './home-data.ts'

/** What fails to load gets another chance, as data does. */
const lowerSectionsProvider = sharedDataProvider(
  'homeLowerSections',
  () => afterFirstScreen(() => import('./HomeLowerSections.tsx')),
  { keep: true },
)

/** What lies below home's first screen. Its code comes later, and nothing that one sees moves for it. */
export function LateHomeSections({ data }: { data: HomeData }) {
  const { value: code } = useWatch(lowerSectionsProvider)
  const hasArrived = useArrived(code !== undefined)
  return hasArrived && code ? <code.HomeLowerSections data={data} /> : null
}
