/*
 * Takes the settings forms of a team's leader and stores them in his record. The argument checks
 * do most of the work: they refuse what is out of range and turn texts into booleans or numbers,
 * so the run functions mainly translate the names of a form into those of the record. Most blocks
 * lie under "preferences" and are written by setPreferences or setSomePreferences, while the
 * booking rules have a field of their own. Chat and currency reach further, to the clients'
 * message limits and to the page on sale.
 */
import {
  allowanceUnder,
  CONTENT_VISIBILITIES,
  CURRENCIES,
  longestObjective,
  longestObjectiveDescription,
  mostVisibleDays,
  notifyConfig,
  PHONE_QUESTIONS,
  printConfig,
  refuse,
  setPreferences,
  setSomePreferences,
  TMB_FORMULA_NAMES,
  type BookingPreferences,
  type ChatAllowance,
} from '@/records'
import { teamLeader, webLink } from '@backend/access'
import { language } from '@backend/areas/accounts/visits'
import { reviseMenuDot } from '@backend/areas/chat/unread'
import { keepPageOnSale } from '@backend/areas/sales/offers/onPage'
import { is, method } from '@backend/engine'

/** Radio buttons send "true" or "false" as a text. Stored like that, "false" would count as true. */
const yesOrNo = is.transformed(
  is.either([is.oneOf(['true', 'false']), is.boolean]),
  (answer) => String(answer) === 'true',
)

/**
 * Null means that no minutes were entered. Whether that is allowed depends on the limit they
 * belong to, so bookingPreferences decides it.
 */
const minutes = is.nullable(is.whole())
const welcome = is.text(2000)
/**
 * An objective must contain more than blanks, while its description may stay empty.
 */
const objective = is.filled(longestObjective)
const description = is.text(longestObjectiveDescription)

/** An address of the professional's own, or empty for the service's page. */
const ownPage = webLink()

/**
 * Accepts a number or its text: "89" becomes 89. "soon" becomes NaN, which is no integer, and is
 * refused just like a number above the maximum.
 */
const visibleDays = is.transformed(is.either([is.number(), is.text(16)]), (typed) => {
  const days = Number(typed)
  return Number.isInteger(days) && days >= 0 && days <= mostVisibleDays ? days : refuse('invalid-argument')
})

/** The professional's settings. Each call stores one block of them and leaves the others as they are. */
export const preferences = {
  bookingPreferences: method({
    who: teamLeader,
    args: [
      is.object({
        since: is.oneOf(['week', 'day']),
        limitTimeSchedule: yesOrNo,
        limitTimeCancel: yesOrNo,
        minutesLimitSchedule: minutes,
        minutesLimitCancel: minutes,
        seeLimitForBook: yesOrNo,
        seeSessionAttendees: yesOrNo,
        startSessionNotify: yesOrNo,
        bookSessionNotify: yesOrNo,
        cancelSessionNotify: yesOrNo,
      }),
    ],
    run(
      { store, professional, refuseIfChangedSince: expectHeard },
      { since, limitTimeSchedule, limitTimeCancel, ...others },
    ) {
      // The update below replaces the whole block, including answers that the caller didn't touch,
      // so the check for changes has to come first.
      expectHeard(professional)
      // Compared with null and not tested for truth, because a limit of 0 minutes is a valid
      // answer. With the limit off, null is stored as it is.
      if (limitTimeSchedule && others.minutesLimitSchedule === null) refuse('invalid-argument')
      if (limitTimeCancel && others.minutesLimitCancel === null) refuse('invalid-argument')
      // Three answers get the names of the record here. The others already have them and pass
      // through unchanged.
      const bookingPreferences: BookingPreferences = {
        bookSince: since,
        limitTimeToSchedule: limitTimeSchedule,
        limitTimeToCancel: limitTimeCancel,
        ...others,
      }
      store.Professionals.update(professional._id, { bookingPreferences })
    },
  }),

  nutritionPreferences: method({
    who: teamLeader,
    args: [
      is.object({
        macrosConfigNutritionChecked: is.oneOf(['percentage', 'grams']),
        TMBFormulaChecked: is.oneOf(Object.values(TMB_FORMULA_NAMES)),
        includeGETChecked: is.boolean,
      }),
    ],
    run: (context, sent) =>
      setPreferences(context, 'nutrition', {
        macrosConfig: sent.macrosConfigNutritionChecked,
        formulaTBM: sent.TMBFormulaChecked,
        includeGET: sent.includeGETChecked,
      }),
  }),

  chatPreferences: method({
    who: teamLeader,
    args: [
      is.object({
        _value: is.oneOf(['yes', 'no']),
        _preferencesLimitChat: is.object({
          limitChat: is.oneOf(['true', 'false']),
          limitNumChat: is.whole(-1),
        }),
        _calEventFeedBackMsg: yesOrNo,
        _updateAllClients: is.boolean,
        _sendAudioClient: yesOrNo,
        _textInitial: welcome,
      }),
    ],
    run(context, sent) {
      const { store, team } = context
      const { limitChat, limitNumChat } = sent._preferencesLimitChat
      // The argument check lets -1 through because it stands for "no limit". Together with a limit
      // that is switched on it makes no sense.
      if (limitChat === 'true' && limitNumChat < 0) refuse('invalid-argument')
      // With the limit off, a number left over in the form is dropped: "false" with 20 is stored
      // as -1.
      const limit = limitChat === 'true' ? limitNumChat : -1
      // Inside preferencesLimitChat the answer stays the text "true" or "false", unlike its
      // neighbours, which have become booleans. Code that reads it must compare the text.
      setPreferences(context, 'chat', {
        withAll: sent._value,
        preferencesLimitChat: { limitChat, limitNumChat: limit },
        calEventFeedBackMsg: sent._calEventFeedBackMsg,
        sendAudioClient: sent._sendAudioClient,
        welcomeMsg: sent._textInitial.trim(),
      })
      // Stands before the early return, so it also runs when the clients keep their limits.
      reviseMenuDot(context, team)
      if (!sent._updateAllClients) return
      for (const { _id, subscriptionData } of store.Clients.find({
        'subscriptionData.professionalId': team,
      })) {
        // The client's present allowance is handed on, so the new one can be worked out from it. A
        // client who has none gets a full one: a limit of 20 gives him 20 messages to send.
        const before = subscriptionData.configChat as ChatAllowance | undefined
        store.Clients.update(_id, { 'subscriptionData.configChat': allowanceUnder(limit, before) })
      }
    },
  }),

  printConfig: method({ who: teamLeader, args: [is.boolean, is.boolean], run: printConfig }),

  notifyConfig: method({ who: teamLeader, args: [is.boolean, is.boolean], run: notifyConfig }),

  archiveConfig: method({
    who: teamLeader,
    args: [yesOrNo],
    run: (context, archiveClients) => setPreferences(context, 'clients', { archiveClients }),
  }),

  chatWelcomeMsg: method({
    who: teamLeader,
    args: [welcome],
    // An empty text is stored as false, which marks that there is no welcome message. The other
    // chat settings, such as the limit, are not named and stay.
    run: (context, text) => setSomePreferences(context, 'chat', { welcomeMsg: text || false }),
  }),

  externalViewConfig: method({
    who: teamLeader,
    args: [yesOrNo],
    run: (context, btnViewSessionExternal) =>
      setSomePreferences(context, 'library', { btnViewSessionExternal }),
  }),

  visibleDaysProgram: method({
    who: teamLeader,
    args: [visibleDays],
    run: (context, visibleDays) => setPreferences(context, 'program', { visibleDays }),
  }),

  modeWorkoutDefault: method({
    who: teamLeader,
    args: [is.oneOf(['standard', 'simple'])],
    run: (context, modeDefault) => setPreferences(context, 'workout', { modeDefault }),
  }),

  biblioPexoContentVisibility: method({
    who: teamLeader,
    args: [yesOrNo],
    // Shares the block "library" with externalViewConfig. Each of the two names only its own
    // field, so neither undoes the other.
    run: (context, rudeZirContent) => setSomePreferences(context, 'library', { rudeZirContent }),
  }),

  termsCondProfessionals: method({
    who: teamLeader,
    args: [ownPage, ownPage],
    // The block also holds app_saas, which is not sent here and keeps its value.
    run: (context, terms, privacy_policy) => setPreferences(context, 'terms', { terms, privacy_policy }),
  }),

  saveColabConfig: method({
    who: teamLeader,
    args: [
      yesOrNo,
      is.oneOf(CONTENT_VISIBILITIES),
      is.boolean,
      is.boolean,
      is.boolean,
      yesOrNo,
      is.boolean,
      is.boolean,
      is.boolean,
      yesOrNo,
    ],
    // The answers come by position, in the order of the checks above. Most of them are booleans,
    // so two swapped names would still compile and store the wrong right. Change both lists
    // together.
    run: (
      context,
      user_info,
      visibility,
      editUserInfo,
      addForms,
      accessSessions,
      validateContent,
      accessPlanAndProducts,
      fileClient,
      calendarCols,
      addNewClientsCol,
    ) =>
      setPreferences(context, 'colab', {
        ...{ user_info, visibility, editUserInfo, addForms, accessSessions },
        ...{ validateContent, accessPlanAndProducts, fileClient, calendarCols, addNewClientsCol },
      }),
  }),

  saveModifyTax: method({
    who: teamLeader,
    args: [is.object({ modifyTax: yesOrNo })],
    // The checked object already has the shape of the block, so it is passed on whole. The
    // currency lies in the same block and stays.
    run: (context, chosen) => setSomePreferences(context, 'payments', chosen),
  }),

  saveCurrencyType: method({
    who: teamLeader,
    args: [is.object({ selectedCurrency: is.oneOf(CURRENCIES.map(({ name }) => name)) })],
    run(context, { selectedCurrency }) {
      setSomePreferences(context, 'payments', { currency: selectedCurrency })
      // Comes after the currency is stored, so the page is brought in line with the new one.
      keepPageOnSale(context, context.professional._id)
    },
  }),

  languageConfig: method({
    who: teamLeader,
    args: [language],
    // The time zone from the profile lies in the same block, so only the language is named.
    run: (context, language) => setSomePreferences(context, 'settings', { language }),
  }),

  savePreferencesMetricSystem: method({
    who: teamLeader,
    args: [is.object({ _imperialSystem: is.boolean })],
    run: (context, { _imperialSystem }) =>
      setPreferences(context, 'metrics', { imperialSystem: _imperialSystem }),
  }),

  saveCuestionarioConfig: method({
    who: teamLeader,
    args: [
      is.object({
        _objective1: objective,
        _desc1: description,
        _objective2: objective,
        _desc2: description,
        _objective3: objective,
        _desc3: description,
        _askClientWeight: yesOrNo,
        _askMetricsDefaut: yesOrNo,
        _askClientHeight: yesOrNo,
        _askClientGender: yesOrNo,
        _askObjective: yesOrNo,
        _askIncludePARQ: yesOrNo,
        _askClientPhone: is.oneOf(PHONE_QUESTIONS),
      }),
    ],
    // The answer about the phone is one of several words, such as "required", and is stored as
    // sent. The other questions are plain yes or no.
    run: (context, sent) =>
      setPreferences(context, 'signUpQuestions', {
        objective1: sent._objective1,
        desc1: sent._desc1,
        objective2: sent._objective2,
        desc2: sent._desc2,
        objective3: sent._objective3,
        desc3: sent._desc3,
        askWeight: sent._askClientWeight,
        askMetricsDefault: sent._askMetricsDefaut,
        askHeight: sent._askClientHeight,
        askGender: sent._askClientGender,
        askObjective: sent._askObjective,
        includePARQ: sent._askIncludePARQ,
        askClientPhone: sent._askClientPhone,
      }),
  }),
}
