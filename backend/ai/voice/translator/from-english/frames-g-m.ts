/** As `verb-frames.ts` explains. */
export const gToM = `
get off = پیاده شدن
get on = سوار شدن
get A = A شدن
get to X:place = به X رسیدن
get home = به خانه رسیدن
get there = به آنجا رسیدن
get here = به اینجا رسیدن
get up = بیدار شدن
get on X = سوار X شدن
get in X=car,taxi = سوار X شدن
get off X = از X پیاده شدن
get off at X = در X پیاده شدن
get out of X = از X بیرون آمدن
get along with X = با X کنار آمدن
get married = ازدواج کردن
get married to X = با X ازدواج کردن
get divorced = طلاق گرفتن
get lost = گم شدن
get sick = مریض شدن
get ready = آماده شدن
get ready for X = برای X آماده شدن
get stuck in X=traffic = در X گیر کردن
get rid of X = از شر X خلاص شدن
get O back = O پس گرفتن
get O from X = O از X گرفتن
get O:person X = برای O X گرفتن
get O=job = O پیدا کردن
get cold = سرد شدن
get O = O گرفتن
get O=it = O دریافت کردن
give X:person O = O به X دادن
give O to X = O به X دادن
give X:person O=call = با X تماس گرفتن
give X:person O=ride,lift = X رساندن
give X:person O=discount = به X O دادن
give up G = دست از G برداشتن
give up O = O کنار گذاشتن
give up = تسلیم شدن
give back O = O پس دادن
give X:person back O = O به X پس دادن
give O as X=gift,present = O هدیه دادن
go home = به خانه رفتن
go abroad = به خارج از کشور رفتن
go back home = به خانه برگشتن
go back to X = به X برگشتن
[person] go out = بیرون رفتن
go out with X = با X بیرون رفتن
go to bed = خوابیدن
go to sleep = خوابیدن
go to work = سر کار رفتن
go to X = به X رفتن
go shopping = به خرید رفتن
go on holiday = به تعطیلات رفتن
go on vacation = به تعطیلات رفتن
go on X=trip,journey = به X رفتن
go for X=walk = قدم زدن
go off = به صدا در آمدن
go on = ادامه داشتن
go up = بالا رفتن
go down = پایین آمدن
go well = خوب پیش رفتن
go through X = از X گذشتن
go with X:person = با X رفتن
go wrong = خراب شدن
[thing] go with X = به X آمدن ~s
go there = به آنجا رفتن
[light,fire,lights] go out = خاموش شدن
[power,electricity] go out = رفتن
go straight ahead = مستقیم رفتن
go straight = مستقیم رفتن
graduate from X = از X فارغ‌التحصیل شدن
grow O = O پرورش دادن
grow up in X = در X بزرگ شدن
grow up = بزرگ شدن
hang O on X = O روی X آویزان کردن
happen to X = برای X اتفاق افتادن
happen = اتفاق افتادن
hate to V = متنفر بودن V ~s
have O=breakfast,lunch,dinner,snack,meal = O خوردن
have fun = خوش گذشتن ~i
have O=party = مهمانی داشتن ~s
have O=shower,bath = دوش گرفتن
have O=accident = تصادف کردن
have O=surgery,operation = جراحی شدن
have O=baby = بچه‌دار شدن
have O=problem,trouble with X = با X O داشتن ~s
have O=trouble G = در G مشکل داشتن ~s
have O=question,questions about X = دربارهٔ X O داشتن ~s
have O=appointment,meeting with X = با X O داشتن ~s
have O=time to V = O داشتن V ~s
have O=time for X = برای X O داشتن ~s
have O to V = برای V O داشتن ~s
have O = O داشتن ~s
have trouble with X = با X مشکل داشتن ~s
have trouble G = در G مشکل داشتن ~s
have time to V = وقت داشتن V ~s
have enough time to V = وقت کافی داشتن V ~s
have time for X = برای X وقت داشتن ~s
have a chance to V = فرصت داشتن V ~s
have O for breakfast = برای صبحانه O خوردن
have O for lunch = برای ناهار O خوردن
have O for dinner = برای شام O خوردن
hear S = شنیدن S
hear about X = خبر X را شنیدن
hear from X:person = از X خبر داشتن ~s
hear O:person = صدای O را شنیدن
hear O = O شنیدن
help X V = به X کمک کردن V
help X to V = به X کمک کردن V
help X with Y=luggage,bag,bags,suitcase,suitcases,box,boxes = در بردن Y به X کمک کردن
help X with Y = در Y به X کمک کردن
help X = به X کمک کردن
help = کمک کردن
help to V = کمک کردن V
hire O:person = O استخدام کردن
hire O = O کرایه کردن
hold on = گوشی را نگه داشتن
hold O=meeting,event,ceremony,party = O برگزار کردن
hold O = O نگه داشتن
hold the line = پشت خط ماندن
hope to V = امیدوار بودن V ~s
hope S = امیدوار بودن S! ~s
hurry up = عجله کردن
hurry = عجله کردن
[body] hurt = درد کردن ~s
include O = شامل O شدن ~s
increase O by M = O M افزایش دادن
inform O:person S = به O اطلاع دادن S
inform O:person Q = به O اطلاع دادن Q
inform O:person about X = دربارهٔ X به O اطلاع دادن
inform O:person of X = X به O اطلاع دادن
inform O:person = به O اطلاع دادن
inform O:person X = X به O اطلاع دادن
install O on X = O روی X نصب کردن
intend to V = قصد داشتن V ~s
invite O to V = از O دعوت کردن V
invite O to X = O به X دعوت کردن
invite O for X = O برای X دعوت کردن
invite O = O دعوت کردن
join O=gym,club,group,team,channel,library = عضو O شدن
keep G = همچنان V
keep O A = O A نگه داشتن
keep O = O نگه داشتن
keep in touch = در تماس بودن ~s
keep in touch with X = با X در تماس بودن ~s
keep an eye on X = مراقب X بودن
keep the noise down = سروصدا کردن ~n
keep O away from X = O از X دور نگه داشتن
keep away from X = از X دوری کردن
know S = دانستن S ~s
know Q = دانستن Q ~s
know how to V = بلد بودن V ~s
know O:person = O شناختن ~s
know O:place = O شناختن ~s
know O=restaurant,hairdresser,doctor,lawyer,plumber,mechanic,hotel,shop,place,person,people = O شناختن ~s
know about X = دربارهٔ X دانستن ~s
know O = O دانستن ~s
last M = M طول کشیدن
last until X = تا X طول کشیدن
last long = زیاد دوام آوردن
laugh at X = به X خندیدن
lean on X = به X تکیه دادن
learn to V = یاد گرفتن V
learn how to V = یاد گرفتن V
learn O = O یاد گرفتن
leave O A = O A گذاشتن
leave O at home = O در خانه جا گذاشتن
leave O at work = O سر کار جا گذاشتن
leave O=message for X = برای X O گذاشتن
leave O=message,review,comment,tip = O گذاشتن
leave O:person alone = O را تنها گذاشتن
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
lend X:person O = O به X قرض دادن
lend O to X = O به X قرض دادن
let O:person know S = به O خبر دادن S
let O:person know Q = به O خبر دادن Q
let O:person know about X = دربارهٔ X به O خبر دادن
let O:person know = به O خبر دادن
let W V = گذاشتن W V
lie down = دراز کشیدن
lie to X = به X دروغ گفتن
like to V = دوست داشتن V ~s
like G = دوست داشتن V ~s
like O = O دوست داشتن ~s
listen to X = به X گوش دادن
live in X = در X زندگی کردن ~s
live with X = با X زندگی کردن ~s
live alone = تنها زندگی کردن ~s
live near X = نزدیک X زندگی کردن ~s
live = زندگی کردن ~s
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
look good on X = خیلی به X آمدن ~s
look great on X = خیلی به X آمدن ~s
look beautiful on X = خیلی به X آمدن ~s
look nice on X = خیلی به X آمدن ~s
lose O=weight = وزن کم کردن
lose O:person = O از دست دادن
lose O=job,money,time,chance,hair = O از دست دادن
lose O=match,game = در O شکست خوردن
lose O = O گم کردن
lose O=kilo,kilos,kg = O کم کردن
love to V = خیلی دوست داشتن V ~s
love G = خیلی دوست داشتن V ~s
love O = O خیلی دوست داشتن ~s
lower O by M = O M پایین آوردن
make sure to V = حتماً V
make sure that S = مطمئن شدن S
make sure S = مطمئن شدن S!
make A = درست کردن
make O A = O A کردن
make W V = باعث شدن W V
make O=mistake = اشتباه کردن
make O=decision = تصمیم گرفتن
make O=reservation,booking = رزرو کردن
make O=call,phone call = تماس گرفتن
make O=noise = سروصدا کردن
make O=payment = پرداخت کردن
make O=friend,friends = دوست پیدا کردن
make O=appointment = وقت گرفتن
make O=bed = تخت را مرتب کردن
make O=money = پول در آوردن
make O=progress = پیشرفت کردن
make O=change,changes to X = در X تغییر ایجاد کردن
make O=copy,copies of X = از X O گرفتن
make O:food = O درست کردن
make O:drink = O درست کردن
make O from X = O از X درست کردن
make O in X = O در X ساختن
make O under the name X = O به اسم X رزرو کردن
manage to V = موفق شدن V
marry X = با X ازدواج کردن
match O = به O آمدن ~s
matter = اهمیت داشتن ~s
matter to X = برای X اهمیت داشتن ~s
mean O = به معنی O بودن ~s
meet X:person at Y = X در Y دیدن
meet X:person for Y = برای Y X دیدن
meet X:person = X دیدن
meet at X = در X همدیگر را دیدن
meet in X = در X همدیگر را دیدن
meet = همدیگر را دیدن
message X:person = به X پیام دادن
miss O=bus,train,flight,plane = از O جا ماندن
miss O:person = دلتنگ O بودن ~s
miss O=class,meeting,lesson,appointment,deadline,chance,call,beginning = O از دست دادن
mix O with X = O با X مخلوط کردن
move to X:place = به X نقل مکان کردن
move into X:place = به X اسباب‌کشی کردن
move in = اسباب‌کشی کردن
move out = از اینجا رفتن
move O:event to X:place = O به X منتقل کردن
move O:event to X = O به X موکول کردن
keep your voice down = آرام صحبت کردن
get some/enough/more rest = استراحت کردن
give a speech = سخنرانی کردن
give birth to X = X به دنیا آوردن
give birth = زایمان کردن
[business] grow = بزرگ‌تر شدن
[family] grow = بزرگ‌تر شدن
[person] grow = بزرگ شدن
[animal] grow = بزرگ شدن
grow fast = زود بزرگ شدن
hear from X = از X خبر داشتن ~s
hit O=tree,wall,door,car,window,pole,bus,truck,fence = به O خوردن
hit O=head,knee,hand,elbow,leg on X = O به X زدن
[thing] improve = بهتر شدن
jump on X = روی X پریدن
jump over X = از روی X پریدن
jump into X = داخل X پریدن
jump off X = از X پریدن
jump = پریدن
keep calm = آرام ماندن
knock on X=door = در زدن
knock at X=door = در زدن
knock = در زدن
[person] leave O:person = O ترک کردن
lead O to X = O به X بردن
[place] lead to X = به X رسیدن ~s
light O=candle,fire,stove,cigarette = O روشن کردن
lose O=game,match,race = در O باختن
make friends with X = با X دوست شدن
make friends = دوست پیدا کردن
manage O = O اداره کردن ~s
mind G = از G ناراحت شدن ~s
miss O=beginning,start,end,part,first = O از دست دادن
give X:person O to V = به X O دادن تا V
[device] last M = M کار کردن
last a lifetime = یک عمر کار کردن
give O=discount to X = به X تخفیف دادن
give a discount = تخفیف دادن
give a discount to X = به X تخفیف دادن
hurt O=back,neck,shoulder = به O آسیب زدن
hurt O=leg,arm,hand,foot,knee,finger,elbow = O زخمی کردن
invite O to X=dinner,lunch,breakfast,party,wedding = O به X دعوت کردن
get the job = استخدام شدن
get in touch with X = با X تماس گرفتن
give X:person directions to Y = راه Y را به X نشان دادن
have a heart attack = سکتهٔ قلبی کردن
go straight on = مستقیم رفتن
get back = برگشتن
get back home = به خانه برگشتن
get back to X:place = به X برگشتن
get back from X = از X برگشتن
go on a diet = رژیم گرفتن
mow the lawn = چمن زدن
go bankrupt = ورشکست شدن
miss O=connection = از پرواز بعدی جا ماندن
get a haircut = موهای خود را کوتاه کردن
get dressed = لباس پوشیدن
get changed = لباس عوض کردن
get hurt = آسیب دیدن
get worse = بدتر شدن
get better = بهتر شدن
get along = با هم کنار آمدن
get a job = کار پیدا کردن
get a visa = ویزا گرفتن
get into X=car,taxi = سوار X شدن
get into X=university = در X قبول شدن
get used to X = به X عادت کردن
get used to G = به G عادت کردن
get angry with X = از دست X عصبانی شدن
get in the way = مزاحم شدن
get a headache = سردرد گرفتن
get O wet = O خیس کردن
get O dirty = O کثیف کردن
get O fixed = O تعمیر کردن
have O cut = O کوتاه کردن
have O repaired = O تعمیر کردن
give birth to X:person = X به دنیا آوردن
live far from X = دور از X زندگی کردن ~s
live far away = خیلی دور زندگی کردن ~s
leave O:thing here = O اینجا گذاشتن
leave O:thing there = O آنجا گذاشتن
let O:animal out = O بیرون بردن
miss O=stop = O رد کردن
let O:person in = O راه دادن
let O:animal in = O راه دادن
live next door to X = در همسایگی X زندگی کردن ~s
live next door = در همسایگی ما زندگی کردن ~s
get down = پایین آمدن
get down from X = از X پایین آمدن
heat O to X = O تا X گرم کردن
keep O with X:person = O همراه خود داشتن
know each other = همدیگر را شناختن ~s
like O more than X = O را بیشتر از X دوست داشتن ~s
lean O against X = O به X تکیه دادن
lean against X = به X تکیه دادن
move here = به اینجا اسباب‌کشی کردن
have no time to V = وقت داشتن V ~n
[vehicle] hit O:person = به O زدن
[person] hit O:person = O زدن
[sun] go down = غروب کردن
move O from X to Y = O از X به Y منتقل کردن
have an argument about X = سر X دعوا کردن
have an argument with X = با X دعوا کردن
have an argument = دعوا کردن
hold the door open for X = در را برای X باز نگه داشتن
look out of X=window = از X بیرون را نگاه کردن
hit O:person with X = O با X زدن
have pain in X = در X درد داشتن ~s
lie in X = در X دراز کشیدن
lie on X = روی X دراز کشیدن
[animal] lie in front of X = جلوی X خوابیدن
[animal] lie in X = در X خوابیدن
[animal] lie on X = روی X خوابیدن
[animal] lie under X = زیر X خوابیدن
lie down on X = روی X دراز کشیدن
go in = داخل رفتن
lose O=ball,toy = O گم کردن
leave O=note on X = O روی X گذاشتن
leave O=note for X = برای X O گذاشتن
leave O=note = O گذاشتن
make good progress = خوب پیشرفت کردن
get off O:thing = O در آوردن
get on well = با هم خوب کنار آمدن
get on well with X = با X خوب کنار آمدن
get started = شروع کردن
get X:person O:drink = برای X O آوردن
get X:person O:food = برای X O آوردن
get X:person O=glass,cup,bottle,chair,towel,blanket,pen = برای X O آوردن
get O=phone call,call from X = از X تماس داشتن
have a seat = نشستن
have an idea = فکری داشتن ~s
have a temper = زود عصبانی شدن
have O=visitor,visitors = مهمان داشتن ~s
give X:person a minute = یک دقیقه به X فرصت دادن
give X:person a hand = به X کمک کردن
give X:person a smile = به X لبخند زدن
give X:person a hug = X بغل کردن
give X:person a kiss = X بوسیدن
give it a try = آن را امتحان کردن
give away O = O بخشیدن
keep going = ادامه دادن
keep quiet = ساکت ماندن
hold on a minute = یک دقیقه صبر کردن
hold on a second = یک لحظه صبر کردن
hold O=breath = نفس خود را نگه داشتن
hang up O:clothes = O آویزان کردن
make O=phone call = تلفن زدن
make up = آشتی کردن
make up with X = با X آشتی کردن
make an effort = تلاش کردن
make a deal = معامله کردن
go crazy = دیوانه شدن
go sour = ترش شدن
go bad = فاسد شدن
go fishing = به ماهیگیری رفتن
go swimming = به شنا رفتن
go skiing = به اسکی رفتن
go dancing = به رقص رفتن
go camping = به اردو رفتن
go away = رفتن
look out = مواظب بودن
like to read = مطالعه را دوست داشتن ~s
love to read = مطالعه را خیلی دوست داشتن ~s
live too far from X = خیلی دور از X زندگی کردن ~s
hear O=phone,alarm,bell,doorbell = صدای O را شنیدن
[person] hold O:person = O نگه داشتن
[clothes] hurt = پا را زدن ~s
have O=glass,cup,coffee,tea = O خوردن
jump out of X = از X بیرون پریدن
`
