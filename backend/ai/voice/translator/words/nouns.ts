/** Entries are separated by "|". Where one side has several words, the first is used for translating into it. */
export const nouns = `
سفارش order | کتونی sneakers | سایز size | سناریو script | فروشگاه، مغازه shop, store | محصول product | کالا item, goods | قیمت price | هزینه cost, expense | مبلغ amount
پول money | تومان toman | ریال rial | دلار dollar | درصد percent | پرداخت payment | خرید purchase, shopping | فروش sale, sales
تخفیف discount | کد code | رمز password | حساب account | کارت card | شماره، عدد number | تلفن phone, telephone | گوشی، موبایل phone, cellphone
ایمیل email | پیام message | پیامک text message, SMS | نامه letter | متن text | فایل file | عکس photo, picture | تصویر image | ویدئو video
صدا sound, voice | موسیقی music | آهنگ song | فیلم film, movie | سریال series | کتاب book | مقاله article | گزارش report | مطلب post
خبر news | پژوهش، تحقیق research, study | منبع source | نتیجه result | پرسش، سؤال question | پاسخ، جواب answer, reply, response
درخواست request | پیشنهاد suggestion, offer, proposal | شکایت complaint | نظر opinion, comment | موضوع subject, topic | عنوان title
بخش section, part, department | قسمت part | صفحه page, screen | خط line | جمله sentence | واژه، کلمه word | زبان language | ترجمه translation
معنی meaning | نسخه version | مدل model | نوع type, kind | اندازه size | رنگ color, colour | شکل shape | وزن weight | طول length
خانه house, home | اتاق room | دفتر office | اداره office | شرکت company | سازمان organization | بانک bank | مدرسه school | دانشگاه university
بیمارستان hospital | کلینیک clinic | مطب doctor's office | رستوران restaurant | کافه cafe | هتل hotel | فرودگاه airport | ایستگاه station | بازار market
موزه museum | پارک park | باغ garden | مسجد mosque | میدان square | خیابان street | شهر city, town | کشور country | ایران Iran | تهران Tehran
اصفهان Isfahan | شیراز Shiraz | جهان، دنیا world | مسیر route | راه way | جاده road | نقشه map | نشانی، آدرس address | محل، جا place
ماشین car | اتوبوس bus | قطار train | هواپیما plane, airplane | تاکسی taxi | دوچرخه bicycle, bike | بلیت ticket | سفر trip, travel, journey
گذرنامه passport | ویزا visa | چمدان suitcase | کیف bag | لباس clothes | کفش shoe | کلید key | در door | پنجره window | میز table, desk | صندلی chair
تخت bed | چراغ lamp, light | آشپزخانه kitchen | غذا food | صبحانه breakfast | ناهار lunch | شام dinner | نان bread | برنج rice | مرغ chicken
گوشت meat | ماهی fish | سبزی vegetable, vegetables | میوه fruit | سیب apple | سیب‌زمینی potato | پنیر cheese | تخم‌مرغ egg | روغن oil | نمک salt | شکر sugar
آب water | چای tea | قهوه coffee | شیر milk | لیوان glass | فنجان cup | آدم، شخص person | مردم people | نفر person | فرد individual | افراد people
مرد man | زن woman | کودک، بچه child, kid | پسر boy, son | دختر girl, daughter | پدر father, dad | مادر mother, mom | برادر brother | خواهر sister
خانواده family | دوست friend | همسایه neighbor | مهمان guest | همکار colleague, coworker | مدیر manager | رئیس boss | کارمند employee | کارکنان staff
مشتری customer | خریدار buyer | فروشنده seller | استاد professor | معلم teacher | دانشجو، دانش‌آموز student | پزشک، دکتر doctor | پرستار nurse
مهندس engineer | وکیل lawyer | راننده driver | پلیس police | نویسنده writer, author | کارشناس expert | کاربر user | عضو member | تیم team | گروه group
آقا sir | خانم lady, madam | کار work, job | شغل job | پروژه project | وظیفه task, duty | جلسه meeting | قرار appointment | قرارداد contract
مهارت skill | تجربه experience | رزومه resume, CV | حقوق salary | مرخصی leave | استخدام hiring | همکاری cooperation, collaboration | تصمیم decision
برنامه plan, program, app | نرم‌افزار software | سایت، وب‌سایت site, website | اینترنت internet | شبکه network | لینک link | رایانه، کامپیوتر computer
لپ‌تاپ laptop | صفحه‌کلید keyboard | دوربین camera | باتری battery | شارژ charge, credit | اشتراک subscription | اعتبار credit | موجودی balance
کیف پول wallet | فاکتور invoice | رسید receipt | گارانتی warranty | بسته package | بسته‌بندی packaging | ارسال shipping, delivery | تحویل delivery
پیک courier | پست post, mail | انبار warehouse | فهرست list, menu | سبد basket, cart | پشتیبانی support | راهنما guide | راهنمایی guidance
خدمت service | خدمات services | کیفیت quality | مشکل problem, issue | خطا، اشتباه error, mistake | دلیل reason | علت cause | راه‌حل solution
نیاز need | هدف goal, aim | فکر thought | ایده idea | نکته point, tip | مثال، نمونه example, sample | تفاوت، فرق difference | شرایط conditions, terms
شرط condition | قانون law, rule | حق right | امنیت security, safety | سلامت، سلامتی health | بیماری illness, disease | درد pain | سردرد headache | دارو medicine, drug
قرص pill | آزمایش test | نوبت turn, appointment | بیمه insurance | زمان time | وقت time | ساعت hour, clock, o'clock | دقیقه minute | ثانیه second | لحظه moment
روز day | شب night | صبح morning | ظهر noon | عصر afternoon, evening | هفته week | ماه month, moon | سال year | تاریخ date, history | تقویم calendar
شنبه Saturday | یکشنبه Sunday | دوشنبه Monday | سه‌شنبه Tuesday | چهارشنبه Wednesday | پنجشنبه Thursday | جمعه Friday | تعطیلات holiday, holidays, vacation
بهار spring | تابستان summer | پاییز autumn, fall | زمستان winter | هوا weather, air | باران rain | برف snow | آفتاب sunshine | خورشید sun | باد wind
دریا sea | کوه mountain | رودخانه river | جنگل forest | درخت tree | گل flower | گربه cat | سگ dog | پرنده bird | اسب horse
چیز thing | کسی someone, anyone, somebody | چیزی something, anything | همگی everyone, everybody | دست hand | پا foot, leg | سر head | چشم eye | گوش ear | دندان tooth | قلب، دل heart | صورت face | مو hair | بدن body | خون blood
خواب sleep | بازی game | بازیکن player | ورزش sport, exercise | فوتبال football, soccer | هدیه gift, present | تولد birthday | عروسی wedding | جشن party, celebration
زندگی life | مرگ death | عشق love | امید hope | ترس fear | خنده laugh | اسم، نام name | سن age | داستان story | شعر poem | تکرار repetition
آغاز، شروع start, beginning | پایان end | آینده future | گذشته past | مرحله، قدم step, stage | تغییر change | فرصت chance, opportunity | تمرین practice
یادگیری learning | آموزش training, education | درس lesson | کلاس class | ریاضی math | امتحان exam | تمرکز focus, concentration | بهره‌وری productivity | دورکاری remote work
محتوا content | تبلیغ advertisement, ad | برند brand | رقیب competitor | سود profit, benefit | ضرر loss | بودجه budget | سهم share | بدهی debt | وام loan
مالیات tax | افت drop | افزایش increase | کاهش decrease | کمک help | استفاده use | بررسی review | جست‌وجو search | انتخاب choice | مقایسه comparison
احترام respect | اجازه permission | اطلاعات information, data | جزئیات details | مدرک، مدارک document | پرونده file, case | فرم form | امضا signature | یادداشت note
تأخیر delay | مهلت deadline | صف queue | طرح، طراحی design | رنگ‌آمیزی painting | نور light | آتش fire | هوش intelligence | ابزار tool | دستگاه device, machine
کشف discovery | ارتباط connection, communication | گفت‌وگو conversation, chat | تماس call, contact | شرح description | توضیح explanation | مشخصات specifications
برگشت return | بازگشت return | مصرف consumption | اثر effect | عامل factor | عمر lifetime | نیمه half | نصف half | بقیه rest | میانه middle
چاپخانه printer | مهربانی kindness | مهمانی party | همسر spouse, husband, wife | نوزاد baby | پروانه butterfly | دوره course | چرت nap | فروشگاه‌دار shopkeeper
حال mood | خودش itself | خودتان yourself | خودم myself | خودشان themselves | خودمان ourselves | یکی one | دیگری another one | دیگران others | حساب کاربری، اکانت account | سرور server
منطقه region, area | فاصله distance | هویت identity | ورود entry, sign-in | خروج exit | خروجی output | ورودی input | بازده return | الگو pattern | تعداد quantity | درگاه gateway | واحد unit | شناسه ID | کنسول console
ظرفیت capacity | تیکت ticket | دعوت invitation | انتظار waiting | وجه funds | پروفایل profile | اصلاح correction | خلاصه summary | ویرایش edit | مرور overview | تأیید confirmation | پیگیری tracking, follow-up | یادآوری reminder
اختلاف disagreement | شواهد evidence | گزینه option | عملکرد performance | هماهنگی coordination | کسب‌وکار business | پاسخگویی response time | معیار criterion | کپی copy | لحن tone | اعتماد trust | حضور presence | ارزیابی evaluation
مورد case | موارد cases | امکان possibility | امکانات features | مرکز center | ساختار structure | اساس basis | حوصله patience | شکیبایی patience | حریم privacy | انتقال transfer | دستیار assistant | ربات robot, bot | معرفی introduction
شخصیت character | چهره face | پس‌زمینه background | مناسبت occasion | آژانس agency | بوق tone | تلفظ pronunciation | صحنه scene | نگهداری storage | انتشار publication | مدت duration | میانگین average | فناوری technology | داوطلب volunteer
گفتار speech | حرف word, talk | سن‌وسال age | ستاره star | سپاس thanks | احوال‌پرسی greeting | نصیحت advice | مهارت‌آموزی training | نقش role | فضا space | حالت mode, state | دسترس reach | دسترسی access | بودجه‌بندی budgeting | حذف deletion
استوری story | کپشن caption | هشتگ hashtag | لوگو logo | اسلاید slide | پوشه folder | پلن plan | ابزارک widget | جزوه handout | آزمون quiz, exam | پاسخ‌نامه answer sheet | فلش‌کارت flashcard | رویداد event | نشانه sign | سند document
قدمت age | بازخورد feedback | استاندارد standard | مقصد destination | مبدأ origin | بیننده viewer | خواننده reader | شنونده listener | گوینده speaker | شاخص index | نرخ rate | تورم inflation | ارز currency | طلا gold | نقره silver | یورو euro
صبر patience | عجله hurry | شوخی joke | راز secret | قول promise | آرزو wish | رؤیا dream | احساس feeling | شادی joy | غم sorrow | خشم anger | آرامش calm | سکوت silence | فریاد shout | لبخند smile | اشک tear | بوسه kiss | آغوش hug
قاشق spoon | چنگال fork | چاقو knife | بشقاب plate | یخچال fridge | اجاق stove | فر oven | سینی tray | سوپ soup | سالاد salad | کباب kebab | خورش stew | ماست yogurt | کره butter | عسل honey | مربا jam | فلفل pepper | پیاز onion | سیر garlic
پیراهن shirt | شلوار trousers, pants | کت coat | کلاه hat | دستکش glove | جوراب sock | عینک glasses | ساعت‌ساز watchmaker | انگشتر ring | گردنبند necklace | چتر umbrella | پتو blanket | بالش pillow | حوله towel | صابون soap | مسواک toothbrush
تلویزیون television, TV | رادیو radio | شارژر charger | کابل cable | چاپگر printer | صفحه‌نمایش display | حافظه memory | پردازنده processor | برنامه‌نویس programmer | طراح designer | عکاس photographer | آشپز cook, chef | نقاش painter | خیاط tailor
آپارتمان apartment, flat | آسانسور elevator, lift | پله stair | حیاط yard | سقف ceiling, roof | دیوار wall | زمین ground, floor | پارکینگ parking | اجاره rent | صاحب‌خانه landlord | مستأجر tenant | محله neighborhood | روستا village | پل bridge
وارنلو Varnelo | تلگرام Telegram | اینستاگرام Instagram | گوگل Google | اپل Apple | آمازون Amazon | مایکروسافت Microsoft | ویندوز Windows | ایکس‌باکس Xbox | پلی‌استیشن PlayStation | اسپاتیفای Spotify | یوتیوب YouTube | آیفون iPhone | سامسونگ Samsung
استیم Steam | گیفت gift | آمریکا America | ترکیه Turkey | آلمان Germany | فرانسه France | انگلستان England | کانادا Canada | چین China | هند India | ژاپن Japan | اروپا Europe | آسیا Asia | سارا Sara | نیلوفر Niloufar | رضایی Rezaei | رستمی Rostami
لغو cancellation | ثبت registration | دریافت receipt | تبدیل conversion | ادامه continuation, rest | حل solving | تعریف definition | مدیریت management | تحلیل analysis | پردازش processing | درآمد income | کمیسیون commission | مجموعه collection
فعال‌سازی activation | تصمیم‌گیری decision-making | برنامه‌ریزی planning | به‌روزرسانی update | بازنویسی rewriting | نگارش wording | خوش‌آمدگویی greeting | پیش‌نمایش preview | اطلاع‌رسانی notice | راه‌اندازی launch | استدلال reasoning | خیال imagination
جدول table, chart | درجه degree | حجم volume | اینچ inch | مگابایت megabyte | نمایشگر display | جان soul | اصل principle | قالب template | رقم digit | نگاه look | وضع situation | گام step | نقطه point, dot | شیوه method | رد rejection | ترافیک traffic
نظارت supervision | خطر danger, risk | اختراع invention | روایت story | حد limit | امور affairs | اپراتور operator | جنگ war | دانلود download | نمایش show | الماس diamond | انقضا expiry | موافقت agreement | میل wish | ترتیب order | خرج spending
دردسر trouble | ظاهر appearance | باطن inside | علاقه interest | توجه attention | توانایی ability | موفقیت success | شکست failure | رشد growth | توسعه development | پیشرفت progress | مقدار amount | سطح level | کف floor | گوشه corner | لبه edge
`
