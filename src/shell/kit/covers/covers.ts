import { computed, type ComputedRef } from 'vue'
import { fileAddress } from '@/records'
import { caller, replicas, useSubscription } from '@/shell/live'

/** The kind of item that the cover belongs to. The choices and the texts depend on it. */
export type CoverHost = 'cardio' | 'plan' | 'product' | 'session' | 'voucher'

/** Pictures that everybody can use. A cover is either the file id of an uploaded picture or one of these paths. */
export const defaultCovers = Array.from({ length: 7 }, (_, i) => `/img/livesession${i + 1}.jpg`)

export function coverAddress(cover: string): string {
  return defaultCovers.includes(cover) ? cover : fileAddress('Images', cover, 'thumbnail')
}

/** The covers in the order shown: first the chosen one, then the uploaded ones, then the defaults. */
export function coversToOffer(own: string[], choice: string | undefined): string[] {
  return [...new Set([...(choice ? [choice] : []), ...own, ...defaultCovers])]
}

/** The ids of the covers that the signed-in person has uploaded, the oldest first. */
export function useOwnCovers(): ComputedRef<string[]> {
  useSubscription(() => ['liveSessionImages'])
  return computed(() =>
    replicas.Images.find(
      { owner: caller().professional?._id ?? '', 'meta.type': 'liveSession', unlisted: null },
      { sort: { 'meta.createdAt': 1 } },
    ).map(({ _id }) => _id),
  )
}
