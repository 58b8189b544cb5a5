import type { OperationVariables, RefetchOn, TypedDocumentNode } from '@apollo/client';
import { type SkipToken, skipToken, useQuery } from '@apollo/client/react';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { inBackground } from './inBackground';

/** The keys of routes that are about to be seen instead of the one in front: it rests, and they don't any more. */
let awaited: readonly string[] = [];

export function awaitRoutes(keys: readonly string[]): void {
  awaited = keys;
}

/** A query that rests while its screen is hidden, and is read anew when the screen is seen again. */
export function useQueryInView<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options?: useQuery.Options<Data, Variables> | SkipToken,
) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  /** Something has changed that it wasn't read for. */
  const isBehind = useRef(false);
  const { refetchOn, skip, fetchPolicy } = options === skipToken ? { skip: true } : { ...options };
  const whenSeen = (change: RefetchOn.Context) => {
    const isSeen =
      awaited.length > 0 && route ? awaited.includes(route.key) : navigation?.isFocused() !== false;
    const isRead = isSeen && (typeof refetchOn === 'function' ? refetchOn(change) : refetchOn !== false);
    if (!isSeen) isBehind.current = true;
    if (isRead) isBehind.current = false;
    return isRead;
  };
  const result = useQuery(
    query,
    (options === skipToken ? options : { ...options, refetchOn: whenSeen }) as never,
  );

  const readAnew = useEffectEvent(() => {
    if (skip || refetchOn === false || fetchPolicy === 'cache-only' || fetchPolicy === 'standby') return;
    inBackground(() => result.refetch()).catch(() => {});
  });
  useEffect(() => {
    const stopHearing = [
      navigation?.addListener('blur', () => {
        isBehind.current = true;
      }),
      navigation?.addListener('focus', () => {
        if (isBehind.current) readAnew();
        isBehind.current = false;
      }),
    ];
    return () => {
      for (const stop of stopHearing) stop?.();
    };
  }, [navigation]);
  return result;
}
