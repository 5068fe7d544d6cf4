import { PLATFORM } from '@/records/library'
import { programFields } from '@/records/programs'
import { staff } from '@backend/access'
import { is, publication } from '@backend/engine'

export const named = {
  /** What a list of automations gives, by its ids or names. It is there also when it has left the library, or is a colleague's whose items the caller doesn't see, so that no save drops it. */
  itemsOfAutomations: publication({
    who: staff,
    args: [is.list(is.text(300), 200)],
    run({ team }, ids) {
      const where = { _id: { $in: ids }, team: { $in: [team, PLATFORM] } }
      const fields = ['name', 'createdAt']
      return [
        { from: 'Programs', where, fields: programFields.PublicFields },
        { from: 'NutritionPlans', where, fields },
        { from: 'GroupsPlanNutri', where, fields },
        { from: 'Forms', where: { team, $or: [{ _id: { $in: ids } }, { name: { $in: ids } }] }, fields },
      ]
    },
  }),
}
