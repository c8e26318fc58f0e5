/** Where or how something is done; they end an English sentence. */
export const adverbs = `
اینجا here | کنار خیابان، کنار جاده by the side of the road | آنجا there | بیرون outside | داخل inside | همین‌جا right here | بالا، طبقهٔ بالا upstairs | پایین downstairs | همه‌جا everywhere
دوباره، مجدداً again | زود early | دیر late | زودتر sooner, earlier | دیرتر later | با هم، باهم together | مستقیم، مستقیماً directly | به‌طور کامل، کاملاً completely | پیشاپیش in advance | فعلاً for now | خیلی خوب very well | ناشتا، با معده خالی، با شکم خالی on an empty stomach | به‌صورت خودکار automatically | هم‌زمان at the same time | به‌صورت عمده wholesale | به‌صورت آنلاین online | به‌صورت قسطی، به‌صورت اقساطی in instalments, in installments | به‌صورت رایگان free of charge | دو بار twice | یک بار once | همیشه all the time | بیشتر more often | تنها، به‌تنهایی alone
به‌سرعت، سریع، سریعاً quickly, fast | به‌آرامی، آرام slowly | آرام‌تر more slowly | سریع‌تر faster | بیشتر more | کمتر less | خوب well | تلفنی by phone | آنلاین، اینترنتی online | حضوری in person | خیلی، زیاد a lot | کمی a little | نقدی in cash | رایگان for free | به‌دقت، با دقت carefully | در این مورد about this
تند fast | جدا، جداگانه separately | قسطی in instalments | نقد in cash | به اشتباه، اشتباهی by mistake | یواش slowly | یواشکی secretly | به‌موقع، سروقت، سر وقت on time | به‌سختی with difficulty | به‌راحتی، به‌آسانی easily | کتباً in writing | همان‌جا right there | نسیه on credit | به‌تدریج، کم‌کم gradually | ناگهان، یک‌دفعه suddenly | با عجله in a hurry | با صدای بلند loudly | از نزدیک up close | دسته‌جمعی all together | دست‌تنها single-handedly
سر کوچه at the corner, on the corner | تلفنی on the phone | سمت چپ on the left | سمت راست on the right | در صورت لزوم if necessary, if needed | در صورت امکان if possible | در همسایگی next door | خارج از کشور abroad | از آنچه فکر می‌کردم than i thought | از آنچه انتظار داشتم than i expected | یک بار دیگر again | سر راه on the way | سر ساعت on time | در حال حاضر currently | اصلاً at all
`

/** They stand before the English verb. */
export const earlyAdverbs = `
همیشه always | گاهی، بعضی وقت‌ها sometimes | بیشتر وقت‌ها mostly | معمولاً usually | اغلب often | هم، نیز also | فقط only, just | حتماً definitely, certainly | واقعاً really | قبلاً already, previously | به‌زودی soon | هنوز still, yet | دیگر anymore, any more
`

/** They begin an English sentence. */
export const openings = `
متأسفانه unfortunately, sadly, i am afraid | با کمال تأسف unfortunately | خوشبختانه fortunately | شاید maybe, perhaps | لطفاً، بی‌زحمت، اگر می‌شود، اگر میشه، اگر ممکن است، خواهشمند است، خواهشمندم، خواهشمندیم، ممنون می‌شوم، ممنون میشم، ممنون می‌شیم please | مثلاً for example | بنابراین therefore | البته of course | راستی by the way
`

/** With a negative verb in Persian, and a positive one in English. */
export const denials = `
هرگز، هیچ‌وقت never | دیگر no longer
`

export const prepositions = `
به to | از from | با with | برای، واسهٔ for | بدون، بدون‌ِ without | دربارهٔ، در مورد، راجع به about | بین between, among | کنار، نزدیک near | کنار next to, beside | پشت behind | جلوی in front of | روبه‌روی، روبروی opposite
زیر under | بالای over, above | روی on | داخل، درون inside | در، توی in, at | سر at | قبل از، پیش از before | بعد از، پس از after | به‌جای instead of | بابت for | به دلیل، به‌خاطر because of | به جز، جز except | از طریق through, via | مثل like | به عنوان as
وسط in the middle of | ته، انتهای، آخر at the end of | رو به facing | بغل next to | به سمت، به طرف towards | در طول، در حین during | دور around | طبق، براساس according to | با وجود despite | دم at | پیش with | از دست with | در صورت بروز in case of
`

export const conjunctions = `
و and | یا or | اما، ولی but | اگر if | چون، زیرا because | وقتی when | پس، بنابراین so | هرچند although, though | که that
`

export const determiners = `
این this, these | آن that, those | هر every, each | همهٔ، تمام، کل all | چند some, several, a few | هیچ no, any | هیچ‌کدام از، هیچ‌یک از none of | بعضی some | کدام، چه which | همین this | همان the same | یک a, an | هر دو both | تعداد زیادی many | خیلی از many of | خیلی، زیادی a lot of, lots of, plenty of
چند how many
`

export const numbers = `
یک one | دو two | سه three | چهار four | پنج five | شش six | هفت seven | هشت eight | نه nine | ده ten | یازده eleven | دوازده twelve | پانزده fifteen | بیست twenty | سی thirty | چهل forty | پنجاه fifty | شصت sixty | هفتاد seventy | هشتاد eighty | نود ninety | سیزده thirteen | چهارده fourteen | شانزده sixteen | هفده seventeen | هجده eighteen | نوزده nineteen | چهارصد four hundred | ششصد six hundred | هفتصد seven hundred | هشتصد eight hundred | نهصد nine hundred | صد a hundred, one hundred | دویست two hundred | سیصد three hundred | پانصد five hundred
`

/** What somebody thinks of what follows. */
export const opinions = `
با تأسف به اطلاع می‌رسانیم we regret to inform you, we are sorry to inform you | با خوشحالی به اطلاع می‌رسانیم we are pleased to inform you, we are happy to inform you, I am pleased to inform you | به اطلاع می‌رسانیم، به اطلاع می‌رساند we inform you
امیدوارم، امیدوار هستم I hope | امیدواریم، امیدوار هستیم we hope | فکر می‌کنم، فکر کنم، به نظرم، به نظر من I think | فکر می‌کنیم we think | مطمئنم، مطمئن هستم I am sure | می‌دانم I know | متأسفم، متأسف هستم I am sorry | متأسفیم، متأسف هستیم we are sorry | خوشحالم، خوشحال هستم I am glad, I am happy | خوشحالیم، خوشحال هستیم we are glad, we are happy
`

/** A question follows: "نمی‌دانم کجاست". */
export const asking = `
می‌خواستم ببینم، می‌خواستم بدانم، می‌خواستم بدونم، می‌خواستم بپرسم I wanted to ask | خواستم ببینم، خواستم بدانم، خواستم بپرسم، خواستم بدونم I wanted to ask
نمی‌دانم، نمی‌دونم I do not know | نمی‌دانیم، نمی‌دونیم we do not know | می‌دانی، می‌دونی، می‌دانید، می‌دونید، می‌دونین do you know | یادم نیست I do not remember
`

/** For what somebody did. */
export const thanks = `
ممنون که، مرسی که، ممنونم که، متشکرم که، سپاسگزارم که thank you for
`

/** They measure what stands behind them: "دو کیلو برنج" is two kilos of rice. */
export const measures = `
کیلو kilo, kg | کیلوگرم kilogram | گرم gram, g | لیتر liter, litre | میلی‌لیتر milliliter, ml | متر meter, metre | متر مربع square meter | کیلومتر kilometer, km | سانتی‌متر centimeter, cm | گیگابایت gigabyte, GB | گیگ gigabyte | مگابایت megabyte, MB
لیوان glass | فنجان cup | قاشق spoon | قاشق غذاخوری tablespoon | قاشق چای‌خوری teaspoon | بطری bottle | بسته pack, packet | جفت pair | تکه piece | برش slice | قوطی can | کیسه bag | حرف character | خواب bedroom | درجه degree | شاخه piece
پرس portion | کاسه bowl | بشقاب plate | قالب bar | ورق sheet | حبه clove | سیخ skewer | جعبه box | سینی tray | پارچ jug
`

export const questions = `
کجا where | کی when | چه زمانی، چه وقت when | چرا why | چطور، چگونه how | چه ساعتی، ساعت چند what time | چه روزی what day | چند وقت how long | چند روز how many days | چند ساعت how many hours | چقدر، چند how much | تا کی، تا چه تاریخی، تا چه زمانی until when | تا ساعت چند، تا چه ساعتی until what time
`

/** Spoken and joined words as they are written in full. */
export const spoken = `
رو = را
یه = یک
دیگه = دیگر
اگه = اگر
واسه = برای
خونه = خانه
خونمون = خانه ما
اون = آن
اینو = این را
اونو = آن را
اینجاست = اینجا است
کجاست = کجا است
کجان = کجا هستند
کجاین = کجا هستند
کجایی = کجا هستی
کجایید = کجا هستید
کجایین = کجا هستید
چیه = چه است
چیست = چه است
چنده = چند است
چقدره = چقدر است
چقد = چقدر
کیه = چه کسی است
اونجا = آنجا
بیاین = بیایید
جوری = طور
چجوری = چطور
چطوری = چطور
کدوم = کدام
تموم = تمام
مهمون = مهمان
چی = چه
داداش = برادر
نفریم = نفر هستیم
ارزونتر = ارزان‌تر
گرونتر = گران‌تر
چیکار = چه کار
بندازید = بیندازید
بنداز = بینداز
چکار = چه کار
داغون = خراب
ارزون = ارزان
گرون = گران
آروم = آرام
آرومتر = آرام‌تر
بیرونم = بیرون هستم
نون = نان
مامانم = مادرم
بابام = پدرم
داداشم = برادرم
بهم = به من
بهت = به تو
بهش = به او
بهمون = به ما
بهتون = به شما
بهشون = به آنها
برام = برای من
برایم = برای من
برات = برای تو
برایت = برای تو
براش = برای او
برامون = برای ما
برایمان = برای ما
براتون = برای شما
برایتان = برای شما
ایشان = او
ایشون = او
ایشونو = او را
اونها = آنها
اونارو = آنها را
همدیگرو = همدیگر را
همدیگه‌رو = همدیگر را
نمایید = کنید
ننمایید = نکنید
نمایند = کنند
می‌نماید = می‌کند
می‌نمایند = می‌کنند
می‌نمایم = می‌کنم
می‌نماییم = می‌کنیم
نمود = کرد
نمودم = کردم
نمودیم = کردیم
نمودند = کردند
بهمان = به ما
بهتان = به شما
بهشان = به آنها
ازمان = از ما
ازتان = از شما
ازشان = از آنها
باهامان = با ما
باهاتان = با شما
باهاشان = با آنها
برامان = برای ما
براتان = برای شما
براشان = برای آنها
برایش = برای او
برایمون = برای ما
برایتون = برای شما
برایشان = برای آنها
برایشون = برای آنها
واسمان = برای ما
واستان = برای شما
واسشان = برای آنها
واسشون = برای آنها
باهام = با من
باهات = با تو
باهاش = با او
باهاتون = با شما
باهامون = با ما
ازت = از تو
ازش = از او
ازتون = از شما
ازم = از من
هستین = هستید
نیستین = نیستید
چندتا = چند
تومن = تومان
ریالی = ریال
بچه‌ها = بچه‌ها
شنبه‌ها = شنبه‌ها
موبایلم = موبایل من
ساعته = ساعت است
میدون = میدان
خیابون = خیابان
تهرون = تهران
خواهشا = لطفا
لدفا = لطفا
شماست = شما است
بخیر = به‌خیر
ماشینم = ماشین من
فرمایید = کنید
بفرمایید = بفرمایید
عبورم = عبور من
همه‌چی = همه‌چیز
تومنه = تومان است
حاضره = آماده است
حاضرم = آماده هستم
منه = من است
توام = تو هستم
هیچ‌کدوم = هیچ‌کدام
وقتا = وقت‌ها
زیاده = زیاد است
دیگه‌ست = دیگر است
چطوره = چطور است
منی = من هستی
بلده = بلد است
بلدم = بلد هستم
بلدی = بلد هستی
بلدین = بلد هستید
یکیشو = یکیش را
شبا = شب‌ها
صبحا = صبح‌ها
عصرا = عصرها
چایی = چای
ست = است
نیس = نیست
بخاطر = به‌خاطر
توئه = تو است
شمایین = شما هستید
کجایه = کجا است
اینجام = اینجا هستم
اونجام = آنجا هستم
واسم = برای من
واست = برای تو
واسش = برای او
واسمون = برای ما
واستون = برای شما
براشون = برای آنها
باهاشون = با آنها
ازشون = از آنها
ازمون = از ما
بهشون = به آنها
کیو = چه کسی را
چیو = چه را
هیشکی = هیچ‌کس
هیچکی = هیچ‌کس
یکیو = یکی را
خودمو = خودم را
اصن = اصلا
آره = بله
پیرهن = پیراهن
بازم = باز هم
چطورن = چطور هستند
چطورین = چطور هستید
چطورید = چطور هستید
آتیش = آتش
یهو = یک‌دفعه
یهویی = یک‌دفعه
انقد = این‌قدر
چن = چند
فک = فکر
میزارم = می‌گذارم
میزاری = می‌گذاری
میزاره = می‌گذارد
بزار = بگذار
بزارم = بگذارم
بزارید = بگذارید
بزارین = بگذارید
نزار = نگذار
`
