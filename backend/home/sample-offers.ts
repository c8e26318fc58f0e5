/** Virtual numbers that sell best: service, country and price in tomans. */
export const sampleOffers = [
  { service: [1, 'telegram', 'تلگرام'], country: ['ID', 'اندونزی'], price: 94_000 },
  { service: [2, 'whatsapp', 'واتساپ'], country: ['NL', 'هلند'], price: 128_000 },
  { service: [278, 'openai', 'ChatGPT'], country: ['EE', 'استونی'], price: 39_500 },
  { service: [3, 'google', 'گوگل و جیمیل'], country: ['PL', 'لهستان'], price: 46_000 },
  { service: [189, 'instagram', 'اینستاگرام'], country: ['RO', 'رومانی'], price: 31_000 },
  { service: [1, 'telegram', 'تلگرام'], country: ['FR', 'فرانسه'], price: 236_000 },
  { service: [42, 'apple', 'اپل آیدی'], country: ['DE', 'آلمان'], price: 52_500 },
] as const
