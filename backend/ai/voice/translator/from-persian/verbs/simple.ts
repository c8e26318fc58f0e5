/** Verbs of one word: «خوردن», «رفتن». */
export const simpleVerbs = `
آمدن = pick up {دنبال} from {به} | pick up {دنبال} | (یاد~) remember {o} ~s | (یاد~) remember {q} ~s | (خواب~) be sleepy ~s | (s:clothes) suit {به} ~s | (s=color,hair,glasses,dye,dress) suit {به} ~s | come to {v} | come to see {پیش:person} | come to {به} | (s:thing) come from {از} ~s | come from {از} | come
آمدن = (s=electricity,power,water,internet) come back
آوردن = get {o=rank,grade,score,result} | pick up {o:person} from {از} | get {o=number,address,news} | bring {o} to {برای:person} | bring {o} to {به} | bring {o} | bring {o:other}
ارزیدن = be worth it ~s
افتادن = (s:event) be moved to {به} | (s:event) be moved to {برای} | (s=fever) go down | fall down {از=stairs,stair,staircase} | fall out of {از=hand,bag,pocket,window} | fall off {از} | (s:person,animal,body,container,device,furniture,document,food,clothes,part) fall | (s=tooth) fall out | (s=tree) fall
انداختن = remind {o:person} of {یاد} ~s | move {o:event} to {به} | move {o:event} to {برای} | take {o=photo,picture,selfie} of {از} | take {o=photo,picture,selfie} | throw away {o=trash,rubbish,garbage} | throw {o=ball,stone} | spread {o=tablecloth} | lose {o=tooth} | drop {o:device,container,food,document,it}
ایستادن = (s:vehicle) stop ~h | (now) be standing ~s | stand
باختن = lose {o} | lose | lose {o=game,match}
باریدن = (it) rain ~p
بازگرداندن، برگرداندن = refund {o=cost,price,fee} | return {o} to {به} | return {o}
بافتن = weave {o=carpet,rug} ~s | knit {o} ~s
بخشیدن = forgive {o:person}
برداشتن = pick up {o:person} from {از} | take {o} [from {از}] | pick up {o=phone}
بردن = (s=team,player,club) win | (s=team,player,club) win {o=game,match} | win {o=game,match,prize,competition,race,cup} | (s:person) take {o} to {به} | take {o:person,device,vehicle,clothes,furniture,food,container,animal,document,money,it} to {پیش}
بردن = take {o:device,clothes,furniture,food,container,document,money,it,person,animal,vehicle} | (s:person) win {o=game,match,prize,race,competition} | take {o:thing}
برگشتن = (s:money) be refunded | return to {به} | come back from {از} | come back
بریدن = (now;s:body) be cut [with {با}] ~s | cut {o} [with {با}]
بستن = (s:place,business) close ~h | block {o=card} | close {o=account} | sign {o=contract} [with {با}] | turn off {o=tap,water,gas} | tie {o=shoelace,lace,tie} | pack {o=suitcase,luggage,bag} | fasten {o=seatbelt,belt,button} | close {o:place,web,container,document,business,it} | close {o=eye,mouth,door,window,gate,curtain,lid,book}
بستن = tie up {o=dog} | (s=police) close {o=road,street}
بودن = (حواس~) keep an eye on {به} ~s | (حواس~) pay attention ~s | include {شامل} ~s | be paid by {به عهده} ~s | (یاد~) remember to {v} ~s | be interested in {مایل به} ~s | be interested in {علاقهمند به} ~s | (یاد~) remember {o} ~s | (یاد~) remember {q} ~s | wait for {منتظر} ~p | look for {دنبال} ~p
بودن = be into {اهل=exercise,sport,sports,reading,travel,music} ~s | be from {اهل:place} ~s | be worried about {نگران} ~s | be responsible for {مسئول} ~s | love {عاشق} ~s | belong to {مال} ~s | be {p} ~s | (s=cost,postage,fee,expense,shipping) be paid by {با:person} ~s | think of {به یاد:person} ~p
بودن = look like {شبیه} ~s | (s:document,device,container,received,money,clothes,web,person) be with {دست:person} ~s | think of {به فکر:person} ~p
بوسیدن = kiss {o}
پختن = bake {o=bread,cake,cookie,cookies,pastry,pizza} | cook {o}
پذیرفتن = accept {o} ~s
پرداختن = pay {o}
پرسیدن = ask {از} {q} | ask {q} | ask {از} {o} | ask {o} | ask {از} | ask
پریدن = (s=fuse) blow | (s:animal) fly away | (خواب~) be wide awake | jump | (now;رنگ~) look pale ~s
پسندیدن = like {o}
پوسیدن = (now) be rotten ~s | rot
پوشیدن = wear {o} | put on {o}
پیچیدن = turn {به}
تابیدن = (s=sun) shine ~p
تراشیدن = shave {o=head,beard,face} | sharpen {o=pencil}
ترسیدن = be afraid of {از} ~s | be afraid to {v} ~s | be afraid {that} ~s | be scared ~s
ترکیدن = burst
توانستن = can {v} ~s | can ~s
چرخیدن = turn
چسبیدن = (s=glue,tape,label,sticker) stick ~s | (now) be stuck to {به} ~s | (s:food,drink) be just right
چشیدن = taste {o}
چکیدن = (s:drink) drip [from {از}] ~p
چیدن = set {o=table} | pick {o:food} | arrange {o} | set {o=table,haft-sin table}
خاراندن = scratch {o}
خاریدن = itch ~s
خریدن = buy {o} for {برای} | buy {o} from {از} | buy {o}
خنداندن = make {o} laugh ~h
خندیدن = laugh ~p
خواباندن = put {o:person} to bed
خوابیدن = (just;s=child,boy,girl,baby,guest,everyone,Mom,Dad,grandmother,grandfather) be asleep ~s | (now) be asleep ~s | sleep ~h
خواستن = (s:place,business,device,vehicle) need {o} ~s | ask {از} to {v} ~h | (دل~) want to {v} ~s | (دل~) want {o} ~s | want {o} [from {از}] ~s | want to {v} ~s
خواندن = study {o=medicine,law,math,engineering,lesson,English,German,French,Persian,Turkish,Arabic,psychology,architecture,nursing,accounting,physics,chemistry,biology,computer science} ~s | sing {o=song} ~h | sing {o=song,poem} for {برای} ~h | read {o:document,web,it,received,event} to {برای:person} ~h
خواندن = read {o:document,web,it,received} ~h | read {o=book,article,news,story,novel,poem,text,report,newspaper,magazine,email,comment,manual,instructions,page,name,number,word,sentence,article,Quran,meter,handwriting,everything,something,this,that,what,lesson} ~h | do {o=PhD} ~p
خواندن = study for {برای=exam,test,quiz}
خوردن = (s=phone,tablet) take {o=SIM card} ~s | (s:device) swallow {o=money,card} | have {o=breakfast,lunch,dinner} ~h | drink {o:drink} ~h | take {o:medicine} ~h | eat {o} ~h | eat ~h | be good for {به درد} ~s
دادن = place {o=order} | pay for {o=damage} | give {o=money} to {به:family} | pay {money} | pay {o=wage,wages,salary} | pay {o=cost,fee,rent,money,bill,price,postage,fare,deposit,instalment,tax,fine,debt,tuition,insurance,pension,toll} to {به:person,business}
دادن = pay {o=cost,fee,rent,money,bill,price,postage,fare,deposit,instalment,tax,fine,debt,tuition,pension,toll} | (s=hotel,restaurant,cafe) serve {o:meal} ~s | give {o=discount} [to {به}] | give {o=advice} [to {به}] | take {o=exam,test} | have {o=test} | have {o=smell} ~s | make {o=noise,sound} ~p
دادن = take {o:clothes} to {به=cleaner} | take {o:device,vehicle} to {به=shop,repairman,workshop,mechanic} | give {o=room,seat,place,key,link,admission,chance,time,permission,information,answer,example,gift,news,number,address,password,speech,leave,bonus,party,hand} [to {به}]
دادن = give {o:food,drink,medicine,clothes,device,furniture,received,document,money,container,animal,it,vehicle} to {به:person,business,animal} | give {o:food,drink,medicine,clothes,device,furniture,received,document,money,container,it} to {برای:person}
دادن = give {o:food,drink,medicine,clothes,device,furniture,received,document,money,container,it} | (s=doctor,dentist,pharmacist) prescribe {o:medicine} | give {o:other} to {به:person,business} | give {o:other}
داشتن = have {o} ~s | have any of {از} ~s
دانستن = know {that} ~s | know {q} ~s | know {o} ~s
درآمدن = (s=sun) come out | (s=button,handle,screw,wheel,nail) come off | (s=tooth) come in
درآوردن = take off {o:clothes} | take out {o}
درگذشتن = pass away
دزدیدن = steal {o} [from {از}]
دوختن = sew {o} ~s
دویدن = run ~h
دیدن = watch {o=film,movie,series,TV,television,match,game,program,cartoon,news,video,soccer,football,play,concert} ~h | have {o=dream} | see {o} ~h | see {q} | see {that} | see ~s
رساندن = deliver {o:thing} to {تا} | deliver {o:thing} to {به} | take {o:person} to {به} | take {o:person} to {تا} | give {o:person} a ride
رسیدن = (s=street,road,alley,way,path) lead to {به} ~s | get to {به:place} | (s:thing) arrive | achieve {به=goal,wish,dream,success} | reach {به} | arrive | (پول~) can afford it ~s
رفتن = visit {به دیدن} | visit {به ملاقات} | (یاد~) forget {o} | (یاد~) forget to {v} | (یاد~) forget {that} | take {از=route,road,way,path,street,alley,bridge,highway} | leave {از=hotel,house,office,room,country} | go to {v} | go to see {پیش:person} | go to {به} | leave | go | (s=electricity,power) go out
رفتن = (s=internet) go down
رقصیدن = dance ~s
رنجیدن = be hurt [by {از}]
ریختن = (now;s=color,paint) be peeling ~s | (s=hair,leaf) fall out ~p | (s:drink,food) spill on {روی} | (s:drink,food) spill | spill {o:drink,food} on {روی} | pour {o:drink} [for {برای}] | pour {o=oil,sauce,vinegar} | add {o=salt,sugar,pepper,spice,saffron} | copy {o=photo,file,video,film,song} to {روی}
ریختن = transfer {o=money} to {به} | throw away {o=trash,rubbish} | pay {o=salary,wage,subsidy,pension} | transfer {o=money} | (s=water) leak from {از=ceiling,roof,wall,pipe} ~p
زدن = steal {o=phone,bag,wallet,purse,car,motorcycle,bicycle,gold} | (s=shoe,boot,slipper,shoes) hurt {o:body} ~s | press {روی=button,link,option} | press {o=button,key} | ring {o=bell,doorbell} | enter {o=code,password,number,PIN}
زدن = put on {o=cream,ointment,sunscreen,perfume,mask,lotion,makeup,lipstick,glasses} | shave {o=beard,head,mustache} | cut {o=hair} | play {o=guitar,piano,violin,tar,setar,drum,instrument} ~s | open {o=shop,restaurant,cafe,office,company,store,branch,workshop,factory} | score {o=goal}
زدن = get {o=vaccine,injection,shot} | brush {o=tooth,teeth} | hit {o:person,animal} | (s=bee,wasp,scorpion,snake) sting {o:person} | pitch {o=tent} | turn on {o=conditioner,cooler,fan,heater}
سابیدن = scrub {o}
ساختن = build {o:place} | make {o} ~s | (not) agree with {به} ~s
سپردن = entrust {o} to {به} | leave {o} to {به}
سوختن = (now;s=light,lights,lamp,bulb,light bulb,headlight) be burned out ~s | (s:body) burn ~p | burn | (دل~) feel sorry for {برای} ~s | (دل~) feel sorry for {به حال} ~s
سوزاندن = burn {o} | block {o=card}
شدن = cause {باعث} | join {عضو} | (s=price,cost,rent,fee,fare,tuition,warranty,guarantee,insurance,package,tour,ticket,course,service,discount,offer) include {شامل} ~s | (now) be {p} ~s | (s=photo,picture,cake,dress,video,hair) turn out {p} | get on {سوار} | enter {وارد} | notice {متوجه} | cost {money} ~s
شدن = become {p}
شستن = wash {o} [with {با}]
شکستن = (now;s:body) be broken ~s | (s:person) break {o} | break
شمردن = count {o}
شناختن = know {o} ~s
شنیدن = hear {o} | hear {that} | (not) can hear {o=noise,voice,sound} ~s | (not) can hear ~s
فرستادن = send {o} to {به} | send {o} to {برای:person} | send {o}
فروختن = sell {o} to {به} | sell {o} ~s
فهمیدن = understand {o} ~s | realize {that} ~s | understand {q} ~s | understand ~s
کاشتن = plant {o} ~s
کردن = do {o=what,work,exercise,homework,everything,anything,something,nothing,this,that,one}
کشتن = kill {o}
کشیدن = have {o=stitch,stitches,wisdom tooth,tooth} removed | draw {o=picture,map,plan,painting,line,circle,drawing} | smoke {o=cigarette,hookah} ~s | pull {o=rope,door,handle,lever} | close {o=curtain}
کندن = take off {o:clothes}
گذاشتن = let {v} ~h | put out {o:food} for {برای:person} | set {o=alarm,password,date,time,price} | make {o=appointment} [with {با}] | hold {o=meeting,class,session} | post {o=photo,video,story,ad,advertisement,comment,clip} | play {o=music,song} | make {o=tea} | park {o:vehicle} | leave {o:vehicle}
گذاشتن = leave {o=message,tip,voicemail} | put {o:food,drink,medicine,clothes,device,furniture,received,document,container,money,it,part,abstract,animal} | leave {o:person} [with {پیش}] | put {o=trash,rubbish,garbage,salt,sugar,shoe,carpet,luggage,key,seat} | put {o:other}
گذشتن = (تاریخ) pass
گرفتن = (now;صدا~) be hoarse ~s | (now;بینی~) have a stuffy nose ~s | (now;دماغ~) have a stuffy nose ~s | (now;دل~) feel down ~s | receive {o=salary,wage,pension} | (s=police,officer,thief) take {o} | (s=taxi,driver,doctor,lawyer,technician,repairman,plumber) charge {money} ~s | take {o=time}
گرفتن = call {o=taxi} for {برای:person} | (now;s=pipe,drain,sink,toilet,dishwasher) be clogged ~s | (نفس~) get short of breath ~s | take {o=photo,picture} of {از} | (خواب~) get sleepy ~s | take {o=photo,picture} | make {o=decision} | take {o=note,notes,bath,shower,leave,day off,blood pressure}
گرفتن = have {o=party,birthday,birthday party} | get it from {از:person}
گرفتن = get {o=diploma,admission,link,key,seat,room,residence permit,signature,experience,notice,complaint,residence,residency,appointment,boarding pass,visa,discount,loan,certificate,degree,permission,permit,prescription,invoice,receipt,passport,license,insurance,grade,result,answer,card,ticket,passport,number,address,copy,information,approval,scholarship,refund,divorce,massage,haircut,job,advice,help,message,letter,email,call,code} [from {از}]
گرفتن = catch {o=cold,flu,fish,ball,thief} | take {o=taxi,bus,metro,train} | take {o:money} [from {از}] | charge {o=fee,commission} ~s | hire {o=worker,lawyer,nurse,babysitter,accountant,secretary,tutor,caregiver,driver,employee} | rent {o=house,apartment,room,shop,villa} | hold {o=hand}
گرفتن = win {o=medal,prize,cup} | get {o:food,drink,medicine,clothes,device,furniture,received,document,it} from {از} | get {o:food,drink,medicine,clothes,device,furniture,received,document,it} | take {o} from {از دست:person} | get {o:other} [from {از}] | take {o=blood pressure,pressure} | catch {o:person}
گریختن = run away [from {از}]
گشتن = look for {دنبال} ~p | look around
گفتن = tell {به} to {v} | tell {به} {that} ~h | say {that} ~h | tell {به} {q} ~h | tell {به:person} {o} | give {o=opinion} | say {o=what,this,password,code,that,it,something,anything,nothing,everything,price,name,word,reason,truth,address,number,time,opinion} ~h | tell {به:person} | let me know
لرزیدن = (s:body,place,device) shake ~p | (s:person) shiver ~p
لیسیدن = lick {o}
مالیدن = rub {o} on {به} | rub {o}
ماندن = wait for {منتظر} ~p | (just;I) be stuck in {در=traffic,customs,elevator,snow} ~s | (now) be stuck in {در=traffic,customs,elevator,snow} ~s | get stuck in {در=traffic,customs,elevator,snow} | (now;s=spot,seat,ticket,room) be left ~s | stay | stay at {در:place} | get stuck on {در=road}
مردن = die
نشستن = (s:money) be credited to {به} | (s:vehicle) land ~h | (now) be sitting ~s | sit [next to {کنار}]
نوشتن = prescribe {o:medicine} [for {برای}] | (s=doctor,dentist) order {o=test,scan,MRI,X-ray,ultrasound} [for {برای}] | write {o} to {به:person,business} | write {o}
نوشیدن = drink {o} ~h
وزیدن = (s=wind) blow ~p
`
