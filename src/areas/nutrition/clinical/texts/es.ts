/**
 * Supplies the Spanish wording for a client's energy needs and questionnaires. Two scales of
 * activity stand side by side and must not be mixed: the five levels in `activityFactors` combine
 * daily life with training days, while LEVEL1 to LEVEL4 belong to the quick estimate and speak of
 * exercise alone. The level keys are put together at run time from the level's name, so a search
 * for a full key such as SUPERACTIVENOVALUE won't lead to the code that uses it. `__dayText__` and
 * `__val__` are the names that code fills in and must stay as spelt.
 */
export default {
  "clients": {
    "clientside": {
      "information": {
        "INITFORM": "Cuestionario inicial",
        "SEERESULTS": "Ver respuestas",
        "clinicaldata": {
          "TITLE": "Datos clínicos",
          "NEEDS": "Necesidades energéticas",
          "ACTIVITYFACTOR": "Factor de actividad",
          "TMB": "Tasa basal",
          "GET": "Gasto diario",
          "LOSS": "Para perder",
          "GAIN": "Para ganar",
          "NEEDDATATMB": "Requiere sexo, fecha de nacimiento, altura y peso.",
          "NEEDTMB": "Requiere la tasa basal.",
          "NEEDGET": "Requiere el gasto diario.",
          "NEEDACTIVITYFACTOR": "Requiere un factor de actividad.",
          "NOBIRTHDATE": "Añade la fecha de nacimiento al perfil.",
          "activityFactors": {
            "SEDENTARY": "Sedentario, entrena __dayText__ días por semana (__val__)",
            "SEDENTARYNOVALUE": "Sedentario, __dayText__ días de entreno ×",
            "LIGHTLYACTIVE": "Poco activo, entrena __dayText__ días por semana (__val__)",
            "LIGHTLYACTIVENOVALUE": "Poco activo, __dayText__ días de entreno ×",
            "MODERATELYACTIVE": "Moderadamente activo, entrena __dayText__ días por semana (__val__)",
            "MODERATELYACTIVENOVALUE": "Moderadamente activo, __dayText__ días de entreno ×",
            "ACTIVE": "Activo, entrena __dayText__ días por semana (__val__)",
            "ACTIVENOVALUE": "Activo, __dayText__ días de entreno ×",
            "SUPERACTIVE": "Muy activo, entrena __dayText__ días por semana (__val__)",
            "SUPERACTIVENOVALUE": "Muy activo, __dayText__ días de entreno ×"
          }
        },
        "tooltips": {
          "TMB": "Lo que el cuerpo gasta en un día de reposo, según la fórmula elegida en los ajustes.",
          "GET": "La tasa basal multiplicada por el factor de actividad.",
          "GETTERMO": "La tasa basal por el factor de actividad, más un 10 % por la digestión.",
          "LOSS": "Ingesta diaria para perder peso: un 15 % menos que el gasto diario.",
          "GAIN": "Ingesta diaria para ganar peso: un 15 % más que el gasto diario.",
          "FA": "Cuánto se mueve en su día a día y cuántas veces entrena."
        }
      },
      "nutrition": {
        "HIDE": "Ocultar",
        "SHOW": "Mostrar"
      }
    }
  },
  "modals": {
    "clientinformationutri": {
      "INITFORM": "El cuestionario inicial sigue sin responder.",
      "COMPLETED": "respondido el",
      "SENDAY": "enviado",
      "NOFORMS": "No se ha enviado ningún cuestionario.",
      "SHOWFORMS": "Mostrar cuestionarios",
      "HIDEFORMS": "Ocultar cuestionarios",
      "TRYFACTOR": "Probar otro factor de actividad",
      "ESTIMATE": "Estimación rápida",
      "CHOOSELEVEL": "Elige un nivel de ejercicio",
      "LEVEL1": "Poco o ningún ejercicio",
      "LEVEL2": "Ejercicio ligero",
      "LEVEL3": "Ejercicio moderado",
      "LEVEL4": "Ejercicio intenso"
    }
  }
}
