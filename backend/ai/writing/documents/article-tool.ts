import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { fail } from '#backend/core/answers.ts'
import { outlineInput, withIds, writtenFrom } from './own-outline.ts'
import { textFor } from './texts/text-for.ts'
import { contentOf, outlineOf } from './texts/written-text.ts'
import { commonDefinition, option, writing } from './writing-definition.ts'
import { commonInput, detailsOf, outlinePrice, planning, stagesOf, type WritingWork } from './writing-work.ts'

export const articleTool = (work: WritingWork): AiTool =>
  aiTool({
    slug: 'article_writer',
    name: 'نوشتن مقاله',
    description: 'اول ساختار مقاله را با هم می‌چینیم، بعد متن از نکته‌ها و نوشته‌های خودتان ساخته می‌شود.',
    summary: 'از نکته‌های شما تا مقالهٔ مرتب',
    icon: 'article',
    resultKind: 'written_document',
    guestRuns: 2,
    price: 'مقالهٔ کامل 18 اعتبار؛ ساختار، چارچوب یا مرتب کردن متن خودتان 3 اعتبار',
    definition: (isGuest) => ({
      ...commonDefinition(isGuest),
      submit_label: 'ساخت ساختار مقاله',
      busy_label: 'در حال نگارش مقاله…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'موضوع مقاله',
          placeholder: 'مثلاً: تقویم محتوا برای فروشگاه کوچک',
          min_chars: 3,
          max_chars: 300,
        },
        { key: 'length', type: 'choice', label: 'طول', default: 'medium' },
      ],
      writing: { ...writing, sign_in_to_write: true },
      article: {
        actions: isGuest
          ? [option('outline', 'ساختار')]
          : [
              option('outline', 'ساختار'),
              option('quick', 'نگارش سریع'),
              option('generate', 'نگارش'),
              option('section', 'بخش'),
            ],
        types: [
          option('blog', 'مقالهٔ وبلاگ'),
          option('seo_article', 'مقالهٔ سئو'),
          option('guide', 'راهنمای گام‌به‌گام'),
          option('news', 'خبر و گزارش'),
        ],
        purposes: [option('inform', 'آگاه کردن'), option('seo', 'دیده شدن در جست‌وجو'), option('sell', 'فروش محصول')],
        styles: [option('friendly', 'صمیمی'), option('formal', 'رسمی'), option('expert', 'تخصصی')],
        lengths: [option('short', 'کوتاه'), option('medium', 'متوسط'), option('long', 'بلند')],
        research: [option('none', 'بدون جست‌وجو')],
        max_keywords: 8,
        max_sections: 12,
      },
    }),
    input: {
      ...commonInput,
      action: z.enum(['outline', 'quick', 'generate', 'section']),
      article_type: z.string().optional(),
      purpose: z.string().optional(),
      style: z.string().optional(),
      length: z.string().optional(),
      research: z.string().optional(),
      audience: z.string().max(120).optional(),
      primary_keyword: z.string().max(80).optional(),
      secondary_keywords: z.array(z.string()).max(8).optional(),
      include_faq: z.boolean().optional(),
      outline: outlineInput.optional(),
    },
    start(input, context) {
      const { owner } = context
      if (input.action !== 'outline' && !owner.customer) fail('AUTH_REQUIRED', 401, 'برای نگارش مقاله وارد شوید.')
      if (input.action === 'section') return work.rewriteSection(input, context)
      const known = input.written_document_id ? work.documents.find(owner, input.written_document_id) : undefined
      const text = known?.sample ?? textFor('article_writer', work.requestOf(input, context, wishesOf(input)))
      if (typeof text === 'string') return { finish: () => failedRun(text) }
      const { outline } = input
      const content = outline ? writtenFrom(outline, text) : contentOf(text)
      if (content.sections.every(({ paragraphs }) => paragraphs.length === 0))
        return { finish: () => failedRun(noPoints) }
      const document = known ?? work.documents.add({ ...detailsOf('article_writer', text), owner })

      if (input.action === 'outline') {
        return work.planFor(document, { stages: [planning], credits: outlinePrice }, () => {
          document.outline = outlineOf(text)
          document.status = 'outline_ready'
          return document.outline.sections.map(({ heading }) => heading).join('\n')
        })
      }
      return work.planFor(document, { stages: stagesOf(text), credits: text.kind ? outlinePrice : 18 }, () => {
        if (outline) document.outline = withIds(outline)
        if (input.include_faq === false) content.faq = []
        return work.writeText(document, content)
      })
    },
  })

const noPoints =
  'زیر عنوان‌ها هنوز نکته‌ای از خودتان نیست. به‌جای پرسش‌های راهنما چند نکته بنویسید، یا متن و فایلتان را در «منابع شما» بگذارید؛ مقاله از همان‌ها ساخته می‌شود.'

/** What the form says about an article beside its topic. */
const wishesOf = (input: { audience?: string; primary_keyword?: string; secondary_keywords?: string[] }): string[] =>
  [
    ['مخاطب', input.audience],
    ['کلمهٔ کلیدی اصلی', input.primary_keyword],
    ['کلمه‌های کلیدی فرعی', input.secondary_keywords?.join('، ')],
  ].flatMap(([label, value]) => (value ? [`${label}: ${value}`] : []))
