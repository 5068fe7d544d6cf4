import { apiOf } from '@/shell/live'

export const API_TAGS = apiOf({
  getListTags: 'tags.getListTags',
})
