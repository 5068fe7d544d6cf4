export default {
  "errors": {
    "nobody-chosen": "Your choice doesn’t include any client."
  },
  "assigning": {
    "CLIENTS": "Your clients",
    "ALL_CLIENTS": "All clients",
    "NO_CLIENTS_LEFT": "No clients left to choose.",
    "NOBODY_YET": "Nobody yet. Press a client to choose them.",
    "WHO_HAS": "Clients who have",
    "ANY_TAG": "any of these tags",
    "ALL_TAGS": "all of these tags",
    "WITHOUT_DAY": "Without a day it just joins their plans.",
    "HOLDERS": "Clients who have it",
    "NO_HOLDERS": "No clients left who have it.",
    "UNTICK": "Untick a tag to take it back from the clients who carry that tag."
  },
  "library": {
    "nutrition": {
      "programs": {
        "ASSIGN_SWAL_TITLE": "Programme assigned"
      }
    }
  },
  "modals": {
    "asignworkout": {
      "TITLE": "Assign __name__: __title__",
      "SELECT": "Choose the clients who get this __name__.",
      "ASIGN": "Assign __name__"
    },
    "unassignworkout": {
      "TITLE": "Unassign __name__: __title__",
      "SELECT": "Choose the clients to take this __name__ back from. What they have done stays.",
      "UNASSIGN": "Unassign __name__",
      "UNASSIGNED": "It has been taken back.",
      "TAGSWORKOUT": "Tags that keep the __name__"
    },
    "multipleAsign": {
      "STARTDATE": "Start date",
      "ASIGNTODATE": "Assign for this day",
      "INFOALERT": "__number__ client will get this __name__.",
      "INFOALERT_plural": "__number__ clients will get this __name__.",
      "SELECTED": "Chosen",
      "NOTEXISTS": "No tag found.",
      "NOCLIENTS": "No client chosen",
      "NOCLIENTSTEXT": "Your choice has to include at least one client.",
      "CONFIRMTITLE": "Assign this __event__?",
      "CONFIRMSUBTITLE": "The __event__ <b>__name__</b> will be assigned on <b>__date__</b> ",
      "CONFIRMWITHOUTDATE": "The __event__ <b>__name__</b> will be assigned without a date ",
      "CLIENTTEXT": "for these clients:",
      "TAGSTEXTSOME": "for __number__ client with any of these tags:",
      "TAGSTEXTSOME_plural": "for __number__ clients with any of these tags:",
      "TAGSTEXTALL": "for __number__ client with all of these tags:",
      "TAGSTEXTALL_plural": "for __number__ clients with all of these tags:",
      "WARNINGASSINGNUTRITIONTITLE": "One plan for everybody",
      "WARNINGASSINGNUTRITION": "The plan is not adapted to each client’s needs or allergies. Whoever already has it keeps their own copy.",
      "NEWPROGRAMTITLE": "__event__ assigned"
    },
    "multipleUnAssign": {
      "EVENTDATE": "Take the __name__ back from",
      "EMPTYSTATE": "Choose a date to see who has this __name__ from then on.",
      "INFOALERT": "This __name__ will be taken back from __number__ client.",
      "INFOALERT_plural": "This __name__ will be taken back from __number__ clients.",
      "CONFIRMTITLE": "Unassign this __event__?",
      "CONFIRMSUBTITLE": "The __event__ <b>__name__</b> will be removed from <b>__date__</b> on ",
      "ANDMORE": " and more"
    }
  }
}
