/*
 * Lays out the part of the page where replacements are chosen: a hint, suggestions to merge
 * people, a card for each person, the swap's options, and the resulting pairs with the notices
 * below them. What it shows comes from the project and the tool's configuration. The one change it
 * starts itself is a merge, which it passes on to state.people; the cards and options get all the
 * props, so they can reach the state directly.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SwapOptions } from '../SwapOptions.tsx'
import type { SwapProjectProps } from '../swap-props.ts'
import { MergeCard } from './MergeCard.tsx'
import { PersonCard } from './PersonCard.tsx'
import { ReplacementPairs } from './ReplacementPairs.tsx'

/** Who is in the clip, who takes their places, and how. */
export function SwapPeople(props: SwapProjectProps) {
  const { tool, state, project } = props
  const copyText = useCopyText()
  // Subscribing here redraws the page when an action starts or ends. While one is running the
  // merge cards get no onMerge, so no merge can be started from them on top of it.
  const { action } = useNotifierState(state.actions)
  // Shown only where the tool's configuration has no hint of its own.
  const hint = copyText('برای هر شخصیتی که می‌خواهید عوض شود، یک عکس جایگزین انتخاب کنید.')
  return (
    <Column gap={24}>
      <Column gap={12}>
        <Column gap={4}>
          <Text as="h2" type="heading-4" weight={800} onPage>
            {copyText('شخصیت‌ها')}
          </Text>
          <Text color="text-secondary" lineHeight={1.7} onPage data-testid="swap-photo-hint">
            {tool.photo.hint ?? hint}
          </Text>
        </Column>
        {tool.regenerationNotice && (
          <ToneLine icon={InfoIcon} tone="info" data-testid="swap-regeneration">
            {tool.regenerationNotice}
          </ToneLine>
        )}
        {project.mergeSuggestions.map((pair) => (
          <MergeCard
            key={`${pair.a} ${pair.b}`}
            pair={pair}
            people={project.people}
            onMerge={action === undefined ? () => state.people.merge(pair) : undefined}
          />
        ))}
        {project.people.map((person) => (
          <PersonCard key={person.id} {...props} person={person} />
        ))}
      </Column>
      <SwapOptions {...props} />
      <Column gap={12}>
        <ReplacementPairs tool={tool} project={project} />
        <Column gap={4}>
          {tool.rightsNotice && (
            <Text type="body-3" color="text-muted" align="center" onPage data-testid="swap-rights">
              {tool.rightsNotice}
            </Text>
          )}
          <Text type="body-3" color="text-muted" align="center" onPage>
            {copyText('اعتبار فقط وقتی ویدئو آماده شد کسر می‌شود.')}
          </Text>
        </Column>
      </Column>
    </Column>
  )
}
