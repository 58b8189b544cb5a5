import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { WEBVIEW_DEFAULT_CONFIG } from '@/core/config/constants';
import { debounce } from '@/core/timing/debounce';
import { Form } from '@/design/forms/Form';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { WebBrowser } from '@/platform/views/WebBrowser';
import type { VisitedPage, WebBrowserHandle } from '@/platform/views/WebBrowser.types';
import { askProxy } from './fetchViaProxy';
import { RecipeBrowserHeader } from './RecipeBrowserHeader';
import { RecipeWebViewHeader } from './RecipeWebViewHeader';
import { useImportRecipe } from './useImportRecipe';
import { destinationOf, isSearchPage, isWebAddress, shortAddress } from './webAddresses';

const TYPING_PAUSE_MS = 300;

async function readPage(address: string) {
  const response = await askProxy(address);
  if (response.status !== 200) throw new Error(`${address} answers ${response.status}`);
  return { url: response.headers.get('content-location') ?? address, html: await response.text() };
}

/** The web inside the app, where people find the page of a recipe and import it. */
export function RecipeImportBrowser() {
  const form = useForm({ defaultValues: { address: '' } });
  const text = useWatch({ control: form.control, name: 'address' });
  const browser = useRef<WebBrowserHandle>(null);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [destination, setDestination] = useState<string>();
  const [page, setPage] = useState<VisitedPage>();
  /** The whole address behind the short one in the bar. */
  const wholeAddress = useRef('');
  const { importRecipe, sheets } = useImportRecipe();

  const showAddress = (address: string) => {
    wholeAddress.current = address;
    form.setValue('address', shortAddress(address));
  };
  const [shorten] = useState(() => debounce((show: () => void) => show(), TYPING_PAUSE_MS));
  const submit = ({ address }: { address: string }) => {
    shorten.cancel();
    const isWhole = shortAddress(wholeAddress.current) === address;
    const next = destinationOf(isWhole ? wholeAddress.current : address);
    if (next) setDestination(next);
  };
  const follow = (visited: VisitedPage) => {
    if (!isWebAddress(visited.url)) return;
    setPage(visited);
    Keyboard.dismiss();
    if (!isSearchPage(visited.url)) showAddress(visited.url);
  };

  // While another screen lies above, no page runs; who comes back finds the last one.
  const rememberPage = useEffectEvent(() => page && setDestination(page.url));
  useEffect(() => navigation.addListener('blur', () => void rememberPage()), [navigation]);

  const address = page && !isSearchPage(page.url) ? page.url : undefined;
  useScreenHeader(
    <RecipeWebViewHeader onPressAddRecipe={address ? () => importRecipe(address) : undefined} />,
  );
  return (
    <Form form={form} onSubmit={submit}>
      <RecipeBrowserHeader
        hasText={text !== ''}
        onChangeText={(typed) => shorten(() => showAddress(typed))}
        onPressBack={page?.canGoBack ? () => browser.current?.goBack() : undefined}
        onPressForward={page?.canGoForward ? () => browser.current?.goForward() : undefined}
        onPressRefresh={() => browser.current?.reload()}
      />
      {destination && isFocused && (
        <WebBrowser
          ref={browser}
          uri={destination}
          settings={WEBVIEW_DEFAULT_CONFIG}
          readPage={readPage}
          onVisit={follow}
        />
      )}
      {sheets}
    </Form>
  );
}
