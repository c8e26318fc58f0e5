import { slidesOfTopic } from './text/topics/slides-of-topic.ts'

for (const topic of [
  'انرژی‌های تجدیدپذیر در ایران',
  'قهوه: تاریخچه، انواع دانه، روش دم کردن',
  'مقایسهٔ اجاره و خرید خانه',
  'دورکاری در ایران',
  'سفر سه‌روزه به اصفهان',
  'سفر به شیراز',
  'راه‌اندازی فروشگاه اینترنتی',
  'آیفون یا گلکسی',
  'برنامهٔ یادگیری زبان',
  'فتوسنتز',
  'تقویم محتوا',
  'گزارش عملکرد سه‌ماهه',
  'نگهداری گربه',
  'Bees',
]) {
  const deck = slidesOfTopic(topic, { most: 10 })
  console.log(`\n=== ${topic}: «${deck.title}» / ${deck.subtitle} / ${deck.language}`)
  for (const { layout, title, passage, flags, ...parts } of deck.slides) {
    console.log(`[${layout}] ${title} ${flags ?? ''}`)
    for (const value of Object.values(parts)) {
      if (Array.isArray(value))
        for (const line of value) console.log('    •', typeof line === 'string' ? line : JSON.stringify(line))
      else if (value) console.log('    ', JSON.stringify(value))
    }
  }
}
