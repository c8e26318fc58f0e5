import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody, readForm, sentFile } from '#backend/core/read.ts'
import { type Store, sellerLevels } from '#backend/market/store.ts'
import type { Backend } from '#backend/parts.ts'
import { checklistOf, isEditable, onboardingJson } from './onboarding-json.ts'
import { type DocumentKey, documentKinds, type SellerRecords } from './seller-records.ts'
import { checkHours, sentHours } from './working-hours.ts'

const reviewSeconds = 20

/** How a customer becomes a seller. Each call answers the whole application again. */
export function onboardingRoutes({ clock, market, push }: Backend, records: SellerRecords) {
  const routes = newRoutes()

  const answer = (customer: Customer) => {
    const store = market.storeOf(customer)
    return onboardingJson(customer, store && { store, record: records.of(store) })
  }

  const application = (customer: Customer, isAllowed: (store: Store) => boolean = isEditable) => {
    const store = market.storeOf(customer)
    if (!store || !isAllowed(store)) fail('ACTION_NOT_ALLOWED', 409, 'این درخواست را اکنون نمی‌توان تغییر داد.')
    return { store, record: records.of(store) }
  }

  routes.get('/', signedIn, (c) => ok(c, answer(c.var.customer)))

  routes.post('/', signedIn, (c) => {
    const { customer } = c.var
    if (!market.storeOf(customer)) market.stores.push(newStore(customer, clock.iso()))
    return ok(c, answer(customer))
  })

  routes.post('/terms', signedIn, async (c) => {
    await readBody(c, { accept: z.literal(true) })
    const { record } = application(c.var.customer, ({ status }) => status !== 'pending_review')
    record.termsAccepted = true
    return ok(c, answer(c.var.customer), { message: 'قوانین را پذیرفتید.' })
  })

  routes.post('/profile', signedIn, async (c) => {
    const { store, record } = application(c.var.customer)
    const text = z.string().max(120)
    const sent = await readBody(c, {
      store_name: z.string().min(1).max(60),
      slug: z.string().regex(/^[a-z0-9-]{1,40}$/),
      tagline: text,
      about: z.string().max(2000),
      type: z.enum(['individual', 'business']),
      working_hours: sentHours,
      business_name: text.optional(),
      business_national_id: z.string().length(11).optional(),
      business_registration_no: z.string().max(20).optional(),
      representative_name: text.optional(),
      representative_role: text.optional(),
    })
    if (sent.slug.length < 3) refuse('slug', 'آدرس فروشگاه باید دست‌کم سه حرف باشد.')
    if (market.stores.some((other) => other !== store && other.slug === sent.slug))
      refuse('slug', 'این آدرس را فروشگاه دیگری گرفته است.')
    checkHours(sent.working_hours)
    const isBusiness = sent.type === 'business'
    if (isBusiness && !sent.business_name) refuse('business_name', 'نام شرکت را بنویسید.')
    const nationalId = sent.business_national_id ?? record.company.nationalId
    if (isBusiness && (!nationalId || /^(\d)\1*$/.test(nationalId)))
      refuse('business_national_id', 'شرکتی با این شناسهٔ ملی پیدا نشد.')
    Object.assign(store, {
      name: sent.store_name,
      slug: sent.slug,
      tagline: sent.tagline || undefined,
      about: sent.about || undefined,
      isBusiness,
      workingHours: sent.working_hours,
    })
    if (isBusiness) {
      record.company = {
        name: sent.business_name,
        registrationNo: sent.business_registration_no,
        representative: sent.representative_name,
        role: sent.representative_role,
        nationalId,
      }
    }
    return ok(c, answer(c.var.customer))
  })

  routes.post('/payout-account', signedIn, async (c) => {
    const { record } = application(c.var.customer)
    const { iban, holder } = await readBody(c, {
      iban: z.string().regex(/^IR\d{24}$/),
      holder: z.string().min(1).max(120),
    })
    if (!holder.includes(' ')) refuse('holder', 'نام و نام خانوادگی را همان‌طور که در بانک ثبت شده است بنویسید.')
    record.payout = { iban, holder, isVerified: false }
    return ok(c, answer(c.var.customer), { message: 'حساب ثبت شد و همراه درخواست بررسی می‌شود.' })
  })

  routes.post('/documents', signedIn, async (c) => {
    const { record } = application(c.var.customer)
    const { kind, file } = await readForm(c, { kind: z.string(), file: sentFile })
    if (!(kind in documentKinds)) refuse('kind', 'این نوع مدرک پذیرفته نمی‌شود.')
    if (file.content.length === 0) refuse('file', 'این فایل خالی است.')
    record.documents = [...new Set([...record.documents, kind as DocumentKey])]
    return ok(c, answer(c.var.customer))
  })

  routes.post('/identity', signedIn, (c) => {
    const { customer } = c.var
    application(customer)
    const { kyc } = customer
    if (kyc.status === 'verified' || kyc.status === 'submitted')
      return ok(c, answer(customer), { message: 'مدارک هویتی شما پیش‌تر رسیده است.' })
    if (!kyc.action_required) Object.assign(kyc, { status: 'required', required: true, action_required: true })
    return ok(c, { ...answer(customer), next: 'kyc_verify_link' })
  })

  routes.post('/submit', signedIn, (c) => {
    const { customer } = c.var
    const { store, record } = application(customer)
    if (!Object.values(checklistOf(customer, store, record)).every(Boolean))
      fail('ACTION_NOT_ALLOWED', 409, 'هنوز همهٔ مراحل کامل نشده است.')
    store.status = 'pending_review'
    record.reason = undefined
    clock.after(reviewSeconds, () => review(customer, store))
    return ok(c, answer(customer))
  })

  function review(owner: Customer, store: Store) {
    const record = records.of(store)
    const isMissingPapers = store.isBusiness && record.documents.length === 0
    if (isMissingPapers) {
      store.status = 'rejected'
      record.reason = 'مدارک ثبتی شرکت هنوز به ما نرسیده است. آن‌ها را بارگذاری کنید و درخواست را دوباره بفرستید.'
    } else {
      store.status = 'active'
      store.joinedAt = clock.iso()
      if (record.payout) record.payout.isVerified = true
    }
    push.send(owner, {
      notification: {
        title: isMissingPapers ? 'درخواست فروشندگی شما نیاز به اصلاح دارد' : 'فروشگاه شما فعال شد',
        body: store.name,
      },
      data: { type: 'market.seller', route: isMissingPapers ? '/market/seller/start' : '/market/seller' },
    })
  }

  return routes
}

const newStore = (owner: Customer, joinedAt: string): Store => ({
  slug: '',
  name: '',
  owner,
  status: 'draft',
  isBusiness: false,
  level: sellerLevels[0],
  joinedAt,
  workingHours: {},
  completedSales: 0,
  ratings: { positive: 0, all: 0 },
  otherFollowers: 0,
  followers: new Set(),
  coupons: [],
})
