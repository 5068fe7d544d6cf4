import { anybody } from '@backend/access'
import { is, query } from '@backend/engine'
import { languages } from '@/texts'
import { demoTestimonials } from './demo'

export const testimonials = {
  /** What professionals say about the service. If the operator has set nothing, only the demo shows some. */
  testimonials: query({
    who: anybody,
    args: [is.oneOf(languages)],
    run({ store, settings }, language) {
      const isDemo = store.Users.findOne({ 'emails.address': 'coach@demo.test' }) !== undefined
      const said = settings.testimonials ?? (isDemo ? demoTestimonials : {})
      return said[language] ?? said.en ?? []
    },
  }),
}
