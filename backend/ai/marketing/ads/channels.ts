/**
 * Holds what sets one advertising channel apart from another: its parts, their limits and what the
 * model is told of it. The form, the schema for the model's answer, the length checks and the
 * placing of hooks all draw on this one list. Other code goes by a channel's key and looks the
 * rest up through channelOf. A hook goes into the "hook" part if there is one, else into the
 * headline: "general" gives "hook", "telegram" gives "headline", and "sms", with a body alone,
 * gives none.
 */
export type AdPart = 'headline' | 'subheadline' | 'hook' | 'body' | 'primary_benefit' | 'cta' | 'short_copy'
export type AdParts = Partial<Record<AdPart, string>>

/**
 * A part without an entry in limits has no limit of its own: on Instagram that is the "cta". Each
 * channel needs a part other than "cta", because lastOf in written-ad.ts counts on finding one.
 */
interface Channel {
  key: string
  label: string
  parts: AdPart[]
  /** What a model is told of it: above all how readers can answer there. */
  about: string
  /** In characters. */
  limits: Partial<Record<AdPart, number>>
}

/** Where ads stand, what they consist of there and how much room they have. */
export const channels: Channel[] = [
  {
    key: 'general',
    label: 'عمومی',
    about: 'for any place; readers can write to them',
    parts: ['headline', 'hook', 'body', 'cta'],
    limits: { headline: 60 },
  },
  {
    key: 'instagram',
    label: 'اینستاگرام',
    about: 'the text of an advertisement on Instagram; readers write to them there («دایرکت»)',
    parts: ['hook', 'body', 'cta'],
    limits: { hook: 125, body: 1500 },
  },
  {
    key: 'telegram',
    label: 'تلگرام',
    about: 'a message in a channel on Telegram; readers write to them there',
    parts: ['headline', 'body', 'cta'],
    limits: { headline: 60, body: 900 },
  },
  {
    key: 'sms',
    label: 'پیامک',
    about: 'a text message; readers can’t answer it, and a link or number stands there only if it is given',
    parts: ['body'],
    limits: { body: 110 },
  },
  {
    key: 'website_banner',
    label: 'بنر سایت',
    about: 'a banner on a website: two short lines and a button',
    parts: ['headline', 'subheadline', 'cta'],
    limits: { headline: 32, subheadline: 60, cta: 18 },
  },
  {
    key: 'landing_page',
    label: 'صفحهٔ فرود',
    about: 'the page that an advertisement leads to; its button leads on',
    parts: ['headline', 'subheadline', 'primary_benefit', 'body', 'cta'],
    limits: { headline: 60, subheadline: 110, primary_benefit: 80 },
  },
  {
    key: 'push_notification',
    label: 'اعلان گوشی',
    about: 'a notice on the phone; readers can only press it',
    parts: ['headline', 'body'],
    limits: { headline: 40, body: 100 },
  },
]

/**
 * An unknown key gets the first entry, so "general" has to stay at the top of the list.
 */
export const channelOf = (key: string): Channel => channels.find((channel) => channel.key === key) ?? channels[0]!
export const adParts = (channel: string): AdPart[] => channelOf(channel).parts

/** The part that a hook stands in; none where it is the first line of the text. */
export const hookPartOf = (channel: string): AdPart | undefined =>
  (['hook', 'headline'] as const).find((part) => adParts(channel).includes(part))

/**
 * Being a Record over AdPart, this doesn't compile until a newly added part has its label.
 */
export const partLabels: Record<AdPart, string> = {
  headline: 'تیتر',
  subheadline: 'زیرتیتر',
  hook: 'شروع',
  body: 'متن',
  primary_benefit: 'مزیت اصلی',
  cta: 'دعوت به اقدام',
  short_copy: 'متن کوتاه',
}
