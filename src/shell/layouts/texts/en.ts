export default {
  frame: {
    TO_CONTENT: 'Skip to the content',
    TRY_AGAIN: 'Try again',
    noConnection: {
      TITLE: 'You’re offline',
      TEXT: 'Check your Wi-Fi or mobile data. We’ll carry on as soon as you’re back.',
    },
    soon: {
      TITLE: 'This page is on its way',
      TEXT: 'We’re still working on it. Thank you for your patience!',
      HOME: 'Go to my home page',
    },
    sections: {
      ACCESS: 'Your account',
      HOME: 'Home',
      CLIENTS: 'Clients',
      COMMUNITY: 'Groups',
      LIBRARY: 'Library',
      AGENDA: 'Agenda',
      PLAN: 'Your plan',
      PAYMENTS: 'Your business',
      SHOP: 'Plans and products',
      SETTINGS: 'Profile and team',
      CAMPAIGNS: 'Recommendations',
      ACADEMY: 'Academy and club',
    },
  },
}
