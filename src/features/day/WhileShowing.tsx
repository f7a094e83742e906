import { Component, type ReactNode } from 'react';

interface Props {
  showing?: boolean;
  children: ReactNode;
}

/**
 * What is off screen keeps what it drew last, so that it costs nothing while its host changes. The
 * change that brings it back is not drawn either: the screen is still moving then.
 */
export class WhileShowing extends Component<Props> {
  override shouldComponentUpdate(): boolean {
    return this.props.showing === true;
  }
  override render(): ReactNode {
    return this.props.children;
  }
}
