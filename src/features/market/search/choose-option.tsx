import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { MenuItem } from '#ui/overlays/MenuItem.tsx'

interface Choice {
  title: string
  options: readonly { key: string; label: string }[]
  selected: string
}

/** Gives the key of the chosen option; nothing when the user leaves it. */
export const chooseOption = ({ title, options, selected }: Choice) =>
  showAppBottomSheet<string>({
    title,
    build: (close) =>
      options.map(({ key, label }) => (
        <MenuItem
          key={key}
          label={label}
          selected={key === selected}
          data-testid={`option-${key}`}
          onPress={() => close(key)}
        />
      )),
  })
