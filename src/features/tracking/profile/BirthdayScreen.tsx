/*
 * Lets the user pick a date of birth and stores it. The picker reports to `picked`, the button
 * sends that date, and once it is stored the screen confirms it and goes back.
 */
import { useState } from 'react';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Button, Page, Screen, ScreenHeader } from '@/shared/ui';
import { GDatePicker, type PickedDate } from './datepicker';

/**
 * `yearEnd` is exclusive, hence the + 1 below: in 2030 it is 2013, and the last year offered is
 * 2012.
 */
const ADULT_AGE = 18;

export default function BirthdayScreen() {
  // Read once, because the picker ignores later changes of its initial values.
  const [birthday] = useState(() => UserStore.getViewer()?.birthday);
  const [picked, setPicked] = useState<PickedDate>();
  // Keeps the button busy for the 200 ms between storing and going back, so that the date is not
  // sent again.
  const [leaving, setLeaving] = useState(false);
  const write = useWriteRequest();
  const timers = useTimers();

  function handleUpdatePress() {
    const date = picked?.customString;
    if (!date) return alert('Enter a valid date of birth first!');
    write.run(() => UserActionCreators.setDateOfBirth(date), {
      alert: 'Your date of birth was not saved',
      onStored() {
        alert('Your date of birth has been updated', `Now it is set to ${date}`);
        setLeaving(true);
        timers.after(200, write.goBack);
      },
    });
  }

  // `month()` counts from 0 and the picker from 1, so January becomes 1.
  return (
    <Screen light={false}>
      <ScreenHeader title="When were you born?" />
      <Page padded>
        <GDatePicker
          title="Set your birthday"
          explanation="Used for your in-app age calculation & more accurate insights"
          yearStart={1920}
          yearEnd={now().year() - ADULT_AGE + 1}
          month={birthday && birthday.month() + 1}
          day={birthday?.date()}
          year={birthday?.year()}
          setDate={setPicked}
        />
        <Button label="Update" busy={write.busy || leaving} onPress={handleUpdatePress} />
      </Page>
    </Screen>
  );
}
