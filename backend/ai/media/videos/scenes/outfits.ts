// What people wear, by what they are.

export interface Outfit {
  shirt: string
  trousers?: string
  /** A dress, down to the knees or the ground. */
  skirt?: 'knee' | 'floor'
  /** Drawn on the shirt. */
  front?: keyof typeof fronts
  hat?: keyof typeof hats
  hatColor?: string
  /** Another head than people have. */
  head?: string
}

/** On a body that is 116 wide, from its shoulders at -136 to its hips at 6. */
export const fronts = {
  apron:
    '<path d="M-30-136L-26-92H26L30-136M-26-92" fill="none" stroke="#d8d3cc" stroke-width="7"/><path d="M-34-94H34L42 26H-42z" fill="#fff"/><path d="M-40-40H40" stroke="#d8d3cc" stroke-width="6"/>',
  coat: '<path d="M-58 6V-98Q-58-134-28-136H-16L0-84V40H-58zM58 6V-98Q58-134 28-136H16L0-84V40H58z" fill="#f7f8fa"/><path d="M0-84V40" stroke="#cfd6db" stroke-width="4"/><path d="M-22-134Q-26-70 0-66Q26-70 22-134" fill="none" stroke="#4b4f5a" stroke-width="6"/><circle cy="-60" r="9" fill="#9aa0a8"/>',
  vest: '<path d="M-58 6V-98Q-58-134-30-136L-14-60V6zM58 6V-98Q58-134 30-136L14-60V6z" fill="#ff8a1f"/><path d="M-58-52H-16M16-52H58M-58-20H-14M14-20H58" stroke="#ffe45c" stroke-width="11"/>',
  suit: '<path d="M-20-136L0-62L20-136z" fill="#fff"/><path d="M-6-126H6L9-76L0-62L-9-76z" fill="#a3262e"/>',
  tuxedo:
    '<path d="M-20-136L0-58L20-136z" fill="#fff"/><path d="M-17-128L0-118L17-128V-106L0-116L-17-106z" fill="#212121"/>',
  uniform:
    '<path d="M0-130V0" stroke="#000" stroke-opacity=".25" stroke-width="4"/><path d="M-58-14H58" stroke="#212121" stroke-width="12"/><path d="M-8-20H8V-8H-8z" fill="#f2c230"/><circle cx="-30" cy="-88" r="8" fill="#f2c230"/>',
  stripes: '<path d="M-58-62H58M-58-18H58" stroke="#ffe45c" stroke-width="12"/>',
  overall:
    '<path d="M-40 6V-78H40V6z" fill="#2f5f9e"/><path d="M-34-78V-134M34-78V-134" stroke="#2f5f9e" stroke-width="13"/><path d="M-18-60H18V-34H-18z" fill="#274f85"/>',
  belly:
    '<ellipse cy="-34" rx="58" ry="46" fill="#8557c9"/><path d="M-46-8Q0 26 46-8" fill="none" stroke="#000" stroke-opacity=".2" stroke-width="6"/>',
  embroidery:
    '<path d="M-20-136L0-70L20-136M-60-10H60M-72 40H72M-84 80H84" fill="none" stroke="#f2c230" stroke-width="9"/><path d="M-66 15H66M-78 60H78" stroke="#35a3ac" stroke-width="8" stroke-dasharray="10 8"/>',
  sash: '<path d="M-20-136L0-84L20-136z" fill="#f4ead6"/><path d="M-58-34H58V6H-58z" fill="#a3262e"/><path d="M-58-22H58M-58-8H58" stroke="#f2c230" stroke-width="4"/>',
  blossoms: `<g fill="#d86fa8">${[
    [-34, -90],
    [20, -100],
    [-8, -62],
    [38, -50],
    [-44, -30],
    [4, -16],
    [-22, 20],
    [40, 14],
    [8, 56],
    [-50, 66],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="7"/>`)
    .join('')}</g>`,
  number: '<path d="M-10-84L4-92V-44" fill="none" stroke="#fff" stroke-width="10"/>',
  space:
    '<path d="M-30-96H30V-48H-30z" fill="#cfd6db"/><circle cx="-14" cy="-78" r="7" fill="#f8312f"/><circle cx="12" cy="-78" r="7" fill="#2f7de1"/><path d="M-20-60H20" stroke="#9aa0a8" stroke-width="6"/>',
  robot:
    '<rect x="-34" y="-112" width="68" height="62" rx="8" fill="#7d838c"/><circle cx="-14" cy="-88" r="8" fill="#f8312f"/><circle cx="12" cy="-88" r="8" fill="#3a9a4b"/><path d="M-20-66H20" stroke="#d3d3d3" stroke-width="6"/>',
}

/** On a head of 32 × 32; the colour of some can be chosen. */
export const hats = {
  chef: () =>
    '<path fill="#fff" d="M7 11Q0 9 3 3Q6-2 10 0Q16-6 22 0Q26-2 29 3Q32 9 25 11V14H7z"/><path fill="#d8d3cc" d="M7 11.500H25V14H7z"/>',
  helmet: (color = '#f2b82c') =>
    `<path fill="${color}" d="M4 12Q4-2 16-2T28 12z"/><path fill="#000" fill-opacity=".15" d="M13.500-2h5V12h-5z"/><path fill="${color}" d="M1.500 11.500H30.500V14H1.500z"/>`,
  cap: (color = '#2b3f73') =>
    `<path fill="${color}" d="M3 6Q5-2 16-2T29 6L26 10H6z"/><path fill="#212121" d="M6 9.500H26L27 12Q16 15.500 5 12z"/><circle cx="16" cy="5" r="2.200" fill="#f2c230"/>`,
  baseball: (color = '#d92b2b') =>
    `<path fill="${color}" d="M5 10.500Q5-1 16-1T27 10.500z"/><path fill="${color}" d="M5 8.500H18V12H-1Q0 8.500 5 8.500"/>`,
  straw: () =>
    '<ellipse cx="16" cy="10" rx="18" ry="4" fill="#f3ad61"/><path fill="#ffce7c" d="M7 9Q7-3 16-3T25 9Q16 12 7 9"/><path fill="none" stroke="#a3262e" stroke-width="2" d="M7.200 7.500Q16 10.500 24.800 7.500"/>',
  wool: (color = '#d92b2b') =>
    `<path fill="${color}" d="M4.500 10Q4-2 16-2T27.500 10z"/><path fill="#fff" d="M3.500 8.500H28.500V12.500H3.500z"/><circle cx="16" cy="-3" r="3" fill="#fff"/>`,
  graduate: () =>
    '<path fill="#212121" d="M7 4H25V11Q16 8 7 11zM-1 3L16-4L33 3L16 9z"/><path stroke="#f2c230" stroke-width="1.200" d="M28 3.500V12"/>',
  crown: () =>
    '<path fill="#f2c230" d="M5 9L4-3L10 3L16-5L22 3L28-3L27 9z"/><circle cx="16" cy="4" r="1.600" fill="#d92b2b"/>',
  mage: () =>
    '<path fill="#4a3a9a" d="M1 10Q16 14 31 10L21 5L17-14L10 5z"/><path fill="#f2c230" d="M17-4l1 2h2l-1.600 1.400l.6 2L17 .2L15 1.400l.6-2L14-2h2z"/>',
  scarf: (color = '#8557c9') =>
    `<path fill="${color}" fill-rule="evenodd" d="M16-1Q31 0 30.500 17Q31 30 24 35H8Q1 30 1.500 17Q1 0 16-1zM16 8.200Q7.400 8.600 7.400 18Q8 28.600 16 28.900Q24 28.600 24.600 18Q24.600 8.600 16 8.200z"/><path fill="#000" fill-opacity=".12" d="M8 30Q16 34 24 30L26 35H6z"/>`,
  veil: () =>
    '<path fill="#fff" fill-opacity=".9" d="M16-2Q30-2 31 14L35 44H26Q30 16 24 8Q16 3 8 8Q2 16 6 44H-3L1 14Q2-2 16-2z"/><path fill="#f2c230" d="M8 5Q16-1 24 5L23 7Q16 2 9 7z"/>',
  turban: () =>
    '<path fill="#f4f4f4" d="M3 10Q2-3 16-3T29 10Q16 3 3 10"/><path fill="none" stroke="#cfd6db" stroke-width="1" d="M5 7Q14-3 26 1M8 3Q18-3 28 7"/>',
  glass: () => '<circle cx="16" cy="16" r="18" fill="#bfe3f2" fill-opacity=".35" stroke="#e6e9ec" stroke-width="3"/>',
}

const jeans = '#3d4663'

/** Each with what the words for it may be. Whoever is called "old" or "a woman" too is drawn so in the same clothes. */
export const roles = {
  cook: { shirt: '#e6e9ec', front: 'apron', hat: 'chef', words: 'آشپز، سرآشپز، کبابی، cook, chef' },
  baker: { shirt: '#e6e9ec', front: 'apron', hat: 'chef', words: 'نانوا، نونوا، شاطر، شیرینی‌پز، قناد، baker' },
  farmer: {
    shirt: '#3f7d5b',
    front: 'overall',
    hat: 'straw',
    words: 'کشاورز، باغبان، باغدار، برنجکار، شالیکار، farmer, gardener',
  },
  doctor: {
    shirt: '#5fa8c9',
    front: 'coat',
    words:
      'دندونپزشک، دکتر دندونپزشک، دکتر قلب، دکتر زنان، دکتر اطفال، دکتر چشم، پزشک، دکتر، خانم دکتر، آقای دکتر، جراح، داروساز، دامپزشک، دندانپزشک، فیزیوتراپ، امدادگر، doctor, dentist, vet',
  },
  teacher: {
    shirt: '#4a5fa5',
    front: 'suit',
    words:
      'معلم نقاشی، معلم ریاضی، معلم ورزش، معلم موسیقی، مربی مهد، معلم، خانم معلم، آقای معلم، آموزگار، استاد، مربی مهدکودک، استاد دانشگاه، teacher',
  },
  police: {
    shirt: '#2b5fa8',
    front: 'uniform',
    hat: 'cap',
    words: 'پلیس، مأمور پلیس، پلیس راهنمایی، افسر، police officer, policeman',
  },
  firefighter: {
    shirt: '#7a2b22',
    trousers: '#7a2b22',
    front: 'stripes',
    hat: 'helmet',
    hatColor: '#d92b2b',
    words: 'آتش‌نشان، آتیش نشان، firefighter, fireman',
  },
  soldier: {
    shirt: '#5f6f3a',
    trousers: '#5f6f3a',
    front: 'uniform',
    hat: 'helmet',
    hatColor: '#4d5a2e',
    words: 'سرباز، ارتشی، نظامی، soldier',
  },
  guard: { shirt: '#3d4663', front: 'uniform', hat: 'cap', words: 'پستچی، نامه‌رسان، نگهبان، محافظ، guard' },
  pilot: { shirt: '#f4f4f4', front: 'uniform', hat: 'cap', words: 'خلبان، ناخدا، ملوان، کاپیتان، pilot, captain' },
  astronaut: { shirt: '#f4f4f4', trousers: '#e6e9ec', front: 'space', hat: 'glass', words: 'فضانورد، astronaut' },
  clerk: {
    shirt: '#33363d',
    trousers: '#33363d',
    front: 'suit',
    words:
      'همکار، کارمند، مدیر، مدیرعامل، رییس، وکیل، حسابدار، منشی، قاضی، مشاور، روانشناس، تاجر، کارمند بانک، کارآموز، businessman, office worker, manager, lawyer',
  },
  worker: {
    shirt: '#4b6f8f',
    front: 'vest',
    hat: 'helmet',
    words: 'کارگر، کارگر ساختمان، کارگر ساختمانی، بنا، معدنچی، مهندس، مهندس عمران، معمار، worker, builder, engineer',
  },
  mechanic: {
    shirt: '#9aa0a8',
    front: 'overall',
    words:
      'مکانیک، تعمیرکار، لوله‌کش، برقکار، آهنگر، جوشکار، کارگر جوشکار، نجار، استادکار، اوستا، سنگ‌تراش، سنگ تراش، نقاش ساختمان، mechanic, carpenter, plumber, blacksmith, welder',
  },
  waiter: {
    shirt: '#4a3a2e',
    front: 'apron',
    words: 'گارسون، پیشخدمت، باریستا، قصاب، آرایشگر، waiter, barista, barber',
  },
  pregnant: {
    shirt: '#8557c9',
    skirt: 'knee',
    front: 'belly',
    words: 'زن باردار، زن حامله، خانم باردار، مادر باردار، باردار، حامله، pregnant woman',
  },
  graduate: { shirt: '#212121', skirt: 'knee', hat: 'graduate', words: 'فارغ‌التحصیل، دانش‌آموخته، graduate' },
  player: {
    shirt: '#d92b2b',
    trousers: '#f4f4f4',
    front: 'number',
    words:
      'کشتی‌گیر، کشتی گیر، بوکسور، ورزشکار، بازیکن، فوتبالیست، بازیکن فوتبال، والیبالیست، بسکتبالیست، تنیسور، athlete, football player',
  },
  bride: { shirt: '#ffffff', skirt: 'floor', hat: 'veil', words: 'عروس، عروس خانم، bride' },
  groom: { shirt: '#212121', trousers: '#212121', front: 'tuxedo', words: 'داماد، دوماد، آقا داماد، groom' },
  princess: { shirt: '#d86fa8', skirt: 'floor', hat: 'crown', words: 'پرنسس، شاهزاده خانم، ملکه، princess, queen' },
  prince: { shirt: '#2b5fa8', front: 'uniform', hat: 'crown', words: 'شاهزاده، پادشاه، شاه، prince, king' },
  mage: { shirt: '#4a3a9a', skirt: 'floor', hat: 'mage', words: 'جادوگر، شعبده‌باز، wizard, magician' },
  robot: { shirt: '#b7bec8', trousers: '#7d838c', front: 'robot', head: 'robot', words: 'ربات، روبات، آدم‌آهنی، robot' },
  alien: { shirt: '#4a5fa5', head: 'alien', words: 'آدم فضایی، موجود فضایی، alien' },
  santa: {
    shirt: '#d92b2b',
    trousers: '#d92b2b',
    front: 'uniform',
    head: 'santa-claus-medium-light',
    words: 'بابانوئل، بابا نوئل، santa, santa claus',
  },
  'haji-firuz': { shirt: '#d92b2b', trousers: '#d92b2b', hat: 'wool', words: 'حاجی فیروز' },
  cleric: { shirt: '#5b4636', skirt: 'floor', hat: 'turban', words: 'روحانی، آخوند، طلبه، مولوی' },
  clown: { shirt: '#f2c230', trousers: '#2f7de1', front: 'stripes', head: 'clown-face', words: 'دلقک، clown' },
  chador: { shirt: '#2b2d33', skirt: 'floor', words: '' },
  veiled: { shirt: '#f3e6ea', skirt: 'floor', front: 'blossoms', words: '' },
  folk: { shirt: '#a3262e', skirt: 'floor', front: 'embroidery', words: '' },
  mourner: { shirt: '#212121', trousers: '#212121', words: '' },
  folkman: { shirt: '#5b4636', trousers: '#5b4636', front: 'sash', words: '' },
  pupil: { shirt: '#5f8fa8', words: '' },
  climber: { shirt: '#ff8a1f', hat: 'wool', hatColor: '#2f6fb0', words: 'کوهنورد، کوه‌نورد، climber, hiker' },
} satisfies Record<string, Outfit & { words: string }>

export type Role = keyof typeof roles

export const plainTrousers = jeans
