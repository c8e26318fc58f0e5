/*
 * Lays out the body of a Steam game's page: the hero, the offers or a notice that there are none,
 * and the facts. What is selected is worked out by steamSelection from the game and the choice on
 * each render, not kept here. Taps and typing go to the form, and the page shows them once a new
 * choice is passed in.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { DocumentIcon, GiftIcon, GlobeIcon, KeyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GameFacts } from '../GameFacts.tsx'
import { SteamGameHero } from './SteamGameHero.tsx'
import { SteamOfferCard } from './SteamOfferCard.tsx'
import { SteamQuantityCard } from './SteamQuantityCard.tsx'
import type { SteamGame } from './steam-game.ts'
import type { SteamGameState, SteamGameValues } from './steam-game-state.ts'
import { steamSelection } from './steam-selection.ts'

interface SteamGameDetailsProps {
  game: SteamGame
  /**
   * All that is drawn as selected or typed derives from these values.
   */
  choice: SteamGameValues
  /**
   * Only told of changes here; nothing is read from it.
   */
  form: SteamGameState
}

/** All of a game's page between its top bar and the buy bar. */
export function SteamGameDetails({ game, choice, form }: SteamGameDetailsProps) {
  const copyText = useCopyText()
  // The notice takes the place of the offers alone; the hero and the facts are shown either way.
  return (
    <>
      <SteamGameHero game={game} />
      {steamSelection(game, choice).offer ? (
        <SteamOffers game={game} choice={choice} form={form} />
      ) : (
        <Text align="center" color="text-secondary" style={{ paddingBlock: 32 }}>
          {copyText('این بازی در حال حاضر موجود نیست.')}
        </Text>
      )}
      <GameFacts specs={game.specs} faqs={game.faqs} />
    </>
  )
}

/**
 * Rendered only when there is an offer. Being a component of its own, it can call its hooks
 * without making those of the page conditional.
 */
function SteamOffers({ game, choice, form }: SteamGameDetailsProps) {
  const copyText = useCopyText()
  // The same arguments as in SteamGameDetails, so both agree on the offer. A card is marked as
  // selected by identity, so the offer has to be the very object that stands in offers, not a
  // copy.
  const { isGift, offers, offer, quantity } = steamSelection(game, choice)
  // The ref goes on the block with the invite link, which exists only for gifts; with keys there
  // is no element for it to reveal.
  const invite = useRefusalReveal(choice.refusals)
  // The switch between key and gift appears only when the game has offers of both kinds. The
  // quantity is asked only for a key offer whose max is above 1, so a max of 1 shows no card, and
  // neither does a gift. The invite link is asked for gifts alone.
  return (
    <>
      {game.keyOffers.length > 0 && game.giftOffers.length > 0 && (
        <div style={{ marginBlockStart: 16 }}>
          <SegmentedChoice
            items={[
              { value: 'key', label: copyText('سی‌دی‌کی'), icon: KeyIcon },
              { value: 'gift', label: copyText('گیفت استیم'), icon: GiftIcon },
            ]}
            selected={isGift ? 'gift' : 'key'}
            onSelect={(chosen) => form.selectForm(chosen === 'gift')}
          />
        </div>
      )}
      <SectionHeader title={copyText(isGift ? 'منطقهٔ گیفت' : 'نسخه و منطقه')} icon={GlobeIcon} />
      <Column gap={8}>
        {offers.map((one) => (
          <SteamOfferCard
            key={one.id}
            offer={one}
            gameName={game.name}
            selected={one === offer}
            onPress={() => form.selectOffer(one)}
          />
        ))}
        {!isGift && offer && offer.max > 1 && (
          <SteamQuantityCard offer={offer} quantity={quantity} onChange={(next) => form.setQuantity(next)} />
        )}
      </Column>
      {isGift && (
        <div ref={invite}>
          <SectionHeader title={copyText('اطلاعات لازم')} icon={DocumentIcon} />
          <AppTextField
            data-testid="steam-invite"
            label={copyText('لینک دعوت دوستی استیم شما')}
            hint="https://s.team/p/…"
            note={copyText(
              'در استیم: Friends › Add a Friend › Copy link. گیفت پس از پرداخت به همین حساب فرستاده می‌شود؛ منطقهٔ گیفت باید با منطقهٔ حساب شما یکی باشد.',
            )}
            dir="ltr"
            inputMode="url"
            value={choice.inviteUrl}
            onChange={(text) => form.setInviteUrl(text)}
          />
        </div>
      )}
    </>
  )
}
