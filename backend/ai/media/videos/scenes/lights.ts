export interface Light {
  words: string
  sky: [string, string]
  /** Nothing behind clouds. */
  sun?: string
  /** How bright the ground is, up to 1. */
  ground: number
  hasStars?: boolean
  hasClouds?: boolean
  /** The sun rises or sets. */
  isLow?: boolean
  /** What is far away can hardly be seen. */
  isFoggy?: boolean
}

const night = { sky: ['#0b1533', '#33406e'], sun: '#f4efd4', ground: 0.6, hasStars: true } satisfies Omit<
  Light,
  'words'
>
const day = { sky: ['#4f9fdc', '#d5ecf7'], sun: '#fff8dd', ground: 1 } satisfies Omit<Light, 'words'>

/** The first one that is named counts, else that of the day. */
export const lights = {
  moon: {
    ...night,
    words:
      'مهتابی، شب مهتابی، زیر نور ماه، نور ماه، ماه نو، هلال ماه، راه شیری، کهکشان راه شیری، مهتاب، ماه، ماه کامل، ستاره، پرستاره، آسمان پرستاره، moon, moonlight, stars, starry',
  },
  night: {
    ...night,
    words: 'شب قدر، چراغ روشن، چراغ‌های روشن، نصف شب، نصفه شب، شب امتحان، تاریک، شب، شبانه، نیمه‌شب، night',
  },
  sunset: {
    words: 'غروب کردن، غروب، غروب آفتاب، دم غروب، عصر، مغرب، اذان مغرب، گرگ‌ومیش، sunset, evening, dusk, golden hour',
    sky: ['#5b3a78', '#f39a62'],
    sun: '#ffd38a',
    isLow: true,
    ground: 0.8,
  },
  cloudy: {
    words: 'ابری، هوای ابری، آسمان ابری، ابرهای سیاه، ابرهای تیره، cloudy',
    sky: ['#8d9aa8', '#cfd6db'],
    ground: 0.9,
    hasClouds: true,
  },
  fog: {
    words: 'مه، مه‌آلود، مه صبحگاهی، مه گرفته، مه غلیظ، مه گرفتگی، fog, foggy, mist, misty',
    sky: ['#8d9aa8', '#cfd6db'],
    ground: 0.9,
  },
  morning: {
    words:
      'طلوع کردن، صبحگاهی، صبح، صبح زود، سحر، طلوع، طلوع آفتاب، طلوع خورشید، نور صبح، morning, early morning, sunrise, dawn',
    sky: ['#eeb0a6', '#ffe9c0'],
    sun: '#fff6c9',
    isLow: true,
    ground: 1,
  },
  sunny: { ...day, words: 'ظهر، آفتابی، روز آفتابی، آفتاب، خورشید، noon, sunny, sun, sunlight' },
  day: { ...day, words: 'روز، day' },
  season: { ...day, words: 'بهار، تابستان، spring, summer' },
  /** When somebody mourns. */
  gloom: { words: '', sky: ['#5d6672', '#a9adb2'], ground: 0.86, hasClouds: true },
  /** Behind clouds of thunder. */
  thunder: { words: '', sky: ['#2d3646', '#66707f'], ground: 0.86, hasClouds: true },
} satisfies Record<string, Light>

/** Which others may be named beside each. */
export const lightsTogether: Record<keyof typeof lights, string> = {
  moon: 'night season',
  night: 'moon cloudy fog season',
  sunset: 'sunny cloudy fog day season',
  cloudy: 'night fog sunset morning day season',
  fog: 'night cloudy sunset morning day season',
  morning: 'sunny cloudy fog day season',
  sunny: 'sunset morning day season',
  day: 'sunset cloudy fog morning sunny season',
  season: 'moon night sunset cloudy fog morning sunny day',
  gloom: '',
  thunder: '',
}

export type LightName = keyof typeof lights
