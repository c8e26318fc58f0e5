import type { AdBrief, AdPart } from '../text/ad.ts'

interface Channel {
  key: string
  label: string
  parts: AdPart[]
  answer: AdBrief['answer']
  /** In characters. */
  limits: Partial<Record<AdPart, number>>
}

/** Where ads stand, what they consist of there and how much room they have. */
export const channels: Channel[] = [
  {
    key: 'general',
    label: 'عمومی',
    answer: 'message',
    parts: ['headline', 'hook', 'body', 'cta'],
    limits: { headline: 60 },
  },
  {
    key: 'instagram',
    label: 'اینستاگرام',
    answer: 'direct',
    parts: ['hook', 'body', 'cta'],
    limits: { hook: 125, body: 1500 },
  },
  {
    key: 'telegram',
    label: 'تلگرام',
    answer: 'message',
    parts: ['headline', 'body', 'cta'],
    limits: { headline: 60, body: 900 },
  },
  { key: 'sms', label: 'پیامک', answer: 'link', parts: ['body', 'cta'], limits: { body: 110, cta: 24 } },
  {
    key: 'website_banner',
    label: 'بنر سایت',
    answer: 'link',
    parts: ['headline', 'subheadline', 'cta'],
    limits: { headline: 32, subheadline: 60, cta: 18 },
  },
  {
    key: 'landing_page',
    label: 'صفحهٔ فرود',
    answer: 'link',
    parts: ['headline', 'subheadline', 'primary_benefit', 'body', 'cta'],
    limits: { headline: 60, subheadline: 110, primary_benefit: 80 },
  },
  {
    key: 'push_notification',
    label: 'اعلان گوشی',
    answer: 'link',
    parts: ['headline', 'body'],
    limits: { headline: 40, body: 100 },
  },
]

export const channelOf = (key: string): Channel => channels.find((channel) => channel.key === key) ?? channels[0]!
export const adParts = (channel: string): AdPart[] => channelOf(channel).parts

export const partLabels: Record<AdPart, string> = {
  headline: 'تیتر',
  subheadline: 'زیرتیتر',
  hook: 'شروع',
  body: 'متن',
  primary_benefit: 'مزیت اصلی',
  cta: 'دعوت به اقدام',
  short_copy: 'متن کوتاه',
}
