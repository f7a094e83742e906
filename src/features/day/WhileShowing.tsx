import { Component, type ReactNode } from 'react';

interface Props {
  showing?: boolean;
  children: ReactNode;
}

/**
 * Skips re-renders while its content is off screen, so that it costs nothing when its parent changes. The update that shows
 * it again is skipped too, because the screen is still animating at that time.
 */
export class WhileShowing extends Component<Props> {
  override shouldComponentUpdate(): boolean {
    return this.props.showing === true;
  }
  override render(): ReactNode {
    return this.props.children;
  }
}
