import { SquarePen } from 'lucide-react'
import { type ReactNode, useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { RunButton } from '../access/RunButton.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import { ActionProgress } from '../result/ActionProgress.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

interface ComposePageProps {
  tool: AiToolDefinition
  actions: ToolActions
  /** What its test ids begin with. */
  name: string
  title: string
  /** Beside the title. */
  menu: ReactNode
  /** Nothing while it has given way to what was made of it. */
  form: ReactNode
  /** Brings it back. */
  composeLabel: string
  onCompose: () => void
  submitLabel: string
  /** True once there is something to look at. */
  onSubmit: () => Promise<boolean>
  /** Above the button. */
  submitNote?: ReactNode
  /** What the server still does on the open text. */
  waitingLabel?: string | false
  /** Below the form. */
  signInCard?: ReactNode
  /** What was made. */
  children: ReactNode
}

/** A form that gives way to what was made of it, and comes back above that for the next one. */
export function ComposePage(props: ComposePageProps) {
  const { tool, actions, name, title, menu, form, signInCard, children } = props
  const { composeLabel, onCompose, submitLabel, onSubmit, submitNote, waitingLabel } = props
  const { action } = useNotifierState(actions)
  const result = useRef<HTMLDivElement>(null)
  const submit = async () => {
    if (await onSubmit()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }
  return (
    <PageFrame
      title={title}
      actions={menu}
      footer={
        form && (
          <Column gap={8}>
            {submitNote}
            <RunButton
              tool={tool}
              actions={actions}
              label={submitLabel}
              loading={action === 'generate'}
              onPress={() => void submit()}
              data-testid={`${name}-submit`}
            />
          </Column>
        )
      }
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={actions} waitingLabel={waitingLabel} />
      <Column gap={16} style={{ flex: '1 0 auto' }}>
        {form || (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={composeLabel}
              onPress={action === undefined ? onCompose : undefined}
              data-testid={`${name}-compose-row`}
            />
          </AppCard>
        )}
        {signInCard}
        {children && (
          <Column ref={result} style={{ flex: '1 0 auto', scrollMarginBlock: 12 }}>
            {children}
          </Column>
        )}
      </Column>
    </PageFrame>
  )
}
