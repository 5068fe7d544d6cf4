/*
 * Holds the Spanish texts about the public page's link and the marketing tools that can be
 * connected, with the error messages for these tools.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * A placeholder has to keep its exact name, %s in LOSEMONITOR and DELETEPIXEL and name in PIXEL or
 * USEADS, or the value passed for it finds no place. LOSEINTEGRATION makes two statements, that
 * the address and key are deleted and that the contacts stay in ActiveCampaign, and both have to
 * remain true if disconnecting changes. The error codes are the same in all three languages; only
 * their messages are translated.
 */
export default {
  marketing: {
    PAGE_TEXT: 'Tus planes, tus resultados y tus respuestas en un solo enlace.',
    PAGE_ADDRESS: 'Dirección de tu página',
    TOOLS_TEXT: 'Conecta las herramientas de marketing que ya usas.',
    CONNECTED: 'Conectado',
    ID: 'Tu ID de __name__',
    PIXEL_SAVED: '__name__ está conectado.',
    SYNC_TEXT: 'Se enviarán a tu cuenta los nombres y correos de tus clientes, salvo los archivados.',
    SYNCED: 'Contactos enviados: __count__',
  },
  footerapp: {
    SEEPAGE: 'Ver página',
  },
  profileprof: {
    edit: {
      EDITPAGE: 'Editar página',
      INTEGRATIONS: 'Integraciones',
      PIXEL: 'Píxel de __name__',
      USEADS: 'Si te anuncias con __name__, cuenta las visitas a tu página y a tu formulario de registro.',
      USEACTIVE:
        'Envía los datos de tus clientes a __name__. Allí, en los ajustes de desarrollador, encontrarás la dirección y la clave.',
      CLUE: 'Clave',
      ACTUALIZE: 'Actualizar __name__',
      ACTIVECAMPAIGN: 'ActiveCampaign está conectado.',
      LOSEMONITOR: '__%s__ dejará de contar las visitas a tus páginas.',
      DELETEPIXEL: 'Se ha quitado el píxel de __%s__.',
      LOSEINTEGRATION: 'Eliminaremos la dirección y la clave. Tus contactos seguirán en ActiveCampaign.',
      DELETEINTEGRATION: 'ActiveCampaign ya no está conectado.',
    },
  },
  errors: {
    'invalid-pixel': 'Escribe solo el número del ID, no todo el código.',
    'invalid-crm-address': 'Escribe la dirección completa, empezando por https://',
    'invalid-crm-key': 'Una clave no lleva espacios ni tildes. Cópiala de nuevo.',
    'crm-refused': 'ActiveCampaign no acepta la clave. Vuelve a conectar tu cuenta.',
    'crm-unreachable':
      'ActiveCampaign no ha recibido los contactos. Revisa la dirección o vuelve a intentarlo más tarde.',
  },
} satisfies Texts<typeof en>
