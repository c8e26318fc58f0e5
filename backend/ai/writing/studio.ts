import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'
import { letters } from './letters/letters.ts'

export const writingStudio: Studio = (backend) => {
  const written = letters(backend)
  return {
    routes: written.routes,
    tools: [
      ...written.tools,
      describedTool({
        slug: 'article_writer',
        name: 'نوشتن مقاله',
        description: 'از یک موضوع تا مقالهٔ کامل: طرح، متن و منبع‌ها را قدم به قدم با شما می‌سازد.',
        summary: 'از موضوع تا مقالهٔ کامل با منبع',
        icon: 'article',
        resultKind: 'written_document',
      }),
      describedTool({
        slug: 'research_writer',
        name: 'نوشتن تحقیق',
        description: 'تحقیق درسی و دانشگاهی با فهرست مطالب، ارجاع و منبع‌های واقعی.',
        summary: 'تحقیق درسی با ارجاع و منبع واقعی',
        icon: 'research',
        resultKind: 'written_document',
      }),
    ],
  }
}
