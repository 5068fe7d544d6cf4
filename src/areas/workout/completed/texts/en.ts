/**
 * English texts for viewing a completed workout. The superset's end has two forms, “round” and
 * “rounds”, so a change to one usually concerns the other.
 */
export default {
  clients: {
    clientside: {
      NOCOMPLETED: 'Not completed',
    },
  },
  modals: {
    basicvieworkout: {
      ENDSUPERSERIE: 'End of the superset of __count__ round',
      ENDSUPERSERIE_plural: 'End of the superset of __count__ rounds',
    },
    viewresultgroupworkout: {
      COMPLETEDBYPTALERT: 'These results were entered by __name__.',
      COMPLIANCE: 'Compliance',
      DURATION: 'Duration',
      PHOTO: 'Workout photo',
      RANKING: 'Ranking',
    },
  },
}
