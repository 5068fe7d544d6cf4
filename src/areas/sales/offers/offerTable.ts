/*
 * Builds the table configuration that plans and products share: columns, row commands, search and
 * paging. What differs between the two comes in through OfferTable, whose functions are called
 * with the row concerned. Column labels are translated when offerTable runs, cell texts when a
 * formatter is called. The price and voucher cells return either plain text or a Vue node, the
 * latter when something needs to stand out in red.
 */
import { h } from 'vue'
import { escaped, type SignUp } from '@/records'
import { isExpiredProduct, mayDeleteOffer, voucherOf, type Offer } from '@/records/sales'
import { ownProfessional } from '@/shell/account/account'
import { offerLink } from '@/shell/account/invitations'
import { now } from '@/shell/clock'
import { quelvoSwal } from '@/shell/kit'
import type { Column, Pager, TableConfiguration } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { currencyWords } from '@/shell/words/money'
import { hasOpenTerms, sellingCurrency } from './offerForm'

/**
 * Row is the kind of offer listed, so that the callbacks receive its own fields and not just those
 * common to all offers.
 */
interface OfferTable<Row> {
  searchPlaceholder: string
  /**
   * Returns finished text, with currency and any extras; the column itself still refers to the raw
   * price field.
   */
  price(row: Row): string
  /** Stand before the voucher's. */
  moreColumns?: Column<Row>[]
  /**
   * Says which offer a person signs up for; offerLink turns it into the address that is shown.
   */
  link(row: Row): SignUp
  edit(row: Row): unknown
  remove(row: Row): unknown
}

/** The table of plans, and that of products. */
export function offerTable<Row extends Offer>(table: OfferTable<Row>): TableConfiguration<Row> {
  return {
    fields: [
      { label: t('clients.tableclients.NAME'), field: 'name', class: 'fw-semibold' },
      { label: t('library.nutrition.programs.DESCRIPTIONWORD'), field: 'description', class: 'table-text' },
      {
        label: t('payments.plans.PRICE'),
        field: 'price',
        formatter: (row) => priceCell(table.price(row), row),
      },
      {
        label: t('library.nutrition.documents.VISIBILITY'),
        field: 'visibleAllClients',
        formatter: (row) =>
          t(row.visibleAllClients ? 'modals.newaddon.VISIBLECLIENTS' : 'modals.newaddon.NOTVISIBLECLIENTS'),
      },
      {
        label: t('payments.plans.AUTO'),
        field: 'automations2',
        sort: false,
        // The voucher is itself an automation, of type sessionsBonus, and has its own column. An
        // offer with nothing but a voucher therefore says no here.
        formatter: ({ automations }) =>
          t(
            automations.some(({ type }) => type !== 'sessionsBonus') ? 'clients.tags.YES' : 'clients.tags.NO',
          ),
      },
      ...(table.moreColumns ?? []),
      {
        label: t('clients.tableclients.VOUCHER'),
        field: 'voucher',
        sort: false,
        formatter: voucherCell,
      },
    ],
    commands: {
      group: true,
      hideHeader: true,
      actions: [
        {
          type: 'show-link',
          see: 'all',
          text: t('payments.resume.SHOWLINK'),
          action: (row) => showLink(row.name, offerLink(table.link(row))),
        },
        { type: 'edit', see: 'all', action: table.edit },
        { type: 'delete', show: (row) => mayDeleteOffer(caller(), row), action: table.remove },
      ],
    },
    search: { placeholder: table.searchPlaceholder, debounce: true },
    pagination: { copy: 'clients.table.SHOWEDSINCETOTAL' },
    placeholders: { noResults: t('clients.table.NORESULTS') },
  }
}

function priceCell(price: string, offer: Offer) {
  // An offer in the team's currency needs no more than its price. If it was priced in euros and
  // the team now sells in dollars, the old price stays, with a red line below asking for a new
  // one.
  if (!hasOpenTerms(offer)) return price
  const missing = t('offers.NEEDS_PRICE', { currency: currencyWords(sellingCurrency()) })
  return h('span', [price, h('span', { class: 'd-block small text-danger' }, missing)])
}

function voucherCell(offer: Offer) {
  // Has to come before the check for a voucher, or an expired product that has one would simply
  // say yes.
  if (isExpiredProduct(offer, ownProfessional(), now()))
    return h('span', { class: 'text-danger' }, t('modals.addsessionvoucher.EXPIRED'))
  return t(voucherOf(offer) ? 'singupform.YES' : 'singupform.NO')
}

/**
 * Translates the table's paging state into query arguments: skip is renamed to toSkip, the rest
 * keeps its name.
 */
export const askedOf = ({ search, skip, limit, sort }: Pager) => ({ search, toSkip: skip, limit, sort })

function showLink(planName: string, link: string): void {
  // Nothing waits for the dialog to close. The name passed as planName can also be a product's,
  // since both tables use this.
  void quelvoSwal({
    title: t('clients.clientside.swal.TITLEURLPLAN', { planName }),
    text: escaped(link),
    textClass: 'text-break user-select-all',
    buttons: { confirm: { text: t('modals.newclient.DONE'), type: 'primary', closeModal: true } },
  })
}
