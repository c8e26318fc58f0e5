/** How something is done, beside what the other tables have. */
export const moreManners = `
بهتر better | باز هم some more | این نزدیکی‌ها near here, around here | از آنچه به نظر می‌رسد than it looks | از آنچه انتظار داشتم than i had expected | از آنچه انتظار داشتیم than we had expected | از آنچه فکر می‌کردم than i had thought | قبلاً before | هیچ‌جا anywhere | سریع quickly, fast | بدتر worse | بلندتر louder | سریع‌تر faster, more quickly | آرام‌تر slower, more quietly | دیرتر later | زودتر earlier, sooner | بیشتر more often | سخت hard | سخت‌تر harder | بیش از حد too much | خیلی very much, so much | زیاد much | درست correctly, properly, right | کاملاً perfectly | خودتان yourself, yourselves | خودم myself | خودش himself, herself, itself | خودمان ourselves | خودشان themselves | در کل in total | جداگانه separately | تمام راه the whole way, all the way | فوراً right away, at once, straight away, immediately | مدت زیادی for long, long, a long time, for a long time | یک بار دیگر one more time | در خانه at home | به خانه home | به‌خوبی nicely | با احتیاط safely | عمیق deeply | زیر آفتاب in the sun | با صدای بلند aloud, out loud | با هم at the same time | هر دو بار both times | هم as well, too, either | بیشتر longer | به‌هرحال anyway | به‌تازگی lately, recently | اینجا و آنجا here and there
به‌تنهایی alone | بدون هیچ حرفی without a word, without saying a word | با صدای آهسته in a low voice, in a quiet voice | با صدای بلند in a loud voice | به این خوبی so well | به این زودی so soon, so early | به این دیری so late | اتفاقی by accident, by chance | یک‌باره all at once | اول at first | مخفیانه in secret | به‌تنهایی on his own, on her own, on their own, on our own, by ourselves, all alone | مثل همیشه as usual, as always | بی‌فایده in vain | گاهی every now and then | وارونه upside down | کلمه‌به‌کلمه word for word | دست در دست هم hand in hand | برای همیشه for ever, for good | در سکوت in silence | بعد از مدت‌ها after a long time | بی‌صدا silently | صبورانه patiently | نصف‌شب in the middle of the night | نصف قیمت at half price, half price
با احتساب هزینهٔ ارسال including delivery, including shipping | با احتساب مالیات including tax, including vat | با احتساب صبحانه including breakfast | در سایز لارج in size large, in large | در سایز مدیوم in size medium, in medium | در سایز اسمال in size small
به هر شکلی in any way
آهسته slowly | واضح clearly | راحت easily | با دقت carefully
روی حرارت ملایم over low heat, on low heat | روی حرارت متوسط over medium heat, on medium heat | روی حرارت زیاد over high heat, on high heat
بیشتر شب‌ها most nights
نصف قیمت for half the price, at half the price | خیلی کم too little
از دو طرف on both sides
از یک طرف on one side
حضوری in person
اول first | به‌طور کامل fully
به‌طور عادی as normal
`
