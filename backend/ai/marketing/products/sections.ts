export const sections = [
  { key: 'product_title', label: 'عنوان محصول' },
  { key: 'short_description', label: 'توضیح کوتاه' },
  { key: 'full_description', label: 'توضیح کامل' },
  { key: 'key_features', label: 'ویژگی‌ها' },
  { key: 'key_benefits', label: 'نکته‌ها و مزیت‌ها' },
  { key: 'how_to_use', label: 'روش استفاده' },
  { key: 'important_notes', label: 'نکته‌های مهم' },
  { key: 'faq', label: 'پرسش‌های متداول' },
  { key: 'seo_title', label: 'عنوان سئو' },
  { key: 'meta_description', label: 'توضیح متا' },
  { key: 'keywords', label: 'کلمه‌های کلیدی' },
]

export const sectionLabels = Object.fromEntries(sections.map(({ key, label }) => [key, label]))

/** Sections that are shown together. */
export const tabs = [
  {
    key: 'description',
    label: 'توضیحات',
    sections: ['product_title', 'short_description', 'full_description', 'key_features', 'key_benefits'],
  },
  { key: 'use', label: 'استفاده', sections: ['how_to_use', 'important_notes'] },
  { key: 'faq', label: 'پرسش‌ها', sections: ['faq'] },
  { key: 'seo', label: 'سئو', sections: ['seo_title', 'meta_description', 'keywords'] },
]

export const scopes = [
  { key: 'all', label: 'همهٔ بخش‌ها', default: true },
  { key: 'short', label: 'عنوان و توضیح کوتاه' },
  { key: 'page', label: 'متن صفحهٔ محصول' },
]

const inTab = (key: string) => tabs.find((tab) => tab.key === key)!.sections

export function sectionsFor(scope: string | undefined, { seo, faq }: { seo: boolean; faq: boolean }): string[] {
  const main =
    scope === 'short'
      ? ['product_title', 'short_description']
      : scope === 'page'
        ? inTab('description')
        : [...inTab('description'), ...inTab('use')]
  return [...main, ...(faq ? inTab('faq') : []), ...(seo ? inTab('seo') : [])]
}
