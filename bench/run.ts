import { liveQueryRows } from './liveQueries'

for (const { name, result } of liveQueryRows()) console.log(`${name.padEnd(40)} ${result}`)
