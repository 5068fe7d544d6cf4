/**
 * Maps the same nested keys as the German object to Spanish texts for the look settings and their
 * previews. Keys are looked up as dotted paths, so moving a group breaks its lookup even if the
 * words stay. With store and bookings chosen, for instance, footerOptions yields tags that read
 * Inicio, Agenda, Tienda, Reservas. The footer text spells out "dos o tres más" in words, so it
 * doesn't follow FOOTER_CHOICES by itself and must be edited along with that limit. The theme
 * names need one entry for each preset, besides plain and custom.
 */
export default {
  look: {
    THEME: 'Colores',
    PRIMARY: 'Color principal',
    SECONDARY: 'Color del texto',
    UNREADABLE:
      'Este color del texto se lee mal sobre el color principal. La app usa en su lugar uno que se lee bien.',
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
    preview: { OF: 'Vista previa: __screen__', CLIENT: 'Álex', POWERED: 'con tecnología de Quelvo' },
    footer: {
      SUMMARY: 'Resumen',
      TITLE: 'Menú inferior',
      TEXT: 'La barra inferior de la app móvil de tus clientes. Inicio y agenda están siempre; elige dos o tres más, en el orden en que quieres que aparezcan.',
      NONE: 'Aún no has elegido nada. Elige al menos dos opciones.',
      ONLY_ONE: 'Una opción no basta. Elige al menos otra.',
      HIDE: 'Ocultar para tus clientes',
      HIDE_TEXT: 'Marca lo que no ofreces. Lo que está en el menú no se puede ocultar.',
      SAVE: 'Guardar menú',
    },
    brand: {
      TITLE: 'Colores y logo',
      TEXT: 'Tus clientes ven la app con tus colores y tu logo.',
      SAMPLE: 'Botón de ejemplo',
      SAVE: 'Guardar colores y logo',
    },
    header: {
      LABEL: 'Estilo de la barra superior',
      SOLID: 'Liso',
      GRADIENT: 'Degradado',
      SAVE: 'Guardar estilo',
    },
    card: { TITLE: 'Tu marca', TEXT: 'El aspecto de la app para tus clientes.', PREVIEW: 'Vista previa' },
    menu: { TITLE: 'Nutrición o sesiones', TEXT: '¿A cuál de las dos debe llevar el menú de tus clientes?' },
  },
  profileprof: {
    complete: {
      FORMAT: 'No es un código de color como #1F6F5C',
      WHITECOLOR: 'El blanco no puede ser el color principal',
      SELECTIMAGE: 'Elegir una imagen',
      THEMEPREVIEWREGISTER: 'Vista previa de tu app',
      CLIENTSVIEW: 'Así la ven tus clientes.',
      COLORERROR: 'Este color no se puede usar',
      COLORERRORMESSAGE: 'Elige un color principal que no sea blanco.',
      WHITECOLORTEXT:
        'No se vería sobre páginas blancas, así que otro color ocupa su lugar. ¿Guardar los colores de la vista previa?',
    },
    edit: {
      FOOTERMENU: '¿Cambiar el menú de tus clientes?',
      CHANGEVISIBLE: 'Todos tus clientes verán el cambio.',
      YESCHANGE: 'Sí, cambiarlo',
      MENUPDATE: 'El menú de tus clientes está actualizado.',
    },
  },
  previewAppContent: {
    SAMPLE_TEXT: 'Tu plan para <b>hoy</b>',
    SAMPLE_TITLE: 'Cuerpo completo',
    SAMPLE_CAPTION: '6 ejercicios · 45 min',
  },
  customAppAaddon: {
    CLIENTAPP: 'La app de tus clientes',
    PROFAPP: 'Tu propia app',
    ACCEPT: 'Aceptar',
    ICON: 'Icono',
    SPLASH: 'Pantalla de carga',
  },
  generalwords: { INIT: 'Inicio', DIARY: 'Agenda', FILES: 'Documentos' },
  library: { navbar: { VIDEOSESS: 'Vídeos' } },
  clients: {
    clientsoptions: { SHOP: 'Tienda' },
    clientside: { moreinfo: { SESSIONRESERVATION: 'Reservas' }, groups: { COMMUNITY: 'Comunidad' } },
  },
  footerapp: { CONFIGURED: 'Oculto para tus clientes' },
  rovorizovide: { CONFIRM: 'Confirmar' },
  payments: { general: { SEE: 'Ver' } },
  verticals: {
    nutritionist: {
      previewAppContent: { SAMPLE_TITLE: 'Plan de nutrición', SAMPLE_CAPTION: '5 comidas · 1.900 kcal' },
    },
  },
}
