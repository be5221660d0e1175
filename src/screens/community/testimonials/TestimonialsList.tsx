import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useTestimonials } from '@/features/testimonials/useTestimonials';
import { navigate } from '@/navigation/rootNavigation';
import { choiceOf } from '@/state/community/feedChoice';
import { isInvitedToWriteTestimonial } from '@/state/community/rights';
import { useAppSelector } from '@/state/store';

import { AddedOn, TestimonialRows } from './TestimonialRows';

const CreateTestimonial = () => (
  <View style={styles.button}>
    <Button label="Create Testimonial" icon="add-circle-outline" onPress={() => navigate('TestimonialForm')} />
  </View>
);

const AddTestimonial = () => (
  <View style={styles.invitation}>
    <Text role="heading" style={[textStyles.label, styles.centred]}>
      Would you like to share your feedback?
    </Text>
    <Text style={[textStyles.note, styles.centred, styles.line]}>
      Share your story & experiences that inspire others
    </Text>
    <CreateTestimonial />
  </View>
);

export default function TestimonialsList() {
  const query = useTestimonials('members');
  const isInvited = useAppSelector(isInvitedToWriteTestimonial);
  const { space_id } = useAppSelector(choiceOf);
  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title="Testimonials" titleLeft />
      {isInvited && !!query.data?.length && <AddTestimonial />}
      <TestimonialRows
        key={space_id}
        query={query}
        emptyText="You have not added any testimonials yet."
        emptyAction={isInvited && <CreateTestimonial />}
        footerOf={(testimonial) => <AddedOn {...testimonial} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  invitation: { alignItems: 'center', gap: 4, padding: 16, backgroundColor: palette.itemSep },
  centred: { textAlign: 'center' },
  line: { marginBottom: 8 },
  button: { minWidth: '60%' },
});
