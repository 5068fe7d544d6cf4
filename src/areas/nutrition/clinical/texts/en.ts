/**
 * Supplies the English wording for a client's energy needs and questionnaires. The percentages in
 * the tooltips are fixed text, so they don't follow a change in the calculation and have to be
 * edited with it, in the other languages too. By their wording, a daily total of 2000 leads to
 * 1700 for losing weight and 2300 for gaining. INITFORM occurs twice: under `information` it is a
 * heading, under `clientinformationutri` it says that the questionnaire has not been answered.
 */
export default {
  "clients": {
    "clientside": {
      "information": {
        "INITFORM": "First questionnaire",
        "SEERESULTS": "See answers",
        "clinicaldata": {
          "TITLE": "Clinical data",
          "NEEDS": "Energy needs",
          "ACTIVITYFACTOR": "Activity factor",
          "TMB": "Basal rate",
          "GET": "Daily total",
          "LOSS": "To lose",
          "GAIN": "To gain",
          "NEEDDATATMB": "Needs gender, birth date, height and weight.",
          "NEEDTMB": "Needs the basal rate.",
          "NEEDGET": "Needs the daily total.",
          "NEEDACTIVITYFACTOR": "Needs an activity factor.",
          "NOBIRTHDATE": "Add the birth date to the profile.",
          "activityFactors": {
            "SEDENTARY": "Sedentary, trains __dayText__ days a week (__val__)",
            "SEDENTARYNOVALUE": "Sedentary, __dayText__ training days ×",
            "LIGHTLYACTIVE": "Lightly active, trains __dayText__ days a week (__val__)",
            "LIGHTLYACTIVENOVALUE": "Lightly active, __dayText__ training days ×",
            "MODERATELYACTIVE": "Moderately active, trains __dayText__ days a week (__val__)",
            "MODERATELYACTIVENOVALUE": "Moderately active, __dayText__ training days ×",
            "ACTIVE": "Active, trains __dayText__ days a week (__val__)",
            "ACTIVENOVALUE": "Active, __dayText__ training days ×",
            "SUPERACTIVE": "Very active, trains __dayText__ days a week (__val__)",
            "SUPERACTIVENOVALUE": "Very active, __dayText__ training days ×"
          }
        },
        "tooltips": {
          "TMB": "What the body uses in a day at rest, by the formula chosen in the settings.",
          "GET": "The basal rate times the activity factor.",
          "GETTERMO": "The basal rate times the activity factor, plus 10 % for digesting food.",
          "LOSS": "A day’s intake for losing weight: 15 % below the daily total.",
          "GAIN": "A day’s intake for gaining weight: 15 % above the daily total.",
          "FA": "How much the client moves in daily life, and how often they train."
        }
      },
      "nutrition": {
        "HIDE": "Hide",
        "SHOW": "Show"
      }
    }
  },
  "modals": {
    "clientinformationutri": {
      "INITFORM": "The first questionnaire has not been answered yet.",
      "COMPLETED": "answered on",
      "SENDAY": "sent",
      "NOFORMS": "No questionnaires have been sent.",
      "SHOWFORMS": "Show questionnaires",
      "HIDEFORMS": "Hide questionnaires",
      "TRYFACTOR": "Try another activity factor",
      "ESTIMATE": "Quick estimate",
      "CHOOSELEVEL": "Choose a level of exercise",
      "LEVEL1": "Little or no exercise",
      "LEVEL2": "Light exercise",
      "LEVEL3": "Moderate exercise",
      "LEVEL4": "Hard exercise"
    }
  }
}
