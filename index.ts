import { registerRootComponent } from 'expo';

// The gallery shows parts of the design system to the browser tests; a build of the app leaves it out.
if (process.env.EXPO_PUBLIC_GALLERY) registerRootComponent(require('./e2e/gallery/Gallery').Gallery);
else registerRootComponent(require('./src/app/start/App').App);
