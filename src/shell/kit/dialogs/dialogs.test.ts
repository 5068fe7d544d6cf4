// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { defineComponent, h } from 'vue'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import DialogHost from './dialogHost.vue'
import { closeDialogsOfPage, openDialog, openedDialogs } from './dialogs'

/**
 * A component made this way is an object, not a function, so `openDialog` shows it without
 * loading.
 */
const Dialog = defineComponent({ props: { text: String }, emits: ['close'], render: () => 'Hello' })

test('a dialog that was still loading when its page was left does not open on the next one', async () => {
  const opened = openDialog(async () => ({ default: Dialog }))
  // Runs before the import has resolved, so it cancels the loading instead of closing a dialog.
  // `openDialog` then resolves with `undefined` and shows nothing.
  closeDialogsOfPage()
  expect(await opened).toBeUndefined()
  expect(openedDialogs).toEqual([])
})

test('a dialog that a page opens as it comes stays open, and that of the page before is closed', async () => {
  const pageAt = (path: string) =>
    defineComponent(() => {
      // Opened during setup, so the new page's dialog is already on the stack while the page is
      // still being changed; closing must spare it.
      void openDialog(Dialog, { text: path })
      return () => path
    })
  const routes = ['/sign-up', '/home'].map((path) => ({ path, component: pageAt(path) }))
  const router = createRouter({ history: createMemoryHistory(), routes })
  // The first page is reached before mounting, so that it is rendered at once and opens its
  // dialog.
  await router.push('/sign-up')
  mount(() => [h(RouterView), h(DialogHost)], { global: { plugins: [router] } })
  await router.push('/home')
  // Lets the new page be rendered and pending promises settle before the stack is compared.
  await flushPromises()
  expect(openedDialogs.map(({ props }) => props)).toEqual([{ text: '/home' }])
})
