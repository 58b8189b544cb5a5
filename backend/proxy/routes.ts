import { json, type Routes } from '../http.ts';
import { orderRoutes } from './orders.ts';
import { pageProxyRoutes } from './pages.ts';
import { placeRoutes } from './places.ts';
import { weatherRoutes } from './weather.ts';

/** What the app asks of outside services through this one; each feature adds its own. */
export const proxyRoutes: Routes = {
  ...orderRoutes,
  ...pageProxyRoutes,
  ...placeRoutes,
  ...weatherRoutes,
  'GET /proxy/*': () => json({ error: "This service isn't available here" }, 404),
  'POST /proxy/*': () => json({ error: "This service isn't available here" }, 404),
};
