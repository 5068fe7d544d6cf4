/**
 * English wording for the library's documents and for a client's access to them, and also the
 * model whose type the German and Spanish files are checked against. A key that is renamed or
 * moved here has to follow in both. The same last name can occur under several paths with
 * different meanings: NOTRETURN stands four times, once for a client who loses access and once for
 * a document that nobody can open any more. Likewise library.documents.NOVISIBLE belongs to the
 * form, while NOTVISIBLE under workouts is the short word that visibilityText puts in the table.
 */
export default {
  errors: {
    'empty-file': "Can't upload empty file",
  },
  clients: {
    tags: {
      DETAILS: 'Details',
    },
    clientside: {
      documents: {
        SHAREDOCU: 'The documents from your library that this client can open.',
        NONE: 'Give access to a document from your library, and it will appear here.',
        GIVEACCESS: 'Give access to a document',
        NOTRETURN: 'This client will no longer be able to open the document.',
        YESQUIT: 'Yes, remove access',
        QUITFINAL: 'Done',
        ACCESSDELETE: 'Access has been removed.',
        ACCESSOK: 'Your client can now open the document.',
        NO_RIGHT: 'Your team leader hasn’t given you access to clients’ files',
        YOURS: 'Your documents',
      },
    },
  },
  library: {
    activity: {
      NOTRETURN: 'You won’t be able to get this back.',
      workouts: {
        ALLCLIENTS: 'All clients',
        NOTVISIBLE: 'Not visible',
      },
    },
    nutrition: {
      documents: {
        DESCRIPTION:
          'Guides, agreements and anything else your clients should have at hand. You decide who sees what.',
        FIRST: 'Upload a guide or your terms to share them with your clients.',
        ADDDOCUMENT: 'New document',
        SEARCH: 'Search documents',
        VISIBILITY: 'Visibility',
        NOTRETURN: 'You won’t be able to get this document back.',
        DELETEOK: 'The document has been deleted.',
      },
    },
    documents: {
      UPLOADING: 'Uploading __name__',
      EDITDOCUMENT: 'Edit document',
      NAMEDOCUMENT: 'Name',
      EXAMPLE: 'For example: Welcome guide',
      EXAMPLEDESC: 'What will your clients find in it?',
      NOVISIBLE: 'Not visible to clients',
      NOVISIBLE_HINT: 'You can still give it to individual clients.',
      VISIBLE: 'Visible to all clients',
      BY_TAGS: 'Visible to clients with certain tags',
      ARCHIVE: 'File',
      SELECT: 'Choose a file',
      LARGEST: 'Any type of file, up to __size__.',
      FILE_NEEDED: 'Choose the file to upload.',
      NOTIFY: 'Tell your clients about it?',
      NOTIFICATION: 'They will see this in their chat:',
      SHARE: '__name__ has shared a new document with you.',
      NEWDOCUMENT: 'New document',
      SUCCESS: 'The document is in your library.',
      UPDATE: 'The document has been updated.',
      VALDOCUMENT: 'The document is waiting for approval.',
      VALIDATEOK: 'The document is now in the library.',
      NOTRETURN: 'Nobody will be able to open this document any more.',
      DELETEOK: 'The document has been deleted.',
    },
  },
}
