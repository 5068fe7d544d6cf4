import type { Catalogue } from './catalogue'

// prettier-ignore
export const back: Catalogue = {
  'pull-up': {
    tags: ['back', 'biceps', 'bar', 'bodyweight', 'strength'],
    en: ['Pull-up', 'From a full hang with an overhand grip, pull until your chin clears the bar.'],
    es: ['Dominadas', 'Desde los brazos estirados y con agarre prono, tira hasta pasar la barbilla de la barra.'],
    de: ['Klimmzüge', 'Aus dem Hang im Obergriff ziehen, bis das Kinn über der Stange ist.'],
  },
  'chin-up': {
    tags: ['back', 'biceps', 'bar', 'bodyweight', 'strength'],
    en: ['Chin-up', 'Palms facing you, pull your chest towards the bar and lower all the way.'],
    es: ['Dominadas supinas', 'Con las palmas hacia ti, acerca el pecho a la barra y baja del todo.'],
    de: ['Klimmzüge im Untergriff', 'Handflächen zu dir, die Brust zur Stange ziehen und ganz ablassen.'],
  },
  'assisted-pull-up': {
    tags: ['back', 'biceps', 'bar', 'band', 'strength'],
    en: ['Band-assisted pull-up', 'Stand in a band hung from the bar and pull up without swinging.'],
    es: ['Dominadas asistidas con banda', 'Apoya el pie en una banda colgada de la barra y sube sin balancearte.'],
    de: ['Klimmzüge mit Band', 'In ein an der Stange hängendes Band steigen und ohne Schwung hochziehen.'],
  },
  'lat-pulldown': {
    tags: ['back', 'biceps', 'cable', 'strength'],
    en: ['Lat pulldown', 'Pull the bar to your upper chest, leading with your elbows.'],
    es: ['Jalón al pecho', 'Lleva la barra a la parte alta del pecho guiando con los codos.'],
    de: ['Latzug', 'Die Stange zur oberen Brust ziehen, die Ellbogen führen.'],
  },
  'straight-arm-pulldown': {
    tags: ['back', 'cable', 'strength'],
    en: ['Straight-arm pulldown', 'With long arms, sweep the bar from eye level down to your thighs.'],
    es: ['Jalón con brazos rectos', 'Con los brazos estirados, baja la barra desde los ojos hasta los muslos.'],
    de: ['Überzüge am Kabelzug', 'Die Stange mit langen Armen von Augenhöhe zu den Oberschenkeln führen.'],
  },
  'barbell-row': {
    tags: ['back', 'traps', 'biceps', 'barbell', 'strength'],
    en: ['Barbell row', 'Hinge forward with a flat back and pull the bar to your lower ribs.'],
    es: ['Remo con barra', 'Inclínate con la espalda recta y lleva la barra a las costillas bajas.'],
    de: ['Langhantelrudern', 'Mit geradem Rücken vorneigen und die Stange zu den unteren Rippen ziehen.'],
  },
  'dumbbell-row': {
    tags: ['back', 'biceps', 'dumbbells', 'bench', 'strength'],
    en: ['One-arm dumbbell row', 'Support yourself on a bench and pull the dumbbell towards your hip without twisting.'],
    es: ['Remo con mancuerna', 'Apóyate en un banco y lleva la mancuerna hacia la cadera sin girar el tronco.'],
    de: ['Einarmiges Kurzhantelrudern', 'Auf der Bank abstützen und die Hantel zur Hüfte ziehen, ohne aufzudrehen.'],
  },
  'seated-cable-row': {
    tags: ['back', 'traps', 'biceps', 'cable', 'strength'],
    en: ['Seated cable row', 'Sit tall, pull the handle to your belly and draw your shoulder blades together.'],
    es: ['Remo sentado en polea', 'Con el tronco erguido, lleva el agarre al abdomen y junta las escápulas.'],
    de: ['Rudern am Kabelzug', 'Aufrecht sitzen, den Griff zum Bauch ziehen und die Schulterblätter zusammenführen.'],
  },
  'chest-supported-row': {
    tags: ['back', 'traps', 'dumbbells', 'bench', 'strength'],
    en: ['Chest-supported row', 'Lie face down on an incline bench and row without lifting your chest.'],
    es: ['Remo con apoyo en banco', 'Boca abajo en un banco inclinado, rema sin despegar el pecho.'],
    de: ['Rudern auf der Schrägbank', 'Bäuchlings auf der Schrägbank rudern, die Brust bleibt am Polster.'],
  },
  't-bar-row': {
    tags: ['back', 'traps', 'barbell', 'strength'],
    en: ['T-bar row', 'Straddle the bar, hinge forward and pull the handle towards your chest.'],
    es: ['Remo en T', 'Con la barra entre las piernas, inclínate y lleva el agarre hacia el pecho.'],
    de: ['T-Bar-Rudern', 'Über der Stange stehen, vorneigen und den Griff zur Brust ziehen.'],
  },
  'inverted-row': {
    tags: ['back', 'biceps', 'bodyweight', 'strength'],
    en: ['Inverted row', 'Hang under a low bar with a straight body and pull your chest up to it.'],
    es: ['Remo invertido', 'Cuélgate bajo una barra baja con el cuerpo recto y acerca el pecho a ella.'],
    de: ['Umgekehrtes Rudern', 'Gestreckt unter einer niedrigen Stange hängen und die Brust zu ihr ziehen.'],
  },
  'suspension-row': {
    tags: ['back', 'biceps', 'suspension', 'strength'],
    en: ['Suspension row', 'Lean back and pull yourself up to the handles. Walk your feet forward to make it harder.'],
    es: ['Remo en suspensión', 'Inclínate hacia atrás y tira hasta los agarres. Adelanta los pies para hacerlo más difícil.'],
    de: ['Rudern im Schlingentrainer', 'Zurücklehnen und zu den Griffen ziehen. Mit den Füßen weiter vorn wird es schwerer.'],
  },
  'band-row': {
    tags: ['back', 'biceps', 'band', 'strength'],
    en: ['Band row', 'Anchor the band at chest height and pull your elbows back along your sides.'],
    es: ['Remo con banda', 'Fija la banda a la altura del pecho y lleva los codos atrás junto al cuerpo.'],
    de: ['Rudern mit Band', 'Das Band auf Brusthöhe befestigen und die Ellbogen eng nach hinten ziehen.'],
  },
  'dumbbell-pullover': {
    tags: ['back', 'chest', 'dumbbells', 'bench', 'strength'],
    en: ['Dumbbell pullover', 'Lower the dumbbell behind your head with your ribs down, then bring it back over your chest.'],
    es: ['Pullover con mancuerna', 'Baja la mancuerna tras la cabeza sin abrir las costillas y devuélvela sobre el pecho.'],
    de: ['Überzüge mit Kurzhantel', 'Die Hantel ohne Hohlkreuz hinter den Kopf senken und zurück über die Brust führen.'],
  },
  'shrug': {
    tags: ['traps', 'dumbbells', 'strength'],
    en: ['Dumbbell shrug', 'Lift your shoulders straight up, pause and lower them fully.'],
    es: ['Encogimientos de hombros', 'Sube los hombros en vertical, haz una pausa y bájalos del todo.'],
    de: ['Schulterheben', 'Die Schultern gerade hochziehen, kurz halten und ganz senken.'],
  },
  'back-extension': {
    tags: ['lowerBack', 'glutes', 'hamstrings', 'bench', 'strength'],
    en: ['Back extension', 'Bend at the hips and rise until your body forms a straight line, no further.'],
    es: ['Extensión lumbar en banco', 'Flexiona la cadera y sube hasta alinear el cuerpo, sin pasar de ahí.'],
    de: ['Rückenstrecken', 'In der Hüfte beugen und nur so weit aufrichten, bis der Körper eine Linie bildet.'],
  },
  'dead-hang': {
    tags: ['forearms', 'back', 'bar', 'bodyweight', 'strength'],
    en: ['Dead hang', 'Hang from the bar with straight arms and breathe calmly.'],
    es: ['Suspensión en barra', 'Cuélgate de la barra con los brazos estirados y respira con calma.'],
    de: ['Hängen an der Stange', 'Mit gestreckten Armen an der Stange hängen und ruhig atmen.'],
  },
}
