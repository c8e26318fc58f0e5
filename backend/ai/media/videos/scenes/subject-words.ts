// What a prompt may name, by the icon that shows it. A name may have the usual endings: «گربه‌ای», «ماشینا», "cats".

/** Things and animals, by the place where one expects them. */
export const things = {
  room: {
    'hot-beverage':
      'قهوه، چای، چایی، فنجان، فنجون، فنجان قهوه، فنجان چای، استکان چای، لیوان چای، لیوان قهوه، نسکافه، coffee, tea, cup of coffee, cup of tea, coffee cup, cup',
    teapot: 'قوری، teapot',
    'glass-of-milk': 'لیوان شیر، glass of milk',
    pizza: 'پیتزا، pizza',
    hamburger: 'همبرگر، برگر، ساندویچ، burger, hamburger',
    'birthday-cake': 'کیک، کیک تولد، cake, birthday cake',
    doughnut: 'دونات، donut',
    'ice-cream': 'بستنی، ice cream',
    flatbread: 'نان، نون، نان سنگک، نون سنگک، bread',
    'cooked-rice': 'برنج، پلو، rice',
    'red-apple': 'سیب، apple',
    tangerine: 'پرتقال، نارنگی، tangerine',
    banana: 'موز، banana',
    watermelon: 'هندوانه، هندونه، watermelon',
    strawberry: 'توت‌فرنگی، strawberry',
    grapes: 'انگور، grapes',
    lemon: 'لیمو، lemon',
    'open-book': 'کتاب، کتاب باز، کتاب می‌خواند، کتاب می‌خونه، کتاب خواندن، book, reading a book',
    laptop: 'لپ‌تاپ، لپتاب، laptop',
    'mobile-phone': 'گوشی، موبایل، گوشی موبایل، phone, smartphone',
    television: 'تلویزیون، tv, television',
    watch: 'ساعت مچی، watch',
    'mantelpiece-clock': 'ساعت، clock',
    'running-shoe': 'کفش، کتونی، کفش ورزشی، کفش کتونی، shoe, sneaker',
    handbag: 'کیف، کیف چرمی، کیف زنانه، handbag, bag',
    ring: 'انگشتر، حلقه، حلقه ازدواج، ring',
    glasses: 'عینک، glasses',
    lipstick: 'رژلب، رژ، lipstick',
    guitar: 'گیتار، guitar',
    violin: 'ویولن، ویالون، violin',
    'wrapped-gift': 'هدیه، کادو، جعبه کادو، gift, present',
    candle: 'شمع، candle',
    'teddy-bear': 'خرس عروسکی، عروسک، teddy bear',
    bouquet: 'دسته‌گل، bouquet',
    'potted-plant': 'گلدان، گلدون، flower pot',
    robot: 'ربات، روبات، robot',
  },
  street: {
    automobile: 'ماشین، خودرو، اتومبیل، سواری، پراید، پژو، سمند، car',
    taxi: 'تاکسی، taxi, cab',
    bus: 'اتوبوس، bus',
    'articulated-lorry': 'کامیون، تریلی، truck',
    'pickup-truck': 'وانت، نیسان آبی، pickup',
    'racing-car': 'ماشین مسابقه، ماشین مسابقه‌ای، race car',
    motorcycle: 'موتور، موتورسیکلت، motorcycle, motorbike',
    bicycle: 'دوچرخه، bicycle, bike',
    ambulance: 'آمبولانس، ambulance',
    'police-car': 'ماشین پلیس، police car',
    'fire-engine': 'ماشین آتش‌نشانی، fire truck',
    'convenience-store': 'مغازه، سوپرمارکت، فروشگاه، shop, store',
  },
  meadow: {
    cat: 'گربه، گربم، پیشی، بچه‌گربه، cat, kitten',
    dog: 'سگ، هاپو، توله‌سگ، dog, puppy',
    horse: 'اسب، horse',
    cow: 'گاو، cow',
    ewe: 'گوسفند، sheep',
    goat: 'بز، goat',
    donkey: 'الاغ، خر، donkey',
    rooster: 'خروس، rooster',
    chicken: 'مرغ، chicken, hen',
    duck: 'اردک، duck',
    mouse: 'موش، mouse',
    rabbit: 'خرگوش، rabbit, bunny',
    turtle: 'لاک‌پشت، turtle',
    house: 'خانه، خونه، کلبه، ویلا، خانه روستایی، خانه چوبی، house, cottage',
    mosque: 'مسجد، mosque',
    castle: 'قلعه، قصر، castle',
    tent: 'خیمه، چادر مسافرتی، کمپ، tent',
    fire: 'آتش، آتیش، fire, campfire',
    'deciduous-tree': 'درخت، tree',
    hibiscus: 'گل، flower',
    rose: 'گل رز، رز، گل سرخ، گل محمدی، rose',
    tulip: 'لاله، گل لاله، tulip',
    sunflower: 'آفتابگردان، گل آفتابگردان، گل آفتابگردون، sunflower',
    'soccer-ball': 'توپ، توپ فوتبال، فوتبال، ball, football',
    umbrella: 'چتر، umbrella',
    locomotive: 'قطار، قطار سریع‌السیر، مترو، train',
    tractor: 'تراکتور، tractor',
    snowman: 'آدم‌برفی، snowman',
  },
  forest: {
    lion: 'شیر، شیر جنگل، lion',
    tiger: 'ببر، tiger',
    leopard: 'پلنگ، یوزپلنگ، یوز، leopard, cheetah',
    elephant: 'فیل، elephant',
    bear: 'خرس، bear',
    wolf: 'گرگ، wolf',
    fox: 'روباه، fox',
    deer: 'آهو، گوزن، deer',
    monkey: 'میمون، monkey',
    owl: 'جغد، owl',
  },
  desert: { camel: 'شتر، camel' },
  sea: {
    sailboat: 'قایق، قایق بادبانی، لنج، boat, sailboat',
    'passenger-ship': 'کشتی، کشتی تفریحی، ship, cruise ship',
    'tropical-fish': 'ماهی، fish',
    dolphin: 'دلفین، dolphin',
    whale: 'نهنگ، وال، whale',
    shark: 'کوسه، shark',
    'palm-tree': 'نخل، درخت نخل، palm, palm tree',
  },
} as const

/** Over a place, whichever it is. */
export const flying = {
  dove: 'پرنده، کبوتر، کفتر، مرغ دریایی، گنجشک، bird, dove, pigeon, seagull',
  eagle: 'عقاب، شاهین، eagle',
  butterfly: 'پروانه، butterfly',
  airplane: 'هواپیما، airplane, plane',
  helicopter: 'هلیکوپتر، هلی‌کوپتر، helicopter',
  rocket: 'موشک، راکت، rocket',
  balloon: 'بادکنک، balloon',
  kite: 'بادبادک، kite',
  rainbow: 'رنگین‌کمان، رنگین‌کمون، rainbow',
  fireworks: 'آتش‌بازی، آتیش‌بازی، fireworks',
} as const

export const people = {
  man: 'مرد، آقا، آقایی، پدر، بابا، برادر، داداش، عمو، دایی، شوهر، پسر، پسره، پسر جوان، man, guy, father, dad, boyfriend',
  woman: 'زن، خانم، خانوم، مادر، مامان، خواهر، خاله، عمه، دختر، دختره، دختر جوان، woman, lady, girl, mother, mom',
  'old-man':
    'پیرمرد، پیرمرده، مرد پیر، مرد مسن، مرد سالخورده، پدربزرگ، بابابزرگ، آقاجون، old man, grandfather, grandpa',
  'old-woman':
    'پیرزن، پیرزنه، زن پیر، زن مسن، خانم مسن، مادربزرگ، مامان‌بزرگ، مامان‌جون، old woman, old lady, grandmother, grandma',
  boy: 'پسربچه، پسرک، پسر کوچک، پسر کوچولو، بچه، کودک، boy, little boy, child, kid',
  girl: 'دختربچه، دخترک، دختر کوچک، دختر کوچولو، little girl',
  person: 'آدم، نفر، کسی، شخص، person, someone',
  baby: 'نوزاد، نی‌نی، baby',
} as const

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
  'woman man old-man': 'مردم، آدم‌ها، people',
  'boy girl': 'بچه‌ها، کودکان، children, kids',
} as const

/** Several at once. */
export const groups = {
  'man woman': 'زوج، زن و شوهر، زن و مرد، مرد و زن، couple',
  'man woman boy': 'خانواده، خانواده ایرانی، family',
  'old-man old-woman': 'زوج پیر، زوج مسن، زوج سالخورده، old couple, elderly couple',
  'old-man boy': 'پدربزرگ و نوه، پدربزرگ و نوه‌اش، grandfather and grandson',
  'old-woman girl': 'مادربزرگ و نوه، مادربزرگ و نوه‌اش، grandmother and granddaughter',
  'man boy': 'پدر و پسر، پدر و پسرش، بابا و پسر، father and son',
  'man girl': 'پدر و دختر، پدر و دخترش، بابا و دختر، father and daughter',
  'woman boy': 'مادر و پسر، مادر و پسرش، مادر و بچه، مادر و فرزند، mother and son, mother and child',
  'woman girl': 'مادر و دختر، مادر و دخترش، mother and daughter',
} as const

export const friends = 'دو دوست، دوستان، friends'

/** What grown people do, drawn from head to foot. */
export const deeds = {
  walking: 'راه می‌رود، راه می‌ره، راه رفتن، راه می‌رن، قدم می‌زند، قدم می‌زنه، قدم می‌زنن، قدم زدن، قدم‌زنان، walking, walks',
  running: 'می‌دود، می‌دوه، می‌دوئه، دویدن، running, runs, jogging',
  dancing: 'می‌رقصد، می‌رقصه، رقصیدن، رقص، dancing, dances',
  biking: 'دوچرخه‌سوار، دوچرخه‌سواری، دوچرخه‌سواری می‌کند، دوچرخه‌سواری می‌کنه، سوار دوچرخه، cycling, riding a bike',
  swimming: 'شنا، شنا می‌کند، شنا می‌کنه، شنا کردن، swimming, swims',
  climbing: 'کوهنورد، کوهنوردی، صخره‌نوردی، از کوه بالا می‌رود، از کوه بالا می‌ره، climbing, climber',
} as const

/** What they are by trade, drawn down to the chest. */
export const trades = {
  cook: 'آشپز، سرآشپز، آشپزی، آشپزی می‌کند، آشپزی می‌کنه، cook, chef, cooking',
  farmer: 'کشاورز، farmer',
  'health-worker': 'دکتر، پزشک، پرستار، doctor, nurse',
  teacher: 'معلم، teacher',
  'police-officer': 'پلیس، police officer, policeman',
  firefighter: 'آتش‌نشان، firefighter',
  astronaut: 'فضانورد، astronaut',
  singer: 'خواننده، singer',
  'construction-worker': 'کارگر، مهندس، worker, engineer',
  technologist: 'برنامه‌نویس، با لپ‌تاپ کار می‌کند، با لپ‌تاپ کار می‌کنه، پشت لپ‌تاپ، programmer',
} as const

/** Others are drawn smaller, so that nothing is as tall as a house. */
export const largeThings = new Set(
  'elephant horse camel cow lion bear house mosque castle convenience-store passenger-ship sailboat whale locomotive bus articulated-lorry fire-engine deciduous-tree palm-tree'.split(
    ' ',
  ),
)

/** Somebody who is named with them has them on. */
export const worn = new Set(['running-shoe', 'glasses', 'watch', 'ring', 'lipstick'])

/** What can be had in another colour: the one that gives way, in each icon. */
const icons = {
  '#f3ad61': 'cat dog goat deer camel',
  '#a56953': 'horse bear',
  '#f8312f': 'automobile pickup-truck balloon rose red-apple teapot wrapped-gift',
  '#f92f60': 'motorcycle bicycle',
  '#ff6dc6': 'tulip hibiscus lipstick',
  '#ff822d': 'tiger butterfly',
  '#ffb02e': 'bus taxi leopard',
  '#fcd53f': 'sailboat',
  '#ffdea7': 'candle',
  '#6d4534': 'handbag',
  '#008463': 'tractor',
  '#8d65c5': 'umbrella woman-with-headscarf-medium',
  '#3f5fff': 'watch soccer-ball',
  '#00a6ed': 'open-book tropical-fish',
  '#533566': 'glasses',
  '#321b41': 'mobile-phone',
  '#636363': 'cow',
  '#9b9b9b': 'elephant duck laptop running-shoe',
  '#cdc4d6': 'ewe airplane passenger-ship',
  '#ded7d0': 'donkey',
  '#d3d3d3': 'wolf',
  '#f4f4f4': 'articulated-lorry hot-beverage',
  '#ffffff': 'rabbit dove',
}

export const mainColors = new Map(
  Object.entries(icons).flatMap(([color, names]) => names.split(' ').map((name) => [name, color])),
)
