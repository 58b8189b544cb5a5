import { MIN_PASSWORD } from '../people.ts';
import { escapeHtml, pageLayout } from './layout.ts';

interface NewPasswordPage {
  /** The parameters of the authorisation request, which the form hands on. */
  query: URLSearchParams;
  email: string;
  code?: string;
  error?: string;
}

export const FORGOTTEN_PATH = '/oauth/authorize/password';

const link = (path: string, query: URLSearchParams, text: string) =>
  `<a href="${escapeHtml(`${path}?${query}`)}">${text}</a>`;
export const forgottenLink = (query: URLSearchParams) => link(FORGOTTEN_PATH, query, 'Forgot your password?');

export const askCodePage = (query: URLSearchParams) =>
  pageLayout(
    'Forgot your password?',
    `<h1>Forgot your password?</h1>
<p>A code leads to a new one. It appears in the terminal that Tarvo runs in: ask whoever looks after that computer.</p>
<form method="post" action="${escapeHtml(`${FORGOTTEN_PATH}?${query}`)}">
<label>Email<input name="email" type="email" autocomplete="username" required></label>
<button>Get a code</button>
</form>
<p class="foot">${link('/oauth/authorize', query, 'Back to sign in')}</p>`,
  );

export const newPasswordPage = ({ query, email, code = '', error }: NewPasswordPage) =>
  pageLayout(
    'A new password',
    `<h1>A new password</h1>
<p>If there is an account with this email, its code now stands in the terminal that Tarvo runs in. It works once, for half an hour.</p>
${error ? `<p class="error" role="alert" id="error">${escapeHtml(error)}</p>` : ''}
<form method="post" action="${escapeHtml(`${FORGOTTEN_PATH}?${query}`)}">
<label>Email<input name="email" type="email" autocomplete="username" readonly value="${escapeHtml(email)}"></label>
<label>Code<input name="code" inputmode="numeric" autocomplete="one-time-code" required value="${escapeHtml(code)}"${error ? ' aria-describedby="error"' : ''}></label>
<label>New password<input name="password" type="password" required minlength="${MIN_PASSWORD}" autocomplete="new-password" placeholder="At least ${MIN_PASSWORD} characters"></label>
<button>Save and sign in</button>
</form>
<p class="foot">No code there? ${link(FORGOTTEN_PATH, query, 'Ask for another one')}</p>`,
  );
