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

type Props = { booking: BookingRecord | undefined; onClose: () => void; onCancelled: (bookingId: string) => void };

/** Asking to reschedule cancels the booking. Stays mounted while closed, to keep each booking's message. */
export function RescheduleDialog({ booking, onClose, onCancelled }: Props) {
  const bookingId = booking?.bookingId ?? '';
  const [failure, setFailure] = useState<{ bookingId: string; text: string }>();
  const form = useForm({
    subject: 'Booking',
    id: 'only',
    // Messages by booking.
    load: (): Record<string, string> => ({}),
    send: (messages) => asPromise(accountApi.cancelBooking, { bookingId, message: messages[bookingId] || undefined }),
    done() {
      onCancelled(bookingId);
      return {
        message: 'The booking was cancelled, and the customer is asked to choose a new time.',
        part: { [bookingId]: '' },
        next: 'stay',
      };
    },
    // The dialog and the keyboard can cover the snackbar, so the dialog repeats the error.
    showError(text) {
      setFailure({ bookingId, text });
      showSnackbar(text);
    },
  });
  if (!booking) return null;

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
        {/* Uncontrolled: a dialog's content is one render behind, which would move the caret to the end. */}
        <FormField
          key={bookingId}
          label="Message for customer"
          placeholder={'Write few lines for the user for why\n you changed the schedule timings'}
          multiline
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          disabled={form.isBusy}
          defaultValue={form.values[bookingId]}
          onChangeText={(text) => form.change({ [bookingId]: text })}
        />
      </View>
      {failure?.bookingId === bookingId && <Announced style={styles.failure}>{failure.text}</Announced>}
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  group: { gap: 4 },
  label: { ...textStyles.note, color: palette.textBlack },
  failure: { ...textStyles.note, color: palette.danger },
});
