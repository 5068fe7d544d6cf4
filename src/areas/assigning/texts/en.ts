/**
 * English texts for assigning and taking back, whose shape the German and Spanish ones are checked
 * against, so a key added or renamed here concerns those too. Placeholders such as `__name__` are
 * filled by the code, and `_plural` marks the text for several clients: "1 client will get", but
 * "2 clients will get". Some texts are halves of a sentence: `CONFIRMSUBTITLE` ends with a space
 * because "for these clients:" or a text about tags follows. The test of the warnings compares
 * `ARCHIVES`, `CHECK_PLANS` and `SESSIONS_CLASH` up to their first comma, so rewording those
 * beginnings breaks it.
 */
export default {
  errors: {
    'nobody-chosen': 'Your selection doesn’t include any clients.',
  },
  assigning: {
    ARCHIVES:
      'On __day__, the programme will archive every client who has no plan, no outstanding payment, no unused sessions, no bookings and no other programme by then.',
    PAST_DAYS: 'Messages and questionnaires for days that have already passed won’t be sent.',
    SESSIONS_CLASH:
      'Each session in the programme is booked separately for every client, but at the same time and with the same coach.',
    CHECK_PLANS:
      'If you’ve changed a nutrition plan for an individual client, check afterwards which plans they see.',
    COPIES_STAY:
      'Clients keep the plan if food has been taken out of it for them, for example because of an allergy. You can unassign it from them individually.',
    PLANS_STAY: 'The clients keep the nutrition plans that came with it. You can unassign those separately.',
    AND_MORE: ' and __number__ more',
    CLIENTS: 'Your clients',
    ALL_CLIENTS: 'All clients',
    NO_CLIENTS: 'No clients to choose.',
    NOBODY_YET: 'Nobody yet. Choose a client to add them.',
    WHO_HAS: 'Clients who have',
    ANY_TAG: 'any of these tags',
    ALL_TAGS: 'all of these tags',
    WITHOUT_DAY: 'If you don’t choose a day, it’s just added to their plans.',
    LEFT_OUT: 'No longer among your active clients, so left out: __names__.',
    LATER_TOO: 'All later ones go too, including those that came with a programme.',
    HOLDERS: 'Clients who have it',
    NO_HOLDERS: 'No other clients have it.',
    UNTICK: 'Untick a tag to unassign it from the clients who have that tag.',
  },
  library: {
    nutrition: {
      programs: {
        ASSIGN_SWAL_TITLE: 'Programme assigned',
      },
    },
  },
  modals: {
    asignworkout: {
      TITLE: 'Assign __name__: __title__',
      SELECT: 'Choose which clients get this __name__.',
      ASIGN: 'Assign __name__',
    },
    unassignworkout: {
      TITLE: 'Unassign __name__: __title__',
      SELECT: 'Choose the clients to unassign this __name__ from. Anything they’ve completed is kept.',
      UNASSIGN: 'Unassign __name__',
      UNASSIGNED: 'It has been unassigned.',
      TAGSWORKOUT: 'Clients with only these tags keep it',
    },
    multipleAsign: {
      STARTDATE: 'Start date',
      ASIGNTODATE: 'Assign for this day',
      INFOALERT: '__number__ client will get this __name__.',
      INFOALERT_plural: '__number__ clients will get this __name__.',
      SELECTED: 'Chosen',
      NOTEXISTS: 'No tag found.',
      NOCLIENTS: 'No client chosen',
      NOCLIENTSTEXT: 'Your selection has to include at least one client.',
      CONFIRMTITLE: 'Assign this __event__?',
      CONFIRMSUBTITLE: 'The __event__ <b>__name__</b> will be assigned on <b>__date__</b> ',
      CONFIRMWITHOUTDATE: 'The __event__ <b>__name__</b> will be assigned without a date ',
      CLIENTTEXT: 'for these clients:',
      TAGSTEXTSOME: 'for __number__ client with any of these tags:',
      TAGSTEXTSOME_plural: 'for __number__ clients with any of these tags:',
      TAGSTEXTALL: 'for __number__ client with all of these tags:',
      TAGSTEXTALL_plural: 'for __number__ clients with all of these tags:',
      WARNINGASSINGNUTRITIONTITLE: 'One plan for everybody',
      WARNINGASSINGNUTRITION:
        'The plan isn’t adapted to each client’s needs or allergies. Anyone who already has it keeps their own copy. A hidden copy stays hidden until you make it visible under “Nutrition”.',
      NEWPROGRAMTITLE: '__event__ assigned',
    },
    multipleUnAssign: {
      EVENTDATE: 'Unassign the __name__ from',
      EMPTYSTATE: 'Choose a date to see who has this __name__ from then on.',
      INFOALERT: 'This __name__ will be unassigned from __number__ client.',
      INFOALERT_plural: 'This __name__ will be unassigned from __number__ clients.',
      CONFIRMTITLE: 'Unassign this __event__?',
      CONFIRMSUBTITLE: 'The __event__ <b>__name__</b> will be unassigned from <b>__date__</b> on ',
      ANDMORE: ' and more',
    },
  },
}
