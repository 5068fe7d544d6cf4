/**
 * German texts for viewing a completed workout. `__count__` and `__name__` are placeholders and
 * must stay as they are; `_plural` marks the form for several rounds.
 */
export default {
  clients: {
    clientside: {
      NOCOMPLETED: 'Nicht erledigt',
    },
  },
  modals: {
    basicvieworkout: {
      ENDSUPERSERIE: 'Ende des Supersatzes mit __count__ Runde',
      ENDSUPERSERIE_plural: 'Ende des Supersatzes mit __count__ Runden',
    },
    viewresultgroupworkout: {
      COMPLETEDBYPTALERT: 'Diese Ergebnisse hat __name__ eingetragen.',
      COMPLIANCE: 'Erledigt',
      DURATION: 'Dauer',
      PHOTO: 'Foto vom Workout',
      RANKING: 'Ranking',
    },
  },
}
