import { optionsOf } from '#backend/ai/hub/options.ts'
export const sections = optionsOf({
  product_title: 'عنوان محصول',
  short_description: 'توضیح کوتاه',
  full_description: 'توضیح کامل',
  key_features: 'ویژگی‌ها',
  key_benefits: 'نکته‌ها و مزیت‌ها',
  how_to_use: 'روش استفاده',
  important_notes: 'نکته‌های مهم',
  faq: 'پرسش‌های متداول',
  seo_title: 'عنوان سئو',
  meta_description: 'توضیح متا',
  keywords: 'کلمه‌های کلیدی',
})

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
