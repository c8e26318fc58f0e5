import { useDeferredValue } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AllToolsIcon } from '#ui/icons.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { aiToolsLocation } from '../locations.ts'
import { buildAiFeatureEntries, pickAiFeatureEntries } from '../tools/ai-feature-entry.ts'
import { aiToolCatalogueProvider } from '../tools/providers.ts'
import styles from './HomeAiTools.module.css'
import { AiToolCard, AiToolHeroCard, AiToolWideCard } from './home-cards.tsx'

const groups = [
  { keys: ['video_generator', 'video_character_swap', 'video_face_swap'], limit: 2, Card: AiToolHeroCard },
  {
    keys: ['chat', 'question_solver', 'quiz_generator', 'flashcard_generator'],
    limit: 4,
    Card: AiToolCard,
    look: styles.paired,
  },
  { keys: ['image_background_remover', 'image_upscaler'], limit: 2, Card: AiToolWideCard },
]

/** A choice of the AI tools, as far as the server offers them. */
export function HomeAiTools() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const tools = useDeferredValue(useWatch(aiToolCatalogueProvider, ({ value }) => value)) ?? []
  const entries = buildAiFeatureEntries(tools)
  if (entries.length === 0) return null
  return (
    <section className={styles.section}>
      <SectionHeader
        title={copyText('ابزارهای هوش مصنوعی')}
        icon={AllToolsIcon}
        actionLabel={copyText('مشاهده همه ابزارها')}
        onAction={opening(navigator, aiToolsLocation)}
      />
      <div className={styles.groups}>
        <InSteps>
          {groups.map(({ keys, limit, Card, look = '' }) => {
            const shown = pickAiFeatureEntries(entries, keys, limit)
            if (shown.length === 0) return null
            return (
              <div key={keys[0]} className={`${styles.group} ${look}`}>
                {shown.map((entry) => (
                  <Card key={entry.key} entry={entry} />
                ))}
              </div>
            )
          })}
        </InSteps>
      </div>
    </section>
  )
}
