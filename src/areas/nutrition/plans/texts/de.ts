/**
 * Holds the German wording for nutrition plans: their list, their editor, their groups and the
 * messages around saving. Code reaches a text through its path of keys, so the keys have to match
 * those of the Spanish texts while the values are free to differ. Names between double
 * underscores, such as __total__, are placeholders and must keep their spelling. A key ending in
 * _plural is the form for several: 1 gives "1 Plan ausgewählt", 3 gives "3 Pläne ausgewählt".
 * CONTINUE takes the plan's name from resumeQuestion, which escapes it first and uses UNNAMED for
 * a blank one.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        ERROR: {
          SWAL_MEALNAME_TITLE: 'Prüfe die Namen der Mahlzeiten',
          SWAL_MEALNAME_BODY: 'Eine Mahlzeit der Art „Andere“ braucht einen Namen mit höchstens 48 Zeichen.',
        },
      },
    },
  },
  library: {
    RESULTSEE: '__start__ bis __end__ von __total__',
    navbar: {
      NOPLANSELECTED: 'Wähle zuerst die Pläne aus, die in die Gruppe gehören.',
      NOTNUTRITIONSPLANS: 'Keine Ernährungspläne vorhanden',
    },
    nutrition: {
      food: {
        ADDFOODS: 'Lebensmittel hinzufügen',
      },
      nutritionplans: {
        ADDMEALOPTIONS: 'Optionen hinzufügen',
        ADDONEMEALOPTION: 'Weitere Option',
        CONTINUE: 'Möchtest du mit „__%s__“ weitermachen?',
        CREATEGROUP: 'Gruppe erstellen',
        CREATENEWPLAN: 'Neuer Plan',
        CREATEPLAN: 'Der Plan ist in deiner Bibliothek.',
        DUPLICATEERROR: 'Es gibt schon eine Kopie dieses Plans. Benenne sie um, um eine weitere anzulegen.',
        FIRST: 'Stelle einen Tag mit Mahlzeiten einmal zusammen und nutze ihn für alle Kunden.',
        GROUPPLANS: 'Pläne gruppieren',
        INFOOPTIONS: 'Nur die gewählte Option zählt für die Summen des Plans.',
        INFOTEXT: 'Tage mit Mahlzeiten, samt berechneter Energie und Makros.',
        NEXT_OPTION: 'Nächste Option',
        NOTSAVE: 'Ein Plan wurde nicht gespeichert',
        OPTION: 'Option',
        OPTIONS: 'Optionen',
        PREVIOUS_OPTION: 'Vorige Option',
        REMOVEOPTION: 'Diese Option löschen',
        REMOVEOPTIONTEXT: 'Ihre Lebensmittel und Rezepte werden aus der Mahlzeit entfernt.',
        REMOVEOPTIONTITLE: 'Diese Option löschen?',
        SEARCH: 'Pläne suchen',
        SENT_TO_REVIEW: 'Der Plan wurde zur Freigabe gesendet.',
        SWALALSOSAVE: 'Trotzdem speichern',
        SWALALSOSAVEBODY: 'Hier fehlen noch Lebensmittel oder Rezepte:<br>__options__',
        SWALALSOSAVETITLE: 'Manche Optionen sind leer',
        SWALEMPTYBODY: 'Füge mindestens ein Lebensmittel oder Rezept hinzu, um den Plan zu speichern.',
        SWALEMPTYCANCEL: 'Ohne Speichern verlassen',
        SWALEMPTYTITLE: 'Der Plan ist leer',
        TAKETIME: 'Der Plan wird kopiert …',
        UNNAMED: 'Plan ohne Namen',
      },
      recipes: {
        swal: {
          REMOVE_RECIPE: 'Rezept entfernen',
          REMOVE_SWAL_NUTRI_BODY:
            'Seine Lebensmittel werden aus der Mahlzeit entfernt. Das Rezept bleibt in der Bibliothek.',
          REMOVE_SWAL_NUTRI_OK: 'Rezept entfernt',
          REMOVE_SWAL_NUTRI_TITLE: 'Dieses Rezept aus der Mahlzeit entfernen?',
        },
      },
    },
  },
  modals: {
    groupnutritionplans: {
      CREATE: 'Neue Plangruppe',
      DESCINVALID: 'Beschreibe die Gruppe in wenigen Worten.',
      GROUPPLANS: 'Die Gruppe wurde erstellt.',
      NAMEINVALID: 'Gib der Gruppe einen Namen.',
      SELECTEDPLANS: '__count__ Plan ausgewählt',
      SELECTEDPLANS_plural: '__count__ Pläne ausgewählt',
    },
    newnutrition: {
      ADD_MEAL: 'Mahlzeit hinzufügen',
      AS_TEMPLATE: 'Auch in der Bibliothek speichern',
      DELETE_MEAL: 'Mahlzeit löschen: __name__',
      DELETE_MEAL_QUESTION: '„__name__“ löschen?',
      DELETE_MEAL_TEXT: 'Alle Optionen und Lebensmittel darin werden mitgelöscht.',
      DESCRIPTIONFOOD: 'Eine Notiz zu dieser Mahlzeit',
      EDIT: 'Ernährungsplan bearbeiten',
      FOODS_OF: 'Inhalt von __name__',
      INTRODUCE: 'Name der Mahlzeit',
      MEAL: 'Mahlzeit ',
      MEAL_SUMMARY: 'Werte dieser Mahlzeit',
      MEAL_TYPE: 'Art der Mahlzeit',
      NEW: 'Neuer Ernährungsplan',
      READ_ONLY:
        'Dieser Plan gehört jemand anderem: Was du hier ausprobierst, wird nicht gespeichert. Kopiere ihn, um einen eigenen zu haben.',
      SHOW_RECIPE: 'Rezept ansehen: __name__',
      VALUE: 'Energiewert:',
    },
    newplan: {
      EDITOK: 'Der Plan wurde gespeichert.',
    },
  },
}
