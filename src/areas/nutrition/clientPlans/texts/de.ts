/**
 * Supplies the German wording for assigning, editing, scheduling and unassigning a client's
 * nutrition plans. Two keys differ by a single letter and are not interchangeable: ASIGNPLAN
 * labels the assigning of a plan, while ASSIGNPLAN invites the choice of the first one. `__name__`
 * also changes its meaning with the sentence: in NOPLANS it is the client, in UNASSIGNPLAN the
 * plan that will be lost. UNASSIGNPLANS covers several plans and so takes no name.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        NOPLANS: '__name__ hat noch keinen Ernährungsplan',
        ASIGNPLAN: 'Plan zuweisen',
        ASSIGNPLAN: 'Ersten Plan wählen',
        CHOOSEPLAN: 'Passe einen Plan aus deiner Bibliothek an oder beginne einen neuen.',
        NOTEMPLATES:
          'Beginne einen neuen Plan. Beim Speichern kannst du ihn auch in der Bibliothek behalten.',
        ADDPLAN: 'Neuer Plan',
        ADDGROUPPLANS: 'Plangruppe zuweisen',
        USETEMPLATE: 'Als Vorlage nutzen',
        ERRORUPDATE: 'Die Sichtbarkeit ließ sich nicht ändern. Bitte versuche es noch einmal.',
        EDIT: 'Bearbeiten',
        SCHEDULE: 'Planen',
        QUIT: 'Zuweisung aufheben',
        SENDMEALS: 'Mahlzeiten als Liste senden',
        MOREACTIONS: 'Weitere Aktionen',
      },
    },
  },
  dashboard: {
    calendar: {
      LASTUPDATE: 'Zuletzt erfasster Tag',
    },
    swal: {
      UNASSIGNPLAN: 'Der Kunde verliert „__name__“ und die kommenden Tage dieses Plans im Kalender.',
      UNASSIGNPLANS: 'Der Kunde verliert diese Pläne und ihre kommenden Tage im Kalender.',
      CONFIRMUNASSIGN: 'Ja, aufheben',
    },
  },
  library: {
    nutrition: {
      nutritionplans: {
        CREATED: 'Erstellt',
      },
    },
  },
  modals: {
    clientinformationutri: {
      DUPLICATE: 'In der Bibliothek speichern',
    },
    groupnutritionplans: {
      ADDPLAN: 'Der Plan wurde zugewiesen.',
    },
  },
}
