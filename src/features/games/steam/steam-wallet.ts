import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'

/** A usual amount in dollars with its price in tomans. */
const SteamWalletPreset = {
  fromJson: (json: JsonMap) => ({
    amount: readStringField(json, 'amount'),
    toman: readStringOrNull(json, 'toman'),
  }),
}

const SteamWalletCurrency = {
  fromJson: (json: JsonMap) => ({ code: readStringField(json, 'code'), label: readLtrStringField(json, 'label') }),
}

/** What a Steam wallet can be topped up with. */
export type SteamWallet = ReturnType<typeof SteamWallet.fromJson>

export const SteamWallet = {
  fromJson: (json: JsonMap) => ({
    presets: readMapList(json, 'presets').map(SteamWalletPreset.fromJson),
    currencies: readMapList(json, 'currencies').map(SteamWalletCurrency.fromJson),
    minUsd: readStringField(json, 'min_usd', '0.15'),
    maxUsd: readStringField(json, 'max_usd', '500'),
  }),
}

/** Whether an account can be topped up, and what there is to say about it. */
export type SteamLoginCheck = ReturnType<typeof SteamLoginCheck.fromJson>

export const SteamLoginCheck = {
  fromJson: (json: JsonMap) => ({ message: readLtrStringField(json, 'message'), ok: readBoolField(json, 'ok') }),
}
