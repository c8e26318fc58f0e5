/** What one may be in charge of or work at. */
const fields = new Map(
  `
  فروش=Sales|خرید=Procurement|تدارکات=Procurement|بازرگانی=Commercial|بازرگانی خارجی=International Trade|بازاریابی=Marketing|دیجیتال مارکتینگ=Digital Marketing|منابع انسانی=HR|جذب و استخدام=Recruitment|مالی=Finance|حسابداری=Accounting|حسابرسی=Audit|مالیاتی=Tax|اداری=Administrative|دفتر=Office|روابط عمومی=Public Relations|حقوقی=Legal|انبار=Warehouse|تولید=Production|برنامه‌ریزی=Planning|برنامه‌ریزی تولید=Production Planning|کنترل کیفیت=Quality Control|کنترل کیفی=Quality Control|کنترل پروژه=Project Control|تضمین کیفیت=Quality Assurance|تعمیرات=Maintenance|تعمیرات و نگهداری=Maintenance|شبکه=Network|پشتیبانی=Support|پشتیبانی فنی=Technical Support|فناوری اطلاعات=IT|آی‌تی=IT|آی تی=IT|آزمایشگاه=Laboratory|پذیرش=Reception|بیمه=Insurance|فنی=Technical|ایمنی=Safety|HSE=HSE|حراست=Security|آموزش=Training|تحقیق و توسعه=R&D|پروژه=Project|کارگاه=Site|سالن=Floor|شیفت=Shift|لجستیک=Logistics|حمل و نقل=Transport|صادرات=Export|واردات=Import|محتوا=Content|تولید محتوا=Content|شبکه‌های اجتماعی=Social Media|سئو=SEO|تغذیه=Nutrition|آمار=Statistics|بانک=Bank|داخلی=Internal|اجرایی=Executive|آشپزخانه=Kitchen|برق=Electrical|مکانیک=Mechanical|عمران=Civil|صنایع=Industrial|شیمی=Chemical|نرم‌افزار=Software|داده=Data|کشاورزی=Agricultural|ارشد فروش=Senior Sales|ارتباط با مشتری=Customer Relations|امور مشتریان=Customer Service|خدمات پس از فروش=After-Sales Service|فروش تلفنی=Telesales|اعتبارات=Credit|شعبه=Branch|نت=Maintenance|تبلیغات=Advertising|بازاریابی دیجیتال=Digital Marketing|شهرسازی=Urban Planning|جذب=Recruitment|استخدام=Recruitment|امنیت=Security|امنیت شبکه=Network Security|فروشگاه=Store|رستوران=Restaurant|هتل=Hotel|کافه=Cafe|داروخانه=Pharmacy|کارخانه=Factory|ساختمان=Construction|خط تولید=Production Line|بسته‌بندی=Packaging|مونتاژ=Assembly|توزیع=Distribution|پخش=Distribution|برند=Brand|محصول=Product|محیط زیست=Environmental|بهداشت حرفه‌ای=Occupational Health|بازرسی=Inspection|بازرسی فنی=Technical Inspection|گمرک=Customs|ترخیص=Customs Clearance|حقوق و دستمزد=Payroll|کارگزینی=Personnel|ابزار دقیق=Instrumentation|تجهیزات پزشکی=Medical Equipment|معدن=Mining|تأسیسات=Building Services|تاسیسات=Building Services|CNC=CNC|سی‌ان‌سی=CNC|لیزر=Laser|پایگاه داده=Database|هوش تجاری=Business Intelligence|خدمات مشتریان=Customer Service|فروش سازمانی=Corporate Sales|فروش بیمه عمر=Life Insurance Sales|فروش بیمه=Insurance Sales|شهرداری=Municipality|مواد غذایی=Food|تعمیر تجهیزات پزشکی=Medical Equipment Repair|رادیولوژی=Radiology|اتاق عمل=Operating Room|بیهوشی=Anaesthesia
  `
    .trim()
    .split('|')
    .map((pair) => pair.trim().split('=') as [string, string]),
)

/** «مدیر فروش» is a "Sales Manager". */
const heads = new Map([
  ['کارشناس', 'Specialist'],
  ['کارشناس ارشد', 'Senior * Specialist'],
  ['مدیر', 'Manager'],
  ['مسئول', 'Officer'],
  ['متصدی', 'Officer'],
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
])

const subjects = new Map(
  'ریاضی=Mathematics|فیزیک=Physics|شیمی=Chemistry|زیست=Biology|زیست‌شناسی=Biology|ادبیات=Literature|تاریخ=History|ورزش=Sports|هنر=Art|ابتدایی=Primary School|موسیقی=Music|زبان=Language|قرآن=Quran|عربی=Arabic|کامپیوتر=Computer'
    .split('|')
    .map((pair) => pair.split('=') as [string, string]),
)

const others = new Map(
  'مربی=Instructor|مربی مهدکودک=Nursery Teacher|مربی مهد=Nursery Teacher|مربی بدنسازی=Fitness Trainer|مربی شنا=Swimming Coach|مسئول دفتر=Office Manager|مسئول دفتر مدیرعامل=Executive Assistant|مسئول دفتر مدیر عامل=Executive Assistant|منشی دندانپزشکی=Dental Receptionist|منشی مدیرعامل=Executive Secretary|مسئول فنی=Technical Manager|مسئول فنی داروخانه=Pharmacist in Charge|مدیر داخلی=Internal Manager|سرپرست کارگاه=Site Supervisor|رئیس کارگاه=Site Manager|رئیس شعبه=Branch Manager|معاون شعبه=Deputy Branch Manager|تحویلدار=Bank Teller|کمک حسابدار=Assistant Accountant|مشاور املاک=Real Estate Agent|نماینده بیمه=Insurance Agent|نماینده فروش=Sales Representative|فروشنده حضوری=Salesperson|ادمین اینستاگرام=Instagram Administrator|ادمین=Administrator|پیک=Courier|راننده پخش=Delivery Driver|راننده تاکسی=Taxi Driver|راننده اتوبوس=Bus Driver|راننده اسنپ=Snapp Driver|لیفتراک‌چی=Forklift Operator|نسخه‌پیچ=Pharmacy Assistant|متصدی پذیرش=Receptionist|پذیرش=Receptionist|پذیرشگر=Receptionist|آبدارچی=Office Assistant|سرایدار=Caretaker|خدمتکار هتل=Hotel Room Attendant|پرستار سالمند=Carer for the Elderly|پرستار کودک=Nanny|برقکار ساختمان=Building Electrician|برق‌کار ساختمان=Building Electrician|نقاش ساختمان=House Painter|مدیر فنی=Technical Manager|دستیار دندان‌پزشک=Dental Assistant|منشی مطب=Medical Secretary|وکیل پایه یک دادگستری=Attorney at Law|وکیل دادگستری=Attorney at Law|دامپزشک=Veterinarian|فیزیوتراپیست=Physiotherapist|قنادی=Pastry Chef|مهندس ناظر=Supervising Engineer|ناظر=Supervisor|ناظر مقیم=Resident Supervisor|فریلنسر=Freelancer|راننده پایه یک=Class 1 Driver|عکاس صنعتی=Industrial Photographer|عکاس خبری=Press Photographer|آرایشگر مردانه=Barber|چرخکار=Sewing Machine Operator|مونتاژکار=Assembly Worker|صندوقدار فروشگاه=Cashier|نماینده فروش بیمه عمر=Life Insurance Agent|نماینده بیمه عمر=Life Insurance Agent|کارشناس فروش حضوری=Sales Specialist|سرآشپز ایرانی=Iranian Cuisine Chef|پرستار بخش ویژه=Intensive Care Nurse|فروشنده لوازم خانگی=Home Appliance Salesperson|فروشنده پوشاک=Clothing Salesperson|فروشنده مانتو=Clothing Salesperson|مدیر مدرسه=School Principal|معاون مدرسه=Vice Principal|مهماندار هواپیما=Flight Attendant|راننده سرویس ادارات=Staff Shuttle Driver|راننده سرویس مدرسه=School Bus Driver|راننده سرویس=Shuttle Driver|راننده جرثقیل=Crane Operator|راننده لیفتراک=Forklift Operator|راننده کامیون=Truck Driver|راننده تریلی=Trailer Truck Driver|راننده بیل مکانیکی=Excavator Operator|راننده لودر=Loader Operator|راننده وانت=Pickup Driver|راننده آمبولانس=Ambulance Driver|برنامه‌نویس بک‌اند=Backend Developer|برنامه‌نویس فرانت‌اند=Frontend Developer|برنامه‌نویس وب=Web Developer|برنامه‌نویس پایتون=Python Developer|برنامه‌نویس جاوا=Java Developer|برنامه‌نویس موبایل=Mobile Developer|برنامه‌نویس PHP=PHP Developer|پرستار اورژانس=Emergency Nurse|پرستار آی‌سی‌یو=Intensive Care Nurse|پرستار ICU=Intensive Care Nurse|پرستار CCU=Coronary Care Nurse|پرستار دیالیز=Dialysis Nurse|پرستار اتاق عمل=Operating Room Nurse|دستیار دندانپزشک=Dental Assistant|حسابدار ارشد=Senior Accountant|حسابدار صنعتی=Cost Accountant|برقکار صنعتی=Industrial Electrician|برق‌کار صنعتی=Industrial Electrician|جوشکار آرگون=TIG Welder|گچ‌کار=Plasterer|گچکار=Plasterer|طراح لباس=Fashion Designer|طراح مد=Fashion Designer|گرافیست=Graphic Designer|روان‌شناس کودک=Child Psychologist|روانشناس کودک=Child Psychologist|روان‌درمانگر کودک=Child Psychotherapist|روان‌درمانگر=Psychotherapist|گفتاردرمانگر=Speech Therapist|کاردرمانگر=Occupational Therapist|مربی یوگا=Yoga Instructor|مربی پیلاتس=Pilates Instructor|مربی رانندگی=Driving Instructor|مدیر عامل=Chief Executive Officer|کمک انباردار=Warehouse Assistant|کارگر ساده=Labourer|تعمیرکار موبایل=Mobile Phone Repairer|تعمیرکار لوازم خانگی=Home Appliance Repairer|تعمیرکار خودرو=Car Mechanic|تعمیرکار یخچال=Refrigerator Repairer|تعمیرکار کولر=Air Conditioner Repairer|ناخن‌کار=Nail Technician|منشی پزشک=Medical Secretary|پشتیبان فنی=Technical Support Specialist|مدرس زبان انگلیسی=English Teacher|معلم زبان انگلیسی=English Teacher|مدرس زبان=Language Teacher|استاد دانشگاه=University Lecturer|کارآموز وکالت=Trainee Lawyer|مأمور خرید=Purchasing Agent|مامور خرید=Purchasing Agent|راهنمای تور=Tour Guide|راهنمای گردشگری=Tour Guide|مدیر پذیرش=Front Office Manager|مدیر پذیرش هتل=Hotel Front Office Manager|رفتگر=Street Cleaner|ظرفشور=Dishwasher|گوینده و دوبلور=Narrator and Voice Actor|گوینده=Narrator|دوبلور=Voice Actor|ادیتور ویدیو=Video Editor|تحصیلدار=Collections Officer|کارمند اداری=Office Clerk|کارمند دفتری=Office Clerk|معلم بازنشسته=Retired Teacher|معلم کلاس اول=First-Grade Teacher|معلم کلاس دوم=Second-Grade Teacher|معلم دبستان=Primary School Teacher|پرستار بخش جراحی=Surgical Nurse|پرستار بخش اطفال=Paediatric Nurse|پرستار بخش داخلی=Medical Ward Nurse|مهندس اجرا=Site Engineer|مهندس ناظر ساختمان=Supervising Engineer|پیک موتوری=Motorcycle Courier|عکاس نوزاد=Newborn Photographer|مکانیک خودروی سنگین=Heavy Vehicle Mechanic'
    .split('|')
    .map((pair) => pair.split('=') as [string, string]),
)

const abilities = new Map(
  'کامپیوتر=Computer Skills|کار با کامپیوتر=Computer Skills|مهارت کامپیوتر=Computer Skills|آفیس=Microsoft Office|اینترنت=Internet|روابط عمومی=Public Relations|فن بیان=Communication Skills|فن بیان خوب=Communication Skills|تایپ=Typing|تایپ سریع=Fast Typing|تایپ ده انگشتی=Touch Typing|فروش تلفنی=Telesales|فروش حضوری=Retail Sales|رانندگی=Driving|آشپزی=Cooking|خیاطی=Sewing|جوشکاری=Welding|تزریقات=Injections|پانسمان=Wound Dressing|احیای قلبی ریوی=CPR|عیب‌یابی=Troubleshooting|نقشه‌خوانی=Blueprint Reading|نقشه‌خوانی برق=Electrical Blueprint Reading|بایگانی=Filing|انبارداری=Warehousing|انبارگردانی=Stocktaking|تدریس=Teaching|تدریس مکالمه=Teaching Conversation|ترجمه=Translation|مکاتبات اداری=Business Correspondence|گزارش‌نویسی=Report Writing|حقوق و دستمزد=Payroll|مالیات=Tax|بازاریابی=Marketing|وصول مطالبات=Debt Collection|صندوق=Cash Handling|مدیریت=Management|برنامه‌ریزی=Planning|مسئولیت‌پذیری=Responsibility|نظم=Organisation|دقت=Attention to Detail|خلاقیت=Creativity|عکاسی=Photography|تدوین=Video Editing|نصب کولر=Air Conditioner Installation|سیم‌کشی=Wiring|لوله‌کشی=Plumbing|راهکاران=Rahkaran|محک=Mahak|قیاس=Ghias'
    .split('|')
    .map((pair) => pair.split('=') as [string, string]),
)

/** Of skills that aren't tools: «کامپیوتر» is no field of study there. */
export const skillInEnglish = (text: string): string | undefined => inMap(abilities, spelled(text))

const spelled = (text: string) =>
  text
    .replace(/[ٔ]/g, '')
    .replace(/‌ی(?= )/g, '')
    .trim()
const inMap = (map: ReadonlyMap<string, string>, text: string) =>
  map.get(text) ?? [...map].find(([persian]) => persian.replaceAll('‌', ' ') === text.replaceAll('‌', ' '))?.[1]

/** «سرپرست منابع انسانی», «دبیر ریاضی»: of roles that no list names whole. */
export function roleInEnglish(text: string): string | undefined {
  const role = spelled(text)
  const whole = inMap(others, role)
  if (whole) return whole
  const [, teacher, subject = ''] = /^(معلم|دبیر|مدرس|آموزگار) (.+)$/.exec(role) ?? []
  if (teacher) {
    const english = inMap(subjects, subject)
    return english && `${english} Teacher`
  }
  const head = [...heads.keys()]
    .filter((word) => role.startsWith(`${word} `))
    .toSorted((a, b) => b.length - a.length)[0]
  const field = head && inMap(fields, role.slice(head.length + 1))
  const english = head && heads.get(head)!
  return field && english ? (english.includes('*') ? english.replace('*', field) : `${field} ${english}`) : undefined
}
