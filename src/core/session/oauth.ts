import { makeRedirectUri } from 'expo-auth-session';
import { CLIENT_UUID, HOST } from '@/core/config/constants';
import { currentTimeZone } from '@/core/dates/deviceTimeZone';

export const authSessionConfig = {
  clientId: CLIENT_UUID,
  redirectUri: makeRedirectUri({ path: 'auth' }),
  scopes: ['write', 'update'],
  extraParams: {
    noPhoneForm: 'true',
    installPlans: 'true',
    /** Read only once somebody signs in: it takes a slow phone a while. */
    get timeZone() {
      return currentTimeZone();
    },
  },
};

export const authSessionDiscovery = {
  authorizationEndpoint: `${HOST}/oauth/authorize`,
  tokenEndpoint: `${HOST}/oauth/token`,
  revocationEndpoint: `${HOST}/oauth/revoke`,
};

export const signupDiscovery = {
  ...authSessionDiscovery,
  authorizationEndpoint: `${HOST}/oauth/authorize/1`,
};
