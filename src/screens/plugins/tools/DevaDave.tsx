import { useQuery } from '@tanstack/react-query';
import { useEffect, useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { showErrorToast } from '@/components/messages/toast';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { PageFrame } from '@/components/web/PageFrame';
import type { ScreenProps } from '@/navigation/params';
import { useIsPushed } from '@/navigation/useIsPushed';
import { isOnHost, isWebAddress } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { isBrowser } from '@/platform/os';
import { WebPage } from '@/platform/webPage';
import { openAddress } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { loginUrl, trustedDomain } from './coaching';

/** The page posts the URL of a file to download. */
async function download(url: string) {
  if (url && !(isWebAddress(url) && (await openAddress(url)))) showErrorToast('Download failed');
}

/** The coaching partner's web app, as a tab or opened by a push notification. */
export default function DevaDave({ route: { params = {} } }: ScreenProps<'DevaDaveWebView'>) {
  const isPushed = useIsPushed();
  const tabDomain = useAppSelector(
    ({ communityMetadata }) => communityMetadata.bottom_tabs?.find(({ value }) => value === 'devadave')?.domain,
  );
  // The tab's params keep their first value when another feed space brings another domain.
  const domain = isPushed ? trustedDomain(params.domain, [tabDomain, buildSettings.coachingHost]) : tabDomain;
  // Another push can change the params of the open route, and needs a new secret.
  return (
    <Coaching
      key={JSON.stringify([domain, params])}
      domain={domain}
      path={params.redirection_path}
      isPushed={isPushed}
    />
  );
}

function Coaching({ domain = '', path, isPushed }: { domain?: string; path?: string; isPushed: boolean }) {
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['coachingSecret', useId()],
    queryFn: () => communityApi.getDevaDaveUserSecret({}),
    gcTime: 0,
    staleTime: Infinity,
  });
  const address = loginUrl({ domain, segment: buildSettings.coachingLoginSegment, secret: data?.secret, path });
  const failure = isError ? 'Failed to authenticate user' : 'Failed to open devadave';
  const hasFailed = !address && !isFetching;
  useEffect(() => {
    if (hasFailed) showErrorToast(failure);
  }, [hasFailed, failure]);

  const header = <ScreenHeader title="Coaching" hideBack={!isPushed} />;
  if (!address) {
    return (
      <View style={styles.fill}>
        {header}
        {hasFailed ? <ErrorView message={failure} onRetry={() => void refetch()} /> : <Loader />}
      </View>
    );
  }

  function allowNavigation(url: string) {
    if (isOnHost(url, domain)) return true;
    if (isWebAddress(url)) void openLinkOrWarn(url);
    return false;
  }
  return (
    <PageFrame address={address} header={(isBrowser || isPushed) && header}>
      {({ onLoad, onError }) => (
        <WebPage
          address={address}
          injectedJavaScriptBeforeContentLoaded="window.isApp = true; true;"
          allowNavigation={allowNavigation}
          onLink={openLinkOrWarn}
          onMessage={(text) => void download(text)}
          onLoad={onLoad}
          onError={onError}
        />
      )}
    </PageFrame>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
