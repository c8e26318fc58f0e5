/** «… کردن», from «ز» to «ی». */
export const kardanLast = `
زایمان کردن = give birth
زخمی کردن = injure {o}
زندگی کردن = live ~s
زیاد کردن = turn up {o=sound,noise,voice,television,TV,heater,volume,music,song,conditioner,cooler,radiator,heating,stove,flame} | increase {o}
ساکت کردن = keep {o} quiet
سایلنت کردن = put {o=phone,cell phone} on silent
ست کردن = match {o} with {با} ~s
سخنرانی کردن = give a speech
سرایت کردن = spread [to {به}]
سرخ کردن = fry {o}
سرد کردن = (s:device) cool ~s | cool {o}
سرریز کردن = overflow ~h
سرزنش کردن = blame {o}
سرفه کردن = cough ~p
سر و صدا کردن = make noise ~s
سرو کردن = serve {o} ~s
سرویس کردن = service {o}
سعی کردن = try to {v}
سفر کردن، مسافرت کردن = travel to {به} | travel
سفره جمع کردن = clear the table
سفید کردن = bleach {o:clothes} | whiten {o=tooth,teeth} | paint {o=wall,room,house,ceiling} white
سکته کردن = have a stroke
سکوت کردن = be quiet
سلام کردن = say hello [to {به}]
سوءاستفاده کردن = take advantage of {از}
سوار کردن = pick up {o}
سؤال کردن = ask {از} {q} | ask {q} | ask {از} {o} | ask {o} | ask {از} | ask
سوپرایز کردن، سورپرایز کردن، غافلگیر کردن = surprise {o}
سود کردن = make a profit
سونوگرافی کردن = have an ultrasound
سهل‌انگاری کردن = be careless
سیم‌کشی کردن = wire {o}
شارژ تمام کردن = run out of battery
شارژ کردن = charge {o} | top up {o=SIM card,account,card}
شام درست کردن = make dinner ~h
شراکت کردن = go into partnership [with {با}]
شرکت کردن = take part in {در=competition,race,match,tournament,contest,survey} | attend {در:event} | attend {در} | take part
شروع به کار کردن = start work
شروع کردن = start {o} | start to {v} | start
شطرنج بازی کردن = play chess ~h
شکایت کردن = complain about {از} | complain | complain about {از دست}
شک کردن = suspect {به}
شلوغ کردن = make noise ~p
شنا کردن = swim ~s
شوخی کردن = joke ~p
شیرین کردن = sweeten {o}
شیطنت کردن، شیطونی کردن = be naughty ~h
صادرات کردن = export {o} to {به} ~s | export to {به} ~s
صادر کردن = issue {o=invoice,ticket,card,license,permit,document,bill,visa,certificate,receipt,passport} | export {o} to {به:place} ~s | export {o} ~s
صاف کردن = straighten {o=hair} | smooth {o} | pay off {o=debt}
صبحانه درست کردن = make breakfast ~h
صبر کردن = wait for {منتظر} ~p | wait for {برای} ~p | wait
صحبت کردن = speak {o=English,Persian,Turkish,Arabic,German,French,Russian} ~s | speak to {با} about {درباره} | speak to {با:person,business} | speak [about {درباره}] ~h
صدا کردن = call {o}
صعود کردن = qualify | climb {به}
ضبط کردن = record {o}
ضرر کردن = lose money
طراحی کردن = design {o} ~s
عادت کردن = get used to {به}
عجله کردن = hurry
عذرخواهی کردن = apologize to {از} [for {بابت}] ~h | apologize [for {بابت}] ~h | apologize [for {برای}] ~h
عرق کردن = sweat ~p
عروسی کردن = get married
عطسه کردن = sneeze ~p
عکاسی کردن = take photos ~s
عمل کردن = have surgery on {o:body} | operate on {o} | have surgery
عملی کردن = carry out {o}
عود کردن = come back
عوض کردن = change {o=appointment,time,reservation,flight,ticket,date} from {از} to {به} | exchange {o:clothes} [for {با}] | exchange {o:device} for {با} | change {o}
عیب پیدا کردن = develop a fault
غذا درست کردن = cook ~h
غش کردن = faint
غیبت کردن = be absent
فرار کردن = run away [from {از}] | run away from {از دست}
فراموش کردن = forget {o} | forget to {v} | forget {that}
فراهم کردن = provide {o}
فرصت کردن، وقت کردن = have time to {v} | have time
فرض کردن = suppose {that} ~s
فرق کردن = be different ~s
فرمت کردن = format {o}
فعالسازی کردن، فعال کردن = activate {o}
فعالیت کردن = operate ~s | be active ~s
فکر کردن = think {that} ~s | think about {به}
فوتبال بازی کردن = play soccer ~h
فوت کردن = pass away | blow out {o=candle}
فوروارد کردن = forward {o} [to {به}]
فیلمبرداری کردن = film {از} | film
قاچ کردن = slice {o}
قاطی کردن = mix up {o}
قبول کردن = accept {o} ~s | agree
قدردانی کردن = thank {از} [for {بابت}] ~h
قرارداد امضا کردن = sign a contract
قسط‌بندی کردن = split {o} into installments
قطع کردن = hang up {o=phone} | cut off {o}
قفل کردن = lock {o}
قولنامه کردن = sign a preliminary contract
قهر کردن = stop speaking to {با}
کادو کردن = gift-wrap {o}
کار کردن = (s:vehicle) be driven {o=kilometer,kilometers,km} | (s:device,vehicle,web,thing) work ~s | work on {روی} ~p | work [as {به عنوان}] [for {برای}] ~s
کاشی کردن = tile {o}
کاهش پیدا کردن = decrease
کباب کردن = grill {o}
کپی کردن = copy {o}
کشت کردن = grow {o} ~s
کف کردن = foam ~h
کلافه کردن = drive {o} crazy
کلاهبرداری کردن = defraud {از}
کلیک کردن = click on {روی} | click
کم کردن = turn down {o=sound,noise,voice,television,TV,heater,volume,music,song,conditioner,cooler,radiator,heating,stove,flame,gas} | lose {o=weight,kilo} | (s:person) reduce {o} | deduct {o} from {از}
کمک کردن = help {v} | help {به} {v} | help {به} with {در} | help {به} | help
کنترل کردن = check {o}
کند کار کردن = be slow ~s
کنسل کردن، لغو کردن = cancel {o}
کوتاه کردن = cut {o=hair,nail,nails} | shorten {o}
کوتاهی کردن = be careless [about {در}]
کوک کردن = set {o=alarm}
گارانتی کردن = guarantee {o} ~s
گچ‌کاری کردن = plaster {o}
گران کردن = raise the price of {o}
گردگیری کردن = dust {o} | dust ~h
گرم کردن = heat {o} | (s:device) heat ~s
گریه کردن = cry ~p
گزارش کردن = report {o} [to {به}]
گمان کردن = think {that} ~s
گم کردن = lose {o}
گوش کردن = listen to {به} ~h
گیر کردن = (s:thing) get stuck ~h | (just;I) be stuck ~s | (now) be stuck ~s | get stuck
لاغر کردن = lose weight
لاگ‌اوت کردن = log out
لاگین کردن = log in
لباس عوض کردن = change clothes
لج کردن = be stubborn ~p
لطف کردن = be kind to {به} | bring {o}
لک کردن = stain {o}
لکه‌گیری کردن = remove the stains from {o}
لوس کردن = spoil {o:person}
لوله‌کشی کردن = do the plumbing
متوقف کردن = stop {o}
محاسبه کردن = calculate {o}
محبت کردن = be kind
محول کردن = assign {o} to {به}
مخالفت کردن = object [to {با}]
مدیریت کردن = manage {o} ~s
مذاکره کردن = negotiate with {با}
مراجعه کردن = go to {به} | come
مراقبت کردن = take care of {از} ~s
مرور کردن = review {o}
مزه کردن = taste {o}
مساوی کردن = draw
مسیر عوض کردن = change the route
مشورت کردن = consult {با}
مصاحبه کردن = interview {با} | interview {o}
مصرف کردن = take {o:medicine} ~s | use {o} ~s
مطرح کردن = bring up {o} with {با} | bring up {o}
معاوضه کردن = exchange {o} [with {با}]
معاینه کردن = examine {o}
معرفی کردن = recommend {o:document,event,food,medicine,place,web,device} | introduce {o} to {به} | introduce {o}
معطل کردن = keep {o} waiting
مقایسه کردن = compare {o} with {با} | compare {o}
ملاقات کردن = meet {با} | meet {o}
منتشر کردن = publish {o}
منتقل کردن = move {o:place,business,event} to {به} | transfer {o:money,person,web} to {به} | transfer {o:money,person} | transfer {o}
موافقت کردن = agree [to {با}]
مو رنگ کردن = dye one's hair
مو کوتاه کردن = get a haircut
موکول کردن = postpone {o} to {به}
مهاجرت کردن = emigrate to {به} | emigrate
مهر کردن = stamp {o}
مهمان کردن = invite {o} to {به} | invite {o}
ناراحت کردن = upset {o}
نامزد کردن = get engaged
ناهار درست کردن = make lunch ~h
نصب کردن = install {o}
نصف کردن = split {o=money,bill,cost,rent} | cut {o} in half
نصیحت کردن = give {o} advice
نظارت کردن = supervise {بر} ~s
نقاشی کردن = paint ~s
نگاه کردن = look at {به} ~p | look ~p | watch {o=TV,television,movie,film,series,game,match,cartoon,news,soccer,football,volleyball} ~p | look at {o} ~p
نگهداری کردن = take care of {از} ~s | keep {o} ~s
نیرو جذب کردن = hire ~p
واتساپ کردن = send {o} to {برای:person} on WhatsApp | send {o} on WhatsApp
وارد کردن = enter {o=code,password,number,name,address,email,amount,date} | import {o} [from {از}] ~s
واریز کردن = deposit {o} to {به=account,card} | deposit {o} to {به:person,business} | deposit {o}
والیبال بازی کردن = play volleyball ~h
ورزش کردن = exercise ~s
ورم کردن = (now) be swollen ~s | be swollen
وزن کردن = weigh {o}
وصل کردن = connect {o} to {به} | connect {o}
وصله کردن = patch {o}
وقت تلف کردن = waste time ~h
ول کردن = leave {o:person} alone | let go of {o}
هجی کردن = spell {o}
هرس کردن = prune {o}
هماهنگ کردن = arrange {o} with {با} | arrange {o}
همدردی کردن = sympathize with {با}
همراهی کردن = accompany {o}
همکاری کردن = work with {با} ~s | cooperate ~s
هنگ کردن = freeze ~h
یادآوری کردن = remind {به} of {o} | remind {به} {that}
`
