/** The page's title until the tool's own name is known; for `copyText`. */
export const socialToolTitle = (slug: string): string =>
  slug === 'reels_script_writer' ? 'سناریونویس ریلز' : 'کپشن‌ساز اینستاگرام'
