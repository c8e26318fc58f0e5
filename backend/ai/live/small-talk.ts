/** Nobody here understands speech: whatever the caller says counts as the next of these lines. */
export const smallTalk: readonly { heard: string; answer: string }[] = [
  {
    heard: 'سلام، برای تولد برادرم دنبال یک هدیه می‌گردم.',
    answer: 'این گفت‌وگو نمونه است و کسی صدای شما را نمی‌شنود. مثلاً می‌پرسم: چقدر می‌خواهید خرج کنید؟',
  },
  {
    heard: 'حدود یک میلیون تومان.',
    answer: 'با این بودجه دستتان باز است. کد هم چند لحظه بعد از پرداخت به دستتان می‌رسد.',
  },
  {
    heard: 'چطور آن را به او بدهم؟',
    answer: 'کد را از صفحهٔ سفارش کپی کنید و برایش بفرستید؛ خودش در استیم واردش می‌کند.',
  },
  { heard: 'عالی شد، ممنون.', answer: 'خواهش می‌کنم! هر وقت سؤال دیگری داشتید، در خدمتم.' },
]
