/*
 * Arranges a game's page: hero, release notice, the steps of choosing, the terms and the facts.
 * The raw choice and the game are turned into one selection on each render, and the steps below
 * all read that, so they cannot disagree on edition or capacity. Changes go the other way, through
 * the form, and return as a new choice.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, TimerIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GameFacts } from '../GameFacts.tsx'
import { PsCapacitySection } from './PsCapacitySection.tsx'
import { PsEditionSteps } from './PsEditionSteps.tsx'
import { PsGameHero } from './PsGameHero.tsx'
import { PsTermsSection } from './PsTermsSection.tsx'
import type { PlayStationGameState, PlayStationGameValues } from './playstation-game-state.ts'
import type { PsGame } from './ps-game.ts'
import { psSelection } from './ps-selection.ts'

interface PsGameDetailsProps {
  game: PsGame
  /**
   * The form's current values, passed in by the parent; this component does not subscribe to the
   * form itself.
   */
  choice: PlayStationGameValues
  form: PlayStationGameState
}

/** All of a game's page between its top bar and the buy bar. */
export function PsGameDetails({ game, choice, form }: PsGameDetailsProps) {
  const copyText = useCopyText()
  // Derived afresh rather than stored. The form's buy method calls the same function, so what is
  // shown and what is ordered follow the same rules.
  const selection = psSelection(game, choice)
  const { edition, inCapacities, option } = selection
  // Without an edition there is nothing to choose or accept, so steps and terms give way to a
  // short message, while hero and facts stay. The capacity's own terms are undefined when no
  // option is chosen or the map has no entry, and the terms section then uses the game's.
  return (
    <>
      <PsGameHero game={game} />
      {game.soon !== null && <SoonNotice date={game.soon} />}
      {edition ? (
        <>
          <PsEditionSteps game={game} selection={selection} form={form} />
          {inCapacities && <PsCapacitySection info={game.capacityInfo} selection={selection} form={form} />}
          <PsTermsSection
            terms={game.terms}
            capacityTerms={option && game.capacityTerms.get(option.capacity)}
            isAccepted={choice.termsAccepted}
            refusals={choice.refusals}
            onAccept={(isAccepted) => form.acceptTerms(isAccepted)}
          />
        </>
      ) : (
        <Text color="text-secondary" align="center" style={{ paddingBlock: 24 }}>
          {copyText('این بازی در حال حاضر موجود نیست.')}
        </Text>
      )}
      <GameFacts specs={game.specs} faqs={game.faqs} />
    </>
  )
}

/**
 * Drawn only for a date that is not null; the caller makes that check.
 */
function SoonNotice({ date }: { date: string }) {
  const copyText = useCopyText()
  return (
    <div style={{ marginBlockStart: 12 }}>
      <GlowCard fill="warning-soft" edge="warning">
        <Row gap={10}>
          <Icon icon={TimerIcon} size={22} color="warning" />
          <Text weight={700}>{copyText('عرضه {date}', { date })}</Text>
        </Row>
      </GlowCard>
    </div>
  )
}
