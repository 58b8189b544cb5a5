import { pageLayout } from './layout.ts';

export const homePage = pageLayout(
  'Service',
  `<h1>Tarvo's service is running</h1>
<p>The app talks to it from here. Start the app to see your folders, or look into the <a href="/mailbox">mailbox</a> of this computer.</p>`,
);

export const termsPage = pageLayout(
  'Terms of use',
  `<h1 id="Terms02">Terms of use</h1>
<p>This Tarvo service runs on a computer of your own. Nobody else operates it, and there is no contract with anybody.</p>
<h2>What you may do</h2>
<p>Use it with your family as you like. Invite only people whom you want to share your folders with: members of a folder can read and change everything in it.</p>
<h2>What nobody promises</h2>
<p>The software comes as it is. Keep a copy of the data folder if what you write here matters to you.</p>`,
  true,
);

const OUTSIDE_WEATHER = `<p>The weather comes from a service outside: the places whose weather is shown and the names of places that are searched for go there.</p>`;

export const privacyPage = (asksForWeather: boolean) =>
  pageLayout(
    'Privacy',
    `<h1>Privacy</h1>
<p>Everything you enter stays on the computer that runs this service, in one database file and one folder of pictures.</p>
<h2>Who sees it</h2>
<p>The members of a folder see what is in the folder. Whoever can open the files of this computer can read the data, apart from passwords, which are stored as hashes.</p>
<h2>What leaves the computer</h2>
<p>No statistics, no advertisements, no copies. Only what you ask for yourself is fetched from elsewhere, such as the page of a recipe.</p>
${asksForWeather ? OUTSIDE_WEATHER : ''}
<h2>When you leave</h2>
<p>When you delete your account, your profile and your sign-in are removed.</p>`,
    true,
  );

export const supportPage = pageLayout(
  'Support',
  `<h1>Support</h1>
<p>This service runs on a computer of your own, so the person who set it up can help you best.</p>
<h2>A confirmation code doesn't arrive</h2>
<p>No real letters are sent from here. Codes stand in the terminal of the service.</p>
<h2>The app says that it can't connect</h2>
<p>Check that the service is running, and that your phone is in the same network as the computer.</p>`,
  true,
);

export const affiliatePage = pageLayout(
  'Affiliate program',
  `<h1>Affiliate program</h1>
<p>This service runs on a computer of your own. It sells no subscriptions, so there is nothing to apply for here.</p>`,
);
