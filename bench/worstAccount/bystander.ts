import { Connection } from '@/realtime'
import { languages } from '@/texts'
import { Store } from '@/store'

/** Another account, in a process of its own. It calls again and again, and reports its longest wait on request. */
const [url, token] = process.argv.slice(2) as [string, string]
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))
const connection = new Connection({ url, store: new Store() })
connection.open('en')
while (!connection.connected.value) await pause(5)
await connection.login(token)

let longest = 0
let begun = performance.now()
const waited = () => (longest = Math.max(longest, performance.now() - begun))
process.on('message', () => {
  process.send!(waited())
  longest = 0
})
process.send!(0)
for (let i = 0; ; i++) {
  begun = performance.now()
  await connection.call('updateUserLanguage', [languages[i % 3]])
  waited()
  await pause(5)
}
