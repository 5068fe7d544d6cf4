/** The contents of the sample courses. The academy is in Spanish only. */
export const syllabus = [
  {
    title: 'Define tu cliente ideal y tu propuesta',
    lessons: [
      {
        name: 'Elige a quién ayudas',
        aim: 'Describir a tu cliente ideal en una frase',
        ideas: [
          'Quien habla para todos no convence a nadie.',
          'Anota tus cinco mejores clientes y busca qué tienen en común.',
          'Complétalo: ayudo a estas personas a lograr esto, sin aquello.',
        ],
      },
      {
        name: 'Escucha antes de ofrecer',
        aim: 'Entrevistar a tus clientes para conocer sus motivos',
        ideas: [
          'Tus clientes ya saben por qué te eligieron.',
          'Pregunta a tres qué habían probado antes y por qué lo dejaron.',
          'Usa sus palabras, no las tuyas, en tu página y en tus mensajes.',
        ],
      },
      {
        name: 'Tu propuesta en un minuto',
        aim: 'Presentar tu servicio con claridad',
        ideas: [
          'Empieza por el problema, no por tus títulos.',
          'Cuenta qué pasa en las primeras cuatro semanas contigo.',
          'Termina con un solo paso: reservar una llamada de quince minutos.',
        ],
      },
    ],
  },
  {
    title: 'Pon precio a tus servicios',
    lessons: [
      {
        name: 'Lo que cuesta tu hora',
        aim: 'Calcular tu precio mínimo',
        ideas: [
          'Una sesión dura más que la sesión.',
          'Suma gastos, impuestos y el sueldo que necesitas cada mes.',
          'Divide entre las horas que de verdad cobras: ese es tu suelo.',
        ],
      },
      {
        name: 'Tres planes bastan',
        aim: 'Ordenar tu oferta en planes fáciles de comparar',
        ideas: [
          'Demasiadas opciones retrasan la decisión.',
          'Distingue los planes por el acompañamiento que incluyen.',
          'Diseña el del medio para la mayoría y di para quién es cada uno.',
        ],
      },
      {
        name: 'Subir precios sin sustos',
        aim: 'Comunicar una subida con tiempo',
        ideas: [
          'Revisa tus precios una vez al año, siempre en la misma fecha.',
          'Aplica el precio nuevo primero a quienes llegan.',
          'Avisa a los demás con dos meses: cuánto, desde cuándo y por qué.',
        ],
      },
    ],
  },
  {
    title: 'Consigue tus próximos clientes',
    lessons: [
      {
        name: 'Empieza por quien te conoce',
        aim: 'Pedir recomendaciones en el momento adecuado',
        ideas: [
          'Tu próximo cliente suele conocer a uno de los actuales.',
          'Pide la recomendación justo después de un logro.',
          'Ponlo fácil: un enlace y dos líneas que puedan reenviar.',
        ],
      },
      {
        name: 'Alianzas en tu barrio',
        aim: 'Colaborar con otros profesionales',
        ideas: [
          'Otros atienden a tus clientes antes que tú.',
          'Haz una lista de fisioterapeutas, clubes y tiendas cercanas.',
          'Ofrece algo primero: una charla o una valoración para su gente.',
        ],
      },
      {
        name: 'La primera conversación',
        aim: 'Convertir una consulta en un cliente',
        ideas: [
          'Responde el mismo día: el interés se enfría.',
          'Pregunta por su objetivo, su horario y lo que le frena.',
          'Recomienda un solo plan y acordad la fecha de inicio.',
        ],
      },
    ],
  },
  {
    title: 'Conserva a tus clientes más tiempo',
    lessons: [
      {
        name: 'El primer mes',
        aim: 'Preparar una bienvenida que cree hábito',
        ideas: [
          'El hábito se decide en las primeras semanas.',
          'Planifica menos de lo que pueden hacer, para que lo cumplan.',
          'Escribe tras la primera sesión y al final de cada semana.',
        ],
      },
      {
        name: 'Haz visible el progreso',
        aim: 'Mostrar avances más allá del peso',
        ideas: [
          'Lo que no se mide se olvida.',
          'Elegid dos medidas que le importen: una carga, un tiempo, el sueño.',
          'Revisadlas juntos cada mes, al lado de las del primer día.',
        ],
      },
      {
        name: 'Señales de abandono',
        aim: 'Actuar antes de una baja',
        ideas: [
          'Casi nadie se va de un día para otro.',
          'Mira cada lunes quién ha cumplido menos que de costumbre.',
          'Pregunta sin reproches y ofrece una semana más ligera.',
        ],
      },
    ],
  },
  {
    title: 'Lleva tu servicio al mundo online',
    lessons: [
      {
        name: 'Qué cambia a distancia',
        aim: 'Adaptar tu método al trabajo online',
        ideas: [
          'A distancia, tus instrucciones tienen que bastar.',
          'Da a cada ejercicio un vídeo, una indicación y una alternativa.',
          'Pregunta qué material y cuánto tiempo tienen antes de planificar.',
        ],
      },
      {
        name: 'El seguimiento semanal',
        aim: 'Montar una revisión que no te robe el día',
        ideas: [
          'Un día fijo vale más que estar siempre disponible.',
          'Haz las mismas cuatro preguntas cada semana.',
          'Contesta con un acierto, un ajuste y un objetivo.',
        ],
      },
      {
        name: 'El modelo mixto',
        aim: 'Combinar sesiones presenciales y online',
        ideas: [
          'Reserva lo presencial para lo que necesita tus ojos.',
          'Enseña la técnica en persona y deja la práctica para casa.',
          'Cobra el acompañamiento del mes, no solo las horas en sala.',
        ],
      },
    ],
  },
  {
    title: 'Comunica en redes con constancia',
    lessons: [
      {
        name: 'Tres temas propios',
        aim: 'Decidir de qué hablar',
        ideas: [
          'Las dudas de tus clientes son tu mejor guion.',
          'Apunta durante una semana todo lo que te preguntan.',
          'Agrúpalo en tres temas y contesta una duda por publicación.',
        ],
      },
      {
        name: 'Un mes en una mañana',
        aim: 'Preparar tu contenido por lotes',
        ideas: [
          'Elige un ritmo que puedas mantener en tu peor semana.',
          'Escribe todo primero, graba después y edita al final.',
          'Cuenta una buena idea varias veces, de formas distintas.',
        ],
      },
      {
        name: 'Historias reales',
        aim: 'Compartir resultados con respeto',
        ideas: [
          'Pide permiso por escrito antes de mostrar a nadie.',
          'Cuenta el punto de partida, el proceso y el tiempo que llevó.',
          'No prometas a otros el mismo resultado.',
        ],
      },
    ],
  },
  {
    title: 'Organiza tu tiempo y tu equipo',
    lessons: [
      {
        name: 'Tu semana tipo',
        aim: 'Ordenar tu agenda por bloques',
        ideas: [
          'Los huecos sueltos son horas que nadie te paga.',
          'Agrupa las sesiones y ofrece solo esos horarios.',
          'Reserva un bloque para planificar y otro para descansar.',
        ],
      },
      {
        name: 'Hazlo una sola vez',
        aim: 'Ahorrar tiempo con plantillas',
        ideas: [
          'Lo que has escrito tres veces merece una plantilla.',
          'Guarda programas base y ajústalos a cada persona.',
          'Automatiza la bienvenida y dedica ese tiempo a escuchar.',
        ],
      },
      {
        name: 'Tu primer colaborador',
        aim: 'Delegar sin perder calidad',
        ideas: [
          'Escribe cómo trabajas antes de pedir que otro lo haga.',
          'Empezad con pocos clientes y presentadlo juntos.',
          'Repasad los casos media hora cada semana.',
        ],
      },
    ],
  },
  {
    title: 'Entiende los números de tu negocio',
    lessons: [
      {
        name: 'Cuatro cifras al mes',
        aim: 'Seguir las cifras que importan',
        ideas: [
          'Bastan cuatro: ingresos, gastos, altas y bajas.',
          'Anótalas el primer día de cada mes.',
          'Compara con el mismo mes del año pasado, no con el anterior.',
        ],
      },
      {
        name: 'Lo que vale un cliente',
        aim: 'Estimar cuánto puedes invertir en captar',
        ideas: [
          'Multiplica la cuota por los meses que suele quedarse.',
          'Resta lo que te cuesta atenderlo durante ese tiempo.',
          'Conseguirlo debe costarte bastante menos que lo que queda.',
        ],
      },
      {
        name: 'Meses flojos',
        aim: 'Preparar un colchón',
        ideas: [
          'Los meses flojos se repiten: márcalos en el calendario.',
          'Aparta los impuestos el mismo día en que cobras.',
          'Ahorra poco a poco hasta cubrir tres meses de gastos.',
        ],
      },
    ],
  },
]
