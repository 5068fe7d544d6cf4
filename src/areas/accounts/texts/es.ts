/*
 * Holds the Spanish texts for accounts, from the log-in form to the steps for installing the app,
 * under the same nested keys as the English file. A lookup such as "resetpwd.UNSAVED_ELSEWHERE"
 * thus finds its text whatever the language. The English module is imported for its type alone,
 * which is gone at run time, so its texts aren't loaded along with these.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The type check at the end compares this object with the English shape, but can't see what the
 * strings say, so a few rules are left to the translator. Placeholders keep their names: with 30
 * for __seconds__, the last error reads "Espera 30 segundos y vuelve a probar". INFOERROR quotes
 * RECOVERPASS, «Pide una nueva», and must follow it when it changes. SENTNOTIF promises that a
 * link lasts one hour and works once, and two texts name the minimum of 6 characters; a change to
 * either rule has to be made here as well as in the other languages.
 */
export default {
  loginpexo: {
    LOGIN: 'Iniciar sesión',
    LOGIN_EMAIL: 'Correo electrónico',
    LOGIN_PASSWORD: 'Contraseña',
    SHOW_PASSWORD: 'Mostrar la contraseña',
    HIDE_PASSWORD: 'Ocultar la contraseña',
    ENDED: 'Tu sesión ha caducado. Vuelve a entrar y sigue donde estabas.',
    LOGINERROR: 'El correo y la contraseña no coinciden.',
    INFOERROR: `<ul>
      <li>¿Es el correo con el que te registraste, o al que te escribe tu profesional?</li>
      <li>La contraseña distingue entre mayúsculas y minúsculas. Con el ojo del campo ves lo que has escrito.</li>
      <li>¿No te acuerdas? Con «Pide una nueva», debajo del formulario, te enviamos un enlace.</li>
    </ul>`,
    FORGOTPASS: '¿Has olvidado la contraseña?',
    RECOVERPASS: 'Pide una nueva',
    TEXT1: 'Más tiempo para las personas a las que entrenas.',
    TEXT2: 'Planes, reservas, pagos y progresos: todo tu negocio en un solo lugar.',
    TRY: 'Pruébalo gratis',
    NOACCOUNTYET: '¿Aún no tienes cuenta?',
    REGISTER: 'Crear una cuenta',
  },
  loginclients: {
    TITLE: 'Quelvo',
    GETACCOUNT: '¿Aún no tienes cuenta?',
    CREATEACCOUNT: 'Crear mi cuenta',
    TRAINERMAIL: 'Tu profesional te enviará una invitación por correo.',
  },
  invitationcollaborators: { WELCOME: '¡Te damos la bienvenida!' },
  registerpexo: { YOURMAIL: 'Tu correo electrónico' },
  forgotpwdpexo: {
    RECOVERPASSTITLE: 'Una contraseña nueva',
    GETEMAIL:
      'Dinos el correo con el que inicias sesión. Te enviaremos un enlace para elegir una contraseña nueva.',
    ENTEREMAIL: 'nombre@ejemplo.com',
    ASKMAIL: 'Recibir el enlace',
    RETURN: 'Volver',
    LOGOUT: 'Cerrar sesión',
    SENTNOTIF: 'Te hemos enviado el enlace por correo. Sirve una sola vez y caduca en una hora.',
    NOUSERFOUND: 'No hay ninguna cuenta con este correo. ¿Está bien escrito?',
    EMAILNOTFOUND: '¿No te ha llegado?',
    TITLEMODAL: '¿No encuentras el correo?',
    DESCMODAL: `<ul>
      <li>Puede tardar un par de minutos en llegar.</li>
      <li>Mira en la carpeta de spam y, si la tienes, en «Promociones».</li>
      <li>¿Nada todavía? Vuelve atrás y pide otro.</li>
    </ul>`,
    ACCESSPROBLEM: '¿Problemas para entrar?',
  },
  resetpwd: {
    FOR: 'Para tu cuenta __address__.',
    TITLE: 'Elige tu contraseña',
    SAVE: 'Guardar y entrar',
    NO_LINK: 'A esta página se llega con el enlace de nuestro correo. Puedes pedir uno nuevo.',
    NEW_LINK: 'Pedir otro enlace',
    UNSAVED_ELSEWHERE: '¿Entrar sin guardar?',
    BEGUN: {
      professional:
        'Alguien ha empezado a registrarse con este correo como profesional que entrena a clientes. ¿Has sido tú?',
      team: 'Alguien ha empezado a unirse a un equipo con este correo. ¿Has sido tú?',
      client: 'Alguien ha empezado a registrarse con este correo como cliente. ¿Has sido tú?',
    },
    GO_ON: 'Sí, quiero terminar el registro',
    PASSWORD_ONLY: 'No, solo quiero elegir una contraseña',
  },
  confirmemail: {
    RENEW: 'Enviarme un enlace nuevo',
    SENT: 'Enlace enviado',
    SENT_TEXT: 'Lo tendrás en tu correo en un momento.',
    TITLE: 'Confirma tu correo',
    TEXT: 'Confírmalo con tu contraseña. A partir de ahora entrarás con este correo.',
    CONFIRM: 'Confirmar y entrar',
  },
  passworpexo: {
    CHANGE_PASSWORD: 'Cambiar la contraseña',
    PASSWORD_CHANGED: 'Has cambiado la contraseña.',
    CURRENT_PASSWORD: 'Contraseña actual',
    NEW_PASSWORD: 'Contraseña nueva',
    PASSWORD_LENGTH_TIP: 'Al menos 6 caracteres',
    EASILY_GUESSED: 'Esta contraseña es fácil de adivinar.',
    SAVE_PASSWORD: 'Guardar la contraseña',
  },
  quelvomigration: {
    YOUCLIENT: 'Esta app es para profesionales',
    DOWNLOADAPP: 'Tu entrenamiento te espera en __name__. Descarga esa app y entra con los mismos datos.',
    NEWVERSION: 'Hay una versión nueva',
    UPDATENOW: 'Actualiza la app para seguir con tu entrenamiento.',
    UPDATEBUTTON: 'Actualizar',
  },
  profileprof: { edit: { reports: { DOWNLOAD: 'Descargar' } } },
  errorPages: {
    notFound: {
      TITLE: 'No encontramos esta página',
      CONTENT: 'Puede que haya cambiado de sitio o que nunca haya existido. Esto es lo que puedes hacer:',
      SUGGEST_1: 'Comprueba que la dirección esté bien escrita.',
      SUGGEST_2: 'Ve a tu página de inicio y búscala desde allí.',
      SUGGEST_3: 'Pregunta en nuestro centro de ayuda.',
      BUTTON_RETURN: 'Página de inicio',
      HELP_CENTER: 'Centro de ayuda',
    },
  },
  downloadapp: {
    WITHOUT_STORE: '¿Android sin la tienda?',
    HOW: 'Cómo instalar la app de __businessName__',
    SECURITY:
      'La app viene directamente de nosotros, no de una tienda. Tu móvil te preguntará si te parece bien.',
    BAGEMO: 'Descarga la app:',
    QRCODE: 'Escanea este código con la cámara de tu móvil Android:',
    SECURITY2: 'Abre el archivo descargado. Si tu móvil lo bloquea, permite las apps de este origen:',
    DEVICES: 'Los textos pueden variar un poco de un móvil a otro.',
    SETUP: 'Toca «Instalar» y espera un momento.',
    ONCE: 'Cuando esté instalada, abre la app e inicia sesión:',
    END: 'Ya está. ¡Disfruta de __businessName__!',
    DOWNLOAD: 'Descargar',
    /** What the phone itself shows, in the pictures. */
    phone: {
      OPEN_FILE: 'El archivo ya está aquí',
      OPEN_FILE_BUTTON: 'Abrir',
      SETTINGS: 'Este origen aún no está permitido',
      SETTINGS_BUTTON: 'Ajustes',
      ALLOW: 'Permitir desde este origen',
      ALLOW_BUTTON: 'Sí',
      OPEN_APP: 'La app está instalada',
      OPEN_APP_BUTTON: 'Abrir',
      LOG_IN: 'Correo y contraseña',
      LOG_IN_BUTTON: 'Iniciar sesión',
      START: 'El entrenamiento de hoy',
      START_BUTTON: 'Empezar',
    },
  },
  errors: {
    'invalid-email': 'Esto no parece un correo electrónico.',
    'name-with-address':
      'Un nombre no puede contener una dirección web. Si no es una dirección, pon un espacio después del punto.',
    'name-of-service': 'Un nombre no puede contener «Quelvo»: parecería un mensaje nuestro.',
    'email-taken': 'Ya hay una cuenta con este correo.',
    'wrong-password': 'La contraseña actual no es correcta.',
    'moved-too-often': 'Hoy ya has cambiado de correo varias veces. Podrás volver a cambiarlo mañana.',
    'password-too-short': 'La contraseña debe tener al menos 6 caracteres.',
    'link-replaced': 'Hay un enlace más reciente. Busca nuestro último correo.',
    'link-expired': 'Este enlace ya se ha usado o es demasiado antiguo. Pide uno nuevo.',
    'too-many-attempts': 'Demasiados intentos. Espera __seconds__ segundos y vuelve a probar.',
  },
} satisfies Texts<typeof en>
