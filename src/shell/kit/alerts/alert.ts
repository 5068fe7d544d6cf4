import { hasLeftPage } from '@/shell/acts/acts'
import { t } from '@/shell/language'
import { show, type OpenedDialog } from '../dialogs/dialogs'
import GenericAlert from './genericAlert.vue'
import { toast } from './toasts'

export interface AlertOptions {
  title?: string
  /** Markup, as are `attention` and `list`; whatever a person has typed is `escaped` before it goes in. */
  text?: string
  textClass?: string
  attention?: string
  list?: string[]
  listClass?: string
  icon?: AlertIcon
  /** By their ids, in the order in which they stand. `confirm` waits until the form is filled in. */
  buttons?: Record<string, AlertButton> | false
  /** "row" gives each button a line of its own. */
  buttonStyle?: string
  buttonsPosition?: 'start' | 'center' | 'end' | 'between' | 'around'
  /** After so many milliseconds an alert without buttons goes by itself. */
  timer?: number
  /** False: only a button closes it. */
  showCancelButton?: boolean
  form?: AlertFormField[]
}

type AlertIcon = 'info' | 'success' | 'warning' | 'error'

export interface AlertButton {
  text: string
  value?: unknown
  type?: 'primary' | 'secondary' | 'critical' | 'flat'
  /** False leaves the alert open, for the next one to take its place. */
  closeModal?: boolean
  /** Done before the answer, while the alert stays and shows that it is busy. After a failure there is another try. */
  work?: () => unknown
  /** Its line among buttons in "row" style, lowest first. */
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
  /** What a radio stands for. */
  value?: string
  helperText?: string
  options?: { value: string; label: string }[]
  errorMessage?: string
  /** The id of the field that has to be valid, or to have the `parentValue`, before this one can be used. */
  parentId?: string
  parentValue?: string
}

/** The value of the button pressed; beside what was entered when there is a form. */
export type AlertResult<Options extends AlertOptions = AlertOptions> = Options extends {
  form: AlertFormField[]
}
  ? { result: unknown; formData: Record<string, string> }
  : unknown

export interface Question extends Pick<AlertOptions, 'text' | 'textClass' | 'attention' | 'list' | 'icon'> {
  title: string
  /** What the buttons say. */
  confirm?: string
  cancel?: string
  /** For what cannot be undone. */
  danger?: boolean
  /** Where it is the no that has to stand out. */
  dangerousNo?: boolean
  /** What a yes sets off. The question stays until it is done, and only then is the answer known. */
  work?: () => unknown
}

let current: OpenedDialog | undefined

/** Shows the alert and brings the answer of the first button pressed; one that is merely closed never answers. */
export function quelvoSwal<Options extends AlertOptions>(options?: Options): Promise<AlertResult<Options>> {
  const plain: AlertOptions = {
    icon: 'info',
    buttons: { confirm: closing(t('dashboard.swal.OK'), true, 'primary') },
  }
  return new Promise((resolve) => {
    showAlert(options ?? plain, { ofPage: false, answered: resolve as (answer: unknown) => void })
  })
}

/** Says something that stays until it has been read. The text is markup. */
export function showMessage(text: string, more?: Pick<AlertOptions, 'title' | 'icon'>): void {
  void quelvoSwal({ text, ...more, buttons: { confirm: closing(t('dashboard.swal.OK'), true, 'primary') } })
}

/** Says that something is done, and goes by itself. */
export function showDone(title: string, text?: string, timer = 1500): void {
  void showDoneAndWait(title, text, timer)
}

/** The same where something is to follow it: resolved when it has gone. Whoever is at something else goes on writing. */
export async function showDoneAndWait(title: string, text: string | undefined, timer: number): Promise<void> {
  if (hasLeftPage()) toast(wordsIn(text ?? title), 'success')
  else await showAlertAndWait({ title, text, icon: 'success', buttons: false, timer })
}

function wordsIn(markup: string): string {
  const template = document.createElement('template')
  template.innerHTML = markup
  return template.content.textContent ?? ''
}

/** Resolved when the alert has gone, however it was closed. */
export function showAlertAndWait(options: AlertOptions): Promise<void> {
  return new Promise((closed) => showAlert(options, { ofPage: false, answered() {}, closed }))
}

/** Asks before something happens; closing the question means no. */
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
 * The value of the button pressed, or nothing when the question is merely closed. Whoever asked goes on when it is
 * gone, and the focus back where it came from.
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
  /** Called after an answer, too. */
  closed?(): void
}

/** There is one alert at a time: the next takes the place of the last, whose timer ends with it. */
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

/** Screen readers are cut short when the focus goes on, so browsers that can do it tell them the words once more. */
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
