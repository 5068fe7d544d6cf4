/*
 * Holds Spanish wording for the interface as nested plain strings, reached by their path of keys.
 * The import of English is erased when compiled and serves only the `satisfies` check at the end,
 * which compares the keys and values given here with the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The set of keys differs from the German one: `kit.form` is absent here, while `EXITNOSAVE` and
 * `no-connection` stand only here. A key added to one language therefore doesn't have to appear in
 * the other. `__tag__` is replaced by a value and must stay as it is.
 */
export default {
  kit: {
    CLOSE: 'Cerrar',
    LOADING: 'Cargando…',
    MORE: 'Más opciones',
    REMOVE_TAG: 'Quitar __tag__',
  },
  dashboard: {
    swal: {
      OK: 'Aceptar',
      CANCEL: 'Cancelar',
      CONFIRM: 'Confirmar',
      SURE: '¿Seguro que quieres hacerlo?',
      NOBACK: 'No, volver',
      NOCANCEL: 'No, cancelar',
      YESDELETE: 'Sí, eliminar',
      YESELIMINATE: 'Sí, eliminar',
      YESSEND: 'Sí, enviar',
      DELETE: 'Eliminado',
      ELIMINATED: 'Eliminado',
      SEND: 'Enviado',
      CHANGED: 'Cambiado',
      CORRECT: 'Listo',
      GREAT: '¡Genial!',
      CONGRAT: '¡Enhorabuena!',
      RETURN: 'Volver',
      EXIT: 'Salir',
      EXITNOSAVE: 'Salir sin guardar',
    },
  },
  modals: {
    viewsessions: { ENTER: 'Pulsa Intro después de cada una' },
    editclientprofile: { ONLY: 'Usa solo letras y números, sin comillas' },
    filter: { REGISTER_BY: 'Registrado por' },
    createcommunitygroups: { SEARCHNAME: 'Buscar por nombre' },
  },
  clients: { tableclients: { AMOUNTING: 'Importe' } },
  errors: {
    unexpected: 'Algo ha salido mal. Vuelve a intentarlo en un momento.',
    'no-connection': 'Ahora mismo no hay conexión. Revisa tu internet y vuelve a intentarlo.',
    'not-allowed': 'No tienes permiso para hacer esto.',
    'not-signed-in': 'Vuelve a iniciar sesión para continuar.',
    'signed-out': 'Has cerrado la sesión, así que esto no se ha completado.',
    'account-locked': 'Esta cuenta está bloqueada. Escríbenos si crees que es un error.',
    'invalid-argument': 'Hay algo que no es correcto en los datos. Revísalos y vuelve a intentarlo.',
    'invalid-date': 'Esa fecha no existe. Elige otra.',
    'not-found': 'Esto ya no está aquí. Puede que alguien lo haya eliminado.',
    'not-stored': 'No hemos podido guardarlo. Vuelve a intentarlo en un momento.',
  },
} satisfies Texts<typeof en>
