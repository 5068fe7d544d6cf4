/*
 * Spanish wording for a client's plan, as shown to trainers and to clients: terms, start, offers,
 * coupons, shop and errors. The groups address different readers, so the same thing is worded from
 * two sides: clientPlan.BY_MAIL tells the trainer what "tu cliente" receives, while
 * clientPlan.WAITING tells the client of the offer. The plan commands look up texts by dotted path
 * and join several into one dialog, which is why FINISHSUBS, AREYOUSURE and INITSERVICE are whole
 * sentences. The English object is used only as a type, to check this one, and is not loaded from
 * here.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Placeholders stand where Spanish grammar needs them, but their names stay English: CHANGEDATE
 * has the article before __day__, so the day must be filled in without one. WITHDRAW puts the plan
 * after a colon, which suits a name of either gender. FIRSTMONTH ends in "y después" and needs the
 * regular price after it. Two pairs are easily mixed up: managesubs.SELECTPLAN is a short label,
 * while landingpage.SELECTPLAN is a sentence with a full stop; INITSERVICE is the question's
 * explanation, while newevent.YESINIT is the button that agrees to it. The keys under errors
 * contain hyphens, so they need their quotes.
 */
export default {
  "clients": {
    "clientside": {
      "information": {
        "OFFERPRODUCT": "La propuesta se ha enviado por correo.",
        "products": {
          "GOTOPAYPLANS": "Ir a pagos"
        }
      }
    },
    "managesubs": {
      "ACTIVEACCOUNT": "Los planes de pago necesitan una cuenta de pagos, y todavía no hay ninguna.",
      "AREYOUSURE": "El plan termina ahora y no se cobra nada más. No se devuelve nada. Tu cliente sigue contigo como invitado.",
      "CANCELFINISH": "Cancelar al final del periodo",
      "CHANGECLIENT": "Tu cliente ya es un invitado.",
      "CHANGEDATE": "El servicio empezará el __day__.",
      "CHANGEDATEINIT": "El servicio empezará solo ese día.",
      "CHANGETOINVITE": "Pasar a invitado",
      "CHANGETOINVITETEXT": "Como invitado, tu cliente sigue usando la app sin pagar y puedes ofrecerle un plan cuando quieras.",
      "COPYURL": "Enlace copiado",
      "DATECANCEL": "Fecha de cancelación",
      "DATECONTRACT": "Fecha de contratación",
      "DISCOUNT": "Descuento",
      "FINISHSUBS": "El plan sigue hasta el final del periodo actual y no se renueva.",
      "FUTUREDATE": "Elige un día a partir de mañana.",
      "INCOMPLETE_EXPIRED_CLIENT": "El primer pago no se hizo a tiempo, así que no hay nada que cancelar.",
      "INITSERVICE": "El servicio empieza hoy. Las fechas de cobro no cambian.",
      "INITSERVICENOW": "Iniciar el servicio ahora",
      "MODIFY": "¿Cambiar el inicio?",
      "MODIFYDATE": "Fijar este día",
      "MONTHS": "cada __number__ meses",
      "NOACCESS": "El enlace de tu propuesta lleva al registro y después al pago.",
      "NOBACK": "El plan no se renovará. Hasta que termine, se puede deshacer.",
      "NOCANCEL": "Mantener el plan",
      "NOPLANDEFINED": "Todavía no hay ningún plan que ofrecer.",
      "NOPLANS": "Los invitados usan la app sin un plan de pago.",
      "NOREGISTER": "Este cliente aún no se ha registrado.",
      "PLANPAYOK": "El enlace de pago se ha enviado por correo.",
      "PROGRAMDATE": "¿Programar el inicio?",
      "SELECTPLAN": "Elige un plan",
      "SENDPAYPLAN": "Enviar enlace de pago",
      "SENDPLANS": "Planes ofrecidos",
      "TIMECHANGES": "Puede tardar un momento en verse en todas partes.",
      "UPDATEDATE": "Inicio programado",
      "YESBACK": "El plan continúa y se renovará como hasta ahora."
    }
  },
  "landingpage": {
    "SELECTPLAN": "Elige un plan."
  },
  "modals": {
    "modifysubscriptionplan": {
      "CHANGE": "El cambio a otro plan se cobra a partir de la próxima renovación. Al pasar a invitado, los cobros terminan de inmediato.",
      "CHANGEPLAN": "Cambiar el plan",
      "CHANGESELECTED": "Cambiar",
      "CHANGETOPLAN": "Cambiar a",
      "NOPLANS": "No tienes otro plan",
      "PLANCHANGE": "__name__ tiene un plan nuevo"
    },
    "newaddon": {
      "FIRSTMONTH": "__amount__ el primer mes y después"
    },
    "newevent": {
      "INITPLANOK": "El servicio ha empezado.",
      "YESINIT": "Sí, iniciarlo"
    }
  },
  "profileprof": {
    "edit": {
      "CHANGEPLAN": "Cambiar de plan"
    }
  },
  "clientPlan": {
    "MY_PLAN": "Mi plan",
    "NEXT_PAYMENT": "Próximo cobro",
    "START": "Inicio del servicio",
    "NO_START": "Aún sin fecha",
    "SET_START": "Fijar un día",
    "MOVE_START": "Cambiar el día",
    "LATEST_INVOICE": "Última factura",
    "OPEN_INVOICE": "Abrir",
    "COPY_LINK": "Copiar enlace",
    "COUPON": "Cupón",
    "NO_COUPON": "Ninguno",
    "CHANGE_COUPON": "Cambiar cupón",
    "NEW_COUPON": "Nuevo cupón",
    "FROM_NEXT_PAYMENT": "Se aplica a partir del próximo cobro.",
    "HIDE": "Ocultar",
    "APPLY": "Aplicar",
    "REMOVE_COUPON": "Quitar cupón",
    "OFFER": "Ofrecer un plan",
    "OFFER_OTHER": "Ofrecer otro plan",
    "BY_MAIL": "Tu cliente recibe un enlace por correo y ve la propuesta en la tienda.",
    "REPLACES": "En cuanto tu cliente lo pague, sustituye al plan actual.",
    "WITHDRAW": "Retirar la propuesta: __plan__",
    "HALF_CHANGED": "El plan se ha cambiado",
    "AUTOMATIONS_MISSED": "Todavía no se han podido aplicar su bono ni sus automatizaciones.",
    "PRODUCTS": "Productos de pago único",
    "OFFER_PRODUCT": "Ofrecer un producto",
    "SEND_OFFER": "Enviar propuesta",
    "WAITING": "Tienes una propuesta",
    "shop": {
      "FOR_YOU": "Elegido para ti",
      "PLANS": "Planes",
      "CHOOSE": "Elegir este plan",
      "BUY": "Comprar",
      "YOURS": "Tu plan",
      "EMPTY": "Ahora mismo no hay nada a la venta",
      "ASK": "Pregunta a tu entrenador qué plan te conviene."
    }
  },
  "errors": {
    "no-subscription": "Este cliente no tiene un plan de pago.",
    "first-payment-open": "El primer pago sigue pendiente. Ofrécele el otro plan en su lugar.",
    "plan-already-started": "Este plan ya ha empezado.",
    "start-not-ahead": "Ese día ya ha empezado."
  }
} satisfies Texts<typeof en>
