import { StackActions, useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
// Not the shared Text: the community's wording must not change the strip.
import { StyleSheet, Text, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { textStyles } from '@/config/textStyles';
import { type DesignsRoutes, isSampleRoute } from '@/navigation/params/designs';
import { useSession } from '@/state/auth/session';

import { designs, index } from './data/all';
import { idOf, type Section, type SectionOf } from './design';
import { findPage } from './rules';
import { Cards } from './sections/Cards';
import { Carousel, Circles } from './sections/Carousel';
import { Chart } from './sections/Chart';
import { Deck, Stack } from './sections/Deck';
import { Fixtures } from './sections/Fixtures';
import { Folds } from './sections/Folds';
import { Index } from './sections/Index';
import { Lessons } from './sections/Lessons';
import { Pager } from './sections/Pager';
import { PageView } from './sections/PageView';
import { Person } from './sections/Person';
import { Poll, Questions } from './sections/Poll';
import { Posts } from './sections/Posts';
import { Tabs } from './sections/Tabs';
import { Panel, TextBlock } from './sections/TextBlock';
import { Top } from './sections/Top';
import { Video } from './sections/Video';

const sections: { [K in Section['kind']]: ComponentType<SectionOf<K>> } = {
  top: Top,
  text: TextBlock,
  panel: Panel,
  cards: Cards,
  folds: Folds,
  lessons: Lessons,
  person: Person,
  tabs: Tabs,
  pager: Pager,
  chart: Chart,
  poll: Poll,
  questions: Questions,
  carousel: Carousel,
  circles: Circles,
  fixtures: Fixtures,
  deck: Deck,
  stack: Stack,
  posts: Posts,
  video: Video,
  index: Index,
};

const render = (list: Section[]) =>
  list.map((section, position) => {
    const Component = sections[section.kind] as ComponentType<Section>;
    return <Component key={position} {...section} />;
  });

/** Renders every sample page, and the list of designs, under a strip that labels it as a sample. */
export default function SampleFrame({ route: { params } }: { route: { params: DesignsRoutes['SampleDesign'] } }) {
  const navigation = useNavigation();
  const exit = useSession()?.member ? 'Back to the app' : 'Back to sign-in';
  const design = designs.find((one) => idOf(one) === params?.design) ?? index;

  function leave() {
    const routes = navigation.getState()?.routes ?? [];
    const lastLive = routes.findLastIndex(({ name }) => !isSampleRoute(name));
    navigation.dispatch(StackActions.pop(routes.length - 1 - lastLive));
  }

  return (
    <View style={styles.frame}>
      <View testID="sample-strip" style={styles.strip}>
        <Text style={styles.notice}>Sample: invented content</Text>
        <Touchable label={exit} onPress={leave} style={styles.exit}>
          <Text style={styles.exitLabel}>{exit}</Text>
        </Touchable>
      </View>
      {/* Clipped, so that nothing on a page can cover the strip. */}
      <View testID="sample-page" style={styles.page}>
        <PageView
          page={findPage(design, params?.page, params?.item)}
          colors={design.colors}
          render={render}
          open={(page, item, other = idOf(design)) =>
            navigation.dispatch(StackActions.push('SampleDesign', { design: other, page, item }))
          }
          back={() => navigation.goBack()}
        />
      </View>
    </View>
  );
}

const YELLOW = '#ffd60a';
const BLACK = '#111111';

const styles = StyleSheet.create({
  frame: { flex: 1 },
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    paddingHorizontal: 8,
    borderBottomWidth: 2,
    borderColor: BLACK,
    backgroundColor: YELLOW,
  },
  notice: { ...textStyles.title, flexShrink: 1, fontSize: 13, lineHeight: 18, paddingVertical: 4, color: BLACK },
  exit: { justifyContent: 'center' },
  exitLabel: {
    ...textStyles.label,
    fontSize: 13,
    lineHeight: 18,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    overflow: 'hidden',
    color: YELLOW,
    backgroundColor: BLACK,
  },
  page: { flex: 1, overflow: 'hidden' },
});
