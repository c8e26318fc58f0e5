/** As `verb-frames.ts` explains. */
export const lToM = `
last M = M طول کشیدن
last until X = تا X طول کشیدن
last long = زیاد دوام آوردن
[device] last M = M کار کردن
last a lifetime = یک عمر کار کردن
last only M = فقط M دوام آوردن
laugh at X = به X خندیدن
lay the table = میز را چیدن
lead O to X = O به X بردن
[place] lead to X = به X رسیدن ~s
lean on X = به X تکیه دادن
lean O against X = O به X تکیه دادن
lean against X = به X تکیه دادن
learn to V = یاد گرفتن V
learn how to V = یاد گرفتن V
learn O = O یاد گرفتن
learn S = فهمیدن S
learn to read = خواندن یاد گرفتن
learn to write = نوشتن یاد گرفتن
learn to sew = خیاطی یاد گرفتن
learn to cook = آشپزی یاد گرفتن
learn to swim = شنا یاد گرفتن
learn to drive = رانندگی یاد گرفتن
learn to dance = رقص یاد گرفتن
learn to knit = بافتنی یاد گرفتن
learn how to swim = شنا یاد گرفتن
learn how to cook = آشپزی یاد گرفتن
learn how to drive = رانندگی یاد گرفتن
leave O A = O A گذاشتن
leave O at home = O در خانه جا گذاشتن
leave O at work = O سر کار جا گذاشتن
leave O=message for X = برای X O گذاشتن
leave O=message,review,comment,tip = O گذاشتن
leave O:person alone = O تنها گذاشتن
leave for X:place = به سمت X حرکت کردن
[vehicle] leave = حرکت کردن
[person] leave O=house,home,office,hotel,room,school,work,building,country,city,hospital = از O بیرون رفتن
[person] leave O=job,company = O ترک کردن
[person] leave = رفتن
leave O in X = O در X گذاشتن
leave O at X = O در X گذاشتن
leave O on X:vehicle = O در X گذاشتن
leave O on X = O روی X گذاشتن
leave O with X:person = O پیش X گذاشتن
leave O=name,number = O گفتن
[person] leave O:person = O ترک کردن
leave O:thing here = O اینجا گذاشتن
leave O:thing there = O آنجا گذاشتن
leave O=note on X = O روی X گذاشتن
leave O=note for X = برای X O گذاشتن
leave O=note = O گذاشتن
leave out O = O حذف کردن
leave O behind = O جا گذاشتن
leave O on = O روشن گذاشتن
leave early = زود رفتن
leave late = دیر رفتن
leave on time = سر وقت رفتن
[vehicle] leave on time = سر وقت حرکت کردن
[vehicle] leave late = دیر حرکت کردن
leave for work = به سر کار رفتن
leave for school = به مدرسه رفتن
[person] leave work = از سر کار بیرون آمدن
leave work early = زود از سر کار بیرون آمدن
leave school = مدرسه را ترک کردن
leave O:thing outside = O بیرون گذاشتن
leave O:person out = O نادیده گرفتن
leave X:person O=money,house = O برای X گذاشتن
lend X:person O = O به X قرض دادن
lend O to X = O به X قرض دادن
let O:person know S = به O خبر دادن S
let O:person know Q = به O خبر دادن Q
let O:person know about X = دربارهٔ X به O خبر دادن
let O:person know = به O خبر دادن
let W V = گذاشتن W V
let O:animal out = O بیرون بردن
let O:person in = O راه دادن
let O:animal in = O راه دادن
let go = رها کردن
let go of X = X رها کردن
let O:person down = O ناامید کردن
let O=room,house,flat,apartment = O اجاره دادن
lie down = دراز کشیدن
lie to X = به X دروغ گفتن
lie in X = در X دراز کشیدن
lie on X = روی X دراز کشیدن
[animal] lie in front of X = جلوی X خوابیدن
[animal] lie in X = در X خوابیدن
[animal] lie on X = روی X خوابیدن
[animal] lie under X = زیر X خوابیدن
lie down on X = روی X دراز کشیدن
lie about X = دربارهٔ X دروغ گفتن
lie to X about Y = دربارهٔ Y به X دروغ گفتن
lie on X=floor,bed,sofa,grass,ground,beach = روی X دراز کشیدن
lie still = بی‌حرکت دراز کشیدن
lie on the beach = در ساحل دراز کشیدن
[thing] lie on X = روی X بودن ~s
[thing] lie in X = در X بودن ~s
[person] lie under X = زیر X دراز کشیدن
lie next to X = کنار X دراز کشیدن
light O=candle,fire,stove,cigarette = O روشن کردن
like to V = دوست داشتن V ~s
like G = دوست داشتن V ~s
like O = O دوست داشتن ~s
like O more than X = O را بیشتر از X دوست داشتن ~s
like to read = مطالعه را دوست داشتن ~s
like O better than X = O را بیشتر از X دوست داشتن ~s
listen to X = به X گوش دادن
live in X = در X زندگی کردن ~s
live with X = با X زندگی کردن ~s
live alone = تنها زندگی کردن ~s
live near X = نزدیک X زندگی کردن ~s
live = زندگی کردن ~s
live far from X = دور از X زندگی کردن ~s
live far away = خیلی دور زندگی کردن ~s
live next door to X = در همسایگی X زندگی کردن ~s
live next door = در همسایگی ما زندگی کردن ~s
live too far from X = خیلی دور از X زندگی کردن ~s
live on X=floor = در X زندگی کردن ~s
live on X=pension,salary,money = با X زندگی کردن ~s
live together = با هم زندگی کردن ~s
live abroad = در خارج از کشور زندگی کردن ~s
live across from X = روبه‌روی X زندگی کردن ~s
live opposite X = روبه‌روی X زندگی کردن ~s
live next to X = کنار X زندگی کردن ~s
live without X = بدون X زندگی کردن ~s
live above X = بالای X زندگی کردن ~s
live on X=farm,island = در X زندگی کردن ~s
live alone with X = تنها با X زندگی کردن ~s
lock myself/himself/herself/yourself/ourselves out = پشت در ماندن
lock up O = O قفل کردن
lock O=key,keys in X = O در X جا گذاشتن
log in to X = وارد X شدن
log out of X = از X خارج شدن
look at X = به X نگاه کردن
look for X = دنبال X گشتن ~s
look after X = از X مراقبت کردن
look forward to G = مشتاقانه منتظر G بودن ~s
look forward to X = مشتاقانه منتظر X بودن ~s
look up O = دنبال O گشتن
look like X = شبیه X بودن ~s
look into X = X بررسی کردن
look A = A به نظر رسیدن ~s
look good on X:person = خیلی به X آمدن ~s
look great on X:person = خیلی به X آمدن ~s
look beautiful on X:person = خیلی به X آمدن ~s
look nice on X:person = خیلی به X آمدن ~s
look out of X=window = از X بیرون را نگاه کردن
look out = مواظب بودن
look around = اطراف را نگاه کردن
look around X:place = در X گشتن
look back = به عقب نگاه کردن
look down on X:person = X تحقیر کردن
look up = بالا را نگاه کردن
look down = پایین را نگاه کردن
look away = روی خود را برگرداندن
look through X=window = از X نگاه کردن
look through X:document = X مرور کردن
look out for X = مراقب X بودن
look over X:document = X مرور کردن
[it] look like S = به نظر رسیدن S ~s
[it] look like rain = هوا بارانی به نظر رسیدن ~i
look in X = داخل X را نگاه کردن
look inside X = داخل X را نگاه کردن
look under X = زیر X را نگاه کردن
look behind X = پشت X را نگاه کردن
look after myself/yourself/himself/herself = مراقب خود بودن
look both ways = هر دو طرف را نگاه کردن
look everywhere = همه‌جا را گشتن
look everywhere for X = همه‌جا را دنبال X گشتن
look everywhere for O:person = همه‌جا را دنبال O گشتن
look the same = شبیه هم بودن ~s
look younger than X = جوان‌تر از X به نظر رسیدن ~s
look older than X = پیرتر از X به نظر رسیدن ~s
look straight ahead = مستقیم نگاه کردن
look just like X = خیلی شبیه X بودن ~s
lose O=weight = وزن کم کردن
lose O:person = O از دست دادن
lose O=job,money,time,chance,hair = O از دست دادن
lose O=match,game = در O شکست خوردن
lose O = O گم کردن
lose O=kilo,kilos,kg = O کم کردن
lose O=game,match,race = در O باختن
lose O=ball,toy = O گم کردن
lose O=way = راه خود را گم کردن
lose O=temper = عصبانی شدن
lose O=consciousness = از هوش رفتن
lose interest in X = علاقهٔ خود را به X از دست دادن
lose M = M از دست دادن
lose to X = به X باختن
lose against X = به X باختن
[team] lose = باختن
[person] lose = باختن
love to V = خیلی دوست داشتن V ~s
love G = خیلی دوست داشتن V ~s
love O = O خیلی دوست داشتن ~s
love to read = مطالعه را خیلی دوست داشتن ~s
lower O by M = O M پایین آوردن
lower O=voice = صدای خود را پایین آوردن
make sure to V = حتماً V
make sure that S = مطمئن شدن S
make sure S = مطمئن شدن S!
make A = درست کردن
make O A = O A کردن
make W:person V = باعث شدن W V
make O=mistake = اشتباه کردن
make O=decision = تصمیم گرفتن
make O=reservation,booking = رزرو کردن
make O=call,phone call = تماس گرفتن
make O=noise = سروصدا کردن
make O=payment = پرداخت کردن
make O=friend,friends = O پیدا کردن
make O=appointment = وقت گرفتن
make O=bed = تخت را مرتب کردن
make O=money = پول در آوردن
make O=progress = پیشرفت کردن
make O=change,changes to X = در X تغییر ایجاد کردن
make O=copy,copies of X = از X O گرفتن
make O:food = O درست کردن
make O:drink = O درست کردن
make O from X = O از X درست کردن
make O under the name X = O به اسم X رزرو کردن
make friends with X = با X دوست شدن
make friends = دوست پیدا کردن
make good progress = خوب پیشرفت کردن
make O=phone call = تلفن زدن
make up = آشتی کردن
make up with X = با X آشتی کردن
make an effort = تلاش کردن
make a deal = معامله کردن
make O=sense = با عقل جور در آمدن ~s
make fun of X = X مسخره کردن
make sure of X = از X مطمئن شدن
make O=mess = همه‌جا را به هم ریختن
make O=plan,plans for X = برای X برنامه‌ریزی کردن
make O=plan,plans = برنامه‌ریزی کردن
make your/my/his/her/our/their mind up = تصمیم خود را گرفتن
make up your/my/his/her/our/their mind = تصمیم خود را گرفتن
make up O=story,excuse = O از خود در آوردن
make O=fire = آتش روشن کردن
make O=wish = آرزو کردن
make O=list = O نوشتن
make O=list of X = از X O نوشتن
make O=appointment with X = از X وقت گرفتن
make O=appointment for X = برای X وقت گرفتن
make an exception = استثنا قائل شدن
make O=speech = سخنرانی کردن
make O=promise = قول دادن
make O=suggestion = پیشنهاد دادن
make O=offer = پیشنهاد دادن
make O=complaint = شکایت کردن
make O=donation = کمک مالی کردن
make room for X = برای X جا باز کردن
make use of X = از X استفاده کردن
make peace = آشتی کردن
make breakfast = صبحانه درست کردن
make lunch = ناهار درست کردن
make dinner = شام درست کردن
make too much noise = خیلی سروصدا کردن
make a lot of noise = خیلی سروصدا کردن
make less noise = کمتر سروصدا کردن
make a lot of money = پول زیادی در آوردن
make good money = پول خوبی در آوردن
make O out of X = O از X ساختن
make O of X = O از X ساختن
make X:person O:food = برای X O درست کردن
make X:person O:drink = برای X O درست کردن
make X:person O=breakfast,lunch,dinner,cake = برای X O درست کردن
make O=cake,dinner,lunch,breakfast for X = برای X O درست کردن
make up for X = X جبران کردن
make it worse = آن را بدتر کردن
make a good impression = تأثیر خوبی گذاشتن
make your/my/his/her/our/their own X:clothes = X خود را دوختن
make a lot of mistakes = خیلی اشتباه کردن
make many mistakes = خیلی اشتباه کردن
make too many mistakes = خیلی اشتباه کردن
make O=mistake in X = در X اشتباه کردن
make O:thing in X:place = O در X ساختن
make O:food in X:place = در X O درست کردن
make O:drink in X:place = در X O درست کردن
manage to V = موفق شدن V
manage O = O اداره کردن ~s
marry X = با X ازدواج کردن
match O = به O آمدن ~s
matter = اهمیت داشتن ~s
matter to X = برای X اهمیت داشتن ~s
mean O = به معنی O بودن ~s
mean to V = قصد داشتن V ~s
meet X:person at Y = X در Y دیدن
meet X:person for Y = برای Y X دیدن
meet X:person = X دیدن
meet at X = در X همدیگر را دیدن
meet in X = در X همدیگر را دیدن
meet = همدیگر را دیدن
meet O:person for the first time = برای اولین بار با O آشنا شدن
mention S = گفتن S
message X:person = به X پیام دادن
mind G = از G ناراحت شدن ~s
mind O=step,head = مراقب O بودن
miss O=bus,train,flight,plane = از O جا ماندن
miss O:person = دلتنگ O بودن ~s
miss O=class,meeting,lesson,appointment,deadline,chance,call,beginning = O از دست دادن
miss O=beginning,start,end,part,first = O از دست دادن
miss O=connection = از پرواز بعدی جا ماندن
miss O=stop = O رد کردن
miss O=point = منظور را فهمیدن ~n
miss G = دلتنگ G بودن ~s
mix O with X = O با X مخلوط کردن
mix up O = O قاطی کردن
mix O up with X = O با X اشتباه گرفتن
move to X:place = به X نقل مکان کردن
move into X:place = به X اسباب‌کشی کردن
move in = اسباب‌کشی کردن
[office,shop,store,company,clinic,school,restaurant,business,bank] move = نقل مکان کردن
move out = از اینجا رفتن
move O:event to X:place = O به X منتقل کردن
move O:event to X = O به X موکول کردن
move here = به اینجا اسباب‌کشی کردن
move O from X to Y = O از X به Y منتقل کردن
move O:body = O تکان دادن
move back to X:person = پیش X برگشتن
move back to X = به X برگشتن
mow the lawn = چمن زدن
like O better = O را بیشتر دوست داشتن ~s
like O best/most = O را بیشتر از همه دوست داشتن ~s
learn to play O=guitar,piano,violin,drums,flute,instrument,chess = O یاد گرفتن
learn how to play O=guitar,piano,violin,drums,flute,instrument,chess = O یاد گرفتن
leave O at X=door = O دم X گذاشتن
listen to X=heart,lung,lungs = صدای X را گوش دادن
leave O unattended = O بدون مراقبت رها کردن
last for years = سال‌ها دوام آوردن
last for M = M طول کشیدن
laugh = خندیدن
laugh a lot = خیلی خندیدن
lay O on X = O روی X گذاشتن
[pen,bottle,bag,box] leak = نشت کردن
learn O from X = O از X یاد گرفتن
learn O by heart = O حفظ کردن
learn quickly/fast = زود یاد گرفتن
leave O=stain,mark = O به‌جا گذاشتن
leave O=stain,mark on X = روی X O به‌جا گذاشتن
leave O to X:person = O به X سپردن
leave O in X overnight = O یک شب در X گذاشتن
leave O overnight = O یک شب گذاشتن
leave from X=platform,gate,station = از X حرکت کردن
lie on my/your/his/her back = به پشت خوابیدن
lie on my/your/his/her side = به پهلو خوابیدن
lie on my/your/his/her stomach = به شکم خوابیدن
lift O = O بلند کردن
listen carefully = با دقت گوش دادن
listen carefully to X = با دقت به X گوش دادن
live upstairs = طبقهٔ بالا زندگی کردن ~s
live downstairs = طبقهٔ پایین زندگی کردن ~s
live around here = همین اطراف زندگی کردن ~s
live in the same building as X = با X در یک ساختمان زندگی کردن ~s
[door,window,car] lock = قفل شدن
log in = وارد حساب شدن
log in with X = با X وارد حساب شدن
log out = از حساب خارج شدن
look up O=word in X=dictionary = O در X پیدا کردن
look in the mirror = در آینه نگاه کردن
lose contact with X = ارتباط خود را با X از دست دادن
lose track of time = حساب زمان را از دست دادن
[clothes] lose O=color = رنگ پس دادن
make O=hole in X = X سوراخ کردن
make it to X = به X رسیدن
make X:person laugh = X خنداندن
make X:person cry = X به گریه انداختن
make X:person wait = X معطل کردن
make X:person feel welcome = از X گرم استقبال کردن
make O=joke about X = دربارهٔ X شوخی کردن
make O=profit = سود کردن
measure O = O اندازه گرفتن
meet with X:person = با X ملاقات کردن
meet for X=coffee,lunch,dinner,tea = برای X همدیگر را دیدن
meet in front of X = جلوی X همدیگر را دیدن
meet outside X = جلوی X همدیگر را دیدن
meet up = همدیگر را دیدن
meet O=wife,husband,girlfriend,boyfriend = با O آشنا شدن
meet O=wife,husband,girlfriend,boyfriend,friend at/in X = در X با O آشنا شدن
meet O=deadline = به O رسیدن
mix well = خوب مخلوط کردن
mix O in X = O در X مخلوط کردن
move abroad = به خارج از کشور رفتن
move house = اسباب‌کشی کردن
move in with X = با X هم‌خانه شدن
move out of X = از X رفتن
move O away from X = O از X دور کردن
[thing] look good/great/nice on X:surface = روی X قشنگ به نظر رسیدن ~s
move away = از اینجا رفتن
lose O=voice,balance,patience = O از دست دادن
lose a lot of weight = خیلی لاغر شدن
[thing] make O=noise,sound = O دادن
leave O=card,letter,note,message in X=letterbox,mailbox,post box,postbox = O در X گذاشتن
label O = به O برچسب زدن
lack O = O کم داشتن ~s
lean forward = به جلو خم شدن
list O = O فهرست کردن
mess up O = O به هم ریختن
multiply O by X = O در X ضرب کردن
monitor O = O زیر نظر داشتن ~s
laugh about X = به X خندیدن
move more = بیشتر تحرک داشتن
learn with X:person = با X درس خواندن
match O=photo,picture,description = با O یکی بودن ~s
lose O=bet = O باختن
make O=soap,candle,candles,jewellery,jewelry,pottery,toy,toys,bag,bags,furniture = O ساختن
look different from X = با X فرق داشتن
look the same as X = مثل X بودن
leave O:person alone in X = O در X تنها گذاشتن
leave O:person alone at X = O در X تنها گذاشتن
leave O=rubbish,trash,garbage,mess,dirt = از خود O به جا گذاشتن
lose O=water,oil = نشتی O داشتن
meet in person = حضوری همدیگر را دیدن
lean O against X=wall,door,fence,window = O به X تکیه دادن
lose O=game,match = در O باختن
miss O=office,job,home,house,city,country,sea,food,dog,cat,school,summer,village = دلتنگ O بودن ~s
leave O on X=balcony,terrace,porch = O در X گذاشتن
`
