import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'
import { videos } from './videos/videos.ts'

/** Videos and photos. */
export const mediaStudio: Studio = (backend) => {
  const { tools, routes } = videos(backend)
  return {
    routes,
    tools: [
      ...tools,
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
  }
}
