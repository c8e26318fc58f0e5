import type { ReactNode } from 'react'
import type { AsyncValue, Provider } from '#core/state/container.ts'
import { useContainer, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon, BookIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TermList, TermListState } from './term-list-state.ts'

interface TermListPageProps<Term> {
  title: string
  /** What the words are for. */
  introduction: string
  terms: Provider<AsyncValue<TermList<Term>>>
  state: TermListState
  onAdd: () => void
  /** A word's `TermCard`, with a key. */
  children: (term: Term) => ReactNode
}

/** The words that users have taught a tool. */
export function TermListPage<Term>({ title, introduction, terms, state, onAdd, children }: TermListPageProps<Term>) {
  const copyText = useCopyText()
  const container = useContainer()
  const value = useWatch(terms)
  return (
    <PageFrame
      title={title}
      footer={value.value && <AddTermButton list={value.value} state={state} onAdd={onAdd} />}
      onRefresh={() => container.reload(terms)}
    >
      <AsyncValueView value={value} onRetry={() => container.invalidate(terms)}>
        {({ terms }) => (
          <Column gap={12}>
            <Text color="text-secondary" lineHeight={1.7} onPage>
              {introduction}
            </Text>
            {terms.length === 0 && <EmptyState icon={BookIcon} title={copyText('هنوز واژه‌ای اضافه نکرده‌اید.')} />}
            {terms.map(children)}
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}

interface AddTermButtonProps {
  list: TermList<unknown>
  state: TermListState
  onAdd: () => void
}

function AddTermButton({ list: { terms, maxTerms }, state, onAdd }: AddTermButtonProps) {
  const copyText = useCopyText()
  const { changing } = useNotifierState(state)
  const hasRoom = maxTerms < 1 || terms.length < maxTerms
  return (
    <Column gap={6}>
      <AppButton
        label={copyText('واژهٔ تازه')}
        icon={AddIcon}
        onPress={hasRoom && !changing.has('new') ? onAdd : undefined}
        data-testid="term-add"
      />
      {maxTerms > 0 && (
        <Text type="body-3" color="text-muted" align="center" data-testid="term-count">
          {copyText('{n} از {m} واژه', { n: terms.length, m: maxTerms })}
        </Text>
      )}
    </Column>
  )
}
