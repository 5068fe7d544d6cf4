/*
 * Provides the Spanish texts for a professional's own app, from the settings and their hints to
 * the messages around sending. The type import of the English object exists for the check at the
 * end and is erased when compiled. Words may differ freely between languages, but keys and
 * placeholders have to stay the same.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The satisfies clause checks the object against the English model without widening its own type.
 * It can't judge how texts fit together, so that needs care: the three texts inserted at
 * __message__ follow a comma and therefore start in lower case, as in "Una vez enviados los
 * cambios, la bienvenida se aplica al momento." ALERTSEND likewise expects a date in the middle of
 * its sentence, and the e-mail hint shows the user what to type through __placeholder__.
 */
export default {
  customAppAaddon: {
    section: {
      TITLE: 'Tu propia app',
      TEXT: 'Tu icono en el móvil de tus clientes y una bienvenida con tus palabras.',
      TEXT_PUBLISHED: 'Tu app está publicada. Elige cómo recibe a los nuevos clientes.',
      CHOOSE_ICON: 'Elegir un icono',
      CHOOSE_SPLASH: 'Elegir una imagen de carga',
      SPLASH_COLOUR: 'Fondo de la pantalla de carga',
      VIDEO: 'Vídeo de bienvenida',
      CHOOSE_VIDEO: 'Elegir un vídeo',
      DELETE_VIDEO: 'Quitar el vídeo',
      EMAIL: 'Correo de bienvenida',
      SUBJECT: 'Asunto',
      MESSAGE: 'Mensaje',
      SAVE_DRAFT: 'Guardar como borrador',
      RESTORE: 'Usar el texto estándar',
      HAS_DRAFT: 'Tienes un borrador. Tus clientes no lo recibirán hasta que lo envíes.',
      UNCONFIRMED:
        'Tus clientes reciben el texto estándar hasta que confirmes tu correo. Abre el enlace que te hemos enviado, o elige otra contraseña con «¿Has olvidado la contraseña?».',
      UNSENT: 'Tienes cambios sin enviar.',
      SEND: 'Enviar cambios',
    },
    hints: {
      customAppIcon: 'Mejor cuadrado, y de al menos __size__ × __size__ píxeles.',
      customAppSplash: 'Se ve mientras se abre la app. Al menos __size__ × __size__ píxeles.',
      customAppVideo: 'Un saludo breve para los nuevos clientes: MP4 o MOV, hasta 50 MB.',
      email:
        'Lo recibe cada cliente que invitas, seguido de su enlace de acceso. Escribe __placeholder__ donde deba ir su nombre.',
    },
    ALERTSUCCESSDASH: 'Dales a tus clientes una app con tu propio icono: configúrala en «Mis plataformas».',
    ALERTSUCCESSCONF: 'Aún no has enviado nada para tu app. Elige lo que quieras aquí abajo y envíalo.',
    ALERTSEND:
      'Enviaste tus cambios el __date__. Tu nueva bienvenida ya está activa; te avisaremos aquí cuando la app esté lista.',
    ALERTSUCCESS: 'Los cambios de tu app ya están activos.',
    EMAILPREVIEW: 'Vista previa del correo',
    ICONPREVIEW: 'Vista previa del icono',
    SPLASHPREVIEW: 'Vista previa de la pantalla de carga',
    EMPTY: 'Escribe un asunto y un mensaje',
    ERRORIMAGE:
      'No es una imagen o es demasiado pequeña. El icono debe medir al menos 464 × 464 píxeles y la imagen de carga, 592 × 592.',
    GETCHANGES: '¿Enviar los cambios de tu app?',
    GETCHANGESTEXT: 'Has cambiado el aspecto de tu app y su bienvenida.',
    GETCHANGESTEXT_SECTION1: 'Has cambiado el aspecto de tu app.',
    GETCHANGESTEXT_SECTION2: 'Has cambiado la bienvenida de tu app.',
    GETCHANGESMESSAGE: 'Una vez enviados los cambios, __message__.',
    YOURBRANCHWELCOME:
      'la bienvenida se aplica al momento; el icono y la pantalla de carga llegan con la próxima versión de tu app',
    YOURBRANCHONLY: 'el icono y la pantalla de carga llegan con la próxima versión de tu app',
    WELCOMEONLY: 'la bienvenida se aplica al momento',
    SENDNOW: 'Enviar ahora',
    SUCCESS: 'Cambios enviados',
    SUCCESS2: 'Tu bienvenida está actualizada',
    SUCCESS_TEXT: 'Te avisaremos cuando tu app tenga su nuevo aspecto.',
  },
  extraddons: {
    BANNERADDONCUSTOMAPPS: 'Da la bienvenida a tu manera',
  },
  profileprof: {
    complete: {
      TITLEBANNERCUSTOMAPP: 'Haz tuya la primera impresión',
      SUBTITLEBANNERCUSTOMAPP:
        'Recibe a los nuevos clientes de tu app con un vídeo y un correo con tus propias palabras.',
      TRYNOW: 'Pruébalo ahora',
      VIEWDETAILS: 'Ver detalles',
    },
  },
  errors: {
    'not-a-video': 'Elige un vídeo, por favor.',
  },
} satisfies Texts<typeof en>
