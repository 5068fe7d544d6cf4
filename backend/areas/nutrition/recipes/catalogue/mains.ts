import type { Dishes } from './dish'

// prettier-ignore
export const mains: Dishes = {
  'chicken-and-rice': {
    rations: 4, duration: '00:35', tags: ['lunch', 'protein'],
    foods: { 'white-rice': 280, 'chicken-breast': 500, 'red-pepper': 150, onion: 120, peas: 150, 'vegetable-stock': 700, 'olive-oil': [2, 'tablespoon'] },
    en: ['Chicken and vegetable rice', 'Brown the diced chicken in the oil.', 'Add the chopped onion and pepper and fry for five minutes.', 'Stir in the rice, peas and hot stock, and simmer for eighteen minutes.'],
    es: ['Arroz con pollo y verduras', 'Dora el pollo en dados con el aceite.', 'Añade la cebolla y el pimiento picados y sofríe cinco minutos.', 'Incorpora el arroz, los guisantes y el caldo caliente, y cuece dieciocho minutos.'],
    de: ['Reispfanne mit Hähnchen und Gemüse', 'Das gewürfelte Hähnchen im Öl anbraten.', 'Gehackte Zwiebel und Paprika fünf Minuten mitbraten.', 'Reis, Erbsen und heiße Brühe einrühren und achtzehn Minuten köcheln lassen.'],
  },
  'lentil-stew': {
    rations: 4, duration: '00:50', tags: ['lunch', 'vegan'],
    foods: { lentils: 300, potato: 250, carrot: 160, onion: 120, 'crushed-tomatoes': 200, garlic: [2, 'clove'], 'olive-oil': [2, 'tablespoon'], salt: [1, 'teaspoon'] },
    en: ['Lentil stew', 'Soften the chopped onion, garlic and carrot in the oil.', 'Add the tomatoes, the rinsed lentils, the diced potato and 1.2 litres of water.', 'Simmer for forty minutes and add the salt at the end.'],
    es: ['Lentejas estofadas', 'Pocha en el aceite la cebolla, el ajo y la zanahoria picados.', 'Añade el tomate, las lentejas lavadas, la patata troceada y 1,2 litros de agua.', 'Cuece cuarenta minutos a fuego suave y sala al final.'],
    de: ['Linseneintopf', 'Gehackte Zwiebel, Knoblauch und Karotte im Öl andünsten.', 'Tomaten, abgespülte Linsen, Kartoffelwürfel und 1,2 Liter Wasser zugeben.', 'Vierzig Minuten köcheln lassen und zum Schluss salzen.'],
  },
  'baked-salmon': {
    rations: 2, duration: '00:35', tags: ['dinner', 'protein'],
    foods: { salmon: 280, 'sweet-potato': 350, broccoli: 250, lemon: 30, 'olive-oil': [1, 'tablespoon'] },
    en: ['Baked salmon with sweet potato', 'Toss the diced sweet potato in the oil and bake it at 200 °C for fifteen minutes.', 'Add the salmon and the broccoli florets and bake for fifteen more.', 'Squeeze the lemon over it all.'],
    es: ['Salmón al horno con boniato', 'Mezcla el boniato en dados con el aceite y hornéalo quince minutos a 200 °C.', 'Añade el salmón y los ramilletes de brócoli y hornea quince más.', 'Riega con el zumo del limón.'],
    de: ['Ofenlachs mit Süßkartoffel', 'Süßkartoffelwürfel mit dem Öl mischen und fünfzehn Minuten bei 200 °C backen.', 'Lachs und Brokkoliröschen zugeben und weitere fünfzehn Minuten backen.', 'Mit dem Zitronensaft beträufeln.'],
  },
  'chickpea-salad': {
    rations: 2, duration: '00:10', tags: ['lunch', 'vegan', 'quick'],
    foods: { 'cooked-chickpeas': 360, cucumber: 150, 'cherry-tomatoes': 150, olives: 30, lemon: 30, parsley: [2, 'tablespoon'], 'olive-oil': [1, 'tablespoon'] },
    en: ['Mediterranean chickpea salad', 'Rinse and drain the chickpeas.', 'Mix them with the chopped cucumber, tomatoes, olives and parsley.', 'Dress with the oil and the juice of the lemon.'],
    es: ['Ensalada mediterránea de garbanzos', 'Enjuaga y escurre los garbanzos.', 'Mézclalos con el pepino, los tomates, las aceitunas y el perejil picados.', 'Aliña con el aceite y el zumo del limón.'],
    de: ['Mediterraner Kichererbsensalat', 'Die Kichererbsen abspülen und abtropfen lassen.', 'Mit klein geschnittener Gurke, Tomaten, Oliven und Petersilie mischen.', 'Mit dem Öl und dem Zitronensaft anmachen.'],
  },
  'turkey-bolognese': {
    rations: 4, duration: '00:30', tags: ['lunch', 'protein'],
    foods: { 'wholemeal-pasta': 320, 'minced-turkey': 400, 'crushed-tomatoes': 400, onion: 120, carrot: 100, parmesan: 30, 'olive-oil': [1, 'tablespoon'] },
    en: ['Wholemeal pasta with turkey bolognese', 'Fry the finely chopped onion and carrot in the oil, then brown the turkey with them.', 'Add the tomatoes and simmer for twenty minutes while the pasta cooks.', 'Mix, and serve with the grated parmesan.'],
    es: ['Pasta integral con boloñesa de pavo', 'Sofríe la cebolla y la zanahoria muy picadas y dora con ellas el pavo.', 'Añade el tomate y deja cocer veinte minutos mientras hierves la pasta.', 'Mezcla y sirve con el parmesano rallado.'],
    de: ['Vollkornnudeln mit Putenbolognese', 'Fein gehackte Zwiebel und Karotte im Öl andünsten, dann das Putenhack mitbraten.', 'Tomaten zugeben und zwanzig Minuten köcheln lassen, dabei die Nudeln kochen.', 'Mischen und mit geriebenem Parmesan servieren.'],
  },
  'tofu-stir-fry': {
    rations: 2, duration: '00:20', tags: ['dinner', 'vegan', 'quick'],
    foods: { tofu: 250, 'rice-noodles': 120, broccoli: 150, 'red-pepper': 120, 'soy-sauce': [2, 'tablespoon'], ginger: [1, 'teaspoon'], 'rapeseed-oil': [1, 'tablespoon'] },
    en: ['Tofu and noodle stir-fry', 'Soak the noodles in boiling water and drain them.', 'Fry the diced tofu in the oil until golden, then the vegetables and ginger with it for five minutes.', 'Toss with the noodles and the soy sauce.'],
    es: ['Salteado de tofu con fideos', 'Remoja los fideos en agua hirviendo y escúrrelos.', 'Dora el tofu en dados con el aceite y saltea con él las verduras y el jengibre cinco minutos.', 'Mezcla con los fideos y la salsa de soja.'],
    de: ['Tofupfanne mit Reisnudeln', 'Die Nudeln in kochendem Wasser einweichen und abgießen.', 'Tofuwürfel im Öl goldbraun braten, dann Gemüse und Ingwer fünf Minuten mitbraten.', 'Mit den Nudeln und der Sojasoße schwenken.'],
  },
  'spinach-omelette': {
    rations: 1, duration: '00:12', tags: ['dinner', 'vegetarian', 'protein', 'quick'],
    foods: { egg: [3, 'piece'], spinach: 80, mushrooms: 80, feta: 25, 'olive-oil': [1, 'teaspoon'] },
    en: ['Spinach and feta omelette', 'Fry the sliced mushrooms in the oil and let the spinach wilt with them.', 'Pour in the beaten eggs and crumble the feta on top.', 'Cover and cook over a low heat until set.'],
    es: ['Tortilla de espinacas y feta', 'Saltea los champiñones laminados con el aceite y añade las espinacas.', 'Vierte los huevos batidos y desmenuza encima el feta.', 'Tapa y deja cuajar a fuego suave.'],
    de: ['Omelett mit Spinat und Feta', 'Champignonscheiben im Öl anbraten und den Spinat darin zusammenfallen lassen.', 'Die verquirlten Eier zugießen und den Feta darüberbröseln.', 'Zugedeckt bei kleiner Hitze stocken lassen.'],
  },
  'pumpkin-soup': {
    rations: 4, duration: '00:35', tags: ['dinner', 'vegan'],
    foods: { pumpkin: 800, 'red-lentils': 120, leek: 150, 'vegetable-stock': 900, 'pumpkin-seeds': 30, 'olive-oil': [2, 'tablespoon'] },
    en: ['Pumpkin and red lentil soup', 'Soften the sliced leek in the oil.', 'Add the diced pumpkin, the lentils and the stock, and simmer for twenty-five minutes.', 'Blend, and scatter with the seeds.'],
    es: ['Crema de calabaza y lenteja roja', 'Pocha el puerro en rodajas con el aceite.', 'Añade la calabaza en dados, las lentejas y el caldo, y cuece veinticinco minutos.', 'Tritura y sirve con las pipas por encima.'],
    de: ['Kürbissuppe mit roten Linsen', 'Die Lauchringe im Öl andünsten.', 'Kürbiswürfel, Linsen und Brühe zugeben und fünfundzwanzig Minuten köcheln lassen.', 'Pürieren und mit den Kernen bestreuen.'],
  },
}
