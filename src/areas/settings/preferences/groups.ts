import type { Component } from 'vue'
import MetricsCard from '../metrics/metricsCard.vue'
import UnitSystemCard from '../metrics/unitSystemCard.vue'
import BookingCard from './bookingCard.vue'
import ChatCard from './chatCard.vue'
import CollaboratorRightsCard from './collaboratorRightsCard.vue'
import CurrencyCard from './business/currencyCard.vue'
import LanguageCard from './languageCard.vue'
import LibraryContentCard from './plans/libraryContentCard.vue'
import NoticesCard from './noticesCard.vue'
import NutritionCard from './plans/nutritionCard.vue'
import PrintCard from './plans/printCard.vue'
import SignUpCard from './signUpCard.vue'
import TaxCard from './business/taxCard.vue'
import TermsCard from './business/termsCard.vue'
import VisibleDaysCard from './plans/visibleDaysCard.vue'
import WorkoutModeCard from './plans/workoutModeCard.vue'

/** The working preferences, by what they are about. */
export const groups: { key: string; title: string; cards: Component[] }[] = [
  { key: 'general', title: 'settings.groups.GENERAL', cards: [LanguageCard, UnitSystemCard, NoticesCard] },
  { key: 'newClients', title: 'settings.groups.CLIENTS', cards: [SignUpCard, MetricsCard] },
  {
    key: 'plans',
    title: 'settings.groups.PLANS',
    cards: [VisibleDaysCard, WorkoutModeCard, LibraryContentCard, NutritionCard, PrintCard],
  },
  { key: 'contact', title: 'settings.groups.CONTACT', cards: [BookingCard, ChatCard] },
  { key: 'collaborators', title: 'settings.groups.TEAM', cards: [CollaboratorRightsCard] },
  { key: 'business', title: 'settings.groups.BUSINESS', cards: [CurrencyCard, TaxCard, TermsCard] },
]
