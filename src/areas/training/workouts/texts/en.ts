/**
 * Holds the English wording of the workout screens as a tree of plain strings, read by dotted
 * paths such as `modals.basicvieworkout.REST`, so renaming or moving a key breaks its callers.
 * Names between double underscores are slots filled by the caller: `__seconds__` set to 90 gives
 * "Rest for 90 seconds". A `_plural` key is the form of its neighbour for counts other than one:
 * "1 set", "3 sets". The branch under `verticals.generic` repeats the paths of those root texts
 * that say "workout" and says "routine" instead. A new root text with that word needs a twin
 * there, or the two wordings get mixed.
 */
export default {
  "clients": {
    "table": {
      "FROM": "of"
    }
  },
  "dashboard": {
    "swal": {
      "CHANGEMODE": "Change mode",
      "CHANGEMODEINFO": "You will be able to set sets, targets and rests, and to make supersets.",
      "CHANGENORMALMODE": "Make this a standard workout?",
      "CHANGESIMPLEMODE": "Make this a simple workout?",
      "CHANGESIMPLEMODEINFO": "Supersets become single exercises, and rests are removed. Only the notes of each exercise are shown.",
      "WORKOUTDELETEDSUCCESS": "The workout has been deleted.",
      "WORKOUTNORMALMODE": "This is now a standard workout.",
      "WORKOUTSIMPLEMODE": "This is now a simple workout."
    }
  },
  "general": {
    "LEARN_MORE": "Learn more"
  },
  "library": {
    "activity": {
      "workouts": {
        "ADDWORKOUT": "New workout",
        "CONTINUE": "Do you want to go on with “__%s__”?",
        "COPYOK": "Workout copied",
        "FIRST": "Put exercises together once, and use them for any client.",
        "HEADING": "Workouts",
        "INFOTEXT": "Sessions that you build once and plan as often as you like.",
        "NONE": "Nothing here yet",
        "NOTSAVE": "A workout was left unsaved",
        "PRINT": "Print",
        "SEARCH": "Search workouts",
        "SUCCESS": "The workout is in your library."
      }
    }
  },
  "modals": {
    "basicvieworkout": {
      "NORESULT": "No result",
      "REST": "rest",
      "RESULTS": "Results",
      "ROUNDS": "rounds",
      "SERIES": "set",
      "SERIES_plural": "sets",
      "SUPERSERIE": "Superset of"
    },
    "editcardio": {
      "SERIES": "Sets"
    },
    "newevent": {
      "EMPTYSEARCH": "Nothing found",
      "MODIFYANDADD": "Change and add",
      "PROGRAM": "Schedule",
      "TASK": "Task"
    },
    "newtask": {
      "CREATENEWORKOUT": "Create a workout"
    },
    "viewevent": {
      "REST": "Rest for __seconds__ seconds"
    },
    "viewworkout": {
      "ADDBLOCK": "Add block",
      "ADDEXERCISE": "Add exercise",
      "ADDREST": "Add rest",
      "ADITIONALINFO": "Additional instructions",
      "BLOCKDESCRIPTION": "Description of the block",
      "BLOCKTITLE": "Title of the block",
      "CREATEWORK": "Save workout",
      "DELETEBLOCK": "Delete block",
      "DELETEWORKOUT": "Delete workout",
      "DISCARD": "Discard",
      "DISCARD_QUESTION": "Discard your changes?",
      "DISSOLVE": "Split superset",
      "EDITWORKOUT": "Edit workout",
      "EMPTYDESCR": "No description",
      "EMPTYTITLE": "Untitled",
      "EMPTYTITLEBLOCKMESSAGE": "Give the block a title.",
      "HELP_CENTER": "Not sure which suits you?",
      "KEEP_EDITING": "Keep editing",
      "MODE_SIMPLE": "Simple",
      "MODE_STANDARD": "Standard",
      "MOVE_DOWN": "Move down",
      "MOVE_UP": "Move up",
      "NEWWORKOUT": "Workout created",
      "NOEXERCISE": "No longer in the library",
      "NOITEMS": "No exercises yet",
      "NOITEMS_HINT": "Add them from your library. Tick several to make a superset.",
      "ORDER": "Reorder",
      "REPETETITIONS": "Reps/RIR/TUT",
      "REST": "Rest",
      "ROUNDS": "Rounds",
      "SAVEORDER": "Save order",
      "SELECT_TYPE": "Choose a type",
      "START": "Start",
      "SUPERSET": "Superset",
      "TARGET_HELP": "What each set aims at: repetitions, repetitions in reserve (RIR) or time under tension (TUT).",
      "TICK": "Select __name__",
      "TIMEREST": "How long to rest after each set.",
      "UPDATEWORKOUT": "The workout has been updated.",
      "VALIDATEOK": "The workout is now in the library.",
      "WORKOUT_SIMPLE": "Simple workout",
      "WORKOUT_SIMPLE_DESC_1": "A list of exercises with their videos",
      "WORKOUT_SIMPLE_DESC_2": "Instructions in your own words",
      "WORKOUT_SIMPLE_DESC_3": "Good for mobility, stretching and recovery",
      "WORKOUT_STANDARD": "Standard workout",
      "WORKOUT_STANDARD_DESC_1": "Sets and a target for each exercise",
      "WORKOUT_STANDARD_DESC_2": "Rests between sets and between exercises",
      "WORKOUT_STANDARD_DESC_3": "Supersets and circuits",
      "WORKOUT_STANDARD_DESC_4": "Clients log repetitions and weights",
      "WORKOUT_STANDARD_DESC_5": "Good for strength and conditioning",
      "WO_TEXT": "How much detail does this workout need? You can change your mind while you build it."
    }
  },
  "profileprof": {
    "edit": {
      "metrics": {
        "SECONDS": "seconds"
      }
    }
  },
  "rovorizovide": {
    "CHANGENAME": "Save as a new workout",
    "EXISTSWORKOUT": "This name is taken",
    "EXISTSWORKOUTEXT": "Choose one that your library doesn’t have yet.",
    "SAVETEMPLATE": "Save to library",
    "SUCCESSWORKOUT": "The workout has been saved to your library.",
    "VALIDATE": "It appears in the library once it has been validated."
  },
  "verticals": {
    "generic": {
      "dashboard": {
        "swal": {
          "CHANGENORMALMODE": "Make this a standard routine?",
          "CHANGESIMPLEMODE": "Make this a simple routine?",
          "WORKOUTDELETEDSUCCESS": "The routine has been deleted.",
          "WORKOUTNORMALMODE": "This is now a standard routine.",
          "WORKOUTSIMPLEMODE": "This is now a simple routine."
        }
      },
      "library": {
        "activity": {
          "workouts": {
            "ADDWORKOUT": "New routine",
            "COPYOK": "Routine copied",
            "HEADING": "Routines",
            "NOTSAVE": "A routine was left unsaved",
            "SEARCH": "Search routines",
            "SUCCESS": "The routine is in your library."
          }
        }
      },
      "modals": {
        "newtask": {
          "CREATENEWORKOUT": "Create a routine"
        },
        "viewworkout": {
          "CREATEWORK": "Save routine",
          "DELETEWORKOUT": "Delete routine",
          "EDITWORKOUT": "Edit routine",
          "NEWWORKOUT": "Routine created",
          "UPDATEWORKOUT": "The routine has been updated.",
          "VALIDATEOK": "The routine is now in the library.",
          "WORKOUT_SIMPLE": "Simple routine",
          "WORKOUT_STANDARD": "Standard routine",
          "WO_TEXT": "How much detail does this routine need? You can change your mind while you build it."
        }
      },
      "rovorizovide": {
        "CHANGENAME": "Save as a new routine",
        "SUCCESSWORKOUT": "The routine has been saved to your library."
      }
    }
  }
}
