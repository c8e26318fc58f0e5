import type { Field } from './product.ts'

const email = {
  key: 'email',
  type: 'email',
  placeholder: 'name@example.com',
  accepts: /^[^\s@]+@[^\s@]+\.[a-z]{2,}$/i,
  refusal: 'ایمیل را درست وارد کنید (مثلاً name@example.com).',
}

/** What products ask of their buyers, one of each type. */
export const fields = {
  email: { ...email, label: 'ایمیل حساب', help: 'اشتراک روی همین حساب فعال می‌شود؛ رمز عبور لازم نیست.' },
  contactEmail: {
    ...email,
    label: 'ایمیل',
    help: 'سایت‌هایی که ایمیل صاحب کارت را می‌پرسند، همین ایمیل را می‌پذیرند.',
  },
  player: {
    key: 'player_id',
    label: 'شناسهٔ بازیکن (Player ID)',
    type: 'player_id',
    placeholder: '5123456789',
    help: 'در صفحهٔ پروفایل بازی، زیر نام شما نوشته شده است.',
    accepts: /^\d{6,14}$/,
    refusal: 'شناسهٔ بازیکن باید ۶ تا ۱۴ رقم باشد.',
  },
  telegram: {
    key: 'username',
    label: 'نام کاربری تلگرام',
    type: 'username',
    placeholder: '@username',
    accepts: /^@?\w{5,32}$/,
    refusal: 'نام کاربری را کامل وارد کنید؛ دست‌کم ۵ نویسه، فقط حروف انگلیسی، عدد و زیرخط.',
  },
  cardholder: {
    key: 'cardholder_name',
    label: 'نام روی کارت',
    type: 'cardholder_name',
    placeholder: 'نیلوفر رستمی',
    help: 'همان نامی که در گذرنامه یا کارت ملی شماست.',
    accepts: /\S+\s+\S+/,
    refusal: 'نام و نام خانوادگی را کامل وارد کنید.',
  },
  visaCard: {
    key: 'card_number',
    label: 'شمارهٔ ویزا کارت',
    type: 'visa_card_number',
    placeholder: '4111111111111111',
    accepts: /^4\d{15}$/,
    refusal: 'شمارهٔ ویزا کارت ۱۶ رقم دارد و با ۴ آغاز می‌شود.',
  },
  note: {
    key: 'note',
    label: 'نام نمایشی در حساب',
    type: 'text',
    placeholder: 'مثلاً استودیو نیلوفر',
    accepts: /\S/,
    refusal: 'نام نمایشی حساب خود را وارد کنید.',
  },
  publicKey: {
    key: 'public_key',
    label: 'کلید عمومی (Public Key) حساب',
    type: 'utopia_public_key',
    placeholder: '۶۴ نویسه از 0-9 و A-F',
    accepts: /^[0-9A-F]{64}$/,
    refusal: 'کلید عمومی ۶۴ نویسه دارد؛ آن را کامل کپی کنید.',
  },
} satisfies Record<string, Field>
