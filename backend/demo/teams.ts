/*
 * Creates the professionals of the demo, all through one helper that makes either the owner of a
 * business or a collaborator, depending on whether it is given a leader. The coach has to come
 * first, because the trainer's and the nutritionist's records refer to her id. The result is what
 * the other parts of the demo use to act for these people.
 */
import { firstCustomMetrics, firstDashboard, firstPreferences, type Professional } from '@/records'
import { businessOpened } from '@backend/areas/signUp/opened'
import type { DemoStart } from '.'

/** The people who work in the demo. */
export interface Teams {
  coach: Professional
  trainer: Professional
  nutritionist: Professional
  /** Leads a team of his own: neither team may see anything of the other. */
  rival: Professional
}

export function fillTeams(start: DemoStart): Teams {
  const coach = staff(start, {
    email: 'coach@demo.test',
    name: 'Marta',
    surname: 'Iglesias',
    phone: '+34600100200',
    mode: 'PT Individual',
    business: 'Estudio Norte',
    subdomain: 'estudionorte',
    colorBackground: '#1f6f5c',
    colorText: '#ffffff',
  })
  const trainer = staff(
    start,
    {
      email: 'trainer@demo.test',
      name: 'Lukas',
      surname: 'Brandt',
      phone: '+34600100201',
      mode: 'PT Individual',
    },
    coach,
  )
  const nutritionist = staff(
    start,
    {
      email: 'nutrition@demo.test',
      name: 'Sofía',
      surname: 'Ferrer',
      phone: '+34600100202',
      mode: 'Nutritionist',
    },
    coach,
  )
  // Without a leader he becomes the owner of a second business, and his clients and pictures
  // belong to a team apart from the coach's.
  const rival = staff(start, {
    email: 'rival@demo.test',
    name: 'Daniel',
    surname: 'Whitmore',
    phone: '+447700900120',
    mode: 'PT Individual',
    business: 'Harbour Strength',
    subdomain: 'harbourstrength',
    colorBackground: '#23395d',
    colorText: '#ffffff',
  })
  // This professional has no data, to show what somebody sees on his first day.
  staff(start, {
    email: 'new@demo.test',
    name: 'Noa',
    surname: 'Keller',
    phone: '+34600100300',
    mode: 'PT Individual',
    business: 'Keller Coaching',
    subdomain: 'kellercoaching',
  })
  // The newcomer is left out, so code that goes by these teams adds nothing to that account.
  return { coach, trainer, nutritionist, rival }
}

/**
 * The leader decides everything that differs: the kind of account, the date of joining, the team,
 * the preferences and the first metrics.
 */
function staff(
  start: DemoStart,
  personalData: Professional['personalData'],
  leader?: Professional,
): Professional {
  const { store, newId, day, account } = start
  // Owners date from day -900 and collaborators from day -400, so nobody joins a team before its
  // leader exists. The business location is only a default that the personal data may replace,
  // whereas the country is set last and always wins.
  const _id = store.Professionals.insert({
    _id: newId(),
    userId: account(personalData, leader ? 'collaborator' : 'professional'),
    createdAt: day(leader ? -400 : -900),
    personalData: { businessLocation: 'both', ...personalData, ipinfo: { country: 'ES' } },
    subscriptionData: leader ? { teamProfessional: leader._id } : {},
    preferences: leader
      ? { settings: {}, dashboard: firstDashboard() }
      : { ...firstPreferences('en'), settings: {}, colab: { addNewClientsCol: true } },
    customMetrics: leader ? [] : firstCustomMetrics(day(-900)),
  })
  const professional = store.Professionals.get(_id)!
  // A collaborator works in the leader's business and opens none.
  if (!leader) businessOpened(start, professional)
  return professional
}
