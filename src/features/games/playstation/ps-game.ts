import {
  isJsonMap,
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { GameSpec, readFaqs } from '../game-facts.ts'
import { PsCapacityInfo } from './ps-capacity-info.ts'

/** A game with all that its page shows. */
export type PsGame = ReturnType<typeof PsGame.fromJson>

export type PsEdition = ReturnType<typeof PsEdition.fromJson>

/** A share of an account with the game, or the whole account, for one console. */
export type PsCapacityOption = ReturnType<typeof PsCapacityOption.fromJson>

interface PsCapacityFeature {
  /** "online" and "offline" tell how one can play; others say nothing to the application. */
  readonly key: string
  readonly icon: string
  readonly text: string
}

export type PsCapacityTerms = ReturnType<typeof PsCapacityTerms.fromJson>

const PsTermsItem = {
  fromJson: (json: JsonMap) => ({ title: readLtrStringField(json, 'title'), body: readLtrStringField(json, 'body') }),
}

const PsCapacityTerms = {
  fromJson: (json: JsonMap) => ({
    items: readMapList(json, 'items').map(PsTermsItem.fromJson),
    /** What the buyer agrees to. */
    confirm: readLtrStringField(json, 'confirm'),
  }),
}

const PsCapacityOption = {
  fromJson(json: JsonMap) {
    const label = readLtrStringField(json, 'label')
    return {
      platform: readStringField(json, 'platform'),
      /** "c1", "c2", "c3" or "full". */
      capacity: readStringField(json, 'capacity'),
      label,
      buyLabel: readLtrStringField(json, 'buy_label', label),
      price: readStringOrNull(json, 'price'),
      available: readBoolField(json, 'available'),
      features: readFeatures(json),
    }
  },
}

const PsEdition = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    label: readLtrStringField(json, 'label', readStringField(json, 'name')),
    platforms: readStringList(json, 'platforms'),
    platformLabel: readLtrStringOrNull(json, 'platform_label'),
    features: readStringList(json, 'features'),
    /** In tomans, where the game is not sold in capacities. */
    price: readStringOrNull(json, 'price'),
    capacities: readMapList(json, 'capacities')
      .map(PsCapacityOption.fromJson)
      .filter(({ capacity }) => capacity !== ''),
  }),
}

export const PsGame = {
  fromJson(json: JsonMap) {
    const terms = readMapField(json, 'terms')
    return {
      slug: readStringField(json, 'slug'),
      name: readLtrStringField(json, 'name'),
      sub: readLtrStringOrNull(json, 'sub'),
      image: readStringOrNull(json, 'image') ?? readStringOrNull(json, 'cover'),
      intro: readLtrStringOrNull(json, 'intro'),
      platforms: readStringList(json, 'platforms'),
      /** When the game comes out; it is not for sale yet. */
      soon: readLtrStringOrNull(json, 'soon'),
      editions: readMapList(json, 'editions').map(PsEdition.fromJson),
      specs: readMapList(json, 'specs').map(GameSpec.fromJson),
      faqs: readFaqs(json),
      terms: {
        title: readLtrStringField(terms, 'title'),
        intro: readLtrStringField(terms, 'intro'),
        ...PsCapacityTerms.fromJson(terms),
      },
      capacityMode: readBoolField(json, 'capacity_mode'),
      /** What one agrees to with a certain capacity, in place of the general terms. */
      capacityTerms: new Map(
        Object.entries(readMapField(json, 'capacity_terms')).flatMap(([key, own]) =>
          isJsonMap(own) ? [[key, PsCapacityTerms.fromJson(own)] as const] : [],
        ),
      ),
      capacityInfo: PsCapacityInfo.fromJson(readMapField(json, 'capacity_info')),
    }
  },
}

function readFeatures(json: JsonMap): PsCapacityFeature[] {
  const features = readMapList(json, 'feature_list')
  if (features.length === 0) return readStringList(json, 'features').map((text) => ({ key: '', icon: '', text }))
  return features.map((feature) => ({
    key: readStringField(feature, 'key'),
    icon: readStringField(feature, 'icon'),
    text: readLtrStringField(feature, 'text'),
  }))
}
