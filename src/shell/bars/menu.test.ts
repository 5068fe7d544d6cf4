/*
 * Checks which menu entries different people see, which entry is marked as current, and what the
 * bar of a phone shows on a page. Each viewer is a set of facts that `menuFor` applies to the
 * lists in `menus`; the tests then compare the route names that remain. The menus are also checked
 * against the route tables, so a new entry or page can fail here without a change to these tests.
 */
import { describe, expect, test } from 'vitest'
import { pagesBehind, redirects, sections, type Group } from '@/shell/pages/routes'
import { isCurrent, menuFor, type SeenItem, type Viewer } from './menu'
import { menus, type MenuName } from './menus'
import { nameInMenus, placeOf } from './place'

/**
 * The starting point of all viewers: no rights, but every section that a client can be offered.
 * The other viewers change only the facts that matter to them.
 */
const nobody: Viewer = {
  isProfessional: false,
  isQuelvoDemoAccount: false,
  arePaymentsEnabled: false,
  mayAccessPayments: false,
  isProOrApp: false,
  validateColabContent: false,
  isSpanishProfessional: false,
  showVideoSection: true,
  showNutritionSection: true,
  showEvolutionSection: true,
  isLead: false,
  mayUseFiles: true,
  chatWithAll: true,
  notification: false,
  notification_task: false,
  showReferralNotif: false,
  referralReward: '70€',
}
const professional: Viewer = { ...nobody, isProfessional: true }
const seller: Viewer = { ...professional, arePaymentsEnabled: true, isProOrApp: true }
/**
 * Built on `seller`, so that entries missing for the showcase account are missing because of the
 * demonstration and not for lack of payments.
 */
const showcase: Viewer = { ...seller, isQuelvoDemoAccount: true }
const spaniard: Viewer = { ...seller, isSpanishProfessional: true }
/**
 * A collaborator and a client can share the same facts because they are given different menus.
 */
const collaborator = nobody
const client = nobody

/**
 * Puts the subentries right after their entry, one level deep. An entry that opens the same page
 * as its first subentry therefore yields that name twice, as `sessionsView` does in the agenda.
 */
const withSubitems = (items: SeenItem[]): SeenItem[] =>
  items.flatMap((item) => [item, ...(item.subitems ?? [])])
const routesIn = (viewer: Viewer, menu: MenuName) =>
  withSubitems(menuFor(viewer, menus[menu])).map(({ href }) => href)

describe('who sees what', () => {
  // The last column lists the route names in the order of the menu, separated by spaces.
  test.each<[string, Viewer, MenuName, string]>([
    ['a professional', professional, 'topBar', 'clients team libraryExercises agenda businessDashboard'],
    ['a collaborator', collaborator, 'topBar', 'clients libraryExercises agenda'],
    ['the showcase account', showcase, 'topBar', 'clients team libraryExercises agenda'],
    ['a client', client, 'clientTopBar', 'dashboardClient nutritionPlan metrics'],

    ['a professional', professional, 'footer', 'clients agenda libraryExercises businessDashboard Chat'],
    ['a collaborator', collaborator, 'footer', 'clients agenda libraryExercises Chat'],
    ['the showcase account', showcase, 'footer', 'clients agenda libraryExercises Chat'],
    ['a client', client, 'clientFooter', 'videoSessionsForClient dashboardClient clientMore'],
    [
      'a client without videos',
      { ...client, showVideoSection: false },
      'clientFooter',
      'dashboardClient clientMore',
    ],

    ['a professional', professional, 'tools', 'referrals Chat'],
    ['a professional with payments', seller, 'tools', 'mgm-dashboard-init referrals Chat'],
    ['a collaborator', collaborator, 'account', 'editProfileProfessional'],
    [
      'one who may sell',
      { ...collaborator, mayAccessPayments: true },
      'account',
      'editProfileProfessional paymentsPlans',
    ],
    [
      'a Spanish professional',
      spaniard,
      'account',
      'editProfileProfessional landingCustom referrals pexoClubHome',
    ],
    [
      'the showcase account in Spanish',
      { ...showcase, isSpanishProfessional: true },
      'account',
      'editProfileProfessional landingCustom referrals pexoClubHome',
    ],
    ['the showcase account', showcase, 'more', 'team mgm-dashboard-init editProfileProfessional'],

    [
      'a professional without payments',
      professional,
      'payments',
      'businessDashboard paymentsHome externalPays paymentsHelp',
    ],
    [
      'a collaborator who may sell',
      { ...collaborator, mayAccessPayments: true, arePaymentsEnabled: true },
      'payments',
      'paymentsPlans paymentsPlans paymentsAddons paymentsCoupons paymentsInvoices paymentsPayouts paymentsHelp',
    ],
    [
      'a collaborator',
      collaborator,
      'agenda',
      'agenda sessionsView sessionsView appointments activityHistory',
    ],
  ])('%s in the menu: %o', (_name, viewer, menu, routes) => {
    // Comparing one joined string also checks the order and the repetitions.
    expect(routesIn(viewer, menu).join(' ')).toBe(routes)
  })

  test('content waits for approval only where the professional wants to see it', () => {
    expect(routesIn(collaborator, 'library')).not.toContain('libraryValidate')
    expect(routesIn({ ...collaborator, validateColabContent: true }, 'library')).toContain('libraryValidate')
  })

  // The chat stays in the menu but is blocked with the key of the reason. The information page has
  // no `blocked` function, so its value is `undefined`.
  test('of a lead there is only the information, and his chat is closed to those who may not write to him', () => {
    const items = menuFor({ ...professional, isLead: true, chatWithAll: false }, menus.client)
    expect(items.map(({ href, blocked }) => [href, blocked])).toEqual([
      ['clientInformation', undefined],
      ['clientChat', 'chat.NOTWORK'],
    ])
  })

  test('the phone leads wherever the wide bar does, but to the editor of the own website', () => {
    // With `campaignExists`, the menus lead to `mgm-dashboard` instead of the page that presents
    // the campaign.
    const all = { ...spaniard, validateColabContent: true, campaignExists: true }
    for (const viewer of [all, { ...collaborator, mayAccessPayments: true }]) {
      // The page `landingCustom` is added by hand because neither menu of the phone has it. This
      // is the exception named in the title.
      const onPhone = [...routesIn(viewer, 'footer'), ...routesIn(viewer, 'more'), 'landingCustom']
      const wide = (['topBar', 'tools', 'account'] as const).flatMap((menu) => routesIn(viewer, menu))
      expect(wide.filter((name) => !onPhone.includes(name))).toEqual([])
    }
  })

  test('nobody is led to a page that he may not open', () => {
    // Maps the name of each page to the group of people who may open it.
    const pages = new Map<string, Group>(
      Object.values(sections).flatMap((list) => list.map(({ name, group }) => [name, group] as const)),
    )
    // A redirect belongs to the group of its target. If the target is itself a redirect, it has to
    // come earlier in the list, or no group is found.
    for (const { name, to } of redirects) pages.set(name, pages.get(to)!)

    const forClients: MenuName[] = ['clientTopBar', 'clientAccount', 'clientFooter']
    // Every menu that isn't listed for clients counts as one for staff, so a new menu for clients
    // must be added to the list above.
    const forStaff = (Object.keys(menus) as MenuName[]).filter((menu) => !forClients.includes(menu))
    const withoutRights: string[] = Object.values(pagesBehind).flat()
    // Each case has the viewer, the menus, the groups open to that viewer and, optionally, pages
    // that are barred although their group is open. The collaborator without rights is the one who
    // needs the last part.
    const cases: [Viewer, MenuName[], string[], string[]?][] = [
      [client, forClients, ['signedIn', 'client']],
      [collaborator, forStaff, ['signedIn', 'staff'], withoutRights],
      [{ ...spaniard, validateColabContent: true }, forStaff, ['signedIn', 'staff', 'professional']],
      [
        { ...collaborator, validateColabContent: true, mayAccessPayments: true, arePaymentsEnabled: true },
        forStaff,
        ['signedIn', 'staff'],
      ],
    ]
    for (const [viewer, names, open, barred = []] of cases) {
      // Collects the entries that break the rule, so that a failure shows their names. A name
      // without a page has no group and is reported too.
      const closed = names
        .flatMap((menu) => routesIn(viewer, menu))
        .filter((name) => !open.includes(pages.get(name)!) || barred.includes(name))
      expect(closed).toEqual([])
    }
  })
})

test('an entry is marked on its own pages and on those of its subentries', () => {
  // The coupons are a subentry here, while `paymentsHome` is an entry of its own. `teamReport`
  // shows that the whole route name has to match, not just its beginning.
  const pay = menus.payments.find(({ href }) => href === 'pexoPaySummary')!
  expect(isCurrent(pay, { name: 'paymentsCoupons' })).toBe(true)
  expect(isCurrent(pay, { name: 'paymentsHome' })).toBe(false)
  expect(isCurrent({ href: 'team' }, { name: 'teamReport' })).toBe(false)
})

// The page `groups` occurs only in the pattern that marks the clients entry and is no entry's
// `href`, so no label is expected for it.
test.each([
  ['landingCustom', '/mi-web', 'dashboard.topnavbar.MYWEB'],
  ['libraryPrograms', '/libreria/programas', 'generalwords.PROGRAMS'],
  ['nutritionPlan', '/nutricion', 'clients.clientside.moreinfo.NUTRITION'],
  ['groups', '/clientes/grupos', undefined],
])('the menus name %s', (name, path, key) => {
  expect(nameInMenus({ name, path, params: {} })).toBe(key)
})

describe('the phone’s bar', () => {
  // Each row gives the title, the page to go back to and the section's menu that are expected.
  // `toEqual` ignores properties that are `undefined`, so a missing part may be left out of the
  // row. `clientNutritionNew` goes back to `clientNutrition`, and that one to `clients`.
  test.each([
    ['dashboardProfessional', '/dashboard', {}],
    ['team', '/equipo', { title: 'dashboard.topnavbar.TEAM', back: 'home' }],
    [
      'clientNutrition',
      '/clientes/1/nutricion',
      { title: 'generalwords.NUTRY', back: 'clients', menu: 'client' },
    ],
    [
      'clientNutritionNew',
      '/clientes/1/nutricion/asignar',
      { title: 'generalwords.NUTRY', back: 'clientNutrition', menu: 'client' },
    ],
    [
      'libraryFood',
      '/libreria/alimentos',
      { title: 'dashboard.topnavbar.LIBRARY', back: 'home', menu: 'library' },
    ],
    [
      'paymentsInvoices',
      '/pagos/facturas',
      { title: 'payments.general.NAVINVOICES', back: 'home', menu: 'payments' },
    ],
    ['sessionTypes', '/tipos-de-sesion', { title: 'sessionTypes.TYPES', back: 'home', menu: 'agenda' }],
    [
      'createAppointment',
      '/appointments/nueva',
      { title: 'appointments.APPOINTMENTS', back: 'appointments' },
    ],
    ['clientMore', '/mas', { title: 'profileprof.edit.MORE' }],
  ])('on %s', (name, path, place) => {
    expect(placeOf({ name, path, params: {} })).toEqual(place)
  })

  test('tells a new event from one that is edited', () => {
    // The route name is the same in both cases; only the parameter `type` differs.
    const titled = (type: string) =>
      placeOf({ name: 'createEvent', path: `/agenda/evento/${type}`, params: { type } })
    expect(titled('edit').title).toBe('modals.newevent.EDITEVENT')
    expect(titled('session').title).toBe('modals.newevent.CREATEVENT')
  })
})
