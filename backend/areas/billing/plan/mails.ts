/*
 * Words, in English, Spanish and German, the mail that tells a client which plan or product was
 * picked for him and links to its payment page.
 */
import { mailsIn } from '@backend/engine'

/**
 * The names between double underscores match the keys of the words that mailOffer passes: name,
 * professional, offer and link. A renamed key has to change in all three languages.
 */
export const offerMail = mailsIn({
  en: {
    offer: {
      SUBJECT: '__professional__ has an offer for you: __offer__',
      TEXT: `Hello __name__,

__professional__ has picked “__offer__” for you. Here you can see what it costs, and pay by card:

__link__

Nothing is charged until you confirm.

See you soon!
__professional__`,
      BUTTON: 'View the offer',
    },
  },
  es: {
    offer: {
      SUBJECT: '__professional__ tiene una propuesta para ti: __offer__',
      TEXT: `Hola, __name__:

__professional__ ha elegido «__offer__» para ti. Aquí puedes ver el precio y pagar con tarjeta:

__link__

No se cobra nada hasta que lo confirmes.

¡Hasta pronto!
__professional__`,
      BUTTON: 'Ver la propuesta',
    },
  },
  de: {
    offer: {
      SUBJECT: '__professional__ hat ein Angebot für dich: __offer__',
      TEXT: `Hallo __name__,

__professional__ hat „__offer__“ für dich ausgesucht. Hier siehst du den Preis und kannst mit Karte zahlen:

__link__

Abgebucht wird erst, wenn du bestätigst.

Bis bald!
__professional__`,
      BUTTON: 'Angebot ansehen',
    },
  },
})
