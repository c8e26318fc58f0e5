// Whom a prompt may name, and what they do. An infinitive stands for its usual forms: «قدم زدن» is also «قدم می‌زنه».

export const people = {
  man: 'قهرمان، پسر جوونی، مرد، دوست، رفیق، صاحبش، آقا، پدر، بابا، برادر، داداش، عمو، دایی، شوهر، پسر، پسره، پسر جوان، مرد جوان، مرد میانسالی، جوانی، نوجوان، پسر نوجوان، man, guy, father, dad, boyfriend, young man, teenager',
  woman:
    'دختر جوونی، زن، دختر نوجوان، خانم، خانوم، مادر، مامان، خواهر، خاله، عمه، دختر، دختر جوان، زن جوان، خانم جوان، woman, lady, girl, mother, mom, young woman, girlfriend',
  'old-man':
    'پیرمرد، مرد سالمند، مرد پیر، مرد مسن، آقای مسن، آقای پیر، مرد سالخورده، پدربزرگ، بابابزرگ، آقاجون، old man, elderly man, grandfather, grandpa',
  'old-woman':
    'پیرزن، زن سالمند، زن پیر، زن مسن، خانم مسن، مادربزرگ، مامان‌بزرگ، مامان‌جون، عزیزجون، old woman, elderly woman, old lady, grandmother, grandma',
  boy: 'پسرش، پسرم، پسربچه، پسرک، پسر کوچک، پسر کوچیک، پسر کوچولو، بچه، نوه، بچه کوچک، کودک، boy, little boy, young boy, child, kid',
  girl: 'دخترش، دخترم، دختربچه، دخترک، دختر کوچک، دختر کوچیک، دختر کوچولو، دختر خردسال، little girl, young girl',
  person: 'آدم، نفر، کسی، شخص، فرد، person, someone',
  baby: 'نوزاد، نی‌نی، بچه شیرخواره، شیرخوار، baby, newborn',
} as const

/** Whose they are is said behind them: «مادرش»; an animal's are animals. */
export const relatives = {
  woman: 'مادر، مامان',
  man: 'پدر، بابا',
} as const

/** «خرس و بچه‌اش» */
export const oneChild = 'بچه‌اش، بچه‌ش، توله‌اش، توله‌ش، کره‌اش، جوجه‌اش، بره‌اش، گوساله‌اش'

export const offspring = 'بچه‌هاش، بچه‌هایش، بچه‌هاشون، توله‌هاش، توله‌هایش، جوجه‌هاش، جوجه‌هایش، جوجه‌هاشون، بره‌هاش، بره‌هایش'

/** Those that no ending tells. */
export const pluralsOf = {
  پرنده: 'پرندگان',
  کبوتر: 'کبوتران',
  گوسفند: 'گوسفندان',
  مرد: 'مردان، men',
  زن: 'زنان، women',
  butterfly: 'butterflies',
  puppy: 'puppies',
} as const

/** As many as are counted. */
export const crowds = {
  'woman man old-man': 'مردم، مردمی که، آدم‌ها، آدما، جمعیت، شلوغ، مسافران، people, crowd',
  'boy girl': 'بچه‌ها، بچه‌های مدرسه، کودکان، شاگردها، شاگردان، دانش‌آموزان، دانش‌آموزا، children, kids, students',
} as const

/** Several at once. */
export const groups = {
  'man woman':
    'دو عاشق، دو تا عاشق، عاشق و معشوق، زوج، زوج جوان، زوج عاشق، زن و شوهر، زن و مرد، مرد و زن، couple, young couple',
  'man woman boy': 'خانواده، خانواده ایرانی، خانواده شاد، family',
  'old-man old-woman':
    'مرد و زن سالمند، زن و مرد سالمند، زوج سالمند، زن و شوهر پیر، زن و مرد پیر، زوج پیر، زوج مسن، زوج سالخورده، پیرمرد و پیرزن، پدربزرگ و مادربزرگ، old couple, elderly couple, grandparents',
  'old-man boy': 'پدربزرگ و نوه، grandfather and grandson',
  'old-woman girl': 'مادربزرگ و نوه، grandmother and granddaughter',
  'man boy': 'پدر و پسر، پدر و بچه‌اش، بابا و پسر، father and son',
  'man girl': 'پدر و دختر، بابا و دختر، father and daughter',
  'woman boy': 'مادر و پسر، مادر و بچه، مادر و فرزند، مادر و کودک، mother and son, mother and child',
  'woman girl': 'مادر و دختر، mother and daughter',
  'woman baby': 'مادر و نوزاد، mother and baby',
  'boy girl': 'دختر و پسر بچه، خواهر و برادر، برادر و خواهر، brother and sister',
} as const

/**
 * These stand outside `groups` because its keys spell out who is drawn, as 'man boy' does, while
 * these words give neither sex nor age. The single «دوست» and «رفیق» are under `man` in `people`,
 * so only plural and counted forms belong here. Some entries say two («دو دوست», "two friends")
 * and others give no number («دوستان», "friends"), yet all share one string, so a reader of it
 * can't tell the two sorts apart by key. If they come out as two of one kind, `peopleOf` marks the
 * second with `isTwin` and gives it the second of `shirts`.
 */
export const friends = 'دوستام، دوستاش، دو دوست، دو تا دوست، دوستان، دوستا، دو رفیق، دو تا رفیق، friends, two friends'

/** With what lies on it unless other food is named. */
export const meals = 'سفره، سر سفره، دور سفره، پای سفره، سفره غذا، سفره شام، سفره ناهار'

/** What they do, drawn from head to foot. */
export const deeds = {
  walking: 'رژه، رژه رفتن، راه رفتن، گردش، قدم زدن، قدم‌زنان، پیاده‌روی، پیاده‌روی کردن، گردش کردن، walking, walks',
  running: 'مسابقه دادن، فرار کردن، تعقیب کردن، دویدن، تاختن، دوان‌دوان، ورزش صبحگاهی، running, runs, jogging',
  dancing: 'ورزش، ورزش کردن، نرمش، نرمش کردن، تمرین کردن، exercising, working out, رقصیدن، رقص، dancing, dances',
  playing:
    'بازی کردن، در حال بازی، playing, گرگم به هوا، قایم باشک، قایم موشک، دنبال بازی، لی‌لی، شوت کردن، شوت زدن، پاس دادن',
  biking:
    'دوچرخه‌سواری، دوچرخه‌سواری کردن، سوار دوچرخه، سوار دوچرخه شدن، روی دوچرخه، cycling, riding a bike, riding a bicycle',
  swimming: 'شنا، شنا کردن، swimming, swims',
  climbing: 'کوهنوردی، کوهنوردی کردن، صخره‌نوردی، از کوه بالا رفتن، climbing, hiking',
  'lifting-weights': 'وزنه زدن، وزنه‌برداری، بدنسازی، دمبل زدن، lifting weights',
  'in-lotus-position': 'یوگا، یوگا کردن، یوگا کار کردن، مدیتیشن، مدیتیشن کردن، yoga, doing yoga, meditating',
  'rowing-boat': 'قایق‌سواری، قایقرانی، قایق‌سواری کردن، پارو زدن، rowing, rowing a boat',
  surfing: 'موج‌سواری، موج‌سواری کردن، surfing',
  'bouncing-ball': 'بسکتبال، بسکتبال بازی کردن، basketball',
  golfing: 'گلف، گلف بازی کردن، golf',
  'with-white-cane': 'عصا، با عصا، عصا به دست، عصازنان، cane',
  kneeling: 'سر سجاده، روی سجاده، نماز، نماز خواندن، دعا کردن، دعا، زانو زدن، praying, prays',
  'in-manual-wheelchair': 'ویلچر، روی ویلچر، با ویلچر، wheelchair, in a wheelchair',
} as const

/** Who is called by what they do. */
export const doers = {
  running: 'دونده، runner',
  biking: 'دوچرخه‌سوار، cyclist',
  swimming: 'شناگر، swimmer',
  surfing: 'موج‌سوار، surfer',
  'lifting-weights': 'وزنه‌بردار، بدنساز',
  'bouncing-ball': 'بسکتبالیست',
} as const

/** What they are by trade, drawn down to the chest. */
export const trades = {
  cook: 'آشپز، آشپزی که، سرآشپز، cook, chef',
  farmer: 'کشاورز، باغبان، farmer, gardener',
  'health-worker':
    'جراح، داروساز، دامپزشک، ماما، فیزیوتراپ، خانم دکتر، آقای دکتر، دکتر، پزشک، پرستار، دندانپزشک، doctor, nurse, dentist',
  teacher: 'خانم معلم، آقای معلم، آموزگار، مربی مهدکودک، استاد دانشگاه، معلم، استاد، teacher',
  'police-officer': 'پلیس راهنمایی، پلیس، مأمور پلیس، police officer, policeman',
  firefighter: 'آتش‌نشان، firefighter, fireman',
  astronaut: 'فضانورد، astronaut',
  'construction-worker':
    'کارگر معدن، معدنچی، کارگر کارخانه، کارگر، کارگر ساختمانی، مهندس، مهندس ساختمان، بنا، worker, engineer',
  technologist: 'برنامه‌نویس، programmer',
  'office-worker':
    'حسابدار، روانشناس، مشاور، کارآموز، مدیرعامل، رییس، کارمند، مدیر، منشی، وکیل، تاجر، کارمند بانک، businessman, office worker, manager, lawyer',
  mechanic: 'جوشکار، لوله کش، برق کار، نصاب، مکانیک، تعمیرکار، mechanic, plumber',
  pilot: 'خلبان، pilot',
  judge: 'قاضی، judge',
  scientist: 'پروفسور، دانشمند، محقق، شیمیدان، scientist',
  artist: 'نقاش، هنرمند، artist, painter',
  student: 'فارغ‌التحصیل، دانش‌آموخته، جشن فارغ‌التحصیلی، graduate',
} as const

/** What shows somebody of a trade, whoever does it. */
export const work = {
  'office-worker': 'کت و شلوار، کت شلوار، کت شلواری، suit',
  cook: 'آشپزی، آشپزی کردن، cooking',
  'health-worker': 'معاینه، معاینه کردن، درمان کردن، تزریق، تزریق کردن، آمپول زدن',
  farmer:
    'چمن زدن، چمن کوتاه کردن، کوتاه کردن چمن، هرس، هرس کردن، شخم، شخم زدن، زمین شخم زدن، درو، درو کردن، برداشت کردن، بذر پاشیدن، بیل زدن، کشاورزی، کشاورزی کردن، باغبانی، باغبانی کردن، gardening',
  mechanic: 'تعمیر، تعمیر کردن، repairing',
  teacher: 'درس دادن، تدریس کردن، تدریس، teaching',
  technologist:
    'تایپ کردن، پشت میز کار کردن، کار با لپ‌تاپ، کار با کامپیوتر، با لپ‌تاپ کار کردن، با لپ‌تاپش کار کردن، با کامپیوتر کار کردن، پشت لپ‌تاپ، پشت کامپیوتر، working on a laptop, using a laptop',
} as const

/** Those who are in what is named next. */
export const drivers = 'راننده، driver'

/** Who has a look that is theirs alone. */
export const characters = {
  'woman-with-veil': 'عروس، عروس با لباس سفید، عروس خانم، bride',
  'man-in-tuxedo': 'دوماد، داماد، آقا داماد، groom',
  princess: 'پرنسس، شاهزاده خانم، ملکه، princess, queen',
  prince: 'شاهزاده، پادشاه، شاه، prince, king',
  'woman-merpeople': 'پری دریایی، mermaid',
  'woman-fairy': 'پری، فرشته، fairy, angel',
  'pregnant-woman': 'زن باردار، خانم باردار، زن حامله، مادر باردار، pregnant woman',
  'santa-claus': 'بابانوئل، santa, santa claus',
  'man-superhero': 'ابرقهرمان، سوپرمن، superhero',
  'man-mage': 'جادوگر، wizard',
  ninja: 'نینجا، ninja',
  skier: 'اسکی‌باز، اسکی، اسکی کردن، skier, skiing',
  'woman-feeding-baby': 'مادر در حال شیر دادن',
} as const

/** Those that come with something, and what people do with things, by what is shown beside them. */
export const withThings = {
  'room fork-and-knife-with-plate': 'رستوران، restaurant',
  'room flatbread cheese-wedge hot-beverage': 'میز صبحانه',
  'room shallow-pan-of-food fork-and-knife-with-plate': 'میز غذا، میز شام، میز ناهار',
  'room hot-beverage': 'کافه، کافی‌شاپ، قهوه‌خانه، چای‌خانه، cafe, coffee shop',
  'room artist-palette': 'کلاس نقاشی، کارگاه نقاشی',
  'room books': 'کتابخانه، کتابخونه، library',
  'room desktop-computer': 'دفتر، دفتر کار، اداره، office',
  'room bed': 'اتاق خواب، bedroom',
  'room couch-and-lamp': 'پذیرایی، اتاق نشیمن، هال، living room',
  'room stove': 'آشپزخانه، kitchen',
  'road airplane': 'فرودگاه، باند، باند فرودگاه، airport',
  'road bus': 'ایستگاه اتوبوس، bus stop',
  'meadow school': 'حیاط مدرسه، schoolyard',
  'forest deciduous-tree/#ee9fc0': 'باغ پر از شکوفه، باغ پرشکوفه، باغ شکوفه',
  'road forest': 'کوچه‌باغ، جاده جنگلی',
  'road forest mountain': 'جاده چالوس، جاده شمال، چالوس',
  'cloudy sun-behind-large-cloud': 'خورشید از پشت ابرها، خورشید از پشت ابر، خورشید پشت ابر',
  'man woman boy': 'خانوادگی',
  'cloth red-apple goldfish-bowl sabzeh garlic coin candle':
    'نوروز، عید، عید نوروز، سفره عید، سفره هفت‌سین، هفت‌سین، haft sin, haft seen',
  'cloth mirror candle ring bouquet': 'سفره عقد',
  'night fire': 'چهارشنبه‌سوری',
  'kebab fire': 'کباب روی منقل، منقل کباب، کباب روی آتش',
  'room fireplace': 'شومینه، آتش شومینه، آتیش شومینه، آتش در شومینه، آتیش تو شومینه، fireplace',
  'meadow goal-net': 'زمین فوتبال، زمین چمن، football field',
  'bullet-train': 'ایستگاه، train station',
  'convenience-store teddy-bear': 'اسباب‌بازی فروشی، مغازه اسباب‌بازی، مغازه اسباب‌بازی فروشی، toy shop',
  man: 'بازیکن، دستفروش، باربر، کارمند بازنشسته، شکارچی، سرایدار، نگهبان، ملوان، ناخدا، مربی، مربی ورزش، معلم ورزش، بیمار، مریض، patient, فروشنده، نوازنده، مغازه‌دار، کاسب، همسایه، ورزشکار، مشتری، seller',
  'man soccer-ball': 'فوتبالیست، بازیکن فوتبال، football player',
  tent: 'کنار چادر، جلوی چادر، داخل چادر، چادر زدن',
  'night cloth pomegranate watermelon candle': 'یلدا، شب یلدا، سفره یلدا، سفره شب یلدا',
  'flatbread cheese-wedge herb': 'نان و پنیر و سبزی، نون پنیر سبزی',
  'cloth flatbread cheese-wedge hot-beverage': 'افطار، سفره افطار، سفره ماه رمضان، سفره رمضان، سفره صبحانه',
  fire: 'آتش روشن کردن، آتیش روشن کردن، lighting a fire',
  fish: 'ماهی فروختن، ماهی خریدن، ماهی پاک کردن، ماهی سرخ کردن، ماهی پختن، ماهی خوردن، eating fish',
  'fish fire': 'ماهی کباب، ماهی کباب کردن، کباب کردن ماهی',
  'night street': 'چراغ‌های شهر، چراغای شهر، نور شهر، شهر در شب، city lights',
  'hatching-chick':
    'جوجه از تخم بیرون آمدن، جوجه که از تخم بیرون میاد، جوجه‌ای که از تخم بیرون میاد، از تخم بیرون آمدن جوجه',
  'tent fire': 'چادر و آتش، آتش و چادر',
  'man backpack mountain': 'کوهنورد، کوه‌نورد، climber, hiker',
  'man running-shoe': 'کفاش، پینه‌دوز، واکسی',
  'playing sweat-droplets': 'آب‌بازی، آب‌بازی کردن، با آب بازی کردن',
  'backpack school': 'روز اول مدرسه، اولین روز مدرسه',
  'man beehive': 'زنبوردار، beekeeper',
  'man cut-of-meat': 'قصاب، butcher',
  'man flatbread': 'نانوا، شاطر، baker',
  'snow shovel': 'برف پارو کردن، پارو کردن برف، برف‌روبی',
  'snow playing': 'برف‌بازی، برف بازی کردن، گلوله برفی پرت کردن، گلوله برفی',
  'man old-man chess-pawn': 'بازی شطرنج، مسابقه شطرنج',
  'man old-man backgammon': 'بازی تخته نرد',
  'man camel': 'ساربان، شتربان',
  'man open-book': 'کتابدار، librarian',
  'man fish': 'ماهی‌فروش',
  'man cow': 'دامدار، گاودار',
  'man boxing-glove': 'بوکسور، boxer',
  'man volleyball': 'والیبالیست',
  'man fork-and-knife-with-plate': 'گارسون، گارسن، پیشخدمت، waiter',
  'man paintbrush': 'نقاش ساختمان، خطاط، خوشنویس',
  'man thread': 'خیاط، tailor',
  'meadow cloth basket hot-beverage': 'سیزده‌بدر، پیک‌نیک، picnic',
  'glass-of-milk': 'شیر خوردن، drinking milk',
  'glass-of-water': 'آب خوردن، آب نوشیدن، نوشیدن آب، drinking water',
  'convenience-store herb': 'عطاری، مغازه عطاری، سبزی‌فروشی',
  'convenience-store clapper-board': 'سینما، cinema',
  'convenience-store pill': 'داروخانه، pharmacy',
  'convenience-store ring': 'طلافروشی، جواهرفروشی، jewelry shop',
  'convenience-store t-shirt': 'لباس‌فروشی، بوتیک، مغازه لباس فروشی، clothes shop',
  'convenience-store running-shoe': 'کفش‌فروشی، کفاشی، shoe shop',
  'convenience-store mobile-phone': 'موبایل‌فروشی، مغازه موبایل',
  'convenience-store pencil': 'لوازم‌التحریر، stationery shop',
  'convenience-store kebab': 'کبابی، جگرکی، kebab shop',
  'convenience-store sandwich': 'ساندویچی، فست‌فود، fast food shop',
  'convenience-store pizza': 'پیتزافروشی، پیتزایی',
  'convenience-store peanuts': 'آجیل‌فروشی، خشکبار',
  'convenience-store fish': 'ماهی‌فروشی',
  'convenience-store teddy-bear balloon': 'مغازه اسباب بازی',
  'convenience-store cut-of-meat': 'قصابی، butcher shop',
  'convenience-store red-apple banana': 'میوه‌فروشی',
  'convenience-store birthday-cake': 'شیرینی‌فروشی، قنادی',
  'man microphone stage': 'خواننده، singer',
  'man microphone': 'خبرنگار، گزارشگر، reporter',
  'man hammer': 'نجار، آهنگر، carpenter',
  'man balloon': 'بادکنک‌فروش',
  'man broom street': 'رفتگر، پاکبان',
  'man scissors': 'آرایشگر، سلمانی، barber',
  'man hot-beverage': 'باریستا، barista',
  'man army-helmet': 'سرباز، ارتشی، soldier',
  'man ewe': 'چوپان، shepherd',
  'man fishing-pole': 'ماهیگیر، fisherman',
  'man camera': 'عکاس، photographer',
  'man luggage': 'مسافر، توریست، گردشگر، traveler, tourist',
  'man bouquet': 'گل‌فروش، florist',
  'boy backpack': 'بچه مدرسه‌ای، دانش‌آموز، محصل، student',
  'woman backpack': 'دختر دانشجو، دختر دانش‌آموز',
  'man backpack': 'دانشجو، پسر دانشجو، کوله‌گرد',
  'woman-with-veil man-in-tuxedo':
    'ازدواج، مراسم ازدواج، مراسم عقد، عقد، عقدکنان، عروسی، مراسم عروسی، جشن عروسی، عروس و داماد، wedding, bride and groom',
  'birthday-cake balloon':
    'جشن تولد یک سالگی، جشن تولد بچه، تولد، تولد یک سالگی، جشن تولد، مهمانی تولد، birthday, birthday party',
  'convenience-store bouquet': 'گل‌فروشی، مغازه گل‌فروشی، flower shop',
  'convenience-store flatbread': 'نانوایی، نانوایی سنتی، bakery',
  'road automobile taxi': 'بزرگراه شلوغ، اتوبان شلوغ، جاده شلوغ',
  'street automobile taxi': 'ترافیک، خیابان شلوغ، شهر شلوغ، خیابان شلوغ تهران، traffic, busy street',
  'open-book':
    'شعر خواندن، قرآن خواندن، دعا خواندن، قصه گفتن، قصه خواندن، داستان گفتن، مطالعه، مطالعه کردن، درس خواندن، مشق نوشتن، تکلیف نوشتن، studying, doing homework',
  television:
    'فیلم دیدن، فیلم تماشا کردن، تلویزیون دیدن، تلویزیون تماشا کردن، تماشای فیلم، تماشای تلویزیون، watching tv',
  pencil: 'امتحان دادن، تصحیح کردن، صحیح کردن، نوشتن، writing',
  microphone: 'سخنرانی، سخنرانی کردن، گزارش دادن، مصاحبه کردن، giving a speech',
  sponge: 'شستن، شست‌وشو، شستشو، تمیز کردن، پاک کردن، ظرف شستن، ظرف‌ها را شستن، گردگیری، گردگیری کردن، washing, cleaning',
  thread: 'دوختن، گلدوزی، گلدوزی کردن، لباس دوختن، sewing',
  'carpentry-saw deciduous-tree': 'درخت رو بریدن، درخت را بریدن، درخت بریدن',
  'carpentry-saw': 'اره کردن، اره کشیدن، چوب بریدن، چوب اره کردن، sawing',
  'hair-pick': 'رو شونه کردن، رو شانه کردن، را شانه کردن، شانه کردن، شونه کردن، شانه زدن، شونه زدن، combing',
  headphone: 'آهنگ گوش دادن، موسیقی گوش دادن، موزیک گوش دادن، آهنگ گوش کردن، موسیقی گوش کردن، listening to music',
  'axe wood': 'هیزم شکستن، چوب شکستن، هیزم خرد کردن، chopping wood',
  'wrapped-gift': 'هدیه دادن، کادو دادن',
  vacuum: 'جاروبرقی، جاروبرقی کشیدن، جارو برقی زدن، vacuuming',
  lipstick: 'آرایش کردن، آرایش، رژ زدن، putting on makeup',
  'sewing-machine': 'چرخ خیاطی، با چرخ خیاطی کار کردن، خیاطی با چرخ، sewing machine',
  brick: 'آجر چیدن، دیوار چیدن، دیوار ساختن، دیوار کشیدن، دیوارچینی',
  wheel: 'لاستیک عوض کردن، پنچرگیری، پنچرگیری کردن، پنچری گرفتن',
  seedling: 'درختکاری، درختکاری کردن، درخت کاشتن، نهال کاشتن',
  iron: 'اتو کردن، اتو زدن، اتو کشیدن، لباس اتو کردن، ironing',
  shovel: 'زمین رو کندن، زمین را کندن، زمین کندن، چاه کندن، خاک ریختن، digging',
  bamboo: 'بامبو خوردن',
  rice: 'برنج کاشتن، نشا کردن، نشاکاری، planting rice',
  wheat: 'گندم کاشتن، گندم درو کردن، گندم برداشت کردن',
  razor: 'ریشش رو زدن، ریش زدن، تراشیدن، ریش تراشیدن، اصلاح صورت، shaving',
  'building-construction': 'ساختمان ساختن، ساختمون ساختن، خانه ساختن، خونه ساختن',
  clothesline: 'رخت پهن کردن، لباس پهن کردن، رخت آویزان کردن، پهن کردن رخت',
  loom: 'فرش بافتن، قالی بافتن، قالی‌بافی، فرش‌بافی، قالی‌بافی کردن، weaving a carpet',
  hammer: 'میخ کوبیدن، چکش زدن، hammering',
  paintbrush: 'رنگ زدن، رنگ کردن، رنگ‌آمیزی، رنگ‌آمیزی کردن، خطاطی، خطاطی کردن، خوشنویسی، خوشنویسی کردن',
  'kitchen-knife': 'خرد کردن، قاچ کردن، تکه کردن، تیکه کردن، chopping',
  oven: 'تنور، tandoor',
  'bucket cow': 'دوشیدن، شیر دوشیدن، milking',
  soap: 'دست شستن، دست‌هایش را شستن، دستاشو شستن',
  'prayer-beads': 'ذکر گفتن، تسبیح انداختن، تسبیح زدن',
  'artist-palette':
    'نقاشی کشیدن، نقاشی کردن، کشیدن نقاشی، در حال نقاشی، در حال نقاشی کشیدن، در حال نقاشی کردن، painting a picture, drawing a picture',
  camera: 'عکاسی، عکاسی کردن، عکس گرفتن، سلفی گرفتن، taking photos, taking a photo, taking pictures',
  'fishing-pole': 'ماهیگیری، ماهیگیری کردن، ماهی گرفتن، fishing',
  'mobile-phone':
    'صحبت با تلفن، حرف زدن با تلفن، با تلفن حرف زدن، با تلفن صحبت کردن، تلفنی حرف زدن، با گوشی حرف زدن، پیام دادن، چت کردن، با گوشی بازی کردن، با گوشیش بازی کردن، talking on the phone, on the phone',
  yarn: 'بافتنی، بافتنی بافتن، بافتنی کردن، knitting',
  broom: 'تی کشیدن، طی کشیدن، جارو زدن، جارو کردن، جارو کشیدن، sweeping',
  'shopping-bags': 'خرید عید، خرید شب عید، خرید، خرید کردن، shopping',
  'watering-can': 'رو آب دادن، را آب دادن، آب دادن، آبیاری کردن، آبیاری، watering',
} as const

/** What grows on each tree. */
export const orchards = {
  'deciduous-tree':
    'red-apple green-apple cherries pomegranate tangerine peach pear lemon mango olive chestnut blueberries',
  'palm-tree': 'dates coconut',
  'grape-tree': 'grapes',
} as const

/** Who drives or rides is in, or on, what they drive. */
export const riders = {
  'bouquet automobile': 'ماشین عروس، wedding car',
  'man automobile': 'راننده ماشین، مرد راننده',
  'cabin bench':
    'کنار پنجره قطار، کنار پنجره اتوبوس، پشت پنجره قطار، پشت پنجره اتوبوس، تو مترو، تو قطار، تو اتوبوس، تو هواپیما، واگن، on the train, on the bus',
  skateboard: 'اسکیت‌بورد بازی، اسکیت بورد بازی کردن، اسکیت‌سواری، skateboarding',
  'man motorcycle': 'موتوری، پیک موتوری، موتورسوار، موتورسواری که، motorcyclist, biker',
  'red-apple banana grapes basket': 'سبد میوه، یک سبد میوه، fruit basket, basket of fruit',
  'man camel': 'شترسوار، camel rider',
  'man horse': 'اسب و یه سوار، اسب و سوار، سوارکار، اسب‌سوار، اسب‌سواری که، horseman, horse rider',
  automobile: 'رانندگی، رانندگی کردن، پشت فرمان',
  motorcycle: 'موتورسواری، موتورسواری کردن',
  'deciduous-tree': 'از درخت بالا رفتن، بالا رفتن از درخت',
  ladder: 'از نردبان بالا رفتن، از نردبون بالا رفتن، بالای نردبان، climbing a ladder',
  bed: 'زیر پتو، در رختخواب',
  'playground-slide':
    'سرسره بازی، سرسره بازی کردن، از سرسره پایین آمدن، از سرسره سر خوردن، از سرسره میاد پایین، از سرسره می‌آید پایین',
  swing: 'تاب بازی، تاب بازی کردن، تاب خوردن',
  horse: 'اسب‌سواری، اسب‌سواری کردن، horse riding',
} as const

/** What is done with some sorts of things only. */
export const uses = {
  'food drink': 'خوردن، گاز زدن، لیس زدن، eating, eats',
  drink: 'نوشیدن، سرکشیدن، drinking, drinks',
  // What their pictures show anyway.
  'dolphin whale rabbit frog kangaroo horse': 'پریدن، جهیدن',
  'dolphin whale':
    'از آب پریدن، از آب بیرون پریدن، از آب پریدن بیرون، از آب می‌پره بیرون، از آب می‌پرد بیرون، بیرون پریدن، بازی در آب، jumping',
  'shoulder backpack handbag shovel ewe luggage': 'روی شانه، روی شانه‌هاش، رو شانه‌هاش، روی شانه‌هایش، روی دوش، روی دوشش',
  'flag-iran': 'در اهتزاز، در حال اهتزاز، اهتزاز، waving',
  peacock:
    'دمش را باز کرده، دمش رو باز کرده، دمشو باز کرده، پرهایش را باز کرده، پرهاشو باز کرده، با دم باز، با پرهای باز',
  'house factory locomotive fire': 'دود، دودکش، دودکشش، دود کردن، از دودکش دود بلند شدن، smoke',
  volcano: 'فوران، فوران کردن، در حال فوران، erupting',
  'mobile-phone telephone alarm-clock': 'زنگ خوردن، زنگ زدن، ringing',
  'wolf dog': 'زوزه، زوزه کشیدن، howling',
  'cow ewe goat horse donkey deer ram': 'علف خوردن، چرا، eating grass',
  'radio headphone': 'listening to',
  'fallen-leaf deciduous-tree food drink': 'ریختن',
  'fallen-leaf deciduous-tree': 'افتادن، falling',
  music: 'زدن، نواختن، نوازندگی، نوازندگی کردن، تمرین کردن',
  reading: 'خواندن، ورق زدن، ورق خوردن، reading, reads',
  'food drink held meadow': 'درست کردن، ساختن، making, building',
  food: 'باد زدن، پختن، هم زدن، کباب کردن، آماده کردن، سرخ کردن، بریدن، پوست کندن، baking',
  'food drink music reading held furniture meadow':
    'گرفتن، به دست، در دست، تو دستش، دستشه، دستش، در دستانش، در دست دارد، بغل کردن، بغل گرفتن، در آغوش، در آغوش گرفتن، شیر دادن، بغلشه، تو بغل، تو بغلش، حمل کردن، بو کردن، بوییدن، بردن، آوردن، در آوردن، بیرون آوردن، شمردن، خریدن، فروختن، چیدن، دادن، انداختن، کاشتن، نوازش، نوازش کردن، ناز کردن، holding, hugging, carrying, buying, selling, picking, petting',
} as const

/**
 * The keys are names that `peopleOf` tests, so they must stay in step with it. `loving` and
 * `singing` are also keys of `animalMoods`, which is typed by plain strings, so a rename here
 * raises no type error there. Where no person, trade, character or headscarf is named, those two
 * pass, `sleeping` passes only beside a thing, and `sad` gives `undefined`. Words under one key
 * count as one mood: «گریه» with «گریان» is just `crying`, but «گریه» with «غمگین» makes two, and
 * `looksOf` then gives up on the whole picture. Any mood also rules out trades, characters, a
 * headscarf and deeds without a gait, such as `swimming`.
 */
export const moods = {
  sleeping: 'خوابیدن، خواب، خوابش برده، چرت زدن، در خواب، خفته، sleeping, sleeps, asleep, napping',
  sad: 'غمگین، ناراحت، غصه‌دار، دلشکسته، افسرده، sad, upset',
  angry: 'عصبانی، خشمگین، angry',
  crying: 'گریه، گریه کردن، گریان، اشک ریختن، crying, cries',
  thinking: 'فکر کردن، در فکر، متفکر، thinking',
  singing:
    'لالایی، لالایی خواندن، ترانه خواندن، آهنگ خواندن، سرود، سرود خواندن، آواز، آواز خواندن، سوت زدن، singing, sings',
  loving: 'بوسیدن، عاشق، عاشقانه، رمانتیک، in love, romantic',
} as const

/** Of grown people. */
export const looks = {
  beard: 'ریش، ریشو، ریش بلند، ریش‌دار، beard, bearded',
  bald: 'کچل، بی‌مو، تاس، bald',
  'curly-hair': 'موهای فرفری، موی فرفری، مو فرفری، موهای فر، موی فر، curly hair',
  'blonde-hair': 'موهای بلوند، موی بلوند، بلوند، موی طلایی، مو طلایی، blonde, blond, blonde hair',
  'red-hair': 'موهای قرمز، موی قرمز، مو قرمز، red hair',
  'white-hair': 'موهای سفید، موی سفید، مو سفید، white hair',
  'long-hair': 'موهای بلند، موی بلند، مو بلند، long hair',
} as const

/** Somebody who is named with them has them on, which no portrait shows. */
export const worn = new Set(['running-shoe', 'roller-skate', 'high-heeled-shoe', 'watch', 'ring', 'lipstick'])
