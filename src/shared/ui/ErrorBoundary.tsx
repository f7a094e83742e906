import { Component, type ReactNode } from 'react';
import { crashReporting } from '@/platform/crashReporting';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button } from './Button';
import { EmptyState } from './EmptyState';

interface Props {
  /** Called instead of closing the screen. Tabs use it to switch to another tab. */
  onBack?: () => void;
  children: ReactNode;
}

/** Keeps an error thrown while rendering its children from unmounting the whole app. Every screen and every tab has one. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    crashReporting.recordError(error);
  }

  override render(): ReactNode {
    if (!this.state.failed) return this.props.children;
    return <Failure onRetry={() => this.setState({ failed: false })} onBack={this.props.onBack} />;
  }
}

function Failure({ onRetry, onBack }: { onRetry: () => void; onBack?: () => void }) {
  const navigation = useNavigation();
  const goBack = onBack ?? (navigation.canGoBack() ? () => navigation.goBack() : undefined);
  return (
    <EmptyState
      icon="controls/alert.png"
      title="Something went wrong"
      message="This could not be shown. The rest of the app still works."
      style={useSheet(sheet).background}
    >
      <Button label="Try again" onPress={onRetry} />
      {goBack && <Button kind="plain" label="Go back" onPress={() => goBack()} />}
    </EmptyState>
  );
}

const sheet = defineSheet(({ colors }) => ({ background: { backgroundColor: colors.background } }));
