/** The academy speaks Spanish, like its courses, whatever the language around it. */

export const packTitle = 'Pack completo para potenciar tu negocio digital'

export const priceText = (euros: number) => euros.toFixed(2).replace('.', ',')
