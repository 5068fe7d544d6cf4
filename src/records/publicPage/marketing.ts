import type { MethodContext } from '../method'

/** All that a record, and so a browser, holds of a key. */
const mask = '••••••••••••'

function keep({ store, professional, now }: MethodContext, field: string, value: unknown): void {
  store.Professionals.update(professional!._id, {
    [`personalData.${field}`]: value,
    'personalData.updatedAt': now,
  })
}

/** The professional's own accounts with marketing services. */
export const marketingMethods = {
  insertPixelAds: (context: MethodContext, id: string) => keep(context, 'adsPixel', id),
  deletePixelAds: (context: MethodContext) => keep(context, 'adsPixel', ''),
  insertPixelFb: (context: MethodContext, id: string) => keep(context, 'fbPixel', id),
  deletePixelFb: (context: MethodContext) => keep(context, 'fbPixel', ''),
  insertActiveCampaign: (context: MethodContext, URL: string) =>
    keep(context, 'activeCampaign', { URL, key: mask }),
  deleteActiveCampaign: (context: MethodContext) => keep(context, 'activeCampaign', {}),
}
