import { hasLeftPage } from '@/shell/acts/acts'
import { t } from '@/shell/language'
import { show, type OpenedDialog } from '../dialogs/dialogs'
import GenericAlert from './genericAlert.vue'
import { takeBackToast, toast } from './toasts'

export interface AlertOptions {
  title?: string
  /** HTML, as are `attention` and `list`: pass everything that users have typed through `escaped` first. */
  text?: string
  textClass?: string
  attention?: string
  list?: string[]
  listClass?: string
  icon?: AlertIcon
  /** The buttons by id, in the order shown. `confirm` is disabled until the form is filled in. */
  buttons?: Record<string, AlertButton> | false
  /** "row" puts each button on its own line. */
  buttonStyle?: string
  buttonsPosition?: 'start' | 'center' | 'end' | 'between' | 'around'
  /** Milliseconds after which the alert closes by itself; only without buttons. */
  timer?: number
  /** False: the alert can only be closed by one of its buttons. */
  showCancelButton?: boolean
  form?: AlertFormField[]
}

type AlertIcon = 'info' | 'success' | 'warning' | 'error'

export interface AlertButton {
  text: string
  value?: unknown
  type?: 'primary' | 'secondary' | 'critical' | 'flat'
  /** False leaves the alert open until the next one replaces it. */
  closeModal?: boolean
  /** Runs before the alert answers, which stays open and busy meanwhile. After a failure the user can try again. */
  work?: () => unknown
  /** The position among buttons in "row" style, lowest first. */
  orderOnMobile?: number
}

export interface AlertFormField {
  id: string
  name: string
  type: 'text' | 'password' | 'email' | 'number' | 'tel' | 'radio' | 'textarea' | 'select'
  className?: string
  label?: string
  required?: boolean
  placeholder?: string
  minLength?: number
  maxLength?: number
  rows?: number
  /** The value of a radio button. */
  value?: string
  helperText?: string
  options?: { value: string; label: string }[]
  errorMessage?: string
  /** The id of the field that has to be valid, or to have the `parentValue`, before this one can be used. */
  parentId?: string
  parentValue?: string
}

/** The value of the button pressed. With a form, an object that also has the values entered. */
export type AlertResult<Options extends AlertOptions = AlertOptions> = Options extends {
  form: AlertFormField[]
}
  ? { result: unknown; formData: Record<string, string> }
  : unknown

export interface Question extends Pick<AlertOptions, 'text' | 'textClass' | 'attention' | 'list' | 'icon'> {
  title: string
  /** The texts of the buttons. */
  confirm?: string
  cancel?: string
  /** For actions that can't be undone: the "yes" button is red. */
  danger?: boolean
  /** Highlights the "no" button instead, where "no" is the dangerous answer. */
  dangerousNo?: boolean
  /** Runs after a "yes". The question stays open until the work is done, and only then answers. */
  work?: () => unknown
}

let current: OpenedDialog | undefined

/**
 * Shows the alert and resolves with the value of the button pressed. If the alert is closed in another way, the
 * promise never settles: use `answerTo` where something has to follow.
 */
export function quelvoSwal<Options extends AlertOptions>(options?: Options): Promise<AlertResult<Options>> {
  const plain: AlertOptions = {
    icon: 'info',
    buttons: { confirm: closing(t('dashboard.swal.OK'), true, 'primary') },
  }
  return new Promise((resolve) => {
    showAlert(options ?? plain, { ofPage: false, answered: resolve as (answer: unknown) => void })
  })
}

/** Shows a message that stays until the user closes it. The text is HTML. */
export function showMessage(text: string, more?: Pick<AlertOptions, 'title' | 'icon'>): void {
  void quelvoSwal({ text, ...more, buttons: { confirm: closing(t('dashboard.swal.OK'), true, 'primary') } })
}

/** Shows that something is done. The message closes by itself. */
export function showDone(title: string, text?: string, timer = 1500): void {
  void showDoneAndWait(title, text, timer)
}

/**
 * Like `showDone`, but resolves when the message has closed. A user who has already gone to another page gets a toast
 * instead, which doesn't interrupt what they are doing there.
 */
export async function showDoneAndWait(title: string, text: string | undefined, timer: number): Promise<void> {
  // A message from an earlier try, that not everything was sent, would contradict this one.
  takeBackToast(t('kit.draft.ENTERED_SINCE'))
  if (hasLeftPage()) toast(wordsIn(text ?? title), 'success')
  else await showAlertAndWait({ title, text, icon: 'success', buttons: false, timer })
}

function wordsIn(markup: string): string {
  const template = document.createElement('template')
  template.innerHTML = markup
  return template.content.textContent ?? ''
}

/** Shows an alert and resolves when it has closed, in whatever way. */
export function showAlertAndWait(options: AlertOptions): Promise<void> {
  return new Promise((closed) => showAlert(options, { ofPage: false, answered() {}, closed }))
}

/** Asks a yes-or-no question. Closing it means no. */
export async function confirmed({
  confirm,
  cancel,
  danger,
  dangerousNo,
  work,
  ...options
}: Question): Promise<boolean> {
  const buttons = {
    cancel: closing(cancel ?? t('dashboard.swal.CANCEL'), false, dangerousNo ? 'critical' : 'secondary'),
    confirm: {
      ...closing(confirm ?? t('dashboard.swal.CONFIRM'), true, danger ? 'critical' : 'primary'),
      work,
    },
  }
  return (await answerTo({ icon: 'warning', ...options, buttons })) === true
}

/**
 * The title of a question that comes only after an answer of the backend: "Iker Sanz: Are you sure?". On a slow
 * connection the user may have opened another client's page by then, and would take the question to be about them.
 */
export function titleAbout(name: string | undefined, title = t('dashboard.swal.SURE')): string {
  return name ? `${name}: ${title}` : title
}

/**
 * Resolves with the value of the button pressed, or with `undefined` if the alert is closed in another way. It does
 * so only after the alert has closed.
 */
export function answerTo(options: AlertOptions): Promise<unknown> {
  let answer: unknown
  return new Promise((resolve) => {
    showAlert(options, {
      ofPage: true,
      answered: (value) => (answer = value),
      closed: () => resolve(answer),
    })
  })
}

function closing(text: string, value: boolean, type: AlertButton['type']): AlertButton {
  return { text, value, type, closeModal: true }
}

interface Outcome {
  ofPage: boolean
  answered(answer: unknown): void
  /** Called when the alert has closed, also after an answer. */
  closed?(): void
}

/** Shows an alert in place of the one that is open: there is only one at a time. */
function showAlert(options: AlertOptions, { ofPage, answered, closed }: Outcome): void {
  current?.close()
  let timer: ReturnType<typeof setTimeout> | undefined
  const alert = show(
    GenericAlert,
    { options, onAnswer: answered },
    {
      ofPage,
      closed() {
        clearTimeout(timer)
        closed?.()
      },
    },
  )
  current = alert
  const hasButtons = Object.keys(options.buttons || {}).length > 0
  if (options.timer && !hasButtons) timer = setTimeout(() => passAway(alert), options.timer)
}

/**
 * Closes an alert whose time is over. Screen readers stop reading it when the focus moves on, so its text is
 * announced once more in browsers that support `ariaNotify`.
 */
function passAway(alert: OpenedDialog): void {
  const said = document.getElementById('genericAlert')?.innerText
  alert.close()
  if (said) document.ariaNotify?.(said)
}

declare global {
  interface Document {
    ariaNotify?(words: string): void
  }
}
