/**
 * Gives the Spanish sentences for starting a plan. The placeholders __price__, __day__ and
 * __count__ must keep their names, because textOfPlanStart passes its values under them; one lost
 * place uses LOST_PLACES, two use LOST_PLACES_plural.
 */
export default {
  planStart: {
    CHARGED_NOW: 'Ahora se cobran __price__.',
    CHARGED_THEN: 'Ese día se cobran __price__.',
    NOT_CHARGED: 'No se cobra nada adicional.',
    NEXT_PAYMENT: 'El próximo cobro es el __day__.',
    LOST_PLACES:
      'Se cancelará una sesión reservada antes de ese día con este plan, salvo que otro bono la cubra.',
    LOST_PLACES_plural:
      'Se cancelarán __count__ sesiones reservadas antes de ese día con este plan, salvo que otro bono las cubra.',
    DECLINED_TITLE: 'La tarjeta ha sido rechazada',
    DECLINED:
      'El plan ha empezado, pero aún no está pagado. Tu cliente recibirá un correo con un enlace para pagarlo.',
  },
}
