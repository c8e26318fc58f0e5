import type { VerbForm } from '../grammar/verb-form.ts'

/**
 * Persian words as whole messages use them, beside the lists for both directions: the likeliest meaning first, and
 * others where what the verb asks for may choose among them.
 */
export const moreNouns = `
خواب‌آلودگی drowsiness | سرمایه funds | خواهر دوقلو twin sister | برادر دوقلو twin brother | پول نقد cash | مدرک دانشگاهی university degree | پسر بچه little boy | دختر بچه little girl | کتاب تاریخ history book | ماهیگیری fishing | صندلی بچه child seat | شاخه گل flower | خط عابر crosswalk | خط عابر پیاده crosswalk | مسابقه نقاشی painting competition | اتوبوس شب night bus | گرده گل pollen | چراغ مه‌شکن fog light | کوپه compartment
سوابق record* | حکومت government | اعداد number* | مساحت area | کاربرد use | تصحیح correction | نیرو force | احتمال chance | باکتری bacteria | تاریخچه history | قدر value | نظام system | اقدام action | حروف letter* | آرامگاه tomb | ادب manners | اطمینان confidence | راهکار solution
شتاب speed | فروشندگی sales work | مقدمه introduction | تدریس teaching | تسلط command | تقویت strengthening | نقاط point* | کاردانی associate degree | گوارش digestion | تغذیه nutrition | جوک joke | زیان loss | سوژه subject | فهم understanding | نهاد organization | پرورش breeding | افتتاح opening | امداد relief | ایام day* | بنر banner | تنفس breathing | تنور oven
خودداری refusal | دبیر teacher | دخانیات tobacco | سالروز anniversary | صنایع industry* | ضربه blow | علم science | عوامل factor* | فواید benefit* | قاعده rule | قید condition | پرسنل staff | چکیده abstract | بازبینی review | بازگرداندن return | بزرگداشت commemoration | تخلف violation | تسویه settlement | تسویه حساب settlement | توصیف description | حجاب hijab | حرارت heat | حوزه field | خلال دندان toothpick
رختخواب bed | سواد literacy | شدت intensity | ضربان heartbeat | قرعه lot | قرینه pair | مبالغ amount* | مردمک pupil | مکث pause | نخاع spinal cord | نشر publishing | ولتاژ voltage | پرندگان bird* | اختیار authority | افتخارات honor* | اقلام item* | اهداف goal* | اوضاع situation | برآورد estimate | تمدن civilization | تعادل balance | خاصیت benefit | خداحافظی goodbye
خروپف snoring | خواص benefit* | خوراک food | دبیرخانه secretariat | دهکده village | دکور decor | روابط relations | سرود anthem | سطر line | شعار slogan | شفا healing | شنوایی hearing | شوق enthusiasm | عقل reason | قدرت power | قرنطینه quarantine | قواعد rule* | معدن mine | مکالمه conversation | مکالمات call* | نبش corner | نحوه way | نظم order | نژاد breed | هنرجو student | هکتار hectare
ویزیتور sales rep | پشتوانه support | پهپاد drone | پیشگیری prevention | چارچوب frame | کادر staff | کوشش effort | آرایه array | اراده will | اطلاعیه notice | اندام body | اهالی resident* | برخورد manner | برگزاری holding | تربیت upbringing | جایگاه position | جنازه body | دروازه gate | سرزمین land | شهید martyr | معافیت exemption | مهره bead | ناظر supervisor | نفع benefit | وصیت will
آبرو reputation | آداب etiquette | آزار harassment | آسایش comfort | آسفالت asphalt | اتهام accusation | اثبات proof | اجتماع society | اخلاق manners | استاندار governor | استقبال welcome | اسکان accommodation | اطرافیان people around | اموال property | انصاف fairness | اکیپ crew | بدبختی misery | بدقولی broken promise | تبعیض discrimination | تعارف formality | تنبلی laziness | توقع expectation | جانور animal | جلسات meeting*
حاشیه margin | حسادت jealousy | حسرت regret | حلق throat | حکایت tale | خلاقیت creativity | خواستگار suitor | دغدغه concern | ریاست presidency | شلوغی crowd | شهرک residential complex | صداقت honesty | صدمه damage | صنف guild | ضایعات waste | ضرورت necessity | طاقت patience | ظلم injustice | عذاب torment | غبار dust | غرامت compensation | غفلت neglect | قیافه looks | ماجرا story | محوطه grounds | مراکز center* | مزد wage | مستندات document*
مشغله busy schedule | مصیبت tragedy | مطبوعات press | معنا meaning | نارضایتی dissatisfaction | نارنج sour orange | نشریه journal | وجدان conscience | ورقه sheet | وطن homeland | وظایف duty* | پرسشنامه questionnaire | کشیک shift | گرفتاری trouble | گرمکن sweatshirt | ادمین admin | کاور cover | آداپتور adapter | شارژر فندکی car charger | پاستا pasta | اسنک snack | کترینگ catering | مانیکور manicure | پدیکور pedicure | تردمیل treadmill | دمبل dumbbell | فوتسال futsal
لواشک fruit leather | زولبیا zoolbia | بامیه okra | جهاز dowry | جهیزیه dowry | سیسمونی baby layette | استیکر sticker | ارسال‌کننده sender | گیرنده recipient | فرستنده sender | متقاضی applicant | متقاضیان applicant* | داوطلب volunteer | داوطلبان volunteer* | ذی‌نفع beneficiary | بازمانده survivor | بازماندگان the bereaved | بارندگی rainfall | بزرگراه highway | بانوان woman* | آقایان man* | تجهیزات equipment | تجربیات experience | تدارکات preparations | ترافیک سنگین heavy traffic
تشییع جنازه funeral | مجلس ختم memorial service | تعاونی cooperative | تقدیرنامه certificate of appreciation | تهمت slander | تهویه ventilation | جابه‌جایی move | جسد body | جرایم crime* | حقوق بازنشستگی pension | خسارات damage* | خیریه charity | خیرین donor* | درآمد ماهانه monthly income | ذخیره reserve | رفاه welfare | روحیه morale | زلزله‌زده earthquake victim | زنبورعسل honeybee | سبد خرید shopping cart | ستاد headquarters | سرایداری janitor's room | سرپرست supervisor
شغل دوم second job | صاحبکار، صاحب‌کار employer | کارفرما employer | صندوق پست mailbox | عابربانک ATM | عوارض جانبی side effect* | فاکتور رسمی official invoice | قبض برق electricity bill | قبض گاز gas bill | قبض آب water bill | کارآموز trainee | کسب‌وکار business | کمک‌هزینه allowance | کوچه‌پس‌کوچه back alley | گواهی فوت death certificate | لوازم belongings | ماشین‌ظرفشویی dishwasher | مبدأ origin | مقصد destination | نام کاربری username | نام‌خانوادگی last name
نرخ rate | نظافتچی cleaner | نگهداری maintenance | وسایل شخصی personal belongings | همشیره sister | هم‌محله‌ای neighbor | یادآوری reminder | یادداشت note | پیش‌قسط down payment | پیش‌پرداخت advance payment | پس‌کرایه shipping cost | چمن grass | ژله jelly
بادوم زمینی، بادام زمینی peanut | شیلنگ hose | لقمه wrap | دارالترجمه translation office | اطراف area
کسان person* | پمپ pump | بارش برف snowfall | بارش باران rain
همگروهی groupmate | گردنبند نقره silver necklace
قندان sugar bowl | موزیک music | بوی سوختگی burning smell | نمره بیست perfect grade
چشم‌پزشکی eye doctor | دندان‌پزشکی dentist
پیک‌نیک picnic | نمکدان salt shaker | طرز تهیه recipe | مبحث topic | وام مسکن mortgage | هیزم wood | یارانه subsidy | شمع candle | عکس دسته‌جمعی group photo
اجناس goods | دست‌پخت cooking | باجه counter | سهم share | قدم step | جعبه box | پیمانه measuring cup | زنبور bee | نیش sting | مراسم ختم memorial service | هفت‌سین haft-sin table
استکان glass | نعلبکی saucer | رخت‌آویز coat rack | متکا pillow | لوستر chandelier | آباژور lamp | مهتابی fluorescent light | فویل foil | سلفون plastic wrap | خشک‌کن dryer | سنجاق pin | غلتک roller | سمباده sandpaper | بیل shovel | گوساله calf | سویا soy | کچاپ ketchup | خردل mustard | شنبلیله fenugreek | آبریزش بینی runny nose | جغرافی geography | بایگانی archive | فکس fax | کاخ palace | آبجی sister | آشنا acquaintance | ماه رمضان Ramadan | ببر tiger | تخته‌نرد backgammon | مدال medal | ترانه song | کابوس nightmare | غرور pride | قالیشویی carpet cleaner | جارو برقی vacuum cleaner | پاک‌کن eraser | پشت‌بوم roof | پشت بوم roof | پشت بام roof | پشه mosquito | پیغام message | بیسکوییت biscuits | خمیر دندان toothpaste | خمیر دندون toothpaste | مایع ظرفشویی dish soap | مایع دستشویی hand soap | پودر ماشین laundry powder | سیب‌زمینی سرخ‌کرده fries | کیف پول wallet | تکه piece | لقمه bite | قفل فرمان steering lock | دزدگیر car alarm | پیام صوتی voice message | ویس voice message | استیکر sticker | گروه خانوادگی family group | قرص خواب sleeping pill | قرص سرماخوردگی cold medicine | شربت سرفه cough syrup | سرماخوردگی cold | روز تولد birthday | کادو تولد birthday present | کادوی تولد birthday present | هدیه تولد birthday present | کیک تولد birthday cake | شماره کارت card number | شماره حساب account number | شماره تماس phone number | شماره پرونده file number | کد تأیید verification code | رمز عبور password | رمز پویا one-time password | قبض برق electricity bill | قبض گاز gas bill | قبض آب water bill | قبض تلفن phone bill | پول توجیبی pocket money | پول پیش deposit | صاحب خونه landlord | هم‌اتاقی roommate | هم‌خونه roommate | هم‌کلاسی classmate | هم‌کلاسیم classmate | کارت ورود به جلسه exam admission card | زنگ تفریح break | زنگ ورزش PE class | حیاط مدرسه schoolyard | سرویس مدرسه school bus | کیف مدرسه schoolbag | ناظم vice principal
فصل season, chapter | جلسه meeting, session | قیمت خانه house price* | قیمت مسکن house price* | کت jacket | پلاک license plate | درب door, lid | شرایط ثبت‌نام registration requirement* | مسئول فروش sales manager | مسئول انبار warehouse manager | مسئول پذیرش receptionist | قطع برق power outage | قطع آب water outage | قطع اینترنت internet outage | حیوانات خانگی pet* | آب لوله‌کشی tap water | هزینه دندانپزشکی dental cost* | شارژ گوشی phone battery | شارژ باتری battery | نظافت منزل house cleaning | دایناسور dinosaur | حومه شهر suburbs | شاگرد student, apprentice | عابر بانک ATM | پروفسور professor | پله stair* | نامه توصیه recommendation letter | پست سفارشی registered mail | نمرات grade* | ریز نمرات transcript | ریزنمرات transcript | یدکی spare one | بخیه stitch | آی‌سی‌یو ICU | ملافه sheet | جواب ام‌آر‌آی MRI result | جواب سونوگرافی ultrasound result | شیشه مربا jar of jam | سود وام loan interest | سود بانکی bank interest | کار نیمه‌وقت part-time job | کار تمام‌وقت full-time job | کار پاره‌وقت part-time job | صبر و حوصله patience | شیر خشک baby formula | بندر port | مدت اعتبار validity period | نقشه راه map | خانه‌دار housewife | چمدان دستی carry-on suitcase | ورزش exercise, sport | لکه spot, stain | رنگ مو hair color | مریضی illness | ملاقات meeting | جای خالی free spot | اتوبوس اشتباهی wrong bus | قطار اشتباهی wrong train | آدرس اشتباهی wrong address | سایز اشتباهی wrong size | رنگ اشتباهی wrong color | شماره اشتباهی wrong number | شانس قبولی chance of admission | بخش department, section | ساعت تحویل اتاق check-out time | پرداخت نقدی cash payment | بافت weaving | قبولی acceptance | دلار dollars | یورو euros | تومان tomans | ریال rials | پوند pounds | لیر liras | درهم dirhams
مدارس school* | منازل house* | افراد person* | اشخاص person* | اعضا member* | نتایج result* | تصاویر picture* | مسائل issue* | نکات point* | مراحل step* | دروس lesson* | مشاغل job* | کتب book* | اماکن place* | مناطق area* | مصارف use* | علائم symptom* | جلسات meeting* | امکانات amenity* | خواهران sister* | یاد memory | حواس attention | زمین floor, land | وقت خالی free time | آخرین قیمت best price | حداقل تعداد minimum quantity
حداقل تعداد سفارش minimum order quantity | شیر milk, tap | بند clause | زمینه field | رفیق friend | تحصیل studies
دیپلم high school diploma | پذیرش admission, reception | نسخه prescription, version, copy | شانه shoulder, comb | رشته major, noodles
خواننده singer | فیلم movie, video | عید New Year | نصف half | شیرینی sweets, sweetness | سامانه system | نمونه sample, example | دانشجوی ارشد master's student | تعطیلات vacation | کرایه fare, rent
سوئیت studio apartment | فامیل relative | چسب tape, glue | قند sugar | خانم woman | آقا man | شکستگی crack, fracture
دل heart, stomach | کمر back | حلقه ring | ناخن nail | لنز contact lenses | سیگار cigarette | همخانه roommate | معاون deputy
ورودی entrance | موجودی stock, balance | دفتر office, notebook | فیش receipt | مدرک document | واحد apartment, unit | پول money
جا place, room | جای پارک parking space | نتیجه result | پیشنهاد offer, suggestion | کار work | برنامه plan, app, program | قرار appointment
خط line | تخته board | مهر stamp | رسید receipt | پیام message | دستگاه machine, device | گوشت meat | اجرت wage | اتفاق incident
قسمت part | حساب account | موضوع subject | سر head | پشت back | صدا noise, voice, sound | حیوان خانگی pet | تمدید renewal
ادامه تحصیل further studies | مقطع level | مقطع دکتری doctoral level | روبان ribbon | سوشی sushi | پارکت parquet | کاشی کاری tiling
گچکار plasterer | باغبان gardener | وصیت‌نامه will | سند ازدواج marriage certificate | گواهی تولد birth certificate
دیپلم ریاضی math diploma | لیسانس bachelor's degree | فوق لیسانس master's degree | دکتری PhD | رساله dissertation
گرایش specialization | سرفصل syllabus | انصراف withdrawal | مرخصی تحصیلی academic leave | کارورزی internship
پایان خدمت military service completion card | اظهارنامه declaration | ترخیص clearance | ترخیص کالا customs clearance
کانتینر container | محموله shipment | بار cargo, luggage, time | نماینده representative | شراکت partnership | عمده‌فروشی wholesale
خرده‌فروشی retail | سفارش‌دهنده customer | تولیدی workshop | قطعات parts | قطعات یدکی spare parts | کمربند seatbelt, belt
جرثقیل tow truck | گواهینامه رانندگی driver's license | دکل tower | گوشی همراه cell phone | صفحه screen, page
صفحه لپ‌تاپ laptop screen | فلش مموری USB drive | لایک like | کامنت comment | یخچال فریزر fridge freezer | ظرفشویی dishwasher
اسپلیت air conditioner | توالت فرنگی toilet | چاه drain | لوله آب water pipe | سیم‌کشی wiring | کنتور meter | آیفون intercom, iPhone
کاناپه couch | کتابخانه library, bookcase | نرم‌کننده conditioner | جالباسی hanger | ترک crack | مگس fly | حشره insect
مار snake | طوطی parrot | همستر hamster | لاک‌پشت turtle | قلاده leash | بابابزرگ grandfather | مامان‌بزرگ grandmother | زن عمو aunt
زن دایی aunt | شوهر خاله uncle | شوهر عمه uncle | زن‌داداش sister-in-law | عروس bride, daughter-in-law | داماد groom, son-in-law
جاری sister-in-law | باجناق brother-in-law | پدرومادر parents | قیم guardian | نوجوان teenager | جوان young person
سالمند elderly person | بازنشسته retiree | سرویس service, school bus | راهنمایی middle school, guidance | اجازه‌نامه permission slip
تعهدنامه commitment letter | نامه معرفی introduction letter | عیدی New Year bonus, holiday gift | بیمه بیکاری unemployment insurance
سابقه experience | شیفت صبح morning shift | سرکارگر foreman | مدیر داخلی office manager | مهندس عمران civil engineer
مهندس برق electrical engineer | مهندس مکانیک mechanical engineer | روانپزشک psychiatrist | نوار مغز EEG
برگه آزمایش test result sheet | نسخه انگلیسی English version | بیماری قلبی heart disease | فشار خون بالا high blood pressure
صرع epilepsy | تومور tumor | غده lump | گرفتگی بینی stuffy nose | عطسه sneeze | خلط phlegm
تنگی نفس shortness of breath | تپش قلب palpitations | قفسه سینه chest | ساق shin | لوزه tonsil | زبان language, tongue | گونه cheek
دماغ nose | مثانه bladder | رحم uterus | رگ vein | عصب nerve | خال mole | زگیل wart | بریدگی cut | بثورات rash | التهاب inflammation
زردی jaundice | نفخ bloating | استفراغ vomiting | روکش crown | پرکردگی filling | قرص سردرد headache pill | ضد آفتاب sunscreen
دستگاه فشار خون blood pressure monitor | اسکوتر scooter | اسکیت skates | راکت racket | کتانی sneakers | کت شلوار suit | شلوارک shorts
روپوش uniform | چادر tent, chador | کوله backpack | ساعت hour, watch | جواهر jewelry | لاک nail polish | کوتاهی مو haircut
باشگاه ورزشی gym | سبزی‌فروشی greengrocer's | املاک real estate agency | اداره گذرنامه passport office | سفارت آلمان German embassy
سفارت ایران Iranian embassy | اقامت residence permit, stay | کارت اقامت residence card | پناهندگی asylum
وقت مصاحبه interview appointment | ضمانت guarantee | ضمانت‌نامه guarantee | تمکن مالی proof of funds | گواهی تمکن proof of funds
صورتحساب bill, bank statement | پرینت حساب bank statement | دستگاه پوز card reader | قرض loan | انتقال وجه money transfer
موجر landlord | خانه دو خوابه two-bedroom house | همکف ground floor | تراس terrace | ایوان porch | حیاط خلوت backyard | مزرعه farm
گلخانه greenhouse | دامداری livestock farming | بز goat | خروس rooster | اردک duck | بوقلمون turkey | محصول product, crop
برداشت harvest | نهال sapling | سم pesticide | آبیاری irrigation | تراکتور tractor | نعنا mint | گل کلم cauliflower
قرمه سبزی ghormeh sabzi | فسنجان fesenjan | دیزی dizi | فالوده faloodeh | گز gaz | سوهان sohan | باقلوا baklava | تنقلات snacks
گوشت خوک pork | کالباس cold cuts | ژامبون ham | ته‌مانده leftovers | عصرانه snack | سرآشپز chef | صورت غذا menu
میز دو نفره table for two | میز چهار نفره table for four | میز کنار پنجره table by the window | بلیط رفت و برگشت round-trip ticket
بلیط برگشت return ticket | بلیط یک‌طرفه one-way ticket | پرواز مستقیم direct flight | پرواز بعدی next flight
بار اضافه excess baggage | توریست tourist | مسافرخانه guesthouse | اتاق سه نفره triple room | کارت اتاق room key card
رو به دریا sea view | درجه degree | آلودگی pollution | بزرگراه highway | بن‌بست dead end | خط مترو metro line
داروخانه شبانه‌روزی 24-hour pharmacy | ویولن violin | تار tar | سه‌تار setar | سنتور santur | دف daf | خطاطی calligraphy
خوشنویسی calligraphy | عکاسی photography | سفالگری pottery | فرش ماشینی machine-made carpet | میناکاری enamelwork
خاتم‌کاری inlaid woodwork | قد height | خدمات پس از فروش after-sales service
نام و نام خانوادگی full name | فامیلی last name | اصل مدارک original documents | مترجم رسمی certified translator
فرم form | درخواست application, request | درخواست کار job application | توافق agreement | عقیده opinion
مشاجره argument | لطف favor | زحمت trouble | زحمات efforts | محبت kindness | مهمان نوازی hospitality | تلاش effort | سرگرمی hobby
تفریح fun | استراحت rest | مراسم افتتاحیه opening ceremony | افتتاحیه opening | عزاداری mourning | بهشت زهرا Behesht-e Zahra cemetery
یادگاری keepsake | گل flower, flowers | گلدان flower pot, vase | دود smoke | قلیان hookah | بچگی childhood | دوران کودکی childhood
خاطرات memories | مخارج expenses | سود profit, interest | تعداد quantity, number | نیمی half
 | باقیمانده remainder | مابقی rest | پهنای باند bandwidth | سرعت اینترنت internet speed
قطعی برق power outage | قطعی outage | قطعی آب water outage | شارژ charge, monthly fee | در اصلی main door | بازسازی renovation
تعمیرات repairs | سرویس‌کار technician | رنگ color, paint | شن sand | مصالح building materials | مصالح ساختمانی building materials
پروانه کسب business license | جواز کسب business license | مجوز permit | مقررات rules | قوانین rules | قوانین هتل hotel rules
موقعیت location | مسافت distance | ساعت کلاس class time | دوره زبان language course | آموزشگاه language school, institute
آموزشگاه زبان language school | آزمون زبان language test | لهجه accent | گرامر grammar | لغت word | زبان فرانسه French
زبان ترکی Turkish | ایتالیایی Italian | ژاپنی Japanese | کره‌ای Korean | کردی Kurdish | خانوم lady, wife
واسطه middleman | دلال broker | سهمیه quota | تعرفه tariff | تبلیغات advertising | چاپ printing | قرار ملاقات appointment
نوبت appointment, turn | بیمارستان دولتی public hospital | ساعت ملاقات visiting hours | مریض patient | بخش زنان women's ward
مسئول person in charge | خیریه charity | کمک مالی financial help | اهدا donation | اهدای خون blood donation | گروه خونی blood type
بدهکار debtor | سرقت theft | وسایل things, belongings | وسیله thing | لوازم supplies | اشیا objects | غریبه stranger | همدم companion
قوم و خویش relatives | ویزای دانشجویی student visa | مصاحبه ویزا visa interview
`
export const moreAdjectives = `
متفرقه unauthorized | حقیقی real | مقدماتی elementary | تخصصی specialized | دونفره، دو نفره double | ساختگی fake | محفوظ reserved | مخصوص special | مربوط related | مربوطه relevant | همگانی public | متنوع varied | معنوی spiritual | مسموم poisoned | مکرر repeated | پرمصرف power-hungry | یکنواخت monotonous | پیگیر persistent | منصفانه fair | بیزار tired | مظلوم oppressed | ظالم cruel | دانا wise | غریب strange | شایسته worthy | معاف exempt | مفقود lost | مسلمان Muslim | گرفتار busy | کوشا diligent | ناامید hopeless | واگیردار contagious | پرجمعیت crowded | تفت‌داده fried | پرکاربرد widely used | سالخورده elderly | مشخص specific | معقول reasonable
جلویی front | عقبی back | بغلی next-door
بلوکه blocked | به صرفه economical
اضافه extra | مقطوع fixed | زاپاس spare |مورد علاقه favorite | بی‌قرار restless
اشغال busy | رسیده ripe | مست drunk | مرده dead | ناامید hopeless | پررو cheeky | احمق stupid | دیوانه crazy | عاقل wise | شلخته untidy | بدقول unreliable | ناشناس unknown | تهرانی from Tehran | هم‌سن the same age | هم سن the same age | شبیه similar | باورنکردنی unbelievable | لذیذ delicious | لخت bare | مرغوب high-quality | قهر on bad terms | بیرونی outer | خوش‌برخورد friendly | بداخلاق bad-tempered | هم‌قد the same height | بی‌مزه tasteless | بی‌نمک unsalted | موجه excused | بیخود pointless | الکی pointless | حوصله‌سربر boring | خسته‌کننده tiring | دلچسب pleasant | باحال cool | خفن awesome | ضایع embarrassing | ناجور awkward | یخ‌زده frozen | لق loose | کج crooked | گم lost
تک نفره single | گشنه hungry | فروشی for sale | دست دوم second-hand | مسلط fluent | مخالف against | اولیه initial | خواب‌آور sleep-inducing | با کیفیت high-quality | باکیفیت high-quality | با کیفیت بالا high-quality | ارسالی shipped | دریافتی received | قبول valid | کار دست handmade | کاردست handmade | سازگار compatible | ممنوع forbidden | آرام quiet | بالایی upstairs | پایینی downstairs | دیگر other | کوچیک small | سخت difficult | ضروری necessary
ساده simple | خلوت quiet | ناراحت upset | شرمنده sorry | گیاهخوار vegetarian | محکم strong | امن safe | مشخص clear | سالم healthy
بی‌نظیر wonderful | نقد cash | خوش‌اخلاق friendly | مجدد repeated | ترک‌خورده cracked | فرسوده worn out
زنگ‌زده rusty | بو گرفته smelly | طوفانی stormy | مه‌آلود foggy | بهم‌ریخته messy | دیر late | زود early | منصفانه fair
معقول reasonable | زیاد too much | اورژانسی urgent | غیررسمی unofficial | مانده stale | وگان vegan | مسلمان Muslim | مسیحی Christian
یهودی Jewish | زرتشتی Zoroastrian | بهایی Baha'i | روزه fasting | مطلقه divorced | بیوه widowed | بالغ adult | سالخورده elderly
گرفتار busy | بیمار sick | ناخوش unwell | مصدوم injured | معلول disabled | بی‌حال weak | سرحال well | خوشرنگ nicely colored
خوش‌عطر fragrant | دلسوز caring | افسرده depressed | خوشبخت happy | متعجب surprised | پشیمان regretful | سخت‌کوش hardworking
پرتلاش hardworking | ماهر skilled | مطمئن reliable, sure | قابل اعتماد trustworthy | دروغگو dishonest | پولدار rich | ترک Turkish
کرد Kurdish | عرب Arab | افغان Afghan | افغانستانی Afghan | فارسی‌زبان Persian-speaking | انگلیسی زبان English-speaking
دست‌بافت handwoven | دوزبانه bilingual | اتوماتیک automatic | اتومات automatic | دنده‌ای manual | کرمی cream | فیروزه‌ای turquoise
نورگیر bright | ناامن unsafe | سرپایی outpatient | واگیردار contagious | حاد acute | ناآماده not ready | صحیح correct
متغیر variable | یکسان the same | بعید unlikely
عادی normal | کسل‌کننده boring | بانمک cute | خفه stuffy | رنگ‌شده dyed | قابل خوردن edible | قابل شرب drinkable | نو new | ناز cute | مسن elderly | ریز tiny | درشت large | قدکوتاه short
قد کوتاه short | زبر rough | مربع square | ناراحت‌کننده upsetting | نگران‌کننده worrying | امیدوارکننده promising
رنگارنگ colorful | یاسی lilac | بژ beige | آبی روشن light blue | آبی تیره dark blue | سبز روشن light green
سبز تیره dark green | به‌صرفه economical | بی‌اهمیت unimportant | فرعی secondary
ناتمام unfinished | محال impossible | نامعلوم unclear | مبهم vague | بدحال very ill | سرخ‌کرده fried
آب‌پز boiled | شکستنی fragile | هنری artistic | اقتصادی economic | ماهیانه monthly | سالیانه annual | تلفنی telephone
پرکار hardworking | زحمتکش hardworking | ترسو cowardly | راستگو honest | درستکار honest | وفادار loyal
بی‌مسئولیت irresponsible | دلگیر gloomy | ناآشنا unfamiliar | مشهور famous | تحصیل‌کرده educated | تحصیلکرده educated
باسواد literate | بی‌سواد illiterate | غیرقابل قبول unacceptable | قابل توجه considerable | قابل تعمیر repairable
قابل فهم understandable | قابل انتقال transferable | قابل دسترس accessible | در دسترس available
دردسترس available | مختلف different | اخیر recent | وسطی middle | روبه‌رویی opposite | ترکیه‌ای Turkish | هندی Indian
آسیایی Asian | عراقی Iraqi | آهنی iron | پارچه‌ای fabric | بچه‌گانه children's | یکبارمصرف disposable
یکبار مصرف disposable | یک‌بار مصرف disposable | مستعمل used | آکبند brand new | نایاب rare
پرانرژی energetic | پر انرژی energetic | وسواسی obsessive | حسود jealous | مغرور proud | بی‌نظم disorganized
شیطان naughty | لوس spoiled | مبله‌شده furnished | بازسازی‌شده renovated | کم‌هزینه low-cost
پرهزینه costly | پر هزینه costly | کم‌درآمد low-income | زودرنج sensitive | ایمن safe | کشنده deadly | فلج paralyzed
گناهکار guilty | زندانی imprisoned | بی‌طرف neutral | صمیمی close | رمانتیک romantic | عاشقانه romantic | غم‌انگیز sad
بی‌درد painless | بدون درد painless | نارس unripe | چروک wrinkled | لک‌دار stained | گل‌دار floral | گلدار floral
راه‌راه striped | چهارخانه checkered
`
export const moreNames = `
عباس Abbas | بندر عباس Bandar Abbas | سبلان Sabalan | اردبیل Ardabil | گیلان Gilan | مازندران Mazandaran | خراسان Khorasan | بلوچستان Baluchestan | زاهدان Zahedan | آبادان Abadan | خوزستان Khuzestan | لرستان Lorestan | کردستان Kurdistan | ایلام Ilam | یاسوج Yasuj | سمنان Semnan | بیرجند Birjand | بجنورد Bojnord | چابهار Chabahar | رامسر Ramsar | چالوس Chalus
سوئد Sweden | سوئیس Switzerland | هلند the Netherlands | بلژیک Belgium | اتریش Austria | لهستان Poland | مجارستان Hungary | یونان Greece | پرتغال Portugal | نروژ Norway | دانمارک Denmark | فنلاند Finland | ایرلند Ireland | اسکاتلند Scotland | انگلیس England | بریتانیا Britain | اوکراین Ukraine | گرجستان Georgia | ارمنستان Armenia | آذربایجان Azerbaijan | تاجیکستان Tajikistan | افغانستان Afghanistan | پاکستان Pakistan | کویت Kuwait | امارات the Emirates | عربستان Saudi Arabia | لبنان Lebanon | سوریه Syria | مصر Egypt | کره جنوبی South Korea | تایلند Thailand | مالزی Malaysia | اندونزی Indonesia | برزیل Brazil | آرژانتین Argentina | مکزیک Mexico | نیوزیلند New Zealand
مونیخ Munich | هامبورگ Hamburg | فرانکفورت Frankfurt | کلن Cologne | وین Vienna | زوریخ Zurich | رم Rome | میلان Milan | مادرید Madrid | بارسلونا Barcelona | آمستردام Amsterdam | بروکسل Brussels | استکهلم Stockholm | مسکو Moscow | آنکارا Ankara | ازمیر Izmir | آنتالیا Antalya | تفلیس Tbilisi | ایروان Yerevan | باکو Baku | دوحه Doha | مسقط Muscat | ونکوور Vancouver | مونترال Montreal | نیویورک New York | لس‌آنجلس Los Angeles | سیدنی Sydney | ملبورن Melbourne | پکن Beijing | شانگهای Shanghai | توکیو Tokyo
کریم Karim | اکبر Akbar | اصغر Asghar | ناصر Naser | منصور Mansour | جمشید Jamshid | داریوش Dariush | کوروش Kourosh | سامان Saman | سهیل Soheil | آرمین Armin | شایان Shayan | کیان Kian | پیمان Peyman | فرزاد Farzad | بهنام Behnam | مهران Mehran | سیاوش Siavash | پدرام Pedram | پرویز Parviz | منیژه Manijeh | فریبا Fariba | پروین Parvin | معصومه Masoumeh | اعظم Azam | طاهره Tahereh | مرضیه Marzieh | فاطمه Fatemeh | شهلا Shahla | سمیه Somayeh | زینب Zeinab | الناز Elnaz | ملیکا Melika | شقایق Shaghayegh | مژگان Mojgan
پارس Pars | واتس‌اپ WhatsApp | فیسبوک Facebook | لینکدین LinkedIn | جیمیل Gmail | پی‌پال PayPal | بوکینگ Booking | نتفلیکس Netflix
`

const form = (infinitive: string, tense: VerbForm['tense']): VerbForm => ({
  infinitive,
  tense,
  person: 2,
  isNegative: false,
})
const endings = { م: 0, ی: 1, ه: 2, یم: 3, ید: 4, ین: 4, ن: 5 } as const
/** «میفتیم», «وایسادم» */
const personal = (before: string, stem: string, infinitive: string, tense: VerbForm['tense']) =>
  Object.entries(endings).map(([ending, person]): [string, VerbForm] => [
    before + stem + ending,
    { ...form(infinitive, tense), person },
  ])

/** Verbs of which people write only these forms; with all of them «ترکی» would be no language. */
export const moreForms = new Map<string, VerbForm>([
  ['میدید', { ...form('دادن', 'present'), person: 4 }],
  ['نمیدید', { ...form('دادن', 'present'), person: 4, isNegative: true }],
  ['میچکد', form('چکیدن', 'present')],
  ['میچکه', form('چکیدن', 'present')],
  ...personal('می', 'فت', 'افتادن', 'present'),
  ...personal('وای', 'ساد', 'ایستادن', 'perfect'),
  ...personal('وای', 'س', 'ایستادن', 'wish'),
  ['دار', { ...form('داشتن', 'present'), person: 1 }],
  ['وایسا', { ...form('ایستادن', 'wish'), person: 1 }],
  ['وایستا', { ...form('ایستادن', 'wish'), person: 1 }],
  ...personal('', 'برید', 'بریدن', 'past'),
  ['برگردوند', form('برگرداندن', 'past')],
])
