/** As `verb-frames.ts` explains. */
export const dToF = `
deal with X = به X رسیدگی کردن
decide to V = تصمیم گرفتن V
decide not to V = تصمیم گرفتن V-
decide Q = تصمیم گرفتن Q
[person] decide = تصمیم گرفتن
decide on X = X را انتخاب کردن
decide S = تصمیم گرفتن S!
decorate O with X = O با X تزئین کردن
deliver O to X = O به X تحویل دادن
deliver O = O تحویل دادن
deny G = G را انکار کردن
depend on X = به X بستگی داشتن ~s
depend on Q = بستگی داشتن Q ~s
describe O = O توصیف کردن
deserve O = لایق O بودن ~s
destroy O = O را نابود کردن
die of X = بر اثر X فوت کردن
die from X = بر اثر X فوت کردن
[person] die = فوت کردن
[flower,plant,tree] die = خشک شدن
disagree with X = با X مخالف بودن ~s
disappear = ناپدید شدن
discover S = متوجه شدن S
discuss O with X = دربارهٔ O با X صحبت کردن
discuss O = دربارهٔ O صحبت کردن
dislike O = O دوست داشتن ~n
disturb O:person = مزاحم O شدن
divide O into X = O به X تقسیم کردن
divide O between X = O بین X تقسیم کردن
do O=what = O کار کردن
do O = O انجام دادن
do well in X = در X موفق بودن
do well = موفق بودن
do X:person a favor = به X لطف کردن
do my/your/his/her/our/their best = تمام تلاش خود را کردن
do without X = بدون X سر کردن
do O=dish,dishes = ظرف‌ها را شستن
do the washing up = ظرف‌ها را شستن
do the laundry = لباس‌ها را شستن
do the washing = لباس‌ها را شستن
do the shopping = خرید کردن
do some shopping = کمی خرید کردن
do the cooking = آشپزی کردن
do the cleaning = نظافت کردن
do the ironing = اتو کردن
do the housework = کارهای خانه را انجام دادن
do some exercise = کمی ورزش کردن
do exercise = ورزش کردن
do sport = ورزش کردن
do sports = ورزش کردن
do yoga = یوگا کار کردن
do O=hair = موهای خود را درست کردن
do business with X = با X معامله کردن
do badly in X=exam,test = X را خراب کردن
do nothing = کاری کردن ~n
do something about X = برای X کاری کردن
do O:person a favour = به O لطف کردن
do X:person a favour = به X لطف کردن
do damage to X = به X آسیب زدن
do O=crossword = جدول حل کردن
donate O to X = O به X اهدا کردن
donate O = O اهدا کردن
doubt that S = شک داشتن S! ~s
doubt S = شک داشتن S! ~s
download O from X = O از X دانلود کردن
drag O across X = O روی X کشیدن
draw O=picture of X = نقاشی X را کشیدن
dream of X = رؤیای X را داشتن ~s
dream S = خواب دیدن S
dress O:person = به O لباس پوشاندن
dress up = لباس شیک پوشیدن
drink O = O نوشیدن
drive to X = با ماشین به X رفتن
drive O:person to X = O به X رساندن
drive = رانندگی کردن
drive across X = با ماشین از X رد شدن
drive through X = با ماشین از X گذشتن
drive to work = با ماشین سر کار رفتن
drive O:person crazy = O دیوانه کردن
drive O:person home = O به خانه رساندن
drive O:person to school = O به مدرسه رساندن
drive O:person to work = O به سر کار رساندن
drive fast = تند رانندگی کردن
drive slowly = آهسته رانندگی کردن
drive carefully = با احتیاط رانندگی کردن
drive home = با ماشین به خانه رفتن
drive away = با ماشین رفتن
drive past X = با ماشین از کنار X گذشتن
drive a car = رانندگی کردن
drive around X=lake,town,city,mountain,square = X دور زدن
drop off O:person at X = O در X پیاده کردن
drop off O:person = O پیاده کردن
drop off O at X = O به X تحویل دادن
drop off O = O تحویل دادن
drop O = O انداختن
drop O:thing = O انداختن
drop in on X:person = به X سر زدن
drop in = سر زدن
drop by = سر زدن
drop out of X=school,university,college = X رها کردن
drop O:person home = O به خانه رساندن
drop in to see O:person = به O سر زدن
drop O=idea,plan = از O منصرف شدن
dye O = O رنگ کردن
dye O A = O A رنگ کردن
earn M = M درآمد داشتن ~s
earn more than X = بیشتر از X درآمد داشتن ~s
eat O = O خوردن
eat = غذا خوردن
eat out = بیرون غذا خوردن
eat inside = داخل غذا خوردن
eat outside = بیرون غذا خوردن
email X:person O = O برای X ایمیل کردن
email O to X:person = O برای X ایمیل کردن
email X:person = به X ایمیل زدن
encourage O to V = O تشویق کردن V
[thing] end = تمام شدن
end up in X = سر از X در آوردن
enjoy G = از G لذت بردن
enjoy O = از O لذت بردن
enjoy myself/yourself/yourselves/ourselves/himself/herself/themselves = خوش گذشتن ~i
enroll in X = در X ثبت‌نام کردن
enter O:place = وارد O شدن
enter O = O وارد کردن
escape from X = از X فرار کردن
escape = فرار کردن
exchange O for X = O با X عوض کردن
exchange O = O عوض کردن
expect W to V = انتظار داشتن W V ~s
expect to V = انتظار داشتن V ~s
expect O:person = منتظر O بودن ~s
expect O=package,call,delivery,answer = منتظر O بودن ~s
expect O=baby,child,twins = منتظر تولد O بودن ~s
explain O to X = O برای X توضیح دادن
explain Q = توضیح دادن Q
explain O = O توضیح دادن
explain to X:person Q = به X توضیح دادن Q
explain to X:person S = به X توضیح دادن S
explain S = توضیح دادن S
explode = منفجر شدن
extend O to X = O تا X تمدید کردن
extend O until X = O تا X تمدید کردن
extend O by M = O M تمدید کردن
fade = کم‌رنگ شدن
fail O=exam,test = در O رد شدن
fail to V = موفق شدن V ~n
fall asleep = به خواب رفتن
[person] fall = زمین خوردن
[person] fall down = زمین خوردن
fall off X = از X افتادن
fall in love with X = عاشق X شدن
fall down the stairs = از پله‌ها افتادن
[thing] fall on X = روی X افتادن
[thing] fall on X:person = روی X افتادن
fall over = زمین خوردن
[thing] fall over = افتادن
[thing] fall down = افتادن
[building,house,wall,bridge] fall down = فرو ریختن
fall out of X = از X بیرون افتادن
fall out of bed = از تخت افتادن
[tooth] fall out = افتادن
[hair] fall out = ریختن
fall out with X:person = با X قهر کردن
fall into X = در X افتادن
fall behind = عقب ماندن
fall behind with X = در X عقب ماندن
fall apart = از هم باز شدن
fall ill = مریض شدن
fall sick = مریض شدن
fall from X = از X افتادن
[night] fall = فرا رسیدن
fall off X=roof = از پشت‌بام افتادن
fear G = از G ترسیدن ~s
fear O = از O ترسیدن ~s
feed O = به O غذا دادن
feel that S = احساس کردن S
feel A = A بودن ~s
feel better = بهتر بودن ~s
feel much better = خیلی بهتر بودن ~s
feel like G = حوصلهٔ G داشتن ~s
feel well = حال خوبی داشتن ~s
feel free to V = راحت V
feel worse = بدتر بودن ~s
feel O=pain in X = در X احساس درد کردن
feel sorry for X = برای X ناراحت بودن ~s
feel sick = حالت تهوع داشتن ~s
feel ill = مریض بودن ~s
feel at home = احساس راحتی کردن
feel O=pain = O حس کردن
feel the same = همین احساس را داشتن ~s
feel guilty = احساس گناه کردن
feel lonely = احساس تنهایی کردن
feel dizzy = سرگیجه داشتن ~s
feel unwell = حال خوبی داشتن ~n
feel tired = احساس خستگی کردن
feel weak = احساس ضعف کردن
feel safe = احساس امنیت کردن
feel happy = احساس خوشحالی کردن
feel nervous = مضطرب بودن ~s
feel hungry = گرسنه بودن ~s
fight in X=war = در X جنگیدن
fight over X = سر X دعوا کردن
fight about X = سر X دعوا کردن
fight with X = با X دعوا کردن
[soldier,army,troop] fight = جنگیدن
figure out O = O فهمیدن
figure out Q = فهمیدن Q
fill in O = O پر کردن
fill out O = O پر کردن
fill O with X = O با X پر کردن
fill up O=tank = O پر کردن
find out Q = فهمیدن Q
find out S = فهمیدن S
find O:person X = برای O X پیدا کردن
find O = O پیدا کردن
find out = فهمیدن
find my/your/his/her/our/their way home = راه خانه را پیدا کردن
fine O:person for G = O به‌خاطر G جریمه کردن
fine O:person = O جریمه کردن
finish G = G را تمام کردن
[thing] finish = تمام شدن
finish work = کار را تمام کردن
fire O:person for X = O به‌خاطر X اخراج کردن
fit X:person = اندازهٔ X بودن ~s
fit in X = در X جا شدن
fit = اندازه بودن ~s
[furniture,box,car,bed] fit through X = از X رد شدن
[thing] fit on X = روی X جا شدن
[thing] fit in X = در X جا شدن
[thing] fit into X = در X جا شدن
fit O:person well = کاملاً اندازهٔ O بودن ~s
fit well = کاملاً اندازه بودن ~s
fit perfectly = کاملاً اندازه بودن ~s
[clothes] fit = اندازه بودن ~s
fix O = O درست کردن
fly to X = به X پرواز کردن
fly over X = از بالای X پرواز کردن
fly O=it,kite,drone = O پرواز دادن
focus on X = روی X تمرکز کردن
fold O in half = O از وسط تا کردن
follow O=instruction,instructions,rule,rules,advice,diet = O رعایت کردن
follow O:person = دنبال O رفتن
follow O = O دنبال کردن
force O to V = O مجبور کردن V
forget to V = فراموش کردن V
forget S = فراموش کردن S
forget Q = فراموش کردن Q
forget O = O فراموش کردن
forget about X = X فراموش کردن
forget O at X = O در X جا گذاشتن
forget O in X = O در X جا گذاشتن
forget O on X:vehicle = O در X جا گذاشتن
forget O at home = O در خانه جا گذاشتن
forgive X:person for Y = X به‌خاطر Y بخشیدن
forward O to X = O برای X فرستادن
forward X:person O = O برای X فرستادن
[body] freeze = یخ زدن
frighten O:person = O ترساندن
deliver to X:place = به X ارسال داشتن ~s
damage O = به O آسیب زدن
dance with X = با X رقصیدن
dance = رقصیدن
delete O from X = O از X پاک کردن
delete O by mistake = O اشتباهی پاک کردن
deliver O on time = O به‌موقع تحویل دادن
deliver O late = O دیر تحویل دادن
dial O=number = O گرفتن
die in X=accident,war,fire,earthquake,crash = در X کشته شدن
die young = جوان از دنیا رفتن
dig O = O کندن
disappoint O:person = O ناامید کردن
do O=research on/about X = دربارهٔ X تحقیق کردن
do O=test,exam = O دادن
do O=makeup = آرایش کردن
do overtime = اضافه‌کاری کردن
do something wrong = کار اشتباهی کردن
do anything wrong = کار اشتباهی کردن
draw O=picture,pictures = نقاشی کشیدن
draw O on X = روی X O کشیدن
draw O=curtain,curtains = O کشیدن
draw well = خوب نقاشی کشیدن
dream about X = خواب X را دیدن
dress warmly = لباس گرم پوشیدن
drive too fast = خیلی تند رانندگی کردن
drive on the left = از سمت چپ رانندگی کردن
drive on the right = از سمت راست رانندگی کردن
drive into X=wall,tree,fence = به X زدن
[price,temperature,rate] drop = پایین آمدن
dry out O=skin,hair = O خشک کردن
dry O with X = O با X خشک کردن
eat O with X=fork,spoon,hand,knife = O با X خوردن
eat too much = زیاد خوردن
eat less = کمتر خوردن
eat more = بیشتر خوردن
eat healthy/healthily = سالم غذا خوردن
eat together = با هم غذا خوردن
empty O = O خالی کردن
end with X = با X تمام شدن
enter O into/in X = O در X وارد کردن
examine O:person = O معاینه کردن
examine O=patient,eye,tooth,knee = O معاینه کردن
exercise = ورزش کردن
exercise regularly = مرتب ورزش کردن
exercise more = بیشتر ورزش کردن
expect O from X = از X انتظار O را داشتن ~s
expire = منقضی شدن
[place,window] face O=street,garden,sea,park,yard,road = رو به O بودن ~s
[engine,brake] fail = از کار افتادن
faint = غش کردن
fall on the ice = روی یخ زمین خوردن
fall to the floor/ground = روی زمین افتادن
feel like O=coffee,pizza,tea,ice-cream,chocolate = هوس O کردن
feel bad = حال بدی داشتن ~s
feel bad about X = از X ناراحت بودن ~s
feel comfortable = راحت بودن ~s
feel angry = عصبانی بودن ~s
feel sad = ناراحت بودن ~s
feel stressed = استرس داشتن ~s
feel strong = قوی بودن ~s
fetch O from X = O از X آوردن
fetch O:person from X = O را از X آوردن
fetch O = O آوردن
find a way to V = راهی برای V پیدا کردن
find time to V = برای V وقت پیدا کردن
find O=mistake,error in X = در X O پیدا کردن
find someone/somebody to V = کسی را برای V پیدا کردن
find out about X = از X باخبر شدن
finish O=food,book,project,meal,homework,report,lunch,dinner,breakfast,song,letter,task = O تمام کردن
flush O=toilet = سیفون را کشیدن
fly from X to Y = از X به Y پرواز کردن
fly home = با هواپیما به خانه برگشتن
[animal] fly = پرواز کردن
[time] fly = زود گذشتن
fold O=clothes,paper,laundry,blanket,towel,shirt = O تا کردن
[furniture,bike,bed] fold up = تا شدن ~s
[furniture,bike,bed] fold easily = راحت تا شدن ~s
freeze O:food = O فریز کردن
[water,lake,pipe,river] freeze = یخ زدن
fry O = O سرخ کردن
fire O:person for G = O به‌خاطر G اخراج کردن
fire O:person for stealing = O به‌خاطر دزدی اخراج کردن
fire O:person for lying = O به‌خاطر دروغ‌گویی اخراج کردن
follow O=package,order,parcel,delivery = O پیگیری کردن
[person] do better = بهتر بودن ~s
[person] do fine/great/okay/ok = خوب بودن ~s
do anything = کاری کردن
do something = کاری کردن
do anything about X = برای X کاری کردن
[thing] fit through X = از X رد شدن
[thing] fall out = بیرون افتادن
dare to V = جرئت کردن V
defend O = از O دفاع کردن
delay O = O به تأخیر انداختن
demand O = O خواستن
dip O in/into X = O در X زدن
[sugar,salt,tablet] dissolve in X = در X حل شدن
dissolve O in X = O در X حل کردن
dismiss O:person = O اخراج کردن
embarrass O:person = O خجالت‌زده کردن
evaluate O = O ارزیابی کردن
exaggerate = اغراق کردن
experience O = O تجربه کردن
express O = O بیان کردن
filter O = O صاف کردن
flood O = O زیر آب بردن
[water,river,tea] flow = جاری بودن ~s
forbid O = O ممنوع کردن
form O=queue,line = صف بستن
embrace O:person = O بغل کردن
distract O:person = حواس O را پرت کردن
dump O in X = O در X ریختن
enlarge O = O بزرگ کردن
drive O=van,car,truck,lorry,tractor = با O رانندگی کردن
[vehicle] drive into X = به X زدن
do very well = خیلی موفق بودن
do very well in X = در X خیلی موفق بودن
forget O=towel,umbrella,jacket,coat,hat,lunch,snack = O فراموش کردن
deliver to X=office,home,house,door,flat,apartment,work = به X تحویل دادن
fetch X:person from Y = دنبال X به Y آمدن
fast = ناشتا بودن
draw O=line = O کشیدن
enjoy the sun = از آفتاب لذت بردن
`
