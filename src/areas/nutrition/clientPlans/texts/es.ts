/**
 * Supplies the Spanish wording for a client's nutrition plans, under the same paths as the German
 * and English texts, so a new or renamed key has to be carried over to those as well. The branches
 * `dashboard`, `library` and `modals` are there because callers look the texts up by those paths,
 * not because they form separate subjects. The placeholder `__name__` must stay as spelt, inside
 * the Spanish quotation marks where a plan is named.
 */
export default {
  clients: {
    clientside: {
      nutrition: {
        NOPLANS: '__name__ aún no tiene ningún plan de nutrición',
        ASIGNPLAN: 'Asignar plan',
        ASSIGNPLAN: 'Elegir el primer plan',
        CHOOSEPLAN: 'Adapta un plan de tu biblioteca o crea uno nuevo.',
        NOTEMPLATES: 'Crea un plan nuevo. Al guardarlo puedes conservarlo también en la biblioteca.',
        ADDPLAN: 'Nuevo plan',
        ADDGROUPPLANS: 'Asignar un grupo de planes',
        USETEMPLATE: 'Usar como plantilla',
        ERRORUPDATE: 'No se ha podido cambiar la visibilidad. Vuelve a intentarlo.',
        EDIT: 'Editar',
        SCHEDULE: 'Programar',
        QUIT: 'Quitar el plan',
        SENDMEALS: 'Enviar las comidas en una lista',
        MOREACTIONS: 'Más acciones',
      },
    },
  },
  dashboard: {
    calendar: {
      LASTUPDATE: 'Último día registrado',
    },
    swal: {
      UNASSIGNPLAN: 'El cliente pierde «__name__» y sus próximos días en el calendario.',
      UNASSIGNPLANS: 'El cliente pierde estos planes y sus próximos días en el calendario.',
      CONFIRMUNASSIGN: 'Sí, quitar',
    },
  },
  library: {
    nutrition: {
      nutritionplans: {
        CREATED: 'Creado',
      },
    },
  },
  modals: {
    clientinformationutri: {
      DUPLICATE: 'Guardar en la biblioteca',
    },
    groupnutritionplans: {
      ADDPLAN: 'El cliente ya tiene el plan.',
    },
  },
}
