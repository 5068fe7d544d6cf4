import type { Chart } from 'chart.js'
import { shallowRef } from 'vue'
import { isReadable } from '@/records/settings/look'
import { isMobile } from '@/shell/device/screen'

const root = document.documentElement
const variable = (name: string) => getComputedStyle(root).getPropertyValue(name).trim()

/** A brand's colour may be too bright to be seen on white. The colour of the texts on it is a dark one then. */
function visibleBrand(): string {
  const colour = variable('--brand')
  return isReadable('#ffffff', colour) ? colour : variable('--brand-text')
}

/**
 * The brand's colour as a reactive value: a canvas can't use CSS variables, and the brand may be loaded after the
 * chart.
 */
const brand = shallowRef(visibleBrand())
new MutationObserver(() => (brand.value = visibleBrand())).observe(root, { attributeFilter: ['style'] })

/** Colours for the further series or parts, which go well with every brand's colour. */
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

/** No hints on a phone if points can be picked: there a tap picks, and the hint would stay open. */
export const showsHints = (pick: unknown) => !pick || !isMobile()

/** The colour of the area under a line: a transparent tone of the line's colour, which can fade towards the axis. */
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
