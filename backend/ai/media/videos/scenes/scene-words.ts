// What a prompt may name, and how it is drawn in a scene of 1280 × 720. The first one that is named decides; where
// nothing is, the last.

export interface Named {
  words: string[]
}

interface Light extends Named {
  sky: [string, string]
  sun: string
  /** How bright the ground is, up to 1. */
  ground: number
}

export const lights: Light[] = [
  { words: ['شب', 'مهتاب', 'ستاره', 'پرستاره'], sky: ['#0b1533', '#33406e'], sun: '#f4efd4', ground: 0.45 },
  { words: ['غروب', 'عصر', 'پاییز'], sky: ['#5b3a78', '#f39a62'], sun: '#ffd38a', ground: 0.75 },
  { words: ['صبح', 'طلوع', 'بهار'], sky: ['#8cc4e8', '#fbe3c0'], sun: '#fff3c9', ground: 1 },
  { words: [], sky: ['#4f9fdc', '#d5ecf7'], sun: '#fff8dd', ground: 1 },
]

const hills = (color: string, y: number, rise: number) =>
  `<path d="M-200 ${y}Q120 ${y - rise} 420 ${y - 10}T960 ${y - rise * 0.6}T1500 ${y}V1000H-200z" fill="${color}"/>`

interface Place extends Named {
  back: string
  front: string
  /** Under a roof it neither rains nor gets dark. */
  isInside?: boolean
}

export const places: Place[] = [
  {
    words: ['دریا', 'ساحل', 'اقیانوس', 'موج', 'قایق'],
    back: `<rect x="-200" y="420" width="1700" height="600" fill="#2f7fa6"/><g stroke="#fff" stroke-opacity=".35" stroke-width="4" stroke-linecap="round"><path d="M120 470h150M520 500h220M930 462h130M260 540h190M760 560h240"/></g>`,
    front: '<path d="M-200 640Q300 590 700 640T1500 620V1000H-200z" fill="#e5cf9e"/>',
  },
  {
    words: ['کوه', 'دماوند', 'قله'],
    back: `<path d="M-100 560L260 190L430 380L700 90L1010 430L1180 300L1480 560V760H-100z" fill="#6f7f9c"/><path d="M610 195L700 90L815 215L760 200L705 240L660 190z" fill="#fff"/>`,
    front: hills('#5f8a57', 600, 70),
  },
  {
    words: ['شهر', 'تهران', 'خیابان', 'برج', 'ساختمان'],
    back: `<g fill="#3f4c66"><path d="M60 560V260h130v300zM230 560V180h110v380zM390 560V310h150v250zM600 560V120h90v440zM740 560V280h140v280zM930 560V200h120v360zM1090 560V330h150v230z"/></g><g fill="#ffd98a"><path d="M90 300h20v24H90zM140 360h20v24h-20zM260 220h20v24h-20zM290 300h20v24h-20zM430 350h20v24h-20zM490 420h20v24h-20zM630 170h20v24h-20zM650 280h20v24h-20zM780 330h20v24h-20zM830 400h20v24h-20zM960 250h20v24h-20zM1000 340h20v24h-20zM1130 380h20v24h-20z"/></g>`,
    front:
      '<path d="M-200 570H1500V1000H-200z" fill="#4b4f5a"/><path d="M0 650h140M260 650h140M520 650h140M780 650h140M1040 650h140" stroke="#fff" stroke-opacity=".7" stroke-width="10"/>',
  },
  {
    words: ['جنگل', 'درخت', 'باغ', 'پارک'],
    back: `<g fill="#3f7550">${[60, 220, 400, 560, 760, 930, 1100, 1240].map((x, i) => `<path d="M${x} ${180 + (i % 3) * 50}l130 520h-260z"/>`).join('')}</g>`,
    front: hills('#5c9160', 580, 40),
  },
  {
    words: ['کویر', 'بیابان', 'شن', 'شتر'],
    back: hills('#d9a866', 520, 140),
    front: hills('#c48d4b', 620, 90),
  },
  {
    words: ['قهوه', 'چای', 'فنجان', 'میز', 'کتاب', 'اتاق', 'خانه'],
    isInside: true,
    back: '<rect x="-200" y="-300" width="1700" height="1300" fill="#7b5a45"/><rect x="330" y="40" width="620" height="400" rx="18" fill="url(#sky)"/><path d="M640 40v400M330 240h620" stroke="#f0e2cc" stroke-width="16"/>',
    front:
      '<path d="M-200 520H1500V1000H-200z" fill="#a9713f"/><path d="M-100 580H700M300 640H1400M-100 690H900" stroke="#8a5729" stroke-width="5"/>',
  },
  { words: [], back: hills('#86ad7d', 540, 110), front: hills('#5f8f5c', 610, 60) },
]

export const things: (Named & { drawing: string })[] = [
  {
    words: ['قهوه', 'چای', 'فنجان'],
    drawing: `<g transform="translate(640 540)"><ellipse cy="42" rx="170" ry="26" fill="#000" fill-opacity=".25"/><ellipse cy="30" rx="160" ry="26" fill="#f7f2ea"/><path d="M-100-110h200q0 130-60 140h-80q-60-10-60-140z" fill="#fffdf8"/><path d="M98-84q64 0 50 50q-10 36-62 32" fill="none" stroke="#fffdf8" stroke-width="18"/><ellipse cy="-110" rx="100" ry="20" fill="#f0e6d8"/><ellipse cy="-108" rx="86" ry="14" fill="#4b2b19"/><g fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="10" stroke-linecap="round"><path d="M-34-150q-24-40 0-76t0-70M20-150q24-44 0-84t6-64"/></g></g>`,
  },
  {
    words: ['قایق', 'کشتی', 'دریا'],
    drawing:
      '<g transform="translate(640 500)"><path d="M-150 0h300l-50 66h-200z" fill="#8c3b2e"/><path d="M-6-230V0H6V-230z" fill="#4a2c20"/><path d="M12-226Q150-120 130-16H12zM-12-196Q-104-110-96-16h84z" fill="#fffaf0"/></g>',
  },
  {
    words: ['ماشین', 'خودرو', 'خیابان'],
    drawing:
      '<g transform="translate(640 590)"><path d="M-210-20q4-50 60-54l50-50q12-12 40-12h110q26 0 44 14l50 46q66 4 70 56v20h-424z" fill="#c8372d"/><path d="M-86-76l36-38q6-6 22-6h32v44zM18-120h38q16 0 26 8l38 36H18z" fill="#cfe9f7"/><g fill="#23262d"><circle cx="-124" cy="4" r="38"/><circle cx="126" cy="4" r="38"/></g><g fill="#c9ccd3"><circle cx="-124" cy="4" r="16"/><circle cx="126" cy="4" r="16"/></g></g>',
  },
  {
    words: ['گربه'],
    drawing:
      '<g transform="translate(640 520)" fill="#e29a4c"><path d="M120 60q110-30 70-140" fill="none" stroke="#e29a4c" stroke-width="30" stroke-linecap="round"/><ellipse cy="40" rx="120" ry="90"/><circle cy="-80" r="78"/><path d="M-74-100l-4-74l60 40zM74-100l4-74l-60 40z"/><g fill="#2c2118"><ellipse cx="-28" cy="-86" rx="9" ry="13"/><ellipse cx="28" cy="-86" rx="9" ry="13"/><path d="M-9-58h18l-9 11z"/></g></g>',
  },
  {
    words: ['گل', 'لاله', 'بهار'],
    drawing: `<g>${[340, 500, 660, 820, 960].map((x, i) => `<g transform="translate(${x} ${600 + (i % 2) * 34})"><path d="M0 0v-110" stroke="#3c7a44" stroke-width="10"/><path d="M-40-150q0 60 40 60t40-60l-22 22l-18-32l-18 32z" fill="${['#d3343f', '#f0b429', '#d95f9a'][i % 3]}"/></g>`).join('')}</g>`,
  },
  {
    words: ['پرنده', 'پرواز'],
    drawing:
      '<g fill="none" stroke="#26303f" stroke-width="9" stroke-linecap="round"><path d="M420 250q40-40 70 0q30-40 70 0M650 180q34-34 60 0q26-34 60 0M780 300q30-30 52 0q22-30 52 0"/></g>',
  },
]

export const weathers: (Named & { kind: 'snow' | 'rain' | 'dust' })[] = [
  { words: ['برف', 'زمستان'], kind: 'snow' },
  { words: ['باران', 'بارانی'], kind: 'rain' },
  { words: [], kind: 'dust' },
]
