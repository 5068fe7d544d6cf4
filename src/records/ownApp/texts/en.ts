/**
 * English wording of the standard invitation, whose type the German and Spanish ones are checked
 * against.
 */
export default {
  customAppAaddon: {
    TITLEEMAIL: '__profName__ is inviting you',
    TEXTEMAIL:
      'Hello [client_name],<br><br>Your plan, your sessions and your progress are waiting for you in one place. We look forward to working with you.<br><br>See you soon!<br>__profName__',
  },
}
