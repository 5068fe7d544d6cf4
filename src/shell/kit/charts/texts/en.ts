/**
 * The English texts of the charts, whose shape the translations are checked against.
 */
export default {
  kit: {
    charts: {
      GOAL: 'Goal',
    },
  },
}
