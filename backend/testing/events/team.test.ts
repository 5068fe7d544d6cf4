/*
 * Plays out events in a team and its shop, such as a dismissal, a deleted tag or a moved class,
 * and checks what is left afterwards. Each row of the table names an event and its outcome, then
 * gives a scenario and the value that it must return. Scenarios work on the shared `shop`, either
 * through calls of the people in it or by writing to the store directly, and then read records or
 * mails. The functions above the table hold sequences that several rows share, with the differing
 * step passed in. Time passes when a scenario moves the clock, so the order of steps and clock
 * moves decides the result.
 */
import { expect } from 'vitest'
import type { Preferences } from '@/records'
import { wholeDay } from '@/records/agenda'
import { conversationIdOf } from '@/records/chat'
import { authorName, isMember } from '@/records/groups'
import { dayIn } from '@/records/planning'
import { blankLanding } from '@/records/publicPage'
import type { ExerciseFields } from '@/records/training/exercise'
import { vouchersOf } from '@/records/vouchers'
import { accountByEmail } from '@backend/areas/accounts/logins'
import { postMessage } from '@backend/areas/chat/posting'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { dayMs } from '@backend/engine'
import { addStaff } from '..'
import { itemOfCoach, programOf } from '../programs'
import { refused } from '../refused'
import {
  addClass,
  addGroup,
  book,
  cancel,
  days,
  eva,
  expectAfterwards,
  give,
  markPresent,
  moveTo,
  preferForBooking,
  shop,
} from './world'

/** Col is replaced while he has unread messages from Eva. Returns for whom they are unread afterwards. */
async function replaceCol(...steps: ('give' | 'take')[]) {
  const { backend, ann } = shop
  const clientId = eva()._id
  // Dan has to be in the team before he can be given a client, and Eva has to be with Col before
  // she writes to him. The message is posted before any of the steps, so each row starts from the
  // same unread state.
  await backend.service.run((context) => {
    addStaff(context, 'dan', { leader: 'ann' })
    context.store.Clients.update(clientId, { 'subscriptionData.collaboratorId': ['ann', 'col'] })
    postMessage(context, { from: clientId, to: 'col', content: 'My knee hurts' })
  })
  // Giving Eva to Dan adds him beside Col and doesn’t replace anybody; Col goes with the step
  // 'take'. So 'give' alone ends with ann, col and dan, while both steps, in either order, end
  // with ann and dan.
  const given = { _collaborator: 'dan', _clients: [clientId], _profId: 'ann' }
  for (const step of steps)
    await (step === 'take'
      ? ann.call('deassignPt', 'col', clientId)
      : ann.call('assignClientToCollaborator', given))
  // Sorted into a copy, so that the rows can name the readers alphabetically, whatever order the
  // steps have added them in.
  return backend.service.records.Conversations.findOne({ clientId })!.unreadBy.toSorted()
}

const setColab = (colab: Partial<Preferences['colab']>) =>
  shop.backend.service.run(({ store }) => store.Professionals.update('ann', { 'preferences.colab': colab }))

/** Tom gives up a place for which the clients with a tag are waiting. Returns the addresses that are told of it. */
async function whoIsCalled(meanwhile: (clients: Record<'eva' | 'ida', string>) => Promise<unknown>) {
  const { backend, ann, clientOf } = shop
  const clients = { eva: clientOf('eva')._id, ida: clientOf('ida')._id }
  await ann.call('createNewTag', { _tagName: 'vip' })
  // All clients get the tag first, so that Tom can book and both others can wait. A row then takes
  // the right to book away from somebody in `meanwhile`, and the difference in who is called comes
  // from that alone.
  await backend.service.run(({ store }) => {
    for (const { _id } of store.Clients.find()) store.Clients.update(_id, { tags: ['vip'] })
  })
  // The limit of '1' makes Tom’s booking fill the class, so that Eva and Ida have something to
  // wait for. Without vouchers nobody is kept out for want of a session.
  await addClass('yoga', 3, { limit: '1', useVoucher: false, tags: ['vip'] })
  await book('tom', 'yoga')
  for (const name of ['eva', 'ida']) await (await backend.open(name)).call('joinWaitingList', 'yoga')
  // Runs when both are on the waiting list but before the place gets free. One row sets a booking
  // limit of 4 * 24 * 60 = 5760 minutes here, which is four days, while the class is three days
  // ahead; nobody may be called then.
  await meanwhile(clients)
  await cancel('tom', 'yoga')
  // The mails are read after the clock has gone on by a minute. The subject is matched by its
  // beginning, so that other mails that the steps cause don’t count.
  await backend.moveClock({ minutes: 1 })
  return backend.service.hidden.Mails.find({ subject: /^A place is free/ }).map(({ to }) => to)
}

/** Mails somebody an invitation to sign up as a client, and returns its link. */
async function invite(inviter: string, invited: string): Promise<string> {
  const { backend } = shop
  // The subdomain is Ann’s whoever invites, since a collaborator’s guests sign up with her team as
  // well: joinBy passes 'ann' to both of its calls.
  await backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'personalData.subdomain': 'ann' }),
  )
  // The address differs from the one that joinBy signs up with, even when the name is the same. So
  // what ties a newcomer to his invitation in these rows can’t be the address.
  const guest = { email: `${invited}@work.test`, name: invited, surname: 'Ro', type: 'client' } as const
  return (await (await backend.open(inviter)).call('addGuest', { _guest: guest })).url
}

/** Somebody signs up by an invitation, which may have been sent to another person. Returns who looks after him. */
const joinInvited = async (inviter: string, invited: string, who = invited) =>
  joinBy(await invite(inviter, invited), who)

/** Somebody signs up by a link of Ann's team. Returns who looks after him. */
async function joinBy(originURL: string, who: string): Promise<string[] | undefined> {
  const { backend } = shop
  const visitor = await backend.open()
  const email = `${who}@home.test`
  // The account comes first, because the same connection then creates the client record under that
  // address. The link travels in the form as originURL, and it is the one thing there that tells
  // who has invited the person.
  await visitor.call('accounts.user.create', email, 'secret', 'ann')
  const form = { name: who, surname: 'Ro', birthdate: '1990-05-31', originURL }
  await visitor.call('createClientv2', form, 'ann', email)
  // The record is found by first name, so a scenario must not sign up two people with the same
  // one.
  const { subscriptionData } = backend.service.records.Clients.findOne({ 'personalData.name': who })!
  return subscriptionData.collaboratorId
}

/** Col writes to Ann, and a note for himself, earns by Eva's plan and is dismissed. Then somebody of this name joins under his address. */
async function joinUnderAddressOfCol(name: string) {
  const { backend, ann, planId, buy } = shop
  const { records } = backend.service
  const client = eva()._id
  // The note is Col’s and not public. Whether the newcomer can read it later therefore depends on
  // whether he is taken for the same person.
  const note = { client, name: 'Knee', date: '2042-03-10', noteBody: 'Hurts', files: [], isPublic: false }
  const col = await backend.open('col')
  await col.call('addOrEditNote', { ...note, type: 'free' })
  await col.call('addMessage', { _content: 'I am ill today', _to: 'ann', _target: 'team' })
  await buy('eva', 'Gold')
  // Everything that should belong to Col is made before this call: the note, the message and Eva’s
  // payment. His clients go to Ann, which is why the newcomer must start with none.
  await ann.call('professional.deleteCollaboratorV2', {
    _collaboratorIdToDelete: 'col',
    assignToProfessional: true,
  })

  // The address is the same in all rows and the name is what differs. 'Col' and 'Cól 🚴' are
  // expected to get the old things back, 'Dan' is not, though he holds the same address.
  const person = { email: 'col@x.test', name, surname: 'Smith', type: 'collaborator' } as const
  const { url } = await ann.call('addGuest', { _guest: person })
  await (await backend.open()).call('userSignup', person.email, 'secret', 'professional')
  // The account is looked up after the sign-up, so this is the id that belongs to the address by
  // then.
  const member = await backend.open(accountByEmail(records, person.email)!._id)
  const about = { preferences: { settings: { language: 'en' } } }
  // The id of the invitation is the last part of its link, which is cut at the slashes.
  const _id = await member.call('createCollaborator', about, { _id: url.split('/').at(-1)! }, '', '')
  // Counted before Eva is assigned to him in the next call; afterwards it could not be 0.
  const clients = await member.call('assignedClientsNumber')
  // He gets Eva in every row, as the notes are asked for by client. Where 0 notes are expected, as
  // for Dan, that is then not for want of the client but because the note is somebody else’s.
  await ann.call('assignClientToCollaborator', { _collaborator: _id, _clients: [client], _profId: 'ann' })
  const notes = await member.call('notesByClientPaginated', { clientId: client, skip: 0, limit: 10 })
  const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-04-01') }
  const configInform = { [planId('Gold')]: { colabPrice: '10', numTask: '', numNutriPlan: '' } }
  // The price for Gold is needed for a report, but only the number of rows is kept. A 1 means that
  // Eva’s payment, made before the dismissal, is listed as his.
  const pay = await member.call('downloadInfoColl', { ...range, configInform })
  // The messages are counted in what this connection has received, so the subscription has to be
  // complete before the count.
  await member.subscribe('conversationMessages', conversationIdOf(_id), 10)
  return { clients, notes: notes.total, pay: pay.length, messages: member.records.Messages.count() }
}

/** Eva trains with Ann, and becomes Rob's client too. */
const joinRob = () =>
  shop.backend.service.run((context) =>
    addClient(context, context.store.Professionals.get('rob')!, {
      account: context.store.Users.get('eva')!,
      personalData: { name: 'Eva', surname: 'Ro', email: 'eva@x.test' },
      subscriptionData: {},
      tags: [],
    }),
  )

/** Eva leaves a full class while Tom, who waits, can’t have her place; what he is told then, and once he can. */
async function whoIsCalledLater(closes: () => unknown, opens: () => unknown) {
  const { backend } = shop
  await addClass('yoga', 3, { useVoucher: false, limit: '1' })
  await book('eva', 'yoga')
  await (await backend.open('tom')).call('joinWaitingList', 'yoga')
  // Lists all mails that Tom has had so far, not those since the last look. The first list
  // therefore has to be empty for the second to show what the opening has brought about.
  const told = async () => {
    await backend.moveClock({ minutes: 1 })
    return backend.service.hidden.Mails.find({ to: 'tom@x.test' }).map(({ subject }) => subject)
  }
  // Tom is waiting already when the class closes, and Eva leaves while it is closed. One row
  // closes it by a booking limit of four days on a class three days ahead, and opens it by moving
  // the class to 20 March, which is further away than the limit.
  await closes()
  await cancel('eva', 'yoga')
  const before = await told()
  await opens()
  return [before, await told()]
}

/** Ann changes a class while Eva takes a place there and gives it up, all within a minute. The answer is what Col hears. */
async function colHears(owner: string, changes: () => Promise<unknown>) {
  const { backend } = shop
  // The owner at the start decides which mails Col gets about the booking. When it is Ann, the
  // booking isn’t in his list, and he hears of the cancellation since the class is his by then.
  await addClass('yoga', 3, { useVoucher: false, owner })
  await book('eva', 'yoga')
  await changes()
  // A class that has been called off has no place left to give up, so this step is left out there.
  // The record is still found, since a deleted class stays with `removed` set.
  if (!backend.service.records.LiveSessions.get('yoga')!.removed) await cancel('eva', 'yoga')
  // The clock stands still from the booking to here, so that all the news falls within one minute
  // and is sent together. A move further up would test something else.
  await backend.moveClock({ minutes: 1 })
  return backend.service.hidden.Mails.find({ to: 'col@x.test' }).map(({ subject }) => subject)
}

expectAfterwards([
  [
    'a class is called off just after a client has booked it',
    'its trainer hears of both',
    () => colHears('col', () => shop.ann.call('deleteMeeting', 'yoga')),
    ['eva Ro has booked “Yoga”', 'Cancelled: Yoga'],
  ],
  [
    'a class is given to a colleague just before a client cancels',
    'he hears that it is his now',
    () => colHears('ann', () => shop.ann.call('editMeeting', { _liveSessionId: 'yoga', profId: 'col' })),
    ['eva Ro has cancelled “Yoga”', 'You are in charge of “Yoga”'],
  ],
  [
    'a trainer who sees only his own library edits a product that sends a questionnaire of his leader’s, deleted since',
    'he is told its name, so that it stays',
    async () => {
      const { ann, backend } = shop
      const questions = [{ question: 'Any pain?' }]
      // The inner call creates the form and yields its id, which the outer one deletes. The form
      // is thus gone before Col’s restriction to his own content starts and before he opens the
      // page.
      await ann.call('deleteForm', await ann.call('addFormQuestions', { name: 'Health', questions }))
      await setColab({ visibility: 'own_content' })
      const page = await backend.open('col')
      // Col asks for the form by name, as a product would that still refers to it. It is his
      // leader’s and deleted, so two things speak against his getting it, and he must get it all
      // the same.
      await page.subscribe('itemsOfAutomations', ['Health'])
      return page.records.Forms.find().map(({ name }) => name)
    },
    ['Health'],
  ],
  [
    'a tag is deleted while somebody chooses it for a video, and for a message to many',
    'he is told: neither the video nor the message is for nobody',
    async () => {
      const { ann, backend } = shop
      const col = await backend.open('col')
      await ann.call('createNewTag', { _tagName: 'vip' })
      const { _id } = backend.service.records.Tags.findOne({ name: 'vip' })!
      // The tag is gone before the video and the message are sent with its name, which is how a
      // form behaves that was opened earlier.
      await ann.call('deleteClientTags', { _tagId: _id, _profId: 'ann', _type: 'client' })
      const video = {
        name: 'Yoga',
        url: 'https://vimeo.com/1',
        description: '',
        tags: [],
        visibility: ['vip'],
      }
      await refused(col.call('addVideoSessionPrivate', video), 'tag-gone')
      const sent = ann.call('addMessageToMultipleClients', {
        _content: 'Yoga at eight',
        _target: 'clients',
        optionRadioClients: 'tags',
        tagsArray: ['vip'],
        _andOr: 'or',
        _colId: false,
      })
      await refused(sent, 'tag-gone')
      // The count shows that the refusal left no video behind. For the message the check is the
      // refusal itself.
      return backend.service.records.VideoSessions.count({ name: 'Yoga' })
    },
    0,
  ],
  [
    'the tag is deleted for which somebody is just opening a class',
    'he is told, and the class is not kept for nobody',
    async () => {
      const { ann, backend } = shop
      await ann.call('createNewTag', { _tagName: 'vip' })
      const { _id } = backend.service.records.Tags.findOne({ name: 'vip' })!
      // The class is open to everybody at first, so that a refused change can be told from a
      // half-made one: had the lost tag been dropped or saved, the value at the end would not be
      // 'public'.
      await addClass('yoga', 3, { tags: 'public' })
      await ann.call('deleteClientTags', { _tagId: _id, _profId: 'ann', _type: 'client' })
      await refused(ann.call('editMeeting', { _liveSessionId: 'yoga', _tagsSelected: [_id] }), 'tag-gone')
      return backend.service.records.LiveSessions.get('yoga')!.tags
    },
    'public',
  ],
  [
    'a trainer’s change of an exercise waits for review',
    'workouts don’t say that the exercise was deleted',
    async () => {
      const col = await shop.backend.open('col')
      const words = { name: { default: 'Squat' }, description: { default: '' }, tags: { default: [] } }
      const squat: ExerciseFields = { ...words, url: false, images: false }
      const id = await col.call('addExercisePrivate', squat)
      // Switched on after Col has added the exercise and before he changes it. So the exercise
      // itself is in the library, and it is the change alone that waits.
      await setColab({ validateContent: true })
      await col.call('updateExerciseReturnValidation', squat, id)
      // The id 'unknown' is the counterpart: it shows that the call does report what is missing,
      // so that the absence of the squat from the answer means something.
      return shop.ann.call('removedExercises', [id, 'unknown'])
    },
    ['unknown'],
  ],
  [
    'a client is given to another trainer',
    'what the former one never read waits for the new one',
    () => replaceCol('give', 'take'),
    ['ann', 'dan'],
  ],
  [
    'a client whose message nobody has read gets another trainer',
    'it waits for him too',
    () => replaceCol('give'),
    ['ann', 'col', 'dan'],
  ],
  [
    'a trainer is taken off a client, who gets another one later',
    'what the former one never read waits for the new one',
    () => replaceCol('take', 'give'),
    ['ann', 'dan'],
  ],
  [
    'a tag is deleted',
    'nothing names it any more, and nobody sees what was kept for those who had it and another one',
    async () => {
      const { backend, ann } = shop
      for (const name of ['vip', 'yoga']) await ann.call('createNewTag', { _tagName: name })
      const { Tags, CommunityGroups, FilesForClients, VideoSessions } = backend.service.records
      const idOf = (name: string) => Tags.findOne({ name })!._id
      // The records are written straight to the store with just the fields that matter here; `as
      // never` lets such a partial record pass the type check. The file and the video name their
      // tags by name, the group by id, so the deletion has to clear both kinds of reference.
      await backend.service.run(({ store, now }) => {
        const item = { ...itemOfCoach(now), team: 'ann' }
        store.Clients.update(eva()._id, { tags: ['yoga'] })
        store.FilesForClients.insert({ _id: 'diet', ...item, visibleAllClients: ['vip'] } as never)
        store.VideoSessions.insert({ _id: 'poses', ...item, visibility: ['vip', 'yoga'] } as never)
        store.CommunityGroups.insert({
          ...{ _id: 'inner', ...item, tags: [idOf('vip'), idOf('yoga')], tagsLogic: 'and' },
        } as never)
      })
      await ann.call('deleteClientTags', { _tagId: idOf('vip'), _profId: 'ann', _type: 'client' })
      // The file was for 'vip' alone and ends as false, for nobody, and not as an empty list. The
      // video keeps 'yoga'. Eva has 'yoga', and the group wanted both tags; were 'vip' simply
      // dropped from its list, she would match what remains and get in, so false is expected.
      return [
        FilesForClients.get('diet')!.visibleAllClients,
        VideoSessions.get('poses')!.visibility,
        isMember(backend.service.records, CommunityGroups.get('inner')!, eva()),
      ]
    },
    [false, ['yoga'], false],
  ],
  [
    'a place gets free for which somebody waits who has lost his tag',
    'only those who can book it are called',
    () =>
      whoIsCalled((clients) =>
        shop.ann.call('addMultiTagsClient', {
          _inputTags: ['new'],
          _clientList: [clients.eva],
          overWriteTags: true,
        }),
      ),
    ['ida@x.test'],
  ],
  [
    'somebody who waits for a place that is free is given the tag that he has lacked for it',
    'he is called',
    async () => {
      // With overWriteTags the new tags replace the old ones, so ['new'] takes 'vip' from Eva.
      // Without it the tag is added to those she has.
      const tagged = (_inputTags: string[], overWriteTags: boolean) =>
        shop.ann.call('addMultiTagsClient', { _inputTags, _clientList: [eva()._id], overWriteTags })
      const before = await whoIsCalled(() => tagged(['new'], true))
      // The place is still free, since Ida was told of it but hasn’t booked. Eva is still on the
      // waiting list, so getting the tag back is all that she needs to be called.
      await tagged(['vip'], false)
      const { Mails } = shop.backend.service.hidden
      // The clock isn’t moved again, so Eva’s mail has to be there when the call returns. The list
      // holds all such mails so far, which is why Ida’s comes first in it again.
      return [before, Mails.find({ subject: /^A place is free/ }).map(({ to }) => to)]
    },
    [['ida@x.test'], ['ida@x.test', 'eva@x.test']],
  ],
  [
    'a place gets free when it is too late to book it',
    'nobody is called',
    () =>
      whoIsCalled(() => preferForBooking({ limitTimeToSchedule: true, minutesLimitSchedule: 4 * 24 * 60 })),
    [],
  ],
  [
    'a place gets free when it is too late to book it, and the class is put off afterwards',
    'whoever waits is called',
    () =>
      whoIsCalledLater(
        () => preferForBooking({ limitTimeToSchedule: true, minutesLimitSchedule: 4 * 24 * 60 }),
        () =>
          shop.ann.call('editMeetingDate', {
            _liveSessionId: 'yoga',
            dateTime: new Date('2042-03-20T18:00Z'),
          }),
      ),
    [[], ['A place is free: Yoga']],
  ],
  [
    'a place gets free while a class is closed to clients, and it is opened again',
    'whoever waits is called',
    () => {
      const open = (_sessionIsPublic: boolean) =>
        shop.ann.call('editMeeting', { _liveSessionId: 'yoga', _sessionIsPublic })
      return whoIsCalledLater(
        () => open(false),
        () => open(true),
      )
    },
    [[], ['A place is free: Yoga']],
  ],
  [
    'a tag is deleted by a slip and made again',
    'sessions for it can be booked by those who get it',
    async () => {
      const { backend, ann } = shop
      const { Tags, LiveSessions } = backend.service.records
      const make = () => ann.call('createNewTag', { _tagName: 'vip' })
      await make()
      const { _id } = Tags.findOne({ name: 'vip' })!
      // The class names the tag by id, while Eva is given it by name below. She can book only if
      // the tag that is made again answers to the id that the class still holds.
      await addClass('yoga', 3, { useVoucher: false, tags: [_id] })
      await ann.call('deleteClientTags', { _tagId: _id, _profId: 'ann', _type: 'client' })
      await make()
      await backend.service.run(({ store }) => store.Clients.update(eva()._id, { tags: ['vip'] }))
      await book('eva', 'yoga')
      // Read by the id of the first tag, so 'client' shows that the second one has come back under
      // it and is in use as a tag for clients.
      return [Tags.get(_id)!.type, LiveSessions.get('yoga')!.participants.length]
    },
    ['client', 1],
  ],
  [
    'a dismissed trainer comes back by a new invitation',
    'his notes, his talk with his leader and what he has earned are his again, and his clients are not',
    () => joinUnderAddressOfCol('Col'),
    { clients: 0, notes: 1, pay: 1, messages: 1 },
  ],
  [
    'a dismissed trainer is invited again, and his name written otherwise',
    'he is known all the same',
    () => joinUnderAddressOfCol('Cól 🚴'),
    { clients: 0, notes: 1, pay: 1, messages: 1 },
  ],
  [
    'a trainer is dismissed',
    'a plan that gave him its buyers gives them to his heir, and a group or client that still names him is saved without him',
    async () => {
      const { backend, ann, planId, buy } = shop
      const { records } = backend.service
      // The plan hands its buyers to Col until he is dismissed. Tom buys afterwards, so his
      // trainer shows what the dismissal has made of the plan: Dan instead of Col.
      await backend.service.run((context) => {
        addStaff(context, 'dan', { leader: 'ann' })
        const automations = [{ type: 'collaborator' as const, collaboratorId: ['col'] }]
        context.store.SubscriptionPlans.update(planId('Gold'), { automations })
      })
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        _collaboratorIdToAssign: 'dan',
      })
      await buy('tom', 'Gold')
      // Both the group and the client are saved after the dismissal with Col’s id, as from a form
      // that was open before. He is left out and not replaced: the group keeps Dan, whom it named
      // itself, and the client ends with nobody.
      const group = await addGroup({ collaboratorId: ['col', 'dan'] })
      const person = { name: 'Ivo', surname: 'Ek', services: [], tags: [], collaboratorId: ['col'] }
      const email = 'ivo@x.test'
      const client = await ann.call('createClient', { ...person, email }, 'ann', email, 'clientInvitation')
      return [
        shop.clientOf('tom').subscriptionData.collaboratorId,
        records.CommunityGroups.get(group)!.collaboratorId,
        records.Clients.get(client)!.subscriptionData.collaboratorId,
      ]
    },
    [['dan'], ['dan'], []],
  ],
  [
    'a trainer is dismissed',
    'what he has led counts as his, also in the figures of everybody, and only what is to come is his heir’s',
    async () => {
      const { backend, ann } = shop
      await addClass('past', 1, { owner: 'col', useVoucher: false })
      await addClass('coming', 9, { owner: 'col', useVoucher: false })
      await book('eva', 'past')
      // Two days lie between the classes, one of which is a day ahead and the other nine. At the
      // dismissal the first is therefore over and the second still to come.
      await days(2)
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        assignToProfessional: true,
      })
      // Dan leads nothing; he is there so that asking for Ann alone differs from asking for
      // everybody. ['ann'] gives 1, the coming class that she has taken over, and ['ann', 'dan']
      // gives 2, with the class that Col has held.
      await backend.service.run((context) => addStaff(context, 'dan', { leader: 'ann' }))
      const period = [new Date('2042-03-01'), new Date('2042-04-01')] as const
      const totals = []
      for (const asked of [['ann'], ['ann', 'dan']]) {
        const [startDate, endDate] = period
        const listed = await ann.call('allLiveSessionsByDateMethod', {
          ...{ startDate, endDate },
          options: { colabs: asked },
        })
        // The list and the figures are asked separately for the same period and people, and have
        // to agree.
        totals.push([listed.total, (await ann.call('agendaFigures', ...period, asked)).total])
      }
      // The form of a past class still sends Col as its trainer. The new title must be saved
      // without the class passing to somebody else, so owner and name are read along with it.
      await ann.call('editMeeting', { _liveSessionId: 'past', profId: 'col', _title: 'Pilates' })
      const { title, owner, ownerName } = backend.service.records.LiveSessions.get('past')!
      return [...totals, title, owner, ownerName]
    },
    [[1, 1], [2, 2], 'Pilates', 'col', 'col Smith'],
  ],
  [
    'a client whom nobody has looked after for months gets a trainer, who leaves again',
    'the trainer has earned by the payment of that month, and nobody by those before',
    async () => {
      const { backend, ann, buy, clientOf } = shop
      await backend.service.run((context) => addStaff(context, 'dan', { leader: 'ann' }))
      await buy('tom', 'Gold')
      // Tom’s payments go on during these seventy days while nobody looks after him. Dan comes
      // after them, and although the range starts on 1 March, his row must count 1 payment and no
      // earlier one may appear.
      await days(70)
      const given = { _collaborator: 'dan', _clients: [clientOf('tom')._id], _profId: 'ann' }
      await ann.call('assignClientToCollaborator', given)
      const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-05-31') }
      const report = async () => {
        const rows = await ann.call('downloadInfoColl', { ...range, configInform: {} })
        return rows.map((row) => `${row['Team member']} ${row.Payments}`)
      }
      const before = await report()
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'dan',
        _collaboratorIdToAssign: 'col',
      })
      // The same report is drawn up again after Dan has left. Col has taken over the client but
      // not the earnings, so both reports must be equal.
      return [before, await report()]
    },
    [['dan Smith 1'], ['dan Smith 1']],
  ],
  [
    'a trainer is dismissed who has held a meeting and come to another, and one of them is held again',
    'what is over stays on his calendar, and the new one is without him',
    async () => {
      const { backend, ann } = shop
      const { CalEventsProf } = backend.service.records
      const meeting = { title: 'Talk', date: new Date('2042-03-11T10:00Z'), duration: 60 }
      const col = await backend.open('col')
      // One meeting is Col’s with Ann as participant, the other Ann’s with Col. Both have the same
      // title and time, so that the only difference is his part in them.
      await col.call('createCalEventProf', { ...meeting, participants: ['ann'] }, 'col')
      await ann.call('createCalEventProf', { ...meeting, participants: ['col'] }, 'ann')
      await days(2)
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        assignToProfessional: true,
      })
      const id = CalEventsProf.findOne({ owner: 'col' })!._id
      // Col’s meeting gets another title so that it and its copy can be told from Ann’s in the
      // result. The owner is sent unchanged, and it must stay his although he is dismissed.
      await ann.call('editCalEventProf', {
        calEventProfId: id,
        calEventProf: { owner: 'col', title: 'Review' },
      })
      const to = { choice: 'duplicateEvent', date: new Date('2042-03-20T10:00Z') } as const
      await ann.call('moveAgendaItem', { kind: 'calEventProf', id, ...to })
      // A missing ownerName joins as an empty text. That is why 'Talk ann  col' has two spaces,
      // and 'Review ann ' ends with one: the copy is Ann’s, with no participants, as she was the
      // one whom Col had invited.
      return CalEventsProf.all().map(({ title, owner, ownerName, participants }) =>
        [title, owner, ownerName, ...participants].join(' '),
      )
    },
    ['Review col col Smith ann', 'Talk ann  col', 'Review ann '],
  ],
  [
    'somebody else gets the address of a dismissed trainer',
    'nothing of the former one is his',
    () => joinUnderAddressOfCol('Dan'),
    { clients: 0, notes: 0, pay: 0, messages: 0 },
  ],
  [
    'a session is deleted after somebody has come to it',
    'only those who have not come get theirs back',
    async () => {
      const { ann } = shop
      await addClass('yoga', 1)
      for (const name of ['eva', 'tom']) {
        // Each booking uses one of five sessions, so both stand at 1 before the class is deleted.
        // Eva is marked present and keeps her 1; Tom didn’t come and goes back to 0.
        await give(name, { name: 'Five', sessions: 5 })
        await book(name, 'yoga')
      }
      await days(2)
      await markPresent('yoga', eva()._id)
      await ann.call('deleteMeetingMasive', ['yoga'])
      return ['eva', 'tom'].map((name) => vouchersOf(shop.clientOf(name))[0]!.consumedSessions)
    },
    [1, 0],
  ],
  [
    'a professional chooses another time zone',
    'his offers keep their hours',
    async () => {
      const { backend } = shop
      // The offer is stored without a time zone. The one that is read at the end has therefore
      // been written by the move, and it must be the zone that the professional leaves, not the
      // one she goes to.
      await backend.service.run(({ store, now }) =>
        store.Appointments.insert({
          _id: 'talk',
          owner: 'ann',
          team: 'ann',
          removed: false,
          createdAt: now,
        } as never),
      )
      await moveTo('Europe/Madrid')
      return backend.service.records.Appointments.get('talk')!.timeZone
    },
    'America/Mexico_City',
  ],
  [
    'a professional flies to the other side of the world',
    'a course that takes her all day still does so on its day',
    async () => {
      const { ann } = shop
      // The moment is 17:00 on 20 March in Mexico City, but 4:30 on 21 March in Kolkata. If the
      // day were worked out anew from the moment after the flight, the course would slip to the
      // 21st.
      const course = { title: 'Course', date: new Date('2042-03-20T23:00Z'), duration: wholeDay }
      await ann.call('createCalEventProf', course, 'ann')
      await moveTo('Asia/Kolkata')
      const on = (date: string) => ann.call('getEventsConcreteDay', { date, ownerEvents: 'ann' })
      return [(await on('2042-03-20')).length, (await on('2042-03-21')).length]
    },
    [1, 0],
  ],
  [
    'a professional flies into a new month',
    'her clients may write as much as in any other, and once',
    async () => {
      const left = () => eva().subscriptionData.configChat!.msgPendingSend
      const spend = () =>
        shop.backend.service.run(({ store }) =>
          store.Clients.update(eva()._id, {
            'subscriptionData.configChat': { numLimitChat: 5, msgPendingSend: 0 },
          }),
        )
      await spend()
      // The clock reaches the last day of March. In Auckland it is April by then, so the flight
      // brings the new month early and the five messages are back.
      await days(21)
      await moveTo('Pacific/Auckland')
      await shop.backend.moveClock({ hours: 2 })
      const refilled = left()
      await spend()
      // In Los Angeles it is still March, so the month begins a second time within the next three
      // days. The messages are spent again before that, and must stay at 0: one month refills them
      // once.
      await moveTo('America/Los_Angeles')
      await days(3)
      return [refilled, left()]
    },
    [5, 0],
  ],
  [
    'a professional gives his business another name',
    'his public page has it too, unless its headline is his own',
    async () => {
      const { backend, ann } = shop
      const about = { professionalId: 'ann', name: 'Ann', surname: 'Smith', businessLocation: 'online' }
      const headline = () => backend.service.records.Professionals.get('ann')!.landingInfo!.h1
      await ann.call('updateProfessionalProfile', { ...about, business: 'Studio' })
      const write = (h1: string) =>
        backend.service.run(({ store }) =>
          store.Professionals.update('ann', { landingInfo: blankLanding(h1) }),
        )
      // The headline equals the name of the business at this point, so it counts as taken from it
      // and follows the change to 'Gym'. 'Get strong' differs from the name when that changes to
      // 'Dojo', and so it stays.
      await write('Studio')
      await ann.call('updateProfessionalProfile', { ...about, business: 'Gym' })
      const renamed = headline()
      await write('Get strong')
      await ann.call('updateProfessionalProfile', { ...about, business: 'Dojo' })
      return [renamed, headline()]
    },
    ['Gym', 'Get strong'],
  ],
  [
    'a client joins another professional while he is training and filling in what he eats',
    'both are kept, for the one who has planned them',
    async () => {
      const { backend } = shop
      const task = { clientId: eva()._id, title: 'Legs', removed: false, completed: false }
      await backend.service.run(({ store, now }) => {
        const planned = { ...task, date: now, createdAt: now, updatedAt: now }
        const workout = { name: 'Legs', exercises: [] }
        store.CalEvents.insert({ ...planned, _id: 'legs', type: 'workout', workout } as never)
        store.CalEventsNutrition.insert({ ...planned, _id: 'meals', type: 'uncalendarNutrition' } as never)
      })
      // She joins Rob after the tasks were planned and before she reports on them. Both results
      // must still be filed under Ann, for whose client record they were made.
      await joinRob()
      const page = await backend.open('eva')
      const eaten = { meals: [], extraFood: [], water: 3, comment: '', showMacros: false }
      await page.call('setWorkoutResults', 'legs', [], { dateCompleted: '2042-03-10' }, [], null)
      await page.call('setNutritionDayResult', 'meals', eaten)
      return backend.service.records.recentTasks
        .find()
        .map(({ calEventId, professionalId }) => `${calEventId} ${professionalId}`)
    },
    ['legs ann', 'meals ann'],
  ],
  [
    'a client joins another professional while a payment for his plan with the first one is open',
    'he can pay it, and end that plan',
    async () => {
      const { backend, buy } = shop
      await buy('eva', 'Silver', 'pm_test_pays_once')
      // The id of her client record with Ann is kept before she joins Rob. `plan` reads by it, so
      // what follows is about the plan with Ann and not about her new membership.
      const { _id } = eva()
      // Long enough for the next payment to fall due, which is the one that remains open. The page
      // then has to find exactly 1 invoice to pay.
      await days(32)
      await joinRob()
      const plan = () => backend.service.records.Clients.get(_id)!.subscriptionData
      const page = await backend.open('eva')
      const { data } = await page.call('returnHostedInvoiceUrl', plan().stripeCustomer!)
      const _subscriptionId = plan().stripeSubscription!
      await page.call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'Client' })
      return [data.length, plan().cancel_at_period_end]
    },
    [1, true],
  ],
  [
    'a client who trains with another professional now forgets his password',
    'the mail comes from the one whose pages it opens',
    async () => {
      // A day passes so that she joins Rob later than Ann, and it is clear which of the two is the
      // present one.
      await days(1)
      await joinRob()
      await (await shop.backend.open()).call('sendResetPwdEmail', 'eva@x.test')
      return shop.backend.service.hidden.Mails.find({ to: 'eva@x.test' }).map(({ sender }) => sender?.name)
    },
    ['rob Smith'],
  ],
  [
    'somebody signs up by his invitation under another address, or has passed it on',
    'only his own is pending no more',
    async () => {
      // Zoe signs up under her own name with another address than the invited one, and is
      // recognised. Lea’s link is used by somebody called Friend, so Lea is still to come. The
      // guest’s name is kept in capitals, hence 'LEA'.
      await joinInvited('ann', 'Zoe')
      await joinInvited('ann', 'Lea', 'Friend')
      return shop.backend.service.records.Guests.find({ enrolledAt: null }).map(({ name }) => name)
    },
    ['LEA'],
  ],
  [
    'a collaborator and the leader of his team invite people, who join',
    'those of the collaborator are his clients, and the others wait for a trainer',
    async () => {
      await setColab({ addNewClientsCol: true })
      // The same steps with different inviters: Col’s guest becomes his client, while Ann’s guest
      // is assigned to nobody, an empty list and not Ann herself.
      return [await joinInvited('col', 'Zoe'), await joinInvited('ann', 'Lea')]
    },
    [['col'], []],
  ],
  [
    'a collaborator has invited one person and shared his link with another, and leaves before they sign up',
    'the colleague who has taken over his clients looks after them, though another one has come between',
    async () => {
      const { backend, ann } = shop
      await setColab({ addNewClientsCol: true })
      await backend.service.run((context) => {
        for (const name of ['dan', 'flo']) addStaff(context, name, { leader: 'ann' })
      })
      // The invitation has to be made while Col is still in the team. The shared link below needs
      // no such step, as it just carries his id.
      const invitation = await invite('col', 'Zoe')
      // The order makes a chain: Col hands over to Flo, and Flo to Dan. Both links still name Col,
      // so finding his heir once would end at Flo, who is gone too; the search has to go on to
      // Dan.
      for (const [_collaboratorIdToDelete, _collaboratorIdToAssign] of [
        ['col', 'flo'],
        ['flo', 'dan'],
      ] as const)
        await ann.call('professional.deleteCollaboratorV2', {
          _collaboratorIdToDelete,
          _collaboratorIdToAssign,
        })
      const shared = 'http://localhost/checkout-form/ann?product=invitation&collaborator=col'
      return [await joinBy(invitation, 'Zoe'), await joinBy(shared, 'Lea')]
    },
    [['dan'], ['dan']],
  ],
  [
    'people sign up by links that collaborators have shared, one of them of another team',
    'whoever is in the team looks after his',
    async () => {
      // The link holds an id that anybody could put there. Col belongs to Ann’s team and gets Zoe;
      // Rob doesn’t, so Lea joins with no trainer at all.
      const link = 'http://localhost/checkout-form/ann?product=invitation&collaborator='
      return [await joinBy(`${link}col`, 'Zoe'), await joinBy(`${link}rob`, 'Lea')]
    },
    [['col'], []],
  ],
  [
    'a class is copied whose people have left since, and an appointment',
    'nobody pays for a place from the archive, and nobody else sees the appointment',
    async () => {
      const { ann, backend, clientOf } = shop
      const copy = (id: string) =>
        ann.call('moveAgendaItem', {
          ...{ kind: 'liveSession', id, choice: 'duplicateEvent' },
          date: new Date('2042-03-20T18:00Z'),
        })
      await addClass('yoga', 1)
      await addClass('check', 1, { title: 'Check', fromAppointment: true, useVoucher: false })
      await give('tom', { name: 'Five', sessions: 5 })
      await book('tom', 'yoga')
      await days(2)
      // Archived after the class is over and before it is copied, so the original still names him
      // as one who was there.
      await ann.call('archiveClient', { clientId: clientOf('tom')._id })
      await copy('yoga')
      await copy('check')
      const { sessions } = await (await backend.open('eva')).call('sessionsToBook', 'offered', 20)
      // Tom’s voucher stays at the 1 session of the class that he has attended, so the copy costs
      // him nothing. Eva is offered 'Yoga 0', the copy with nobody in it, and the appointment
      // 'Check' isn’t in her list.
      return [
        vouchersOf(clientOf('tom'))[0]!.consumedSessions,
        sessions.map(({ title, attending }) => `${title} ${attending}`),
      ]
    },
    [1, ['Yoga 0']],
  ],
  [
    'a class is moved to a day on which it is too late to cancel',
    'who can’t come then gets his session back, and who books it then doesn’t',
    async () => {
      const { ann, backend } = shop
      await preferForBooking({ limitTimeToCancel: true, minutesLimitCancel: 24 * 60 })
      await addClass('yoga', 3)
      for (const name of ['eva', 'tom']) await give(name, { name: 'Five', sessions: 5 })
      await book('eva', 'yoga')
      // The clock moves between Eva’s booking and the change, and again before Tom’s booking, so
      // that it is plain who booked before the class was moved and who after.
      await backend.moveClock({ minutes: 1 })
      // The new time is less than the limit of 24 * 60 = 1440 minutes away. Eva booked when she
      // could still cancel for free and gets her session back, 0 used; Tom chose the late time
      // himself and stays at 1.
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-11T02:00Z') })
      await backend.moveClock({ minutes: 5 })
      await book('tom', 'yoga')
      for (const name of ['eva', 'tom']) await cancel(name, 'yoga')
      return ['eva', 'tom'].map((name) => vouchersOf(shop.clientOf(name))[0]!.consumedSessions)
    },
    [0, 1],
  ],
  [
    'a class is moved while somebody is about to book it',
    'he isn’t booked for a time that he hasn’t seen',
    async () => {
      const { ann, backend } = shop
      await addClass('yoga', 3, { useVoucher: false })
      // The date is read before the class is moved, and sent with the booking as the one that the
      // client has seen. The scenario returns nothing, hence the undefined below; the check is the
      // refusal.
      const seen = backend.service.records.LiveSessions.get('yoga')!.date
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-20T02:00Z') })
      const page = await backend.open('eva')
      const place = { liveSessionId: 'yoga', clientId: eva()._id, dateForCalEvent: seen }
      await refused(page.call('addNewParticipantLiveSession', place), 'session-moved')
    },
    undefined,
  ],
  [
    'a class is put off when it should have begun',
    'its people read that it has a new time',
    async () => {
      const { ann, backend } = shop
      await addClass('yoga', 1, { useVoucher: false })
      await book('eva', 'yoga')
      // The class is a day ahead, so it should have begun five minutes ago when its date is
      // changed. The participants must read of a new time all the same, in the last mail of all.
      await backend.moveClock({ days: 1, minutes: 5 })
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-11T20:00Z') })
      await backend.moveClock({ minutes: 1 })
      return backend.service.hidden.Mails.all().at(-1)!.subject
    },
    'A new time for “Yoga”',
  ],
  [
    'a program that names a dismissed trainer is given to somebody',
    'its sessions are with his heir',
    async () => {
      const { ann, backend } = shop
      const session = { owner: 'col', title: 'Talk', details: '', date: '10:00', duration: 60 }
      await backend.service.run((context) => {
        addStaff(context, 'dan', { leader: 'ann' })
        const online = { ...session, sessionType: 'online', joinURL: '' } as never
        const program = programOf(1, [[3, { type: 'liveSession', title: 'Talk', session: online }]])
        context.store.Programs.insert({
          ...{ ...itemOfCoach(context.now), _id: 'start', team: 'ann', ...program },
        })
      })
      // The program is in the library with Col’s name in it before he goes, and is given to Eva
      // afterwards. Its session must be made for Dan, so no class can be created for somebody who
      // has left.
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        _collaboratorIdToAssign: 'dan',
      })
      const day = new Date('2042-03-12T18:00Z')
      await ann.call('addProgramToClient', { _id: 'start' }, eva()._id, undefined, day, 0)
      return backend.service.records.LiveSessions.find().map(({ owner }) => owner)
    },
    ['dan'],
  ],
  [
    'a class that somebody has come to is held again, and he stays away',
    'he doesn’t count as having come',
    async () => {
      const { ann } = shop
      await addClass('yoga', 1, { useVoucher: false })
      await book('eva', 'yoga')
      await days(2)
      await markPresent('yoga', eva()._id)
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-16T18:00Z') })
      // Goes past the new date, 16 March, without Eva being marked present there. '(0/1)' means
      // that she came to none of one class: her presence at the first date must not be carried
      // over to the second.
      await days(6)
      const [from, until] = [new Date('2042-03-01'), new Date('2042-04-01')]
      const { attended } = await ann.call('agendaFigures', from, until, ['ann'])
      return [attended, eva().subscriptionData.compliance?.week]
    },
    ['(0/1)', 0],
  ],
  [
    'a professional moves one class of his trainer, and calls another off',
    'the trainer hears of it, and of nothing that he has done himself',
    async () => {
      const { ann, backend } = shop
      // Col needs this permission to move Boxing himself, which is the case that must not be told
      // to him.
      await setColab({ accessSessions: true })
      const dateTime = new Date('2042-03-20T18:00Z')
      for (const [title, inDays] of Object.entries({ Yoga: 2, Pilates: 3, Boxing: 4 }))
        await addClass(title, inDays, { title, owner: 'col' })
      await ann.call('editMeetingDate', { _liveSessionId: 'Yoga', dateTime })
      await ann.call('deleteMeetingMasive', ['Pilates'])
      await (await backend.open('col')).call('editMeetingDate', { _liveSessionId: 'Boxing', dateTime })
      await backend.moveClock({ minutes: 1 })
      // All mails are listed, to whomever they went, so the two expected ones also show that
      // nothing about Boxing was sent. The titles serve as ids of the classes here.
      return backend.service.hidden.Mails.all().map(({ to, subject }) => `${to} ${subject}`)
    },
    ['col@x.test A new time for “Yoga”', 'col@x.test Cancelled: Pilates'],
  ],
  [
    'a client is deleted who has had an appointment',
    'the hour that was worked stays in the agenda, and the coming one is free',
    async () => {
      const clientId = eva()._id
      for (const [id, inDays] of [
        ['done', 1],
        ['coming', 5],
      ] as const)
        await addClass(id, inDays, {
          ...{ fromAppointment: true, useVoucher: false, participants: [clientId] },
          participantsLog: [{ clientId, canceled: false, bookedBy: 'client', bookedDate: new Date() }],
        })
      // The appointment a day ahead is over by now and the one five days ahead is not. Deleting
      // the client removes the second, and the first remains as work done.
      await days(2)
      await shop.ann.call('removeClient', { clientId })
      return shop.backend.service.records.LiveSessions.find({ removed: false }).map(({ _id }) => _id)
    },
    ['done'],
  ],
  [
    'a client cancels his appointment, and his place in a class, while his professional has the dialogs open that move them',
    'he holds none again, and the professional reads that the appointment is gone',
    async () => {
      const { ann, backend } = shop
      const participants = [eva()._id]
      await addClass('yoga', 3, { useVoucher: false })
      await book('eva', 'yoga')
      await addClass('talk', 4, { useVoucher: false, fromAppointment: true, participants })
      for (const id of ['yoga', 'talk']) await cancel('eva', id)
      // The dialog still lists Eva, both as she was when it opened and as it is sent. Nobody was
      // added in it, so saving must not bring back the place that she has given up.
      const people = { _participants: participants, _participantsBefore: participants }
      const _dateTime = new Date('2042-03-14T10:00Z')
      await ann.call('editMeeting', { _liveSessionId: 'yoga', _dateTime, ...people })
      const to = { choice: 'moveEvent', date: _dateTime } as const
      // Her cancelling ended the appointment as a whole, unlike the class, which goes on without
      // her. Both ways of moving it must therefore say that it is gone.
      await refused(ann.call('moveAgendaItem', { kind: 'liveSession', id: 'talk', ...to }), 'not-found')
      await refused(ann.call('editMeeting', { _liveSessionId: 'talk', _dateTime }), 'not-found')
      await backend.moveClock({ minutes: 1 })
      const { records, hidden } = backend.service
      // Counted after a minute has passed, so that a mail caused by the moves would be there. Eva
      // has no part in either any more and must get none.
      const mails = hidden.Mails.count({ to: 'eva@x.test' })
      return [records.LiveSessions.count({ participants: eva()._id }), mails]
    },
    [0, 0],
  ],
  [
    'a client is deleted who has come to a class',
    'the figures of that month stay, and he has no place when the class is repeated',
    async () => {
      const { ann, backend, clientOf } = shop
      const { LiveSessions, CalEvents } = backend.service.records
      const [gone, there] = [clientOf('tom')._id, eva()._id]
      await addClass('yoga', 1, { useVoucher: false })
      for (const name of ['tom', 'eva']) await book(name, 'yoga')
      await days(2)
      await markPresent('yoga', gone)
      await ann.call('removeClient', { clientId: gone })
      // Eva is marked present after Tom has been deleted. This writes to the class once more, and
      // '(2/2)' shows that his attendance survives it.
      await markPresent('yoga', there)
      const month = [new Date('2042-03-01'), new Date('2042-04-01')] as const
      const { attended } = await ann.call('agendaFigures', ...month, ['ann', 'col'])
      // Counted before the class is repeated. Afterwards one participant is left, Eva: Tom stays
      // in the figures of the past class but isn’t taken along to the new date.
      const tasks = CalEvents.count({ clientId: gone })
      const date = new Date('2042-03-20T10:00Z')
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: date })
      return [attended, tasks, LiveSessions.get('yoga')!.participants.length]
    },
    ['(2/2)', 0, 1],
  ],
  [
    'a client is archived while a colleague books him from a form that was open before',
    'he holds no place',
    async () => {
      // Both ids are collected before Eva is archived, as in a form that was already open. Of the
      // two that are sent, only Tom’s is accepted, which gives 1.
      const participants = ['eva', 'tom'].map((name) => shop.clientOf(name)._id)
      await addClass('yoga', 3, { useVoucher: false })
      await shop.ann.call('archiveClient', { clientId: eva()._id })
      await shop.ann.call('editMeeting', { _liveSessionId: 'yoga', _participants: participants })
      return shop.backend.service.records.LiveSessions.get('yoga')!.participants.length
    },
    1,
  ],
  [
    'a client has an appointment beyond his last day',
    'his trainer hears on that day that it is off, as when somebody archives him by hand',
    async () => {
      const { ann, backend } = shop
      await addClass('talk', 4, { owner: 'col', title: 'Talk', fromAppointment: 'talks', useVoucher: false })
      await ann.call('addLiveSessionClient', 'talk', eva()._id)
      // The last day is two days off and the appointment four. Three days later the client has
      // left but the appointment is still ahead, so the mail to Col comes from the leaving and not
      // from the hour having passed.
      const archivedAt = new Date(backend.service.clock.now().getTime() + 2 * dayMs)
      await ann.call('updateClientAccount', { _id: eva()._id, archivedAt })
      await days(3)
      return backend.service.hidden.Mails.find({ to: 'col@x.test' }).map(({ subject }) => subject)
    },
    ['Cancelled: Talk'],
  ],
  [
    'somebody archives a client who was archived a month ago',
    'he has left on the first of these days',
    async () => {
      const archive = async () => {
        await shop.ann.call('archiveClient', { clientId: eva()._id })
        // Taken as a number, because two Date objects are never equal by ===, even for the same
        // moment.
        return eva().subscriptionData.archivedAt!.getTime()
      }
      const first = await archive()
      await days(30)
      return (await archive()) === first
    },
    true,
  ],
  [
    'a client gets another name, and chooses a nickname',
    'what she has written in a group stands under the new name for the team, and under the nickname for the other members',
    async () => {
      const { backend, ann } = shop
      const groupId = await addGroup()
      const page = await backend.open('eva')
      // Written before either name is changed, so the message itself was made under the old one
      // and both readers must see a later one.
      await page.call('addCalEventCommunity', { groupId, type: 'message', comment: 'Hello' })
      await ann.call('updateClientAccount', { _id: eva()._id, surname: 'Gil' })
      await page.call('updateClientAccount', { _id: eva()._id, nickName: 'Luna' })
      const readBy = async (reader: typeof page) => {
        // Each reader is asked for what his own connection has received, and authorName picks the
        // name from that. Ann gets the new surname, and Tom, a fellow member, the nickname.
        await reader.subscribe('allCalEventsCommunity', { groupId, limit: 30 })
        return reader.records.CalEventsCommunity.all().map(authorName)
      }
      return [await readBy(ann), await readBy(await backend.open('tom'))]
    },
    [['eva Gil'], ['Luna']],
  ],
  [
    'a client leaves a group whose workout she is doing',
    'she isn’t asked to share the result there, and what her device still sends doesn’t reach the others',
    async () => {
      const { backend, ann } = shop
      const groupId = await addGroup()
      const _id = 'legs'
      await backend.service.run(({ store, now }) => {
        const ofGroup = {
          calEventCommunityGroup: groupId,
          communityOriginName: 'Club',
          clientPublications: true,
        }
        const workout = { name: 'Legs', description: '', exercises: [] }
        const task = { type: 'workout', clientId: eva()._id, date: now, completed: false, removed: false }
        store.CalEvents.insert({ _id, ...task, workout, ...ofGroup, createdAt: now, updatedAt: now } as never)
      })
      const page = await backend.open('eva')
      await page.subscribe('calEventOfClient', _id)
      const isAsked = () => page.records.CalEvents.get(_id)!.clientPublications ?? false
      // Read before the group changes: true shows that she was asked at first, without which the
      // false afterwards would prove nothing.
      const before = isAsked()
      await ann.call('updateCommunityGroup', { communityGroupId: groupId, communityGroup: { tags: [] } })
      // The change reaches her page through the subscription, some time after Ann’s call has
      // returned, so the value is polled until it turns.
      await expect.poll(isAsked).toBe(false)
      const day = dayIn('UTC', backend.service.clock.now())
      // The last argument is the wish to share, as a device would send it that hasn’t heard of the
      // change. The result is saved, but with shareWithGroup set to false.
      await page.call('setWorkoutResults', _id, [], { dateCompleted: day }, [], true)
      return [before, backend.service.records.CalEvents.get(_id)!.shareWithGroup]
    },
    [true, false],
  ],
  [
    'a trainer gets another name',
    'the library lists what he has made under it',
    async () => {
      const { ann, backend } = shop
      const video = { name: 'Yoga', url: 'https://vimeo.com/1', description: '', tags: [] }
      const _id = await ann.call('addVideoSessionPrivate', { ...video, visibility: -1 })
      const about = { professionalId: 'ann', name: 'Ann', surname: 'Gil', businessLocation: 'online' }
      await ann.call('updateProfessionalProfile', about)
      // The name is stored in the video itself, so a new surname has to be written to what the
      // trainer has made before.
      return backend.service.records.VideoSessions.get(_id)!.ownerName
    },
    'Ann Gil',
  ],
  [
    'a trainer gets another name between two payments, and leaves',
    'both are paid to the same person',
    async () => {
      const { ann, backend, buy, clientOf } = shop
      const given = { _collaborator: 'col', _clients: [clientOf('tom')._id], _profId: 'ann' }
      // Gives Col a second client who can pay after the change of name, while Eva pays before it.
      // Each payment thus falls under another surname of his.
      await ann.call('assignClientToCollaborator', given)
      await buy('eva', 'Gold')
      await days(1)
      const about = { professionalId: 'col', name: 'Col', surname: 'Gil', businessLocation: 'online' }
      await (await backend.open('col')).call('updateProfessionalProfile', about)
      await buy('tom', 'Gold')
      const earners = async () => {
        const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-04-01') }
        const rows = await ann.call('downloadInfoColl', { ...range, configInform: {} })
        return rows.map((row) => row['Team member'])
      }
      const before = await earners()
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        assignToProfessional: true,
      })
      // Both rows must carry the present name, before he leaves and after. Two different names in
      // one report would look like two earners.
      return [before, await earners()]
    },
    [
      ['Col Gil', 'Col Gil'],
      ['Col Gil', 'Col Gil'],
    ],
  ],
  [
    'a class that Eva has booked herself, and in which the coach has given Tom a place, is closed to clients',
    'both find it among their own, Tom isn’t offered it, and Eva can still cancel',
    async () => {
      const { ann, backend, clientOf } = shop
      const tom = clientOf('tom')._id
      await addClass('yoga', 3, { useVoucher: false })
      await book('eva', 'yoga')
      await ann.call('addLiveSessionClient', 'yoga', tom)
      // Closed after both hold their places, one by her own booking and the other by the coach.
      // Closing must take the class out of what is offered but not out of what they have.
      await ann.call('editMeeting', { _liveSessionId: 'yoga', _sessionIsPublic: false })
      const listed = async (name: string, list: 'offered' | 'mine') =>
        (await (await backend.open(name)).call('sessionsToBook', list, 20)).total
      const totals = [
        await listed('eva', 'mine'),
        await listed('tom', 'mine'),
        await listed('tom', 'offered'),
      ]
      await cancel('eva', 'yoga')
      const { participants } = backend.service.records.LiveSessions.get('yoga')!
      // One entry, and it is Tom’s: Eva could cancel although the class is closed, and her leaving
      // hasn’t touched his place.
      return [totals, participants.map((id) => id === tom)]
    },
    [[1, 1, 0], [true]],
  ],
])
