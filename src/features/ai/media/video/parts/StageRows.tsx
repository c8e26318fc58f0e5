import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, RecordIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

export interface Stage {
  readonly key: string
  readonly label: string
  readonly state: 'done' | 'running' | 'waiting'
}

/** The steps that a video goes through on the server, and where it is. */
export function StageRows({ stages }: { stages: readonly Stage[] }) {
  return (
    <Column gap={6} role="status">
      {stages.map(({ key, label, state }) => (
        <Row key={key} gap={10} style={{ minBlockSize: 28 }} data-testid={`video-step-${key}`} data-state={state}>
          <span style={{ display: 'grid', placeItems: 'center', inlineSize: 22 }}>
            {state === 'running' && <Spinner size={20} stroke={2} />}
            {state === 'done' && <Icon icon={SuccessIcon} size={20} color="success" />}
            {state === 'waiting' && <Icon icon={RecordIcon} size={18} color="text-muted" />}
          </span>
          <Text weight={state === 'running' ? 700 : 400} color={state === 'waiting' ? 'text-muted' : 'text'}>
            {label}
          </Text>
        </Row>
      ))}
    </Column>
  )
}
