import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const careerStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'resume_builder',
      name: 'رزومه‌ساز',
      description: 'رزومهٔ حرفه‌ای می‌سازد و آن را برای هر فرصت شغلی تنظیم می‌کند.',
      summary: 'رزومهٔ حرفه‌ای، مناسب هر فرصت شغلی',
      icon: 'resume',
      resultKind: 'career_document',
    }),
  ],
})
