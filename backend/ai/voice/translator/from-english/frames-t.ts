/** As `verb-frames.ts` explains. */
export const fromT = `
take O:person to X = O به X بردن
take O to X = O به X بردن
take O=insulin = O زدن
take O=drops,drop = از O استفاده کردن
take O off X=table,seat,chair,bed,sofa,shelf,floor = O از روی X برداشتن
take O for X=repair,repairs,service = O برای X بردن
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
take O:person to V = O بردن تا V
take O=pen,key,keys,bag,book,umbrella,phone,money,wallet,coat,bike = O برداشتن
take O with you = O با خود بردن
take a day off = یک روز مرخصی گرفتن
take M off = M مرخصی گرفتن
take time off = مرخصی گرفتن
take O=bus,train,taxi,metro,subway,plane,ferry,tram,lift,elevator,boat,cab to X = با O به X رفتن
take O=lift,elevator,escalator = با O رفتن
take O=stairs = از O رفتن
take a wrong turn = اشتباه پیچیدن
take another way = از راه دیگری رفتن
take O off X=wall,shelf,table,list,menu = O از X برداشتن
take back O to X:place = O به X برگرداندن
take O back to X:place = O به X برگرداندن
take a deep breath = نفس عمیق کشیدن
take the day off = مرخصی گرفتن
take turns = نوبتی کار کردن
take away O = O بردن
take O apart = O باز کردن
take after X:person = شبیه X بودن ~s
take up O=hobby,sport,golf,tennis,painting,yoga = O را شروع کردن
take back O = O پس بردن
take down O=picture,curtain,curtains,poster,decoration,decorations = O برداشتن
take down O=note,address,number,name = O یادداشت کردن
take O:person out for X=dinner,lunch,meal = O برای X بیرون بردن
take O for a walk = O به گردش بردن
take O upstairs = O بالا بردن
take O downstairs = O پایین بردن
take O inside = O داخل بردن
take O outside = O بیرون بردن
take O seriously = O جدی گرفتن
take O in X=hand = O در X گرفتن
take O=look at X = به X نگاه کردن
take O=look = نگاه کردن
take O=walk = قدم زدن
take O=trip to X = به X سفر کردن
take O=trip = سفر رفتن
take O=risk = ریسک کردن
take advantage of X:thing = از X استفاده کردن
take advantage of X:person = از X سوءاستفاده کردن
take your/my/his/her/our/their time = عجله کردن ~n
take O by mistake = O اشتباهی برداشتن
take O=temperature = تب گرفتن
take O=message = پیغام گرفتن
take O=guess = حدس زدن
take O=step back = عقب رفتن
take pride in X = به X افتخار کردن
take responsibility for X = مسئولیت X را به عهده گرفتن
take O=loan = O گرفتن
take sugar in X=tea,coffee = در X شکر ریختن ~s
take too long = خیلی طول کشیدن
take so long = این‌قدر طول کشیدن
take longer = بیشتر طول کشیدن
take longer than X = بیشتر از X طول کشیدن
take hours = ساعت‌ها طول کشیدن
take years = سال‌ها طول کشیدن
take all day = تمام روز طول کشیدن
take O:person to hospital = O به بیمارستان بردن
take O:person to school = O به مدرسه بردن
take O:person to work = O سر کار بردن
take O:person to X=doctor,dentist = O پیش X بردن
take O:animal to X=vet = O پیش X بردن
take O on X:vehicle = O به X بردن
[seller,shop,company,store] take back O = O پس گرفتن
take O=lunch,laptop,bag,lunchbox to work = O سر کار بردن
talk to X about Y = دربارهٔ Y با X صحبت کردن
talk with X about Y = دربارهٔ Y با X صحبت کردن
talk to X = با X صحبت کردن
talk with X = با X صحبت کردن
talk about X = دربارهٔ X صحبت کردن
tap O = روی O زدن
taste A = مزهٔ A داشتن ~s
taste delicious = خوشمزه بودن ~s
taste great = خیلی خوشمزه بودن ~s
taste good = خوشمزه بودن ~s
taste bad = بدمزه بودن ~s
taste awful = خیلی بدمزه بودن ~s
taste O = O چشیدن
taste like X = مزهٔ X دادن ~s
taste of X = مزهٔ X دادن ~s
taste better = خوشمزه‌تر بودن ~s
taste better than X = از X خوشمزه‌تر بودن ~s
teach X:person to V = به X یاد دادن V
teach X:person how to V = به X یاد دادن V
teach X:person O = O به X یاد دادن
teach O at X = در X O درس دادن
teach O = O درس دادن
teach X:person to read = به X خواندن یاد دادن
teach X:person to write = به X نوشتن یاد دادن
teach X:person to sew = به X خیاطی یاد دادن
teach X:person to cook = به X آشپزی یاد دادن
teach X:person to swim = به X شنا یاد دادن
teach X:person to drive = به X رانندگی یاد دادن
teach X:person to dance = به X رقص یاد دادن
teach X:person to knit = به X بافتنی یاد دادن
tear up O = O پاره کردن
tell O:person to V = به O گفتن V
tell O:person not to V = به O گفتن V-
tell O:person S = به O گفتن S
tell O:person Q = به O گفتن Q
tell O:person about X = دربارهٔ X به O گفتن
tell O:person X = X به O گفتن
tell O:person = به O گفتن
tell X:person i said hello/hi = به X سلام رساندن
tell X:person O=story,stories,joke,jokes,secret = O برای X تعریف کردن
tell O=story,stories,joke,jokes = O تعریف کردن
tell the truth = حقیقت را گفتن
tell X:person the truth = حقیقت را به X گفتن
tell a lie = دروغ گفتن
tell the time = ساعت را گفتن
tell X:person the way to Y = راه Y را به X گفتن
tell off O:person = O دعوا کردن
tell the difference = فرق را تشخیص دادن
tell X:person O=news = O به X گفتن
tell X:person O=name,address,price,number,time,truth,lie,secret = O به X گفتن
tell lies = دروغ گفتن
tell O=lie,lies = دروغ گفتن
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
think of X=number = به X فکر کردن
think over O = دربارهٔ O فکر کردن
think twice = خوب فکر کردن
threaten to V = تهدید کردن که V
throw O at X = O به طرف X پرت کردن
throw O to X = O به طرف X انداختن
throw away O = O دور انداختن
throw out O = O دور انداختن
throw up = بالا آوردن
throw O=party = مهمانی گرفتن
throw O out of X = O از X بیرون انداختن
throw O in X = O در X انداختن
throw O into X = O داخل X انداختن
tie O to X = O به X بستن
tie O=shoelace,shoelaces = O بستن
tie O=shoe,shoes = بند O را بستن
transfer O to X = O به X انتقال دادن
translate O into X = O به X ترجمه کردن
translate O from X into Y = O از X به Y ترجمه کردن
translate O = O ترجمه کردن
travel to X = به X سفر کردن
travel all over the world = به سراسر دنیا سفر کردن
travel by X:vehicle = با X سفر کردن
travel around X = دور X سفر کردن
travel with X:person = با X سفر کردن
travel alone = تنها سفر کردن
travel light = سبک سفر کردن
travel abroad = به خارج از کشور سفر کردن
travel through X = در X سفر کردن
treat O:person badly = با O بدرفتاری کردن
treat O:person well = با O خوش‌رفتاری کردن
treat O:person with respect = با O محترمانه رفتار کردن
trust O = به O اعتماد داشتن ~s
try to V = سعی کردن V
try on O = O پرو کردن
try out O = O امتحان کردن
try hard = خیلی تلاش کردن
try again = دوباره تلاش کردن
try harder = بیشتر تلاش کردن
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
turn A = A شدن
turn M=year old = M شدن
turn O=page = O ورق زدن
turn left at the corner = سر نبش به چپ پیچیدن
turn right at the corner = سر نبش به راست پیچیدن
turn round = برگشتن
turn around = برگشتن
turn out well = خوب از آب در آمدن
turn up late = دیر آمدن
turn over = غلت زدن
turn over O=page = O ورق زدن
turn over O = O برگرداندن
turn in O=homework,assignment,report,paper = O تحویل دادن
[person] turn up = آمدن
[thing] turn up = پیدا شدن
turn back = برگشتن
turn into X=street,road,alley = وارد X شدن
turn to X=page = به X رفتن
turn O upside down = O وارونه کردن
turn O=corner = از نبش پیچیدن
turn O=key = O چرخاندن
turn O=head = سر خود را برگرداندن
turn down O:person = به O جواب رد دادن
turn left at X=light,lights = سر چراغ به چپ پیچیدن
turn right at X=light,lights = سر چراغ به راست پیچیدن
[boat,car,ship,truck,bus] turn over = واژگون شدن
teach X:person to play O=guitar,piano,violin,drums,flute,instrument,chess = به X O یاد دادن
take O=blood = خون گرفتن
take your blood = از شما خون گرفتن
take my blood = از من خون گرفتن
[key,wheel,knob,handle] turn in X = در X چرخیدن
[key,wheel,knob,handle] turn = چرخیدن
turn O into X = O به X تبدیل کردن
[device] turn itself off = خودبه‌خود خاموش شدن
[device] turn itself on = خودبه‌خود روشن شدن
take O:medicine with X = O با X خوردن
take O:medicine on an empty stomach = O ناشتا خوردن
take O=bus,train,taxi,metro,subway home = با O به خانه رفتن
take O=bus,train,metro,subway from X = از X سوار O شدن
take O=bus,train,metro,subway to school = با O به مدرسه رفتن
take O=bus,train,metro,subway to work = با O سر کار رفتن
take time off work = مرخصی گرفتن
take O=job,offer = O قبول کردن
take O=driving lesson = O گرفتن
talk to each other = با هم حرف زدن
talk too much = زیاد حرف زدن
talk on the phone = با تلفن صحبت کردن
talk loudly = بلند حرف زدن
taste sweet = شیرین بودن ~s
taste bitter = تلخ بودن ~s
taste salty = شور بودن ~s
taste sour = ترش بودن ~s
taste slightly/a little bitter = کمی تلخ بودن ~s
taste slightly/a little salty = کمی شور بودن ~s
taste strange/funny/odd = مزهٔ عجیبی دادن ~s
teach at X=school,university,college = در X درس دادن ~s
tear O = O پاره کردن
[clothes,bag,paper] tear = پاره شدن
tell nobody = به کسی گفتن ~n
test O = O امتحان کردن
think a lot about X = زیاد به X فکر کردن
throw O on the floor = O روی زمین انداختن
tidy O = O مرتب کردن
tidy up O = O مرتب کردن
touch O = به O دست زدن
train for X = برای X تمرین کردن
travel a lot = زیاد سفر کردن
travel for work = برای کار سفر کردن
travel free = رایگان سفر کردن
travel for free = رایگان سفر کردن
treat O:person like X = با O مثل X رفتار کردن
treat O:person to X=dinner,lunch,coffee,ice-cream = O به X مهمان کردن
turn up O=heating,heat,heater = O زیاد کردن
turn down O=heating,heat,heater = O کم کردن
turn O inside out = O پشت‌ورو کردن
type O = O تایپ کردن
take a short break = کمی استراحت کردن
take O=X-ray of X = از X عکس گرفتن
take an X-ray of X = از X عکس گرفتن
take O=shower = دوش گرفتن
take O=bath = حمام کردن
take my shift = به‌جای من سر کار آمدن
take your shift = به‌جای شما سر کار آمدن
tackle O=problem = به O رسیدگی کردن
[food,meat] thaw = یخ باز شدن
tickle O:person = O قلقلک دادن
tip O:person = به O انعام دادن
train O:person = به O آموزش دادن
transform O = O تغییر دادن
transport O = O حمل کردن
trick O:person = O فریب دادن
trim O=hair,beard,hedge = O کوتاه کردن
trip = سکندری خوردن
trip over X = روی X سکندری خوردن
tune O = O کوک کردن
twist O=lid,cap = O چرخاندن
trap O = O به دام انداختن
trade O for X = O با X عوض کردن
take off O=tape,wallpaper,plaster = O کندن
take O=afternoon,day,morning,evening,week,friday,monday off = O مرخصی گرفتن
take the afternoon off = بعدازظهر را مرخصی گرفتن
take the morning off = صبح را مرخصی گرفتن
take leave = مرخصی گرفتن
take leave for X = X مرخصی گرفتن
`
