/**
 * Holds the Spanish texts for groups of nutrition plans, with the same keys as the German and
 * English ones. SELECTPLAN exists twice: under `landingpage` it asks to choose a plan, under
 * `modals.viewgroupnutri` to choose one to add to the group. DUPLICATEOK is the short word for a
 * finished copy, and GROUPSUCCESS says where it is.
 */
export default {
  errors: {
    'group-without-plans': 'A este grupo no le queda ningún plan.',
  },
  landingpage: {
    SELECTPLAN: 'Elige un plan',
  },
  library: {
    nutrition: {
      groupplans: {
        DESCRIPTION: 'Planes que van juntos, para asignarlos a un cliente de una vez.',
        FIRST: 'Elige «Agrupar planes» en tus planes de nutrición y marca los que van juntos.',
        NOGROUPPLANS: 'Aquí no hay grupos de planes',
        PLANS: 'Planes',
        SEARCH: 'Buscar grupos',
        DUPLICATEOK: 'Duplicado',
        GROUPSUCCESS: 'La copia del grupo está en tu biblioteca.',
        NOTRETURN: 'El grupo se elimina para siempre. Sus planes se conservan, también los de tus clientes.',
        DELETEOK: 'El grupo se ha eliminado.',
      },
    },
  },
  modals: {
    viewgroupnutri: {
      TITLE: 'Grupo de planes',
      GROUPNAME: 'Nombre del grupo',
      SELECTPLAN: 'Elige un plan para añadirlo',
      NOADD: 'No se ha añadido nada',
      TITLECLIENT: 'Nombre que ve el cliente',
      UPDATEGROUP: 'El grupo se ha guardado.',
    },
  },
}
