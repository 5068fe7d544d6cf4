/*
 * Registers a professional in steps: it reserves a subdomain, creates a login, logs in with it,
 * creates the professional's record and then leads to the profile wizard. Whether the user is
 * already a newcomer decides where it begins: someone whose login exists skips the login steps and
 * goes on to the record. The form, the checks and the tracking share one reactive object, and
 * `tried` reports a refused form while `register` reports the attempt itself.
 */
import { reactive, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { Session } from '@/realtime'
import { shortestPassword } from '@/records'
import { businessOf, isRegistrationEmail } from '@/records/signUp'
import { isNewcomer } from '@/shell/account/account'
import { API_PROFESSIONAL } from '@/shell/api/professional'
import { quelvoSwal, showDone, toastFailure, useAction } from '@/shell/kit'
import { getAppliedLanguage, getLocaleName, t } from '@/shell/language'
import { currentUser, qvCall } from '@/shell/live'
import { identifyHubspotUserEmail, updateHBDataMin } from '@/shell/outside/crm'
import { analyticsTrack } from '@/shell/tracking'
import { createStaffLogin, keepSignUp, keptSignUp, logInAsNewcomer } from '../newAccount'
import { TRACKING_EVENTS } from '../tracking'
import { newProfessional, placeOfDevice, type Registered } from './newProfessional'

/** Slightly longer than the welcome message is shown. */
const welcomeMs = 2000

export function useRegistration() {
  const [route, router] = [useRoute(), useRouter()]
  // Read at set-up, while the address is still the one the visitor arrived with. It is stored in
  // the record.
  const originURL = location.href
  const form = reactive({ business: '', email: '', password: '', terms: false })
  const isPreparing = ref(false)

  // If the registration was interrupted after the login was created, the form is filled in again and the login is
  // used.
  watch(
    isNewcomer,
    (is) => is && Object.assign(form, keptSignUp(), { email: currentUser()!.emails[0]!.address }),
    { immediate: true },
  )

  const email = () => form.email.trim().toLowerCase()
  // A newcomer already has a login, so his password isn't checked again.
  const checks = () => ({
    format_email: isRegistrationEmail(email()),
    password: isNewcomer() || form.password.length >= shortestPassword,
    terms: form.terms,
  })

  function track(all: Record<string, boolean>): void {
    const properties = {
      Business_Name: form.business,
      Email: email(),
      Language: getLocaleName(getAppliedLanguage()),
    }
    // The checks are passed on only if at least one has failed.
    const failed = Object.values(all).includes(false) ? all : undefined
    analyticsTrack(TRACKING_EVENTS.register.PRO_Register_Create_Account_Click, properties, failed)
  }

  /** Called whenever the button is pressed, even if the form is not valid. */
  function tried(): void {
    if (!form.terms)
      void quelvoSwal({
        text: t('clients.clientside.swal.ACCEPTTERMSWARN'),
        icon: 'warning',
        buttons: { confirm: { text: t('dashboard.swal.OK'), closeModal: true, type: 'primary' } },
      })
    // A valid form isn't reported here, because `register` does so once the server has been asked.
    if (Object.values(checks()).includes(false)) track(checks())
  }

  const register = useAction(async () => {
    if (!form.terms) return
    const [address, { password }] = [email(), form]
    const { business, subdomain: wish } = businessOf(form.business, address)
    const ipinfo = await placeOfDevice()
    const subdomain = await freeSubdomain(wish)
    // A newcomer's address is already taken by his own login, so the server isn't asked about it.
    // The answer is used for tracking only.
    const isNew = isNewcomer() || (await qvCall('user.validEmailNotExists', { email: address }))
    track({ ...checks(), check_valid_subdomain: true, check_valid_email: isNew })
    if (!isNewcomer()) await createLogin(address, password)
    isPreparing.value = true
    try {
      // A failed login ends the registration here, and `finally` still resets `isPreparing`.
      if (!isNewcomer() && !(await loggedIn(address, password))) return
      await createRecord({ business, email: address, subdomain, ipinfo, originURL_pexo: originURL })
      showDone(t('clients.clientside.swal.WELCOME'), t('clients.clientside.swal.COMPLETEDATA'))
      await new Promise((resolve) => setTimeout(resolve, welcomeMs))
      await router.replace({ name: 'completeProfileProfessionals' })
    } finally {
      isPreparing.value = false
    }
  })

  async function createLogin(address: string, password: string): Promise<void> {
    // Kept before the login is created, so that an interruption between the two steps leaves
    // something to fill the form with.
    await keepSignUp({ business: form.business, terms: true }, { business: true })
    await createStaffLogin(address, password)
  }

  async function loggedIn(address: string, password: string): Promise<boolean> {
    try {
      await logInAsNewcomer(address, password)
      return true
    } catch (error) {
      toastFailure(error)
      // The login exists by now, so another try at registering would create it twice. The user is
      // sent to log in instead.
      await router.replace({ name: 'loginPexo' })
      return false
    }
  }

  async function createRecord(about: Registered): Promise<void> {
    identifyHubspotUserEmail(about.email)
    // A `source` of "ads" in the query becomes "ADS".
    const professional = newProfessional(about, String(route.query.source).toUpperCase())
    await qvCall('createProfessional', professional, about.email, 'professional', getAppliedLanguage())
    updateHBDataMin(about.email, about.business)
    // Reached only if the record was created, so the code survives a failed try.
    Session.clear('promoCode')
  }

  return { form, checks, isPreparing, tried, register }
}

/** The wish itself, unless somebody has it. */
const freeSubdomain = async (wish: string): Promise<string> =>
  (await qvCall('checkSubdomainV2', wish)) ? wish : API_PROFESSIONAL.calculateSubdomainName(wish)
