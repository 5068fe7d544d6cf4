import { together } from '@backend/engine'
import { books } from './account/books'
import { managing } from './account/managing'
import { reports } from './reports/reports'

export const billing = together(books, managing, reports)
