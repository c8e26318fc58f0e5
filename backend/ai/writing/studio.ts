import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const writingStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'email_writer',
      name: 'ایمیل‌نویس',
      description: 'ایمیل رسمی یا دوستانه بنویسید، یا به ایمیلی که رسیده پاسخ دهید.',
      summary: 'ایمیل تازه یا پاسخ به ایمیل رسیده',
      icon: 'email',
      resultKind: 'communication',
    }),
    describedTool({
      slug: 'letter_writer',
      name: 'نامه‌نویس',
      description: 'نامهٔ اداری، درخواست و شکایت‌نامه با قالب درست و لحن مناسب.',
      summary: 'نامهٔ اداری و درخواست با قالب درست',
      icon: 'letter',
      resultKind: 'communication',
    }),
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
})
