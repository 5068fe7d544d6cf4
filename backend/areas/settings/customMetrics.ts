import {
  deleteCustomMetricForProfessional,
  longestMetricInstructions,
  newCustomMetricForProfessional,
  newCustomMetricForProfessionalAndUpdateClients,
  refuse,
  updateCustomMetricForProfessional,
} from '@/records'
import { teamLeader } from '@backend/access'
import { is, method } from '@backend/engine'

/** Letters and digits only, because the id is used as the name of a field in each measurement. */
const newMetricId = is.transformed(is.id, (id) => (/^[a-z\d]+$/i.test(id) ? id : refuse('invalid-argument')))

const newMetric = is.object({
  id: newMetricId,
  name: is.filled(100),
  unit: is.filled(30),
  date: is.date,
  personal: is.exactly(false),
  ...is.partial({ instructions: is.text(longestMetricInstructions) }).entries,
})

/** The measurements that a professional has defined for all his clients. */
export const customMetrics = {
  newCustomMetricForProfessional: method({
    who: teamLeader,
    args: [newMetric],
    run: (context, metric) => void newCustomMetricForProfessional(context, metric),
  }),

  newCustomMetricForProfessionalAndUpdateClients: method({
    who: teamLeader,
    args: [newMetric],
    run: newCustomMetricForProfessionalAndUpdateClients,
  }),

  updateCustomMetricForProfessional: method({
    who: teamLeader,
    args: [is.id],
    run: updateCustomMetricForProfessional,
  }),

  deleteCustomMetricForProfessional: method({
    who: teamLeader,
    args: [is.id],
    run: deleteCustomMetricForProfessional,
  }),
}
