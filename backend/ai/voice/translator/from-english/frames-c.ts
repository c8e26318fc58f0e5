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
come home = به خانه آمدن
come back to X = به X برگشتن
come back from X = از X برگشتن
come back home = به خانه برگشتن
come back = برگشتن
come from X:place = اهل X بودن ~s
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
cut O into X=piece,slice,cube,strip = O به X تقسیم کردن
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
`
