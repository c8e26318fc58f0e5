import { landmarks } from './landmarks.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { rooms } from './rooms.ts'
import {
  fir,
  furrows,
  glow,
  grass,
  hills,
  houses,
  litHouses,
  many,
  plain,
  roundTree,
  solid,
  terraces,
} from './scenery.ts'

// What surrounds the subjects of a scene of 1280 × 720, by the words that name it.

const stall = (x: number, roof: string, goods: string) =>
  `<g transform="translate(${x})"><path d="M0 560V270h260v290z" fill="#6b4428"/><path d="M-10 270h280l16 74H-26z" fill="${roof}"/><path d="M0 470h260v90H0z" fill="#8a5a38"/><g fill="${goods}"><circle cx="45" cy="462" r="34"/><circle cx="130" cy="456" r="38"/><circle cx="215" cy="462" r="34"/></g></g>`

const stalls = [
  stall(40, '#b3312c', '#e0a13a'),
  stall(350, '#2d7a72', '#c8452f'),
  stall(670, '#d19a2a', '#7b9a3c'),
  stall(980, '#4a5fa5', '#d9b25f'),
].join('')

const road =
  '<path d="M-200 548H1500V1000H-200z" fill="#b9b3a8"/><path d="M-200 574H1500V1000H-200z" fill="#4b4f5a"/><path d="M0 650h140M260 650h140M520 650h140M780 650h140M1040 650h140" stroke="#fff" stroke-opacity=".7" stroke-width="10"/>'

const greens = ['#3f7550', '#4a8259']

/** They sway a little in the wind. */
const trees = (colors: string[], places = [60, 220, 400, 560, 760, 930, 1100, 1240]) =>
  places
    .map(
      (x, i) =>
        `<g transform="translate(${x} ${618 - (i % 2) * 26})"><g ${moving('swing', 0.7, 0.25, i / 8)}>${fir(470 - ((i * 2) % 5) * 46, colors[i % colors.length]!)}</g></g>`,
    )
    .join('')

/** A wood of trees with round crowns, the smaller ones further back. */
const grove = (colors: string[]) =>
  [
    [-60, 560, 1.5], [150, 552, 1.2], [330, 556, 1.4], [520, 548, 1.1], [700, 552, 1.25], [880, 550, 1.15], [1060, 556, 1.45], [1260, 552, 1.3],
    [40, 590, 1.9], [1200, 592, 2],
  ]
    .map(([x, y, size], i) => roundTree(x!, y!, size!, colors[i % colors.length]!))
    .join('') // biome-ignore format: a table

const waves = (lines: string) =>
  `<g ${moving('float', 26, 0.2)} stroke="#fff" stroke-opacity=".4" stroke-width="4" stroke-linecap="round"><path d="${lines}"/></g>`

const water = `${solid('M-200 420H1500V1020H-200z', '#2f7fa6')}${waves('M120 470h150M520 500h220M930 462h130M260 540h190M760 560h240M-60 520h130M1100 530h160')}`

/** For those on foot; the road is before them. */
const pavement = `${plain('#b9b3a8', 548)}<path d="M-200 588H1500M-200 632H1500M40 548L-60 668M320 548L270 668M600 548L590 668M880 548L920 668M1160 548L1250 668" stroke="#a39d92" stroke-width="4"/>${plain('#8f8a82', 668)}${plain('#4b4f5a', 682)}`

const parkTrees = [
  [-60, 1.1],
  [130, 0.85],
  [300, 1],
  [470, 0.72],
  [640, 0.8],
  [800, 0.74],
  [960, 1.02],
  [1130, 0.86],
  [1320, 1.1],
]
  .map(([x, scale], i) => roundTree(x!, 568, scale!, ['#4f9150', '#66a659', '#589a5f'][i % 3]!))
  .join('')

const cottages = [60, 260, 450, 660, 870, 1080]
const cottageLights = cottages.map((x, i) => `M${x + 18} ${466 + (i % 2) * 26}h34v30h-34z`).join('')

/** Below a tower, and along its edges. */
const beams = `${[60, 210, 390, 520, 760, 890, 1070, 1220].map((x) => glow(x, 568, 13)).join('')}<path d="M405 590Q532 470 555 235M875 590Q748 470 725 235" fill="none" stroke="#ffe9b0" stroke-width="7" stroke-dasharray="2 16" stroke-linecap="round"/>`

export const places = {
  ...landmarks,
  ...rooms,
  sea: {
    color: '#2f7de1',
    water: { y: 580, high: 370 },
    words:
      'دریا، دریای شمال، در آب، روی آب، اقیانوس، موج، موج‌ها، موجا، موج‌های دریا، دریاچه، خلیج فارس، دریای خزر، دریاچه ارومیه، دریاچه نمک، دریاچه نمک قم، آب‌های جنوب، sea, ocean, lake, waves',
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
      'کوه برفی، کوه‌های برفی، کوه های برفی، قله برفی، قله‌های برفی، کوهستانی، پیست اسکی، دامنه کوه، دامنه، توچال، دیزین، دربند، دره، بالای کوه، کوه، کوهستان، قله، البرز، mountain, peak',
    back: `${solid('M-200 560L90 300L240 420L420 260L600 440L860 280L1040 420L1230 260L1500 520V760H-200z', '#a3b3cc')}${solid('M-100 560L260 190L430 380L700 90L1010 430L1180 300L1480 560V760H-100z', '#71829f')}<path d="M260 190L300 300L270 380L350 560H560L430 380zM700 90L730 220L690 330L790 560H1130L1010 430zM1180 300L1210 400L1190 560H1480z" fill="#3d4c69" opacity=".28"/><path d="M598 200L700 90L818 219L772 212L738 262L704 214L664 252L642 206zM196 256L260 190L312 250L286 246L262 280L238 250zM1132 338L1180 300L1222 338L1190 334L1172 356z" fill="#fff"/>`,
    front: `${hills('#7fa377', 560, 70)}${hills('#5f8a57', 604, 60)}${grass('#47744a', 618, ['#fff', '#f2c230'])}`,
  },
  damavand: {
    parts: 'snow',
    words: 'دماوند، کوه دماوند، قله دماوند، damavand',
    back: `${solid('M-200 560L180 420L520 130Q640 60 760 130L1100 420L1500 560V760H-200z', '#7d8aa3')}<path d="M700 90Q740 110 760 130L1100 420L1500 560H820L760 400L800 300z" fill="#3d4c69" opacity=".25"/><path d="M400 235L520 130Q640 60 760 130L882 235L840 300L790 230L750 330L690 240L640 350L580 240L530 330L490 225L440 300z" fill="#fff"/>`,
    front: `${hills('#7fa377', 566, 60)}${hills('#5f8a57', 600, 50)}${grass('#47744a', 618, ['#d8434e', '#fff'])}`,
  },
  summit: {
    words:
      'لب پرتگاه، روی پرتگاه، پرتگاه، لب صخره، به قله، به قله کوه، روی قله، روی قله کوه، بالای قله، بالای قله کوه، بالای کوه، روی کوه، نوک کوه، نوک قله، بر فراز قله، on the summit',
    back: `<g fill="#9fb0c9"><path d="M-200 560L60 360L260 540L420 430L560 560L820 400L980 540L1160 380L1500 600V1000H-200z"/></g><g fill="#fff" opacity=".85">${[-40, 190, 420, 860, 1090, 1300].map((x, i) => `<ellipse cx="${x}" cy="${600 + (i % 2) * 30}" rx="190" ry="46"/>`).join('')}</g>`,
    front:
      '<path d="M60 1000L300 690L430 610L560 596H760L880 620L1010 700L1240 1000z" fill="#6f7f9c"/><path d="M290 704L430 610L560 596H760L880 620L1018 712L930 690L860 730L770 670L680 720L590 664L500 720L410 676z" fill="#fff"/>',
  },
  bazaar: {
    words:
      'ادویه‌فروشی، مغازه ادویه‌فروشی، میوه و تره بار، تره بار، بازار روز، ادویه، ادویه‌جات، مغازه ادویه، بازار ادویه، بازار، بازار تجریش، بازار تهران، بازارچه، bazaar, market',
    back: `<path d="M-200 170H1500V1000H-200z" fill="#c89b66"/>${stalls}`,
    lamps: [170, 480, 800, 1110].map((x) => glow(x, 215, 15)).join(''),
    front: '<path d="M-200 560H1500V1000H-200z" fill="#a67c52"/>',
  },
  street: {
    words:
      'چراغ‌های شهر، میدون تجریش، میدون ولیعصر، میدون انقلاب، میدون شهر، میدان شهر، پشت بوم‌ها، پشت بام‌ها، بام‌های شهر، خیابان، خیابان‌های تهران، خیابان شهر، پیاده‌رو، میدان، چهارراه، چهار راه، برج، ساختمان، آپارتمان، آسمان‌خراش، city, city skyline, street, downtown, buildings, tall building, skyscraper',
    back: houses,
    lamps: litHouses,
    front: pavement,
  },
  road: {
    words: 'پارکینگ، جاده، پیست مسابقه، پیست رالی، پیست اتومبیل‌رانی، جاده خاکی، اتوبان، بزرگراه، road, highway',
    back: `${hills('#9dbb8f', 540, 150)}${hills('#86ad7d', 565, 60)}`,
    front: road,
  },
  pass: {
    words: 'جاده چالوس، جاده هراز، جاده کوهستانی، جاده جنگلی، گردنه',
    back: `<path d="M-200 570L-40 200L190 430L390 90L640 470L860 130L1080 420L1260 170L1500 560V700H-200z" fill="#6f8f78"/><path d="M-200 600L120 330L330 520L560 300L760 540L980 320L1210 540L1500 330V700H-200z" fill="#4f7f57"/>${trees(greens, [-40, 110, 250, 1010, 1150, 1290])}`,
    front: `${road}<path d="M-200 530H1500" stroke="#dfe5ea" stroke-width="10"/><path d="${many(14, (i) => `M${i * 120 - 150} 528v40`)}" stroke="#9aa0a8" stroke-width="8"/>`,
  },
  milad: {
    isCentral: true,
    words: 'برج میلاد، milad tower',
    back: `<g transform="translate(0 274) scale(1 .52)">${houses}</g><g fill="#6d7789"><path d="M616 590l14-330h20l14 330zM635 40h10v150h-10z"/><path d="M560 215h160l-34 62h-92z"/><path d="M590 190h100l30 25H560z" fill="#b6becb"/></g>`,
    lamps: `<g transform="translate(0 274) scale(1 .52)">${litHouses}</g><path d="M570 222h140" stroke="#ffd98a" stroke-width="7" stroke-dasharray="12 8"/>`,
    front: hills('#5f8f5c', 590, 30),
  },
  azadi: {
    isCentral: true,
    isLit: true,
    words: 'برج آزادی، میدان آزادی، azadi tower',
    back: '<path d="M380 600Q520 470 545 230h190Q760 470 900 600H770Q740 400 640 392Q540 400 510 600z" fill="#efede7"/><path d="M545 230h190l-9 70H554z" fill="#dcd9d0"/><path d="M562 245v42M582 245v42M602 245v42M622 245v42M642 245v42M662 245v42M682 245v42M702 245v42M720 245v42" stroke="#b9b4a8" stroke-width="7"/><path d="M520 600Q548 410 640 402Q732 410 760 600H742Q715 440 640 432Q565 440 538 600z" fill="#5f8fb0"/><path d="M575 320L640 388L705 320M560 350L640 425L720 350M598 310L640 352L682 310" fill="none" stroke="#c9c4b8" stroke-width="6"/>',
    lamps: beams,
    front: `${plain('#5f8f5c', 592)}<path d="M560 1000L610 592H670L720 1000z" fill="#cfc8b8"/>`,
  },
  moon: {
    words: 'رو ماه، رو کره ماه، روی ماه، روی کره ماه، on the moon',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#0b1020"/><g fill="#fff"><circle cx="190" cy="120" r="3"/><circle cx="420" cy="260" r="2"/><circle cx="560" cy="90" r="3"/><circle cx="760" cy="210" r="2"/><circle cx="1150" cy="330" r="3"/><circle cx="300" cy="380" r="2"/></g><circle cx="980" cy="150" r="70" fill="#3f86c9"/><path d="M940 120q40-30 70 0t20 50q-50 20-70-10t-20-40z" fill="#5fa565"/>',
    front:
      '<path d="M-200 570Q640 500 1500 570V1000H-200z" fill="#b5b8bf"/><g fill="#989ba3"><ellipse cx="260" cy="620" rx="90" ry="20"/><ellipse cx="980" cy="610" rx="120" ry="24"/><ellipse cx="620" cy="690" rx="100" ry="18"/></g>',
  },
  clouds: {
    words:
      'رو ابرها، بالای ابرا، از بالای ابرا، روی ابرا، رو ابرا، از بالای ابرها، از روی ابرها، بالای ابرها، تو ابرها، میان ابرها، بین ابرها، روی ابرها، above the clouds',
    back: '',
    front: `<g fill="#fff">${[-60, 130, 330, 520, 740, 950, 1160, 1330].map((x, i) => `<circle cx="${x}" cy="${660 + (i % 3) * 24}" r="${130 + (i % 2) * 30}"/>`).join('')}</g>`,
  },
  village: {
    parts: 'house',
    words: 'روستایی، روستا، دهکده، از ده، به ده، در ده، village',
    back: `${hills('#9dbb8f', 520, 150)}${hills('#86ad7d', 560, 70)}${[-20, 200, 620, 1010, 1270].map((x, i) => roundTree(x, 545, 0.7 + (i % 2) * 0.2, '#5f9a57')).join('')}${cottages.map((x, i) => `<g transform="translate(${x} ${440 + (i % 2) * 26})"><path d="M0 0h150v110H0z" fill="${i % 2 ? '#e3c79b' : '#d3ab78'}"/><path d="M-16 4L75-62L166 4z" fill="#a4553a"/><path d="M94 48h36v62H94z" fill="#6b4428"/><path d="M18 26h34v30H18z" fill="#7fa6bd"/></g>`).join('')}`,
    lamps: `<path d="${cottageLights}" fill="#ffd98a"/>`,
    front: hills('#5f8f5c', 610, 60),
  },
  masuleh: {
    parts: 'house',
    words: 'ماسوله، روستای ماسوله، روستای پلکانی',
    back: `<path d="M-200 420Q300 60 760 40T1500 260V700H-200z" fill="#4f8450"/>${terraces('#e0b25a', '#b98a43', '#7a4d2c')}`,
    lamps: terraces('none', 'none', '#ffd98a'),
    front: plain('#b59a78', 588),
  },
  abyaneh: {
    parts: 'house',
    words: 'ابیانه، روستای ابیانه',
    back: `<path d="M-200 420Q300 60 760 40T1500 260V700H-200z" fill="#a98a6a"/>${terraces('#c4694a', '#9c4f36', '#6b3424')}`,
    lamps: terraces('none', 'none', '#ffd98a'),
    front: plain('#b07a5c', 588),
  },
  autumn: {
    color: '#ee8a2e',
    parts: 'deciduous-tree',
    words: 'پاییز، جنگل پاییزی، پارک پاییزی، autumn, fall forest, autumn forest',
    back: grove(['#c9702c', '#d9962f', '#b9552b', '#d97f2c']),
    front: hills('#b98a3c', 580, 40),
  },
  forest: {
    color: '#3a9a4b',
    parts: 'deciduous-tree',
    words:
      'درختای جنگل، درخت‌های جنگل، درختان جنگل، جنگلی، باغ وحش، zoo, جنگل، درختان، درخت‌ها، forest, jungle, woods, trees',
    back: `${hills('#7fae83', 470, 90)}${trees(['#6f9f7f', '#79a888'], [10, 140, 300, 470, 640, 800, 960, 1120, 1270])}${trees(greens)}`,
    front: hills('#5c9160', 580, 40) + grass('#47794c', 606),
  },
  park: {
    color: '#3a9a4b',
    parts: 'deciduous-tree',
    words: 'پارک آب و آتش، باغ، پارک، پارک لاله، پارک ملت، بوستان، فضای سبز، زمین بازی، محوطه بازی، garden, park',
    back: `${hills('#a5c795', 520, 60)}${parkTrees}`,
    lamps: [210, 880].map((x) => `<path d="M${x - 4} 575V380h8v195z" fill="#4b4f5a"/>${glow(x, 372, 15)}`).join(''),
    front: `${plain('#6fa566', 556)}<path d="M-200 640Q400 566 760 620T1500 640V716Q1000 690 640 690T-200 720z" fill="#d9cba8"/><g>${many(9, (i) => `<circle cx="${i * 160 - 20}" cy="${578 + (i % 2) * 8}" r="8" fill="${['#d8434e', '#f2c230', '#f4f4f4'][i % 3]}"/><circle cx="${i * 160 + 4}" cy="${584 - (i % 2) * 6}" r="7" fill="${['#f2c230', '#f4f4f4', '#d8434e'][i % 3]}"/>`)}</g>`,
  },
  field: {
    color: 'گلخانه، گلخونه، #3a9a4b',
    words: 'مزرعه، زمین کشاورزی، زمین زراعی، جالیز، صیفی‌کاری، field, farm',
    back: `${hills('#9dbb8f', 540, 110)}${roundTree(120, 552, 0.6, '#5f9a57')}${roundTree(1150, 552, 0.7, '#5f9a57')}`,
    front: furrows('#8a623f', '#6fae55'),
  },
  ploughed: {
    words: 'زمین شخم‌زده، زمین شخم زده',
    back: `${hills('#9dbb8f', 540, 110)}${roundTree(120, 552, 0.6, '#5f9a57')}${roundTree(1150, 552, 0.7, '#5f9a57')}`,
    front: furrows('#7a5233', '#966a45'),
  },
  lagoon: {
    color: '#2f7de1',
    water: { y: 585, high: 270 },
    words: 'تالاب، مرداب، برکه، تالاب انزلی، مرداب انزلی، lagoon, pond',
    back: `${hills('#86ad7d', 470, 60)}${plain('#2f7fa6', 440)}${waves('M60 500h170M420 530h240M880 505h170M700 575h230')}<g stroke="#5f8f3f" stroke-width="9" stroke-linecap="round"><path d="${many(46, (i) => `M${i % 2 ? 1500 - i * 14 : i * 14 - 190} 600v-${110 + ((i * 37) % 90)}`)}"/></g>`,
    front: '<path d="M-200 612Q300 596 700 614T1500 602V1000H-200z" fill="#6b8f4f"/>',
  },
  river: {
    color: '#2f7de1',
    water: { y: 590, high: 260 },
    words: 'چشمه، جوی، جوب، جوب آب، جو آب، کنار آب، لب آب، نهر، نهر آب، رودخانه، رود، جوی آب، river, stream',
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
    words:
      'در خاک، تپه شنی، تپه‌های شنی، تپه‌ شنی، کویری، بیابانی، کویر، بیابان، شن، کویر لوت، صحرا، تپه‌های شنی، desert, sand, dunes',
    back: hills('#d9a866', 520, 140),
    front: hills('#c48d4b', 620, 90),
  },
  meadow: {
    color: '#3a9a4b',
    words: 'زمین خاکی، دشت، چمن، چمنزار، علفزار، بالای تپه، ساوانا، مرتع، چراگاه، تپه، اردو، meadow, grass, hill',
    back: hills('#9cbf90', 480, 120) + hills('#86ad7d', 550, 90),
    front: hills('#5f9a57', 600, 50) + grass('#457a45', 612, ['#fff', '#f2c230', '#e67fa0']),
  },
} satisfies Record<string, Place>

export type PlaceName = keyof typeof places & string
