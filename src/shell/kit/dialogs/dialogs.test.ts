// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { defineComponent } from 'vue'
import { closeDialogsOfPage, openDialog, openedDialogs } from './dialogs'

test('a dialog that was still loading when its page was left does not open on the next one', async () => {
  const Dialog = defineComponent({ render: () => 'Hello' })
  const opened = openDialog(async () => ({ default: Dialog }))
  closeDialogsOfPage()
  expect(await opened).toBeUndefined()
  expect(openedDialogs).toEqual([])
})
