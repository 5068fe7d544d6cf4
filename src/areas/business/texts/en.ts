/**
 * Holds the English wording of the business dashboard and a few words for neighbouring areas, as
 * nested groups that end in plain strings. The type of this object is what es.ts is checked
 * against, so its keys, odd spellings such as COMPLICANCE included, are shared names and can't be
 * renamed here alone. Marks between double underscores are places for values: with a total of 12,
 * "Clients: __total__" reads "Clients: 12". Labels such as "Ends on" or "Compliance:" stay open
 * because a value follows them. The 50% and 30 days of the low compliance total are fixed words,
 * which don't follow a changed calculation.
 */
export default {
 "generalwords": {
  "NEWFEATUREMAYUS": "New"
 },
 "leads": {
  "PRODUCT_plural": "Products"
 },
 "clients": {
  "table": {
   "FINALIZED": "Ended"
  }
 },
 "payments": {
  "general": {
   "SALES": "sale",
   "SALES_plural": "sales"
  }
 },
 "dashboard": {
  "dashprofessional": {
   "PLACEHOLDER_RECENTASK_INPUT": "Search"
  }
 },
 "businessDashboard": {
  "demoClients": "These figures include your sample clients. Delete them to see only your own.",
  "PERIOD": "Period",
  "GET_STARTED": "Get started: __%s__",
  "SAMPLE": "These are sample figures: there are none of yours in this period.",
  "client": {
   "CLIENTS": "Clients",
   "TODAY": "Your clients today",
   "EMPTY": "There are no clients to count here.",
   "ADD_CLIENTS": "Add clients",
   "indicators": {
    "CLIENT_TOTAL": "Total clients",
    "NEW_CLIENTS": "New clients",
    "RECURRENT_CLIENTS": "Returning clients",
    "PERMANENCE": "Average stay, in days"
   },
   "tooltips": {
    "TOTAL_CLIENTS": "All your clients today, without leads and without archived or deleted ones.",
    "NEW_CLIENTS": "Clients who joined in this period.",
    "RECURRENT_CLIENTS": "Clients who were with you before this period, and still are.",
    "PERMANENCE": "How long a client stays with you on average, counting present and former ones."
   },
   "statusTitles": {
    "CONTACTED": "Contacted",
    "WAITING": "Waiting",
    "ACTIVE": "Active",
    "RISK": "At risk",
    "FINALIZED": "Finished"
   },
   "statusCards": {
    "LEADS": "Leads",
    "NOT_REGISTERED": "Not signed up yet",
    "NO_PLAN": "Nothing planned",
    "PENDING": "Yet to start",
    "NO_SUB": "No subscription",
    "SUB": "Subscribed",
    "SUB_CANCELED": "Subscription cancelled",
    "SUB_ENDED": "Subscription ended",
    "PAYMENT_ERROR": "Payment failed",
    "LOW_COMPLIANCE": "Low compliance",
    "ARCHIVED": "Archived",
    "DELETED": "Deleted"
   },
   "card": {
    "bottom": {
     "TOTAL": "Total: __total__",
     "TOTAL_CLIENTS": "Clients: __total__",
     "TOTAL_CLIENTS_COMPLICANCE": "Clients below 50% in the last 30 days: __total__",
     "INVITED": "Invited on",
     "NO_PLAN": "Last activity on",
     "NEVER_PLANNED": "No activity yet",
     "PENDING": "Joined on",
     "SUB": "Last changed on",
     "SUB_CANCELED": "Ends on"
    },
    "description": {
     "NO_SUB": "Client since",
     "SUB_ENDED": "Ended on",
     "PAYMENT_ERROR": "Failed on",
     "LOW_COMPLIANCE": "Compliance:",
     "ARCHIVED": "Archived on",
     "DELETED": "Deleted on",
     "EVOLUTION": "Joined on"
    }
   },
   "chartEvolution": {
    "TITLE": "Clients, day by day",
    "DELETED": "Deleted",
    "ARCHIVED": "Archived",
    "RECURRING": "Returning",
    "TOOLTIP_NEW_CLIENTS": "New clients: __clientsNumber__",
    "TOOLTIP_TOTAL_CLIENTS": "Total clients: __clientsNumber__",
    "TOOLTIP_ARCHIVED_CLIENTS": "Archived clients: __clientsNumber__",
    "TOOLTIP_REMOVED_CLIENTS": "Deleted clients: __clientsNumber__",
    "series": {
     "new": "New clients",
     "total": "All clients",
     "archived": "Archived clients",
     "removed": "Deleted clients"
    }
   }
  },
  "finance": {
   "TABFINANCES": "Finance",
   "TABSERVICES": "Service",
   "NOTAVAILABLE": "Not available",
   "QUELVOSELLSMOBILE": "Quelvo sales",
   "BALANCE": "Daily balance",
   "START_SELLING": "Sell a plan or product",
   "CREATE_RECEIPT": "Create a receipt",
   "DISCOUNTINCLUDE": "Discount included",
   "NUMOFDAYS": "Last __%s__ days",
   "REFUND": "Refund",
   "RENOVATION": "Renewal",
   "indicators": {
    "TOTALSELLS": "Total sales",
    "QUELVOSELLS": "Sales through Quelvo",
    "EXTERNALSELLS": "External sales",
    "UNPAIDANDREFUNDS": "Unpaid and refunded"
   },
   "tooltips": {
    "INDICATORS": "Your card sales and your receipts add up here.",
    "EMPTYBALANCE": "No plan or product was paid by card in this period.",
    "EMPTYRECEIPTS": "Write a receipt for what you are paid outside Quelvo, and it counts here.",
    "EMPTYREFUNDS": "No refunds and no unpaid invoices in this period."
   },
   "balanceChart": {
    "RENOVATIONS": "Renewals",
    "REFUNDS": "Refunds",
    "CANCELLATIONS": "Cancellations"
   },
   "table": {
    "TITLE": "Plans and products sold",
    "NAME": "Name",
    "UNITS": "Units",
    "INCOME": "Income"
   },
   "externalSells": {
    "BY_DAY": "Your receipts, day by day",
    "byState": {
     "TITLE": "Receipts by state",
     "TITLEPAYED": "Paid",
     "TITLEPENDING": "Pending",
     "PAYEDRECEIPTS": "Paid receipts",
     "PENDINGRECEIPTS": "Pending receipts"
    }
   }
  },
  "service": {
   "CHART_ACTIVITY_COMPLIANCE": "Compliance by activity",
   "ACTIVITY_COMPLIANCE_SUBTITLE": "How much of what you assigned your clients have done",
   "ASSIGN_ACTIVITY": "Assign an activity",
   "ACTIVITY_VALORATIONS": "How clients rate their activities",
   "AVERAGE": "Average",
   "VALORATION": "vote",
   "VALORATIONS": "votes",
   "indicators": {
    "ASSIGNED_ACTIVITIES": "Assigned activities",
    "AVERAGE_COMPLIANCE": "Average compliance",
    "SESSIONS_ASSISTANCE": "Session attendance",
    "FREE_SPOTS": "Free spots"
   },
   "tooltips": {
    "NO_ACTIVITIES": "Your clients had no activities in this period.",
    "COMPLIANCE": "It rises as your clients complete their activities.",
    "SESSIONS": "Mark who came to your sessions, and it counts here.",
    "RESERVATIONS": "No session with limited spots had any left in this period.",
    "AVERAGE": "Average",
    "ASSIGNED": "Assigned",
    "COMPLETED": "Completed"
   }
  }
 }
}
