import { t } from '@/shell/language'
import { push, type OpenedDialog } from './dialogs'
import GenericAlert from './genericAlert.vue'

export interface AlertOptions {
  title?: string
  /** Markup; a text typed by people is `escaped` before it is put in. */
  text?: string
  textClass?: string
  attention?: string
  list?: string[]
  listClass?: string
  icon?: 'info' | 'success' | 'warning' | 'error'
  /** By their ids, in the order of their keys; while a form is not filled in, `confirm` waits. */
  buttons?: Record<string, AlertButton> | false
  /** "row": each button on its own line. */
  buttonStyle?: string
  buttonsPosition?: string
  /** Milliseconds until an alert without buttons goes by itself. */
  timer?: number
  /** False: only a button closes it. */
  showCancelButton?: boolean
  form?: AlertFormField[]
}

export interface AlertButton {
  text: string
  value?: unknown
  type?: 'primary' | 'secondary' | 'critical' | 'flat'
  closeModal?: boolean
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
  value?: string
  helperText?: string
  options?: { value: string; label: string }[]
  errorMessage?: string
  parentId?: string
  parentValue?: string
}

export type AlertResult = unknown

let current: { dialog: OpenedDialog; timer?: ReturnType<typeof setTimeout> } | undefined

/** Shows the alert and brings the value of the button pressed; an alert that is merely closed never answers. */
export function quelvoSwal<Result = AlertResult>(options?: AlertOptions): Promise<Result> {
  return new Promise((resolve) => showAlert(options, resolve as (result: unknown) => void, () => undefined))
}

export interface Question {
  title: string
  text?: string
  icon?: AlertOptions['icon']
  /** What happens on yes, in a word or two. */
  confirm?: string
  cancel?: string
  /** For what cannot be undone. */
  danger?: boolean
}

/** Asks before something happens; closing the question means no. */
export function confirmed({ title, text, icon, confirm, cancel, danger }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const buttons: Record<string, AlertButton> = {
      cancel: {
        text: cancel ?? t('dashboard.swal.CANCEL'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: {
        text: confirm ?? t('dashboard.swal.CONFIRM'),
        value: true,
        type: danger ? 'critical' : 'primary',
        closeModal: true,
      },
    }
    showAlert(
      { title, text, icon: icon ?? 'warning', buttons },
      (result) => resolve(result === true),
      () => resolve(false),
    )
  })
}

/** There is one alert: a new one takes the place of the last, with its timer. */
function showAlert(
  options: AlertOptions = {
    icon: 'info',
    buttons: { confirm: { text: t('dashboard.swal.OK'), value: true, type: 'primary', closeModal: true } },
  },
  answer: (result: unknown) => void,
  dismissed: () => void,
): void {
  current?.dialog.close()
  const dialog = push(GenericAlert, { options, onAnswer: answer }, () => {
    clearTimeout(alert.timer)
    if (current === alert) current = undefined
    dismissed()
  })
  const alert: NonNullable<typeof current> = { dialog }
  current = alert
  const hasButtons = Object.keys(options.buttons || {}).length > 0
  if (options.timer && !hasButtons) alert.timer = setTimeout(() => dialog.close(), options.timer)
}
