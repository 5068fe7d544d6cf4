/**
 * Holds the Spanish sample texts of the legal pages, under the same keys as the English and German
 * ones. The texts are template literals, so their line breaks and blank lines reach the reader's
 * page as Markdown: the lines start at the margin because indentation would become part of the
 * text, and a backtick inside would end the string. The links between the pages, such as
 * /politica-de-privacidad, are Spanish paths that the other two languages use unchanged, so a
 * renamed path has to be changed in all three files.
 */
export default {
  termsConditions: `# Términos y condiciones

Estos términos se aplican a los profesionales y colaboradores que usan Quelvo.

## El servicio

Quelvo te permite gestionar a tus clientes, planificar su entrenamiento y su nutrición, aceptar reservas y cobrar. Lo que ofreces a tus clientes y los consejos que les das son responsabilidad tuya.

## Tu cuenta

Indica datos verdaderos y no compartas tu contraseña. Respondes de lo que se haga con tu cuenta y de los colaboradores que invites.

## Tu contenido y tus clientes

Lo que creas sigue siendo tuyo. Sube solo lo que tengas derecho a usar e introduce los datos de un cliente solo con su consentimiento. Los tratamos en tu nombre, para prestar el servicio.

## Uso correcto

No uses el servicio para nada ilegal, para enviar mensajes no deseados ni para acceder a datos ajenos. Podemos bloquear la cuenta que lo haga.

## Baja y cambios

Puedes pedir al operador de este servicio que cierre tu cuenta en cualquier momento. Si estos términos cambian, la nueva versión se publica en esta página.`,

  termsConditionsClient: `# Términos y condiciones para clientes

Estos términos se aplican cuando usas Quelvo para trabajar con tu profesional.

## Tú y tu profesional

El entrenamiento, los precios y las cancelaciones los acuerdas con tu profesional. Quelvo pone la aplicación con la que trabajáis.

## Tu salud

Los planes y consejos no son un tratamiento médico. Responde con sinceridad a las preguntas de salud, consulta a un médico si tienes dudas y para si notas dolor o malestar.

## Tu cuenta

Tu cuenta es personal: no compartas tu contraseña. Los planes y vídeos que recibes son para tu propio uso. Trata con respeto a los demás en chats y grupos.

## Tus datos

Tu profesional y las personas de su equipo que te atienden ven lo que introduces. Tienes más detalles en la [política de privacidad](/politica-de-privacidad).

## Baja

Puedes pedir a tu profesional que elimine tu perfil en cualquier momento.`,

  privacyPolicy: `# Política de privacidad

## Quién es responsable

El operador de este servicio es responsable de las cuentas. Cada profesional es responsable de los datos de sus clientes.

## Qué se guarda

- Tu nombre, tu correo y los demás datos que introduces. De las contraseñas solo se guarda un hash.
- De los clientes: planes, resultados, medidas, fotos, respuestas de salud, mensajes y recibos.
- Al iniciar sesión: la hora, tu zona horaria y el tipo de dispositivo.
- Si empiezas un registro y lo dejas: tu nombre, tu correo y el paso al que llegaste, que el profesional puede ver.

## Para qué y quién lo ve

Los datos sirven para prestar el servicio. Los de un cliente los ven su profesional y su equipo. El nombre, el contacto y la marca de un profesional son públicos. Los datos de la tarjeta solo llegan al proveedor de pagos.

## Durante cuánto tiempo

Mientras exista la cuenta. Los recibos se conservan el tiempo que exige la ley.

## Tus derechos

Puedes pedir a tu profesional o al operador que te muestre, corrija, entregue o borre tus datos, retirar tu consentimiento y reclamar ante una autoridad de protección de datos.

Consulta también la [política de cookies](/politica-de-cookies).`,

  cookiesPolicy: `# Política de cookies

Quelvo guarda en tu dispositivo solo lo que necesita para funcionar.

## Una cookie

Cuando inicias sesión, una cookie permite a tu navegador cargar las imágenes y los archivos que puedes ver. Se elimina al cerrar la sesión.

## El almacenamiento de tu navegador

Contiene tu sesión, tu idioma, algunas de tus preferencias y los borradores de lo que no has guardado.

## Terceros

Los vídeos insertados y los pagos con tarjeta proceden de otros proveedores, que pueden usar sus propias cookies.

## Cómo eliminarlas

Puedes borrarlo todo en los ajustes de tu navegador. Después tendrás que iniciar sesión de nuevo.`,

  pexoClubTerms: `# T&C PexoClub

El club es la comunidad de Quelvo para profesionales. Unirse es gratis.

## Entre colegas

Trata a los demás miembros con respeto, no les envíes publicidad no deseada y no compartas nada sobre tus clientes.

## Eventos y promociones

Cada uno tiene sus propias condiciones, que se indican con él. Cada empresa colaboradora responde de lo que ofrece.

## Tus datos

Anotamos en tu cuenta que eres miembro. Tienes más detalles en la [política de privacidad](/politica-de-privacidad).

## Baja

Puedes pedir la baja al operador de este servicio cuando quieras. Quien incumpla estas condiciones puede ser excluido.`,
}
