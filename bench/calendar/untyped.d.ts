declare module '*.css';

declare module 'react-dom' {
  export function flushSync(change: () => void): void;
}

declare module 'react-dom/client' {
  import type { ReactNode } from 'react';

  export function createRoot(container: HTMLElement): { render: (element: ReactNode) => void };
}

declare module 'react-big-calendar' {
  import type { FC } from 'react';

  export const Calendar: FC<Record<string, unknown>>;
  export const dateFnsLocalizer: (functions: Record<string, unknown>) => unknown;
}
