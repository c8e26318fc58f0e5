import { samplePages } from '#backend/ai/hub/text-tools/sample-texts.ts'
import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Translations } from './translations.ts'

const texts = [
  { text: 'Your order will arrive in 3 days. Thank you for your patience.', platform: 'web' },
  { text: 'جلسه به فردا موکول شد. لطفاً گزارش را بفرستید.', platform: 'telegram' },
  { text: [...samplePages.values()][1]!, platform: 'web', isFile: true },
  { text: 'سلام، سفارش 4581 هنوز نرسیده است. لطفاً بررسی کنید.', platform: 'android' },
]

/** What the sample customer has had translated, on the site, in Telegram and out of a file, and words of their own. */
export function addSampleTranslations({ accounts, clock, runs }: Backend, translations: Translations): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const term = { case_sensitive: false, enabled: true, notes: null, do_not_translate: false }
  const persian = { source_language: 'fa', target_language: 'en' } as const
  const { glossary } = translations
  const brand = { id: 'brand0000001', name: 'قهوهٔ رستمی' }
  glossary.add(owner, { ...term, ...persian, source_term: 'دمی', target_term: 'pour-over' }, brand)
  glossary.add(owner, { ...term, ...persian, source_term: 'کیف پول', target_term: 'Varnelo Wallet', enabled: false })
  const english = { source_language: 'en', target_language: 'fa' } as const
  const kept = { ...term, ...english, source_term: 'Varnelo', target_term: null, do_not_translate: true }
  glossary.add(owner, { ...kept, case_sensitive: true, notes: 'نام برند' })

  for (const [index, { text, platform, isFile = false }] of texts.entries()) {
    const input = { text }
    const context = { owner, earlier: (id: string) => runs.find(owner, id) }
    const run = runs.start({ owner, key: `sample translation ${index}`, tool: 'natural_translator', input }, () => ({
      ...translations.planFor(input, context),
      credits: 0,
      stages: [],
    }))
    const made = translations.find(owner, run.id)
    made.request.isFile = isFile
    Object.assign(made, { platform, at: clock.iso(-(texts.length - index) * 3.4 * 86_400) })
  }
}
