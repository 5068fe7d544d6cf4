/*
 * Supplies the Spanish wording for a client's profile: general and health data, allergies, the
 * exercise questionnaire, chat limits, the edit dialog, password links and the messages around
 * them. It exports one plain nested object without logic of its own. A text is addressed by its
 * path through the groups, for instance `modals.newclient.EMAILEXISTS`, so moving or renaming a
 * key breaks whoever asks for the old path. The English texts are imported as a type alone, so
 * they set the shape checked at compile time but aren't loaded from here at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores, such as `__trainer__`, are placeholders and must stay
 * untranslated. YEARS and YEARS_plural are a pair: a count of 1 reads "1 año", a count of 30 "30
 * años". Some sentences state rules and must change together with the behaviour they describe: 9
 * to 14 characters for a phone number, -1 for an unlimited chat, archiving at midday, a password
 * link that lasts one hour. SENDNEWPW exists twice on purpose of wording: under `information` it
 * is a command, under `dashboard.swal` a question. The key in `errors` needs quotes because of its
 * hyphens.
 */
export default {
  clients: {
    clientside: {
      information: {
        GENERALINFO: 'General',
        QUESTIONNAIRES: 'Cuestionarios',
        PLANSPRODUCTS: 'Planes y productos',
        PAYMENTS: 'Pagos',
        CURRENTPLAN: 'Plan actual',
        PERSONALDATA: 'Datos personales',
        PHONE: 'Teléfono',
        YEARS: '__count__ año',
        YEARS_plural: '__count__ años',
        ARCHIVEDON: 'Archivado el',
        INVITECLIENT: 'Invitar a la app',
        HEALTH: 'Salud',
        ALLERGIES: 'Alergias',
        ADDALLERGIES: 'Alergias e intolerancias',
        OTHERALLERGY: 'Alergia a',
        ONEMOREALLERGY: 'Añadir otra',
        DERIVED: 'y derivados',
        GLUTEN: 'Gluten',
        DAIRY: 'Lácteos',
        EGGS: 'Huevos',
        SHELLFISH: 'Crustáceos',
        MOLLUSK: 'Moluscos',
        FISH: 'Pescado',
        PEANUT: 'Cacahuetes',
        NUT: 'Frutos secos',
        SOY: 'Soja',
        SESAME: 'Sésamo',
        MUSTARD: 'Mostaza',
        LUPINE: 'Altramuces',
        CELERY: 'Apio',
        CORN: 'Maíz',
        SULPHITE: 'Sulfitos',
        HONEY: 'Miel',
        PARQTITLE: 'Aptitud para el ejercicio (PAR-Q)',
        PARQ1: 'Tiene un problema de corazón y solo puede hacer ejercicio con supervisión médica',
        PARQ2: 'Siente dolor en el pecho al hacer ejercicio',
        PARQ3: 'Ha tenido dolor en el pecho en reposo durante el último mes',
        PARQ4: 'Pierde el equilibrio por mareos o se ha desmayado',
        PARQ5: 'Tiene un problema de huesos o articulaciones que el ejercicio podría empeorar',
        PARQ6: 'Toma medicación para la tensión o el corazón',
        PARQ7: 'Conoce otro motivo para no hacer ejercicio',
        NOPARQ:
          'Sin respuestas. Estas preguntas se hacen en el registro, pero no a los clientes cuyos datos has añadido tú.',
        NOTRAINERS: 'Aún no hay nadie asignado.',
        ASSIGNTRAINER: 'Este profesional lleva ahora al cliente.',
        NOACCESSTRAINER:
          '__trainer__ dejará de llevar a __client__. Si es un colaborador, tampoco podrá ver su perfil.',
        CORRECT: 'Hecho',
        QUITRAINER: 'Este profesional ya no lleva al cliente.',
        NOLIMIT: 'Sin límite',
        LIMITCHAT: 'Mensajes al mes',
        LIMITCHATHINT: 'Escribe -1 para no poner límite.',
        PENDINGMSG: 'Restantes este mes',
        EDITLIMITCHAT: 'Cambiar el límite del chat',
        NOVALIDLIMITCHAT: 'Indica cuántos mensajes se permiten al mes.',
        NOVALIDPENDINGMSG: 'Indica cuántos mensajes quedan este mes.',
        SENDNEWPW: 'Enviar enlace de nueva contraseña',
        clinicaldata: {
          SAVE_CHANGES: 'Guardar cambios',
        },
      },
      moreinfo: {
        OTHERS: 'Otros',
      },
      nutrition: {
        EDITPLAN: 'Editar',
      },
      swal: {
        PHONELENGTHWARN: 'Un número de teléfono tiene entre 9 y 14 caracteres.',
      },
    },
    formsfilter: {
      APPLY: 'Aplicar',
      CLEAR: 'Restablecer',
      ANSWERED: 'Respondido',
      SENTON: 'Fecha de envío',
      ANSWEREDON: 'Fecha de respuesta',
    },
  },
  modals: {
    editclientprofile: {
      MODE: 'Modalidad',
      ACTIVEUNTIL: 'Activo hasta',
      DATA: 'Ese día, a mediodía, el cliente se archiva y su plan termina. Si se renueva antes, solo se cobran los días hasta entonces. Si antes compra sesiones o un programa, puede que siga activo más tiempo.',
      KEEPACTIVE: 'Mantener activo',
      NOTARCHIVE: 'Tu cliente sigue activo.',
      INJURIES: 'Lesiones',
      REMARKS: 'Comentarios',
      NEWADDRESS: 'Para entrar con un correo nuevo, tu cliente tiene que confirmarlo antes.',
      REMARKSHINT: 'Tu cliente puede leerlos.',
      LASTWEIGHT: 'Último peso',
      EDITALLERGIES: 'Editar alergias',
      WORKTOGETHER: 'Servicio',
      CONTACT_CLOSED:
        'Ya no puedes ver ni cambiar los datos de contacto de este cliente. Lo que habías escrito ahí no se guardará.',
    },
    newclient: {
      EMAILINVALID: 'Escribe un correo como nombre@ejemplo.com, en minúsculas.',
      EMAILEXISTS: 'Otra cuenta ya usa este correo.',
    },
    workoutModal: {
      BACK: 'Volver',
    },
  },
  payments: {
    externalPays: {
      REMOVE: 'Quitar',
    },
  },
  profileprof: {
    edit: {
      account: {
        PASSWORD: 'Contraseña',
      },
    },
  },
  dashboard: {
    swal: {
      SAVECHANGES: '¿Guardar los cambios?',
      SAVECLIENTPROFILE: 'Se actualizará el perfil de tu cliente.',
      SENDNEWPW: '¿Enviar un enlace de nueva contraseña?',
      NEWPWDESC: '__clientName__ recibirá un correo con un enlace para elegir una nueva contraseña.',
      NEWPWBUTTON: 'Enviar el enlace',
    },
  },
  forgotpwdpexo: {
    SENTNEWPWCLIENT: 'El enlace va de camino a __clientName__. Caduca en una hora.',
  },
  errors: {
    'login-is-shared': 'Solo tu cliente puede cambiar este correo, desde su propio perfil.',
  },
} satisfies Texts<typeof en>
