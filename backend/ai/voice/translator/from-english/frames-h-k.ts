/** As `verb-frames.ts` explains. */
export const hToK = `
hand in O = O تحویل دادن
hand out O = O پخش کردن
hand over O = O تحویل دادن
hand X:person O = O به X دادن
hand O to X:person = O به X دادن
hang O on X = O روی X آویزان کردن
hang up O:clothes = O آویزان کردن
hang out with X:person = با X وقت گذراندن
hang up = تلفن را قطع کردن
hang O in X = O در X آویزان کردن
hang O up = O آویزان کردن
[thing] hang = آویزان بودن ~s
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
have O=time for X = برای X O داشتن ~s
have O to V = برای V O داشتن ~s
have O = O داشتن ~s
have trouble with X = با X مشکل داشتن ~s
have trouble G = در G مشکل داشتن ~s
have time to V = وقت داشتن V ~s
have enough time to V = وقت کافی داشتن V ~s
have time for X = برای X وقت داشتن ~s
have a chance to V = فرصت داشتن V ~s
have O for breakfast = O برای صبحانه خوردن
have O for lunch = O برای ناهار خوردن
have O for dinner = O برای شام خوردن
have a heart attack = سکتهٔ قلبی کردن
have O cut = O کوتاه کردن
have O repaired = O تعمیر کردن
have no time to V = وقت داشتن V ~n
have an argument about X = سر X دعوا کردن
have an argument with X = با X دعوا کردن
have an argument = دعوا کردن
have pain in X = در X درد داشتن ~s
have a seat = نشستن
have an idea = فکری داشتن ~s
have a temper = زود عصبانی شدن
have O=visitor,visitors = مهمان داشتن ~s
have O=glass,cup,coffee,tea = O خوردن
have O=rest = استراحت کردن
have O=look at X = به X نگاه کردن
have O=look = نگاه کردن
have O=walk = قدم زدن
have O=chat with X = با X گپ زدن
have O=chat = گپ زدن
have O=talk with X = با X صحبت کردن
have a word with X = با X صحبت کردن
have a good time = خوش گذشتن ~i
have a great time = خیلی خوش گذشتن ~i
have a nice time = خوش گذشتن ~i
have a wonderful time = خیلی خوش گذشتن ~i
have a bad time = بد گذشتن ~i
have O=nap = چرت زدن
have O=swim = شنا کردن
have a bad dream = خواب بد دیدن
have a nightmare = کابوس دیدن
have O=fight with X = با X دعوا کردن
have O=fight = دعوا کردن
have no idea Q = دانستن Q ~n
have no idea = دانستن ~n
have a picnic = به پیک‌نیک رفتن
have a headache = سردرد داشتن ~s
have a stomach ache = دل‌درد داشتن ~s
have a sweet tooth = شیرینی خیلی دوست داشتن ~s
have O=birthday = تولد داشتن ~s
have O=haircut = موهای خود را کوتاه کردن
have O painted = O رنگ کردن
have O cleaned = O تمیز کردن
have O fixed = O تعمیر کردن
have O checked = O بررسی کردن
have O delivered = O با پیک گرفتن
have a lot in common = وجه مشترک زیادی داشتن ~s
have O=meal,dinner,lunch,breakfast with X:person = با X O خوردن
have O=coffee,tea,drink with X:person = با X O خوردن
have O ready = O آماده کردن
have trouble sleeping = بد خوابیدن ~s
have an operation on X = X عمل کردن
have O=operation,surgery on X=knee,heart,eye,back,hip,shoulder,hand,foot = X عمل کردن
have the right to V = حق داشتن V ~s
have no right to V = حق داشتن V ~n
have O=break = استراحت کردن
have a bad temper = بداخلاق بودن ~s
have nothing to V = چیزی برای V داشتن ~n
have a bad heart = ناراحتی قلبی داشتن ~s
have one = یکی داشتن ~s
have O=allergy to X = به X حساسیت داشتن ~s
have O=allergy,allergies = حساسیت داشتن ~s
have a flat tyre/tire = پنچر بودن ~s
have a pain in X = در X درد داشتن ~s
hear S = شنیدن S
hear about X = خبر X را شنیدن
hear from X:person = از X خبر داشتن ~s
hear O:person = صدای O را شنیدن
hear O = O شنیدن
hear from X = از X خبر داشتن ~s
hear O=phone,alarm,bell,doorbell = صدای O را شنیدن
hear O on X=radio,news = O از X شنیدن
heat O to X = O تا X گرم کردن
heat up O = O گرم کردن
help X V = به X کمک کردن V
help X to V = به X کمک کردن V
help X with Y=luggage,bag,bags,suitcase,suitcases,box,boxes = در بردن Y به X کمک کردن
help X with Y = در Y به X کمک کردن
help X = به X کمک کردن
help = کمک کردن
help to V = کمک کردن V
help out = کمک کردن
help O:person out = به O کمک کردن
help X with Y=dish,dishes = در شستن ظرف‌ها به X کمک کردن
help X with Y=cooking,dinner,lunch = در آشپزی به X کمک کردن
help X with Y=shopping = در خرید به X کمک کردن
hide O in X = O در X پنهان کردن
hide O under X = O زیر X پنهان کردن
hide O behind X = O پشت X پنهان کردن
hide O from X:person = O از X پنهان کردن
hide behind X = پشت X قایم شدن
hide under X = زیر X قایم شدن
hide in X = در X قایم شدن
hide from X = از X قایم شدن
hire O:person = O استخدام کردن
hire O = O کرایه کردن
hit O=tree,wall,door,car,window,pole,bus,truck,fence = به O خوردن
hit O=head,knee,hand,elbow,leg on X = O به X زدن
[vehicle] hit O:person = به O زدن
[person] hit O:person = O زدن
hit O:person with X = O با X زدن
hold on = گوشی را نگه داشتن
hold O=meeting,event,ceremony,party = O برگزار کردن
hold O = O نگه داشتن
hold the line = پشت خط ماندن
hold the door open for X = در را برای X باز نگه داشتن
hold on a minute = یک دقیقه صبر کردن
hold on a second = یک لحظه صبر کردن
hold O=breath = نفس خود را نگه داشتن
[person] hold O:person = O نگه داشتن
hold hands = دست همدیگر را گرفتن
hold hands with X = دست X را گرفتن
hold O tight = O محکم گرفتن
hold on to X = X محکم گرفتن
hold up O=traffic,vehicle,bus = باعث ترافیک شدن
hold O:person up = O معطل کردن
hold O in your/my/his/her/our/their hand = O در دست خود گرفتن
hold O in your/my/his/her/our/their arms = O بغل کردن
hold O for X:person = O برای X نگه داشتن
hold O open = O باز نگه داشتن
hope to V = امیدوار بودن V ~s
hope S = امیدوار بودن S! ~s
hug O = O بغل کردن
hurry up = عجله کردن
hurry = عجله کردن
[body] hurt = درد کردن ~s
hurt O=back,neck,shoulder = به O آسیب زدن
hurt O=leg,arm,hand,foot,knee,finger,elbow = O زخمی کردن
[clothes] hurt = پا را زدن ~s
[thing] hurt a lot = خیلی درد کردن ~s
hurt O:person = به O آسیب زدن
hurt X:person feelings = احساسات X را جریحه‌دار کردن
hurt myself/himself/herself/yourself = آسیب دیدن
imagine S = تصور کردن S
imagine O = O تصور کردن
[thing] improve = بهتر شدن
include O = شامل O شدن ~s
increase O by M = O M افزایش دادن
inform O:person S = به O اطلاع دادن S
inform O:person Q = به O اطلاع دادن Q
inform O:person about X = دربارهٔ X به O اطلاع دادن
inform O:person of X = X به O اطلاع دادن
inform O:person = به O اطلاع دادن
inform O:person X = X به O اطلاع دادن
insist on G = به G اصرار کردن
insist S = اصرار کردن S
install O on X = O روی X نصب کردن
insult O = به O توهین کردن
intend to V = قصد داشتن V ~s
introduce O to X = O به X معرفی کردن
introduce yourself/myself/himself/herself/themselves = خود را معرفی کردن
invite O to V = از O دعوت کردن V
invite O to X = O به X دعوت کردن
invite O for X = O برای X دعوت کردن
invite O = O دعوت کردن
invite O to X=dinner,lunch,breakfast,party,wedding = O به X دعوت کردن
involve O = شامل O بودن ~s
join O=gym,club,group,team,channel,library = عضو O شدن
join O:person for X = برای X به O پیوستن
join O:person = به O پیوستن
join in X=game = در X شرکت کردن
jump on X = روی X پریدن
jump over X = از روی X پریدن
jump into X = داخل X پریدن
jump off X = از X پریدن
jump = پریدن
jump out of X = از X بیرون پریدن
jump off X:vehicle = از X پایین پریدن
keep G = مدام V
itch = خاریدن
keep O A = O A نگه داشتن
keep O = O نگه داشتن
keep in touch = در تماس بودن ~s
keep in touch with X = با X در تماس بودن ~s
keep an eye on X = مراقب X بودن
keep the noise down = سروصدا کردن ~n
keep O away from X = O از X دور نگه داشتن
keep away from X = از X دوری کردن
keep your voice down = آرام صحبت کردن
keep calm = آرام ماندن
keep O with X:person = O همراه خود داشتن
keep going = ادامه دادن
keep quiet = ساکت ماندن
keep up with X = به پای X رسیدن
keep off X=grass = روی X راه رفتن ~n
keep out = وارد شدن ~n
keep out of X:place = وارد X شدن ~n
keep out of reach of X = از دسترس X دور نگه داشتن
keep O in X = O در X نگه داشتن
keep O:person waiting = O منتظر گذاشتن
keep O=secret = راز نگه داشتن
keep on G = همچنان V
keep left = از سمت چپ رفتن
keep right = از سمت راست رفتن
keep O=promise,word = به قول خود عمل کردن
keep O=diary = خاطرات خود را نوشتن
keep fit = روی فرم ماندن
keep still = تکان خوردن ~n
keep O to yourself/myself/himself/herself = O پیش خود نگه داشتن
keep O for X:person = O برای X نگه داشتن
keep O on X:surface = O روی X نگه داشتن
keep O out of X = O از X دور نگه داشتن
keep O away from X:person = O را از دسترس X دور نگه داشتن
[food,drink] keep for M = M سالم ماندن
kick O=ball = به O ضربه زدن
kick O:person = به O لگد زدن
kiss O = O بوسیدن
knock on X=door = در زدن
knock at X=door = در زدن
knock = در زدن
knock over O = O انداختن
knock down O = O زیر گرفتن
knock at X=window = به X زدن
knock on X=window = به X زدن
know S = دانستن S ~s
know Q = دانستن Q ~s
know how to V = بلد بودن V ~s
know O:person = O شناختن ~s
know O:place = O شناختن ~s
know O=restaurant,hairdresser,doctor,lawyer,plumber,mechanic,hotel,shop,place,person,people = O شناختن ~s
know about X = دربارهٔ X دانستن ~s
know O = O دانستن ~s
know each other = همدیگر را شناختن ~s
know nothing about X = دربارهٔ X چیزی دانستن ~n
hold O upright = O صاف نگه داشتن
have a baby girl = دختردار شدن
have a baby boy = پسردار شدن
have O=rash,spot,spots,scar,tattoo,bruise,stain,scratch on X:body = روی X O داشتن ~s
[device,furniture] have O=scratch,stain,crack,dent on X = روی X O داشتن ~s
handle O=problem,matter,complaint = به O رسیدگی کردن
have O=guest,guests for dinner/lunch = برای شام O داشتن ~s
have O=effect on X = روی X O داشتن ~s
have difficulty G = در G مشکل داشتن ~s
have difficulties G = در G مشکل داشتن ~s
have problems G = در G مشکل داشتن ~s
have a problem G = در G مشکل داشتن ~s
have a good relationship with X = با X رابطهٔ خوبی داشتن ~s
have O=experience with X = در کار با X O داشتن ~s
have a day off = مرخصی بودن ~s
hear back from X = از X جواب گرفتن
hear of X = اسم X را شنیدن
hear well = خوب شنیدن ~s
help X:person with Y=homework = در انجام تکلیف به X کمک کردن
help X:person move = در اسباب‌کشی به X کمک کردن
[medicine,cream,tea,treatment,massage] help = مؤثر بودن ~s
[medicine,cream,tea] help with/against X = برای X خوب بودن ~s
[container] hold M = M گنجایش داشتن ~s
ignore O = O نادیده گرفتن
[price,number,cost,rent] increase by M = M افزایش پیدا کردن
interrupt O:person = حرف O را قطع کردن
iron O = O اتو کردن
[body] itch = خاریدن ~s
joke = شوخی کردن
keep O:person awake = O بیدار نگه داشتن
keep trying = به تلاش ادامه دادن
keep O:person company = کنار O ماندن
keep O:person informed = O در جریان گذاشتن
know O:person well = O خوب شناختن ~s
know O:person from X = O از X شناختن ~s
know the way to X = راه X را بلد بودن ~s
know a lot about X = دربارهٔ X خیلی چیزها دانستن ~s
[animal] have O=puppy,kitten,baby = O به دنیا آوردن
jump onto/on X = روی X پریدن
have room for X = برای X جا داشتن ~s
have space for X = برای X جا داشتن ~s
have enough room/space for X = برای X به‌اندازهٔ کافی جا داشتن ~s
hear Q = شنیدن Q
have a short break = کمی استراحت کردن
have a good memory = حافظهٔ خوبی داشتن ~s
have a bad memory = حافظهٔ بدی داشتن ~s
have O=shower = دوش گرفتن
have O=bath = حمام کردن
help X:person with Y=furniture = در جابه‌جایی Y به X کمک کردن
hammer O into X=wall = O به X کوبیدن
haunt O = O رها نکردن
host O=party,event,guest,guests = میزبان O بودن
hum = زمزمه کردن
inherit O from X = O از X به ارث بردن
inherit O = O به ارث بردن
inspire O:person = به O الهام دادن
interest O:person = برای O جالب بودن ~s
irritate O=skin,eye = O تحریک کردن
irritate O:person = O عصبی کردن
jog = آهسته دویدن
judge O = O قضاوت کردن
kneel = زانو زدن
head for X = به طرف X رفتن
justify O = O توجیه کردن
have O=barbecue = کباب درست کردن
have a cold = سرما خوردن
[place] have its own O = O اختصاصی داشتن ~s
have O=experience with X:person = تجربهٔ کار با X داشتن ~s
hit O=head = O به جایی زدن
help X:person on Y=day = در Y به X کمک کردن
hear of X=something,anything = از X خبردار شدن
have O=lunch,dinner,breakfast,salad,soup,pizza,coffee,tea = O خوردن
keep O=entrance,stairs,exit,hallway,corridor,road,driveway,path,way,desk clear = O خالی نگه داشتن
have a bath = حمام کردن
`
