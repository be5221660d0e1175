import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { accountApi, resultOf } from '@/api';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { useRefetchError } from '@/components/query/useRefetchError';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { buildSettings } from '@/platform/buildValues';

import { COLLABORATORS } from './collaborators';

type Props = { offeringId: string | null; offeringType: string | null };

async function readCollaborators(offering: Props) {
  const result = await resultOf(accountApi.getListOfCollaboratorsForACreator, offering);
  const { status, data } = result;
  if (status !== 200 || data?.status !== true) throw { ...result, message: 'Unable to fetch collaborator data' };
  return data.data ?? [];
}

export const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

export const Divider = () => <View style={styles.divider} />;

const Tile = ({ picture }: { picture: string }) => (
  <View accessible role="img" aria-label="Collaborator" style={styles.tile}>
    {picture ? (
      <Image source={picture} style={StyleSheet.absoluteFill} />
    ) : (
      <Ionicons name="person" size={40} color={palette.silver} />
    )}
  </View>
);

export function RecentCollaborators(offering: Props) {
  const query = useQuery({
    queryKey: [...COLLABORATORS, offering],
    queryFn: () => readCollaborators(offering),
    gcTime: 0,
  });
  useRefetchError(query);
  if (query.data?.length === 0) return null;
  return (
    <View>
      <QueryView query={query}>
        {(collaborators) => (
          <>
            <Heading text="Recent collaborators" />
            <ScrollView
              horizontal
              tabIndex={0}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.tiles}
            >
              {collaborators.map(({ _id, id, image }) => (
                <Tile key={_id ?? id} picture={image || buildSettings.defaultProfilePictureUrl} />
              ))}
            </ScrollView>
          </>
        )}
      </QueryView>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...textStyles.label, padding: 16, paddingBottom: 8 },
  divider: { height: 8, backgroundColor: palette.itemSep },
  tiles: { gap: 12, padding: 16, paddingTop: 4 },
  tile: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 40,
    backgroundColor: palette.itemSep,
  },
});
