/*
 * Edits the list of departments and their digits, with room for further fields from the parent
 * between the rows and the warning. Each change, addition or removal builds a new list from the
 * rows on show and hands it whole to editDetails, after which the project's new state redraws the
 * rows. The warning is worked out anew on each render and only informs: it doesn't hold back an
 * edit.
 */
import type { ReactNode } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AddIcon, DeleteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import type { IvrDepartment } from '../records/ivr-project.ts'
import { departmentsOf } from '../records/ivr-tool-config.ts'
import { departmentTrouble } from './department-trouble.ts'
import { nextDepartmentKey } from './next-department-key.ts'

/** Whom callers reach, and with which digit. */
export function DepartmentRows({ state, children }: { state: IvrGeneratorState; children: ReactNode }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { project } = useNotifierState(state.document)
  // The rows come from departmentsOf, which takes the config as well as the project, and every
  // edit below starts from this list. The first edit therefore stores all rows as shown, not just
  // the one touched.
  const shown = departmentsOf(config, project)
  // Replaces the list as a whole, so callers have to pass the rows that stay as well.
  const keep = (departments: readonly IvrDepartment[]) => state.document.editDetails({ departments })
  // Rows have no id and are addressed by position. change(1, { key: '3' }) copies the second row
  // with a new digit and keeps its name; the other rows pass through as the same objects. Inside
  // the callback, change is the parameter and not this function.
  const change = (position: number, change: Partial<IvrDepartment>) =>
    keep(shown.map((department, index) => (index === position ? { ...department, ...change } : department)))

  // The operator's key is checked together with the rows, since it shares the digits with them: a
  // department on 1 and an operator on 1 clash. It is a field the parent passes in as children,
  // yet the warning below covers it too.
  const trouble = departmentTrouble(shown, project.details.operator_key)

  return (
    <Column gap={12}>
      <Text as="h2" type="heading-6" onPage>
        {copyText('واحدها و عدد هر کدام')}
      </Text>
      {shown.map(({ name, key }, position) => (
        <Row flush="end" key={position} gap={8} data-testid={`ivr-department-${position}`}>
          <div style={{ flex: '3 1 0', minInlineSize: 0 }}>
            <ProseField
              hint={copyText('نام واحد')}
              maxLength={60}
              value={name}
              onChange={(name) => change(position, { name })}
            />
          </div>
          <div style={{ flex: '1 1 0', minInlineSize: 0 }}>
            <AppTextField
              hint="1"
              dir="ltr"
              inputMode="numeric"
              maxLength={6}
              value={key}
              onChange={(key) => change(position, { key })}
            />
          </div>
          <IconButton
            icon={DeleteIcon}
            size={20}
            color="text-secondary"
            label={copyText('حذف واحد')}
            onPress={() => keep(shown.filter((_, index) => index !== position))}
          />
        </Row>
      ))}
      {shown.length < config.maxDepartments && (
        <AppButton
          variant="ghost"
          icon={AddIcon}
          label={copyText('افزودن واحد')}
          onPress={() => keep([...shown, { name: '', key: nextDepartmentKey(shown) }])}
          data-testid="ivr-department-add"
        />
      )}
      {children}
      {trouble && <CalloutCard tone="warning" message={trouble} role="status" data-testid="ivr-department-trouble" />}
    </Column>
  )
}
