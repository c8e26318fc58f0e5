import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { optionsOf } from '#backend/ai/hub/options.ts'
import { commonDefinition } from './writing-definition.ts'
import { commonInput, stagesOf, type WritingWork } from './writing-work.ts'
import { writeReport } from './written-report.ts'

export const researchTool = (work: WritingWork): AiTool =>
  aiTool({
    slug: 'research_writer',
    name: 'نوشتن تحقیق',
    description: 'از متن و فایل‌های شما گزارشی با ارجاع شماره‌دار می‌نویسد.',
    summary: 'گزارش با ارجاع از متن و فایل خودتان',
    icon: 'research',
    resultKind: 'written_document',
    guestRuns: 1,
    price: 'گزارش کامل 30 اعتبار، گزارش کوتاه 12 اعتبار، هر بخش دوباره 4 اعتبار',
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
        actions: isGuest ? optionsOf({ research: 'تحقیق' }) : optionsOf({ research: 'تحقیق', section: 'بخش' }),
        modes: [
          { key: 'brief', label: 'گزارش کوتاه', min_sources: 0 },
          { key: 'full', label: 'گزارش کامل', min_sources: 0 },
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
      const request = work.requestOf(input, context, {
        sources: input.recent_only ? 'only recent ones: what may be out of date is named as a limitation' : undefined,
      })
      const document = work.documents.create({
        request,
        tool: 'research_writer',
        title: request.topic || request.texts[0]!.name,
        owner: context.owner,
        mode: input.mode ?? 'full',
        citationStyle: input.citation_style,
      })
      return work.planFor(document, { stages: stagesOf(request), credits: isBrief ? 12 : 30 }, async () => {
        const { problem, ...report } = await writeReport(work.model, request, isBrief)
        return problem ? work.refuse(document, problem) : work.keep(document, report)
      })
    },
  })
