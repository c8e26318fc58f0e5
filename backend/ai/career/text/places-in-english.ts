import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { brandInEnglish } from './latin-names.ts'
import { cityIn } from './read-parts.ts'

/** Each with its name: «بیمارستان نمازی», and how English places the name. */
const kinds: readonly [persian: string, english: string][] = [
  ['شرکت تولیدی', '* Manufacturing Company'],
  ['شرکت بازرگانی', '* Trading Company'],
  ['شرکت ساختمانی', '* Construction Company'],
  ['شرکت پخش', '* Distribution Company'],
  ['شرکت حمل و نقل', '* Transport Company'],
  ['شرکت مهندسی', '* Engineering Company'],
  ['شرکت بیمه', '* Insurance Company'],
  ['شرکت دارویی', '* Pharmaceutical Company'],
  ['شرکت سیمان', '* Cement Company'],
  ['شرکت فولاد', '* Steel Company'],
  ['شرکت', '*'],
  ['پخش', '* Distribution'],
  ['شرکت داروسازی', '* Pharmaceutical Company'],
  ['داروسازی', '* Pharmaceuticals'],
  ['دارویی', '* Pharmaceuticals'],
  ['مهندسین مشاور', '* Consulting Engineers'],
  ['مؤسسه زبان', '* Language Institute'],
  ['خیریه', '* Charity'],
  ['روزنامه', '* Newspaper'],
  ['نمایندگی', '* Dealership'],
  ['شهرداری منطقه', 'Municipality of District *'],
  ['هلدینگ', '* Holding'],
  ['گروه صنعتی', '* Industrial Group'],
  ['گروه', '* Group'],
  ['استودیو', '* Studio'],
  ['بانک', 'Bank *'],
  ['بیمه', '* Insurance Company'],
  ['تعمیرگاه', '* Repair Shop'],
  ['مکانیکی', '* Car Repair Shop'],
  ['نمایشگاه اتومبیل', '* Car Dealership'],
  ['نانوایی', '* Bakery'],
  ['نانوایی سنگکی', '* Bakery'],
  ['نانوایی بربری', '* Bakery'],
  ['قنادی', '* Pastry Shop'],
  ['شیرینی‌سرا', '* Pastry Shop'],
  ['گل‌فروشی', '* Flower Shop'],
  ['گلفروشی', '* Flower Shop'],
  ['گل‌سرای', '* Flower Shop'],
  ['کتاب‌فروشی', '* Bookshop'],
  ['کتابفروشی', '* Bookshop'],
  ['فروشگاه اینترنتی', '* Online Store'],
  ['فروشگاه آنلاین', '* Online Store'],
  ['فروشگاه لوازم خانگی', '* Home Appliance Store'],
  ['بوتیک', '* Boutique'],
  ['سوپرمارکت', '* Supermarket'],
  ['پاساژ', '* Shopping Centre'],
  ['مجتمع تجاری', '* Shopping Centre'],
  ['مرکز خرید', '* Shopping Centre'],
  ['مجتمع مسکونی', '* Residential Complex'],
  ['مزون', '* Fashion House'],
  ['تولیدی پوشاک', '* Clothing Workshop'],
  ['تولیدی لباس', '* Clothing Workshop'],
  ['تولیدی', '* Workshop'],
  ['کارگاه', '* Workshop'],
  ['کارگاه خیاطی', '* Tailoring Workshop'],
  ['کارگاه نجاری', '* Carpentry Workshop'],
  ['چاپخانه', '* Printing House'],
  ['آتلیه', '* Studio'],
  ['تالار', '* Banquet Hall'],
  ['کترینگ', '* Catering'],
  ['آشپزخانه', '* Kitchen'],
  ['فست‌فود', '* Fast Food'],
  ['آرایشگاه', '* Hair Salon'],
  ['باشگاه ورزشی', '* Sports Club'],
  ['استخر', '* Swimming Pool'],
  ['دفتر معماری', '* Architecture Office'],
  ['شرکت معماری', '* Architecture Company'],
  ['دفتر وکالت', '* Law Office'],
  ['مؤسسه حقوقی', '* Law Firm'],
  ['موسسه حقوقی', '* Law Firm'],
  ['دفترخانه', 'Notary Office *'],
  ['مرکز مشاوره', '* Counselling Centre'],
  ['خانه سالمندان', '* Nursing Home'],
  ['کتابخانه', '* Library'],
  ['موزه', '* Museum'],
  ['پالایشگاه', '* Refinery'],
  ['پتروشیمی', '* Petrochemical Company'],
  ['نیروگاه', '* Power Plant'],
  ['سیمان', '* Cement Company'],
  ['فولاد', '* Steel Company'],
  ['معدن', '* Mine'],
  ['فرودگاه', '* Airport'],
  ['هنرستان', '* Vocational School'],
  ['آموزشگاه رانندگی', '* Driving School'],
  ['دبستان دخترانه', '* Girls’ Primary School'],
  ['دبستان پسرانه', '* Boys’ Primary School'],
  ['دبیرستان دخترانه', '* Girls’ High School'],
  ['دبیرستان پسرانه', '* Boys’ High School'],
  ['مدرسه غیردولتی', '* Private School'],
  ['مدرسه غیرانتفاعی', '* Private School'],
  ['آژانس املاک', '* Real Estate Agency'],
  ['مشاور املاک', '* Real Estate Agency'],
  ['املاک', '* Real Estate Agency'],
  ['هواپیمایی', '* Airlines'],
  ['شرکت نرم‌افزاری', '* Software Company'],
  ['شرکت خدماتی', '* Service Company'],
  ['شرکت پیمانکاری', '* Contracting Company'],
  ['شرکت صنایع غذایی', '* Food Industries'],
  ['صنایع غذایی', '* Food Industries'],
  ['صنایع', '* Industries'],
  ['بیمارستان', '* Hospital'],
  ['درمانگاه', '* Clinic'],
  ['کلینیک', '* Clinic'],
  ['کلینیک توانبخشی', '* Rehabilitation Clinic'],
  ['مرکز توانبخشی', '* Rehabilitation Centre'],
  ['باربری', '* Freight'],
  ['کارگاه درب و پنجره', '* Door and Window Workshop'],
  ['داروخانه', '* Pharmacy'],
  ['آزمایشگاه', '* Laboratory'],
  ['مطب', '*’s Office'],
  ['دبستان', '* Primary School'],
  ['دبیرستان', '* High School'],
  ['مدرسه', '* School'],
  ['مهدکودک', '* Nursery'],
  ['آموزشگاه زبان', '* Language School'],
  ['آموزشگاه', '* Institute'],
  ['مؤسسه', '* Institute'],
  ['موسسه', '* Institute'],
  ['هتل', '* Hotel'],
  ['رستوران', '* Restaurant'],
  ['کافه', '* Cafe'],
  ['باشگاه', '* Club'],
  ['فروشگاه', '* Store'],
  ['سالن زیبایی', '* Beauty Salon'],
  ['کارخانه', '* Factory'],
  ['آژانس تبلیغاتی', '* Advertising Agency'],
  ['آژانس مسافرتی', '* Travel Agency'],
  ['انتشارات', '* Publishing'],
  ['شهرداری', 'Municipality of *'],
  ['علوم پزشکی', '* University of Medical Sciences'],
  ['دانشگاه علوم پزشکی', '* University of Medical Sciences'],
  ['دانشگاه فنی و حرفه‌ای', 'Technical and Vocational University of *'],
  ['دانشگاه آزاد اسلامی واحد', 'Islamic Azad University, * Branch'],
  ['دانشگاه آزاد واحد', 'Islamic Azad University, * Branch'],
  ['دانشگاه آزاد', 'Islamic Azad University, * Branch'],
  ['دانشگاه پیام نور', 'Payame Noor University of *'],
]

/** What has no name of its own, or one that isn't spelled by its words. */
const whole = wordPairs(`
بوتیک=Boutique کلینیک=Clinic کلینیک‌زیبایی=Beauty_Clinic کلینیک‌دندانپزشکی=Dental_Clinic درمانگاه=Clinic بیمارستان=Hospital بیمارستان‌خصوصی=Private_Hospital مطب=Medical_Office مطب‌دندانپزشکی=Dental_Office مطب‌پزشک=Medical_Office داروخانه=Pharmacy داروخانه‌شبانه‌روزی=24-Hour_Pharmacy آزمایشگاه=Laboratory آژانس‌هواپیمایی=Travel_Agency آژانس‌مسافرتی=Travel_Agency آژانس‌املاک=Real_Estate_Agency بنگاه‌املاک=Real_Estate_Agency مشاور‌املاک=Real_Estate_Agency
شرکت=Company شرکت‌خصوصی=Private_Company شرکت‌دارویی=Pharmaceutical_Company شرکت‌داروسازی=Pharmaceutical_Company شرکت‌نرم‌افزاری=Software_Company شرکت‌ساختمانی=Construction_Company شرکت‌عمرانی=Construction_Company شرکت‌پخش=Distribution_Company شرکت‌بازرگانی=Trading_Company شرکت‌مهندسی=Engineering_Company شرکت‌حمل‌و‌نقل=Transport_Company شرکت‌بیمه=Insurance_Company شرکت‌خدماتی=Service_Company شرکت‌تبلیغاتی=Advertising_Company شرکت‌حسابرسی=Audit_Firm شرکت‌پیمانکاری=Contracting_Company شرکت‌تولیدی=Manufacturing_Company شرکت‌پتروشیمی=Petrochemical_Company شرکت‌مواد‌غذایی=Food_Company
کارگاه=Workshop کارگاه‌خیاطی=Tailoring_Workshop کارگاه‌نجاری=Carpentry_Workshop تولیدی‌لباس=Clothing_Workshop تولیدی‌پوشاک=Clothing_Workshop کارخانه=Factory تعمیرگاه=Repair_Shop تعمیرگاه‌خودرو=Car_Repair_Shop فروشگاه=Store مغازه=Shop فروشگاه‌لباس=Clothing_Store فروشگاه‌موبایل=Mobile_Phone_Store مغازه‌موبایل=Mobile_Phone_Shop مغازه‌لوازم‌یدکی=Auto_Parts_Shop فروشگاه‌زنجیره‌ای=Chain_Store سوپرمارکت=Supermarket نانوایی=Bakery قنادی=Pastry_Shop رستوران=Restaurant کافه=Cafe فست‌فود=Fast-Food_Restaurant هتل=Hotel انبار=Warehouse چاپخانه=Printing_House گلخانه=Greenhouse مرغداری=Poultry_Farm گاوداری=Dairy_Farm
دفتر‌وکالت=Law_Office دفتر‌اسناد‌رسمی=Notary_Office دفتر‌بیمه=Insurance_Office دفتر‌فنی=Engineering_Office دفتر‌معماری=Architecture_Office مؤسسه‌حسابرسی=Audit_Firm موسسه‌حسابرسی=Audit_Firm آموزشگاه=Institute آموزشگاه‌زبان=Language_School مؤسسه‌زبان=Language_School آموزشگاه‌رانندگی=Driving_School مهدکودک=Nursery مدرسه=School دبستان=Primary_School دبیرستان=High_School مدرسه‌غیرانتفاعی=Private_School آرایشگاه=Hair_Salon آرایشگاه‌زنانه=Hair_Salon آرایشگاه‌مردانه=Barbershop سالن‌زیبایی=Beauty_Salon باشگاه=Sports_Club باشگاه‌بدنسازی=Gym باشگاه‌ورزشی=Sports_Club استخر=Swimming_Pool انتشارات=Publishing_House استودیو=Studio بانک=Bank دانشگاه=University
آموزش‌و‌پرورش=Ministry_of_Education منازل‌شخصی=Private_Homes منازل=Private_Homes منزل‌شخصی=Private_Home نظام‌مهندسی=Construction_Engineering_Organization سازمان‌نظام‌مهندسی=Construction_Engineering_Organization سازمان‌نظام‌مهندسی‌ساختمان=Construction_Engineering_Organization سازمان‌نظام‌روان‌شناسی=Psychology_and_Counseling_Organization_of_Iran سازمان‌نظام‌روان‌شناسی‌و‌مشاوره=Psychology_and_Counseling_Organization_of_Iran نظام‌روان‌شناسی=Psychology_and_Counseling_Organization_of_Iran نظام‌پزشکی=Iranian_Medical_Council سازمان‌نظام‌پزشکی=Iranian_Medical_Council نظام‌پرستاری=Iranian_Nursing_Organization سازمان‌نظام‌پرستاری=Iranian_Nursing_Organization کانون‌وکلا=Bar_Association کانون‌وکلای‌دادگستری=Bar_Association فنی‌و‌حرفه‌ای=Technical_and_Vocational_Training_Organization سازمان‌فنی‌و‌حرفه‌ای=Technical_and_Vocational_Training_Organization سازمان‌آموزش‌فنی‌و‌حرفه‌ای=Technical_and_Vocational_Training_Organization وزارت‌آموزش‌و‌پرورش=Ministry_of_Education دادگستری=Judiciary هلال‌احمر=Red_Crescent_Society تأمین‌اجتماعی=Social_Security_Organization سازمان‌تأمین‌اجتماعی=Social_Security_Organization ارتش=Army نیروی‌انتظامی=Police آتش‌نشانی=Fire_Department شهرداری=Municipality استانداری=Provincial_Governor’s_Office فرمانداری=Governor’s_Office اداره‌پست=Post_Office اداره‌برق=Electricity_Department شرکت‌برق=Electricity_Company شرکت‌نفت=National_Iranian_Oil_Company شرکت‌ملی‌نفت=National_Iranian_Oil_Company شرکت‌گاز=National_Iranian_Gas_Company شرکت‌ملی‌گاز=National_Iranian_Gas_Company اداره‌مالیات=Tax_Administration اداره‌دارایی=Tax_Administration امور‌مالیاتی=Tax_Administration صدا‌و‌سیما=IRIB مترو‌تهران=Tehran_Metro دانشگاه‌آزاد=Islamic_Azad_University دانشگاه‌آزاد‌اسلامی=Islamic_Azad_University
فولاد‌مبارکه=Mobarakeh_Steel_Company شرکت‌فولاد‌مبارکه=Mobarakeh_Steel_Company ذوب‌آهن=Esfahan_Steel_Company شرکت‌ذوب‌آهن=Esfahan_Steel_Company ذوب‌آهن‌اصفهان=Esfahan_Steel_Company واگن‌پارس=Wagon_Pars کارخانه‌واگن‌پارس=Wagon_Pars شرکت‌واگن‌پارس=Wagon_Pars اسنپ‌فود=SnappFood هواپیمایی‌آسمان=Iran_Aseman_Airlines هواپیمایی‌ماهان=Mahan_Air ماهان‌ایر=Mahan_Air ایران‌ایر=Iran_Air لاستیک‌بارز=Barez_Tires کارخانه‌لاستیک‌بارز=Barez_Tires شرکت‌تایدواتر=Tidewater_Middle_East بندر‌شهید‌رجایی=Shahid_Rajaee_Port پتروشیمی‌بندر‌امام=Bandar_Imam_Petrochemical_Company بیمارستان‌امام‌خمینی=Imam_Khomeini_Hospital بیمارستان‌امام‌رضا=Imam_Reza_Hospital بیمارستان‌قلب‌تهران=Tehran_Heart_Center بیمارستان‌قلب=Heart_Hospital
`)

const spelled = (text: string) => text.replaceAll('‌', ' ')

/** An employer or a school whose kind and name are both known; a name half in Persian letters would be nobody’s. */
export function placeInEnglish(text: string): string | undefined {
  const known = whole.get(text.replaceAll(' ', '‌'))
  if (known) return known
  // «بیمارستان نمازی شیراز», but «آموزشگاه زبان کیش»
  const [, ofCity = '', city = ''] = /^(.+) (\S+)$/.exec(text) ?? []
  const isKind = !ofCity.includes(' ') || kinds.some(([persian]) => persian === ofCity)
  const there = cityIn(city) === city && !isKind && placeInEnglish(ofCity)
  if (there) return `${there}, ${brandInEnglish(city)}`
  const [, place = text, part] = /^(.+?) (?:شعبهٔ?|شعبه‌ی) (\S+)$/.exec(text) ?? []
  const [kind, pattern] =
    kinds
      .filter(([persian]) => spelled(place).startsWith(`${persian.replaceAll('‌', ' ')} `))
      .toSorted(([a], [b]) => b.length - a.length)[0] ?? []
  const number = /^(.+?) ([\d۰-۹]+)$/.exec(kind ? place.slice(kind.length + 1) : place)
  const called = number?.[1] ?? (kind ? place.slice(kind.length + 1) : place)
  const name = /^[\d۰-۹]+$/.test(called) ? latinDigits(called) : brandInEnglish(called)
  const branch = part && brandInEnglish(part)
  if (!name || (part && !branch)) return undefined
  return [
    (pattern ?? '*').replace('*', name),
    number?.[2] && ` ${latinDigits(number[2])}`,
    branch && `, ${branch} Branch`,
  ]
    .filter(Boolean)
    .join('')
}
