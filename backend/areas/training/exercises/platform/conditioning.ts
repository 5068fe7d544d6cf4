import type { Catalogue } from './catalogue'

// prettier-ignore
export const conditioning: Catalogue = {
  'kettlebell-swing': {
    tags: ['glutes', 'hamstrings', 'kettlebell', 'power'],
    en: ['Kettlebell swing', 'Hike the bell back and snap your hips forward so that it floats to chest height.'],
    es: ['Swing con kettlebell', 'Lleva la pesa atrás y extiende la cadera con fuerza para que suba sola hasta el pecho.'],
    de: ['Kettlebell-Swing', 'Die Kugel zurückschwingen und die Hüfte explosiv strecken, bis sie auf Brusthöhe fliegt.'],
  },
  'turkish-get-up': {
    tags: ['fullBody', 'kettlebell', 'strength', 'balance'],
    en: ['Turkish get-up', 'Go from lying to standing step by step, with the weight always above your shoulder.'],
    es: ['Levantamiento turco', 'Pasa del suelo a estar de pie paso a paso, con el peso siempre sobre el hombro.'],
    de: ['Turkish Get-up', 'Schritt für Schritt vom Liegen in den Stand kommen, das Gewicht bleibt über der Schulter.'],
  },
  'power-clean': {
    tags: ['fullBody', 'barbell', 'power'],
    en: ['Power clean', 'Extend your legs and hips explosively and catch the bar on your shoulders in a quarter squat.'],
    es: ['Cargada de potencia', 'Extiende piernas y cadera de forma explosiva y recibe la barra en los hombros en un cuarto de sentadilla.'],
    de: ['Standumsetzen', 'Beine und Hüfte explosiv strecken und die Stange in der Viertelhocke auf den Schultern fangen.'],
  },
  'dumbbell-snatch': {
    tags: ['fullBody', 'dumbbells', 'power'],
    en: ['Dumbbell snatch', 'Drive the dumbbell from the floor to overhead in one movement, close to your body.'],
    es: ['Arrancada con mancuerna', 'Lleva la mancuerna del suelo hasta arriba en un solo movimiento, cerca del cuerpo.'],
    de: ['Reißen mit Kurzhantel', 'Die Hantel in einem Zug eng am Körper vom Boden über den Kopf bringen.'],
  },
  'push-press': {
    tags: ['shoulders', 'triceps', 'quads', 'barbell', 'power'],
    en: ['Push press', 'Dip at the knees and use your legs to drive the bar overhead.'],
    es: ['Push press', 'Flexiona un poco las rodillas y usa el impulso de las piernas para subir la barra.'],
    de: ['Schwungdrücken', 'Kurz in die Knie gehen und die Stange mit Beinschwung über den Kopf drücken.'],
  },
  'thruster': {
    tags: ['quads', 'glutes', 'shoulders', 'dumbbells', 'power', 'cardio'],
    en: ['Thruster', 'Rise from a front squat and press the weights overhead in one flow.'],
    es: ['Thruster', 'Sube desde una sentadilla frontal y empuja el peso hacia arriba sin pausa.'],
    de: ['Thruster', 'Aus der Frontkniebeuge aufstehen und die Gewichte in einem Fluss hochdrücken.'],
  },
  'wall-ball': {
    tags: ['quads', 'shoulders', 'medicineBall', 'power', 'cardio'],
    en: ['Wall ball', 'Squat, throw the ball high against the wall and catch it into the next squat.'],
    es: ['Wall ball', 'Haz una sentadilla, lanza el balón alto contra la pared y recíbelo bajando de nuevo.'],
    de: ['Wall Ball', 'Aus der Kniebeuge den Ball hoch an die Wand werfen und in die nächste hinein fangen.'],
  },
  'ball-slam': {
    tags: ['abs', 'back', 'shoulders', 'medicineBall', 'power'],
    en: ['Medicine ball slam', 'Lift the ball overhead and throw it to the floor with your whole body.'],
    es: ['Golpe de balón al suelo', 'Sube el balón sobre la cabeza y lánzalo al suelo con todo el cuerpo.'],
    de: ['Medizinball-Slam', 'Den Ball über den Kopf heben und mit dem ganzen Körper auf den Boden werfen.'],
  },
  'box-jump': {
    tags: ['quads', 'glutes', 'calves', 'box', 'power'],
    en: ['Box jump', 'Jump with both feet, land softly on the box and step down.'],
    es: ['Salto al cajón', 'Salta con los dos pies, cae suave sobre el cajón y baja caminando.'],
    de: ['Box Jumps', 'Beidbeinig abspringen, weich auf der Box landen und heruntersteigen.'],
  },
  'jump-squat': {
    tags: ['quads', 'glutes', 'calves', 'bodyweight', 'power'],
    en: ['Jump squat', 'Jump as high as you can from a half squat and land quietly.'],
    es: ['Sentadilla con salto', 'Salta todo lo posible desde media sentadilla y cae sin hacer ruido.'],
    de: ['Sprungkniebeugen', 'Aus der halben Hocke so hoch wie möglich springen und leise landen.'],
  },
  'broad-jump': {
    tags: ['glutes', 'quads', 'hamstrings', 'bodyweight', 'power'],
    en: ['Standing long jump', 'Swing your arms, jump forward with both feet and hold the landing.'],
    es: ['Salto horizontal', 'Impúlsate con los brazos, salta al frente con los dos pies y fija la caída.'],
    de: ['Standweitsprung', 'Mit Armschwung beidbeinig nach vorn springen und stabil landen.'],
  },
  'skater-jump': {
    tags: ['glutes', 'quads', 'bodyweight', 'power', 'balance'],
    en: ['Skater jump', 'Bound sideways from one leg to the other, steadying each landing.'],
    es: ['Salto del patinador', 'Salta de lado de una pierna a la otra y estabiliza cada caída.'],
    de: ['Skater Jumps', 'Seitlich von einem Bein aufs andere springen und jede Landung stabilisieren.'],
  },
  'burpee': {
    tags: ['fullBody', 'bodyweight', 'cardio'],
    en: ['Burpee', 'Drop to the floor, bring your feet back under you and finish with a jump.'],
    es: ['Burpee', 'Baja al suelo, recoge los pies y termina con un salto.'],
    de: ['Burpees', 'Zum Boden gehen, die Füße heranziehen und mit einem Strecksprung abschließen.'],
  },
  'mountain-climber': {
    tags: ['abs', 'hipFlexors', 'bodyweight', 'cardio'],
    en: ['Mountain climber', 'From a high plank, drive your knees forward in turn with your hips low.'],
    es: ['Mountain climbers', 'En plancha alta, lleva las rodillas al pecho de forma alterna con la cadera baja.'],
    de: ['Mountain Climbers', 'Im hohen Stütz die Knie abwechselnd zur Brust ziehen, die Hüfte bleibt tief.'],
  },
  'jumping-jack': {
    tags: ['fullBody', 'bodyweight', 'cardio'],
    en: ['Jumping jack', 'Jump your feet apart as your arms go up, and back together as they come down.'],
    es: ['Jumping jacks', 'Abre las piernas al subir los brazos y ciérralas al bajarlos.'],
    de: ['Hampelmann', 'Im Sprung die Beine öffnen und die Arme heben, dann wieder schließen.'],
  },
  'high-knees': {
    tags: ['hipFlexors', 'calves', 'bodyweight', 'cardio'],
    en: ['High knees', 'Run on the spot, lifting your knees to hip height.'],
    es: ['Rodillas arriba', 'Corre en el sitio subiendo las rodillas hasta la cadera.'],
    de: ['Kniehebelauf', 'Auf der Stelle laufen und die Knie bis auf Hüfthöhe heben.'],
  },
  'jump-rope': {
    tags: ['calves', 'rope', 'cardio'],
    en: ['Jump rope', 'Turn the rope from your wrists and keep your jumps low.'],
    es: ['Salto a la comba', 'Gira la cuerda con las muñecas y da saltos bajos.'],
    de: ['Seilspringen', 'Das Seil aus den Handgelenken drehen und flach springen.'],
  },
  'battle-ropes': {
    tags: ['shoulders', 'abs', 'rope', 'cardio'],
    en: ['Battle rope waves', 'In a half squat, make fast waves with each arm in turn.'],
    es: ['Ondas con battle rope', 'En media sentadilla, haz ondas rápidas alternando los brazos.'],
    de: ['Battle Ropes', 'In halber Hocke mit den Armen abwechselnd schnelle Wellen schlagen.'],
  },
  'bear-crawl': {
    tags: ['fullBody', 'bodyweight', 'cardio', 'core'],
    en: ['Bear crawl', 'Crawl with your knees just off the floor, moving the opposite hand and foot together.'],
    es: ['Marcha del oso', 'Avanza con las rodillas cerca del suelo, moviendo a la vez mano y pie contrarios.'],
    de: ['Bear Crawl', 'Mit den Knien knapp über dem Boden krabbeln, Hand und Gegenfuß bewegen sich zusammen.'],
  },
  'rowing-machine': {
    tags: ['fullBody', 'machine', 'cardio'],
    en: ['Rowing machine', 'Push with your legs, lean back, then pull. Return in the reverse order.'],
    es: ['Remo en ergómetro', 'Empuja con las piernas, inclina el tronco y tira. Vuelve en el orden inverso.'],
    de: ['Ruderergometer', 'Mit den Beinen drücken, zurücklehnen, dann ziehen. In umgekehrter Folge zurück.'],
  },
}
