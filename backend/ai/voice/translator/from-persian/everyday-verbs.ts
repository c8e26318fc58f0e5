/** More of `verbFrames`: what people do at home, to each other and with things all day long. */
export const everydayVerbs = `
آرام شدن = calm down
آرام کردن = calm down {o:person}
اجازه گرفتن = get permission [from {از}]
اذیت شدن = (s:person) be bothered [by {از}] ~s
ارزیدن = be worth it ~s
استرس گرفتن = get stressed ~h
امضا زدن = sign {o} | sign
بدقولی کردن = break one's promise
بند آمدن = (s=rain,snow,bleeding) stop
بو کردن = smell {o}
بو گرفتن = (now) smell bad ~s
به درد خوردن = be useful to {به} ~s | be useful ~s
خوردن = be good for {به درد} ~s
بیرون آمدن = come out of {از} | come out
بیرون رفتن = go out ~h
بیرون کردن = kick out {o:person}
بیرون آوردن = take {o} out of {از} | take out {o}
بیرون بردن = take out {o}
بیرون انداختن = throw out {o}
بیرون ریختن = throw out {o:thing}
پایین بردن = take {o} downstairs
بالا بردن = take {o} upstairs
پر شدن = (now) be full ~s | fill up
پرداختن = pay {o}
پسندیدن = like {o}
پریدن = (now;رنگ~) look pale ~s
پوسیدن = (now) be rotten ~s | rot
جمع شدن = (s:clothes) shrink | (s:person) gather ~p | (s:person) gather at {در} ~p
جوش آمدن = (s:drink,food) boil
چرخیدن = turn
چسبیدن = (s=glue,tape,label,sticker) stick ~s | (now) be stuck to {به} ~s | (s:food,drink) be just right
خرج شدن = be spent
خنداندن = make {o} laugh ~h
خواباندن = put {o:person} to bed
خاراندن = scratch {o}
درآمدن = (s=sun) come out | (s=button,handle,screw,wheel,nail) come off | (s=tooth) come in
دل سوختن = (دل~) feel sorry for {برای} ~s | (دل~) feel sorry for {به حال} ~s
سوختن = (دل~) feel sorry for {برای} ~s | (دل~) feel sorry for {به حال} ~s
دور شدن = move away [from {از}]
راضی کردن = convince {o:person}
راضی شدن = agree
زنده ماندن = survive
زنگ خوردن = (s=phone,telephone,bell,doorbell) ring ~p
زنگ زدن = (s=phone,telephone,bell,doorbell) ring ~p | (s=number) call {به}
سخت گرفتن = be strict [with {به}] ~s
سر خوردن، لیز خوردن = slip
شک کردن = suspect {به}
شل شدن = (now) be loose ~s | come loose
عرق کردن = sweat ~p
فاسد شدن = (now) be spoiled ~s | go bad
قایم شدن = hide
قرار داشتن = (s:place,business) be located ~s | have an appointment with {با=doctor,dentist,lawyer,manager} ~s | have plans with {با:person} ~s
قسم خوردن = swear {that} | swear
کمک خواستن = ask {از} for help | need help ~s
گاز زدن = take a bite of {o:food}
لرزیدن = (s:body,place,device) shake ~p | (s:person) shiver ~p
لیسیدن = lick {o}
مالیدن = rub {o} on {به} | rub {o}
منتظر شدن = wait for {منتظر} ~p | wait ~p
نامه نوشتن = write a letter [to {به}]
ول کردن = leave {o:person} alone | let go of {o}
هدیه گرفتن = get a gift [for {برای}]
گیر دادن = nag {به} ~h
تابیدن = (s=sun) shine ~p
وزیدن = (s=wind) blow ~p
رنجیدن = be hurt [by {از}]
تراشیدن = shave {o=head,beard,face} | sharpen {o=pencil}
عوضی گرفتن = mistake {o} for {با}
جوش زدن = (s=face,skin,forehead) break out
دل‌شوره داشتن، دلشوره داشتن = be anxious ~s
لوس کردن = spoil {o:person}
شلوغ کردن = make noise ~p
شیطنت کردن، شیطونی کردن = be naughty ~h
دخالت کردن = interfere [in {در}]
رشوه دادن = bribe {به}
آب شدن = (s=ice,snow,ice cream,butter,candle) melt
باز شدن = (یخ~) thaw
به جا آوردن = recognize {o}
نگاه کردن = watch {o=TV,television,movie,film,series,game,match,cartoon,news} ~p | look at {o} ~p
خرج کردن = spend
ارائه دادن = give a presentation
اجازه دادن = (not) allow it ~s
اضافه کردن = add {o}
زود رسیدن = arrive early
طاقت داشتن، تحمل داشتن = be able to take it ~s
حسودی شدن = (whom) be jealous of {به} ~s
قهر بودن = be mad at {با} ~s
قهر کردن = stop speaking to {با}
آشتی کردن = make up [with {با}]
تنگ شدن = (now;s:clothes) be too tight [for {برای}] ~s | (s:clothes) get tight | (دل~) be homesick ~s
کوچک شدن = (now;s:clothes) be too small [for {برای}] ~s
خوش بودن = (حال~) feel well ~s
حال داشتن = be in the mood to {v} ~s | feel up to it ~s
حال کردن = have a good time
رو به راه بودن، روبراه بودن = be all right ~s
زحمت کشیدن = go to a lot of trouble
ظرف شستن = do the dishes ~h
لباس شستن = do the laundry ~h
رخت پهن کردن، لباس پهن کردن = hang out the laundry
جارو زدن، جارو کشیدن = sweep {o} | sweep ~h
تی کشیدن، تی زدن = mop {o} | mop ~h
دوش گرفتن = take a shower ~h
حمام کردن، حمام رفتن، حموم رفتن، حموم کردن = take a bath ~h
لباس پوشیدن = get dressed ~h
دراز کشیدن = lie down ~h
چرت زدن = take a nap ~h
خواب ماندن = oversleep
پیاده آمدن = walk ~h
خانه ماندن = stay home ~h
نوشابه خوردن = drink soda ~h
ناهار درست کردن = make lunch ~h
شام درست کردن = make dinner ~h
صبحانه درست کردن = make breakfast ~h
تولد بودن = be one's birthday ~s
تایپ کردن = type {o}
سایلنت کردن = put {o=phone,cell phone} on silent
پرینت کردن، پرینت گرفتن = print {o}
جلد کردن = cover {o=book,notebook}
تصحیح کردن = grade {o=exam,test,paper} | correct {o}
صاف کردن = straighten {o=hair} | smooth {o} | pay off {o=debt}
رنگ زدن = paint {o}
کوتاه آمدن = give in
راه دادن = let in {o:person}
تحویل گرفتن = pick up {o} [from {از}]
عجله داشتن = be in a hurry ~s
عصبانی بودن = be angry with {از دست:person} ~s
عصبانی شدن = get angry with {از دست:person}
ناراحت بودن، دلخور بودن = be upset with {از دست:person} ~s | be upset with {از:person} ~s
ناراحت شدن، دلخور شدن = get upset with {از دست:person}
خسته شدن = get tired of {از دست:person}
خسته بودن = be tired of {از دست:person} ~s
کلافه بودن = be fed up with {از دست} ~s
کلافه شدن = get fed up with {از دست}
راحت شدن = get rid of {از دست} | (خیال~) be relieved
فرار کردن = run away from {از دست}
شکایت کردن = complain about {از دست}
گرفتن = take {o} from {از دست:person} | get {o:other} [from {از}] | take {o=blood pressure,pressure} | catch {o:person}
دیده شدن = (s:thing) be visible ~s
تمام شدن = (کار~;s:person) finish work
سوار شدن = (s=passenger) board
دادن = (s=doctor,dentist,pharmacist) prescribe {o:medicine} | give {o:other} to {به:person,business} | give {o:other}
لطف کردن = be kind to {به} | bring {o}
میل داشتن = would like {o} ~s
شنیدن = (not) can hear {o=noise,voice,sound} ~s
پیدا کردن = (not) can find {o} ~s
غذا ریختن = feed {برای:animal}
اشتباه پر کردن = fill in {o} incorrectly
اشتباه زدن = enter {o=code,password,number,PIN,amount} incorrectly
اشتباه آوردن = get {o=food,order} wrong
اشتباه شماره گرفتن = have the wrong number ~p
پوست کردن = peel {o}
دست زدن = touch {به} | touch it
مواظب بودن، مراقب بودن = be careful to {v}
به همراه داشتن = bring {o} with oneself
علاقه‌مند بودن، علاقمند بودن = would like to {v} ~s
جا افتادن = (s:food) be well cooked
مشخص شدن = (s=date,time,place,price) be set
نیش زدن = sting {o}
زدن = (s=bee,wasp,scorpion,snake) sting {o:person} | pitch {o=tent} | turn on {o=conditioner,cooler,fan,heater}
چیدن = set {o=table,haft-sin table}
چک کردن = check
ماندن = stay at {در:place} | get stuck on {در=road}
تحمل کردن = stand it ~s
توقع داشتن، انتظار داشتن = expect it of {از:person} ~s
انتظار داشتن، توقع داشتن = expect {از} to {v} ~s
مهلت دادن = give {به} time
فشار آوردن = put pressure on {به}
راه افتادن = (s=train,bus,plane,ship,flight) leave
بودن = (s=cost,postage,fee,expense,shipping) be paid by {با:person} ~s | think of {به یاد:person} ~p | look like {شبیه} ~s | (s:document,device,container,received,money,clothes,web,person) be with {دست:person} ~s | think of {به فکر:person} ~p
کار داشتن = need to talk to {با:person} ~s | have work ~s
دروغ گفتن = tell {به} a lie | tell a lie
کوک کردن = set {o=alarm}
بردن = take {o:thing}
نشتی داشتن = leak ~p
جا نبودن = (there) be no room ~s
باز کردن = have {o=cast,plaster,stitch,stitches} removed
خنک شدن = cool down
آشنا شدن = meet
خبر داشتن = know {that} ~s
پیغام گذاشتن، پیام گذاشتن = leave a message [for {برای}]
فوت کردن = blow out {o=candle}
نگه داشتن = hold {o=ladder,hand,door,flashlight}
بوی بد دادن = smell bad ~s
بوی خوب دادن، بوی خوبی دادن = smell good ~s
دور ریختن = throw away {o}
چکاپ شدن = have a check-up
بالا آوردن، بالا بردن = raise {o=hand,arm,leg}
ساختن = (not) agree with {به} ~s
بخیه زدن = stitch {o}
تب کردن = get a fever
خواندن = do {o=PhD} ~p | study for {برای=exam,test,quiz}
شروع به کار کردن = start work
رفتار کردن = treat {با} ~s
حرف شدن = (whom) have an argument [with {با}]
جلوتر بردن = move {o} forward
خوشحال شدن = be happy to see {از دیدن}
ریختن = pay {o=salary,wage,subsidy,pension} | transfer {o=money} | (s=water) leak from {از=ceiling,roof,wall,pipe} ~p
سوزاندن = block {o=card}
گذاشتن = put {o:other}
آوردن = bring {o:other}
خبر دادن = (I) let you know
آسیب دیدن = (s:person,animal) be hurt
پس گرفتن = take back {o=word,words}
ناراحت شدن = get upset with {از:person}
کم کردن = deduct {o} from {از}
یخ زدن = (s:person) be freezing ~s
جا باز شدن = (there) be more room
پشت خط بودن = be on the line ~s
سفارش گرفتن = (s:person) take orders [for {برای}] ~s
دندانپزشکی داشتن، دندان‌پزشکی داشتن = have a dentist's appointment ~s
پخش کردن = hand out {o:food,document} | play {o=music,song,film,video} | distribute {o}
مراجعه کردن = come
لازم داشتن = need {money} ~s
شارژ زدن = charge {o}
واکس زدن = polish {o}
راحت بودن = (خیال~) be relieved ~s
رسیدن = (پول~) can afford it ~s
پشت فرمان بودن = be driving ~s
افتادن = (s=tooth) fall out
از بیرون سفارش دادن = order out
از بیرون غذا گرفتن = get takeout
احتیاط کردن = be careful
فاصله گرفتن = keep one's distance from {از}
خیلی وقت بردن = take a lot of time ~s
`
