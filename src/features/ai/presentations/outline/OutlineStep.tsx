/*
 * Lets the user edit the planned outline and then order the slides from it. Title, subtitle and
 * rows are not kept here: each change goes to the builder state through changeOutline and comes
 * back with the next render. While the state is busy the fields are locked. The button at the end
 * depends on who is looking: a guest is led to sign-up, a customer starts the run, and others get
 * no button.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { openSignupForTool } from '#features/ai/hub/access/open-signup-for-tool.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { OutlineRows } from '#features/ai/hub/texts/OutlineRows.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { AiIcon, SignInIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { hasSlides } from '../records/presentation.ts'
import { limitFor } from '../records/presentation-config.ts'
import { useIsBusy } from '../use-is-busy.ts'

/** What each slide is to say, to be put right before they are made. */
export function OutlineStep({ tool, config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { outline, run } = useNotifierState(state)
  // Undefined as long as the outline belongs to no stored presentation; the note about replacing
  // slides needs one that already has some.
  const presentation = useNotifierState(state.document)
  const isBusy = useIsBusy(state)
  // Both headings differ only in the key they read and write, which also picks their length limit
  // from the config.
  const heading = (name: 'title' | 'subtitle', label: string) => (
    <ProseField
      isTitle
      label={label}
      value={outline[name]}
      onChange={(text) => state.changeOutline({ [name]: text })}
      maxLength={limitFor(config, name)}
      disabled={isBusy}
      data-testid={`outline-${name}`}
    />
  )
  // OutlineRows reports a change as a function from old rows to new ones. It is applied to the
  // rows that the state holds at that moment, not to those of this render, so a late change
  // doesn't bring back older rows.
  return (
    <Column gap={16}>
      <Text color="text-secondary" lineHeight={1.8} onPage>
        {copyText(
          'ساختار ارائه را بازبینی کنید: عنوان‌ها و نکته‌ها را تغییر دهید، اسلاید اضافه یا حذف کنید و ترتیب را عوض کنید.',
        )}
      </Text>
      {heading('title', copyText('عنوان ارائه'))}
      {heading('subtitle', copyText('زیرعنوان'))}
      <OutlineRows
        rows={outline.rows}
        onChange={(change) => state.changeOutline({ rows: change(state.state.outline.rows) })}
        disabled={isBusy}
        titleLabel={copyText('عنوان اسلاید')}
        maxTitleLength={limitFor(config, 'title')}
        kindChoice={(row, choose) =>
          config.layouts.length > 0 && (
            <OptionSelect
              hidesLabel
              label={copyText('چیدمان اسلاید')}
              options={config.layouts}
              selected={pickOptionKey(config.layouts, row.kind)}
              onSelect={choose}
              disabled={isBusy}
              data-testid="outline-row-layout"
            />
          )
        }
        addLabel={copyText('افزودن اسلاید')}
        newKind="bullets"
        maxRows={config.maxSlides}
      />
      <GuestRuns tool={tool} actions={state.actions} />
      <GenerateButton tool={tool} config={config} state={state} />
      {presentation && hasSlides(presentation) && (
        <Text type="body-3" color="text-muted">
          {copyText('ساخت دوباره، اسلایدهای فعلی را با نسخهٔ تازه جایگزین می‌کند.')}
        </Text>
      )}
      {run && !isBusy && <RunFooter tool={tool} run={run} />}
    </Column>
  )
}

/** Slides are made for customers; a guest signs in and finds the outline as it is. */
function GenerateButton({ tool, config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const access = useToolAccess(tool)
  const isBusy = useIsBusy(state)
  // Narrower than isBusy: true only while the running action is the making of slides, not for
  // example while an outline is being planned.
  const isMaking = useNotifierState(state.actions).action === 'generate'
  // This comes before the check for the "generate" action, so a guest sees the way to sign in
  // whether or not the config lists that action.
  if (access === 'guest') {
    return (
      <AppButton
        label={copyText('ورود و ساخت اسلایدها')}
        icon={SignInIcon}
        onPress={isBusy ? undefined : () => openSignupForTool(container, navigator, tool.slug)}
        data-testid="outline-sign-in"
      />
    )
  }
  // Access that is neither guest nor customer ends here too, so nothing can be pressed before it
  // is clear who is looking.
  if (access !== 'customer' || !hasAction(config, 'generate')) return null
  // Other work takes the press handler away. During its own run the button keeps it and shows the
  // loading state instead.
  return (
    <AppButton
      label={copyText('ساخت اسلایدها از این ساختار')}
      icon={AiIcon}
      haptic
      loading={isMaking}
      onPress={isBusy && !isMaking ? undefined : () => void state.generateFromOutline()}
      data-testid="outline-generate"
    />
  )
}
