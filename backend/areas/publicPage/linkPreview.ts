import { businessName, escaped, fileAddress, type Professional, type Readers } from '@/records'
import type { Handler } from '@backend/engine/connections/server'

/**
 * Programs that show a preview of a link in a chat or post. They run no scripts, so the page would be empty for them.
 */
const previewers = /^WhatsApp\/|facebookexternalhit|(Twitter|Telegram|Slack|LinkedIn|Discord)bot/i

/** Sends them the title, subtitle and picture of a public page. */
export function linkPreviews({ Professionals }: Pick<Readers, 'Professionals'>, rootUrl: string): Handler {
  return (request, response) => {
    const subdomain = /^\/([^/?]{1,100})\/landing\/?(\?|$)/.exec(request.url ?? '')?.[1]
    if (!subdomain || !previewers.test(request.headers['user-agent'] ?? '')) return false
    const professional = Professionals.findOne({
      'personalData.subdomain': subdomain,
      'subscriptionData.teamProfessional': null,
    })
    if (!professional) return false
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(previewOf(professional, rootUrl))
    return true
  }
}

function previewOf(professional: Professional, rootUrl: string): string {
  const { h1, h2, h3 } = professional.landingInfo ?? {}
  const { profileId, logoId } = professional.personalData.images ?? {}
  const picture = profileId ?? logoId
  const title = h1 || businessName(professional)
  const tags = Object.entries({
    title,
    type: 'website',
    site_name: businessName(professional),
    description: h2 || h3,
    image: picture && rootUrl + fileAddress('Images', picture, 'thumbnail'),
  }).map(([name, content]) => (content ? `<meta property="og:${name}" content="${escaped(content)}">` : ''))
  return `<!doctype html><html><head><meta charset="utf-8"><title>${escaped(title)}</title>${tags.join('')}</head></html>`
}
