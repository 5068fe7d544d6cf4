import { PLATFORM } from '@/records/library'
import { programFields } from '@/records/programs'
import { staff } from '@backend/access'
import { is, publication } from '@backend/engine'

export const named = {
  /**
   * The items that automations refer to by id or name. They are sent also if they were deleted from the library or
   * belong to a colleague whose items the caller doesn't see: otherwise saving the list would drop them.
   */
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
