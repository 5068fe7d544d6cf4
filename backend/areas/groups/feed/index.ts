/*
 * Joins the feed's separate groups of endpoints with its start-up step and later jobs into the
 * single object that is exported.
 */
import { together } from '@backend/engine'
import { placePublication } from './calendars'
import { libraryLists } from './libraryLists'
import { aliasesOfAuthors, tellOfPublicationLater } from './posting'
import { publishing } from './publishing'
import { reacting } from './reacting'
import { reading } from './reading'

export const feed = together(libraryLists, publishing, reacting, reading, {
  aliasesOfAuthors,
  placePublication,
  tellOfPublicationLater,
})
