import type { Container } from '#core/state/container.ts'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import type { Choice } from '../tools/tool-option.ts'

/** Has the user choose one of several in a sheet; gives its key, or nothing when the sheet is dismissed. */
export const askOption = (
  container: Container,
  title: string,
  options: readonly Choice[],
  /** The one that counts until now. */
  selected?: string,
): Promise<string | undefined> =>
  showUserSheet<string>(container, {
    title,
    build: (close) => (
      <WideRows>
        {options.map(({ key, label, description }) => (
          <ActionRow
            key={key}
            title={label}
            subtitle={description}
            chevron={false}
            trailing={key === selected && <Icon icon={CheckIcon} size={20} color="readable-accent" />}
            onPress={() => close(key)}
            data-testid={`option-${key}`}
          />
        ))}
      </WideRows>
    ),
  })
