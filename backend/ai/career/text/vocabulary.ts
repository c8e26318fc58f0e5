/** [Persian, English, other spellings …] */
type Entry = readonly [persian: string, english: string, ...others: string[]]

export const skills: readonly Entry[] = [
  ['جاوااسکریپت', 'JavaScript', 'JS'],
  ['تایپ‌اسکریپت', 'TypeScript'],
  ['ری‌اکت', 'React', 'React.js', 'ReactJS', 'ریکت'],
  ['ری‌اکت نیتیو', 'React Native'],
  ['ویو', 'Vue.js', 'Vue'],
  ['انگولار', 'Angular'],
  ['نکست', 'Next.js', 'NextJS'],
  ['نود', 'Node.js', 'NodeJS'],
  ['پایتون', 'Python'],
  ['جنگو', 'Django'],
  ['جاوا', 'Java'],
  ['کاتلین', 'Kotlin'],
  ['سوئیفت', 'Swift'],
  ['فلاتر', 'Flutter'],
  ['پی‌اچ‌پی', 'PHP'],
  ['لاراول', 'Laravel'],
  ['سی‌شارپ', 'C#'],
  ['سی‌پلاس‌پلاس', 'C++'],
  ['گولنگ', 'Go', 'Golang'],
  ['اس‌کیوال', 'SQL'],
  ['پستگرس', 'PostgreSQL', 'Postgres'],
  ['مونگو', 'MongoDB'],
  ['ردیس', 'Redis'],
  ['داکر', 'Docker'],
  ['کوبرنتیز', 'Kubernetes'],
  ['لینوکس', 'Linux'],
  ['گیت', 'Git'],
  ['گراف‌کیوال', 'GraphQL'],
  ['ای‌پی‌آی', 'REST API', 'REST'],
  ['اچ‌تی‌ام‌ال', 'HTML'],
  ['سی‌اس‌اس', 'CSS'],
  ['سس', 'Sass', 'SCSS'],
  ['تیلویند', 'Tailwind CSS', 'Tailwind'],
  ['ریداکس', 'Redux'],
  ['جست', 'Jest'],
  ['وب‌پک', 'Webpack'],
  ['یادگیری ماشین', 'Machine Learning'],
  ['تست خودکار', 'Automated Testing', 'تست‌نویسی', 'Unit Testing'],
  ['فیگما', 'Figma'],
  ['فتوشاپ', 'Photoshop', 'Adobe Photoshop'],
  ['ایلوستریتور', 'Illustrator', 'Adobe Illustrator'],
  ['ایندیزاین', 'InDesign'],
  ['افترافکت', 'After Effects'],
  ['پریمیر', 'Premiere', 'Adobe Premiere'],
  ['اتوکد', 'AutoCAD'],
  ['رویت', 'Revit'],
  ['اسکچاپ', 'SketchUp'],
  ['تری‌دی مکس', '3ds Max'],
  ['طراحی رابط کاربری', 'UI Design', 'UI'],
  ['طراحی تجربهٔ کاربری', 'UX Design', 'UX', 'تجربه کاربری'],
  ['پژوهش کاربر', 'User Research', 'تحقیق کاربر'],
  ['نمونه‌سازی', 'Prototyping'],
  ['سیستم طراحی', 'Design Systems', 'Design System', 'دیزاین سیستم'],
  ['اکسل', 'Excel', 'Microsoft Excel'],
  ['ورد', 'Word', 'Microsoft Word'],
  ['پاورپوینت', 'PowerPoint'],
  ['پاور بی‌آی', 'Power BI', 'PowerBI'],
  ['تبلو', 'Tableau'],
  ['تحلیل داده', 'Data Analysis'],
  ['سئو', 'SEO'],
  ['گوگل آنالیتیکس', 'Google Analytics'],
  ['گوگل ادز', 'Google Ads'],
  ['تولید محتوا', 'Content Creation'],
  ['بازاریابی دیجیتال', 'Digital Marketing', 'دیجیتال مارکتینگ'],
  ['شبکه‌های اجتماعی', 'Social Media'],
  ['فروش', 'Sales'],
  ['مذاکره', 'Negotiation'],
  ['ارتباط با مشتری', 'Customer Relations', 'CRM'],
  ['حسابداری', 'Accounting'],
  ['سپیدار', 'Sepidar'],
  ['هلو', 'Holoo', 'نرم‌افزار هلو'],
  ['مدیریت پروژه', 'Project Management'],
  ['اسکرام', 'Scrum'],
  ['چابک', 'Agile', 'اجایل'],
  ['جیرا', 'Jira'],
  ['کار تیمی', 'Teamwork', 'کار گروهی'],
  ['حل مسئله', 'Problem Solving'],
  ['رهبری تیم', 'Team Leadership'],
  ['مدیریت زمان', 'Time Management'],
]

/**
 * The order of rows matters only between spellings of equal length, because the search sorts by
 * length and that sort is stable. So "Baker", which two rows share, goes first to «نانوا», the
 * earlier one. General titles such as «مدیر» or «کارشناس» can stand anywhere among the special
 * ones. A title inside a longer word isn't found: «سرآشپز» doesn't give «آشپز», as a letter stands
 * before it.
 */
export const roles: readonly Entry[] = [
  ['توسعه‌دهندهٔ فرانت‌اند', 'Front-End Developer', 'برنامه‌نویس فرانت‌اند', 'Frontend Developer'],
  ['توسعه‌دهندهٔ بک‌اند', 'Back-End Developer', 'برنامه‌نویس بک‌اند', 'Backend Developer'],
  ['توسعه‌دهندهٔ فول‌استک', 'Full-Stack Developer'],
  ['توسعه‌دهندهٔ وب', 'Web Developer', 'برنامه‌نویس وب'],
  ['برنامه‌نویس موبایل', 'Mobile Developer', 'توسعه‌دهندهٔ موبایل'],
  ['برنامه‌نویس اندروید', 'Android Developer'],
  ['برنامه‌نویس', 'Software Developer', 'Programmer', 'Developer', 'توسعه‌دهنده'],
  ['مهندس نرم‌افزار', 'Software Engineer'],
  ['تحلیلگر داده', 'Data Analyst', 'تحلیل‌گر داده'],
  ['دانشمند داده', 'Data Scientist'],
  ['طراح محصول', 'Product Designer'],
  ['طراح رابط کاربری', 'UI Designer', 'طراح رابط'],
  ['طراح تجربهٔ کاربری', 'UX Designer'],
  ['طراح گرافیک', 'Graphic Designer', 'گرافیست'],
  ['طراح داخلی', 'Interior Designer'],
  ['طراح', 'Designer'],
  ['مدیر محصول', 'Product Manager'],
  ['مدیر پروژه', 'Project Manager'],
  ['مدیر فروش', 'Sales Manager'],
  ['مدیر بازاریابی', 'Marketing Manager'],
  ['مدیر مالی', 'Finance Manager'],
  ['مدیر منابع انسانی', 'HR Manager'],
  ['مدیر فنی', 'Technical Manager'],
  ['مدیرعامل', 'Chief Executive Officer', 'CEO'],
  ['مدیر', 'Manager'],
  ['کارشناس فروش', 'Sales Specialist'],
  ['کارشناس بازاریابی', 'Marketing Specialist'],
  ['کارشناس سئو', 'SEO Specialist'],
  ['کارشناس تولید محتوا', 'Content Specialist', 'تولیدکنندهٔ محتوا'],
  ['کارشناس منابع انسانی', 'HR Specialist'],
  ['کارشناس پشتیبانی', 'Support Specialist', 'پشتیبان'],
  ['کارشناس', 'Specialist', 'متخصص'],
  ['رئیس حسابداری', 'Chief Accountant'],
  ['حسابدار', 'Accountant'],
  ['منشی', 'Secretary'],
  ['مترجم', 'Translator'],
  ['معلم', 'Teacher', 'دبیر'],
  ['مدرس', 'Instructor'],
  ['پرستار', 'Nurse'],
  ['پزشک', 'Physician'],
  ['فروشنده', 'Salesperson'],
  ['صندوقدار', 'Cashier'],
  ['عکاس', 'Photographer'],
  ['نویسنده', 'Writer'],
  ['معمار', 'Architect'],
  ['مهندس عمران', 'Civil Engineer'],
  ['مهندس برق', 'Electrical Engineer'],
  ['مهندس مکانیک', 'Mechanical Engineer'],
  ['مهندس', 'Engineer'],
  ['تکنسین', 'Technician'],
  ['رانندهٔ کامیون', 'Truck Driver', 'راننده کامیون', 'راننده‌ی کامیون'],
  ['راننده', 'Driver'],
  ['پیک موتوری', 'Courier'],
  ['انباردار', 'Warehouse Keeper'],
  ['خیاط', 'Tailor'],
  ['آرایشگر', 'Hairdresser'],
  ['نجار', 'Carpenter'],
  ['جوشکار', 'Welder'],
  ['برقکار', 'Electrician'],
  ['نگهبان', 'Security Guard'],
  ['وکیل', 'Lawyer'],
  ['روان‌شناس', 'Psychologist', 'روانشناس'],
  ['مربی', 'Coach'],
  ['آشپز', 'Cook'],
  ['سرآشپز', 'Chef'],
  ['کمک آشپز', 'Assistant Cook'],
  ['نانوا', 'Baker', 'نونوا'],
  ['قناد', 'Pastry Chef', 'شیرینی‌پز'],
  ['باریستا', 'Barista'],
  ['گارسون', 'Waiter'],
  ['کارمند', 'Office Clerk'],
  ['ویزیتور', 'Sales Representative'],
  ['بازاریاب', 'Marketer'],
  ['سرپرست', 'Supervisor'],
  ['سرپرستار', 'Head Nurse'],
  ['ماما', 'Midwife'],
  ['داروساز', 'Pharmacist'],
  ['دندان‌پزشک', 'Dentist'],
  ['درمانگر', 'Therapist'],
  ['تعمیرکار', 'Repair Technician'],
  ['مکانیک', 'Mechanic'],
  ['لوله‌کش', 'Plumber'],
  ['نقاش', 'Painter'],
  ['بنا', 'Bricklayer'],
  ['گچکار', 'Plasterer'],
  ['کارگر', 'Worker'],
  ['تراشکار', 'Machinist'],
  ['اپراتور', 'Operator'],
  ['باغبان', 'Gardener', 'باغبون'],
  ['کشاورز', 'Farmer'],
  ['مشاور', 'Consultant'],
  ['مهماندار', 'Flight Attendant'],
  ['کتابدار', 'Librarian'],
  ['تدوینگر', 'Video Editor'],
  ['خبرنگار', 'Journalist'],
  ['معاون', 'Deputy'],
  ['رئیس', 'Head'],
  ['دستیار', 'Assistant'],
  ['شاگرد', 'Apprentice'],
  ['ترخیص‌کار', 'Customs Broker'],
  ['استاد', 'Lecturer'],
  ['بهیار', 'Practical Nurse'],
  ['مددکار', 'Social Worker'],
  ['نصاب', 'Installer'],
  ['نقشه‌بردار', 'Surveyor'],
  ['پیمانکار', 'Contractor'],
  ['صافکار', 'Panel Beater'],
  ['قصاب', 'Butcher'],
  ['کفاش', 'Shoemaker'],
  ['سفالگر', 'Potter'],
  ['نظافتچی', 'Cleaner'],
  ['آتش‌نشان', 'Firefighter'],
  ['مسئول', 'Officer'],
  ['متصدی', 'Clerk'],
  ['کارآموز', 'Intern'],
  ['شاطر', 'Baker'],
  ['مدیر دفتر', 'Office Manager'],
  ['مدیر سیستم', 'System Administrator', 'Administrator'],
  ['استادیار', 'Assistant Professor', 'Professor'],
  ['افسر ایمنی', 'Safety Officer', 'افسر'],
  ['صدابردار', 'Sound Recordist'],
  ['سوشف', 'Sous Chef'],
  ['کشتی‌گیر', 'Wrestler'],
  ['چرخکار', 'Sewing Machine Operator'],
  ['نسخه‌پیچ', 'Pharmacy Assistant'],
  ['نماینده', 'Representative'],
  ['راهنما', 'Guide', 'لیدر'],
  ['صفحه‌آرا', 'Layout Designer'],
  ['ظرفشور', 'Dishwasher'],
  ['بازیکن', 'Player'],
  ['آبکار', 'Plater'],
  ['رنگ‌کار', 'Painter'],
  ['بافنده', 'Weaver'],
  ['مراقب', 'Carer'],
  ['کارگردان', 'Director'],
  ['دستفروش', 'Street Vendor'],
  ['انبارگردان', 'Stocktaker'],
  ['حسابدار صنعتی', 'Cost Accountant'],
  ['رفتگر', 'Street Sweeper', 'پاکبان'],
  ['نظامی', 'Soldier'],
  ['گوینده', 'Announcer'],
  ['پرستار بچه', 'Childminder'],
  ['پرستار کودک', 'Childminder'],
  ['پرستار سالمند', 'Elderly Carer'],
  ['مراقب سالمند', 'Elderly Carer'],
  ['تحویلدار', 'Bank Teller'],
  ['نمونه‌گیر', 'Phlebotomist'],
  ['ملوان', 'Sailor'],
  ['ناظر', 'Site Supervisor'],
  ['بازرس', 'Inspector'],
  ['تأسیسات‌کار', 'HVAC Technician', 'تاسیسات کار'],
  ['فیزیوتراپیست', 'Physiotherapist'],
  ['تزریقاتچی', 'Injection Nurse'],
  ['رادیولوژیست', 'Radiologist'],
  ['مسئول فنی', 'Technical Officer'],
  ['ادمین', 'Page Administrator'],
  ['فریلنسر', 'Freelancer'],
  ['حسابرس', 'Auditor'],
  ['کابینت‌ساز', 'Cabinet Maker'],
  ['فرزکار', 'Milling Machinist'],
  ['قالب‌ساز', 'Mould Maker'],
  ['آرماتوربند', 'Rebar Worker'],
  ['کاشی‌کار', 'Tiler'],
  ['سرایدار', 'Caretaker'],
  ['آبدارچی', 'Office Attendant'],
  ['پذیرشگر', 'Receptionist'],
  ['تلفنچی', 'Telephone Operator'],
  ['مربی مهد', 'Nursery Teacher'],
  ['مربی مهدکودک', 'Nursery Teacher'],
  ['سرشیفت', 'Shift Leader'],
  ['سرکارگر', 'Foreman'],
  ['بازیگر', 'Actor'],
  ['نوازنده', 'Musician'],
  ['طلاساز', 'Goldsmith'],
  ['آهنگر', 'Blacksmith'],
  ['دامدار', 'Livestock Farmer'],
  ['دامپزشک', 'Veterinarian'],
  ['زنبوردار', 'Beekeeper'],
  ['ماهیگیر', 'Fisherman'],
  ['چوپان', 'Shepherd'],
  ['گل‌فروش', 'Florist'],
  ['میوه‌فروش', 'Greengrocer'],
  ['کتاب‌فروش', 'Bookseller'],
  ['سوپروایزر', 'Supervisor'],
  ['تحلیلگر', 'Analyst', 'تحلیل‌گر'],
  ['پژوهشگر', 'Researcher'],
  ['ویراستار', 'Editor'],
]

/** What names of companies and the like begin with. */
export const workplaces =
  'شرکت|آزمایشگاه|استودیو|فروشگاه|بانک|شهرداری|بیمارستان|درمانگاه|مدرسه|دبیرستان|دبستان|دانشگاه|آموزشگاه|کارگاه|انبار|رستوران|هتل|کارخانه|کارخونه|اداره|سازمان|مؤسسه|موسسه|کافه|کلینیک|دفتر|مطب|پاساژ|هایپر\\S*|داروخانه|گمرک|هلدینگ|گروه|سالن|نانوایی|نونوایی|مغازه|تعمیرگاه|کتابخانه\\S*|کتابفروشی|دارالترجمه|پارکینگ|مزون|معدن|کبابی|قصابی|کارواش|حجره|غرفه|انتشارات|نشر|روزنامه|مجله|تعاونی|مرغداری|گاوداری|داروسازی|داروخونه|پمپ بنزین|جایگاه|فرودگاه|راه‌آهن|ترمینال|رصدخانه|موزه|سینما|خوابگاه|آشپزخانه|کارگزاری|استارتاپ|نیروگاه|گلخانه|گلخونه|چاپخانه|چاپخونه|کافی‌نت|مهدکودک|مهد کودک|مرکز|سوپرمارکت|سوپر مارکت|باشگاه|آتلیه|آژانس|صدا و سیما\\S*|آموزش و پرورش|قنادی|تولیدی|مهندسین مشاور|دبیرستان\\S*|کال سنتر|نمایندگی|خبرگزاری|استانداری|فرمانداری|دادگستری|بازار|کارگاه\\S*|دانشکده|پتروشیمی|پالایشگاه|فولاد|مجتمع'

/**
 * Several degrees contain the name of another: «فوق لیسانس» (10 characters) is tried and blanked
 * before «لیسانس» (6), so a master's isn't read as a bachelor's as well. The bare "Master" and
 * "Bachelor" also catch forms that aren't listed: "Master's degree" with a straight apostrophe
 * matches as "Master", since an apostrophe may follow a word.
 */
export const degrees: readonly Entry[] = [
  [
    'کارشناسی ارشد',
    'Master’s degree',
    'فوق‌لیسانس',
    'فوق لیسانس',
    'ارشد',
    'Master of Science',
    'Master of Arts',
    'Master',
    'M.A.',
    'MA',
    'M.Sc.',
    'MSc',
    'MBA',
  ],
  ['کاردانی', 'Associate degree', 'فوق‌دیپلم', 'فوق دیپلم'],
  [
    'کارشناسی',
    'Bachelor’s degree',
    'لیسانس',
    'Bachelor of Science',
    'Bachelor of Arts',
    'Bachelor',
    'BA',
    'B.Sc.',
    'BSc',
    'B.A.',
  ],
  ['دکترا', 'PhD', 'دکترای', 'دکتری', 'MD', 'Doctorate', 'Ph.D.'],
  ['دیپلم', 'Diploma', 'High school'],
]

/**
 * Unlike the lists around it, this one isn't given to `finder`, so nothing here puts its longer
 * spellings first. Whoever searches it has to see to that: «کامپیوتر» is a spelling of «مهندسی
 * کامپیوتر», and tried too early it would also match within «علوم کامپیوتر».
 */
export const studyFields: readonly Entry[] = [
  ['مهندسی کامپیوتر', 'Computer Engineering', 'کامپیوتر'],
  ['مهندسی نرم‌افزار', 'Software Engineering', 'نرم‌افزار'],
  ['علوم کامپیوتر', 'Computer Science'],
  ['فناوری اطلاعات', 'Information Technology'],
  ['ارتباط تصویری', 'Visual Communication'],
  ['گرافیک', 'Graphic Design'],
  ['طراحی صنعتی', 'Industrial Design'],
  ['معماری', 'Architecture'],
  ['مهندسی عمران', 'Civil Engineering', 'عمران'],
  ['مهندسی برق', 'Electrical Engineering', 'برق'],
  ['مهندسی مکانیک', 'Mechanical Engineering', 'مکانیک'],
  ['مهندسی صنایع', 'Industrial Engineering', 'صنایع'],
  ['مدیریت بازرگانی', 'Business Administration'],
  ['مدیریت', 'Management'],
  ['حسابداری', 'Accounting'],
  ['اقتصاد', 'Economics'],
  ['حقوق', 'Law'],
  ['روان‌شناسی', 'Psychology', 'روانشناسی'],
  ['زبان و ادبیات انگلیسی', 'English Language and Literature', 'زبان انگلیسی'],
  ['پرستاری', 'Nursing'],
]

/**
 * Different names may lead to one row: a bare «ترکی» yields the row of «ترکی استانبولی», and
 * «فرانسه» that of «فرانسوی». What was really written is kept in the result's `text`.
 */
export const spokenLanguages: readonly Entry[] = [
  ['فارسی', 'Persian', 'Farsi'],
  ['انگلیسی', 'English'],
  ['عربی', 'Arabic'],
  ['آلمانی', 'German'],
  ['فرانسوی', 'French', 'فرانسه'],
  ['ترکی استانبولی', 'Turkish', 'ترکی'],
  ['اسپانیایی', 'Spanish'],
  ['ایتالیایی', 'Italian'],
  ['روسی', 'Russian'],
  ['چینی', 'Chinese'],
  ['کردی', 'Kurdish'],
  ['بلوچی', 'Balochi'],
  ['لری', 'Luri'],
  ['اردو', 'Urdu'],
  ['ارمنی', 'Armenian'],
  ['ژاپنی', 'Japanese'],
  ['کره‌ای', 'Korean'],
]

/**
 * «ایران» is in here too, so a result isn't necessarily a city.
 */
export const cities: readonly Entry[] = [
  ['تهران', 'Tehran'],
  ['مشهد', 'Mashhad'],
  ['اصفهان', 'Isfahan'],
  ['شیراز', 'Shiraz'],
  ['تبریز', 'Tabriz'],
  ['کرج', 'Karaj'],
  ['قم', 'Qom'],
  ['اهواز', 'Ahvaz'],
  ['رشت', 'Rasht'],
  ['کرمان', 'Kerman'],
  ['یزد', 'Yazd'],
  ['ارومیه', 'Urmia'],
  ['همدان', 'Hamedan'],
  ['ایران', 'Iran'],
]

/** Longer ones first, so that «طراح» doesn't take the place of «طراح محصول». */
const byLength = (entries: readonly Entry[]) =>
  entries
    .flatMap((entry) => entry.map((spelling): [string, Entry] => [spelling, entry]))
    .sort(([a], [b]) => b.length - a.length)

/**
 * Without this "C++" would be an invalid expression, and the dot of "Node.js" would match any
 * character. Only syntax characters are escaped, because the `u` flag rejects a backslash before
 * others, such as the "#" of "C#". It has to run before `wordPattern` puts in its own `[…]?`,
 * which would otherwise be escaped as well.
 */
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/** Written small these are words like any other. */
const namesOnlyCapital = new Set(['MD', 'MA', 'BA', 'Go', 'Word', 'Swift', 'REST', 'Excel', 'Sales', 'Git'])

/** `\b` knows no Persian letters. A half-space, «ٔ» or a space in between: people write all three. */
export const wordPattern = (word: string, flags = namesOnlyCapital.has(word) ? 'u' : 'iu'): RegExp =>
  new RegExp(`(?<![\\p{L}\\d‌])${escaped(word).replace(/[ ‌]/g, '[ ‌]?').replace(/ٔ/g, 'ٔ?')}(?![\\p{L}\\d+#‌])`, flags)

interface Word {
  /**
   * The spelling as `flat` leaves it, to be compared only with a text that went through `flat`
   * too.
   */
  flat: string
  /**
   * Absent until some text passes the cheap test in `wordIn`.
   */
  pattern?: RegExp
}

/**
 * Shared by all finders and never emptied: each different word asked for stays for the life of the
 * process, so `wordIn` suits words from fixed lists rather than free text. The key is the exact
 * spelling, because capitals decide the flags: "Go" is matched with its capital only, while "go"
 * would get a pattern of its own that ignores case.
 */
const words = new Map<string, Word>()
/**
 * Has to drop whatever `wordPattern` lets vary: case, spaces, half-spaces and «ٔ». «رانندهٔ
 * کامیون» and «راننده کامیون» both become «رانندهکامیون». If the pattern is made to tolerate
 * something more, this must drop it too, or `wordIn` will turn down texts that the pattern would
 * match.
 */
const flat = (text: string) => text.toLowerCase().replace(/[ ‌ٔ]/g, '')
/**
 * One text is enough to remember, because a finder asks for hundreds of spellings in a row against
 * the same one. It is flattened anew only after a match has changed it. Both fields must be
 * replaced together.
 */
let last = { text: '', flat: '' }

/** A pattern for each known word, made when a text first seems to hold it: hundreds of them take their time. */
export function wordIn(text: string, word: string): RegExp | undefined {
  const known = words.get(word) ?? { flat: flat(word) }
  // Stored before the test below, so that a word which isn't in the text is still flattened only
  // once. For a word already known this puts the same object back.
  words.set(word, known)
  if (last.text !== text) last = { text, flat: flat(text) }
  // A miss here settles it, but a hit is only a maybe, as flattening removes the borders of words:
  // "long order" becomes "longorder", which holds "go". So callers still have to run the pattern
  // they get.
  if (!last.flat.includes(known.flat)) return undefined
  known.pattern ??= wordPattern(word)
  // The same object goes to every caller. It has no `g` or `y` flag, so each `exec` starts at the
  // beginning of the text; with one of them it would go on from where the last caller stopped.
  return known.pattern
}

interface Found {
  /**
   * The very row of the list, not a copy: `finder` compares rows by identity.
   */
  entry: Entry
  /**
   * As it stands in the text, so its case and gaps may differ from every listed spelling.
   */
  text: string
  /**
   * Counts in the text as it was passed in, even for what is found after others were blanked.
   */
  index: number
}

function finder(entries: readonly Entry[], except: ReadonlySet<string> = new Set()): (text: string) => Found[] {
  const spellings = byLength(entries).filter(([spelling]) => !except.has(spelling))
  return (text) => {
    const found: Found[] = []
    let left = text
    // In "React Native and Next.js", "React Native" (12 characters) is found at 0 and "Next.js"
    // (7) at 17, and both are blanked. When the turn comes to "React" and "JS", nothing is left
    // for them, though "JS" could otherwise match after the dot.
    for (const [spelling, entry] of spellings) {
      // Asks about what is left, not about the whole text, or words already taken would be found
      // again.
      const pattern = wordIn(left, spelling)
      const match = pattern?.exec(left)
      if (!pattern || !match) continue
      // A row counts once, with the place of its longest spelling rather than its first mention:
      // "React and React.js" gives one result, "React.js" at 10.
      if (!found.some((other) => other.entry === entry)) found.push({ entry, text: match[0], index: match.index })
      left = left.replace(pattern, (all) => ' '.repeat(all.length))
    }
    // Until here they are in the order of their spellings' length.
    return found.sort((a, b) => a.index - b.index)
  }
}

/** Who stood at a gate («گیت») needn't know Git. */
const otherWords = new Set(['گیت', 'جست', 'سس', 'ویو', 'نود', 'هلو', 'رویت'])

/** What of a list a text names, in the text's order. */
export const findSkills = finder(skills, otherWords)
/**
 * Each finder starts from the full text, so what one takes is still there for the others: «مدیر
 * فروش» is one role here, while `findSkills` finds «فروش» in it.
 */
export const findRoles = finder(roles)
/**
 * Gives an empty array when nothing is named, which `isAside` relies on when it adds up the
 * lengths of this and `findLanguages`.
 */
export const findDegrees = finder(degrees)
export const findLanguages = finder(spokenLanguages)
/**
 * Short names depend on the borders in the pattern: «رقم» passes the flat test for «قم», but the
 * letter before it rules the match out.
 */
export const findCities = finder(cities)
