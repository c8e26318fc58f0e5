export const adjectives = `
خوب good, fine, nice, well | بد bad | بزرگ big, large | کوچک small, little | بلند long, tall, loud | کوتاه short | تازه، جدید new, fresh | قدیمی old | پیر old | جوان young
زیبا، قشنگ beautiful, pretty | زشت ugly | گران expensive | ارزان cheap | رایگان free | آسان، ساده easy, simple | سخت hard, difficult | مهم important | اصلی main
خراب broken | سریع fast, quick | کند slow | آهسته slow | گرم warm | داغ hot | سرد cold | خنک cool | تمیز clean | کثیف dirty | پر full | خالی empty | باز open | بسته closed
آماده ready | درست correct, right | نادرست incorrect | غلط wrong | واقعی real, actual | کامل complete, full | کافی enough | لازم necessary, needed | ممکن possible | مناسب suitable, appropriate
خوشحال happy, glad | ناراحت sad, upset | خسته tired | گرسنه hungry | تشنه thirsty | بیمار، مریض sick, ill | سالم healthy | قوی strong | ضعیف weak | آرام calm, quiet | شلوغ busy, crowded
مهربان kind | باهوش smart, clever | معروف famous | ثابت fixed, constant | مشخص specific, clear | روشن bright, clear | تاریک dark | سبک light | سنگین heavy | خوشمزه delicious, tasty
شیرین sweet | تلخ bitter | شور salty | سفید white | سیاه، مشکی black | قرمز red | آبی blue | سبز green | زرد yellow | نارنجی orange | صورتی pink | خاکستری gray, grey | قهوه‌ای brown
رسمی official, formal | دوستانه friendly | محترم respected, dear | عزیز، گرامی dear | شخصی personal | عمومی public, general | خصوصی private | اجتماعی social | فرهنگی cultural | علمی scientific
مالی financial | فنی technical | پزشکی medical | حقوقی legal | اینترنتی online | آنلاین online | مجازی virtual | جهانی global, international | محلی local | ایرانی Iranian
فارسی Persian | انگلیسی English | خارجی foreign | دستی manual | خودکار automatic | هوشمند smart | مصنوعی artificial | طبیعی natural | امن secure, safe | خطرناک dangerous
مشترک common, shared | متفاوت different | مشابه similar | متوسط medium, average | نهایی final | بعدی next | قبلی previous | اول، نخست first | دوم second | سوم third | آخر، آخرین last
طولانی long | پنهان hidden | موفق successful | مطمئن sure, certain | آزاد free | منظم regular | دقیق exact, accurate, precise | معتبر valid, reliable | فعال active | غیرفعال inactive
مفید useful, helpful | جالب interesting | عالی great, excellent | ویژه، خاص special | نرم soft | محکم sturdy, firm | تنها only, alone | محبوب popular | پرفروش bestselling | کاری work | تیز sharp
صوتی audio | دیجیتال digital | ترکیبی combined, mixed | برابر equal | مرتب tidy, neat | هماهنگ coordinated | منتظر waiting | راضی satisfied | مسدود blocked | جایگزین alternative | ماهانه monthly | هفتگی weekly | روزانه daily | سالانه yearly, annual
روزمره everyday | به‌روز up to date | به‌موقع timely | فعلی current | کنونی current | نزدیک near, close | دور far | نو brand new | تعطیل closed | زنده alive, live | وابسته dependent | همراه accompanying | مستقل independent | آمریکایی American | ملی national
تبلیغاتی promotional | گویا expressive | روان fluent, smooth | خوش pleasant | پرطرفدار popular | حرفه‌ای professional | کاربردی practical | درسی educational | سنتی traditional | مدرن modern | بی‌نظیر unique | کمیاب rare | فوری urgent | ضروری essential | اختیاری optional
مؤدب polite | صادق honest | شجاع brave | تنبل lazy | کنجکاو curious | عصبانی angry | نگران worried | هیجان‌زده excited | غمگین sad | خنده‌دار funny | عجیب strange | معمولی ordinary, usual | مرطوب wet | خشک dry | تیره dark | گرد round | پهن wide | باریک narrow
قابل possible | یک‌ماهه one-month | سه‌ماهه three-month | یک‌ساله one-year | تازه‌کار inexperienced | باتجربه experienced | محتاط careful | خانوادگی family | قطعی final | راحت comfortable, easy | محترمانه polite | منفی negative | مثبت positive | رایج common
داخلی internal, domestic | اداری administrative | تار blurry | واضح clear | مبارک blessed | مجاز allowed | دلخواه desired | خودمانی casual | جدا separate | چهارم fourth | متداول frequent | جاری current | متوقف stopped | آفلاین offline | پاسخگو responsive
`
