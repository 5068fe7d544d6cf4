import { backendRows } from './backend'
import { clientListRows } from './clientList'
import { firstPageRows } from './firstPage'
import { liveQueryRows } from './liveQueries'
import type { Row } from './measure'

const print = (rows: Row[]) => rows.forEach(({ name, result }) => console.log(`${name.padEnd(42)} ${result}`))

print(liveQueryRows())
print(await backendRows())
print(await clientListRows())
print(await firstPageRows())
process.exit(0)
