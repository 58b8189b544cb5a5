import { MIN_PASSWORD } from '../people.ts';
import type { Person } from '../records.ts';
import { forgottenLink } from './forgottenPassword.ts';
import { escapeHtml, pageLayout } from './layout.ts';

export interface SignInPage {
  signUp: boolean;
  /** The parameters of the authorisation request, which the form hands on. */
  query: URLSearchParams;
  demoMembers: Person[];
  email?: string;
  error?: string;
}

const COLORS = ['#aed9ce', '#e5aca1', '#f2ceaa', '#b8cca3', '#b8dee5', '#d9b8c3'];

export function signInPage({ signUp, query, demoMembers, email = '', error }: SignInPage): string {
  const path = (isSignUp: boolean) =>
    escapeHtml(`/oauth/authorize${isSignUp ? '/1' : ''}?${new URLSearchParams(query)}`);
  const title = signUp ? 'Create your account' : 'Welcome back';
  const members = demoMembers.map((person, index) => member(person, COLORS[index % COLORS.length] ?? ''));
  return pageLayout(
    title,
    `<h1>${title}</h1>
<p>${signUp ? 'One calm place for everything your family shares.' : 'Sign in to see what your family is up to.'}</p>
${error ? `<p class="error" role="alert" id="error">${escapeHtml(error)}</p>` : ''}
${
  members.length > 0 && !signUp
    ? `<form method="post" action="${path(false)}"><ul class="people" aria-label="Demo family">${members.join('')}</ul></form>
<div class="or">or with your own account</div>`
    : ''
}
<form method="post" action="${path(signUp)}">
<label>Email<input name="email" type="email" autocomplete="username" required value="${escapeHtml(email)}"${error ? ' aria-describedby="error"' : ''}></label>
<label>Password<input name="password" type="password" required ${signUp ? `minlength="${MIN_PASSWORD}" autocomplete="new-password" placeholder="At least ${MIN_PASSWORD} characters"` : 'autocomplete="current-password"'}></label>
<button>${signUp ? 'Create account' : 'Sign in'}</button>
</form>
${signUp ? '' : `<p class="foot">${forgottenLink(query)}</p>`}
<p class="foot">${
      signUp
        ? `Already have an account? <a href="${path(false)}">Sign in</a>`
        : `New here? <a href="${path(true)}">Create an account</a>`
    }</p>`,
  );
}

const member = ({ id, firstName, lastName, email }: Person, color: string) => `<li>
<button name="demo" value="${escapeHtml(id)}"><i style="background:${color}" aria-hidden="true">${escapeHtml(firstName?.[0] ?? '')}</i>
<span>${escapeHtml([firstName, lastName].filter(Boolean).join(' '))}<small>${escapeHtml(email ?? '')}</small></span></button></li>`;
