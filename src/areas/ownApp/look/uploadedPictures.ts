import { inject, provide, reactive, type InjectionKey } from 'vue'

/** File ids of pictures that are uploaded but not yet part of the profile. */
export interface UploadedPictures {
  photo?: string
  logo?: string
}

const pageKey: InjectionKey<UploadedPictures> = Symbol()

/** All forms below know of the same pictures, and whichever is saved first stores them. */
export function shareUploadedPictures(): void {
  provide(pageKey, reactive({}))
}

/** Those of the page, or else of the one form that asks. */
export function useUploadedPictures(): UploadedPictures {
  return inject(pageKey, () => reactive({}), true)
}

export function forgetUploadedPictures(pictures: UploadedPictures): void {
  pictures.photo = pictures.logo = undefined
}
