import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { BookingRecord } from '@/api/account/services';
import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { useForm } from '@/components/forms/useForm';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { showSnackbar } from '@/state/snackbar';

import { FormDialog, KindChip, look } from '../parts';

type Props = {
  booking: BookingRecord;
  isOpen: boolean;
  onClose: () => void;
  onCancelled: (bookingId: string) => void;
};

/** Asking to reschedule cancels the booking. Stays mounted while closed, to keep the message. */
export function RescheduleDialog({ booking, isOpen, onClose, onCancelled }: Props) {
  const { bookingId } = booking;
  const [failure, setFailure] = useState<string>();
  const form = useForm({
    subject: 'Booking',
    id: bookingId,
    load: () => ({ message: '' }),
    send: ({ message }) => asPromise(accountApi.cancelBooking, { bookingId, message: message || undefined }),
    done() {
      onCancelled(bookingId);
      return {
        message: 'The booking was cancelled, and the customer is asked to choose a new time.',
        next: 'stay',
      };
    },
    // The dialog and the keyboard can cover the snackbar, so the dialog repeats the error.
    showError(text) {
      setFailure(text);
      showSnackbar(text);
    },
  });
  if (!isOpen) return null;

  function send() {
    setFailure(undefined);
    form.save();
  }

  return (
    <FormDialog
      title={booking.serviceName}
      hasCloseButton
      onClose={onClose}
      buttons={
        <>
          <Button white label="Cancel" onPress={onClose} />
          <View style={look.fill}>
            <Button label="Save Changes" busy={form.isBusy} onPress={send} />
          </View>
        </>
      }
    >
      <Text style={textStyles.body}>
        This booking will be cancelled, and the customer is asked to choose a new time.
      </Text>
      <View>
        <Text style={textStyles.note}>Customer name</Text>
        <Text style={textStyles.body}>{booking.purchasedUserName}</Text>
      </View>
      <View style={styles.group}>
        <Text style={textStyles.note}>Medium</Text>
        <KindChip isBooking type={booking.serviceType ?? booking.type} />
      </View>
      <View style={styles.group}>
        <Text style={styles.label}>Message for customer</Text>
        <FormField
          label="Message for customer"
          placeholder={'Write few lines for the user for why\n you changed the schedule timings'}
          multiline
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          disabled={form.isBusy}
          {...form.bind('message')}
        />
      </View>
      {failure && <Announced style={styles.failure}>{failure}</Announced>}
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  group: { gap: 4 },
  label: { ...textStyles.note, color: palette.textBlack },
  failure: { ...textStyles.note, color: palette.danger },
});
