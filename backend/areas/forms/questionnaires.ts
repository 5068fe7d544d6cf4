import { hasRole, mayAddForms, refuse, teamOf } from '@/records'
import { FORM_LIMITS as most, mayEditForm, tidyQuestion, type Form } from '@/records/forms'
import { addItem, changeItem, removeItem } from '@/records/library'
import { copyName } from '@/records/library/copyName'
import { automationOf } from '@/records/sales'
import {
  inLibrary,
  libraryItem,
  pageFields,
  pageOf,
  searchText,
  staff,
  staffWho,
  type StaffContext,
} from '@backend/access'
import { is, method, publication, query } from '@backend/engine'

const question = is.object({ question: is.transformed(is.filled(most.question), tidyQuestion) })

const content = {
  name: is.filled(most.name),
  automatic: is.optional(is.boolean, false),
  questions: is.transformed(is.list(question, most.questions), (all) =>
    all.length > 0 ? all : refuse('invalid-argument'),
  ),
}

const orders = { createdAt: ['createdAt'], name: ['name'], ownerName: ['ownerName'] }

/**
 * Any questionnaire of the team. A task may refer to one that was deleted since, or to a colleague's that the caller
 * doesn't see in his lists.
 */
const plannedForm = is.record('Forms', (caller, { team }) => team === teamOf(caller))

function isTaken({ store, team }: StaffContext, name: string, except?: Form): boolean {
  return store.Forms.find({ team, removed: false }).some(
    (other) => other._id !== except?._id && other.name.toLowerCase() === name.toLowerCase(),
  )
}

function checked(context: StaffContext, sent: Pick<Form, keyof typeof content>, before?: Form) {
  if (isTaken(context, sent.name, before)) refuse('form-already-exists')
  // Only the team's leader may decide that all new clients get a questionnaire.
  return { ...sent, automatic: sent.automatic && hasRole(context.user, 'professional') }
}

/** The automations of products refer to a questionnaire by its name, so they are changed when it gets another one. */
function renameInProducts({ store, team }: StaffContext, before: string, after: string): void {
  for (const { _id, automations } of store.Addons.find({ team })) {
    if (!automationOf(automations, 'autoForm')?.formId.includes(before)) continue
    const renamed = automations.map((entry) =>
      entry.type === 'autoForm'
        ? { ...entry, formId: entry.formId.map((name) => (name === before ? after : name)) }
        : entry,
    )
    store.Addons.update(_id, { automations: renamed })
  }
}

function freeCopyName(context: StaffContext, { name }: Form): string {
  const first = copyName(name, context.language, most.name - 4)
  let free = first
  for (let number = 2; isTaken(context, free); number++) free = `${first} ${number}`
  return free
}

export const questionnaires = {
  formsPaginated: publication({
    who: staff,
    args: [is.object({ ...pageFields, search: searchText, refresh: is.ignored<number>() })],
    run: (context, { search, ...page }) => [
      {
        from: 'Forms',
        where: inLibrary(context, 'Forms', { search }),
        ...pageOf(page, orders),
        count: 'formsAllCount',
      },
    ],
  }),

  /**
   * The questionnaires to choose from: one page that grows, and in addition the questionnaire that the task has now.
   */
  allFormsPaginated: publication({
    who: staff,
    args: [is.object({ _limit: is.whole(), _search: searchText, _programFormId: is.nullable(is.id) })],
    run: (context, { _limit, _search: search, _programFormId }) => [
      {
        from: 'Forms',
        where: inLibrary(context, 'Forms', { search }),
        sort: { name: 1 },
        limit: Math.min(_limit, 500),
        count: 'formsAllCount',
      },
      { from: 'Forms', where: { _id: _programFormId ?? '', team: context.team } },
    ],
  }),

  allForms: publication({
    who: staff,
    args: [],
    run: (context) => [{ from: 'Forms', where: inLibrary(context, 'Forms') }],
  }),

  getFormNameByFormId: query({ who: staff, args: [plannedForm], run: (_, form) => form.name }),

  getFormQuestionsByFormId: query({ who: staff, args: [plannedForm], run: (_, form) => form.questions }),

  addFormQuestions: method({
    who: staffWho(mayAddForms),
    args: [is.object(content)],
    run: (context, sent) => addItem(context, 'Forms', checked(context, sent))._id,
  }),

  updateForm: method({
    who: staff,
    args: [is.object({ ...content, _id: libraryItem('Forms', mayEditForm) })],
    run(context, { _id: form, ...sent }) {
      context.refuseIfChangedSince(form)
      changeItem(context, 'Forms', form._id, checked(context, sent, form))
      if (sent.name !== form.name) renameInProducts(context, form.name, sent.name)
    },
  }),

  deleteForm: method({
    who: staff,
    args: [libraryItem('Forms', mayEditForm)],
    run: (context, form) => removeItem(context, 'Forms', form._id),
  }),

  /** A copy is not sent automatically. Otherwise new clients would get the same questions twice. */
  duplicateForm: method({
    who: staffWho(mayAddForms),
    args: [libraryItem('Forms')],
    run: (context, form): Form =>
      addItem(context, 'Forms', { ...form, name: freeCopyName(context, form), automatic: false }),
  }),
}
