/*
 * Answers the home screen in one call: services, product sections, slides and, for somebody signed
 * in, a summary of the account. Sections and slides are made once while the routes are set up and
 * are shared by all requests. The account part is read afresh for each request, as balance, orders
 * and credits change in between.
 */
import { productSummaryJson } from '#backend/catalog/catalog-json.ts'
import { pictureAddresses } from '#backend/catalog/picture-addresses.ts'
import { sampleCatalog } from '#backend/catalog/sample-catalog.ts'
import type { Customer } from '#backend/core/accounts.ts'
import { type Json, ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'
import { creditLabel } from '#backend/core/credits.ts'
import type { Files } from '#backend/core/files.ts'
import { money } from '#backend/core/money.ts'
import { orderSummaryJson } from '#backend/core/order-json.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { popularOffers } from '#backend/numbers/number-catalog.ts'
import { offerJson } from '#backend/numbers/number-json.ts'
import type { Feature } from '#backend/parts.ts'
import { bannerPicture, bannerSizes, homeBanners } from '#backend/pictures/home-banners.ts'

export const homeRoutes: Feature = ({ accounts, credits, files, notifications, orders, startConfig, wallets }) => {
  const routes = newRoutes()
  // The sample customer must exist before this feature is set up, or the next line has nobody to
  // give credits to.
  const sample = accounts.byMobile(sampleMobile)!
  // Belongs to the setup and not to a request, so opening the home screen adds no credits.
  credits.add(sample, 'purchased', 900)
  credits.add(sample, 'promotional', 300, { days: 12 })

  const picture = pictureAddresses(files)
  // Changes to the catalog or the popular offers after this point do not show until the routes are
  // built again.
  const sections = [
    {
      key: 'gift_cards',
      items: sampleCatalog()
        .slice(0, 8)
        .map((product) => productSummaryJson(product, picture)),
    },
    { key: 'virtual_numbers', items: popularOffers.map((offer) => offerJson({ files }, offer)) },
  ]
  const slides = slidesJson(files)

  // Takes the first three orders in the sequence that orders.of gives them.
  const accountJson = (customer: Customer): Json => ({
    wallet: money(wallets.balance(customer)),
    unread_notifications: notifications.unreadOf(customer),
    recent_orders: orders.of(customer).slice(0, 3).map(orderSummaryJson),
    ai_credits: { label: `${creditLabel(credits.available(customer))} اعتبار` },
  })

  // For a guest the customer is undefined; spreading that adds nothing, so the answer has no
  // "account" key at all.
  routes.get('/home', (c) => {
    const { customer } = c.var
    return ok(c, {
      ...(customer && { account: accountJson(customer) }),
      services: startConfig.answer.features,
      sections,
      slides,
      slider: { interval: 5000, autoplay: true },
    })
  })

  return routes
}

/**
 * Ids follow the position, from 1, so moving a banner in the list changes its id. Each banner's
 * two pictures are added to the files here, once per setup.
 */
const slidesJson = (files: Files): Json[] =>
  homeBanners.map((banner, index) => ({
    id: index + 1,
    alt: `${banner.title.join(' ')}: ${banner.text}`,
    url: `varnelo:/${banner.path}`,
    images: {
      tablet: { src: files.add(bannerPicture(banner, 'tablet'), 'image/webp'), ...bannerSizes.tablet },
      desktop: { src: files.add(bannerPicture(banner, 'desktop'), 'image/webp'), ...bannerSizes.desktop },
    },
  }))
