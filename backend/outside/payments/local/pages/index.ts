/*
 * Serves the local provider's pages over HTTP and carries out what people do on them. The handler
 * reads the request into a visit, computes one answer inside the service's run and then sends it
 * as a page, a PDF or a redirect. The first part of the path chooses the kind of page, and the
 * next is the key that finds the account, invoice or checkout without a login. A sent form opens
 * an account or pays. Payments are reported through `onPaid` within the same run, before the
 * answer goes out.
 */
import type { IncomingMessage } from 'node:http'
import { Refusal, refuse } from '@/records'
import { isOwed, toSeconds, type ProviderSubscription } from '@/records/sales/provider'
import { digest } from '@/store'
import { Attempts } from '@backend/access'
import { minuteMs, type Context } from '@backend/engine'
import { addressOf } from '@backend/engine/connections/gate'
import type { Handler } from '@backend/engine/connections/server'
import type { Service } from '@backend/engine/service'
import type { Checkout } from '../../provider'
import { localProvider } from '..'
import { countries, openAccount, type Applicant } from '../accounts'
import { isOpen, payCheckout } from '../checkouts'
import { ledgerOf, pagesPath } from '../ledger'
import { payWithNewCard } from '../subscriptions'
import {
  accountPage,
  checkoutPage,
  closedCheckoutPage,
  invoicePage,
  invoicePdf,
  onboardingPage,
  page,
} from './views'
import { wordsFor, type Words } from './words'

/**
 * Kept at module level, so that the count for an address lasts from one request to the next.
 */
const accountsOpened = new Attempts(30, minuteMs)
/**
 * In characters of the encoded body, before it is parsed.
 */
const longestForm = 4000

interface Visit {
  url: URL
  address: string
  words: Words
  /** The form that was sent, if any. */
  form?: URLSearchParams
}

type Answer = { html: string } | { pdf: Buffer; name: string } | { goTo: string }

/** Called when a payment was made on the provider's own pages. */
interface OnPaid {
  invoice(context: Context, subscription: ProviderSubscription): void
  checkout(context: Context, checkout: Checkout): void
}

/** The pages that people see at the provider: opening an account, the account, an invoice, a checkout. */
export function localPaymentPages(service: Service, onPaid: OnPaid): Handler {
  function answerTo(context: Context, visit: Visit): Answer {
    const path = visit.url.pathname.slice(pagesPath.length)
    // For '/local-payments/invoices/k1.pdf' the remaining path is '/invoices/k1.pdf', which splits
    // into '', 'invoices' and 'k1.pdf'. The first piece is skipped.
    const [, room, key = ''] = path.split('/')
    if (path === '/express/oauth/authorize') return onboarding(context, visit)
    if (room === 'accounts') return account(context, visit, key)
    if (room === 'checkout') return checkout(context, visit, key, onPaid)
    return room === 'invoices' ? invoice(context, visit, key, onPaid) : refuse('not-found')
  }

  return async (request, response) => {
    // Other requests are given back with false before their body is read.
    if (!request.url?.startsWith(`${pagesPath}/`)) return false
    const words = wordsFor(request.headers['accept-language'])
    // Without 'no-store', a browser could show an old state, such as an invoice as open after it
    // was paid.
    const send = (status: number, type: string, body: string | Buffer) =>
      response.writeHead(status, { 'content-type': type, 'cache-control': 'no-store' }).end(body)
    try {
      const visit = {
        url: new URL(request.url, `http://${request.headers.host}`),
        address: addressOf(request, service.settings),
        words,
        form: await formOf(request),
      }
      const answer = await service.run((context) => answerTo(context, visit))
      // 303 makes the browser fetch the target with GET, so reloading that page doesn't send the
      // form again.
      if ('goTo' in answer) response.writeHead(303, { location: answer.goTo }).end()
      else if ('pdf' in answer) {
        response.setHeader('content-disposition', `attachment; filename="${answer.name}"`)
        send(200, 'application/pdf', answer.pdf)
      } else send(200, 'text/html; charset=utf-8', answer.html)
    } catch (error) {
      // Every refusal gives the same 404 page, whatever its reason, including that of a form that
      // is too long. Other errors go on to the caller.
      if (!(error instanceof Refusal)) throw error
      send(404, 'text/html; charset=utf-8', page(words, words.NOT_FOUND))
    }
    return true
  }
}

async function formOf(request: IncomingMessage): Promise<URLSearchParams | undefined> {
  if (request.method !== 'POST') return undefined
  let body = ''
  // The length is checked at each piece, so reading stops once the limit is passed and not only
  // after the whole body.
  for await (const piece of request) if ((body += piece).length > longestForm) refuse('too-large')
  return new URLSearchParams(body)
}

function onboarding(context: Context, { url, address, words, form }: Visit): Answer {
  const given = url.searchParams.get('redirect_uri') ?? ''
  const back = URL.canParse(given) ? new URL(given) : refuse('not-found')
  // Only addresses of the application are allowed. Otherwise a link could lead people, with their account's code, to
  // a stranger's site.
  const isOurs = back.origin === new URL(context.rootUrl).origin || back.host === url.host
  // Equal hosts don't imply equal schemes, so the scheme is checked separately.
  if (!isOurs || !back.protocol.startsWith('http')) refuse('not-found')
  // A query in the given address is dropped: '/connect?a=1' becomes '/connect?code=…&state=…'. The
  // state goes back unchanged, so that the application can match the answer to its request.
  const backWith = (outcome: object) =>
    `${back.origin}${back.pathname}?${new URLSearchParams({ ...outcome, state: url.searchParams.get('state') ?? '' })}`

  if (!form) {
    const email = url.searchParams.get('stripe_user[email]') ?? ''
    return { html: onboardingPage(words, email, backWith({ error: 'access_denied' })) }
  }
  const { name = '', email = '', country = '' } = Object.fromEntries(form)
  // Must come before the cast to `Applicant`, since `openAccount` looks the country up unchecked.
  // An inherited name such as 'toString' is refused too.
  if (!Object.hasOwn(countries, country)) refuse('invalid-argument')
  // Comes after the country check, so a form refused for its country isn't counted.
  accountsOpened.use(address, context.now)
  return { goTo: backWith({ code: openAccount(context, { name, email, country } as Applicant) }) }
}

function account(context: Context, { words }: Visit, key: string): Answer {
  // Compares digests, as the account holds no key. A visit doesn't use the link up: it works until
  // its time is over or a newer link replaces it.
  const opens = { 'login.hash': digest(key), 'login.until': { $gt: toSeconds(context.now) } }
  const { _id, name } = context.backendOnly['payments.accounts'].findOne(opens) ?? refuse('not-found')
  return { html: accountPage(words, name, localProvider(context).account(_id)) }
}

function invoice(context: Context, { url, words, form }: Visit, file: string, onPaid: OnPaid): Answer {
  const key = file.replace(/\.pdf$/, '')
  const found = context.backendOnly['payments.invoices'].findOne({ key }) ?? refuse('not-found')
  const ledger = ledgerOf(context, found.account)
  const seller = ledger.account().name
  if (key !== file) return { pdf: invoicePdf(words, seller, found), name: `${found.number}.pdf` }
  if (!form) return { html: invoicePage(words, seller, found) }
  // The invoice is looked up for each request, so a form sent again after the payment finds
  // nothing owed and only leads back to the page.
  if (isOwed(found)) onPaid.invoice(context, payWithNewCard(ledger, found))
  return { goTo: url.pathname }
}

function checkout(context: Context, { words, form }: Visit, id: string, onPaid: OnPaid): Answer {
  const found = context.backendOnly['payments.checkouts'].findOne({ id }) ?? refuse('not-found')
  const ledger = ledgerOf(context, found.account)
  // Must come before the check with `isOpen`, which a completed checkout fails: a buyer who
  // returns after paying would otherwise see the closed page.
  if (found.status === 'complete') return { goTo: found.success_url }
  if (!isOpen(ledger, found)) return { html: closedCheckoutPage(words, found) }
  // Without a form nothing is charged and the plain page is shown. With one, the page comes back
  // only if the card was declined, and then says so.
  if (!form || !payCheckout(ledger, found, form.get('card') ?? ''))
    return { html: checkoutPage(words, ledger.account().name, found, form !== undefined) }
  onPaid.checkout(context, found)
  return { goTo: found.success_url }
}
