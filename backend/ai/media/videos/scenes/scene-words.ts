import { landmarks } from './landmarks.ts'
import { moving } from './moving.ts'
import type { Place } from './place.ts'

// What surrounds the subjects of a scene of 1280 × 720, by the words that name it.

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
      'راه شیری، کهکشان راه شیری، مهتاب، ماه، ماه کامل، ستاره، پرستاره، آسمان پرستاره، moon, moonlight, stars, starry',
  },
  night: { ...night, words: 'نصف شب، نصفه شب، شب امتحان، تاریک، شب، شبانه، نیمه‌شب، night' },
  sunset: {
    words: 'غروب، غروب آفتاب، دم غروب، عصر، مغرب، اذان مغرب، گرگ‌ومیش، ساعت طلایی، sunset, evening, dusk, golden hour',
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
      'صبحگاهی، بالا میاد، بالا می‌آید، صبح، صبح زود، سحر، طلوع، طلوع آفتاب، طلوع خورشید، نور صبح، morning, early morning, sunrise, dawn',
    sky: ['#8cc4e8', '#fbe3c0'],
    sun: '#fff3c9',
    isLow: true,
    ground: 1,
  },
  sunny: { ...day, words: 'ظهر، آفتاب، خورشید، noon, sunny, sun, sunlight' },
  day: { ...day, words: 'روز، day' },
  season: { ...day, words: 'بهار، تابستان، spring, summer' },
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
}

export const weathers = {
  snow: 'snow falling, falling snow, پر از برف، پر برف، دانه‌های برف، برف، برف می‌بارد، برف می‌باره، برف میاد، بارش برف، زمستان، snow, snowy, snowing, snowfall, winter',
  leaves: 'برگ‌ریزان، ریزش برگ، رقص برگ‌ها، رقص برگ‌های پاییزی، برگ‌های پاییزی',
  rain: 'نم‌نم باران، نم نم بارون، طوفان، توفان، stormy, storm, باران، باران می‌بارد، بارون می‌باره، بارون میاد، بارش باران، زیر باران، rain, rainy, raining',
} as const

/** Their keys are what the camera's settings are called. */
export const moves = {
  zoom_out:
    'دور می‌شود، دور می‌شه، دور بشه، دور شود، دور شدن، عقب می‌رود، عقب می‌ره، عقب بره، زوم اوت، زوم به عقب، zoom out, zooms out, zooming out, pull back, pulls back',
  zoom_in:
    'نزدیک می‌شود، نزدیک می‌شه، نزدیک بشه، نزدیک شود، نزدیک شدن، جلو می‌رود، جلو می‌ره، جلو بره، زوم، زوم می‌کند، زوم کن، زوم کنه، زوم این، zoom, zoom in, zooms in, zooming in, push in, close up, کلوزآپ، نمای نزدیک',
  pan_right:
    'به راست، به سمت راست، از چپ به راست، بره سمت راست، می‌ره سمت راست، بره راست، pan right, pans right, left to right',
  pan_left: 'به چپ، به سمت چپ، از راست به چپ، بره سمت چپ، می‌ره سمت چپ، بره چپ، pan left, pans left, right to left',
  tilt_up: 'بالا می‌رود، بالا می‌ره، بالا بره، به بالا، به سمت بالا، از پایین به بالا، tilt up, tilts up',
  static: 'ثابت، بی‌حرکت، بدون حرکت، بدون حرکت دوربین، static, still, no camera movement',
} as const

/** Several things of it have one each. */
export const colorful = 'colorful'

export const colors = {
  [colorful]: 'رنگی، رنگارنگ، رنگ‌وارنگ، colorful',
  '#d92b2b': 'قرمز، سرخ، red',
  '#2f7de1': 'آبی، blue',
  '#3a9a4b': 'سبز، green',
  '#f2c230': 'زرد، طلایی، yellow, golden',
  '#ee8a2e': 'نارنجی، orange',
  '#f4f4f4': 'سفید، white',
  '#33363d': 'سیاه، مشکی، black',
  '#ee7fb0': 'صورتی، pink',
  '#8557c9': 'بنفش، purple',
  '#8a5a38': 'قهوه‌ای، شکلاتی، brown',
  '#9aa0a8': 'خاکستری، طوسی، نقره‌ای، gray, grey, silver',
} as const

export const clothes = 'لباس، کت، پیراهن، پیرهن، تی‌شرت، پالتو، کاپشن، مانتو، بلوز، dress, shirt, t shirt, coat, jacket'

/** Of these nobody knows how they look, though other words are in them; nor is anything drawn from above. */
export const unseen =
  'هل دادن، از بالای برج، از بالای برج میلاد، از بالای ساختمان، در خانه رو باز کردن، در خانه را باز کردن، در رو باز کردن، سوار چرخ و فلک، سوار چرخ‌وفلک، سوار ترن هوایی، در سینما، سالن سینما، از پله رفتن بالا، از پله رفتن پایین، از پله بالا رفتن، از پله‌ها بالا رفتن، از پله‌ها پایین آمدن، از پله پایین آمدن، چراغ مطالعه، پل طبیعت، بام تهران، ستاره دریایی، اسب دریایی، تخم مرغ رنگی، عمو نوروز، پشت ابر، از پشت ابر، فردا، استخر توپ، طوفان شن، آتش گرفته، آتیش گرفته، شیشه ماشین، روی شیشه ماشین، پشت شیشه ماشین، دوست دارم، دوستت دارم، از بالا، نمای هوایی، از آسمان، با پهپاد، drone shot, aerial view, چای می‌چیند، چای می‌چینه، چیدن چای، برداشت چای، بی‌خانمان، لباس سنتی، لباس محلی، لباس محلی سنتی، لباس مجلسی، لباس عروس، traditional dress'

export const headscarves = 'روسری، شال، چادری، حجاب، محجبه، با حجاب، headscarf, hijab'

export const numbers = {
  2: '2, 2 تا، دو، دوتا، جفت، یک جفت، two',
  3: 'پر، یه عالمه، دسته، یه دسته، 3, 3 تا، سه، سه‌تا، چند، چندتا، three, some',
  4: 'کاروان، 4, 4 تا، چهار، چهارتا، four, گله، یک گله، herd of, flock of',
  5: '5, 5 تا، پنج، پنج‌تا، five',
}

/** What follows is in or on what is named before, if that can hold it. */
export const fulls = 'پر از، پر شده از، full of, filled with'

export const denials =
  'بدون، بی، بدون هیچ، بدون یک، بدون حتی یک، خالی از، without, without any, without a, without the, no'

export const buildings =
  'کافه، قهوه‌خانه، قهوه‌خونه، چایخانه، کافی‌شاپ، رستوران، کتابخانه، کتابخونه، دفتر، دفتر کار، اداره، بیمارستان، مطب، آزمایشگاه، کلاس، مدرسه، cafe, restaurant, office, library, hospital, classroom, school'

export const outsides =
  'جلوی، مقابل، روبروی، روبه‌روی، بیرون، بیرون از، پشت، کنار، دم، دم در، in front of, in front of a, in front of the, outside, outside a, outside the, near a, near the'

/** Who or what is named with them is in, on or under the next thing. */
export const insides = 'تو، روی، رو، سر، سوار، سوار بر، on, in, in a, in the, at, inside, into, riding, riding on'

/** In a room, for whatever lies on them and whoever sits at them. */
export const tables =
  'میز، روی میز، پشت میز، سر میز، دور میز، کنار میز، میز کار، پشت میز کار، میز تحریر، میز ناهارخوری، table, on a table, on the table, desk'

/** In winter people sit at them with their legs under a quilt. */
export const quilted = 'کرسی، کنار کرسی، دور کرسی، زیر کرسی، پای کرسی، سر کرسی'

/** Whatever is named next lies in one. */
export const bowls =
  'کاسه پر از، ظرف پر از، بشقاب پر از، سینی پر از، در کاسه، در ظرف، در بشقاب، در سینی، در یک کاسه، در یک ظرف، در یک بشقاب، در یک سینی، bowl of'

export const lying = 'دراز کشیدن، دراز کشیده، ولو شدن، lying down'

/** Whoever is named next goes ahead. */
export const followings = 'دنبال، به دنبال، پشت سر، chasing, following, after'

export const standing = 'ایستادن، وایستادن، وایسادن، سر پا، standing'

export const flavours =
  'آلبالو، گیلاس، پرتقال، لیمو، توت‌فرنگی، انار، هندوانه، سیب، موز، انبه، آناناس، هویج، زعفران، زعفرانی، نعنا، سکنجبین، به لیمو، بهارنارنج، طالبی، انگور، هلو، وانیل، شکلات، پسته، گردو'

export const nears = 'کنار، در کنار، پیش، پشت، جلوی، جلو، مقابل، نزدیک، دور'

/** On or in what is named first: «مبلی که گربه روش خوابیده». */
export const onIts = 'روش، رویش، توش، درونش، داخلش، سوارش'

/** With a pronoun behind them they say nothing that could be drawn: «ازش بخار بلند می‌شه». */
export const prepositions =
  'از، با، به، برای، برا، کنار، دور، پشت، جلو، جلوی، پیش، دنبال، بالا، بالای، زیر، وسط، بهم، همراه'

export const beneaths = 'زیر، زیر سایه، در سایه، under, below'

export const flights =
  'بالای، از بالای، از روی سر، بر فراز، above, پرتاب، پرتاب شدن، اوج گرفتن، پرواز، پرواز می‌کند، پرواز می‌کنه، پرواز می‌کنند، پرواز می‌کنن، در حال پرواز، flying, flies'

/** What a car or a boat does, but nobody who is drawn beside it. */
export const drives =
  'سر خوردن، لیز خوردن، بر گشتن، وارد، وارد شدن، خارج شدن، بیرون رفتن، رفتن به، راهی شدن، به سمت خانه رفتن، گذشتن، چرخیدن، چرخ زدن، تاب خوردن روی آب، حرکت، سفر کردن، رد شدن، عبور، عبور کردن، حرکت کردن، در حرکت، در حال حرکت، در حال عبور، driving, sailing, moving, passing'

/** They are drawn as any town, and their bazaars as any bazaar. */
export const cities =
  'تبریز، مشهد، شیراز، کرج، قم، رشت، اهواز، کرمان، کرمانشاه، زاهدان، همدان، اردبیل، لاهیجان، رودسر، بابل، آمل، کاشمر، نیشابور، سبزوار، دزفول، آبادان، خرمشهر، بروجرد، مراغه، ارومیه، یاسوج، شهرکرد، ایلام، بندرعباس، قزوین، زنجان، سنندج، خرم‌آباد، گرگان، ساری، بوشهر، بیرجند، اراک، سمنان، دبی، نیویورک'

/** Where other places lie that are named with them. */
export const regions = {
  isfahan: 'اصفهان، isfahan',
  hafez: 'شیراز، shiraz',
  shrine: 'مشهد، کربلا، نجف',
  alley: 'یزد، کاشان، yazd',
  sea: 'بندر، کیش، قشم، بوشهر، چابهار، رامسر، بندر انزلی، جنوب',
  street: 'دوره‌گرد، تهران، tehran',
  forest: 'گیلان، مازندران، شمال',
  meadow: 'طبیعت، nature',
}

export const streets = 'انقلاب، ولیعصر، لاله‌زار، جمهوری، شریعتی، آزادی، چهارباغ'

/** Behind a product, in a colour of its own. */
export const backdropWords = 'پس‌زمینه، زمینه، بک‌گراند، background, backdrop'

export const queues = 'صف، در صف، صف کشیدن، صف بستن، queue, in line'

export const skyWords = 'آسمان، sky'

/** They may stand between a thing and its colour. */
export const adjectives =
  'یک، a, an, the, طولانی، صحرایی، قلبی، خراب، خراب شده، ترک، مسافرتی، عشایر، شهرداری، جامع، پیاده، رها، مهربون، سرد، داغ داغ، خوش‌بو، معطر، پرمشتری، عمومی، خصوصی، صنعتی، سنگی، فلزی، شیشه‌ای، برنزی، مسی، پارچه‌ای، پشمی، ابریشمی، چرمی، ضخیم، تیره، پررنگ، کم‌رنگ، براق، مات، شفاف، زلال، گل‌آلود، خیس، مرطوب، سالم، کامل، دورافتاده، متروک، باستانی، تاریخی، مقدس، اسرارآمیز، رمزآلود، خیال‌انگیز، افسانه‌ای، باحال، خنده‌دار، بازنشسته، زحمتکش، پرتلاش، سخت‌کوش، فقیر، بیمار، مریض، تندرست، ورزشکار، هنرمندانه، سرحال، سرزنده، بی‌خیال، صبور، نگران، مضطرب، وفادار، باوفا، شیطان، پرحرف، کم‌حرف، ساده، سه نفره، چهار نفره، پنج نفره، شش نفره، نابینا، ناشنوا، منتظر، دوقلو، مهم، معمولی، حرفه‌ای، باری، مسافربری، ساکت، یک سالگی، خانه‌دار، محلی، پرپشت، مجرد، کاری، روزمره، آفتابگیر، نازک، کلفت، پهن، باریک، دور، نزدیک، خیلی کوچیک، دنج، زیاد، شب عید، سال نو، خوشبخت، تنبل، سنگین، گمشده، خروشان، باز، هیرکانی، صلح، ترسناک، خوش‌تیپ، شیک، خفن، جذاب، جادویی، عظیم، وسیع، پهناور، تند، جدید، دوست‌داشتنی، معصوم، ملوس، تپل، خپل، ناناز، مغرور، خجالتی، برشته، ترد، محبوب، باشکوه، گل گلی، درخشان، صمیمی، واژگون، خاکی، قدیم، جمعه، دلگیر، بی‌انتها، دو نفره، جا افتاده، آبدار، خانگی، تزیین شده، تابستونی، سرسبز، داغ، معروف، شدید، ملایم، اسپورت، قد بلند، میانسال، تنها، زیبا، اسپرت، ترک خورده، یه تیکه، یک تکه، یه برش، امداد، گل زده، قاچ شده، قاچ خورده، صاف، ایتالیایی، فرانسوی، ژاپنی، چینی، هندی، ترکی، پولدار، ثروتمند، ویلایی، دبیرستانی، خالی، محل، دیواری، ایران، وحشی، ساختمانی، دخترانه، پسرانه، بچگانه، کودکانه، مردانه، زنانه، وانیلی، زعفرانی، قشنگ، خوشمزه، خوش‌رنگ، رسیده، شیرین، مهربان، خسته، گرسنه، تشنه، کنجکاو، باهوش، شجاع، قوی، بازیگوش، پشمالو، چاق، لاغر، آجری، کاهگلی، شلوغ‌پلوغ، ورزشی، لوکس، مدرن، کلاسیک، خاموش، روشن، طلاکاری، مجلل، sports, delicious, tired, wild, fluffy, luxury, modern, old, white-haired, خوشگل، ناز، بامزه، جوان، سنتی، بزرگ، کوچک، کوچولو، کوچیک، بلند، گرم، خنک، تازه، چوبی، تمیز، نو، خوشحال، شاد، خندان، آرام، calm, beautiful, cute, young, iranian, persian, big, small, little, tall, warm, cold, hot, wooden, happy'

/** Words that ask for nothing that could be missing in a drawing. */
/** Whoever is named does so. */
export const sitting = 'لم دادن، نشستن، نشسته، نشسته است، sitting'

export const plainWords = [
  'بیرونش، مواظب، مراقب، موهای، دانه خوردن، امتحان، برای امتحان، چراغش روشنه، چراغ روشن، با چراغ روشن، چراغ رنگی، با چراغ رنگی، از دست، بعد از کار، بعد از مدرسه، بعد از کلاس، جلوی تخته، کنار تخته',
  'مراسم، آموزش دادن، احوالپرسی کردن، بدرقه کردن، بوق زدن، تحویل دادن، تزیین کردن، خیره شدن، دفاع کردن، جابجا کردن، شنیدن، نفس کشیدن، وزش باد، گم شدن، بخشیدن، آویزان کردن، بوته، خاک، سایه',
  'از خواب بیدار شدن، از خواب پا شدن، اس، ست، سینی، یک سینی، دعوت',
  // Whoever is drawn with what they do it to
  'فوت کردن، یاد دادن، یاد گرفتن، نگه داشتن، باز کردن، بستن، جمع کردن، پرت کردن، قایم شدن، کمک کردن، نجات دادن، مراقبت کردن، نگهبانی دادن، رشد کردن، روییدن، شکفتن، باز شدن، تکیه دادن، سلام کردن، دست تکان دادن، دست تکون دادن، خداحافظی کردن، تشویق کردن، شوخی کردن، بحث کردن، توضیح دادن، سوال پرسیدن، جواب دادن، پرسیدن، انتظار کشیدن، سر زدن، آماده شدن، شروع کردن، تمام شدن، تموم شدن، امتحان کردن، تجربه کردن، انتخاب کردن، سفارش دادن، پذیرایی کردن، تعارف کردن، مهمانی دادن، خوش گذشتن، ذوق کردن، عشق ورزیدن، آرزو کردن، دوست داشتن، مواظب بودن، غذا خوردن دادن، صدا زدن، صدا کردن، بیدار شدن، بیدار کردن، آرام کردن، دلداری دادن، تقسیم کردن، پخش کردن، اجرا کردن، برنامه اجرا کردن، تمرین، حضور داشتن، زندگی کردن، پوشیده شدن، همو، همدیگه، همدیگه رو، همدیگر، یکدیگر، بوی، عطر، صدای، خش‌خش، صدای خش‌خش، دانه، با یخ، توی دست، پر سر و صدا، خانه‌تکانی، مهمانی، دورهمی، گیر کردن، برای اولین بار، اولین بار، با ذوق، با هیجان، با عجله، گوش دادن، گوش کردن، پیداست، پیدا، معلوم است، معلومه، دیده شدن، روی تخته، روی تخته سیاه، با سرعت، سرعت، کشیدن، گذاشتن، برداشتن، نشان دادن، نشون دادن، تکان دادن، تکون دادن، تکان خوردن، تکون خوردن، ریشش، ریشش رو، صورتش، شیفت، مشغول، مشغول بازی، در حال بازی، سرگرم، زمین، زمین رو، بلند شدن، بیرون آمدن، بیرون میاد، دندون، دندون‌هاش، دندوناش، دندوناشو، دندان‌هایش، موهاش، موهاشو، موهایش، مو، خوشحالی، خوشحالی کردن، خوش گذراندن، تنهایی، با خوشحالی، با لبخند، با عشق، با دقت، با آرامش، به آرامی، آرامش، ویدیوی، فیلم، کلیپ، به خودش، پای تخته، پای تخته سیاه، خیس شده، خیس، برگشتن، پارک شده، پارک کردن، پارک شده است، تماشای، بیرون، going, having, باد، خنده، پروفایل، گل زدن، چریدن، فرود، فرود آمدن، غذا دادن، دانه دادن، دون دادن، دونه دادن، دست در دست، دست در دست هم، غرش، غرش کردن، نعره، پارس کردن، آواز پرندگان، با روپوش سفید، شدن، رسیدن، برای، در کنار، در کنار هم، کنار هم، حین، آمدن، رفتن، ماندن، منظره، چشم‌انداز، دور، دور هم، الان، امروز، یهو، ناگهان، همه، کلی، اطراف، اطرافش، دور و بر، کنارش، پشتش، جلوش، استراحت، استراحت کردن، جشن، جشن گرفتن، شادی کردن، سفر، سفر کردن، تهیه، تهیه کن، روی زمین، با چراغ‌های روشن، چراغ‌های روشن، چراغای روشن، با چراغای روشن، نور چراغ‌ها، چراغ‌ها، عکس یادگاری، می‌خواستم، ماه رمضان، رمضان، گوشی پزشکی، به ساحل خوردن، به ساحل رسیدن، جمع شدن، جمع شده‌اند، در دل، اذان، ماسه، با آب آبی، با آب فیروزه‌ای، با آب زلال، ادویه‌های رنگی، در حال کار، کار کردن، مشغول کار، درس، دست هم را گرفتن، دست هم رو گرفتن، دست همدیگه رو گرفتن، دست همو گرفتن، مسابقه، کنار همدیگه، با همدیگه، حرف زدن، صحبت کردن، گپ زدن، آروم آروم، کم‌کم، بشقاب، یک بشقاب، ظرف، کاسه، دسته‌جمعی، با هم، همراه، همراه با، از نزدیک، در دوردست، دوردست، وقتی، یعنی، که داره، خودش، شان، توسط، دیدن، تماشا، تماشا کردن، نگاه کردن، لذت بردن، منتظر، منتظر بودن، لبخند زدن، خندیدن، پوشیدن، درخشیدن، تابیدن، باریدن، وزیدن، سوختن، کارتونی، انیمیشنی، نقاشی شده، آهنگ، موسیقی',
  // What joins others
  'و، ما، من، با، بعد از باران، بخار آرام، بدون متن، بدون نوشته، از، به، تا، که، کنار، پیش، بین، وسط، پشت، جلوی، جلو، مقابل، نزدیک، لب، دم، بر، را، این، آن، اون، خیلی، بسیار، هم، هنگام، موقع، وقت، زمان، در حال، حال، سمت، طرف، هوا، هوای، خلوت، بخار، بالا',
  // What everybody who is drawn does anyway
  'می‌کند، می‌کنه، می‌کنند، می‌کنن، کنه، کنند، کن، کنید، کردن، حرف می‌زنند، حرف می‌زنن، صحبت می‌کنند، صحبت می‌کنن، میان، است، هست، هستش، باشد، باشه، بود، دارد، داره، دارن، می‌شود، می‌شه، می‌رود، می‌ره، می‌آید، می‌آد، می‌تابد، می‌تابه، می‌بارد، می‌باره، می‌وزد، می‌گذرد، حرکت، ایستاده، ایستاده است، وایساده، وایستاده، نگاه، نگاه می‌کند، نگاه می‌کنه، لبخند، لبخند می‌زند، لبخند می‌زنه، می‌خندد، می‌خنده، بساز، بسازید، می‌خوام، می‌خواهم، پوشیده، پوشیدن، به تن، بازی',
  // What is said of the video or picture itself
  'تصویر، تصویری، نمایی، ویدیویی، فیلمی، کلیپی، عکسی، نقاشی، بکش، بکشید، بکشی، طراحی کن، طراحی کنید، درست کن، برای من، لطفاً، مهم، سلام، کند، فقط، تبلیغ، تبلیغاتی، معرفی، یک ویدیو از، دوربین، آهسته، آروم، یواش، نرم، اسلوموشن، تند، سریع، نما، نمای، نور، نور نرم، طبیعی، روشن، نورانی، رویایی، سینمایی، واقعی، واقع‌گرایانه، با کیفیت، کیفیت، کیفیت بالا، جزئیات، جزئیات دقیق، دقیق، رنگ، رنگ‌های زنده، زنده، ویدئو، فیلم، کلیپ، برام، برایم، عکس',
  'no text, of, feeding, at, by, with, and, near, next to, beside, next to each other, over, through, to, from, is, are, his, her, its, front, video, make, camera, slow, slowly, slow motion, soft, light, lights, cinematic, realistic, 4k, 8k, hd, quiet, smiling, looking, wearing, steam, shot, scene, during, while, very, middle, draw, create, picture, image, me, rising, rises, only, ad, commercial, after the rain',
].join('، ')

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
      'ساحل، شن ساحل، ساحل دریا، لب دریا، لب ساحل، کنار دریا، کنار ساحل، ساحل شنی، ساحل دریای خزر، ساحل خلیج فارس، ساحل کیش، beach, shore, seaside',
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
      'پیست اسکی، پیست، دامنه کوه، دامنه، کوه برفی، کوهستان برفی، قله برفی، snowy mountain, snowy mountains, دره، بالای کوه، کوه، کوهستان، دماوند، کوه دماوند، قله، قله دماوند، البرز، mountain, peak, damavand',
    back: `<path d="M-100 560L260 190L430 380L700 90L1010 430L1180 300L1480 560V760H-100z" fill="#6f7f9c"/><path d="M610 195L700 90L815 215L760 200L705 240L660 190z" fill="#fff"/>`,
    front: hills('#5f8a57', 600, 70),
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
      'شهر، چراغ‌های شهر، میدان شهر، میدان تجریش، تو میدون، خیابان، خیابان‌های تهران، خیابان شهر، پیاده‌رو، میدان، چهارراه، شمال تهران، شمال شهر، برج، ساختمان، آسمان‌خراش، city, city skyline, street, downtown, building, buildings, skyscraper',
    back: skyline,
    lamps: windows,
    front: road,
  },
  road: {
    words: 'جاده، پیست مسابقه، جاده خاکی، اتوبان، بزرگراه، road, highway',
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
    words: 'از بالای ابرها، از روی ابرها، بالای ابرها، تو ابرها، میان ابرها، بین ابرها، روی ابرها، above the clouds',
    back: '',
    front: `<g fill="#fff">${[-60, 130, 330, 520, 740, 950, 1160, 1330].map((x, i) => `<circle cx="${x}" cy="${660 + (i % 3) * 24}" r="${130 + (i % 2) * 30}"/>`).join('')}</g>`,
  },
  village: {
    parts: 'house',
    words: 'ماسوله، روستای ماسوله، ابیانه، روستای ابیانه، روستا، دهکده، village',
    back: `${hills('#86ad7d', 540, 110)}${[130, 330, 850, 1050].map((x, i) => `<g transform="translate(${x} ${480 + (i % 2) * 30})"><path d="M0 0h120v80H0z" fill="#d8b98c"/><path d="M-14 0L60-56L134 0z" fill="#a4553a"/><path d="M44 34h30v46H44z" fill="#6b4428"/></g>`).join('')}`,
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
      'باغ وحش، zoo, جنگل، باغ، پارک، پارک لاله، پارک ملت، درختان، درخت‌ها، forest, jungle, garden, park, woods, trees',
    back: trees(greens),
    front: hills('#5c9160', 580, 40),
  },
  river: {
    color: '#2f7de1',
    water: { y: 590, high: 260 },
    words: 'کنار آب، لب آب، نهر، نهر آب، رودخانه، رود، جوی آب، river, stream',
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
    words: 'کویر، بیابان، شن، کویر لوت، صحرا، تپه‌های شنی، desert, sand, dunes',
    back: hills('#d9a866', 520, 140),
    front: hills('#c48d4b', 620, 90),
  },
  room: {
    words: `راهرو، راهروی بیمارستان، راهروی مدرسه، خیاط‌خانه، خیاطخونه، کارگاه خیاطی، اتاق عمل، اتاق انتظار، اتاق بازی، تالار، آزمایشگاه، اتاق، خوابگاه، اتاق خوابگاه، سالن، باشگاه، آرایشگاه، اتاق بچه‌ها، اتاق کودک، در خانه، کلاس درس، پنجره باز، پنجره، کنار پنجره، پشت پنجره، شیشه، شیشه پنجره، پشت شیشه، کارگاه، دادگاه، room, window, at home, kitchen, ${buildings}`,
    isInside: true,
    back: '<rect x="-200" y="-300" width="1700" height="1300" fill="#7b5a45"/><rect x="330" y="40" width="620" height="400" rx="18" fill="url(#sky)"/><path d="M640 40v400M330 240h620" stroke="#f0e2cc" stroke-width="16"/>',
    front:
      '<path d="M-200 520H1500V1000H-200z" fill="#a9713f"/><path d="M-100 580H700M300 640H1400M-100 690H900" stroke="#8a5729" stroke-width="5"/>',
  },
  meadow: {
    color: '#3a9a4b',
    words:
      'زمین خاکی، دشت، چمن، چمنزار، علفزار، بالای تپه، ساوانا، مرتع، چراگاه، مزرعه، تپه، اردو، زمین فوتبال، meadow, field, farm, grass, hill',
    back: hills('#86ad7d', 540, 110),
    front: hills('#5f8f5c', 610, 60),
  },
} satisfies Record<string, Place>

export type PlaceName = keyof typeof places & string
