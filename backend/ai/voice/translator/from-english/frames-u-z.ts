/** As `verb-frames.ts` explains. */
export const uToZ = `
understand Q = فهمیدن Q
understand S = فهمیدن S
understand O:person = حرف O را فهمیدن
understand O = O فهمیدن
unpack O=bag,suitcase,luggage = O باز کردن
unpack = چمدان‌ها را باز کردن
upload O to X = O در X بارگذاری کردن
upset O:person = O ناراحت کردن
use O for X = از O برای X استفاده کردن
use O as X = از O به عنوان X استفاده کردن
use O = از O استفاده کردن
visit O:person = به دیدن O رفتن
visit O=doctor,dentist = پیش O رفتن
visit O=website,site,page = به O سر زدن
visit O:place = از O دیدن کردن
vote for X = به X رأی دادن
wait for X:person to V = منتظر ماندن W V
wait for X = منتظر X ماندن
wait for M = M منتظر ماندن
wait in line = در صف ایستادن
wait = منتظر ماندن
wait a minute = یک دقیقه صبر کردن
wait a moment = یک لحظه صبر کردن
wait longer = بیشتر منتظر ماندن
wait M = M منتظر ماندن
wait for the rain to stop = منتظر بند آمدن باران بودن ~s
wake O:person up = O بیدار کردن
wake up O:person = O بیدار کردن
wake up = بیدار شدن
walk to X = پیاده به X رفتن
walk home = پیاده به خانه رفتن
walk O:animal = O به گردش بردن
walk across X = از X رد شدن
walk through X = از میان X گذشتن
walk to work = پیاده سر کار رفتن
walk to school = پیاده به مدرسه رفتن
walk towards X = به طرف X رفتن
walk around X=lake,park,town,city,garden = دور X قدم زدن
want to V = خواستن V ~s
want W:person to V = خواستن W V ~s
want O = O خواستن ~s
want one = یکی خواستن ~s
warm up O = O گرم کردن
[person] warm up = گرم کردن
warn O:person about X = دربارهٔ X به O هشدار دادن
warn O:person not to V = به O هشدار دادن V-
warn O:person S = به O هشدار دادن S
wash O = O شستن
wash up = ظرف شستن
wash off = پاک شدن
watch O = O تماشا کردن
watch out for X = مراقب X بودن
watch O on television/TV = O از تلویزیون تماشا کردن
watch O=baby,child,dog,bag,luggage,kid = مراقب O بودن
wear O = O پوشیدن
wear black = سیاه پوشیدن
wear white = سفید پوشیدن
wear off = از بین رفتن
[clothes] wear out = کهنه شدن
wear O to X:event = برای X O پوشیدن
wear O=tie to X = برای X O زدن
weigh M = M وزن داشتن ~s
whisper = آهسته صحبت کردن
win O=match,game,race,competition = در O برنده شدن
win O=ticket,car,trip,phone,lottery,prize,award = برندهٔ O شدن
win O=money = O برنده شدن
win O=final = در O برنده شدن
win = برنده شدن
win O=war,battle,election = در O پیروز شدن
win against X = در برابر X برنده شدن
win M = M برنده شدن
[team] win = برنده شدن
wipe O=foot,feet = کفش‌های خود را پاک کردن
wish X:person O = برای X O آرزو کردن
wish S = آرزو کردن S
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
work for X=himself,herself,myself,themselves,yourself = برای X کار کردن ~s
work nights = شب‌کار بودن ~s
work shifts = شیفتی کار کردن ~s
[person] work out = ورزش کردن
[plan,thing] work out = جور شدن
work overtime = اضافه‌کاری کردن
work hard = سخت کار کردن
work harder = بیشتر کار کردن
work part-time = پاره‌وقت کار کردن ~s
work full-time = تمام‌وقت کار کردن ~s
work abroad = در خارج از کشور کار کردن ~s
work together = با هم کار کردن ~s
work well = خوب کار کردن ~s
work outside = بیرون کار کردن
work on a farm = در مزرعه کار کردن ~s
work too much = زیاد کار کردن ~s
work too hard = زیاد کار کردن ~s
work out O=problem = O حل کردن
work out O=answer = O پیدا کردن
[medicine] work = اثر کردن
work on X=floor,farm,ship,boat = در X کار کردن ~s
worry about X = نگران X بودن ~s
worry = نگران بودن ~s
worry too much = زیاد نگران بودن ~s
wrap up O = O بسته‌بندی کردن
write to X:person = به X پیام دادن
write O down = O یادداشت کردن
write down O = O یادداشت کردن
write O = O نوشتن
write back = جواب نوشتن
write back to X = به X جواب نوشتن
write in X=pen,pencil,ink = با X نوشتن
write S = نوشتن S
yawn = خمیازه کشیدن
yell at X = سر X داد زدن
write O on X=hand,paper,piece,wall,board,card,package,box,book,books,envelope,bag = O روی X نوشتن
unlock O=door,phone,car,gate = قفل O را باز کردن
update O = O به‌روز کردن
use up O = O تمام کردن
vacuum O = O جارو کردن
visit O:person in hospital = در بیمارستان به دیدن O رفتن
wait outside = بیرون منتظر ماندن
wait here = اینجا منتظر ماندن
wait inside = داخل منتظر ماندن
wake up early = زود بیدار شدن
wake up late = دیر بیدار شدن
wake up with X=headache,pain = با X بیدار شدن
walk in X=park,garden,forest,city,street = در X قدم زدن
walk in the rain = زیر باران قدم زدن
walk along X=beach,river,coast = کنار X قدم زدن
walk up the stairs = از پله‌ها بالا رفتن
walk down the stairs = از پله‌ها پایین رفتن
walk into X:place = وارد X شدن
walk out of X = از X بیرون رفتن
walk for M = M پیاده‌روی کردن
walk past X = از کنار X رد شدن
walk barefoot = پابرهنه راه رفتن
walk slowly = آهسته راه رفتن
walk with X=stick = با X راه رفتن
walk slowly to X = آهسته به طرف X رفتن
walk to X=door,window,table = به طرف X رفتن
want O back = O پس خواستن ~s
wash O by hand = O با دست شستن
wash O with X = O با X شستن
wash O in X=machine,washing machine = O با X شستن
waste O=time = وقت خود را تلف کردن
waste O=money on X = پول خود را خرج X کردن
watch O online = O آنلاین تماشا کردن
water O=plant,flower,garden,tree = به O آب دادن
weigh O = O وزن کردن
weigh more than X = سنگین‌تر از X بودن ~s
weigh less than X = سبک‌تر از X بودن ~s
[person] wonder Q = دانستن Q ~n
work at night = شب‌ها کار کردن ~s
work fine/perfectly = خوب کار کردن ~s
work properly = درست کار کردن ~s
[device] work with X = با X کار کردن ~s
[plan,idea,trick] work = جواب دادن
work as a team = تیمی کار کردن ~s
work under pressure = تحت فشار کار کردن ~s
wrap O in X = O در X پیچیدن
wrap O=gift,present = O کادو کردن
write X:person O=letter,email,message,note = برای X O نوشتن
write O to X:person = برای X O نوشتن
write about X = دربارهٔ X نوشتن
write O in X=notebook,book,diary = O در X نوشتن
wait at X=stop,station,corner,entrance,airport,reception,cafe,restaurant,bus stop = در X منتظر ماندن
[furniture] wobble = لق بودن ~s
undress = لباس‌های خود را در آوردن
undress O:person = لباس O را در آوردن
unfold O = O باز کردن
unscrew O = O باز کردن
untie O = O باز کردن
value O = برای O ارزش قائل بودن ~s
vanish = ناپدید شدن
[price,size] vary = متفاوت بودن ~s
volunteer = داوطلب شدن
welcome O:person = به O خوشامد گفتن
whistle = سوت زدن
wink at X = به X چشمک زدن
zip up O = زیپ O را بستن
urge O:person to V = از O خواستن V
wander around X = در X پرسه زدن
unite = متحد شدن
[time] work for X:person = برای X مناسب بودن ~s
use near water = نزدیک آب استفاده کردن
wash O at X=degree,degrees = O در دمای X شستن
write O on X=door,parcel,package,box,envelope,label = O روی X نوشتن
walk M = M پیاده رفتن
`
