import type { Catalogue } from './catalogue'

// prettier-ignore
export const trunk: Catalogue = {
  'plank': {
    tags: ['abs', 'bodyweight', 'core'],
    en: ['Plank', 'On your forearms, hold one line from head to heels. Squeeze your glutes and keep breathing.'],
    es: ['Plancha', 'Sobre los antebrazos, mantén una línea de la cabeza a los talones. Aprieta los glúteos y respira.'],
    de: ['Unterarmstütz', 'Auf den Unterarmen eine Linie von Kopf bis Ferse halten. Gesäß anspannen und weiteratmen.'],
  },
  'side-plank': {
    tags: ['obliques', 'bodyweight', 'core'],
    en: ['Side plank', 'Elbow under your shoulder. Lift your hips and hold them in line.'],
    es: ['Plancha lateral', 'Codo bajo el hombro. Eleva la cadera y mantenla alineada.'],
    de: ['Seitstütz', 'Ellbogen unter der Schulter. Die Hüfte heben und in einer Linie halten.'],
  },
  'shoulder-tap': {
    tags: ['abs', 'shoulders', 'bodyweight', 'core'],
    en: ['Plank shoulder tap', 'From a high plank, touch the opposite shoulder without rocking your hips.'],
    es: ['Plancha con toque de hombros', 'En plancha alta, toca el hombro contrario sin balancear la cadera.'],
    de: ['Shoulder Taps', 'Im hohen Stütz die Gegenschulter berühren, die Hüfte bleibt ruhig.'],
  },
  'copenhagen-plank': {
    tags: ['adductors', 'obliques', 'bodyweight', 'bench', 'core'],
    en: ['Copenhagen plank', 'Hold a side plank with your top leg on a bench and the lower one off the floor.'],
    es: ['Plancha Copenhague', 'Mantén una plancha lateral con la pierna de arriba en un banco y la otra en el aire.'],
    de: ['Copenhagen Plank', 'Im Seitstütz das obere Bein auf die Bank legen und das untere anheben.'],
  },
  'crunch': {
    tags: ['abs', 'bodyweight', 'core'],
    en: ['Crunch', 'Breathe out and curl your shoulder blades off the floor without pulling on your neck.'],
    es: ['Crunch abdominal', 'Suelta el aire y despega las escápulas del suelo sin tirar del cuello.'],
    de: ['Crunches', 'Ausatmen und die Schulterblätter vom Boden lösen, ohne am Nacken zu ziehen.'],
  },
  'reverse-crunch': {
    tags: ['abs', 'bodyweight', 'core'],
    en: ['Reverse crunch', 'Roll your pelvis off the floor, knees towards your chest, and lower slowly.'],
    es: ['Crunch inverso', 'Despega la pelvis llevando las rodillas al pecho y baja despacio.'],
    de: ['Umgekehrte Crunches', 'Das Becken einrollen, die Knie zur Brust führen und langsam ablegen.'],
  },
  'bicycle-crunch': {
    tags: ['obliques', 'abs', 'bodyweight', 'core'],
    en: ['Bicycle crunch', 'Turn each shoulder towards the opposite knee while the other leg extends.'],
    es: ['Abdominales bicicleta', 'Lleva cada hombro hacia la rodilla contraria mientras estiras la otra pierna.'],
    de: ['Fahrrad-Crunches', 'Abwechselnd eine Schulter zum Gegenknie drehen und das andere Bein strecken.'],
  },
  'cable-crunch': {
    tags: ['abs', 'cable', 'core'],
    en: ['Cable crunch', 'Kneel with the rope beside your head and curl your ribs towards your pelvis.'],
    es: ['Crunch en polea', 'De rodillas y con la cuerda junto a la cabeza, acerca las costillas a la pelvis.'],
    de: ['Crunches am Kabelzug', 'Kniend das Seil am Kopf halten und die Rippen zum Becken einrollen.'],
  },
  'sit-up': {
    tags: ['abs', 'hipFlexors', 'bodyweight', 'core'],
    en: ['Sit-up', 'With your knees bent, roll up to sitting and back down under control.'],
    es: ['Abdominal completo', 'Con las rodillas flexionadas, sube hasta sentarte y baja con control.'],
    de: ['Sit-ups', 'Mit gebeugten Knien zum Sitzen aufrollen und kontrolliert abrollen.'],
  },
  'leg-raise': {
    tags: ['abs', 'hipFlexors', 'bodyweight', 'core'],
    en: ['Lying leg raise', 'Lower your legs only as far as your lower back stays on the floor.'],
    es: ['Elevación de piernas en el suelo', 'Baja las piernas solo hasta donde la zona lumbar siga apoyada.'],
    de: ['Beinheben liegend', 'Die Beine nur so weit senken, wie der untere Rücken am Boden bleibt.'],
  },
  'hanging-knee-raise': {
    tags: ['abs', 'hipFlexors', 'bar', 'core'],
    en: ['Hanging knee raise', 'Hang from the bar and draw your knees to your chest without swinging.'],
    es: ['Elevación de rodillas en barra', 'Cuélgate de la barra y lleva las rodillas al pecho sin balancearte.'],
    de: ['Knieheben im Hang', 'An der Stange hängen und die Knie ohne Schwung zur Brust ziehen.'],
  },
  'dead-bug': {
    tags: ['abs', 'bodyweight', 'core'],
    en: ['Dead bug', 'On your back, extend the opposite arm and leg while your lower back stays down.'],
    es: ['Dead bug', 'Boca arriba, estira brazo y pierna contrarios sin despegar la zona lumbar.'],
    de: ['Dead Bug', 'In Rückenlage Arm und Gegenbein strecken, der untere Rücken bleibt am Boden.'],
  },
  'bird-dog': {
    tags: ['lowerBack', 'glutes', 'bodyweight', 'core', 'balance'],
    en: ['Bird dog', 'On all fours, reach out the opposite arm and leg with your pelvis level.'],
    es: ['Bird dog', 'A cuatro patas, alarga brazo y pierna contrarios con la pelvis nivelada.'],
    de: ['Bird Dog', 'Arm und Gegenbein ausstrecken, das Becken bleibt waagerecht.'],
  },
  'hollow-hold': {
    tags: ['abs', 'bodyweight', 'core'],
    en: ['Hollow hold', 'Press your lower back down and hold your shoulders and legs just off the floor.'],
    es: ['Posición hollow', 'Pega la zona lumbar al suelo y mantén hombros y piernas en el aire.'],
    de: ['Hollow Hold', 'Den unteren Rücken andrücken, Schultern und Beine knapp über dem Boden halten.'],
  },
  'superman': {
    tags: ['lowerBack', 'glutes', 'bodyweight', 'core'],
    en: ['Prone back raise', 'Lie face down and lift your arms and legs a little, looking at the floor.'],
    es: ['Extensión dorsal en el suelo', 'Boca abajo, eleva un poco brazos y piernas mirando al suelo.'],
    de: ['Rückenheben in Bauchlage', 'Arme und Beine leicht anheben, der Blick bleibt am Boden.'],
  },
  'russian-twist': {
    tags: ['obliques', 'abs', 'medicineBall', 'core'],
    en: ['Russian twist', 'Sit leaning back and turn your chest and the ball from side to side.'],
    es: ['Giro ruso', 'Con el tronco inclinado hacia atrás, gira el pecho y el balón de lado a lado.'],
    de: ['Russian Twist', 'Zurückgelehnt sitzen und Brust und Ball von Seite zu Seite drehen.'],
  },
  'pallof-press': {
    tags: ['obliques', 'abs', 'band', 'cable', 'core'],
    en: ['Pallof press', 'Stand side-on to the anchor and press your hands forward without turning.'],
    es: ['Press Pallof', 'De lado al anclaje, empuja las manos al frente sin dejar que el tronco gire.'],
    de: ['Pallof Press', 'Seitlich zum Zug stehen und die Hände vorstrecken, ohne dich zu drehen.'],
  },
  'woodchop': {
    tags: ['obliques', 'cable', 'core'],
    en: ['Cable woodchop', 'Pull the handle diagonally from above one shoulder to the opposite hip.'],
    es: ['Leñador en polea', 'Lleva el agarre en diagonal desde encima de un hombro hasta la cadera contraria.'],
    de: ['Woodchoppers am Kabelzug', 'Den Griff diagonal von oberhalb der Schulter zur Gegenhüfte ziehen.'],
  },
  'ball-rollout': {
    tags: ['abs', 'ball', 'core'],
    en: ['Stability ball rollout', 'Kneel with your forearms on the ball and roll it away without arching your back.'],
    es: ['Deslizamiento con fitball', 'De rodillas y con los antebrazos en el balón, aléjalo sin arquear la espalda.'],
    de: ['Ausrollen mit Gymnastikball', 'Kniend den Ball mit den Unterarmen wegrollen, ohne ins Hohlkreuz zu fallen.'],
  },
  'farmers-walk': {
    tags: ['forearms', 'traps', 'abs', 'dumbbells', 'kettlebell', 'core', 'strength'],
    en: ['Farmer’s walk', 'Carry a heavy weight in each hand and walk tall with short steps.'],
    es: ['Paseo del granjero', 'Lleva un peso en cada mano y camina con el tronco erguido y pasos cortos.'],
    de: ['Farmer’s Walk', 'In jeder Hand ein schweres Gewicht tragen und aufrecht mit kurzen Schritten gehen.'],
  },
}
