import { z } from 'zod'
import { type Json, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import type { Clock } from '#backend/core/clock.ts'
import { readBody, readForm, sentFile } from '#backend/core/read.ts'
import { isOnVacation, type Store, solarDate } from '#backend/market/store.ts'
import type { Backend } from '#backend/parts.ts'
import { ownStore } from './own-store.ts'
import { type NotifyKey, notifyLabels, type SellerRecord, type SellerRecords } from './seller-records.ts'
import { checkHours, sentHours } from './working-hours.ts'

const notifyKeys = Object.keys(notifyLabels) as NotifyKey[]

/** Not SVG: whoever opened such a picture by itself would run its scripts. */
const pictureTypes = ['image/jpeg', 'image/png', 'image/webp']

/** What is missing stays as it is. A form has no booleans. */
const changes = {
  store_name: z.string().min(1).max(60).optional(),
  tagline: z.string().max(120).optional(),
  about: z.string().max(2000).optional(),
  working_hours: sentHours.optional(),
  vacation_until: z.string().max(10).nullable().optional(),
  notify: z
    .partialRecord(z.enum(notifyKeys), z.union([z.boolean(), z.enum(['0', '1']).transform((value) => value === '1')]))
    .optional(),
}

/** How a seller's store looks, and when it is open. */
export function settingsRoutes({ clock, files, market }: Backend, records: SellerRecords) {
  const routes = newRoutes()

  routes.get('/settings', signedIn, (c) => {
    const store = ownStore(market, c.var.customer)
    return ok(c, { settings: settingsJson(store, records.of(store), clock) })
  })

  routes.post('/settings', signedIn, async (c) => {
    const store = ownStore(market, c.var.customer)
    const record = records.of(store)
    const isForm = c.req.header('Content-Type')?.startsWith('multipart/')
    const { avatar, ...sent } = isForm
      ? await readForm(c, { ...changes, avatar: sentFile })
      : { avatar: undefined, ...(await readBody(c, changes)) }
    if (sent.working_hours) checkHours(sent.working_hours)
    if (sent.vacation_until) checkVacation(sent.vacation_until, clock)
    if (avatar && !pictureTypes.includes(avatar.type)) refuse('avatar', 'این فایل تصویر نیست؛ فایل دیگری انتخاب کنید.')

    if (sent.store_name !== undefined) store.name = sent.store_name
    if (sent.tagline !== undefined) store.tagline = sent.tagline || undefined
    if (sent.about !== undefined) store.about = sent.about || undefined
    if (sent.working_hours) store.workingHours = sent.working_hours
    if (sent.vacation_until !== undefined) store.vacationUntil = sent.vacation_until ?? undefined
    if (avatar) store.avatar = files.add(avatar.content, avatar.type)
    Object.assign(record.notify, sent.notify)
    return ok(c, { settings: settingsJson(store, record, clock) })
  })

  return routes
}

function checkVacation(day: string, clock: Clock): void {
  if (!/^1\d{3}\/(0[1-9]|1[0-2])\/(0[1-9]|[12]\d|3[01])$/.test(day))
    refuse('vacation_until', 'تاریخ را مثل 1405/08/01 بنویسید.')
  if (day < solarDate(clock)) refuse('vacation_until', 'این تاریخ گذشته است.')
}

const settingsJson = (store: Store, { notify }: SellerRecord, clock: Clock): Json => ({
  store_name: store.name,
  slug: store.slug,
  tagline: store.tagline ?? null,
  about: store.about ?? null,
  working_hours: store.workingHours,
  vacation_until: store.vacationUntil ?? null,
  on_vacation: isOnVacation(store, clock),
  notify: notifyKeys.map((key) => ({ key, label: notifyLabels[key], on: notify[key] })),
  avatar: store.avatar ?? null,
  url: `varnelo.com/market/sellers/${store.slug}`,
})
