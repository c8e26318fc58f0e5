import { landmarks } from './landmarks.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { rooms } from './rooms.ts'

// What surrounds the subjects of a scene of 1280 × 720, by the words that name it.

const hills = (color: string, y: number, rise: number) =>
  `<path d="M-200 ${y}Q120 ${y - rise} 420 ${y - 10}T960 ${y - rise * 0.6}T1500 ${y}V1000H-200z" fill="${color}"/>`

const stall = (x: number, roof: string, goods: string) =>
  `<g transform="translate(${x})"><path d="M0 560V270h260v290z" fill="#6b4428"/><path d="M-10 270h280l16 74H-26z" fill="${roof}"/><path d="M0 470h260v90H0z" fill="#8a5a38"/><g fill="${goods}"><circle cx="45" cy="462" r="34"/><circle cx="130" cy="456" r="38"/><circle cx="215" cy="462" r="34"/></g></g>`

const stalls = [
  stall(40, '#b3312c', '#e0a13a'),
  stall(350, '#2d7a72', '#c8452f'),
  stall(670, '#d19a2a', '#7b9a3c'),
  stall(980, '#4a5fa5', '#d9b25f'),
].join('')

const road =
  '<path d="M-200 570H1500V1000H-200z" fill="#4b4f5a"/><path d="M0 650h140M260 650h140M520 650h140M780 650h140M1040 650h140" stroke="#fff" stroke-opacity=".7" stroke-width="10"/>'

const greens = ['#3f7550', '#4a8259']

/** They sway a little in the wind. */
const trees = (colors: string[], places = [60, 220, 400, 560, 760, 930, 1100, 1240]) =>
  places
    .map(
      (x, i) =>
        `<g transform="translate(${x} 700)"><g ${moving('swing', 0.8, 0.25, i / 8)}><path d="M0 ${(i % 3) * 50 - 520}L130 0H-130z" fill="${colors[i % colors.length]}"/></g></g>`,
    )
    .join('')

const waves = (lines: string) =>
  `<g ${moving('float', 26, 0.2)} stroke="#fff" stroke-opacity=".4" stroke-width="4" stroke-linecap="round"><path d="${lines}"/></g>`

const water = `<rect x="-200" y="420" width="1700" height="600" fill="#2f7fa6"/>${waves('M120 470h150M520 500h220M930 462h130M260 540h190M760 560h240M-60 520h130M1100 530h160')}`

const skyline =
  '<g fill="#3f4c66"><path d="M60 560V260h130v300zM230 560V180h110v380zM390 560V310h150v250zM600 560V120h90v440zM740 560V280h140v280zM930 560V200h120v360zM1090 560V330h150v230z"/></g>'

/** Beside what stands before the middle of it. */
const sideWindows =
  '<g fill="#ffd98a"><path d="M90 300h20v24H90zM140 360h20v24h-20zM260 220h20v24h-20zM290 300h20v24h-20zM430 350h20v24h-20zM780 330h20v24h-20zM830 400h20v24h-20zM960 250h20v24h-20zM1000 340h20v24h-20zM1130 380h20v24h-20z"/></g>'

const windows = `${sideWindows}<path d="M490 420h20v24h-20zM630 170h20v24h-20zM650 280h20v24h-20z" fill="#ffd98a"/>`

export const places = {
  ...landmarks,
  ...rooms,
  sea: {
    color: '#2f7de1',
    water: { y: 580, high: 370 },
    words:
      'دریا، دریای شمال، در آب، روی آب، اقیانوس، موج، موج‌های دریا، دریاچه، خلیج فارس، دریای خزر، دریاچه ارومیه، برکه، تالاب، مرداب، آب‌های جنوب، sea, ocean, lake, waves',
    back: water,
    front: '<path d="M-200 640Q300 590 700 640T1500 620V1000H-200z" fill="#e5cf9e"/>',
  },
  shore: {
    water: { y: 540, high: 250 },
    words:
      'ساحلی، ساحل، شن ساحل، ساحل دریا، لب دریا، لب ساحل، کنار دریا، کنار ساحل، ساحل شنی، ساحل دریای خزر، ساحل خلیج فارس، ساحل کیش، beach, shore, seaside',
    back: water,
    front: '<path d="M-200 560Q300 510 700 560T1500 540V1000H-200z" fill="#e5cf9e"/>',
  },
  pier: {
    words: 'اسکله، اسکله چوبی، pier',
    back: water,
    front:
      '<path d="M-200 590H1010V660H-200z" fill="#a9713f"/><path d="M-200 612H1010M-200 636H1010M60 590v70M220 590v70M380 590v70M540 590v70M700 590v70M860 590v70" stroke="#7a4d2c" stroke-width="5"/><path d="M100 660h24v340h-24zM300 660h24v340h-24zM500 660h24v340h-24zM700 660h24v340h-24zM950 660h24v340h-24z" fill="#7a4d2c"/>',
  },
  mountain: {
    parts: 'snow',
    words:
      'کوهستانی، پیست اسکی، پیست، دامنه کوه، دامنه، توچال، دیزین، دربند، دره، بالای کوه، کوه، کوهستان، دماوند، کوه دماوند، قله، قله دماوند، البرز، mountain, peak, damavand',
    back: `<path d="M-100 560L260 190L430 380L700 90L1010 430L1180 300L1480 560V760H-100z" fill="#6f7f9c"/><path d="M610 195L700 90L815 215L760 200L705 240L660 190z" fill="#fff"/>`,
    front: hills('#5f8a57', 600, 70),
  },
  summit: {
    words:
      'به قله، به قله کوه، روی قله، روی قله کوه، بالای قله، بالای قله کوه، بالای کوه، روی کوه، نوک کوه، نوک قله، بر فراز قله، on the summit',
    back: `<g fill="#9fb0c9"><path d="M-200 560L60 360L260 540L420 430L560 560L820 400L980 540L1160 380L1500 600V1000H-200z"/></g><g fill="#fff" opacity=".85">${[-40, 190, 420, 860, 1090, 1300].map((x, i) => `<ellipse cx="${x}" cy="${600 + (i % 2) * 30}" rx="190" ry="46"/>`).join('')}</g>`,
    front:
      '<path d="M60 1000L300 690L430 610L560 596H760L880 620L1010 700L1240 1000z" fill="#6f7f9c"/><path d="M290 704L430 610L560 596H760L880 620L1018 712L930 690L860 730L770 670L680 720L590 664L500 720L410 676z" fill="#fff"/>',
  },
  bazaar: {
    words:
      'ادویه‌فروشی، مغازه ادویه‌فروشی، میوه و تره بار، تره بار، بازار روز، ادویه، ادویه‌جات، مغازه ادویه، بازار ادویه، بازار، بازار تجریش، بازار تهران، بازارچه، bazaar, market',
    back: `<path d="M-200 170H1500V1000H-200z" fill="#c89b66"/>${stalls}`,
    lamps:
      '<g fill="#ffe2a0"><circle cx="170" cy="215" r="15"/><circle cx="480" cy="215" r="15"/><circle cx="800" cy="215" r="15"/><circle cx="1110" cy="215" r="15"/></g>',
    front: '<path d="M-200 560H1500V1000H-200z" fill="#a67c52"/>',
  },
  street: {
    words:
      'چراغ‌های شهر، میدان شهر، خیابان، خیابان‌های تهران، خیابان شهر، پیاده‌رو، میدان، چهارراه، چهار راه، برج، ساختمان، آپارتمان، آسمان‌خراش، city, city skyline, street, downtown, building, buildings, skyscraper',
    back: skyline,
    lamps: windows,
    front: road,
  },
  road: {
    words: 'پارکینگ، جاده، پیست مسابقه، جاده خاکی، اتوبان، بزرگراه، road, highway',
    back: '',
    front: road,
  },
  milad: {
    isCentral: true,
    words: 'برج میلاد، milad tower',
    back: `${skyline}<g fill="#8d97a8"><path d="M616 590l14-330h20l14 330zM635 40h10v150h-10z"/><path d="M560 215h160l-34 62h-92z"/><path d="M590 190h100l30 25H560z" fill="#b6becb"/></g>`,
    lamps: `${sideWindows}<path d="M570 222h140" stroke="#ffd98a" stroke-width="7" stroke-dasharray="12 8"/>`,
    front: hills('#5f8f5c', 590, 30),
  },
  azadi: {
    isCentral: true,
    words: 'برج آزادی، میدان آزادی، azadi tower',
    back: '<path d="M400 600Q530 470 545 230h190Q750 470 880 600H760Q730 440 640 400Q550 440 520 600z" fill="#eceae4"/><path d="M556 250h168l-6 60H562z" fill="#d3d0c7"/><path d="M590 330h100M585 360h110" stroke="#c2beb3" stroke-width="6"/>',
    front: hills('#5f8f5c', 600, 20),
  },
  moon: {
    words: 'روی ماه، روی کره ماه، on the moon',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#0b1020"/><g fill="#fff"><circle cx="190" cy="120" r="3"/><circle cx="420" cy="260" r="2"/><circle cx="560" cy="90" r="3"/><circle cx="760" cy="210" r="2"/><circle cx="1150" cy="330" r="3"/><circle cx="300" cy="380" r="2"/></g><circle cx="980" cy="150" r="70" fill="#3f86c9"/><path d="M940 120q40-30 70 0t20 50q-50 20-70-10t-20-40z" fill="#5fa565"/>',
    front:
      '<path d="M-200 570Q640 500 1500 570V1000H-200z" fill="#b5b8bf"/><g fill="#989ba3"><ellipse cx="260" cy="620" rx="90" ry="20"/><ellipse cx="980" cy="610" rx="120" ry="24"/><ellipse cx="620" cy="690" rx="100" ry="18"/></g>',
  },
  clouds: {
    words:
      'رو ابرها، از بالای ابرها، از روی ابرها، بالای ابرها، تو ابرها، میان ابرها، بین ابرها، روی ابرها، above the clouds',
    back: '',
    front: `<g fill="#fff">${[-60, 130, 330, 520, 740, 950, 1160, 1330].map((x, i) => `<circle cx="${x}" cy="${660 + (i % 3) * 24}" r="${130 + (i % 2) * 30}"/>`).join('')}</g>`,
  },
  village: {
    parts: 'house',
    words: 'روستایی، ماسوله، روستای ماسوله، ابیانه، روستای ابیانه، روستا، دهکده، از ده، به ده، در ده، village',
    back: `${hills('#86ad7d', 540, 110)}${[100, 290, 470, 690, 890, 1080].map((x, i) => `<g transform="translate(${x} ${480 + (i % 2) * 30})"><path d="M0 0h120v80H0z" fill="#d8b98c"/><path d="M-14 0L60-56L134 0z" fill="#a4553a"/><path d="M44 34h30v46H44z" fill="#6b4428"/></g>`).join('')}`,
    front: hills('#5f8f5c', 610, 60),
  },
  autumn: {
    color: '#ee8a2e',
    parts: 'deciduous-tree',
    words: 'پاییز، جنگل پاییزی، پارک پاییزی، autumn, fall forest, autumn forest',
    back: trees(['#c9702c', '#d9962f', '#b9552b']),
    front: hills('#b98a3c', 580, 40),
  },
  forest: {
    color: '#3a9a4b',
    parts: 'deciduous-tree',
    words:
      'جنگلی، باغ وحش، zoo, جنگل، باغ، پارک، پارک لاله، پارک ملت، درختان، درخت‌ها، forest, jungle, garden, park, woods, trees',
    back: trees(greens),
    front: hills('#5c9160', 580, 40),
  },
  river: {
    color: '#2f7de1',
    water: { y: 590, high: 260 },
    words: 'چشمه، جوی، کنار آب، لب آب، نهر، نهر آب، رودخانه، رود، جوی آب، river, stream',
    back: `${hills('#86ad7d', 500, 110)}<path d="M-200 490H1500V700H-200z" fill="#2f7fa6"/>${waves('M60 520h170M420 545h240M880 515h170M200 570h160M700 575h230M1080 560h150')}`,
    front: '<path d="M-200 605Q300 580 700 602T1500 590V1000H-200z" fill="#5f8f5c"/>',
  },
  waterfall: {
    isCentral: true,
    words: 'آبشار، آبشار مارگون، آبشار شوشتر، آبشار نیاسر، آبشار بیشه، waterfall',
    back: `<path d="M-200 150Q200 90 520 130H760Q1100 90 1500 150V1000H-200z" fill="#6d7767"/><path d="M-200 150Q200 90 520 130H760Q1100 90 1500 150V210Q1100 160 760 180H520Q200 160 -200 210z" fill="#4f8450"/><path d="M530 130h220l30 420H500z" fill="#bfe3f2"/><g ${moving('fall', 80, 1.6)}><path d="M570 140l-12 400M620 140v400M670 140l6 400M715 140l20 400" stroke="#fff" stroke-width="12" stroke-dasharray="46 34"/></g>${trees(greens, [60, 220, 1100, 1240])}`,
    front:
      '<path d="M-200 540H1500V1000H-200z" fill="#2f7fa6"/><ellipse cx="640" cy="548" rx="230" ry="20" fill="#e8f6fb"/><path d="M-200 600Q300 585 700 604T1500 590V1000H-200z" fill="#5f8a57"/>',
  },
  desert: {
    color: '#f2c230',
    words: 'کویری، بیابانی، کویر، بیابان، شن، کویر لوت، صحرا، تپه‌های شنی، desert, sand, dunes',
    back: hills('#d9a866', 520, 140),
    front: hills('#c48d4b', 620, 90),
  },
  meadow: {
    color: '#3a9a4b',
    words:
      'زمین خاکی، دشت، چمن، چمنزار، علفزار، بالای تپه، ساوانا، مرتع، چراگاه، مزرعه، تپه، اردو، meadow, field, farm, grass, hill',
    back: hills('#86ad7d', 540, 110),
    front: hills('#5f8f5c', 610, 60),
  },
} satisfies Record<string, Place>

export type PlaceName = keyof typeof places & string
