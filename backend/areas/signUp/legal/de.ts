/**
 * Holds the German sample texts of the legal pages, as Markdown under the page's name. They are
 * the last resort of legalText, which first looks in the data folder for the operator's file in
 * the language asked for and then in the other languages. If the operator has only
 * termsConditions.es.md, a German reader gets that Spanish text and not the German sample, since
 * the operator's own terms take precedence over the language. An empty file counts as none. The
 * keys must be those of LEGAL_PAGES and the same as in en and es, because the page's name is the
 * index into this object.
 */
export default {
  termsConditions: `# Nutzungsbedingungen

Diese Bedingungen gelten für Coaches und ihre Teams, die Quelvo nutzen.

## Der Dienst

Mit Quelvo verwaltest du deine Kunden, planst Training und Ernährung, nimmst Buchungen an und ziehst Zahlungen ein. Für dein Angebot und deine Ratschläge bist du selbst verantwortlich.

## Dein Konto

Mach wahrheitsgemäße Angaben und behalte dein Passwort für dich. Du stehst für das ein, was mit deinem Konto geschieht, und für alle, die du in dein Team einlädst.

## Deine Inhalte und deine Kunden

Was du erstellst, gehört dir. Lade nur hoch, was du verwenden darfst, und trage Daten von Kunden nur mit deren Einwilligung ein. Wir verarbeiten sie in deinem Auftrag, um den Dienst zu erbringen.

## Faire Nutzung

Nutze den Dienst nicht für Rechtswidriges, für unerwünschte Nachrichten oder um an fremde Daten zu kommen. Sonst kann dein Konto gesperrt werden.

## Ende und Änderungen

Du kannst den Betreiber dieses Dienstes jederzeit bitten, dein Konto zu schließen. Ändern sich diese Bedingungen, steht die neue Fassung auf dieser Seite.`,

  termsConditionsClient: `# Nutzungsbedingungen für Kunden

Diese Bedingungen gelten, wenn du über Quelvo mit deinem Coach arbeitest.

## Du und dein Coach

Training, Preise und Absagen vereinbarst du mit deinem Coach. Quelvo stellt die App bereit, mit der ihr zusammenarbeitet.

## Deine Gesundheit

Pläne und Ratschläge sind keine ärztliche Behandlung. Beantworte Gesundheitsfragen ehrlich, hol dir im Zweifel ärztlichen Rat und hör bei Schmerzen oder Unwohlsein auf.

## Dein Konto

Dein Konto ist persönlich: Behalte dein Passwort für dich. Pläne und Videos sind nur für dich bestimmt. Geh in Chats und Gruppen respektvoll mit anderen um.

## Deine Daten

Dein Coach und alle im Team, die dich betreuen, sehen, was du einträgst. Mehr steht in der [Datenschutzerklärung](/politica-de-privacidad).

## Wenn du aufhörst

Du kannst deinen Coach jederzeit bitten, deine Daten zu löschen.`,

  privacyPolicy: `# Datenschutzerklärung

## Wer verantwortlich ist

Für die Konten ist der Betreiber dieses Dienstes verantwortlich, für die Daten seiner Kunden jeder Coach.

## Was gespeichert wird

- Dein Name, deine E-Mail-Adresse und was du sonst einträgst. Von Passwörtern wird nur ein Hash gespeichert.
- Von Kunden: Pläne, Ergebnisse, Messungen, Fotos, Gesundheitsangaben, Nachrichten und Belege.
- Bei der Anmeldung: die Uhrzeit, deine Zeitzone und die Art des Geräts.
- Wenn du eine Registrierung abbrichst: Name, E-Mail-Adresse und der erreichte Schritt. Der Coach kann sie sehen.

## Wozu, und wer es sieht

Die Daten dienen dazu, den Dienst zu erbringen. Die Daten eines Kunden sehen sein Coach und dessen Team. Name, Kontakt und Marke eines Coaches sind öffentlich. Kartendaten erhält allein der Zahlungsanbieter.

## Wie lange

Solange das Konto besteht. Belege bleiben, solange das Gesetz es verlangt.

## Deine Rechte

Du kannst von deinem Coach oder vom Betreiber Auskunft, Berichtigung, Herausgabe oder Löschung verlangen, deine Einwilligung widerrufen und dich bei einer Datenschutzbehörde beschweren.

Siehe auch die [Cookie-Richtlinie](/politica-de-cookies).`,

  cookiesPolicy: `# Cookie-Richtlinie

Quelvo speichert auf deinem Gerät nur, was es zum Funktionieren braucht.

## Ein Cookie

Nach der Anmeldung erlaubt ein Cookie deinem Browser, die Bilder und Dateien zu laden, die du sehen darfst. Beim Abmelden wird es entfernt.

## Der Speicher deines Browsers

Er enthält deine Anmeldung, deine Sprache, einige deiner Einstellungen und Entwürfe von Ungespeichertem.

## Andere Anbieter

Eingebettete Videos und Kartenzahlungen kommen von anderen Anbietern, die eigene Cookies setzen können.

## Entfernen

Du kannst alles in den Einstellungen deines Browsers löschen. Danach musst du dich neu anmelden.`,

  pexoClubTerms: `# T&C PexoClub

Der Club ist die Quelvo Community für Coaches. Der Beitritt ist kostenlos.

## Unter Kollegen

Geh respektvoll mit anderen Mitgliedern um, schick ihnen keine unerwünschte Werbung und teile nichts über deine Kunden.

## Veranstaltungen und Angebote

Für jedes gelten eigene Bedingungen, die dabei stehen. Für das Angebot eines Partners steht der Partner ein.

## Deine Daten

In deinem Konto steht, dass du Mitglied bist. Mehr steht in der [Datenschutzerklärung](/politica-de-privacidad).

## Austritt

Du kannst den Betreiber dieses Dienstes jederzeit bitten, deine Mitgliedschaft zu beenden. Wer gegen diese Bedingungen verstößt, kann ausgeschlossen werden.`,
}
