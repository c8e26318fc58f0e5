import { moving } from './moving.ts'
import type { Place } from './place.ts'
import { many } from './scenery.ts'

// Places under a roof, each with what one knows it by in the middle of its wall.

export const window =
  '<rect x="330" y="40" width="620" height="400" rx="18" fill="url(#sky)"/><path d="M640 40v400M330 240h620" stroke="#f0e2cc" stroke-width="16"/><path d="M330 40H950V440H330z" fill="none" stroke="#f0e2cc" stroke-width="14"/>'

/** What hangs and stands beside the window of a home. */
const homely = `<path d="M270 14H1010v16H270z" fill="#8a5729"/>${[1, -1].map((side, i) => `<g transform="translate(${i ? 1010 : 270} 28)"><g ${moving('swing', 2.5, 0.2, i / 3)}><g transform="scale(${side} 1)"><path d="M0 0H16Q130 32 102 222Q70 372 30 452H0z" fill="#efe6d2"/><path d="M30 12Q60 222 20 448M62 26Q92 200 46 420" stroke="#cfc0a0" stroke-width="6" fill="none"/></g></g></g>`).join('')}<path d="M1070 130h130v160h-130z" fill="#f4ead6" stroke="#8a5729" stroke-width="12"/><path d="M1082 280l36-60l30 34l22-20l20 46z" fill="#5f9a57"/><path d="M60 250H210M60 360H210" stroke="#8a5729" stroke-width="14"/><path d="M74 243v-60h22v60zM100 243v-72h20v72zM126 243v-50h24v50zM80 353v-58h30v58zM150 353v-40h34v40z" fill="#c2573f"/><path d="M154 243v-66h20v66zM118 353v-66h20v66z" fill="#2f6fb0"/>`

/** On the floor of a home. */
const rug =
  '<path d="M250 590H1030L1180 900H100z" fill="#a3262e"/><path d="M280 606H1000L1110 860H170z" fill="none" stroke="#f2c230" stroke-width="7"/><path d="M330 630H950L1020 800H260z" fill="#1f4f7a"/>'

const planks =
  '<path d="M-200 520H1500V1000H-200z" fill="#a9713f"/><path d="M-100 580H700M300 640H1400M-100 690H900" stroke="#8a5729" stroke-width="5"/>'
const tiles = (color: string) =>
  `<path d="M-200 520H1500V1000H-200z" fill="${color}"/><path d="M-200 580H1500M-200 660H1500M100 520L-40 1000M420 520L360 1000M760 520L800 1000M1100 520L1240 1000" stroke="#fff" stroke-opacity=".35" stroke-width="5"/>`

const room = (words: string, wall: string, decor: string, floor = planks, sides = ''): Place => ({
  words,
  isInside: true,
  back: `<rect x="-200" y="-300" width="1700" height="1300" fill="${wall}"/>${sides}`,
  decor,
  front: floor,
})

const bookColors = ['#c2573f', '#2f6fb0', '#f2c230', '#3f7d5b', '#8557c9', '#f4ead6', '#8a5a38']

const lamps = (places: number[]) =>
  places
    .map(
      (x) =>
        `<path d="M${x}-300V70" stroke="#33363d" stroke-width="5"/><path d="M${x - 44} 116Q${x - 40} 68 ${x} 68T${x + 44} 116z" fill="#e0a13a"/><circle cx="${x}" cy="120" r="15" fill="#fff3c9"/>`,
    )
    .join('')

export const rooms = {
  room: room(
    'لب تاقچه، روی تاقچه، لب طاقچه، روی طاقچه، تاقچه، پرده، پرده سفید، پرده حریر، پرده‌ها، اتاق، خوابگاه، سالن، اتاق بچه، اتاق بچه‌ها، اتاق کودک، اتاق انتظار، پذیرایی، هال، اتاق نشیمن، در خانه، در خونه، پنجره، پنجره باز، کنار پنجره، پشت پنجره، لب پنجره، دم پنجره، شیشه پنجره، پشت شیشه، راهرو، تالار، room, window, at home, living room',
    '#b08a6a',
    window,
    planks + rug,
    homely,
  ),
  bakery: room(
    'در نانوایی، در نونوایی، پای تنور',
    '#d9c09a',
    `<path d="M-200 130H1500v14H-200z" fill="#8a5729"/>${many(22, (i) => `<path d="M${i * 74 - 150} 144v16" stroke="#6b4428" stroke-width="5"/><rect x="${i * 74 - 172}" y="160" width="46" height="${120 + (i % 3) * 16}" rx="22" fill="#dca255"/><path d="M${i * 74 - 158} 176v88M${i * 74 - 142} 176v88" stroke="#b3742e" stroke-width="5"/>`)}<path d="M-200 400H1500V520H-200z" fill="#c98a5a"/>`,
    tiles('#b6a486'),
  ),
  kitchen: room(
    'آشپزخانه، آشپزخونه، مطبخ، kitchen',
    '#dfe8e0',
    `${many(4, (i) => `<rect x="${360 + i * 142}" y="30" width="134" height="130" rx="6" fill="#5f9a8a"/><circle cx="${478 + i * 142 - (i % 2) * 100}" cy="130" r="7" fill="#f2c230"/>`)}<path d="M360 215H925" stroke="#8a5729" stroke-width="9"/>${many(5, (i) => `<path d="M${420 + i * 112} 215v34" stroke="#8a5729" stroke-width="5"/><circle cx="${420 + i * 112}" cy="${282}" r="${34 - (i % 2) * 8}" fill="${['#c2573f', '#636b78', '#d9b25f'][i % 3]}"/>`)}<path d="M-200 400H1500V424H-200z" fill="#8a5729"/><path d="M-200 424H1500V520H-200z" fill="#7fb3a4"/>`,
    tiles('#c9b08a'),
  ),
  classroom: room(
    'پای تخته سیاه، جلوی تخته سیاه، روی تخته سیاه، مهدکودک، مهد کودک، کلاس، جلوی کلاس، ته کلاس، کلاس درس، سر کلاس، در کلاس، پای تخته، جلوی تخته، کنار تخته، روی تخته، تخته سیاه، تخته، در مدرسه، در دانشگاه، classroom, at school',
    '#e6d3ac',
    '<rect x="340" y="50" width="600" height="330" rx="10" fill="#8a5729"/><rect x="358" y="68" width="564" height="294" fill="#2f6b4f"/><g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".85"><path d="M410 130h20M420 120v20M460 112l10-8v44M500 122h26M500 136h26M560 112q22-14 22 6l-22 28h26"/><path d="M760 180l70-90l70 90zM400 220h180M400 262h130M760 250h120"/></g><path d="M600 372h90" stroke="#fff" stroke-width="12"/>',
  ),
  restaurant: room(
    'رستوران، کافه، کافی‌شاپ، قهوه‌خانه، قهوه‌خونه، چایخانه، سفره‌خانه، کبابی، فست‌فود، restaurant, cafe, coffee shop',
    '#8f5b45',
    `${lamps([470, 640, 810])}<rect x="360" y="170" width="220" height="170" rx="8" fill="#33363d" stroke="#d9b25f" stroke-width="10"/><path d="M392 215h100M392 250h140M392 285h80" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".8"/><path d="M650 250H930M650 345H930" stroke="#d9b25f" stroke-width="12"/>${many(6, (i) => `<path d="M${668 + i * 44} 244v-34h28v34zM${668 + i * 44} 339v-${44 + (i % 2) * 14}h24v${44 + (i % 2) * 14}z" fill="${['#f4ead6', '#5fa8c9', '#f2c230'][i % 3]}"/>`)}`,
  ),
  library: room(
    'کتابخانه، کتابخونه، کتاب‌فروشی، کتابفروشی، library, bookshop',
    '#6b4a36',
    many(
      4,
      (row) =>
        `<path d="M-200 ${140 + row * 110}H1500v14H-200z" fill="#a9713f"/>${many(52, (i) => `<path d="M${i * 32 - 190} ${140 + row * 110}v-${62 + ((i * 5 + row * 3) % 4) * 8}h25v${62 + ((i * 5 + row * 3) % 4) * 8}z" fill="${bookColors[(i * 3 + row * 2) % 7]}"/>`)}`,
    ),
  ),
  hospital: room(
    'در بیمارستان، راهروی بیمارستان، راهرو بیمارستان، مطب، درمانگاه، کلینیک، اتاق عمل، داروخانه، آزمایشگاه، اتاق بیمارستان، دندانپزشکی، مطب دندانپزشکی، clinic, in the hospital',
    '#dcecf2',
    '<path d="M600 70h80v70h70v80h-70v70h-80v-70h-70v-80h70z" fill="#d92b2b"/><rect x="800" y="110" width="150" height="120" rx="10" fill="#33363d"/><path d="M815 175h30l14-36l20 66l14-30h42" fill="none" stroke="#3ddc84" stroke-width="6"/><path d="M330 30v420M360 30v420M390 30v420M420 30v420" stroke="#9fc9d6" stroke-width="26"/>',
    tiles('#b6c9d1'),
  ),
  office: room(
    'در جلسه، دفتر، دفتر کار، اداره، اتاق کار، سالن جلسه، دادگاه، بانک، office',
    '#c3ccd6',
    '<rect x="360" y="60" width="330" height="210" rx="8" fill="#fff"/><path d="M390 240l70-70l60 34l110-104" fill="none" stroke="#2f7de1" stroke-width="11"/><path d="M390 240h270" stroke="#9aa0a8" stroke-width="6"/><circle cx="830" cy="140" r="66" fill="#fff" stroke="#33363d" stroke-width="10"/><path d="M830 140V96M830 140l32 18" stroke="#33363d" stroke-width="8"/><path d="M730 340H940" stroke="#8a5729" stroke-width="12"/><path d="M745 334v-76h24v76zM773 334v-76h24v76zM801 334v-76h24v76zM840 334v-60h30v60z" fill="#3f7d5b"/>',
  ),
  bedroom: room(
    'اتاق خواب، bedroom',
    '#8e86b5',
    '<rect x="560" y="50" width="160" height="110" fill="#f4ead6" stroke="#8a5729" stroke-width="10"/><path d="M575 150l45-55l35 40l20-20l30 35z" fill="#5f9a57"/><path d="M390 230Q640 170 890 230V520H390z" fill="#8a5729"/><path d="M420 380H860V520H420z" fill="#f4f4f4"/><rect x="450" y="330" width="170" height="70" rx="24" fill="#fff"/><rect x="660" y="330" width="170" height="70" rx="24" fill="#fff"/><path d="M420 430H860V520H420z" fill="#4a5fa5"/>',
  ),
  bathroom: room(
    'حمام، زیر دوش، دستشویی، سرویس بهداشتی، bathroom, shower',
    '#bfe0e6',
    `<path d="M-200 80H1500M-200 200H1500M-200 320H1500M-200 440H1500${many(14, (i) => `M${i * 120 - 140}-300V520`)}" stroke="#fff" stroke-width="7" opacity=".6"/><path d="M740-300V70Q740 96 700 96H640" fill="none" stroke="#8d99a3" stroke-width="14"/><path d="M570 120Q580 88 640 88T710 120z" fill="#8d99a3"/><path d="M590 140l-22 180M625 140l-8 180M660 140l8 180M692 140l22 180" stroke="#2f9fd0" stroke-width="7" stroke-dasharray="26 18" opacity=".7"/>`,
    tiles('#8fb8c4'),
  ),
  prayers: room(
    'مسجد نصیرالملک، مسجد نصیر الملک، در مسجد، شبستان، in the mosque',
    '#dfe8e0',
    `<path d="M420 450V230Q420 60 640 30Q860 60 860 230V450z" fill="#3f8f9c"/><path d="M460 450V240Q470 110 640 80Q810 110 820 240V450z" fill="#5fb3bf"/><path d="M510 450V260Q520 160 640 130Q760 160 770 260V450z" fill="#2f6f7a"/>${many(7, (i) => `<circle cx="${500 + i * 47}" cy="60" r="9" fill="#f2c230"/>`)}`,
    `<path d="M-200 520H1500V1000H-200z" fill="#a3262e"/>${many(9, (i) => `<path d="M${i * 180 - 160} 560h120v90h-120z" fill="none" stroke="#f2c230" stroke-width="6"/>`)}`,
  ),
  stall: room(
    'پشت پیشخوان، پشت پیشخون، پشت دخل، در مغازه، در فروشگاه، در سوپرمارکت، در بقالی، توی مغازه، in a shop',
    '#d9c7a3',
    many(
      3,
      (row) =>
        `<path d="M-200 ${175 + row * 135}H1500v16H-200z" fill="#8a5729"/>${many(26, (i) => `<path d="M${i * 62 - 180} ${175 + row * 135}v-${58 + ((i * 7 + row) % 4) * 12}h44v${58 + ((i * 7 + row) % 4) * 12}z" fill="${bookColors[(i * 3 + row) % 6]}"/>`)}`,
    ),
  ),
  workshop: room(
    'کارگاه، کارگاه نجاری، نجاری، تعمیرگاه، مکانیکی، آهنگری، جوشکاری، workshop, garage',
    '#b9a892',
    `<path d="M330 70H950V330H330z" fill="#8a6a4a"/>${many(6, (i) => `<path d="M${380 + i * 100} 100V${210 + (i % 3) * 30}" stroke="#e0b070" stroke-width="14"/><path d="${['M-34 0H34V30H-34z', 'M-12-14L0 0L12-14V16L0 28L-12 16z', 'M-20-10H20L10 60H-10z'][i % 3]}" transform="translate(${380 + i * 100} ${210 + (i % 3) * 30})" fill="#7d838c"/>`)}`,
    tiles('#9a938a'),
  ),
  gym: room(
    'باشگاه، باشگاه بدنسازی، سالن ورزش، سالن بدنسازی، gym',
    '#7f8fa3',
    `<rect x="340" y="40" width="600" height="250" fill="#cfe3ee"/><path d="M400 290L520 40M700 290L820 40" stroke="#fff" stroke-width="18" opacity=".5"/><path d="M330 400H950V416H330z" fill="#33363d"/>${many(6, (i) => `<path d="M${350 + i * 102} 372h70v12h-70z" fill="#9aa0a8"/><path d="M${350 + i * 102} 356h18v44h-18zM${402 + i * 102} 356h18v44h-18z" fill="#212121"/>`)}`,
    tiles('#5d626d'),
  ),
  corridor: room(
    'راهرو، راهروی بلند، ته راهرو، corridor, hallway',
    '#cfc6b4',
    '',
    '<path d="M-200 520H1500V1000H-200z" fill="#a99f8c"/><path d="M-200 520L560 420H720L1500 520z" fill="#a99f8c"/><path d="M590 420H690L860 1000H420z" fill="#a3262e"/>',
    `<path d="M460-300L560 160H720L820-300z" fill="#e9e2d2"/><path d="M560 160H720V420H560z" fill="#6f6a60"/><path d="M600 210H680V420H600z" fill="#8a5729"/>${[1, -1].map((side) => `<g transform="translate(640 0) scale(${side} 1)"><path d="M120 180L170 120V455L120 430zM230 60L320-30V530L230 485z" fill="#8a5729"/></g>`).join('')}`,
  ),
  cellar: room(
    'زیرزمین، انباری، پستو، cellar, basement',
    '#8f8474',
    many(
      3,
      (row) =>
        `<path d="M330 ${170 + row * 125}H950v16H330z" fill="#6b4a36"/>${many(8, (i) => `<path d="M${346 + i * 76} ${170 + row * 125}v-62h8v-12h36v12h8v62z" fill="#cfe3ee" opacity=".8"/><path d="M${346 + i * 76} ${170 + row * 125}v-46h52v46z" fill="${['#7f9a3f', '#b5483f', '#c98a42'][(i + row) % 3]}"/>`)}`,
    ),
    tiles('#7d7466'),
  ),
  salon: room(
    'آرایشگاه، آرایشگاه زنونه، آرایشگاه زنانه، سالن زیبایی، سالن آرایش، آرایشگاه مردانه، hair salon, barber shop',
    '#e6cfd6',
    many(
      3,
      (i) =>
        `<rect x="${350 + i * 205}" y="50" width="170" height="260" rx="80" fill="#d5ecf7" stroke="#c9a227" stroke-width="10"/><path d="M${340 + i * 205} 350h190v18h-190z" fill="#fff"/><path d="M${370 + i * 205} 350v-34h18v34zM${400 + i * 205} 350v-46h16v46z" fill="${bookColors[i]}"/>`,
    ),
    tiles('#c9b3ba'),
  ),
  gallery: room(
    'نمایشگاه نقاشی، گالری، گالری نقاشی، موزه، نمایشگاه، museum, gallery',
    '#e9e6df',
    many(
      3,
      (i) =>
        `<path d="M${345 + i * 205} 80h170v210h-170z" fill="${['#8cc6ee', '#ffc27a', '#b7cfa0'][i]}" stroke="#c9a227" stroke-width="14"/><path d="${['M352 283l70-90l40 44l28-26l18 72z', 'M557 283V230H712v53z', 'M762 283q70-130 148 0z'][i]}" fill="#3f7550"/>`,
    ),
  ),
  // One sits in it and looks out.
  car: {
    words:
      'از داخل تاکسی، از توی تاکسی، از تو تاکسی، شیشه تاکسی، از داخل اتوبوس، از توی ماشین، از تو ماشین، از داخل ماشین، از داخل خودرو، شیشه ماشین، پشت شیشه ماشین، روی شیشه ماشین، به شیشه ماشین، از پشت شیشه ماشین، پنجره ماشین، از پنجره ماشین، inside a car, from inside a car, car window',
    isInside: true,
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#2b2d33"/>',
    decor: '<path d="M60 40H1220V500H60z" fill="url(#sky)"/>',
    glass: { x: 60, y: 40, width: 1160, height: 460 },
    frame:
      '<path fill-rule="evenodd" fill="#2b2d33" d="M-1000-1000H2300V1700H-1000zM190 60Q640 10 1090 60L1210 500H70z"/><path d="M560 60H720Q730 120 700 120H580Q550 120 560 60" fill="#4b4f5a"/>',
    front:
      '<path d="M-1000 500Q640 440 2300 500V1700H-1000z" fill="#3d4149"/><path d="M-1000 530Q640 470 2300 530" fill="none" stroke="#5d626d" stroke-width="8"/><circle cx="410" cy="660" r="150" fill="none" stroke="#17181c" stroke-width="30"/><path d="M270 650H550M410 660V800" stroke="#17181c" stroke-width="26"/><circle cx="410" cy="655" r="42" fill="#17181c"/><rect x="720" y="540" width="220" height="110" rx="12" fill="#17181c"/><path d="M740 610l50-30l40 16l80-36" fill="none" stroke="#5fb8ff" stroke-width="7"/>',
  },
  planeWindow: {
    words:
      'پنجره هواپیما، از پنجره هواپیما، کنار پنجره هواپیما، از داخل هواپیما، شیشه هواپیما، کاکپیت، از کاکپیت، airplane window, plane window',
    isInside: true,
    back: '<path d="M-1000-1000H2300V1700H-1000z" fill="#d9dfe4"/>',
    decor: '<path d="M430 60H850V560H430z" fill="url(#sky)"/>',
    glass: { x: 430, y: 60, width: 420, height: 500 },
    frame:
      '<path fill-rule="evenodd" fill="#d9dfe4" d="M-1000-1000H2300V1700H-1000zM640 70Q840 70 840 310T640 550T440 310T640 70"/><path d="M640 70Q840 70 840 310T640 550T440 310T640 70" fill="none" stroke="#b3bdc4" stroke-width="26"/><path d="M300-1000V1700M980-1000V1700" stroke="#c3ccd3" stroke-width="8"/>',
    front: '',
  },
}
