/**
 * Holds the Spanish texts for choosing the app's look and for its preview. The number keys under
 * look.themes belong to the presets, while custom stands for the professional's own colours and
 * plain for having no theme, which useWorkingLook allows with mayStayPlain. The names describe the
 * preset colours, so they have to change in every language when a preset gets other colours.
 */
export default {
  look: {
    THEME: 'Colores',
    PRIMARY: 'Color principal',
    SECONDARY: 'Color del texto',
    PICK: 'Elegir: __colour__',
    LOGO: 'Tu logo',
    themes: {
      plain: 'Colores estándar',
      '1': 'Coral y arena',
      '2': 'Lavanda y carbón',
      '3': 'Arena y burdeos',
      '4': 'Burdeos y arena',
      custom: 'Mis propios colores',
    },
    preview: { OF: 'Vista previa: __screen__', CLIENT: 'Alex' },
    footer: { SUMMARY: 'Resumen' },
  },
  profileprof: {
    complete: {
      FORMAT: 'No es un código de color como #1F6F5C',
      WHITECOLOR: 'El blanco no puede ser el color principal',
      SELECTIMAGE: 'Elegir una imagen',
      THEMEPREVIEWREGISTER: 'Vista previa de tu app',
      CLIENTSVIEW: 'Así la ven tus clientes.',
    },
  },
  previewAppContent: {
    SAMPLE_TEXT: 'Tu plan para <b>hoy</b>',
    SAMPLE_TITLE: 'Cuerpo completo',
    SAMPLE_CAPTION: '6 ejercicios · 45 min',
  },
  customAppAaddon: { CLIENTAPP: 'La app de tus clientes', PROFAPP: 'Tu propia app' },
  generalwords: { INIT: 'Inicio', DIARY: 'Diario', FILES: 'Archivos' },
  library: { navbar: { VIDEOSESS: 'Vídeos' } },
  clients: {
    clientsoptions: { SHOP: 'Tienda' },
    clientside: { moreinfo: { SESSIONRESERVATION: 'Reservas' }, groups: { COMMUNITY: 'Comunidad' } },
  },
}
