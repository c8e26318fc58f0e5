/** People, as most write them in English. */
export const people = `
علی Ali | محمد Mohammad | رضا Reza | حسین Hossein | حسن Hassan | مهدی Mehdi | امیر Amir | احمد Ahmad | سعید Saeed | حمید Hamid | مجید Majid | محسن Mohsen | بهرام Bahram | آرش Arash | کاوه Kaveh | سینا Sina | پویا Pouya | نیما Nima | کامران Kamran | فرهاد Farhad | بابک Babak | آرمان Arman | پارسا Parsa | یاسر Yaser | ایمان Iman | مصطفی Mostafa | جواد Javad | بهزاد Behzad | مسعود Masoud | شهرام Shahram
سارا Sara, Sarah | مریم Maryam | زهرا Zahra | فاطمه Fatemeh | نیلوفر Niloufar | نرگس Narges | لیلا Leila | مینا Mina | نگار Negar | شیما Shima | الهام Elham | نازنین Nazanin | سمیرا Samira | پریسا Parisa | مهسا Mahsa | ندا Neda | آیدا Aida | هانیه Hanieh | رویا Roya | شیرین Shirin | مهناز Mahnaz | نسرین Nasrin | سحر Sahar | یاسمن Yasaman | ریحانه Reyhaneh | ستاره Setareh
وزیری Vaziri | صفوی Safavi | احمدی Ahmadi | محمدی Mohammadi | رضایی Rezaei | رستمی Rostami | کریمی Karimi | حسینی Hosseini | موسوی Mousavi | جعفری Jafari | صادقی Sadeghi | رحیمی Rahimi | مرادی Moradi | اکبری Akbari | قاسمی Ghasemi | هاشمی Hashemi | نوری Nouri | شریفی Sharifi | عباسی Abbasi | ابراهیمی Ebrahimi | نجفی Najafi | کاظمی Kazemi | امینی Amini | یوسفی Yousefi | سلطانی Soltani | طاهری Taheri | زارع Zare | باقری Bagheri | اسدی Asadi | نظری Nazari | حیدری Heidari
`

/** Also towns, streets and what is sold everywhere. */
export const names = `${people}
تهران Tehran | اصفهان Isfahan | شیراز Shiraz | مشهد Mashhad | تبریز Tabriz | کرج Karaj | رودبار Rudbar | قم Qom | اهواز Ahvaz | رشت Rasht | یزد Yazd | کرمان Kerman | همدان Hamedan | کیش Kish | قشم Qeshm | ارومیه Urmia | ساری Sari | گرگان Gorgan | قزوین Qazvin | اراک Arak | زنجان Zanjan | کاشان Kashan | بندرعباس Bandar Abbas | بوشهر Bushehr | کرمانشاه Kermanshah | سنندج Sanandaj | ایران Iran
آمریکا America | ترکیه Turkey, Türkiye | استانبول Istanbul | دبی Dubai | آلمان Germany | فرانسه France | انگلستان England | لندن London | پاریس Paris | برلین Berlin | کانادا Canada | تورنتو Toronto | چین China | هند India | ژاپن Japan | ایتالیا Italy | اسپانیا Spain | استرالیا Australia | عراق Iraq | عمان Oman | قطر Qatar | روسیه Russia | اروپا Europe | آسیا Asia
ولیعصر Valiasr | انقلاب Enghelab | آزادی Azadi | ونک Vanak | تجریش Tajrish | شریعتی Shariati | مطهری Motahari | بهشتی Beheshti | فردوسی Ferdowsi | سعدی Saadi | حافظ Hafez | پاسداران Pasdaran | نیاوران Niavaran | سعادت‌آباد Saadat Abad | کریم‌خان Karimkhan | جردن Jordan | میرداماد Mirdamad | صادقیه Sadeghieh | تهرانپارس Tehranpars | شهریار Shahriar
وارنلو Varnelo | تلگرام Telegram | واتساپ WhatsApp | اینستاگرام Instagram | گوگل Google | اپل Apple | آمازون Amazon | مایکروسافت Microsoft | ویندوز Windows | ایکس‌باکس Xbox | پلی‌استیشن PlayStation | اسپاتیفای Spotify | یوتیوب YouTube | سامسونگ Samsung | شیائومی Xiaomi | استیم Steam | دیجی‌کالا Digikala | اسنپ Snapp | زوم Zoom | اکسل Excel | ورد Word
بابا Dad | مامان Mom | مامان‌بزرگ Grandma | بابابزرگ Grandpa
`
