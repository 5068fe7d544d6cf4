import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Server, type Socket } from 'socket.io'
import { afterEach, expect, it } from 'vitest'
import { fromJson, Store, toJson, type Called, type Doc, type Hello, type Update } from '@/store'
import { Connection } from '.'

const closing: (() => unknown)[] = []
afterEach(() => closing.splice(0).forEach((close) => close()))

/** A page and a backend that answers as the test wants it to. */
async function line(hearHello: (hello: Hello) => void, hearCall: (call: Called) => void = () => {}) {
  const http = createServer()
  const server = new Server(http)
  let socket!: Socket
  server.on('connection', (connected) => {
    socket = connected
    socket.on('hello', (text: string) => hearHello(fromJson(text) as Hello))
    socket.on('call', (text: string) => hearCall(fromJson(text) as Called))
  })
  await new Promise<void>((resolve) => http.listen(0, 'localhost', resolve))
  const store = new Store()
  const things = store.collection<Doc & { name?: string; size?: number }>('things')
  const simulate = ({ args }: Called) => things.update('one', { name: args[0] })
  const url = `http://localhost:${(http.address() as AddressInfo).port}`
  const connection = new Connection({ url, store, simulate })
  closing.push(
    () => connection.close(),
    () => server.close(),
  )
  connection.open('en')
  const send = (update: Partial<Update>) =>
    socket.emit('update', toJson({ records: [], subscriptions: [], answers: [], ...update }))
  return { connection, things, send }
}

const welcome = (number: number) => ({ number, userId: 'eva', connectionId: '' })
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 30))

it('shows nothing of what still comes for the login before', async () => {
  const greetings: number[] = []
  const { connection, things, send } = await line(({ number }) => greetings.push(number))
  await expect.poll(() => greetings).toEqual([1])
  void connection.login('token')
  await expect.poll(() => greetings).toEqual([1, 2])
  send({ welcome: welcome(1), records: [['things', 'one', { name: 'One', size: 1 }]] })
  send({ records: [['things', 'one', { size: 2 }]] })
  await aMoment()
  expect(things.all()).toEqual([])
  send({ welcome: welcome(2), records: [['things', 'one', { name: 'One', size: 3 }]] })
  await expect.poll(() => things.all()).toEqual([{ _id: 'one', name: 'One', size: 3 }])
})

it('takes back what it has shown early when the backend refuses, and keeps what others have changed', async () => {
  const calls: Called[] = []
  const { connection, things, send } = await line(
    () => send({ welcome: welcome(1), records: [['things', 'one', { name: 'One', size: 1 }]] }),
    (call) => calls.push(call),
  )
  await expect.poll(() => things.get('one')?.name).toBe('One')
  const first = connection.call('rename', ['Two'])
  const second = connection.call('rename', ['Three'])
  await expect.poll(() => calls.length).toBe(2)
  expect(things.get('one')).toMatchObject({ name: 'Three', size: 1 })
  send({
    records: [['things', 'one', { size: 2 }]],
    answers: [{ id: calls[1]!.id, error: { reason: 'no' } }],
  })
  await expect(second).rejects.toMatchObject({ reason: 'no' })
  expect(things.get('one')).toMatchObject({ name: 'Two', size: 2 })
  send({ records: [['things', 'one', { name: 'Two' }]], answers: [{ id: calls[0]!.id, result: 'done' }] })
  expect(await first).toBe('done')
  expect(things.get('one')).toMatchObject({ name: 'Two', size: 2 })
})

it('asks anew for a subscription that has failed, for all who share it', async () => {
  const { connection, send } = await line(({ number }) => send({ welcome: welcome(number) }))
  await expect.poll(() => connection.connected.value).toBe(true)
  const first = connection.subscribe('things')
  const failed = first.state.id
  send({ subscriptions: [{ id: failed, ready: false, error: 'unexpected' }] })
  await expect.poll(() => first.state.error).toBe('unexpected')

  const { state } = connection.subscribe('things')
  expect(state.id).not.toBe(failed)
  send({ subscriptions: [{ id: state.id, ready: true }] })
  await expect.poll(() => first.state).toMatchObject({ ready: true, error: undefined })
})
