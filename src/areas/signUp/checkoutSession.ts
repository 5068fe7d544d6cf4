import { Session } from '@/realtime'
import type { Offer } from '@/records/signUp'
import { router } from '@/shell/pages/router'
import type { SignUpRecord } from './client/answers'
import { unfinished } from './client/unfinished'

/**
 * What the last page needs. The password is there to log the client in from that page, and is forgotten when he
 * leaves it.
 */
interface SignedUp {
  email: string
  lang: string
  password?: string
  passwordByMail?: true
}

/** What the sign-up form hands to the pages after it. None of it is kept beyond the page: it may hold a password. */
declare module '@/realtime/session' {
  interface SessionKeys {
    /** The whole form until the payment is made; once the account exists, only what the last page shows. */
    formCompleted: SignUpRecord | SignedUp
    /** The mailed key by which an invited visitor has opened his record. */
    signUpKey: string
    product: Offer
    clientSignUpTags: string[]
    /** The `product` of the link from which somebody went to log in. */
    loginSub: string
    /** The address of a professional's sample client, while he looks at what his clients see. */
    clientMailDemo: string
  }
}

Session.keep('loginSub')

export const forgetSignUp = () => Session.clear('formCompleted', 'signUpKey', 'product', 'clientSignUpTags')

router.afterEach((to, _from, failure) => {
  if (!failure && !String(to.name).startsWith('checkout')) forgetSignUp()
})

/** Whom the last page greets. */
export const whoSignedUp = () => Session.get('formCompleted')

/** The form of a visitor who is on his way to pay. */
export function filledSignUp(): SignUpRecord | undefined {
  const form = Session.get('formCompleted')
  return form && 'idSession' in form ? form : undefined
}

/**
 * Marks the unfinished sign-up as being paid while `pay` runs. If the visitor reloads the page meanwhile, he is told
 * that he may have paid already, since nothing else is known about his payment then. `pay` resolves to true once it
 * has led on to the next page.
 */
export async function whilePaying(pay: () => Promise<boolean>): Promise<boolean> {
  const note = (isPaying: boolean) => {
    if (unfinished.value) unfinished.value = { ...unfinished.value, isPaying }
  }
  note(true)
  let isPaid = false
  try {
    return (isPaid = await pay())
  } finally {
    if (isPaid) unfinished.value = null
    else note(false)
  }
}

/** Called once the account exists: of the form, only what the last page needs is kept. */
export function finishPaidSignUp(): void {
  const form = filledSignUp()
  if (!form) return
  const { email, lang, password } = form
  const isByMail = Session.get('signUpKey') !== undefined
  Session.set('formCompleted', { email, lang, ...(isByMail ? { passwordByMail: true } : { password }) })
  Session.clear('signUpKey')
}
