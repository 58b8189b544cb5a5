import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { BUILD_TYPE } from '@/core/config/constants';
import { JsonBlock } from './JsonBlock';

const device = Object.fromEntries(Object.entries(Device).filter(([, value]) => typeof value !== 'function'));

// The settings of the build name services and their keys, so they are left out.
const { name, version, slug, platforms, sdkVersion } = Constants.expoConfig ?? {};
const constants = {
  name,
  version,
  slug,
  platforms,
  sdkVersion,
  buildType: BUILD_TYPE,
  executionEnvironment: Constants.executionEnvironment,
  deviceName: Constants.deviceName,
  statusBarHeight: Constants.statusBarHeight,
};

/** On what the app runs. */
export const DeviceInfo = () => (
  <>
    <JsonBlock label="Device:" value={device} />
    <JsonBlock label="Constants:" value={constants} />
  </>
);
