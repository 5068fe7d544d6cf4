// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { Refusal } from '@/records'
import { uploadFile } from '../files/uploadFile'
import { startTake, type Take } from './take'
import VoiceNotes from './voiceNotes.vue'

// Without a microphone or a server here, both modules are replaced, and each test decides what
// their functions return.
vi.mock('./take')
vi.mock('../files/uploadFile')

/**
 * A take without sound. Tests set `seconds` and `bytes` by hand to imitate a recording that goes
 * on.
 */
function take(): Take {
  return {
    seconds: ref(0),
    bytes: ref(0),
    pause: vi.fn(async () => {}),
    resume: vi.fn(async () => {}),
    finish: vi.fn(() => new Blob()),
    release: vi.fn(),
  }
}

/**
 * Mounts the dialog. Without `post` its last button is "attach", with `post` it is "send".
 */
function open(sendAtOnce = false, post?: () => Promise<void>) {
  const dialog = mount(VoiceNotes, { props: { meta: { from: 'coach' }, sendAtOnce, post } })
  const button = (name: string) => dialog.findAll('button').find((each) => each.text() === name)
  const press = async (name: string) => {
    await button(name)!.trigger('click')
    // Starting and uploading are asynchronous, so the buttons only show the new state after this.
    await flushPromises()
  }
  /** The texts of the enabled buttons. */
  const offered = () =>
    dialog
      .findAll('button')
      .filter((each) => each.text() && each.attributes('disabled') === undefined)
      .map((each) => each.text())
  return { dialog, press, offered }
}

// A reset also drops results that were queued but not used, and the counted calls, on which
// `toHaveBeenCalledOnce` relies.
beforeEach(() => {
  vi.mocked(startTake).mockReset()
  vi.mocked(uploadFile).mockReset()
})

/**
 * The buttons are found by the keys of their texts, which they show here instead of a translation.
 */
const [record, pause, goOn, finish, attach, send] = [
  'modals.voicenotes.RECORD',
  'profileprof.complete.PAUSE',
  'profileprof.complete.CONTINUE',
  'modals.voicenotes.FINISH',
  'modals.voicenotes.ATTACH',
  'clients.clientside.information.SEND',
]

test('what can be pressed follows the take; a new one replaces the old', async () => {
  const first = take()
  vi.mocked(startTake).mockResolvedValueOnce(first).mockResolvedValueOnce(take())
  const { dialog, press, offered } = open()
  expect(offered()).toEqual([record])
  await press(record)
  expect(offered()).toEqual([pause, finish])
  await press(pause)
  expect(offered()).toEqual([goOn, finish])
  await press(goOn)
  first.seconds.value = 75.4
  await press(finish)
  expect(offered()).toEqual([record, attach])
  await press(record)
  expect(offered()).toEqual([pause, finish])
  // The player of the first take must be gone while the second is running.
  expect(dialog.find('audio').exists()).toBe(false)
})

test('a refused microphone leaves it ready for another try, without a message', async () => {
  vi.mocked(startTake).mockRejectedValue(new Error())
  const { dialog, press, offered } = open()
  await press(record)
  expect(dialog.find('[role=alert]').exists()).toBe(false)
  expect(offered()).toEqual([record])
})

test('leaving lets go of the microphone, also of one that is granted later', async () => {
  const [running, late] = [take(), take()]
  vi.mocked(startTake).mockResolvedValueOnce(running)
  const first = open()
  await first.press(record)
  first.dialog.unmount()
  expect(running.release).toHaveBeenCalled()

  // Here the dialog closes while the request for the microphone is still open. The take that
  // arrives afterwards has no dialog to end it, so it must be released at once.
  const second = open()
  let grant!: (take: Take) => void
  vi.mocked(startTake).mockReturnValueOnce(new Promise((resolve) => (grant = resolve)))
  await second.press(record)
  second.dialog.unmount()
  grant(late)
  await flushPromises()
  expect(late.release).toHaveBeenCalled()
})

test('a take that could not be sent is still there', async () => {
  const spoken = take()
  spoken.seconds.value = 75.4
  vi.mocked(startTake).mockResolvedValue(spoken)
  vi.mocked(uploadFile).mockRejectedValueOnce(new Refusal('upload-failed'))
  // With `sendAtOnce`, finishing uploads straight away. After the refusal the button to attach
  // appears, so that the same take can be sent again.
  const { dialog, press, offered } = open(true)
  await press(record)
  await press(finish)
  expect(dialog.find('[role=alert]').exists()).toBe(true)
  expect(offered()).toEqual([record, attach])

  vi.mocked(uploadFile).mockResolvedValueOnce({ _id: 'file' } as never)
  await press(attach)
  // 75.4 seconds become "01:15": one minute and 15 whole seconds. The same text goes into the meta
  // data of the upload.
  expect(dialog.emitted('close')).toEqual([[{ type: 'audio', id: 'file', duration: '01:15' }]])
  expect(vi.mocked(uploadFile).mock.lastCall?.[2]).toEqual({ from: 'coach', duration: '01:15' })
})

test('a note that is refused stays, and is not uploaded twice', async () => {
  vi.mocked(startTake).mockResolvedValue(take())
  // Only one upload has a result. A second one would give `undefined`, and the id expected at the
  // end would be missing.
  vi.mocked(uploadFile).mockResolvedValueOnce({ _id: 'file' } as never)
  // Only the first call of `post` is refused, so the second press on "send" succeeds with the file
  // that is already uploaded.
  const { dialog, press } = open(false, vi.fn().mockRejectedValueOnce(new Refusal('chat-limit-reached')))
  for (const button of [record, finish, send]) await press(button)
  expect(dialog.find('[role=alert]').exists()).toBe(true)
  expect(dialog.emitted('close')).toBeUndefined()
  await press(send)
  expect(dialog.emitted('close')).toMatchObject([[{ id: 'file' }]])
  expect(uploadFile).toHaveBeenCalledOnce()
})

test('a take ends by itself before it would be too large to send', async () => {
  const long = take()
  vi.mocked(startTake).mockResolvedValue(long)
  const { press, offered } = open()
  await press(record)
  // Nobody presses "finish": the growing size alone has to end the take, and what was recorded can
  // still be attached.
  long.bytes.value = 30 * 1024 * 1024
  await flushPromises()
  expect(offered()).toEqual([record, attach])
})
