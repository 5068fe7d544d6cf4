/*
 * Supplies the Spanish wording for the library under the same key paths as the English object.
 * Both imports are type-only and vanish from the running program, so the English texts serve here
 * for checking and are not loaded by this module. The check concerns the shape of the tree; the
 * wording itself stays the translator's responsibility.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` compares this object with `Texts<typeof en>` while leaving its own type as inferred.
 * As the English object is exported without `as const`, its texts have the plain type `string`, so
 * the comparison can't notice a sentence left in English or a misspelt placeholder. Names such as
 * `__category__` must therefore be copied exactly, though their position may change with the
 * grammar. Some sentences also depend on what is filled in: "seleccionada" in MATCHTAG is feminine
 * because `__name__` stands for an "etiqueta". DESCRIPTION addresses the person who approves,
 * DESCRIPTIONCOL the one whose content is waiting.
 */
export default {
  library: {
    createprogram: { VALIDATE: 'Validar' },
    NOTHING_FOUND: 'No hay resultados',
    TRY_OTHER_WORDS: 'Prueba con otro nombre o con menos filtros.',
    FILL_FIRST: 'Lo que guardes en tu librería podrás elegirlo aquí.',
    GO_THERE: 'Ir a la librería',
    READ_ONLY: 'Puedes usarlo, pero solo su autor puede modificarlo.',
    GOES_TO_REVIEW: 'Lo que guardes aparecerá en la librería cuando lo valide el responsable de tu equipo.',
    documents: { UPDATEFINAL: 'Actualizado' },
    navbar: {
      EXERCISES: 'Ejercicios',
      WORKOUTS: 'Entrenamientos',
      CARDIOS: 'Cardio',
      NUTRITIONPLANS: 'Planes de nutrición',
      RECIPES: 'Recetas',
      FOOD: 'Alimentos',
      GROUPPLANS: 'Grupos de planes',
    },
    nutrition: {
      valcontent: {
        DESCRIPTION:
          'Aquí espera lo que tus colaboradores crean o modifican. Ábrelo, corrige lo que quieras y valídalo para que pase a la librería.',
        DESCRIPTIONCOL:
          'Este contenido espera a que lo valide el responsable de tu equipo. Hasta entonces puedes seguir corrigiéndolo.',
        NONE_WAITING: 'Lo que haya que validar aparecerá aquí.',
        CREATIONDATE: 'Fecha de creación',
        SEARCH: 'Buscar contenido',
        VALIDATEWORD: 'Validado',
        VALIDATEYES: 'Validar',
        VALIDATEOK: 'Ya está en la librería.',
        VALEXERCISE: '¿Validar este ejercicio?',
        VALIDATEWORKOUT: '¿Validar este entrenamiento?',
        VALVIDEO: '¿Validar este vídeo?',
        VALRECIPE: '¿Validar esta receta?',
        VALFOOD: '¿Validarlo para la librería?',
        VALPLAN: '¿Validar este plan de nutrición?',
        VALDOCUMENT: '¿Validar este documento?',
        VALPROGRAM: '¿Validar este programa?',
      },
      programs: { VALIDATEYES: 'Validar' },
      nutrition: { VALIDATEOK: 'Ya está en la librería.' },
      recipes: {
        TITLE: 'Receta',
        NOTRETURN: 'No podrás recuperar esta receta.',
        DELETEOK: 'La receta se ha eliminado.',
      },
      food: { NOTRETURN: 'No podrás recuperar este alimento.', DELETEOK: 'El alimento se ha eliminado.' },
      nutritionplans: {
        NOTRETURN: 'No podrás recuperar este plan.',
        DELETEOK: 'El plan se ha eliminado.',
      },
    },
    activity: {
      exercises: {
        TITLE: 'Ejercicio',
        NOTRETURN: 'No podrás recuperar este ejercicio.',
        DELETEOK: 'El ejercicio se ha eliminado.',
        SOMETAGS: 'Alguna etiqueta',
      },
      workouts: {
        NOTRETURN: 'No podrás recuperar este entrenamiento.',
        DELETEOK: 'El entrenamiento se ha eliminado.',
      },
      videosessions: {
        NOTRETURN: 'No podrás recuperar este vídeo.',
        DELETEOKVIDEO: 'El vídeo se ha eliminado.',
      },
    },
  },
  clients: {
    groups: { VIDEOSESS: 'Vídeo' },
    clientside: {
      nutrition: { FOOD: 'Alimento', NOCANCEL: 'No, cancelar' },
      information: { CREATE: 'Crear' },
    },
    table: { SHOWEDSINCETOTALWORKOUTS: '__start__ a __end__ de __total__' },
  },
  modals: {
    newevent: {
      NOTAG: 'Aquí todavía no hay etiquetas.',
      NOTAGEXERCISE: 'Aún no tienes etiquetas propias. Escribe una arriba para crearla.',
      NOMATCH: 'Nada coincide con tu búsqueda.',
      MATCHTAG: '«__name__» ya está seleccionada en __category__.',
      EXISTSTAG: '«__name__» ya existe en __category__.',
    },
  },
  profileprof: { edit: { metrics: { ADD: 'Añadir' } } },
  errors: {
    'needs-validation': 'Ahora el contenido de tu equipo se valida primero. Vuelve a guardar.',
    'in-review': 'Alguien de tu equipo acaba de cambiar esto. La nueva versión está en «Por validar».',
    'name-taken': 'En tu librería ya hay algo con este nombre.',
  },
} satisfies Texts<typeof en>
