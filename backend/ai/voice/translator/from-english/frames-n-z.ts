/** As `verb-frames.ts` explains. */
export const nToZ = `
need W:person to V = لازم داشتن W V ~s
need O = به O نیاز داشتن ~s
need O:person = به O نیاز داشتن ~s
need O=help with X = در X به O نیاز داشتن ~s
need O=help G = در G به O نیاز داشتن ~s
notice S = متوجه شدن S
notice O = متوجه O شدن
notify O:person = به O اطلاع دادن
notify O:person S = به O اطلاع دادن S
offer X:person O = O به X پیشنهاد دادن
offer O to X = O به X ارائه دادن ~s
open O=account = O باز کردن
open O = O باز کردن
[place,business] open at X = در X باز شدن
[thing] open = باز شدن
order O from X = O از X سفارش دادن
order O = O سفارش دادن
owe X:person M = M به X بدهکار بودن ~s
own O = O داشتن ~s
park in X = در X پارک کردن
park O = O پارک کردن
participate in X = در X شرکت کردن
pass O=exam,test,interview = در O قبول شدن
pay X:person M = M به X پرداخت کردن
pay X:person back = پول X را پس دادن
pay M to X = M به X پرداخت کردن
pay for O = پول O را دادن
pay in advance = پیش‌پرداخت کردن
pay by X = با X پرداخت کردن
pay with X = با X پرداخت کردن
pay in cash = نقدی پرداخت کردن
pay cash = نقدی پرداخت کردن
pay O = O پرداخت کردن
pay = پرداخت کردن
pay attention to X = به X توجه کردن
pay back X:person = پول X را پس دادن
pay back O = O پس دادن
phone X = به X زنگ زدن
pick up X:person from Y = X از Y آوردن
pick up X:person = دنبال X رفتن
pick up O=phone = تلفن را جواب دادن
pick up O=order,package,parcel,ticket,key,passport,prescription,cake,laundry,card,tickets,keys,glasses from X = O از X تحویل گرفتن
pick up O=order,package,parcel,ticket,key,passport,prescription,cake,laundry,card,tickets,keys,glasses = O تحویل گرفتن
pick up O = O برداشتن
pick out O = O انتخاب کردن
plan to V = قصد داشتن V ~s
play O=football,tennis,chess,basketball,volleyball,soccer,game,games,cards,golf = O بازی کردن
play O=piano,guitar,violin,drums,instrument = O زدن
play with X = با X بازی کردن
play in X = در X بازی کردن
play = بازی کردن
postpone O to X = O به X موکول کردن
postpone O until X = O تا X به تعویق انداختن
postpone O = O به تعویق انداختن
practice G = G را تمرین کردن
practice O = O تمرین کردن
prefer to V = ترجیح دادن V ~s
prefer O to X = O را به X ترجیح دادن ~s
prefer O = O ترجیح دادن ~s
press O = O فشار دادن
prevent O = از O جلوگیری کردن
promise to V = قول دادن V
promise X to V = به X قول دادن V
promise S = قول دادن S
promise O:person S = به O قول دادن S
protect O from X = از O در برابر X محافظت کردن
protect O = از O محافظت کردن
put O into X = O داخل X گذاشتن
put O under X = O زیر X گذاشتن
put O away = O جمع کردن
put away O = O جمع کردن
put on O:clothes = O پوشیدن
put off O = O به تعویق انداختن
put O = O گذاشتن
rain = باران آمدن ~i
raise O by M = O M بالا بردن
reach O:person = با O تماس گرفتن
reach O = به O رسیدن
read O to X = O برای X خواندن
read O = O خواندن
realize S = متوجه شدن S
recommend that S = توصیه کردن S!
recommend O to X = O به X توصیه کردن
recommend G = G را توصیه کردن
recommend O = O توصیه کردن
reduce O by M = O M کاهش دادن
refund X:person M = M به X پس دادن
refund O = O پس دادن
register for X = در X ثبت‌نام کردن
regret S = متأسف بودن S ~s
reject O = O رد کردن
remember S = یاد آمدن S ~s
remember Q = یاد آمدن Q ~s
remember O = O یاد آمدن ~s
[you] remember to V = یادتان باشد V
remind O:person to V = به O یادآوری کردن V
remind O:person S = به O یادآوری کردن S
remind O:person of X = X به یاد O آوردن
remind O:person about X = X به O یادآوری کردن
remind O:person = به O یادآوری کردن
remove O from X = O از X برداشتن
rent O from X = O از X اجاره کردن
rent out O = O اجاره دادن
rent O = O اجاره کردن
repair O = O تعمیر کردن
replace O with X = O با X عوض کردن
replace O = O عوض کردن
reply to X = به X پاسخ دادن
reschedule O for X = O به X موکول کردن
reschedule O to X = O به X موکول کردن
reserve O = O رزرو کردن
respond to X = به X پاسخ دادن
return O to X = O به X پس دادن
return to X:place = به X برگشتن
return from X = از X برگشتن
return X=call = تماس گرفتن
return O = O پس دادن
return = برگشتن
ride O=bike,bicycle,motorcycle,horse = سوار O شدن
ring X:person = به X زنگ زدن
[thing] run out = تمام شدن
[vehicle] run late = تأخیر داشتن ~s
run late = دیر کردن
run into X:person = اتفاقی X دیدن
[thing] run on X = با X کار کردن ~s
run out of X = X تمام کردن
save M = M پس‌انداز کردن
say S = گفتن S
say O to X:person = O به X گفتن
say Q = گفتن Q
say hello/hi to X = به X سلام رساندن
say hello/hi = سلام کردن
see S = دیدن S
see Q = دیدن Q
see O:person = O دیدن
see O = O دیدن
see O=doctor,dentist,specialist = پیش O رفتن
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
set O for X = O برای X تنظیم کردن
set O = O تنظیم کردن
set up O = O راه‌اندازی کردن
share O with X = O با X به اشتراک گذاشتن
ship O to X = O به X ارسال کردن
ship O = O ارسال کردن
shop with X:person = از X خرید کردن
shop at X = از X خرید کردن
shout at X = سر X داد زدن
show X:person O = O به X نشان دادن
show O to X = O به X نشان دادن
show X:person Q = به X نشان دادن Q
show X:person how to V = به X یاد دادن V
show S = نشان دادن S ~s
show O = O نشان دادن
sign up for X = در X ثبت‌نام کردن
sign up = ثبت‌نام کردن
sign in to X = وارد X شدن
sit down = نشستن
sit on X = روی X نشستن
sit in X = در X نشستن
sit next to X = کنار X نشستن
sit = نشستن
sleep = خوابیدن
sleep late = تا دیروقت خوابیدن
sleep in = تا دیروقت خوابیدن
smell A = بوی A دادن ~s
smell of X = بوی X دادن ~s
smoke in X = در X سیگار کشیدن
smoke = سیگار کشیدن
snow = برف آمدن ~i
sound A = A به نظر رسیدن ~s
speak to X about Y = دربارهٔ Y با X صحبت کردن
speak with X about Y = دربارهٔ Y با X صحبت کردن
speak to X = با X صحبت کردن
speak with X = با X صحبت کردن
speak O:language = O صحبت کردن ~s
speak about X = دربارهٔ X صحبت کردن
speak up = بلندتر صحبت کردن
speak O=language,languages = به O صحبت کردن ~s
spend M on X = M خرج X کردن
spend M G = M صرف G کردن
spend M with X = M با X گذراندن
spend O=time,day,weekend,holiday,night,evening,summer,vacation in X = O در X گذراندن
spend O=time,day,weekend,holiday,night,evening,summer,vacation with X = O با X گذراندن
stand up = بلند شدن
stand in line = در صف ایستادن
stand = ایستادن
start to V = شروع به V کردن
start G = شروع به G کردن
[person] start = شروع کردن
[vehicle] start = روشن شدن
[thing] start = شروع شدن
start O=school,university,work = O را شروع کردن
[it] start to rain = باران شروع شدن ~i
[it] start raining = باران شروع شدن ~i
[it] start to snow = برف شروع شدن ~i
stay A = A ماندن
stay in X = در X ماندن
stay at X = در X ماندن
stay with X:person = پیش X ماندن
stay in bed = در رختخواب ماندن
stay up = بیدار ماندن
stay = ماندن
stay on the line = پشت خط ماندن
stop G = دیگر V-
[device,vehicle] stop working = از کار افتادن
stop working = از کار افتادن
store O in X = O در X نگهداری کردن
store O = O نگهداری کردن
study O at X = در X O خواندن ~s
study O=medicine,law,engineering,music,art,architecture,physics,chemistry,English,history = O خواندن ~s
study for X = برای X درس خواندن
study = درس خواندن ~s
subscribe to X = مشترک X شدن
suggest that S = پیشنهاد کردن S!
suggest S = پیشنهاد کردن S!
suggest G = G را پیشنهاد کردن
suit X:person = به X آمدن ~s
support O = از O پشتیبانی کردن ~s
take O:person to X = O به X بردن
take O to X = O به X بردن
take O:person home = O به خانه بردن
take O home = O به خانه بردن
take O with X:person = O با خود بردن
take O out of X = O از X بیرون آوردن
take O out = O بیرون آوردن
take O=bus,train,taxi,metro,subway,plane,ferry,tram to X = با O به X رفتن
take O=bus,train,taxi,metro,subway,plane,ferry,tram = سوار O شدن
take O=photo,picture,selfie of X = از X O گرفتن
take O=photo,picture,selfie,video = O گرفتن
take O=shower,bath = دوش گرفتن
take O:medicine = O خوردن
take O=exam,test,quiz = O دادن
take O=course,class,lesson,lessons = در O شرکت کردن
take O=break,rest = استراحت کردن
take O=nap = چرت زدن
take O=seat = نشستن
take O=note,notes = یادداشت برداشتن
take O=decision = تصمیم گرفتن
take O off = O در آوردن
take X:person M to V = M طول کشیدن تا V
take M = M طول کشیدن
take long = زیاد طول کشیدن
take place = برگزار شدن
take care of O:person = از O مراقبت کردن
take care of X = به X رسیدگی کردن
take part in X = در X شرکت کردن
take off O:clothes = O در آوردن
[vehicle] take off = بلند شدن
take out O=trash,garbage,rubbish = O بیرون گذاشتن
take O from X = O از X برداشتن
take over O = O به عهده گرفتن
[it] take M to V = V M طول کشیدن
[it] take to V = V طول کشیدن
take up O=space,room = O گرفتن ~s
[it] take = طول کشیدن
take O=street,road,exit,turn = وارد O شدن
talk to X about Y = دربارهٔ Y با X صحبت کردن
talk with X about Y = دربارهٔ Y با X صحبت کردن
talk to X = با X صحبت کردن
talk with X = با X صحبت کردن
talk about X = دربارهٔ X صحبت کردن
tap O = روی O زدن
taste A = مزهٔ A داشتن ~s
teach X:person to V = به X یاد دادن V
teach X:person how to V = به X یاد دادن V
teach X:person O = O به X یاد دادن
teach O at X = در X O درس دادن
teach O = O درس دادن
tell O:person to V = به O گفتن V
tell O:person not to V = به O گفتن V-
tell O:person S = به O گفتن S
tell O:person Q = به O گفتن Q
tell O:person about X = دربارهٔ X به O گفتن
tell O:person X = X به O گفتن
tell O:person = به O گفتن
tell X:person i said hello/hi = به X سلام رساندن
tend to V = معمولاً V
text X:person O = O برای X پیامک کردن
text X:person = به X پیامک دادن
thank you for Y = بابت Y از شما تشکر کردن
thank X for G = از X بابت G تشکر کردن
thank X for Y = از X بابت Y تشکر کردن
thank X = از X تشکر کردن
think about G = به G فکر کردن
think about X = به X فکر کردن
think of X = به X فکر کردن
think S = فکر کردن S ~s
transfer O to X = O به X انتقال دادن
travel to X = به X سفر کردن
trust O = به O اعتماد داشتن ~s
try to V = سعی کردن V
turn on O = O روشن کردن
turn off O = O خاموش کردن
[device] turn on = روشن شدن
[device] turn off = خاموش شدن
turn up O = صدای O را زیاد کردن
turn down O=offer,job,invitation,request = O رد کردن
turn down O = صدای O را کم کردن
turn left = به چپ رفتن
turn right = به راست رفتن
turn left at X = در X به چپ رفتن
turn right at X = در X به راست رفتن
turn into X = تبدیل به X شدن
understand Q = فهمیدن Q
understand S = فهمیدن S
understand O:person = حرف O را فهمیدن
understand O = O فهمیدن
upload O to X = O در X بارگذاری کردن
use O for X = از O برای X استفاده کردن
use O as X = از O به عنوان X استفاده کردن
use O = از O استفاده کردن
visit O:person = به دیدن O رفتن
visit O=doctor,dentist = پیش O رفتن
visit O=website,site,page = به O سر زدن
visit O:place = از O دیدن کردن
wait for X:person to V = منتظر ماندن W V
wait for X = منتظر X ماندن
wait for M = M منتظر ماندن
wait in line = در صف ایستادن
wait = منتظر ماندن
wake O:person up = O بیدار کردن
wake up O:person = O بیدار کردن
wake up = بیدار شدن
walk to X = پیاده به X رفتن
walk home = پیاده به خانه رفتن
want to V = خواستن V ~s
want W:person to V = خواستن W V ~s
want O = O خواستن ~s
wash O = O شستن
watch O = O تماشا کردن
watch out for X = مراقب X بودن
wear O = O پوشیدن
weigh M = M وزن داشتن ~s
win O=match,game,race,competition = در O برنده شدن
wish X:person O = برای X O آرزو کردن
work for X = برای X کار کردن ~s
work as X = به عنوان X کار کردن ~s
work at X = در X کار کردن ~s
work in X = در X کار کردن ~s
work with X:person = با X کار کردن ~s
work on X = روی X کار کردن ~s
work from home = از خانه کار کردن ~s
work = کار کردن ~s
[device] work = کار کردن ~s
work late = تا دیروقت کار کردن
worry about X = نگران X بودن ~s
worry = نگران بودن ~s
write to X:person = به X نامه نوشتن
write O down = O یادداشت کردن
write down O = O یادداشت کردن
write O = O نوشتن
yell at X = سر X داد زدن
persuade X:person to V = X راضی کردن V
persuade X:person = X راضی کردن
stay calm = آرام ماندن
nod = سر تکان دادن
offer to V = پیشنهاد کردن V
owe X:person O=money,apology = به X O بدهکار بودن ~s
paint O A = O A رنگ کردن
paint O = O رنگ کردن
pass X:person O = O به X دادن
pass O to X:person = O به X دادن
pick O=flower,flowers,fruit,apple,apples,cherry,cherries,strawberry = O چیدن
plant O = O کاشتن
point at X = به X اشاره کردن
point to X = به X اشاره کردن
pray for X = برای X دعا کردن
pray = دعا کردن
pull O = O کشیدن
put out O=fire,cigarette = O خاموش کردن
put O back = O سر جایش گذاشتن
put O back in X = O دوباره در X گذاشتن
put back O = O سر جایش گذاشتن
recover from X=surgery,operation,illness,accident,flu,cold = بعد از X خوب شدن
[person] recover = خوب شدن
refuse to V = حاضر نشدن V
refuse O = O رد کردن
report O to X = O به X گزارش دادن
rescue O = O نجات دادن
send O:person to V = O فرستادن تا V
take O:person to V = O بردن تا V
stop O:person for G = O به‌خاطر G متوقف کردن
punish O:person for X = O به‌خاطر X تنبیه کردن
ride O=bike,bicycle,motorcycle,horse to X = با O به X رفتن
rob O=bank,shop,store,house = از O سرقت کردن
rob O:person = جیب O را زدن
roll up O = O لوله کردن
run across X = دوان‌دوان از X رد شدن
run in X = در X دویدن
run to X = به طرف X دویدن
run after X = دنبال X دویدن
run away = فرار کردن
run away from X = از X فرار کردن
scratch O = O خراشیدن
scream at X = سر X جیغ کشیدن
serve X:person O:food = برای X O آوردن
serve X:person O:drink = برای X O آوردن
set the table = میز را چیدن
settle in X = در X ساکن شدن
settle down = سروسامان گرفتن
[body] shake = لرزیدن
[person] shake = لرزیدن
shake hands = دست دادن
shake hands with X = با X دست دادن
share O:food with X = O با X تقسیم کردن
shine = درخشیدن
shoot O:animal = به O شلیک کردن
shoot O:person = به O شلیک کردن
sing O for X = برای X O خواندن
sing O = O خواندن
sing in X = در X آواز خواندن
sing = آواز خواندن
sink = غرق شدن
slip on X = روی X لیز خوردن
slip = لیز خوردن
slow down = سرعت کم کردن
smile at X = به X لبخند زدن
smile = لبخند زدن
spend too much time on X = وقت زیادی صرف X کردن
spend O=time on X = O صرف X کردن
spend O on X = O خرج X کردن
spill O on X = O روی X ریختن
spill O = O ریختن
stay away from X = از X دور ماندن
step back = عقب رفتن
stick O on X = O روی X چسباندن
stick O to X = O به X چسباندن
stick to X = به X چسبیدن
[it] stop raining = باران بند آمدن ~i
[it] stop snowing = برف بند آمدن ~i
stop O:person = O متوقف کردن
struggle with X = با X مشکل داشتن ~s
succeed in G = در G موفق شدن
succeed = موفق شدن
suffer from X = از X رنج بردن ~s
[thing] surprise O:person = O غافلگیر کردن
survive O=accident,earthquake,crash,war,fire = از O جان سالم به در بردن
swim across X = با شنا از X رد شدن
swim in X = در X شنا کردن
swim = شنا کردن
take O=pen,key,keys,bag,book,umbrella,phone,money,wallet,coat,bike = O برداشتن
taste delicious = خوشمزه بودن ~s
taste great = خیلی خوشمزه بودن ~s
taste good = خوشمزه بودن ~s
taste bad = بدمزه بودن ~s
taste awful = خیلی بدمزه بودن ~s
taste O = O چشیدن
treat O:person badly = با O بدرفتاری کردن
treat O:person well = با O خوش‌رفتاری کردن
treat O:person with respect = با O محترمانه رفتار کردن
turn A = A شدن
turn M=year old = M شدن
vote for X = به X رأی دادن
wait a minute = یک دقیقه صبر کردن
wait a moment = یک لحظه صبر کردن
walk O:animal = O به گردش بردن
warn O:person about X = دربارهٔ X به O هشدار دادن
warn O:person not to V = به O هشدار دادن V-
warn O:person S = به O هشدار دادن S
sit at X=table,desk = سر X نشستن
pay for O=cost,costs,expense,expenses,bill,damage,rent = O پرداخت کردن
plan O=party,surprise = O ترتیب دادن
plan O=trip,holiday,vacation,wedding = برای O برنامه‌ریزی کردن
quit O=job = از O استعفا دادن
work for X=himself,herself,myself,themselves,yourself = برای X کار کردن ~s
tell X:person O=story,stories,joke,jokes,secret = O برای X تعریف کردن
tell O=story,stories,joke,jokes = O تعریف کردن
take O with you = O با خود بردن
[place] run through X = از X گذشتن ~s
put O=phone,mobile on silent = O بی‌صدا کردن
share O=room,flat,apartment,house,office,kitchen,bathroom,car,bed = O مشترک داشتن ~s
spend O=childhood,life,youth,years = O گذراندن
smell delicious = بوی خیلی خوبی دادن ~s
stay home = در خانه ماندن
stay at home = در خانه ماندن
wear black = سیاه پوشیدن
wear white = سفید پوشیدن
travel all over the world = به سراسر دنیا سفر کردن
[person] run = دویدن
[animal] run = دویدن
win O=ticket,car,trip,phone,lottery,prize,award = برندهٔ O شدن
win O=money = O برنده شدن
put O=salt,sugar,water,milk,oil,pepper,flour,cream in X = در X O ریختن
promote O:person = به O ترفیع دادن
take a day off = یک روز مرخصی گرفتن
take M off = M مرخصی گرفتن
take time off = مرخصی گرفتن
pull out O=tooth = O کشیدن
retire = بازنشسته شدن
stay friends = دوست ماندن
refuse O:thing = O رد کردن
put O:person to bed = O خواباندن
push harder = محکم‌تر هل دادن
pull harder = محکم‌تر کشیدن
press harder = محکم‌تر فشار دادن
take O=bus,train,taxi,metro,subway,plane,ferry,tram,lift,elevator,boat,cab to X = با O به X رفتن
take O=lift,elevator,escalator = با O رفتن
take O=stairs = از O رفتن
save O=money for X = برای X O پس‌انداز کردن
[alarm,bell] ring = به صدا در آمدن
turn O=page = O ورق زدن
read X:person O = برای X O خواندن
work nights = شب‌کار بودن ~s
work shifts = شیفتی کار کردن ~s
[phone,telephone,doorbell] ring = زنگ خوردن
tell the truth = حقیقت را گفتن
tell X:person the truth = حقیقت را به X گفتن
tell a lie = دروغ گفتن
offer O=guarantee,warranty on X = برای X O دادن ~s
offer O=discount on X = روی X O دادن ~s
stay closed = تعطیل ماندن
remain closed = تعطیل ماندن
remain open = باز ماندن
remain seated = نشسته ماندن
stay seated = نشسته ماندن
win O=final = در O برنده شدن
say goodbye to X = با X خداحافظی کردن
say goodbye = خداحافظی کردن
say sorry = عذرخواهی کردن
say sorry to X = از X عذرخواهی کردن
say thank you = تشکر کردن
say yes = بله گفتن
say no = نه گفتن
stay longer = بیشتر ماندن
wait longer = بیشتر منتظر ماندن
walk across X = از X رد شدن
walk through X = از میان X گذشتن
put O against X = O به X تکیه دادن
take a wrong turn = اشتباه پیچیدن
save up for X = برای X پس‌انداز کردن
take another way = از راه دیگری رفتن
[sun] set = غروب کردن
[sun] rise = طلوع کردن
walk to work = پیاده سر کار رفتن
walk to school = پیاده به مدرسه رفتن
sit on X=beach,floor,ground = روی X نشستن
sit on the beach = در ساحل نشستن
turn left at the corner = سر نبش به چپ پیچیدن
turn right at the corner = سر نبش به راست پیچیدن
throw O at X = O به طرف X پرت کردن
throw O to X = O به طرف X انداختن
think of X=number = به X فکر کردن
take O off X=wall,shelf,table,list,menu = O از X برداشتن
put O:thing on X = O روی X گذاشتن
put O:thing in X = O در X گذاشتن
spend a lot of money on X = پول زیادی خرج X کردن
[vehicle] pass O:place = از جلوی O رد شدن
spend M in X = M در X گذراندن
put O in the post = O پست کردن
take back O to X:place = O به X برگرداندن
take O back to X:place = O به X برگرداندن
wear O to X = برای X O پوشیدن
stay up late = تا دیروقت بیدار ماندن
pay at X = در X پرداخت کردن
take a deep breath = نفس عمیق کشیدن
save money for a rainy day = برای روز مبادا پول پس‌انداز کردن
spend O=honeymoon in X = O در X گذراندن
wait M = M منتظر ماندن
take the day off = آن روز را مرخصی گرفتن
take turns = نوبتی کار کردن
turn round = برگشتن
turn around = برگشتن
[vehicle] run = حرکت کردن
put up O=tent = O برپا کردن
put up with X = X تحمل کردن
turn out well = خوب از آب در آمدن
turn up late = دیر آمدن
wrap up O = O بسته‌بندی کردن
show up = آمدن
send O to X:person in Y:place = O برای X به Y فرستادن
post O online = O در اینترنت منتشر کردن
run out of X:place = از X بیرون دویدن
`
