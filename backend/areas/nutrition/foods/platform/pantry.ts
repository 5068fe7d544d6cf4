import type { Lines } from '@backend/outside/foods/line'

// prettier-ignore
export const fatsAndSauces: Lines = {
  butter: ['Butter|Mantequilla|Butter', 717, 0.9, 0.1, 81.1, 0, { teaspoon: 5, tablespoon: 14 }],
  'coconut-oil': ['Coconut oil|Aceite de coco|Kokosöl', 892, 0, 0, 99.1, 0, { teaspoon: 4.5, tablespoon: 13.5 }],
  'olive-oil': ['Olive oil|Aceite de oliva|Olivenöl', 884, 0, 0, 100, 0, { teaspoon: 4.5, tablespoon: 13.5 }],
  'rapeseed-oil': ['Rapeseed oil|Aceite de colza|Rapsöl', 884, 0, 0, 100, 0, { teaspoon: 4.5, tablespoon: 13.5 }],
  'sunflower-oil': ['Sunflower oil|Aceite de girasol|Sonnenblumenöl', 884, 0, 0, 100, 0, { teaspoon: 4.5, tablespoon: 13.5 }],
  'balsamic-vinegar': ['Balsamic vinegar|Vinagre balsámico|Balsamico', 88, 0.5, 17, 0, 0, { tablespoon: 16 }],
  'coconut-milk': ['Coconut milk, tinned|Leche de coco en lata|Kokosmilch', 197, 2, 2.8, 21.3, 0, { tablespoon: 15, can: 400 }],
  ketchup: ['Ketchup|Kétchup|Ketchup', 101, 1, 24.5, 0.1, 0.3, { tablespoon: 17 }],
  mayonnaise: ['Mayonnaise|Mayonesa|Mayonnaise', 680, 1, 0.6, 74.9, 0, { tablespoon: 14 }],
  mustard: ['Mustard|Mostaza|Senf', 60, 3.7, 1.8, 3.3, 4, { teaspoon: 5 }],
  pesto: ['Pesto|Pesto|Pesto', 460, 5, 6, 46, 2, { tablespoon: 16 }],
  'soy-sauce': ['Soy sauce|Salsa de soja|Sojasoße', 53, 8.1, 4.1, 0.6, 0.8, { tablespoon: 16 }],
  salt: ['Salt|Sal|Salz', 0, 0, 0, 0, 0, { pinch: 0.4, teaspoon: 6 }],
}

// prettier-ignore
export const sweets: Lines = {
  biscuits: ['Plain biscuits|Galletas tipo María|Butterkekse', 436, 7, 74, 12, 2.5, { piece: 6 }],
  'cocoa-powder': ['Cocoa powder, unsweetened|Cacao puro en polvo|Kakaopulver, ungesüßt', 350, 19.6, 11.5, 20, 30, { tablespoon: 6 }],
  croissant: ['Croissant|Cruasán|Croissant', 406, 8.2, 43.2, 21, 2.6, { piece: 57 }],
  'dark-chocolate': ['Dark chocolate, 70–85%|Chocolate negro, 70–85 %|Zartbitterschokolade, 70–85 %', 598, 7.8, 35, 42.6, 10.9, { square: 10 }],
  'milk-chocolate': ['Milk chocolate|Chocolate con leche|Vollmilchschokolade', 535, 7.7, 56, 29.7, 3.4, { square: 5 }],
  honey: ['Honey|Miel|Honig', 304, 0.3, 82.2, 0, 0.2, { teaspoon: 7, tablespoon: 21 }],
  'ice-cream': ['Vanilla ice cream|Helado de vainilla|Vanilleeis', 207, 3.5, 22.9, 11, 0.7, { portion: 66 }],
  jam: ['Jam|Mermelada|Konfitüre', 250, 0.4, 60.5, 0.1, 1.1, { tablespoon: 20 }],
  'maple-syrup': ['Maple syrup|Sirope de arce|Ahornsirup', 260, 0, 67, 0.1, 0, { tablespoon: 20 }],
  sugar: ['Sugar|Azúcar|Zucker', 400, 0, 100, 0, 0, { teaspoon: 4, tablespoon: 12.5 }],
}

// prettier-ignore
export const drinks: Lines = {
  'almond-drink': ['Almond drink, unsweetened|Bebida de almendras sin azúcar|Mandeldrink, ungesüßt', 15, 0.5, 0.3, 1.2, 0.3, { glass: 250 }],
  'oat-drink': ['Oat drink|Bebida de avena|Haferdrink', 46, 0.8, 6.7, 1.5, 0.8, { glass: 250 }],
  'soya-drink': ['Soya drink, unsweetened|Bebida de soja sin azúcar|Sojadrink, ungesüßt', 33, 3.3, 0.3, 1.8, 0.6, { glass: 250 }],
  'apple-juice': ['Apple juice|Zumo de manzana|Apfelsaft', 46, 0.1, 11.1, 0.1, 0.2, { glass: 250 }],
  'orange-juice': ['Orange juice|Zumo de naranja|Orangensaft', 45, 0.7, 10.2, 0.2, 0.2, { glass: 250 }],
  coffee: ['Black coffee|Café solo|Schwarzer Kaffee', 1, 0.1, 0, 0, 0, { cup: 200 }],
  tea: ['Tea, unsweetened|Té sin azúcar|Tee, ungesüßt', 1, 0, 0.3, 0, 0, { cup: 240 }],
  'vegetable-stock': ['Vegetable stock|Caldo de verduras|Gemüsebrühe', 5, 0.2, 0.9, 0.1, 0, { cup: 240 }],
}
