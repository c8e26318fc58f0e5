import { galaxy } from './air.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { glow, hills, many, plain, solid } from './scenery.ts'

// Places that people name more rarely than a street or a wood.

const columns = many(9, (i) => {
  const [x, top] = [90 + i * 132, [200, 262, 190, 330, 210, 190, 300, 200, 240][i]!]
  return `<path d="M${x} ${top}h36V560h-36z"/><path d="M${x + 10} ${top}v${560 - top}M${x + 20} ${top}v${560 - top}M${x + 29} ${top}v${560 - top}" stroke="#8f7448" stroke-opacity=".4" stroke-width="3"/><path d="M${x - 16} ${top - 34}q14-14 26 0h16q12-14 26 0l-6 20h-56zM${x - 6} ${top - 14}h48v16h-48zM${x - 10} 540h56v22h-56z"/>`
})

/** The gate of all nations. */
const gate =
  '<path d="M500 250H580V560H500zM700 250H780V560H700zM488 228H792V256H488z"/><path d="M512 270h56v90h-56zM712 270h56v90h-56z" fill="#000" opacity=".12"/>'

const arches = many(
  9,
  (i) =>
    `<path d="M${i * 170 - 120} 560V470q55-70 110 0V560z" fill="#2f7fa6"/><path d="M${i * 170 - 95} 385v-30q30-34 60 0v30z" fill="#8a5f35"/>`,
)

/** Flowers in rows that get larger towards the front. */
const rows = (draw: (x: number, y: number, size: number) => string) =>
  [560, 600, 650, 715]
    .map((y, row) => many(26 - row * 4, (i) => draw(-150 + i * (62 + row * 15) + (row % 2) * 30, y, 9 + row * 5)))
    .join('')

const blooms = (petals: string, heart: string) =>
  rows(
    (x, y, r) =>
      `<path d="M${x} ${y}v${r * 3}" stroke="#3a7d3f" stroke-width="${r / 3}"/><circle cx="${x}" cy="${y}" r="${r}" fill="${petals}"/><circle cx="${x}" cy="${y}" r="${r / 2.2}" fill="${heart}"/>`,
  )

const stalks = (color: string) =>
  `<g ${moving('float', 7, 0.4)}>${rows(
    (x, y, r) =>
      `<path d="M${x} ${y}v${r * 3}M${x + r * 2} ${y + 8}v${r * 3}" stroke="${color}" stroke-width="${r / 1.7}" stroke-linecap="round"/>`,
  )}</g>`

const field = (ground: string, plants: string): Pick<Place, 'back' | 'front'> => ({
  back: `<path d="M-200 520Q300 440 700 500T1500 500V1000H-200z" fill="#86ad7d"/>`,
  front: plain(ground, 545) + plants,
})

const minaret = (x: number, color: string) =>
  `<path d="M${x} 170h34v400h-34z" fill="${color}"/><path d="M${x - 8} 215h50v22h-50zM${x} 170q17-60 34 0z" fill="#f7dd7a"/>`

const domeLights = [250, 410, 870, 1030].map((x) => glow(x, 560, 13)).join('')

/** A tower that catches the wind. */
const windTower = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-45 0V-250H45V0z" fill="#d3a873"/><path d="M-54-264H54v18H-54z" fill="#a87f52"/><path d="M-30-232V-110M-10-232V-110M10-232V-110M30-232V-110" stroke="#6b4428" stroke-width="10"/></g>`

export const landmarks = {
  persepolis: {
    isLit: true,
    words: 'تخت جمشید، پرسپولیس، ستون‌های تخت جمشید، persepolis',
    back: `${solid('M-200 560L60 470L300 520L520 440L800 510L1080 430L1500 540V700H-200z', '#b79a72')}<g fill="#cdb288">${columns}</g><g fill="#bd9f70">${gate}</g>`,
    front: plain('#b8966a', 555),
  },
  pasargadae: {
    isCentral: true,
    isLit: true,
    words: 'مقبره کوروش، آرامگاه کوروش، آرامگاه کوروش کبیر، پاسارگاد',
    back: `${plain('#d9c79a', 520)}<path d="M380 580V540H420V500H460V460H500V420H540V384H740V420H780V460H820V500H860V540H900V580z" fill="#d8ccb2"/><path d="M420 540H860M460 500H820M500 460H780M540 420H740" stroke="#b3a585" stroke-width="6"/><path d="M560 384V270H720V384zM548 270L640 205L732 270z" fill="#e6dcc5"/><path d="M622 384V312h36v72z" fill="#6b5a45"/>`,
    lamps: domeLights,
    front: plain('#c9b27c', 578),
  },
  yazd: {
    isLit: true,
    words: 'یزد، شهر یزد، بادگیر، بادگیرها، بادگیرهای یزد، yazd',
    back: `${windTower(250, 470, 1)}${windTower(700, 440, 1.25)}${windTower(1060, 470, 0.95)}<path d="M400 470Q400 360 480 350Q560 360 560 470z" fill="#c99a63"/><path d="M-200 430H330V600H-200zM330 460H620V600H330zM620 420H1500V600H620z" fill="#cfa876"/><path d="M-200 418H336v18H-200zM330 450H620v16H330zM614 408H1500v18H614z" fill="#a87f52"/>${many(5, (i) => `<path d="M${70 + i * 270} 585V500q38-44 76 0v85z" fill="#7a4d2c"/>`)}`,
    lamps: many(5, (i) => glow(190 + i * 270, 505, 9)),
    front: plain('#b59a78', 580),
  },
  bridge: {
    isLit: true,
    lamps: many(9, (i) => `${glow(i * 170 - 65, 500, 15)}${glow(i * 170 - 65, 372, 8)}`),
    words: 'پل، پل قدیمی، سی و سه پل، پل خواجو، زاینده‌رود، سی و سه پل اصفهان، پل خواجوی اصفهان، bridge',
    back: `${plain('#2f7fa6', 520)}<path d="M-200 340H1500V560H-200z" fill="#d0a063"/><path d="M-200 330H1500v18H-200z" fill="#a87840"/>${arches}`,
    front: plain('#2f7fa6', 560),
    deck: { y: 338, high: 210 },
    water: { y: 640, high: 230 },
  },
  shrine: {
    isLit: true,
    lamps: domeLights,
    words:
      'گنبد طلایی، گنبد طلا، گنبد طلایی حرم، حرم، حرم امام رضا، حرم مطهر، حرم حضرت معصومه، حرم حضرت عباس، امامزاده، صحن، صحن حرم، حرم امام حسین، زیارت، زیارتگاه، shrine',
    back: `${minaret(330, '#e3b53c')}${minaret(916, '#e3b53c')}<path d="M470 330Q470 130 640 90Q810 130 810 330z" fill="#f2c230"/><path d="M636 50h8v44h-8z" fill="#e3b53c"/><path d="M500 330h280v60H500z" fill="#3f8f9c"/><path d="M240 390h800v200H240z" fill="#e6d3ac"/><path d="M560 590V470q80-80 160 0v120z" fill="#3f8f9c"/><path d="M290 590V480q45-50 90 0v110zM430 590V480q45-50 90 0v110zM760 590V480q45-50 90 0v110zM900 590V480q45-50 90 0v110z" fill="#bb9a63"/>`,
    front: plain('#d8d3c8', 585),
  },
  isfahan: {
    isLit: true,
    lamps: domeLights,
    words:
      'مسجد شیخ لطف الله، مسجد شیخ لطف‌الله، میدان نقش جهان، نقش جهان، میدان نقش جهان اصفهان، مسجد امام اصفهان، مسجد شیخ لطف‌الله، naqsh-e jahan',
    back: `${minaret(440, '#4aa5ad')}${minaret(806, '#4aa5ad')}<path d="M520 360Q505 190 640 130Q775 190 760 360z" fill="#35a3ac"/><path d="M-200 420H1500V590H-200z" fill="#d9b983"/>${many(14, (i) => `<path d="M${i * 120 - 150} 590V490q35-44 70 0v100z" fill="#a88654"/>`)}<path d="M500 360h280v230H500z" fill="#4aa5ad"/><path d="M570 590V450q70-80 140 0v140z" fill="#e6d3ac"/>`,
    front: plain('#5f8f5c', 585),
  },
  hafez: {
    isLit: true,
    lamps: domeLights,
    words: 'حافظیه، آرامگاه حافظ، مقبره حافظ',
    back: `<path d="M440 250Q640 90 840 250z" fill="#4f8f7d"/><path d="M420 250h440v34H420z" fill="#e6dcc5"/><g fill="#efe7d5">${many(5, (i) => `<path d="M${446 + i * 94} 284h18v270h-18z"/>`)}</g><path d="M560 500h160v50H560z" fill="#c9b998"/><path d="M380 550h520v40H380z" fill="#d8ccb2"/>`,
    front: plain('#5f8f5c', 585),
  },
  alley: {
    words:
      'کوچه باغ، کوچه‌باغ، کوچه، کوچه بن‌بست، کوچه قدیمی، محله، محله قدیمی، بافت قدیمی، کوچه پس کوچه، خانه‌های کاهگلی، خانه‌های خشتی، alley, old alley',
    back: `<path d="M-200 210H330V600H-200zM360 260H800V600H360zM830 190H1500V600H830z" fill="#cfa876"/><path d="M-200 196H336v22H-200zM354 246H806v22H354zM824 176H1500v22H824z" fill="#a87f52"/>${many(4, (i) => `<path d="M${110 + i * 330} 575V430q50-56 100 0v145z" fill="#7a4d2c"/><path d="M${20 + i * 330} 350v-40q22-24 44 0v40z" fill="#5f8fa8"/>`)}`,
    lamps: many(
      4,
      (i) => `<path d="M${20 + i * 330} 350v-40q22-24 44 0v40z" fill="#ffd98a"/>${glow(250 + i * 330, 400, 12)}`,
    ),
    front: `${plain('#b59a78', 572)}<path d="M-200 610H1500M-200 665H1500M100 572L20 720M420 572L390 720M740 572L780 720M1060 572L1160 720" stroke="#a3875f" stroke-width="4"/>`,
  },
  cave: {
    words: 'غار، غار علیصدر، داخل غار، غار تاریک، cave',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#5d5348"/><path d="M-1000-1000H2300V60L1180 130L1120 30L1010 170L930 50L840 120L760 20L640 150L560 40L470 190L380 60L300 130L210 30L100 160L-1000 60z" fill="#433b33"/><path d="M330 540Q380 260 640 240Q900 260 950 540z" fill="#2b2622"/>',
    front: `${plain('#4b433a', 545)}<path d="M150 560L190 430L230 560zM1010 570L1060 400L1110 570zM60 600L85 520L110 600z" fill="#6b6053"/>`,
    isLit: true,
  },
  balcony: {
    words: 'بالکن، تراس، ایوان، ایوون، مهتابی، balcony, terrace',
    back: hills('#86ad7d', 520, 130),
    front: `<path d="M-200 470H1500V1000H-200z" fill="#c9b79c"/><path d="M-200 590H1500M-200 680H1500" stroke="#b09c7e" stroke-width="5"/><g fill="#f4ead6">${many(34, (i) => `<path d="M${i * 50 - 200} 380h14v100h-14z"/>`)}<path d="M-200 366H1500v18H-200zM-200 470H1500v20H-200z"/></g>`,
  },
  courtyard: {
    color: '#2f7de1',
    water: { y: 700, high: 110 },
    words:
      'حیاط، حیاط خانه، حیاط قدیمی، حوض، حوض آبی، حوض وسط حیاط، خانه قدیمی ایرانی، خانه سنتی، خانه قدیمی، خانه ایرانی، حوض و ماهی قرمز، حوض ماهی، حوض با ماهی قرمز، ماهی قرمز در حوض، yard, courtyard',
    back: `<path d="M-200 180H1500V600H-200z" fill="#d3ab78"/><path d="M-200 166H1500v26H-200z" fill="#a87f52"/>${many(7, (i) => `<path d="M${i * 200 - 20} 480V310q60-70 120 0v170z" fill="#f0e2cc"/><path d="M${i * 200 - 8} 470V316q48-54 96 0v154z" fill="${['#3f8fb8', '#d8434e', '#5f9a57', '#f2b82c'][i % 4]}" opacity=".75"/><path d="M${i * 200 + 40} 286v190M${i * 200 - 8} 390h96" stroke="#f0e2cc" stroke-width="7"/>`)}`,
    lamps: `<path d="${many(7, (i) => `M${i * 200 - 8} 470V316q48-54 96 0v154z`)}" fill="#ffd98a" opacity=".5"/>`,
    front: `${plain('#c9b394', 530)}<path d="M380 640H900L960 715H320z" fill="#3f9fc8" stroke="#8fb8c4" stroke-width="14"/><g fill="#e8502e">${many(3, (i) => `<path d="M${470 + i * 140} ${670 + (i % 2) * 18}q16-12 34 0l12-7v14l-12-7q-18 12-34 0"/>`)}</g>`,
  },
  stadium: {
    words: 'استادیوم، ورزشگاه، زمین فوتبال، زمین چمن، stadium, football field',
    back: `<path d="M-200 150H1500V560H-200z" fill="#8d97a8"/>${many(5, (row) => many(34, (i) => `<circle cx="${i * 46 - 130 + (row % 2) * 23}" cy="${200 + row * 66}" r="17" fill="${['#d92b2b', '#f4f4f4', '#2f7de1', '#f2c230', '#3a9a4b'][(i * 3 + row * 2) % 5]}"/>`))}`,
    front: `${plain('#4f9a4f', 520)}<path d="M-200 545H1500M640 545V1000" stroke="#fff" stroke-width="8"/>`,
  },
  airport: {
    words: 'فرودگاه، باند، باند فرودگاه، فرودگاه امام، airport',
    back: '<path d="M-200 430H1500V600H-200z" fill="#b6c2cc"/><path d="M900 430V210h46V430zM860 150H986L966 215H880z" fill="#8d97a8"/><path d="M868 158H978L966 190H880z" fill="#bfe3f2"/><path d="M60 500L260 470Q420 462 470 492Q420 520 260 512H60zM180 474L120 400H160L270 470z" fill="#f4f4f4"/><path d="M300 484h110" stroke="#2f7de1" stroke-width="9" stroke-dasharray="10 9"/>',
    front:
      '<path d="M-200 560H1500V1000H-200z" fill="#5d626d"/><path d="M0 660h160M320 660h160M640 660h160M960 660h160" stroke="#fff" stroke-width="14"/>',
  },
  station: {
    words:
      'مترو، متروی تهران، مترو تهران، metro، ایستگاه قطار، ایستگاه مترو، راه‌آهن، سکوی قطار، ایستگاه راه‌آهن، train station',
    back: `<path d="M-200 120H1500V170H-200z" fill="#7a4d2c"/>${many(5, (i) => `<path d="M${i * 300 - 20} 170h22V560h-22z" fill="#7a4d2c"/>`)}<path d="M-200 300H1500V520H-200z" fill="#3f8f9c"/><path d="M-200 430H1500v20H-200z" fill="#f2c230"/>${many(9, (i) => `<rect x="${i * 160 - 130}" y="325" width="110" height="80" rx="10" fill="#d5ecf7"/>`)}`,
    front:
      '<path d="M-200 555H1500V1000H-200z" fill="#b9b3ad"/><path d="M-200 566H1500" stroke="#f2c230" stroke-width="14"/>',
  },
  cinema: {
    words: 'سینما، سالن سینما، در سینما، cinema',
    isInside: true,
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#241c33"/><rect x="250" y="30" width="780" height="330" rx="8" fill="#dfe8f2"/><path d="M250 300Q450 180 640 290T1030 250V360H250z" fill="#5f9a57"/><circle cx="880" cy="120" r="40" fill="#f2c230"/>',
    front: `${plain('#4a1f2b', 520)}${many(12, (i) => `<rect x="${i * 120 - 100}" y="600" width="100" height="130" rx="22" fill="#a3262e"/>`)}`,
  },
  mars: {
    words: 'مریخ، روی مریخ، سیاره سرخ، mars',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#e0a27a"/><circle cx="980" cy="130" r="34" fill="#fbe3c0"/><path d="M-200 560Q100 380 420 520T1000 470T1500 540V1000H-200z" fill="#b8623c"/>',
    front: `${plain('#a04f2e', 575)}<g fill="#843f24"><ellipse cx="260" cy="640" rx="90" ry="18"/><ellipse cx="980" cy="620" rx="120" ry="20"/></g>`,
  },
  wall: {
    words: 'دیوار اتاق، روی دیوار اتاق',
    isInside: true,
    back: plain('#e6d3ac', -1000),
    front: plain('#a9713f', 570),
  },
  stage: {
    words:
      'رقص نور، سن، سن خالی، سن تئاتر، روی سن، صحنه، روی صحنه، استیج، کنسرت، سالن تئاتر، تئاتر، stage, on stage, concert',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#2b2140"/><path d="M430-100L250 620H560zM850-100L720 620H1030z" fill="#fff3c9" opacity=".22"/><path d="M-200-100H210Q190 300 90 600H-200zM1500-100H1070Q1090 300 1190 600H1500z" fill="#a3262e"/>',
    front: plain('#8a5a38', 585),
    isInside: true,
  },
  cabin: {
    words:
      'کوپه، کابین، کابین هواپیما، کابین خلبان، واگن، در مترو، در قطار، در اتوبوس، در هواپیما، پشت پنجره قطار، کنار پنجره قطار، کنار پنجره اتوبوس، train compartment, on the train, on the bus',
    isInside: true,
    back: `<path d="M-1000-1000H2300V1700H-1000z" fill="#c9d2d8"/>${many(5, (i) => `<rect x="${i * 300 - 100}" y="130" width="230" height="210" rx="26" fill="url(#sky)" stroke="#8d99a3" stroke-width="10"/>`)}<path d="M-200 60H1500" stroke="#8d99a3" stroke-width="12"/>`,
    front: plain('#7d8893', 560),
  },
  pool: {
    color: '#2f7de1',
    water: { y: 585, high: 240 },
    words: 'استخر، کنار استخر، pool, swimming pool',
    back: plain('#d9d3c7', 430),
    front: `${plain('#2f7fa6', 470)}<path d="M-200 455H1500v20H-200z" fill="#f4f4f4"/><g stroke="#fff" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"><path d="M80 590h150M420 620h190M820 585h160M240 680h210M930 665h180"/></g><path d="M-200 612H1500V1000H-200z" fill="#d9d3c7"/>`,
  },
  viaduct: {
    words: 'پل ورسک، پل راه‌آهن، پل قطار، پل ریلی، railway bridge',
    deck: { y: 330, high: 210 },
    back: `${solid('M-200 600L40 130L330 470L640 560L950 470L1230 110L1500 560V800H-200z', '#7f8f74')}<path d="M-200 322H1500V352H-200z" fill="#a9a08c"/><path d="M270 352H1010V560H960Q900 400 640 392Q380 400 320 560H270z" fill="#bdb39d"/><path d="M-200 322H1500" stroke="#5d5a50" stroke-width="7"/>${many(9, (i) => `<path d="M${330 + i * 78} 352v${Math.round(44 + (i - 4) ** 2 * 5)}" stroke="#9b917b" stroke-width="9"/>`)}`,
    front: `${plain('#2f7fa6', 590)}${solid('M-200 560Q100 590 300 720H-200zM1500 560Q1200 590 980 720H1500z', '#5f8a57')}`,
  },
  flowers: {
    words:
      'باغچه، مزرعه گل، دشت گل، باغ گل، گلزار، دشت لاله، دشت شقایق، باغ لاله، مزرعه لاله، flower field, field of flowers',
    ...field('#5f9a57', blooms('#d8434e', '#3a2a2a')),
  },
  lavender: {
    color: '#8557c9',
    words: 'مزرعه اسطوخودوس، دشت اسطوخودوس، مزرعه زعفران، دشت زعفران، lavender field',
    ...field('#5f9a57', blooms('#8d65c5', '#f2c230')),
  },
  sunflowers: {
    color: '#f2c230',
    words:
      'مزرعه آفتابگردان، دشت آفتابگردان، مزرعه گل آفتابگردان، دشت گل آفتابگردان، باغ آفتابگردان، sunflower field, field of sunflowers',
    ...field('#5f9a57', blooms('#f2b82c', '#6d4534')),
  },
  wheat: {
    color: '#f2c230',
    words: 'گندم‌زار، گندمزار، مزرعه گندم، wheat field, field of wheat',
    ...field('#c9a040', stalks('#e8c766')),
  },
  rice: {
    color: '#3a9a4b',
    words: 'مزرعه چای، باغ چای، مزرعه ذرت، شالیزار، مزرعه برنج، شالیزار برنج، rice field',
    ...field('#6f9f7a', stalks('#8fd06a')),
  },
  ice: {
    parts: 'snow',
    color: '#f4f4f4',
    words: 'دریاچه یخ‌زده، frozen lake, یخ، قطب، قطب شمال، قطب جنوب، ice, arctic, north pole',
    back: `${plain('#3f7fa8', 440)}<path d="M60 450l90-130l80 60l60-40l110 110zM820 450l120-170l70 80l90-50l130 140z" fill="#dcecf5"/>`,
    front: '<path d="M-200 590L80 560L420 580L760 555L1100 580L1500 560V1000H-200z" fill="#eef6fa"/>',
  },
  underwater: {
    words:
      'زیر آب، اقیانوس از زیر، کف اقیانوس، ته اقیانوس، زیر اقیانوس، عمق دریا، زیر دریا، ته دریا، کف دریا، اعماق دریا، اعماق اقیانوس، آکواریوم، underwater, under the sea, aquarium',
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#1f6f9f"/><path d="M200-100L-60 760H260L420-100zM760-100L700 760H980L960-100z" fill="#fff" opacity=".08"/><g fill="#fff" opacity=".4"><circle cx="220" cy="300" r="12"/><circle cx="250" cy="240" r="8"/><circle cx="1040" cy="340" r="14"/><circle cx="1010" cy="270" r="8"/><circle cx="1060" cy="200" r="6"/></g>',
    front:
      '<path d="M-200 640Q300 600 700 640T1500 620V1000H-200z" fill="#d6bf86"/><g stroke="#2f8f5f" stroke-width="14" stroke-linecap="round" fill="none"><path d="M110 650q-30-60 0-110t0-90M160 655q30-50 0-100M1130 640q-30-60 0-110t0-90M1180 645q30-60 0-120"/></g>',
  },
  space: {
    words: 'فضا، در فضا، کهکشان، فضای بیرون، کهکشان راه شیری، راه شیری، space, outer space, galaxy',
    back: `<path d="M-1000-1000H2300V1700H-1000z" fill="#0a0d22"/>${galaxy}`,
    front: '',
    isInside: true,
  },
} satisfies Record<string, Place>
