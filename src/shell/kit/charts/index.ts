/**
 * Charts that fill the available width and are updated with their data and with the colour of the brand. For screen
 * readers, the values are also there as a table.
 *
 *     <LineChart :label="t('…WEIGHT')" :points="[{ at: date, value: 71.5 }]" :goal="68" :format="(kg) => `${kg} kg`" />
 *     <BarChart :label :labels="days" :series="[{ name, values }]" stacked whole @pick="(index) => open(days[index])" />
 *     <DoughnutChart :label :parts="[{ name, value }]">in the hole</DoughnutChart>
 *
 * If there are no values, the screen has to show a message instead of the chart.
 */
export { default as BarChart } from './barChart.vue'
export { default as DoughnutChart } from './doughnutChart.vue'
export { default as LineChart } from './lineChart.vue'
export type { ChartPart, ChartPoint, ChartSeries } from './figures'
