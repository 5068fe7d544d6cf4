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
      UPDATE: 'Hemos guardado tus cambios.',
    },
  },
  dashboard: {
    swal: {
      PREFERENCESUPDATED: 'Tus preferencias están actualizadas.',
    },
  },
}
