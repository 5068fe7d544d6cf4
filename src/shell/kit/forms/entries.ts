type Control = HTMLInputElement | HTMLTextAreaElement | HTMLSelectElement

const entered = new WeakSet<Element>()

/** Whether somebody has entered something there, which may be what it held before. */
export const isEntered = (control: Element) => entered.has(control)

/** Hears what somebody enters in a form. What he takes back again, he has not entered. */
export class FormChanges {
  /** What each control held before; nothing where that is not known. */
  private readonly before = new Map<Control, string | undefined>()
  private hasChosen = false

  get changed(): boolean {
    return (
      this.hasChosen ||
      [...this.before].some(([control, start]) => control.isConnected && held(control) !== start)
    )
  }

  /** Comes before a text changes. */
  beforeInput({ target }: Event): void {
    this.note(target as Control, held(target as Control))
  }

  input({ target, isTrusted }: Event): void {
    // Some controls send events of their own while they are drawn.
    if (!isTrusted) return
    const control = target as HTMLInputElement
    this.note(control, control.type === 'checkbox' ? String(!control.checked) : undefined)
  }

  /** A choice that no event tells of. */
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
