import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PresentationSignInCard } from '../PresentationSignInCard.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { SettingFields } from './SettingFields.tsx'
import { SourceFields } from './SourceFields.tsx'

/** What the slides are made from, and how. */
export function StartStep(props: BuilderViewProps) {
  const { tool, config, state } = props
  const copyText = useCopyText()
  const { form, sourceId } = useNotifierState(state)
  const isCustomer = useToolAccess(tool) === 'customer'
  return (
    <Column gap={16}>
      <AboutTool
        tool={tool}
        sourceNote={
          Boolean(sourceId) &&
          !state.hasPrefill &&
          copyText('متن نتیجهٔ قبلی شما منبع ارائه است؛ می‌توانید متن دیگری هم بنویسید.')
        }
      />
      <SourceFields {...props} />
      <GuestRuns tool={tool} actions={state.actions} />
      <SettingFields {...props} />
      <ProseField
        label={copyText('توضیح بیشتر (اختیاری)')}
        hint={copyText('مثلاً: روی کاربردهای خانگی تمرکز کن')}
        value={form.instruction}
        onChange={(instruction) => state.fill({ instruction })}
        maxLength={300}
        data-testid="presentation-instruction"
      />
      {(config.signInToBuild || !isCustomer) && <PresentationSignInCard slug={tool.slug} />}
    </Column>
  )
}
