import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'

export const mediaStudio: Studio = () => ({
  tools: [
    describedTool({
      slug: 'video_generator',
      name: 'ساخت ویدئو',
      description: 'از یک جمله یا چند عکس، ویدئوی کوتاه با صدا می‌سازد.',
      summary: 'ویدئوی کوتاه از متن یا عکس',
      icon: 'video',
      resultKind: 'video_generation',
      featured: true,
    }),
    describedTool({
      slug: 'video_character_swap',
      name: 'تغییر شخصیت در ویدئو',
      description: 'شخصیت ویدئو را با کسی که در عکس شماست عوض می‌کند.',
      summary: 'شخصیت ویدئو را با یک عکس عوض کنید',
      icon: 'character-swap',
      resultKind: 'video_character_swap',
      featured: true,
    }),
    describedTool({
      slug: 'video_face_swap',
      name: 'تعویض چهره در ویدئو',
      description: 'چهرهٔ داخل ویدئو را با چهرهٔ عکس شما جایگزین می‌کند.',
      summary: 'چهرهٔ ویدئو را با عکس خودتان عوض کنید',
      icon: 'face-swap',
      resultKind: 'video_face_swap',
      featured: true,
    }),
    describedTool({
      slug: 'image_background_remover',
      name: 'حذف پس‌زمینه',
      description: 'پس‌زمینهٔ عکس را با لبه‌های تمیز برمی‌دارد و پس‌زمینهٔ تازه می‌گذارد.',
      summary: 'پس‌زمینهٔ عکس را با لبه‌های تمیز بردارید',
      icon: 'image-cutout',
      resultKind: 'image',
      place: 'background-remover',
    }),
    describedTool({
      slug: 'image_upscaler',
      name: 'افزایش کیفیت عکس',
      description: 'عکس‌های کوچک و تار را بزرگ‌تر و واضح‌تر می‌کند.',
      summary: 'عکس‌های تار را واضح‌تر کنید',
      icon: 'image-up',
      resultKind: 'image',
    }),
  ],
})
