/** As `verb-frames.ts` explains. */
export const nToR = `
need W:known to V = لازم داشتن W V ~s
need O = به O نیاز داشتن ~s
need O:person = به O نیاز داشتن ~s
need O=help with X = در X به O نیاز داشتن ~s
need O=help G = در G به O نیاز داشتن ~s
need one = یکی لازم داشتن ~s
nod = سر تکان دادن
notice S = متوجه شدن S
notice O = متوجه O شدن
notify O:person = به O اطلاع دادن
notify O:person S = به O اطلاع دادن S
obey O = از O اطاعت کردن
offer X:person O = O به X پیشنهاد دادن
offer to V = پیشنهاد کردن V
offer O=guarantee,warranty on X = برای X O دادن ~s
offer O=discount on X = روی X O دادن ~s
open O=account = O باز کردن
open O = O باز کردن
[place,business] open at X = در X باز شدن
[thing] open = باز شدن
order O from X = O از X سفارش دادن
order O = O سفارش دادن
order O for X = برای X O سفارش دادن
order X:person O:food = برای X O سفارش دادن
order X:person O:drink = برای X O سفارش دادن
owe X:person M = M به X بدهکار بودن ~s
owe X:person O=money,apology = به X O بدهکار بودن ~s
own O = O داشتن ~s
pack O=thing,things = وسایل خود را جمع کردن
paint O A = O A رنگ کردن
paint O = O رنگ کردن
paint O=portrait,landscape = O کشیدن
park in X = در X پارک کردن
park O = O پارک کردن
participate in X = در X شرکت کردن
pass O=exam,test,interview = در O قبول شدن
pass X:person O = O به X دادن
pass O to X:person = O به X دادن
[vehicle] pass O:place = از جلوی O رد شدن
pass away = از دنیا رفتن
pass by = رد شدن
pass by X = از کنار X رد شدن
pass out = از هوش رفتن
[time,year,day,week,month] pass = گذشتن
pass through X = از X گذشتن
pass O on to X = O به X رساندن
pay X:person M = M به X پرداخت کردن
pay X:person back = پول X را پس دادن
pay M to X = M به X پرداخت کردن
pay for O = پول O را دادن
pay in advance = پیش‌پرداخت کردن
pay with X = با X پرداخت کردن
pay in cash = نقدی پرداخت کردن
pay cash = نقدی پرداخت کردن
pay O = O پرداخت کردن
pay = پرداخت کردن
pay attention to X = به X توجه کردن
pay back X:person = پول X را پس دادن
pay back O = O پس دادن
pay for O=postage,shipping,delivery = هزینهٔ O را پرداخت کردن
pay for O=cost,costs,expense,expenses,bill,damage,rent = O پرداخت کردن
pay at X = در X پرداخت کردن
pay off O=debt,loan,mortgage = O تسویه کردن
pay O into X=account = O به X واریز کردن
pay by X=card,check,cheque,credit card = با X پرداخت کردن
pay extra = پول اضافه دادن
pay O=fine = O دادن
pay attention = توجه کردن
pay X:person a visit = به دیدن X رفتن
[thing] pay well = درآمد خوبی داشتن ~s
pay separately = جداگانه پرداخت کردن
pay too much for X = پول زیادی برای X دادن
pay a lot for X = پول زیادی برای X دادن
pay M for X = برای X M دادن
pay O=tax on X = برای X مالیات دادن
persuade X:person to V = X راضی کردن V
persuade X:person = X راضی کردن
phone X = به X زنگ زدن
pick up X:person from Y = دنبال X به Y رفتن
pick up X:person = دنبال X رفتن
pick up O=phone = تلفن را جواب دادن
pick up O=order,package,parcel,ticket,key,passport,prescription,cake,laundry,card,tickets,keys,glasses from X = O از X تحویل گرفتن
pick up O=order,package,parcel,ticket,key,passport,prescription,cake,laundry,card,tickets,keys,glasses = O تحویل گرفتن
pick up O = O برداشتن
pick out O = O انتخاب کردن
pick O=flower,fruit,apple,cherry,strawberry,olive,grape,tomato,orange,tea,saffron = O چیدن
pick up O=language,habit = O یاد گرفتن
pick up O from X=floor,ground = O از روی X برداشتن
pick on X:person = به X گیر دادن
pick up O=baby = O بغل کردن
plan to V = قصد داشتن V ~s
plan O=party,surprise = O ترتیب دادن
plan O=trip,holiday,vacation,wedding = برای O برنامه‌ریزی کردن
plant O = O کاشتن
play O=football,tennis,chess,basketball,volleyball,soccer,game,games,cards,golf = O بازی کردن
play O=piano,guitar,violin,drums,instrument = O زدن
play with X = با X بازی کردن
play in X = در X بازی کردن
play = بازی کردن
play O=role = نقش داشتن ~s
play outside = بیرون بازی کردن
play outdoors = بیرون بازی کردن
play against X = با X بازی کردن
play for X=team,club = برای X بازی کردن ~s
play O=trick on X = با X شوخی کردن
play together = با هم بازی کردن
play O with X:person = با X O بازی کردن
play loud music = موسیقی را با صدای بلند گذاشتن
play on X=court,field,pitch = در X بازی کردن
[band,orchestra] play = برنامه اجرا کردن
play cards = ورق بازی کردن
plug in O = O به برق زدن
point at X = به X اشاره کردن
point to X = به X اشاره کردن
point out O=mistake,error,problem = به O اشاره کردن
point out S = اشاره کردن S
post O online = O در اینترنت منتشر کردن
postpone O to X = O به X موکول کردن
postpone O until X = O تا X به تعویق انداختن
postpone O = O به تعویق انداختن
pour O into X = O در X ریختن
pour O in X = O در X ریختن
pour O on X = O روی X ریختن
pour X:person O:drink = برای X O ریختن
[rain] pour = به‌شدت باریدن
practice G = G را تمرین کردن
practice O = O تمرین کردن
pray for X = برای X دعا کردن
pray = دعا کردن
prefer to V = ترجیح دادن V ~s
prefer O to X = O را به X ترجیح دادن ~s
prefer O = O را ترجیح دادن ~s
press O = O فشار دادن
press harder = محکم‌تر فشار دادن
pretend S = وانمود کردن S
prevent O = از O جلوگیری کردن
print out O = O چاپ کردن
promise to V = قول دادن V
promise X to V = به X قول دادن V
promise S = قول دادن S
promise O:person S = به O قول دادن S
promote O:person = به O ترفیع دادن
pronounce O = O تلفظ کردن
protect O from X = از O در برابر X محافظت کردن
protect O = از O محافظت کردن
prove S = ثابت کردن S
pull O = O کشیدن
pull out O=tooth = O کشیدن
pull harder = محکم‌تر کشیدن
punish O:person for X = O به‌خاطر X تنبیه کردن
push harder = محکم‌تر هل دادن
put O into X = O داخل X گذاشتن
put O under X = O زیر X گذاشتن
put O away = O جمع کردن
put O together = O سر هم کردن
put together O = O سر هم کردن
put away O = O جمع کردن
put on O:clothes = O پوشیدن
put off O = O به تعویق انداختن
put O = O گذاشتن
put out O=fire,cigarette = O خاموش کردن
put O back = O سر جایش گذاشتن
put O back in X = O دوباره در X گذاشتن
put back O = O سر جایش گذاشتن
put O=phone,mobile on silent = O بی‌صدا کردن
put O:person to bed = O خواباندن
put O against X = O به X تکیه دادن
put O:thing on X = O روی X گذاشتن
put O:thing in X = O در X گذاشتن
put O in the post = O پست کردن
put up O=tent = O برپا کردن
put up with X = X تحمل کردن
put down O = O زمین گذاشتن
put together O = O سرهم کردن
put up O=price,rent,tax = O بالا بردن
put up O=picture,poster,curtain,curtains,shelf,sign,notice = O نصب کردن
put O:person through to X = O به X وصل کردن
put O:person through = O وصل کردن
put on weight = چاق شدن
put on O=music,record,song = O گذاشتن
put on O=kettle = کتری را روی اجاق گذاشتن
put on O=light,radio,TV,television,heating,heater,fan = O روشن کردن
put off G = G را به تعویق انداختن
put O aside = O کنار گذاشتن
put O next to X = O کنار X گذاشتن
put O behind X = O پشت X گذاشتن
put O outside = O بیرون گذاشتن
put O up for sale = O برای فروش گذاشتن
put O on the table = O روی میز گذاشتن
put O out of X=reach = O دور از دسترس گذاشتن
put O=phone down = گوشی را گذاشتن
put O by X = O کنار X گذاشتن
put O near X = O نزدیک X گذاشتن
put O in front of X = O جلوی X گذاشتن
put O=arm around X:person = دست دور گردن X انداختن
put O=name on X=list = O در X نوشتن
put on O=kilo,kilos,kg = O وزن اضافه کردن
put O=salt,sugar,water,milk,oil,pepper,flour,cream in X=tea,coffee,soup,cake,glass,cup,bowl,pan,pot,bottle,food,salad,water,dough,sauce,rice = در X O ریختن
quit O=job = از O استعفا دادن
rain = باران آمدن ~i
raise O by M = O M بالا بردن
raise O=hand = O بالا بردن
raise O=voice = صدای خود را بلند کردن
raise O=money for X = برای X O جمع کردن
raise O=child,kid,children = O بزرگ کردن
reach O:person = با O تماس گرفتن
reach O = به O رسیدن
read O to X = O برای X خواندن
read O = O خواندن
read X:person O = برای X O خواندن
read about X = دربارهٔ X خواندن
read O in X = O در X خواندن
read in X=bed = در X مطالعه کردن
read for M = M مطالعه کردن
read on X:vehicle = در X مطالعه کردن
read S = خواندن S
realize S = متوجه شدن S
recommend that S = توصیه کردن S!
recommend O to X = O به X توصیه کردن
recommend G = G را توصیه کردن
recommend O = O توصیه کردن
recover from X=surgery,operation,illness,accident,flu,cold = بعد از X خوب شدن
[person] recover = خوب شدن
reduce O by M = O M کاهش دادن
refund X:person M = M به X پس دادن
refund X:person = پول X را پس دادن
refund O = O پس دادن
refuse to V = حاضر نشدن V
refuse O = O رد کردن
refuse O:thing = O رد کردن
register for X = در X ثبت‌نام کردن
regret S = متأسف بودن S ~s
reject O = O رد کردن
relax = استراحت کردن
rely on X = به X اعتماد کردن ~s
remain closed = تعطیل ماندن
remain open = باز ماندن
remain seated = نشسته ماندن
remember S = یاد آمدن S ~s
remember Q = یاد آمدن Q ~s
remember O = O یاد آمدن ~s
[you] remember to V = یادتان باشد V
remind O:person to V = به O یادآوری کردن V
remind O:person S = به O یادآوری کردن S
remind O:person of X = O به یاد X انداختن
remind O:person about X = X به O یادآوری کردن
remind O:person = به O یادآوری کردن
remove O from X = O از X برداشتن
rent O from X = O از X اجاره کردن
rent out O = O اجاره دادن
rent O = O اجاره کردن
repair O = O تعمیر کردن
repeat O = O تکرار کردن
replace O with X = O با X عوض کردن
replace O = O عوض کردن
replace O=him,her = جایگزین O شدن
reply to X = به X پاسخ دادن
reply S = پاسخ دادن S
report O to X = O به X گزارش دادن
reschedule O for X = O به X موکول کردن
reschedule O to X = O به X موکول کردن
rescue O = O نجات دادن
reserve O = O رزرو کردن
reserve X:person O = برای X O رزرو کردن
reserve O for X = برای X O رزرو کردن
respond to X = به X پاسخ دادن
retire = بازنشسته شدن
return O to X = O به X پس دادن
return to X:place = به X برگشتن
return from X = از X برگشتن
return X=call = تماس گرفتن
return O = O پس دادن
return = برگشتن
ride O=bike,bicycle,motorcycle,horse = سوار O شدن
ride O=bike,bicycle,motorcycle,horse to X = با O به X رفتن
ride O=it to X = با O به X رفتن
ride it to work = با آن سر کار رفتن
ring X:person = به X زنگ زدن
[alarm,bell] ring = به صدا در آمدن
[phone,telephone,doorbell] ring = زنگ خوردن
[sun] rise = طلوع کردن
rob O=bank,shop,store,house = از O سرقت کردن
rob O:person = جیب O را زدن
roll up O = O لوله کردن
rub O=eye,eyes,hand,hands = O مالیدن
[thing] run out = تمام شدن
[vehicle] run late = تأخیر داشتن ~s
run late = دیر کردن
[thing] run on X = با X کار کردن ~s
run out of X = X تمام کردن
run across X = دوان‌دوان از X رد شدن
run in X = در X دویدن
run to X = به طرف X دویدن
run after X = دنبال X دویدن
run away = فرار کردن
run away from X = از X فرار کردن
[place] run through X = از X گذشتن ~s
[person] run = دویدن
[animal] run = دویدن
[vehicle] run = حرکت کردن
run out of X:place = از X بیرون دویدن
[vehicle] run over O = O زیر گرفتن
run over O:person = O زیر گرفتن
run over O:animal = O زیر گرفتن
run down X=street,hill,road = در X دویدن
run down the stairs = از پله‌ها پایین دویدن
run up the stairs = از پله‌ها بالا دویدن
run off = فرار کردن
run around = این‌طرف و آن‌طرف دویدن
run around X:place = دور X دویدن
run for X=bus,train = دنبال X دویدن
run out of time = وقت کم آوردن
run out of X=room,house,building,school,shop,kitchen,office = از X بیرون دویدن
run into X:place = به داخل X دویدن
run away from home = از خانه فرار کردن
run home = به طرف خانه دویدن
run back to X = دوان‌دوان به X برگشتن
run a marathon = در ماراتن دویدن
run a temperature = تب داشتن ~s
run a bath = وان را پر کردن
[nose] run = آبریزش داشتن ~s
run faster = تندتر دویدن
run fast = تند دویدن
run for your/my/his/her/our/their life = برای نجات جان خود دویدن
run into O:person = O اتفاقی دیدن
[tap,water] run = باز بودن ~s
rush to X = با عجله به X رفتن
rush = عجله کردن
pay by X=card,check,cheque,credit card,phone,transfer,bank transfer,cash = با X پرداخت کردن
paint O in a different color = به O رنگ دیگری زدن
pick up X:person at Y:place = دنبال X به Y رفتن
need O back = O پس خواستن ~s
offer O=course,class,lesson,tour for X = برای X O داشتن ~s
order O online = O اینترنتی سفارش دادن
organize O=party,event,trip,meeting = O ترتیب دادن
pack = وسایل خود را جمع کردن
pack O in X = O در X گذاشتن
park O in X = O در X پارک کردن
park in front of X = جلوی X پارک کردن
[pain] pass = برطرف شدن
pay in installments = قسطی پرداخت کردن
pay on delivery = هنگام تحویل پرداخت کردن
pay online = اینترنتی پرداخت کردن
pay X:person for Y = بابت Y به X پول دادن
pay O on time = O به‌موقع پرداخت کردن
pay O by X=card,transfer,bank transfer,check = O با X پرداخت کردن
pay O in installments = O قسطی پرداخت کردن
play O=music = موسیقی گذاشتن
play well = خوب بازی کردن
play badly = بد بازی کردن
play computer/video games = بازی کامپیوتری کردن
plug O into X = O به X وصل کردن
post O=letter,parcel,package,card = O پست کردن
post O on X=Instagram,internet,website,page,channel = O در X گذاشتن
prepare for X = برای X آماده شدن
prepare O=food,dinner,lunch,meal,breakfast,salad,presentation,report,speech,room,document,lesson = O آماده کردن
pretend to be A = خود را به A زدن
pretend to be asleep = خود را به خواب زدن
pretend not to see O = خود را به ندیدن زدن
pretend to sleep = خود را به خواب زدن
pull O out of X = O از X بیرون کشیدن
put O=ice,cream,ointment,plaster,bandage on X = روی X O گذاشتن
put O=cream,ointment,sunscreen,oil on X:body = به X O زدن
put out O=rubbish,trash,garbage = O بیرون گذاشتن
put O=money into/in X=account = O به X واریز کردن
put O=stamp on X = روی X O زدن
quit smoking = سیگار را ترک کردن
[person] quit = استعفا دادن
rain heavily/hard = باران شدید آمدن ~i
read O aloud = O بلند خواندن
read a lot = زیاد مطالعه کردن
receive O from X = از X O دریافت کردن
recognize O:person = O شناختن
recycle O = O بازیافت کردن
register at X = در X ثبت‌نام کردن
register online = اینترنتی ثبت‌نام کردن
register O:person for X = O در X ثبت‌نام کردن
remain A = A ماندن
remember O:person = O یاد آمدن ~s
remove O=stain,dust,makeup from X = O از X پاک کردن
renew O=passport,visa,contract,subscription,membership,insurance,license,lease = O تمدید کردن
resign = استعفا دادن
resign from X = از X استعفا دادن
respect O = به O احترام گذاشتن
rest = استراحت کردن
rest for M = M استراحت کردن
return home = به خانه برگشتن
return to work = سر کار برگشتن
ride a bike/bicycle = دوچرخه‌سواری کردن
ring O=doorbell,bell = زنگ زدن
[doorbell,bell] ring = به صدا در آمدن
rinse O with X = O با X شستن
run O=errand = دنبال کارها رفتن
run into X=problem,trouble = به X برخوردن
recover well from X = بعد از X رو به بهبودی بودن ~s
need O=time to V = برای V به وقت نیاز داشتن ~s
[thing] only go up to X = فقط تا X رفتن ~s
ring the bell = زنگ در را زدن
ring the doorbell = زنگ در را زدن
remove O=stitches = O کشیدن
reach O:person at/on/under X=number = با X با O تماس گرفتن
need O:some to V = برای V به O نیاز داشتن ~s
[person] ring = زنگ زدن
nail O to X = O به X میخ کردن
name O:person X = اسم O را X گذاشتن
note S = توجه داشتن S
note O = O یادداشت کردن
number O = O شماره‌گذاری کردن
occupy O = O اشغال کردن
offend O:person = O ناراحت کردن
oppose O = با O مخالف بودن ~s
[water,bath,sink,river] overflow = سرریز شدن
permit O = O مجاز دانستن
poison O = O مسموم کردن
[balloon] pop = ترکیدن
protest = اعتراض کردن
protest against X = به X اعتراض کردن
punch O:person = به O مشت زدن
qualify for X = واجد شرایط X بودن ~s
quarrel with X = با X دعوا کردن
quarrel = دعوا کردن
queue = در صف ایستادن
queue for X = در صف X ایستادن
recall O = O به یاد آوردن
refuel = سوخت‌گیری کردن
renovate O = O بازسازی کردن
resemble O = شبیه O بودن ~s
[thing] result in X = به X منجر شدن
retrieve O = O پس گرفتن
reverse = دنده‌عقب رفتن
reward O:person = به O پاداش دادن
risk O = O به خطر انداختن
[food,fruit,wood] rot = پوسیدن
ruin O = O خراب کردن
reflect O = O منعکس کردن
practise O = O تمرین کردن
omit O = O حذف کردن
pump O = O پمپ کردن
pump up O=tire,ball = O باد کردن
question O:person = از O سؤال کردن
remind O:person of X=meeting,appointment,deadline,payment,rule,promise = X به O یادآوری کردن
oversleep = خواب ماندن
remove O=tape,wallpaper,plaster = O کندن
put O=spoon,cup,glass in/into X = O در X ریختن
need O=signature,permission,approval,answer from X:person = از X O لازم داشتن ~s
offer O to X:person = O به X ارائه دادن ~s
pick up O=kid,kids,child,children,son,daughter = دنبال O رفتن
pay for X:person = به جای X حساب کردن
pick up = جواب دادن
note O=hours,hour,change,address,date,rule = به O توجه کردن
[ear,ears] ring = سوت کشیدن
pick up X=me,us,you from Y = دنبال X به Y آمدن
pick up X=me,us,you at Y = دنبال X به Y آمدن
run for X=year,years,month,months = X اعتبار داشتن
run M = M دویدن
[person] open = در را باز کردن
play O=drum,drums = درام زدن
run for X=mayor,president,parliament,chairman,office = نامزد X شدن
put O on X=balcony,terrace,porch = O در X گذاشتن
replace O by X:person = O توسط X عوض کردن
`
