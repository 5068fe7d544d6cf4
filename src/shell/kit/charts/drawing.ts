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
} from 'chart.js'
import { color } from 'chart.js/helpers'
import { theme } from './look'

Chart.register(ArcElement, BarElement, LineElement, PointElement, CategoryScale, LinearScale, Filler, Tooltip)
Chart.register(BarController, DoughnutController, LineController)

const { font, ink, muted } = theme()

Chart.defaults.font.family = font
Chart.defaults.color = muted
Chart.defaults.maintainAspectRatio = false
Chart.defaults.set('animation', {
  duration: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 300,
})
Chart.defaults.set('plugins.tooltip', { backgroundColor: ink, padding: 10, cornerRadius: 8, boxPadding: 4 })
// The area under a line is the line's colour, thinned.
Chart.defaults.set('datasets.line', {
  backgroundColor: ({ dataset }: { dataset?: { borderColor: string } }) =>
    dataset && color(dataset.borderColor).alpha(0.3).rgbString(),
})

export { Chart }
