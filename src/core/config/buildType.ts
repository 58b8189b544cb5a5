import { BUILD_TYPE } from './constants';

export const isBuildType = (type: 'production' | 'qa' | 'development'): boolean => BUILD_TYPE === type;
