/** As `verb-frames.ts` explains. */
export const fromG = `
gain O=kilo,kilos,kg = O وزن اضافه کردن
gain O=weight = چاق شدن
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
get some/enough/more rest = استراحت کردن
get the job = استخدام شدن
get in touch with X = با X تماس گرفتن
get back = برگشتن
get back home = به خانه برگشتن
get back to X:place = به X برگشتن
get back from X = از X برگشتن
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
get down = پایین آمدن
get down from X = از X پایین آمدن
get on well = با هم خوب کنار آمدن
get on well with X = با X خوب کنار آمدن
get started = شروع کردن
get X:person O:drink = برای X O آوردن
get X:person O:food = برای X O آوردن
get X:person O=glass,cup,bottle,chair,towel,blanket,pen = برای X O آوردن
get O=phone call,call from X = از X تماس داشتن
get across X = از X رد شدن
get over X=cold,flu,illness,shock = بعد از X خوب شدن
get through to X = با X تماس گرفتن
get together with X = با X دور هم جمع شدن
get together = دور هم جمع شدن
[person] get away = فرار کردن
get away from X = از X دور شدن
get out = بیرون رفتن
get out of bed = از رختخواب بیرون آمدن
get out of X=car,taxi = از X پیاده شدن
get into trouble = به دردسر افتادن
get in trouble = به دردسر افتادن
get into X = وارد X شدن
get into X=trouble,debt = به X افتادن
get through X=exam,test = در X قبول شدن
get past X = از X رد شدن
get up from X = از روی X بلند شدن
get O down from X = O از X پایین آوردن
get O down = O پایین آوردن
get O out of X = O از X بیرون آوردن
get O:person out of X = O از X بیرون آوردن
get O in through X = O از X داخل آوردن
get O into X = O داخل X بردن
get O ready = O آماده کردن
get to know X = با X آشنا شدن
get to know each other = با هم آشنا شدن
get to school = به مدرسه رسیدن
get back to X:person = به X خبر دادن
get back to work = سر کار برگشتن
get O repaired = O تعمیر کردن
get O cut = O کوتاه کردن
get O cleaned = O تمیز کردن
get O painted = O رنگ کردن
get O checked = O بررسی کردن
get O done = O انجام دادن
get engaged = نامزد کردن
get engaged to X = با X نامزد کردن
get pregnant = باردار شدن
get fired = اخراج شدن
get promoted = ترفیع گرفتن
get paid = حقوق گرفتن
get drunk = مست شدن
get bored = کسل شدن
get caught = گیر افتادن
get caught in X=rain,storm = زیر X ماندن
get caught in X=traffic = در X گیر کردن
get burned = سوختن
get burnt = سوختن
get sunburned = آفتاب‌سوخته شدن
get sunburnt = آفتاب‌سوخته شدن
get stung = نیش خوردن
[it] get dark = هوا تاریک شدن ~i
[it] get cold = هوا سرد شدن ~i
[it] get colder = هوا سردتر شدن ~i
[it] get warmer = هوا گرم‌تر شدن ~i
[it] get light = هوا روشن شدن ~i
[it] get late = دیر شدن ~i
get some sleep = کمی خوابیدن
get enough sleep = به‌اندازهٔ کافی خوابیدن
get some fresh air = هوای تازه خوردن
[person] get O=cold = سرما خوردن
get O=flu,disease,infection,virus,rash = O گرفتن
get O=taxi,cab = O گرفتن
get O=bus,train,plane,metro,subway to X = با O به X رفتن
get O=bus,train,plane,metro,subway = سوار O شدن
get a fine = جریمه شدن
get a flat tire = پنچر شدن
get O=shock = شوکه شدن
get the door = در را باز کردن
get the phone = تلفن را جواب دادن
get in shape = روی فرم آمدن
get nervous = مضطرب شدن
get angry = عصبانی شدن
get angry at X = از دست X عصبانی شدن
get angry about X = از X عصبانی شدن
get upset = ناراحت شدن
get tired of X = از X خسته شدن
get tired of G = از G خسته شدن
get scared = ترسیدن
get excited = هیجان‌زده شدن
get hungry = گرسنه شدن
get thirsty = تشنه شدن
get older = پیرتر شدن
get old = پیر شدن
get rich = پولدار شدن
get fat = چاق شدن
get wet = خیس شدن
get dirty = کثیف شدن
get busy = شلوغ شدن
get to X=work = سر X رسیدن
[driver,passenger] get out = پیاده شدن
get off O=lid,ring = O در آوردن
get off X=table,sofa,bed,chair,grass = از روی X پایین آمدن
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
give a speech = سخنرانی کردن
give birth to X = X به دنیا آوردن
give birth = زایمان کردن
give X:person O to V = به X O دادن تا V
give O=discount to X = به X تخفیف دادن
give a discount = تخفیف دادن
give a discount to X = به X تخفیف دادن
give X:person directions to Y = راه Y را به X نشان دادن
give birth to X:person = X به دنیا آوردن
give X:person a minute = یک دقیقه به X فرصت دادن
give X:person a hand = به X کمک کردن
give X:person a smile = به X لبخند زدن
give X:person a hug = X بغل کردن
give X:person a kiss = X بوسیدن
give it a try = آن را امتحان کردن
give away O = O بخشیدن
give in = کوتاه آمدن
give out O = O پخش کردن
give X:person a chance = به X فرصت دادن
give X:person some time = به X وقت دادن
give X:person time to V = به X وقت دادن تا V
give O=example = O زدن
give blood = خون دادن
give X:person a bath = X حمام کردن
give X:person a push = X هل دادن
give X:person an injection = به X آمپول زدن
give X:person a fright = X ترساندن
give O:animal a bath = O حمام کردن
give O=party = مهمانی گرفتن
give way to X = راه را به X دادن
give X:person a shower = X حمام کردن
give X:person a break = X راحت گذاشتن
give X:person lessons = به X درس دادن
give X:person good advice = راهنمایی خوبی به X کردن
give X:person O=advice = X راهنمایی کردن
give X:person O=name = به X O گفتن
give up hope = امید خود را از دست دادن
give up O=job = O رها کردن
give X:person the/a day off = به X یک روز مرخصی دادن
give up drinking = مشروب را ترک کردن
give up O=seat for X = O به X دادن
give O=lecture,speech,talk at X = در X سخنرانی کردن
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
go straight on = مستقیم رفتن
go on a diet = رژیم گرفتن
go bankrupt = ورشکست شدن
[sun] go down = غروب کردن
go in = داخل رفتن
go crazy = دیوانه شدن
go sour = ترش شدن
go bad = فاسد شدن
go fishing = به ماهیگیری رفتن
go swimming = به شنا رفتن
go skiing = به اسکی رفتن
go dancing = به رقص رفتن
go camping = به اردو رفتن
go away = رفتن
go after X = دنبال X رفتن
[thing] go by = گذشتن
go by X:place = از کنار X گذشتن
go for a run = برای دویدن بیرون رفتن
go for a swim = به شنا رفتن
go for a drive = با ماشین دور زدن
go for a ride = دور زدن
go for a coffee = برای قهوه بیرون رفتن
go for a drink = برای نوشیدنی بیرون رفتن
go for lunch = برای ناهار رفتن
go out for X=dinner,lunch,breakfast,coffee,meal = برای X بیرون رفتن
go out to eat = برای غذا بیرون رفتن
go into X:place = وارد X شدن
go over X=plan,list,note,notes,lesson,report,detail,details = X مرور کردن
go past X = از جلوی X گذشتن
go up to X:person = به طرف X رفتن
go up the stairs = از پله‌ها بالا رفتن
go down the stairs = از پله‌ها پایین رفتن
go up X=hill,mountain = از X بالا رفتن
go upstairs = به طبقهٔ بالا رفتن
go downstairs = به طبقهٔ پایین رفتن
go inside = داخل رفتن
go outside = بیرون رفتن
go on G = به G ادامه دادن
go on strike = اعتصاب کردن
go on foot = پیاده رفتن
go on X=tour,picnic,cruise,adventure = به X رفتن
go out of business = ورشکست شدن
go missing = گم شدن
go blind = نابینا شدن
go deaf = ناشنوا شدن
go bald = کچل شدن
go quiet = ساکت شدن
go red = سرخ شدن
go grey = سفید شدن
go gray = سفید شدن
go hiking = به کوهنوردی رفتن
go running = برای دویدن رفتن
go jogging = برای دویدن رفتن
go cycling = به دوچرخه‌سواری رفتن
go climbing = به کوهنوردی رفتن
go hunting = به شکار رفتن
go sightseeing = به گشت‌وگذار رفتن
go to the toilet = به دستشویی رفتن
go to the bathroom = به دستشویی رفتن
go first = اول رفتن
go alone = تنها رفتن
go too fast = خیلی تند رفتن
go faster = تندتر رفتن
go slower = آهسته‌تر رفتن
go together = با هم رفتن
go together well = خیلی به هم آمدن ~s
go well together = خیلی به هم آمدن ~s
go far = دور رفتن
go too far = زیاده‌روی کردن
go past = رد شدن
go under X = از زیر X رد شدن
go round X = دور X رفتن
go around X = دور X رفتن
[thing] go missing = گم شدن
[person] go down = پایین رفتن
[person] go up = بالا رفتن
[price,rent,temperature] go down = پایین آمدن
go over to X:person = به طرف X رفتن
[bomb] go off = منفجر شدن
go to X=doctor,dentist,vet = پیش X رفتن
go to the dentist = پیش دندان‌پزشک رفتن
go straight to bed = یک‌راست به رختخواب رفتن
go straight to X = یک‌راست به X رفتن
go straight home = یک‌راست به خانه رفتن
go to X on foot = پیاده به X رفتن
graduate from X = از X فارغ‌التحصیل شدن
grow O = O پرورش دادن
grow up in X = در X بزرگ شدن
grow up = بزرگ شدن
[business] grow = بزرگ‌تر شدن
[family] grow = بزرگ‌تر شدن
[person] grow = بزرگ شدن
[animal] grow = بزرگ شدن
grow fast = زود بزرگ شدن
guess O = O حدس زدن
guess Q = حدس زدن Q
guess S = حدس زدن S
[swelling] go down = کم شدن
get into a fight = دعوا کردن
get into a fight with X = با X دعوا کردن
go for a walk = قدم زدن
[website,site,app,page,shop] go live = راه‌اندازی شدن
give X:person O back = O به X پس دادن
get X:person O=taxi,cab = برای X O گرفتن
get on my nerves = اعصابم را خرد کردن
get up early = زود بیدار شدن
get up late = دیر بیدار شدن
get O=permission from X = از X O گرفتن
get O=chance to V = فرصت V پیدا کردن
get O=pay rise,raise = اضافه‌حقوق گرفتن
get O=grade,mark in X = در X O گرفتن
get home late = دیر به خانه رسیدن
get home early = زود به خانه رسیدن
get home safely = به‌سلامت به خانه رسیدن
get to work late = دیر سر کار رسیدن
get to work on time = به‌موقع سر کار رسیدن
get to work = سر کار رسیدن
get along well = با هم خوب کنار آمدن
get along well with X = با X خوب کنار آمدن
get O back from X = O از X پس گرفتن
get a refund = پول خود را پس گرفتن
get a discount = تخفیف گرفتن
get stuck in X = در X گیر کردن
get stuck = گیر کردن
get off work = از سر کار بیرون آمدن
get out of X=house = از X بیرون رفتن
give X:person a lift to Y = X را به Y رساندن
give X:person a ride to Y = X را به Y رساندن
give X:person a lift home = X را به خانه رساندن
give X:person a ride home = X را به خانه رساندن
give X:person O for Y=birthday,wedding,Christmas = برای Y به X O دادن
give X:person permission to V = به X اجازه دادن V
give X:person a massage = X ماساژ دادن
give X:person a headache = X به سردرد انداختن
give X:person trouble = X اذیت کردن
go to bed early = زود خوابیدن
go to bed late = دیر خوابیدن
go to the hairdresser = به آرایشگاه رفتن
go to school = به مدرسه رفتن
go to university = به دانشگاه رفتن
go by X:vehicle = با X رفتن
go to X by Y:vehicle = با Y به X رفتن
go home by X:vehicle = با X به خانه رفتن
go home early = زود به خانه رفتن
go home late = دیر به خانه رفتن
go home on foot = پیاده به خانه رفتن
go on a date = سر قرار رفتن
go on holiday to X = برای تعطیلات به X رفتن
go on a trip to X = به X سفر کردن
go on sale = به فروش رسیدن
go out together = با هم بیرون رفتن
go out for a walk = برای قدم زدن بیرون رفتن
go the wrong way = راه را اشتباه رفتن
go to waste = هدر رفتن
[food,drink] go off = خراب شدن
[food,drink] go bad = خراب شدن
[price,rent,cost,temperature,fee] go up = بالا رفتن
[price,rent,cost,temperature,fee] go up by M = M بالا رفتن
[price,rent,cost,temperature,fee] go down by M = M پایین آمدن
go without X = بدون X سر کردن
go through a hard/difficult time = دوران سختی را گذراندن
grow O=flower,vegetable,tomato,herb in X = در X O کاشتن
[plant,flower,tree] grow = رشد کردن
[hair] grow = بلند شدن
[person] grow M = M قد کشیدن
give X:person a refund = پول X را پس دادن
[thing] go up to X = تا X رفتن ~s
[power,electricity] go off = رفتن
get O=it,them = O دریافت کردن
get a rash = جوش زدن
[thing] go well with X:food = با X عالی بودن ~s
[thing] go well with X:drink = با X عالی بودن ~s
[light,lamp] go off = خاموش شدن
[light,lamp] go on = روشن شدن
give X:person the wrong change = باقی پول X را اشتباه دادن
giggle = خندیدن
glue O = O چسباندن
glue O to X = O به X چسباندن
grab O = O محکم گرفتن
grind O = O آسیاب کردن
guard O = از O نگهبانی دادن
greet O:person = با O سلام و احوال‌پرسی کردن
glance at X = نگاهی به X انداختن
[body] go to sleep = خواب رفتن
give X:person O=party = برای X O گرفتن
give O:person something to eat = به O چیزی برای خوردن دادن
give O:person something to drink = به O چیزی برای نوشیدن دادن
give O:person something to eat and drink = به O چیزی برای خوردن و نوشیدن دادن
get damaged = آسیب دیدن
get O=breakfast,lunch,dinner = O خوردن
gain M = M اضافه کردن
gain M over X = در X M چاق شدن
go home with X:person = با X به خانه رفتن
grab a bite = چیزی خوردن
grab a coffee = قهوه خوردن
give X:person O=word = به X قول دادن
`
