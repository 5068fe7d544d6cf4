/**
 * Supplies the English step wording, from which the other languages are typed.
 */
export default {
  kit: {
    steps: {
      PROGRESS: 'Step __place__ of __count__',
      BACK: 'Back',
      NEXT: 'Continue',
      FINISH: 'Finish',
      DONE: 'Done',
    },
  },
}
