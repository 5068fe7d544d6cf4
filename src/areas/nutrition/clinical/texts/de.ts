/**
 * Supplies the German wording for a client's energy needs and questionnaires. The NEED texts
 * follow the order of the calculation: the basal rate needs gender, birth date, height and weight,
 * which are the fields `bodyOf` collects; the daily total needs the basal rate and an activity
 * factor; the figures for losing and gaining need the daily total. In `activityFactors` a level
 * has two entries, and `nutriGetFATranslation` chooses between them by adding NOVALUE to the key.
 * The NOVALUE entries must go on ending with "×", because `nutriGetActivityFactor` puts the number
 * right after it.
 */
export default {
  "clients": {
    "clientside": {
      "information": {
        "INITFORM": "Erster Fragebogen",
        "SEERESULTS": "Antworten ansehen",
        "clinicaldata": {
          "TITLE": "Klinische Daten",
          "NEEDS": "Energiebedarf",
          "ACTIVITYFACTOR": "Aktivitätsfaktor",
          "TMB": "Grundumsatz",
          "GET": "Tagesbedarf",
          "LOSS": "Abnehmen",
          "GAIN": "Zunehmen",
          "NEEDDATATMB": "Braucht Geschlecht, Geburtsdatum, Größe und Gewicht.",
          "NEEDTMB": "Braucht den Grundumsatz.",
          "NEEDGET": "Braucht den Tagesbedarf.",
          "NEEDACTIVITYFACTOR": "Braucht einen Aktivitätsfaktor.",
          "NOBIRTHDATE": "Trage das Geburtsdatum im Profil ein.",
          "activityFactors": {
            "SEDENTARY": "Sitzend, __dayText__ Trainingstage pro Woche (__val__)",
            "SEDENTARYNOVALUE": "Sitzend, __dayText__ Trainingstage ×",
            "LIGHTLYACTIVE": "Leicht aktiv, __dayText__ Trainingstage pro Woche (__val__)",
            "LIGHTLYACTIVENOVALUE": "Leicht aktiv, __dayText__ Trainingstage ×",
            "MODERATELYACTIVE": "Mäßig aktiv, __dayText__ Trainingstage pro Woche (__val__)",
            "MODERATELYACTIVENOVALUE": "Mäßig aktiv, __dayText__ Trainingstage ×",
            "ACTIVE": "Aktiv, __dayText__ Trainingstage pro Woche (__val__)",
            "ACTIVENOVALUE": "Aktiv, __dayText__ Trainingstage ×",
            "SUPERACTIVE": "Sehr aktiv, __dayText__ Trainingstage pro Woche (__val__)",
            "SUPERACTIVENOVALUE": "Sehr aktiv, __dayText__ Trainingstage ×"
          }
        },
        "tooltips": {
          "TMB": "Was der Körper an einem Tag in Ruhe verbraucht, nach der Formel aus den Einstellungen.",
          "GET": "Der Grundumsatz mal dem Aktivitätsfaktor.",
          "GETTERMO": "Der Grundumsatz mal dem Aktivitätsfaktor, plus 10 % für die Verdauung.",
          "LOSS": "Tageszufuhr zum Abnehmen: 15 % unter dem Tagesbedarf.",
          "GAIN": "Tageszufuhr zum Zunehmen: 15 % über dem Tagesbedarf.",
          "FA": "Wie viel Bewegung der Alltag bringt und wie oft trainiert wird."
        }
      },
      "nutrition": {
        "HIDE": "Ausblenden",
        "SHOW": "Einblenden"
      }
    }
  },
  "modals": {
    "clientinformationutri": {
      "INITFORM": "Der erste Fragebogen ist noch nicht beantwortet.",
      "COMPLETED": "beantwortet am",
      "SENDAY": "gesendet",
      "NOFORMS": "Es wurden keine Fragebögen gesendet.",
      "SHOWFORMS": "Fragebögen einblenden",
      "HIDEFORMS": "Fragebögen ausblenden",
      "TRYFACTOR": "Anderen Aktivitätsfaktor ausprobieren",
      "ESTIMATE": "Schnelle Schätzung",
      "CHOOSELEVEL": "Bewegungsniveau wählen",
      "LEVEL1": "Wenig oder keine Bewegung",
      "LEVEL2": "Leichte Bewegung",
      "LEVEL3": "Mäßige Bewegung",
      "LEVEL4": "Intensive Bewegung"
    }
  }
}
