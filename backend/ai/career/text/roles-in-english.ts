import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { nameTable, skillInEnglish, studyInEnglish } from './skills-in-english.ts'
import { roles, skills, spokenLanguages, studyFields } from './vocabulary.ts'
import { letters, nounTable } from './work-dictionary.ts'

/** What one may be in charge of or work at. */
const fields = nameTable(`
آسانسور=Lift|موبایل=Mobile Phone|لپ‌تاپ=Laptop|دوربین مداربسته=CCTV|خودرو=Automotive|کولر=Air Conditioning|پکیج=Boiler|چاپ دیجیتال=Digital Printing|فروش نرم‌افزار=Software Sales|فروش لوازم پزشکی=Medical Equipment Sales|بندر=Port|پالایشگاه=Refinery|امور مشترکین=Subscriber Services|ثبت سفارش=Order Registration
فرانت‌اند=Front-End Development|بک‌اند=Back-End Development|فروش=Sales|خرید=Procurement|تدارکات=Procurement|بازرگانی=Commercial|بازرگانی خارجی=International Trade|بازاریابی=Marketing|دیجیتال مارکتینگ=Digital Marketing|منابع انسانی=HR|جذب و استخدام=Recruitment|مالی=Finance|حسابداری=Accounting|حسابرسی=Audit|مالیاتی=Tax|اداری=Administrative|دفتر=Office
روابط عمومی=Public Relations|حقوقی=Legal|انبار=Warehouse|تولید=Production|برنامه‌ریزی=Planning|برنامه‌نویسی وب=Web Development|برنامه‌نویسی=Software Development|برنامه‌ریزی تولید=Production Planning|کنترل کیفیت=Quality Control|کنترل کیفی=Quality Control|کنترل پروژه=Project Control
تضمین کیفیت=Quality Assurance|تعمیرات=Maintenance|تعمیرات و نگهداری=Maintenance|شبکه=Network|پشتیبانی=Support|پشتیبانی فنی=Technical Support|فناوری اطلاعات=IT|آی‌تی=IT|آی تی=IT|آزمایشگاه=Laboratory|پذیرش=Reception|بیمه=Insurance|فنی=Technical|ایمنی=Safety|HSE=HSE|حراست=Security|آموزش=Training
تحقیق و توسعه=R&D|پروژه=Project|کارگاه=Site|سالن=Floor|شیفت=Shift|لجستیک=Logistics|حمل و نقل=Transport|صادرات=Export|واردات=Import|محتوا=Content|تولید محتوا=Content|شبکه‌های اجتماعی=Social Media|سئو=SEO|تغذیه=Nutrition|آمار=Statistics|بانک=Bank|داخلی=Internal|اجرایی=Executive|آشپزخانه=Kitchen
برق=Electrical|مکانیک=Mechanical|عمران=Civil|صنایع=Industrial|شیمی=Chemical|نرم‌افزار=Software|داده=Data|کشاورزی=Agricultural|ارشد فروش=Senior Sales|ارتباط با مشتری=Customer Relations|امور مشتریان=Customer Service|خدمات پس از فروش=After-Sales Service|فروش تلفنی=Telesales|اعتبارات=Credit|شعبه=Branch
نت=Maintenance|تبلیغات=Advertising|بازاریابی دیجیتال=Digital Marketing|شهرسازی=Urban Planning|جذب=Recruitment|استخدام=Recruitment|امنیت=Security|امنیت شبکه=Network Security|فروشگاه=Store|رستوران=Restaurant|هتل=Hotel|کافه=Cafe|داروخانه=Pharmacy|کارخانه=Factory|ساختمان=Construction
خط تولید=Production Line|بسته‌بندی=Packaging|مونتاژ=Assembly|توزیع=Distribution|پخش=Distribution|برند=Brand|محصول=Product|محیط زیست=Environmental|بهداشت حرفه‌ای=Occupational Health|بازرسی=Inspection|بازرسی فنی=Technical Inspection|گمرک=Customs|ترخیص=Customs Clearance|حقوق و دستمزد=Payroll
کارگزینی=Personnel|ابزار دقیق=Instrumentation|تجهیزات پزشکی=Medical Equipment|معدن=Mining|تأسیسات=Building Services|تاسیسات=Building Services|CNC=CNC|سی‌ان‌سی=CNC|لیزر=Laser|پایگاه داده=Database|هوش تجاری=Business Intelligence|خدمات مشتریان=Customer Service|فروش سازمانی=Corporate Sales
فروش بیمه عمر=Life Insurance Sales|فروش بیمه=Insurance Sales|شهرداری=Municipality|مواد غذایی=Food|تعمیر تجهیزات پزشکی=Medical Equipment Repair|رادیولوژی=Radiology|اتاق عمل=Operating Room|بیهوشی=Anaesthesia|ایمنی و بهداشت=Health and Safety|بهداشت=Health|بهداشت محیط=Environmental Health
گوگل ادز=Google Ads|خدمات=Service|خدمات فنی=Technical Service|امور بانکی=Banking|صندوق=Cash Desk|آرشیو=Archive|بایگانی=Archive|دبیرخانه=Secretariat|قراردادها=Contracts|قرارداد=Contracts|مناقصات=Tenders|وصول مطالبات=Debt Collection|مطالبات=Receivables|پرداخت=Payment|بودجه=Budget
سرمایه‌گذاری=Investment|بورس=Stock Market|خدمات مالی=Financial Services|آی‌تی و شبکه=IT and Network|زیرساخت=Infrastructure|سخت‌افزار=Hardware|سخت افزار=Hardware|کامپیوتر=Computer|پشتیبانی نرم‌افزار=Software Support|اتوماسیون=Automation|اتوماسیون صنعتی=Industrial Automation|کنترل=Control|انرژی=Energy
نفت=Petroleum|پتروشیمی=Petrochemical|پایپینگ=Piping|سازه=Structural|ژئوتکنیک=Geotechnical|راه و ساختمان=Road and Building|راه‌سازی=Road Construction|تأسیسات مکانیکی=Mechanical Services|تاسیسات مکانیکی=Mechanical Services|مواد=Materials|متالورژی=Metallurgical|پزشکی=Biomedical
صنایع غذایی=Food Industry|دامپزشکی=Veterinary|آبیاری=Irrigation|باغبانی=Horticulture|گلخانه=Greenhouse|دامپروری=Livestock|بیمه تکمیلی=Supplementary Insurance|خسارت=Claims|صدور=Underwriting|تور=Tour|گردشگری=Tourism|رزرواسیون=Reservations|رزرو=Reservations|رویداد=Event|تشریفات=Events
کترینگ=Catering|مطالعات=Research|پژوهش=Research|آموزشی=Educational|فرهنگی=Cultural|ورزشی=Sports|رسانه=Media|تدوین=Editing|ویدیو=Video|سوشال مدیا=Social Media|کال سنتر=Call Centre|مرکز تماس=Call Centre|تلفنی=Telephone|چاپ=Printing|چاپ افست=Offset Printing|دستگاه CNC=CNC|دستگاه سی‌ان‌سی=CNC
تزریق پلاستیک=Plastic Injection|دستگاه تزریق پلاستیک=Plastic Injection Machine|پرس=Press|دستگاه پرس=Press|جرثقیل=Crane|لودر=Loader|بیل مکانیکی=Excavator|تصفیه آب=Water Treatment|تصفیه‌خانه=Water Treatment|اسناد=Documents|کنترل اسناد=Document Control|تأمین=Supply|زنجیره تأمین=Supply Chain
دفتر فنی=Technical Office|زنجیره تامین=Supply Chain|قطعات یدکی=Spare Parts|لوازم یدکی=Spare Parts
`)

/** «مدیر فروش» is a "Sales Manager". */
const heads = new Map([
  ['کارشناس', 'Specialist'],
  ['کارشناس ارشد', 'Senior * Specialist'],
  ['مدیر', 'Manager'],
  ['مسئول', 'Supervisor'],
  ['متصدی', 'Clerk'],
  ['سرپرست', 'Supervisor'],
  ['رئیس', 'Head of *'],
  ['معاون', 'Deputy * Manager'],
  ['کارمند', 'Clerk'],
  ['کارآموز', 'Intern'],
  ['تکنسین', 'Technician'],
  ['مهندس', 'Engineer'],
  ['تحلیلگر', 'Analyst'],
  ['اپراتور', 'Operator'],
  ['کارگر', 'Worker'],
  ['مشاور', 'Consultant'],
  ['کمک کارشناس', 'Junior * Specialist'],
  ['هماهنگ‌کننده', 'Coordinator'],
  ['نماینده', 'Representative'],
  ['بازرس', 'Inspector'],
])

const subjects = nameTable(`
ریاضی=Mathematics|فیزیک=Physics|شیمی=Chemistry|زیست=Biology|زیست‌شناسی=Biology|ادبیات=Literature|تاریخ=History|ورزش=Sports|هنر=Art|فارسی=Persian|علوم=Science|علوم اجتماعی=Social Studies|دینی=Religious Studies|جغرافیا=Geography|اقتصاد=Economics|حسابداری=Accounting|نقاشی=Painting|خیاطی=Sewing
آشپزی=Cooking|پیانو=Piano|گیتار=Guitar|سنتور=Santur|تار=Tar|سه‌تار=Setar|آواز=Singing|خوشنویسی=Calligraphy|شطرنج=Chess|رباتیک=Robotics|برنامه‌نویسی=Programming|آیلتس=IELTS|پایه اول=First-Grade|پایه دوم=Second-Grade|پایه سوم=Third-Grade|پایه چهارم=Fourth-Grade|پایه پنجم=Fifth-Grade
پایه ششم=Sixth-Grade|ابتدایی=Primary School|موسیقی=Music|زبان=Language|قرآن=Quran|عربی=Arabic|کامپیوتر=Computer
`)

const others = nameTable(`
طراح ui/ux=UI/UX Designer|طراح UI/UX=UI/UX Designer|طراح ui=UI Designer|طراح ux=UX Designer|مهندس عمران سازه=Structural Engineer|مهندس سازه=Structural Engineer|قصاب حلال=Halal Butcher|استادکار کاشی=Master Tiler|استاد کار کاشی=Master Tiler|کاشی‌کار=Tiler|عکاس غذا=Food Photographer|عکاس محصول=Product Photographer|عکاس غذا و محصول=Food and Product Photographer|رنگکار ماشین=Car Painter|رنگ‌کار ماشین=Car Painter|کارشناس it هتل=Hotel IT Specialist|فروشنده فرش دستباف=Handmade Carpet Salesperson|فروشنده فرش=Carpet Salesperson|نظافتچی هتل=Hotel Cleaner|خانه‌دار هتل=Hotel Housekeeper|اپراتور جرثقیل=Crane Operator|اپراتور تاور کرین=Tower Crane Operator
مسئول تسهیلات=Loan Officer|کارشناس تسهیلات=Loan Specialist|رئیس دایره تسهیلات=Head of Loans|مسئول اعتبارات=Credit Officer|مسئول سفارش‌ها=Order Manager|مسئول سفارشات=Order Manager|مسئول ارسال=Dispatch Manager|مسئول لجستیک=Logistics Manager|مسئول آموزش=Training Manager|مسئول بهداشت=Hygiene Officer|مسئول ایمنی=Safety Officer|مسئول کنترل کیفیت=Quality Control Manager|مسئول آزمایشگاه=Laboratory Manager|مسئول داروخانه=Pharmacy Manager|مسئول نوبت‌دهی=Appointments Clerk|مسئول پشتیبانی=Support Manager|مسئول روابط عمومی=Public Relations Officer|مسئول تدارکات=Logistics Officer|مسئول سالن=Floor Manager|مسئول آشپزخانه=Kitchen Manager|مسئول کافه=Cafe Manager|مسئول بار=Bar Manager|مسئول نگهداری=Maintenance Manager|مسئول تعمیرات=Maintenance Manager|مسئول کارگاه=Workshop Manager|مسئول تولید=Production Manager|مسئول خط=Line Supervisor|مسئول باغ=Orchard Manager|مسئول گلخانه=Greenhouse Manager|مسئول سایت=Site Manager|مسئول محتوا=Content Manager|مسئول تبلیغات=Advertising Manager
مأمور انتظامی=Police Officer|مامور انتظامی=Police Officer|مأمور پلیس=Police Officer|مامور پلیس=Police Officer|افسر راهنمایی=Traffic Officer|مدیر پیج اینستاگرام=Instagram Page Manager|مدیر پیج=Instagram Page Manager|مسئول پیج=Instagram Page Manager|کانتر فروش بلیت=Ticket Agent|کانتر فروش=Travel Agent|کانتر فروش بلیط=Ticket Agent|ناظر کارگاه=Site Inspector|سرآشپز=Head Chef|کمک‌آشپز=Kitchen Assistant|کمک آشپز=Kitchen Assistant|پیتزازن=Pizza Chef|کباب‌زن=Grill Cook|کباب زن=Grill Cook|کبابی=Grill Cook|ساندویچ‌زن=Sandwich Maker|سالن‌کار=Waiter|سالن کار=Waiter|نیروی سالن=Waiter|نیروی خدماتی=Cleaner|نیروی خدمات=Cleaner|کارگر خدماتی=Cleaner|کارگر رستوران=Restaurant Worker|کارگر آشپزخانه=Kitchen Worker|کارگر انبار=Warehouse Worker|کارگر تولید=Production Worker|کارگر تولیدی=Production Worker|کارگر خط تولید=Production Line Worker|کارگر کارخانه=Factory Worker|کارگر ساختمان=Construction Worker|کارگر ساختمانی=Construction Worker|کارگر باغ=Orchard Worker|کارگر کشاورزی=Farm Worker|کارگر گلخانه=Greenhouse Worker|کارگر چاپخانه=Print Worker|کارگر بسته‌بندی=Packer|بسته‌بند=Packer|مسئول بسته‌بندی=Packaging Supervisor|سرکارگر=Foreman|سرکارگر ساختمان=Construction Foreman|استادکار=Master Craftsman|شاگرد=Apprentice|شاگرد مغازه=Shop Apprentice|وردست=Helper|آرماتوربند=Steel Fixer|قالب‌بند=Formwork Carpenter|بنا=Bricklayer|کاشی‌کار=Tiler|کاشیکار=Tiler|سرامیک‌کار=Tiler|سنگ‌کار=Stonemason|کناف‌کار=Drywall Installer|کابینت‌ساز=Cabinet Maker|ام‌دی‌اف کار=Cabinet Maker|ام دی اف کار=Cabinet Maker|مبل‌ساز=Furniture Maker|رویه‌کوب=Upholsterer|رنگ‌کار=Painter|رنگ کار=Painter|رنگ‌کار چوب=Wood Finisher|شیشه‌بر=Glazier|آهنگر=Metalworker|درب و پنجره‌ساز=Door and Window Maker|صافکار=Panel Beater|نقاش خودرو=Car Painter|باتری‌ساز=Auto Electrician|برق‌کار خودرو=Auto Electrician|برقکار خودرو=Auto Electrician|جلوبندی‌ساز=Suspension Mechanic|آپاراتی=Tyre Fitter|پنچرگیر=Tyre Fitter|تعویض روغنی=Oil Change Technician|کارواش=Car Washer|تعمیرکار آسانسور=Lift Technician|نصاب=Installer|سرویس‌کار آسانسور=Lift Technician|تأسیساتی=Building Services Technician|تاسیساتی=Building Services Technician|تکنسین تاسیسات=Building Services Technician|تکنسین تأسیسات=Building Services Technician|راهبر موتورخانه=Boiler Operator|رنگ‌کار مو=Hair Colourist|رنگ کار مو=Hair Colourist|شینیون‌کار=Updo Stylist|اصلاح‌کار=Threading Specialist|اپیلاسیون کار=Waxing Specialist|گریمور=Make-up Artist|ماساژور=Massage Therapist|الگوساز=Pattern Maker|دوزنده=Sewer|راسته‌دوز=Lockstitch Operator|وسط‌کار=Sewing Assistant|اتوکار=Presser|برشکار پارچه=Fabric Cutter|بافنده=Weaver|قالیباف=Carpet Weaver|فرش‌باف=Carpet Weaver|رفوگر=Carpet Restorer|مسئول فروش=Sales Manager|مسئول فروشگاه=Shop Manager|مسئول شعبه=Branch Manager|سرپرست فروشگاه=Shop Supervisor|سوپروایزر=Supervisor|سوپروایزر فروش=Sales Supervisor|سوپروایزر پرستاری=Nursing Supervisor|سرپرستار=Head Nurse|منشی و پذیرش=Receptionist|پذیرش و صندوق=Receptionist and Cashier|مسئول پذیرش=Receptionist|مسئول پذیرش هتل=Hotel Receptionist|خانه‌دار هتل=Hotel Housekeeper|مسئول رزرواسیون=Reservations Agent|رزرواسیون=Reservations Agent|بل‌بوی=Bellboy|لیدر تور=Tour Leader|تورلیدر=Tour Leader|راننده پیک=Courier|پیک رستوران=Restaurant Courier|راننده ون=Van Driver|راننده مینی‌بوس=Minibus Driver|راننده تانکر=Tanker Driver|راننده شخصی=Private Driver|راننده مدیرعامل=Chauffeur|راننده بیل=Excavator Operator|راننده لیفتراک و انباردار=Forklift Operator and Warehouse Keeper|بارانداز=Loader|باربر=Porter|کارگر بارانداز=Dock Worker|مراقب کودک=Childminder|پرستار بچه=Nanny|مربی کودک=Early Years Teacher|مربی پیش‌دبستانی=Preschool Teacher|معلم خصوصی=Private Tutor|معلم قرآن=Quran Teacher|دبیر بازنشسته=Retired Teacher|ناظم مدرسه=Deputy Head|ناظم=Deputy Head|مدیر آموزشگاه=Institute Manager|مسئول کتابخانه=Librarian|کارشناس آمار=Statistician|حسابدار مالیاتی=Tax Accountant|حسابدار انبار=Warehouse Accountant|حسابدار فروش=Sales Accountant|رئیس حسابداری=Head of Accounting|مسئول حسابداری=Head of Accounting|کارپرداز=Purchasing Officer|مأمور پخش=Delivery Driver|توزیع‌کننده=Distributor|کارشناس بیمه عمر=Life Insurance Specialist|کارشناس خسارت=Claims Specialist|ارزیاب خسارت=Loss Adjuster|باجه‌دار=Bank Teller|متصدی باجه=Bank Teller|متصدی امور بانکی=Bank Clerk|مدیر ساختمان مسکونی=Building Manager|نگهبان شیفت شب=Night Guard|حراست=Security Officer|انتظامات بیمارستان=Hospital Security Officer|سرباز وظیفه=Conscript Soldier|سرباز راننده=Conscript Driver|درجه‌دار=Non-Commissioned Officer|افسر ارتش=Army Officer|عکاس و فیلمبردار=Photographer and Videographer|فیلمبردار و تدوینگر=Videographer and Video Editor|تدوینگر=Video Editor|صدابردار=Sound Engineer|نوازنده=Musician|خواننده=Singer|بازیگر=Actor|مجری=Presenter|طراح سایت=Web Designer|طراح وب=Web Designer|سئوکار=SEO Specialist|تولید محتوا=Content Creator|نویسنده محتوا=Content Writer|ادمین دایرکت=Social Media Assistant
بافنده فرش=Carpet Weaver|بافنده=Weaver|قالیباف=Carpet Weaver|فرش‌باف=Carpet Weaver
اپراتور پالایشگاه=Refinery Operator|اپراتور واحد تقطیر=Distillation Unit Operator|اپراتور واحد=Process Unit Operator|اپراتور سایت=Site Operator|اپراتور اتاق کنترل=Control Room Operator|بردمن=Control Room Operator|گل‌آرا=Floral Designer|مشاور مالیاتی=Tax Consultant|نمونه‌گیر=Phlebotomist|استاد کاشیکار=Master Tiler|اپراتور تولید=Production Operator|اپراتور خط تولید=Production Line Operator|اپراتور بسته‌بندی=Packaging Operator|اپراتور ماشین‌آلات=Machinery Operator|پست‌چی=Postman|نامه‌رسان=Messenger|پادو=Errand Runner|وردست=Assistant|کمک راننده=Driver’s Assistant|شاگرد شوفر=Driver’s Assistant|سرآشپز رستوران=Restaurant Head Chef|آشپز بیمارستان=Hospital Cook|آشپز مدرسه=School Cook|آشپز خوابگاه=Dormitory Cook|آشپز شرکت=Company Cook|قهوه‌چی=Teahouse Keeper|جگرکی=Grill Cook|کبابی=Kebab Cook|کباب‌زن=Kebab Cook|پیتزازن=Pizza Maker|ساندویچ‌زن=Sandwich Maker|بستنی‌فروش=Ice Cream Seller|میوه‌فروش=Greengrocer|سبزی‌فروش=Greengrocer|لبنیاتی=Dairy Seller|عطار=Herbalist|پارچه‌فروش=Fabric Seller|فرش‌فروش=Carpet Seller|لوازم‌التحریر فروش=Stationery Seller|گوشی‌فروش=Mobile Phone Salesperson|موبایل‌فروش=Mobile Phone Salesperson|کارمند پست=Postal Clerk|کارمند دفتر پیشخوان=Government Services Clerk|متصدی دفتر پیشخوان=Government Services Clerk|کارمند کتابخانه=Library Clerk|کارمند ثبت احوال=Civil Registry Clerk|کارمند دادگستری=Court Clerk|منشی دادگاه=Court Clerk
مسئول پذیرش هتل=Hotel Reception Supervisor|مدرس خصوصی ریاضی=Private Mathematics Tutor|مدرس خصوصی=Private Tutor|معلم خصوصی=Private Tutor|نان‌درآر=Bakery Worker|نان درآر=Bakery Worker|شاطر نانوایی=Baker|شاطر سنگک=Sangak Baker|شاطر بربری=Barbari Baker|خمیرگیر=Dough Maker|چانه‌گیر=Dough Maker|پرستار بخش ICU=Intensive Care Nurse|پرستار بخش CCU=Coronary Care Nurse|پرستار بخش زنان=Women’s Ward Nurse|پرستار بخش=Ward Nurse|پرستار بخش اورژانس=Emergency Nurse|جلوبندی‌ساز=Front Suspension Mechanic|خانه‌دار=Homemaker|مدیر دبستان=Primary School Head|کانتر فروش بلیت=Ticket Counter Agent|کانتر فروش=Ticket Counter Agent|کانتر=Ticket Counter Agent|فروشنده آرایشی=Cosmetics Salesperson|فروشنده لوازم آرایشی=Cosmetics Salesperson|فروشنده لباس=Clothing Salesperson|فروشنده کفش=Shoe Salesperson|فروشنده کتاب=Bookseller|فروشنده طلا=Jewellery Salesperson|طراح شبکه‌های اجتماعی=Social Media Designer|کارشناس پشتیبانی شبکه=Network Support Specialist|راننده کامیون=Lorry Driver|راننده تریلی=Lorry Driver|راننده ترانزیت=International Lorry Driver|راننده اتوبوس بین‌شهری=Intercity Bus Driver|راننده شرکت=Company Driver|راننده شخصی=Private Driver|راننده آژانس=Taxi Driver|سرکارگر مزرعه=Farm Foreman|کارگر باغ=Orchard Worker|باغبان شهرداری=Municipal Gardener|کارگر خط تولید=Production Line Worker|کارگر بسته‌بندی=Packing Worker|کارگر انبار=Warehouse Worker|کارگر نانوایی=Bakery Worker|کارگر رستوران=Restaurant Worker|کارگر آشپزخانه=Kitchen Worker|کمک آشپز رستوران=Kitchen Assistant|سالن‌دار=Head Waiter|مسئول سالن=Floor Supervisor|مدیر سالن=Floor Manager|مسئول صندوق=Head Cashier|مسئول فروش=Sales Supervisor|مسئول خرید=Purchasing Supervisor|مسئول آموزش=Training Supervisor|مسئول کتابخانه=Library Supervisor|نماینده علمی=Medical Representative|رپ علمی=Medical Representative|مراقب کودک=Nanny|مراقب بیمار=Patient Carer|همیار سالمند=Carer for the Elderly|تزریقاتی=Injection Technician|متصدی تزریقات=Injection Technician|اپراتور دستگاه CNC=CNC Operator|تراشکار CNC=CNC Machinist|سیم‌پیچ=Motor Winder|نصاب دوربین مداربسته=CCTV Installer|نصاب دوربین=CCTV Installer|نصاب کولر=Air Conditioner Installer|نصاب پکیج=Boiler Installer|نصاب کابینت=Kitchen Fitter|نصاب پرده=Curtain Fitter|نصاب کناف=Drywall Installer|تعمیرکار پکیج=Boiler Repairer|تعمیرکار آسانسور=Lift Repairer|تعمیرکار کامپیوتر=Computer Repairer|تعمیرکار لپ‌تاپ=Laptop Repairer|تعمیرکار دوچرخه=Bicycle Repairer|تعمیرکار موتور=Motorcycle Mechanic|تعمیرکار ماشین=Car Mechanic|اوستا بنا=Master Bricklayer|کاشی‌کار=Tiler|سرامیک‌کار=Tiler|ایزوگام‌کار=Roofing Installer|داربست‌بند=Scaffolder|آرماتوربند=Rebar Fixer|قالب‌بند=Formwork Carpenter|سنگ‌کار=Stonemason
دستیار پژوهش=Research Assistant|دستیار پژوهشی=Research Assistant|دستیار آموزشی=Teaching Assistant|آشپز خانگی=Home Cook
سرویسکار آسانسور=Lift Service Technician|نصاب آسانسور=Lift Installer|موزع=Delivery Driver|توزیع‌کننده=Distributor|کارشناس بیوتکنولوژی=Biotechnology Specialist|کارشناس فروش بلیت=Ticket Sales Specialist|مدیر فروشگاه اینترنتی=Online Store Manager|کارگر نصب=Installation Worker
کارشناس امور قراردادها=Contracts Specialist|کارشناس قراردادها=Contracts Specialist|کارشناس قرارداد=Contracts Specialist|برگزارکننده مراسم=Event Organiser|هلپ دسک=Help Desk Technician|درجه‌دار=Non-Commissioned Officer|مدیر تولیدی پوشاک=Clothing Workshop Manager|نسخه‌پیچ داروخانه=Pharmacy Assistant|آرایشگر عروس=Bridal Hairdresser|فروشنده عینک=Optical Salesperson|کارآموز تحلیل داده=Data Analysis Intern|مهندس طراح=Design Engineer|پزشک طرحی=Physician|استادکار بنا=Master Bricklayer
آشپز هتل=Hotel Cook|آهنگساز=Composer|ادمین تلگرام=Telegram Administrator|اپراتور دستگاه=Machine Operator|اپراتور لیفتراک=Forklift Operator|اپراتور پمپ بنزین=Petrol Station Attendant|ارزیاب بیمه=Insurance Assessor|ارزیاب خسارت=Claims Assessor|بازرس جوش=Welding Inspector|پزشک خانواده=Family Doctor
پشتیبان مشتری=Customer Support Agent|تابلوساز=Sign Maker|تأسیساتی=Building Services Technician|تاسیساتی=Building Services Technician|تحلیلگر کسب‌وکار=Business Analyst|چاپچی=Printer|حسابرس داخلی=Internal Auditor|خدمتکار منزل=Domestic Worker|خطاط=Calligrapher|رستوران‌دار=Restaurant Owner
زرگر=Goldsmith|ساعت‌ساز=Watchmaker|سرویسکار پکیج=Boiler Service Technician|شاگرد مغازه=Shop Assistant|صحاف=Bookbinder|طراح جواهرات=Jewellery Designer|غواص=Diver|فرش‌باف=Carpet Weaver|فیلمنامه‌نویس=Screenwriter|قفل‌ساز=Locksmith|کابینت‌کار=Cabinet Maker|گفتاردرمان=Speech Therapist
گزارشگر=Reporter|مددکار اجتماعی=Social Worker|مددکار=Social Worker|مکانیک دیزل=Diesel Mechanic|مهماندار قطار=Train Attendant|هنرپیشه=Actor|راننده ماشین سنگین=Heavy Vehicle Driver|سرپرست نگهبانی=Security Supervisor|سرمهماندار=Chief Flight Attendant|تکنسین خودرو=Automotive Technician
سالن‌دار رستوران=Restaurant Floor Manager|پرستار بخش قلب=Cardiac Nurse|پرستار بخش زنان=Gynaecology Nurse|پرستار بخش نوزادان=Neonatal Nurse|سوپروایزر پرستاری=Nursing Supervisor|صاحب تعمیرگاه=Repair Shop Owner|صاحب کارگاه=Workshop Owner|صاحب رستوران=Restaurant Owner|صاحب آرایشگاه=Salon Owner
نگه‌دارنده=Maintainer|آموزگار=Primary School Teacher|آموزگار ابتدایی=Primary School Teacher|آموزگار دبستان=Primary School Teacher|معلم ابتدایی=Primary School Teacher|معلم خصوصی=Private Tutor|مدرس خصوصی=Private Tutor|معلم استثنایی=Special Needs Teacher|مشاور مدرسه=School Counsellor
مشاور تحصیلی=Academic Advisor|مشاور خانواده=Family Counsellor|مشاور فروش=Sales Advisor|مشاور حقوقی=Legal Adviser|مشاور زیبایی=Beauty Advisor|مربی پرورشی=Student Activities Teacher|مربی ورزش=Sports Coach|مربی والیبال=Volleyball Coach|مربی فوتبال=Football Coach|مربی بسکتبال=Basketball Coach
مربی تکواندو=Taekwondo Coach|مربی کاراته=Karate Coach|مربی ژیمناستیک=Gymnastics Coach|مربی پیش‌دبستانی=Preschool Teacher|مربی کودک=Preschool Teacher|مکانیک خودرو=Car Mechanic|مکانیک خودروهای سنگین=Heavy Vehicle Mechanic|مکانیک ماشین سنگین=Heavy Vehicle Mechanic|مکانیک صنعتی=Industrial Mechanic
مکانیک موتورسیکلت=Motorcycle Mechanic|برق خودرو=Auto Electrician|برق‌کار خودرو=Auto Electrician|برقکار خودرو=Auto Electrician|باتری‌ساز=Auto Electrician|صافکار خودرو=Car Body Repairer|نقاش خودرو=Car Painter|نقاش اتومبیل=Car Painter|کارواش‌کار=Car Washer|تعویض‌روغنی=Oil Change Technician
آپاراتچی=Tyre Fitter|نظافت‌کار=Cleaner|نظافتکار=Cleaner|نظافت‌کار منزل=House Cleaner|نظافتچی منزل=House Cleaner|نظافتچی ساختمان=Building Cleaner|نیروی خدمات=Service Worker|نیروی خدماتی=Service Worker|نیروی خدماتی بیمارستان=Hospital Support Worker|خدمتگزار=Office Attendant|مستخدم=Caretaker
پرستار کودک در منزل=Nanny|طراح معماری=Architectural Designer|طراح معمار=Architectural Designer|طراح وب=Web Designer|طراح سایت=Web Designer|طراح وبسایت=Web Designer|طراح صنعتی=Industrial Designer|طراح صحنه=Set Designer|طراح طلا و جواهر=Jewellery Designer|طراح جواهر=Jewellery Designer
طراح کاشی=Tile Designer|طراح فرش=Carpet Designer|طراح بسته‌بندی=Packaging Designer|طراح لوگو=Logo Designer|طراح دکوراسیون=Interior Designer|طراح دکوراسیون داخلی=Interior Designer|طراح مبلمان=Furniture Designer|طراح کابینت=Kitchen Designer|طراح بازی=Game Designer|طراح موشن=Motion Designer
موشن گرافیست=Motion Designer|موشن‌گرافیست=Motion Designer|انیماتور=Animator|تصویرساز=Illustrator|نقشه‌کش=Draughtsperson|نقشه‌کش ساختمان=Architectural Draughtsperson|نقشه‌کش صنعتی=Industrial Draughtsperson|دبیر=Teacher|منشی=Secretary|منشی شرکت=Company Secretary
منشی و مسئول دفتر=Secretary and Office Manager|منشی دفتر وکالت=Legal Secretary|منشی دندان‌پزشکی=Dental Receptionist|منشی کلینیک=Clinic Receptionist|تایپیست=Typist|کارمند بایگانی=Filing Clerk|مسئول بایگانی=Records Supervisor|کارمند بانک=Bank Clerk|کارمند دبیرخانه=Correspondence Clerk
کارمند اداره پست=Postal Clerk|نامه‌رسان=Office Messenger|پستچی=Postman|اپراتور تلفن=Telephone Operator|اپراتور تلفنی=Telephone Operator|اپراتور کال سنتر=Call Centre Operator|اپراتور مرکز تماس=Call Centre Operator|اپراتور ورود اطلاعات=Data Entry Operator|کاربر رایانه=Computer Operator
کاربر کامپیوتر=Computer Operator|کافی‌نت‌دار=Internet Cafe Owner|گل‌آرا=Floral Designer|مسئول فروشگاه=Store Supervisor|مدیر فروشگاه=Store Manager|صاحب مغازه=Shop Owner|صاحب فروشگاه=Shop Owner|مغازه‌دار=Shopkeeper|مغازه دار=Shopkeeper|بقال=Grocer|سوپرمارکت‌دار=Grocer|عطار=Herbalist|بزاز=Fabric Seller
فرش‌فروش=Carpet Seller|طلافروش=Jeweller|لباس‌فروش=Clothing Salesperson|موبایل‌فروش=Mobile Phone Salesperson|ماشین‌فروش=Car Salesperson|بوتیک‌دار=Boutique Owner|فروشنده لباس=Clothing Salesperson|فروشنده کفش=Shoe Salesperson|فروشنده موبایل=Mobile Phone Salesperson
فروشنده لوازم آرایشی=Cosmetics Salesperson|فروشنده لوازم یدکی=Auto Parts Salesperson|فروشنده خودرو=Car Salesperson|فروشنده طلا=Jewellery Salesperson|فروشنده کتاب=Bookseller|فروشنده فرش=Carpet Salesperson|فروشنده گل=Florist|فروشنده داروخانه=Pharmacy Salesperson|فروشنده تلفنی=Telesales Agent
فروشنده فروشگاه=Shop Assistant|کمک فروشنده=Shop Assistant|بازاریاب تلفنی=Telemarketer|بازاریاب بیمه=Insurance Salesperson|ویزیتور دارویی=Medical Representative|نماینده علمی=Medical Representative|مدرپ=Medical Representative|راننده=Driver|راننده پایه دو=Class 2 Driver|راننده سازمانی=Company Driver
راننده شخصی=Personal Driver|راننده مینی‌بوس=Minibus Driver|راننده نیسان=Pickup Driver|راننده خاور=Truck Driver|راننده تانکر=Tanker Driver|راننده ترانزیت=International Truck Driver|راننده آژانس=Taxi Driver|راننده تاکسی اینترنتی=Ride-Hailing Driver|راننده بیل=Excavator Operator
راننده غلتک=Road Roller Operator|راننده تراکتور=Tractor Driver|جوشکار برق=Arc Welder|جوشکار CO2=MIG Welder|جوشکار لوله=Pipe Welder|جوشکار اسکلت=Structural Welder|جوشکار و آهنگر=Welder and Blacksmith|مونتاژکار اسکلت فلزی=Steel Structure Assembler|فیتر=Fitter|لوله‌کش گاز=Gas Fitter|لوله کش=Plumber
لوله‌کش ساختمان=Plumber|نصاب کولر=Air Conditioner Installer|نصاب کولر گازی=Air Conditioner Installer|نصاب پکیج=Boiler Installer|نصاب پنل خورشیدی=Solar Panel Installer|مجسمه‌ساز=Sculptor|نصاب دوربین مداربسته=CCTV Installer|نصاب دوربین=CCTV Installer|نصاب آسانسور=Lift Installer|نصاب کابینت=Kitchen Fitter|نصاب پارکت=Parquet Fitter|نصاب پرده=Curtain Fitter
نصاب داربست=Scaffolder|داربست‌بند=Scaffolder|تعمیرکار آسانسور=Lift Mechanic|تعمیرکار پکیج=Boiler Repairer|تعمیرکار کامپیوتر=Computer Repair Technician|تعمیرکار لپ‌تاپ=Laptop Repair Technician|تعمیرکار تلویزیون=Television Repairer|تعمیرکار ماشین لباسشویی=Washing Machine Repairer
تعمیرکار دستگاه‌های چاپ=Printer Repair Technician|تعمیرکار چرخ خیاطی=Sewing Machine Repairer|سیم‌کش=Electrician|سیم‌کش ساختمان=Building Electrician|برقکار=Electrician|تابلوساز برق=Electrical Panel Builder|کاشی‌کار و سرامیک‌کار=Tiler|سرامیک‌کار=Tiler|سنگ‌کار=Stonemason|سیمان‌کار=Cement Plasterer
گچ‌بر=Plaster Carver|کناف‌کار=Drywall Installer|ایزوگام‌کار=Roofer|ایزوگام‌کار و قیرکار=Roofer|آلومینیوم‌کار=Aluminium Fabricator|شیشه‌بر=Glazier|درودگر=Carpenter|منبت‌کار=Wood Carver|معرق‌کار=Marquetry Artist|خاتم‌کار=Khatam Artisan|مبل‌ساز=Upholsterer|رویه‌کوب مبل=Upholsterer|رویه‌کوب=Upholsterer
پرده‌دوز=Curtain Maker|کارگر ساختمان=Construction Worker|کارگر ساختمانی=Construction Worker|کارگر کارخانه=Factory Worker|کارگر خط تولید=Production Line Worker|کارگر انبار=Warehouse Worker|کارگر کشاورزی=Farm Worker|کارگر رستوران=Restaurant Worker|کارگر نانوایی=Bakery Worker
کارگر چاپخانه=Print Shop Worker|بسته‌بند=Packer|خمیرگیر=Dough Maker|شاطر سنگکی=Sangak Baker|شاطر بربری=Barbari Baker|نان‌فانتزی=Baker|آشپز رستوران=Restaurant Cook|آشپز خانگی=Home Cook|آشپز صنعتی=Institutional Cook|آشپز فست‌فود=Fast-Food Cook|پیتزازن=Pizza Maker|کبابی=Kebab Cook|کباب‌زن=Kebab Cook
سالادزن=Salad Maker|قهوه‌چی=Coffee Maker|کافه‌من=Barista|سالن‌دار=Floor Manager|سالن‌کار=Waiter|سالن‌کار رستوران=Waiter|گارسون=Waiter|میزبان=Host|کیک‌پز=Cake Baker|کیک‌پز خانگی=Home Cake Baker|خیاط زنانه=Dressmaker|خیاط زنانه‌دوز=Dressmaker|خیاط مردانه=Tailor|خیاط لباس عروس=Bridal Dressmaker
شومیزدوز=Dressmaker|الگوساز=Pattern Maker|الگوکش=Pattern Maker|برشکار=Cutter|برشکار پارچه=Fabric Cutter|اتوکار=Presser|اتوکش=Presser|وسط‌کار=Garment Finisher|راسته‌دوز=Sewing Machine Operator|سردوزکار=Overlock Operator|قالیباف=Carpet Weaver|قالی‌باف=Carpet Weaver|رفوگر=Carpet Restorer
رفوگر فرش=Carpet Restorer|کیف‌دوز=Bag Maker|آرایشگر زنانه=Women’s Hairdresser|آرایشگر زن=Women’s Hairdresser|پیرایشگر=Barber|میکاپ آرتیست=Make-up Artist|میکاپ‌آرتیست=Make-up Artist|رنگ‌کار مو=Hair Colourist|کاشت ناخن=Nail Technician|ناخن کار=Nail Technician|متخصص پوست و زیبایی=Skin Care Specialist
اپراتور لیزر=Laser Operator|اپیلاسیون‌کار=Waxing Specialist|تتوکار=Tattoo Artist|پزشک عمومی=General Practitioner|پزشک متخصص اطفال=Paediatrician|متخصص اطفال=Paediatrician|متخصص داخلی=Internist|متخصص زنان=Gynaecologist|متخصص تغذیه=Nutritionist|کارشناس تغذیه=Nutritionist|کارشناس مامایی=Midwife
کارشناس پرستاری=Nurse|کارشناس اتاق عمل=Operating Room Technologist|کارشناس رادیولوژی=Radiographer|کارشناس علوم آزمایشگاهی=Medical Laboratory Scientist|کارشناس بیهوشی=Anaesthesia Technologist|کمک پرستار=Nursing Assistant|کمک‌پرستار=Nursing Assistant|پرستار در منزل=Home Nurse
تکنسین داروخانه=Pharmacy Technician|تکنسین دارویی=Pharmacy Technician|تکنسین فوریت‌های پزشکی=Emergency Medical Technician|تکنسین اورژانس=Emergency Medical Technician|تکنسین برق=Electrical Technician|تکنسین برق صنعتی=Industrial Electrical Technician|تکنسین مکانیک=Mechanical Technician
تکنسین موبایل=Mobile Phone Technician|تکنسین دندانسازی=Dental Technician|دندانساز=Dental Technician|دندان‌ساز=Dental Technician|دستیار پزشک=Medical Assistant|نگهبان شب=Night Guard|نگهبان انبار=Warehouse Guard|نگهبان ساختمان=Building Guard|مأمور حراست=Security Officer|مامور حراست=Security Officer
مأمور انتظامات=Security Officer|انتظامات=Security Officer|ناجی غریق=Lifeguard|نجات‌غریق=Lifeguard|نجات غریق=Lifeguard|تولیدکننده محتوا=Content Creator|بلاگر=Blogger|ادمین شبکه‌های اجتماعی=Social Media Administrator|ادمین سایت=Website Administrator|ادمین پیج=Page Administrator|کپی‌رایتر=Copywriter
بازارساز=Market Maker|معامله‌گر=Trader|تریدر=Trader|تدوین‌گر=Video Editor|فیلم‌بردار=Camera Operator|فیلمبردار=Camera Operator|فیلم‌بردار عروسی=Wedding Videographer|عکاس عروسی=Wedding Photographer|عکاس پرتره=Portrait Photographer|عکاس کودک=Children’s Photographer|مترجم رسمی=Certified Translator
مترجم زبان=Translator|مترجم همزمان=Simultaneous Interpreter|سردبیر=Editor-in-Chief|کارشناس حقوقی=Legal Specialist|کارآموز حسابداری=Accounting Intern|کارورز=Intern|دانشجو=Student|مسئول انبار=Warehouse Supervisor|کمک انبار=Warehouse Assistant|مسئول خدمات=Services Supervisor|مسئول شیفت=Shift Supervisor
مدیر شیفت=Shift Manager|مدیر رستوران=Restaurant Manager|مدیر کافه=Cafe Manager|مدیر آموزشگاه=Institute Manager|مدیر دفتر=Office Manager|مدیر کل=General Manager|مدیرکل=General Manager|قائم‌مقام مدیرعامل=Deputy CEO|قائم مقام مدیرعامل=Deputy CEO|معاون آموزشی=Deputy Head for Education
معاون پرورشی=Deputy Head for Student Activities|عضو هیئت علمی=Faculty Member|عضو هیئت مدیره=Board Member|پژوهشگر=Researcher|دستیار پژوهشی=Research Assistant|دستیار آموزشی=Teaching Assistant|کارگردان=Director|دستیار کارگردان=Assistant Director|پیمانکار ساختمان=Building Contractor
مهندس ناظر عمران=Supervising Civil Engineer|مهندس معمار=Architect|مهندس کامپیوتر=Computer Engineer|مهندس کشاورزی=Agricultural Engineer|مهندس شیمی=Chemical Engineer|مهندس صنایع=Industrial Engineer|مهندس پزشکی=Biomedical Engineer|مهندس نفت=Petroleum Engineer|مهندس معدن=Mining Engineer
مهندس مواد=Materials Engineer|مهندس نقشه‌بردار=Surveying Engineer|باغدار=Orchard Farmer|گلخانه‌دار=Greenhouse Grower|مرغدار=Poultry Farmer|گاودار=Dairy Farmer|صیاد=Fisherman|بازنشسته ارتش=Retired from the Army|بازنشسته آموزش و پرورش=Retired Teacher|سرباز=Conscript Soldier|کشاورز و دامدار=Farmer
مدیر ساختمان=Building Manager|موتورسوار پیک=Motorcycle Courier|متصدی بار=Freight Clerk|متصدی صندوق=Cashier|متصدی فروش=Sales Clerk|متصدی بانک=Bank Clerk|متصدی داروخانه=Pharmacy Clerk|خدمات پس از فروش=After-Sales Service Officer|پشتیبان سایت=Website Support Specialist
پشتیبان نرم‌افزار=Software Support Specialist|پشتیبان شبکه=Network Support Specialist|پشتیبان تلفنی=Telephone Support Agent|پاسخگوی تلفنی=Telephone Support Agent|متخصص سئو=SEO Specialist|متخصص شبکه=Network Specialist|دواپس=DevOps Engineer|مهندس دواپس=DevOps Engineer|مهندس داده=Data Engineer
مهندس یادگیری ماشین=Machine Learning Engineer|تستر=Software Tester|تستر نرم‌افزار=Software Tester|کارشناس تست نرم‌افزار=Software Tester|اسکرام مستر=Scrum Master|مدیر فناوری=Chief Technology Officer|مربی=Instructor|مربی مهدکودک=Nursery Teacher|مربی مهد=Nursery Teacher|مربی بدنسازی=Fitness Trainer
مربی شنا=Swimming Coach|مسئول دفتر=Office Manager|مسئول دفتر مدیرعامل=Executive Assistant|مسئول دفتر مدیر عامل=Executive Assistant|منشی دندانپزشکی=Dental Receptionist|منشی مدیرعامل=Executive Secretary|مسئول فنی=Technical Manager|مسئول فنی داروخانه=Pharmacist in Charge|مدیر داخلی=Operations Manager|دستیار مدیر=Assistant to the Manager|دستیار مدیرعامل=Assistant to the CEO|دستیار مدیر عامل=Assistant to the CEO
سرپرست کارگاه=Site Supervisor|رئیس کارگاه=Site Manager|رئیس شعبه=Branch Manager|معاون شعبه=Deputy Branch Manager|تحویلدار=Bank Teller|کمک حسابدار=Assistant Accountant|مشاور املاک=Real Estate Agent|نماینده بیمه=Insurance Agent|نماینده فروش=Sales Representative|فروشنده حضوری=Salesperson
ادمین اینستاگرام=Instagram Administrator|ادمین=Administrator|پیک=Courier|راننده پخش=Delivery Driver|راننده تاکسی=Taxi Driver|راننده اتوبوس=Bus Driver|راننده اسنپ=Snapp Driver|لیفتراک‌چی=Forklift Operator|نسخه‌پیچ=Pharmacy Assistant|متصدی پذیرش=Receptionist|پذیرش=Receptionist|پذیرشگر=Receptionist
آبدارچی=Office Assistant|سرایدار=Caretaker|خدمتکار هتل=Hotel Room Attendant|پرستار سالمند=Carer for the Elderly|پرستار کودک=Nanny|برقکار ساختمان=Building Electrician|برق‌کار ساختمان=Building Electrician|نقاش ساختمان=House Painter|مدیر فنی=Technical Manager|دستیار دندان‌پزشک=Dental Assistant
منشی مطب=Medical Secretary|وکیل پایه یک دادگستری=Attorney at Law|وکیل دادگستری=Attorney at Law|دامپزشک=Veterinarian|فیزیوتراپیست=Physiotherapist|قنادی=Pastry Chef|مهندس ناظر=Supervising Engineer|ناظر=Supervisor|ناظر مقیم=Resident Supervisor|فریلنسر=Freelancer|راننده پایه یک=Class 1 Driver
عکاس صنعتی=Industrial Photographer|عکاس خبری=Press Photographer|آرایشگر مردانه=Barber|چرخکار=Sewing Machine Operator|مونتاژکار=Assembly Worker|صندوقدار فروشگاه=Cashier|نماینده فروش بیمه عمر=Life Insurance Agent|نماینده بیمه عمر=Life Insurance Agent|کارشناس فروش حضوری=Sales Specialist
سرآشپز ایرانی=Iranian Cuisine Chef|پرستار بخش ویژه=Intensive Care Nurse|فروشنده لوازم خانگی=Home Appliance Salesperson|فروشنده پوشاک=Clothing Salesperson|فروشنده مانتو=Clothing Salesperson|مدیر مدرسه=School Principal|معاون مدرسه=Vice Principal|مهماندار هواپیما=Flight Attendant
راننده سرویس ادارات=Staff Shuttle Driver|راننده سرویس مدرسه=School Bus Driver|راننده سرویس=Shuttle Driver|راننده جرثقیل=Crane Operator|راننده لیفتراک=Forklift Operator|راننده کامیون=Truck Driver|راننده تریلی=Trailer Truck Driver|راننده بیل مکانیکی=Excavator Operator|راننده لودر=Loader Operator
راننده وانت=Pickup Driver|راننده آمبولانس=Ambulance Driver|برنامه‌نویس بک‌اند=Backend Developer|برنامه‌نویس فرانت‌اند=Frontend Developer|برنامه‌نویس وب=Web Developer|برنامه‌نویس پایتون=Python Developer|برنامه‌نویس جاوا=Java Developer|برنامه‌نویس موبایل=Mobile Developer|برنامه‌نویس PHP=PHP Developer
پرستار اورژانس=Emergency Nurse|پرستار آی‌سی‌یو=Intensive Care Nurse|پرستار ICU=Intensive Care Nurse|پرستار CCU=Coronary Care Nurse|پرستار دیالیز=Dialysis Nurse|پرستار اتاق عمل=Operating Room Nurse|دستیار دندانپزشک=Dental Assistant|حسابدار ارشد=Senior Accountant|حسابدار صنعتی=Cost Accountant
برقکار صنعتی=Industrial Electrician|برق‌کار صنعتی=Industrial Electrician|جوشکار آرگون=TIG Welder|گچ‌کار=Plasterer|گچکار=Plasterer|طراح لباس=Fashion Designer|طراح مد=Fashion Designer|گرافیست=Graphic Designer|روان‌شناس کودک=Child Psychologist|روانشناس کودک=Child Psychologist
روان‌درمانگر کودک=Child Psychotherapist|روان‌درمانگر=Psychotherapist|گفتاردرمانگر=Speech Therapist|کاردرمانگر=Occupational Therapist|مربی یوگا=Yoga Instructor|مربی پیلاتس=Pilates Instructor|مربی رانندگی=Driving Instructor|مدیر عامل=Chief Executive Officer|کمک انباردار=Warehouse Assistant
کارگر ساده=Labourer|تعمیرکار موبایل=Mobile Phone Repairer|تعمیرکار لوازم خانگی=Home Appliance Repairer|تعمیرکار خودرو=Car Mechanic|تعمیرکار یخچال=Refrigerator Repairer|تعمیرکار کولر=Air Conditioner Repairer|ناخن‌کار=Nail Technician|منشی پزشک=Medical Secretary|پشتیبان فنی=Technical Support Specialist
مدرس زبان انگلیسی=English Teacher|معلم زبان انگلیسی=English Teacher|مدرس زبان=Language Teacher|استاد دانشگاه=University Lecturer|کارآموز وکالت=Trainee Lawyer|مأمور خرید=Purchasing Agent|مامور خرید=Purchasing Agent|راهنمای تور=Tour Guide|راهنمای گردشگری=Tour Guide|مدیر پذیرش=Front Office Manager
مدیر پذیرش هتل=Hotel Front Office Manager|رفتگر=Street Cleaner|ظرفشور=Dishwasher|گوینده و دوبلور=Narrator and Voice Actor|گوینده=Narrator|دوبلور=Voice Actor|ادیتور ویدیو=Video Editor|تحصیلدار=Collections Officer|کارمند اداری=Office Clerk|کارمند دفتری=Office Clerk|معلم بازنشسته=Retired Teacher
معلم کلاس اول=First-Grade Teacher|معلم کلاس دوم=Second-Grade Teacher|معلم دبستان=Primary School Teacher|پرستار بخش جراحی=Surgical Nurse|پرستار بخش اطفال=Paediatric Nurse|پرستار بخش داخلی=Medical Ward Nurse|مهندس اجرا=Site Engineer|مهندس ناظر ساختمان=Supervising Engineer|پیک موتوری=Motorcycle Courier
عکاس نوزاد=Newborn Photographer|تکنسین مکانیک خودرو=Automotive Technician|رئیس دفتر=Office Manager|رئیس هتل=Hotel Manager|کارگر معدن=Miner|کارگر شهرداری=Municipal Worker|متصدی کافه=Cafe Attendant|دستیار فروش=Sales Assistant|دستیار تدریس=Teaching Assistant|مدیر هنری=Art Director|مدیر عملیات=Operations Manager|مدیر مارکتینگ=Marketing Manager|کارآموز پرستاری=Nursing Intern|مسئول تشریفات=Event Coordinator|کارگر کارواش=Car Washer|گوینده رادیو=Radio Presenter|رئیس بانک=Bank Manager|کارشناس بانک=Banking Specialist|کارمند شهرداری=Municipal Employee|کارگر فنی=Skilled Worker|مهندس صنایع غذایی=Food Engineer|اپراتور چاپ=Printing Press Operator|دبیر ورزش=Physical Education Teacher|معلم ورزش=Physical Education Teacher|برنامه‌نویس PLC=PLC Programmer|کمک بهیار=Nursing Assistant|کارشناس پشتیبانی مشتریان=Customer Support Specialist|مکانیک خودروی سنگین=Heavy Vehicle Mechanic
متصدی پمپ بنزین=Petrol Station Attendant|کارگر پمپ بنزین=Petrol Station Attendant|متصدی جایگاه سوخت=Petrol Station Attendant|متصدی جایگاه=Petrol Station Attendant|نامه‌رسان=Postal Worker|مأمور پست=Postal Worker|مامور پست=Postal Worker|پستچی=Postal Worker
معمار داخلی=Interior Architect|طراح داخلی=Interior Designer|طراح دکوراسیون=Interior Designer|دکوراتور=Interior Decorator|تکنسین برق=Electrical Technician|تکنسین تاسیسات=Building Services Technician|تکنسین تأسیسات=Building Services Technician|مربی فوتبال=Football Coach|مربی والیبال=Volleyball Coach|مربی بسکتبال=Basketball Coach|مربی کشتی=Wrestling Coach|مربی تنیس=Tennis Coach|مربی ژیمناستیک=Gymnastics Coach|مربی شنا=Swimming Instructor|مربی یوگا=Yoga Instructor|مربی پیلاتس=Pilates Instructor|مربی رانندگی=Driving Instructor|مربی مهد=Nursery Teacher|مربی مهدکودک=Nursery Teacher|مربی پیش‌دبستانی=Preschool Teacher
متصدی بوفه=Snack Bar Attendant|متصدی پارکینگ=Car Park Attendant|پارکینگ‌دار=Car Park Attendant|متصدی گیشه=Ticket Clerk|بلیت‌فروش=Ticket Clerk|متصدی باجه=Counter Clerk|متصدی داروخانه=Pharmacy Assistant|متصدی انبار=Warehouse Clerk|متصدی پذیرش=Receptionist|متصدی فروش=Sales Assistant|متصدی فتوکپی=Copy Shop Assistant|متصدی استخر=Pool Attendant|متصدی آسانسور=Lift Attendant|متصدی سردخانه=Cold Store Operator
مدیر فروشگاه اینترنتی=Online Store Manager|صاحب فروشگاه اینترنتی=Online Store Owner|صاحب مغازه=Shop Owner|مغازه‌دار=Shopkeeper|صاحب رستوران=Restaurant Owner|صاحب کافه=Cafe Owner|صاحب تولیدی=Workshop Owner|صاحب آرایشگاه=Salon Owner
دامپزشک دام بزرگ=Large Animal Veterinarian|دامپزشک دام کوچک=Small Animal Veterinarian|گوینده کتاب صوتی=Audiobook Narrator|گوینده رادیو=Radio Presenter|دوبلور=Voice Actor|صداپیشه=Voice Actor|مجری=Presenter|مجری مراسم=Master of Ceremonies|گریمور=Make-up Artist|لباس‌دار=Wardrobe Assistant|صحنه‌یار=Stagehand|نورپرداز=Lighting Technician|صدابردار=Sound Recordist
کارگر خط تولید=Production Line Worker|کارگر تولید=Production Worker|کارگر بسته‌بندی=Packaging Worker|کارگر انبار=Warehouse Worker|کارگر سردخانه=Cold Store Worker|کارگر نانوایی=Bakery Worker|کارگر رستوران=Restaurant Worker|کارگر آشپزخانه=Kitchen Worker|کارگر کارواش=Car Wash Worker|کارگر گلخانه=Greenhouse Worker|کارگر باغ=Orchard Worker|کارگر مزرعه=Farm Worker|کارگر معدن=Miner|کارگر دامداری=Livestock Farm Worker|کارگر مرغداری=Poultry Farm Worker|کارگر چاپخانه=Print Shop Worker|کارگر فنی=Skilled Worker|کارگر ساده=Labourer|کارگر روزمزد=Day Labourer|کارگر فصلی=Seasonal Worker
راننده تاکسی=Taxi Driver|راننده تاکسی اینترنتی=Ride-Hailing Driver|راننده اسنپ=Snapp Driver|راننده تپسی=Tapsi Driver|راننده سرویس=School Bus Driver|راننده سرویس مدرسه=School Bus Driver|راننده آژانس=Minicab Driver|راننده وانت=Pickup Truck Driver|راننده نیسان=Pickup Truck Driver|راننده خاور=Light Truck Driver|راننده جرثقیل=Crane Operator|راننده لودر=Loader Operator|راننده بیل مکانیکی=Excavator Operator|راننده آمبولانس=Ambulance Driver|راننده مترو=Metro Driver|راننده قطار=Train Driver|راننده ترانزیت=International Lorry Driver
سوزن‌دوز=Embroiderer|کارمند تسهیلات=Loan Officer|کشاورز و باغدار=Farmer|کارگر خیاطی=Sewing Worker|کارشناس مارکتینگ=Marketing Specialist|کارگر کشتارگاه=Slaughterhouse Worker|کمک مربی=Assistant Teacher|کارشناس ترویج=Agricultural Extension Officer|گلدوز=Embroiderer|پژوهشگر=Researcher|مهندس فروش=Sales Engineer|پارکبان=Parking Attendant|پارک‌بان=Parking Attendant|مشاور پوست=Skin Care Consultant|کارشناس پوست=Skin Care Specialist|فیلمساز=Film-Maker|موتورساز=Motorcycle Mechanic|دیجیتال مارکتر=Digital Marketer|تحلیلگر مالی=Financial Analyst|ناظر ساختمان=Building Inspector|بینایی‌سنج=Optometrist|اپتومتریست=Optometrist|شنوایی‌سنج=Audiologist|ادمین شبکه=Network Administrator|طراح UI/UX=UI/UX Designer|طراح یوآی=UI Designer|غواص صنعتی=Commercial Diver|آینه‌کار=Mirror Worker|کلیدساز=Locksmith|چاه‌کن=Well Digger|مقنی=Well Digger|لعاب‌کار=Glazer|رنگرز=Dyer|خراط=Wood Turner|قلم‌زن=Metal Engraver|میناکار=Enamel Artist|ملیله‌کار=Filigree Artisan|گیوه‌دوز=Shoemaker
پالان‌دوز=Saddler|لحاف‌دوز=Quilt Maker|گلدوز=Embroiderer|کلاه‌دوز=Hat Maker|فروشنده اینترنتی=Online Seller|ماهی‌فروش=Fishmonger|مرغ‌فروش=Poultry Seller|خواروبارفروش=Grocer|دکه‌دار=Kiosk Owner|تحویلدار بانک=Bank Teller|رئیس شعبه بانک=Bank Branch Manager|کارشناس وام=Loan Specialist|کارگزار بورس=Stockbroker|کارشناس ارز=Foreign Exchange Specialist|حسابدار حقوق و دستمزد=Payroll Accountant|خزانه‌دار=Treasurer|مامور مالیات=Tax Officer|مأمور مالیات=Tax Officer
موزه‌دار=Museum Curator|باستان‌شناس=Archaeologist|مرمتگر=Conservator|آرشیودار=Archivist|مورخ=Historian|جامعه‌شناس=Sociologist|مشاور کنکور=University Entrance Adviser|روانپزشک=Psychiatrist|مربی تربیتی=Educational Counsellor|دفتردار مدرسه=School Secretary|هیئت علمی=Faculty Member|دانشیار=Associate Professor|بهداشتکار دهان و دندان=Dental Hygienist|پرستار خانگی=Home Nurse|متخصص قلب=Cardiologist|متخصص پوست=Dermatologist|چشم‌پزشک=Ophthalmologist|جراح عمومی=General Surgeon
ماساژدرمانگر=Massage Therapist|منشی دندانپزشک=Dental Receptionist|مکانیک سنگین=Heavy Vehicle Mechanic|گاراژدار=Garage Owner|کارواشی=Car Wash Worker|کمک‌خلبان=Co-Pilot|لکوموتیوران=Train Driver|سوزنبان=Railway Pointsman|مامور قطار=Train Guard|کنترل‌کننده ترافیک هوایی=Air Traffic Controller|مامور گمرک=Customs Officer|مأمور گمرک=Customs Officer|حق‌العمل‌کار گمرک=Customs Broker|کارگر باربری=Removals Worker|راننده توزیع=Delivery Driver|راننده مدیر=Chauffeur|بازاریاب اینترنتی=Online Marketer|اینفلوئنسر=Influencer
نویسنده کودک=Children’s Author|شاعر=Poet|تصویربردار=Camera Operator|عروسک‌گردان=Puppeteer|تنظیم‌کننده=Music Arranger|دی‌جی=DJ|کاریکاتوریست=Cartoonist|خوشنویس=Calligrapher|نقاش هنری=Painter|پرورش‌دهنده ماهی=Fish Farmer|پرورش‌دهنده قارچ=Mushroom Grower|جنگلبان=Forest Ranger|محیط‌بان=Park Ranger|کارشناس گیاهپزشکی=Plant Health Specialist|میراب=Irrigation Supervisor|شالیکار=Rice Farmer|چای‌کار=Tea Grower|زعفران‌کار=Saffron Grower
کباب‌پز=Kebab Cook|کله‌پز=Offal Cook|حلیم‌پز=Haleem Cook|بستنی‌ساز=Ice Cream Maker|کافه‌دار=Cafe Owner|دربان=Doorman|قاضی=Judge|وکیل پایه یک=Attorney at Law|سردفتر=Notary|دفتریار=Assistant Notary|کارشناس رسمی دادگستری=Official Court Expert|افسر پلیس=Police Officer|ارتشی=Army Officer|محافظ=Bodyguard|پارک‌بان=Park Keeper|متوفی‌شور=Mortuary Washer|سفت‌کار=Bricklayer|سنگ‌تراش=Stonemason
اسکلت‌ساز=Steel Erector|نماکار=Facade Worker|پارکت‌کار=Parquet Fitter|استاد کار ساختمان=Master Builder|ریخته‌گر=Foundry Worker|پرسکار=Press Operator|لحیم‌کار=Solderer|اپراتور دوخت=Sewing Machine Operator|برنامه‌ریز تولید=Production Planner|هم‌بنیان‌گذار=Co-Founder|قائم‌مقام=Deputy Managing Director|کارآفرین=Entrepreneur|تحلیلگر سیستم=Systems Analyst|برنامه‌نویس آی‌اواس=iOS Developer|برنامه‌نویس بازی=Game Developer|مهندس DevOps=DevOps Engineer|ادمین سرور=Server Administrator|کارشناس هلپ‌دسک=Help Desk Specialist
ابروکار=Eyebrow Specialist|مژه‌کار=Eyelash Technician|لیزرکار=Laser Technician|پوست‌کار=Skin Care Specialist|فیشیال‌کار=Facial Therapist|تاتوکار=Tattoo Artist|بافت‌کار مو=Hair Braider|مدیر سالن زیبایی=Beauty Salon Manager|مدل=Model|مزون‌دار=Fashion House Owner
`)

/** What somebody is at work, and never the study or the skill of that name: «مکانیک خودرو». */
export function roleInEnglish(text: string): string | undefined {
  // «فرانت‌اند دولوپر»
  const role = text
    .replace(/‌ی(?= )|ٔ/g, '')
    .replace(/^(.+) (?:دولوپر|دیولوپر)$/, 'برنامه‌نویس $1')
    .trim()
  return (
    others(role) ??
    titles(role) ??
    teacher(role) ??
    headOfField(role) ??
    developer(role) ??
    student(role) ??
    learner(role) ??
    placed(role) ??
    withThing(role) ??
    joinedRole(role)
  )
}

const titles = nameTable(
  roles
    .flatMap(([persian, english, ...spellings]) => [persian, ...spellings].map((word) => `${word}=${english}`))
    .join('|'),
)

/** «دبیر ریاضی», «مترجم زبان آلمانی» */
function teacher(role: string): string | undefined {
  const [, kind = '', subject = ''] = /^(معلم|دبیر|مدرس|آموزگار|مترجم) (?:زبان (?=.))?(.+)$/.exec(role) ?? []
  const language = spokenLanguages.find((entry) => entry.includes(subject))?.[1]
  const english = language ?? (kind === 'مترجم' ? undefined : subjects(subject))
  return (
    english && `${english} ${kind === 'مترجم' ? 'Translator' : kind === 'مدرس' && language ? 'Instructor' : 'Teacher'}`
  )
}

/** «سرپرست منابع انسانی» */
function headOfField(role: string): string | undefined {
  const head = [...heads.keys()]
    .filter((word) => role.startsWith(`${word} `))
    .toSorted((a, b) => b.length - a.length)[0]
  const parts = head ? role.slice(head.length + 1) : ''
  // «فروش و بازاریابی»
  const both = parts.split(' و ').map((part) => fields(part))
  const field = fields(parts) ?? (both.length === 2 && both.every(Boolean) ? both.join(' and ') : undefined)
  const english = head && heads.get(head)!
  if (!field || !english) return undefined
  // «کارشناس عمران» has studied it.
  const whole =
    /^(?:کارشناس|سرپرست|مدیر)/.test(head) && /^(?:Civil|Mechanical|Chemical|Industrial|Electrical)$/.test(field)
      ? `${field} Engineering`
      : field
  return english.includes('*') ? english.replace('*', whole) : `${whole} ${english}`
}

/** «برنامه‌نویس Laravel», «توسعه‌دهنده پایتون» */
function developer(role: string): string | undefined {
  const [, tool = ''] = /^(?:برنامه[ ‌]?نویس|توسعه[ ‌]?دهنده|دولوپر) (.+)$/.exec(role) ?? []
  const english = /^[A-Z][\w.+# ]*$/.test(tool) ? tool : skills.find((entry) => entry.includes(tool))?.[1]
  return english && `${english} Developer`
}

/** «کارآموز معماری» */
function learner(role: string): string | undefined {
  const [, study = ''] = /^(?:کارآموز|کارورز) (.+)$/.exec(role) ?? []
  const english = study && (fields(study) ?? studyInEnglish(study) ?? skillInEnglish(study))
  return english ? `${english} Intern` : undefined
}

const handlers = wordPairs(
  'تعمیرکار=Repairer نصاب=Installer فروشنده=Salesperson اپراتور=Operator مونتاژکار=Assembler سازنده=Maker راننده=Driver تولیدکننده=Producer',
)

const isHandled = /^(?:gear|device|goods|clothes|food|bake|car)$/

/** «تعمیرکار یخچال و کولر گازی» */
function withThing(role: string): string | undefined {
  const [, who = '', things = ''] = /^(\S+) (.+)$/.exec(role) ?? []
  const does = handlers.get(who)
  const names = does
    ? things.split(' و ').map((thing) => nounTable.get(letters(thing))?.find(({ kind }) => isHandled.test(kind))?.one)
    : []
  const english =
    names.every(Boolean) && names.join(' and ').replace(/(?<![\w’-])(?!and )[a-z]/g, (first) => first.toUpperCase())
  return english ? `${english} ${does}` : undefined
}

/** «سرباریستا», «سرکارگر گلخانه» */
function placed(role: string): string | undefined {
  const under = /^سر(\S{4,})$/.exec(role)?.[1]
  const head = under && titles(under)
  if (head) return `Head ${head}`
  const [, who = '', where = ''] = /^(.+) (\S+)$/.exec(role) ?? []
  // «فروشنده فرش بازار»
  const place = where === 'بازار' ? undefined : nounTable.get(letters(where))?.find(({ kind }) => kind === 'place')
  const english = place && (others(who) ?? titles(who))
  return english && `${place!.one.replace(/(?<![^ ])./g, (first) => first.toUpperCase())} ${english}`
}

/** «دانشجوی حسابداری» */
function student(role: string): string | undefined {
  const [, degree, subject] = /^دانشجوی (?:(کارشناسی ارشد|ارشد|دکترا|دکتری) )?(.+)$/.exec(role) ?? []
  const field = studyFields.find((entry) => subject && entry.includes(subject))?.[1]
  const kind = degree && (degree.endsWith('ارشد') ? 'Master’s ' : 'PhD ')
  return field && (kind ? `${kind}Student in ${field}` : `${field} Student`)
}

const beside: [pattern: RegExp, english: string][] = [
  [/^(?:فریلنسر )?(.+?)(?: آزاد| فریلنسر| پروژه‌ای)$/, 'Freelance'],
  [/^(.+) بازنشسته$/, 'Retired'],
  [/^(?:کمک|دستیار) (.+)$/, 'Assistant'],
  [/^شاگرد (.+)$/, 'Apprentice'],
  [/^کارآموز (.+)$/, 'Trainee'],
]

/** «معمار آزاد», «حسابدار ارشد شرکت», «معمار و طراح داخلی» */
function joinedRole(role: string): string | undefined {
  const [, before, after = ''] = /^(?!دانشجو)(.+?) ارشد( .+)?$/.exec(role) ?? []
  const senior = before && roleInEnglish(`${before}${after}`)
  if (senior) return `Senior ${senior}`
  for (const [pattern, word] of beside) {
    const other = pattern.exec(role)?.[1]
    const english = other && roleInEnglish(other)
    if (english) return `${word} ${english}`
  }
  const [first = '', second, ...more] = role.split(' و ')
  const both = second && more.length === 0 ? [roleInEnglish(first), roleInEnglish(second)] : []
  return both.length === 2 && both.every(Boolean) ? both.join(' and ') : undefined
}

/** They say nothing without what follows, or something else. */
const vague =
  /^(?:مدیر|سرپرست|مربی|دستیار|کارشناس|مسئول|کارمند|اپراتور|متصدی|استاد|مشاور|معاون|رئیس|نماینده|متخصص|مأمور|مامور|عضو|بازنشسته|کارگر|پشتیبان|ادمین|دانشجو|پذیرش)$/

/** «حسابدار فروش» is an accountant, whatever of. */
export function tradeInEnglish(role: string): string | undefined {
  const words = role.split(' ')
  for (let length = words.length - 1; length > 0; length -= 1) {
    const trade = words.slice(0, length).join(' ')
    const english = words[length] === 'و' || vague.test(trade) ? undefined : roleInEnglish(trade)
    if (english) return english
  }
  return undefined
}
