/*
 * Holds the outlines from which muscleDrawing.ts builds its pictures, as SVG path data keyed by
 * muscle. Each half is drawn twice there, at scale 1 and -1, so only the side with positive x is
 * stored. Torso shapes start at x = 1.5, which leaves a gap of 3 between the mirrored sides.
 */
import type { Muscle } from '@/records/training/exerciseTags'

/** One half of a body 200 high, whose middle is at x = 0; the other half is its mirror image. */
type HalfFigure = Partial<Record<Muscle | 'rest', string>>

/**
 * Spread first into both figures, so a key repeated there would replace the shape given here. The
 * drawing never colours `rest` as working, not even for `fullBody`.
 */
const fromBothSides: HalfFigure = {
  shoulders: 'M19 35Q29 33 30 48Q24 47 21 42Z',
  forearms: 'M27 74L34 73Q39 83 39 99L35 100Q29 88 27 74Z',
  calves: 'M9.5 153H17Q20 165 15 188H11Q6.5 166 9.5 153Z',
  // Head, hand, knee and foot.
  rest: 'M0 2A8.5 10.5 0 0 1 0 23ZM35 103L40 102Q43 110 39 114Q35 112 35 103ZM9 144H17L16 150H10ZM11 191H15L19 198H10Z',
}

/**
 * One outline serves as biceps in front and triceps behind.
 */
const upperArm = 'M23.5 50L30 51Q34 60 33 70L27 71Q22.5 60 23.5 50Z'

export const front: HalfFigure = {
  ...fromBothSides,
  traps: 'M1.5 26H4Q6 31 16 33L1.5 34Z',
  chest: 'M1.5 37L16 36Q18 43 21 47Q16 56 1.5 53Z',
  biceps: upperArm,
  abs: 'M1.5 56L9 57V64H1.5ZM1.5 67H9V74H1.5ZM1.5 77H9Q8 90 1.5 97Z',
  obliques: 'M12 57L19 54Q16 70 17 85L11.5 89Z',
  hipFlexors: 'M17 88L18.5 95L7.5 104L3 100Q9 93 17 88Z',
  quads: 'M19 98Q23 118 17 141H9Q7 126 10.5 105.5Z',
  adductors: 'M2 104L7 108Q5.5 118 5.5 128Q2 118 2 104Z',
}

export const back: HalfFigure = {
  ...fromBothSides,
  traps: 'M1.5 26H4Q6 31 16 34Q9 42 1.5 59Z',
  back: 'M17 38L21 48Q19 64 12 78L3 64Q9 48 17 38Z',
  triceps: upperArm,
  lowerBack: 'M1.5 67L9.5 80L10 86L1.5 90Z',
  obliques: 'M17.5 73L17 86L13 85.5V81Z',
  glutes: 'M1.5 93Q10 88 17.5 89Q22 102 17 109Q7 113 1.5 107Z',
  hamstrings: 'M7 114L19.5 112Q21 126 17 141H9Q6 128 7 114Z',
  adductors: 'M2 112L4 113.5L4.5 126Q2 120 2 112Z',
}
