import { makeRedirectUri } from 'expo-auth-session';
import { CLIENT_UUID, HOST } from '@/core/config/constants';
import { DEVICE_TIMEZONE } from '@/core/dates/deviceTimeZone';

export const authSessionConfig = {
  clientId: CLIENT_UUID,
  redirectUri: makeRedirectUri({ path: 'auth' }),
  scopes: ['write', 'update'],
  extraParams: { noPhoneForm: 'true', installPlans: 'true', timeZone: DEVICE_TIMEZONE },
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
