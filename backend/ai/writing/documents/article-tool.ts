import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { keysOf, labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import { fail } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { Outline } from './content.ts'
import { outlineOf } from './content.ts'
import { commonDefinition, writing } from './writing-definition.ts'
import type { WritingRequest } from './writing-request.ts'
import { commonInput, planning, stagesOf, type WritingWork } from './writing-work.ts'
import { planArticle, writeArticle } from './written-article.ts'

const types = optionsOf({
  blog: 'مقالهٔ وبلاگ',
  seo_article: 'مقالهٔ سئو',
  guide: 'راهنمای گام‌به‌گام',
  news: 'خبر و گزارش',
})
const purposes = optionsOf({ inform: 'آگاه کردن', seo: 'دیده شدن در جست‌وجو', sell: 'فروش محصول' })
const styles = optionsOf({ friendly: 'صمیمی', formal: 'رسمی', expert: 'تخصصی' })
const lengths = optionsOf({ short: 'کوتاه', medium: 'متوسط', long: 'بلند' })

/** An outline as its user has changed it. */
const outlineInput = z.strictObject({
  title: z.string(),
  sections: z
    .array(
      z.strictObject({
        id: z.string().optional(),
        heading: z.string().min(1),
        level: z.union([z.literal(2), z.literal(3)]),
        points: z.array(z.string()),
      }),
    )
    .min(1),
})

const articleInput = {
  ...commonInput,
  action: z.enum(['outline', 'quick', 'generate', 'section']),
  article_type: z.string().optional(),
  purpose: z.string().optional(),
  style: z.string().optional(),
  length: keysOf(lengths).optional(),
  research: z.string().optional(),
  audience: z.string().max(120).optional(),
  primary_keyword: z.string().max(80).optional(),
  secondary_keywords: z.array(z.string()).max(8).optional(),
  include_faq: z.boolean().optional(),
  outline: outlineInput.optional(),
}
type ArticleInput = z.output<z.ZodObject<typeof articleInput>>

export const articleTool = (work: WritingWork): AiTool =>
  aiTool({
    slug: 'article_writer',
    name: 'نوشتن مقاله',
    description: 'اول ساختار مقاله را با هم می‌چینیم، بعد متن نوشته می‌شود.',
    summary: 'از موضوع تا مقالهٔ مرتب',
    icon: 'article',
    resultKind: 'written_document',
    guestRuns: 2,
    price: 'مقالهٔ کامل 18 اعتبار، ساختار 3 اعتبار، هر بخش دوباره 4 اعتبار',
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
          ? optionsOf({ outline: 'ساختار' })
          : optionsOf({ outline: 'ساختار', quick: 'نگارش سریع', generate: 'نگارش', section: 'بخش' }),
        types,
        purposes,
        styles,
        lengths,
        research: optionsOf({ none: 'بدون جست‌وجو' }),
        max_keywords: 8,
        max_sections: 12,
      },
    }),
    input: articleInput,
    start(input, context) {
      const { owner } = context
      if (input.action !== 'outline' && !owner.customer) fail('AUTH_REQUIRED', 401, 'برای نگارش مقاله وارد شوید.')
      if (input.action === 'section') return work.rewriteSection(input, context)
      const known = input.written_document_id ? work.documents.find(owner, input.written_document_id) : undefined
      const request = known?.request ?? {
        ...work.requestOf(input, context, wishesOf(input)),
        article: articleOf(input),
      }
      const title = request.topic || request.texts[0]!.name
      const document = known ?? work.documents.create({ request, tool: 'article_writer', title, owner })
      const plan = async (): Promise<Outline | string> => {
        const { problem, ...planned } = await planArticle(work.model, request)
        return problem ?? outlineOf(planned)
      }

      if (input.action === 'outline') {
        return work.planFor(document, { stages: [planning], credits: 3 }, async () => {
          const outline = await plan()
          if (typeof outline === 'string') return work.refuse(document, outline)
          Object.assign(document, { outline, title: outline.title, status: 'outline_ready' })
          return outline.sections.map(({ heading }) => heading).join('\n')
        })
      }
      return work.planFor(document, { stages: stagesOf(request), credits: 18 }, async () => {
        const outline = input.outline ? withIds(input.outline) : await plan()
        if (typeof outline === 'string') return work.refuse(document, outline)
        const text = await writeArticle(work.model, request, outline)
        document.outline = outline
        return work.keep(document, text)
      })
    },
  })

const withIds = ({ title, sections }: z.output<typeof outlineInput>): Outline => ({
  title,
  sections: sections.map(({ id = newId('sec'), ...section }) => ({ ...section, id })),
})

const labels = (options: readonly { key: string; label: string }[], key?: string) => labelOf(options, key) ?? undefined

/** What the form says about an article beside its topic. */
const wishesOf = (input: ArticleInput): Record<string, string | undefined> => ({
  type: labels(types, input.article_type),
  purpose: labels(purposes, input.purpose),
  style: labels(styles, input.style),
  reader: input.audience,
  'other keywords': input.secondary_keywords?.join('، '),
})

/** As the form shows it: articles that are to be found have questions too, unless their user says otherwise. */
function articleOf(input: ArticleInput): WritingRequest['article'] {
  const { article_type: type, purpose, length = 'medium', include_faq: questions, primary_keyword: keyword } = input
  const search = type === 'seo_article' || purpose === 'seo'
  return { length, questions: questions ?? search, search, keyword }
}
