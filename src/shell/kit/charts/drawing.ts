/*
 * Sets up Chart.js once, when the module is loaded, and then draws charts on a canvas with those
 * shared defaults.
 */
import {
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  DoughnutController,
  Filler,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Tooltip,
  type ChartConfiguration,
} from 'chart.js'
import { theme } from './look'

// Chart.js can only use registered parts, so a further kind of chart needs its controller,
// elements and scales here.
Chart.register(ArcElement, BarElement, LineElement, PointElement, CategoryScale, LinearScale, Filler, Tooltip)
Chart.register(BarController, DoughnutController, LineController)

const { font, muted } = theme()

Chart.defaults.font.family = font
Chart.defaults.color = muted
Chart.defaults.maintainAspectRatio = false
Chart.defaults.set('animation', {
  duration: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 300,
})
Chart.defaults.set('plugins.tooltip', { animation: false })

export const draw = (canvas: HTMLCanvasElement, chart: ChartConfiguration) => new Chart(canvas, chart)
