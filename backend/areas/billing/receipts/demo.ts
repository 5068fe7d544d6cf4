/*
 * Fills the demo with receipts by calling saveReceipt in the leader's name, so the totals, names
 * and issuer are worked out there and not here. A fixed set of sales is cycled through by place,
 * together with the clients and the payment methods, while the dates go back three days at a time.
 */
import type { Professional } from '@/records'
import { PAY_METHODS, type ReceiptLine } from '@/records/receipts'
import type { Demo } from '@backend/demo'

interface Sale {
  products: ReceiptLine[]
  disscount?: { name: string; value: string }
  information?: string
}

const line = (quantity: number, name: string, price: string) => ({
  name,
  quantity: `${quantity}`,
  price,
  tax: '21',
})

// prettier-ignore
const sales: Sale[] = [
  { products: [line(4, 'Entrenamiento personal, 60 min', '42'), line(1, 'Valoración inicial', '35'), line(2, 'Banda elástica', '9')], disscount: { name: 'Bienvenida', value: '10' }, information: 'Las sesiones se pueden usar durante tres meses. ¡Gracias por entrenar con nosotros!' },
  { products: [line(1, 'Bono 10 entrenamientos personales', '380')] },
  { products: [line(2, 'Clase suelta de pilates', '14')] },
  { products: [line(1, 'Consulta de nutrición', '55')], information: 'Incluye una revisión a los quince días.' },
  { products: [line(1, 'Taller de movilidad', '25'), line(1, 'Rodillo de espuma', '19.95')] },
  { products: [line(1, 'Clases en grupo del mes', '60')], disscount: { name: 'Familia', value: '15' } },
  { products: [line(1, 'Estudio de composición corporal', '30')] },
]

/** What was paid at the studio's desk: a receipt every few days, of which some of the latest are still open. */
export function fillReceipts(demo: Demo): void {
  const { store, teams } = demo
  const write = (leader: Professional, count: number) => {
    const clients = store.Clients.find({ 'subscriptionData.professionalId': leader._id })
    for (let place = 0; place < count; place++) {
      // The offsets run -1, -4, -7 and so on, down to -100 for the coach's 34th receipt.
      const date = demo.day(-1 - 3 * place)
      // Only clients who were created before the date can be named, so no receipt is older than
      // its client.
      const regulars = clients.filter(({ createdAt }) => createdAt < date).slice(0, 9)
      const client = regulars[place % regulars.length]
      // Without regulars, `place % 0` is NaN and the lookup gives undefined. Later places have
      // still earlier dates and would find nobody either, so the loop can end here.
      if (!client) return
      demo.as(leader, date).call('saveReceipt', {
        receipt: {
          disscount: { name: '', value: '' },
          ...sales[place % sales.length]!,
          clientId: client._id,
          date,
          payMethod: PAY_METHODS[place % PAY_METHODS.length]!,
          state: [1, 2, 9].includes(place) ? 'pending' : 'payed',
        },
      })
    }
  }
  write(teams.coach, 34)
  write(teams.rival, 2)
}
