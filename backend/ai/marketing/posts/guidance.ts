import type { Json } from '#backend/core/answers.ts'

interface Rule {
  key: string
  category_label: string
  rule_type: 'policy' | 'best_practice'
  rule_type_label: string
  title: string
  user_message: string
  source: { title: string; url: string; authority_label: string }
  /** Where it holds for one kind of content only. */
  only?: 'instagram_reel_script' | 'instagram_caption'
}

const instagram = (title: string, page: string) => ({
  title,
  url: `https://help.instagram.com/${page}`,
  authority_label: 'راهنمای رسمی اینستاگرام',
})

const policy = { rule_type: 'policy', rule_type_label: 'سیاست اینستاگرام' } as const
const practice = { rule_type: 'best_practice', rule_type_label: 'روش خوب' } as const

export const contestRule: Rule = {
  key: 'promotion',
  category_label: 'مسابقه و قرعه‌کشی',
  ...policy,
  title: 'مسابقه به نام شماست، نه اینستاگرام',
  user_message: 'شرایط شرکت را بنویسید و روشن کنید که اینستاگرام در این مسابقه نقشی ندارد.',
  source: instagram('Promotion Guidelines', '179379842258600'),
}

/** Only what anybody can look up. */
const rules: Rule[] = [
  contestRule,
  {
    key: 'own_content',
    category_label: 'حق نشر',
    ...policy,
    title: 'عکس و ویدئو باید مال خودتان باشد',
    user_message: 'فقط چیزی را منتشر کنید که خودتان ساخته‌اید یا اجازهٔ انتشارش را دارید.',
    source: instagram('Community Guidelines', '477434105621119'),
  },
  {
    key: 'no_spam',
    category_label: 'رفتار با مخاطب',
    ...policy,
    title: 'لایک و دنبال‌کنندهٔ ساختگی نخواهید',
    user_message: 'خریدن لایک و دنبال‌کننده و فرستادن پیام تبلیغاتی تکراری خلاف قواعد است.',
    source: instagram('Community Guidelines', '477434105621119'),
  },
  {
    key: 'readable',
    category_label: 'خوانایی',
    ...practice,
    title: 'حرف اصلی در خط اول',
    user_message: 'از کپشن فقط آغازش دیده می‌شود؛ بقیه پشت «بیشتر» می‌ماند.',
    source: { title: 'Instagram for creators', url: 'https://creators.instagram.com/', authority_label: 'اینستاگرام' },
    only: 'instagram_caption',
  },
  {
    key: 'captions_on_video',
    category_label: 'دسترس‌پذیری',
    ...practice,
    title: 'گفتار را روی تصویر هم بنویسید',
    user_message: 'خیلی‌ها ریلز را بی‌صدا می‌بینند؛ نوشتهٔ روی تصویر حرف شما را می‌رساند.',
    source: { title: 'Instagram for creators', url: 'https://creators.instagram.com/', authority_label: 'اینستاگرام' },
    only: 'instagram_reel_script',
  },
  {
    key: 'few_hashtags',
    category_label: 'هشتگ',
    ...practice,
    title: 'هشتگ کم و مرتبط',
    user_message: 'چند هشتگ که واقعاً به موضوع مربوط است از فهرستی بلند بهتر کار می‌کند.',
    source: { title: 'Instagram for creators', url: 'https://creators.instagram.com/', authority_label: 'اینستاگرام' },
  },
]

export const verifiedAt = '2026-12-20'
export const guidanceVersion = '2026.12'
export const disclaimer = 'این راهنما کمک می‌کند چیزی از قلم نیفتد؛ مسئولیت انتشار با خود شماست.'

/** What is known of Instagram's rules. */
export class PublishingGuidance {
  /** Journeys switch it off. */
  isAvailable = true

  json(contentType: string | undefined): Json {
    const shown = rules
      .filter(({ only }) => !only || !contentType || only === contentType)
      .map(({ only, ...rule }) => ({ ...rule, version: guidanceVersion, last_verified_at: verifiedAt }))
    const of = (type: Rule['rule_type']) => (this.isAvailable ? shown.filter((rule) => rule.rule_type === type) : [])
    return {
      available: this.isAvailable,
      last_verified_at: this.isAvailable ? verifiedAt : null,
      policies: of('policy'),
      best_practices: of('best_practice'),
      disclaimer,
    }
  }
}
