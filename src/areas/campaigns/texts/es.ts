/*
 * Supplies the Spanish wording for the same key tree as the English texts, and ties the two
 * together at compile time. Both imports are type-only and vanish from the emitted JavaScript, so
 * loading Spanish doesn't load the English strings through this module. The English object serves
 * purely as a shape: typeof en goes into Texts, and the literal is checked against the result. A
 * key that is renamed, added or moved in one language therefore has to change in the other as
 * well, along with the code that looks it up.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The closing satisfies checks this literal while keeping its own inferred type, where an
 * annotation would replace it with Texts. Leaves are plain strings, so the compiler won't notice a
 * misspelt placeholder; compare those by hand. Placeholders match by name, not position:
 * "__embassador_name__’s rewards" becomes "Recompensas de __embassador_name__". The pair manyTitle
 * and manyTitle_plural differs by number: 1 gives "¿Eliminar 1 interesado?", 3 gives "¿Eliminar 3
 * interesados?". Short labels agree in gender with an unstated noun, "Activa" with campaña and
 * "Pagada" with recompensa, so changing the noun means changing them too.
 */
export default {
  errors: {
    'campaign-notices-off': 'Los avisos de la campaña están desactivados.',
    'leads-changed':
      'Tu lista de interesados ha cambiado y no se ha hecho nada. Revísala y vuelve a intentarlo.',
    'no-longer-a-lead': 'Esta persona ya es cliente y no se ha eliminado.',
    'too-many-campaign-notices':
      'Tus clientes ya han recibido bastantes avisos por hoy. Desactívalos o vuelve a intentarlo mañana.',
  },
  clients: {
    tableclients: {
      MULTIPLE: 'Seleccionar varios',
    },
  },
  referalCampaigns: {
    card: {
      'initTitle1-beta': 'Deja que tus clientes <strong>te traigan nuevos clientes</strong>',
      'dashboardTitle-beta': 'Crece con el boca a boca',
      dashboardSubtitleBeta:
        'Da a cada cliente un enlace para compartir y premia a quien te traiga a alguien nuevo. <strong>Sin comisiones durante la beta.</strong>',
      beginButton: 'Empezar mi campaña',
      'beginButton-beta': 'Pruébalo gratis',
      howItWorks: 'Cómo funciona',
      picture: {
        shared: 'Ana comparte su enlace',
        joined: 'Leo se apunta',
        earned: 'Ana gana __amount__',
      },
    },
    steps: {
      '1': {
        title: 'Configúrala',
        body: 'Elige una recompensa y cómo avisar a tus clientes.',
      },
      '2': {
        title: 'Tus clientes comparten',
        body: 'Cada uno recibe un enlace personal para amigos y familiares.',
      },
      '3': {
        title: 'Tú decides',
        'body-beta':
          'Quien se apunta queda como interesado hasta que lo conviertes en cliente. No pagas comisión.',
      },
      '4': {
        title: 'Todos ganan',
        body: 'Tú tienes un cliente nuevo y tu embajador, su recompensa.',
      },
    },
    disabledPage: {
      title: 'Esta invitación ya no es válida',
      subtitle:
        'La campaña de este enlace no está activa. Pregunta a quien te lo envió cómo puedes apuntarte.',
    },
    client: {
      home: {
        withReward:
          'Habla de __account_name__ a tus amigos y <strong>gana __reward_price__</strong> por cada uno que se haga cliente.',
        withoutReward:
          '¿Te va bien con __account_name__? <strong>Invita a tus amigos</strong> con tu enlace personal.',
        link: 'Tu enlace para amigos',
        copied: 'Enlace copiado. Envíaselo a quien quieras.',
      },
      profile: {
        ALERT:
          '<strong>__name__ aún no es cliente.</strong> La planificación y el seguimiento estarán disponibles cuando lo sea.',
        ACTIVATE_CLIENT: 'Convertir en cliente',
      },
    },
    professional: {
      btnHowItWorks: 'Cómo funciona',
      configuration: {
        title: 'Ajustes de la campaña',
        'titlePromote-beta':
          'Un cliente contento es tu mejor publicidad. Activa la campaña: es gratis durante la beta.',
        btnSave: 'Guardar cambios',
        active: {
          title: 'Campaña activada',
          'subTitle-beta':
            'Tus clientes encuentran su enlace personal en su página de inicio. No pagas comisión durante la beta.',
        },
        inactive: {
          title: 'Campaña desactivada',
          subTitle: 'Actívala para dar a cada cliente un enlace con el que recomendarte.',
        },
        reward: {
          resting:
            'La recompensa de __amount__ se fijó en tu moneda anterior, así que nadie la gana. Indica un importe nuevo.',
          active: {
            manual: {
              title: 'Recompensa',
              titleTooltip: 'Tú pagas cada recompensa y la marcas como pagada en la lista de embajadores.',
              subTitle: 'Pagas a tu embajador __amount__ por cada interesado que conviertas en cliente.',
              bodyTitle: 'Importe por cliente nuevo',
              bodySubTitle: 'Las recompensas ya ganadas conservan su importe.',
              inputPlaceholder: 'Por ejemplo, 10',
              errorMessagePrice: 'La recompensa debe ser mayor que 0.',
            },
            automatic: {
              title: 'Recompensa automática',
              titleTooltip:
                'Tu embajador recibe la recompensa como reembolso de los próximos pagos que te haga. Tú no tienes que hacer nada.',
              subTitle:
                'Por cada interesado que conviertas en cliente, tu embajador recupera __amount__ de su próximo pago.',
              bodyTitle: 'Importe por cliente nuevo',
              bodySubTitle: 'Lo que no cubra un pago queda para el siguiente.',
              inputPlaceholder: 'Por ejemplo, 10',
            },
          },
          inactive: {
            subTitle: 'Tus clientes te recomiendan más cuando ganan algo con ello.',
            alertText: 'Con una cuenta de pagos, las recompensas se liquidan automáticamente.',
            alertBtnText: 'Activar pagos',
          },
        },
        notification: {
          active: {
            title: 'Avisos activados',
            manual: {
              subTitle: 'Al guardar, tus clientes activos reciben su enlace. Las recompensas las pagas tú.',
            },
            automatic: {
              subTitle:
                'Al guardar, tus clientes activos reciben su enlace. Las recompensas se liquidan automáticamente.',
            },
            bodyTitle: 'Ver el mensaje',
            contentMessage:
              '¿Conoces a alguien que quiera empezar con <strong>__account_name__</strong>? Comparte tu enlace personal: ganas <strong>__reward_price__</strong> por cada persona que se apunte con él y se haga cliente.',
            contentMessageUnlessEarn:
              '¿Conoces a alguien que quiera empezar con <strong>__account_name__</strong>? Comparte tu enlace personal y le atenderemos con mucho gusto.',
          },
          inactive: {
            title: 'Avisos desactivados',
            manual: {
              subTitle: 'Actívalos para enviar a tus clientes su enlace sin tener que hacerlo uno a uno.',
            },
            automatic: {
              subTitle: 'Actívalos para enviar a tus clientes su enlace. Lo demás es automático.',
            },
          },
          chatSwitch: 'Por chat',
          emailSwitch: 'Por correo',
        },
        save: {
          modalTitle: '¿Guardar la campaña?',
          modalBodyLineEmbassados: 'Todos tus clientes activos podrán recomendarte con su propio enlace.',
          modalBodyLineReward: 'Ganarán la recompensa por cada interesado que conviertas en cliente.',
          modalBodyLineNotification: 'Recibirán ahora su enlace por __enable_modules__.',
          channels: { both: 'email y chat', email: 'email', chat: 'chat' },
          modalCancelBtn: 'Cancelar',
          modalOkBtn: 'Guardar campaña',
          feedbackTitle: 'Tu campaña está en marcha',
          feedbackSubtitle: 'Los nuevos interesados aparecerán aquí y en tu lista de clientes.',
        },
        saveToInactive: {
          modalTitle: '¿Detener la campaña?',
          modalLineEmbassador: 'Los enlaces de tus embajadores dejarán de funcionar.',
          modalLineLead: 'Conservas a tus interesados y puedes convertirlos en clientes, sin recompensa.',
          modalLineEmbassador2: 'Tus embajadores conservan las recompensas que han ganado.',
          modalCancelBtn: 'Cancelar',
          modalOkBtn: 'Detener campaña',
          feedbackTitle: 'Tu campaña está detenida',
          feedbackSubtitle: 'Puedes reactivarla cuando quieras, con los mismos enlaces.',
        },
      },
      dashboard: {
        tabClients: 'Clientes nuevos',
        tabEmbassadors: 'Embajadores',
        filter: {
          label: 'Periodo',
          options: {
            currentMonth: 'Este mes',
            lastMonth: 'El mes pasado',
          },
        },
        filterDashboard: {
          select: {
            optionTotal: 'Desde el principio',
          },
        },
        configuration: {
          title: 'Tu campaña de recomendación',
          statusActive: 'Activa',
          statusInactive: 'Inactiva',
          rewardTitle: 'Recompensa',
          rewardActivatedText: '__reward_value__ por cada cliente nuevo',
          rewardRestingText: 'en pausa: se fijó en tu moneda anterior (__reward_value__)',
          rewardUnactiveText: 'ninguna por ahora',
          remind: 'Recordárselo a tus clientes',
          automationActivate:
            'Pagas las recompensas a mano. Con una cuenta de pagos se liquidan automáticamente y ves cuánto ingresas con la campaña.',
          notification: {
            sendReminderModal: {
              allEnable: {
                title: '¿Enviar un recordatorio por chat y correo?',
                body: 'Tus clientes activos (__count_clients__) recibirán de nuevo su enlace por chat y por correo.',
              },
              chatEnable: {
                title: '¿Enviar un recordatorio por chat?',
                body: 'Tus clientes activos (__count_clients__) recibirán de nuevo su enlace por chat.',
              },
              emailEnable: {
                title: '¿Enviar un recordatorio por correo?',
                body: 'Tus clientes activos (__count_clients__) recibirán de nuevo su enlace por correo.',
              },
              btnCancel: 'Cancelar',
              btnOk: 'Enviar recordatorio',
              onFinished: 'Recordatorio enviado',
            },
          },
        },
        indicators: {
          leadsCreated: 'Interesados captados',
          leadsDeleted: 'eliminados',
          clientsActivated: 'Convertidos en clientes',
          incomeGenerated: 'Ingresos generados',
          not_available: 'No disponible',
          activatePay: 'Activar pagos',
          comissionPayed: 'Comisión pagada',
          comissionFree: '(gratis en la beta)',
          tooltips: {
            leadsCreated: 'Personas que se apuntaron con el enlace de un embajador en este periodo.',
            clientsActivated: 'Interesados que convertiste en clientes en este periodo.',
            incomeGenerated:
              'Lo que los clientes de la campaña pagaron a través de tu cuenta de pagos en este periodo, menos reembolsos.',
          },
        },
        table: {
          clients: {
            colName: 'Nombre',
            colStatus: 'Estado',
            colEmail: 'Correo',
            colPhone: 'Teléfono',
            colSource: 'Origen',
            colCreatedAt: 'Alta',
            colReferedBy: 'Recomendado por',
            recommended: 'Recomendación',
            status: {
              lead: 'Interesado',
              client: 'Cliente',
            },
            inputSearchPlaceholder: 'Buscar por nombre o correo',
            empty: 'Aquí no hay interesados',
            emptyText:
              'Quien se apunte con el enlace de un cliente espera aquí hasta que lo conviertas en cliente.',
            go_mgm: 'Ir a mi campaña',
            actions: {
              convertToClient: 'Convertir en cliente',
              chatWithLead: 'Abrir chat',
              deleteLead: 'Eliminar interesado',
            },
            activate: {
              feedbackTitle: 'Tienes un nuevo cliente',
              feedbackBody: 'A partir de ahora está entre tus clientes activos.',
            },
            delete: {
              modalConfirmTitle: '¿Eliminar a este interesado?',
              modalConfirmBody:
                '__client_name__ se eliminará para siempre, con todas sus respuestas y mensajes.',
              manyTitle: '¿Eliminar __count__ interesado?',
              manyTitle_plural: '¿Eliminar __count__ interesados?',
              manyBody: 'También se eliminan sus respuestas y mensajes. No se puede deshacer.',
              modalConfirmBtnCancel: 'Cancelar',
              modalConfirmBtnOk: 'Eliminar',
              feedbackTitle: 'Interesado eliminado',
              feedbackBody: 'No genera ninguna recompensa.',
            },
          },
          embassadors: {
            colName: 'Nombre',
            colActivated: 'Convertidos',
            colTotalReward: 'Recompensas ganadas',
            colRewardUsed: 'Recompensas usadas',
            inputSearchPlaceholder: 'Buscar un embajador',
            emptyText: 'Los clientes que te recomienden aparecerán aquí, con lo que han ganado.',
            actions: {
              rewardDetails: 'Ver recompensas',
              chatWithEmbassador: 'Abrir chat',
            },
          },
        },
      },
      embassador: {
        title: 'Recompensas de __embassador_name__',
        subTitle: 'Una por cada interesado que convertiste en cliente con la recompensa activada.',
        noRewards: 'Aún no hay recompensas.',
        alertActivatePay: {
          text: 'Estas recompensas las pagas tú. Con una cuenta de pagos, las nuevas se liquidan automáticamente.',
          btnText: 'Activar pagos',
        },
        indicators: {
          reward: 'Recompensas ganadas',
          rewardUsed: 'Recompensas usadas',
          activatePay: 'Activar pagos',
        },
        rewardTypes: {
          manual: 'Manual',
          automatic: 'Automática',
        },
        buttons: {
          rewardPaid: 'Pagada',
          rewardToPay: 'Marcar como pagada',
          cancel: 'Cancelar',
          save: 'Guardar',
        },
        feedbackAfterPay: {
          title: 'Marcadas como pagadas',
          subTitle: 'Las recompensas de tu embajador están al día.',
        },
      },
    },
  },
} satisfies Texts<typeof en>
