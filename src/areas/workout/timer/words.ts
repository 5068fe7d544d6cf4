/*
 * Translates the modes and phases of the timer into words for the user. Both functions look up
 * their texts anew at each call, so no translation is held on to here.
 */
import { t } from '@/shell/language'
import type { Plan, Reading } from './timer'

/**
 * The mode called 'timer' is the countdown, so it takes the key TIMER and not TIME, which is a
 * different text.
 */
export const modeName = (mode: Plan['mode']) =>
  ({
    chronometer: t('modals.workoutCrono.CHRONOMETER'),
    timer: t('modals.workoutCrono.TIMER'),
    interval: t('modals.workoutCrono.INTERVALS'),
  })[mode]

/**
 * The phases counting and countdown each belong to a single mode and borrow its name, so a new
 * text for the mode changes both places. A new phase needs an entry here as well; under strict
 * type checking the lookup doesn't compile without it.
 */
export const phaseName = (phase: Reading['phase']) =>
  ({
    counting: modeName('chronometer'),
    countdown: modeName('timer'),
    preparation: t('modals.workoutCrono.GETREADY'),
    work: t('modals.workoutCrono.WORK'),
    rest: t('modals.workoutCrono.REST'),
    finished: t('modals.workoutCrono.FINALIZED'),
  })[phase]
