import { randomId } from '@/store'
import { day, firstDay, open, task } from './tasks'

/** Filling and starting each run in a process of their own, so that their use of memory can be told apart. */
const [step, folder, amount] = process.argv.slice(2) as ['fill' | 'start', string, string]
const { records, write, close } = open(folder)
const milliseconds = performance.now()

if (step === 'fill') {
  const professionals = Array.from({ length: 100 }, randomId)
  const clients = Array.from({ length: 4000 }, randomId)
  for (let days = 0; records.CalEvents.size < Number(amount); days++) {
    const date = new Date(firstDay + days * day)
    write(() => clients.forEach((id, i) => records.CalEvents.insert(task(id, professionals[i % 100]!, date))))
  }
}

const megabytes = process.resourceUsage().maxRSS / 1024
console.log(JSON.stringify({ tasks: records.CalEvents.size, milliseconds, megabytes }))
close()
