import { ErrorBoundary } from '@/shell/start/ErrorBoundary';

function Broken(): never {
  throw new Error('A screen that cannot be drawn');
}

export default function Crash() {
  return (
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>
  );
}
