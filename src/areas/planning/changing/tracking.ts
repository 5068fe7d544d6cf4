/*
 * Names the tracking events for moving and copying tasks; `dropTask` reads one as a property of
 * its group.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  clients: {
    agenda: [
      'PRO_CLIENTS_PLANIFICATION_DRAG_TASK_CONFIRMATION',
      'PRO_CLIENTS_PLANIFICATION_DRAG_TASK_COMPLETE',
      'PRO_CLIENTS_PLANIFICATION_TASK_DUPLICATE_COMPLETE',
    ],
    planning: ['PRO_CLI_AGENDA_MOVE_CONFIRM_M'],
  },
})
