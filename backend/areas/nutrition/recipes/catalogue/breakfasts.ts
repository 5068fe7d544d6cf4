import type { Dishes } from './dish'

// prettier-ignore
export const breakfasts: Dishes = {
  'overnight-oats': {
    rations: 1, duration: '00:05', tags: ['breakfast', 'vegan', 'quick'],
    foods: { 'rolled-oats': 50, 'soya-drink': 180, 'chia-seeds': [1, 'tablespoon'], blueberries: 60, 'maple-syrup': 10 },
    en: ['Overnight oats with blueberries', 'Stir the oats, chia seeds, soya drink and syrup together in a jar.', 'Close it and leave it in the fridge overnight.', 'Stir again and top with the blueberries.'],
    es: ['Avena nocturna con arándanos', 'Mezcla en un tarro la avena, la chía, la bebida de soja y el sirope.', 'Tápalo y déjalo toda la noche en la nevera.', 'Remueve y sirve con los arándanos.'],
    de: ['Overnight Oats mit Heidelbeeren', 'Haferflocken, Chiasamen, Sojadrink und Sirup in einem Glas verrühren.', 'Verschlossen über Nacht in den Kühlschrank stellen.', 'Umrühren und mit den Heidelbeeren servieren.'],
  },
  'banana-pancakes': {
    rations: 2, duration: '00:15', tags: ['breakfast', 'vegetarian', 'quick'],
    foods: { banana: [2, 'piece'], egg: [2, 'piece'], 'rolled-oats': 80, 'rapeseed-oil': [1, 'teaspoon'], strawberries: 120 },
    en: ['Banana and oat pancakes', 'Blend the bananas, eggs and oats to a smooth batter.', 'Fry small pancakes in the oil over a medium heat, two minutes a side.', 'Serve with the sliced strawberries.'],
    es: ['Tortitas de plátano y avena', 'Tritura los plátanos, los huevos y la avena hasta tener una masa lisa.', 'Haz tortitas pequeñas con el aceite a fuego medio, dos minutos por lado.', 'Sirve con las fresas laminadas.'],
    de: ['Bananen-Hafer-Pfannkuchen', 'Bananen, Eier und Haferflocken zu einem glatten Teig pürieren.', 'Kleine Pfannkuchen im Öl bei mittlerer Hitze zwei Minuten je Seite backen.', 'Mit den geschnittenen Erdbeeren servieren.'],
  },
  'avocado-toast': {
    rations: 1, duration: '00:10', tags: ['breakfast', 'vegetarian', 'quick'],
    foods: { 'wholemeal-bread': [2, 'slice'], avocado: 70, egg: [1, 'piece'], 'cherry-tomatoes': 60, salt: [1, 'pinch'] },
    en: ['Avocado toast with egg', 'Boil the egg for eight minutes, cool it and peel it.', 'Toast the bread and spread it with the avocado, mashed with the salt.', 'Top with the egg and the halved tomatoes.'],
    es: ['Tostada de aguacate y huevo', 'Cuece el huevo ocho minutos, enfríalo y pélalo.', 'Tuesta el pan y úntalo con el aguacate chafado con la sal.', 'Pon encima el huevo y los tomates partidos.'],
    de: ['Avocadotoast mit Ei', 'Das Ei acht Minuten kochen, abschrecken und schälen.', 'Das Brot rösten und mit der zerdrückten, gesalzenen Avocado bestreichen.', 'Mit dem Ei und den halbierten Tomaten belegen.'],
  },
  'skyr-bowl': {
    rations: 1, duration: '00:05', tags: ['snack', 'vegetarian', 'protein', 'quick'],
    foods: { skyr: 200, raspberries: 80, walnuts: 15, honey: [1, 'teaspoon'] },
    en: ['Skyr with raspberries and walnuts', 'Stir the skyr until it is creamy.', 'Add the raspberries and the chopped walnuts, and drizzle with the honey.'],
    es: ['Skyr con frambuesas y nueces', 'Bate el skyr hasta que quede cremoso.', 'Añade las frambuesas y las nueces picadas, y termina con la miel.'],
    de: ['Skyr mit Himbeeren und Walnüssen', 'Den Skyr cremig rühren.', 'Himbeeren und gehackte Walnüsse daraufgeben und mit dem Honig beträufeln.'],
  },
}
