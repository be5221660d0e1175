import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AutomationKind } from '@/api/account/automationGroups';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { OfferingsRoutes } from '@/navigation/params/offerings';
import { popTo, replace } from '@/navigation/rootNavigation';

type Request = { icon: IconName; color: string; what: string };

const whatsApp = { icon: 'logo-whatsapp', color: palette.whatsApp } as const;
const telegram = { icon: 'paper-plane', color: palette.telegram } as const;

const automations: Record<AutomationKind, Request> = {
  whatsapp_group: { ...whatsApp, what: 'automated WhatsApp group' },
  whatsapp_chat: { ...whatsApp, what: 'automated WhatsApp chat' },
  telegram_group: { ...telegram, what: 'automated Telegram group' },
  telegram_channel: { ...telegram, what: 'automated Telegram channel' },
};

const webinar: Request = { icon: 'videocam', color: palette.zoomBlue, what: 'webinar' };

function Success({ request, button, onPress }: { request?: Request; button: string; onPress: () => void }) {
  const navigation = useNavigation();
  function backToMenu() {
    const hasOtherName = navigation.getState()?.routes.some(({ name }) => name === 'AddNewMessage');
    popTo(hasOtherName ? 'AddNewMessage' : 'AddNewMessageScreen');
  }
  useBackKey(useIsFocused(), backToMenu);

  return (
    <View style={styles.page}>
      <IconButton icon="arrow-back" label="Back" color={palette.pureWhite} onPress={backToMenu} style={styles.back} />
      <ScrollView contentContainerStyle={styles.column}>
        {request && (
          <>
            <View aria-hidden style={styles.logo}>
              <Ionicons name={request.icon} size={34} color={request.color} />
            </View>
            <Text role="heading" style={styles.headline}>
              {`Your ${request.what} request is submitted successfully with us!`}
            </Text>
          </>
        )}
        <Text style={styles.notice}>Team Zove will get in touch with you under 24 working hours to proceed ahead!</Text>
        <View style={styles.button}>
          <Button label={button} onPress={onPress} white />
        </View>
      </ScrollView>
    </View>
  );
}

type Props<Route extends keyof OfferingsRoutes> = { route: { params: OfferingsRoutes[Route] } };

export const GroupCreationSuccess = ({ route: { params } }: Props<'GroupCreationSuccess'>) => (
  <Success
    request={params && automations[params.type]}
    button="VIEW DETAILS"
    onPress={() => replace('AutomationGroupSingleDetailedPage', params && { channelID: params.channelID })}
  />
);

export const WebinarCreationSuccess = ({ route: { params } }: Props<'WebinarCreationSuccess'>) => (
  <Success
    request={webinar}
    button="VIEW MY WEBINAR"
    onPress={() => replace('WebinarSingleDetailedPage', params && { id: params.channelID })}
  />
);

const white = { color: palette.pureWhite, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.primary_color },
  back: { alignSelf: 'flex-start', margin: 4 },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24, paddingBottom: 76 },
  logo: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: palette.pureWhite,
  },
  headline: { ...white, ...fontStyles.CircularStdMedium, fontSize: 20, lineHeight: 28 },
  notice: {
    ...white,
    padding: 16,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  button: { minWidth: '64%' },
});
