/** As `verb-frames.ts` explains. */
export const fromC = `
call X:person back = دوباره با X تماس گرفتن
call X:person = با X تماس گرفتن
call X=police,ambulance,taxi,number,hotel,office,doctor,reception,support,school,bank,restaurant,company = با X تماس گرفتن
call X at Y = با شمارهٔ Y با X تماس گرفتن
call = تماس گرفتن
call back = دوباره تماس گرفتن
call off O = O لغو کردن
call in sick = به‌خاطر مریضی مرخصی گرفتن
call for help = کمک خواستن
call O=taxi,cab = O خبر کردن
call X about Y = دربارهٔ Y با X تماس گرفتن
call out X=name = X صدا زدن
call O names = به O فحش دادن
call X:person by Y=name = X را به Y صدا زدن
call O=son,daughter,baby,dog,cat X = اسم O را X گذاشتن
call O=child,children,kid = O صدا زدن
call O=son,daughter from X = O از X صدا زدن
calm down = آرام شدن
calm down O:person = O آرام کردن
cancel O = O لغو کردن
care about X = به X اهمیت دادن ~s
carry O to X = O به X بردن
carry O upstairs = O به طبقهٔ بالا بردن
carry O downstairs = O به طبقهٔ پایین بردن
carry O = O حمل کردن
carry O on X:body = O روی X حمل کردن
carry O in X:container = O در X همراه داشتن ~s
carry O with X:person = O همراه خود داشتن ~s
catch O=bus,train,flight,plane = به O رسیدن
catch O=cold = سرما خوردن
catch up with X:person = به X رسیدن
catch fire = آتش گرفتن
catch O:person G = مچ O را هنگام G گرفتن
catch O=flu,disease,virus = O گرفتن
catch O=cold from X = از X سرما خوردن
catch O=bus,train home = با O به خانه رفتن
catch O=bus,train to X = با O به X رفتن
cause O = باعث O شدن
celebrate O = O جشن گرفتن
[thing] change = عوض شدن
change O to X = O به X تغییر دادن
change X:person mind = نظر خود را عوض کردن
change O=bus,train,trains,buses = O عوض کردن
change O:event from X to Y = O از X به Y تغییر دادن
change O from X to Y = O از X به Y تغییر دادن
change clothes = لباس عوض کردن
change trains = قطار عوض کردن
change buses = اتوبوس عوض کردن
change seats with X = جای خود را با X عوض کردن
change places with X = جای خود را با X عوض کردن
change jobs = شغل خود را عوض کردن
change into X:clothes = X پوشیدن
change O=bed,sheet,sheets = ملحفه را عوض کردن
change O=nappy,diaper = O عوض کردن
[person] change = تغییر کردن
[weather] change = تغییر کردن
[person] change at X=stop,station = در X خط عوض کردن
charge X:person M = M از X گرفتن
charge M for X = برای X M گرفتن
chase O = دنبال O دویدن
chat with X = با X گپ زدن
check that S = بررسی کردن S
check Q = بررسی کردن Q
check O = O بررسی کردن
check out = اتاق را تحویل دادن
check out of X = از X رفتن
check in at X = در X پذیرش شدن
check on X:person = به X سر زدن
check in O=luggage,bag,suitcase = O تحویل دادن
cheer up O:person = O خوشحال کردن
choose O = O انتخاب کردن
claim S = ادعا کردن S
clean O = O تمیز کردن
clean up O = O تمیز کردن
clear up O=mess = O جمع کردن
clear the table = میز را جمع کردن
click on X = روی X کلیک کردن
click O = روی O کلیک کردن
climb over X = از روی X رد شدن
[thing] close = بسته شدن
close O = O بستن
close O behind X:person = O پشت سر خود بستن
[business,factory] close down = تعطیل شدن
[person] close = تعطیل کردن
come to visit O:person = به دیدن O آمدن
come to X = به X آمدن
come to X:person = پیش X آمدن
come home = به خانه آمدن
come back to X = به X برگشتن
come back from X = از X برگشتن
come back home = به خانه برگشتن
come back = برگشتن
[person] come from X:place = اهل X بودن ~s
come here = به اینجا آمدن
come in = وارد شدن
come in X=color,colors,size,sizes = در X موجود بودن ~s
come with X:person = با X آمدن
[thing] come with X = همراه با X بودن ~s
come over = به خانهٔ ما آمدن
come off = کنده شدن
come out = بیرون آمدن
come up with X = X پیدا کردن
come to V = آمدن V
come true = به حقیقت پیوستن
come to X=table = سر X آمدن
come to my place = به خانهٔ من آمدن
come out of X = از X بیرون آمدن
[sun] come up = طلوع کردن
[sun] come out = بیرون آمدن
come closer = نزدیک‌تر آمدن
come first = اول شدن
come second = دوم شدن
come last = آخر شدن
come along = همراه آمدن
come down with X=cold = سرما خوردن
come down with X=flu = X گرفتن
come down the stairs = از پله‌ها پایین آمدن
come downstairs = پایین آمدن
come upstairs = بالا آمدن
come down from X = از X پایین آمدن
come over to X = به X آمدن
come to an end = به پایان رسیدن
come to a decision = به تصمیم رسیدن
[thing] come up = پیش آمدن
come up to X:person = به طرف X آمدن
come in handy = به درد خوردن
come for X=dinner,lunch,breakfast,coffee,tea = برای X آمدن
come for O:person = دنبال O آمدن
come late = دیر آمدن
come early = زود آمدن
come home late = دیر به خانه آمدن
come home early = زود به خانه آمدن
come apart = از هم جدا شدن
come loose = شل شدن
come undone = باز شدن
come into X:place = وارد X شدن
come inside = داخل آمدن
come outside = بیرون آمدن
[book,magazine] come out = منتشر شدن
[film,movie] come out = اکران شدن
[stain] come out = پاک شدن
come along with X:person = همراه X آمدن
come alone = تنها آمدن
come to M = جمعاً M شدن
come to visit = به دیدن ما آمدن
come round = به خانهٔ ما آمدن
come near X = نزدیک X آمدن
come close to X = نزدیک X آمدن
come and see O:person = به دیدن O آمدن
come and visit O:person = به دیدن O آمدن
come up with X=idea,plan,solution = به X رسیدن
come across O = O اتفاقی پیدا کردن
come across O:person = O اتفاقی دیدن
come to the phone = پای تلفن آمدن
come through X=ceiling,wall,window,door,roof = از X آمدن
[drink,water,smoke,smell,noise,sound] come from X = از X آمدن
compare O with X = O با X مقایسه کردن
complain about X = از X شکایت کردن
complain to X about Y = به X از Y شکایت کردن
complain to X = به X شکایت کردن
complain S = شکایت کردن S
concentrate on X = روی X تمرکز کردن
concentrate = تمرکز کردن
confirm S = تأیید کردن S
congratulate X on Y = Y به X تبریک گفتن
connect O to X = O به X وصل کردن
connect to X = به X وصل شدن
contact X = با X تماس گرفتن
contain O = حاوی O بودن ~s
continue to V = همچنان V
continue G = به G ادامه دادن
continue with X = به X ادامه دادن
[thing] continue = ادامه داشتن ~s
convince X:person to V = X راضی کردن V
convince X:person = X راضی کردن
cook O for X = برای X O پختن
cook O = O پختن
cook = آشپزی کردن
[food] cook = پختن
cool down = خنک شدن
correct O=homework,exam,test,essay,text = O تصحیح کردن
cost X:person M = برای X M هزینه داشتن ~s
cost M = M بودن ~s
[it] cost to V = V هزینه داشتن ~s
[it] cost M to V = V M هزینه داشتن ~s
cost O = O هزینه داشتن ~s
cost a lot = خیلی گران بودن ~s
cost a lot of money = خیلی گران بودن ~s
cost too much = خیلی گران بودن ~s
cost a fortune = خیلی گران بودن ~s
cost nothing = رایگان بودن ~s
cost less = ارزان‌تر بودن ~s
cost more = گران‌تر بودن ~s
cost more than X = گران‌تر از X بودن ~s
count on X = روی X حساب کردن ~s
count to X = تا X شمردن
count O = O شمردن
cover O with X = O با X پوشاندن
crash into X = با X تصادف کردن
crash into X=wall,tree,house = به X خوردن
criticise O = از O انتقاد کردن
criticize O = از O انتقاد کردن
cross O = از O رد شدن
cross out O = O خط زدن
cut off O = O قطع کردن
cut O into X=slice,cube,strip,square = O به X برش دادن
cut O=finger,hand,foot = O بریدن
cut down on X = X کمتر مصرف کردن
cut O into slices = O ورقه‌ورقه کردن
cut O into cubes = O نگینی خرد کردن
cut O into pieces = O تکه‌تکه کردن
cut down O=tree = O بریدن
cut out O = O بریدن
cut up O = O خرد کردن
cut O in half = O نصف کردن
cut O with X = O با X بریدن
cut myself/himself/herself/yourself = دست خود را بریدن
[knife,scissors] cut well = خوب بریدن
cycle to X = با دوچرخه به X رفتن
cycle to work = با دوچرخه سر کار رفتن
cycle = دوچرخه‌سواری کردن
check in = اتاق را تحویل گرفتن
check in online = پذیرش اینترنتی را انجام دادن
collect O=money for a gift for X = برای هدیهٔ X پول جمع کردن
collect O=money for X = برای X پول جمع کردن
cover my shift = به‌جای من سر کار آمدن
cover your shift = به‌جای شما سر کار آمدن
cover for X:person = به‌جای X کار کردن
cut O along X = O از روی X بریدن
[light,power,heating] come on = روشن شدن
cut O=cost,costs,expense,expenses,price,prices = O کاهش دادن
call X:person O=taxi,cab = برای X O گرفتن
call O=taxi,cab for X = برای X O گرفتن
camp = چادر زدن
carry on G = به G ادامه دادن
carry on with X = به X ادامه دادن
carry on = ادامه دادن
carry out O=work,repair,repairs,order = O انجام دادن
catch O=thief,criminal = O دستگیر کردن
catch O=fish,mouse,ball = O گرفتن
cause X:person O=trouble,problem,problems = برای X O درست کردن
change O=money into X = O به X تبدیل کردن
change schools = مدرسهٔ خود را عوض کردن
change rooms = اتاق خود را عوض کردن
change the subject = موضوع را عوض کردن
charge for X = برای X پول گرفتن
charge X:person for Y = بابت Y از X پول گرفتن
charge extra for X = برای X پول اضافه گرفتن
cheat in/on X=exam,test = در X تقلب کردن
cheat = تقلب کردن
cheat O:person = سر O کلاه گذاشتن
check on X=food,oven,cake = به X سر زدن
choose to V = تصمیم گرفتن V
clean O with X = O با X تمیز کردن
clean O off X = O از X پاک کردن
climb O=mountain,tree,stairs,ladder,wall,hill = از O بالا رفتن
[place,business] close for X=lunch,prayer,holidays = برای X تعطیل شدن
[place,business] close early = زود تعطیل شدن
[seam] come apart = باز شدن
come back later = بعداً مراجعه کردن
come back for X=check-up,checkup = برای X دوباره مراجعه کردن
come back tomorrow = فردا مراجعه کردن
come by = سر زدن
come by X:vehicle = با X آمدن
come on foot = پیاده آمدن
come on time = به‌موقع آمدن
come down = پایین آمدن
comfort O:person = به O دلداری دادن
complain of X=pain,headache = از X شکایت داشتن ~s
consider G = به G فکر کردن
consist of X = از X تشکیل شدن ~s
control O = O کنترل کردن
copy O from X = O از روی X کپی کردن
cough = سرفه کردن
cough a lot = زیاد سرفه کردن
cry = گریه کردن
cut O=grass,lawn = چمن زدن
cut in line = بدون نوبت جلو زدن
cut O=hair short = O کوتاه کردن
cut O=hair very short = O خیلی کوتاه کردن
[food,drink] come from X:place = محصول X بودن ~s
[thing] come from X:place = از X آمدن ~s
cut O into small/little pieces = O ریز خرد کردن
cut O into thin slices = O نازک برش دادن
clap = دست زدن
[building,wall,roof,bridge] collapse = فرو ریختن
[person] collapse = از حال رفتن
collide with X = با X برخورد کردن
conclude S = نتیجه گرفتن S
confess S = اعتراف کردن S
cope with X = از پس X برآمدن
crawl = چهاردست‌وپا رفتن
crush O = O له کردن
clarify O = O روشن کردن
[delivery,order,package,parcel,letter,bill] come = رسیدن
cut O into thick slices = O به برش‌های ضخیم بریدن
cost extra = هزینهٔ اضافه داشتن
change O=mind = نظرش عوض شدن ~s
come into X=bed,room,house,kitchen = به X آمدن
`
