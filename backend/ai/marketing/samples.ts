import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { adHooks, rewriteAd, writeAd } from './ads/written-ad.ts'
import { voiceOf } from './brand-voice.ts'
import { type AdContent, type PostBrief, withPart, writeCaption, writeScript } from './posts/post-content.ts'
import type { Post } from './posts/posts.ts'
import { writeDescription } from './products/product-tool.ts'
import { sectionsFor } from './products/sections.ts'
import type { Stores } from './source-text.ts'
import { hooksFor } from './text/caption.ts'

const captions: [request: string, status: Post['status'], daysAgo: number][] = [
  ['آموزش نگهداری قهوه', 'draft', 21],
  ['قهوهٔ کلمبیا، ۲۵۰ گرمی ۳۴۰ هزار تومان، ارسال به همهٔ شهرها', 'failed', 14],
  ['پک هدیهٔ قهوه برای شب یلدا، همراه فنجان سفالی، سفارش تا ۲۸ آذر', 'completed', 9],
  ['قهوهٔ تازه‌رست اتیوپی رسید، ۲۵۰ گرمی ۳۸۰ هزار تومان، ارسال رایگان تا جمعه', 'completed', 2],
]

const scripts: typeof captions = [
  ['بسته‌بندی سفارش‌های قهوه، ارسال هر روز ساعت ۵', 'failed', 16],
  ['آموزش دم کردن قهوه با فرنچ‌پرس', 'completed', 5],
  ['کارگاه دم‌آوری قهوه در خانه، جمعه ساعت ۱۰، ۸ نفره', 'generating', 0],
]

/** What the sample customer, who sells coffee, has had written; one script still takes 20 seconds. */
export function addSamples({ accounts, brands, clock }: Backend, { posts, products }: Stores): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const brand = brands.of(owner.customer!)[0]!
  const voice = voiceOf(brand, brand.name)
  const daysBefore = (days: number) => clock.iso(-days * 86_400)

  const briefOf = (request: string): PostBrief => ({
    request,
    objective: 'sales',
    tone: voice.tone,
    language: 'fa',
    length: 'medium',
    voice,
    attempt: 0,
    strategy: 'niche',
    customHashtags: [],
    keywords: [],
    hashtagLimit: voice.hashtagLimit,
    settings: { objective: 'sales', tone: 'auto', cta_style: 'auto', hashtag_strategy: 'niche' },
  })

  const add = (tool: Post['tool'], [request, status, days]: (typeof captions)[number]) => {
    const brief = briefOf(request)
    const content =
      tool === 'reels_script_writer'
        ? writeScript(brief, { duration: 30, camera: 'auto', isExample: false })
        : writeCaption(brief)
    return posts.add(content, {
      owner,
      tool,
      status,
      hooks: hooksFor(brief, 5),
      brand: { id: brand.id, name: brand.name },
      updatedAt: daysBefore(days),
      ...(status === 'failed' && { failure: 'invalid_model_output' }),
    })
  }
  for (const caption of captions) add('instagram_caption_generator', caption)
  for (const script of scripts) {
    const post = add('reels_script_writer', script)
    if (post.status === 'generating') clock.after(20, () => posts.touch(post))
  }

  const { voice: _, ...plainBrief } = briefOf('قهوهٔ تازه‌رست اتیوپی، ۱۵ درصد تخفیف تا جمعه، ارسال رایگان')
  const at = daysBefore(1)
  const ad = writeAd(plainBrief, 'instagram')
  const { versions } = posts.add(ad, {
    owner,
    tool: 'ad_copy_generator',
    hooks: adHooks(ad, 3),
    updatedAt: at,
  })
  versions.add(rewriteAd(ad, 'formal'), { label: 'رسمی‌تر', at })
  versions.add(withPart(ad, 'cta', 'تا جمعه سفارش بدهید.') as AdContent, { label: 'ویرایش دستی', at })

  const description = writeDescription({
    facts: {
      name: 'قهوهٔ اتیوپی',
      brand: 'رستمی',
      business: brand.name,
      specs: ['وزن: ۲۵۰ گرم', 'طعم: گل یاس، لیمو', 'رُست: روشن', 'کشور: اتیوپی'],
      notes: ['رُست در همان هفتهٔ ارسال', 'بهترین کیفیت بازار'],
      directions: [],
      audience: 'کسانی که قهوهٔ دمی دوست دارند',
    },
    mode: 'complete',
    tone: 'friendly',
    language: 'fa',
    sections: sectionsFor('all', { seo: true, faq: true }),
    attempt: 0,
  })
  products.add(description, { owner, category: 'food' }, daysBefore(3))
}
