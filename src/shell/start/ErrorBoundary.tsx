import { Component, type ReactNode } from 'react';
import { captureException } from '@/core/reporting/crashReporter';
import { ErrorBoundaryFallback } from './ErrorBoundaryFallback';

interface State {
  failure?: { error: unknown };
  eventId?: string;
}

export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ failure: { error } });

  override componentDidCatch(error: unknown): void {
    this.setState({ eventId: captureException(error) });
  }

  reset = () => this.setState({ failure: undefined, eventId: undefined });

  override render() {
    const { failure, eventId } = this.state;
    if (!failure) return this.props.children;
    return <ErrorBoundaryFallback error={failure.error} eventId={eventId} resetError={this.reset} />;
  }
}
