import type { Catalogue } from './catalogue'

// prettier-ignore
export const chest: Catalogue = {
  'bench-press': {
    tags: ['chest', 'triceps', 'shoulders', 'barbell', 'bench', 'strength'],
    en: ['Bench press', 'Shoulder blades back, feet planted. Lower the bar to your chest and press it up over your shoulders.'],
    es: ['Press de banca', 'Escápulas atrás y pies firmes. Baja la barra al pecho y empújala hasta la vertical de los hombros.'],
    de: ['Bankdrücken', 'Schulterblätter zurück, Füße fest. Die Stange zur Brust senken und über die Schultern drücken.'],
  },
  'incline-bench-press': {
    tags: ['chest', 'shoulders', 'triceps', 'barbell', 'bench', 'strength'],
    en: ['Incline bench press', 'On a bench set to about 30°, lower the bar to your upper chest and press.'],
    es: ['Press inclinado con barra', 'Con el banco a unos 30°, baja la barra a la parte alta del pecho y empuja.'],
    de: ['Schrägbankdrücken', 'Auf der etwa 30° geneigten Bank die Stange zur oberen Brust senken und drücken.'],
  },
  'dumbbell-bench-press': {
    tags: ['chest', 'triceps', 'dumbbells', 'bench', 'strength'],
    en: ['Dumbbell bench press', 'Lower the dumbbells beside your chest with vertical forearms, then press them up.'],
    es: ['Press de banca con mancuernas', 'Baja las mancuernas a los lados del pecho con los antebrazos verticales y empuja.'],
    de: ['Kurzhantel-Bankdrücken', 'Die Hanteln mit senkrechten Unterarmen neben die Brust senken und hochdrücken.'],
  },
  'incline-dumbbell-press': {
    tags: ['chest', 'shoulders', 'dumbbells', 'bench', 'strength'],
    en: ['Incline dumbbell press', 'Press from your upper chest, with your elbows a little below your shoulders.'],
    es: ['Press inclinado con mancuernas', 'Empuja desde la parte alta del pecho con los codos algo por debajo de los hombros.'],
    de: ['Kurzhantel-Schrägbankdrücken', 'Von der oberen Brust drücken, die Ellbogen bleiben etwas unter den Schultern.'],
  },
  'floor-press': {
    tags: ['chest', 'triceps', 'dumbbells', 'strength'],
    en: ['Floor press', 'Lying on the floor, lower until your upper arms touch it, pause and press.'],
    es: ['Press en el suelo', 'Desde el suelo, baja hasta apoyar los brazos, haz una pausa y empuja.'],
    de: ['Floor Press', 'In Rückenlage senken, bis die Oberarme den Boden berühren, kurz halten und drücken.'],
  },
  'machine-chest-press': {
    tags: ['chest', 'triceps', 'machine', 'strength'],
    en: ['Machine chest press', 'Set the handles at chest height and press without lifting your back off the pad.'],
    es: ['Press de pecho en máquina', 'Ajusta los agarres a la altura del pecho y empuja sin despegar la espalda.'],
    de: ['Brustpresse', 'Griffe auf Brusthöhe einstellen und drücken, der Rücken bleibt am Polster.'],
  },
  'dumbbell-fly': {
    tags: ['chest', 'dumbbells', 'bench', 'strength'],
    en: ['Dumbbell fly', 'With slightly bent elbows, open your arms in a wide arc and close them above your chest.'],
    es: ['Aperturas con mancuernas', 'Con los codos algo flexionados, abre los brazos en arco y ciérralos sobre el pecho.'],
    de: ['Fliegende mit Kurzhanteln', 'Die leicht gebeugten Arme im Bogen öffnen und über der Brust schließen.'],
  },
  'cable-crossover': {
    tags: ['chest', 'cable', 'strength'],
    en: ['Cable crossover', 'Stand one step forward and bring your hands together in front of your chest.'],
    es: ['Cruce de poleas', 'Da un paso al frente y junta las manos delante del pecho.'],
    de: ['Fliegende am Kabelzug', 'In Schrittstellung die Hände vor der Brust zusammenführen.'],
  },
  'pec-deck': {
    tags: ['chest', 'machine', 'strength'],
    en: ['Pec deck', 'Bring the handles together with your shoulders down, and open slowly.'],
    es: ['Aperturas en máquina', 'Junta los agarres con los hombros bajos y abre despacio.'],
    de: ['Butterfly', 'Die Griffe mit tiefen Schultern zusammenführen und langsam öffnen.'],
  },
  'push-up': {
    tags: ['chest', 'triceps', 'shoulders', 'bodyweight', 'strength'],
    en: ['Push-up', 'Keep one line from head to heels. Lower your chest to just above the floor and push away.'],
    es: ['Flexiones', 'Forma una línea de la cabeza a los talones. Baja el pecho casi al suelo y empuja.'],
    de: ['Liegestütze', 'Vom Kopf bis zu den Fersen eine Linie. Die Brust knapp über den Boden senken und hochdrücken.'],
  },
  'knee-push-up': {
    tags: ['chest', 'triceps', 'bodyweight', 'strength'],
    en: ['Knee push-up', 'Rest on your knees with your hips straight and lower your chest between your hands.'],
    es: ['Flexiones con rodillas', 'Apoya las rodillas con la cadera extendida y baja el pecho entre las manos.'],
    de: ['Liegestütze auf Knien', 'Auf den Knien mit gestreckter Hüfte die Brust zwischen die Hände senken.'],
  },
  'incline-push-up': {
    tags: ['chest', 'triceps', 'bodyweight', 'bench', 'strength'],
    en: ['Incline push-up', 'Hands on a bench, body straight. The higher the support, the easier it is.'],
    es: ['Flexiones inclinadas', 'Manos en un banco y cuerpo recto. Cuanto más alto el apoyo, más fácil.'],
    de: ['Erhöhte Liegestütze', 'Hände auf der Bank, Körper gerade. Je höher die Auflage, desto leichter.'],
  },
  'decline-push-up': {
    tags: ['chest', 'shoulders', 'bodyweight', 'bench', 'strength'],
    en: ['Decline push-up', 'Put your feet on a bench and do push-ups without letting your hips sag.'],
    es: ['Flexiones declinadas', 'Sube los pies a un banco y haz flexiones sin hundir la cadera.'],
    de: ['Liegestütze mit erhöhten Füßen', 'Die Füße auf eine Bank stellen und drücken, ohne in der Hüfte durchzuhängen.'],
  },
  'dip': {
    tags: ['chest', 'triceps', 'bodyweight', 'strength'],
    en: ['Parallel bar dip', 'Lean slightly forward, lower until your upper arms are level and press up.'],
    es: ['Fondos en paralelas', 'Inclínate un poco, baja hasta tener los brazos horizontales y empuja.'],
    de: ['Dips am Barren', 'Leicht vorneigen, bis zur Waagerechten der Oberarme senken und hochdrücken.'],
  },
  'suspension-chest-press': {
    tags: ['chest', 'triceps', 'abs', 'suspension', 'strength'],
    en: ['Suspension chest press', 'Lean into the straps with a firm body, lower between the handles and press back.'],
    es: ['Press de pecho en suspensión', 'Inclínate sobre las cintas con el cuerpo firme, baja entre los agarres y empuja.'],
    de: ['Brustdrücken im Schlingentrainer', 'Mit Körperspannung in die Schlingen lehnen, zwischen die Griffe sinken und zurückdrücken.'],
  },
}
