/**
 * Supplies the Spanish wording of the task viewer under the same nested keys as the other
 * languages, so a key that is added or renamed has to change in each of them. AFTER contains the
 * article "del" before __day__, so the date filled in must read on from it without an article of
 * its own. EDITEVENT and EDITSESSION have the same wording here but differ in English and German,
 * so both keys are needed. The texts under verticals.generic speak of a "rutina", which is
 * feminine, and so repeat even short buttons such as JUSTHIS with "esta" instead of "este".
 */
export default {
  clients: {
    clientside: {
      DISTANCEKM: 'Distancia (__unit__)',
      SAVE: 'Guardar',
      STEPS: 'Pasos',
      events: {
        TIME: 'Tiempo',
      },
      nutrition: {
        SEND: 'Enviado',
      },
      planification: {
        NOPERMISION: 'Esta tarea la programó alguien que no está en tu equipo, así que no puedes cambiarla.',
      },
      swal: {
        ELIMINATE: 'Eliminar',
      },
    },
  },
  dashboard: {
    professionalplan: {
      DESCRIPTION: 'Instrucciones',
      DESCRIPTIONTEXT: '¿En qué debe fijarse tu cliente?',
      NOCARDIO: 'No hay nada que elegir',
      NOTOBJETIVE: 'Sin objetivo',
      NOVIDEOS: 'No se han encontrado otros vídeos.',
      SELECT: 'Elige un vídeo',
      SELECTCARDIO: 'Elige una actividad',
    },
  },
  errors: {
    'next-program-gone': 'El programa siguiente ya no existe.',
    'not-your-task': 'Esta tarea la programó alguien que no está en tu equipo.',
    'task-done': 'Esta tarea ya está completada.',
  },
  generalwords: {
    HIDE_INSTRUCTIONS: 'Ocultar instrucciones',
    SEE_INSTRUCTIONS: 'Ver instrucciones',
  },
  library: {
    activity: {
      cardios: {
        CARDIO_DATE: 'La actividad se ha cambiado de día.',
      },
      workouts: {
        CONTENT: 'Fotos y vídeos',
        AS_TASK: 'Ver como tarea',
      },
    },
  },
  modals: {
    addsessionvoucher: {
      COMPLETED: 'Completado',
    },
    editmsg: {
      HOUR: 'Hora de envío',
      PLACEHOLDER: 'Escribe tu mensaje',
    },
    newitemcommunity: {
      MESSAGE: 'Mensaje',
    },
    viewevent: {
      BY_MAIL: 'Enviar por correo',
      CHANGEDATE: 'Fecha cambiada',
      CLIENTCOMMENTS: 'Comentarios de tu cliente',
      CLIENTCOMPLETE: 'Completado el',
      CLIENTEMAIL: 'Tu cliente recibirá las instrucciones y todos los ejercicios en su correo.',
      EDITDATE: 'Cambiar fecha',
      EDITEVENT: 'Se ha guardado la nueva fecha.',
      EDITSESSION: 'Se ha guardado la nueva fecha.',
      ENLARGE: 'Ampliar foto',
      EXECUTIONDDATE: 'Fecha del entrenamiento',
      GONE: 'Esta tarea ya no está en el calendario',
      GROUP: 'Grupo',
      NOCOMPLETED: 'Sin completar',
      NOPHOTOS: 'Todavía no se han subido fotos.',
      PLAY: 'Reproducir vídeo',
      PRINTRUTINE: '¿Enviar por correo?',
      PROGRAMMEDDATE: 'Fecha programada',
      SAVEDATE: 'Guardar fecha',
      SEENEXTPROGRAM: 'Ver el siguiente programa',
      SELECTHOUR: 'Elige la hora',
      SENDWORKOUT: 'El entrenamiento va de camino.',
      TO_LIBRARY: 'Guardar en la biblioteca',
      UPDATEVENT: 'La tarea se ha actualizado.',
      WITHOUTDESCRIPTION: 'Sin instrucciones',
    },
    viewresultgroupworkout: {
      EFFORT: 'Esfuerzo',
    },
    viewworkout: {
      AFTER:
        'después del __day__. Si cambias también el resto, se deshace lo que hayas cambiado para un solo día, como quitar un ejercicio por una lesión.',
      EDITPERIOD: 'Este entrenamiento se repite',
      FOUND: 'Hay __count__ entrenamiento más',
      FOUND_plural: 'Hay __count__ entrenamientos más',
      JUSTHIS: 'Solo este',
      THISANDPOST: 'Este y los siguientes (__all__)',
      UPDATEWORKOUTS: 'Los entrenamientos se han actualizado.',
      WITHNAME: 'con el nombre «__name__»',
    },
    workoutModal: {
      INVALIDDATE: 'Escribe una fecha válida.',
    },
  },
  payments: {
    resume: {
      EDIT: 'Editar',
    },
  },
  profileprof: {
    complete: {
      VALORATION: 'Valoración',
    },
  },
  verticals: {
    generic: {
      modals: {
        viewevent: {
          SENDWORKOUT: 'La rutina va de camino.',
        },
        viewworkout: {
          EDITPERIOD: 'Esta rutina se repite',
          FOUND: 'Hay __count__ rutina más',
          FOUND_plural: 'Hay __count__ rutinas más',
          JUSTHIS: 'Solo esta',
          THISANDPOST: 'Esta y las siguientes (__all__)',
          UPDATEWORKOUTS: 'Las rutinas se han actualizado.',
        },
      },
    },
  },
}
