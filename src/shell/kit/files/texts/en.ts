/**
 * Holds the English wording for choosing and uploading files, and serves as the pattern: the other
 * languages are checked against a type made from this object. `useUpload` puts a colon and the
 * reason after `library.documents.ERROR`, so that text carries no full stop.
 */
export default {
  files: {
    UPLOADING: 'Uploading',
    CANCEL: 'Stop uploading',
    CHANGE_PICTURE: 'Change picture',
    CHOOSE_PICTURE: 'Choose a picture',
    ENLARGE: 'Enlarge picture',
  },
  library: { documents: { ERROR: 'The file couldn’t be uploaded' } },
  profileprof: {
    complete: {
      FORMAT10: 'Please choose a file of at most 10 MB.',
      FORMAT20: 'Please choose a video of at most 20 MB.',
      FORMAT_GENERIC: 'The file may be no larger than ',
    },
  },
  errors: {
    'document-too-large': 'Please upload a file smaller than 30 MB',
    'not-a-picture': 'This isn’t a picture that we can show. Please choose a JPEG, PNG, GIF or WebP file.',
    'not-a-picture-or-video': 'Please choose a picture or a video.',
    'uploaded-too-much': 'You have reached today’s upload limit. You can continue tomorrow.',
    'upload-failed':
      'The connection was lost for too long. Choose the file again to continue where it stopped.',
  },
}
