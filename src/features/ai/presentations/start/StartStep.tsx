import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { StartIntroduction } from '#features/ai/hub/input/StartIntroduction.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, BoltIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PresentationSignInCard } from '../PresentationSignInCard.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { useIsBusy } from '../use-is-busy.ts'
import { SettingFields } from './SettingFields.tsx'
import { SourceFields } from './SourceFields.tsx'

/** What the slides are made from, and how. */
export function StartStep(props: BuilderViewProps) {
  const { tool, state } = props
  const copyText = useCopyText()
  const { form, sourceId } = useNotifierState(state)
  return (
    <Column gap={16}>
      <StartIntroduction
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
      <StartButtons {...props} />
    </Column>
  )
}

function StartButtons({ tool, config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isBusy = useIsBusy(state)
  const isCustomer = useToolAccess(tool) === 'customer'
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const press = (name: 'quick' | 'outline', isOffered = true) =>
    action === name || (!isBusy && isOffered) ? () => void state.startFromSource(name) : undefined
  return (
    <>
      <Column gap={8}>
        {(hasAction(config, 'outline') || config.actions.length === 0) && (
          <AppButton
            label={copyText(action === 'outline' ? 'در حال ساخت ساختار…' : 'ساخت ساختار ارائه')}
            icon={AiIcon}
            haptic
            loading={action === 'outline'}
            onPress={press('outline', !isUsedUp)}
            data-testid="presentation-start"
          />
        )}
        {hasAction(config, 'quick') && isCustomer && (
          <AppButton
            variant="secondary"
            label={copyText('ساخت سریع اسلایدها')}
            icon={BoltIcon}
            loading={action === 'quick'}
            onPress={press('quick')}
            data-testid="presentation-quick"
          />
        )}
      </Column>
      {(config.signInToBuild || !isCustomer) && <PresentationSignInCard slug={tool.slug} />}
    </>
  )
}
