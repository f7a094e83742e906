import { Flux, Store } from '@/core/flux';
import type { User, Viewer } from './records';
import { UserActions } from './UserActions';

class UserStoreModel extends Store<typeof UserActions> {
  private booted = false;
  private offline = false;
  private authToken: string | null = null;
  private viewer: Viewer | null = null;

  constructor() {
    super();
    this.bindActions(UserActions);
  }
  onReceiveAuthToken(token: string | null) {
    this.authToken = token;
  }
  onReceiveViewer(viewer: User | false) {
    this.booted = true;
    if (!viewer || !viewer.id) return;
    this.offline = false;
    this.viewer = viewer as Viewer;
  }
  onReceiveOffline() {
    this.offline = true;
  }
  isBooted(): boolean {
    return this.booted;
  }
  isOffline(): boolean {
    return this.offline;
  }
  getAuthToken(): string | null {
    return this.authToken;
  }
  getViewer(): Viewer | null {
    return this.viewer;
  }
}

export const UserStore = Flux.createStore(UserStoreModel, 'UserStore');
