/**
 * An infinitive, its present stem where that isn't the rest without "یدن", and the English verb. Those of two words take
 * the stem of their second one.
 */
export const verbs = `
پیدا کردن find | کردن کن do | شدن شو become | دادن ده give | گرفتن گیر take, get | زدن زن hit | داشتن دار have, contain | رفتن رو go | آمدن آی come | آوردن آور bring | بردن بر carry
گفتن گوی say, tell | پرسیدن ask | فرستادن فرست send | خریدن buy | فروختن فروش sell | دیدن بین see | شنیدن شنو hear | خواندن خوان read | نوشتن نویس write | دانستن دان know
خواستن خواه want | توانستن توان can | رسیدن arrive, reach | ماندن مان stay, remain | گذاشتن گذار put | برداشتن بردار pick up | ساختن ساز make, build | خوردن خور eat | نوشیدن drink | پختن پز cook
خوابیدن sleep | نشستن نشین sit | ایستادن ایست stand | دویدن دو run | شناختن شناس know | فهمیدن understand | یافتن یاب find | گشتن گرد turn | بستن بند close | شستن شوی wash
پوشیدن wear | خندیدن laugh | ترسیدن fear | پذیرفتن پذیر accept | انداختن انداز throw | کشیدن pull | شکستن شکن break | سوختن سوز burn | نمودن نمای do
سنجیدن measure | باریدن بار rain | سپردن سپار entrust | چسباندن چسبان paste | آموختن آموز learn | جنگیدن fight | رساندن رسان deliver
کار کردن work | تماس گرفتن call, contact | زنگ زدن phone | صحبت کردن speak, talk | حرف زدن talk | فکر کردن think | سعی کردن، تلاش کردن try | شروع کردن start, begin | شروع شدن start
تمام کردن finish | تمام شدن finish, end | باز کردن open | باز شدن open | استفاده کردن use | کمک کردن help | پیدا شدن be found | انتخاب کردن choose, select
وارد کردن enter | وارد شدن enter, sign in, log in | خارج شدن exit, exit | ارسال کردن send, ship | ارسال شدن be sent | دریافت کردن receive | پرداخت کردن pay | پرداخت شدن be paid | لغو کردن cancel | لغو شدن be cancelled
تأیید کردن confirm | تأیید شدن be confirmed | ثبت کردن register, record | ثبت شدن be registered | حذف کردن delete, remove | حذف شدن be deleted | اضافه کردن add | اضافه شدن be added | تغییر دادن change | تغییر کردن change
عوض کردن change, replace, exchange | عوض شدن change | درست کردن fix, make | حل کردن solve | حل شدن be solved | بررسی کردن check, review | بررسی شدن be checked | امتحان کردن try, test | انجام دادن do, perform | انجام شدن be done
پاسخ دادن، جواب دادن answer, reply | توضیح دادن explain | نشان دادن show | پیشنهاد دادن، پیشنهاد کردن suggest, offer | اجازه دادن allow, let | ادامه دادن continue | گزارش دادن report | خبر دادن inform | سفارش دادن order | تحویل دادن deliver
تحویل گرفتن pick up | یاد گرفتن learn | یاد دادن teach | تصمیم گرفتن decide | عکس گرفتن photograph | قرض گرفتن borrow | دوست داشتن like, love | نیاز داشتن need | وجود داشتن exist | امید داشتن hope
صبر کردن wait | منتظر ماندن wait | بازی کردن play | زندگی کردن live | سفر کردن travel | استراحت کردن rest | خرید کردن shop | ترجمه کردن translate | جست‌وجو کردن search | مقایسه کردن compare
آماده کردن prepare | آماده شدن be ready | برگزار شدن take place | برگزار کردن hold | فراموش کردن forget | گم کردن lose | احساس کردن feel | قبول کردن accept | رد کردن reject, refuse | تشکر کردن thank
دعوت کردن invite | ملاقات کردن meet | ذخیره کردن save | چاپ کردن print | پر کردن fill | خالی کردن empty | روشن کردن turn on | خاموش کردن turn off | نصب کردن install | دانلود کردن download
بهتر شدن improve | بهتر کردن improve | زیاد کردن increase | کم کردن reduce, decrease | کم شدن decrease, drop | جمع کردن collect | مطالعه کردن study | تمرین کردن practice | تولید کردن produce | منتشر کردن publish
پس دادن return, give back, refund | نگه داشتن keep | اعلام کردن announce | تبدیل کردن convert | تبدیل شدن turn | معرفی کردن introduce | اعتماد کردن trust | حرف زدن talk | مرور کردن review | رسیدگی کردن attend to | جبران کردن make up for | پیگیری کردن follow up | ضبط کردن record | تمدید کردن renew | واریز کردن deposit | خلاصه کردن summarize | ویرایش کردن edit | اصلاح کردن correct | فعال کردن activate | کپی کردن copy | رها کردن abandon
پرواز کردن fly | شمردن شمار count | پوشاندن پوشان cover | سوزاندن سوزان burn | گذراندن گذران spend | پاشیدن sprinkle | بلعیدن swallow | ماساژ دادن massage
حضور داشتن be present | از دنیا رفتن pass away | طول کشیدن take | ادامه داشتن continue | مردن میر die | ری‌استارت کردن restart | گیر کردن get stuck | تشکیل شدن take place | دعا کردن pray | عمل شدن have surgery | جراحی شدن have surgery | پیوست کردن attach | به اشتراک گذاشتن share | سروصدا کردن make noise | غذا خوردن eat | تلاش کردن try | بستری شدن be hospitalized | پس گرفتن get back | بهتر شدن get better | خوب شدن get well | ثبت‌نام کردن register | تحویل شدن be delivered | تحویل دادن deliver | واریز شدن be deposited | افزایش یافتن increase | کاهش یافتن decrease | افزایش پیدا کردن increase | کاهش پیدا کردن decrease | رزرو کردن book, reserve | رزرو شدن be booked | شرکت کردن attend | نوبت گرفتن make an appointment | تعمیر کردن repair, fix | تعمیر شدن be repaired | تمیز کردن clean | قطع کردن disconnect | وصل کردن connect | وصل شدن be connected
مراجعه کردن visit | امضا کردن sign | مصرف کردن use | مهر کردن stamp | پخش کردن play | خراب شدن break down | خراب کردن break | تصادف کردن have an accident | ازدواج کردن get married | فوت کردن pass away | فوت شدن pass away | استعفا دادن resign | استخدام کردن hire | استخدام شدن be hired
قبول شدن pass | رد شدن be rejected | پذیرفته شدن be accepted | موکول شدن be postponed | موکول کردن postpone, move | دیر کردن be late | تأخیر داشتن be delayed | رانندگی کردن drive | پارک کردن park | سوار شدن get on | پیاده شدن get off | حرکت کردن leave
آپلود کردن upload | بارگذاری کردن upload | باز پس گرفتن take back | مرجوع کردن return | مرجوع شدن be returned | کنسل کردن cancel | کنسل شدن be cancelled | پیشنهاد کردن recommend | توصیه کردن recommend | تبریک گفتن congratulate | تسلیت گفتن offer condolences | قول دادن promise | قرض دادن lend
اجاره کردن rent | اجاره دادن rent out | هدیه دادن give | ایمیل زدن email | پیام دادن message | پیامک زدن text | پیامک کردن text | چک کردن check | مسدود کردن block | مسدود شدن be blocked | منقضی شدن expire | فعال شدن be activated | غیرفعال کردن deactivate | غیرفعال شدن be deactivated
گریه کردن cry | سرفه کردن cough | درد کردن hurt | حمایت کردن support | تست کردن test | تکمیل کردن complete | تکمیل شدن be completed | نصب شدن be installed | ورزش کردن exercise | آشپزی کردن cook | فارغ‌التحصیل شدن graduate | درس خواندن study | درس دادن teach | درک کردن understand | متوجه شدن understand, notice
بیدار شدن wake up | عجله کردن hurry | اشتباه کردن make a mistake | برگشتن برگرد return, come back | برگرداندن برگردان return | همراه داشتن bring along | دنبال کردن follow | کنار گذاشتن put away
کامل کردن complete | متصل شدن be connected | متصل کردن connect | اتصال دادن connect | بازیابی کردن restore | بازیابی شدن be restored | به‌روز شدن be updated | فشار دادن press | لمس کردن touch | هشدار دادن warn | ضمانت کردن guarantee | انکار کردن deny | تکذیب کردن deny | اعتراف کردن admit | ثابت کردن prove | متهم کردن accuse | دستگیر کردن arrest | دستگیر شدن be arrested | جریمه کردن fine | جریمه شدن be fined | جست‌وجو شدن be searched | جایگزین کردن replace | تحقیق کردن research | آزمایش کردن test | آزمایش دادن have a medical test | درمان کردن treat | درمان شدن be treated | واکسن زدن get vaccinated | استفراغ کردن vomit | بالا آوردن vomit | عطسه کردن sneeze | زخمی شدن be injured | حمل کردن carry | تخلیه کردن unload | جا گذاشتن leave behind | جا ماندن be left behind | عقب افتادن be postponed | عقب انداختن postpone | به تعویق انداختن postpone | به تعویق افتادن be postponed | به پایان رسیدن end | پایان یافتن end | خاتمه دادن terminate | تمدید شدن be renewed | فسخ کردن terminate | فسخ شدن be terminated | بسته‌بندی شدن be packed | پیشنهاد شدن be suggested | توصیه شدن be recommended | مسافرت کردن travel | مسافرت رفتن travel | قدم زدن walk | پیاده رفتن walk | شنا کردن swim | آواز خواندن sing | نقاشی کردن paint | آموزش دادن teach, train | آموزش دیدن be trained | افتخار کردن be proud | دعوا کردن argue | قهر کردن fall out, sulk | بغل کردن hug | آرزو کردن wish
زمان بردن take | پزشکی خواندن study medicine | حقوق خواندن study law | نوبت گرفتن get an appointment | سرقت کردن steal | سرقت شدن be stolen | برنده شدن win | اعتبار داشتن be valid | گم شدن get lost | مرخص شدن be discharged | فعالیت کردن operate | دوام آوردن last | پر کردن fill in, fill out | زایمان کردن give birth | تماس گرفتن call back | بلد بودن know | لازم داشتن need | افتخار کردن be proud | خطا دادن give an error | وقت بردن take | وقت گرفتن make an appointment | تخفیف دادن give a discount | تخفیف گرفتن get a discount | پول دادن pay | پول گرفتن charge money | تاکسی گرفتن take a taxi | امتحان دادن take an exam | نمره گرفتن get a grade | از دست دادن miss, lose | به دست آوردن obtain, get | به یاد آوردن remember | یادداشت کردن write down | آب رفتن shrink | ورم کردن swell | شکست خوردن fail | سرما خوردن catch a cold | غذا دادن feed | آب دادن water | لباس پوشیدن get dressed | دوش گرفتن take a shower | حمام کردن take a shower | خیس کردن soak | تکان دادن shake | ریختن ریز pour | خاموش و روشن کردن restart | کارت به کارت کردن transfer | انتقال دادن transfer | منتقل کردن transfer | بستری کردن hospitalize | ترجیح دادن prefer | عادت داشتن be used to | قصد داشتن intend | اشاره کردن mention | پیشنهاد داشتن have a suggestion | پس فرستادن send back | باز گذاشتن leave open | سر زدن visit, drop by | بازنشسته شدن retire | متولد شدن، به دنیا آمدن be born
فرق داشتن differ | علاقه داشتن be interested | علاقه‌مند بودن be interested | فوت کردن pass away | درخواست دادن apply | درخواست کردن request | به‌روزرسانی کردن، آپدیت کردن update | خرد کردن chop | سرخ کردن fry | مخلوط کردن mix | هم زدن stir | جوشاندن جوشان boil | جوشیدن جوش boil | آب کردن melt | سرو کردن serve | خنک کردن cool
نگهداری کردن store | نگهداری شدن be stored | مراقبت کردن take care | بیمه کردن insure | شکایت کردن complain | عذرخواهی کردن apologize | معذرت خواستن apologize | احترام گذاشتن respect | لذت بردن enjoy | اضافه کردن add | تأکید کردن emphasize | موافقت کردن agree | مخالفت کردن object | مهاجرت کردن emigrate | ترک کردن leave | تولد گرفتن celebrate | جشن گرفتن celebrate
بسته شدن close | قفل کردن lock | قفل شدن be locked | پست کردن mail, post | بسته‌بندی کردن pack, wrap | بسته‌بندی شدن be packed | صادر کردن issue | صادر شدن be issued | تضمین کردن guarantee | پیشرفت کردن make progress | رشد کردن grow | شکایت داشتن complain | تلفن کردن phone | آتش گرفتن catch fire | زمین خوردن fall | لیز خوردن slip | سقوط کردن fall | نفس کشیدن breathe | سیگار کشیدن smoke | خون دادن donate blood | آسیب دیدن be damaged | آسیب زدن damage | کرایه کردن rent | مصاحبه کردن interview | مشورت کردن consult | ارائه دادن، ارائه کردن present, provide | تهیه کردن prepare | پذیرایی کردن serve | همکاری کردن cooperate | مدیریت کردن manage | طراحی کردن design | بازدید کردن visit | سوار کردن pick up | شارژ کردن charge | شارژ شدن charge | هک شدن be hacked | کلیک کردن click | اسکن کردن scan | پشتیبانی کردن support | تعطیل کردن close | تعطیل شدن close | محاسبه کردن calculate | اندازه گرفتن measure | کاهش دادن reduce | افزایش دادن increase | کوتاه کردن shorten | بلند کردن lift | آویزان کردن hang | اتو کردن iron | سفید کردن bleach | خشک کردن dry | گرم کردن heat | سرد کردن cool | روشن شدن turn on | خاموش شدن turn off | پنهان کردن hide | افتادن افت fall | تماشا کردن watch | دروغ گفتن tell a lie, lie | سرد شدن get cold | گرم شدن get warm | تمدید کردن extend | بحث کردن discuss | بالا رفتن go up | پایین آمدن go down | پاک کردن delete | پرو کردن try on | پیگیری کردن track | برداشت کردن withdraw | کم کردن turn down | ترک کردن quit | نگاه کردن look at
دزدیدن steal | دوختن دوز sew | بافتن باف knit | چکه کردن leak | نشت کردن leak | پارس کردن bark | جارو کردن sweep | مرتب کردن tidy | رنگ کردن paint | محکم کردن tighten | شل کردن loosen | پاره کردن tear | داد زدن shout | جیغ زدن scream | لبخند زدن smile | گاز گرفتن bite | چاق شدن gain weight | لاغر شدن lose weight | مریض شدن get sick | پیاده‌روی کردن walk | کوهنوردی کردن hike | دوچرخه‌سواری کردن cycle | بنزین زدن get gas | پیاده کردن drop off | قایم کردن hide | بیدار کردن wake | خرج کردن spend | انصراف دادن withdraw | حفظ کردن memorize | راهنمایی کردن guide | اسباب‌کشی کردن move house | گوش دادن listen | هل دادن push | پرت کردن throw | یخ زدن freeze | ترک خوردن crack | احتیاج داشتن need | انتظار داشتن expect | باز ماندن stay open | رقصیدن dance | بوسیدن kiss
خوش گذشتن be fun
زیاد شدن increase
گشتن گرد look for
درخواست کردن ask for
به نظر رسیدن seem, look
خشک شدن dry
فرار کردن escape | راه رفتن walk
ایمیل کردن email
تلویزیون دیدن، تلویزیون تماشا کردن watch TV
عمل کردن operate on | اسباب‌کشی داشتن move house | پیچ خوردن be sprained | مرخصی گرفتن take leave | معاینه کردن examine | تزریق کردن inject | آمپول زدن get an injection | بخیه زدن get stitches | عینک زدن wear glasses | ماسک زدن wear a mask | رنگ زدن paint | بوق زدن honk | دور زدن turn around | حدس زدن guess | چانه زدن haggle | جارو زدن، جارو کشیدن sweep | تی کشیدن mop | کپک زدن go moldy | شانه زدن، شانه کردن comb | اتو زدن، اتو کشیدن iron | گره زدن tie | چرت زدن take a nap | فریاد زدن shout | پلک زدن blink | مثال زدن give an example | دراز کشیدن lie down | درد کشیدن be in pain | نقاشی کشیدن draw | خجالت کشیدن be embarrassed | زحمت کشیدن work hard | غصه خوردن grieve | گول خوردن be fooled | تکان خوردن move | افسوس خوردن feel sorry | برگشت خوردن be returned | اتفاق افتادن happen | راه افتادن set off | از کار افتادن break down | پیغام گذاشتن leave a message | نظر گذاشتن leave a comment | طلاق گرفتن get divorced | جدا شدن separate | رژیم گرفتن go on a diet | وام گرفتن take out a loan | گواهینامه گرفتن get a driving license | مهمانی گرفتن، مهمانی دادن throw a party | عروسی کردن، عقد کردن get married | نامزد کردن get engaged | دفن کردن bury | عزاداری کردن mourn | نماز خواندن pray | روزه گرفتن fast | نذر کردن make a vow | تصویب کردن approve | باطل کردن void | باطل شدن expire | نقد کردن cash | پس‌انداز کردن save | سرمایه‌گذاری کردن invest | وزن کردن weigh | بو دادن smell | خراش برداشتن be scratched | پنچر شدن get a flat tire | پنچر کردن get a flat tire | جوش آوردن overheat | سبقت گرفتن overtake | ترمز کردن brake | جا شدن fit | سوراخ کردن drill | حمام رفتن take a bath | ظرف شستن wash the dishes | لباس شستن do the laundry | خانه‌تکانی کردن spring-clean | تحمل کردن tolerate | آشتی کردن make up | غیبت کردن be absent | تقلب کردن cheat | مردود شدن fail | تنبیه کردن punish | تشویق کردن encourage | حاضر شدن get ready | ارجاع دادن refer | بایگانی کردن file | برطرف کردن، رفع کردن resolve | راه‌اندازی کردن launch | راه انداختن start up | جلوگیری کردن prevent | اخراج کردن fire | ارتقا گرفتن get promoted | اضافه‌کاری کردن work overtime | اصرار کردن insist | توجه کردن pay attention | رعایت کردن follow | زمین افتادن fall down | سوزاندن سوزان burn | ترساندن ترسان scare | چرخاندن چرخان turn | کرایه دادن pay the fare | رأی دادن vote | فحش دادن swear | امانت دادن lend | امانت گرفتن borrow | هدر دادن waste | هدر رفتن be wasted | سرچ کردن search | بک‌آپ گرفتن back up | اسکرین‌شات گرفتن take a screenshot | فیلم گرفتن film | لایک کردن like | بلاک کردن block | سیر شدن get full | بیمه شدن be insured | ضد عفونی کردن disinfect | آب کشیدن rinse | آبکشی کردن rinse | رنده کردن grate | له کردن mash | کباب کردن grill | سفت کردن tighten | عقب بردن move back | جلو بردن move forward | جابه‌جا کردن move | جابه‌جا شدن move | زیر گرفتن run over | بلند شدن get up | درست شدن be fixed | پایین آوردن lower | بالا بردن raise | له شدن be squashed | قصه گفتن tell a story | مشق نوشتن do homework | شل شدن come loose | تعویض کردن replace | به دنیا آوردن give birth to | آب شدن melt | وزن کم کردن lose weight | وزن اضافه کردن gain weight | قرار گذاشتن arrange to meet | جلسه گذاشتن hold a meeting | درد داشتن be in pain | عفونت کردن get infected | مرخص کردن discharge | پهن کردن spread | جلد کردن cover | بیرون آوردن take out | بیرون رفتن go out | بیرون انداختن throw out | قربانی کردن sacrifice | خیرات کردن give to charity | رد و بدل کردن exchange | همراه آوردن bring along | وکیل گرفتن hire a lawyer | دور ریختن throw away | دور انداختن throw away | پژمرده شدن wilt | پاس شدن clear | پخش شدن be broadcast
گذشتن گذر pass
باران آمدن، باران باریدن rain | برف آمدن، برف باریدن snow
دیر شدن get late | قطع شدن cut out
باور کردن believe | اهمیت داشتن be important | ارزش داشتن be worth it | ضرر داشتن be harmful | فایده داشتن be useful
عجله داشتن be in a hurry | استرس داشتن be stressed | سرگیجه داشتن be dizzy | حالت تهوع داشتن، تهوع داشتن feel sick | مهمان داشتن have guests
خیس شدن get wet | وزن کم کردن lose weight | وزن اضافه کردن gain weight | ظرف شستن wash the dishes | اسباب‌کشی داشتن move house | بالا رفتن go up
مسواک زدن brush | کوه رفتن go hiking | پنچر شدن go flat | قبول داشتن accept | تقلب کردن cheat | دست زدن touch | اعتماد داشتن trust | سفارش ثبت کردن place an order | پیش آمدن، به وجود آمدن come up | گیتار زدن play the guitar | حوصله داشتن be in the mood
بخشیدن forgive | کشتن کش kill
گل دادن، شکوفه دادن bloom | غر زدن nag | ذوق کردن be thrilled | قاطی کردن mix up | چرت زدن nap | تکرار کردن repeat | اصرار کردن insist
`

/** Stems as they are spoken: "می‌خوام". */
export const shortStems = `
خواستن خوا | توانستن تون | آمدن ا | رفتن ر | گفتن گ | دادن د | شدن ش | گذاشتن ذار | دانستن دون | آوردن ار | خواندن خون | ماندن مون | رساندن رسون | نشستن شین | برگرداندن برگردون | شستن شور | انداختن نداز
`

/** The past as it is spoken: "نیومد", "نتونستم". */
export const shortPasts = `
آمدن اومد | توانستن تونست | دانستن دونست | خواندن خوند | ماندن موند | رساندن رسوند | برگرداندن برگردوند | گذاشتن ذاشت
`

/** "بگو", "نگو": to somebody one knows well. */
export const shortRequests = `
گفتن بگو | گفتن نگو | آمدن بیا | آمدن نیا | رفتن برو | رفتن نرو | دادن بده | دادن نده | شدن بشو | شدن نشو | کردن بکن | کردن نکن | آوردن بیار | آوردن نیار | گذاشتن بذار | گذاشتن نذار | شستن بشور | خواندن بخون | رساندن برسون | ماندن بمون | نشستن بشین | برگرداندن برگردون | نشستن نشین
`

/** Those that don't simply take "-ed": with their past and their participle. */
export const irregular = `
do did done | become became become | cancel cancelled cancelled | travel travelled travelled | give gave given | take took taken | get got got | hit hit hit | have had had | go went gone | come came come | bring brought brought | say said said | tell told told
send sent sent | buy bought bought | sell sold sold | see saw seen | hear heard heard | read read read | write wrote written | know knew known | can could could | leave left left | put put put | make made made
build built built | eat ate eaten | drink drank drunk | sleep slept slept | sit sat sat | stand stood stood | run ran run | understand understood understood | find found found | wear wore worn | throw threw thrown
break broke broken | pay paid paid | forgive forgave forgiven | fight fought fought | speak spoke spoken | think thought thought | begin began begun | choose chose chosen | show showed shown | let let let
weave wove woven | teach taught taught | forget forgot forgotten | lose lost lost | feel felt felt | meet met met | hold held held | wake woke woken | be was been | keep kept kept | follow followed followed | get got got | withdraw withdrew withdrawn | lend lent lent | die died died | rent rented rented | drive drove driven | hurt hurt hurt | transfer transferred transferred | steal stole stolen | win won won | swim swam swum | sing sang sung | stick stuck stuck | shake shook shaken | shrink shrank shrunk | swell swelled swollen | feed fed fed | catch caught caught | fall fell fallen | grow grew grown | hang hung hung | hide hid hidden | slip slipped slipped | chop chopped chopped | stir stirred stirred | wrap wrapped wrapped | scan scanned scanned | cost cost cost | ship shipped shipped | stop stopped stopped | resign resigned resigned | repair repaired repaired | deliver delivered delivered | clean cleaned cleaned | wait waited waited | explain explained explained | cut cut cut | tear tore torn | bite bit bitten | freeze froze frozen | sweep swept swept | spend spent spent | sew sewed sewn | knit knitted knitted
overtake overtook overtaken | upset upset upset | beat beat beaten | shut shut shut | set set set | swear swore sworn | lie lay lain | submit submitted submitted | undo undid undone | draw drew drawn | spread spread spread | ring rang rung | light lit lit
`

/** What stands behind the English verb alone and takes a preposition in Persian: "call me", «با من تماس بگیرید». */
export const objectPrepositions: Record<string, string> = {
  access: 'به',
  allow: 'به',
  let: 'به',
  call: 'با',
  feed: 'به',
  'call back': 'با',
  contact: 'با',
  meet: 'با',
  phone: 'به',
  tell: 'به',
  inform: 'به',
  help: 'به',
  answer: 'به',
  email: 'به',
  message: 'به',
  text: 'به',
  visit: 'به',
  ask: 'از',
  need: 'به',
  thank: 'از',
  use: 'از',
  attend: 'در',
  enjoy: 'از',
  'look for': 'دنبال',
  pass: 'در',
  support: 'از',
  trust: 'به',
}

/** They never have an object. */
export const withoutObject =
  /^(bloom|go hiking|go flat|cheat|fall out|go up|come up|place an order|move house|rain|snow|get late|cut out|pass|have fun|feel sick|have guests|nag|nap|fall asleep|arrive|continue|be present|get stuck|pray|have surgery|make noise|get better|get well|increase|decrease|register|come|come back|go|wait|work|live|sleep|sit|stand|stay|remain|rest|travel|laugh|hurry|exist|wake up|talk|speak|expire|resign|graduate|cough|cry|hurt|exercise|pass away|get married|break down|leave|die|drop|improve|end|be|be .+|get ready|take place|have an accident|make a mistake|get on|get off|make an appointment|shop|differ|apply|apologize|complain|emigrate|cooperate|slip|fall|breathe|smoke|walk|study medicine|study law|get an appointment|win|get lost|last|operate|give birth|swim|sing|vomit|sneeze|end|get vaccinated|have a medical test|argue|sulk|grow|shrink|swell|fail|catch a cold|watch TV|escape|bark|leak|shout|scream|smile|gain weight|lose weight|get sick|hike|cycle|get gas|move house|listen|freeze|crack|stay open|dance|get dressed|take a shower|run|turn|take a taxi|take an exam|get a grade|give a discount|get a discount|charge money|give an error|retire|drop by|make progress|catch fire|donate blood|follow up|enroll|happen|tell a story|do homework|come loose|melt|arrange to meet|hold a meeting|get stitches|get infected|go out|hire a lawyer|wilt|leak|clear|take leave|honk|turn around|haggle|go moldy|take a nap|lie down|work hard|grieve|set off|leave a message|leave a comment|get divorced|separate|go on a diet|get a driving license|throw a party|get engaged|mourn|make a vow|fast|get a flat tire|overheat|brake|fit|take a bath|wash the dishes|do the laundry|spring-clean|cheat|work overtime|insist|pay attention|fall down|vote|swear|take a screenshot|get full|get up|blink|get promoted|get an injection|wear glasses|wear a mask|give an example|take out a loan|feel sorry|pay the fare)$/

/** What is so for a while, and not what somebody does next: "we sell shoes", but "I will send it". */
export const lasting =
  /^(have|be|know|want|need|like|love|live|work|sell|accept|speak|think|hope|cost|open|close|understand|exist|trust|study|teach|see|feel|hurt|offer|support|use|remember|eat|drink|agree|learn|continue|answer|make noise|suggest|recommend|cough|fear|believe|hear|play|read|wear|take|ship|exercise|differ|contain|prefer|be interested|be proud|be valid|be in pain|be painful|watch TV|burn|bark|leak|hike|cycle|listen|dance|smile|smoke|be sleepy|miss|dislike|apologize|congratulate|promise|nag)$/

/** Said in the present, it is what is going on: "it is raining", "I am going home". */
export const goingOn = /^(rain|snow|vomit|cough|sneeze|cry|leak|bark|make noise|move house|look for|go|come)$/

/** What happens by itself has a verb of its own in Persian: "the shop closes". */
export const byItself: Record<string, string> = {
  close: 'بسته شدن',
  cool: 'خنک شدن',
  'fill up': 'پر شدن',
  change: 'تغییر کردن',
  break: 'خراب شدن',
  return: 'برگشتن',
  boil: 'جوشیدن',
  eat: 'غذا خوردن',
  cook: 'آشپزی کردن',
  renew: 'تمدید شدن',
  update: 'به‌روزرسانی شدن',
  deliver: 'تحویل دادن',
}
