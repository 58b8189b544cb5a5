import { registerRootComponent } from 'expo';

// A build shows the design system for browser tests, an empty page to measure against, or the app.
if (process.env.EXPO_PUBLIC_GALLERY) registerRootComponent(require('./e2e/gallery/Gallery').Gallery);
else if (process.env.EXPO_PUBLIC_EMPTY) registerRootComponent(require('./bench/EmptyApp').EmptyApp);
else registerRootComponent(require('./src/shell/start/App').App);
