/**
 * Holds the Spanish wording, with the keys and placeholders of the other two languages. Words
 * around a placeholder belong to the sentence, so inserted values must come without them: 'el
 * __day__ de __month__ a las __hour__' turns 3, mayo and 18:30 into 'el 3 de mayo a las 18:30'.
 * Several texts make promises about data: MOMENTTEXT, OFFLINE and WAITS_FOR_LINE say that nothing
 * entered is lost, DELETED that the sets stay just until the page is left, and REPEATTRAININGINFO
 * that sets, photos and rating are deleted. Whoever changes how results are stored or sent has to
 * check these sentences in all three languages.
 */
export default {
  clients: {
    clientside: {
      COMPLETED: 'Completado',
      INSTRUCTIONS: 'Instrucciones',
      RESTDURING: 'Descansa durante __seconds__ segundos',
      SEEVIDEO: 'Ver vídeo',
      swal: {
        CONTINUE: 'Continuar',
        EXITWORKOUT: 'Salir del entrenamiento',
        MOMENT: 'Un momento',
        MOMENTTEXT:
          'Los resultados aún no se han enviado. Lo que has anotado se queda en este dispositivo para que puedas seguir más tarde.',
        NOCANCEL: 'No, cancelar',
        PENDINGTRAIN: 'Tienes este entrenamiento a medias',
        STARTAGAIN: 'Empezar de nuevo',
        STARTDATE: 'Lo empezaste el __day__ de __month__ a las __hour__.',
        TRAINEDITEDSUCCESSFULLY: 'Los resultados se han actualizado.',
        TRAINSAVEDSUCCESSFULLY: 'Entrenamiento completado y guardado.',
        WORKOUTMAILNOTICE: 'El entrenamiento se enviará por correo, listo para imprimir.',
      },
    },
  },
  dashboard: {
    clientstatus: {
      SEELESS: 'Ver menos',
    },
  },
  modals: {
    basicvieworkout: {
      ROUND: 'Ronda',
    },
    createcommunitygroups: {
      NEXT: 'Siguiente',
    },
    newevent: {
      WORKOUTCOMPLETED: 'He terminado el entrenamiento «__name__»',
      WORKOUTCOMPLETEDBYPT: 'He anotado tus resultados de «__name__» del __starDate__',
      WORKOUTEDITED: 'He cambiado mis resultados de «__name__» del __starDate__',
    },
    viewworkout: {
      EDITRESULTS: 'Editar resultados',
      PRINT: 'Enviar una copia para imprimir',
      TRAINNOW: 'Entrenar ahora',
    },
    workoutCalculator: {
      REPS: 'Repeticiones',
    },
    workoutCrono: {
      CANCEL: 'Cancelar',
      CHRONOMETER: 'Cronómetro',
      FINALIZED: '¡Terminado!',
      GETREADY: 'Prepárate',
      HIDE: 'Ocultar el temporizador',
      INTERVALS: 'Intervalos',
      PAUSE: 'Pausar',
      RECENT: 'Recientes',
      REPEAT: 'Repetir',
      REPEATTIMES: 'Los temporizadores que completas se guardan para repetirlos.',
      REST: 'Descanso',
      RESTART: 'Reiniciar',
      RESUME: 'Reanudar',
      RETURN: 'Volver',
      ROUNDS: 'Rondas',
      ROUNDS_LEFT: 'Rondas que quedan:',
      SKIP: 'Saltar',
      START: 'Empezar',
      TIME: 'Temporizador',
      TIMER: 'Cuenta atrás',
      WORK: 'Trabajo',
    },
    workoutModal: {
      COMMENT: 'Comentario',
      EDIT_DATE: 'Cambiar la fecha',
      EFFORT_OPEN: 'Toca un número o desliza por la línea.',
      EFFORTMSG1: 'Llevadero: quedaban fuerzas de sobra.',
      EFFORTMSG2: 'Exigente, pero bajo control.',
      EFFORTMSG3: 'Al límite: no quedaban fuerzas.',
      FINISH: 'Terminar',
      DELETED:
        'Este entrenamiento se ha eliminado. Tus series siguen aquí hasta que salgas de la página, pero ya no se pueden guardar.',
      GONE: 'Este entrenamiento no está disponible.',
      HOW_WAS_IT: '¿Qué tal ha ido?',
      INVALIDSHARE: 'Elige quién ve tus resultados.',
      JUSTWITHPT: 'Solo con mi profesional',
      OFFLINE: 'Sin conexión. Puedes seguir: no se pierde nada.',
      REMOVE_PHOTO: 'Quitar la foto',
      REPEATTRAINING: 'Repetir entrenamiento',
      REPEATTRAININGINFO:
        'Se eliminarán sus series, fotos y valoración para poder hacerlo desde el principio.',
      SAVERESULTS: 'Guardar resultados',
      SAVE_DATE: 'Guardar fecha',
      SECONDS: 'Segundos',
      SELECT: 'Elige…',
      SET_DONE: 'Serie hecha',
      SHARERESULTSALL: 'Todo el grupo verá tus resultados.',
      SHARERESULTSPT: 'El grupo no verá tus resultados, solo tu profesional.',
      SHARERESULTSWITHGROUP: 'Compartir resultados con el grupo __group__',
      WAITS_FOR_LINE:
        'Sin conexión. Tus resultados están guardados en este dispositivo. Deja esta página abierta y se enviarán automáticamente.',
      WITHALL: 'Con todo el grupo',
    },
  },
  verticals: {
    generic: {
      clients: {
        clientside: {
          swal: {
            EXITWORKOUT: 'Salir de la rutina',
          },
        },
      },
      modals: {
        workoutModal: {
          REPEATTRAINING: 'Repetir rutina',
        },
      },
    },
  },
}
