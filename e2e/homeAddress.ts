/** Where the journeys' browser also finds this machine. */
export const HOME_ADDRESS = '192.168.0.10';
