/**
 * Holds the English texts of the biography form, from its questions and their examples to the
 * results. The German and Spanish files are checked against the type of this object, so a change
 * of keys here concerns them too. ACCEPT and TERMS are two halves of one sentence and have to read
 * on from one to the other.
 */
export default {
  "biography": {
    "TEXT": "Tell us what you do, and get biographies that fit your Instagram profile.",
    "fields": {
      "firstName": "First name",
      "lastName": "Last name",
      "email": "E-mail address",
      "phone": "Phone",
      "vertical": "Your speciality",
      "businessName": "Name of your business",
      "businessTarget": "You work with…",
      "businessObjective": "They want to…",
      "ageYourBusiness": "Years in business",
      "where": "Where you work",
      "ig": "Your Instagram account"
    },
    "examples": {
      "VERTICAL": "Personal training",
      "TARGET": "busy parents",
      "OBJECTIVE": "get strong without pain",
      "WHERE": "Leeds and online"
    },
    "ACCEPT": "I accept the",
    "TERMS": "terms and conditions",
    "GENERATE": "Generate biographies",
    "LOADING": "Loading",
    "WAITING": "We are putting your biographies together.",
    "NOT_KEPT": "We do not keep your answers.",
    "RESULTS": "Your biographies",
    "NONE": "No biographies this time",
    "COPY": "Copy",
    "COPIED": "Copied",
    "BACK": "Back to the form"
  }
}
