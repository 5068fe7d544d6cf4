import type { Texts } from '@/texts'
import type en from './en'

export default {
  generalwords: {
    MYREPORTS: 'Mis informes',
  },
  dashboard: {
    swal: {
      CONFIGSAVED: 'Tu configuración se ha guardado.',
    },
  },
  reports: {
    DOWNLOAD: 'Descargar',
    BILLING: 'Informe de facturación',
    BILLING_TEXT: 'Dos archivos para tu gestor: las facturas de un periodo y sus reembolsos.',
    TEAM: 'Informe de colaboradores',
    TEAM_TEXT:
      'Por cada pago de un plan, lo que gana el colaborador que lleva al cliente y el trabajo acordado. Los periodos pasados también se calculan con la retribución indicada abajo.',
    OWN_TEXT:
      'Lo que has ganado con los pagos de tus clientes en un periodo y el trabajo que les has planificado. Los periodos pasados también se calculan con tu retribución actual.',
    FIRST_MONTH: 'Primer pago',
    PRICE: 'Precio',
    FIRST_PAY: 'Retribución (primer pago)',
    PAY: 'Retribución',
    TASKS: 'Tareas',
    DIETS: 'Planes de nutrición',
    NO_PLANS: 'Tus planes aparecerán aquí cuando tengas alguno a la venta.',
  },
} satisfies Texts<typeof en>
