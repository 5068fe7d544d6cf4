/**
 * English wording for a client's plan, from offer and start to change, coupon and cancellation,
 * with the shop and error messages. The German and Spanish texts are checked against the type of
 * this object, so a new or renamed key concerns them as well. Its values have the plain type
 * string, so only keys and nesting carry over, not the wording. Names between double underscores,
 * such as __day__ in CHANGEDATE, are filled in by name and must match what the caller passes.
 * FINISHSUBS, AREYOUSURE and INITSERVICE are followed by further sentences in the plan commands'
 * dialogs, so each must end as a full sentence.
 */
export default {
  "clients": {
    "clientside": {
      "information": {
        "OFFERPRODUCT": "The offer has gone out by e-mail.",
        "products": {
          "GOTOPAYPLANS": "Go to payments"
        }
      }
    },
    "managesubs": {
      "ACTIVEACCOUNT": "Paid plans need a payment account, and none has been set up yet.",
      "AREYOUSURE": "The plan ends now and nothing more is charged. Nothing is refunded. Your client stays with you as a guest.",
      "CANCELFINISH": "Cancel at period end",
      "CHANGECLIENT": "Your client is a guest now.",
      "CHANGEDATE": "The service will start on __day__.",
      "CHANGEDATEINIT": "The service starts by itself on that day.",
      "CHANGETOINVITE": "Make a guest",
      "CHANGETOINVITETEXT": "As a guest your client goes on using the app without paying, and can be offered a plan at any time.",
      "COPYURL": "Link copied",
      "DATECANCEL": "Cancelled on",
      "DATECONTRACT": "Taken out on",
      "DISCOUNT": "Discount",
      "FINISHSUBS": "The plan runs to the end of the current period and is not renewed.",
      "FUTUREDATE": "Choose a day from tomorrow on.",
      "INCOMPLETE_EXPIRED_CLIENT": "The first payment was not made in time, so there is nothing to cancel.",
      "INITSERVICE": "The service starts today. The days of the payments stay as they are.",
      "INITSERVICENOW": "Start the service now",
      "MODIFY": "Move the start?",
      "MODIFYDATE": "Set this day",
      "MONTHS": "every __number__ months",
      "NOACCESS": "The link in your offer leads through the sign-up to the payment.",
      "NOBACK": "The plan will not be renewed. Until it ends, this can be undone.",
      "NOCANCEL": "Keep the plan",
      "NOPLANDEFINED": "There is no plan to offer yet.",
      "NOPLANS": "Guests use the app without a paid plan.",
      "NOREGISTER": "This client has not signed up yet.",
      "PLANPAYOK": "The link to pay has gone out by e-mail.",
      "PROGRAMDATE": "Schedule the start?",
      "SELECTPLAN": "Choose a plan",
      "SENDPAYPLAN": "Send payment link",
      "SENDPLANS": "Plans on offer",
      "TIMECHANGES": "It can take a moment until this shows everywhere.",
      "UPDATEDATE": "The start is set",
      "YESBACK": "The plan goes on, and is renewed as before."
    }
  },
  "landingpage": {
    "SELECTPLAN": "Choose a plan."
  },
  "modals": {
    "modifysubscriptionplan": {
      "CHANGE": "A change to another plan is charged from the next renewal on. A change to guest ends the payments at once.",
      "CHANGEPLAN": "Change the plan",
      "CHANGESELECTED": "Change",
      "CHANGETOPLAN": "Change to",
      "NOPLANS": "You have no other plan",
      "PLANCHANGE": "__name__ has a new plan"
    },
    "newaddon": {
      "FIRSTMONTH": "__amount__ the first month, then"
    },
    "newevent": {
      "INITPLANOK": "The service has started.",
      "YESINIT": "Yes, start it"
    }
  },
  "profileprof": {
    "edit": {
      "CHANGEPLAN": "Change plan"
    }
  },
  "clientPlan": {
    "MY_PLAN": "My plan",
    "NEXT_PAYMENT": "Next payment",
    "START": "Start of service",
    "NO_START": "No day set yet",
    "SET_START": "Set a day",
    "MOVE_START": "Change the day",
    "LATEST_INVOICE": "Latest invoice",
    "OPEN_INVOICE": "Open",
    "COPY_LINK": "Copy link",
    "COUPON": "Coupon",
    "NO_COUPON": "None",
    "CHANGE_COUPON": "Change coupon",
    "NEW_COUPON": "New coupon",
    "FROM_NEXT_PAYMENT": "It counts from the next payment on.",
    "HIDE": "Hide",
    "APPLY": "Apply",
    "REMOVE_COUPON": "Remove coupon",
    "OFFER": "Offer a plan",
    "OFFER_OTHER": "Offer another plan",
    "BY_MAIL": "Your client gets a link by e-mail, and finds the offer in the shop.",
    "REPLACES": "Once your client has paid for it, it takes the place of the present plan.",
    "WITHDRAW": "Withdraw the offer: __plan__",
    "HALF_CHANGED": "The plan has been changed",
    "AUTOMATIONS_MISSED": "Its voucher and automations could not be given yet.",
    "PRODUCTS": "One-time products",
    "OFFER_PRODUCT": "Offer a product",
    "SEND_OFFER": "Send offer",
    "WAITING": "There is an offer for you",
    "shop": {
      "FOR_YOU": "Picked for you",
      "PLANS": "Plans",
      "CHOOSE": "Choose this plan",
      "BUY": "Buy",
      "YOURS": "Your plan",
      "EMPTY": "Nothing is on offer right now",
      "ASK": "Ask your trainer which plan suits you."
    }
  },
  "errors": {
    "no-subscription": "This client has no paid plan.",
    "first-payment-open": "The first payment is still open. Offer the other plan instead.",
    "plan-already-started": "This plan has started already.",
    "start-not-ahead": "That day has begun already."
  }
}
