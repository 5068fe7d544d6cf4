/**
 * Holds the English wording for the video library and its dialog, and also sets the shape for the
 * other languages: the German and Spanish objects are checked against `typeof en`. A key that is
 * added, renamed or removed here therefore has to be changed in both of them as well. The messages
 * after saving differ by outcome: `CREATEDOKVIDEO` for a video now in the library, `UPDATESESSION`
 * for saved changes and `VALSESSION` for one that still awaits approval.
 */
export default {
  library: {
    activity: {
      videosessions: {
        INFOTEXT:
          'Classes and lessons from YouTube or Vimeo, for all your clients or only for those with certain tags.',
        SEARCHVIDEOS: 'Search videos',
        CLICKHERE: 'Choose tags',
        VISIBLE: 'Visible to all clients',
        ONLYCLIENTSOF: 'Only clients with',
        NOVIDEOS: 'No videos to show',
        FIRST: 'Paste the link to a video, and your clients can watch it in their app.',
      },
    },
  },
  modals: {
    viewsessions: {
      EDIT: 'Edit video',
      LINK: 'Link to the video',
      LINK_HINT: 'From YouTube or Vimeo',
      LINK_INVALID: 'This isn’t a link to a YouTube or Vimeo video.',
      NO_PREVIEW: 'No video yet',
      PLAYER: 'Video player',
      DESCRIPTION: 'Description',
      TAGS: 'Tags',
      WHO_SEES: 'Who can watch it',
      ALL_CLIENTS: 'All clients',
      TAGGED_CLIENTS: 'Only clients with certain tags',
      CLIENT_TAGS: 'Client tags',
      SELECTTAGS: 'Choose tags',
      NOBODY_SEES: 'Without a tag, no client will see this video.',
      VALSESSION: 'The video has been sent for approval.',
      UPDATESESSION: 'Your changes to the video are saved.',
    },
    newsession: { CREATEDOKVIDEO: 'The video is in your library.' },
  },
  dashboard: { professionalplan: { ADDVIDEOS: 'New video' } },
}
