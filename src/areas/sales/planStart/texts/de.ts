/**
 * Gives the German sentences for starting a plan. textOfPlanStart joins those that apply with a
 * space, so each has to stand as a complete sentence; the DECLINED pair appears when the client's
 * subscription is past_due.
 */
export default {
  planStart: {
    CHARGED_NOW: 'Jetzt werden __price__ abgebucht.',
    CHARGED_THEN: 'An diesem Tag werden __price__ abgebucht.',
    NOT_CHARGED: 'Es wird nichts zusätzlich abgebucht.',
    NEXT_PAYMENT: 'Die nächste Zahlung ist am __day__.',
    LOST_PLACES:
      'Eine Buchung mit diesem Abo für die Zeit davor wird storniert, wenn keine andere Mehrfachkarte dafür gilt.',
    LOST_PLACES_plural:
      '__count__ Buchungen mit diesem Abo für die Zeit davor werden storniert, wenn keine andere Mehrfachkarte dafür gilt.',
    DECLINED_TITLE: 'Die Karte wurde abgelehnt',
    DECLINED:
      'Das Abo hat begonnen, ist aber noch nicht bezahlt. Dein Kunde bekommt eine E-Mail mit einem Link zur Zahlung.',
  },
}
