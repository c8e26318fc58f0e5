import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const presentationStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'presentation_builder',
      name: 'ساخت پاورپوینت',
      description: 'از موضوع یا فایل شما اسلایدهای آماده با متن، تصویر و چیدمان مرتب می‌سازد.',
      summary: 'اسلایدهای آماده از موضوع یا فایل شما',
      icon: 'slides',
      resultKind: 'presentation',
      place: 'presentation-maker',
    }),
  ],
})
