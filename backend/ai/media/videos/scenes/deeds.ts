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
  puts?: 'hands' | 'mouth' | 'out' | 'beside' | 'table' | 'head'
  /** With these no picture shows it. */
  not?: string
  /** Nor of several at once. */
  isLone?: boolean
  /** In their hands unless something else is named. */
  tool?: string
  /** It says nothing without an object. */
  needs?: boolean
  /** How two are drawn who do it to each other. */
  joint?: 'hands' | 'hug' | 'shake' | 'head' | 'mouth' | 'chest' | 'shoulders' | 'face' | 'push'
  where?: PlaceName
  /** Things that are there whenever it is done, on the ground beside them. */
  beside?: string
  /** They are on it. */
  rides?: string
  /** A picture of its own, for a man and a woman. */
  icon?: string
  /** Things do it, and look as they always do. */
  isNatural?: boolean
  /** Whom it is done to is in or on it. */
  seats?: string
  /** How they get on. */
  goes?: 'along' | 'up' | 'down' | 'off' | 'in' | 'fall'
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
    words: 'گشتن، راه رفتن، قدم زدن، پیاده‌روی کردن، پیاده‌روی، گردش کردن، گردش، پرسه زدن، قدم‌زنان، رژه رفتن، رژه، راهپیمایی، راهپیمایی کردن، خزیدن، پیاده رفتن، قدم برداشتن، walking, walks',
    by: 'animal',
    pose: 'walking',
    goes: 'along',
  },
  run: {
    words: 'دویدن، تاختن، فرار کردن، مسابقه دادن، دوان‌دوان، ورزش صبحگاهی، مسابقه دو، running, runs, jogging',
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
  descend: { words: 'پایین آمدن، پایین اومدن، پایین رفتن، سرازیر شدن، سر خوردن، لیز خوردن، فرود آمدن، فرود اومدن، نشستن روی', by: 'animal vehicle thing', pose: 'walking', goes: 'down' },
  jump: { words: 'پایین پریدن، بیرون پریدن، پریدن، بالا پریدن، بالا و پایین پریدن، جهیدن، جست زدن، jumping, jumps, leaping', by: 'animal', left: 'up', right: 'up', goes: 'off' },
  fly: {
    words: 'پرواز کردن، پرواز، در حال پرواز، اوج گرفتن، بال زدن، پرتاب شدن، در حال پرتاب، پرتاب، flying, flies',
    by: 'winged',
    goes: 'in',
  },
  swim: { words: 'شنا کردن، شنا، آب‌تنی کردن، آب‌تنی، swimming, swims', by: 'animal', where: 'sea', goes: 'in', icon: 'swimming' },
  dance: { words: 'رقصیدن، رقص، رقصان، dancing, dances', pose: 'dancing', left: 'up', right: 'up' },
  exercise: { words: 'کاراته، تمرین کاراته، ورزش رزمی، ورزش کردن، ورزش، نرمش کردن، نرمش، تمرین کردن، exercising, working out', pose: 'dancing', left: 'up', right: 'up' },
  lift: { words: 'وزنه زدن، دمبل زدن، وزنه‌برداری، بدنسازی، بدنسازی کردن، lifting weights', left: 'up', right: 'up', tool: 'dumbbell', isBusy: true, where: 'gym' },
  yoga: { words: 'تمرین یوگا، یوگا کردن، یوگا کار کردن، یوگا، مدیتیشن، مدیتیشن کردن، yoga, doing yoga, meditating', pose: 'floor', left: 'up', right: 'up' },
  stand: { words: 'حلقه زدن، ایستادن، وایستادن، وایسادن، سر پا ایستادن، توقف کردن، جمع شدن، منتظره، منتظرن، پارک کردن، پارک شدن، standing, waiting, منتظر بودن، منتظر ماندن، انتظار کشیدن', by: 'all' },
  sit: { words: 'نشستن، چمباتمه زدن، نشسته بودن، sitting, sits', by: 'animal vehicle', pose: 'floor' },
  lie: { words: 'دراز کشیدن، ولو شدن، لم دادن، لمیدن، آفتاب گرفتن، حمام آفتاب گرفتن، lying, lying down', by: 'animal', pose: 'flat' },
  sleep: {
    words: 'خوابیدن، خواب، خوابه، خوابن، خواب بودن، خوابش بردن، چرت زدن، خفتن، به خواب رفتن، استراحت کردن، sleeping, sleeps, asleep, napping',
    by: 'animal',
    pose: 'lying',
  },
  pray: { words: 'نماز خواندن، نماز، praying, prays', rides: 'prayer-rug' },
  beg: { words: 'دعا کردن، دعا خواندن، دعا، عبادت کردن، راز و نیاز کردن', left: 'open', right: 'open' },
  befriend: { words: 'دوست شدن، دوست بودن، آشتی کردن', by: 'all' },
  hide: { words: 'قایم شدن، پنهان شدن، مخفی شدن', by: 'animal' },
  hang: { words: 'آویزان شدن، آویزان، آویزون، آویزونه، آویزان بودن', by: 'all' },
  score: { words: 'گل زدن، پنالتی زدن', left: 'up', right: 'up', beside: 'goal-with-ball', goes: 'off', where: 'stadium' },
  kneel: { words: 'زانو زدن، kneeling', pose: 'floor' },
  picnic: { words: 'پیک‌نیک کردن، پیک نیک کردن، پیک‌نیک رفتن، پیک نیک رفتن', rides: 'cloth', where: 'park' },
  setOut: { words: 'سفره پهن کردن، سفره انداختن', rides: 'cloth', where: 'room' },
  construct: { words: 'ساختمان ساختن، ساختمون ساختن، خانه ساختن، خونه ساختن، برج ساختن، building a house', beside: 'half-wall', tool: 'trowel', isBusy: true, left: 'out', where: 'site' },
  layBricks: { words: 'دیوار ساختن، دیوار چیدن، آجر چیدن، بنایی کردن، دیوار کشیدن، آجرچینی، laying bricks', beside: 'half-wall', tool: 'trowel', isBusy: true, left: 'out', where: 'site' },
  bakeBread: { words: 'نان پختن، نون پختن، نون درآوردن از تنور', tool: 'barbari', left: 'out', beside: 'oven', where: 'bakery' },
  work: { words: 'کار کردن، در حال کار، مشغول کار، working', left: 'out', isBusy: true },
  rock: { words: 'تاب دادن، سوار تاب کردن', takes: 'person', left: 'ahead', puts: 'beside', seats: 'swing', needs: true },
  tuckIn: { words: 'خواباندن، خوابوندن', takes: 'person animal', left: 'out', puts: 'beside', seats: 'bed', needs: true },
  lead: { words: 'گرداندن، گردوندن، به گردش بردن', pose: 'walking', goes: 'along', takes: 'animal person stroller', puts: 'beside', needs: true },
  lick: { words: 'لیس زدن', by: 'animal', takes: 'food animal person', puts: 'mouth', needs: true },
  tumble: { words: 'زمین خوردن، زمین افتادن', pose: 'floor', mood: 'sad' },
  weigh: { words: 'وزن کردن', takes: 'food', puts: 'table', beside: 'balance-scale', needs: true },
  raiseHand: { words: 'دست بلند کردن، دست بالا بردن', left: 'up' },
  camp: { words: 'چادر زدن، کمپ زدن، چادر برپا کردن', beside: 'tent', where: 'meadow' },
  win: { words: 'قهرمان شدن، برنده شدن، برنده، اول شدن، جایزه گرفتن، جام گرفتن', left: 'up', tool: 'trophy', takes: 'ball', puts: 'beside' },
  openDoor: { words: 'در باز کردن، در را باز کردن، در رو باز کردن، در زدن', left: 'out', beside: 'door', where: 'room' },
  splash: { words: 'در آب بازی کردن، آب‌بازی کردن، آب بازی کردن، آب‌بازی، آب بازی', by: 'animal', pose: 'behind', left: 'up', right: 'up', where: 'pool' },
  vacuum: { words: 'جاروبرقی کشیدن، جارو برقی کشیدن، جاروبرقی زدن', left: 'ahead', beside: 'vacuum', where: 'room' },
  wake: { words: 'از خواب بیدار کردن، بیدار کردن', takes: 'person animal', left: 'out', puts: 'beside', seats: 'bed', needs: true },
  washHands: { words: 'دست شستن، صورت شستن، وضو گرفتن', left: 'out', beside: 'sink', isBusy: true, where: 'bathroom' },
  foldArms: { words: 'دست به سینه ایستادن، دست به سینه', left: 'chest', right: 'chest' },
  raiseHands: { words: 'دست باز کردن، دست‌ها را باز کردن', left: 'up', right: 'up' },
  nurse: { words: 'شیر دادن', by: 'animal', left: 'out', tool: 'glass-of-milk' },
  fear: { words: 'ترسیدن', by: 'animal', mood: 'sad' },
  peck: { words: 'دونه خوردن، دانه خوردن، نوک زدن', by: 'animal' },
  sled: { words: 'سورتمه سواری، سورتمه‌سواری کردن، سورتمه سواری کردن، سورتمه بازی کردن', rides: 'sled', goes: 'down' },
  milk: { words: 'دوشیدن', takes: 'cow ewe goat', pose: 'floor', left: 'out', beside: 'bucket', puts: 'beside', isBusy: true, needs: true },
  kick: { words: 'شوت کردن، شوت زدن', pose: 'running', takes: 'ball', puts: 'beside', beside: 'soccer-ball' },
  learn: { words: 'یاد گرفتن، آموزش دیدن' },
  lean: { words: 'تکیه دادن', by: 'all' },
  pull: { words: 'کشیدن', by: 'animal', takes: 'wheelbarrow carriage stroller sled luggage', puts: 'beside', needs: true },
  drawWater: { words: 'آب کشیدن', left: 'out', tool: 'bucket' },
  // With the whole face
  laugh: { words: 'خندیدن، لبخند زدن، خنده، ذوق کردن، خوشحالی کردن، شادی کردن، smiling, laughing', by: 'animal' },
  cry: { words: 'گریه کردن، گریه، گریستن، اشک ریختن، زار زدن، crying, cries', mood: 'crying' },
  remember: { words: 'فاتحه خواندن، فاتحه دادن، فاتحه فرستادن', mood: 'sad', left: 'front', right: 'front' },
  burn: { words: 'آتش گرفتن، آتیش گرفتن', by: 'building vehicle plant', isNatural: true },
  think: { words: 'فکر کردن، به فکر فرو رفتن، thinking', mood: 'thinking', right: 'chest' },
  sing: { words: 'آواز خواندن، آواز، ترانه خواندن، سرود خواندن، لالایی خواندن، لالایی گفتن، آهنگ خواندن، چهچه زدن، singing, sings', by: 'animal', mood: 'singing' },
  talk: {
    words: 'پچ پچ کردن، حرف زدن، صحبت کردن، گپ زدن، گفتگو کردن، گفت و گو، گفتگو، مذاکره کردن، بحث کردن، درد دل کردن، احوالپرسی کردن، قصه گفتن، قصه تعریف کردن، داستان گفتن، تعریف کردن، خاطره گفتن، talking',
    by: 'animal',
    mood: 'talking',
    left: 'out',
  },
  look: {
    words: 'نگاهش کردن، نگاهشون کردن، نگاهشان کردن، نگاه کردن، نگاه، خیره شدن، زل زدن، دیدن، تماشا کردن، تماشا، تماشای، گوش دادن، گوش کردن، شنیدن، مواظب بودن، مراقبت کردن، نگهبانی دادن، looking, looking at, watching',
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
  drinkMilk: { words: 'شیشه شیر خوردن، شیر خوردن، شیر نوشیدن، drinking milk', by: 'animal', tool: 'glass-of-milk' },
  graze: { words: 'چریدن، چرا کردن، در حال چرا، علف خوردن، grazing', by: 'animal' },
  brush: { words: 'مسواک زدن، مسواک کردن، brushing', right: 'mouth', tool: 'toothbrush', takes: 'part', isBusy: true, where: 'room' },
  smoke: { words: 'سیگار کشیدن، smoking', right: 'mouth', tool: 'cigarette' },
  hookah: { words: 'قلیان کشیدن، قلیون کشیدن', pose: 'floor', beside: 'hookah' },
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
      'در دهنش، در دهنشه، در دهانش، در منقارش، در منقارشه، به منقار، به دهان، انتخاب کردن، دزدیدن، گاز گرفتن، شکار کردن، به دست داشتن، به دست گرفتن، در دست داشتن، در دست گرفتن، نگه داشتن، حمل کردن، بردن، آوردن، اوردن، گرفتن، بو کردن، بوییدن، نشان دادن، نشون دادن، تکان دادن، تکون دادن، بر داشتن، در آوردن، بیرون آوردن، بیرون کشیدن، بلند کردن، جمع کردن، خریدن، شمردن، هدیه گرفتن، باز کردن، پیدا کردن، پخش کردن، گذاشتن، دستشه، دستشونه، در دستش، تو دستش، به دست، به‌دست، در دست، holding, carrying, buying, showing',
    by: 'animal vehicle',
    takes: 'food drink music reading held device ball plant small cat dog rabbit mouse bird butterfly carpet dove baby-chick chicken frog turtle umbrella balloon kite',
    needs: true,
  },
  sell: { words: 'فروختن، selling', takes: 'food drink plant held reading device music small carpet', puts: 'table', where: 'street', needs: true },
  read: { by: 'animal', words: 'خواندن، ورق زدن، reading, reads', takes: 'reading', needs: true },
  study: {
    where: 'room',
    words: 'درس خواندن، مطالعه کردن، مطالعه، کتاب خواندن، قرآن خواندن، شعر خواندن، قصه خواندن، داستان خواندن، studying, reading a book',
    tool: 'open-book',
  },
  write: { words: 'نوشتن، تصحیح کردن، صحیح کردن، یادداشت کردن، مشق نوشتن، تکلیف نوشتن، امتحان دادن، امضا کردن، writing, doing homework', takes: 'reading memo', puts: 'table', tool: 'pencil', left: 'front', beside: 'open-book', where: 'room' },
  type: {
    words: 'تایپ کردن، تایپ، در حال تایپ، برنامه‌نویسی کردن، برنامه‌نویسی، با لپ‌تاپ کار کردن، با کامپیوتر کار کردن، کار با لپ‌تاپ، کار با کامپیوتر، working on a laptop, using a laptop',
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
  rosary: { words: 'تسبیح گرداندن، تسبیح انداختن، تسبیح زدن، ذکر گفتن', tool: 'prayer-beads' },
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
  pick: { words: 'چیدن، picking', takes: 'food plant', left: 'up', puts: 'out', needs: true },
  farm: {
    words: 'کشاورزی کردن، کشاورزی، باغبانی کردن، باغبانی، بیل زدن، برداشت کردن، gardening, digging',
    tool: 'shovel',
    takes: 'food plant',
    puts: 'beside',
    isBusy: true,
    where: 'field',
  },
  plough: { words: 'شخم زدن، زمین شخم زدن، زمین رو شخم زدن، زمین را شخم زدن، ploughing', by: 'tractor', tool: 'shovel', isBusy: true, where: 'ploughed' },
  mow: { words: 'چمن‌ها را کوتاه کردن، چمن‌ها رو کوتاه کردن، چمن رو کوتاه کردن، چمن را کوتاه کردن، چمن زدن، چمن کوتاه کردن، mowing', left: 'ahead', beside: 'mower', where: 'park' },
  bend: { words: 'خم شدن', by: 'plant', isNatural: true },
  prune: { words: 'هرس کردن، هرس', takes: 'plant', left: 'ahead', tool: 'scissors', puts: 'beside', isBusy: true, beside: 'deciduous-tree', where: 'park' },
  coat: { words: 'رنگ کردن، رنگ زدن، رنگ‌آمیزی کردن، رنگ آمیزی کردن', takes: 'thing furniture vehicle building held', left: 'ahead', tool: 'paintbrush', puts: 'beside', isBusy: true, needs: true },
  draw: { words: 'تابلو کشیدن، تابلوی نقاشی کشیدن، پرتره کشیدن', left: 'ahead', tool: 'paintbrush', isBusy: true, beside: 'easel' },
  onHead: { words: 'سرشه، سرشونه، سرش گذاشتن، رو سرش گذاشتن، سر گذاشتن، روی سرشه، رو سرشه، روی سرشونه، روی سر گذاشتن، روی سرش گذاشتن، روی سر حمل کردن، روی سر بردن، روی سرش گرفتن، روی سر گرفتن', takes: 'held food small', left: 'head', right: 'head', puts: 'head', needs: true },
  reap: { words: 'درو کردن، درو', tool: 'sickle', takes: 'food plant', puts: 'beside', isBusy: true, left: 'out', where: 'wheat' },
  sweep: { words: 'جارو کردن، جارو زدن، جارو کشیدن، تی کشیدن، طی کشیدن، sweeping', tool: 'broom', isBusy: true, takes: 'fallen-leaf', puts: 'beside' },
  shovel: { words: 'پارو کردن، برف پارو کردن، برف‌روبی، برف‌روبی کردن، shoveling', tool: 'shovel', isBusy: true, takes: 'snow' },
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
  repair: {
    words: 'عوض کردن، تعمیر کردن، درست کردن ماشین، تعمیر، سرویس کردن، repairing, fixing',
    takes: 'vehicle device furniture held',
    not: 'light-bulb',
    left: 'ahead',
    tool: 'wrench',
    puts: 'beside',
    isBusy: true,
  },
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
  bake: { words: 'ورز دادن، دم کردن، پختن، هم زدن، بهم زدن، خمیر کردن، baking', takes: 'food drink', left: 'out', puts: 'out', isBusy: true, needs: true, beside: 'stove-with-pot', where: 'kitchen' },
  grill: { words: 'کباب کردن، کباب زدن، جوجه زدن، جوجه کباب زدن، جوجه کباب کردن، کباب درست کردن، باد زدن، سیخ زدن، به سیخ کشیدن، grilling', takes: 'food fish barbecue', left: 'out', tool: 'folding-hand-fan', isBusy: true, beside: 'barbecue', where: 'park' },
  fry: { words: 'سرخ کردن، تفت دادن، جوشاندن، frying', takes: 'food fish', left: 'out', puts: 'out', isBusy: true, beside: 'stove-with-pot', where: 'kitchen', needs: true },
  tie: { words: 'بستن', takes: 'held package person small', left: 'out', puts: 'beside', isBusy: true, needs: true },
  cut: { words: 'بریدن، قاچ کردن، خرد کردن، پوست کندن، تکه کردن، cutting, chopping', takes: 'food carpet birthday-cake', puts: 'table', tool: 'kitchen-knife', left: 'front', isBusy: true, needs: true },
  pour: { words: 'ریختن، pouring', takes: 'drink', left: 'out', tool: 'teapot', puts: 'beside', needs: true },
  saw: { words: 'اره کردن، چوب بریدن، درخت بریدن، sawing', takes: 'wood plant', left: 'out', tool: 'carpentry-saw', puts: 'beside', beside: 'wood', isBusy: true },
  chop: { words: 'هیزم شکستن، چوب شکستن، هیزم خرد کردن، chopping wood', left: 'out', tool: 'axe', beside: 'wood', isBusy: true },
  hammer: { words: 'چکش زدن، میخ کوبیدن، میخ زدن، آهنگری کردن، نجاری کردن، hammering', left: 'out', tool: 'hammer', beside: 'wood', isBusy: true },
  sew: { words: 'دوختن، خیاطی کردن، خیاطی، گلدوزی کردن، لباس دوختن، sewing', takes: 't-shirt dress', puts: 'table', beside: 'sewing-machine', where: 'room' },
  weave: { words: 'بافتن، قالی بافتن، فرش بافتن، قالی‌بافی، فرش‌بافی کردن، weaving', takes: 'carpet scarf', left: 'out', beside: 'loom', puts: 'beside', isBusy: true, where: 'room' },
  iron: { words: 'اتو کردن، اتو زدن، اتو کشیدن، ironing', takes: 't-shirt', puts: 'table', tool: 'iron', left: 'front', where: 'room' },
  laundry: { words: 'رخت پهن کردن، لباس پهن کردن، پهن کردن رخت، رخت آویزان کردن، پهن کردن، آویزان کردن', takes: 't-shirt dress carpet small', puts: 'out', left: 'out', beside: 'clothesline' },
  brushHair: { words: 'شانه کردن، شونه کردن، شانه زدن، بافتن مو، combing', joint: 'head', tool: 'hair-pick', takes: 'person part animal teddy-bear', isBusy: true },
  trim: { words: 'کوتاه کردن، اصلاح کردن', joint: 'head', tool: 'scissors', takes: 'person part plant ewe', needs: true, isBusy: true },
  shave: { words: 'ریش زدن، ریش تراشیدن، ریشش رو زدن', right: 'mouth', tool: 'razor', where: 'room' },
  makeUp: { words: 'رژ لب زدن، آرایش کردن، رژ زدن، آرایش', right: 'mouth', tool: 'lipstick', where: 'room' },
  listen: { words: 'آهنگ گوش دادن، موسیقی گوش دادن، موزیک گوش دادن، آهنگ گوش کردن، listening to music', tool: 'headphone' },
  speak: { words: 'سخنرانی کردن، سخنرانی، giving a speech', tool: 'microphone', mood: 'talking', where: 'stage' },
  report: { words: 'گزارش دادن، گزارش تهیه کردن، مصاحبه کردن، reporting', tool: 'microphone', mood: 'talking', where: 'street' },
  fish: { words: 'ماهیگیری کردن، ماهیگیری، ماهی گرفتن، ماهی گیری کردن، ماهی گیری، ماهی صید کردن، fishing', tool: 'fishing-pole', where: 'river' },
  shop: { words: 'خرید کردن، خرید، shopping', takes: 'food plant held t-shirt', tool: 'shopping-bags' },
  teach: { words: 'درس دادن، تدریس کردن، تدریس، آموزش دادن، یاد دادن، توضیح دادن، teaching', takes: 'person ball music', puts: 'beside', left: 'ahead', mood: 'talking' },
  examine: { words: 'معاینه کردن، معاینه، درمان کردن، پانسمان کردن، فشار خون گرفتن، فشار گرفتن، examining', joint: 'chest', tool: 'stethoscope', takes: 'person animal part', needs: true },
  inject: { words: 'آمپول زدن، واکسن زدن، تزریق کردن، سرم زدن، سوزن زدن', joint: 'chest', tool: 'syringe', takes: 'person animal part', needs: true },
  help: { words: 'کمک کردن، کمکش کردن، کمکشون کردن، helping', left: 'out', isBusy: true, takes: 'person', puts: 'beside' },
  point: { words: 'دست تکان دادن، دست تکون دادن، خداحافظی کردن، بای بای کردن، سلام کردن، هدایت کردن، اشاره کردن، waving', left: 'up', isBusy: true, takes: 'vehicle person animal', puts: 'beside' },
  clap: { words: 'دست زدن، تشویق کردن، کف زدن، جشن گرفتن، clapping', left: 'front', right: 'front', isBusy: true },
  fly_kite: { words: 'بادبادک هوا کردن، بادبادک بازی کردن، در حال پرواز دادن بادبادک، پرواز دادن بادبادک، بادبادک بازی، flying a kite', tool: 'kite' },
  bike: { words: 'دوچرخه‌سواری کردن، دوچرخه‌سواری، دوچرخه سواری کردن، دوچرخه سواری، سوار دوچرخه، سوار دوچرخه شدن، روی دوچرخه، رکاب زدن، cycling, riding a bike, riding a bicycle', icon: 'biking', goes: 'along', where: 'road' },
  motor: { words: 'موتورسواری کردن، موتورسواری، موتور سواری کردن، موتور سواری', rides: 'motorcycle', goes: 'along' },
  horse: { words: 'اسب‌سواری کردن، اسب‌سواری، اسب سواری کردن، اسب سواری، horse riding', rides: 'horse', goes: 'along' },
  camel: { words: 'شترسواری کردن، شترسواری، شتر سواری کردن، شتر سواری', rides: 'camel', goes: 'along' },
  drive: { takes: 'vehicle', words: 'رانندگی کردن، راندن، رانندگی، پشت فرمان، پشت فرمون، پشت فرمونه، پشت فرمانه، پشت فرمان نشستن', rides: 'automobile', goes: 'along' },
  swing: { words: 'تاب‌بازی کردن، تاب بازی کردن، تاب بازی، تاب خوردن، تاب سواری', rides: 'swing' },
  backgammon: { words: 'تخته بازی کردن، تخته نرد بازی کردن', beside: 'backgammon', puts: 'table' },
  seesaw: { words: 'الاکلنگ بازی کردن، الاکلنگ بازی، الاکلنگ سواری', rides: 'seesaw' },
  slide: { words: 'سرسره بازی کردن، سرسره بازی، از سرسره پایین آمدن، از سرسره پایین اومدن، از سرسره سر خوردن، سر سره بازی کردن', rides: 'playground-slide' },
  skate: { words: 'اسکیت برد سواری کردن، اسکیت‌برد سواری، اسکیت‌سواری، اسکیت بازی کردن، اسکیت سواری، اسکیت‌بورد بازی کردن، اسکیت‌سواری کردن، اسکیت بازی، skateboarding', rides: 'skateboard', goes: 'along' },
  boat: { words: 'قایق‌سواری، قایق‌سواری کردن، قایق سواری، قایق سواری کردن، قایقرانی، قایقرانی کردن، پارو زدن، rowing, rowing a boat', icon: 'rowing-boat', where: 'sea', goes: 'along' },
  surf: { words: 'موج‌سواری، موج‌سواری کردن، موج سواری، موج سوار، موج‌سوار، surfing, surfer', icon: 'surfing', where: 'sea', goes: 'along' },
  golf: { words: 'گلف، گلف بازی کردن، golf', icon: 'golfing' },
  wheelchair: { words: 'روی ویلچر، با ویلچر، ویلچر، صندلی چرخدار، روی ویلچر نشستن، in a wheelchair, wheelchair', icon: 'in-manual-wheelchair' },
  ski: { words: 'اسکی کردن، اسکی، اسکی بازی، اسکی‌بازی، skiing', icon: 'skier', goes: 'down', where: 'mountain' },
  concert: { words: 'کنسرت دادن، برنامه اجرا کردن', tool: 'microphone', mood: 'singing', where: 'stage' },
  herd: { words: 'چوپانی کردن، چوپانی', tool: 'cane' },
  raise: { words: 'بالا بردن، بالا گرفتن، بالای سر بردن', takes: 'held part plant ball', left: 'up', puts: 'out', needs: true },
  wear: { words: 'پوشیدن، به تن داشتن، سر کردن، به سر داشتن، زدن عینک، wearing', takes: 'garment device', needs: true },
  shine: {
    words: 'تابیدن، درخشیدن، سوختن، روشن بودن، چشمک زدن، برق زدن، بالا آمدن، بالا اومدن، وزیدن، باریدن، جاری بودن، جریان داشتن، چرخیدن، تکان خوردن، تکون خوردن، جوشیدن، بلند شدن، شکفتن، در اهتزاز، اهتزاز، در باد رقصیدن، در باد تکان خوردن، باز شدن، تپیدن، به ساحل خوردن، به ساحل رسیدن، به صخره خوردن، زنگ خوردن، فوران کردن، فوران، در حال فوران، پیدا بودن، معلوم بودن، دیده شدن، falling, shining, burning, erupting, blowing, ringing',
    isNatural: true,
    by: 'all',
  },
  fall: { words: 'افتادن، ریزش کردن، سقوط کردن، falling', by: 'all', isNatural: true, goes: 'fall' },
  roar: { words: 'غرش کردن، غرش، زوزه کشیدن، زوزه، پارس کردن، واق واق کردن، نعره کشیدن، جیک جیک کردن، قوقولی کردن، عرعر کردن، میو میو کردن، howling, barking, roaring', by: 'animal', mood: 'talking' },
  shoot: { words: 'پرتاب کردن، پرت کردن، انداختن، هوا کردن، پاس دادن، throwing, kicking', takes: 'food bone ball held wood kite balloon thing', not: 'fishing-net', left: 'up', puts: 'out', needs: true },
  extinguish: { words: 'خاموش کردن، آتیش خاموش کردن، آتش خاموش کردن، putting out', takes: 'fire building', left: 'out', tool: 'hose', puts: 'beside', isLone: true },
  light: { words: 'روشن کردن، lighting', takes: 'candle fire lantern device stove heater', left: 'out', puts: 'beside', needs: true },
  // With each other
  hug: {
    words: 'در بغلش گرفتن، در بغل گرفتن، روی پاش نشاندن، روی پاش نشوندن، در آغوشش گرفتن، بغلش کردن، نجات دادن، بغل کردن، در آغوش گرفتن، در آغوش کشیدن، بغل گرفتن، بغل، بغلشه، تو بغل، تو بغلش، در آغوش، آغوش، hugging',
    joint: 'hug',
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
  shakeHands: { words: 'دست دادن، با هم دست دادن، shaking hands', joint: 'shake' },
  fight: { words: 'دعوا کردن، دعوا، کتک‌کاری کردن، جنگیدن، کشتی گرفتن، fighting', by: 'animal', joint: 'push', mood: 'angry', takes: 'person animal' },
  push: { words: 'هل دادن، هلش دادن، pushing', left: 'ahead', takes: 'swing stroller automobile person wheelbarrow', puts: 'beside', needs: true },
  shoulder: { words: 'روی شانه گذاشتن، روی شونه گذاشتن، رو شونه گذاشتن، روی شانه‌هایش گذاشتن، روی شونه هاش گذاشتن، رو شونه هاش گذاشتن، روی دوشش گذاشتن، روی دوش گذاشتن، کول کردن، قلمدوش کردن', joint: 'shoulders', takes: 'person', needs: true },
  game: {
    words: 'ور رفتن، بازی کردن، بازی، در حال بازی، مشغول بازی، سرگرم بازی، شن بازی کردن، برف‌بازی، برف بازی کردن، قایم موشک، گرگم به هوا، لی‌لی، دنبال بازی، playing, plays',
    by: 'animal',
    takes: 'ball held device animal thing toy music person small',
    not: 'tennis badminton volleyball',
    puts: 'beside',
  },
} satisfies Record<string, Deed>

export type DeedName = keyof typeof deeds
