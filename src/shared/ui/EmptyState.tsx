import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import type { PictureName } from '@/pictures';
import type { RequestState } from '@/shared/hooks/useRequest';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, useSheet } from '@/shared/styling';
import { Button } from './Button';
import { Spinner } from './Spinner';

interface Props {
  icon?: PictureName;
  title: string;
  /** Says why there is no content, or how to add some. */
  message?: string;
  /** Buttons. */
  children?: ReactNode;
  /** The request for the content. While it is pending or has failed, a spinner or an error is shown instead. */
  request?: RequestState;
  style?: StyleProp<ViewStyle>;
}

/** Shown instead of content if there is none. */
export function EmptyState({ icon, title, message, children, request, style }: Props) {
  const styles = useSheet(sheet);
  if (request?.isError) return <LoadFailure {...request} style={style} />;
  if (request?.isPending) return <Spinner fill />;
  return (
    <View style={[styles.room, style]}>
      {icon && (
        <View style={styles.halo}>
          <View style={styles.disc}>
            <Picture name={icon} style={styles.icon} />
          </View>
        </View>
      )}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
      {children ? <View style={styles.actions}>{children}</View> : null}
    </View>
  );
}

interface FailureProps extends Pick<Props, 'children' | 'style'> {
  what?: string;
  isFetching?: boolean;
  reason?: string;
  refetch: () => void;
}

/** Shown instead of content if the request for it has failed or was refused. */
export const LoadFailure = ({ what = 'This', isFetching, reason, refetch, children, style }: FailureProps) => (
  <EmptyState
    icon={reason ? 'lock.png' : 'controls/offline.png'}
    title={reason ?? `${what} could not be loaded`}
    message={reason ? undefined : UserStore.isOffline() ? 'Please check your connection.' : 'Please try again later.'}
    style={style}
  >
    <Button kind="secondary" label="Try again" busy={isFetching} onPress={() => refetch()} />
    {children}
  </EmptyState>
);

const sheet = defineSheet(({ colors, text }) => ({
  room: { ...centred, flexGrow: 1, paddingHorizontal: 32, paddingVertical: 40 },
  halo: { ...centred, ...circle(104), marginBottom: 22, borderWidth: 1, borderColor: colors.hairline },
  disc: { ...centred, ...circle(76), backgroundColor: colors.selectedSoft },
  icon: iconStyle(34, colors.selected),
  title: { ...text.heading, textAlign: 'center' },
  message: { ...text.detail, maxWidth: 300, marginTop: 8, textAlign: 'center' },
  actions: { marginTop: 26, gap: 6, minWidth: 180 },
}));
