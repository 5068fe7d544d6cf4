/**
 * Holds the English texts of the public page's editor, and its type is what the German and Spanish
 * files are checked against. Names between double underscores are filled in on use, so FULL with a
 * count of 3 reads "The table holds 3 columns." and the names must be the same in every language.
 * The top key landingpage is shared with the texts of the page itself, and profileprof.edit with
 * those of the marketing cards, so a new key must not repeat a name used there. NOT_COPIED is
 * shown when copyLandingAddress fails, and PUNTUAL is placed right after a price.
 */
export default {
  "landingpage": {
    "PERSONALIZE": "Customise",
    "UPDATEPAGE": "Your page is up to date.",
    "URLINVALID": "This is not the link of a YouTube or Vimeo video, so it cannot be played.",
    "NOT_COPIED": "Your browser does not allow copying. Open your page and copy its address there.",
    "SUSPLANS": "Subscription plans",
    "PUNTUALPAYS": "One-time payments",
    "PUNTUAL": "once",
    "SELECTPLANOPTIONS": "First choose the plan or product that this column sells.",
    "editor": {
      "TEXT": "This is what people see when you send them your link.",
      "ADD_VIDEO": "Add a video",
      "ADD_PRICING": "Add your plans",
      "EXAMPLE": "An example that only you can see.",
      "HEADER": "Introduction",
      "HEADER_TEXT": "Say whom you help, and with what.",
      "H1": "Title",
      "H2": "Subtitle",
      "H3": "A few words about you",
      "VIDEO": "Link of a YouTube or Vimeo video",
      "PLANS_TEXT": "Each column leads to the sign-up for one of your offers. Add it to the list before you save.",
      "NEW_COLUMN": "New column",
      "CHANGE_COLUMN": "Change the column",
      "ADD_COLUMN": "Add column",
      "KEEP_COLUMN": "Apply",
      "LEAVE_COLUMN": "Leave as it was",
      "CHANGE": "Change __name__",
      "REMOVE": "Remove __name__",
      "FULL": "The table holds __count__ columns. Remove one to add another.",
      "OFFER": "Plan or product",
      "NO_OFFERS": "You have nothing for sale yet.",
      "TO_OFFERS": "Create a plan",
      "NO_PREVIEW": "Choose a plan or product to see its column here.",
      "NAME": "Name of the column",
      "OLD_PRICE": "Previous price",
      "DESCRIPTION": "Description",
      "FEATURES": "What it includes. Untick a line to show it as not included.",
      "FEATURE": "Feature __number__",
      "INCLUDED": "Line __number__ is included",
      "RECOMMEND": "Mark as recommended",
      "PICTURES_TEXT": "Before-and-after pictures of up to 10 MB, with your clients' permission.",
      "PICTURE": "Picture __number__",
      "QUESTIONS": "Questions and answers",
      "QUESTIONS_TEXT": "Answer what people ask before they decide.",
      "QUESTIONS_TITLE": "Heading of the questions",
      "QUESTION": "Question __number__",
      "ANSWER": "Answer __number__"
    },
    "example": {
      "MONTHLY": "Monthly",
      "QUARTERLY": "Quarterly",
      "SINGLE": "Single session",
      "PLAN": "A plan made for you",
      "CHAT": "Support by chat",
      "REVIEW": "A review every month"
    }
  },
  "profileprof": {
    "edit": {
      "COPYURL": "Copy link",
      "GOTOPAGE": "See page"
    }
  }
}
