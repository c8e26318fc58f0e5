import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'

/** What a Steam wallet can be topped up with. */
export type SteamWallet = ReturnType<typeof SteamWallet.fromJson>

export const SteamWallet = {
  fromJson: (json: JsonMap) => ({
    /** Usual amounts in dollars with their prices in tomans. */
    presets: readMapList(json, 'presets').map((preset) => ({
      amount: readStringField(preset, 'amount'),
      toman: readStringOrNull(preset, 'toman'),
    })),
    currencies: readMapList(json, 'currencies').map((currency) => ({
      code: readStringField(currency, 'code'),
      label: readLtrStringField(currency, 'label'),
    })),
    minUsd: readStringField(json, 'min_usd', '0.15'),
    maxUsd: readStringField(json, 'max_usd', '500'),
  }),
}

/** Whether an account can be topped up, and what there is to say about it. */
export type SteamLoginCheck = ReturnType<typeof SteamLoginCheck.fromJson>

export const SteamLoginCheck = {
  fromJson: (json: JsonMap) => ({ message: readLtrStringField(json, 'message'), ok: readBoolField(json, 'ok') }),
}
