/** As `verb-frames.ts` explains. */
export const aToB = `
accept O=offer,invitation,application,request,job = O پذیرفتن
accept O = O قبول کردن ~s
access O = به O دسترسی داشتن ~s
add O to X = O به X اضافه کردن
add O = O اضافه کردن
admit S = اعتراف کردن S
advertise O = O آگهی کردن
advise X to V = به X توصیه کردن V
agree to V = قبول کردن V
agree with X = با X موافق بودن ~s
agree on X = سر X توافق کردن
agree S = موافق بودن S ~s
allow X to V = به X اجازه دادن V
allow O:person in X = در X به O اجازه دادن
allow O:animal in X = O در X راه دادن
[place] allow O:animal = O راه دادن
announce S = اعلام کردن S
answer O=phone,call = تلفن را جواب دادن
answer O:person = به O جواب دادن
answer O = به O جواب دادن
answer S = جواب دادن S
apologize for G = بابت G عذرخواهی کردن
apologize for X = بابت X عذرخواهی کردن
apologize to X = از X عذرخواهی کردن
apologize to X for Y = از X بابت Y عذرخواهی کردن
apply for X = برای X درخواست دادن
apply to X = به X درخواست دادن
[thing] apply to X = شامل X شدن ~s
apply O to X = O روی X زدن
appreciate it if S = ممنون شدن S!
argue with X = با X دعوا کردن
argue about X = سر X دعوا کردن
argue over X = سر X دعوا کردن
argue = دعوا کردن
arrest O:person for X = O به‌خاطر X دستگیر کردن
arrest O:person for G = O به‌خاطر G دستگیر کردن
arrive at X = به X رسیدن
arrive in X = به X رسیدن
arrive home = به خانه رسیدن
arrive late = دیر رسیدن
arrive on time = به‌موقع رسیدن
arrive early = زود رسیدن
arrive = رسیدن
ask O:person to V = از O خواستن V
ask O:person not to V = از O خواستن V-
ask O:person Q = از O پرسیدن Q
ask O:person about X = از O دربارهٔ X پرسیدن
ask O:person for X = از O X خواستن
ask O:person = از O پرسیدن
ask for O = O درخواست کردن
ask about X = دربارهٔ X پرسیدن
ask Q = پرسیدن Q
ask O:person X=question = از O X پرسیدن
ask X:person for help = از X کمک خواستن
ask for help = کمک خواستن
ask for O=bill,check,menu = O خواستن
ask O:person out = با O قرار گذاشتن
ask X:person a question = از X سؤال پرسیدن
ask O=question = O پرسیدن
ask for directions = راه را پرسیدن
ask for X:person = سراغ X را گرفتن
attend O = در O شرکت کردن
avoid G = از G خودداری کردن
avoid O = از O پرهیز کردن
avoid O=sun,sunlight = از O دوری کردن
await O = منتظر O بودن ~s
await G = مشتاقانه منتظر G بودن ~s
bark at X = به X پارس کردن
be just like X = درست مثل X بودن ~s
be past its date = تاریخ‌گذشته بودن ~s
be out of date = تاریخ‌گذشته بودن ~s
be closer to X = به X نزدیک‌تر بودن ~s
be nearer to X = به X نزدیک‌تر بودن ~s
be switched off = خاموش بودن ~s
be switched on = روشن بودن ~s
be turned off = خاموش بودن ~s
be turned on = روشن بودن ~s
be locked = قفل بودن ~s
be on X=roof = روی X بودن ~s
be a waste of money = پول دور ریختن بودن ~s
be a waste of time = وقت تلف کردن بودن ~s
be nervous about X = برای X استرس داشتن ~s
[place] be M=year old = M قدمت داشتن ~s
[thing] be M=year old = M از عمرش گذشتن ~s
[animal] be M=year old = M داشتن ~s
be over there = آنجا بودن ~s
[vehicle,place] be packed = خیلی شلوغ بودن ~s
be delayed by X = به‌خاطر X تأخیر داشتن ~s
[it] be M to X:place = تا X M بودن ~s
be the same age = هم‌سن بودن ~s
be the same size = هم‌اندازه بودن ~s
be the same colour/color = هم‌رنگ بودن ~s
[book,film,song,painting,picture] be by X:person = اثر X بودن ~s
be made from X:drink = از X درست شدن
be made from X:food = از X درست شدن
[thing] be stuck = گیر کرده بودن ~s
[food] be from yesterday = مال دیروز بودن ~s
be to work = سر کار رفتن
be to school = به مدرسه رفتن
[ticket] be sold out = تمام شدن
beat O = O شکست دادن
beat O=egg,eggs = O هم زدن
become A = A شدن
become O = O شدن
begin to V = شروع به V کردن
begin G = شروع به G کردن
[thing] begin = شروع شدن
[it] begin to rain = باران شروع شدن ~i
[it] begin raining = باران شروع شدن ~i
[it] begin to snow = برف شروع شدن ~i
believe S = معتقد بودن S ~s
believe O = O باور کردن ~s
believe in X = به X اعتقاد داشتن ~s
believe O:person = حرف O را باور کردن
belong to X = مال X بودن ~s
bite O = O گاز گرفتن
[dog] bite O:person = O گاز گرفتن
[mosquito,snake,bee,insect] bite O:person = O نیش زدن
blame X for Y = X را مقصر Y دانستن
blow out O=candle,candles = O فوت کردن
blow up O=balloon = O باد کردن
[wind] blow hard = شدید وزیدن
[wind] blow = وزیدن
book O:person X = برای O X رزرو کردن
book O for X = برای X O رزرو کردن
book O = O رزرو کردن
borrow O from X = O از X قرض گرفتن
borrow O = O قرض گرفتن
borrow X:person O = O از X قرض گرفتن
bother O = مزاحم O شدن
break O=leg,arm,hand,finger,nose,foot = O شکستن
break O=rule,rules,law = O زیر پا گذاشتن
break O=glass,cup,window,plate,vase,record,mirror = O شکستن
break O = O خراب کردن
[device,vehicle] break down = خراب شدن
[device,vehicle] break = خراب شدن
break into X:place = برای دزدی وارد X شدن
break into X=car = برای دزدی وارد X شدن
break up with X = از X جدا شدن
break O:thing = O شکستن
[person] break up = از هم جدا شدن
break down O=door = O شکستن
[war,fire,fight] break out = شروع شدن
break out of X=prison,jail = از X فرار کردن
break O=promise = زیر قول خود زدن
break O in half = O نصف کردن
break O into pieces = O تکه‌تکه کردن
break off O = O جدا کردن
break O=leg,arm,hand,foot skiing = O هنگام اسکی شکستن
breathe = نفس کشیدن
bring X:person O = O برای X آوردن
bring O to X:person = O برای X آوردن
bring O:person to X:person = O پیش X آوردن
bring O to X = O به X آوردن
bring O with X:person = O با خود آوردن
bring O = O آوردن
bring back O = O پس آوردن
bring up O:person = O بزرگ کردن
bring O back to X:place = O به X برگرداندن
bring up O=topic,subject,question,matter,issue = O مطرح کردن
bring O up = O بالا آوردن
bring O down = O پایین آوردن
bring O in = O داخل آوردن
bring O inside = O داخل آوردن
bring O along = O همراه آوردن
bring O home = O به خانه آوردن
bring O upstairs = O بالا آوردن
bring O to school = O به مدرسه آوردن
bring O into X = O به داخل X آوردن
bring O to X=work = O سر X آوردن
brush O=hair = O شانه کردن
brush O=tooth,teeth = مسواک زدن
brush O=shoe,shoes,coat,jacket = O تمیز کردن
bump into X = به X خوردن
bump into O:person = O اتفاقی دیدن
burn O = O سوزاندن
burn down = در آتش سوختن
burn myself/himself/herself/yourself = خود را سوزاندن
[food] burn = سوختن
[light,fire,candle] burn = روشن بودن ~s
[thing] burst = ترکیدن
buy X:person O = O برای X خریدن
buy O for X = O برای X خریدن
buy O from X = O از X خریدن
buy O = O خریدن
buy O for X:money = O به قیمت X خریدن
buy one = یکی خریدن
arrive in pieces = تکه‌تکه رسیدن
arrive broken = شکسته رسیدن
arrive damaged = آسیب‌دیده رسیدن
accept S = پذیرفتن S
adopt O=child,baby,girl,boy = O به فرزندی قبول کردن
adopt O:animal = O به سرپرستی گرفتن
annoy O:person = O اذیت کردن
answer O=door = O باز کردن
answer O=email,question,letter,message = به O جواب دادن
arrange to V = قرار گذاشتن V
arrive safely = به‌سلامت رسیدن
arrive M late = با M تأخیر رسیدن
arrive M early = M زودتر رسیدن
arrive by X:vehicle = با X رسیدن
ask for a refund = درخواست پس گرفتن پول کردن
ask for O back = O پس خواستن
ask X:person a favor = از X خواهشی کردن
ask X:person a favour = از X خواهشی کردن
ask permission = اجازه گرفتن
ask for permission = اجازه گرفتن
ask X:person for permission = از X اجازه گرفتن
ask X:person for advice = از X راهنمایی خواستن
ask for advice = راهنمایی خواستن
ask X:person for directions = راه را از X پرسیدن
ask for O=raise,pay rise = درخواست اضافه‌حقوق کردن
beat O:person at X = در X از O بردن
begin with X = با X شروع شدن
blame O:person = O مقصر دانستن
boil O = O جوشاندن
[water] boil = جوش آمدن
break for lunch = برای ناهار استراحت کردن
[screen,glass,window,plate,vase,cup,mirror,bottle,bowl] break = شکستن
bring X:person luck = برای X شانس آوردن
bring O for X:person = برای X O آوردن
build O = O ساختن
build O for X = برای X O ساختن
buy O online = O اینترنتی خریدن
buy O second-hand = O دست‌دوم خریدن
buy O on credit = O نسیه خریدن
buy O at X:business = O از X خریدن
buy O as a gift/present = O برای هدیه خریدن
bump O=head,knee,elbow on X = O به X زدن
bump into X=table,wall,door = به X خوردن
block O=road,street = O بستن
block O=car,van,truck = جلوی O را گرفتن
block O=door,way,entrance,exit,driveway = راه O را بستن
accept O=package,parcel,delivery for X:person = O برای X تحویل گرفتن
accept O=package,parcel,delivery = O تحویل گرفتن
[screen,glass,window,plate,vase,cup,mirror,bottle,bowl,lamp] break = شکستن
ask for a day off = یک روز مرخصی خواستن
ask for time off = مرخصی خواستن
bully O:person = O اذیت کردن
bring O:person to X=hospital,doctor,airport,station = O به X بردن
[music,noise,smell,thing] bother O:person = O اذیت کردن
arrange O=appointment,meeting = قرار گذاشتن
arrange O=appointment,meeting with X = با X قرار گذاشتن
apply for a job = درخواست کار دادن
apply for a job at/in X = در X درخواست کار دادن
absorb O = O جذب کردن
[vehicle] accelerate = سرعت گرفتن
[body] ache = درد کردن ~s
[person] act = رفتار کردن
act like X = مثل X رفتار کردن
adapt to X = با X سازگار شدن
alert O:person = به O هشدار دادن
amuse O:person = O سرگرم کردن
appeal to X:person = برای X جذاب بودن ~s
approach O = به O نزدیک شدن
assess O = O ارزیابی کردن
assign O to X = O به X سپردن
ban O = O ممنوع کردن
bang on X=door,wall = محکم به X زدن
bathe O:person = O حمام کردن
beg O:person to V = از O خواهش کردن V
benefit from X = از X بهره بردن
bet S = شرط بستن S
blend O = O مخلوط کردن
[flower,tree,plant,rose] bloom = گل دادن
bounce = بالا و پایین پریدن
button O = دکمه‌های O را بستن
button up O = دکمه‌های O را بستن
await welcoming X:person = مشتاقانه منتظر دیدن X بودن ~s
breed O:animal = O پرورش دادن
apologise = عذرخواهی کردن
[person] begin = شروع کردن
bring X:person O from Y=trip,holiday,journey,vacation = از Y برای X O آوردن
bake X:person O = برای X O پختن
[band,string,rope,bag] break = پاره شدن
break O=promise,word = زیر O زدن
bring O to X=appointment = O همراه آوردن
blow O=nose = O پاک کردن
`
