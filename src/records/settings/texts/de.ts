/**
 * German wording of six goals, under the same keys as in the other languages.
 */
export default {
  profileprof: {
    edit: {
      OBJ1: 'Fett abbauen',
      OBJ2: 'Gesund und dauerhaft abnehmen',
      OBJ3: 'Muskeln aufbauen',
      OBJ4: 'Mehr Kraft und mehr Muskelmasse',
      OBJ5: 'Gesünder leben',
      OBJ6: 'Mehr Bewegung und jeden Tag mehr Wohlbefinden',
    },
  },
}
