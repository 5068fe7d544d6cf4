import { together, withClients, withSignedOut } from '@backend/engine'
import { academy } from './academy'
import { accounts } from './accounts'
import { agenda } from './agenda'
import { assigning } from './assigning'
import { billing } from './billing'
import { booking } from './booking'
import { appointmentBooking } from './booking/appointments'
import { business } from './business'
import { campaigns } from './campaigns'
import { referralCampaign } from './campaigns/referrals'
import { chat } from './chat'
import { checkout } from './checkout'
import { clients } from './clients'
import { dashboard } from './dashboard'
import { files } from './files'
import { csvFiles } from './files/exports'
import { tickets } from './files/tickets'
import { forms } from './forms'
import { groups } from './groups'
import { home } from './home'
import { library } from './library'
import { nutrition } from './nutrition'
import { outside } from './outside'
import { ownApp } from './ownApp'
import { planning } from './planning'
import { programs } from './programs'
import { publicPage } from './publicPage'
import { referrals } from './referrals'
import { sales } from './sales'
import { settings } from './settings'
import { signUp } from './signUp'
import { signedOutSides } from './signUp/signedOutSides'
import { training } from './training'
import { vouchers } from './vouchers'
import { workout } from './workout'

/** Everything that the backend answers. */
// prettier-ignore
export const entries = together(
  academy,
  accounts,
  withClients(agenda, appointmentBooking),
  assigning,
  billing,
  booking,
  business,
  campaigns,
  chat,
  checkout,
  withSignedOut(clients, signedOutSides),
  csvFiles,
  dashboard,
  files,
  forms,
  groups,
  home,
  library,
  nutrition,
  outside,
  ownApp,
  planning,
  programs,
  publicPage,
  referralCampaign,
  referrals,
  sales,
  settings,
  signUp,
  tickets,
  training,
  vouchers,
  workout,
)
