import type { Catalogue } from './catalogue'

// prettier-ignore
export const mobility: Catalogue = {
  'cat-cow': {
    tags: ['lowerBack', 'bodyweight', 'mobility'],
    en: ['Cat-cow', 'On all fours, slowly round and arch your spine with your breath.'],
    es: ['Gato-vaca', 'A cuatro patas, redondea y arquea la columna despacio al ritmo de la respiración.'],
    de: ['Katze-Kuh', 'Im Vierfüßlerstand die Wirbelsäule mit dem Atem langsam runden und strecken.'],
  },
  'thoracic-rotation': {
    tags: ['back', 'obliques', 'bodyweight', 'mobility'],
    en: ['Open book', 'Lie on your side with your knees bent and open the top arm across to the other side.'],
    es: ['Rotación torácica en el suelo', 'De lado y con las rodillas flexionadas, abre el brazo de arriba hacia el lado contrario.'],
    de: ['Brustwirbelsäulenrotation', 'In Seitlage mit gebeugten Knien den oberen Arm zur anderen Seite öffnen.'],
  },
  'lunge-with-rotation': {
    tags: ['hipFlexors', 'hamstrings', 'bodyweight', 'mobility'],
    en: ['Lunge with rotation', 'In a deep lunge, put one hand down and turn the other arm to the ceiling.'],
    es: ['Zancada con rotación', 'En zancada profunda, apoya una mano y gira el otro brazo hacia el techo.'],
    de: ['Ausfallschritte mit Rotation', 'Im tiefen Ausfallschritt eine Hand aufsetzen und den anderen Arm zur Decke drehen.'],
  },
  'hip-switch': {
    tags: ['glutes', 'adductors', 'bodyweight', 'mobility'],
    en: ['90/90 hip switch', 'Sit with both knees at right angles and turn them from one side to the other.'],
    es: ['Rotación de cadera 90/90', 'Siéntate con las rodillas en ángulo recto y llévalas de un lado al otro.'],
    de: ['Hüftrotation 90/90', 'Im Sitz die rechtwinklig gebeugten Knie von einer Seite zur anderen drehen.'],
  },
  'ankle-rock': {
    tags: ['calves', 'bodyweight', 'mobility'],
    en: ['Ankle mobilisation', 'Half kneeling, push your knee past your toes with the heel down.'],
    es: ['Movilidad de tobillo', 'Con una rodilla en el suelo, adelanta la otra más allá del pie sin levantar el talón.'],
    de: ['Sprunggelenkmobilisation', 'Im Halbkniestand das Knie über die Zehen schieben, die Ferse bleibt unten.'],
  },
  'wall-slide': {
    tags: ['shoulders', 'traps', 'bodyweight', 'mobility'],
    en: ['Wall slide', 'With your back and arms against a wall, slide your arms up and down.'],
    es: ['Deslizamiento en pared', 'Con la espalda y los brazos en la pared, desliza los brazos arriba y abajo.'],
    de: ['Wall Slides', 'Mit Rücken und Armen an der Wand die Arme auf und ab gleiten lassen.'],
  },
  'leg-swing': {
    tags: ['hipFlexors', 'hamstrings', 'bodyweight', 'mobility'],
    en: ['Leg swing', 'Hold a support and swing one leg back and forth, a little higher each time.'],
    es: ['Balanceo de pierna', 'Sujétate y balancea una pierna adelante y atrás, cada vez un poco más alto.'],
    de: ['Beinpendel', 'Festhalten und ein Bein vor- und zurückschwingen, jedes Mal etwas höher.'],
  },
  'inchworm': {
    tags: ['hamstrings', 'abs', 'bodyweight', 'mobility'],
    en: ['Inchworm', 'Fold forward, walk your hands out to a plank and back again.'],
    es: ['Oruga', 'Inclínate, camina con las manos hasta la plancha y regresa.'],
    de: ['Inchworm', 'Vorbeugen, mit den Händen in den Stütz wandern und wieder zurück.'],
  },
  'childs-pose': {
    tags: ['lowerBack', 'back', 'bodyweight', 'stretching'],
    en: ['Child’s pose', 'Sit on your heels, reach your arms forward and breathe into your back.'],
    es: ['Postura del niño', 'Siéntate sobre los talones, alarga los brazos y respira hacia la espalda.'],
    de: ['Kindhaltung', 'Auf die Fersen setzen, die Arme nach vorn strecken und in den Rücken atmen.'],
  },
  'downward-dog': {
    tags: ['hamstrings', 'calves', 'shoulders', 'bodyweight', 'stretching'],
    en: ['Downward dog', 'Push your hips up and back, lengthening your spine. Your knees may bend.'],
    es: ['Perro boca abajo', 'Lleva la cadera arriba y atrás alargando la columna. Puedes flexionar las rodillas.'],
    de: ['Herabschauender Hund', 'Die Hüfte nach hinten oben schieben, der Rücken wird lang. Die Knie dürfen gebeugt sein.'],
  },
  'hip-flexor-stretch': {
    tags: ['hipFlexors', 'quads', 'bodyweight', 'stretching'],
    en: ['Hip flexor stretch', 'Half kneeling, tuck your pelvis under and shift gently forward.'],
    es: ['Estiramiento de flexores de cadera', 'Con una rodilla en el suelo, mete la pelvis y avanza con suavidad.'],
    de: ['Hüftbeugerdehnung', 'Im Halbkniestand das Becken aufrichten und sanft nach vorn schieben.'],
  },
  'hamstring-stretch': {
    tags: ['hamstrings', 'band', 'stretching'],
    en: ['Lying hamstring stretch', 'On your back, loop a band round your foot and raise the long leg until it stretches.'],
    es: ['Estiramiento de isquiotibiales', 'Boca arriba, pasa una banda por el pie y sube la pierna estirada hasta notar tensión.'],
    de: ['Dehnung der Beinrückseite', 'In Rückenlage ein Band um den Fuß legen und das lange Bein bis zur Dehnung heben.'],
  },
  'quad-stretch': {
    tags: ['quads', 'bodyweight', 'stretching'],
    en: ['Standing quad stretch', 'Draw one heel to your glutes, with your knees together.'],
    es: ['Estiramiento de cuádriceps', 'Lleva un talón al glúteo con las rodillas juntas.'],
    de: ['Oberschenkeldehnung im Stand', 'Eine Ferse zum Gesäß ziehen, die Knie bleiben zusammen.'],
  },
  'pigeon-stretch': {
    tags: ['glutes', 'bodyweight', 'stretching'],
    en: ['Pigeon stretch', 'Fold one leg in front of you, extend the other behind and lean forward.'],
    es: ['Postura de la paloma', 'Flexiona una pierna delante, estira la otra atrás e inclínate.'],
    de: ['Taube', 'Ein Bein vor dir anwinkeln, das andere nach hinten strecken und vorneigen.'],
  },
  'chest-stretch': {
    tags: ['chest', 'shoulders', 'bodyweight', 'stretching'],
    en: ['Doorway chest stretch', 'Rest your forearm on a door frame and step through until your chest stretches.'],
    es: ['Estiramiento de pectoral', 'Apoya el antebrazo en el marco de una puerta y avanza hasta notar el pecho.'],
    de: ['Brustdehnung im Türrahmen', 'Den Unterarm an den Rahmen legen und vortreten, bis die Brust zieht.'],
  },
  'calf-stretch': {
    tags: ['calves', 'bodyweight', 'stretching'],
    en: ['Wall calf stretch', 'Lean on a wall with one leg straight behind you and its heel down.'],
    es: ['Estiramiento de gemelos', 'Apóyate en la pared con una pierna estirada atrás y el talón en el suelo.'],
    de: ['Wadendehnung', 'An die Wand lehnen, ein Bein nach hinten strecken und die Ferse am Boden lassen.'],
  },
  'foam-roll-back': {
    tags: ['back', 'traps', 'roller', 'mobility'],
    en: ['Upper back foam roll', 'Support your head and roll slowly over your shoulder blades.'],
    es: ['Rodillo en espalda alta', 'Sujeta la cabeza y rueda despacio sobre las escápulas.'],
    de: ['Oberen Rücken ausrollen', 'Den Kopf stützen und langsam über die Schulterblätter rollen.'],
  },
  'foam-roll-quads': {
    tags: ['quads', 'roller', 'mobility'],
    en: ['Quad foam roll', 'Face down on your forearms, roll slowly from your hips to just above your knees.'],
    es: ['Rodillo en cuádriceps', 'Boca abajo sobre los antebrazos, rueda despacio de la cadera a encima de las rodillas.'],
    de: ['Oberschenkel ausrollen', 'Im Unterarmstütz langsam von der Hüfte bis über die Knie rollen.'],
  },
}
