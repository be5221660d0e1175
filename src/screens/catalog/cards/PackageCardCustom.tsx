import { StyleSheet, View } from 'react-native';

import type { PackageRecord } from '@/api/records';
import { Image } from '@/components/pictures/Image';
import { ActivityText } from '@/components/text/ActivityText';
import { HtmlBlocks } from '@/components/text/Html';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { isOwnerRole } from '@/state/community/rights';
import { openPackagePage } from '@/state/links/salesPage';
import { store } from '@/state/store';

import { CARD_RADIUS, CardFrame } from './CardFrame';
import { Body, Title, Wash } from './cardParts';
import { accessOf } from './cardRules';
import package1 from './packagesBackgrounds/package1.png';
import package2 from './packagesBackgrounds/package2.png';
import package3 from './packagesBackgrounds/package3.png';
import package4 from './packagesBackgrounds/package4.png';

const BACKGROUNDS = [package1, package2, package3, package4];

type Props = {
  item: PackageRecord;
  /** The position in its list, which picks the picture at the top of the details screen. */
  index?: number;
  cardType?: 'default' | 'full_width_image';
};

type Access = NonNullable<ReturnType<typeof accessOf>>;

function open({ item, index = 0 }: Props) {
  if (!isOwnerRole(store.getState().communityMetadata.userRole)) {
    return void openPackagePage(item.default_package_ref_code);
  }
  const backgroundImg = BACKGROUNDS[index % BACKGROUNDS.length];
  navigate('PackageDetails', { refCode: item.c_url_identifier, backgroundImg });
}

const Ribbon = ({ text, dark, light }: Access['ribbon']) => (
  <View style={styles.ribbon}>
    <Text style={[styles.ribbonText, { backgroundColor: dark }]}>{text}</Text>
    <View style={[styles.fold, { borderTopColor: light }]} />
  </View>
);

const Validity = ({ purchasedOn, label, value, color }: Access) =>
  !!(purchasedOn || value) && (
    <View style={styles.validity}>
      {!!purchasedOn && (
        <View>
          <Text style={textStyles.caption}>Last Purchased on</Text>
          <Text style={styles.value}>{purchasedOn}</Text>
        </View>
      )}
      {!!value && (
        <View style={styles.end}>
          <Text style={[textStyles.caption, !!color && { color }]}>{label}</Text>
          <Text style={[styles.value, !!color && { color }]}>{value}</Text>
        </View>
      )}
    </View>
  );

const About = ({ text, rich_text }: Partial<NonNullable<PackageRecord['description']>>) =>
  !!(text || rich_text) && (
    <View style={styles.about}>
      <Text style={styles.value}>About the package:</Text>
      {text ? (
        <ActivityText
          caption={text}
          numberOfLines={15}
          hideReadMore
          textStyle={textStyles.note}
          bodyStyle={styles.plain}
        />
      ) : (
        <HtmlBlocks linesPerBlock={10} textStyle={textStyles.note}>
          {rich_text ?? ''}
        </HtmlBlocks>
      )}
    </View>
  );

export function PackageCardCustom(props: Props) {
  const { name, assets, description } = props.item;
  const isPlain = props.cardType === 'full_width_image';
  const access = accessOf(props.item);
  return (
    <CardFrame
      label={name}
      details={['Package', access?.ribbon.text]}
      onPress={() => open(props)}
      footer={
        <>
          {!isPlain && <About {...description} />}
          {access && <Validity {...access} />}
        </>
      }
    >
      <Wash colors={['#D5CDFF', '#FEF8E6']} style={styles.cover}>
        {!!assets?.logo_cover && (
          <Image source={assets.logo_cover} contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
      </Wash>
      {isPlain ? (
        <Body>
          <Title>{name}</Title>
        </Body>
      ) : (
        <View style={styles.head}>
          {!!assets?.logo && (
            <View style={styles.logoShadow}>
              <Image source={assets.logo} contentFit="contain" style={styles.logo} />
            </View>
          )}
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </View>
      )}
      {access && <Ribbon {...access.ribbon} />}
    </CardFrame>
  );
}

const FOLD = 6;

const styles = StyleSheet.create({
  cover: { height: 80, overflow: 'hidden', borderTopLeftRadius: CARD_RADIUS, borderTopRightRadius: CARD_RADIUS },
  head: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  logoShadow: {
    marginTop: -15,
    borderRadius: 32,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  logo: { width: 64, height: 64, borderRadius: 32 },
  name: { ...textStyles.title, flex: 1, fontSize: 18, lineHeight: 24 },
  ribbon: { alignSelf: 'flex-start', marginLeft: -FOLD, marginBottom: 4 },
  ribbonText: {
    ...textStyles.label,
    paddingVertical: 4,
    paddingLeft: 12 + FOLD,
    paddingRight: 12,
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    fontSize: 13,
    lineHeight: 18,
    color: palette.pureWhite,
  },
  fold: { width: 0, borderTopWidth: FOLD, borderLeftWidth: FOLD, borderLeftColor: 'transparent' },
  plain: { marginVertical: 0 },
  about: { gap: 4, paddingHorizontal: 12, paddingBottom: 12 },
  validity: {
    flexDirection: 'row',
    marginHorizontal: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: palette.grayVar3,
  },
  end: { flex: 1, alignItems: 'flex-end' },
  value: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
});
