/**
 * Spanish texts shared across the settings page; `dashboard.swal.PREFERENCESUPDATED` is the
 * message shown after preferences are saved.
 */
export default {
  settings: {
    page: {
      TEXT: 'Quién eres, cómo trabajas y qué ven tus clientes.',
      SECTION: 'Sección de los ajustes',
      SAVE: 'Guardar',
      CHOOSE: 'Elige…',
    },
  },
  profileprof: {
    edit: {
      UPDATE: 'Tus cambios se han guardado.',
    },
  },
  dashboard: {
    swal: {
      PREFERENCESUPDATED: 'Tus preferencias se han guardado.',
    },
  },
}
