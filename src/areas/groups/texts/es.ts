/*
 * Spanish wording for the groups area, from the empty list of groups to the results of a shared
 * workout, addressed informally to the person who runs the groups. It is data only: code asks for
 * a text by its path and the values for the marks between double underscores are filled in
 * afterwards. The imported types serve the check at the end and leave nothing behind at run time.
 * Because that check uses `satisfies`, the object keeps its own exact type instead of being
 * widened to the one it is compared with.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  "errors": {
    "group-without-name": "Ponle un nombre al grupo.",
    "program-already-linked": "El grupo ya sigue este programa desde ese día.",
    "too-many-linked-programs": "Un grupo no puede seguir más programas. Cancela antes uno antiguo."
  },
  "clients": {
    "editclient": {
      "ALL": "todas"
    },
    "groups": {
      "INFORMATION": "Reúne a tus clientes en grupos para compartir novedades, entrenamientos y resultados.",
      "NEWGROUP": "Nuevo grupo",
      "SEARCHGROUP": "Buscar grupos",
      "SELECTGROUP": "Elige un grupo para ver qué pasa en él.",
      "NOGROUPS": "Todavía no tienes grupos.",
      "HERE": "¡Crea aquí el primero",
      "NOGROUPSCOL": "Todavía no estás en ningún grupo.",
      "NEWS": "Hay novedades",
      "PEOPLE": "Personas",
      "EMPTY_PEOPLE": "Todavía no hay clientes en este grupo.",
      "EDITGROUP": "Editar grupo",
      "DELETEGROUP": "Eliminar grupo",
      "GROUPINFO": "Sobre el grupo",
      "EDITPEOPLE": "Editar personas",
      "EDITPERMISSIONS": "Editar permisos",
      "PERMISSIONS": "Permisos",
      "LINKED": "__count__ programa",
      "LINKED_plural": "__count__ programas",
      "REMEMBERGROUP": "Este grupo sigue __count__ programa, que los clientes reciben día a día.",
      "REMEMBERGROUP_plural": "Este grupo sigue __count__ programas, que los clientes reciben día a día.",
      "REMEMBERGROUPDEACTIVATE": "Este grupo sigue __count__ programa, que los clientes pueden ver completo.",
      "REMEMBERGROUPDEACTIVATE_plural": "Este grupo sigue __count__ programas, que los clientes pueden ver completos.",
      "MANAGEPROGRAMS": "Gestionar programas",
      "FOLD": "Ocultar este aviso",
      "FOLLOWEDBY": "seguido de __name__",
      "CANCELGROUP": "Programa cancelado",
      "CONFIRMCANCEL": "Los demás programas del grupo continúan.",
      "NOPROGRAMS": "El grupo ya no sigue ningún programa."
    }
  },
  "dashboard": {
    "swal": {
      "DELETEGROUPTEXT": "El grupo y todas sus publicaciones desaparecerán para siempre. Tus clientes conservan sus entrenamientos y resultados.",
      "DELETEGROUPSUCCESS": "Se ha eliminado el grupo.",
      "CANCELPROGRAM": "Cancelar programa",
      "CANCELWORKOUTGROUP": "«__name__» dejará de publicarse en este grupo. Lo que ya está en los calendarios de tus clientes se mantiene.",
      "PROGRAMCANCELED": "Programa cancelado",
      "ANYPROGRAMASIGNED": "«__name__» ya no sigue ningún programa."
    }
  },
  "modals": {
    "createcommunitygroups": {
      "NAME": "Nombre del grupo",
      "GROUPNAMESELECT": "Ponle un nombre al grupo.",
      "DESCRIPTION": "Descripción",
      "PICTURE": "Imagen",
      "BYTAGS": "Por etiquetas",
      "LOGIC": "Un cliente pertenece al grupo si tiene",
      "ANYTAG": "Alguna de estas etiquetas",
      "EVERYTAG": "Todas estas etiquetas",
      "REACHED": "__count__ persona",
      "REACHED_plural": "__count__ personas",
      "ADD": "Vas a añadir",
      "COLLABORATORS": "__count__ colaborador",
      "COLLABORATORS_plural": "__count__ colaboradores",
      "TOGROUP": "al grupo",
      "NOCOL": "Nadie de tu equipo se llama así.",
      "WHOCAN": "¿Quién puede publicar?",
      "JUSTYOU": "Solo tú",
      "YOUANDCOL": "Tú y tus colaboradores",
      "YOUANDCLI": "Tú y tus clientes",
      "PTSANDCLIENTS": "Tu equipo y tus clientes",
      "SHARERESULTS": "Los clientes comparten sus resultados con el grupo",
      "PREVIEWPROGRAM": "Los clientes ven completos los programas del grupo",
      "ITSOK": "Permitido",
      "ITSNTOK": "No permitido",
      "FINISH": "Crear grupo",
      "CONFIRMCREATE": "¡Has creado el grupo",
      "ACCESS": "Sus miembros ya pueden entrar.",
      "EXITTEXT": "Se perderá lo que has introducido.",
      "CONFIRMDELETEGROUPPROGRAM": "«__program__» dejará de publicarse en «__group__». Lo que ya está en los calendarios de tus clientes se mantiene."
    },
    "infocommunitygroup": {
      "GROUPINFO": "Información",
      "VISIBLE": "Lo ven todos los miembros del grupo.",
      "PEOPLE": "Personas",
      "JUSTFORYOU": "Solo lo ves tú.",
      "CLIENTSWITH": "cliente con",
      "CLIENTSWITH_plural": "clientes con",
      "SOME": "alguna de",
      "TAGS": "estas etiquetas",
      "YOU": "Tú",
      "UPDATEGROUP": "Se ha guardado el grupo."
    },
    "infoprogramassigntogroup": {
      "ASIGNPROGRAM": "Programas del grupo",
      "CALENDAR": "En el calendario de los clientes",
      "EDITCONTENT": "Para cambiar lo que queda por venir, edita el programa en tu librería. Allí también puedes quitarlo de los calendarios de tus clientes."
    },
    "newevent": {
      "ASIGNPROGRAM": "Asignar programa"
    },
    "newitemcommunity": {
      "EDITGROUPINFO": "De qué trata este grupo.",
      "PUBLICPROGRAM": "Publicar programa",
      "PROGRAMDAY": "¿Cuándo empieza el programa?",
      "ALERTASSIGN": "Los entrenamientos y el cardio del programa aparecen en el grupo, cada uno en su día.",
      "ADDCALENDAR": "Añadir al calendario de los miembros",
      "PUBLISHPROGRAMINFO": "En su calendario, quienes están ahora en el grupo reciben el programa completo, con sus mensajes, cuestionarios y comidas.",
      "VIEWPROGRAM": "En los permisos del grupo decides si los clientes pueden ver los programas completos."
    },
    "programasigngroups": {
      "ASIGNPROGRAM": "Asignar a grupos",
      "SELECT": "Elige los grupos que seguirán este programa.",
      "SELECTALL": "Seleccionar todos",
      "SELECTTO": "Has elegido __count__ grupo.",
      "SELECTTO_plural": "Has elegido __count__ grupos.",
      "PROGRAMSASSIGN": "sigue __count__ programa",
      "PROGRAMSASSIGN_plural": "sigue __count__ programas",
      "ALREADYASSIGN": "__count__ grupo ya sigue este programa desde el __day__",
      "ALREADYASSIGN_plural": "__count__ grupos ya siguen este programa desde el __day__",
      "ASSIGN": "Si continúas, este grupo queda fuera:",
      "ASSIGN_plural": "Si continúas, estos grupos quedan fuera:",
      "NOTHINGLEFT": "No queda nada por asignar. Elige otro día para:"
    },
    "viewresultgroupworkout": {
      "DATEPLANED": "Previsto para el",
      "GROUPAVG": "Media del grupo",
      "NORESULTSYET": "Todavía no hay resultados.",
      "NOSHARED": "No compartidos con el grupo",
      "SEERESULTS": "Ver resultado"
    }
  }
} satisfies Texts<typeof en>
