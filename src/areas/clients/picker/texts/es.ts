/**
 * Spanish wording for the client picker. The sentence around `__count__` may change its order, but
 * the placeholder itself has to stay exactly as written.
 */
export default {
  usersSelectorComponent: {
    ADD: 'Añadir',
    REMOVE: 'Quitar',
    CHOOSE_BY: 'Cómo elegir',
    NO_MATCH: 'Aquí no hay nadie con ese nombre.',
    AND_MORE: 'Y __count__ más. Búscalos por su nombre.',
    NO_TEAM_TAGS: 'Tu equipo aún no tiene etiquetas de clientes.',
    TAGSINVITEDCLIENTS: 'Clientes con alguna de estas etiquetas',
  },
  modals: {
    asignworkout: {
      BYNAME: 'Por nombre',
      BYTAG: 'Por etiqueta',
    },
    unassignworkout: {
      ADDALL: 'Añadir todos',
      REMOVEALL: 'Quitar todos',
    },
  },
}
