/**
 * English texts of the update dialog; the other languages are type-checked against them.
 */
export default {
  UPGRADE_VERSION_MODAL: {
    TITLE: 'Time for an update',
    BODY: 'There is a new version of the app. Get it from the store, and continue where you left off.',
    CTA: 'Update now',
  },
}
