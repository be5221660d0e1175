import { useQuery } from '@tanstack/react-query';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import { asPromise, communityApi, requireRecord } from '@/api';
import { DeadEnd } from '@/components/DeadEnd';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import type { ScreenProps } from '@/navigation/params';

import { PackageDescription } from './PackageDescription';
import { PaymentOptions } from './PaymentOptions';

const ON_SALE = 'Note: To edit the package, please continue on web';
const SOLD_OUT = 'Note: This package is sold out, to edit the package, please continue on web';

export default function PackageDetails({ route: { params } }: ScreenProps<'PackageDetails'>) {
  const { refCode: ref_code = '', backgroundImg } = params ?? {};
  const query = useQuery({
    queryKey: ['packageDetails', ref_code],
    queryFn: async () =>
      requireRecord((await asPromise(communityApi.fetchShipsByRefCode, { ref_code })).data, 'name', 'payment_options'),
    enabled: !!ref_code,
  });
  if (!ref_code) return <DeadEnd title="Package" text="No package was chosen." />;

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader titleLeft />
      <QueryView query={query}>
        {({ name, description, assets, is_active, payment_options }) => (
          <ScrollView contentContainerStyle={styles.content}>
            <LinearGradient
              colors={[themeColors.primaryGradient_color, themeColors.secondaryGradient_color]}
              style={styles.top}
            >
              {!!backgroundImg && <Image source={backgroundImg} style={StyleSheet.absoluteFill} />}
              {!!assets?.logo && <Image source={assets.logo} contentFit="contain" style={styles.logo} />}
            </LinearGradient>
            <View style={styles.section}>
              <PlainText role="heading" style={textStyles.title}>
                {name}
              </PlainText>
              <PackageDescription description={description} />
              {!!assets?.banner && <Image source={assets.banner} style={styles.banner} />}
            </View>
            <Text style={styles.note}>{is_active === true ? ON_SALE : SOLD_OUT}</Text>
            <View style={styles.section}>
              <Text role="heading" style={textStyles.heading}>
                Payment links
              </Text>
              <PaymentOptions options={payment_options ?? []} packageName={name ?? ''} />
            </View>
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 72 },
  top: { height: 112, justifyContent: 'center', paddingHorizontal: 16 },
  logo: { width: 64, height: 64, borderRadius: 32, backgroundColor: palette.pureWhite },
  section: { gap: 12, padding: 16 },
  banner: { width: '100%', aspectRatio: 358 / 128, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  note: { ...textStyles.note, paddingHorizontal: 16, paddingVertical: 12, backgroundColor: palette.itemSep },
});
