import type { Chart } from 'chart.js'
import { shallowRef } from 'vue'
import { isMobile } from '@/shell/device/screen'

const root = document.documentElement
const variable = (name: string) => getComputedStyle(root).getPropertyValue(name).trim()

/** A canvas knows no CSS variables, and the brand may arrive after a chart has been drawn. */
const brand = shallowRef(variable('--brand'))
new MutationObserver(() => (brand.value = variable('--brand'))).observe(root, { attributeFilter: ['style'] })

/** Quiet enough to stand beside any brand. */
const others = ['#33415c', '#f5b642', '#9fb3d1', '#2a9d8f', '#8e6bbf']

export function colourAt(index: number): string {
  return [brand.value, ...others][index % (others.length + 1)]!
}

export const theme = () => ({
  font: variable('--bs-body-font-family'),
  ink: variable('--bs-body-color'),
  muted: variable('--bs-secondary-color'),
  line: variable('--bs-border-color'),
  surface: variable('--surface'),
})

/** On a phone the tap that would bring the hint picks, and leaves it standing. */
export const showsHints = (pick: unknown) => !pick || !isMobile()

/** The line's colour, thinned. */
export function areaUnder(line: string, fading?: boolean) {
  const thinned = (share: number) => `color-mix(in srgb, ${line} ${share}%, transparent)`
  return ({ chart: { ctx, chartArea } }: { chart: Chart }) => {
    // The area has no size until the chart has been laid out.
    if (!fading || !chartArea) return thinned(30)
    const gradient = ctx.createLinearGradient(0, chartArea.top, 0, chartArea.bottom)
    gradient.addColorStop(0, thinned(50))
    gradient.addColorStop(1, thinned(0))
    return gradient
  }
}

export const labelAxis = () => ({
  grid: { display: false },
  border: { color: theme().line },
  ticks: { maxRotation: 0, autoSkipPadding: 16 },
})

export const valueAxis = (format: (value: number) => string, whole?: boolean) => ({
  grid: { color: theme().line, drawTicks: false },
  border: { display: false },
  ticks: {
    maxTicksLimit: 6,
    padding: 8,
    precision: whole ? 0 : undefined,
    callback: (value: number | string) => format(Number(value)),
  },
})
