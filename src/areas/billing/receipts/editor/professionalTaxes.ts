/**
 * Builds a fixed table of tax rates, from which the receipt form takes display name and percentage
 * if there is no payment account. Names must stay unique, since the form finds a rate by name.
 * Order matters too: the first entry is the fallback. Take percentages from the value, not the
 * key: VAT_IRL_13 is 13.5.
 */
const rate = (display_name: string, description: string, percentage: number) => ({
  display_name,
  description,
  percentage,
})

/** Tax rates for professionals without an account at the payment provider. Such an account has rates of its own. */
export default {
  IVA_21: rate('IVA 21%', 'IVA 21% España', 21),
  IVA_4: rate('IVA 4%', 'IVA 4% España', 4),
  IGIC_7: rate('IGIC 7%', '7% Impuesto General Indirecto Canario', 7),
  IGIC_3: rate('IGIC 3%', '3% Impuesto General Indirecto Canario', 3),
  GST_10: rate('GST 10%', '10% Goods and services tax', 10),
  VAT_IRL_23: rate('VAT 23%', '23% VAT Ireland', 23),
  VAT_IRL_13: rate('VAT 13.5%', '13.5% VAT Ireland', 13.5),
  VAT_IRL_9: rate('VAT 9%', '9% VAT Ireland', 9),
  VAT_UK_20: rate('VAT 20%', '20% VAT UK', 20),
  VAT_UK_15: rate('VAT 15%', '15% VAT UK', 15),
  MWST_DEU_19: rate('Mwst 19%', '19% Mwst Germany', 19),
  MWST_DEU_7: rate('Mwst 7%', '7% Mwst Germany', 7),
  MWST_CH_7: rate('Mwst 7.7%', '7.7% Mwst Switzerland', 7.7),
  MWST_CH_2: rate('Mwst 2.5%', '2.5% Mwst Switzerland', 2.5),
  MWST_AT_20: rate('Mwst 20%', '20% Mwst Austria', 20),
  MWST_AT_10: rate('Mwst 10%', '10% Mwst Austria', 10),
}
