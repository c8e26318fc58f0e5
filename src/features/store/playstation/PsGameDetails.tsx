/*
 * Draws a PlayStation game's page from the hero down to the questions and answers. What is
 * selected isn't stored here: it is worked out on each render from the game and the page's
 * choices. Each press goes to the form, and the page shows the outcome when it gets new choices.
 * Capacity mode swaps the plain headings for numbered steps, and the specs and questions are left
 * out when empty.
 */
import { useCopyText } from '#app/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { DocumentIcon, GameIcon, HelpIcon, Icon, LayersIcon, TimerIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FaqList } from '../games/FaqList.tsx'
import { SpecRows } from '../games/SpecRows.tsx'
import { PsCapacitySection } from './PsCapacitySection.tsx'
import { PsConsoleChoice } from './PsConsoleChoice.tsx'
import { PsEditionCard } from './PsEditionCard.tsx'
import { PsGameHero } from './PsGameHero.tsx'
import { PsStepHeader } from './PsStepHeader.tsx'
import { PsTermsSection } from './PsTermsSection.tsx'
import type { PlayStationGameState, PsGamePageState } from './playstation-game-state.ts'
import type { PsGame } from './ps-game.ts'
import { psSelection } from './ps-selection.ts'

/**
 * The game is the data on offer, choice the user's current picks, and form the object that changes
 * them. Choice and form have to belong together, or presses would change another state than the
 * one shown.
 */
interface PsGameDetailsProps {
  game: PsGame
  choice: PsGamePageState
  form: PlayStationGameState
}

/** All of a game's page between its top bar and the buy bar. */
export function PsGameDetails({ game, choice, form }: PsGameDetailsProps) {
  const copyText = useCopyText()
  // Every part below reads this one result, so the consoles, editions and capacities shown all
  // stem from the same choices.
  const selection = psSelection(game, choice)
  const { consoles, console, editions, edition, inCapacities, option } = selection
  // Calls the method on form, so `this` stays right when the function is handed on as a callback.
  const selectConsole = (name: string) => form.selectConsole(name)
  // Outside capacity mode the console choice shows only from two consoles up, while capacity mode
  // always shows it as the first step. An edition is marked by identity, so the selected one must
  // be the very object from the list and not a copy. Edition cards show a price only when the
  // selection isn't in capacities. Capacity terms are looked up by the chosen option, and without
  // an option there are none to pass.
  return (
    <>
      <PsGameHero game={game} />
      {game.soon !== null && <SoonNotice text={game.soon} />}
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
      {editions.length === 0 && <Text color="text-secondary">{copyText('این بازی در حال حاضر موجود نیست.')}</Text>}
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
      {inCapacities && <PsCapacitySection info={game.capacityInfo} selection={selection} form={form} />}
      <PsTermsSection
        terms={game.terms}
        capacityTerms={option && game.capacityTerms.get(option.capacity)}
        isAccepted={choice.termsAccepted}
        onAccept={(isAccepted) => form.acceptTerms(isAccepted)}
      />
      {game.specs.length > 0 && (
        <>
          <SectionHeader title={copyText('مشخصات بازی')} icon={DocumentIcon} />
          <SpecRows specs={game.specs} />
        </>
      )}
      {game.faqs.length > 0 && (
        <>
          <SectionHeader title={copyText('پرسشهای پرتکرار')} icon={HelpIcon} />
          <FaqList faqs={game.faqs} />
        </>
      )}
    </>
  )
}

/**
 * Used only when the game's soon text isn't null. It is a notice above the choices and doesn't
 * hide or disable them.
 */
function SoonNotice({ text }: { text: string }) {
  return (
    <div style={{ marginBlockStart: 12 }}>
      <GlowCard fill="warning-soft" edge="warning">
        <Row gap={10}>
          <Icon icon={TimerIcon} size={22} color="warning" />
          <Text weight={700}>{text}</Text>
        </Row>
      </GlowCard>
    </div>
  )
}
