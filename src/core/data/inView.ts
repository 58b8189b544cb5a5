import type { OperationVariables, RefetchOn, TypedDocumentNode } from '@apollo/client';
import { type SkipToken, skipToken, useQuery } from '@apollo/client/react';
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { inBackground } from './inBackground';

/** A query that rests while its screen is hidden, and is read anew when the screen is seen again. */
export function useQueryInView<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options?: useQuery.Options<Data, Variables> | SkipToken,
) {
  const navigation = use(NavigationContext);
  const { refetchOn, skip, fetchPolicy } = options === skipToken ? { skip: true } : { ...options };
  const whenSeen = (change: RefetchOn.Context) =>
    navigation?.isFocused() !== false &&
    (typeof refetchOn === 'function' ? refetchOn(change) : refetchOn !== false);
  const result = useQuery(
    query,
    (options === skipToken ? options : { ...options, refetchOn: whenSeen }) as never,
  );

  const readAnew = useEffectEvent(() => {
    if (skip || refetchOn === false || fetchPolicy === 'cache-only' || fetchPolicy === 'standby') return;
    inBackground(() => result.refetch()).catch(() => {});
  });
  useEffect(() => {
    let isLeft = false;
    const stopHearing = [
      navigation?.addListener('blur', () => {
        isLeft = true;
      }),
      navigation?.addListener('focus', () => {
        if (isLeft) readAnew();
        isLeft = false;
      }),
    ];
    return () => {
      for (const stop of stopHearing) stop?.();
    };
  }, [navigation]);
  return result;
}
