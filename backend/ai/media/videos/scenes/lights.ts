export interface Light {
  words: string
  /** At the top, in the middle and on the ground. */
  sky: [string, string, string]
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
  /** The colour of what is in the air. */
  dust?: string
}

const night = { sky: ['#070d26', '#18264f', '#46548a'], sun: '#f4efd4', ground: 0.6, hasStars: true } satisfies Omit<
  Light,
  'words'
>
const day = { sky: ['#3f8fdc', '#8cc6ee', '#e3f3fa'], sun: '#fff8dd', ground: 1, hasClouds: true } satisfies Omit<
  Light,
  'words'
>

/** The first one that is named counts, else that of the day. */
export const lights = {
  moon: {
    ...night,
    words:
      'ستاره بارون، ستاره‌باران، مهتابی، شب مهتابی، زیر نور ماه، نور ماه، ماه نو، هلال ماه، مهتاب، ماه، ماه کامل، ستاره، پرستاره، آسمان پرستاره، moon, moonlight, stars, starry',
  },
  night: {
    ...night,
    words:
      'شیفت شب، شبا، شب‌ها، شب قدر، چراغ روشن، چراغ‌های روشن، نصف شب، نصفه شب، شب امتحان، تاریک، شب، شبانه، نیمه‌شب، night',
  },
  sunset: {
    words: 'غروب کردن، غروب، غروب آفتاب، دم غروب، عصر، مغرب، اذان مغرب، گرگ‌ومیش، sunset, evening, dusk, golden hour',
    sky: ['#43306e', '#e0707a', '#ffc27a'],
    sun: '#ffd38a',
    isLow: true,
    ground: 0.8,
  },
  cloudy: {
    words: 'ابری، هوای ابری، آسمان ابری، ابرهای سیاه، ابرهای تیره، cloudy',
    sky: ['#7d8b99', '#aeb8c1', '#dde3e7'],
    ground: 0.9,
    hasClouds: true,
  },
  fog: {
    words: 'مه، مه‌آلود، مه صبحگاهی، مه گرفته، مه غلیظ، مه گرفتگی، fog, foggy, mist, misty',
    sky: ['#7d8b99', '#aeb8c1', '#dde3e7'],
    ground: 0.9,
  },
  sand: {
    words: 'طوفان شن، توفان شن، گرد و غبار، هوای غبارآلود، ریزگرد، sandstorm, dust storm',
    sky: ['#a97b45', '#cfa368', '#e6cb98'],
    ground: 0.88,
    isFoggy: true,
    dust: '#d6a868',
  },
  morning: {
    words:
      'گرگ و میش صبح، طلوع کردن، صبحگاهی، صبح، صبح زود، سحر، طلوع، طلوع آفتاب، طلوع خورشید، نور صبح، morning, early morning, sunrise, dawn',
    sky: ['#86a8d9', '#f6bfae', '#ffe9bd'],
    sun: '#fff6c9',
    isLow: true,
    ground: 1,
  },
  sunny: { ...day, words: 'ظهر، آفتابی، روز آفتابی، آفتاب، خورشید، noon, sunny, sun, sunlight' },
  day: { ...day, words: 'روز، day' },
  season: { ...day, words: 'بهار، تابستان، spring, summer' },
  /** When somebody mourns. */
  gloom: { words: '', sky: ['#5d6672', '#8b9198', '#b9bdc1'], ground: 0.86, hasClouds: true },
  /** Behind clouds of thunder. */
  thunder: { words: '', sky: ['#2d3646', '#4c5665', '#7d8794'], ground: 0.86, hasClouds: true },
} satisfies Record<string, Light>

/** Which others may be named beside each. */
export const lightsTogether: Record<keyof typeof lights, string> = {
  moon: 'night season',
  night: 'moon cloudy fog season',
  sunset: 'sunny cloudy fog day season',
  cloudy: 'night fog sunset morning day season',
  fog: 'night cloudy sunset morning day season',
  sand: 'season day',
  morning: 'sunny cloudy fog day season',
  sunny: 'sunset morning day season',
  day: 'sunset cloudy fog morning sunny season',
  season: 'moon night sunset cloudy fog morning sunny day',
  gloom: '',
  thunder: '',
}

export type LightName = keyof typeof lights
