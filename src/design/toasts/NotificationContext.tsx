import { createContext, createRef, type ReactNode, useContext, useState } from 'react';
import { type NotificationApi, NotificationList } from './NotificationList';

const NotificationContext = createContext<NotificationApi>({
  notify: () => '',
  clear: () => {},
  clearAll: () => {},
});

/** Hosts the notices of everything inside it. */
export function NotificationContextProvider({ children }: { children: ReactNode }) {
  const [{ list, api }] = useState(createNotificationApi);
  return (
    <NotificationContext value={api}>
      {children}
      <NotificationList ref={list} />
    </NotificationContext>
  );
}

function createNotificationApi() {
  const list = createRef<NotificationApi>();
  const api: NotificationApi = {
    notify: (notice) => list.current?.notify(notice) ?? '',
    clear: (id) => list.current?.clear(id),
    clearAll: () => list.current?.clearAll(),
  };
  return { list, api };
}

export const useNotificationContext = () => useContext(NotificationContext);
