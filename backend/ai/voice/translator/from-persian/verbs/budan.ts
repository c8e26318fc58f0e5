/** «… بودن». */
export const budan = `
آشنا بودن = be familiar with {با} ~s
آفلاین بودن = be offline ~s
آلوده بودن = be polluted ~s
آماده بودن = be ready for {برای} ~s | be ready to {v} ~s | be ready ~s
آنلاین بودن = be online ~s
اشتباه بودن = be wrong ~s
امکان‌پذیر بودن = be possible ~s
امیدوار بودن = hope {that} ~s
اندازه بودن = fit {o} ~s | fit ~s
بد بودن = (حال~) be unwell ~s | be bad ~s
بدهکار بودن = owe {o:money} to {به:person} ~s | owe {به:person} {money} ~s | owe {o:money} ~s | be in debt ~s
بستری بودن = be in {در=hospital} ~s | be in the hospital ~s
بلد بودن = speak {o=English,Persian,Turkish,Arabic,German,French,Russian,Spanish,Italian,Chinese,Kurdish} ~s | know {o} ~s | know how to {v} ~s
بلند بودن = (قد~) be tall ~s | (s=noise,sound,voice,music,volume) be loud ~s | be long
بهتر بودن = (حال~) be better ~s | be better [than {از}] ~s
بی‌حس بودن = be numb ~s
بیدار بودن = be awake ~s
بیکار بودن = be unemployed ~s
پارک بودن = be parked ~s
پشت خط بودن = be on the line ~s
پشت فرمان بودن = be driving ~s
پشیمان بودن = regret {از} ~s | regret it ~s
ترافیک بودن = (there) be traffic ~s
تعطیل بودن = (s=worker,employee,colleague,teacher,student,doctor) be off ~s
تنگ بودن = (دل~) miss {برای} ~s | be tight [for {برای}] ~s
تولد بودن = be {p} | be one's birthday ~s
جا نبودن = (there) be no room ~s
جلسه بودن = be in a meeting ~s
جلو بودن = (s=watch,clock) be fast ~s
جور بودن = get along with {با} ~s
حاضر بودن = be willing to {v} ~s | (s:food,drink,meal,document) be ready ~s | be present ~s
حساس بودن = be allergic to {به} ~s
حفظ بودن = know {o} by heart ~s
خالی بودن = (جای~) be missed ~s | (جا~) be missed ~s | be empty ~s
خاموش بودن = (s:device) be off ~s | be off ~s
خسته بودن = be tired of {از} ~s | be tired ~s | be tired of {از دست:person} ~s
خواب بودن = be asleep ~s
خوب بودن = (حال~) be well ~s | be good ~s | (درس~) do well at school ~s
خوش بودن = have fun ~s | (حال~) feel well ~s
خوشحال بودن = be happy about {از} ~s | be glad to {v} ~s | be glad {that} ~s | be happy ~s
دعوت بودن = be invited [to {به}] ~s
دلتنگ بودن = miss {دلتنگ} ~s
دلخور بودن = be hurt ~s | be upset with {از دست:person} ~s | be upset with {از:person} ~s
دور بودن = be far from {از} ~s | be far away ~s
دوست بودن = (s:person) be friends with {با} ~s
راحت بودن = (خیال~) be relieved ~s
راضی بودن = be satisfied with {از} ~s | be satisfied ~s
رانندگی بلد بودن = know how to drive ~s
روبراه بودن، رو به راه بودن = be all right ~s
روشن بودن = (s:device) be on ~s | (s=oven,TV,music) be on ~s | be light ~s
زیاد بودن = (s=price,cost,fee,rent,fare,number) be high ~s | (s=noise,sound,voice) be loud ~s | (s=traffic) be heavy ~s | (s:thing) be too much ~s
سازگار بودن = be compatible with {با} ~s
ساکت بودن = be quiet ~s
ساکن بودن = live [in {در}] ~s
سالم بودن = (s:device,vehicle,furniture,clothes,container) be in good condition ~s | be healthy ~s
سپاسگزار بودن، متشکر بودن، ممنون بودن = be grateful for {از} ~s | be grateful for {بابت} ~s | be grateful ~s
سر کار بودن = be at work ~s
سروصدا بودن = (it) be noisy ~s
سفر بودن، مسافرت بودن = be away ~s
سنگین بودن = (گوش~) be hard of hearing ~s | be heavy ~s
سیر بودن = be full ~s
شاکی بودن = be annoyed with {از} ~s
شلوغ بودن = (سر~) be busy ~s
شیفت بودن = be on shift ~s
شیفت شب بودن = be on the night shift ~s
طرفدار بودن = be a fan of {طرفدار} ~s
طلبکار بودن = be owed money ~s
عصبانی بودن = be angry with {از} ~s | be angry ~s | be angry with {از دست:person} ~s
عضو بودن = be a member of {عضو} ~s
عقب بودن = (s=watch,clock) be slow ~s | be behind schedule ~s
علاقمند بودن، علاقه‌مند بودن، مایل بودن = be interested in {به} ~s | would like to {v} ~s
غایب بودن = be absent ~s
قرار بودن = be supposed to {v} ~s
قطع بودن = (s=electricity,power) be out ~s | (s=internet,Wi-Fi,system,site,website,phone) be down ~s | (s=water,gas,sound) be off ~s | (s=line,call,phone,connection) be cut off ~s
قهر بودن = be mad at {با} ~s
کافی بودن = be enough [for {برای}] ~s
کلافه بودن = be fed up with {از دست} ~s
کم بودن = (s=what,something,anything) be missing ~s | (s=price,battery,stock,salary,pressure,income,quality,number,speed) be low ~s
کوتاه بودن = be short ~s
گرفته بودن = be clogged ~s
گشاد بودن = be too big [for {برای}] ~s
لازم بودن = be needed [for {برای}] ~s
مأموریت بودن = be on a business trip ~s
مبتلا بودن = have {مبتلا به} ~s
متأسف بودن = be sorry {that} ~s | be sorry for {بابت} ~s | be sorry for {برای} ~s | be sorry ~s
متأهل بودن = be married ~s
مجبور بودن = have to {v} ~s
مخالف بودن = disagree with {با=opinion,idea} ~s | disagree with {با:person} ~s | be against {با} ~s | be against {مخالف} ~s
مراقب بودن، مواظب بودن = look after {مواظب} | look after {مراقب} | be careful | be careful to {v}
مرخصی بودن = be on leave ~s
مسلط بودن = be fluent in {به} ~s
مطمئن بودن = be sure {that} ~s | be sure of {از} ~s | be sure ~s
معتاد بودن = be addicted [to {به}] ~s
معطل بودن = wait ~p
مقصر بودن = be to blame ~s
مناسب بودن = be suitable for {برای} ~s
موافق بودن = agree with {با} ~s | agree ~s
موفق بودن = be successful ~s
مهمان بودن = be a guest ~s
مهم بودن = be important {that} ~s | be important [for {برای}] ~s
ناراحت بودن = be upset about {از} ~s | be upset with {از:person} ~s | be upset ~s | be upset with {از دست:person} ~s
ناراضی بودن = be dissatisfied with {از} ~s | be dissatisfied ~s
نزدیک بودن = be near {به} ~s | be near {نزدیک} ~s | be near ~s
نگران بودن = (I) be worried about {از} ~s | (I) be worried ~s | worry about {از} ~s | worry ~s
وابسته بودن = depend on {به} ~s
یکی بودن = be the same ~s
`
