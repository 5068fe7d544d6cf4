/**
 * English wording for plans and products, and the type that the German and Spanish ones are
 * measured by. Equal key names under different branches are separate texts: CLIENTPAY under
 * newplan takes one price, while under newaddon it also needs __expensivePrice__ for the first
 * payment. CREATEPRODUCT is a message of success in one place and a caption in another. With 50€,
 * 20€ at first and a count of 3, the newaddon plural reads "Your client pays 20€ the first time,
 * then 50€ every 3 months". The limit in NUMBERDAYS comes from the caller through __most__.
 */
export default {
  offers: {
    PLANS_TEXT: 'Subscriptions that your clients pay for by card at regular intervals.',
    PRODUCTS_TEXT: 'What your clients pay for once: a pack of sessions, an assessment, a challenge.',
    NO_PLANS: 'No plans yet',
    NO_PLANS_TEXT: 'Create one and share its link: whoever pays becomes your client.',
    NO_PRODUCTS: 'No products yet',
    NO_PRODUCTS_TEXT: 'Create one and share its link to get paid by card.',
    NEEDS_PRICE: 'Not for sale until you price it in __currency__.',
    EDIT_PLAN: 'Edit plan',
    EDIT_PRODUCT: 'Edit product',
    FREQUENCY: 'Months between payments',
    OTHER_PRICE: 'To charge another price, create a new plan or product and delete this one.',
    FIRST_MONTH_HINT: 'For a joining fee or a welcome offer.',
    TRIAL_DAYS: 'Free days',
    VISIBLE_HINT: 'All your clients can see it and buy it.',
    HIDDEN_HINT: 'Only for those who get its link or an offer.',
  },
  clients: {
    clientside: {
      swal: {
        TITLEURLPLAN: 'Link to buy “__planName__”',
      },
    },
    table: {
      SEARCHPLAN: 'Search plans',
    },
  },
  cookiespolicy: {
    MONTHS: '__count__ month',
    MONTHS_plural: '__count__ months',
  },
  dashboard: {
    swal: {
      TITLEDELETEPLAN: 'Delete the plan “__planName__”?',
      IFDELETEPLAN:
        'Its link stops working and it is no longer available. Clients who have it already keep it, and keep paying.',
      CONFIRMDELETE: 'Yes, delete',
      DELETEDPLAN: 'It is no longer for sale.',
      TITLEDELETEADDON: 'Delete the product “__productName__”?',
      IFDELETEADDON: 'Its link stops working. Those who have bought it keep what they got.',
      CONFIRMDELETEADDON: 'Delete product',
    },
  },
  modals: {
    editsession: {
      OPTIONAL: 'optional',
    },
    modifysubscriptionplan: {
      NEWPLAN: 'New plan',
      TRIALPERIOD: 'Start with a free trial',
      TRIALPERIODAY: 'With a trial of __count__ day.',
      TRIALPERIODAY_plural: 'With a trial of __count__ days.',
      MANYDAYS: 'How many days?',
      NUMBERDAYS: 'From 1 to __most__ days. If you enter more, the plan won’t have a trial.',
    },
    newaddon: {
      ADDPRICE: 'Enter a price',
      FIRSTMONTHPRICE: 'First payment',
      FIRSTMONTHSHORT: 'first payment',
      TAXES: 'Tax included',
      TAXESINCLUDED: 'Tax included',
      VISIBLECLIENTS: 'Visible to clients',
      NOTVISIBLECLIENTS: 'Not visible',
      CLIENTPAY: 'Your client pays __expensivePrice__ the first time, then __price__ every month',
      CLIENTPAY_plural:
        'Your client pays __expensivePrice__ the first time, then __price__ every __count__ months',
      CONTINUE: 'Create this plan?',
      CREATENOEXTRA: '“__name__” costs __amount__ every month.',
      CREATENOEXTRA_plural: '“__name__” costs __amount__ every __count__ months.',
      CREATEXTRA: '“__name__” costs __expensivePrice__ the first time, then __amount__ every month.',
      CREATEXTRA_plural:
        '“__name__” costs __expensivePrice__ the first time, then __amount__ every __count__ months.',
      REMEMBERNOEXTRA: 'Price, frequency, trial and tax can’t be changed later.',
      REMEMBERSWALEXTRA: 'The two prices, frequency, trial and tax can’t be changed later.',
      NEWPRODUCT: 'New product',
      CREATEPRODUCT: 'The product is ready to be sold.',
      EDITPRODUCT: 'The product has been saved.',
    },
    newplan: {
      CLIENTPAY: 'Your client pays __price__ every month',
      CLIENTPAY_plural: 'Your client pays __price__ every __count__ months',
      CREATEDOK: 'The plan is ready to be sold.',
      NOIVA: 'No tax',
    },
  },
  payments: {
    plans: {
      AUTO: 'Automations',
      CREATEPLAN: 'New plan',
      CREATEPRODUCT: 'New product',
      FREQUENCY: 'Frequency',
      PRICE: 'Price',
      SEARCH: 'Search products',
    },
    resume: {
      SHOWLINK: 'Show link',
    },
  },
  profileprof: {
    complete: {
      MISSINGFIELDS2: 'Fill in this field first.',
    },
  },
}
