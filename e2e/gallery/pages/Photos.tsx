import { ScrollView } from 'react-native';
import { Image } from '@/design/images/Image';

const address = new URLSearchParams(window.location.search).get('image') ?? '/favicon.ico';
const photos = Array.from({ length: 60 }, (_, number) => `${address}?${number}`);

/** Sixty photos on one screen. The browser takes them for different ones, and loads and decodes each. */
export default function Photos() {
  return (
    <ScrollView>
      {photos.map((photo) => (
        <Image key={photo} source={{ uri: photo }} isSignedURL style={{ width: '100%', height: 200 }} />
      ))}
    </ScrollView>
  );
}
