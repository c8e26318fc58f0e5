import { describedTool, type Studio } from '#backend/ai/hub/ai-tool.ts'
import { brandProfileRoutes } from './brand-routes.ts'

export const marketingStudio: Studio = (backend) => ({
  routes: brandProfileRoutes(backend),
  tools: [
    describedTool({
      slug: 'instagram_caption_generator',
      name: 'کپشن‌ساز اینستاگرام',
      description: 'برای پست، استوری یا کاروسل کپشن آماده با هشتگ و دعوت به اقدام می‌نویسد.',
      summary: 'کپشن آماده با هشتگ برای پست و استوری',
      icon: 'caption',
      resultKind: 'social_content',
      place: 'instagram-caption',
    }),
    describedTool({
      slug: 'reels_script_writer',
      name: 'سناریونویس ریلز',
      description: 'سناریوی ریلز را صحنه‌به‌صحنه می‌نویسد: شروع گیرا، متن گفتار و نوشته‌های روی تصویر.',
      summary: 'سناریوی ریلز، صحنه‌به‌صحنه',
      icon: 'reel',
      resultKind: 'social_content',
      place: 'reels-script',
    }),
    describedTool({
      slug: 'ad_copy_generator',
      name: 'متن تبلیغاتی',
      description: 'برای پیامک، بنر، گوگل و شبکه‌های اجتماعی متن تبلیغاتی کوتاه و به‌اندازه می‌نویسد.',
      summary: 'تبلیغ کوتاه برای پیامک، بنر و شبکه‌های اجتماعی',
      icon: 'megaphone',
      resultKind: 'ad_copy',
    }),
    describedTool({
      slug: 'product_description_generator',
      name: 'توضیحات محصول',
      description: 'از مشخصات محصول، توضیح فروشگاهی خوانا با عنوان و متن سئو می‌سازد.',
      summary: 'توضیح فروشگاهی و متن سئو از مشخصات محصول',
      icon: 'product',
      resultKind: 'product_content',
    }),
  ],
})
