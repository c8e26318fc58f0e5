/** As `verb-frames.ts` explains. */
export const fromS = `
save M = M پس‌انداز کردن
save O=money for X = برای X O پس‌انداز کردن
save up for X = برای X پس‌انداز کردن
save money for a rainy day = برای روز مبادا پول پس‌انداز کردن
save X:person O=seat,place = برای X O نگه داشتن
save O:person from X = O از X نجات دادن
save O for later = O برای بعد نگه داشتن
save O for X:person = O برای X نگه داشتن
save time = در وقت صرفه‌جویی کردن
save money = پول پس‌انداز کردن
save up = پس‌انداز کردن
say S = گفتن S
say O to X:person = O به X گفتن
say Q = گفتن Q
say hello/hi to X = به X سلام رساندن
say hello/hi = سلام کردن
say goodbye to X = با X خداحافظی کردن
say goodbye = خداحافظی کردن
say sorry = عذرخواهی کردن
say sorry to X = از X عذرخواهی کردن
say thank you = تشکر کردن
say yes = بله گفتن
say no = نه گفتن
say goodbye to X for me = از طرف من با X خداحافظی کردن
scare O = O ترساندن
scratch O = O خراشیدن
scream at X = سر X جیغ کشیدن
search for X = دنبال X گشتن
search O for X = O را دنبال X گشتن
search O:place = O گشتن
search O:container = O گشتن
see S = دیدن S
see Q = دیدن Q
see O:person = O دیدن
see O = O دیدن
see O=doctor,dentist,specialist = پیش O رفتن
see off O:person = O بدرقه کردن
see to X = به X رسیدگی کردن
seem A = A به نظر رسیدن ~s
sell O to X = O به X فروختن
sell O for X:money = O به قیمت X فروختن
sell O = O فروختن
[thing] sell out = تمام شدن
send X:person O = O برای X فرستادن
send O to X:person = O برای X فرستادن
send O to X = O به X فرستادن
send O by X = O با X فرستادن
send O = O فرستادن
send back O = O پس فرستادن
send for X = دنبال X فرستادن
send O:person to V = O فرستادن تا V
send O to X:person in Y:place = O برای X به Y فرستادن
serve X:person O:food = برای X O آوردن
serve X:person O:drink = برای X O آوردن
set O for X = O برای X تنظیم کردن
set O = O تنظیم کردن
set up O = O راه‌اندازی کردن
set the table = میز را چیدن
[sun] set = غروب کردن
set off for X = به سمت X راه افتادن
[person] set off = راه افتادن
[person] set out = راه افتادن
set fire to X = X آتش زدن
set O on fire = O آتش زدن
set O free = O آزاد کردن
set up O=business,company,shop = O راه انداختن
set up O=meeting,appointment = O ترتیب دادن
set O aside = O کنار گذاشتن
set up O=tent = O برپا کردن
set the table for X=dinner,lunch,breakfast = میز را برای X چیدن
settle in X = در X ساکن شدن
settle down = سروسامان گرفتن
[body] shake = لرزیدن
[person] shake = لرزیدن
shake hands = دست دادن
shake hands with X = با X دست دادن
share O with X = O با X به اشتراک گذاشتن
share O:food with X = O با X تقسیم کردن
share O=room,bedroom,flat,apartment,house,office,kitchen,bathroom,car,bed = O مشترک داشتن ~s
share O=room with X:person = با X هم‌اتاقی بودن ~s
share O=flat,apartment,house with X:person = با X هم‌خانه بودن ~s
shave = اصلاح کردن
shine = درخشیدن
ship O to X = O به X ارسال کردن
ship O = O ارسال کردن
shoot O:animal = به O شلیک کردن
shoot O:person = به O شلیک کردن
shoot O=film,movie,scene,video = O فیلم‌برداری کردن
shop with X:person = از X خرید کردن
shop at X = از X خرید کردن
shout at X = سر X داد زدن
shout S = داد زدن S
show X:person O = O به X نشان دادن
show O to X = O به X نشان دادن
show X:person Q = به X نشان دادن Q
show X:person how to V = به X یاد دادن V
show S = نشان دادن S ~s
show O = O نشان دادن
show up = آمدن
show X:person around Y = Y به X نشان دادن
show off = پز دادن
show X:person O=way to Y = راه Y را به X نشان دادن
shut down O=computer,laptop,machine,system = O خاموش کردن
[factory,business] shut down = تعطیل شدن
shut O = O بستن
sign up for X = در X ثبت‌نام کردن
sign up = ثبت‌نام کردن
sign in to X = وارد X شدن
sing O for X = برای X O خواندن
sing O = O خواندن
sing in X = در X آواز خواندن
sing = آواز خواندن
sink = غرق شدن
sit down = نشستن
sit on X = روی X نشستن
sit in X = در X نشستن
sit next to X = کنار X نشستن
sit = نشستن
sit at X=table,desk = سر X نشستن
sit on X=beach,floor,ground = روی X نشستن
sit on the beach = در ساحل نشستن
sit up = صاف نشستن
sit up straight = صاف نشستن
sit on the bank of X = کنار X نشستن
sit still = آرام نشستن
sit in the back = عقب نشستن
sit in the back of X:vehicle = عقب X نشستن
sit in the front = جلو نشستن
sit in the front of X:vehicle = جلوی X نشستن
skip O=breakfast,lunch,dinner,meal = O خوردن ~n
sleep = خوابیدن
sleep late = تا دیروقت خوابیدن
sleep in = تا دیروقت خوابیدن
sleep on X = روی X خوابیدن
sleep in X = در X خوابیدن
sleep well = خوب خوابیدن
sleep badly = بد خوابیدن
sleep alone = تنها خوابیدن
sleep on X:vehicle = در X خوابیدن
slip on X = روی X لیز خوردن
slip = لیز خوردن
slow down = سرعت کم کردن
smell A = بوی A دادن ~s
smell of X = بوی X دادن ~s
smell delicious = بوی خیلی خوبی دادن ~s
smell like X = بوی X دادن ~s
smell lovely/nice/good/great/wonderful = بوی خوبی دادن ~s
smell bad/awful/terrible/horrible = بوی بدی دادن ~s
[it] smell of X = بوی X آمدن ~i
smile at X = به X لبخند زدن
smile = لبخند زدن
smoke in X = در X سیگار کشیدن
smoke = سیگار کشیدن
smoke O=cigarette,pipe = O کشیدن
sneeze = عطسه کردن
snore = خروپف کردن
snow = برف آمدن ~i
solve O = O حل کردن
sort out O=problem,issue = O حل کردن
sort O = O مرتب کردن
sound A = A به نظر رسیدن ~s
sound like X = شبیه X بودن ~s
speak to X about Y = دربارهٔ Y با X صحبت کردن
speak with X about Y = دربارهٔ Y با X صحبت کردن
speak to X = با X صحبت کردن
speak with X = با X صحبت کردن
speak O:language = O صحبت کردن ~s
speak about X = دربارهٔ X صحبت کردن
speak up = بلندتر صحبت کردن
speak O=language,languages = به O صحبت کردن ~s
speak good O:language = O خوب صحبت کردن ~s
speak very good O:language = O خیلی خوب صحبت کردن ~s
speak excellent/perfect O:language = O عالی صحبت کردن ~s
speak fluent O:language = O روان صحبت کردن ~s
speak quietly = آهسته صحبت کردن
speak very quietly = خیلی آهسته صحبت کردن
speak loudly = بلند صحبت کردن
speak very loudly = خیلی بلند صحبت کردن
spell O=name,word = O هجی کردن
spend M on X = M خرج X کردن
spend M G = M صرف G کردن
spend M with X = M با X گذراندن
spend O=time,day,weekend,holiday,night,evening,summer,vacation in X = O در X گذراندن
spend O=time,day,weekend,holiday,night,evening,summer,vacation with X = O با X گذراندن
spend too much time on X = وقت زیادی صرف X کردن
spend O=time on X = O صرف X کردن
spend O on X = O خرج X کردن
spend O=childhood,life,youth,years = O گذراندن
spend a lot of money on X = پول زیادی خرج X کردن
spend M in X = M در X گذراندن
spend O=honeymoon in X = O در X گذراندن
spend O=time on X=computer,phone,internet,tablet = O پای X گذراندن
spend too much time on X=computer,phone,internet,tablet = وقت زیادی پای X گذراندن
spill O on X = O روی X ریختن
spill O = O ریختن
split up = از هم جدا شدن
[disease,news,fire,virus,rumour] spread = پخش شدن
stand up = بلند شدن
stand in line = در صف ایستادن
stand = ایستادن
stand in X = در X ایستادن
stand on X = روی X ایستادن
stand next to X = کنار X ایستادن
stand by X=door,window,wall = کنار X ایستادن
stand behind X = پشت X ایستادن
stand O:person = O تحمل کردن ~s
stand still = بی‌حرکت ایستادن
stand O=noise,heat,cold,pain,smell,weather,traffic,place,food,stress = O تحمل کردن ~s
stand for X = مخفف X بودن ~s
[place,building,house,church,tree,statue,castle] stand on X = روی X بودن ~s
[place,building,house,church,tree,statue,castle] stand in X = در X بودن ~s
start to V = شروع به V کردن
start G = شروع به G کردن
[person] start = شروع کردن
[vehicle] start = روشن شدن
[thing] start = شروع شدن
start O=school,university,work = O را شروع کردن
[it] start to rain = باران شروع شدن ~i
[it] start raining = باران شروع شدن ~i
[it] start to snow = برف شروع شدن ~i
[engine,car,motor] start = روشن شدن
stay A = A ماندن
stay in X = در X ماندن
stay at X = در X ماندن
stay with X:person = پیش X ماندن
stay in bed = در رختخواب ماندن
stay up = بیدار ماندن
stay = ماندن
stay on the line = پشت خط ماندن
stay calm = آرام ماندن
stay away from X = از X دور ماندن
stay home = در خانه ماندن
stay at home = در خانه ماندن
stay friends = دوست ماندن
stay closed = تعطیل ماندن
stay seated = نشسته ماندن
stay longer = بیشتر ماندن
stay up late = تا دیروقت بیدار ماندن
stay out late = تا دیروقت بیرون ماندن
stay the night = شب ماندن
stay overnight = شب ماندن
stay in = در خانه ماندن
stay in touch = در تماس ماندن
stay in touch with X = با X در تماس ماندن
stay for X=dinner,lunch,breakfast,tea,coffee = برای X ماندن
stay awake = بیدار ماندن
stay inside = داخل ماندن
stay together = با هم ماندن
stay away from work = سر کار رفتن ~n
steal O from X = O از X دزدیدن
step back = عقب رفتن
step on X = پا روی X گذاشتن
stick O on X = O روی X چسباندن
stick O to X = O به X چسباندن
stick to X = به X چسبیدن
sting O:person = O نیش زدن
stop G = دیگر V-
[thing] stop working = از کار افتادن
stop O:person for G = O به‌خاطر G متوقف کردن
[it] stop raining = باران بند آمدن ~i
[it] stop snowing = برف بند آمدن ~i
stop O:person = O متوقف کردن
stop at X = در X توقف کردن
stop for X=lunch,coffee,break,petrol,gas = برای X توقف کردن
stop by = سر زدن
stop to V = ایستادن تا V
stop O:person from G = مانع G O شدن
stop smoking = سیگار را ترک کردن
stop drinking = مشروب را ترک کردن
[person] stop working = کار خود را کنار گذاشتن
store O in X = O در X نگهداری کردن
store O = O نگهداری کردن
stretch O:body = O کش دادن
struggle with X = با X مشکل داشتن ~s
study O at X = در X O خواندن ~s
study O=accounting,management,psychology,economics,biology,computer,philosophy,literature,nursing,maths,math,mathematics,German,French,Persian,Arabic,medicine,law,engineering,music,art,architecture,physics,chemistry,English,history = O خواندن ~s
study for X = برای X درس خواندن
study = درس خواندن ~s
subscribe to X = مشترک X شدن
succeed in G = در G موفق شدن
succeed = موفق شدن
suffer from X = از X رنج بردن ~s
suggest that S = پیشنهاد کردن S!
suggest S = پیشنهاد کردن S!
suggest G = G را پیشنهاد کردن
suggest O = O پیشنهاد کردن
suggest O to X = O به X پیشنهاد کردن
suit X:person = برای X مناسب بودن ~s
[clothes,color,colour,haircut,hair] suit X:person = به X آمدن ~s
support O = از O پشتیبانی کردن ~s
[thing] surprise O:person = O غافلگیر کردن
surprise O:person with X = O با X غافلگیر کردن
survive O=accident,earthquake,crash,war,fire = از O جان سالم به در بردن
swear S = قسم خوردن S
swim across X = با شنا از X رد شدن
swim in X = در X شنا کردن
swim = شنا کردن
switch on O = O روشن کردن
switch off O = O خاموش کردن
stop taking O:medicine = O را قطع کردن
ship to X:place = به X ارسال داشتن ~s
[clothes] shrink = آب رفتن
[clothes] shrink in the wash = در شستن آب رفتن
save O on X=phone,computer,laptop = O در X ذخیره کردن
say nothing = چیزی گفتن ~n
say no to X = به X نه گفتن
schedule O for X = O برای X گذاشتن
score O=goal = گل زدن
[cat] scratch O:person = O چنگ زدن
see each other = همدیگر را دیدن
see well = خوب دیدن ~s
seem to be A = A به نظر رسیدن ~s
[it] seem that S = به نظر رسیدن S ~i
sell O online = O اینترنتی فروختن
[product,book,thing] sell well = خوب فروش رفتن
send O back to X = O به X پس فرستادن
send O:person home = O به خانه فرستادن
serve O with X = O با X سرو کردن
serve O hot = O داغ سرو کردن
serve O cold = O سرد سرو کردن
set O=alarm for X = ساعت را برای X کوک کردن
set O=oven,heating,temperature to X = O روی X تنظیم کردن
sew O on X = O روی X دوختن
sew O = O دوختن
shake O=head = سر خود را تکان دادن
shake O well = O خوب تکان دادن
shop online = اینترنتی خرید کردن
show up late = دیر آمدن
sign O at the bottom = پایین O را امضا کردن
sign for X=parcel,package,delivery = برای X امضا کردن
sign in = وارد حساب شدن
sign out = از حساب خارج شدن
sit with X:person = کنار X نشستن
sit together = کنار هم نشستن
sit outside = بیرون نشستن
sit by X=window,door,fire,river = کنار X نشستن
sit in front of X = جلوی X نشستن
sleep for M = M خوابیدن
sleep M = M خوابیدن
smell O=flower,milk,food = O بو کردن
speak with an accent = با لهجه صحبت کردن
speak louder = بلندتر صحبت کردن
speak more slowly = آهسته‌تر صحبت کردن
speak slower = آهسته‌تر صحبت کردن
split O=bill,cost = O تقسیم کردن
stand in front of X = جلوی X ایستادن
stand outside = بیرون ایستادن
start with X = با X شروع کردن
[thing] start with X = با X شروع شدن
start again = دوباره شروع کردن
start over = از اول شروع کردن
start early = زود شروع شدن
start late = دیر شروع شدن
start O=family = تشکیل خانواده دادن
start without X:person = بدون X شروع کردن
stay for M = M ماندن
stay up all night = تمام شب بیدار ماندن
stay the same = تغییر کردن ~n
[door,drawer,key,window,zipper] stick = گیر کردن ~s
stir O = O هم زدن
[bleeding,pain] stop = قطع شدن
stop in front of X = جلوی X ایستادن
store O at room temperature = O در دمای اتاق نگهداری کردن
study abroad = در خارج از کشور درس خواندن ~s
study hard = خیلی درس خواندن
study at X=university,school,college = در X درس خواندن ~s
study in X:place = در X درس خواندن ~s
support O:person = از O حمایت کردن ~s
swallow O = O قورت دادن
sweep O = O جارو کردن
[body] swell = ورم کردن
[body] swell up = ورم کردن
spend the whole day G = تمام روز مشغول G بودن
spend all day G = تمام روز مشغول G بودن
spend the whole/all morning G = تمام صبح مشغول G بودن
spend the whole/all evening G = تمام شب مشغول G بودن
spend the whole/all weekend G = تمام آخر هفته مشغول G بودن
sleep too little = خیلی کم خوابیدن
[food] soak = خیس خوردن
[thing] stand on X:surface = روی X بودن ~s
save O as X=PDF,file = O به‌صورت X ذخیره کردن
[place] stay open until X = تا X باز ماندن
share O=garden,kitchen,bathroom,balcony,yard,car,internet with X = در O با X شریک بودن ~s
stay long = زیاد ماندن
sail = قایق‌سواری کردن
scrape O off X = O از X تراشیدن
seal O = O محکم بستن
shiver = لرزیدن
shock O:person = O شوکه کردن
shovel O=snow = برف پارو کردن
shrug = شانه بالا انداختن
simplify O = O ساده کردن
slam O=door = O محکم بستن
slap O:person = به O سیلی زدن
slide = سر خوردن
smash O = O خرد کردن
snatch O = O قاپیدن
spin = چرخیدن
spot O = O دیدن
spray O on X = O روی X اسپری کردن
spray O = O اسپری کردن
squash O = O له کردن
stain O = O لک کردن
starve = گرسنگی کشیدن
steam O = O بخارپز کردن
strike O = به O ضربه زدن
stumble = سکندری خوردن
stumble over X = روی X سکندری خوردن
suck O = O مکیدن
suspect O = به O شک داشتن ~s
suspect S = حدس زدن S
sweat = عرق کردن
stitch O = O بخیه زدن
sail to X = با قایق به X رفتن
scare away O = O فراری دادن
suspend O = O تعلیق کردن
steer O = O هدایت کردن
[doctor,dentist,specialist] see O:person = O معاینه کردن
[time] suit X:person = برای X مناسب بودن ~s
[time] suit X:person best = برای X از همه بهتر بودن ~s
say hello to X for me = از طرف من به X سلام رساندن
speak some X:language = کمی X بلد بودن
speak a little X:language = کمی X بلد بودن
stop bleeding = خونش بند آمدن
[watch,clock] stop = از کار افتادن
seat M = برای M جا داشتن
share O=taxi,car,ride = با هم O گرفتن
`
