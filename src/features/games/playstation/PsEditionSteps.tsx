/*
 * Offers the choice of console and then of edition, in one of two layouts picked by the game's
 * capacityMode. Both layouts send the console through the same handler to the form and share the
 * list of editions below. What is marked as chosen comes from the selection, not from the form.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { GameIcon, LayersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { PsConsoleChoice } from './PsConsoleChoice.tsx'
import { PsEditionCard } from './PsEditionCard.tsx'
import { PsStepHeader } from './PsStepHeader.tsx'
import type { PlayStationGameState } from './playstation-game-state.ts'
import type { PsGame } from './ps-game.ts'
import type { PsSelection } from './ps-selection.ts'

interface PsEditionStepsProps {
  game: PsGame
  selection: PsSelection
  form: PlayStationGameState
}

/** The console and the edition; numbered where the capacity follows as a third step. */
export function PsEditionSteps({ game, selection, form }: PsEditionStepsProps) {
  const copyText = useCopyText()
  // Not the same question as capacityMode: inCapacities decides whether the edition cards show a
  // price, capacityMode decides on numbered headings and the kind of console chooser.
  const { consoles, console, editions, edition, inCapacities } = selection
  // Wrapped in an arrow function because the method uses this, which would be lost if it were
  // passed on bare.
  const selectConsole = (name: string) => form.selectConsole(name)
  // With capacityMode the console step stays even for a single console, so the numbers still run
  // from one; without it, one console needs no chooser. An edition is marked by object identity,
  // so the selection must hold the very object found in editions, not a copy.
  return (
    <>
      {game.capacityMode ? (
        <>
          <PsStepHeader number="۱" title={copyText('کنسول')} />
          <PsConsoleChoice consoles={consoles} selected={console} onSelect={selectConsole} />
          <PsStepHeader number="۲" title={copyText('نسخهٔ بازی')} />
        </>
      ) : (
        <>
          {consoles.length > 1 && (
            <div style={{ marginBlockStart: 16 }}>
              <SegmentedChoice
                items={consoles.map((name) => ({ value: name, label: name, icon: GameIcon }))}
                selected={console}
                onSelect={selectConsole}
              />
            </div>
          )}
          <SectionHeader title={copyText('نسخهٔ بازی')} icon={LayersIcon} />
        </>
      )}
      <Column gap={8}>
        {editions.map((one) => (
          <PsEditionCard
            key={one.id}
            edition={one}
            selected={one === edition}
            showsPrice={!inCapacities}
            onPress={() => form.selectEdition(one.id)}
          />
        ))}
      </Column>
    </>
  )
}
