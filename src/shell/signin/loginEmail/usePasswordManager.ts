import { useEffect, useState } from 'react';
import { isIos } from '@/platform/os';
import { passwordManager } from '@/platform/passwordManager';
import type { Login } from '@/platform/passwordManager/types';
import { settings } from '@/settings';

/** The way to a login that the person keeps elsewhere; absent where there is nothing to ask. */
export function usePasswordManager(onFound: (login: Login) => void): (() => void) | undefined {
  const [supported, setSupported] = useState(false);
  useEffect(() => {
    if (isIos) passwordManager.isSupported().then(setSupported, () => {});
  }, []);
  if (!supported) return undefined;
  return () => {
    passwordManager.findLogin(settings.websiteBase.replace(/\/$/, '')).then(onFound, () => {});
  };
}
