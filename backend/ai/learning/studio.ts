import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const learningStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'question_solver',
      name: 'حل سؤال',
      description: 'از سؤال درسی عکس بگیرید یا آن را بنویسید؛ پاسخ را مرحله‌به‌مرحله توضیح می‌دهد.',
      summary: 'پاسخ مرحله‌به‌مرحله از روی متن یا عکس',
      icon: 'solve',
      resultKind: 'question',
    }),
    describedTool({
      slug: 'quiz_generator',
      name: 'سؤال‌ساز و آزمون‌ساز',
      description: 'از هر متن، فایل یا موضوعی آزمون تستی و تشریحی با پاسخ‌نامه می‌سازد.',
      summary: 'آزمون با پاسخ‌نامه از متن یا موضوع شما',
      icon: 'quiz',
      resultKind: 'quiz',
    }),
    describedTool({
      slug: 'flashcard_generator',
      name: 'فلش‌کارت‌ساز',
      description: 'از جزوهٔ شما فلش‌کارت می‌سازد و مرورها را در زمان درست یادآوری می‌کند.',
      summary: 'فلش‌کارت از جزوه، با مرور به‌موقع',
      icon: 'cards',
      resultKind: 'flashcards',
    }),
  ],
})
