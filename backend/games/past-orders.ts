/*
 * Makes up the earlier game orders that the Steam routes add at set-up. Prices and titles are
 * written out, while pictures and sign-in advice come from the catalogue.
 */
import type { Files } from '#backend/core/files.ts'
import { day, type PastOrder, threeTimes } from '#backend/core/past-orders.ts'
import { cataloguePicture } from '#backend/pictures/catalogue-pictures.ts'
import { capacities } from './capacities.ts'
import { consoleAccount } from './console-account.ts'
import { gamePicture } from './game-picture.ts'

/**
 * capacities[1] has to stay the capacity named in the description. Its price fits too: 69.99
 * dollars × 0.56 gives 6,550,000 tomans after rounding.
 */
export const pastGameOrders = (files: Files): PastOrder[] => [
  {
    family: 'gaming',
    title: 'اکانت پلی‌استیشن با بازی EA Sports FC 26',
    description: 'PS5، Standard Edition، ظرفیت ۲',
    price: 6_550_000,
    hoursAgo: 1.5 * day,
    imageUrl: gamePicture(files, { slug: 'ea-sports-fc-26' }),
    delivery: consoleAccount(capacities[1]!.advice),
  },
  ...threeTimes({
    family: 'gaming',
    title: 'شارژ کیف پول استیم 5 دلار آمریکا',
    price: 825_000,
    hoursAgo: 32 * day,
    imageUrl: cataloguePicture('steam')!,
  }),
  ...threeTimes({
    family: 'gaming',
    title: 'گیفت استیم Hollow Knight: Silksong',
    price: 2_160_000,
    hoursAgo: 68 * day,
    status: 'expired',
    imageUrl: gamePicture(files, { slug: 'hollow-knight-silksong' }),
  }),
]
