import type { Json } from '#backend/core/answers.ts'
import { cardBanks, ibanBanks } from '#backend/core/banks.ts'
import { money } from '#backend/core/money.ts'
import { cataloguePicture } from '#backend/pictures/catalogue-pictures.ts'
import { type Product, priceOf, type SellTerms, type Variant } from './product.ts'

/** Gives a picture of a product its address, with or without what stands behind the goods. */
export type PictureAddress = (product: Product, cutOut: boolean) => string

const orders = 'https://varnelo.example/pay'

/** A product as a row of a list. */
export function productSummaryJson(product: Product, picture: PictureAddress): Json {
  const { slug, type, name, nameEn, tagline, badges = [], variants } = product
  const offered = variants.filter(({ soldOut }) => !soldOut)
  const cheapest = Math.min(...offered.map((variant) => priceOf(variant, smallestAmount(variant)).total))
  const isAny = offered.every(({ amount }) => amount === undefined)
  return {
    type,
    slug,
    name,
    name_en: nameEn,
    tagline,
    image: { url: cataloguePicture(slug) ?? picture(product, false), transparent_url: picture(product, true) },
    badges: [...(isInstant(product) ? ['تحویل آنی'] : []), ...badges].map((label) => ({ label })),
    instant: isInstant(product),
    price_from: offered.length > 0 && !isOnlyBought(product) ? money(cheapest) : null,
    unit_label: isAny && offered[0] ? `از ${smallestAmount(offered[0])} ${offered[0].currency}` : null,
    available: offered.length > 0,
  }
}

/** Goods that customers sell to the shop and cannot buy from it. */
export const isOnlyBought = ({ directions }: Product) => directions?.[0] === 'sell'

const isInstant = (product: Product) => !product.hours && !isOnlyBought(product)

const smallestAmount = ({ amount, custom }: Variant) => Number(amount ?? custom?.min)

/** The whole product, as its page needs it. */
export function productJson(product: Product, picture: PictureAddress): Json {
  const {
    slug,
    type,
    nameEn,
    summary,
    description,
    hours,
    variants,
    sell,
    companion,
    unitLabel,
    quickLinks = [],
  } = product
  const [first] = variants
  const { unitPrice, service = 0 } = first!
  const regions = new Map(variants.map(({ region }) => [region.code, region]))
  return {
    ...productSummaryJson(product, picture),
    summary: summary ?? usualTexts[type].summary(nameEn),
    description: description ?? usualTexts[type].description,
    unit: unitLabel
      ? {
          label: unitLabel,
          price: money(unitPrice),
          service_per_unit: money(service),
          payable_per_unit: money(unitPrice + service),
          base_currency: 'USD',
          rate_adjustment_percent: 0,
        }
      : null,
    regions: [...regions.values()].map((region) => ({
      ...region,
      count: variants.filter((variant) => variant.region.code === region.code).length,
    })),
    variants: variants.map((variant) => variantJson(variant, hours)),
    delivery: { instant: isInstant(product), manual_sla_hours: hours ?? null },
    price_note: 'قیمت نهایی پیش از پرداخت محاسبه و به شما نشان داده می‌شود.',
    directions: product.directions ?? (sell ? ['buy', 'sell'] : ['buy']),
    sell: sell ? sellJson(sell) : null,
    quick_links: quickLinks.map((amount) => ({
      url: `${orders}/${slug}/${amount}`,
      label: `${amount} ${first!.currency}`,
      price: money(priceOf(first!, amount).total),
    })),
    companion: companion
      ? { slug: companion.slug, text: companion.text, name: companionNames.get(companion.slug) }
      : null,
    web_url: `https://varnelo.example/gift-cards/${slug}`,
  }
}

/** For goods that need no words of their own. */
const usualTexts = {
  gift_card: {
    summary: (name: string) => `کد رسمی ${name}، برای حساب‌های همان کشور. کد در صفحهٔ سفارش شما نشان داده می‌شود.`,
    description:
      'کد را در بخش Redeem یا Gift Card حساب خود وارد کنید.\nمبلغ همان لحظه به موجودی حساب اضافه می‌شود.\nکشور کارت باید با کشور حساب شما یکی باشد.',
  },
  subscription: {
    summary: (name: string) => `اشتراک رسمی ${name} روی حساب خودتان فعال می‌شود؛ رمز عبور نمی‌خواهیم.`,
    description:
      'مدت اشتراک را انتخاب کنید و ایمیل حساب خود را بنویسید.\nاشتراک را پیش از پایان هم می‌توانید تمدید کنید.',
  },
  top_up: {
    summary: (name: string) => `اعتبار ${name} مستقیم به حساب بازی شما اضافه می‌شود؛ فقط شناسهٔ بازیکن لازم است.`,
    description:
      'شناسهٔ بازیکن را از صفحهٔ پروفایل بازی کپی کنید.\nپس از پرداخت، بازی را یک بار ببندید و باز کنید تا اعتبار را ببینید.',
  },
}

const companionNames = new Map([
  ['apple-music', 'اشتراک اپل موزیک'],
  ['telegram-stars', 'استارز تلگرام'],
  ['utopia-top-up', 'شارژ مستقیم یوتوپیا'],
  ['uusd-gift-card', 'گیفت کارت UUSD'],
  ['visa-recharge', 'شارژ ویزا کارت'],
])

function variantJson(variant: Variant, hours: number | undefined): Json {
  const { id, label, region, currency, amount, custom, fields = [], soldOut = false } = variant
  return {
    id,
    sku: id.toUpperCase(),
    label,
    region,
    face_currency: currency,
    face_amount: amount ?? null,
    custom_amount: custom
      ? { min: String(custom.min), max: String(custom.max), decimals: custom.decimals, step: '1' }
      : null,
    quick_amounts: custom?.quick.map(String) ?? [],
    required_fields: fields.map(({ key, label, type, placeholder = null, help = null }) => ({
      key,
      label,
      type,
      placeholder,
      help,
    })),
    in_stock: !soldOut,
    indicative_price: amount === undefined ? null : money(priceOf(variant, Number(amount)).total),
    delivery_eta: hours ? 'هر روز از ساعت 9 تا 24.' : 'تحویل آنی و خودکار پس از پرداخت.',
  }
}

const sellJson = ({ variantId, currency, unitPrice, min, max }: SellTerms): Json => ({
  variant_id: variantId,
  face_currency: currency,
  custom_amount: { min: String(min), max: String(max), decimals: 2, step: '0.01' },
  quick_amounts: ['10', '20', '50', '100'],
  unit_price: money(unitPrice),
  payout_methods: ['wallet', 'bank'],
  voucher_help: 'کد را همان‌طور که هست وارد کنید؛ فاصله و خط تیره مهم نیست.',
  bank_note: 'واریز بانکی در نخستین چرخهٔ پایا انجام می‌شود.',
  banks: { iban: ibanBanks, card: cardBanks },
})
