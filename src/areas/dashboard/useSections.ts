import { computed, reactive, watchEffect } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { isQuelvoDemoAccount } from '@/shell/account/account'
import { isDemoStepsActive } from '@/shell/account/onboarding'
import { checkIfPaymentsAreEnablePTAndCol } from '@/shell/account/payments'
import { isMobile } from '@/shell/device/screen'
import { t } from '@/shell/language'
import { isProfessional } from '@/shell/live'
import { deployment } from './deployment'

const forAll = () => true
const notForShow = () => !isQuelvoDemoAccount()

/** The home page's sections in the order in which a phone lists them, each with a check whether the user has it. */
const sections = {
  recentActivitySection: forAll,
  planningSection: forAll,
  noFutureActivitySection: forAll,
  complianceSection: forAll,
  subscriptionsSection: () => !isMobile() || isProfessional() || checkIfPaymentsAreEnablePTAndCol(),
  quickAccessSelect: () => isMobile() || notForShow(),
  firstSteps: () => isDemoStepsActive() && notForShow(),
  // A collaborator's section holds only the news and the help centre, so it is shown only if there is a news page.
  importantSection: () => notForShow() && (isProfessional() || Boolean(deployment.newsPage)),
}

export type Section = keyof typeof sections

/**
 * A wide window has all sections. A phone shows one, loads it when it is first chosen, and then keeps it. The choice is
 * in the address, so that going back from a client leads to the same section.
 */
export function useSections(first: Section, isEmpty: (section: Section) => boolean) {
  const route = useRoute()
  const router = useRouter()
  const own = computed(() =>
    (Object.keys(sections) as Section[]).filter((name) => sections[name]() && !isEmpty(name)),
  )
  const chosen = computed({
    get: () => own.value.find((name) => name === (route.query.section ?? first)) ?? own.value[0]!,
    set: (section) => void router.replace({ query: { section } }),
  })
  const visited = reactive(new Set<Section>())
  watchEffect(() => {
    for (const name of isMobile() ? [chosen.value] : own.value) visited.add(name)
  })

  return reactive({
    chosen,
    options: computed(() => own.value.map((value) => ({ value, label: t(`dashboard.page.${value}`) }))),
    loaded: computed(() => own.value.filter((name) => visited.has(name))),
  })
}
