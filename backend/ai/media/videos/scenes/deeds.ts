import type { PlaceName } from './places.ts'
import type { Hand, Mood, Pose } from './postures.ts'

/** What somebody does, and what of it is seen. */
export interface Deed {
  /** Infinitives stand for all their forms; a noun for itself: «رقص». */
  words: string
  /** People do everything; these do it too. */
  by?: string
  pose?: Pose
  mood?: Mood
  left?: Hand
  right?: Hand
  isBusy?: boolean
  /** What it is done with: kinds of things, or their icons. */
  takes?: string
  /** Where that is: in both hands unless it is large, at the mouth, in the hand that is held out, or beside them. */
  puts?: 'mouth' | 'out' | 'beside' | 'table'
  /** With these no picture shows it. */
  not?: string
  /** Nor of several at once. */
  isLone?: boolean
  /** In their hands unless something else is named. */
  tool?: string
  /** It says nothing without an object. */
  needs?: boolean
  /** How two are drawn who do it to each other. */
  joint?: 'hands' | 'hug'
  where?: PlaceName
  /** Things that are there whenever it is done, on the ground beside them. */
  beside?: string
  /** They are on it. */
  rides?: string
  /** A picture of its own, for a man and a woman. */
  icon?: string
  /** Things do it, and look as they always do. */
  isNatural?: boolean
  /** How they get on. */
  goes?: 'along' | 'up' | 'down' | 'off' | 'in' | 'fall' | 'turn' | 'bloom' | 'melt'
}

const movers = 'animal vehicle'

// biome-ignore format: a table with a line for each
export const deeds = {
  go: {
    words:
      'در آمدن، پیاده شدن، رفتن، آمدن، اومدن، راهی شدن، بر گشتن، رد شدن، عبور کردن، گذشتن، حرکت کردن، سفر کردن، رسیدن، گشت زدن، ویراژ دادن، دور زدن، در حال حرکت، در حال عبور، عبور، در حرکت، وارد شدن، خارج شدن، بیرون آمدن، بیرون اومدن، بیرون رفتن، کوچ کردن، کوچ، going, passing, moving, driving, sailing, drives',
    by: movers,
    pose: 'walking',
    goes: 'along',
  },
  walk: {
    words: 'گشتن، راه رفتن، قدم زدن، پیاده‌روی کردن، پیاده‌روی، گردش کردن، گردش، پرسه زدن، قدم‌زنان، رژه رفتن، رژه، راهپیمایی، راهپیمایی کردن، خزیدن، پیاده رفتن، قدم برداشتن، walking, walks، قدمشو برمی‌داره، اولین قدمشو برمی‌داره، اولین قدم‌هاشو برمی‌داره، قدم برمی‌داره',
    by: 'animal',
    pose: 'walking',
    goes: 'along',
  },
  run: {
    words: 'دویدن، پایین دویدن، بالا دویدن، تاختن، فرار کردن، مسابقه دادن، دوان‌دوان، ورزش صبحگاهی، مسابقه دو، running, runs, jogging، بیرون ریختن',
    by: movers,
    pose: 'running',
    goes: 'along',
  },
  chase: { words: 'دنبال کردن، تعقیب کردن، chasing', by: 'animal', pose: 'running', goes: 'along', takes: 'animal person vehicle ball butterfly', puts: 'beside', needs: true },
  climb: {
    words: 'بالا رفتن، صعود کردن، صعود، کوهنوردی کردن، کوهنوردی، صخره‌نوردی، صخره‌نوردی کردن، climbing, hiking',
    by: 'animal vehicle',
    pose: 'walking',
    goes: 'up',
  },
  descend: { words: 'پایین آمدن، پایین اومدن، پایین رفتن، سرازیر شدن، سر خوردن، لیز خوردن، فرود آمدن، فرود اومدن', by: 'animal vehicle thing', pose: 'walking', goes: 'down' },
  jump: { words: 'پایین پریدن، بیرون پریدن، پریدن، بالا پریدن، بالا و پایین پریدن، جهیدن، جست زدن، jumping, jumps, leaping، شیرجه زدن، شیرجه، از خوشحالی پریدن، هوا پریدن', by: 'animal', left: 'up', right: 'up', goes: 'off' },
  fly: {
    words: 'پر زدن، پر کشیدن، پرواز کردن، پرواز، در حال پرواز، اوج گرفتن، بال زدن، پرتاب شدن، در حال پرتاب، پرتاب، flying, flies',
    by: 'winged',
    goes: 'in',
  },
  swim: { words: 'شنا کردن، شنا، شنای، آب‌تنی کردن، آب‌تنی، swimming, swims', by: 'animal', where: 'sea', goes: 'in', icon: 'swimming' },
  dance: { words: 'رقصیدن، رقص، رقصان، dancing, dances، باله رقصیدن، والس رقصیدن، سماع، سماع کردن، تانگو رقصیدن، هم رقصیدن', pose: 'dancing', left: 'up', right: 'up' },
  yoga: { words: 'تمرین یوگا، یوگا کردن، یوگا کار کردن، یوگا، مدیتیشن، مدیتیشن کردن، yoga, doing yoga, meditating', pose: 'floor', left: 'up', right: 'up' },
  stand: { words: 'تکیه دادن، حلقه زدن، ایستادن، وایستادن، وایسادن، سر پا ایستادن، توقف کردن، جمع شدن، منتظره، منتظرن، پارک کردن، پارک شدن، standing, waiting, منتظر بودن، منتظر ماندن، انتظار کشیدن، وایمیسه، وایمیسن، وایمیستن، صبر کردن', by: 'all' },
  sit: { words: 'نشستن، چمباتمه زدن، نشسته بودن، sitting, sits', by: 'animal vehicle doll teddy-bear', pose: 'floor' },
  lie: { words: 'دراز کشیدن، ولو شدن، لم دادن، لمیدن، آفتاب گرفتن، حمام آفتاب گرفتن، lying, lying down', by: 'animal', pose: 'flat' },
  sleep: {
    words: 'خوابیدن، خواب، خوابه، خوابن، خواب بودن، خوابش بردن، چرت زدن، خفتن، به خواب رفتن، استراحت کردن، sleeping, sleeps, asleep, napping',
    by: 'animal',
    pose: 'lying',
  },
  pray: { words: 'نماز خواندن، نماز، praying, prays، سجده کردن، سجده', rides: 'prayer-rug' },
  beg: { words: 'دعا کردن، دعا خواندن، دعا، عبادت کردن، راز و نیاز کردن', left: 'open', right: 'open' },
  kick: { words: 'گل زدن، شوت کردن، شوت زدن', pose: 'running', takes: 'ball', puts: 'beside', beside: 'soccer-ball' },
  picnic: { words: 'پیک‌نیک کردن، پیک نیک کردن، پیک‌نیک رفتن، پیک نیک رفتن', rides: 'cloth', where: 'park' },
  camp: { words: 'چادر زدن، کمپ زدن، چادر برپا کردن', beside: 'tent', where: 'meadow' },
  splash: { words: 'در آب بازی کردن، آب‌بازی کردن، آب بازی کردن، آب‌بازی، آب بازی', by: 'animal', pose: 'behind', left: 'up', right: 'up', where: 'pool' },
  peck: { words: 'دونه خوردن، دانه خوردن، نوک زدن', by: 'animal' },
  // With a tool of their own
  hammer: { words: 'چکش زدن، پتک زدن، میخ زدن، میخ کوبیدن، چکش‌کاری کردن، hammering', takes: 'held thing furniture', left: 'ahead', tool: 'hammer', isBusy: true, beside: 'wood', puts: 'beside', where: 'workshop' },
  saw: { words: 'نجاری کردن، چوب بریدن، اره کردن، چوب اره کردن', left: 'ahead', tool: 'carpentry-saw', isBusy: true, beside: 'wood', where: 'workshop' },
  clear: { words: 'برف پارو کردن، پارو کردن، برف روبیدن', tool: 'shovel', isBusy: true },
  chop: { words: 'هیزم شکستن، چوب شکستن، هیزم خرد کردن، chopping wood', left: 'ahead', tool: 'axe', isBusy: true, beside: 'wood' },
  hang: { words: 'رخت پهن کردن، رخت‌ها رو پهن کردن، رخت‌ها را پهن کردن، لباس پهن کردن، لباس‌ها رو پهن کردن، لباس‌ها را پهن کردن، hanging laundry', left: 'out', beside: 'clothesline' },
  extinguish: { words: 'خاموش کردن، مهار کردن، putting out', takes: 'fire', needs: true, left: 'out', tool: 'fire-extinguisher', beside: 'fire', puts: 'beside' },
  weld: { words: 'جوشکاری کردن، جوش دادن، جوشکاری، welding', left: 'ahead', isBusy: true, beside: 'sparks', where: 'workshop' },
  repair: { words: 'تعمیر کردن، repairing', takes: 'vehicle device furniture thing', left: 'ahead', tool: 'wrench', isBusy: true, puts: 'beside', needs: true },
  pot: { words: 'سفالگری کردن، سفالگری، کوزه درست کردن، کوزه ساختن، سفال درست کردن، به گل شکل دادن، شکل دادن، making pottery', takes: 'hibiscus held', puts: 'beside', left: 'ahead', isBusy: true, beside: 'amphora', where: 'workshop' },
  lift: { words: 'وزنه زدن، هالتر زدن، دمبل زدن، وزنه بلند کردن، lifting weights', icon: 'lifting-weights', where: 'gym' },
  chess: { words: 'شطرنج بازی کردن، شطرنج بازی، playing chess', beside: 'chessboard', puts: 'table', where: 'room' },
  exercise: { words: 'ورزش کردن، ورزش، نرمش کردن، نرمش، exercising', left: 'up', right: 'up', isBusy: true },
  shop: { words: 'خرید کردن، shopping', tool: 'shopping-bags', pose: 'walking' },
  treat: { words: 'معاینه کردن، فشار گرفتن، فشار خون گرفتن، آمپول زدن، واکسن زدن، پانسمان کردن', takes: 'person animal', left: 'out', tool: 'stethoscope', puts: 'beside', needs: true, where: 'hospital' },
  think: { words: 'فکر کردن، به فکر رفتن، رویا دیدن، thinking', mood: 'thinking' },
  smoke: { words: 'سیگار کشیدن، smoking', right: 'mouth', tool: 'cigarette' },
  brush: { words: 'مسواک زدن، brushing teeth', right: 'mouth', tool: 'toothbrush', where: 'room' },
  shave: { words: 'ریش تراشیدن، اصلاح کردن', right: 'mouth', tool: 'razor', where: 'room' },
  pick: { words: 'چیدن، درو کردن، برداشت کردن، picking, harvesting', takes: 'plant food', not: 'cooked-rice', left: 'out', puts: 'beside', beside: 'basket' },
  transplant: { words: 'نشا کردن، نشاکاری، نشاکاری کردن، نشا زدن', left: 'out', tool: 'seedling', isBusy: true, where: 'rice' },
  milk: { words: 'شیر دوشیدن، گاو دوشیدن، دوشیدن، milking', takes: 'cow ewe goat', pose: 'floor', left: 'out', beside: 'cow', puts: 'beside' },
  // With the whole face
  laugh: { words: 'خندیدن، لبخند زدن، خنده، ذوق کردن، خوشحالی کردن، شادی کردن، smiling, laughing', by: 'animal' },
  cry: { words: 'گریه کردن، گریه، گریستن، اشک ریختن، زار زدن، crying, cries', mood: 'crying' },
  sing: { words: 'آواز خواندن، آواز، ترانه خواندن، سرود خواندن، لالایی خواندن، لالایی گفتن، آهنگ خواندن، چهچه زدن، singing, sings', by: 'animal', mood: 'singing' },
  talk: {
    words: 'پچ پچ کردن، حرف زدن، صحبت کردن، گپ زدن، گفتگو کردن، گفت و گو، گفتگو، مذاکره کردن، بحث کردن، درد دل کردن، احوالپرسی کردن، قصه گفتن، قصه تعریف کردن، داستان گفتن، تعریف کردن، خاطره گفتن، talking، داد زدن، فریاد زدن، جیغ زدن',
    by: 'animal',
    mood: 'talking',
    left: 'out',
  },
  look: {
    words: 'نگاهش کردن، نگاهشون کردن، نگاهشان کردن، نگاه کردن، نگاه، خیره شدن، زل زدن، دیدن، تماشا کردن، تماشا، تماشای، گوش دادن، گوش کردن، شنیدن، مواظب بودن، مراقبت کردن، نگهبانی دادن، looking, looking at, watching، پیدا کردن، کشف کردن',
    by: 'animal',
    takes: 'all',
    puts: 'beside',
  },
  watchTv: {
    words: 'فیلم دیدن، فیلم تماشا کردن، تلویزیون دیدن، تلویزیون تماشا کردن، فوتبال دیدن، فوتبال نگاه کردن، کارتون دیدن، کارتون نگاه کردن، watching tv',
    by: 'animal',
    pose: 'floor',
    beside: 'television',
    where: 'room',
  },
  // At the mouth
  eat: { words: 'خوردن، صرف کردن، گاز زدن، having، جویدن، چشیدن، eating, eats', by: 'animal', takes: 'food drink hay seeds bone ice-cream fallen-leaf fish bamboo tropical-fish', puts: 'mouth', needs: true },
  drink: { words: 'نوشیدن، سر کشیدن، drinking, drinks', by: 'animal', takes: 'drink bottle baby-bottle', puts: 'mouth', needs: true },
  drinkWater: { words: 'آب خوردن، آب نوشیدن، نوشیدن آب، drinking water', by: 'animal', tool: 'glass-of-water' },
  graze: { words: 'چریدن، چرا کردن، در حال چرا، علف خوردن، grazing', by: 'animal' },
  blow: { words: 'فوت کردن، blowing out', takes: 'birthday-cake candle', puts: 'table', needs: true, where: 'room' },
  phone: {
    words:
      'با تلفن حرف زدن، با تلفن صحبت کردن، تلفنی حرف زدن، تلفنی صحبت کردن، با گوشی حرف زدن، با گوشیش حرف زدن، با موبایل حرف زدن، صحبت با تلفن، حرف زدن با تلفن، تلفن جواب دادن، جواب تلفن دادن، تلفن زدن، زنگ زدن، talking on the phone, on the phone',
    right: 'ear',
    tool: 'mobile-phone',
    mood: 'talking',
  },
  // In both hands
  hold: {
    words:
      'در دهنش، در دهنشه، در دهانش، در منقارش، در منقارشه، به منقار، به دهان، انتخاب کردن، دزدیدن، گاز گرفتن، شکار کردن، به دست داشتن، به دست گرفتن، در دست داشتن، در دست گرفتن، نگه داشتن، حمل کردن، بردن، آوردن، اوردن، گرفتن، بو کردن، بوییدن، نشان دادن، نشون دادن، تکان دادن، تکون دادن، بر داشتن، در آوردن، بیرون آوردن، بیرون کشیدن، بلند کردن، جمع کردن، خریدن، شمردن، هدیه گرفتن، باز کردن، پیدا کردن، پخش کردن، گذاشتن، دستشه، دستشونه، در دستش، تو دستش، به دست، به‌دست، در دست، holding, carrying, buying, showing، بالا بردن، به خود چسباندن',
    by: 'animal vehicle',
    takes: 'food drink music reading held device ball plant small cat dog rabbit mouse bird butterfly carpet dove baby-chick chicken frog turtle umbrella balloon kite',
    needs: true,
  },
  read: { by: 'animal', words: 'خواندن، ورق زدن، reading, reads', takes: 'reading', needs: true },
  study: {
    where: 'room',
    words: 'درس خواندن، مطالعه کردن، مطالعه، کتاب خواندن، قرآن خواندن، شعر خواندن، قصه خواندن، داستان خواندن، studying, reading a book',
    tool: 'open-book',
  },
  write: { words: 'نوشتن، تصحیح کردن، صحیح کردن، یادداشت کردن، مشق نوشتن، تکلیف نوشتن، امتحان دادن، امضا کردن، writing, doing homework', takes: 'reading memo', puts: 'table', tool: 'pencil', left: 'front', beside: 'open-book', where: 'room' },
  type: {
    words: 'تایپ کردن، تایپ، در حال تایپ، برنامه‌نویسی کردن، برنامه‌نویسی، با لپ‌تاپ کار کردن، با کامپیوتر کار کردن، کار با لپ‌تاپ، کار با کامپیوتر، working on a laptop, using a laptop، پشت لپ‌تاپ کار کردن، پشت لپ‌تاپ، پشت کامپیوتر، پشت کامپیوتر کار کردن، پشت سیستم، چت کردن، گیم بازی کردن',
    beside: 'laptop',
    puts: 'table',
    where: 'room',
  },
  paint: {
    words: 'منظره کشیدن، نقاشی کشیدن، نقاشی کردن، کشیدن نقاشی، در حال نقاشی، طراحی کردن، painting a picture, drawing a picture',
    left: 'ahead',
    tool: 'paintbrush',
    isBusy: true,
    beside: 'easel',
  },
  photograph: { words: 'عکس گرفتن، عکاسی کردن، عکاسی، فیلم گرفتن، فیلمبرداری کردن، taking photos, taking a photo, taking pictures', tool: 'camera', takes: 'all', puts: 'beside' },
  selfie: { words: 'سلفی گرفتن، سلفی', right: 'up', tool: 'mobile-phone' },
  play: { words: 'نواختن، زدن، نوازندگی، نوازندگی کردن، playing the', takes: 'music', needs: true, mood: 'singing' },
  knit: { words: 'سوزن‌دوزی کردن، سوزن دوزی کردن، بافتنی بافتن، بافتنی کردن، بافتنی، کاموا بافتن، شال بافتن، knitting', tool: 'yarn', isBusy: true, where: 'room' },
  pet: { words: 'ناز کردن، نوازش کردن، نوازش، petting', takes: 'animal', left: 'out', puts: 'beside', needs: true },
  // To somebody, or to a thing beside them
  give: { words: 'قرض دادن، امانت دادن، دادن، هدیه دادن، تقدیم کردن، تعارف کردن، تحویل دادن، giving', takes: 'umbrella person cat dog rabbit food drink music reading held device ball plant small hay seeds', left: 'out', puts: 'out', needs: true },
  feed: {
    words: 'غذا دادن، غذا ریختن، دانه دادن، دونه دادن، دون دادن، دان دادن، علف دادن، دونه ریختن، نون ریختن، نون خشک ریختن، نان ریختن، نان خشک ریختن، دانه پاشیدن، feeding',
    by: 'animal',
    takes: 'animal',
    not: 'person',
    left: 'out',
    tool: 'seeds',
    puts: 'beside',
    needs: true,
  },
  water: { words: 'آب دادن، آبیاری کردن، آبیاری، watering', takes: 'plant potted-plant flowers', puts: 'beside', left: 'out', tool: 'watering-can', isBusy: true },
  plant: { words: 'کاشتن، کاشت، کاشت نهال، کاشت درخت، نهال کاشتن، درختکاری، درخت کاشتن، درختکاری کردن، planting', takes: 'plant food potted-plant', not: 'cooked-rice', puts: 'beside', pose: 'floor', left: 'out', beside: 'seedling' },
  farm: {
    words: 'کشاورزی کردن، کشاورزی، باغبانی کردن، باغبانی، بیل زدن، برداشت کردن، gardening, digging',
    tool: 'shovel',
    takes: 'food plant',
    puts: 'beside',
    isBusy: true,
    where: 'field',
  },
  bend: { words: 'خم شدن', by: 'plant', isNatural: true },
  sweep: { words: 'جارو کردن، جارو زدن، جارو کشیدن، تی کشیدن، طی کشیدن، sweeping', tool: 'broom', isBusy: true, takes: 'fallen-leaf', puts: 'beside' },
  wash: {
    words: 'خشک کردن، حموم کردن، حمام کردن، شستن، تمیز کردن، پاک کردن، دستمال کشیدن، گردگیری کردن، شست‌وشو، washing, cleaning',
    takes: 'vehicle food held furniture device reading building window carpet animal small',
    not: 't-shirt dress jeans socks running-shoe high-heeled-shoe',
    left: 'ahead',
    tool: 'sponge',
    puts: 'beside',
    isBusy: true,
  },
  dishes: { words: 'ظرف شستن، ظرف‌ها را شستن، ظرفارو شستن، ظرفا رو شستن، ظرف‌ها رو شستن، washing dishes', left: 'out', tool: 'sponge', beside: 'sink-with-dishes', where: 'kitchen', isBusy: true },
  build: {
    words: 'ساختن، درست کردن، آماده کردن، تزیین کردن، making, building',
    by: 'animal',
    takes: 'animal thing food drink held building furniture plant vehicle small christmas-tree snowman',
    left: 'out',
    puts: 'beside',
    isBusy: true,
    needs: true,
  },
  cook: { words: 'آشپزی کردن، آشپزی، غذا درست کردن، غذا پختن، غذا آماده کردن، غذا سرخ کردن، cooking', left: 'out', tool: 'spoon', isBusy: true, beside: 'stove-with-pot', where: 'kitchen' },
  grill: { words: 'کباب کردن، کباب زدن، جوجه زدن، جوجه کباب زدن، جوجه کباب کردن، کباب درست کردن، سیخ زدن، به سیخ کشیدن، grilling', takes: 'food fish barbecue', left: 'out', tool: 'folding-hand-fan', isBusy: true, beside: 'barbecue', where: 'park' },
  sew: { words: 'دوختن، خیاطی کردن، خیاطی، گلدوزی کردن، لباس دوختن، sewing', takes: 't-shirt dress', puts: 'table', beside: 'sewing-machine', where: 'room' },
  weave: { words: 'بافتن، گره زدن، قالی بافتن، فرش بافتن، قالی‌بافی، فرش‌بافی کردن، weaving', takes: 'carpet scarf', left: 'out', beside: 'loom', puts: 'beside', isBusy: true, where: 'room' },
  fish: { by: 'animal', words: 'ماهیگیری کردن، ماهیگیری، ماهی گرفتن، ماهی گیری کردن، ماهی گیری، ماهی صید کردن، fishing', tool: 'fishing-pole', where: 'river' },
  point: { words: 'دست تکان دادن، دست تکون دادن، خداحافظی کردن، خداحافظی، بای بای کردن، سلام کردن، هدایت کردن، اشاره کردن، waving', left: 'up', isBusy: true, takes: 'vehicle person animal', puts: 'beside' },
  clap: { words: 'دست زدن، تشویق کردن، کف زدن، جشن گرفتن، clapping', left: 'front', right: 'front', isBusy: true },
  sand: { words: 'با شن بازی کردن، شن بازی کردن، شن بازی، شن‌بازی، ماسه بازی کردن، ماسه بازی، با ماسه بازی کردن', pose: 'floor', left: 'out', beside: 'sand-castle', where: 'shore' },
  fly_kite: { words: 'بادبادک هوا کردن، بادبادک بازی کردن، در حال پرواز دادن بادبادک، پرواز دادن بادبادک، بادبادک بازی، flying a kite', tool: 'kite' },
  bike: { words: 'دوچرخه‌سواری کردن، دوچرخه‌سواری، دوچرخه سواری کردن، دوچرخه سواری، سوار دوچرخه، سوار دوچرخه شدن، روی دوچرخه، رکاب زدن، cycling, riding a bike, riding a bicycle', icon: 'biking', goes: 'along', where: 'road' },
  motor: { words: 'موتورسواری کردن، موتورسواری، موتور سواری کردن، موتور سواری', rides: 'motorcycle', goes: 'along' },
  horse: { words: 'اسب‌سواری کردن، اسب‌سواری، اسب سواری کردن، اسب سواری، horse riding', rides: 'horse', goes: 'along' },
  camel: { words: 'شترسواری کردن، شترسواری، شتر سواری کردن، شتر سواری', rides: 'camel', goes: 'along' },
  drive: { takes: 'vehicle', words: 'رانندگی کردن، راندن، رانندگی، پشت فرمان، پشت فرمون، پشت فرمونه، پشت فرمانه، پشت فرمان نشستن', rides: 'automobile', goes: 'along' },
  swing: { words: 'تاب‌بازی کردن، تاب بازی کردن، تاب بازی، تاب خوردن، تاب سواری', rides: 'swing' },
  seesaw: { words: 'الاکلنگ بازی کردن، الاکلنگ بازی، الاکلنگ سواری', rides: 'seesaw' },
  slide: { words: 'سرسره بازی کردن، سرسره بازی، از سرسره پایین آمدن، از سرسره پایین اومدن، از سرسره سر خوردن، سر سره بازی کردن', rides: 'playground-slide' },
  skate: { words: 'اسکیت برد سواری کردن، اسکیت‌برد سواری، اسکیت‌سواری، اسکیت بازی کردن، اسکیت سواری، اسکیت‌بورد بازی کردن، اسکیت‌سواری کردن، اسکیت بازی، skateboarding', rides: 'skateboard', goes: 'along' },
  boat: { words: 'قایق‌سواری، قایق‌سواری کردن، قایق سواری، قایق سواری کردن، قایقرانی، قایقرانی کردن، پارو زدن، rowing, rowing a boat', icon: 'rowing-boat', where: 'sea', goes: 'along' },
  surf: { words: 'موج‌سواری، موج‌سواری کردن، موج سواری، موج سوار، موج‌سوار، surfing, surfer', icon: 'surfing', where: 'sea', goes: 'along' },
  snowboard: { words: 'اسنوبرد، اسنوبرد کردن، اسنوبورد، اسنوبرد سواری، اسنوبرد سواری کردن، snowboarding', icon: 'snowboarder', goes: 'down', where: 'mountain' },
  ski: { words: 'اسکی کردن، اسکی، اسکی بازی، اسکی‌بازی، skiing', icon: 'skier', goes: 'down', where: 'mountain' },
  herd: { words: 'چوپانی کردن، چوپانی، گوسفند چراندن، گوسفند چروندن، گله چراندن', tool: 'cane' },
  wear: { words: 'پوشیدن، انداختن، به تن داشتن، سر کردن، به سر داشتن، زدن عینک، wearing', takes: 'garment device earrings necklace bracelet ring', needs: true },
  shine: {
    words: 'تابیدن، درخشیدن، سوختن، روشن بودن، چشمک زدن، برق زدن، بالا آمدن، بالا اومدن، وزیدن، باریدن، جاری بودن، جریان داشتن، جوشیدن، بلند شدن، در اهتزاز، اهتزاز، تپیدن، به ساحل خوردن، به ساحل رسیدن، به شیشه زدن، به پنجره زدن، به شیشه پنجره زدن، به شیشه خوردن، به پنجره خوردن، به سنگ خوردن، به سنگ‌ها خوردن، زنگ خوردن، پیدا بودن، معلوم بودن، دیده شدن، shining, burning, blowing, ringing، فوران کردن، قل زدن، غلغل کردن، غل زدن',
    isNatural: true,
    by: 'all',
  },
  plough: { words: 'شخم زدن، زمین شخم زدن، زمین رو شخم زدن، زمین را شخم زدن، ploughing', by: 'tractor', goes: 'along', where: 'ploughed' },
  sway: { words: 'تکان دادن، تکون دادن، تکان خوردن، تکون خوردن، در باد رقصیدن، در باد تکان خوردن، لرزیدن، سمت خورشید چرخیدن، به سمت خورشید چرخیدن', by: 'plant flag t-shirt dress swing boat vehicle', isNatural: true },
  turn: { words: 'چرخیدن، چرخ زدن، دور خودش چرخیدن، rotating, spinning, turning، قل خوردن، غلت خوردن', by: 'food drink held device ball reading windmill fan', isNatural: true, goes: 'turn' },
  bloom: { words: 'شکفتن، باز شدن، شکوفا شدن، شکوفه دادن، شکوفه کردن، جوانه زدن، رشد کردن، قد کشیدن، از خاک بیرون آمدن، از خاک بیرون اومدن، سر از خاک بیرون آوردن، growing, blooming', by: 'plant seeds bouquet', isNatural: true, goes: 'bloom' },
  melt: { words: 'آب شدن، ذوب شدن، melting', by: 'food snowman candle', isNatural: true, goes: 'melt' },
  pour: { words: 'ریختن، پاشیدن، چکیدن، سرازیر شدن در، pouring', by: 'food drink held ball', isNatural: true, goes: 'fall' },
  fall: { words: 'افتادن، ریزش کردن، سقوط کردن، dropping, falling', by: 'all', not: 'cherry-blossom', isNatural: true, goes: 'fall' },
  roar: { words: 'غرش کردن، غرش، زوزه کشیدن، زوزه، پارس کردن، واق واق کردن، نعره کشیدن، جیک جیک کردن، قوقولی کردن، عرعر کردن، میو میو کردن، howling, barking, roaring', by: 'animal', mood: 'talking' },
  // With each other
  hug: {
    words: 'در بغلش گرفتن، در بغل گرفتن، روی پاش نشاندن، روی پاش نشوندن، در آغوشش گرفتن، بغلش کردن، نجات دادن، بغل کردن، در آغوش گرفتن، در آغوش کشیدن، بغل گرفتن، بغل، بغلشه، تو بغل، تو بغلش، در آغوش، آغوش، hugging',
    joint: 'hug',
    by: 'animal',
    takes: 'person animal teddy-bear snowman small',
    needs: true,
  },
  kiss: { words: 'بوسش کردن، بوسیدن، بوس کردن، kissing', joint: 'hug', mood: 'loving', takes: 'person animal part', needs: true },
  holdHands: {
    words:
      'دست هم را گرفتن، دست هم رو گرفتن، دست همدیگه رو گرفتن، دست همدیگر را گرفتن، دست همو گرفتن، دست در دست، دست در دست هم، دست تو دست هم، دست تو دست، دست یکدیگر را گرفتن، دست گرفتن، holding hands',
    joint: 'hands',
    takes: 'person part',
  },
  game: {
    words: 'ور رفتن، بازی کردن، بازی، در حال بازی، مشغول بازی، سرگرم بازی، برف‌بازی، برف بازی کردن، قایم موشک، گرگم به هوا، لی‌لی، دنبال بازی، playing, plays',
    by: 'animal',
    takes: 'ball held device animal thing toy music person small',
    not: 'tennis badminton',
    puts: 'beside',
  },
} satisfies Record<string, Deed>

export type DeedName = keyof typeof deeds
