/*
 * Gives the Spanish wording for the same keys as en.ts, which serves as the pattern through its
 * type. Both imports are type imports and vanish when the code is built, so using Spanish doesn't
 * load the English strings. The object is plain data without logic: a caller finds a string by its
 * path of keys and fills the marks in it. A new text therefore starts as a key in en.ts and gets
 * its Spanish counterpart at the same path here.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The check at the end of the object compares it with the English type without widening the type
 * of this export. Marks such as __total__, __clientsNumber__ and __%s__ must be spelled as in
 * English, since callers pass values by those names; only their position in the sentence is free.
 * With 30, "Últimos __%s__ días" reads "Últimos 30 días". The same English word can need two forms
 * here: "Deleted" is "Eliminados" as the heading of a group of clients, but "Eliminado" in the
 * chart. Labels before a date carry the article, as in "Termina el", so the date must follow
 * without one.
 */
export default {
 "generalwords": {
  "NEWFEATUREMAYUS": "Nuevo"
 },
 "leads": {
  "PRODUCT_plural": "Productos"
 },
 "clients": {
  "table": {
   "FINALIZED": "Finalizado"
  }
 },
 "payments": {
  "general": {
   "SALES": "venta",
   "SALES_plural": "ventas"
  }
 },
 "dashboard": {
  "dashprofessional": {
   "PLACEHOLDER_RECENTASK_INPUT": "Buscar"
  }
 },
 "businessDashboard": {
  "demoClients": "Estas cifras incluyen tus clientes de ejemplo. Elimínalos para ver solo los tuyos.",
  "PERIOD": "Periodo",
  "GET_STARTED": "Empezar: __%s__",
  "SAMPLE": "Son cifras de ejemplo: no hay ninguna tuya en este periodo.",
  "client": {
   "CLIENTS": "Clientes",
   "TODAY": "Tus clientes hoy",
   "EMPTY": "Aquí no hay clientes que contar.",
   "ADD_CLIENTS": "Añadir clientes",
   "indicators": {
    "CLIENT_TOTAL": "Clientes en total",
    "NEW_CLIENTS": "Clientes nuevos",
    "RECURRENT_CLIENTS": "Clientes recurrentes",
    "PERMANENCE": "Permanencia media, en días"
   },
   "tooltips": {
    "TOTAL_CLIENTS": "Todos tus clientes hoy, sin leads ni archivados o eliminados.",
    "NEW_CLIENTS": "Clientes que llegaron en este periodo.",
    "RECURRENT_CLIENTS": "Clientes que ya estaban contigo antes de este periodo y siguen.",
    "PERMANENCE": "Cuánto tiempo se queda un cliente contigo de media, entre actuales y antiguos."
   },
   "statusTitles": {
    "CONTACTED": "Contactados",
    "WAITING": "En espera",
    "ACTIVE": "Activos",
    "RISK": "En riesgo",
    "FINALIZED": "Finalizados"
   },
   "statusCards": {
    "LEADS": "Leads",
    "NOT_REGISTERED": "Sin registrar",
    "NO_PLAN": "Sin planificación",
    "PENDING": "Por empezar",
    "NO_SUB": "Sin suscripción",
    "SUB": "Con suscripción",
    "SUB_CANCELED": "Suscripción cancelada",
    "SUB_ENDED": "Suscripción finalizada",
    "PAYMENT_ERROR": "Error en el pago",
    "LOW_COMPLIANCE": "Cumplimiento bajo",
    "ARCHIVED": "Archivados",
    "DELETED": "Eliminados"
   },
   "card": {
    "bottom": {
     "TOTAL": "Total: __total__",
     "TOTAL_CLIENTS": "Clientes: __total__",
     "TOTAL_CLIENTS_COMPLICANCE": "Clientes por debajo del 50% en los últimos 30 días: __total__",
     "INVITED": "Invitación del",
     "NO_PLAN": "Última actividad el",
     "NEVER_PLANNED": "Aún sin actividades",
     "PENDING": "Alta el",
     "SUB": "Último cambio el",
     "SUB_CANCELED": "Termina el"
    },
    "description": {
     "NO_SUB": "Cliente desde el",
     "SUB_ENDED": "Terminó el",
     "PAYMENT_ERROR": "Falló el",
     "LOW_COMPLIANCE": "Cumplimiento:",
     "ARCHIVED": "Archivado el",
     "DELETED": "Eliminado el",
     "EVOLUTION": "Alta el"
    }
   },
   "chartEvolution": {
    "TITLE": "Clientes, día a día",
    "DELETED": "Eliminado",
    "ARCHIVED": "Archivado",
    "RECURRING": "Recurrente",
    "TOOLTIP_NEW_CLIENTS": "Clientes nuevos: __clientsNumber__",
    "TOOLTIP_TOTAL_CLIENTS": "Clientes en total: __clientsNumber__",
    "TOOLTIP_ARCHIVED_CLIENTS": "Clientes archivados: __clientsNumber__",
    "TOOLTIP_REMOVED_CLIENTS": "Clientes eliminados: __clientsNumber__",
    "series": {
     "new": "Clientes nuevos",
     "total": "Todos los clientes",
     "archived": "Clientes archivados",
     "removed": "Clientes eliminados"
    }
   }
  },
  "finance": {
   "TABFINANCES": "Finanzas",
   "TABSERVICES": "Servicio",
   "NOTAVAILABLE": "No disponible",
   "QUELVOSELLSMOBILE": "Ventas en Quelvo",
   "BALANCE": "Balance diario",
   "START_SELLING": "Vender un plan o producto",
   "CREATE_RECEIPT": "Crear un recibo",
   "DISCOUNTINCLUDE": "Descuento incluido",
   "NUMOFDAYS": "Últimos __%s__ días",
   "REFUND": "Reembolso",
   "RENOVATION": "Renovación",
   "indicators": {
    "TOTALSELLS": "Ventas totales",
    "QUELVOSELLS": "Ventas con Quelvo",
    "EXTERNALSELLS": "Ventas externas",
    "UNPAIDANDREFUNDS": "Impagos y reembolsos"
   },
   "tooltips": {
    "INDICATORS": "Aquí se suman tus ventas con tarjeta y tus recibos.",
    "EMPTYBALANCE": "No se pagó ningún plan ni producto con tarjeta en este periodo.",
    "EMPTYRECEIPTS": "Crea un recibo de lo que cobras fuera de Quelvo y contará aquí.",
    "EMPTYREFUNDS": "Sin reembolsos ni facturas impagadas en este periodo."
   },
   "balanceChart": {
    "RENOVATIONS": "Renovaciones",
    "REFUNDS": "Reembolsos",
    "CANCELLATIONS": "Cancelaciones"
   },
   "table": {
    "TITLE": "Planes y productos vendidos",
    "NAME": "Nombre",
    "UNITS": "Unidades",
    "INCOME": "Ingresos"
   },
   "externalSells": {
    "BY_DAY": "Tus recibos, día a día",
    "byState": {
     "TITLE": "Recibos por estado",
     "TITLEPAYED": "Pagados",
     "TITLEPENDING": "Pendientes",
     "PAYEDRECEIPTS": "Recibos pagados",
     "PENDINGRECEIPTS": "Recibos pendientes"
    }
   }
  },
  "service": {
   "CHART_ACTIVITY_COMPLIANCE": "Cumplimiento por actividad",
   "ACTIVITY_COMPLIANCE_SUBTITLE": "Cuánto han hecho tus clientes de lo que les asignaste",
   "ASSIGN_ACTIVITY": "Asignar una actividad",
   "ACTIVITY_VALORATIONS": "Cómo valoran tus clientes sus actividades",
   "AVERAGE": "Media",
   "VALORATION": "valoración",
   "VALORATIONS": "valoraciones",
   "indicators": {
    "ASSIGNED_ACTIVITIES": "Actividades asignadas",
    "AVERAGE_COMPLIANCE": "Cumplimiento medio",
    "SESSIONS_ASSISTANCE": "Asistencia a sesiones",
    "FREE_SPOTS": "Plazas libres"
   },
   "tooltips": {
    "NO_ACTIVITIES": "Tus clientes no tuvieron actividades en este periodo.",
    "COMPLIANCE": "Sube a medida que tus clientes completan sus actividades.",
    "SESSIONS": "Marca quién vino a tus sesiones y contará aquí.",
    "RESERVATIONS": "Ninguna sesión con aforo tuvo plazas libres en este periodo.",
    "AVERAGE": "Media",
    "ASSIGNED": "Asignadas",
    "COMPLETED": "Completadas"
   }
  }
 }
} satisfies Texts<typeof en>
