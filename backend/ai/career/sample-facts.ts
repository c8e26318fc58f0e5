import { newId } from '#backend/core/ids.ts'
import { type CareerFacts, type Fact, type FactValue, noFacts } from './career-facts.ts'

const fact = (fields: Record<string, FactValue>, uncertain?: string[]): Fact => ({
  id: newId('fact'),
  status: uncertain ? 'needs_review' : 'confirmed',
  ...(uncertain && { uncertain }),
  ...fields,
})

/** The working life of the sample customer. Two entries came from an old resume and wait for her word. */
export const sampleFacts = (): CareerFacts => ({
  ...noFacts(),
  display_name: 'نیلوفر رستمی',
  professional_title: 'توسعه‌دهندهٔ فرانت‌اند',
  summary_source:
    'توسعه‌دهندهٔ فرانت‌اند با هشت سال سابقه در فروشگاه‌های اینترنتی و نرم‌افزارهای مالی. به سرعت صفحه‌ها، دسترس‌پذیری و کدی که تیم بتواند ادامه بدهد اهمیت می‌دهم.',
  contact: {
    email: 'niloufar@example.com',
    phone: '09121234567',
    city: 'تهران',
    linkedin: 'https://linkedin.com/in/niloufar-rostami',
    github: 'https://github.com/niloufar-r',
  },
  personal: { name_en: 'Niloufar Rostami', birth_date: '۱۳۷۳', marital_status: 'مجرد' },
  sections: {
    ...noFacts().sections,
    experiences: [
      fact({
        role: 'توسعه‌دهندهٔ ارشد فرانت‌اند',
        company: 'دیجی‌نما',
        location: 'تهران',
        employment_type: 'full_time',
        start: '2021-06',
        end: null,
        is_current: true,
        description_source:
          'پنل فروشندگان را با React بازنویسی کردم.\nزمان بارگذاری صفحهٔ محصول را از ۶ به ۲ ثانیه کاهش دادم.',
        achievements: ['هدایت تیم پنج‌نفرهٔ فرانت‌اند', 'راه‌اندازی سیستم طراحی مشترک برای سه محصول'],
        technologies: ['React', 'TypeScript', 'Next.js'],
      }),
      fact({
        role: 'توسعه‌دهندهٔ فرانت‌اند',
        company: 'استودیو نیک‌پرداز',
        location: 'تهران',
        employment_type: 'full_time',
        start: '2018-09',
        end: '2021-05',
        is_current: false,
        description_source: 'درگاه پرداخت موبایل را طراحی و پیاده‌سازی کردم.\nتست خودکار را به روند انتشار اضافه کردم.',
        achievements: ['کاهش خطاهای پرداخت از ۴ به ۱ درصد'],
        technologies: ['React', 'Redux', 'Jest'],
      }),
      fact({
        role: 'کارآموز برنامه‌نویسی وب',
        company: 'آرمان‌گستر',
        location: 'کرج',
        employment_type: 'internship',
        start: '2017-10',
        end: '2018-08',
        is_current: false,
        description_source: 'صفحه‌های معرفی محصول را با HTML و CSS ساختم.',
        achievements: [],
        technologies: ['HTML', 'CSS', 'JavaScript'],
      }),
    ],
    education: [
      fact({
        degree: 'کارشناسی',
        field: 'مهندسی کامپیوتر',
        institution: 'دانشگاه تهران',
        start: '2013',
        end: '2017',
        grade: '17.2',
      }),
    ],
    skills: [
      ...['React', 'TypeScript', 'Next.js', 'HTML', 'CSS', 'Redux'].map((name) =>
        fact({ name, category: 'برنامه‌نویسی', level: 'advanced' }),
      ),
      ...['Git', 'Figma', 'Jest'].map((name) => fact({ name, category: 'ابزارها', level: 'intermediate' })),
      ...['رهبری تیم', 'حل مسئله'].map((name) => fact({ name, category: 'مهارت‌های فردی' })),
      fact({ name: 'GraphQL' }, ['name']),
    ],
    projects: [
      fact({
        name: 'تقویم فارسی برای React',
        role: 'نگه‌دارنده',
        description: 'کتابخانهٔ متن‌باز انتخاب تاریخ شمسی با ۲۴۰۰ بار دریافت در هفته.',
        technologies: ['React', 'TypeScript'],
        url: 'https://github.com/niloufar-r/persian-calendar',
      }),
    ],
    languages: [
      fact({ language: 'فارسی', level: 'native' }),
      fact({ language: 'انگلیسی', level: 'advanced', certificate: 'IELTS 7.5' }),
    ],
    certifications: [
      fact({ name: 'Google UX Design', issuer: 'Coursera', issue_date: '2022-03' }),
      fact({ name: 'دورهٔ مدیریت محصول', issuer: 'مدرسهٔ محصول' }, ['issuer', 'issue_date']),
    ],
  },
})
