/** «… شدن». */
export const shodan = `
آب شدن = (s=ice,snow,ice cream,butter,candle) melt
آپلود شدن = be uploaded
آتش‌سوزی شدن = (there) be a fire
آرام شدن = calm down
آزاد شدن = be released
آشنا شدن = meet {با} | get to know {با} | meet
آغاز شدن = start
آفتابی شدن = turn sunny
آماده شدن = (now) be ready ~s | (s:person) get ready [for {برای}] ~p | be ready
آنلاین شدن = come online
ابری شدن = turn cloudy
اجرا شدن = be carried out | (s:web) run ~s
اخراج شدن = be expelled from {از=school,university} | be fired
اذیت شدن = (s:person) be bothered [by {از}] ~s
ارزان شدن = get cheaper
استخدام شدن = be hired
اشتباه شدن = (there) be a mistake
اضافه شدن = be added [to {به}]
اعلام شدن = be announced
انجام شدن = be done
اندازه شدن = fit {برای} ~s | fit ~s
باخبر شدن، خبردار شدن، مطلع شدن = hear about {از} | find out
باردار شدن، حامله شدن = get pregnant
باز شدن = (s=window,door,balcony) open onto {به} ~s | open ~s | (یخ~) thaw
بازنشست شدن، بازنشسته شدن = retire
باعث شدن = make {v}
باور شدن = (whom) believe it ~s
بچه‌دار شدن = have a baby
بدتر شدن = (حال~) get worse | get worse
بد شدن = (حال~) feel sick
برگزار شدن = be held | take place
برنده شدن = win {o} | win
بزرگ شدن = grow up | (s:place,business) grow
بستری شدن = be hospitalized
بسته شدن = (now;s:place,business,web) be closed ~s | (s:place,business,web,device) close ~s | be tied [to {به}]
بلند شدن = get up | (s=plane,flight) take off
بهتر شدن = (حال~) get better | get better
بی‌حس شدن = (now;s:body) be numb ~s | (s:body) go numb ~h
بیدار شدن = wake up ~h
بیشتر شدن، زیاد شدن = increase
بیکار شدن = lose one's job
بی‌هوش شدن = faint
پاره شدن = tear
پاک شدن = (s=stain,spot) come out ~s | (s:web) be deleted | (s=photo,file,message,number,account,video,history) be deleted | be deleted
پدر شدن = become a father
پذیرفته شدن = be accepted [to {در}]
پر شدن = (now) be full ~s | fill up
پشیمان شدن = regret {از} | change one's mind
پنچر شدن = get a flat tire | (s:vehicle) get a flat tire
پیاده شدن = get out of {از=taxi,car} | get off at {در} | get off [{از}]
پیدا شدن = (s=spot,stain,pimple,mole,rash,lump) appear | be found
پیر شدن = get old ~h
تاریک شدن = get dark ~h
تجدید شدن = fail
تحویل شدن = be delivered
ترافیک شدن = (there) be traffic
تسلیم شدن = give up
تسویه شدن = be settled
تشکیل شدن = be held
تشنه شدن = get thirsty ~h
تصادف شدن = (there) be an accident
تصویب شدن = be approved
تعدیل شدن = be laid off
تعطیل شدن = (now;s:place,business) be closed ~s | be closed
تعویض شدن = be replaced
تلفظ شدن = be pronounced ~s
تمام شدن = (s=rain,snow) stop | (s=contract,warranty,insurance,passport,visa,subscription) expire | (s:food,drink,medicine) run out | (s=money,cash,tissue,tissues,napkin,battery,ink,prescription,gas,petrol,credit,charge,data,diaper,paper,soap,shampoo,toothpaste,detergent,patience) run out
تمام شدن = (now;s:event) be over ~s | (now;s=hours,time) be over ~s | (now;s=ticket,product,size,model,item,brand,color,stock,capacity) be sold out ~s | (s:event) end ~h | (s=work,leave,vacation,lesson,school,job,month,year,week,war,treatment,construction,deadline,season,shift,service,studies) end ~h
تمام شدن = cost {money} | (کار~;s:person) finish work
تنگ شدن = (دل~) miss {برای} ~s | (now;s:clothes) be too tight [for {برای}] ~s | (s:clothes) get tight | (دل~) be homesick ~s
ثبت شدن = be registered
جا باز شدن = (there) be more room
جابجا شدن، جا به جا شدن = move
جا شدن = fit ~s
جدا شدن = separate [from {از}]
جریمه شدن = be fined
جمع شدن = (s:clothes) shrink | (s:person) gather ~p | (s:person) gather at {در} ~p
چاپ شدن = be printed
چاق شدن = gain weight
چکاپ شدن = have a check-up
حاضر شدن = (s:person) get ready | be ready
حرف شدن = (whom) have an argument [with {با}]
حساب شدن = be included in {در} ~s | (s=price,cost,tax,fee) be calculated
حسودی شدن = (whom) be jealous of {به} ~s
حل شدن = be solved
خارج شدن = leave {از}
خالی شدن = (s=phone,battery,laptop) die ~h | (s=battery) run down ~h | (s:place) be vacated | become empty
خاموش شدن = turn off ~s
خراب شدن = (now) be broken ~s | (s:food) go bad | (s:device) break down | (s:vehicle) break down | be damaged
خرج شدن = be spent
خسته شدن = (just;I) be tired [of {از}] ~s | get tired [of {از}] | get tired of {از دست:person}
خشک شدن = (s=flower,plant,tree,leaf) dry up | (now;s=clothes,hair,paint,plant,flower) be dry ~s | dry | dry ~h
خنک شدن = cool down
خوب شدن = (s=grade,result,exam,food,cake,hair,photo) turn out well | (s=headache,pain,cough,cold,fever,toothache) go away | (حال~) get well | (s:body) heal | get well
خوش‌تیپ شدن = look handsome ~s
خوشحال شدن = would be happy to {v} ~s | be happy [about {از}] | be happy to see {از دیدن}
خوشگل شدن، زیبا شدن، قشنگ شدن = look beautiful ~s
خیس شدن = (now) be wet ~s | get wet
داغ شدن = (s:device) overheat ~h | get hot ~h
دانلود شدن = be downloaded
درست شدن = (s:device,vehicle,web,furniture,part) be fixed | (s=problem,error,elevator,roof,everything,road) be fixed | (s:food,drink) be ready
دزدیده شدن = be stolen
دعوا شدن = (whom) get into a fight [with {با}]
دعوت شدن = be invited [to {به}]
دلتنگ شدن = miss {دلتنگ} ~s
دلخور شدن = be hurt [by {از}] | get upset with {از دست:person}
دو برابر شدن = double
دور شدن = move away [from {از}]
دوست شدن = make friends with {با} | become friends
دیده شدن = (s:thing) be visible ~s
دیر شدن = (just;whom) be late ~s | (just) be late ~s | (whom) be late | be late
راحت شدن = get rid of {از دست} | (خیال~) be relieved
راضی شدن = agree
رد شدن = (s:vehicle) go past {از} ~s | cross at {از=crosswalk} | cross {از=street,road,alley,bridge,border,line,light} | run {از=red light} | (s:person) fail {در} | (s=loan,application,request,visa,order,offer,suggestion,proposal,article,paper) be rejected
رعایت شدن = be followed
رگ به رگ شدن = be pulled
روشن شدن = (now;s=light,lamp) be on ~s | turn on ~s | (s:vehicle) start ~s
زحمت شدن = be a trouble
زرد شدن = (now;s=leaf,plant,flower,tooth) be yellow ~s | turn yellow ~h
ساکت شدن = be quiet
ساکن شدن = settle [in {در}]
سبز شدن = turn green
سرد شدن = get cold ~p
سرریز شدن = overflow ~h
سرو شدن = be served ~s
سفید شدن = (s=hair) turn gray | turn white
سوار شدن = get on {سوار} | get on {به} | get in | (s=passenger) board
سوراخ شدن = (now) have a hole ~s
سیاه شدن = turn black ~h
سیر شدن = (just;I) be full ~s | get enough to eat
شارژ شدن = charge ~s
شرمنده شدن = be embarrassed
شروع شدن = start [on {از}] ~s
شل شدن = (now) be loose ~s | come loose
ضامن شدن = be a guarantor [for {برای}]
عاشق شدن = fall in love with {عاشق} | fall in love
عصبانی شدن = get angry [with {از}] | get angry with {از دست:person}
عضو شدن = join {عضو} | join
عمل شدن = have surgery
عوض شدن = (s:person) change | change
غایب شدن = be absent
غرق شدن = drown
فارغ‌التحصیل شدن = graduate [from {از}]
فاسد شدن = (now) be spoiled ~s | go bad
فرسوده شدن = wear out
فوت شدن = pass away
قایم شدن = hide
قبول شدن = pass {در=exam,test,interview} | pass {از=exam,test,interview} | get into {در=university} | (s:person) be accepted [to {در}] | (s=application,request,suggestion,offer,article,paper,proposal) be accepted | (s:person) pass
قرمز شدن = (now;s:body) be red ~s | turn red ~h
قطع شدن = (now;s=electricity,power) be out ~s | (s=electricity,power) go out | (now;s=internet,Wi-Fi,system) be down ~s | (s=internet,Wi-Fi,system) go down | (now;s=water,gas) be off ~s | be cut off
قطع و وصل شدن = be unstable ~s | (s=sound,voice) break up ~p
قفل شدن = lock ~s
کبود شدن = (now;s:body) be bruised ~s | (s:body) be bruised
کلافه شدن = get frustrated ~h | get fed up with {از دست}
کمتر شدن = decrease
کم شدن = be deducted from {از} | decrease
کوچک شدن = (just;s:clothes) be too small now ~s | (now;s:clothes) be too small [for {برای}] ~s | (s:clothes) shrink
گران شدن = get expensive
گرد و خاک شدن = be dusty
گرسنه شدن = (just;I) be hungry ~s | get hungry ~h
گرم شدن = get warm ~p
گشاد شدن = get loose
گم شدن = (just;I) be lost ~s | (now) be missing ~s | get lost
گیج شدن = get confused ~h
لاغر شدن = lose weight
لک شدن = (now) be stained ~s | get stained
لود شدن = load ~s
مادر شدن = become a mother
مبتلا شدن = (s:person) get {مبتلا به}
متعجب شدن = be surprised [at {از}]
متوجه شدن = understand {o} ~s | realize {that} ~s | understand {q} ~s | understand ~s
متوقف شدن = stop
مجبور شدن = have to {v} ~s
مرخص شدن = (s:person) be discharged [from {از}]
مریض شدن = get sick
مزاحم شدن = (I) contact {o} on behalf of {از طرف} ~p
مسدود شدن = be blocked
مسموم شدن = get food poisoning
مشخص شدن = be announced | (s=date,time,place,price) be set
مشروط شدن = be put on probation
مطمئن شدن = make sure {that}
معرفی شدن = be introduced
معطل شدن = be kept waiting
معلوم شدن = be known
ممنون شدن = (I) would appreciate it
منتشر شدن = be published
منتظر شدن = wait for {منتظر} ~p | wait ~p
منصرف شدن = change one's mind | decide against {از}
منفجر شدن = explode
منقضی شدن = expire
موجود شدن = be back in stock
موفق شدن = manage to {v} | succeed [in {در}]
ناراحت شدن = get upset [about {از}] | get upset with {از دست:person} | get upset with {از:person}
نصب شدن = (s:web) install ~s | (s:device,furniture) be installed
نگران شدن = get worried about {o} | get worried
نو شدن = be renewed
وارد شدن = enter {وارد} | enter through {از=door,entrance,gate} | log in to {وارد} | (I) log in | enter
واکسینه شدن = get vaccinated
ورشکست شدن، ورشکسته شدن = go bankrupt
وصل شدن = (s=electricity,power,water,gas,internet) come back on | connect to {به} ~s | connect ~s
ویروسی شدن = (now) have a virus ~s | get a virus
هک شدن = be hacked
یادآور شدن = remind {به} {that}
`
