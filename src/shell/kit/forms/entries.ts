type Control = HTMLInputElement | HTMLTextAreaElement | HTMLSelectElement

const entered = new WeakSet<Element>()

/** Whether the user has entered something in the control, even if its value is now the same as before. */
export const isEntered = (control: Element) => entered.has(control)

/** Tells whether a form differs from how it was opened. Text that was typed and removed again is no change. */
export class FormChanges {
  /** The value of each control before its first change; `undefined` where it is not known. */
  private readonly before = new Map<Control, string | undefined>()
  private hasChosen = false

  get changed(): boolean {
    return (
      this.hasChosen ||
      [...this.before].some(([control, start]) => control.isConnected && held(control) !== start)
    )
  }

  /** To be called on `beforeinput`, while the control still has its old text. */
  beforeInput({ target }: Event): void {
    this.note(target as Control, held(target as Control))
  }

  input({ target, isTrusted }: Event): void {
    // Some controls send such events by script while they are drawn. Those are no changes by the user.
    if (!isTrusted) return
    const control = target as HTMLInputElement
    this.note(control, control.type === 'checkbox' ? String(!control.checked) : undefined)
  }

  /** Notes a choice in a control that sends no `input` event. */
  choose(): void {
    this.hasChosen = true
  }

  forget(): void {
    this.before.clear()
    this.hasChosen = false
  }

  private note(control: Control, start: string | undefined): void {
    entered.add(control)
    if (control.type !== 'search' && !this.before.has(control)) this.before.set(control, start)
  }
}

const held = (control: Control) =>
  control.type === 'checkbox' ? String((control as HTMLInputElement).checked) : control.value
