/*
 * Opens a sheet in which the user begins a new project or picks an existing one. Each row closes
 * the sheet with its choice, and `openProjects`, which has been waiting for it, then replaces the
 * top page.
 */
import type { Navigator } from '#core/navigation/navigator.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { AddIcon, PhoneIcon } from '#ui/icons.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import { ivrLocation } from '../locations.ts'
import { ivrProjectsProvider } from '../records/ivr-repository.ts'

/** Leads to the user's other projects. */
export function ProjectsButton({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <HistoryButton
      actions={state.actions}
      label={copyText('پروژه‌های من')}
      onPress={() => void openProjects(state, navigator)}
      data-testid="ivr-projects"
    />
  )
}

/**
 * A symbol equals no string, so this choice can't be confused with a project's id, nor with the
 * `undefined` of a sheet that was closed without a choice.
 */
const isNew = Symbol('a new project')

async function openProjects(state: IvrGeneratorState, navigator: Navigator) {
  // Not awaited, so the sheet opens without waiting for the save.
  void state.document.autosave.flush()
  const choice = await showUserSheet<string | typeof isNew>(state.container, {
    title: copyText('پروژه‌های تلفن گویا'),
    build: (close) => (
      <WideRows>
        <ActionRow
          icon={AddIcon}
          title={copyText('پروژهٔ تازه')}
          onPress={() => close(isNew)}
          data-testid="ivr-project-new"
        />
        <ProjectRows onChoose={close} />
      </WideRows>
    ),
  })
  // The page may have closed while the sheet stood open; then the choice must not replace whatever
  // page is on top now.
  if (choice === undefined || !state.isOpen) return
  if (choice === isNew) state.startNew()
  navigator.replaceTop(ivrLocation(choice === isNew ? undefined : choice))
}

/**
 * Watches the list by itself, inside the sheet: the row for a new project stands outside and can
 * be pressed while the list is loading or has failed.
 */
function ProjectRows({ onChoose }: { onChoose: (id: string) => void }) {
  const container = useContainer()
  const projects = useWatch(ivrProjectsProvider)
  return (
    <AsyncValueView value={projects} onRetry={() => container.invalidate(ivrProjectsProvider)}>
      {(projects) =>
        projects.map(({ id, name, statusLabel }) => (
          <ActionRow
            key={id}
            icon={PhoneIcon}
            title={name}
            subtitle={statusLabel}
            onPress={() => onChoose(id)}
            data-testid={`ivr-project-${id}`}
          />
        ))
      }
    </AsyncValueView>
  )
}
