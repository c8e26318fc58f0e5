/*
 * Reads a store's public data into one flat record, which offers, the home page and the storefront
 * share. Of the level and the satisfaction just the text is kept, and the working hours are left
 * to their own parser.
 */
import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { parseWorkingHours } from './working-hours.ts'

/** The public face of a store. */
export type SellerSummary = ReturnType<typeof SellerSummary.fromJson>

export const SellerSummary = {
  // Missing numbers are treated in two ways. Sales and followers fall back to 0, while
  // `joinedDays` and `avgDeliveryMinutes` become null, so an unknown delivery time cannot be taken
  // for 0 minutes.
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    /** A company, not a person. */
    business: readBoolField(json, 'business'),
    levelName: readLtrStringField(readMapField(json, 'level'), 'name'),
    satisfactionLabel: readLtrStringOrNull(readMapField(json, 'satisfaction'), 'label'),
    completedSales: readIntField(json, 'completed_sales'),
    avatar: readStringOrNull(json, 'avatar'),
    onVacation: readBoolField(json, 'on_vacation'),
    about: readLtrStringOrNull(json, 'about'),
    tagline: readLtrStringOrNull(json, 'tagline'),
    joinedDays: tryReadInt(json, 'joined_days'),
    avgDeliveryMinutes: tryReadInt(json, 'avg_delivery_minutes'),
    workingHours: parseWorkingHours(json.working_hours),
    followers: readIntField(json, 'followers'),
    following: readBoolField(json, 'following'),
    /** The signed-in user's own store. */
    mine: readBoolField(json, 'mine'),
  }),
}
