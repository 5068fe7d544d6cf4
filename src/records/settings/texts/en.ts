/**
 * English wording of six goals, keyed exactly like the German and Spanish ones.
 */
export default {
  profileprof: {
    edit: {
      OBJ1: 'Lose fat',
      OBJ2: 'Lose weight in a healthy way that lasts',
      OBJ3: 'Build muscle',
      OBJ4: 'Grow stronger and more muscular',
      OBJ5: 'Improve my health',
      OBJ6: 'Move more and feel better every day',
    },
  },
}
