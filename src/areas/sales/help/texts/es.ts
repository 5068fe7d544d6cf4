/*
 * Spanish questions and answers about charging by card, with the same keys as the English object,
 * whose type it has to satisfy. A question and its answer are separate texts linked by the ending
 * _ANSWER, so a new question needs both, in each of the three languages.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * START_ANSWER quotes «General» as the name of a screen, so it has to match what the Spanish menu
 * calls it. WITHSTRIPE stops after "con" and reads as a sentence once something is placed behind
 * it. In the PERCENTAGE_DATA texts the b tags stress the currency and must survive editing as a
 * pair. PRICES_ANSWER advises a new plan or product because an offer already in the team's
 * currency keeps its price and tax.
 */
export default {
  payments: {
    questions: {
      INTRO: 'Lo que más nos preguntan sobre cobrar con tarjeta.',
      START: '¿Qué necesito para empezar?',
      START_ANSWER:
        'Una cuenta de pagos, que creas en «General». El proveedor te pregunta quién eres y adónde enviar el dinero, y lo revisa. Cuando la aprueba, aparecen en este menú los planes, los productos y los cupones.',
      SELL: '¿Cómo pagan mis clientes?',
      SELL_ANSWER:
        'Cada plan y cada producto tiene su enlace. Quien lo abre se registra, paga con tarjeta y aparece entre tus clientes. Un plan se cobra automáticamente hasta que se cancela; un producto se cobra una vez.',
      FEES: '¿Cuánto cuesta?',
      ONLYCLIENTS: 'Solo pagas cuando un cliente te paga.',
      WITHSTRIPE: 'La comisión del proveedor de pagos por cada pago con',
      PERCENTAGE_DATA_EUR:
        'Esta comisión es para pagos en <b>euros</b> con tarjetas europeas. Otras pueden costar más.',
      PERCENTAGE_DATA_GBP:
        'Esta comisión es para pagos en <b>libras</b> con tarjetas británicas. Otras pueden costar más.',
      PERCENTAGE_DATA_USD:
        'Esta comisión es para pagos en <b>dólares</b> con tarjetas nacionales. Otras pueden costar más.',
      STRIPECHARGE: 'Se descuenta de cada pago antes de que te llegue el dinero.',
      PAYOUTS: '¿Cuándo recibo mi dinero?',
      PAYOUTS_ANSWER:
        'Los pagos se acumulan unos días en el saldo de tu cuenta. Desde ahí el proveedor los transfiere a tu cuenta bancaria sin que tengas que pedirlo.',
      FAILED: '¿Qué pasa si falla un pago?',
      FAILED_ANSWER:
        'La factura queda pendiente y el cliente aparece marcado en tu lista, para que puedas hablar con él.',
      PRICES: '¿Puedo cambiar un precio?',
      PRICES_ANSWER:
        'Tus clientes mantienen el precio que aceptaron. Para cobrar otro, crea un plan o producto nuevo y elimina el anterior: quien ya lo tiene lo conserva. Para un descuento, crea un cupón.',
      SAFE: '¿Están seguras las tarjetas de mis clientes?',
      SAFE_ANSWER:
        'Los números de tarjeta van directamente al proveedor de pagos. Ni tú ni nosotros los vemos ni los guardamos.',
    },
  },
} satisfies Texts<typeof en>
