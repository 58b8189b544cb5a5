import type { ComponentType } from 'react';
import type { RouteName } from '@/core/navigation/routes';
import { loadLater } from '@/core/timing/loadLater';

const { FeatureFlags } = loadLater(() => import('../featureFlags/FeatureFlags'));
const { DebugInfo } = loadLater(() => import('./DebugInfo'));
const { GraphQLCacheDisplay } = loadLater(() => import('./GraphQLCacheDisplay'));
const { Console } = loadLater(() => import('./Console'));
const { NetworkLog } = loadLater(() => import('./NetworkLog'));
const { RefreshToken } = loadLater(() => import('./RefreshToken'));
const { EducationSettingsInfo } = loadLater(() => import('./EducationSettingsInfo'));
const { TestPushNotification } = loadLater(() => import('./tests/TestPushNotification'));
const { TestInAppNotification } = loadLater(() => import('./tests/TestInAppNotification'));
const { VideoTest } = loadLater(() => import('./tests/VideoTest'));
const { VideoPlaylistTest } = loadLater(() => import('./tests/VideoPlaylistTest'));
const { DraggableFlatListTest } = loadLater(() => import('./tests/DraggableFlatListTest'));
const { RecipeImportTest } = loadLater(() => import('./recipes/RecipeImportTest'));
const { RecipeSchemaViewer } = loadLater(() => import('./recipes/RecipeSchemaViewer'));

interface StaffScreen {
  name: RouteName;
  title: string;
  component: ComponentType;
}

/** Nobody else can open these. */
export const STAFF_SCREENS: readonly StaffScreen[] = [
  { name: 'FeatureFlags', title: 'Feature flags', component: FeatureFlags },
  { name: 'DebugInfo', title: 'Debug info', component: DebugInfo },
  { name: 'GraphQLCacheDisplay', title: 'GraphQL cache', component: GraphQLCacheDisplay },
  { name: 'Console', title: 'Build console', component: Console },
  { name: 'NetworkLog', title: 'Network log', component: NetworkLog },
  { name: 'RefreshToken', title: 'Refresh token', component: RefreshToken },
  { name: 'EducationSettingsInfo', title: 'Education settings', component: EducationSettingsInfo },
  { name: 'TestPushNotification', title: 'Push notifications', component: TestPushNotification },
  { name: 'TestInAppNotification', title: 'In-app notifications', component: TestInAppNotification },
  { name: 'VideoTest', title: 'Video player', component: VideoTest },
  { name: 'VideoPlaylistTest', title: 'Video playlist', component: VideoPlaylistTest },
  { name: 'DraggableFlatListTest', title: 'DraggableFlatList', component: DraggableFlatListTest },
  { name: 'RecipeImportTest', title: 'Recipe importer', component: RecipeImportTest },
  { name: 'RecipeSchemaViewer', title: 'Recipe schema viewer', component: RecipeSchemaViewer },
];
