import { languageOf } from '#backend/ai/hub/languages.ts'
import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Made, Translations } from './translations.ts'

interface Sample {
  segments: [source: string, target: string][]
  platform: string
  isFile?: boolean
  casual?: string
  unclear?: string[]
}

const samples: Sample[] = [
  {
    segments: [
      ['Your order will arrive in 3 days.', 'سفارش شما ۳ روز دیگر می‌رسد.'],
      ['Thank you for your patience.', 'از شکیبایی شما سپاسگزاریم.'],
    ],
    casual: 'سفارشت ۳ روز دیگه می‌رسه. ممنون که صبر می‌کنی.',
    platform: 'web',
  },
  {
    segments: [
      ['جلسه به فردا موکول شد.', 'The meeting has been postponed until tomorrow.'],
      ['لطفاً گزارش را بفرستید.', 'Please send the report.'],
    ],
    platform: 'telegram',
  },
  {
    segments: [
      ['فروشگاه‌های کوچک برای شروع به سایت گران نیاز ندارند.', 'Small shops don’t need an expensive website to start.'],
      ['هزینهٔ پنهان ارسال، مشتری را پشیمان می‌کند.', 'Hidden shipping costs make customers change their minds.'],
    ],
    platform: 'web',
    isFile: true,
  },
  {
    segments: [
      ['سلام، سفارش 4581 رسید.', 'Hello, order 4581 has arrived.'],
      ['شیر خراب است.', 'The milk has gone bad.'],
    ],
    casual: 'Hi, order 4581 is here. The milk’s bad.',
    unclear: ['شیر'],
    platform: 'android',
  },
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

  for (const [index, sample] of samples.entries()) {
    const made = madeOf(sample)
    const { text, isFile } = made.request
    const request = { owner, key: `sample translation ${index}`, tool: 'natural_translator', input: { text } }
    const run = runs.start(request, () => ({
      members: { input: isFile ? '' : text },
      finish: (run) => translations.keep(run, made),
    }))
    const at = clock.iso(-(samples.length - index) * 3.4 * 86_400)
    Object.assign(translations.find(owner, run.id), { platform: sample.platform, at })
  }
}

function madeOf({ segments, isFile = false, casual, unclear = [] }: Sample): Pick<Made, 'request' | 'translation'> {
  const joined = (side: 0 | 1) => segments.map((pair) => pair[side]).join(' ')
  const from = languageOf(joined(0))
  return {
    request: {
      text: joined(0),
      isFile,
      isRecording: false,
      isDetected: true,
      from,
      to: from === 'fa' ? 'en' : 'fa',
      manner: 'natural',
      use: null,
      domain: 'general',
      brandId: undefined,
      usesGlossary: true,
      wantsAlternatives: true,
      isPrecise: false,
      price: 1,
    },
    translation: {
      text: joined(1),
      segments: segments.map(([source, target]) => ({ source, target })),
      others: casual ? { casual } : {},
      unclear,
      usedTerms: [],
    },
  }
}
