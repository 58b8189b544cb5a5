import { makeRedirectUri } from 'expo-auth-session';
import { CLIENT_UUID, HOST } from '@/app/config/constants';
import { DEVICE_TIMEZONE } from '@/app/config/deviceTimeZone';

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
