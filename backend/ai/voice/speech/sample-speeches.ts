import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Speeches } from './speeches.ts'

const texts = [
  'سفارش شما آماده است. پیک تا ساعت ۱۸:۳۰ آن را به نشانی شما می‌رساند.',
  'یادم باشد فردا پیش از ظهر با بیمه تماس بگیرم. شمارهٔ پرونده روی میز است.',
  'لطفاً پیش از ورود، نوبت خود را از دستگاه کنار در بگیرید.',
  'فروشگاه‌های کوچک برای شروع به سایت گران نیاز ندارند. عکس واقعی و قیمت نهایی بیشتر کمک می‌کند.',
  'سلام، وقت همگی به‌خیر. جلسهٔ امروز دربارهٔ برنامهٔ فروش پاییز است.',
  'همکار گرامی، جلسهٔ فردا از ساعت ۱۰ به ۱۱:۳۰ منتقل شد. لطفاً گزارش فروش را همراه داشته باشید.',
  'صحنهٔ ۱: هنوز قهوهٔ سرد می‌خورید؟\nصحنهٔ ۲: با فلاسک وارنلو، قهوه تا ۱۲ ساعت داغ می‌ماند.\nصحنهٔ ۳: همین امروز با ۲۰٪ تخفیف سفارش بدهید.',
  'یکی بود یکی نبود. در شهری دور، ساعت‌سازی بود که هیچ‌وقت دیر نمی‌رسید.',
  'فروشگاه ما از شنبه تا پنجشنبه، ساعت ۹:۰۰ تا ۲۱:۳۰ باز است.',
  'با iPhone و Telegram هم می‌توانید سفارش بدهید؛ قیمت از ۲۵۰٬۰۰۰ تومان شروع می‌شود.',
  'Your order is ready. The courier will bring it by six thirty.',
  'تولدت مبارک! امیدوارم سالی پر از خبرهای خوب داشته باشی.',
]
const voices = ['voiceshirin', 'voicekamran', 'voicesohrab', 'voicemahtab', 'voicebahman']
const styles = ['natural', 'formal', 'energetic', 'calm']

/** What the sample customer has had read aloud, the latest for another 20 seconds. Each file is made when it is played. */
export function addSampleSpeeches({ accounts, clock, runs }: Backend, speeches: Speeches): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const { audios, pronunciations } = speeches
  const brand = { id: 'brand0000001', name: 'قهوهٔ رستمی' }
  pronunciations.add(owner, { term: 'V60', pronunciation: 'وی شصت', enabled: true, brand })
  pronunciations.add(owner, { term: 'کرج', pronunciation: 'کَرَج', enabled: false })
  pronunciations.add(owner, { term: 'Telegram', pronunciation: 'تلگرام', enabled: true })

  for (const [index, text] of texts.entries()) {
    const action = index % 5 === 3 ? 'preview' : 'generate'
    const wishes = { text, action, voice_profile_id: voices[index % 5], style: styles[index % 4] } as const
    const context = { owner, earlier: (id: string) => runs.find(owner, id) }
    const isLatest = index === texts.length - 1
    runs.start({ owner, key: `sample speech ${index}`, tool: 'text_to_speech', input: wishes }, () => ({
      ...speeches.planFor(speeches.requestOf(wishes, context), owner, { isLater: true }),
      stages: isLatest ? [{ key: 'speaking', label: 'در حال خواندن متن', seconds: 20 }] : [],
    }))
    const audio = audios.of(owner)[0]!
    audio.createdAt = clock.iso(-(texts.length - 1 - index) * 2.3 * 86_400)
    if (index === 0) audios.expire(audio)
    if (index === 1) audio.run = undefined
  }
}
