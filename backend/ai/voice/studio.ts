import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const voiceStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'natural_translator',
      name: 'ترجمهٔ فارسی و انگلیسی',
      description: 'متن و فایل را روان ترجمه می‌کند و اصطلاح‌های شما را به یاد می‌سپارد.',
      summary: 'ترجمهٔ روان متن و فایل',
      icon: 'translate',
      resultKind: 'translation',
      place: 'translator',
    }),
    describedTool({
      slug: 'text_to_speech',
      name: 'تبدیل متن به صدا',
      description: 'متن فارسی را با صدای طبیعی می‌خواند و فایل صوتی آن را تحویل می‌دهد.',
      summary: 'خواندن متن با صدای طبیعی',
      icon: 'speaker',
      resultKind: 'speech',
    }),
    describedTool({
      slug: 'ivr_voice_generator',
      name: 'ساخت صدای تلفن گویا',
      description: 'پیام‌های تلفن گویای کسب‌وکار شما را می‌نویسد و با صدا و موسیقی آماده می‌کند.',
      summary: 'پیام‌های تلفن گویا با صدا و موسیقی',
      icon: 'phone-voice',
      resultKind: 'ivr',
    }),
  ],
})
