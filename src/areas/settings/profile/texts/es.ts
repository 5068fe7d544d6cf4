/**
 * Holds the Spanish texts for the profile and account settings, with the key paths of the German
 * and English files. The keys under `locations` (`online`, `inPerson`, `both`) are written unlike
 * the capitalised ones around them and must keep that spelling. `profileprof.edit` and `settings`
 * also occur in the general Spanish texts of the settings, with other keys, so the two objects
 * complement each other and neither replaces the other's branch. The placeholders `__email__` and
 * `__zone__` stay untranslated.
 */
export default {
  profileprof: {
    complete: {
      UPDATEPROFILE: 'El perfil está actualizado.',
    },
    edit: {
      UPDATEMAIL:
        'Te hemos enviado un enlace a tu nuevo correo, __email__. Cuando lo confirmes allí, entrarás con él.',
    },
  },
  settings: {
    profile: {
      PICTURES: 'Tu imagen',
      PICTURES_TEXT: 'Así te reconocen tus clientes.',
      PHOTO: 'Foto de perfil',
      LOGO: 'Logo de tu negocio',
      ABOUT: 'Sobre ti y tu negocio',
      NAME: 'Nombre',
      SURNAME: 'Apellidos',
      BUSINESS: 'Nombre de tu negocio',
      LOCATION: 'Dónde trabajas',
      locations: {
        online: 'Online',
        inPerson: 'Presencial',
        both: 'Online y presencial',
      },
      DESCRIPTION: 'Unas palabras sobre ti',
      PHONE: 'Teléfono',
      BIRTHDATE: 'Fecha de nacimiento',
      ZONE: 'Zona horaria',
      DEVICE_ZONE: 'Usar la zona horaria de este dispositivo (__zone__)',
      ZONE_HINT: 'Las sesiones y tareas de tu equipo y de tus clientes se rigen por ella.',
      HOME_ZONE: 'Cuando viajas, tu estudio conserva su propia zona horaria (__zone__).',
      TEAM_ZONE: 'Las horas se muestran en la zona horaria de tu equipo: __zone__.',
    },
    account: {
      LOGIN: 'Correo de acceso',
      LOGIN_TEXT: 'También te escribimos aquí si olvidas tu contraseña.',
      CHANGE: 'Cambiar correo',
      CONFIRM: 'Confirmar correo',
      TO_CLIENTS: 'Correo para tus clientes',
      TO_CLIENTS_TEXT: 'Si prefieres que te escriban a un correo distinto del de acceso.',
    },
  },
}
