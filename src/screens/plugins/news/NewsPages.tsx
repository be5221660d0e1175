import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { errorMessage } from '@/api';
import type { NewsItemRecord } from '@/api/community/news';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { Image } from '@/components/pictures/Image';
import { Loader } from '@/components/query/Loader';
import { ErrorView, QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { untilShortPage } from '@/features/items/pages';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';

import { Pager } from './Pager';
import { useMayManageNews, useNews } from './useNews';

/** The next page is requested when this many articles are left, counting the current one. */
const AHEAD = 4;
/** The height of everything in the text block but the description. */
const OTHER_TEXTS = 200;
const LINE = 24;

function Article({ article, height }: { article: NewsItemRecord; height: number }) {
  const { image_url, title, description, source, link_url } = article;
  const lines = Math.max(2, Math.min(8, Math.floor((height * 0.55 - OTHER_TEXTS) / LINE)));
  function open() {
    void openTypedLink(link_url);
    sendEvent('Opened News article', { Link: link_url });
  }
  return (
    <Touchable role="link" label={title} accessibilityHint={description} onPress={open} style={styles.article}>
      <Image source={image_url} contentFit="cover" transition={150} style={styles.image} />
      <View style={styles.texts}>
        <PlainText numberOfLines={3} style={styles.title}>
          {title}
        </PlainText>
        <PlainText numberOfLines={lines} style={styles.description}>
          {description}
        </PlainText>
        <View style={styles.more}>
          <Text style={styles.moreText}>Read More</Text>
          <Ionicons name="arrow-forward" size={18} color={palette.pureWhite} />
        </View>
        {!!source && <PlainText numberOfLines={1} style={styles.source}>{`Source: ${source}`}</PlainText>}
      </View>
    </Touchable>
  );
}

function Reader({ articles, query }: { articles: NewsItemRecord[]; query: ReturnType<typeof useNews>['query'] }) {
  const navigation = useNavigation();
  const mayManage = useMayManageNews();
  const [index, setIndex] = useState(0);
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = query;
  const article = articles[index];

  const loadAhead = useEffectEvent(() => {
    if (hasNextPage && !isFetching && index + AHEAD >= articles.length) void fetchNextPage();
  });
  // After a failure only turning a page, or "Try again", retries.
  useEffect(() => loadAhead(), [index]);
  useEffect(() => {
    if (!isFetchNextPageError) loadAhead();
  }, [isFetching, isFetchNextPageError]);

  const keys = articles.map(({ _id }) => _id);
  const nextPage = (
    <View style={styles.screen}>
      {isFetchNextPageError && !isFetching ? (
        <ErrorView isPart message={errorMessage(query.error)} onRetry={() => void fetchNextPage()} />
      ) : (
        <Loader />
      )}
    </View>
  );
  return (
    <View style={styles.reader}>
      <Pager
        keys={hasNextPage ? [...keys, `after-${keys.length}`] : keys}
        onPage={setIndex}
        renderPage={(page, height) =>
          articles[page] ? <Article article={articles[page]} height={height} /> : nextPage
        }
      />
      <IconButton
        icon="chevron-back"
        label="Back"
        color={palette.pureWhite}
        onPress={navigation.goBack}
        style={[styles.button, styles.left]}
      />
      {mayManage && article && (
        <IconButton
          icon="pencil"
          label="Edit article"
          size={20}
          color={palette.pureWhite}
          onPress={() => navigate('CreateNews', { article })}
          style={[styles.button, styles.right]}
        />
      )}
    </View>
  );
}

export default function NewsPages() {
  const mayManage = useMayManageNews();
  const { query } = useNews(10, untilShortPage);
  return (
    <View style={styles.screen}>
      {!query.data?.length && (
        <ScreenHeader title="News" addItem={mayManage && !!query.data} goAddItem={() => navigate('CreateNews')} />
      )}
      <QueryView
        query={query}
        isEmpty={(articles) => !articles.length}
        empty={{ icon: 'newspaper-outline', subText: 'No News articles were added' }}
      >
        {(articles) => <Reader articles={articles} query={query} />}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.pureWhite },
  reader: { flex: 1, backgroundColor: palette.black },
  article: { flex: 1, overflow: 'hidden', backgroundColor: palette.textViewBg },
  image: { height: '45%', backgroundColor: palette.blackBase2 },
  texts: { flex: 1, gap: 12, padding: 16 },
  title: { ...textStyles.title, color: palette.pureWhite },
  description: { ...textStyles.body, lineHeight: LINE, color: palette.pureWhite },
  more: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  moreText: { ...textStyles.label, fontSize: 17, color: palette.pureWhite },
  source: { ...textStyles.note, marginTop: 'auto', color: palette.grayLighter },
  button: { position: 'absolute', top: 12, borderRadius: 22, backgroundColor: palette.black },
  left: { left: 12 },
  right: { right: 12 },
});
