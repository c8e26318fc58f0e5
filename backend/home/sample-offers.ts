/** Virtual numbers that sell best: service, country and price in tomans. */
export const sampleOffers = [
  { service: [1, 'telegram', 'تلگرام'], country: ['ID', 'اندونزی'], price: 139_000 },
  { service: [2, 'whatsapp', 'واتساپ'], country: ['NL', 'هلند'], price: 190_000 },
  { service: [278, 'openai', 'ChatGPT'], country: ['EE', 'استونی'], price: 59_000 },
  { service: [3, 'google', 'گوگل و جیمیل'], country: ['PL', 'لهستان'], price: 68_000 },
  { service: [189, 'instagram', 'اینستاگرام'], country: ['RO', 'رومانی'], price: 46_000 },
  { service: [1, 'telegram', 'تلگرام'], country: ['FR', 'فرانسه'], price: 350_000 },
  { service: [42, 'apple', 'اپل آیدی'], country: ['DE', 'آلمان'], price: 78_000 },
] as const
