import { sharedDataProvider } from '#core/api/shared-data.ts'
import { startEnded } from '#core/load-after-start.ts'
import { useWatch } from '#core/state/react.ts'

/** Code that home first shows without. What fails to load gets another chance, as data does. */
const sectionProvider = sharedDataProvider(
  'homeAiTools',
  () => startEnded.then(() => import('./catalogue/HomeAiTools.tsx')),
  { keep: true },
)

/** The AI tools on home. */
export function HomeAiToolsSection() {
  const { value: section } = useWatch(sectionProvider)
  return section ? <section.HomeAiTools /> : null
}
