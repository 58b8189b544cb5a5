import { useApolloClient } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { openOutside } from '@/core/navigation/openOutside';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListRecord } from '@/features/tools/listRecord';
import { ListDocument } from '@/graphql/operations.generated';
import { useListSettings } from '../listActions/listSettings';
import { listQueryText } from '../listScreen/listQuery';
import { useInstacart } from './useInstacart';

export const INSTACART_BUTTON_CONTAINER_HEIGHT = 110;
const ORDERED_ITEMS = 250;

/** Opens a page on which the open items of the list can be ordered. */
export function InstacartButton() {
  const { listId } = useRoute<RouteProp<Routes, 'ShoppingList'>>().params;
  const settings = useListSettings(listId);
  const client = useApolloClient();
  const { getShoppingListUrl } = useInstacart();
  const sayFailed = useNotSavedNotice("The order couldn't be prepared");
  const [isDisabled, setDisabled] = useState(false);
  if (!settings.showInstacartButton) return null;

  const prepareOrder = async () => {
    const query = listQueryText('ShoppingList', settings);
    const { data } = await client.query({
      query: ListDocument,
      variables: { listId, first: ORDERED_ITEMS, query },
      fetchPolicy: 'network-only',
    });
    const url = data?.list && (await getShoppingListUrl(data.list as ListRecord));
    if (!url) throw new Error('There is no page for the order');
    return url;
  };
  const onPress = () => {
    setDisabled(true);
    openOutside(prepareOrder())
      .catch(sayFailed)
      .finally(() => setDisabled(false));
  };

  return (
    <SurfaceAwareContainer
      backgroundColor="white"
      height={INSTACART_BUTTON_CONTAINER_HEIGHT}
      paddingVertical="m"
    >
      <Button
        variant="flatBlock"
        backgroundColor="white"
        borderWidth={1}
        borderColor="grey"
        marginHorizontal="none"
        accessibilityLabel="Order with Instacart"
        disabled={isDisabled}
        onPress={onPress}
      >
        <Icon name="BuyOnInstacartLogo" />
      </Button>
    </SurfaceAwareContainer>
  );
}
