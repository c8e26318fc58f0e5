import {
  hasLabel,
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseWorkingHours } from '#features/market/records/working-hours.ts'

/** What a seller decides about the store. */
export type SellerSettings = ReturnType<typeof SellerSettings.fromJson>

export const SellerSettings = {
  fromJson: (json: JsonMap) => ({
    storeName: readStringField(json, 'store_name'),
    slug: readStringField(json, 'slug'),
    tagline: readStringOrNull(json, 'tagline'),
    about: readStringOrNull(json, 'about'),
    workingHours: parseWorkingHours(json.working_hours),
    /** Its last day, as the solar calendar writes it: "1405/08/01". */
    vacationUntil: readStringOrNull(json, 'vacation_until'),
    onVacation: readBoolField(json, 'on_vacation'),
    notify: readMapList(json, 'notify').map(NotifyOption.fromJson).filter(hasLabel),
    avatar: readStringOrNull(json, 'avatar'),
    /** The store's public address. */
    url: readStringOrNull(json, 'url'),
  }),
}

/** Something that the seller may want to be told of. */
const NotifyOption = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    on: readBoolField(json, 'on'),
  }),
}
