import {
  type JsonMap,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { GameSpec, readFaqs } from '../game-facts.ts'

/** A game with all that its page shows. */
export type SteamGame = ReturnType<typeof SteamGame.fromJson>

/** A key for some region, or a gift to an account of some region. */
export type SteamOffer = ReturnType<typeof SteamOffer.fromJson>

const SteamOffer = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** The edition. */
    name: readLtrStringField(json, 'name'),
    regionLabel: readLtrStringField(json, 'region_label', readStringField(json, 'region')),
    /** As an emoji. */
    regionFlag: readStringOrNull(json, 'region_flag'),
    regionName: readLtrStringOrNull(json, 'region_name'),
    /** Where the game can be activated. */
    regionText: readLtrStringOrNull(json, 'region_text'),
    /** Of one, in tomans. */
    price: readStringOrNull(json, 'price'),
    /** How many can be bought at once. */
    min: readIntField(json, 'min', 1),
    max: readIntField(json, 'max', 1),
  }),
}

/** Gifts come in groups, each with its regions; buyers see one list. */
const steamGiftOffers = (game: JsonMap) =>
  readMapList(game, 'gifts')
    .flatMap((group) => readMapList(group, 'regions'))
    .map(SteamOffer.fromJson)

export const SteamGame = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    sub: readLtrStringOrNull(json, 'sub'),
    image: readStringOrNull(json, 'image'),
    intro: readLtrStringOrNull(json, 'intro'),
    specs: readMapList(json, 'facts').map(GameSpec.fromJson),
    faqs: readFaqs(json),
    keyOffers: readMapList(json, 'keys').map(SteamOffer.fromJson),
    giftOffers: steamGiftOffers(json),
  }),
}
