/**
 * English wording for the groups area, and the shape that the German and Spanish objects are
 * checked against through `typeof en`. The values count there as plain strings, so a translation
 * may say anything under a key. Marks such as `__count__` and `__name__` stand for values put in
 * later and must stay exactly as spelled. A counted text has two forms: 1 gives "1 programme" from
 * `LINKED`, 3 gives "3 programmes" from `LINKED_plural`. `ASSIGN` has both forms without printing
 * the number. Keys are part of the lookup path, so renaming one means changing its callers too.
 */
export default {
  "errors": {
    "group-without-name": "Give the group a name.",
    "program-already-linked": "The group already follows this programme from that day.",
    "too-many-linked-programs": "A group can’t follow more programmes. Cancel an old one first."
  },
  "clients": {
    "editclient": {
      "ALL": "all"
    },
    "groups": {
      "INFORMATION": "Bring your clients together in groups, to share news, workouts and results.",
      "NEWGROUP": "New group",
      "SEARCHGROUP": "Search groups",
      "SELECTGROUP": "Choose a group to see what is going on in it.",
      "NOGROUPS": "You have no groups yet.",
      "HERE": "Create your first one here",
      "NOGROUPSCOL": "You are not in any group yet.",
      "NEWS": "Something new",
      "PEOPLE": "People",
      "EMPTY_PEOPLE": "No client belongs to this group yet.",
      "EDITGROUP": "Edit group",
      "DELETEGROUP": "Delete group",
      "GROUPINFO": "About the group",
      "EDITPEOPLE": "Edit people",
      "EDITPERMISSIONS": "Edit permissions",
      "PERMISSIONS": "Permissions",
      "LINKED": "__count__ programme",
      "LINKED_plural": "__count__ programmes",
      "REMEMBERGROUP": "This group follows __count__ programme, which clients get day by day.",
      "REMEMBERGROUP_plural": "This group follows __count__ programmes, which clients get day by day.",
      "REMEMBERGROUPDEACTIVATE": "This group follows __count__ programme, which clients can see in full.",
      "REMEMBERGROUPDEACTIVATE_plural": "This group follows __count__ programmes, which clients can see in full.",
      "MANAGEPROGRAMS": "Manage programmes",
      "FOLD": "Hide this notice",
      "FOLLOWEDBY": "followed by __name__",
      "CANCELGROUP": "Programme cancelled",
      "CONFIRMCANCEL": "The group’s other programmes go on.",
      "NOPROGRAMS": "The group follows no programme now."
    }
  },
  "dashboard": {
    "swal": {
      "DELETEGROUPTEXT": "The group and all its publications will be gone for good. Your clients keep their workouts and results.",
      "DELETEGROUPSUCCESS": "The group has been deleted.",
      "CANCELPROGRAM": "Cancel programme",
      "CANCELWORKOUTGROUP": "“__name__” will no longer be published in this group. What is on your clients’ calendars stays there.",
      "PROGRAMCANCELED": "Programme cancelled",
      "ANYPROGRAMASIGNED": "“__name__” follows no programme now."
    }
  },
  "modals": {
    "createcommunitygroups": {
      "NAME": "Name of the group",
      "GROUPNAMESELECT": "Give the group a name.",
      "DESCRIPTION": "Description",
      "PICTURE": "Picture",
      "BYTAGS": "By tags",
      "LOGIC": "A client belongs to the group with",
      "ANYTAG": "Any of these tags",
      "EVERYTAG": "All of these tags",
      "REACHED": "__count__ person",
      "REACHED_plural": "__count__ people",
      "ADD": "You are adding",
      "COLLABORATORS": "__count__ collaborator",
      "COLLABORATORS_plural": "__count__ collaborators",
      "TOGROUP": "to the group",
      "NOCOL": "Nobody in your team has this name.",
      "WHOCAN": "Who can publish?",
      "JUSTYOU": "Only you",
      "YOUANDCOL": "You and your collaborators",
      "YOUANDCLI": "You and your clients",
      "PTSANDCLIENTS": "Your team and your clients",
      "SHARERESULTS": "Clients share their results with the group",
      "PREVIEWPROGRAM": "Clients see the group’s programmes in full",
      "ITSOK": "Allowed",
      "ITSNTOK": "Not allowed",
      "FINISH": "Create group",
      "CONFIRMCREATE": "You have created the group",
      "ACCESS": "Its members can open it from now on.",
      "EXITTEXT": "What you have entered will be lost.",
      "CONFIRMDELETEGROUPPROGRAM": "“__program__” will no longer be published in “__group__”. What is on your clients’ calendars stays there."
    },
    "infocommunitygroup": {
      "GROUPINFO": "Information",
      "VISIBLE": "Everybody in the group sees this.",
      "PEOPLE": "People",
      "JUSTFORYOU": "Only you see this.",
      "CLIENTSWITH": "client with",
      "CLIENTSWITH_plural": "clients with",
      "SOME": "any",
      "TAGS": "of these tags",
      "YOU": "You",
      "UPDATEGROUP": "The group has been saved."
    },
    "infoprogramassigntogroup": {
      "ASIGNPROGRAM": "The group’s programmes",
      "CALENDAR": "On the clients’ calendars",
      "EDITCONTENT": "To change what is still to come, edit the programme in your library. There you can also take it off your clients’ calendars."
    },
    "newevent": {
      "ASIGNPROGRAM": "Assign programme"
    },
    "newitemcommunity": {
      "EDITGROUPINFO": "What this group is about.",
      "PUBLICPROGRAM": "Publish programme",
      "PROGRAMDAY": "When does the programme begin?",
      "ALERTASSIGN": "The programme’s workouts and cardio appear in the group, each on its day.",
      "ADDCALENDAR": "Add to the members’ calendars",
      "PUBLISHPROGRAMINFO": "On their calendars, those who are in the group now get the whole programme, with its messages, questionnaires and meals.",
      "VIEWPROGRAM": "Whether clients can see the programmes in full is set in the group’s permissions."
    },
    "programasigngroups": {
      "ASIGNPROGRAM": "Assign to groups",
      "SELECT": "Choose the groups that are to follow this programme.",
      "SELECTALL": "Select all",
      "SELECTTO": "You have chosen __count__ group.",
      "SELECTTO_plural": "You have chosen __count__ groups.",
      "PROGRAMSASSIGN": "follows __count__ programme",
      "PROGRAMSASSIGN_plural": "follows __count__ programmes",
      "ALREADYASSIGN": "__count__ group already follows this programme from __day__",
      "ALREADYASSIGN_plural": "__count__ groups already follow this programme from __day__",
      "ASSIGN": "If you go on, this group is left out:",
      "ASSIGN_plural": "If you go on, these groups are left out:",
      "NOTHINGLEFT": "Nothing is left to assign. Choose another day for:"
    },
    "viewresultgroupworkout": {
      "DATEPLANED": "Planned for",
      "GROUPAVG": "The group’s average",
      "NORESULTSYET": "No results yet.",
      "NOSHARED": "Not shared with the group",
      "SEERESULTS": "See result"
    }
  }
}
