import { countTasks, endTaskOf, usedIn, withEndTask, type Program } from '@/records/programs'
import { addCopy } from '@/records/programs/programMethods'
import { libraryItem, shelvesOf, staff, type StaffContext } from '@backend/access'
import { updateFollowers } from '@backend/areas/assigning/errands'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { markAutomatedPrograms } from '@backend/areas/sales/automations/programMarks'
import { is, method } from '@backend/engine'
import { programShape, refuseTooManyTasks } from './shape'

const library = libraryOf('Programs', {
  stored(context, program, before) {
    if (!before) return
    // While the program was in review, a plan, a product or a tag may have begun to assign it.
    markAutomatedPrograms(context)
    if (program.name !== before.name) rename(context, program)
  },
})
const usual = libraryMethods(library, programShape)
const ofNutrition = libraryMethods(libraryOf('ProgramsNutrition'), programShape)

/**
 * Changes a program's name in its other places: over its weeks on clients' calendars, and at the end of programs that
 * lead to it.
 */
function rename({ store, team }: StaffContext, { _id, name }: Program): void {
  const followers = { 'subscriptionData.professionalId': team, 'programs.idProgram': _id }
  for (const { _id: clientId, programs = [] } of store.Clients.find(followers))
    store.Clients.update(clientId, {
      programs: programs.map((placed) => (placed.idProgram === _id ? { ...placed, name } : placed)),
    })
  for (const shelf of shelvesOf(store, 'Programs'))
    for (const { _id: leading, program } of shelf.find({ team, 'nextProgram.nextProgramId': _id })) {
      const end = endTaskOf(program)
      if (end?.type === 'nextProgramStart')
        shelf.update(leading, { program: withEndTask(program, { ...end, cardioText: name }) })
    }
}

export const saving = {
  addProgramPrivate: method({
    who: staff,
    args: [programShape],
    run(context, content) {
      const { _id } = library.add(context, content)
      markStep(context, 'addProgram')
      return _id
    },
  }),

  /** The last argument is true if the change also applies to clients who follow the program. */
  updateProgram: method({
    who: staff,
    args: [programShape, library.itemToEdit, is.nullable(is.boolean)],
    run(context, content, program, forFollowers) {
      library.update(context, program, content)
      if (forFollowers) updateFollowers(context, program._id)
    },
  }),

  updateProgramReturnValidation: method({
    who: staff,
    args: [programShape, library.itemToReturn],
    // `runningProcess` is left out: running work marks its end in the library's record, so in the copy in review it
    // would stay for ever.
    run: (context, content, program) =>
      library.returnValidation(context, program, { ...content, runningProcess: undefined }),
  }),

  duplicateProgramWorkout: method({
    who: staff,
    args: [libraryItem('Programs')],
    run(context, program) {
      refuseTooManyTasks(countTasks(program.program))
      return addCopy(context, { uses: usedIn(program.program), ...program })._id
    },
  }),

  removeProgram: usual.remove,
  addProgramToValidate: usual.addToValidate,
  updateProgramToValidate: usual.updateToValidate,
  validateProgram: usual.validate,

  // Programs that hold only nutrition are a kind of their own, which no screen shows any more: normal programs can
  // hold nutrition days too.
  addProgramNutriPrivate: ofNutrition.add,
  updateProgramNutri: ofNutrition.update,
  removeProgramNutri: ofNutrition.remove,
  duplicateProgramNutri: method({
    who: staff,
    args: [libraryItem('ProgramsNutrition')],
    run: (context, program) => addCopy(context, program, 'ProgramsNutrition')._id,
  }),
}
