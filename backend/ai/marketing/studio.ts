import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { adTool } from './ads/ad-tool.ts'
import { brandProfileRoutes } from './brand-routes.ts'
import { postRoutes } from './posts/post-routes.ts'
import { Posts } from './posts/posts.ts'
import { socialTool } from './posts/social-tool.ts'
import { ProductContents } from './products/product-contents.ts'
import { productRoutes } from './products/product-routes.ts'
import { productTool } from './products/product-tool.ts'
import { addSamples } from './samples.ts'

/** Captions, scripts, ads and product descriptions, and the brands in whose name they speak. */
export const marketingStudio: Studio = (backend) => {
  const stores = { posts: new Posts(backend.clock, backend.model), products: new ProductContents(backend.clock) }
  backend.aiSamples.push(() => addSamples(backend, stores))
  const routes = newRoutes()
  routes.route('/', brandProfileRoutes(backend))
  routes.route('/', postRoutes(backend, stores.posts))
  routes.route('/', productRoutes(backend, stores.products))
  return {
    routes,
    tools: [
      socialTool(
        {
          slug: 'instagram_caption_generator',
          name: 'کپشن‌ساز اینستاگرام',
          description: 'برای پست، استوری یا چند عکس، کپشن آماده با هشتگ و دعوت به اقدام می‌نویسد.',
          summary: 'کپشن آماده با هشتگ برای پست و استوری',
          icon: 'caption',
          place: 'instagram-caption',
          placeholder: 'مثلاً: قهوهٔ تازه رسید، ۲۵۰ گرمی ۳۸۰ هزار تومان، ارسال رایگان تا جمعه…',
        },
        backend,
        stores,
      ),
      socialTool(
        {
          slug: 'reels_script_writer',
          name: 'سناریونویس ریلز',
          description: 'سناریوی ریلز را صحنه‌به‌صحنه می‌نویسد: شروع گیرا، متن گفتار و نوشته‌های روی تصویر.',
          summary: 'سناریوی ریلز، صحنه‌به‌صحنه',
          icon: 'reel',
          place: 'reels-script',
          placeholder: 'مثلاً: آموزش دم کردن قهوه با فرنچ‌پرس…',
        },
        backend,
        stores,
      ),
      adTool(backend, stores),
      productTool(backend.model, stores.products),
    ],
  }
}
