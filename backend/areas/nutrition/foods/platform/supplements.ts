import type { Lines } from '@backend/outside/foods/line'

// prettier-ignore
export const supplements: Lines = {
  'whey-concentrate': ['Whey protein concentrate|Concentrado de proteína de suero|Molkenproteinkonzentrat', 400, 78, 7, 6.5, 0, { scoop: 30 }],
  'whey-isolate': ['Whey protein isolate|Aislado de proteína de suero|Molkenproteinisolat', 370, 88, 2.5, 1, 0, { scoop: 30 }],
  casein: ['Casein|Caseína|Casein', 355, 80, 5, 1.5, 0, { scoop: 30 }],
  'pea-protein': ['Pea protein|Proteína de guisante|Erbsenprotein', 390, 80, 2.5, 6, 3, { scoop: 30 }],
  'soya-protein': ['Soya protein isolate|Aislado de proteína de soja|Sojaproteinisolat', 375, 88, 0.5, 2.5, 1, { scoop: 30 }],
  collagen: ['Collagen peptides|Colágeno hidrolizado|Kollagenhydrolysat', 360, 90, 0, 0, 0, { scoop: 10 }],
  creatine: ['Creatine monohydrate|Creatina monohidrato|Kreatin-Monohydrat', 0, 0, 0, 0, 0, { teaspoon: 5 }],
  maltodextrin: ['Maltodextrin|Maltodextrina|Maltodextrin', 380, 0, 95, 0, 0, { scoop: 30 }],
  'energy-gel': ['Energy gel|Gel energético|Energiegel', 260, 0, 65, 0, 0, { piece: 40 }],
  'sports-drink': ['Sports drink|Bebida isotónica|Isotonisches Getränk', 26, 0, 6.4, 0, 0, { glass: 250 }],
  'protein-bar': ['Protein bar|Barrita de proteínas|Proteinriegel', 370, 32, 31, 12, 6, { bar: 55 }],
  'fish-oil': ['Fish oil|Aceite de pescado|Fischöl', 900, 0, 0, 100, 0, { capsule: 1 }],
  psyllium: ['Psyllium husk|Cáscara de psilio|Flohsamenschalen', 190, 2.5, 2, 0.6, 84, { teaspoon: 4 }],
  spirulina: ['Spirulina, dried|Espirulina en polvo|Spirulinapulver', 340, 57.5, 12, 5.5, 3.6, { teaspoon: 3 }],
}
