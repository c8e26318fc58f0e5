/** As users choose from them. Each takes both languages; those with one column are read well by machines. */
export const templateList = [
  {
    key: 'clear',
    name: 'ساده و روشن',
    description: 'یک ستون با خط‌های نازک؛ برای هر شغلی مناسب است.',
    category: 'simple',
    languages: ['fa', 'en'],
    rtl: true,
    photo: false,
    ats_friendly: true,
    columns: 1,
  },
  {
    key: 'accent',
    name: 'رنگی',
    description: 'یک ستون، با نام و سرتیترهای رنگی.',
    category: 'modern',
    languages: ['fa', 'en'],
    rtl: true,
    photo: false,
    ats_friendly: true,
    columns: 1,
  },
  {
    key: 'compact',
    name: 'فشرده',
    description: 'سوابق زیاد را در یک صفحه جا می‌دهد.',
    category: 'simple',
    languages: ['fa', 'en'],
    rtl: true,
    photo: false,
    ats_friendly: true,
    columns: 1,
  },
  {
    key: 'sidebar',
    name: 'دوستونه',
    description: 'تماس و مهارت‌ها در کنار، سوابق در ستون اصلی؛ با عکس.',
    category: 'modern',
    languages: ['fa', 'en'],
    rtl: true,
    photo: true,
    ats_friendly: false,
    columns: 2,
  },
  {
    key: 'banner',
    name: 'سربرگ تیره',
    description: 'نام و عکس در سربرگی پررنگ که به چشم می‌آید.',
    category: 'creative',
    languages: ['fa', 'en'],
    rtl: true,
    photo: true,
    ats_friendly: false,
    columns: 1,
  },
] as const

/**
 * `as const` keeps each key as a literal, so this is a union of the listed keys and grows with the
 * list. Without it the type would widen to any string.
 */
export type TemplateKey = (typeof templateList)[number]['key']

/**
 * Takes any string, so that a key needn't be checked first. The comparison is exact: 'sidebar'
 * finds the template with two columns, while 'Sidebar' gives undefined, which the caller has to
 * handle.
 */
export const templateOf = (key: string) => templateList.find((template) => template.key === key)
