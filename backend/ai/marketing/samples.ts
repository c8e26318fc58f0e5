import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { adFrom, sampleAd } from './ads/written-ad.ts'
import type { Brief, Settings } from './brief.ts'
import { type AdContent, withPart } from './posts/post-content.ts'
import type { Post } from './posts/posts.ts'
import { captionFrom, sampleCaption } from './posts/written-caption.ts'
import { filmFrom, sampleFilm } from './posts/written-film.ts'
import { sampleHooks } from './posts/written-hooks.ts'
import { sectionsFor } from './products/sections.ts'
import { sampleSections } from './products/written-description.ts'
import type { Stores } from './source-text.ts'

const captions: [request: string, status: Post['status'], daysAgo: number][] = [
  ['آموزش نگهداری قهوه، در ظرف دربسته، دور از نور', 'draft', 21],
  ['قهوهٔ کلمبیا، ۲۵۰ گرمی ۳۴۰ هزار تومان، ارسال به همهٔ شهرها', 'failed', 14],
  ['پک هدیهٔ قهوه برای شب یلدا، همراه فنجان سفالی، سفارش تا ۲۸ آذر', 'completed', 9],
  ['قهوهٔ تازه‌رست اتیوپی رسید، ۲۵۰ گرمی ۳۸۰ هزار تومان، ارسال رایگان تا جمعه', 'completed', 2],
]

const scripts: typeof captions = [
  ['بسته‌بندی سفارش‌های قهوه، ارسال هر روز ساعت ۵', 'failed', 16],
  ['دم کردن قهوه با فرنچ‌پرس، آب را دو دقیقه پس از جوش بریزید، چهار دقیقه صبر کنید', 'completed', 5],
  ['کارگاه دم‌آوری قهوه در خانه، جمعه ساعت ۱۰، ۸ نفره', 'generating', 0],
]

/** What the sample customer, who sells coffee, has had written; one script still takes 20 seconds. */
export function addSamples({ accounts, brands, clock }: Backend, { posts, products }: Stores): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const brand = brands.of(owner.customer!)[0]!
  const daysBefore = (days: number) => clock.iso(-days * 86_400)
  const briefOf = (request: string, settings?: Settings): Brief => ({
    request,
    settings: { objective: 'sales', tone: 'auto', ...settings },
    edits: [],
  })

  const add = (tool: Post['tool'], [request, status, days]: (typeof captions)[number]) => {
    const brief = { ...briefOf(request), brand }
    const content =
      tool === 'reels_script_writer' ? filmFrom(brief, sampleFilm(brief)) : captionFrom(brief, sampleCaption(brief))
    return posts.add(content, {
      owner,
      tool,
      status,
      hooks: sampleHooks(content.title),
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

  const brief = briefOf('قهوهٔ تازه‌رست اتیوپی، ۱۵ درصد تخفیف تا جمعه، ارسال رایگان', { channel: 'instagram' })
  const ad = adFrom(brief, sampleAd(brief))
  const at = daysBefore(1)
  const { versions } = posts.add(ad, { owner, tool: 'ad_copy_generator', hooks: sampleHooks(ad.title), updatedAt: at })
  versions.add(withPart(ad, 'cta', 'تا جمعه سفارش بدهید.') as AdContent, { label: 'ویرایش دستی', at })

  const facts = {
    name: 'قهوهٔ اتیوپی',
    brand: 'رستمی',
    business: brand.name,
    category: 'food',
    specs: 'وزن: ۲۵۰ گرم\nطعم: گل یاس، لیمو\nرُست: روشن\nکشور: اتیوپی',
    notes: 'رُست در همان هفتهٔ ارسال',
    mode: 'complete',
  }
  const sections = sampleSections(facts, sectionsFor('all', { seo: true, faq: true }))
  products.add(
    { facts, sections, byHand: [], edits: [], unproven: ['بهترین کیفیت بازار'] },
    { owner, category: 'food' },
    daysBefore(3),
  )
}
