/**
 * Spanish wording of six goals; a sign-up test looks up OBJ3's text by value.
 */
export default {
  profileprof: {
    edit: {
      OBJ1: 'Perder grasa',
      OBJ2: 'Bajar de peso de forma sana y duradera',
      OBJ3: 'Ganar músculo',
      OBJ4: 'Aumentar mi fuerza y mi masa muscular',
      OBJ5: 'Mejorar mi salud',
      OBJ6: 'Moverme más y sentirme mejor cada día',
    },
  },
}
