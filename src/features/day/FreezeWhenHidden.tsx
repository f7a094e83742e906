import { Component, type ReactNode } from 'react';

interface Props {
  showing?: boolean;
  children: ReactNode;
}

/**
 * Skips all re-renders while `showing` is false. The update that sets `showing` to true is skipped too, because the screen
 * is still animating at that time. What has changed meanwhile appears with the next update.
 */
export class FreezeWhenHidden extends Component<Props> {
  override shouldComponentUpdate(): boolean {
    return this.props.showing === true;
  }
  override render(): ReactNode {
    return this.props.children;
  }
}
