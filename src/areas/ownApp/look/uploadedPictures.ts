import { inject, provide, reactive, type InjectionKey } from 'vue'

/** File ids of pictures that are uploaded but not yet part of the profile. */
export interface UploadedPictures {
  photo?: string
  logo?: string
}

const pageKey: InjectionKey<UploadedPictures> = Symbol()

/** Shares the uploaded pictures among all forms of the page. The form that is saved first stores them. */
export function shareUploadedPictures(): void {
  provide(pageKey, reactive({}))
}

/** The pictures shared on the page. On other pages, each form has its own. */
export function useUploadedPictures(): UploadedPictures {
  return inject(pageKey, () => reactive({}), true)
}

export function forgetUploadedPictures(pictures: UploadedPictures): void {
  pictures.photo = pictures.logo = undefined
}
