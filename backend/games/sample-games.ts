/**
 * Defines what a game is for the shop and holds the sample catalogue behind the PlayStation and
 * Steam routes. A game may be offered as a PlayStation account, on Steam or both, and each set of
 * routes keeps the entries that have its part. The array's order carries over to the Steam front
 * list, whose first four entries are featured. Prices are kept in dollars and turned into tomans
 * when an answer or an order is made; search gets one string per game, joined from name, spoken
 * form, studio and genre.
 */
type Console = 'PS5' | 'PS4'

/**
 * One entry serves both shops, so a change to its name, texts or picture shows in each. The offers
 * are separate: their dollar prices may differ, and a game without one of them is a 404 in that
 * shop. The type allows an entry with neither, which would then appear in no list; each sample has
 * at least one.
 */
export interface Game {
  /**
   * Must be unique, because the routes take the first match. It also names the .webp picture, so a
   * slug without such a file throws as soon as its picture is wanted. The past orders repeat two
   * of these slugs as text; a renamed picture has to be followed there, or the Steam routes fail
   * at set-up.
   */
  slug: string
  /**
   * Goes into order titles and Steam offers as it stands, and is part of what search looks
   * through.
   */
  name: string
  /** How people write it when they look for it. */
  spoken: string
  /**
   * Shown under the game's name in lists and again among its facts, there marked ltr because it is
   * Latin text on a Persian page.
   */
  studio: string
  /**
   * Becomes a string among the game's facts and is not handed to search. It has no bearing on
   * sales: a game with a future year can be ordered unless soon is set.
   */
  year: number
  /**
   * Free text and not a fixed set. It is searched as well as shown, so two spellings of one genre
   * would be found by different words.
   */
  genre: string
  /**
   * Sent with a game's own page but not with the lists, and not searched.
   */
  intro: string
  /** What stands on its picture: a family of letters and one or two lines. */
  cover: [letters: 'sport' | 'epic' | 'future' | 'toy', ...lines: string[]]
  /** As an account with the game. */
  playStation?: {
    /**
     * The standard edition as a whole account. A share is taken from it before the change to
     * tomans, and the result is rounded to the nearest 10,000. The whole of 69.99 comes to
     * 11,688,330 and is sold at 11,690,000; a share of 0.31 is 21.6969 dollars, about 3,623,382
     * tomans, sold at 3,620,000. Rounding first and sharing afterwards would give 3,623,900
     * instead.
     */
    dollars: number
    /** A dearer edition, only for the newest of its consoles. */
    deluxe?: number
    /**
     * Newest first, since a deluxe edition is offered for the first entry alone. Left out, it
     * means PS5 and PS4 in that order. An empty list would count as given and leave the editions
     * no console to be ordered for.
     */
    consoles?: Console[]
    /** Sold only as a whole account, not in capacities. */
    isWhole?: boolean
    /** When it comes out. */
    soon?: string
    /** Capacities that nobody offers at the moment. */
    soldOut?: string[]
  }
  /**
   * Each form is sold in fixed regions, two for keys and three for gifts. A game that names no
   * form therefore has five offers, one with 'key' has two and one with 'gift' has three.
   */
  steam?: {
    /**
     * The base for each region's share, independent of the PlayStation price. Offers can lie on
     * either side of it: at 59.99 dollars, a gift for KZ takes 0.66 and costs 6,610,000 tomans,
     * one for US takes 1.02 and costs 10,220,000.
     */
    dollars: number
    /**
     * Identifies the game in the request that gives an unlisted one its page. The path is read
     * with Number() and compared with ===, so this must be a number, and a unique one because the
     * first match wins. The underscores only group digits: 3_405_690 matches 3405690 in the
     * address.
     */
    appId: number
    /** In both forms unless one is named. */
    only?: 'key' | 'gift'
    /** Steam has it, the shop makes its page when somebody asks. */
    isUnlisted?: boolean
  }
}

/**
 * Lets the list below give its fields by position. Slug, name and spoken form are all strings, so
 * swapping two of them still compiles; studio, year and genre come as one labelled tuple. Both
 * offers are optional in the Pick, so an empty object would pass too.
 */
const game = (
  slug: string,
  name: string,
  spoken: string,
  [studio, year, genre]: [studio: string, year: number, genre: string],
  cover: Game['cover'],
  intro: string,
  offers: Pick<Game, 'playStation' | 'steam'>,
): Game => ({ slug, name, spoken, studio, year, genre, cover, intro, ...offers })

/** What everybody plays comes first. */
export const sampleGames: Game[] = [
  game(
    'ea-sports-fc-26',
    'EA Sports FC 26',
    'اف‌سی ۲۶، فیفا، fifa',
    ['EA Sports', 2025, 'فوتبال'],
    ['sport', 'FC 26'],
    'بیش از ۷۰۰ باشگاه و ۱۹ هزار بازیکن، با حالت Ultimate Team و مسابقهٔ آنلاین با دوستان.',
    { playStation: { dollars: 69.99, deluxe: 99.99 }, steam: { dollars: 69.99, appId: 3_405_690, only: 'gift' } },
  ),
  game(
    'gta-v',
    'Grand Theft Auto V',
    'جی‌تی‌ای ۵، gta 5',
    ['Rockstar Games', 2013, 'اکشن و ماجراجویی'],
    ['sport', 'GRAND THEFT', 'AUTO V'],
    'سه ضدقهرمان، یک شهر بی‌قانون و دنیای آنلاینی که هنوز هر هفته بزرگ‌تر می‌شود.',
    { playStation: { dollars: 39.99 }, steam: { dollars: 29.99, appId: 271_590 } },
  ),
  game(
    'god-of-war-ragnarok',
    'God of War Ragnarök',
    'گاد آف وار رگناروک، خدای جنگ',
    ['Santa Monica Studio', 2022, 'اکشن و ماجراجویی'],
    ['epic', 'GOD OF WAR'],
    'کریتوس و آترئوس پیش از پایان جهان، در نُه قلمرو اسطوره‌های شمال به‌دنبال پاسخ می‌گردند.',
    {
      playStation: { dollars: 69.99, deluxe: 79.99, soldOut: ['c3'] },
      steam: { dollars: 59.99, appId: 2_322_010, only: 'gift' },
    },
  ),
  game(
    'elden-ring',
    'Elden Ring',
    'الدن رینگ',
    ['FromSoftware', 2022, 'نقش‌آفرینی'],
    ['epic', 'ELDEN RING'],
    'سرزمینی پهناور، پر از راز و غول؛ هیچ پیروزی‌ای آسان به دست نمی‌آید.',
    { playStation: { dollars: 59.99, deluxe: 79.99 }, steam: { dollars: 59.99, appId: 1_245_620 } },
  ),
  game(
    'red-dead-redemption-2',
    'Red Dead Redemption 2',
    'رد دد ریدمپشن ۲، rdr 2',
    ['Rockstar Games', 2018, 'اکشن و ماجراجویی'],
    ['sport', 'RED DEAD', 'REDEMPTION 2'],
    'آخرین روزهای غرب وحشی با گروهی یاغی که از قانون و از هم می‌گریزند.',
    { playStation: { dollars: 59.99, consoles: ['PS4'] }, steam: { dollars: 59.99, appId: 1_174_180 } },
  ),
  game(
    'baldurs-gate-3',
    "Baldur's Gate 3",
    'بالدورز گیت ۳، bg 3',
    ['Larian Studios', 2023, 'نقش‌آفرینی'],
    ['epic', 'BALDUR’S', 'GATE 3'],
    'گروه خود را بسازید و با هر تصمیم، داستان را به راه دیگری ببرید؛ تنها یا با سه دوست.',
    { playStation: { dollars: 69.99, consoles: ['PS5'] }, steam: { dollars: 59.99, appId: 1_086_940 } },
  ),
  game(
    'call-of-duty-black-ops-7',
    'Call of Duty: Black Ops 7',
    'کال آف دیوتی بلک آپس ۷، کالاف، cod',
    ['Treyarch', 2025, 'تیراندازی'],
    ['sport', 'BLACK OPS 7'],
    'کمپین دونفره، مسابقه‌های چندنفره و زامبی‌ها، در آینده‌ای که به هیچ تصویری نمی‌شود اعتماد کرد.',
    { playStation: { dollars: 69.99, deluxe: 99.99 }, steam: { dollars: 69.99, appId: 3_606_480, only: 'gift' } },
  ),
  game(
    'the-last-of-us-part-ii-remastered',
    'The Last of Us Part II Remastered',
    'لست آف آس ۲، tlou 2',
    ['Naughty Dog', 2024, 'اکشن و ماجراجویی'],
    ['sport', 'THE LAST OF US', 'PART II'],
    'سفر الی در آمریکای ویران؛ داستانی دربارهٔ انتقام و بهای آن.',
    { playStation: { dollars: 49.99, consoles: ['PS5'] }, steam: { dollars: 49.99, appId: 2_531_310 } },
  ),
  game(
    'marvels-spider-man-2',
    "Marvel's Spider-Man 2",
    'اسپایدرمن ۲، مرد عنکبوتی',
    ['Insomniac Games', 2023, 'اکشن و ماجراجویی'],
    ['sport', 'SPIDER-MAN 2'],
    'پیتر و مایلز، دو مرد عنکبوتی، در برابر ونوم و شکارچیان شهر می‌ایستند.',
    { playStation: { dollars: 69.99, deluxe: 79.99, consoles: ['PS5'] } },
  ),
  game(
    'minecraft',
    'Minecraft',
    'ماینکرفت',
    ['Mojang Studios', 2011, 'ساخت‌وساز'],
    ['toy', 'MINECRAFT'],
    'هر چه به ذهنتان می‌رسد بسازید، در دنیایی که پایان ندارد.',
    { playStation: { dollars: 19.99, isWhole: true } },
  ),
  game(
    'black-myth-wukong',
    'Black Myth: Wukong',
    'بلک میث ووکونگ',
    ['Game Science', 2024, 'اکشن نقش‌آفرینی'],
    ['epic', 'WUKONG'],
    'میمون افسانه‌ای چین با عصای جادویی‌اش به جنگ خدایان و دیوها می‌رود.',
    { playStation: { dollars: 59.99, consoles: ['PS5'] }, steam: { dollars: 59.99, appId: 2_358_720 } },
  ),
  game(
    'cyberpunk-2077',
    'Cyberpunk 2077',
    'سایبرپانک ۲۰۷۷',
    ['CD PROJEKT RED', 2020, 'نقش‌آفرینی'],
    ['future', 'CYBERPUNK', '2077'],
    'نایت سیتی، شهری که در آن بدن و خاطره هم خریدوفروش می‌شود.',
    { playStation: { dollars: 49.99, deluxe: 69.99 }, steam: { dollars: 59.99, appId: 1_091_500 } },
  ),
  game(
    'gran-turismo-7',
    'Gran Turismo 7',
    'گرن توریسمو ۷، gt 7',
    ['Polyphony Digital', 2022, 'رانندگی'],
    ['future', 'GRAN', 'TURISMO 7'],
    'شبیه‌ساز رانندگی افسانه‌ای، با بیش از ۴۰۰ خودرو و پیست‌های واقعی.',
    { playStation: { dollars: 69.99, deluxe: 89.99 } },
  ),
  game(
    'ghost-of-yotei',
    'Ghost of Yōtei',
    'گوست آف یوتی',
    ['Sucker Punch', 2025, 'اکشن و ماجراجویی'],
    ['epic', 'GHOST', 'OF YŌTEI'],
    'شمشیرزنی تنها در دامنه‌های برفی ژاپن، با فهرستی از شش نام.',
    { playStation: { dollars: 69.99, deluxe: 79.99, consoles: ['PS5'] } },
  ),
  game(
    'the-witcher-4',
    'The Witcher 4',
    'ویچر ۴، witcher 4',
    ['CD PROJEKT RED', 2027, 'نقش‌آفرینی'],
    ['epic', 'THE WITCHER', 'IV'],
    'این بار سیری شکارچی هیولاهاست؛ پیش‌خرید پس از اعلام قیمت رسمی باز می‌شود.',
    { playStation: { dollars: 69.99, consoles: ['PS5'], soon: 'سال 1406' } },
  ),
  game(
    'hogwarts-legacy',
    'Hogwarts Legacy',
    'هاگوارتز لگسی، هری پاتر',
    ['Avalanche Software', 2023, 'نقش‌آفرینی'],
    ['epic', 'HOGWARTS', 'LEGACY'],
    'سال پنجم در هاگوارتز، صد سال پیش از هری پاتر، با کلاس‌ها و طلسم‌های خودتان.',
    { playStation: { dollars: 59.99, deluxe: 69.99 }, steam: { dollars: 59.99, appId: 990_080 } },
  ),
  game(
    'it-takes-two',
    'It Takes Two',
    'ایت تیکس تو',
    ['Hazelight', 2021, 'ماجراجویی دونفره'],
    ['toy', 'IT TAKES', 'TWO'],
    'ماجرایی که فقط دو نفر با هم می‌توانند بازی کنند؛ هر مرحله یک بازی تازه است.',
    { playStation: { dollars: 39.99 }, steam: { dollars: 39.99, appId: 1_426_210 } },
  ),
  game(
    'resident-evil-4',
    'Resident Evil 4',
    'رزیدنت اویل ۴، re 4',
    ['Capcom', 2023, 'وحشت و بقا'],
    ['epic', 'RESIDENT', 'EVIL 4'],
    'لئون کندی در روستایی که هیچ‌کس در آن خودش نیست؛ بازسازی یکی از بهترین بازی‌های ترسناک.',
    { playStation: { dollars: 39.99, deluxe: 49.99 }, steam: { dollars: 39.99, appId: 2_050_650 } },
  ),
  game(
    'tekken-8',
    'Tekken 8',
    'تیکن ۸',
    ['Bandai Namco', 2024, 'مبارزه‌ای'],
    ['sport', 'TEKKEN 8'],
    'مبارزهٔ پدر و پسر، با بیش از ۳۲ مبارز و مسابقهٔ آنلاین روان.',
    { playStation: { dollars: 69.99, consoles: ['PS5'] }, steam: { dollars: 69.99, appId: 1_778_820 } },
  ),
  game(
    'mortal-kombat-1',
    'Mortal Kombat 1',
    'مورتال کمبت ۱، mk 1',
    ['NetherRealm Studios', 2023, 'مبارزه‌ای'],
    ['epic', 'MORTAL', 'KOMBAT 1'],
    'آغاز دوبارهٔ دنیای مورتال کمبت، با مبارزان کمکی و ضربه‌های پایانی تازه.',
    { playStation: { dollars: 49.99, consoles: ['PS5'] }, steam: { dollars: 49.99, appId: 1_971_870 } },
  ),
  game(
    'nba-2k26',
    'NBA 2K26',
    'ان‌بی‌ای ۲۶',
    ['Visual Concepts', 2025, 'بسکتبال'],
    ['sport', 'NBA 2K26'],
    'همهٔ تیم‌های NBA و WNBA، با حالت MyCAREER و شهر آنلاین بسکتبال.',
    { playStation: { dollars: 69.99 }, steam: { dollars: 69.99, appId: 3_472_040 } },
  ),
  game(
    'the-witcher-3-wild-hunt',
    'The Witcher 3: Wild Hunt',
    'ویچر ۳',
    ['CD PROJEKT RED', 2015, 'نقش‌آفرینی'],
    ['epic', 'THE WITCHER', 'WILD HUNT'],
    'گرالت به‌دنبال دخترخواندهٔ خود، در دنیایی که هر هیولایش داستانی دارد.',
    { playStation: { dollars: 49.99 }, steam: { dollars: 39.99, appId: 292_030 } },
  ),
  game(
    'hollow-knight-silksong',
    'Hollow Knight: Silksong',
    'هالو نایت سیلک‌سانگ',
    ['Team Cherry', 2025, 'سکوبازی'],
    ['epic', 'SILKSONG'],
    'هورنت از قلمرو ابریشم بالا می‌رود؛ نقشه‌ای پرپیچ‌وخم با نبردهایی دقیق.',
    { playStation: { dollars: 19.99, isWhole: true }, steam: { dollars: 19.99, appId: 1_030_300 } },
  ),
  game(
    'hades-ii',
    'Hades II',
    'هیدیس ۲',
    ['Supergiant Games', 2025, 'اکشن'],
    ['epic', 'HADES II'],
    'شاهدخت دنیای زیرین هر شب از نو به جنگ خدای زمان می‌رود.',
    { steam: { dollars: 29.99, appId: 1_145_350 } },
  ),
  game(
    'rust',
    'Rust',
    'راست',
    ['Facepunch Studios', 2018, 'بقا'],
    ['sport', 'RUST'],
    'با دست خالی بیدار می‌شوید؛ باید بسازید، بجنگید و به هیچ‌کس اعتماد نکنید.',
    { steam: { dollars: 39.99, appId: 252_490, only: 'gift' } },
  ),
  game(
    'euro-truck-simulator-2',
    'Euro Truck Simulator 2',
    'یورو تراک ۲، ets 2',
    ['SCS Software', 2012, 'شبیه‌سازی'],
    ['sport', 'EURO TRUCK', 'SIMULATOR 2'],
    'با کامیون خودتان در جاده‌های اروپا بار ببرید و شرکتتان را بزرگ کنید.',
    { steam: { dollars: 19.99, appId: 227_300 } },
  ),
  game(
    'stardew-valley',
    'Stardew Valley',
    'استاردو ولی',
    ['ConcernedApe', 2016, 'شبیه‌سازی'],
    ['toy', 'STARDEW', 'VALLEY'],
    'مزرعهٔ پدربزرگ را زنده کنید، ماهی بگیرید و با اهالی دهکده دوست شوید.',
    { steam: { dollars: 14.99, appId: 413_150, only: 'key' } },
  ),
  game(
    'forza-horizon-5',
    'Forza Horizon 5',
    'فورزا هورایزن ۵',
    ['Playground Games', 2021, 'رانندگی'],
    ['future', 'FORZA', 'HORIZON 5'],
    'جشنوارهٔ ماشین‌ها در مکزیک، از بیابان تا آتشفشان.',
    { playStation: { dollars: 59.99, consoles: ['PS5'] }, steam: { dollars: 59.99, appId: 1_551_360 } },
  ),
  game(
    'helldivers-2',
    'Helldivers 2',
    'هل‌دایورز ۲',
    ['Arrowhead', 2024, 'تیراندازی'],
    ['future', 'HELLDIVERS 2'],
    'با سه هم‌رزم، کهکشان را از حشره‌ها و ربات‌ها پس بگیرید.',
    { playStation: { dollars: 39.99, consoles: ['PS5'] }, steam: { dollars: 39.99, appId: 553_850 } },
  ),
  game(
    'terraria',
    'Terraria',
    'تراریا',
    ['Re-Logic', 2011, 'ماجراجویی'],
    ['toy', 'TERRARIA'],
    'حفاری کنید، بسازید و بجنگید؛ دنیایی دوبعدی با صدها هیولا و هزاران وسیله.',
    { steam: { dollars: 9.99, appId: 105_600, only: 'key' } },
  ),
  game(
    'palworld',
    'Palworld',
    'پال‌ورلد',
    ['Pocketpair', 2024, 'بقا'],
    ['toy', 'PALWORLD'],
    'موجودات عجیب جمع کنید و با کمک آن‌ها پایگاه بسازید.',
    { steam: { dollars: 29.99, appId: 1_623_730, isUnlisted: true } },
  ),
  game(
    'portal-2',
    'Portal 2',
    'پورتال ۲',
    ['Valve', 2011, 'معمایی'],
    ['future', 'PORTAL 2'],
    'دو دروازه، یک آزمایشگاه متروک و هوش مصنوعی‌ای که شوخی را دوست دارد.',
    { steam: { dollars: 9.99, appId: 620, isUnlisted: true } },
  ),
]

/** What a game is found by. */
export const wordsOf = ({ name, spoken, studio, genre }: Game) => `${name} ${spoken} ${studio} ${genre}`

/** Tomans for a price in dollars. */
export const tomans = (dollars: number) => Math.round((dollars * 167_000) / 10_000) * 10_000
