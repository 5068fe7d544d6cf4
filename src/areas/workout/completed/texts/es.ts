/**
 * Spanish texts for viewing a completed workout. The placeholders between double underscores are
 * filled in later, so they may move within the sentence but not be translated.
 */
export default {
  clients: {
    clientside: {
      NOCOMPLETED: 'Sin completar',
    },
  },
  modals: {
    basicvieworkout: {
      ENDSUPERSERIE: 'Fin de la superserie de __count__ ronda',
      ENDSUPERSERIE_plural: 'Fin de la superserie de __count__ rondas',
    },
    viewresultgroupworkout: {
      COMPLETEDBYPTALERT: 'Estos resultados los ha introducido __name__.',
      COMPLIANCE: 'Cumplimiento',
      DURATION: 'Duración',
      PHOTO: 'Foto del entrenamiento',
      RANKING: 'Clasificación',
    },
  },
}
