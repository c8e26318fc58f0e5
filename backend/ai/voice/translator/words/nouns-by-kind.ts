/**
 * Everyday nouns that stand in no other list, by what they are, so that their English is known to be somebody, a place or
 * a thing that one eats. "~" marks what English doesn't count.
 */
export const nounsByKind: Record<string, string> = {
  person: `
دربان doorman | صافکار body repairman | شیشه‌بر glazier | آهنگر blacksmith | زرگر goldsmith | کتابفروش bookseller
گل‌فروش florist | حسابرس auditor | متهم defendant | شاکی plaintiff | بازپرس investigator | امدادگر paramedic
نجات‌غریق lifeguard | ملوان sailor | انباردار warehouse keeper | مددکار social worker | بهیار nursing assistant
متخصص مغز و اعصاب neurologist | متخصص گوش و حلق و بینی ENT specialist | متخصص ارتوپدی orthopedist
دکتر تغذیه nutritionist | اورولوژیست urologist | روانشناس کودک child psychologist | ارتودنتیست orthodontist
هنرپیشه actor | هنرمند artist | نوازنده musician | شاعر poet | روزنامه‌نگار journalist | گزارشگر reporter
مجری، میزبان host | فیلمبردار cameraman | گرافیست graphic designer | معمار architect | کارآفرین entrepreneur
سهامدار shareholder | هم‌سن peer | هم‌وطن compatriot | همسفر travel companion | همدانشگاهی fellow student
ورزشکار athlete | فوتبالیست soccer player | کشتی‌گیر wrestler | شناگر swimmer | دونده runner | قهرمان champion
دروازه‌بان goalkeeper | تماشاگر، تماشاچی spectator | دهیار village head | شهردار mayor | استاندار governor
کارشناس فروش sales specialist | کارشناس پشتیبانی support specialist | مسئول فنی technical supervisor
مسئول خرید purchasing manager | پذیرشگر receptionist | ناظر supervisor | بازرس inspector | کارمند بانک bank clerk
کارمند دولت government employee | زیردست subordinate | مدرس instructor | هیئت علمی faculty member | وارث heir
بیمه‌گذار policyholder | بیمه‌شده insured person | مشتری دائمی regular customer | مشتری قدیمی long-time customer
مهمان ناخوانده uninvited guest | شوهرخواهر، شوهر خواهر brother-in-law | زن‌برادر sister-in-law
دختر برادر، دختر خواهر niece | پسر برادر، پسر خواهر nephew | دوقلوها twins | سه‌قلو triplets | خردسال toddler
بچه مدرسه‌ای schoolchild | پدرخوانده godfather | یتیم orphan | دوست قدیمی old friend
دوست دوران کودکی childhood friend | پرستار سالمند caregiver | استادکار master craftsman | دامدار livestock farmer
چوپان shepherd | ماهیگیر fisherman | شکارچی hunter | معدنچی miner | رفتگر street sweeper | نگهبان شب night guard
جیب‌بر pickpocket | گدا beggar | انسان human | پسر نوجوان teenage boy | دختر نوجوان teenage girl | متولی custodian
روحانی cleric | امام جماعت imam | مداح eulogist | کشیش priest | گارسن waiter | کافی‌من barista
`,
  place: `
خانه ویلایی detached house | اتاق بچه، اتاق کودک children's room | اتاق جلسات meeting room | اتاق پرو fitting room
اتاق مهمان guest room | هال living room | سالن مطالعه study hall | سالن غذاخوری dining hall
سلف، سلف سرویس cafeteria | بوفه snack bar | مدرسه راهنمایی middle school | هنرستان vocational school
کلاس درس classroom | اداره کار labor office | اداره ثبت احوال civil registry | دفتر اسناد رسمی notary office
پاسگاه، ایستگاه پلیس police station | فرمانداری، استانداری governor's office | پادگان barracks | دانشسرا college
مطب دکتر doctor's office | زایشگاه maternity hospital | آسایشگاه nursing home | آرایشگاه مردانه barbershop
آرایشگاه زنانه hair salon | ساندویچی sandwich shop | جگرکی liver kebab shop | قهوه‌خانه teahouse
بستنی‌فروشی ice cream shop | آبمیوه‌فروشی juice shop | مرغ‌فروشی poultry shop | ماهی‌فروشی fish shop
سوپری grocery store | هایپرمارکت hypermarket | لوازم‌التحریری، لوازم‌تحریری، نوشت‌افزار stationery store
ساعت‌فروشی watch shop | کیف‌فروشی bag shop | فرش‌فروشی carpet store | مبل‌فروشی furniture store
لوازم خانگی فروشی appliance store | آهن‌فروشی iron shop | مصالح‌فروشی building materials store
تعویض روغنی oil change shop | نمایشگاه ماشین car dealership | جایگاه سوخت gas station | جایگاه گاز CNG station
دستگاه خودپرداز ATM | بازارچه small market | میدان میوه و تره بار produce market | دکه kiosk | گالری gallery
استادیوم stadium | باشگاه بدنسازی gym | زیارتگاه shrine | حسینیه hosseiniyeh | آرامستان cemetery
پل عابر pedestrian bridge | پل هوایی overpass | زیرگذر underpass | سه‌راه T-junction | دوراهی fork
عوارضی toll booth | پلیس‌راه highway police station | اسکله dock | هتل آپارتمان apartment hotel
مهمانسرا، مهمان‌سرا guesthouse | اقامتگاه accommodation | بوم‌گردی، اقامتگاه بوم‌گردی ecolodge | کمپ camp | تپه hill
دشت plain | پیست اسکی ski slope | شهرک town | مرکز استان provincial capital | حومه suburbs | زادگاه hometown
زمین کشاورزی farmland | باغ میوه orchard | نگهبانی security desk | مرغداری poultry farm | طویله barn | گاراژ garage
`,
  food: `
برنج هندی Indian rice~ | باگت baguette | سرشیر clotted cream~ | ماست موسیر shallot yogurt~ | کشک whey~
ارده tahini~ | شیره syrup~ | پاستا pasta~ | آش رشته noodle soup~ | آش نذری votive noodle soup~
لوبیا چیتی pinto beans | لوبیا پلو، لوبیاپلو green bean rice~ | ماش mung beans | باقلا broad beans | زرشک barberries
ته‌چین tahchin~ | قیمه gheymeh~ | خورشت قیمه gheymeh stew~ | خورشت کرفس celery stew | شامی shami~ | کوکو kuku~
کوکو سبزی herb frittata | کوکو سیب‌زمینی potato pancakes | دلمه dolma~ | کشک بادمجان kashk-e bademjan~
میرزا قاسمی mirza ghasemi~ | حلیم بادمجان halim bademjan~ | سالاد شیرازی Shirazi salad | سالاد فصل green salad
سالاد الویه، الویه Olivier salad | کباب برگ fillet kebab | شیشلیک shishlik~ | دل و جگر offal~ | ماهی سفید whitefish~
گوجه‌سبز green plum | کلم بروکلی، بروکلی broccoli~ | کدو حلوایی pumpkin | تره leek | نعنا خشک dried mint~
سبزی خشک dried herbs | روغن حیوانی ghee~ | رب انار pomegranate paste~ | سس گوجه ketchup~ | خمیر پیتزا pizza dough~
نشاسته starch~ | ژله jelly~ | ژلاتین gelatin~ | کیک یزدی muffin | نان خامه‌ای cream puffs | زولبیا zulbia~
بامیه okra~ | شکلات تلخ dark chocolate~ | پاپ‌کورن، ذرت بوداده popcorn~ | لواشک fruit leather~ | انجیر خشک dried fig
توت خشک dried mulberries | شلیل nectarine | صیفی‌جات vegetables | حبوبات legumes | غلات grains
لبنیات dairy products | غذای آماده ready-made food~ | غذای بیرون takeout food~ | غذای گیاهی vegetarian food~
خوراکی snack | جو دوسر oats | کنجد sesame~ | خاویار caviar~ | تخم کبوتر pigeon egg
`,
  drink: `
آب خوردن، آب آشامیدنی drinking water~ | شربت آبلیمو lemonade~ | اسپرسو espresso | کاپوچینو cappuccino | لاته latte
هات چاکلت hot chocolate~ | شیرموز، شیر موز banana milk~ | ماءالشعیر non-alcoholic beer~ | عرق نعنا mint water~
نوشیدنی گرم hot drink
`,
  clothes: `
لباس فرم uniform | لباس راحتی casual clothes | شومیز blouse | سویشرت sweatshirt | شلوار لی، جین jeans
شلوار پارچه‌ای dress pants | شلوار راحتی sweatpants | پیراهن زنانه dress | کفش مجلسی dress shoes
کفش کار work shoes | کفش مدرسه school shoes | بوت boots | نیم‌بوت ankle boots | حوله تن‌پوش bathrobe | سوتین bra
`,
  device: `
هارد اکسترنال external hard drive | ایرپاد AirPods | میکروفن microphone | ریموت remote control | ماهواره satellite
ضبط stereo | مایکروفر، ماکروفر microwave | اتو بخار، اتوبخار steam iron | اتو مو hair straightener
ریش‌تراش electric shaver | غذاساز food processor | سرخ‌کن بدون روغن air fryer | ساندویچ‌ساز sandwich maker
تصفیه آب water purifier | دستگاه تصفیه هوا air purifier | هواکش exhaust fan | لامپ ال‌ای‌دی LED bulb
پریز برق power outlet | سه‌راهی برق، سه راهی، چندراهی power strip | دوشاخه plug | باطری battery
شیر حمام bathroom faucet | سینک ظرفشویی kitchen sink | فلاش‌تانک toilet tank | مخزن آب water tank | پوز card reader
تست قند خون blood sugar meter | واکر walker | تردمیل treadmill | دوچرخه ثابت exercise bike
دستگاه جوش welding machine | ژنراتور generator
`,
  furniture: `
مبل راحتی armchair | مبل تختخواب‌شو sofa bed | صندلی ماشین کودک car seat | میز آرایش dressing table
میز کامپیوتر computer desk | بالشت pillow | روبالشی pillowcase | دراور dresser | کرکره blinds | پادری doormat
روفرشی carpet cover | روروک baby walker | سرویس خواب bedroom set | شمعدان candlestick | ساعت شماطه‌دار alarm clock
`,
  container: `
لیوان کاغذی paper cup | کارد knife | قاشق چنگال، قاشق و چنگال cutlery~ | تابه pan | دیگ big pot | پاکت نامه envelope
صندوق پست mailbox | ساک دستی handbag | بطری آب water bottle | زنبیل basket
`,
  body: `
انگشت شست thumb | ران thigh | لگن pelvis | باسن hip | کتف shoulder | پهلو side | ناف navel | مهره vertebra
دیسک disc | اعصاب nerves | سر head | دهن mouth | حلق throat
`,
  trouble: `
چشم‌درد eye pain~ | سینه‌درد chest pain~ | لرز chills | آنفلوانزا flu~ | کم‌کاری تیروئید underactive thyroid
پوکی استخوان osteoporosis~ | آرتروز arthritis~ | روماتیسم rheumatism~ | سیاتیک sciatica~ | نقرس gout~
سرطان سینه breast cancer~ | عفونت ادراری urinary tract infection | زخم معده stomach ulcer | پیچ‌خوردگی sprain
رفلاکس acid reflux~ | آکنه acne~ | اگزما eczema~ | ریزش مو hair loss~ | شوره dandruff~ | پوسیدگی دندان tooth decay~
آب‌مروارید cataract | بیماری پوستی skin disease | ضعف weakness~ | حاملگی pregnancy | زایمان طبیعی natural birth
سقط miscarriage | دوره نقاهت recovery period | اشکال problem | غلط املایی spelling mistake
قطعی اینترنت internet outage | گرفتگی blockage | تحریم sanction | فقر poverty~ | اعتیاد addiction | خشونت violence~
اختلاف قیمت price difference
`,
  medicine: `
قرص مسکن painkiller | شربت سینه cough syrup | سرم IV drip | مرطوب‌کننده moisturizer | اسپری spray
اسپری بینی nasal spray | ویتامین دی vitamin D~ | واکسن کرونا COVID vaccine | گاز استریل gauze~
ضدعفونی‌کننده disinfectant | پوشک بچه diaper | نوار بهداشتی sanitary pads | دهان‌شویه mouthwash~
شامپو بچه baby shampoo~ | سفیدکننده bleach~ | اسکاچ sponge | ادکلن cologne | اسپری بدن body spray | ریمل mascara~
کرم پودر foundation~ | لوازم بهداشتی toiletries | ژیلت razor | شانه مو comb | کش مو hair tie
`,
  vehicle: `
اتومبیل، سواری car | ماشین صفر brand-new car | کامیونت small truck | قطار شب night train
پرواز داخلی domestic flight | پرواز خارجی international flight | لنج boat | موتور برقی electric motorcycle
دوچرخه بچه child's bicycle | سه‌چرخه tricycle | ماشین آتش‌نشانی fire truck | ماشین پلیس police car | لودر loader
بولدوزر bulldozer | تله‌کابین cable car
`,
  part: `
ترمز دستی handbrake | پدال pedal | شمع ماشین spark plug | تسمه تایم timing belt | رادیاتور ماشین radiator
کمک‌فنر shock absorber | جلوبندی suspension | اگزوز exhaust pipe | سند ماشین car title | مهره پیچ nut | متر meter
چسب ماتیکی glue stick | کاغذ دیواری، کاغذدیواری wallpaper~ | رنگ روغن oil paint~ | عایق insulation~
ایزوگام waterproofing~ | در حیاط yard gate | در پارکینگ garage door | پنجره دوجداره double-glazed window
شیشه دوجداره double glazing~ | کف‌پوش flooring~ | ستون column
`,
  document: `
مدارک شناسایی identification documents | مدرک شناسایی ID | روادید visa
گواهی کار، گواهی اشتغال به کار employment certificate | گواهی اشتغال به تحصیل enrollment certificate
عدم سوءپیشینه، عدم سوء پیشینه criminal record certificate | کارت ورود به جلسه exam admission card
دفترچه حساب bankbook | دفترچه تلفن phone book | قبض موبایل cell phone bill | قرارداد کاری employment contract
مبایعه‌نامه sales contract | استعفانامه resignation letter | استشهاد affidavit | ابلاغیه notice | اخطار warning
اخطاریه warning notice | احضاریه summons | شکایت‌نامه letter of complaint | درخواست‌نامه application letter
تقاضانامه application form | فرم استخدام job application form | پرسشنامه questionnaire | ریزنمره transcript
نامه اداری، نامه رسمی official letter | کد پیگیری tracking code | شماره ملی national ID number
شماره شناسنامه birth certificate number | شماره ثابت landline number | شماره پرواز flight number
شماره پرونده file number | شماره صندلی seat number | آدرس منزل home address | موقعیت مکانی location
فتوکپی photocopy | عکس سه در چهار passport photo | عکس بچگی childhood photo | سابقه بیماری medical history
بیمه تأمین اجتماعی social security insurance~ | بیمه درمان health insurance~ | کتاب داستان storybook
کتاب کودک children's book | لیست انتظار waiting list | برنامه کلاسی class schedule | برنامه درسی curriculum
برنامه غذایی diet plan | برنامه ورزشی workout plan | چسب مایع liquid glue~ | مقوا cardboard~ | منگنه stapler
وایت‌برد whiteboard
`,
  event: `
جلسه امتحان exam session | قرار کاری business appointment | مصاحبه شغلی job interview | کلاس جبرانی make-up class
کلاس کنکور university entrance exam class | دوره آموزشی training course | دوره آنلاین online course
کارگاه آموزشی workshop | میان‌ترم midterm | امتحان رانندگی driving test | آزمون استخدامی employment exam
تعطیلات نوروز Nowruz holidays | تعطیلات عید New Year holidays | تعطیلات تابستان summer vacation | تعطیلی holiday
سیزده بدر Sizdah Bedar~ | یلدا Yalda~ | محرم Muharram~ | عاشورا Ashura~ | جشن عروسی wedding party
مراسم عروسی wedding ceremony | تشییع funeral | مراسم سوم memorial service | گردش outing | مأموریت کاری business trip
لیگ league | جام جهانی World Cup | المپیک Olympics | سریال ترکی Turkish series | کارتون cartoon | اخبار news~
برنامه تلویزیونی TV program | شیفت عصر evening shift | پروژه دانشگاهی university project
پروژه پایانی final project | مرخصی بدون حقوق unpaid leave~ | خرید اینترنتی online shopping~
خرید حضوری in-store shopping~ | تحویل حضوری pickup~ | تحویل در محل home delivery~ | ارسال فوری express delivery~
بازسازی خانه house renovation | خانه‌تکانی spring cleaning~
`,
  money: `
اجاره عقب‌افتاده overdue rent | وام بانکی bank loan | بهره interest~ | حقوق پایه base salary | مزایا benefits
سنوات severance pay~ | قیمت روز current price | قیمت خرید purchase price | قیمت تمام‌شده final cost
هزینه سفر travel expenses | هزینه درمان medical expenses | هزینه نصب installation cost
شهریه دانشگاه university tuition~ | بودجه سالانه annual budget | تخفیف گروهی group discount
تخفیف نقدی cash discount | کل مبلغ total amount | مبلغ قابل پرداخت amount due | موجودی کارت card balance
حساب مشترک joint account | بیت‌کوین Bitcoin~ | پرداخت در محل cash on delivery~ | کمک‌هزینه allowance
ارثیه inheritance~
`,
  web: `
اینترنت خانگی home internet~ | اینترنت همراه mobile data~ | اینترنت پرسرعت high-speed internet~
فروشگاه آنلاین online store | اپ app | سخت‌افزار hardware~ | بازی کامپیوتری computer game
پیج اینستاگرام، صفحه اینستاگرام Instagram page | کانال تلگرام Telegram channel | گروه واتساپ WhatsApp group
گروه تلگرام Telegram group | پست اینستاگرام Instagram post | لینک دانلود download link | ویس voice message
صدای ضبط‌شده recording | کلیپ clip | پنل کاربری user panel | اسپم spam~ | آپدیت، بروزرسانی update
تماس تلفنی phone call | تماس از دست رفته missed call
`,
  animal: `
حیوانات animals | سگ نگهبان guard dog | مرغ عشق lovebird | کبوتر pigeon | گنجشک sparrow | کلاغ crow | عقاب eagle
جغد owl | مرغابی duck | غاز goose | ماهی قرمز، ماهی گلی goldfish | الاغ donkey | شتر camel | گرگ wolf | روباه fox
خرس bear | پلنگ leopard | یوزپلنگ cheetah | میمون monkey | زرافه giraffe | آهو deer | موش صحرایی rat
مارمولک lizard | قورباغه frog | زنبور عسل honeybee | ساس bedbug | شپش louse | دلفین dolphin | کوسه shark
نهنگ whale
`,
  nature: `
گرد و غبار dust~ | گل رز rose | گل سرخ red rose | گل طبیعی fresh flowers | سبد گل flower basket
گیاه آپارتمانی houseplant | شاخه branch | ریشه root | تخم گل flower seeds | سبزه sabzeh~ | علف هرز weeds
بازیافت recycling~ | نور خورشید، نور آفتاب sunlight~ | غروب آفتاب sunset | طلوع آفتاب sunrise | نیمه‌شب midnight
`,
  study: `
درس ریاضی math~ | ریاضیات mathematics~ | زیست biology~ | علوم تجربی natural sciences | دینی religion~
تربیت بدنی physical education~ | جامعه‌شناسی sociology~ | مامایی midwifery~ | عمران civil engineering~
طراحی سایت web design~ | طراحی داخلی interior design~ | طراحی لباس fashion design~ | گرافیک graphic design~
گردشگری tourism~ | هتلداری، هتل‌داری hotel management~ | فوتسال futsal~ | پینگ‌پنگ ping-pong~ | بدمینتون badminton~
کشتی‌گیری wrestling~ | کاراته karate~ | تکواندو taekwondo~ | ژیمناستیک gymnastics~ | بدنسازی bodybuilding~
پیلاتس Pilates~ | ایروبیک aerobics~ | اسب‌سواری horseback riding~ | اسکی skiing~ | تمرین ریاضی math exercise
رتبه rank | رشته تحصیلی major | ترم آخر last semester | ارشد master's degree | بورس تحصیلی scholarship
مهارت‌ها skills | تجربه کار، سابقه کاری work experience~
`,
  abstract: `
توصیه advice~ | انتقاد criticism~ | اعتراض objection | اعتمادبه‌نفس، اعتماد به نفس self-confidence~ | عصبانیت anger~
حسادت jealousy~ | گریه crying~ | وعده promise | سوگند oath | حقوق شهروندی civil rights | مسولیت responsibility
بهداشت hygiene~ | ایمنی safety~ | کمیت quantity | مساله issue | توضیحات explanation | شباهت similarity
رابطه relationship | تأثیر، تاثیر effect | اهمیت importance~ | ارزش value | فایده benefit | مزیت advantage
حمایت support~ | شغل آزاد self-employment~ | کار در منزل work from home~ | کسب‌وکار خانگی home business
جنس اصل genuine product | جنس خارجی foreign product | کالای ایرانی Iranian product | محصولات products | لگو Lego~
بادبادک kite | کبریت matches | عینک طبی prescription glasses | لنز چشم contact lenses | جواهرات jewelry~
کلید یدک spare key | پرچم flag | تابلوی نقاشی painting | آلبوم album | سجاده prayer rug | مذهب religion | خدا God~
دعا prayer | جامعه society | ملت nation | زبان بدن body language~ | اخلاق behavior~ | خانوار household
نسل generation | دوران period | کودکی childhood | جوانی youth~ | وقت استراحت break | ساعات کاری working hours
ظرفیت خالی open spots | نوبت‌دهی appointment booking~ | صف نانوایی bakery queue | شلوغی crowds | خلوتی quiet~
جهت direction | طبقه آخر top floor | متر مربع، مترمربع square meter
`,
}

/** Others that have neither "a" nor a plural. */
export const uncountedNouns =
  'sewing wrestling karate taekwondo skiing badminton geography history economics education tourism poverty violence silence laughter hygiene safety fraud employment income soup candy air broccoli cauliflower popcorn starch jelly beer lemonade sunlight cardamom criticism jealousy importance retirement inheritance recycling weather music art dentistry sociology management residence'
