const TABS = ['Calendar', 'Todos', 'MessagesStack', 'Folders', 'Add'];

export const isTabRoute = (routeName: string | undefined): boolean => TABS.includes(routeName ?? '');
