/*
 * Shows one slide of each of nine layouts, in a theme that can be switched, to be looked at by
 * eye. The config and the slides are made once from plain JSON when the module loads. Choosing a
 * theme changes only the key, from which the theme is looked up anew and handed to every
 * SlideView.
 */
import { useState } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { PresentationConfig, themeFor } from '../records/presentation-config.ts'
import { Slide } from '../records/slide.ts'
import { SlideView } from './SlideView.tsx'
import { ThemeChoice } from './ThemeChoice.tsx'

export const title = 'Slides'

/**
 * The first theme names only an accent and a cover, so it shows how slideColors fills in the other
 * roles. The second names all nine that slideColors reads. Each has two chart colours, enough for
 * the two series of the chart below.
 */
const config = PresentationConfig.fromTool({
  presentation: {
    themes: [
      {
        key: 'professional',
        label: 'رسمی',
        colors: { accent: '0E7490', cover: '0F2A4A' },
        chart: ['0E7490', 'D97706'],
      },
      {
        key: 'night',
        label: 'شب',
        colors: {
          background: '0F172A',
          cover: '020617',
          cover_text: 'F8FAFC',
          title: 'F8FAFC',
          accent: '38BDF8',
          accent_text: '082F49',
          text: 'E2E8F0',
          muted: '94A3B8',
          surface: '1E293B',
        },
        chart: ['38BDF8', 'FBBF24'],
      },
    ],
  },
})

/**
 * The texts are chosen for edge cases: a long title, numbers with a sign, empty cells and a table
 * row of mere dashes. The chart goes from -20 to 40, a range of 60, so its highest bar has a share
 * of 0.67 and its loss one of 0.33; the null leaves a gap, while the 0 is printed. Since map calls
 * fromJson without its class and with an index as second argument, it must depend on neither.
 */
const slides = [
  { layout: 'title', title: 'فروش پاییز در یک نگاه', subtitle: 'گزارش به شورای فروشگاه، دی ۱۴۰۵' },
  { layout: 'section', title: 'پاییز چگونه گذشت؟', subtitle: 'سه ماه، دو شعبه، یک انبار' },
  {
    layout: 'bullets',
    title: 'سه خبر خوب از فروش اینترنتی که هیچ‌کس در شهریور انتظارش را نداشت',
    bullets: [
      'فروش اینترنتی از فروش حضوری جلو زد',
      'ارسال سفارش‌های تهران یک‌روزه شد و شکایت از دیر رسیدن بسته‌ها به کمتر از نصف رسید',
      'از هر ده مشتری تازه، چهار نفر دوباره در Varnelo خرید کردند',
    ],
  },
  {
    layout: 'two_column',
    title: 'خرید از انبار یا از تولیدکننده؟',
    columns: [
      { heading: 'انبار مرکزی', bullets: ['تحویل همان روز', 'بدون حداقل سفارش'] },
      { heading: 'تولیدکننده', bullets: ['۱۵ درصد ارزان‌تر', 'تحویل یک هفته بعد'] },
    ],
  },
  {
    layout: 'table',
    title: 'فروش شعبه‌ها',
    table: {
      headers: ['', 'مهر', 'آبان', 'آذر'],
      rows: [
        ['تهران', '85', '-20', '118'],
        ['شیراز', '-', '-', '-'],
        ['رشت', '41', '', '52'],
      ],
    },
  },
  {
    layout: 'chart',
    title: 'سود هر ماه',
    chart: {
      labels: ['مهر', 'آبان', 'آذر، تا بیستم', 'برآورد دی'],
      series: [
        { name: 'فروشگاه', values: [12, -20, null, 31.5] },
        { name: 'اینترنتی', values: [18, 24, 0, 40] },
      ],
      unit: 'میلیون تومان',
      caption: 'آبان هزینهٔ انبار تازه پرداخت شد',
      source: 'حسابداری',
    },
  },
  {
    layout: 'timeline',
    title: 'روز افتتاح شعبهٔ رشت',
    steps: [
      { label: '8:00', text: 'چیدن قفسه‌ها' },
      { label: '10:30', text: 'رسیدن مهمان‌ها' },
      { label: 'ظهر', text: 'ناهار با همسایه‌ها، که از نخستین روز کمک کرده‌اند' },
      { label: 'عصر', text: 'قرعه‌کشی و بستن صندوق' },
    ],
  },
  {
    layout: 'quote',
    title: 'مشتری‌ها چه می‌گویند؟',
    quote: { text: 'بسته زودتر از خودم به خانه رسید', by: 'مشتری‌ای از کرج' },
  },
  {
    layout: 'closing',
    title: 'ممنون از همراهی شما',
    subtitle: 'پرسش‌ها را همین حالا بپرسید',
    bullets: ['تصمیم امروز: انبار دوم', 'جلسهٔ بعد: ۱۵ بهمن'],
  },
].map(Slide.fromJson)

/**
 * The slides are keyed by their layout, so each layout may occur only once in the list.
 */
export default function SlidesDemo() {
  const [key, setKey] = useState('professional')
  // The empty div below the theme choice is there to be measured. Until it has a width no slide is
  // drawn, as it would be scaled to 0.
  const { width, ref } = useElementSize()
  const theme = themeFor(config, key)
  // Just the two fields that SlideView needs of a presentation; the language also sets the
  // direction of the slides.
  const deck = { aspectRatio: '16:9', language: 'fa' }
  return (
    <Column gap={12}>
      <ThemeChoice config={config} selected={key} onSelect={setKey} />
      <div ref={ref} />
      {width > 0 &&
        slides.map((slide, index) => (
          <SlideView key={slide.layout} {...{ slide, theme, deck, width }} number={index + 1} />
        ))}
    </Column>
  )
}
