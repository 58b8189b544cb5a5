import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useLayoutEffect } from 'react';

/** Puts a header on the calling screen, before it is first drawn and whenever the header changes. */
export function useScreenHeader(header: ReactElement) {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ header: () => header }), [navigation, header]);
}
