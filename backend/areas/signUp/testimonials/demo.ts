/*
 * Holds sample quotes in three languages, each entry a person's constant spread together with a
 * quote in that language. A person is defined once and may speak in several languages, so name,
 * handle and photo stay the same between them. The photos are drawn when the module loads and
 * embedded as data URLs, so no image file has to be served for them.
 */
import { portrait } from '@backend/demo/portrait'
import type { Testimonials } from './settings'

/**
 * The SVG must be escaped, because a raw # in it would end the data and start a URL fragment.
 */
const face = (...drawn: Parameters<typeof portrait>) =>
  `data:image/svg+xml,${encodeURIComponent(portrait(...drawn))}`

/**
 * The number tells faces of the same sex apart: no two people here share both arguments.
 */
const marta = { name: 'Marta Iglesias', handle: '@estudionorte', photo: face('female', 0) }
const lukas = { name: 'Lukas Brandt', handle: '@lukas.brandt', photo: face('male', 0) }
const sofia = { name: 'Sofía Ferrer', handle: '@sofia.ferrer', photo: face('female', 1) }
const daniel = { name: 'Daniel Whitmore', handle: '@harbourstrength', photo: face('male', 1) }
const noa = { name: 'Noa Keller', handle: '@kellercoaching', photo: face('female', 2) }

/** Quotes of invented people, which are only shown with the demo. */
export const demoTestimonials: Testimonials = {
  en: [
    {
      ...daniel,
      quote: 'I plan the week on Sunday evening, and my clients have it on their phones by Monday.',
    },
    { ...lukas, quote: 'I see who trained and who didn’t, so I know whom to write to.' },
    { ...noa, quote: 'Bookings, payments and messages used to be three apps. Now I open one.' },
  ],
  es: [
    { ...marta, quote: 'Planifico la semana el domingo y el lunes mis clientes ya la tienen en el móvil.' },
    { ...lukas, quote: 'Veo quién ha entrenado y quién no, y así sé a quién escribir.' },
    {
      ...sofia,
      quote: 'Antes usaba tres aplicaciones para reservas, pagos y mensajes. Ahora solo abro una.',
    },
  ],
  de: [
    {
      ...daniel,
      quote: 'Ich plane die Woche am Sonntagabend, und am Montag haben meine Kunden sie auf dem Handy.',
    },
    { ...lukas, quote: 'Ich sehe, wer trainiert hat und wer nicht, und weiß, wem ich schreiben sollte.' },
    { ...noa, quote: 'Für Buchungen, Zahlungen und Nachrichten hatte ich drei Apps. Jetzt öffne ich eine.' },
  ],
}
