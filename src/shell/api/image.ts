/*
 * Offers two backend calls for images as methods built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_IMAGE = apiOf({
  getAllLiveSessionImages: 'images.getAllLiveSessionImages',
  getByIds: 'images.getByIds',
})
