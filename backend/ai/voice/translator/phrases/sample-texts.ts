/** What the text tools' sample articles and recordings say, sentence by sentence. */
export const sampleSentences = `
خواب کافی مهم‌ترین عامل تمرکز در طول روز است. = Getting enough sleep is the most important factor for staying focused during the day.
پژوهشی روی ۱۲۰۰ کارمند نشان داد کسانی که کمتر از شش ساعت می‌خوابند، تا ۳۰ درصد بیشتر اشتباه می‌کنند. = A study of 1200 employees showed that people who sleep less than six hours make up to 30 percent more mistakes.
بسیاری از این افراد خودشان متوجه افت تمرکز نمی‌شوند. = Many of them do not notice that their focus is slipping.
نور صفحهٔ گوشی پیش از خواب ترشح ملاتونین را عقب می‌اندازد و خواب را سبک‌تر می‌کند. = The light of a phone screen before bed delays the release of melatonin and makes sleep lighter.
کارشناسان پیشنهاد می‌کنند گوشی را یک ساعت پیش از خواب کنار بگذارید. = Experts suggest putting your phone away an hour before going to sleep.
ساعت خواب ثابت، حتی در روزهای تعطیل، از خواب طولانی آخر هفته مفیدتر است. = A regular bedtime, even on days off, does more good than a long sleep at the weekend.
چرت کوتاه بیست دقیقه‌ای در میانهٔ روز هم تمرکز عصر را بهتر می‌کند. = A short nap of twenty minutes in the middle of the day also improves focus in the afternoon.
شرکت‌هایی که ساعت شروع کار را شناور کرده‌اند، کاهش مرخصی استعلاجی را گزارش داده‌اند. = Companies that have made their starting hours flexible report fewer sick days.
فروشگاه‌های کوچک برای شروع فروش اینترنتی به سایت گران نیاز ندارند. = Small shops do not need an expensive website to start selling online.
بیشتر مشتری‌ها پیش از خرید، عکس واقعی محصول و قیمت نهایی را می‌خواهند. = Before they buy, most customers want a real photo of the product and the final price.
بررسی ۴۰۰ فروشگاه محلی نشان می‌دهد پاسخگویی در یک ساعت اول، فروش را دو برابر می‌کند. = A survey of 400 local shops shows that answering within the first hour doubles sales.
هزینهٔ ارسال پنهان، مهم‌ترین دلیل رها کردن سبد خرید است. = Hidden shipping costs are the main reason why shopping carts are abandoned.
فروشنده‌هایی که شرایط بازگشت کالا را روشن نوشته‌اند، شکایت کمتری دارند. = Sellers who state their return policy clearly get fewer complaints.
بسته‌بندی ساده و محکم از بسته‌بندی پرزرق‌وبرق مهم‌تر است. = Simple, sturdy packaging matters more than a flashy one.
پیشنهاد می‌شود فروشگاه با ده محصول پرفروش شروع کند و بعد فهرست را بزرگ‌تر کند. = A shop should start with ten bestsellers and then extend its range.
سلام، وقت همگی به‌خیر. = Hello everyone.
جلسهٔ امروز دربارهٔ برنامهٔ فروش پاییز است. = Today's meeting is about the sales plan for autumn.
قرار شد طراحی بسته‌بندی تا پایان هفته تمام شود. = We agreed that the packaging design will be finished by the end of the week.
سارا قیمت چاپخانه‌ها را می‌پرسد و تا دوشنبه خبر می‌دهد. = Sara will ask the printers for their prices and let us know by Monday.
تبلیغ در شبکه‌های اجتماعی از اول ماه شروع می‌شود. = Advertising on social media starts on the first of the month.
جلسهٔ بعدی دوشنبه ساعت ده است. = The next meeting is on Monday at ten.
یادم باشد فردا پیش از ظهر با بیمه تماس بگیرم. = Remember to call the insurance company tomorrow morning.
شمارهٔ پرونده روی میز است. = The file number is on the table.
بعد باید بلیت برگشت را عوض کنم، چون جلسه یک روز عقب افتاده. = Then I have to change the return ticket, because the meeting has been put off by a day.
برای شام هم نان و سبزی بخرم. = And buy bread and vegetables for dinner.
`
