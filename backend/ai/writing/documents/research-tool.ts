import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { textFor } from './texts/text-for.ts'
import { contentOf } from './texts/written-text.ts'
import { commonDefinition, option } from './writing-definition.ts'
import { commonInput, detailsOf, outlinePrice, stagesOf, type WritingWork } from './writing-work.ts'

export const researchTool = (work: WritingWork): AiTool =>
  aiTool({
    slug: 'research_writer',
    name: 'نوشتن تحقیق',
    description: 'از متن و فایل‌های شما گزارشی با ارجاع شماره‌دار می‌سازد؛ بدون آن‌ها، طرح تحقیق را می‌نویسد.',
    summary: 'گزارش با ارجاع از متن و فایل خودتان',
    icon: 'research',
    resultKind: 'written_document',
    guestRuns: 1,
    price: 'گزارش کامل 30 اعتبار، گزارش کوتاه 12 اعتبار؛ چارچوب یا مرتب کردن متن خودتان 3 اعتبار',
    definition: (isGuest) => ({
      ...commonDefinition(isGuest),
      submit_label: 'شروع تحقیق',
      busy_label: 'در حال تحقیق…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'پرسش یا موضوع تحقیق',
          placeholder: 'مثلاً: دورکاری چه اثری بر بهره‌وری دارد؟',
          min_chars: 5,
          max_chars: 400,
        },
      ],
      research: {
        stages: ['planning', 'fetching_sources', 'writing'],
        actions: isGuest ? [option('research', 'تحقیق')] : [option('research', 'تحقیق'), option('section', 'بخش')],
        modes: [
          { key: 'brief', label: 'گزارش کوتاه', min_sources: 1 },
          { key: 'full', label: 'گزارش کامل', min_sources: 1 },
        ],
        default_mode: 'full',
      },
    }),
    input: {
      ...commonInput,
      action: z.enum(['research', 'section']),
      mode: z.enum(['brief', 'full']).optional(),
      recent_only: z.boolean().optional(),
    },
    start(input, context) {
      if (input.action === 'section') return work.rewriteSection(input, context)
      const isBrief = input.mode === 'brief'
      const text = textFor('research_writer', { ...work.requestOf(input, context), isBrief })
      if (typeof text === 'string') return { finish: () => failedRun(text) }
      const document = work.documents.add({
        ...detailsOf('research_writer', text),
        owner: context.owner,
        mode: input.mode ?? 'full',
        citationStyle: input.citation_style,
      })
      return work.planFor(
        document,
        { stages: stagesOf(text), credits: text.kind ? outlinePrice : isBrief ? 12 : 30 },
        () => {
          const content = contentOf(text)
          if (isBrief && !text.kind) content.sections.splice(2, 7)
          return work.writeText(document, content)
        },
      )
    },
  })
