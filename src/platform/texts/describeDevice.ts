import * as Device from 'expo-device';

/** For whoever answers a call for help. */
export const describeDevice = (): string => `Device: ${Device.modelName} (${Device.deviceYearClass})
  OS: ${Device.osName} ${Device.osVersion} (${Device.osBuildId})`;
