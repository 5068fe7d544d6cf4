/**
 * Charts fill their width, follow their data and the brand, and give a screen reader their figures as a table.
 *
 *     <LineChart :label="t('…WEIGHT')" :points="[{ at: date, value: 71.5 }]" :goal="68" :format="(kg) => `${kg} kg`" />
 *     <BarChart :label :labels="days" :series="[{ name, values }]" stacked whole @pick="(index) => open(days[index])" />
 *     <DoughnutChart :label :parts="[{ name, value }]">in the hole</DoughnutChart>
 *
 * What to say when there are no figures is the screen's matter.
 */
export { default as BarChart } from './barChart.vue'
export { default as DoughnutChart } from './doughnutChart.vue'
export { default as LineChart } from './lineChart.vue'
export type { ChartPart, ChartPoint, ChartSeries } from './figures'
