import type { Page } from 'playwright-core'
import type { Application, Window } from '../application'

export const openPhone = (app: Application, path = '/inicio'): Promise<Window> =>
  app.openAs('eva@demo.test', path, { viewport: { width: 360, height: 740 } })

export const sees = (page: Page, text: string | RegExp) => page.getByText(text).first().waitFor()

/** A window of Eva's coach, who plans for her. */
export async function planner(app: Application) {
  const coach = await app.openAs('coach@demo.test', '/clientes/listado')
  await sees(coach, 'Eva')
  const idOf = (name: string) =>
    coach.evaluate<string>(`Clients.findOne({ 'personalData.name': '${name}' })._id`)
  const clientId = await idOf('Eva')
  /**
   * Adds a task to Eva's calendar, for today at noon unless it has a `date`. `fields` is an object as source text.
   */
  const place = (fields: string) =>
    coach.evaluate<string>(
      `qvCall('addEventToClient', { clientId: '${clientId}', date: new Date(new Date().setHours(12, 0, 0, 0)), ...${fields} }).then((task) => task._id)`,
    )
  return { coach, clientId, place }
}
