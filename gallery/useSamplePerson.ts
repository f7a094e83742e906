import { useEffect, useState } from 'react';
import { ApiClient } from '@/core/api';
import { UserActions } from '@/core/user/UserActions';
import { type AuthReply, acceptToken } from '@/shell/signin/authReply';

async function signIn(): Promise<void> {
  const sample = { email: 'sample@example.com', password: 'sample' };
  const { token, user } = await ApiClient.postJson<AuthReply>('user/verify/', null, sample);
  if (!token || !user) return;
  acceptToken({ token, user });
  UserActions.receiveViewer(user);
}

/** Signs in the sample person, whose data many sections show. Returns whether the gallery can be rendered. */
export function useSamplePerson(): boolean {
  const [tried, setTried] = useState(false);
  useEffect(() => {
    signIn()
      .catch((error) => console.log('The gallery shows no pages: the back end does not answer', error))
      .finally(() => setTried(true));
  }, []);
  return tried;
}
