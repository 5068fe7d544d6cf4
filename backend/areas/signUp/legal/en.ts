/**
 * Holds the English sample texts of the legal pages, shown when the operator has no file of his
 * own for a page. They speak of "the operator of this service" without a name, so they can stand
 * for whoever runs the program. Several sentences describe what the program does: the privacy
 * policy, for example, tells of the name, address and step that saveLead keeps from an unfinished
 * sign-up. A change to such behaviour has to be followed here and in the same passage of the
 * German and Spanish texts, or readers are told different things depending on their language.
 */
export default {
  termsConditions: `# Terms and conditions

These terms apply to professionals and their team members who use Quelvo.

## The service

Quelvo lets you manage your clients, plan their training and nutrition, take bookings and collect payments. What you offer your clients, and the advice you give them, is your own responsibility.

## Your account

Give accurate details and keep your password to yourself. You are responsible for what is done under your account, and for the team members you invite.

## Your content and your clients

What you create remains yours. Upload only what you have the right to use, and enter a client’s details only with their consent. We process them on your behalf, to run the service.

## Fair use

Do not use the service for anything unlawful, to send unwanted messages, or to reach other people’s data. An account that does may be locked.

## Ending and changes

You can ask the operator of this service to close your account at any time. When these terms change, the new version is published on this page.`,

  termsConditionsClient: `# Terms and conditions for clients

These terms apply when you use Quelvo to work with your coach.

## You and your coach

Your agreement about training, prices and cancellations is with your coach. Quelvo provides the application through which you work together.

## Your health

Plans and advice are not medical treatment. Answer health questions truthfully, ask a doctor when in doubt, and stop if you feel pain or unwell.

## Your account

Your account is personal: keep your password to yourself. The plans and videos you receive are for your own use. Treat others in chats and groups with respect.

## Your data

Your coach, and the members of their team who look after you, see what you enter. The [privacy policy](/politica-de-privacidad) says more.

## Leaving

You can ask your coach at any time to delete your record.`,

  privacyPolicy: `# Privacy policy

## Who is responsible

The operator of this service is responsible for the accounts. Each professional is responsible for the data of their clients.

## What is stored

- Your name, e-mail address and the other details you enter. Passwords are stored only as a hash.
- For clients: plans, results, measurements, photos, health answers, messages and receipts.
- When you log in: the time, your time zone and the kind of device.
- If you begin a sign-up and leave it: your name, e-mail address and the step you reached, which the professional can see.

## What for, and who sees it

We use the data to provide the service. A client’s data are seen by their coach and the coach’s team. A professional’s name, contact details and brand are public. Card details go to the payment provider alone.

## How long

As long as the account exists. Receipts are kept for as long as the law demands.

## Your rights

You can ask your coach or the operator to show, correct, hand over or delete your data, withdraw your consent, and complain to a data protection authority.

See also the [cookie policy](/politica-de-cookies).`,

  cookiesPolicy: `# Cookie policy

Quelvo keeps on your device only what it needs to work.

## One cookie

After you log in, a cookie lets your browser load the pictures and files that you may see. It is removed when you log out.

## Your browser’s storage

It holds your login, your language, some choices you have made and drafts of unsaved work.

## Others

Embedded videos and card payments come from other providers, which may set cookies of their own.

## Removing them

You can delete all of it in your browser’s settings. You will then have to log in again.`,

  pexoClubTerms: `# T&C PexoClub

The club is Quelvo’s community for professionals. Joining is free.

## Among colleagues

Treat other members with respect, send them no unwanted advertising, and share nothing about your clients.

## Events and promotions

Each has its own conditions, which are given with it. Partners are responsible for what they offer.

## Your data

We note in your account that you are a member. The [privacy policy](/politica-de-privacidad) says more.

## Leaving

You can ask the operator of this service to end your membership at any time. Whoever breaks these terms may be excluded.`,
}
