/**
 * Holds the English wording for the referral campaign screens, messages and errors as one nested
 * object of plain strings, with no logic of its own. Names between double underscores, such as
 * __amount__, mark where a value goes, so they must survive any rewording unchanged. Some
 * sentences are built from two entries: with channels.both in place of __enable_modules__,
 * modalBodyLineNotification reads "They get their link now, by e-mail and chat." Strings with
 * strong tags need a display that renders markup. Without "as const" the leaves have type string,
 * so typeof gives other languages the keys and nesting but leaves their wording free.
 */
export default {
  errors: {
    'campaign-notices-off': 'The campaign’s notifications are switched off.',
    'leads-changed':
      'Your leads have changed in the meantime, so nothing was done. Check the list and try again.',
    'no-longer-a-lead': 'This person is now a client, and hasn’t been deleted.',
    'too-many-campaign-notices':
      'Your clients have had enough notifications for one day. Switch them off, or try again tomorrow.',
  },
  clients: {
    tableclients: {
      MULTIPLE: 'Select several',
    },
  },
  referalCampaigns: {
    card: {
      'initTitle1-beta': 'Let your clients <strong>bring you new clients</strong>',
      'dashboardTitle-beta': 'Grow by word of mouth',
      dashboardSubtitleBeta:
        'Give every client a link to pass on, and reward those who bring you somebody new. <strong>It costs you no commission during the beta.</strong>',
      beginButton: 'Start my campaign',
      'beginButton-beta': 'Try it for free',
      howItWorks: 'How it works',
      picture: {
        shared: 'Ana shares her link',
        joined: 'Leo signs up',
        earned: 'Ana earns __amount__',
      },
    },
    steps: {
      '1': {
        title: 'Set it up',
        body: 'Choose a reward, and how your clients hear about it.',
      },
      '2': {
        title: 'Your clients share',
        body: 'Each gets a personal link for friends and family.',
      },
      '3': {
        title: 'You choose',
        'body-beta': 'Anyone who signs up is a lead until you turn them into a client, free of commission.',
      },
      '4': {
        title: 'Everybody wins',
        body: 'You have a new client, and your ambassador has a reward.',
      },
    },
    disabledPage: {
      title: 'This invitation is no longer valid',
      subtitle: 'The campaign behind this link isn’t running. Ask whoever sent it to you how you can join.',
    },
    client: {
      home: {
        withReward:
          'Recommend __account_name__ and <strong>earn __reward_price__</strong> for each friend who becomes a client.',
        withoutReward:
          'Happy with __account_name__? <strong>Invite your friends</strong> with your personal link.',
        link: 'Your link for friends',
        copied: 'Link copied. Send it to whoever you like.',
      },
      profile: {
        ALERT:
          '<strong>__name__ is still a lead.</strong> Planning and tracking are available once they’re a client.',
        ACTIVATE_CLIENT: 'Turn into a client',
      },
    },
    professional: {
      btnHowItWorks: 'How it works',
      configuration: {
        title: 'Campaign settings',
        'titlePromote-beta':
          'Happy clients are your best advertising. Switch the campaign on: it is free during the beta.',
        btnSave: 'Save changes',
        active: {
          title: 'Campaign is on',
          'subTitle-beta':
            'Your clients find their personal link on their home page. You pay no commission during the beta.',
        },
        inactive: {
          title: 'Campaign is off',
          subTitle: 'Switch it on to give each client a link to recommend you with.',
        },
        reward: {
          resting: '__amount__ was set in your previous currency, so nobody earns it. Enter a new amount.',
          active: {
            manual: {
              title: 'Reward',
              titleTooltip: 'You pay each reward yourself, and mark it as paid in the list of ambassadors.',
              subTitle: 'You pay your ambassador __amount__ for each lead you turn into a client.',
              bodyTitle: 'Amount per new client',
              bodySubTitle: 'Rewards that are already earned keep their amount.',
              inputPlaceholder: 'For example 10',
              errorMessagePrice: 'The reward must be more than 0.',
            },
            automatic: {
              title: 'Automatic reward',
              titleTooltip:
                'Your ambassador gets the reward as a refund on their next payments to you. You don’t have to do anything.',
              subTitle:
                'For each lead you turn into a client, your ambassador gets __amount__ back from their next payment.',
              bodyTitle: 'Amount per new client',
              bodySubTitle: 'Anything one payment doesn’t cover is carried over to the next.',
              inputPlaceholder: 'For example 10',
            },
          },
          inactive: {
            subTitle: 'Clients recommend you more often when there is something in it for them.',
            alertText: 'With a payment account, rewards are settled for you.',
            alertBtnText: 'Activate payments',
          },
        },
        notification: {
          active: {
            title: 'Notifications are on',
            manual: {
              subTitle: 'When you save, your active clients get their link. You pay their rewards yourself.',
            },
            automatic: {
              subTitle:
                'When you save, your active clients get their link. Their rewards are settled for you.',
            },
            bodyTitle: 'See the message',
            contentMessage:
              'Do you know somebody who would enjoy working with <strong>__account_name__</strong>? Pass on your personal link: you earn <strong>__reward_price__</strong> for each person who joins through it and becomes a client.',
            contentMessageUnlessEarn:
              'Do you know somebody who would enjoy working with <strong>__account_name__</strong>? Pass on your personal link, and we will take good care of them.',
          },
          inactive: {
            title: 'Notifications are off',
            manual: {
              subTitle:
                'Switch them on to send your clients their link, without having to tell each one yourself.',
            },
            automatic: {
              subTitle: 'Switch them on to send your clients their link. The rest happens automatically.',
            },
          },
          chatSwitch: 'By chat',
          emailSwitch: 'By e-mail',
        },
        save: {
          modalTitle: 'Save the campaign?',
          modalBodyLineEmbassados: 'All your active clients can recommend you with their own link.',
          modalBodyLineReward: 'They earn the reward for each lead you turn into a client.',
          modalBodyLineNotification: 'They get their link now, by __enable_modules__.',
          channels: { both: 'e-mail and chat', email: 'e-mail', chat: 'chat' },
          modalCancelBtn: 'Cancel',
          modalOkBtn: 'Save campaign',
          feedbackTitle: 'Your campaign is running',
          feedbackSubtitle: 'New leads will show up here and in your client list.',
        },
        saveToInactive: {
          modalTitle: 'Stop the campaign?',
          modalLineEmbassador: 'Your ambassadors’ links will stop working.',
          modalLineLead:
            'You keep your leads and can still turn them into clients, but no rewards are earned for them.',
          modalLineEmbassador2: 'Your ambassadors keep the rewards they have earned.',
          modalCancelBtn: 'Cancel',
          modalOkBtn: 'Stop campaign',
          feedbackTitle: 'Your campaign has been stopped',
          feedbackSubtitle: 'You can start it again at any time, with the same links.',
        },
      },
      dashboard: {
        tabClients: 'New clients',
        tabEmbassadors: 'Ambassadors',
        filter: {
          label: 'Period',
          options: {
            currentMonth: 'This month',
            lastMonth: 'Last month',
          },
        },
        filterDashboard: {
          select: {
            optionTotal: 'Since the start',
          },
        },
        configuration: {
          title: 'Your referral campaign',
          statusActive: 'Active',
          statusInactive: 'Inactive',
          rewardTitle: 'Reward',
          rewardActivatedText: '__reward_value__ for each new client',
          rewardRestingText: 'paused: __reward_value__ was set in your previous currency',
          rewardUnactiveText: 'none at the moment',
          remind: 'Remind your clients',
          automationActivate:
            'You pay rewards by hand. With a payment account they are settled for you, and you see what the campaign brings in.',
          notification: {
            sendReminderModal: {
              allEnable: {
                title: 'Send a reminder by chat and e-mail?',
                body: 'Your active clients (__count_clients__) get their link again, in the chat and by e-mail.',
              },
              chatEnable: {
                title: 'Send a reminder by chat?',
                body: 'Your active clients (__count_clients__) get their link again in the chat.',
              },
              emailEnable: {
                title: 'Send a reminder by e-mail?',
                body: 'Your active clients (__count_clients__) get their link again by e-mail.',
              },
              btnCancel: 'Cancel',
              btnOk: 'Send reminder',
              onFinished: 'Reminder sent',
            },
          },
        },
        indicators: {
          leadsCreated: 'Leads created',
          leadsDeleted: 'deleted',
          clientsActivated: 'Clients activated',
          incomeGenerated: 'Income generated',
          not_available: 'Not available',
          activatePay: 'Activate payments',
          comissionPayed: 'Commission paid',
          comissionFree: '(free during the beta)',
          tooltips: {
            leadsCreated: 'People who signed up through an ambassador’s link in this period.',
            clientsActivated: 'Leads you turned into clients in this period.',
            incomeGenerated:
              'What the campaign’s clients paid through your payment account in this period, less refunds.',
          },
        },
        table: {
          clients: {
            colName: 'Name',
            colStatus: 'Status',
            colEmail: 'E-mail',
            colPhone: 'Phone',
            colSource: 'Source',
            colCreatedAt: 'Signed up',
            colReferedBy: 'Referred by',
            recommended: 'Referral',
            status: {
              lead: 'Lead',
              client: 'Client',
            },
            inputSearchPlaceholder: 'Search by name or e-mail',
            empty: 'No leads here',
            emptyText:
              'Anyone who signs up through a client’s link waits here until you turn them into a client.',
            go_mgm: 'Go to my campaign',
            actions: {
              convertToClient: 'Turn into a client',
              chatWithLead: 'Open chat',
              deleteLead: 'Delete lead',
            },
            activate: {
              feedbackTitle: 'You have a new client',
              feedbackBody: 'You’ll find them among your active clients from now on.',
            },
            delete: {
              modalConfirmTitle: 'Delete this lead?',
              modalConfirmBody:
                '__client_name__ will be deleted for good, with all their answers and messages.',
              manyTitle: 'Delete __count__ lead?',
              manyTitle_plural: 'Delete __count__ leads?',
              manyBody: 'Their answers and messages will be deleted too. This can’t be undone.',
              modalConfirmBtnCancel: 'Cancel',
              modalConfirmBtnOk: 'Delete',
              feedbackTitle: 'Lead deleted',
              feedbackBody: 'No reward is due for them.',
            },
          },
          embassadors: {
            colName: 'Name',
            colActivated: 'Became clients',
            colTotalReward: 'Rewards earned',
            colRewardUsed: 'Rewards used',
            inputSearchPlaceholder: 'Search for an ambassador',
            emptyText: 'Clients who recommend you will appear here, with what they have earned.',
            actions: {
              rewardDetails: 'View rewards',
              chatWithEmbassador: 'Open chat',
            },
          },
        },
      },
      embassador: {
        title: '__embassador_name__’s rewards',
        subTitle: 'One for each lead you turned into a client while the reward was on.',
        noRewards: 'No rewards yet.',
        alertActivatePay: {
          text: 'You pay these rewards yourself. With a payment account, new ones are settled for you.',
          btnText: 'Activate payments',
        },
        indicators: {
          reward: 'Rewards earned',
          rewardUsed: 'Rewards used',
          activatePay: 'Activate payments',
        },
        rewardTypes: {
          manual: 'Manual',
          automatic: 'Automatic',
        },
        buttons: {
          rewardPaid: 'Paid',
          rewardToPay: 'Mark as paid',
          cancel: 'Cancel',
          save: 'Save',
        },
        feedbackAfterPay: {
          title: 'Marked as paid',
          subTitle: 'Your ambassador’s rewards are up to date.',
        },
      },
    },
  },
}
