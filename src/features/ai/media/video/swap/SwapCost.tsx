import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { JobPricePanel } from '../parts/JobPricePanel.tsx'
import { hasReplacement } from '../video-project.ts'
import { ReplacementPairs } from './people/ReplacementPairs.tsx'
import type { SwapProjectProps } from './swap-props.ts'

/** What it costs, for what, and the button that begins it. */
export function SwapCost({ tool, state, project }: SwapProjectProps) {
  const copyText = useCopyText()
  const hint = copyText('برای دیدن هزینه، دست‌کم برای یک شخصیت عکس جایگزین انتخاب کنید.')
  return (
    <JobPricePanel tool={tool} job={state.job} hint={project.people.some(hasReplacement) ? undefined : hint}>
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
    </JobPricePanel>
  )
}
