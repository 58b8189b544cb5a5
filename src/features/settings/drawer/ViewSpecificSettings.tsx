import { FolderOptions } from './FolderOptions';
import { TodosScreenOptions } from './TodosScreenOptions';

export interface ViewSpecificSettingsProps {
  /** The tab that opened the drawer. */
  routeName: string;
  onPressCloseDrawer: () => void;
}

export function ViewSpecificSettings({ routeName, onPressCloseDrawer }: ViewSpecificSettingsProps) {
  if (routeName === 'Todos') return <TodosScreenOptions />;
  if (routeName === 'Folders') return <FolderOptions onPressCloseDrawer={onPressCloseDrawer} />;
  return null;
}
